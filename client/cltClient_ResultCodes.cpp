// What a result code of the server means to the player. Most codes are one text of ResultCodeTexts.inc; some depend on
// a reason, carry names and amounts, or open a dialog.
#include "core/WindowIds.h"
#include "dialogs/battle/CFBattleCharMenu.h"
#include "dialogs/battle/CFBattleTimer.h"
#include "dialogs/battlefield/BattleGroundTimers.h"
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/community/cltChatManager.h"
#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/item/CFEquipBoxStrengthenDlg.h"
#include "dialogs/item/CFRideStrengthenDlg.h"
#include "dialogs/login/CFCreateCharKindJobDlg.h"
#include "dialogs/login/CFCreateCharNameFigureDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/mercenary/CFBattleArrayChangeDlg.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"
#include "dialogs/notice/CMsgBox2Dlg.h"
#include "dialogs/trade/CFArtAppraiseDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/ResultCode.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/event/EventMapKeyTable.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "game/item/cltItemManagerClient.h"
#include "game/town/cltStructureMngBasic.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/records/GameEntry.h"
#include "net/records/Titles.h"
#include "platform/Prompt.h"
#include "present/TBalloonManager.h"
#include "present/cltTextMotion.h"
#include "present/cltTutorialManager.h"

#include <algorithm>
#include <array>

using Result = cltServerResponseValue;

// Zero stands for "no sound". Tables below can therefore leave a sound at 0 and pass it on without
// a check, as NewsOfReason and BoxStrengthened do.
static void Play(int32_t sound)
{
    if (sound)
        pclClient->QueueEffectSound(int16_t(sound));
}

// --- Texts with values ---

static int64_t Amount(const Result& value)
{
    // The second parameter holds the upper 32 bits, the third the lower. Each goes through
    // uint32_t first, because a negative lower half would otherwise be sign-extended and overwrite
    // the upper one. With para2 = 1 and para3 = 5 the result is 4294967301; with 0 and -1 it is
    // 4294967295.
    return int64_t(uint64_t(uint32_t(value.para2)) << 32 | uint32_t(value.para3));
}

static void GoldLineOfValue(const Result& value)
{
    ShowLine(NotifyText(989).WithValues(value.siPara1), kLineGold);
    Play(3);
}

// Serves two codes: ItemTooFew picks the text about a stack that is too small, the other one text
// 1605. The item's key comes in the first parameter. When no name is found for it, both the line
// and the sound are left out.
static void ItemMissing(const Result& value)
{
    const std::u16string item = ItemName({ value.siPara1 });
    if (item.empty())
        return;
    const TextId text = value.code == result::ItemTooFew ? texts::StackTooSmall : NotifyText(1605);
    ShowLine(text.With(u"itemname", item), kLineRed);
    Play(3);
}

static void MemberExperience(const Result& value)
{
    // The member is looked up among the player's own squad. Without an own person, or without a
    // name for that number, the function ends before the line and the sound. The amount is too
    // wide for one parameter, so Amount joins the other two.
    const cltPersonInfoChild* const self = FindOwnPerson();
    const char16_t* const name = self ? self->GetSolName(value.siPara1) : nullptr;
    if (!name)
        return;
    ShowLine(NotifyText(41).With(u"name", name, u"$8exp", Amount(value)));
    Play(4);
}

static void ItemFromVillage(const Result& value)
{
    const char16_t* const village = pclClient->GetVillageManager().GetVillageName(value.siPara1);
    const std::u16string item = ItemName({ value.para2 });
    // The line needs a village number from 1 to 109, a village name and an item name. If one of
    // them fails, no news appears, so a text with a gap is never shown.
    if (value.siPara1 >= 1 && value.siPara1 <= 109 && village && !item.empty())
        AddNews(NotifyText(664).With(u"village", village, u"itemname", item), 2);
}

