/*
 * Runs the client side of events: a hunt, an invasion and a training. Each type has a slot in
 * events, and currentType names the one that owns the screen. ShowUI fills a slot and opens the
 * windows, the kill and round messages update it, End announces the outcome and HideUI empties it.
 * Action must be called steadily: it brings up the counter once there are own kills, plays the
 * delayed round text and returns to the map's music when the event's has ended.
 */
#include "game/event/cltGMEventClient.h"

#include "core/Random.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/ChatChannels.h"
#include "dialogs/event/CFGMEventIntroRideranDlg.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFGMEventRankInfoDlg.h"
#include "dialogs/event/CFGMEventRewardBoardDlg.h"
#include "dialogs/event/CFGMEventVillageDefenceDlg.h"
#include "dialogs/event/CFHistoryInvasionEventRankDlg.h"
#include "dialogs/event/CFTrainingLevelDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "net/GameRequest.h"
#include "present/CNLoading.h"
#include "present/NCSoundManager.h"
#include "present/cltSoundInfoManager.h"
#include "present/cltTextAniManager.h"
#include "present/managers/VillageSmoke.h"
#include "present/managers/cltHistoryInvasionInfo.h"

#include <algorithm>

static void OfferButton(LeftMenuButton button, bool on)
{
    // Acts only when the button's state differs from the wanted one, because UpdateWindows asks
    // again on every pass.
    auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>();
    if (menu && menu->IsButtonShown(button) != on)
        menu->SetMenuNotify(button, on);
}

static void PlayText(const char16_t* name)
{
    const int32_t motion = cltTextAniManager::GetAniIndex(name);
    if (motion < 0)
        return;
    pclClient->GetTextAni().PlayAni(motion, true);
}

static bool IsScreenBusy()
{
    static constexpr const char16_t* names[] = { u"TRAINING_ROUNDSTART", u"TRAINING_ROUNDCLEAR", u"TRAINING_NEXTROUND",
        u"TRAINING_ALLCLEAR", u"TRAINING_TIMEOVER" };
    const cltTextAniManager& texts = pclClient->GetTextAni();
    if (pclClient->GetLoading().IsShown())
        return true;
    return std::ranges::any_of(
        names, [&](const char16_t* name) { return texts.IsPlaying(cltTextAniManager::GetAniIndex(name)); });
}

// Training has no switch, so it is never off. Every type but training and the hunt falls to the
// invasion's limit, even type 0, so callers test for 0 first.
static bool IsOff(int32_t type)
{
    return type != cltGMEventClient::kTraining &&
           IsSwitchedOff(type == cltGMEventClient::kHunt ? LIMIT_RIDERAN : LIMIT_HISTORYINVASION);
}

template <class T>
static void HideWindow()
{
    if (T* const dialog = pclClient->GetDialog<T>())
        dialog->Hide();
}

void cltGMEventClient::Reset() { *this = {}; }

// --- Notices ---------------------------------------------------------------------------------------------------------

