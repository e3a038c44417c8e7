/*
 * Lets the ranking members of a guild run it, from one window whose controls are switched between
 * nine menus. ShowMenu hides everything that belongs to a menu, shows what the chosen one needs
 * and notes it in "open", which nearly all other methods go by. ShowRights ties the menu buttons
 * to the player's rank; it runs at the start and again in each Refresh that finds him still an
 * officer. Changes to the guild are sent as requests and not made here; their results come back
 * through Refresh, SetApplicants, OnBoardRegistered and OnGuildBuffInfo.
 */
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"

#include "base/Strings.h"
#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/town/CFGuildDlg.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/town/cltVillageManager.h"
#include "net/GameRequest.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"

#include <algorithm>

// These ids are needed in the layout and in the tables or handlers below, so they have names.
static constexpr int32_t kExplanation = 2701, kExplanationBack = 2733, kAccept = 2691;

// Where a text is posted: its place in the guild's record, and the controls that show, write and remove it.
struct CFGuild_ChiefMenuDlg::Board
{
    Menu menu;
    // Index of the text in the guild's record, and also what the server is told when the text is
    // written or removed.
    int32_t place;
    int32_t hint; // while nothing is posted
    // The buttons have three ids in a row, and the distance from the first is the BoardState in
    // which each is shown. For the notice these are 2679, 2680 and 2681.
    int32_t text, input, firstButton;
};
// The notice and the vacancies share their text control and buttons, and only the menu tells them
// apart. Whoever searches this table must therefore compare the menu with the open one.
constexpr CFGuild_ChiefMenuDlg::Board CFGuild_ChiefMenuDlg::kBoards[] = {
    { kNotice, 0, 1537, kExplanation, 2725, 2679 },
    { kPolicies, 1, 1555, 2722, 2723, 2714 },
    { kPolicies, 2, 1556, 2720, 2721, 2717 },
    { kVacancies, 3, 1121, kExplanation, 2726, 2679 },
};