// Only rank 16 is worth news; 15 or 17 ends without a word. That is why the rank's name can be the
// fixed text Perfect instead of a lookup by number.
static void RankedItem(const Result& value)
{
    constexpr int32_t first = 16;
    const std::u16string item = ItemName({ value.para2 });
    if (value.siPara1 == first && !item.empty())
        AddNews(NotifyText(943).With(u"rank", texts::Perfect.Get(), u"itemname", item));
}

// The first parameter names the title, the second fills the "$min" place of the text. An unknown
// title gives neither line nor sound.
static void TitleWaits(const Result& value)
{
    const char16_t* const title = pclClient->GetCharManager().GetTitles().GetTitleText(value.siPara1);
    if (!title)
        return;
    ShowLine(NotifyText(1109).With(u"titlename", title, u"$min", value.para2), kLineRed);
    Play(3);
}

// Runs for reason 10000 of its code. The first parameter is already spent on the reason, so the
// item comes in the second.
static void ItemNews(const Result& value)
{
    if (const std::u16string item = ItemName({ value.para2 }); !item.empty())
        ShowLine(NotifyText(1101).With(u"item", item));
}

// Runs for reason 3420, with the number to show in the second parameter. Both sounds are queued, 3
// before 171.
static void ValueNews(const Result& value)
{
    ShowLine(NotifyText(429).WithValues(value.para2));
    Play(3);
    Play(171);
}

// The guild's own name stands where a speaker's name would be. A player without a guild sees
// nothing.
static void GuildContribution(const Result& value)
{
    if (const NGuildUnit* const guild = pclClient->GetGuildManager().GetMyGuildInfo())
        pclClient->AddChatMessage(
            guild->GetName(), NotifyText(1365).With(u"$guildcontribution", value.siPara1).c_str(), 6);
}