// "textkey_12" stands for a text of the tables; an unknown one is none.
static std::u16string Spelled(std::u16string_view text)
{
    constexpr std::u16string_view key = u"textkey_";
    if (!text.starts_with(key))
        return std::u16string(text);
    // Skips whatever is not a digit: textkey_12 gives 12, and textkey_ alone gives 0 and so an
    // empty text. The limit is tested before multiplying, so 99999 may grow to 999999 at most and
    // further digits are ignored; the number cannot overflow.
    int32_t number = 0;
    for (const char16_t digit : text.substr(key.size()))
        if (digit >= u'0' && digit <= u'9' && number < 100'000)
            number = number * 10 + digit - u'0';
    return number > 0 ? NotifyText(number).Get() : u"";
}

static void AddToChat(TextId speaker, std::u16string text, bool toGuild = false)
{
    constexpr size_t longest = 99; // the chat drops longer lines
    auto* const chat = pclClient->GetDialog<CFChatDlg>();
    // The filter works in place on a buffer padded with zeros, at least one of them behind the
    // text. The second resize cuts at the first zero, or the padding would reach the chat too.
    text.resize(std::max<size_t>(text.size() + 1, 512));
    pclClient->ReplaceFilteredWords(text.data(), int32_t(text.size()));
    text.resize(text.find(u'\0'));
    for (size_t begin = 0; chat && begin < text.size();)
    {
        // The search includes the character just behind the line, so a word ending exactly at 99
        // stays whole. With 150 characters and the last such blank at index 90, the first line
        // takes 0 to 89 and the next starts at 91. Without a blank the line is cut hard at 99.
        size_t length = std::min(longest, text.size() - begin);
        const size_t blank = text.rfind(u' ', begin + length);
        if (begin + length < text.size() && blank != std::u16string::npos && blank > begin)
            length = blank - begin;
        const std::u16string line = text.substr(begin, length);
        if (toGuild)
            chat->AddChat(speaker.Get(), 0, line.c_str(), kChatGuild, 0, 0, 0);
        else
            chat->AddNotice(speaker.Get(), line.c_str(), true, false);
        // Drops the blanks at the break. If nothing else is left this gives npos, which ends the
        // loop.
        begin = text.find_first_not_of(u' ', begin + length);
    }
}

void cltGMEventClient::NoticeAll(std::u16string_view text)
{
    if (pclClient->IsInGame() && FindOwnChar())
        AddToChat(NotifyText(2923), Spelled(text));
}

void cltGMEventClient::GuildNotice(std::u16string_view text) { AddToChat(InterfaceText(511), Spelled(text), true); }

void cltGMEventClient::MonsterChat(CharId charId, std::u16string_view text)
{
    constexpr int32_t plate = 0, said = 0;
    // A speaker without a slot has no head to speak over and no name to read, so both outputs are
    // dropped.
    const CharSlot slot = FindCharSlot(charId);
    if (!slot)
        return;
    SayOverHead(slot, std::u16string(text), plate);
    pclClient->AddChatMessage(pclClient->GetCharManager().GetChar(slot)->GetName(), std::u16string(text).c_str(), said);
}

// --- The windows of an event -----------------------------------------------------------------------------------------

static WindowId CounterOf(int32_t type)
{
    // The invasion counts in its own window, while hunt and training share the other. HideUI
    // relies on this to see whether closing a counter would take it from an event that goes on.
    return type == cltGMEventClient::kInvasion ? CFGMEventKillCountDlg::kInvasionId : CFGMEventKillCountDlg::kId;
}

static void CloseCounter(int32_t type)
{
    auto* const counter = dynamic_cast<CFGMEventKillCountDlg*>(pclClient->GetDialog(CounterOf(type)));
    if (!counter || !counter->IsFreeForEvents())
        return;
    counter->ResetEvent();
    counter->Hide();
}

// A stage and the highest dungeon show how far they are with the same two windows.
static CFTrainingLevelDlg* FindOwnLevel()
{
    // A counter that is not free belongs to another user, and so does the level window then: the
    // caller gets null and leaves it alone. A missing counter counts as free.
    const auto* const counter = pclClient->GetDialog<CFGMEventKillCountDlg>();
    return !counter || counter->IsFreeForEvents() ? pclClient->GetDialog<CFTrainingLevelDlg>() : nullptr;
}

static void ShowLevel(int32_t round)
{
    auto* const level = pclClient->GetOrOpenDialog<CFTrainingLevelDlg>();
    if (!level || level->IsVisible())
        return;
    level->SetLevel(round);
    level->Show();
}

static void CloseOwnWindows(int32_t type)
{
    if (type == cltGMEventClient::kInvasion)
        OfferButton(kLeftInvasionButton, false);
    if (type != cltGMEventClient::kHunt)
        return;
    HideWindow<CFGMEventIntroRideranDlg>();
    HideWindow<CFGMEventRankInfoDlg>();
    OfferButton(kLeftRiderButton, false);
}

CFGMEventKillCountDlg* cltGMEventClient::GetCounter(bool open)
{
    // Follows currentType, so that has to be set before the call.
    const WindowId id = CounterOf(currentType);
    return dynamic_cast<CFGMEventKillCountDlg*>(open ? pclClient->GetOrOpenDialog(id) : pclClient->GetDialog(id));
}

void cltGMEventClient::ShowUI(const GmEvent& event)
{
    const cltCharClient* const self = FindOwnChar();
    // The type is checked before it is used as an index. An event that already runs is ignored, so
    // a repeated message neither restarts its time nor clears its kills.
    if (!pclClient->IsInGame() || !self || event.type < 0 || event.type >= kTypes ||
        GetEventId(event.type) == event.event)
        return;
    for (const int32_t type : { kHunt, kInvasion }) // one is shown at a time
        CloseCounter(type);
    CloseWindows();
    currentType = event.type;
    // Kills are carried over only from a slot without an event, where SetOwnKills left them in
    // advance. Those of an older event that still holds the slot are not, and the count starts at
    // 0.
    const int32_t told = Current().event < 0 ? Current().ownKills : 0; // it may come before the event
    Current() = { event, pclClient->GetClock(), 0, told };
    if (event.type == 0 || IsOff(event.type))
        return;
    if (auto* const counter = GetCounter(true); counter && counter->IsFreeForEvents())
        counter->SetEvent(
            event.goal, event.timeLimit, event.event, Current().startTime, CFGMEventKillCountDlg::kGmEvent);
    if (event.type == kTraining)
    {
        AddToChat(InterfaceText(511), NotifyText(2959).Get());
        // Must follow CloseWindows, which clears it. The text waits until UpdateWindows finds
        // neither the loading screen nor another training text.
        startsRound = true;
        return;
    }
    pclClient->GetOrOpenDialog<CFGMEventVillageDefenceDlg>();
    OfferButton(event.type == kHunt ? kLeftRiderButton : kLeftInvasionButton, true);
    if (event.type == kInvasion)
    {
        if (auto* const ranks = pclClient->GetOrOpenDialog<CFHistoryInvasionEventRankDlg>())
            ranks->SetEventId(event.event);
        return;
    }
    if (auto* const ranks = pclClient->GetOrOpenDialog<CFGMEventRankInfoDlg>())
        ranks->SetEvent(event.map, std::u16string(event.name), event.event);
    if (!self->IsInBattle() && !self->IsOnMapWithFlag() && !self->IsInRestrictedState())
        if (auto* const intro = pclClient->GetOrOpenDialog<CFGMEventIntroRideranDlg>())
            intro->Play();
}

void cltGMEventClient::HideUI(const GmEvent& event)
{
    if (event.event < 0 || event.type < 0 || event.type >= kTypes)
        return;
    if (event.event == GetEventId(event.type))
    {
        // Else most windows belong to the one that goes on.
        const bool isShown = event.type == currentType || GetEventId(currentType) < 0;
        // If a hunt ends while training is shown, both use the same counter, so it stays and only
        // the hunt's intro, ranks and button go. If an invasion is shown, the hunt's counter is a
        // separate window and is closed too.
        if (isShown || CounterOf(event.type) != CounterOf(currentType))
            CloseCounter(event.type);
        isShown ? CloseWindows() : CloseOwnWindows(event.type);
    }
    events[size_t(event.type)].event = -1;
    // ShowUI takes kills in an empty slot for those of the coming event, so none may stay behind.
    events[size_t(event.type)].ownKills = 0;
    if (event.type == kInvasion)
        pclClient->GetHistoryInvasion().CloseDialogs();
}

void cltGMEventClient::CloseWindows()
{
    startsRound = false;
    for (const int32_t type : { kHunt, kInvasion })
        CloseOwnWindows(type);
    if (auto* const defence = pclClient->GetDialog<CFGMEventVillageDefenceDlg>())
    {
        defence->ResetDefence();
        defence->Hide();
    }
    if (auto* const level = FindOwnLevel())
        level->Hide();
}

void cltGMEventClient::Action(uint32_t now)
{
    if (smoke)
        smoke->Action(now);
    if (pclClient->IsInGame() && currentType > 0 && GetEventId(currentType) >= 0 && !IsOff(currentType))
        UpdateWindows();
    EndMusic();
}

static void SetShown(CDialogInterface* dialog, bool on)
{
    // Calls the dialog only on a change, so it can run on every pass. A null dialog is allowed.
    if (dialog && dialog->IsVisible() != on)
        on ? dialog->Show() : dialog->Hide();
}

void cltGMEventClient::UpdateWindows()
{
    const cltCharClient* const self = FindOwnChar();
    Running& event = Current();
    // Without own kills this only looks for the window and opens none. If there is none, the pass
    // ends below, before the rider button and the round text.
    CFGMEventKillCountDlg* const counter = GetCounter(event.ownKills > 0); // others close it when they have counted
    if (!self || !counter)
        return;
    if (event.ownKills > 0 && counter->IsFreeForEvents())
    {
        const bool counts = !self->IsOnMapWithFlag(); // there such fights are forbidden
        // Set anew on each pass, but with the stored startTime, so the time limit keeps running
        // from the event's start instead of from now.
        counter->SetEvent(event.goal, event.timeLimit, event.event, event.startTime, CFGMEventKillCountDlg::kGmEvent);
        counter->SetOwnKillCount(event.ownKills);
        counter->SetTotalKillCount(event.kills);
        if (currentType != kTraining)
        {
            SetShown(counter, counts);
            // End opens the reward board only with this flag, so a player without kills of his own
            // gets none.
            event.hasResult = true;
            auto* const defence = pclClient->GetDialog<CFGMEventVillageDefenceDlg>();
            SetShown(defence, counts && defence && defence->HasDefenceValue() && !self->IsInBattle());
        }
        else if (counts)
        {
            SetShown(counter, true);
            ShowLevel(event.round);
        }
    }
    if (currentType == kHunt)
        OfferButton(kLeftRiderButton, !self->IsInBattle());
    // The flag stays set while the screen is busy, so the text is delayed and not lost.
    if (startsRound && !IsScreenBusy())
    {
        startsRound = false;
        PlayText(u"TRAINING_ROUNDSTART");
    }
}

// --- What the server tells on the way --------------------------------------------------------------------------------

void cltGMEventClient::SetTotalKills(const GmEventKills& kills)
{
    if (kills.type != currentType)
        return;
    Current().kills = kills.count;
    if (auto* const counter = GetCounter(false); counter && counter->IsFreeForEvents())
        counter->SetTotalKillCount(kills.count);
}

void cltGMEventClient::SetOwnKills(const GmEventKills& kills)
{
    if (kills.type < 0 || kills.type >= kTypes)
        return;
    // Own kills bring their event to the front. If they come before ShowUI they wait in the slot,
    // as Action updates no windows until it has an event.
    currentType = kills.type;
    Current().ownKills = kills.count;
    if (currentType == kInvasion)
        OfferButton(kLeftInvasionButton, true);
}

void cltGMEventClient::RoundClear(int32_t eventId, int32_t goal, int32_t round)
{
    currentType = kTraining;
    // Kept even if no window exists yet: UpdateWindows hands the stored goal and round to windows
    // that open later.
    Current().goal = int16_t(goal);
    Current().round = uint16_t(round);
    if (CFGMEventKillCountDlg* const counter = GetCounter(false))
        counter->SetGoal(eventId, goal);
    if (auto* const level = FindOwnLevel())
        level->SetLevel(round);
    PlayText(u"TRAINING_ROUNDCLEAR");
}

void cltGMEventClient::NextRound(int32_t type, int32_t eventId)
{
    if (eventId == GetEventId(type))
        PlayText(u"TRAINING_NEXTROUND");
}

void cltGMEventClient::End(int32_t type, int32_t eventId, bool isWon)
{
    if (!pclClient->IsInGame() || eventId < 0 || eventId != GetEventId(type))
        return;
    if (type == kTraining)
        return PlayText(isWon ? u"TRAINING_ALLCLEAR" : u"TRAINING_TIMEOVER");
    auto* const board = type != 0 && std::exchange(events[size_t(type)].hasResult, false)
                            ? pclClient->GetOrOpenDialog<CFGMEventRewardBoardDlg>()
                            : nullptr;
    if (!board)
        return;
    board->SetResult(isWon, events[size_t(type)].name, type == kInvasion);
    board->Show();
    const int32_t request[] = { pclClient->GetClientCharUnique().value, eventId };
    if (request[0] > 0)
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_GME_REWARDDATA, sizeof request, request));
}

