/*
 * Runs the guild hall and the windows that lead on from it: the own guild's page, the list of all
 * guilds, the portrait of one guild and the form for founding a new one. The hall holds the pages
 * and hands on what the server tells: Refresh goes to page 0, ShowGuilds to page 1 and ShowRanks
 * to page 2. Own guild and rank are not kept here but looked up through pclClient each time.
 * Applying and founding check what the client can know before they send a request, and a refusal
 * is spoken in the hall if it is open.
 */
#include "dialogs/town/CFGuildDlg.h"

#include "core/WindowIds.h"
#include "dialogs/login/CFChangeNameDlg.h"
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"
#include "dialogs/town/CFGuild_GuildInfoDlg.h"
#include "dialogs/town/CFGuild_MemberMenuDlg.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "dialogs/town/StructurePages.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameRequest.h"
#include "present/cltWordFilter.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"
#include "ui/Pager.h"
#include "ui/TextRefill.h"

#include <algorithm>

// Shared by applying and founding, which both need a player without a guild.
static constexpr int32_t kHasGuild = 110;

// Also where whoever works there speaks.
static void Refuse(const std::u16string& why)
{
    if (auto* const hall = pclClient->GetDialog<CFGuildDlg>())
        hall->SetExplainText(why.c_str(), true);
    else
        CDialogInterface::Tell(why);
}

namespace
{
    // Lives in the unnamed namespace and is a different type from the CFGuildMyDlg of
    // CFGuildMyDlg.h. Including that header here would make the bare name ambiguous.
    class CFGuildMyDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 953 };

        const DialogLayout& Layout() const override;
        void Refresh() override;

    private:
        void OnCreate() override;
        void OpenChiefMenu();
        void OpenMemberMenu() { pclClient->OpenDialog(CFGuild_MemberMenuDlg::kId); }
        void Found() { pclClient->OpenDialog(kMakeGuildWindow); }

        CDUIButton *chiefMenu, *memberMenu, *found;
        CDUIListBox* members;
        CDUIEditBox *description, *name;
        // Where the layout puts the member button. Refresh moves that button about, so the place
        // is noted once, in OnCreate.
        Point memberMenuPlace;
    };

    // Holds one page of guilds at a time. The pager decides which page is wanted, AskForPage
    // requests it, and Show fills the list when it arrives.
    class CFGuildListDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 952 };

        const DialogLayout& Layout() const override;
        // Hides the Show functions of the base class, which is why the using declaration below
        // brings them back.
        void Show(const GuildListPage& page);
        using CFStrTabDlg::Show;

    private:
        void OnCreate() override { pager.Ask(0); }
        // The pager counts pages from 0, the messages from 1: page 0 is requested as 1, and Show
        // takes the one off again.
        void AskForPage(int32_t wanted) { Send(GAMEMSG_REQUEST_GUILDLIST, int16_t(wanted + 1)); }
        void PickGuild();

        CDUIListBox* guilds;
        ServedPager pager{ u"%d/%d" };
    };

    // Opened from the own guild's page by the button that only players without a guild see.
    class CFGuild_MakeConfirmDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void Found();

        CDUIIMEEditBox* name;
        CDUIEditBox* explanation;
    };
    REGISTER_DIALOG(CFGuild_MakeConfirmDlg, kMakeGuildWindow);
}

// The caller names both message numbers and sends the same content with either one; only the
// number depends on whether the guild system is on.
uint16_t GuildRequest(uint16_t community, uint16_t old) { return pclClient->IsGuildSystemOn() ? community : old; }

// Gives -1 without a guild or member record, because 0 is a rank that members can have. "OwnRank()
// >= 0" therefore means membership.
static int32_t OwnRank()
{
    const GuildMember* const self = FindOwnGuild() ? pclClient->GetGuildManager().GetMyMemberInfo() : nullptr;
    return self ? self->rank : -1;
}

// One that the server has taken away is marked with an asterisk.
static bool HasGoodName(const NGuildUnit& guild) { return *guild.GetName() && *guild.GetName() != u'*'; }