const DialogLayout& CFGuild_ChiefMenuDlg::Layout() const
{
    using D = CFGuild_ChiefMenuDlg;
    static constexpr ListColumn memberColumns[] = { { 114, kLineLeft, InterfaceText(103) },
        { 65, kLineLeft, texts::Rank }, { 86, kLineLeft, texts::Points }, { 86, kLineLeft, texts::Gold } };
    static constexpr ListColumn applicantColumns[] = { { 75 }, { 130, kLineLeft, GlobalText(118) },
        { 46, kLineLeft, texts::Level } };
    static constexpr const char16_t* kPair[] = { u"1", u"2" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2730, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(2731, u"imagestatic_subtitle1", kNoMouse),
        Unnamed<CDUIImageStatic>(2732, u"imagestatic_subtitle2", kNoMouse | kHidden),
        Unnamed<CDUIImageStatic>(2733, u"imagestatic_explainbg1", kNoMouse),
        Unnamed<CDUIImageStatic>(2734, u"imagestatic_explainbg2", kNoMouse | kHidden),
        Unnamed<CDUIImageStatic>(2735, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(2736, u"img_line", kNoMouse),
        Unnamed<CDUIImageStatic>(14617, u"comboBack%s", Each(kPair), kNoMouse | kHidden),
        Unnamed<CDUIImageStatic>(2684, u"imagestatic_showrankbg", kNoMouse),
        Unnamed<CDUIStatic>(2666, u"statictext_chiefmenu", kLineCentre),
        Bind<&D::subtitle>(2667, u"statictext_subtitle2", kLineLeft),
        Bind<&D::allMoney>(2706, u"editbox_totalmoney", kHidden),
        Bind<&D::allMoneyWords>(2707, u"editbox_totalmoneytext", kHidden),
        Bind<&D::moneyWords>(2708, u"editbox_momeytext", kHidden | kDisabled),
        Unnamed<CDUIStatic>(2709, u"statictext_totalmoney", kHidden),
        Unnamed<CDUIStatic>(2710, u"statictext_gold%d", Numbers{ 1, 4 }, kHidden),
        Unnamed<CDUIButton>(2669, u"button_acceptapplyer", Click<&D::Open<kApplicants>>),
        Unnamed<CDUIButton>(2670, u"button_destroyguild", Click<&D::Open<kDisband>>),
        Unnamed<CDUIButton>(2671, u"button_fire", Click<&D::Open<kMembers>>),
        Unnamed<CDUIButton>(2672, u"button_giveupvillage", Click<&D::Open<kGiveUpVillage>>),
        Unnamed<CDUIButton>(2673, u"button_getmoney", Click<&D::Open<kMoney>>),
        Unnamed<CDUIButton>(2674, u"button_guildboard", Click<&D::Open<kVacancies>>),
        Unnamed<CDUIButton>(2676, u"button_help", Click<&D::OpenHelp>),
        Unnamed<CDUIButton>(2677, u"button_guildnotice", Click<&D::Open<kNotice>>),
        Unnamed<CDUIButton>(2678, u"button_policy_notice", Click<&D::Open<kPolicies>>),
        Unnamed<CDUIButton>(2728, u"button_managelevel", Click<&D::Open<kLevel>>),
        Bind<&D::members>(2682, u"listbox_guildmember", Columns(memberColumns), Change<&D::PickMember>),
        Bind<&D::shownRanks>(2683, u"combobox_showrank", Change<&D::ListMembers>),
        Unnamed<CDUIButton>(2685, u"button_reflash", Click<&D::ShowAgain>),
        Bind<&D::rank>(2686, u"combobox_grade"),
        Bind<&D::appoint>(2687, u"button_appointment", Click<&D::Appoint>),
        Bind<&D::expel>(2689, u"button_guildfire", Click<&D::Expel>),
        Bind<&D::applicants>(2690, u"listbox_guildrequest", Columns(applicantColumns)),
        Unnamed<CDUIButton>(kAccept, u"button_yes", InterfaceText(303), Click<&D::AnswerApplicant>),
        Unnamed<CDUIButton>(2692, u"button_no", InterfaceText(305), Click<&D::AnswerApplicant>),
        Unnamed<CDUIButton>(2693, u"button_ok", Click<&D::Confirm>),
        Unnamed<CDUIButton>(2694, u"button_cancel", Click<&D::Open<kMembers>>),
        Bind<&D::explanation>(kExplanation, u"editbox_explain"),
        Unnamed<CDUIStatic>(2703, u"statictext_money"),
        Bind<&D::money>(2704, u"editbox_money", kDigits, Change<&D::ShowAmount>),
        Unnamed<CDUIButton>(2705, u"button_getguildmoney", Click<&D::TakeMoney>),
        Bind<&D::levelText>(2696, u"editbox_meetetc"),
        Bind<&D::levelUp>(2729, u"button_guildlevelup", Click<&D::RaiseLevel>),
        Unnamed<CDUIButton>(2679, u"button_boardok", Click<&D::UseBoard>),
        Unnamed<CDUIButton>(2680, u"button_boardregist", Click<&D::UseBoard>),
        Unnamed<CDUIButton>(2681, u"button_boarddelete", Click<&D::UseBoard>),
        Unnamed<CDUIEditBox>(2722, u"editbox_Point_Policy_explain"),
        Unnamed<CDUIIMEEditBox>(2723, u"editbox_Point_Policy_input"),
        Unnamed<CDUIEditBox>(2720, u"editbox_Money_Policy_explain"),
        Unnamed<CDUIIMEEditBox>(2721, u"editbox_Money_Policy_input"),
        Unnamed<CDUIStatic>(2724, u"statictext_subtitle3", InterfaceText(1554), kLineLeft),
        Unnamed<CDUIIMEEditBox>(2725, u"imeedit_notice_inputboard"),
        Unnamed<CDUIIMEEditBox>(2726, u"imeedit_joboffer_inputboard"),
        Bind<&D::emoticons>(2727, u"button_aniemoticon", kHidden, Click<&D::ToggleEmoticons>),
        Unnamed<CDUIButton>(2714, u"button_boardok_1", Click<&D::UseBoard>),
        Unnamed<CDUIButton>(2715, u"button_boardregist_1", Click<&D::UseBoard>),
        Unnamed<CDUIButton>(2716, u"button_boarddelete_1", Click<&D::UseBoard>),
        Unnamed<CDUIButton>(2717, u"button_boardok_2", Click<&D::UseBoard>),
        Unnamed<CDUIButton>(2718, u"button_boardregist_2", Click<&D::UseBoard>),
        Unnamed<CDUIButton>(2719, u"button_boarddelete_2", Click<&D::UseBoard>),
        On<&D::CloseDialog>(kCloseButton),
    };
    // Action runs at this interval, so a window that is no longer allowed closes within about a
    // second.
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_Guild_ChiefMenu.ddf",
        .dialog = u"dialog_guild_chiefmenu",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFGuild_ChiefMenuDlg, CFGuild_ChiefMenuDlg::kId);

// Gives 0 without a guild or member record, which is below each rank that this window asks for.
static int32_t OwnRank()
{
    const GuildMember* const self = FindOwnGuild() ? pclClient->GetGuildManager().GetMyMemberInfo() : nullptr;
    return self ? self->rank : 0;
}

// Both the experience and the points of the next level must be there: a guild at 112 is measured
// by the values for 113. The range is tested first, so the tables are asked only for levels 111 to
// 120.
static bool CanRaise(NGuildUnit& guild)
{
    constexpr int32_t kFirstLevel = 110, kLastLevel = 119;
    const int32_t level = guild.GetLevel();
    return level >= kFirstLevel && level <= kLastLevel && guild.GetExp() >= GetGuildLevelExp(level + 1) &&
           guild.GetPoint() >= GetGuildLevelPoints(level + 1);
}

void CFGuild_ChiefMenuDlg::OnCreate()
{
    if (OwnRank() < kGuildOfficer) // the hall offers it to nobody else; the next tick closes it
        return;
    SetPosition(410, 120);
    constexpr Color kBlue = 0xFF3DBCF2;
    for (CDUIListBox* const list : { members, applicants })
    {
        list->ShowHeader(true);
        list->SetTextColor(kBlue);
    }
    // Fills the choice of ranks and enables the buttons. The result does not matter yet, because
    // the first menu is opened right after.
    ShowRights();
    ShowFirstMenu();
}

// The members' menu needs a deputy; an officer has the right to the applicants only. Either way
// the menu opened here is one that kRights allows.
void CFGuild_ChiefMenuDlg::ShowFirstMenu() { ShowMenu(OwnRank() >= kGuildDeputy ? kMembers : kApplicants); }

// He may get another rank, and the village may be lost, while the window is open. False: the open menu is not his.
bool CFGuild_ChiefMenuDlg::ShowRights()
{
    // The lowest rank that may open each menu, with the id of its button.
    static constexpr struct
    {
        Menu menu;
        int32_t button, rank;
    } kRights[] = {
        { kApplicants, 2669, kGuildOfficer },
        { kDisband, 2670, kGuildMaster },
        { kMembers, 2671, kGuildDeputy },
        { kGiveUpVillage, 2672, kGuildMaster },
        { kMoney, 2673, kGuildMaster },
        { kVacancies, 2674, kGuildDeputy },
        { kNotice, 2677, kGuildDeputy },
        { kPolicies, 2678, kGuildMaster },
        { kLevel, 2728, kGuildMaster },
    };
    const int32_t own = OwnRank();
    bool isOpenHis = false;
    for (const auto& right : kRights)
    {
        // The guild is used only after the rank test has passed, and a rank above 0 is found only
        // with a guild. Giving up a village also needs a village to give up.
        const bool may = own >= right.rank && (right.menu != kGiveUpVillage || FindOwnGuild()->GetVillage(0) > 0);
        FindControl(right.button)->SetEnabled(may);
        isOpenHis = isOpenHis || (may && right.menu == open);
    }
    // The choices are built anew only if the rank has changed; otherwise each refresh would throw
    // away what is selected in the box.
    if (std::exchange(knownRank, own) != own)
    {
        rank->RemoveAllItems();
        // Only the master can hand out the two highest ranks. A deputy is offered 0, 1 and
        // officer.
        for (const int32_t value : { 0, 1, int32_t(kGuildOfficer), int32_t(kGuildDeputy), int32_t(kGuildMaster) })
            if (value <= kGuildOfficer || own == kGuildMaster)
                rank->AddTextItem(NGuildManager_Client::GetRankName(value), value);
    }
    return isOpenHis;
}

void CFGuild_ChiefMenuDlg::Action()
{
    // Covers the loss of the guild as well, since OwnRank is then 0.
    if (OwnRank() < kGuildOfficer)
        CloseDialog();
}

void CFGuild_ChiefMenuDlg::FillShownRanks()
{
    constexpr int32_t kAllRanks = 6193;
    shownRanks->RemoveAllItems();
    // -1 has all bits set and so stands for all ranks. This item must stay at index 0, as the
    // search below starts after it.
    shownRanks->AddTextItem(InterfaceText(kAllRanks).Get(), -1);
    for (int32_t value = 0; value <= kGuildMaster; value++)
    {
        const char16_t* const name = NGuildManager_Client::GetRankName(value);
        // Each item holds a mask with one bit for each rank of that name. If ranks 2 and 3 bore
        // the same name, the first would add the item with 4 and the second would turn it into 4 |
        // 8 = 12.
        if (const int32_t same = shownRanks->FindItem(name, 1); same > 0) // several ranks bear one name
            shownRanks->GetItem(same)->data |= int64_t(1) << value;
        else
            shownRanks->AddTextItem(name, int64_t(1) << value);
    }
}

// --- Menus -----------------------------------------------------------------------------------------------------------

void CFGuild_ChiefMenuDlg::ShowMenu(Menu menu)
{
    // A range of control ids, both ends included, that belongs to a menu. A control may stand
    // under several menus; those of the boards come from kBoards instead.
    struct Part
    {
        Menu menu;
        int32_t first, last;
    };
    static constexpr Part kParts[] = {
        { kMembers, 2682, 2689 },
        { kMembers, 2735, 2735 },
        { kMembers, 14617, 14617 },
        { kApplicants, 2685, 2685 },
        { kApplicants, 2690, 2692 },
        { kApplicants, 2735, 2735 },
        { kDisband, 2693, 2694 },
        { kDisband, kExplanation, kExplanation },
        { kDisband, kExplanationBack, kExplanationBack },
        { kGiveUpVillage, 2693, 2694 },
        { kGiveUpVillage, kExplanation, kExplanation },
        { kGiveUpVillage, kExplanationBack, kExplanationBack },
        { kMoney, kExplanation, kExplanation },
        { kMoney, kExplanationBack, kExplanationBack },
        { kMoney, 2703, 2713 },
        { kVacancies, kExplanationBack, kExplanationBack },
        { kNotice, kExplanationBack, kExplanationBack },
        { kPolicies, kExplanationBack, kExplanationBack },
        { kPolicies, 2724, 2724 },
        { kPolicies, 2732, 2732 },
        { kPolicies, 2734, 2734 },
        { kLevel, 2696, 2696 },
        { kLevel, 2729, 2729 },
    };
    // Each menu needs a line here, because the result of the search below is used without a test.
    // Menus without a second text leave the explanation alone.
    static constexpr struct
    {
        Menu menu;
        TextId subtitle, text;
    } kTitles[] = {
        { kMembers, InterfaceText(297), {} },
        { kApplicants, InterfaceText(298), {} },
        { kDisband, InterfaceText(299), StructureText(163) },
        { kGiveUpVillage, InterfaceText(300), StructureText(285) },
        { kMoney, InterfaceText(301), StructureText(284) },
        { kVacancies, InterfaceText(1118), {} },
        { kNotice, InterfaceText(1536), {} },
        { kPolicies, InterfaceText(1553), {} },
        { kLevel, InterfaceText(4784), {} },
    };
    NGuildUnit* const guild = FindOwnGuild();
    if (!guild)
        return;
    // Set before the boards are shown, since ShowBoards picks them by the open menu.
    open = menu;
    const auto show = [&](int32_t id, bool on)
    {
        // The ranges may cover ids that the layout does not bind, such as 2688, so a control that
        // is not found is passed over.
        if (CDUIControl* const control = FindControl(id))
            control->SetVisible(on);
    };
    // Hiding is finished before showing starts, because the parts overlap. 2685 belongs to members
    // and applicants: in a single pass the applicants' line would hide again what the members'
    // line had just shown.
    for (const Part& part : kParts)
        for (int32_t id = part.first; id <= part.last; id++)
            show(id, false);
    for (const Board& board : kBoards)
        for (const int32_t id :
            { board.text, board.input, board.firstButton, board.firstButton + 1, board.firstButton + 2 })
            show(id, false);
    for (const Part& part : kParts)
        for (int32_t id = part.first; id <= part.last; id++)
            if (part.menu == menu)
                show(id, true);
    // With true, boards go back to what is posted, and a text being written is dropped.
    ShowBoards(true);

    const auto& title = *std::ranges::find(kTitles, menu, [](const auto& line) { return line.menu; });
    subtitle->SetText(title.subtitle.Get());
    if (!title.text.IsNone())
    {
        // The name can be null; the text then gets an empty one in its place.
        const char16_t* const village = pclClient->GetVillageManager().GetVillageName(guild->GetVillage(0));
        explanation->SetText(title.text.WithValues(village ? village : u""));
    }
    if (menu == kMembers)
    {
        FillShownRanks();
        ListMembers();
    }
    else if (menu == kApplicants)
        Send(GAMEMSG_REQUEST_GUILDAPPLYERLIST, int32_t(0));
    else if (menu == kMoney)
        ShowMoney();
    else if (menu == kLevel)
        levelUp->SetEnabled(CanRaise(*guild));
    // The button is settled at once from what the client knows. The text about the next level
    // follows in OnGuildBuffInfo, when the server has answered.
    if (menu == kLevel)
        Send(GAMEMSG_REQUEST_GUILDBUFFINFO, guild->GetLevel() + 1);
}

// Redraws as little as it can, so that news about the guild does not disturb what the player is
// doing.
void CFGuild_ChiefMenuDlg::Refresh()
{
    if (!FindOwnGuild())
        return CloseDialog();
    if (OwnRank() < kGuildOfficer)
        return; // the next tick closes it
    // The right to the open menu is gone, so he is taken to the first one that his rank allows.
    if (!ShowRights())
        return ShowFirstMenu();
    if (open == kMembers)
        ListMembers();
    else if (open == kLevel)
        ShowMenu(open);
    else if (open == kMoney) // what the master types stays
        ShowMoney();
    else
        ShowBoards(false);
}

void CFGuild_ChiefMenuDlg::OpenHelp() { ShowGameHelper(401); }

// --- Members and applicants ------------------------------------------------------------------------------------------

void CFGuild_ChiefMenuDlg::ListMembers()
{
    const CDUIComboBoxItem* const shown = shownRanks->GetSelectedItem();
    if (!FindOwnGuild())
        return;
    const ListRefill refill(*members);
    // The item's data is the rank mask from FillShownRanks: 12 lists ranks 2 and 3. The -1 of the
    // first item becomes 32 set bits, the same as when nothing is selected.
    pclClient->GetGuildManager().FillMemberList(*members, *FindOwnGuild(), shown ? uint32_t(shown->data) : ~0u);
}

// The list keeps a person's id as the value of column 0. The member is looked up afresh in the
// guild, so the result is null without a selection and also if he has left since the list was
// filled.
const GuildMember* CFGuild_ChiefMenuDlg::GetChosenMember() const
{
    const auto person = FullPersonId::FromValue(members->GetItemUserValue(members->GetSelectedIndex(), 0));
    return FindOwnGuild() && members->GetSelectedIndex() >= 0 ? FindOwnGuild()->FindMember(person) : nullptr;
}

void CFGuild_ChiefMenuDlg::PickMember()
{
    const GuildMember* const member = GetChosenMember();
    // Only members of lower rank can be chosen, which rules out the player himself. For others the
    // selection is taken back and both buttons are disabled.
    const bool isBelow = member && member->rank < OwnRank();
    if (!isBelow)
        members->ClearSelection();
    appoint->SetEnabled(isBelow);
    expel->SetEnabled(isBelow);
}

void CFGuild_ChiefMenuDlg::Appoint()
{
    constexpr int32_t kMasterTitle = 561, kMasterQuestion = 562, kTitle = 121, kQuestion = 797;
    const GuildMember* const member = GetChosenMember();
    const CDUIComboBoxItem* const chosen = rank->GetSelectedItem();
    // Either can be missing: the member may have left, or no rank has been picked.
    if (!member || !chosen)
        return;
    const GuildRankChange request{ .who = member->who, .rank = int32_t(chosen->data) };
    // Making somebody else master gives the guild away, so this has a title and a question of its
    // own, which names him twice and not the rank.
    const bool isHandedOver = request.rank == kGuildMaster;
    const auto question =
        MessageBoxText(isHandedOver ? kMasterQuestion : kQuestion)
            .WithValues(member->name, isHandedOver ? std::u16string_view(member->name) : chosen->text);
    AskToSend(isHandedOver ? MessageBoxText(kMasterTitle) : GlobalText(kTitle), question,
        GAMEMSG_REQUEST_CS_GUILDRANKSET, request);
}

void CFGuild_ChiefMenuDlg::Expel()
{
    constexpr int32_t kTitle = 119, kQuestion = 120;
    const GuildMember* const member = GetChosenMember();
    if (!member)
        return;
    // The name stands on a line of its own above the question.
    const std::u16string question = std::u16string(member->name) + u"\r\n" + GlobalText(kQuestion).Get();
    // Here only the person's number goes out, whereas Appoint sends the full id.
    AskToSend(GlobalText(kTitle), question, GAMEMSG_REQUEST_CS_GUILDFIRE, member->who.NumberThere());
}

void CFGuild_ChiefMenuDlg::SetApplicants(const GuildApplicants& told)
{
    const ListRefill refill(*applicants, 1);
    for (const GuildApplicants::Entry& entry : told.entries)
    {
        // An entry without a person is skipped and does not end the list, so gaps are allowed.
        if (entry.person < 1)
            continue;
        CDUIListBoxItem row;
        // Column 0 stays empty; the person's id is kept with the name in column 1, where
        // AnswerApplicant reads it.
        row.SetColumnTextAndValue(1, entry.name, entry.person);
        row.SetColumnText(2, Format(u"%d", entry.level));
        applicants->AddItem(row);
    }
}

// Serves both buttons; the id of the pressed one decides between yes and no.
void CFGuild_ChiefMenuDlg::AnswerApplicant(CDUIControl* button)
{
    const CDUIListBoxItem* const row = applicants->GetSelectedItem();
    if (!row)
        return;
    Send(GuildRequest(GAMEMSG_REQUEST_CS_GUILDACCEPTAPPLYER, GAMEMSG_REQUEST_ACCEPTAPPLYERGUILD),
        GuildAnswer{ .isYes = button->GetId() == kAccept, .person = int32_t(row->columns[1].userValue) });
    // Opening the menu again requests a new list. The answer has been sent before, so the request
    // follows it.
    ShowMenu(kApplicants);
}

// --- The guild itself ------------------------------------------------------------------------------------------------

void CFGuild_ChiefMenuDlg::Confirm()
{
    // One OK button serves both menus, so the open one decides what is sent.
    if (open == kDisband)
        Send(GAMEMSG_REQUEST_CS_GUILDDESTORY, int32_t(0));
    else if (open == kGiveUpVillage)
        Send(GAMEMSG_REQUEST_GUILDGIVEUPVILLAGE, int32_t(0));
    // After disbanding nothing is left to manage. After giving up the village the window stays,
    // and Refresh moves on from the menu once the village is gone.
    if (open == kDisband)
        CloseDialog();
}

// Needs a guild; both callers have made sure of one. An amount below zero is shown as 0.
void CFGuild_ChiefMenuDlg::ShowMoney()
{
    const int64_t all = std::max<int64_t>(FindOwnGuild()->GetMoney(), 0);
    allMoney->SetText(GroupedNumber(all));
    allMoneyWords->SetText(SpelledAmount(all));
}

void CFGuild_ChiefMenuDlg::ShowAmount() { moneyWords->SetText(SpelledAmount(LimitNumber(money, INT64_MAX))); }

void CFGuild_ChiefMenuDlg::TakeMoney()
{
    constexpr int64_t kMin = 30'000;
    constexpr int32_t kTitle = 301, kQuestion = 1071, kTooLittleTitle = 134, kTooLittle = 136;
    const int64_t amount = LimitNumber(money, INT64_MAX);
    // The least amount is included: 29,999 brings the box, 30,000 the question.
    if (amount < kMin)
        ShowBox(MessageBoxText(kTooLittleTitle), GlobalText(kTooLittle).With(u"$minmoney", kMin));
    else
        AskToSend(InterfaceText(kTitle), MessageBoxText(kQuestion).With(u"$8gold", amount),
            GAMEMSG_REQUEST_CS_GETGUILDMONEY, amount);
}

// Puts one board into one of its three states: nothing posted, being written, or posted. The text,
// the input and the three buttons are switched together, so they cannot disagree.
void CFGuild_ChiefMenuDlg::ShowBoard(const Board& board, BoardState state)
{
    constexpr int32_t kPostedText = 1122, kPrice = 1000;
    auto* const text = dynamic_cast<CDUIEditBox*>(FindControl(board.text));
    auto* const input = dynamic_cast<CDUIIMEEditBox*>(FindControl(board.input));
    if (!text || !input || !FindOwnGuild())
        return;
    text->SetVisible(state != kWriting);
    // Without a posted text the board's hint is shown, with the price filled in. While somebody
    // writes, this control is hidden anyway.
    text->SetText(state == kPosted ? InterfaceText(kPostedText).WithValues(FindOwnGuild()->GetPostedText(board.place))
                                   : InterfaceText(board.hint).WithValues(kPrice));
    input->SetVisible(state == kWriting);
    constexpr int32_t vacancies = 3, longestOffer = int32_t(decltype(GuildText::text)::kLongest);
    // The vacancies are limited by the field that carries the text in the message, the other
    // boards by kPostedLength.
    input->SetMaxLength(board.place == vacancies ? longestOffer : kPostedLength);
    // Writing starts from nothing, since this state is entered from an empty board.
    if (state == kWriting)
        input->SetText(u"");
    // The policies have two inputs side by side and do without emoticons; InsertEmoticon leaves
    // them out, too.
    if (open != kPolicies)
        emoticons->SetVisible(state == kWriting);
    // The distance from the first button is the state, so just one of the three is visible.
    for (int32_t button = 0; button < 3; button++)
        FindControl(board.firstButton + button)->SetVisible(button == state);
}

// Else only those where nobody writes.
void CFGuild_ChiefMenuDlg::ShowBoards(bool all)
{
    // The emoticon button goes when all boards are reset; otherwise it stays as it is, as somebody
    // may be writing.
    emoticons->SetVisible(emoticons->GetVisible() && !all);
    // A visible input means that its board is being written on. An input that is not found counts
    // as not writing. The guild must exist here.
    for (const Board& board : kBoards)
        if (const CDUIControl* const input = FindControl(board.input);
            board.menu == open && (all || !input || !input->GetVisible()))
            ShowBoard(board, *FindOwnGuild()->GetPostedText(board.place) ? kPosted : kEmpty);
}

void CFGuild_ChiefMenuDlg::ToggleEmoticons() { CFAniEmoticonDlg::Toggle(*this); }

void CFGuild_ChiefMenuDlg::InsertEmoticon(const char16_t* code)
{
    // The code goes into the visible input of the open menu, so nothing happens while no text is
    // being written.
    for (const Board& board : kBoards)
        if (auto* const input = dynamic_cast<CDUIIMEEditBox*>(FindControl(board.input));
            board.menu == open && open != kPolicies && input && input->GetVisible())
            Append(*input, code);
}

static void RefuseLength(int32_t longest)
{
    constexpr int32_t title = 19, tooLong = 667; // it counts letters of double width
    pclClient->ShowNotifyMsg(MessageBoxText(title).Get(), MessageBoxText(tooLong).WithValues(longest / 2).c_str());
    pclClient->QueueEffectSound(3);
}

// The button says in which state the board was.
void CFGuild_ChiefMenuDlg::UseBoard(CDUIControl* button)
{
    for (const Board& board : kBoards)
    {
        // 2718 lies 4 above the first policy board's 2714, which is no state, and 1 above the
        // second one's 2717, which is kWriting. Thus the button finds both its board and its
        // state.
        const int32_t state = button->GetId() - board.firstButton;
        if (board.menu != open || state < kEmpty || state > kPosted)
            continue;
        // The first button only opens the input; nothing is sent yet.
        if (state == kEmpty)
            return ShowBoard(board, kWriting);
        // If the board was posted, the text is left empty, and the same request then removes what
        // is there.
        GuildText text{ .place = board.place };
        if (const auto* const input = dynamic_cast<CDUIIMEEditBox*>(FindControl(board.input));
            state == kWriting && input)
        {
            // Refused before sending, and what has been typed stays to be shortened.
            if (input->GetLength() > input->GetMaxLength())
                return RefuseLength(input->GetMaxLength());
            text.text = input->GetText();
        }
        Send(GAMEMSG_REQUEST_CS_GUILDNOTICEREGIST, text);
        // Remembers which board waits for its confirmation. A removal waits for none, because the
        // board is shown empty at once.
        sentTo = state == kWriting ? board.place : -1;
        if (state == kPosted)
            ShowBoard(board, kEmpty);
        return; // what was written stays until the server has posted it
    }
}

void CFGuild_ChiefMenuDlg::OnBoardRegistered(int32_t place)
{
    if (sentTo != place) // others write there, too
        return;
    sentTo = -1;
    // The state is taken from the guild's record, so a new text must be stored there before this
    // is called. If another menu has been opened meanwhile, nothing is drawn.
    for (const Board& board : kBoards)
        if (board.menu == open && board.place == place && FindOwnGuild())
            ShowBoard(board, *FindOwnGuild()->GetPostedText(place) ? kPosted : kEmpty);
}

void CFGuild_ChiefMenuDlg::OnGuildBuffInfo(int32_t attack, int32_t work, int32_t defence)
{
    constexpr int32_t kNeeds = 4785, kGifts = 4786;
    NGuildUnit* const guild = FindOwnGuild();
    // The answer may come after another menu was opened or the guild was left; it is then of no
    // use.
    if (!guild || open != kLevel)
        return;
    const int32_t next = guild->GetLevel() + 1;
    const int64_t experience = GetGuildLevelExp(next);
    const int32_t points = GetGuildLevelPoints(next);
    // Two texts in one box: first what the next level needs, beside what the guild has, then what
    // it brings.
    levelText->SetText(InterfaceText(kNeeds).With(u"$GuildLevel", next, u"$8curexp", guild->GetExp(), u"$8nextexp",
                           experience, u"$curguildpoint", guild->GetPoint(), u"$needguildpoint", points) +
                       InterfaceText(kGifts).With(u"$num", GetGuildMemberLimit(next), u"$attackbuf", attack,
                           u"$defencebuf", defence, u"$workbuf", work));
    // Tested again, as experience and points may have changed since the menu was opened.
    levelUp->SetEnabled(CanRaise(*guild));
}

void CFGuild_ChiefMenuDlg::RaiseLevel()
{
    constexpr int32_t kTitle = 1208, kQuestion = 1209;
    const int32_t next = FindOwnGuild() ? FindOwnGuild()->GetLevel() + 1 : 0;
    const auto question =
        MessageBoxText(kQuestion).With(u"$GuildLevel", next, u"$needguildpoint", GetGuildLevelPoints(next));
    Ask(MessageBoxText(kTitle), question.c_str(),
        [next]
        {
            // The level is the one named in the question. If he was asked about 113 and the guild
            // has reached 113 by the time he agrees, the next would be 114, and nothing is sent.
            if (FindOwnGuild() && FindOwnGuild()->GetLevel() + 1 == next) // his deputy may have been quicker
                Send(GAMEMSG_REQUEST_CS_GUILDLEVELUP);
        });
}