void cltGMEventClient::RequestKillCount(int32_t eventId)
{
    if (eventId >= 0)
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_GME_ACT_KILLCOUNT, sizeof eventId, &eventId));
}

void cltGMEventClient::RequestTopRank(int32_t serial)
{
    const int32_t request[] = { pclClient->GetClientCharUnique().value, serial };
    if (request[0] > 0)
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_GME_ACT_TOPRANKINFO, sizeof request, request));
}

// --- Music and villages ----------------------------------------------------------------------------------------------

bool cltGMEventClient::PlayMusicAgain() const
{
    const cltSoundInfoManager& sounds = pclClient->GetSoundInfo();
    // False means that the set has nothing to play, and PlayMusic then turns to the map's music. A
    // piece of the set that is already playing goes on and counts as success.
    const cltBGSoundInfo* const pieces = musicSet > 0 ? sounds.GetMusic(musicSet) : nullptr;
    if (!pieces || !pieces->GetCount())
        return false;
    NCSoundManager& player = sounds.GetSoundManager();
    for (int32_t i = 0; i < pieces->GetCount(); i++)
        if (player.IsMusicPlayingFile(pieces->GetFile(i)))
            return true;
    player.PlayBackgroundMusic(pieces->GetFile(RandomBelow(pieces->GetCount())), musicRepeat < 1, musicRepeat);
    return true;
}

