#include "dialogs/town/CFGuild_MemberMenuDlg.h"

#include "base/Strings.h"
#include "dialogs/dungeon/CFGuildIndunLimitTime.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/town/CFCSGuildCraft.h"
#include "dialogs/town/CFGuildDlg.h"
#include "dialogs/town/GuildQuest.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationMessages.h"
#include "net/GameRequest.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

// Which controls belong to a page.
static constexpr struct
{
    int32_t page, first, last;
} kPages[] = {
    { CFGuild_MemberMenuDlg::kGiveMoney, 2737, 2740 },
    { CFGuild_MemberMenuDlg::kGiveMoney, 2751, 2755 },
    { CFGuild_MemberMenuDlg::kLeave, 2770, 2773 },
    { CFGuild_MemberMenuDlg::kQuest, 2756, 2759 },
    { CFGuild_MemberMenuDlg::kContribution, 2764, 2769 },
    { CFGuild_MemberMenuDlg::kCensure, 2760, 2763 },
};
static constexpr int32_t kVoteForButton = 2762, kVoteAgainstButton = 2763;

const DialogLayout& CFGuild_MemberMenuDlg::Layout() const
{
    using D = CFGuild_MemberMenuDlg;
    static constexpr ListColumn columns[] = { { 40, kLineCentre }, { 40, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2776, u"statictext_imgexplainbg"),
        Unnamed<CDUIImageStatic>(2774, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(2775, u"imagestatic_title1", kNoMouse),
        Unnamed<CDUIImageStatic>(2777, u"img_line", kNoMouse),
        Unnamed<CDUIStatic>(2750, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(2741, u"statictext_chiefmenu", kHidden),
        Unnamed<CDUIButton>(2743, u"button_givemoney", Click<&D::Open<kGiveMoney>>),
        Unnamed<CDUIButton>(2742, u"button_quitguild", Click<&D::Open<kLeave>>),
        Bind<&D::quest>(2744, u"button_guildquest", Click<&D::OpenQuest>),
        Bind<&D::dungeonTimes>(2745, u"button_guildinduninfo", Click<&D::OpenDungeonTimes>),
        Unnamed<CDUIButton>(2746, u"button_guildcontribution", Click<&D::Open<kContribution>>),
        Bind<&D::censure>(2747, u"button_censure", Click<&D::AskForVote>),
        Bind<&D::craft>(2748, u"button_craft", Click<&D::OpenCraft>),
        Unnamed<CDUIButton>(2749, u"button_resourceinfo", kHidden),
        Unnamed<CDUIStatic>(2751, u"statictext_GiveMoneyTitle"),
        Unnamed<CDUIColorStatic>(2752, u"colorstatic_GiveMoneyExplain", StructureText(279)),
        Unnamed<CDUIStatic>(2753, u"statictext_InputMoneyText"),
        Bind<&D::amount>(2754, u"editbox_InputMoney", kDigits, Change<&D::ShowAmount>),
        Unnamed<CDUIButton>(2755, u"button_GiveMoneyOK", Click<&D::GiveMoney>),
        Unnamed<CDUIStatic>(2737, u"statictext_gold1"),
        Unnamed<CDUIStatic>(2738, u"statictext_gold2"),
        Bind<&D::amountWords>(2740, u"statictext_moneytext", kLineLeft),
        Unnamed<CDUIStatic>(2756, u"statictext_QuestTitle"),
        Bind<&D::questText>(2757, u"colorstatic_QuestExplain"),
        Bind<&D::doQuest>(2758, u"button_QuestOK", Click<&D::DoQuest>),
        Bind<&D::noQuest>(2759, u"button_QuestNO", Click<&D::Open<kNoPage>>),
        Unnamed<CDUIStatic>(2760, u"statictext_censuretitle"),
        Bind<&D::censureText>(2761, u"colorstatic_censureexplain"),
        Unnamed<CDUIButton>(kVoteForButton, u"button_censureok", Click<&D::Vote>),
        Unnamed<CDUIButton>(kVoteAgainstButton, u"button_censureno", Click<&D::Open<kNoPage>>),
        Unnamed<CDUIStatic>(2764, u"statictext_guildcontribution"),
        Bind<&D::allContributions>(2765, u"statictext_allguildcontribution", kLineRight),
        Bind<&D::days>(2767, u"listbox_guildcontributionday%d", From(1), Columns(columns)),
        Unnamed<CDUIStatic>(2770, u"statictext_QuitGuildTitle"),
        Unnamed<CDUIColorStatic>(2771, u"colorstatic_QuitGuildExplain", GlobalText(126)),
        Unnamed<CDUIButton>(2772, u"button_QuitOK", Click<&D::Leave>),
        Unnamed<CDUIButton>(2773, u"button_QuitNO", Click<&D::Open<kNoPage>>),
        Unnamed<CDUIButton>(2778, u"button_help", Click<&D::OpenHelp>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_Guild_MemberMenu.ddf",
        .dialog = u"dialog_guild_membermenu",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000 };
    return layout;
}
REGISTER_DIALOG(CFGuild_MemberMenuDlg, CFGuild_MemberMenuDlg::kId);

void CFGuild_MemberMenuDlg::OnCreate()
{
    const GuildMember* const self = FindOwnGuild() ? pclClient->GetGuildManager().GetMyMemberInfo() : nullptr;
    if (!self)
        return; // the next tick closes it
    SetPosition(430, 140);
    quest->SetEnabled(!pclClient->HasServerAttribute(kServerSeveralServers));
    ShowPage(kNoPage);
    Action();
}

void CFGuild_MemberMenuDlg::Action()
{
    NGuildUnit* const guild = FindOwnGuild();
    if (!guild)
        return CloseDialog();
    const GuildMember* const self = pclClient->GetGuildManager().GetMyMemberInfo(); // he may be promoted meanwhile
    const bool isNewcomer = !self || self->rank == 0;
    craft->SetEnabled(!isNewcomer && !pclClient->HasServerAttribute(kServerSeveralServers));
    dungeonTimes->SetEnabled(!isNewcomer);
    censure->SetEnabled((!isNewcomer && self->rank != kGuildMaster) || !guild->FindMemberByRank(kGuildMaster));
}

void CFGuild_MemberMenuDlg::ShowPage(int32_t page, bool canVote)
{
    constexpr int32_t kVoteQuestion = 1093, kNoVote = 1092;
    for (const auto& part : kPages)
        for (int32_t id = part.first; id <= part.last; id++)
            if (CDUIControl* const control = FindControl(id))
                control->SetVisible(part.page == page);
    if (page == kContribution)
        ListContributions();
    if (page != kCensure)
        return;
    censureText->SetText(InterfaceText(canVote ? kVoteQuestion : kNoVote).Get());
    for (const int32_t id : { kVoteForButton, kVoteAgainstButton })
        FindControl(id)->SetVisible(canVote);
}

// --- What is done ----------------------------------------------------------------------------------------------------

void CFGuild_MemberMenuDlg::ShowAmount() { amountWords->SetText(SpelledAmount(LimitNumber(amount, INT64_MAX))); }

void CFGuild_MemberMenuDlg::GiveMoney()
{
    constexpr int64_t kMin = 10'000;
    constexpr int32_t kTooLittle = 128;
    const int64_t money = LimitNumber(amount, INT64_MAX);
    if (money < kMin)
        Tell(GlobalText(kTooLittle));
    else
        Send(GAMEMSG_REQUEST_GUILDGIVEMONEY, money);
    CloseDialog();
}

void CFGuild_MemberMenuDlg::Leave()
{
    Send(GuildRequest(GAMEMSG_REQUEST_CS_GUILDLEAVE, GAMEMSG_REQUEST_GUILDEXIT), int32_t(0));
    CloseDialog();
}

// It begins with an order that he carries; while it is under way it can be given up.
void CFGuild_MemberMenuDlg::OpenQuest()
{
    constexpr int32_t kGiveUp = 22, kBegin = 21, kNoOrder = 117;
    const QuestOrder order = FindQuestOrder();
    const bool isUnderWay = HasGuildQuest(), can = isUnderWay || order.isThere;
    endsQuest = isUnderWay;
    ShowPage(kQuest);
    if (can)
        questText->SetText(StructureText(isUnderWay ? kGiveUp : kBegin).Get());
    else
        questText->SetText(order.item ? NotifyText(kNoOrder).WithValues(ItemName({ order.item })) : u"");
    doQuest->SetVisible(can);
    noQuest->SetVisible(can);
}

void CFGuild_MemberMenuDlg::DoQuest()
{
    BeginOrEndGuildQuest(GuildQuest::OfGuild, 0, endsQuest);
    CloseDialog();
}

void CFGuild_MemberMenuDlg::AskForVote()
{
    if (FindOwnGuild())
        Send(GAMEMSG_REQUEST_MASTERCENSURE, MasterCensure{ FindOwnGuild()->GetId(), MasterCensure::kGuild });
}

void CFGuild_MemberMenuDlg::Vote()
{
    if (pclClient->IsGuildSystemOn())
        Send(GAMEMSG_REQUEST_CS_GUILDMASTERCANSURE, int32_t(0));
    else if (FindOwnGuild())
        Send(GAMEMSG_REQUEST_GUILDMASTERCENSURE, FindOwnGuild()->GetId());
    CloseDialog();
}

void CFGuild_MemberMenuDlg::OpenCraft()
{
    if (pclClient->IsGuildSystemOn()) // else a guild has no crafts
        pclClient->GetOrOpenDialog(CFCSGuildCraft::kId);
}
void CFGuild_MemberMenuDlg::OpenDungeonTimes() { ShowDialog(CFGuildIndunLimitTime::kId); }
void CFGuild_MemberMenuDlg::OpenHelp() { ShowGameHelper(422); }

// Five days a list, today first.
void CFGuild_MemberMenuDlg::ListContributions()
{
    constexpr int32_t kToday = 3150, kDaysAgo = 3141, kAll = 3142, kDaysOfList = 5;
    constexpr Color kTodayColor = 0xFFFFE84E, kPointColor = 0xFFFFA6CD;
    for (CDUIListBox* const list : days)
        list->RemoveAllItems();
    const PackedTime* const now = pclClient->GetCurDateTime();
    const NGuildUnit* const guild = FindOwnGuild();
    if (!guild || !now)
        return;
    NGuildUnit::Activity recent[NGuildUnit::kRecentDays];
    int32_t sum = 0;
    guild->GetRecentActivity(recent, sum, PackedDateToDays(*now));
    for (int32_t day = 0; day < NGuildUnit::kRecentDays; day++)
    {
        CDUIListBoxItem row;
        row.SetColumnText(
            0, day ? InterfaceText(kDaysAgo).With(u"$num", day) : std::u16string(InterfaceText(kToday).Get()));
        row.SetColumnText(1, Format(u"%d", recent[NGuildUnit::kRecentDays - 1 - day].points)); // that ends with today
        if (day)
            row.SetColumnColor(1, kPointColor);
        else
            row.SetColor(kTodayColor);
        for (const int32_t column : { 0, 1 })
            row.SetColumnKind(column, day == 0);
        days[day / kDaysOfList]->AddItem(row);
    }
    allContributions->SetText(InterfaceText(kAll).With(u"$totalpoint", sum));
}
