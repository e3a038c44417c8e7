// What a result code of the server means to the player. Most codes are one text of ResultCodeTexts.inc; some depend on
// a reason, carry names and amounts, or open a dialog.
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/community/cltChatManager.h"
#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/item/CFEquipBoxStrengthenDlg.h"
#include "dialogs/item/CFRideStrengthenDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"
#include "dialogs/notice/CMsgBox2Dlg.h"
#include "dialogs/pvp/BattleGroundTimers.h"
#include "dialogs/pvp/CFBattleCharMenu.h"
#include "dialogs/pvp/CFBattleTimer.h"
#include "dialogs/trade/CFArtAppraiseDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/NGuildManager_Client.h"
#include "game/common/Texts.h"
#include "game/common/cltStructureMngBasic.h"
#include "game/common/cltVillageManager.h"
#include "game/event/EventMapKeyTable.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "game/item/cltItemManagerClient.h"
#include "game/world/cltMapManager.h"
#include "net/records/GameEntry.h"
#include "net/records/Titles.h"
#include "platform/Prompt.h"
#include "present/TBalloonManager.h"
#include "present/cltTextMotion.h"
#include "present/cltTutorialManager.h"

using Result = cltServerResponseValue;

static void Play(int32_t sound)
{
    if (sound)
        pclClient->QueueEffectSound(int16_t(sound));
}

// --- One text ---

struct ResultText
{
    int32_t code;
    TextId text;
    LineColour colour;
    int16_t sounds[2];
    TextId title; // of the notice window; none: a line over the game
};

enum TextTable : int32_t
{
#define TEXT_TABLE(number, name, file) kTable##name = number,
#include "game/common/TextTables.inc"
#undef TEXT_TABLE
};

