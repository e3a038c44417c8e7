/*
 * Three pages show nations: the player's own, a paged list of all, and two lists of those opposed
 * to his. Showing a page asks the server for news, and SetPage or SetRelations later empties the
 * lists and fills them again. On those two pages a row's user value is an index into a stored copy
 * of the nations, so a choice is looked up there and handed to OpenNation. lastAsked and
 * kBetweenQuestions space such choices out. The own nation's page instead leads on to founding,
 * leading and dungeon times through its parent window.
 */
#include "dialogs/community/NationPages.h"

#include "core/WindowIds.h"
#include "dialogs/community/CFNationChiefBaseDlg.h"
#include "dialogs/community/CFNationOneNationInfoDlg.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/dungeon/CFGuildIndunLimitTime.h"
#include "game/cltClient.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"

// In milliseconds of the client's clock. The comparisons use <=, so exactly 1000 is still too soon
// and 1001 is enough.
static constexpr uint32_t kBetweenQuestions = 1000;

// --- The own nation --------------------------------------------------------------------------------------------------

const DialogLayout& CFMyNationDlg::Layout() const
{
    using D = CFMyNationDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5493, u"imagestatic_mynation01", kNoMouse),
        Unnamed<CDUIImageStatic>(5494, u"imagestatic_mynation02", kNoMouse),
        Unnamed<CDUIStatic>(5495, u"statictext_title"),
        Bind<&D::description>(5496, u"editbox_nationinfo"),
        Bind<&D::guilds>(5497, u"listbox_nationmember", Columns(kNationGuildColumns), kBar350),
        Bind<&D::use>(5498, u"button_use", Click<&D::FoundOrLead>),
        Bind<&D::dungeons>(5499, u"button_nationmember", Click<&D::OpenDungeonTimes>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Nation/DLG_MyNation.ddf", .dialog = u"dialog_mynation", .controls = controls
    };
    return layout;
}

void CFMyNationDlg::OnCreate()
{
    SetPosition(4, 150);
    SetUpNationList(*guilds);
    // Taken before Refresh, because PlaceButtons may move this button to the first place and the
    // form's own position would then be lost.
    besideUse = dungeons->GetX();
    description->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    Refresh();
}

// The page appears at once with what is already known; Refresh has to run again before any news
// can be seen.
void CFMyNationDlg::Show()
{
    SetVisible(true);
    Send(kRequestMyNation);
}

// ListOwnGuilds does two jobs: it fills the list and returns the nation summed up, which
// DescribeNation turns into text. An id of 0 means no nation, and then the text names the founding
// fee instead.
void CFMyNationDlg::Refresh()
{
    constexpr int32_t noNation = 1268;
    const NationEntry nation = ListOwnGuilds(*guilds);
    description->SetText(
        nation.id ? DescribeNation(nation) : InterfaceText(noNation).With(u"$8NationFee", GetNationFee()));
    PlaceButtons();
}

// A member's guild master may found a nation or help to lead it; others only look at the dungeons' times.
void CFMyNationDlg::PlaceButtons()
{
    constexpr int32_t found = 1286, lead = 1289, dungeonTimes = 1683, place = 239;
    const bool hasNation = bool(OwnNation().id);
    use->SetVisible(IsGuildMaster());
    use->SetText(InterfaceText(hasNation ? lead : found).Get());
    dungeons->SetVisible(hasNation && FindOwnGuild());
    dungeons->SetText(InterfaceText(dungeonTimes).Get());
    use->SetLocation(place, use->GetY());
    // With the first button hidden, this one takes its place at 239 so that no gap remains; for a
    // guild master it returns to where the form put it.
    dungeons->SetLocation(IsGuildMaster() ? besideUse : place, dungeons->GetY());
}

// The missing name is checked first, so neither leading nor founding opens until that is settled.
// Without a parent window nothing opens.
void CFMyNationDlg::FoundOrLead()
{
    constexpr int32_t needsName = 1489;
    if (NeedsNationName())
        Tell(NotifyText(needsName));
    else if (window && IsGuildMaster())
        window->OpenInstead(OwnNation().id ? CFNationChiefBaseDlg::kId : kNation_CreateConfirmWindow);
}