// The answer only gives the signal: its parameters are not read, and the lines come from the
// history that the client's guild object already holds.
static void GuildHistory(const Result&)
{
    static constexpr struct
    {
        GuildEvent::Kind kind;
        const char16_t* text;
        // Tells whether the text begins with a name. The values are filled in by position, so a
        // named text gets name and amount, and the upkeep text, which has no %s, gets the amount
        // alone. A wrong flag would put a value into a place of another type. The first three
        // texts have no place for the amount that is passed along.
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
    NGuildUnit* const guild = pclClient->GetGuildManager().GetMyGuildInfo();
    if (!guild)
        return;
    const auto say = [&](const std::u16string& text)
    { pclClient->AddChatMessage(guild->GetName(), text.c_str(), guildChat); };
    // The start and end lines are written for an empty history too, so the player sees that the
    // command was answered.
    say(u"--history start--");
    // An event whose kind is not among the forms writes no line. A new kind needs its own entry
    // above.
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
    // This kind of ticket gets no line, even if it has a map in the key table.
    constexpr int32_t silent = 204;
    const auto keys = GetEventMapKeys();
    // The first parameter serves twice: as the use kind that finds the map, and as the key that
    // finds the ticket's item on the next line.
    const auto map = std::ranges::find(keys, value.siPara1, &EventMapKey::useKind);
    const cltItemInfo* const ticket = pclClient->GetItemManager().FindItemInfoByKeys(value.siPara1, 0);
    const PackedTime* const now = pclClient->GetCurDateTime();
    // All checks stand together before the first use of map, ticket or now. The iterator may be
    // the end of the keys, and both pointers may be null, so nothing below may move above this
    // line.
    if (value.siPara1 == silent || value.siPara1 < 1 || map == keys.end() || !ticket || !now)
        return;
    char16_t time[128];
    FormatDurationText(*now, { value.para2, value.para3 }, time, std::size(time));
    ShowLine(NotifyText(811).With(
        u"item", ItemName({ ticket->GetUnique() }), u"area", InterfaceText(map->nameText).Get(), u"time", time));
}

// Four codes share this function and differ only in text, placeholder and place of display. The
// first parameter is the item, the second the number of pieces.
static void GainedItems(const Result& value)
{
    static constexpr struct
    {
        int32_t code;
        TextId text;
        // The name of the placeholder in that text. It differs between the texts ("item" or
        // "itemname") and must match the one the text uses, or the name is not filled in.
        const char16_t* item;
        int32_t chat; // below 0: a line over the game
    } forms[] = {
        { result::ItemsWon, NotifyText(1152), u"item", 3 },
        { result::ItemsFound, InterfaceText(1600), u"item", -1 },
        { result::ItemsGiven, NotifyText(1162), u"itemname", 0 },
        { result::ItemsTold, NotifyText(2964), u"item", 2 },
    };
    const std::u16string item = ItemName({ value.siPara1 });
    // A win of fewer than one piece is passed over in silence. The other three codes show their
    // line whatever the number is.
    if (item.empty() || (value.code == result::ItemsWon && value.para2 < 1))
        return;
    for (const auto& form : forms)
    {
        if (form.code != value.code)
            continue;
        const std::u16string text = form.text.With(form.item, item, u"$num", value.para2);
        // A chat value of 0 is a real kind for AddNews, as ItemsGiven uses it; that is why the
        // line over the game is marked by a negative number and not by 0.
        form.chat < 0 ? ShowLine(text) : AddNews(text, form.chat);
    }
}

static void KindOnMap(const Result& value)
{
    char16_t title[128] = {};
    const std::u16string kind = KindName(value.para2);
    // MakeMapTitle writes into the buffer and reports whether it could. The news needs that
    // success and a name for the kind, since the text has places for both.
    if (pclClient->GetMapManager().MakeMapTitle(value.siPara1, title, false, false) && !kind.empty())
        AddNews(NotifyText(2092).With(u"mapname", title, u"name", kind));
}

static void SlotTaken(const Result& value)
{
    // Slots are counted from 0 in the answer but from 1 for the player: slot 0 is shown as 1.
    ShowLine(MessageBoxText(1293).With(u"$slot", value.siPara1 + 1), kLineRed);
}

// Called straight from the table for ChatNews, and by MemberReacts as its first step for
// MemberNews. A reason known to neither the list nor the two cases after it does nothing, so
// MemberReacts can hand over every reason it gets.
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
    // The loop runs on after a hit. As the reasons in the list differ, at most one entry speaks; a
    // second entry with the same reason would add a second line.
    for (const auto& entry : news)
        if (entry.reason == value.siPara1)
        {
            pclClient->AddChatMessage(entry.speaker.Get(), entry.text.Get(), entry.kind);
            Play(entry.sound);
        }
    // These two reasons do not fit the list: 9321 fills a number from the second parameter into
    // its text, and 4532 goes through the chat manager's SendChat instead of AddChatMessage.
    if (value.siPara1 == 9321)
    {
        Play(4);
        pclClient->AddChatMessage(InterfaceText(249).Get(), NotifyText(895).WithValues(value.para2).c_str(), 1);
    }
    else if (value.siPara1 == 4532)
    {
        constexpr int16_t actions = 7;
        pclClient->GetChatManager().SendChat(actions, NotifyText(311).Get(), 0, 0, false);
    }
}

// The squad fights by itself or is ordered again, or a member says what he thinks of it.
static void MemberReacts(const Result& value)
{
    // Reasons in the first parameter. Reason 2984 of the same code does not arrive here, because
    // it has a row of its own in kRows that wins over the one for any reason.
    constexpr int32_t fightsAlone = 643, orderedAgain = 5650, speaks = 2312, chooses = 4550, learnedQuest = 77;
    NewsOfReason(value);
    if (value.siPara1 == fightsAlone || value.siPara1 == orderedAgain)
    {
        // Reason 643 switches the automatic fight on, 5650 switches it off, and other reasons
        // leave it alone. In a battlefield the room keeps its own flag, which must be set to the
        // same state.
        pclClient->SetAutoBattle(value.siPara1 == fightsAlone);
        if (pclClient->IsInBattleField())
            FieldRoom().SetAutoBattle(value.siPara1 == fightsAlone);
    }
    if (value.siPara1 != speaks)
        RefreshDialog<CFBattleArrayChangeDlg>(); // its box has changed with the click, also when the server refuses
    cltCharClient* const self = FindOwnChar();
    // Only switching on counts for the quest; ordering the squad again with 5650 reports nothing.
    if (value.siPara1 == fightsAlone && self)
        self->ReportQuestCondition(learnedQuest, 0, 0);
    // NewsOfReason has no entry for this reason, so the balloon over member 0 and the sound are
    // all the player gets.
    if (value.siPara1 == speaks)
    {
        Play(3);
        pclClient->GetBalloons().ShowBalloon(kOwnSlot, 0, TextMgrText(1825).Get());
    }
    if (value.siPara1 == chooses)
        OfferAutoBattle(pclClient->GetDialog(CFBattleCharMenu::kId));
}