void cltGMEventClient::PlayMusic(const GmEventMusic& music)
{
    constexpr int32_t hereMap = -1;
    const bool begins = music.plays && music.set > 0;
    // Stores the new set and compares the old one in one step. The same set again returns early,
    // without a restart and with its old repeat count. A stop stores -1, which makes
    // PlayMusicAgain fail and so brings back the map's music.
    const bool isSame = std::exchange(musicSet, begins ? music.set : int16_t(-1)) == music.set;
    if (begins && isSame)
        return;
    musicRepeat = begins ? music.repeat : 0;
    if (!PlayMusicAgain())
        pclClient->PlayBackgroundMusic(hereMap);
}

// Then the map has its own again. What a loading screen or the player has silenced is not over.
void cltGMEventClient::EndMusic()
{
    // Only music with a repeat count is watched for its end.
    const cltBGSoundInfo* const pieces = musicRepeat > 0 ? pclClient->GetSoundInfo().GetMusic(musicSet) : nullptr;
    for (int32_t i = 0; pieces && i < pieces->GetCount(); i++)
        if (Sounds().IsMusicEndedFile(pieces->GetFile(i)))
            return PlayMusic({});
}

void cltGMEventClient::SetSmokeVillages(std::span<const int16_t> villages, bool on)
{
    smoke = on ? MakeOwned<VillageSmoke>(villages) : nullptr;
}

void cltGMEventClient::MarkVillages(std::span<const int16_t> villages, bool on)
{
    // The list holds just the latest call, so turning off empties it whatever villages are named.
    // The world map, if there is one, is told only about the named villages.
    markedVillages.clear();
    if (on)
        std::ranges::copy_if(villages, std::back_inserter(markedVillages), [](int16_t village) { return village > 0; });
    if (auto* const world = pclClient->GetDialog<CFWorldMapDlg>())
        for (const int16_t village : villages)
            if (village > 0)
                world->SetVillageInvaded(village, on);
}

bool cltGMEventClient::IsMarkedVillage(int32_t village) const
{
    return std::ranges::find(markedVillages, village) != markedVillages.end();
}