void CFMyNationDlg::OpenDungeonTimes()
{
    if (window && OwnNation().id)
        window->OpenInstead(CFGuildIndunLimitTime::kNationId);
}

// --- All nations -----------------------------------------------------------------------------------------------------

const DialogLayout& CFNationListDlg::Layout() const
{
    using D = CFNationListDlg;
    static constexpr ListColumn columns[] = { { 26, kLineCentre, InterfaceText(961) },
        { 147, kLineLeft, InterfaceText(1273) }, { 116, kLineLeft, InterfaceText(1274) },
        { 147, kLineLeft, InterfaceText(1275) }, { 147, kLineLeft, InterfaceText(1276) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5500, u"imagestatic_nationlist01", kNoMouse),
        Unnamed<CDUIImageStatic>(5501, u"imagestatic_nationlist02", kNoMouse),
        Unnamed<CDUIStatic>(5502, u"statictext_title"),
        Bind<&D::list>(5503, u"listbox_nationlist", Columns(columns), kBar350, Change<&D::OpenChosen>),
        PageText<&D::pager>(5504, u"statictext_pagenum"),
        PageButton<&D::pager, -1, &D::AskForPage>(5505, u"button_forward"),
        PageButton<&D::pager, +1, &D::AskForPage>(5506, u"button_next"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Nation/DLG_NationList.ddf", .dialog = u"dialog_nationlist", .controls = controls
    };
    return layout;
}

void CFNationListDlg::OnCreate()
{
    SetPosition(0, 150);
    SetUpNationList(*list);
}

// Page 0 is the first; each showing goes back to it, and the rows come later through SetPage.
void CFNationListDlg::Show()
{
    pager.Ask(0);
    SetVisible(true);
}

void CFNationListDlg::SetPage(const NationPage& newPage)
{
    // If the pager does not accept the answer, the old page and its rows stay together as they
    // were.
    if (!pager.Arrived(pager.GetWanted(), newPage.pages))
        return;
    page = newPage;
    list->RemoveAllItems();
    for (int32_t i = 0; i < NationPage::kNations; i++)
    {
        const NationEntry& nation = page.nations[i];
        if (nation.name.empty())
            continue;
        CDUIListBoxItem row;
        // Empty slots are skipped, so row and slot can differ, and slot i is kept as the row's
        // value for OpenChosen. If slot 0 is empty and slot 1 is used, page 0 shows slot 1 in row
        // 0 with the number 1. The count is read before AddItem, hence the + 1.
        row.SetColumnTextAndValue(0, Format(u"%d", pager.GetPage() * NationPage::kNations + list->GetCount() + 1), i);
        row.SetColumnText(1, nation.name);
        row.SetColumnText(2, VillageNameOrNone(nation.capital));
        row.SetColumnText(3, nation.emperorGuild);
        row.SetColumnText(4, OrNone(std::u16string(nation.chief).c_str()));
        list->AddItem(row);
    }
}

// A choice waits until the server may be asked again.
void CFNationListDlg::OpenChosen()
{
    // Action calls this too, so a choice made too early keeps its selection and is tried again
    // later. A hidden window counts as having no choice.
    const int32_t row = IsVisible() ? list->GetSelectedIndex() : -1;
    if (row < 0 || pclClient->GetClock() - lastAsked <= kBetweenQuestions)
        return;
    lastAsked = pclClient->GetClock();
    OpenNation(page.nations[list->GetItemUserValue(row, 0)], CFNationOneNationInfoDlg::kAllNations);
    // Without this, the next Action after the wait would open the same nation again.
    list->ClearSelection();
}

// --- Those that stand against it -------------------------------------------------------------------------------------

const DialogLayout& CFNationRelationshipDlg::Layout() const
{
    using D = CFNationRelationshipDlg;
    static constexpr ListColumn enemyColumns[] = { { 26, kLineCentre, InterfaceText(961) },
        { 147, kLineLeft, InterfaceText(1273) }, { 147, kLineLeft, InterfaceText(1274) },
        { 147, kLineLeft, InterfaceText(1275) } };
    static constexpr ListColumn hostileColumns[] = { { 26, kLineCentre, InterfaceText(961) },
        { 147, kLineLeft, InterfaceText(1273) }, { 116, kLineLeft, InterfaceText(1274) },
        { 147, kLineLeft, InterfaceText(1275) } };
    static constexpr const char16_t* titles[] = { u"1", u"2", u"3" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5700, u"imagestatic_nationrelation01", kNoMouse),
        Unnamed<CDUIImageStatic>(5701, u"imagestatic_nationrelation02", kNoMouse),
        Unnamed<CDUIStatic>(5702, u"statictext_title%s", Each(titles)),
        Bind<&D::explanation>(5705, u"editbox_nationrelationship"),
        Bind<&D::enemies>(5706, u"listbox_enemy", Columns(enemyColumns), kBar350, Change<&D::PickEnemy>),
        Bind<&D::hostiles>(5707, u"listbox_hostle", Columns(hostileColumns), kBar350, Change<&D::PickHostile>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Nation/DLG_NationRelationship.ddf",
        .dialog = u"dialog_nationrelationship",
        .controls = controls };
    return layout;
}

void CFNationRelationshipDlg::OnCreate()
{
    constexpr int32_t rowHeight = 18;
    SetPosition(0, 150);
    for (CDUIListBox* const list : { enemies, hostiles })
    {
        list->SetItemHeight(rowHeight);
        SetUpNationList(*list);
    }
}

void CFNationRelationshipDlg::Show()
{
    if (OwnNation().id)
        Send(kRequestNationRelations, OwnNation().id);
    SetVisible(true);
}

void CFNationRelationshipDlg::AddNation(CDUIListBox& list, int32_t number, const NationEntry& nation)
{
    std::vector<NationEntry>& nations = NationsOf(list);
    CDUIListBoxItem row;
    // The value is the index this nation is about to get in the vector, so it must be read before
    // push_back: the first nation gets 0, the next 1. Pick finds the nation by it.
    row.SetColumnTextAndValue(0, Format(u"%d", number), int64_t(nations.size()));
    row.SetColumnText(1, nation.name);
    row.SetColumnText(2, VillageNameOrNone(nation.capital));
    row.SetColumnText(3, nation.emperorGuild);
    list.AddItem(row);
    nations.push_back(nation);
}

// Takes news of one list at a time. Enemies are numbered without gaps, with a named head as number
// 1; hostile ones keep their slot's number, i + 1, even where slots before them were left out.
void CFNationRelationshipDlg::SetRelations(const NationRelations& relations)
{
    constexpr int32_t headIs = 1348;
    const NationEntry& head = relations.head;
    const bool areEnemies = relations.list == NationRelations::kEnemies;
    CDUIListBox& list = areEnemies ? *enemies : *hostiles;
    std::vector<NationEntry>& nations = NationsOf(list);
    for (CDUIListBox* const old : { enemies, &list }) // news of hostile ones leave no enemies
    {
        NationsOf(*old).clear();
        old->RemoveAllItems();
    }
    if (!head.name.empty())
        explanation->SetText(InterfaceText(headIs).WithValues(
            head.name, head.capital > 0 ? VillageNameOrNone(head.capital) : u"", head.emperorGuild));
    if (areEnemies && !head.name.empty())
        AddNation(list, 1, head);
    for (int32_t i = 0; i < int32_t(std::size(relations.nations)); i++)
    {
        const NationEntry& nation = relations.nations[i];
        const std::u16string_view name = nation.name;
        // Among the enemies the head was already added above and would otherwise stand there
        // twice.
        if (!name.empty() && name != OwnNation().name && !(areEnemies && name == head.name))
            AddNation(list, areEnemies ? int32_t(nations.size()) + 1 : i + 1, nation);
    }
}

void CFNationRelationshipDlg::Pick(CDUIListBox& list, int32_t mode)
{
    const int32_t row = list.GetSelectedIndex();
    if (row < 0)
        return;
    OpenNation(NationsOf(list)[size_t(list.GetItemUserValue(row, 0))], mode);
    lastAsked = pclClient->GetClock();
    // Locks the list against another choice until Action finds that the wait has run out.
    list.SetEnabled(false);
}

void CFNationRelationshipDlg::Action()
{
    if (pclClient->GetClock() - lastAsked <= kBetweenQuestions)
        return;
    enemies->SetEnabled(true);
    hostiles->SetEnabled(true);
}