// The house news code uses the first parameter for the reason, so the piece of furniture comes in
// the second. If the piece is not in the house, or no item belongs to it, the line is left out.
static void FurnitureRepaired(const Result& value)
{
    cltHousingManagerClient& house = pclClient->GetHousingManager();
    const SofumRecord* const piece = house.FindSofum(value.para2);
    if (const cltItemInfo* const item = piece ? house.GetItem(*piece) : nullptr)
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
    // The two scores stand between the two side names: 3 in the first parameter and 5 in the
    // second give "3 : 5" in the middle of the line.
    pclClient->GetGuildFightLines().SetLineforTextDirect(
        Format(u"[%s] %d : %d [%s]", TextMgrText(992).Get(), value.siPara1, value.para2, TextMgrText(993).Get())
            .c_str(),
        kLineWhite);
}

static void SkillUnknown(const Result& value)
{
    // The lookup only checks that the skill exists. The notice itself does not name it, but for an
    // unknown number neither sound nor notice appears.
    if (!pclClient->GetSkillManager().GetSkillCode({ value.siPara1 }))
        return;
    Play(3);
    ShowNotice(MessageBoxText(36), MessageBoxText(37));
}

// --- Dialogs ---

static void OpenCharSelection(const Result& value)
{
    for (const WindowId creation : { CFCreateCharKindJobDlg::kId, CFCreateCharNameFigureDlg::kId })
    {
        pclClient->SetDialogVisible(creation, false);
        pclClient->CloseDialog(creation); // the next hero is made from the beginning
    }
    // Stored before the selection dialog is opened, so that the entry is already in place when
    // Open runs.
    pclClient->SetPendingEntry(value.siPara1);
    if (auto* const dialog = pclClient->GetDialog<CFSelectCharDlg>(true))
        dialog->Open(false);
    // Both remaining parameters must be non-zero for the notice; one alone is not enough.
    if (value.para2 && value.para3)
        ShowNotice(texts::Notice, NotifyText(3370));
}

static void ToggleRecommendation(const Result&)
{
    // CloseDialog reports whether there was something to close. If so, the answer has shut the
    // window; if not, it opens it. Two such answers in a row therefore leave things as they were.
    if (!pclClient->CloseDialog(CFRecommendPersonDlg::kId))
        ShowDialog(CFRecommendPersonDlg::kId);
}

// After a change all three password windows are closed before the box confirms it. For a forgotten
// password the window for a new start is opened first and the box is shown after it. Any other
// first parameter does nothing.
static void SecondPassword(const Result& value)
{
    constexpr int32_t changed = 603, forgotten = 604;
    if (value.siPara1 == changed)
    {
        for (const WindowId dialog : { kNewSecondPassWindow, kSecondPassInitWindow, kSecondPassWindow })
            pclClient->CloseDialog(dialog);
        ShowBox(MessageBoxText(1252), MessageBoxText(1264));
    }
    else if (value.siPara1 == forgotten)
    {
        ShowDialog(kSecondPassInitWindow);
        ShowBox(MessageBoxText(1252), MessageBoxText(1258));
    }
}