// --- The hall --------------------------------------------------------------------------------------------------------

const Facility& CFGuildDlg::GetFacility() const
{
    // The order fixes the page numbers that the methods below use: 0 is the own guild, 1 the list,
    // and ShowRanks expects the page about the building at 2. The casts there are unchecked, so a
    // tab that is added or moved must be followed up in them.
    static constexpr Facility::Tab tabs[] = { { 389, 60, MakePage<CFGuildMyDlg> },
        { 478, 60, MakePage<CFGuildListDlg> } };
    static constexpr Facility hall = {
        .kind = STRUCTURE_GUILD, .title = 512, .greeting = StructureText(162), .tabs = tabs
    };
    return hall;
}
REGISTER_DIALOG(CFGuildDlg, CFGuildDlg::kId);

void CFGuildDlg::OnCreate()
{
    CFStrBaseDlg::OnCreate();
    // A guild whose name is empty or was taken away needs a new one, so an officer or higher is
    // asked for it as soon as he enters the hall.
    if (FindOwnGuild() && !HasGoodName(*FindOwnGuild()) && OwnRank() >= kGuildOfficer)
        if (auto* const question = pclClient->GetOrOpenDialog<CFChangeNameDlg>())
        {
            question->Open(CFChangeNameDlg::kGuild, FindOwnGuild()->GetId().value);
            question->SetPosition(GetX() + 40, GetY() + 200);
        }
}

// The list of all guilds is left alone; it changes only when ShowGuilds brings a page.
void CFGuildDlg::Refresh() { GetPage(0)->Refresh(); }

void CFGuildDlg::ShowGuilds(const GuildListPage& page) { static_cast<CFGuildListDlg*>(GetPage(1))->Show(page); }

// Used for the rows of both lists. The colour is set in either case, while the column kind sets
// the own guild's row apart from the others.
static void MarkOwn(CDUIListBoxItem& row, GuildId guild)
{
    constexpr Color own = 0xFFFF6900, other = 0xFFFFFFFF;
    const bool isOwn = FindOwnGuild() && FindOwnGuild()->GetId() == guild;
    row.SetColor(isOwn ? own : other);
    for (int32_t column = 0; column < 5; column++)
        row.SetColumnKind(column, isOwn);
}

// Turns one page of the ranking into finished rows and gives them to the page about the building,
// together with the page text, for example "2/7".
void CFGuildDlg::ShowRanks(const GuildRankPage& page)
{
    constexpr int32_t infoPage = 2;
    std::vector<CDUIListBoxItem> rows;
    // An id of 0 ends a page that is not full.
    for (int32_t i = 0; i < GuildListPage::kGuilds && page.guilds[i].id; i++)
    {
        const GuildRankPage::Entry& guild = page.guilds[i];
        // Places run on across pages. Were kGuilds 10, the fifth guild (i = 4) of page 3 would get
        // 4 + 1 + 10 * 2 = 25.
        const int32_t rank = i + 1 + GuildListPage::kGuilds * (page.page - 1);
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, Format(u"%d", rank), rank);
        row.SetColumnText(1, guild.name);
        row.SetColumnText(2, Format(u"%d", guild.level));
        row.SetColumnText(3, GroupedNumber(guild.points));
        MarkOwn(row, guild.id);
        rows.push_back(std::move(row));
    }
    static_cast<CFStrInfoDlg*>(GetPage(infoPage))->ShowRanks(Format(u"%d/%d", page.page, page.pages), rows);
}

// --- The own guild ---------------------------------------------------------------------------------------------------

