/*
 * Shows a ranking of contributions in a dungeon, by guild or by person, with the player's own line
 * apart from the list. SetDungeon stores whose dungeon it is and asks through the pager;
 * AskForPage clears the list, sets its columns and sends the request for the list the pager is on.
 * The answers come in through SetGuildRanking and SetPersonRanking, which drop what the pager
 * turns away and otherwise end in ShowOwn. A valid dungeon has to be set first, since AskForPage
 * sends nothing without one.
 */
#include "dialogs/community/CFNationDungeonContributionDlg.h"

#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

const DialogLayout& CFNationDungeonContributionDlg::Layout() const
{
    using D = CFNationDungeonContributionDlg;
    // Each puts these in place of %s, in the order of own[]: own[0] is statictext_myrank, own[3]
    // statictext_mypoint.
    static constexpr const char16_t* ownNames[] = { u"rank", u"name", u"guildname", u"point" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(13547, u"statictext_title", kLineCentre),
        PageText<&D::pager>(13548, u"statictext_page"),
        Bind<&D::own>(13549, u"statictext_my%s", Each{ ownNames }, kLineLeft),
        Bind<&D::list>(13553, u"listbox_nationdungeoncontri"),
        PageButton<&D::pager, -1, &D::AskForPage>(13554, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(13555, u"button_next"),
        Unnamed<CDUIButton>(13556, u"button_ok", kHidden),
        Bind<&D::persons>(13557, u"button_person", Click<&D::AskPersons>),
        Bind<&D::guilds>(13558, u"button_guild", Click<&D::AskGuilds>),
        Unnamed<CDUIButton>(13559, u"button_guildclass", kHidden, Click<&D::AskGuilds>),
        On<&D::CloseByMenu>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Nation/DLG_NationDungeonContributionDlg.ddf",
        .dialog = u"dialog_NationDungeonContri",
        .controls = controls,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFNationDungeonContributionDlg, CFNationDungeonContributionDlg::kId);

void CFNationDungeonContributionDlg::OnCreate()
{
    list->ShowHeader(true);
    list->SetTextColor(0xFFD7B0EC);
    // Replaces the left alignment that Layout gives to all four own texts.
    own[3]->SetTextPrintOption(kLineCentre); // the points
}

// An invalid dungeon changes nothing, so the one shown before stays. Only for a nation are both
// lists on offer; any other owner gets the persons, and the two buttons are hidden.
void CFNationDungeonContributionDlg::SetDungeon(const DungeonOfOwner& wanted)
{
    const bool byGuilds = wanted.kind == DungeonOfOwner::kOfNation;
    if (!wanted.IsValid())
        return;
    // Stored before asking, because AskForPage checks it and sends it along.
    of = wanted;
    persons->SetVisible(byGuilds);
    guilds->SetVisible(byGuilds);
    personsPage = 0;
    byGuilds ? AskGuilds() : AskPersons();
}

void CFNationDungeonContributionDlg::SetTitle(const char16_t* text) { title->SetText(text ? text : u""); }

void CFNationDungeonContributionDlg::CloseByMenu()
{
    Hide();
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RunButtonStep(kLeftContributionButton, false);
}

// --- Asking ---

void CFNationDungeonContributionDlg::Prepare(bool byGuilds)
{
    constexpr int32_t titles[][4] = { { 815, 370, 666, 560 }, { 815, 666, 667, 560 } },
                      widths[] = { 40, 160, 160, 126 };
    list->RemoveAllItems();
    // The columns differ by list: column 1 has text 370 for persons and 666 for guilds, column 2
    // has 666 and 667. Of the four, i % 3 is 0 for 0 and 3, so rank and points are centred and the
    // two texts between them stand left.
    for (int32_t i = 0; i < 4; i++)
        list->SetColumn(i, widths[i], i % 3 ? kLineLeft : kLineCentre, GetText_Interface(titles[byGuilds][i]));
    persons->SetSelected(!byGuilds);
    guilds->SetSelected(byGuilds);
    // Starts the pause that Action measures.
    askedAt = pclClient->GetClock();
}

void CFNationDungeonContributionDlg::AskForPage(int32_t wanted)
{
    if (!of.IsValid())
        return;
    const bool byGuilds = pager.GetList() == kGuilds;
    Prepare(byGuilds);
    // Pages count from 0 here and from 1 in the request, so page 0 is asked for as 1, and
    // SetPersonRanking takes the 1 off again. The guilds fit on one page and need no number.
    if (byGuilds)
        Send(GuildContributionsRequest{ .of = of });
    else
        Send(PersonContributionsRequest{ .of = of, .page = wanted + 1 });
}

// Neither can be asked for again at once.
void CFNationDungeonContributionDlg::Action()
{
    constexpr uint32_t pause = 1'300;
    // The pause has to be exceeded: after 1300 both buttons are still off, after 1301 they are on.
    const bool isFree = pclClient->GetClock() - askedAt > pause;
    persons->SetEnabled(isFree);
    guilds->SetEnabled(isFree);
}

// --- The answers ---

static CDUIListBoxItem MakeRow(int32_t rank, std::u16string_view name, const std::u16string& second, int32_t points)
{
    CDUIListBoxItem row;
    row.SetColumnText(0, Format(u"%d", rank));
    row.SetColumnText(1, std::u16string(name));
    row.SetColumnText(2, second);
    row.SetColumnText(3, Format(u"%d", points));
    return row;
}

// Without both a rank and points above 0 all four texts are emptied, so an own line left at its
// defaults shows nothing rather than zeros.
void CFNationDungeonContributionDlg::ShowOwn(const OwnLine& line)
{
    const bool isRanked = line.rank > 0 && line.points > 0;
    const std::u16string texts[] = { Format(u"%d", line.rank), line.name, line.second, Format(u"%d", line.points) };
    for (size_t i = 0; i < std::size(texts); i++)
        own[i]->SetText(isRanked ? texts[i] : std::u16string());
}

void CFNationDungeonContributionDlg::SetGuildRanking(const GuildContributions& ranking)
{
    // The guilds come as page 0 of 1. An answer that the pager does not accept must not touch the
    // list.
    if (!pager.Arrived(0, 1, kGuilds))
        return;
    // Sorts row numbers instead of the parallel arrays, which stay as they came. Points of 50, 0,
    // 80 and 50, all with names, give the order 2, 0, 3: the row without points drops out, and the
    // two with 50 keep their order because the sort is stable.
    std::vector<int32_t> order;
    for (int32_t i = 0; i < GuildContributions::kRows; i++)
        if (ranking.points[i] > 0 && !ranking.guilds[i].empty())
            order.push_back(i);
    std::ranges::stable_sort(order, std::greater(), [&](int32_t i) { return ranking.points[i]; });

    const NGuildUnit* const ownGuild = FindOwnGuild();
    OwnLine line;
    list->RemoveAllItems();
    for (const int32_t i : order)
    {
        const std::u16string name(ranking.guilds[i]);
        const std::u16string level = ranking.levels[i] > 0 ? Format(u"%d", ranking.levels[i]) : u"";
        const int32_t rank = list->AddItem(MakeRow(list->GetCount() + 1, name, level, ranking.points[i]));
        // The own guild is known by its name alone. If it is not among the rows, line keeps its
        // zeros and ShowOwn empties the texts.
        if (ownGuild && name == ownGuild->GetName())
            line = { rank, ranking.points[i], name, level };
    }
    ShowOwn(line);
}

void CFNationDungeonContributionDlg::SetPersonRanking(const PersonContributions& ranking)
{
    constexpr int32_t rows = PersonContributions::kRows;
    if (!pager.Arrived(ranking.page - 1, Pager::CountPages(ranking.people, rows), kPersons))
        return;
    // Remembered for AskPersons, so that a look at the guilds leads back to the same page.
    personsPage = pager.GetPage();
    list->RemoveAllItems();
    // A row needs points, a name and a guild. The rank goes on from the pages before: the first
    // row shown on page 1 gets rows + 1, and rows left out use up no number.
    for (int32_t i = 0; i < rows; i++)
        if (ranking.points[i] > 0 && !ranking.names[i].empty() && !ranking.guilds[i].empty())
            list->AddItem(MakeRow(pager.GetPage() * rows + list->GetCount() + 1, ranking.names[i],
                std::u16string(ranking.guilds[i]), ranking.points[i]));
    const cltPersonInfoChild* const self = FindOwnPerson();
    const NGuildUnit* const ownGuild = FindOwnGuild();
    // The own rank comes with the answer, since the player may stand on another page than this
    // one.
    ShowOwn({ ranking.ownRank, ranking.ownPoints, self ? self->GetName() : u"", ownGuild ? ownGuild->GetName() : u"" });
}