// For codes whose wording is written here instead of coming from a text table. A code sent here
// from kRows also needs an entry in this list, otherwise it stays silent.
static void OwnWords(const Result& value)
{
    static constexpr struct
    {
        int32_t code;
        const char16_t* text;
        LineColour colour;
        int16_t sound;
    } words[] = {
        { result::KingCannotGo, u"국왕은 캐릭터를 삭제 할 수 없습니다.", kLineWhite, 3 },
        { result::TooLittleGold, u"골드가 부족합니다", kLineRed, 0 },
        { result::TooManyVisits, u"입장 횟수를 초과하였습니다.", kLineRed, 0 },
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
    if (value.code == result::CardsAgain)
        CFCardRouletteDlg::Deal(CFCardRouletteDlg::kAnalysis);
    else if (auto* const dialog = value.code == result::Appraised ? pclClient->GetDialog<CFArtAppraiseDlg>() : nullptr)
        dialog->OnAppraised(value.siPara1);
    else if (auto* const list =
                 value.code == result::BuffGained ? pclClient->GetOrOpenDialog<CFMyBuffInfoDlg>() : nullptr)
    {
        list->SetNewBuffFlag(true);
        CDialogInterface::Send(BuffsRequest{});
    }
}

static void Revived(const Result&) { pclClient->GetTutorial().CheckTrigger(TutorialTrigger::kRevive); }

static void MountStrengthened(const Result& value)
{
    const std::u16string mount = ItemName({ value.siPara1 });
    // The mount keeps its name, so the same one fills both places and only the rank changes: with
    // 3 in the second parameter and 4 in the third, the line goes from rank 3 to rank 4.
    ShowLine(
        NotifyText(1023).With(u"$rank1", value.para2, u"itemname1", mount, u"$rank2", value.para3, u"itemname2", mount),
        kLineRed);
    Play(3);
    // The ranks have changed under an open window, so its slots are checked again.
    if (auto* const dialog = FindOpenDialog<CFRideStrengthenDlg>())
        dialog->RecheckSlots();
}

static void BoxStrengthened(const Result& value)
{
    // Success and failure arrive as two codes with the same handler, and this flag decides text,
    // colour and sound. A failure passes 0 to Play and so stays without a sound.
    const bool fine = value.code == result::BoxStrengthened;
    if (auto* const dialog = pclClient->GetDialog<CFEquipBoxStrengthenDlg>())
        dialog->SetResult(fine, value.siPara1);
    ShowLine(NotifyText(fine ? 3410 : 3411), fine ? kLineWhite : kLineRed);
    Play(fine ? 11 : 0);
}

// Which building is missing depends on the village where he is.
static void NoBuilding(const Result&)
{
    const cltMapCommon* const map = pclClient->GetMapManager().GetCurrentMap();
    // Without a current map or a village name the notice still appears, with an empty place where
    // the name would be.
    const char16_t* const village = map ? pclClient->GetVillageManager().GetVillageName(map->GetVillage()) : nullptr;
    ShowNotice(InterfaceText(160), MessageBoxText(160).WithValues(village ? village : u""));
    Play(3);
}

// The two values are handed to the timer as unsigned numbers. If there is no timer dialog, they
// are dropped.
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

// With the box dialog there, the line must wait, or it would give away the result during the show.
// Without it, there is nothing to wait for and the line comes at once.
static void PandoraNotice(const Result&)
{
    if (auto* const box = pclClient->GetDialog<CFPandoraBoxDlg>())
        box->DeferNotice(); // it tells when its own show is over
    else
        ShowLine(NotifyText(1020));
}

// --- What each code means --------------------------------------------------------------------------------------------

enum TextTable : int32_t
{
// Turns each entry of the shared list into a constant such as kTableTextMgr. The row macros below
// paste the same prefix before a table's name, so a name they use must stand in that list.
#define TEXT_TABLE(number, name, file) kTable##name = number,
#include "game/common/TextTables.inc"
#undef TEXT_TABLE
};

// A value of its own is needed because 0 can be an ordinary first parameter. A row with reason 0
// would match only that, not everything.
static constexpr int32_t kAnyReason = INT32_MIN;

// A row works in one of two ways. With a function in run, that function does everything and the
// fields after it are ignored. Without one, text, colour, sounds, title and speech describe the
// whole reaction.
struct ResultRow // the one with the reason that the first parameter names comes before that for any reason
{
    int32_t code, reason = kAnyReason;
    void (*run)(const Result& value) = nullptr;
    TextId text;
    LineColour colour = kLineWhite;
    // Up to two sounds, played in this order; 0 leaves a place empty.
    int16_t sounds[2] = {};
    TextId title; // of the notice window; none: a line over the game
    // With kSaid the balloon replaces the line over the game, so outside a battle only the row's
    // sounds remain. With kSaidAndTold the line is shown everywhere and the balloon is added in
    // battle.
    enum Speech : uint8_t
    {
        kNotSaid,
        kSaid, // by a member of the squad in a battle …
        kSaidAndTold,
    } speech = kNotSaid;
};

// The plain rows come from the included list through the two macros, and the rows with functions,
// reasons or speech are written out here. To add a code, add a row; a code may have several, as
// long as their reasons differ.
static constexpr ResultRow kRows[] = {
#define SCREEN_LINE(code, from, number, colour, sound, second)                                                         \
    { code, kAnyReason, nullptr, { .table = kTable##from, .id = number }, kLine##colour, { sound, second } },
#define NOTICE(code, titleFrom, title, from, number, sound)                                                            \
    { code, kAnyReason, nullptr, { .table = kTable##from, .id = number }, kLineWhite, { sound, 0 },                    \
        { .table = kTable##titleFrom, .id = title } },
#include "client/ResultCodeTexts.inc"
#undef SCREEN_LINE
#undef NOTICE

    { .code = result::CannotBeUsed, .text = NotifyText(222), .speech = ResultRow::kSaidAndTold },
    { .code = result::NotWhereOneFights, .text = NotifyText(99), .sounds = { 170 }, .speech = ResultRow::kSaid },
    { .code = result::OthersTurn, .text{ .table = kTableTextMgr, .id = 5726 }, .speech = ResultRow::kSaid },
    { .code = result::NotForHisClass, .text = NotifyText(98), .speech = ResultRow::kSaidAndTold },
    { .code = result::Stunned, .text = NotifyText(101), .sounds = { 170 }, .speech = ResultRow::kSaid },
    { .code = 19, .text = NotifyText(102), .speech = ResultRow::kSaid }, // he fights on whatever comes

    { result::CostsGold, kAnyReason, GoldLineOfValue },
    { result::ItemMissing, kAnyReason, ItemMissing },
    { result::ItemTooFew, kAnyReason, ItemMissing },
    { result::MemberExperience, kAnyReason, MemberExperience },
    { result::MemberExperienceToo, kAnyReason, MemberExperience },
    { result::ItemFromVillage, kAnyReason, ItemFromVillage },
    { result::RankedItem, kAnyReason, RankedItem },
    { result::TitleWaits, kAnyReason, TitleWaits },
    { result::SkillUnknown, kAnyReason, SkillUnknown },
    { result::SecondPassword, kAnyReason, SecondPassword },
    { result::OpenCharSelection, kAnyReason, OpenCharSelection },
    { result::KingCannotGo, kAnyReason, OwnWords },
    { result::NoSuchBuilding, kAnyReason, NoBuilding },
    { result::NoSuchBuildingToo, kAnyReason, NoBuilding },
    { result::GuildContribution, kAnyReason, GuildContribution },
    { result::CardsAgain, kAnyReason, ToWindow },
    { result::ChatNews, kAnyReason, NewsOfReason },
    { result::ItemsWon, kAnyReason, GainedItems },
    { result::Appraised, kAnyReason, ToWindow },
    { result::ItemsFound, kAnyReason, GainedItems },
    { result::PandoraItem, kAnyReason, PandoraNotice },
    { result::MountStrengthened, kAnyReason, MountStrengthened },
    { result::ItemsGiven, kAnyReason, GainedItems },
    { result::BattlefieldExperience, kAnyReason, BattleFieldExperience },
    { result::GuildHistory, kAnyReason, GuildHistory },
    { result::GuildFightScore, kAnyReason, GuildFightScore },
    { result::BuffGained, kAnyReason, ToWindow },
    { result::KindOnMap, kAnyReason, KindOnMap },
    { result::ItemsTold, kAnyReason, GainedItems },
    { result::Revived, kAnyReason, Revived },
    { result::SlotTaken, kAnyReason, SlotTaken },
    { result::BattlegroundTurns, kAnyReason, BattleGroundTurns },
    { result::BoxNotStrengthened, kAnyReason, BoxStrengthened },
    { result::BoxStrengthened, kAnyReason, BoxStrengthened },
    { result::TooLittleGold, kAnyReason, OwnWords },
    { result::TooManyVisits, kAnyReason, OwnWords },
    { result::EventMapTicket, kAnyReason, EventMapTicket },
    { result::BattleExperience, kAnyReason, BattleExperience },

    { .code = result::NotUsable, .reason = 15, .text = NotifyText(1844) },
    { .code = result::NotUsable, .reason = 43, .text = NotifyText(1844) },
    { .code = result::NotUsable, .reason = 120, .text = NotifyText(3362) },
    { .code = result::NotUsable, .reason = 148, .text = NotifyText(3362) },
    { .code = result::NotUsable, .text = NotifyText(215) },
    { result::Recommendation, 777, ToggleRecommendation },
    { .code = result::Recommendation, .reason = 3340, .text = NotifyText(89) },
    { .code = result::Recommendation, .reason = 4530, .text = NotifyText(87) },
    { .code = result::Recommendation, .reason = 6454, .text = NotifyText(88) },
    { result::ItemNews, 3420, ValueNews },
    { result::ItemNews, 10000, ItemNews },
    { .code = result::ItemNews, .reason = 10300, .text = NotifyText(1636), .sounds = { 3 } },
    { result::MemberNews, kAnyReason, MemberReacts },
    { .code = result::MemberNews, .reason = 2984, .text = NotifyText(3001), .colour = kLineRed, .sounds = { 3 } },
    { .code = result::NotHere, .reason = 3114, .text = texts::NotInHere },
    { .code = result::NotHere, .reason = 3142, .text = texts::MatchWaits },
    { .code = result::NotHere, .reason = 3234, .text = texts::NotOnStage },
    { .code = result::NotHere, .reason = 3317, .text = NotifyText(3317) },
    { .code = result::NotHere, .reason = 3680, .text = NotifyText(3680) },
    { .code = result::ExchangeRefused, .reason = 5223, .text = NotifyText(1105) },
    { .code = result::ExchangeRefused, .reason = 5224, .text = NotifyText(1105) },
    { .code = result::ExchangeRefused, .reason = 5225, .text = NotifyText(1100) },
    { .code = result::ExchangeRefused, .reason = 5226, .text = NotifyText(1148), .colour = kLineRed },
    { .code = result::ExchangeRefused, .reason = 5227, .text = NotifyText(1150) },
    { .code = result::ExchangeRefused, .reason = 5228, .text = NotifyText(1234) },
    { .code = result::ExchangeRefused, .reason = 5229, .text = NotifyText(1180) },
    { .code = result::ExchangeRefused, .reason = 5230, .text = MessageBoxText(967) },
    { .code = result::ExchangeRefused, .reason = 5240, .text = NotifyText(1690) },
    { .code = result::ExchangeRefused, .reason = 5250, .text = texts::InTrade },
    { .code = result::MagicItemMissing, .reason = 2245, .text = NotifyText(768) },
    { .code = result::MagicItemMissing, .reason = 9433, .text = NotifyText(767) },
    { .code = result::HouseNews, .reason = result::NoWayFromHouse, .text = NotifyText(1735) },
    { .code = result::HouseNews, .reason = 38, .text = NotifyText(1796), .colour = kLineRed },
    { .code = result::HouseNews, .reason = 46, .text = NotifyText(2905) },
    { result::HouseNews, result::FurnitureRepaired, FurnitureRepaired },
    { .code = result::HouseNews, .reason = 48, .text = NotifyText(3028) },
    { .code = result::PassNews, .reason = result::PassNeedsTicket, .text = NotifyText(3752), .colour = kLineRed },
    { .code = result::PassNews, .reason = 2, .text = NotifyText(3753), .colour = kLineRed },
    { .code = result::PassNews, .reason = 3, .text = NotifyText(3754), .colour = kLineRed },
    { .code = result::PassNews, .reason = 4, .text = NotifyText(3755), .colour = kLineRed },
    { .code = result::PassNews, .reason = 5, .text = NotifyText(3756), .colour = kLineGreen },
    { .code = result::PassNews, .reason = 6, .text = NotifyText(3758), .colour = kLineGreen },
    { .code = result::PassNews, .reason = 7, .text = NotifyText(3757), .colour = kLineGreen },
};

// The rows stand in any order, but each stands once.
static consteval bool IsEachRowThereOnce()
{
    // A row is known by its code and reason together, so NotUsable may have a row for 15 and one
    // for any reason. Sorting brings equal pairs side by side, which adjacent_find needs, since it
    // compares only neighbours.
    std::array<std::pair<int32_t, int32_t>, std::size(kRows)> keys;
    std::ranges::transform(kRows, keys.begin(), [](const ResultRow& row) { return std::pair(row.code, row.reason); });
    std::ranges::sort(keys);
    return std::ranges::adjacent_find(keys) == keys.end();
}
// A doubled row stops the build. Otherwise the later of two rows with the same reason would
// quietly win in ServerRtnValOperate.
static_assert(IsEachRowThereOnce());

// Shows the row's text as a balloon over the given member of the player's own squad. Outside a
// battle, or without an own character, it does nothing.
static void Say(const ResultRow& row, int32_t member)
{
    const cltCharClient* const self = FindOwnChar();
    if (self && self->IsInBattle())
        pclClient->GetBalloons().ShowBalloon(kOwnSlot, member, row.text.Get());
}

// Picks the row for a code and carries it out. A code without a fitting row is passed over in
// silence.
void cltClient::ServerRtnValOperate(const cltServerResponseValue& value, int32_t member)
{
    const ResultRow* row = nullptr;
    for (const ResultRow& each : kRows)
        if (each.code == value.code && (each.reason == value.siPara1 || (!row && each.reason == kAnyReason)))
            row = &each;
    if (!row)
        return;
    // The function plays its own sounds and shows its own lines; those of the row are not reached.
    if (row->run)
        return row->run(value);
    for (const int16_t sound : row->sounds)
        Play(sound);
    // A title makes the text a notice window. This ends the work, so colour and speech have no
    // effect on such a row.
    if (row->title.table >= 0)
        return ShowNotice(row->title, row->text);
    // Stunned, marked kSaid, skips this line and goes only to the balloon. CannotBeUsed, marked
    // kSaidAndTold, passes both tests and appears in both places.
    if (row->speech != ResultRow::kSaid)
        ShowLine(row->text, row->colour);
    if (row->speech != ResultRow::kNotSaid)
        Say(*row, member);
}

// Answers to what a player does in a town's building are shown by its dialog.
bool cltClient::OnServerRtnValue(const cltMsg& msg)
{
    const auto answer = msg.Body<ServerRtn>();
    // A message whose body cannot be read as the record is dropped, yet still counts as handled.
    if (!answer)
        return true;
    const cltServerResponseValue value{ answer->code, answer->para1, answer->para2, answer->para3 };
    // Building kind 0 means that the answer belongs to no building and goes through the table
    // above. For another kind that building's manager gets it; if there is none, the answer is
    // dropped.
    if (!answer->structureKind)
        ServerRtnValOperate(value);
    else if (cltStructureMngBasic* const structure = GetStructureManager(answer->structureKind))
        structure->SetServerRtnValue(value);
    return true;
}