const DialogLayout& CFGuildMyDlg::Layout() const
{
    using D = CFGuildMyDlg;
    static constexpr ListColumn columns[] = { { 114, kLineLeft, InterfaceText(103) }, { 65, kLineLeft, texts::Rank },
        { 86, kLineLeft, texts::Points }, { 86, kLineLeft, texts::Gold } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14609, u"imagestatic_title2", kNoMouse),
        Unnamed<CDUIImageStatic>(14787, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(14786, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(14610, u"img_line1", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Bind<&D::chiefMenu>(14788, u"button_chiefmenu", Click<&D::OpenChiefMenu>),
        Bind<&D::memberMenu>(14789, u"button_membermenu", Click<&D::OpenMemberMenu>),
        Bind<&D::found>(14790, u"button_makeguild", Click<&D::Found>),
        Bind<&D::members>(14791, u"listbox_member", Columns(columns), HeaderColour{ 0xFFE3E3E3 }),
        Bind<&D::description>(14792, u"editbox_guildinfo"),
        Bind<&D::name>(14793, u"editbox_guildname"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_GuildMy.ddf",
        .dialog = u"dialog_guildmy",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

void CFGuildMyDlg::OnCreate()
{
    // Must come before Refresh, which may already move the button to the other place.
    memberMenuPlace = { memberMenu->GetX(), memberMenu->GetY() };
    Refresh();
}

// The master's part is added only if his name is known, so a guild without one shows its own name
// alone.
static std::u16string GuildTitle(std::u16string_view guild, std::u16string_view master)
{
    constexpr int32_t kName = 72, kMasterIs = 74;
    return StructureText(kName).WithValues(guild) +
           (master.empty() ? u"" : StructureText(kMasterIs).WithValues(master));
}

// Rebuilds the whole page from the current guild and rank, so it can be called after whatever
// change. The buttons are settled first, as they matter without a guild, too.
void CFGuildMyDlg::Refresh()
{
    constexpr int32_t kNoGuild = 111;
    // The mask has one bit for each rank; with all bits set nobody is left out.
    constexpr uint32_t kAllRanks = ~0u;
    NGuildUnit* const guild = FindOwnGuild();
    found->SetVisible(!guild);
    memberMenu->SetVisible(OwnRank() >= 0);
    chiefMenu->SetVisible(OwnRank() >= kGuildOfficer);
    // Below officer the chief button is hidden, and the member button takes the place of the
    // founding button. That place is free by then, as a member does not see the founding button.
    // From officer on it returns to its own place.
    const bool isAlone = OwnRank() < kGuildOfficer; // the only button
    memberMenu->SetLocation(isAlone ? found->GetX() : memberMenuPlace.x, isAlone ? found->GetY() : memberMenuPlace.y);
    name->SetVisible(guild);
    if (!guild)
    {
        // Else the members of a guild just left would stay in the list.
        members->RemoveAllItems();
        description->SetText(GlobalText(kNoGuild).Get());
        return;
    }
    char16_t text[4096]; // wordy editions, and two policies
    const NGuildManager_Client& guilds = pclClient->GetGuildManager();
    guilds.MakeGuildInfoText(text, std::size(text), *guild);
    RefillText(*description, text);
    name->SetText(GuildTitle(guild->GetName(), guild->GetMasterName()));
    const ListRefill refill(*members);
    guilds.FillMemberList(*members, *guild, kAllRanks);
}

void CFGuildMyDlg::OpenChiefMenu()
{
    constexpr int32_t kNeedsName = 1488;
    // Asked again at the click: the guild may be gone by now, and without a usable name the
    // chief's menu stays shut.
    if (FindOwnGuild() && HasGoodName(*FindOwnGuild()))
        pclClient->OpenDialog(CFGuild_ChiefMenuDlg::kId);
    else
    {
        Tell(NotifyText(kNeedsName));
        pclClient->QueueEffectSound(3);
    }
}

// --- All guilds ------------------------------------------------------------------------------------------------------

const DialogLayout& CFGuildListDlg::Layout() const
{
    using D = CFGuildListDlg;
    static constexpr ListColumn columns[] = { { 38, kLineLeft, InterfaceText(961) },
        { 111, kLineLeft, GlobalText(104) }, { 47, kLineLeft, texts::Level }, { 53, kLineLeft, GlobalText(106) },
        { 111, kLineLeft, GlobalText(107) } };
    // Whatever their names suggest, button_forward and button_tabforward go back, by 1 and by 10
    // pages, and the two "next" buttons go ahead by as many.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14794, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(14610, u"img_line", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Unnamed<CDUIButton>(14796, u"button_makeguild", kHidden),
        PageText<&D::pager>(14795, u"statictext_pagenum"),
        PageButton<&D::pager, -1, &D::AskForPage>(14797, u"button_forward"),
        PageButton<&D::pager, +1, &D::AskForPage>(14798, u"button_next"),
        PageButton<&D::pager, -10, &D::AskForPage>(14799, u"button_tabforward", Tip{ ToolTipText(90) }),
        PageButton<&D::pager, +10, &D::AskForPage>(14800, u"button_tabnext", Tip{ ToolTipText(89) }),
        Bind<&D::guilds>(
            14801, u"listbox_guildlist", Columns(columns), HeaderColour{ kListColor }, Change<&D::PickGuild>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_GuildList.ddf",
        .dialog = u"dialog_guildlist",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

void CFGuildListDlg::Show(const GuildListPage& page)
{
    constexpr int32_t kNoWords = 793;
    // Comes before the list is emptied, so a page that the pager turns down leaves the shown one
    // untouched.
    if (!pager.Arrived(page.page - 1, page.pages))
        return;
    guilds->RemoveAllItems();
    // As in the ranking, the first entry without an id ends the page.
    for (int32_t i = 0; i < GuildListPage::kGuilds && page.guilds[i].id; i++)
    {
        const GuildListPage::Entry& guild = page.guilds[i];
        CDUIListBoxItem row;
        // The id is stored as the value of column 0 as well, where PickGuild reads it.
        row.SetColumnTextAndValue(0, Format(u"%d", guild.id.value), guild.id.value);
        row.SetColumnText(1, guild.name);
        row.SetColumnText(2, Format(u"%d", guild.level));
        // The capacities lie in an array of their own, with the same index as the guilds: 12
        // members and a capacity of 30 give "12/30".
        row.SetColumnText(3, Format(u"%d/%d", guild.members, page.capacities[i]));
        // A guild that has written nothing about itself gets a fixed text.
        const std::u16string words(page.words[i]);
        row.SetColumnText(4, words.empty() ? InterfaceText(kNoWords).Get() : words.c_str());
        MarkOwn(row, guild.id);
        guilds->AddItem(row);
    }
}

void CFGuildListDlg::PickGuild()
{
    // Runs on each change of the selection. A value below 1 belongs to no guild and is passed
    // over.
    const int32_t guild = int32_t(guilds->GetItemUserValue(guilds->GetSelectedIndex(), 0));
    if (guild < 1)
        return;
    // Opened before the request goes out, so that there is a window to fill when the answer comes.
    // If one is open already, it is used again.
    pclClient->GetOrOpenDialog(CFGuild_GuildInfoDlg::kId);
    Send(GAMEMSG_REQUEST_CS_ONEGUILDINFO, guild);
}

// --- One guild -------------------------------------------------------------------------------------------------------

const DialogLayout& CFGuild_GuildInfoDlg::Layout() const
{
    using D = CFGuild_GuildInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2783, u"imagestatic_subback", kNoMouse),
        Bind<&D::apply>(2780, u"button_applyguild", kHidden, Click<&D::Apply>),
        Unnamed<CDUIStatic>(2781, u"statictext_static1", kLineLeft),
        Bind<&D::description>(2779, u"editbox_guildinfo"),
        Bind<&D::name>(2782, u"editbox_guildname"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_Guild_GuildInfo.ddf",
        .dialog = u"dialog_guild_guildinfo",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFGuild_GuildInfoDlg, CFGuild_GuildInfoDlg::kId);

// Builds a passing guild unit from the message, so that MakeGuildInfoText can describe a foreign
// guild just as it does the own one.
void CFGuild_GuildInfoDlg::Show(const GuildPortrait& portrait)
{
    NGuildUnit unit(portrait.guild);
    for (int32_t place = 0; place < kPostedTexts; place++)
        unit.SetPostedText(place, portrait.posted[place]);
    // The unit ends with this method; Apply needs the id later.
    guild = unit.GetId();
    char16_t text[4096];
    pclClient->GetGuildManager().MakeGuildInfoText(
        text, std::size(text), unit, portrait.recentPoints, portrait.pointsToday);
    SetTaggedText(*description, text);
    name->SetText(GuildTitle(unit.GetName(), portrait.master));
    // The button appears only if the guild may be applied to and the player has none. Where the
    // server attribute is set it can still be seen, but not pressed.
    apply->SetVisible(portrait.mayApply && !FindOwnGuild());
    apply->SetEnabled(!pclClient->HasServerAttribute(kServerSeveralServers));
}

void CFGuild_GuildInfoDlg::Apply()
{
    // Checked again, as the player may have joined a guild since the portrait was shown. Without
    // an id nothing is sent, and in each case the window closes.
    if (FindOwnGuild())
        Refuse(GlobalText(kHasGuild).Get());
    else if (guild)
        Send(GuildRequest(GAMEMSG_REQUEST_CS_GUILDAPPLY, GAMEMSG_REQUEST_APPLYGUILD), guild);
    CloseDialog();
}

// --- A new guild -----------------------------------------------------------------------------------------------------

static constexpr int32_t kFounderLevel = 100;

const DialogLayout& CFGuild_MakeConfirmDlg::Layout() const
{
    using D = CFGuild_MakeConfirmDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2653, u"imagestatic_subbg", kNoMouse),
        Unnamed<CDUIButton>(2649, u"button_makeguild", Click<&D::Found>),
        Bind<&D::name>(2648, u"editbox_guildname", Enter<&D::Found>),
        Unnamed<CDUIStatic>(2650, u"statictext_makeguild", kLineCentre),
        Unnamed<CDUIStatic>(2651, u"statictext_guildname"),
        Bind<&D::explanation>(2652, u"editbox_explain"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_Guild_MakeGuildConfirm.ddf",
        .dialog = u"dialog_guild_makeconfirm",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}

void CFGuild_MakeConfirmDlg::OnCreate()
{
    // The number of members only goes into the explanation; of the two conditions, Found tests the
    // level.
    constexpr int32_t kExplanation = 114, kMembersNeeded = 5;
    SetPosition(300, 150);
    explanation->SetText(GlobalText(kExplanation).WithValues(kFounderLevel, kMembersNeeded));
}

// Takes a copy because the word filter, asked only in area 4, is given a pointer to writable text.
static bool IsGoodGuildName(std::u16string name)
{
    const int32_t area = pclClient->GetServiceArea();
    // Counted in UTF-16 units: a name of 9 letters is short enough in area 4 (up to 16) and
    // elsewhere (up to 20), but too long in area 5 (up to 8).
    const size_t longest = area == 4 ? 16 : area == 5 ? 8 : 20;
    return !name.empty() && name.size() <= longest && IsValidNameText(name.c_str()) &&
           (area != 4 || cltWordFilter().IsTextAllowed(name.data()));
}

void CFGuild_MakeConfirmDlg::Found()
{
    constexpr int32_t kBadName = 115, kTooLow = 116;
    const std::u16string typed = name->GetText();
    const cltPersonInfoChild* const person = FindOwnPerson();
    // The only refusal that leaves the window open, so that another name can be typed. The others
    // end at CloseDialog, since a new name would not help.
    if (!IsGoodGuildName(typed))
        return Refuse(GlobalText(kBadName).Get());
    if (FindOwnGuild())
        Refuse(GlobalText(kHasGuild).Get());
    else if (!person || person->GetLevel() < kFounderLevel)
        Refuse(GlobalText(kTooLow).With(u"$minlevel", kFounderLevel));
    else
    {
        // The longest name allowed has 20 units and so fits the field of 24.
        Send(GAMEMSG_REQUEST_MAKEGUILD, TextField<24>(typed));
        if (auto* const hall = pclClient->GetDialog<CFGuildDlg>())
            hall->ShowGreeting(); // no longer what was wrong with another name
    }
    CloseDialog();
}