static constexpr ResultText kResultTexts[] = {
#define SCREEN_LINE(code, from, number, colour, sound, second)                                                         \
    { code, { .table = kTable##from, .id = number }, kLine##colour, { sound, second }, {} },
#define NOTICE(code, titleFrom, title, from, number, sound)                                                            \
    { code, { .table = kTable##from, .id = number }, kLineWhite, { sound, 0 },                                         \
        { .table = kTable##titleFrom, .id = title } },
#include "client/ResultCodeTexts.inc"
#undef SCREEN_LINE
#undef NOTICE
};

static void Tell(const ResultText& entry)
{
    Play(entry.sounds[0]);
    Play(entry.sounds[1]);
    if (entry.title.table >= 0)
        ShowNotice(entry.title, entry.text);
    else
        ShowLine(entry.text, entry.colour);
}

// --- One text for each reason, which the first parameter names ---

struct ReasonText
{
    int32_t code;
    int32_t reason;
    TextId text;
    LineColour colour = kLineWhite;
    int16_t sound = 0;
};

static constexpr int32_t kOtherwise = -1;
static constexpr ReasonText kReasonTexts[] = {
    { 82, 15, NotifyText(1844) },
    { 82, 43, NotifyText(1844) },
    { 82, 120, NotifyText(3362) },
    { 82, 148, NotifyText(3362) },
    { 82, kOtherwise, NotifyText(215) },
    { 168, 3340, NotifyText(89) },
    { 168, 4530, NotifyText(87) },
    { 168, 6454, NotifyText(88) },
    { 256, 10300, NotifyText(1636), kLineWhite, 3 },
    { 265, 2984, NotifyText(3001), kLineRed, 3 },
    { 303, 3114, texts::NotInHere },
    { 303, 3142, texts::MatchWaits },
    { 303, 3234, texts::NotOnStage },
    { 303, 3317, NotifyText(3317) },
    { 303, 3680, NotifyText(3680) },
    { 392, 5223, NotifyText(1105) },
    { 392, 5224, NotifyText(1105) },
    { 392, 5225, NotifyText(1100) },
    { 392, 5226, NotifyText(1148), kLineRed },
    { 392, 5227, NotifyText(1150) },
    { 392, 5228, NotifyText(1234) },
    { 392, 5229, NotifyText(1180) },
    { 392, 5230, MessageBoxText(967) },
    { 392, 5240, NotifyText(1690) },
    { 392, 5250, texts::InTrade },
    { 447, 2245, NotifyText(768) },
    { 447, 9433, NotifyText(767) },
    { 558, 26, NotifyText(1735) }, // from a house no way leads on
    { 558, 38, NotifyText(1796), kLineRed },
    { 558, 46, NotifyText(2905) },
    { 558, 48, NotifyText(3028) },
    { 875, 1, NotifyText(3752), kLineRed },
    { 875, 2, NotifyText(3753), kLineRed },
    { 875, 3, NotifyText(3754), kLineRed },
    { 875, 4, NotifyText(3755), kLineRed },
    { 875, 5, NotifyText(3756), kLineGreen },
    { 875, 6, NotifyText(3758), kLineGreen },
    { 875, 7, NotifyText(3757), kLineGreen },
};

// --- Texts with values ---

static int64_t Amount(const Result& value)
{
    return int64_t(uint64_t(uint32_t(value.para2)) << 32 | uint32_t(value.para3));
}

static void GoldLineOfValue(const Result& value)
{
    ShowLine(NotifyText(989).WithValues(value.siPara1), kLineGold);
    Play(3);
}

static void ItemMissing(const Result& value)
{
    const std::u16string item = ItemName({ value.siPara1 });
    if (item.empty())
        return;
    ShowLine(NotifyText(1605).With(u"itemname", item), kLineRed);
    Play(3);
}

static void MemberExperience(const Result& value)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const char16_t* const name = self ? self->GetSolName(value.siPara1) : nullptr;
    if (!name)
        return;
    ShowLine(NotifyText(41).With(u"name", name, u"$8exp", Amount(value)));
    Play(4);
}

static void ItemFromVillage(const Result& value)
{
    const cltVillageManager* const villages = pclClient->GetVillageManager();
    const char16_t* const village = villages ? villages->GetVillageName(value.siPara1) : nullptr;
    const std::u16string item = ItemName({ value.para2 });
    if (value.siPara1 >= 1 && value.siPara1 <= 109 && village && !item.empty())
        AddNews(NotifyText(664).With(u"village", village, u"itemname", item), 2);
}

static void RankedItem(const Result& value)
{
    constexpr int32_t first = 16;
    const std::u16string item = ItemName({ value.para2 });
    if (value.siPara1 == first && !item.empty())
        AddNews(NotifyText(943).With(u"rank", texts::Perfect.Get(), u"itemname", item));
}

static void TitleWaits(const Result& value)
{
    const cltCharManager* const characters = pclClient->GetCharManager();
    const char16_t* const title =
        characters ? const_cast<cltCharManager*>(characters)->GetTitles().GetTitleText(value.siPara1) : nullptr;
    if (!title)
        return;
    ShowLine(NotifyText(1109).With(u"titlename", title, u"$min", value.para2), kLineRed);
    Play(3);
}

static void ValueOrItem(const Result& value)
{
    if (value.siPara1 == 3420)
    {
        ShowLine(NotifyText(429).WithValues(value.para2));
        Play(3);
        Play(171);
    }
    else if (const std::u16string item = ItemName({ value.para2 }); value.siPara1 == 10000 && !item.empty())
        ShowLine(NotifyText(1101).With(u"item", item));
}

static void GuildContribution(const Result& value)
{
    const NGuildManager_Client* const guilds = pclClient->GetGuildManager();
    if (const NGuildUnit* const guild = guilds ? guilds->GetMyGuildInfo() : nullptr)
        pclClient->AddChatMessage(
            guild->GetName(), NotifyText(1365).With(u"$guildcontribution", value.siPara1).c_str(), 6);
}

static void GuildHistory(const Result&)
{
    static constexpr struct
    {
        GuildEvent::Kind kind;
        const char16_t* text;
        bool named;
    } forms[] = {
        { GuildEvent::kFounded, u"[%s]님이 길드 개설", true },
        { GuildEvent::kJoined, u"[%s]님이 길드 가입", true },
        { GuildEvent::kLeft, u"[%s]님이 길드 탈퇴", true },
        { GuildEvent::kPaidIn, u"[%s]님이 길드자금 [%I64d]골드를 납부하였습니다.", true },
        { GuildEvent::kPaidOut, u"[%s]님이 길드자금 [%I64d]골드를 인출하였습니다.", true },
        { GuildEvent::kUpkeep, u"길드자금에서 길드 운영비 [%I64d]골드가 납부되었습니다.", false },
    };
    constexpr int32_t guildChat = 6;
    NGuildUnit* const guild = pclClient->GetGuildManager() ? pclClient->GetGuildManager()->GetMyGuildInfo() : nullptr;
    if (!guild)
        return;
    const auto say = [&](const std::u16string& text)
    { pclClient->AddChatMessage(guild->GetName(), text.c_str(), guildChat); };
    say(u"--history start--");
    for (const GuildEvent& event : guild->GetHistory())
        for (const auto& form : forms)
            if (form.kind == event.kind)
                say(form.named ? Words(form.text).WithValues(event.name, event.amount)
                               : Words(form.text).WithValues(event.amount));
    say(u"--history end--");
}

// What leads to a map that is open for a while: the ticket, the place, and how long it holds.
static void EventMapTicket(const Result& value)
{
    constexpr int32_t silent = 204;
    const auto keys = GetEventMapKeys();
    const auto map = std::ranges::find(keys, value.siPara1, &EventMapKey::useKind);
    const cltItemInfo* const ticket =
        pclClient->GetItemManager() ? pclClient->GetItemManager()->FindItemInfoByKeys(value.siPara1, 0) : nullptr;
    const PackedTime* const now = pclClient->GetCurDateTime();
    if (value.siPara1 == silent || value.siPara1 < 1 || map == keys.end() || !ticket || !now)
        return;
    char16_t time[128];
    FormatDurationText(*now, { value.para2, value.para3 }, time, std::size(time));
    ShowLine(NotifyText(811).With(
        u"item", ItemName({ ticket->GetUnique() }), u"area", InterfaceText(map->nameText).Get(), u"time", time));
}

static void GainedItems(const Result& value)
{
    static constexpr struct
    {
        int32_t code;
        TextId text;
        const char16_t* item;
        int32_t chat; // below 0: a line over the game
    } forms[] = {
        { 389, NotifyText(1152), u"item", 3 },
        { 484, InterfaceText(1600), u"item", -1 },
        { 528, NotifyText(1162), u"itemname", 0 },
        { 730, NotifyText(2964), u"item", 2 },
    };
    const std::u16string item = ItemName({ value.siPara1 });
    if (item.empty() || (value.code == 389 && value.para2 < 1))
        return;
    for (const auto& form : forms)
    {
        if (form.code != value.code)
            continue;
        const std::u16string text = form.text.With(form.item, item, u"$num", value.para2);
        form.chat < 0 ? ShowLine(text) : AddNews(text, form.chat);
    }
}

static void KindOnMap(const Result& value)
{
    char16_t title[128] = {};
    const std::u16string kind = KindName(value.para2);
    if (pclClient->GetMapManager() && pclClient->GetMapManager()->MakeMapTitle(value.siPara1, title, false, false) &&
        !kind.empty())
        AddNews(NotifyText(2092).With(u"mapname", title, u"name", kind));
}

static void SlotTaken(const Result& value)
{
    ShowLine(MessageBoxText(1293).With(u"$slot", value.siPara1 + 1), kLineRed);
}

static void NewsOfReason(const Result& value)
{
    static constexpr struct
    {
        int32_t reason;
        TextId speaker, text;
        int32_t kind;
        int16_t sound;
    } news[] = {
        { 643, NotifyText(302), NotifyText(305), 0, 4 },
        { 439, NotifyText(302), NotifyText(539), 0, 3 },
        { 4550, NotifyText(302), NotifyText(303), 0, 3 },
        { 5650, NotifyText(302), NotifyText(304), 0, 4 },
        { 9550, InterfaceText(249), NotifyText(310), 6, 0 },
    };
    for (const auto& entry : news)
        if (entry.reason == value.siPara1)
        {
            pclClient->AddChatMessage(entry.speaker.Get(), entry.text.Get(), entry.kind);
            Play(entry.sound);
        }
    if (value.siPara1 == 9321)
    {
        Play(4);
        pclClient->AddChatMessage(InterfaceText(249).Get(), NotifyText(895).WithValues(value.para2).c_str(), 1);
    }
    else if (value.siPara1 == 4532 && pclClient->GetChatManager())
    {
        constexpr int16_t actions = 7;
        pclClient->GetChatManager()->SendChat(actions, NotifyText(311).Get(), 0, 0, false);
    }
}

// What a member of the squad thinks of it, beside the news of the same reasons.
static void MemberReacts(const Result& value)
{
    constexpr int32_t learned = 643, speaks = 2312, chooses = 4550, learnedQuest = 77;
    NewsOfReason(value);
    cltCharClient* const self = FindOwnChar();
    if (value.siPara1 == learned && self)
        self->ReportQuestCondition(learnedQuest, 0, 0);
    if (value.siPara1 == speaks)
    {
        Play(3);
        if (pclClient->GetBalloons())
            pclClient->GetBalloons()->ShowBalloon(kOwnSlot, 0, TextMgrText(1825).Get());
    }
    if (value.siPara1 == chooses)
        OfferAutoBattle(pclClient->GetDialog(CFBattleCharMenu::kId));
}

static void FurnitureWorn(const Result& value)
{
    constexpr int32_t worn = 47;
    cltHousingManagerClient* const house = pclClient->GetHousingManager();
    const SofumRecord* const piece = value.siPara1 == worn && house ? house->FindSofum(value.para2) : nullptr;
    if (const cltItemInfo* const item = piece ? house->GetItem(*piece) : nullptr)
        ShowLine(NotifyText(3025).WithValues(item->GetName()));
}

static void BattleGroundTurns(const Result& value)
{
    if (auto* const window = pclClient->GetOrOpenDialog<CFBGRemainTurnDlg>())
        window->ShowTurns(value.siPara1);
}

// Of the two sides of a guild fight.
static void GuildFightScore(const Result& value)
{
    if (cltTextMotion* const lines = pclClient->GetTextMotion(1))
        lines->SetLineforTextDirect(
            Format(u"[%s] %d : %d [%s]", TextMgrText(992).Get(), value.siPara1, value.para2, TextMgrText(993).Get())
                .c_str(),
            kLineWhite);
}

static void SkillUnknown(const Result& value)
{
    const cltSkillManager* const skills = pclClient->GetSkillManager();
    if (!skills || !skills->GetSkillCode({ value.siPara1 }))
        return;
    Play(3);
    ShowNotice(MessageBoxText(36), MessageBoxText(37));
}

// --- Dialogs ---

static void OpenCharSelection(const Result& value)
{
    constexpr int32_t kindDlg = 760, figureDlg = 761; // of a new character; the player may have gone back
    pclClient->SetDialogVisible(kindDlg, false);
    pclClient->SetDialogVisible(figureDlg, false);
    pclClient->SetPendingEntry(value.siPara1);
    if (auto* const dialog = pclClient->GetDialog<CFSelectCharDlg>(true))
        dialog->Open(false);
    if (value.para2 && value.para3)
        ShowNotice(texts::Notice, NotifyText(3370));
}

static void RecommendationOrReason(const Result& value)
{
    constexpr int32_t toggle = 777;
    if (value.siPara1 == toggle && !pclClient->CloseDialog(CFRecommendPersonDlg::kId))
        ShowDialog(CFRecommendPersonDlg::kId);
}

static void SecondPassword(const Result& value)
{
    constexpr int32_t changed = 603, forgotten = 604;
    constexpr int32_t registerDlg = 152, initDlg = 53, askDlg = 151;
    if (value.siPara1 == changed)
    {
        for (const int32_t dialog : { registerDlg, initDlg, askDlg })
            pclClient->CloseDialog(dialog);
        ShowBox(MessageBoxText(1252), MessageBoxText(1264));
    }
    else if (value.siPara1 == forgotten)
    {
        ShowDialog(initDlg);
        ShowBox(MessageBoxText(1252), MessageBoxText(1258));
    }
}

static void OwnWords(const Result& value)
{
    static constexpr struct
    {
        int32_t code;
        const char16_t* text;
        LineColour colour;
        int16_t sound;
    } words[] = {
        { 233, u"국왕은 캐릭터를 삭제 할 수 없습니다.", kLineWhite, 3 },
        { 859, u"골드가 부족합니다", kLineRed, 0 },
        { 860, u"입장 횟수를 초과하였습니다.", kLineRed, 0 },
    };
    for (const auto& entry : words)
        if (entry.code == value.code)
        {
            ShowLine(Words(entry.text), entry.colour);
            Play(entry.sound);
        }
}

// These tell the window that plays with the item; it says the rest.
static void ToWindow(const Result& value)
{
    constexpr int32_t cards = 325, appraisal = 428, buffs = 708;
    if (value.code == cards)
    {
        constexpr int32_t again = 1;
        if (auto* const dialog = pclClient->GetOrOpenDialog<CFCardRouletteDlg>())
        {
            dialog->Show();
            dialog->SetMode(again);
        }
    }
    else if (auto* const dialog = value.code == appraisal ? pclClient->GetDialog<CFArtAppraiseDlg>() : nullptr)
        dialog->OnAppraised(value.siPara1);
    else if (auto* const list = value.code == buffs ? pclClient->GetOrOpenDialog<CFMyBuffInfoDlg>() : nullptr)
    {
        list->SetNewBuffFlag(true);
        CDialogInterface::Send(BuffsRequest{});
    }
}

static void Revived(const Result&)
{
    if (pclClient->GetTutorial())
        pclClient->GetTutorial()->CheckTrigger(TutorialTrigger::kRevive);
}

static void MountStrengthened(const Result&)
{
    ShowLine(NotifyText(1023), kLineRed);
    Play(3);
    if (auto* const dialog = pclClient->GetDialog<CFRideStrengthenDlg>(); dialog && dialog->IsVisible())
        dialog->RecheckSlots();
}

static void BoxStrengthened(const Result& value)
{
    constexpr int32_t success = 848;
    const bool fine = value.code == success;
    if (auto* const dialog = pclClient->GetDialog<CFEquipBoxStrengthenDlg>())
        dialog->SetResult(fine, value.siPara1);
    ShowLine(NotifyText(fine ? 3410 : 3411), fine ? kLineWhite : kLineRed);
    Play(fine ? 11 : 0);
}

static void BattleExperience(const Result& value)
{
    if (auto* const timer = pclClient->GetDialog<CFBattleTimer>())
        timer->SetExpGain(uint32_t(value.siPara1), uint32_t(value.para2));
}

static void BattleFieldExperience(const Result& value)
{
    if (auto* const timer = pclClient->GetDialog<CFBattleFieldTimerDlg>())
        timer->ShowExp(value.siPara1);
}

static void PandoraNotice(const Result&)
{
    if (auto* const box = pclClient->GetDialog<CFPandoraBoxDlg>())
        box->DeferNotice(); // it tells when its own show is over
    else
        ShowLine(NotifyText(1020));
}

struct ResultAction
{
    int32_t code;
    void (*run)(const Result& value);
};

static constexpr ResultAction kActions[] = {
    { 36, GoldLineOfValue },
    { 129, ItemMissing },
    { 136, MemberExperience },
    { 137, MemberExperience },
    { 142, ItemFromVillage },
    { 153, RankedItem },
    { 155, TitleWaits },
    { 164, SkillUnknown },
    { 168, RecommendationOrReason },
    { 224, SecondPassword },
    { ServerRtn::kOpenCharSelection, OpenCharSelection },
    { 233, OwnWords },
    { 256, ValueOrItem },
    { 265, MemberReacts },
    { 278, GuildContribution },
    { 325, ToWindow },
    { 340, NewsOfReason },
    { 389, GainedItems },
    { 428, ToWindow },
    { 484, GainedItems },
    { 500, PandoraNotice },
    { 512, MountStrengthened },
    { 528, GainedItems },
    { 558, FurnitureWorn },
    { 682, BattleFieldExperience },
    { 687, GuildHistory },
    { 707, GuildFightScore },
    { 708, ToWindow },
    { 709, KindOnMap },
    { 730, GainedItems },
    { 740, Revived },
    { 742, SlotTaken },
    { 768, BattleGroundTurns },
    { 847, BoxStrengthened },
    { 848, BoxStrengthened },
    { 859, OwnWords },
    { 860, OwnWords },
    { 861, EventMapTicket },
    { 1552, BattleExperience },
};

// --- Said by a member of the squad in a battle ---

struct ResultSpeech
{
    int32_t code;
    TextId text;
    int16_t sound;
    bool line; // over the game too
};

static constexpr ResultSpeech kSpeeches[] = {
    { 7, NotifyText(222), 0, true },
    { 8, NotifyText(99), 170, false },
    { 10, { .table = kTableTextMgr, .id = 5726 }, 0, false },
    { 17, NotifyText(98), 0, true },
    { 18, NotifyText(101), 170, false },
};

static void Say(const ResultSpeech& speech, int32_t member)
{
    Play(speech.sound);
    if (speech.line)
        ShowLine(speech.text);
    const cltCharClient* const self = FindOwnChar();
    if (self && self->IsInBattle() && pclClient->GetBalloons())
        pclClient->GetBalloons()->ShowBalloon(kOwnSlot, member, speech.text.Get());
}

void cltClient::ServerRtnValOperate(const cltServerResponseValue& value, int32_t member)
{
    const auto entryOf = [&](const auto& table)
    {
        const auto found = std::ranges::find_if(table, [&](const auto& entry) { return entry.code == value.code; });
        return found == std::end(table) ? nullptr : &*found;
    };
    if (const auto* const text = entryOf(kResultTexts))
        return ::Tell(*text);
    if (const auto* const speech = entryOf(kSpeeches))
        return Say(*speech, member);
    if (const auto* const action = entryOf(kActions))
        action->run(value);
    for (const ReasonText& reason : kReasonTexts)
        if (reason.code == value.code && (reason.reason == value.siPara1 || reason.reason == kOtherwise))
        {
            ShowLine(reason.text, reason.colour);
            return Play(reason.sound);
        }
}

// Answers to what a player does in a town's building are shown by its dialog; who has left is told at once.
bool cltClient::OnServerRtnValue(const cltMsg& msg)
{
    const auto answer = msg.Body<ServerRtn>();
    if (!answer)
        return true;
    const cltServerResponseValue value{ answer->code, answer->para1, answer->para2, answer->para3 };
    if (!answer->structureKind)
        ServerRtnValOperate(value);
    else if (cltStructureMngBasic* const structure = GetStructureManager(answer->structureKind))
    {
        structure->SetServerRtnValue(value);
        if (!structure->GetDialog())
            structure->ServerRtnValOperate();
    }
    return true;
}
