// What happens once a round of the main loop: the models' steps, the managers' timed work, the player's orders.
#include "base/NDate.h"
#include "base/NProfiler.h"
#include "core/Lasting.h"
#include "engine/scene/DayLight.h"
#include "engine/scene/PathAreaList.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/FrontScreens.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/PendingSolUpdates.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltOrderManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltMaxlev_IndunManagerClient.h"
#include "game/event/DailyBingoRecord.h"
#include "game/event/cltEventContentsFishManagerClient.h"
#include "game/event/cltEventContentsOXQuizManagerClient.h"
#include "game/event/cltEventFlowerActionManagerClient.h"
#include "game/event/cltGMEventClient.h"
#include "game/event/cltRAttendEventInfo.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltPackageSetManager.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapManager.h"
#include "present/CNLoading.h"
#include "present/CPromptMgr.h"
#include "present/CResidentLoginDraw.h"
#include "present/ClientNetwork.h"
#include "present/TBalloonManager.h"
#include "present/cltAbilityManager.h"
#include "present/cltClientBonusTimeManager.h"
#include "present/cltClientWeather.h"
#include "present/cltCursor.h"
#include "present/cltDamageManager.h"
#include "present/cltTextMotion.h"
#include "present/cltTutorialManager.h"
#include "present/managers/CutSceneManager.h"
#include "present/managers/LiteCutSceneManager.h"
#include "present/managers/cltEventTournamentManager.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// Runs one round of the client: it counts the frame, steps characters, bullets, magic and battles,
// then goes through two action passes. The first sets the time of day, takes the player's input,
// carries out one queued order and draws; the second steps effects, prompts, scenes, events and
// dialogs, and moves the server's clock on. Both passes stop early while the player is in the
// world without a current map, and GameLogicStep does not look at what they return. Server time,
// queued orders and the own character are shared state that many steps look up anew and may find
// absent.
static constexpr uint16_t kRequestOrder = 2814;

void cltClient::GameLogicStep(bool characters)
{
    SetFrameCounter(GetFrameCounter() + 1);
    // A busy map manager holds the logic back only in a round with characters; with the flag false
    // it runs regardless. Input, dialogs and the clock go on below in either case.
    if (!characters || !GetMapManager().IsBusy())
        RunGameLogic(characters);
    ClientAction1();
    ClientAction2();
}

void cltClient::RunGameLogic(bool characters)
{
    if (characters)
    {
        const WorldScope scope(kFieldWorld); // they live on there during a battle
        GetCharManager().Action();
    }
    GetBulletManager().Action();
    GetSmokeManager().Action();
    GetMagicManager().Action();
    // The battle manager is called in a round without characters too, and learns of it by the
    // flag.
    GetBattleManager().Action(characters);
    GetBattleField().Action();
    {
        const WorldScope scope(kFieldWorld); // so does the match
        GetBattleGround().Action();
    }
    GetMaxlevIndunManager().Action();
}

bool cltClient::ClientAction1()
{
    PROFILE("cltClient::ClientAction1");
    DayNightAction();
    // Without a map neither input nor orders are handled, so a reserved order stays in its queue
    // until a later round.
    if (IsInWorld() && !GetMapManager().GetCurrentMap())
        return false;
    if (IsInGame())
        UserOperation();
    // Orders come after the input, so one that is reserved during UserOperation can be taken in
    // the same round.
    OrderAction();
    GameDraw();
    GetWeather().Action();
    return true;
}

// The sky follows the server's clock.
void cltClient::DayNightAction()
{
    PROFILE("cltClient::DayNightAction");
    NWorldManager* world = GetCurrentWorldManager();
    const PackedTime* now = GetCurDateTime();
    if (!world || !now || !GetMapManager().GetCurrentMap())
        return;
    constexpr int32_t kDayLength = 6144, kOffset = 0; // it is dark when the clock says that it is night
    world->GetDayLight().SetDayLength(kDayLength);
    world->SetDayNight(true);
    // The time goes in as minutes since midnight: 18:30 gives 18 * 60 + 30 = 1110. Seconds are
    // left out, so the value changes once a minute.
    world->GetDayLight().SetTime(kOffset, int32_t(now->Hour() * 60 + now->Minute()));
}

// One order a round. The client itself carries out moves and attacks; the server hears of the others.
void cltClient::OrderAction()
{
    PROFILE("cltClient::OrderAction");
    QueuedOrder order;
    if (!GetOrderManager().TakeReservedOrder(order))
        return;
    const CharSlot slot = GetCharManager().GetSlotById(order.giver);
    cltCharClient* const character = GetCharManager().GetChar(slot);
    const cltCharClient* const self = FindOwnChar();
    // The order has already been taken and nothing here puts it back: if its giver is gone, or the
    // own character is in battle, it is dropped.
    if (!character || !self || self->IsInBattle())
        return;
    if (order.order.kind == OrderKind::Move || order.order.kind == OrderKind::Attack)
        character->SetPendingOrder(order.order);
    else
        SendMsg(cltMsg(kRequestOrder, sizeof order, &order));
}

// Where the player walks into another part of the map, he reads its name; who arrives reads the map's own.
static void ShowNewArea(const cltClient& client)
{
    static OfPlace<bool> hasArrived = false;
    static uint32_t lastArea = 0;
    const cltCharClient* const self =
        client.IsInGame() && GetCurrentWorldIndex() == kFieldWorld ? FindOwnChar() : nullptr;
    NWorldManager* const world = GetCurrentWorldManager();
    if (!self || !world || client.GetLoading().IsShown()) // ground that still loads belongs to no part
        return;
    // During a battle the function has returned before this, so lastArea still holds the last part
    // of the field and coming back to the same part shows nothing.
    const uint32_t area = world->GetPath().GetSecondValue({ self->GetMapX(), self->GetMapY() });
    // The exchange stores the new area even if no name follows. From area 3 to 5 isOther is true
    // once; in the next round 5 meets 5. walksThere holds the value from before this round, so the
    // first look after an arrival only records the area.
    const bool isOther = std::exchange(lastArea, area) != area, walksThere = hasArrived;
    hasArrived = true;
    char16_t name[256];
    constexpr int32_t noGuild = -1;
    if (isOther && walksThere && GetAreaText(area, name) && name[0])
        client.GetTextMotion().SetVillageGuild(name, noGuild);
}

// The server tells its time every forty seconds; between them it goes on here.
static void StepServerTime(cltClient& client)
{
    constexpr uint32_t second = 1000;
    uint32_t& since = client.GetNetwork().serverTimeAt;
    // The unsigned difference stays right when the millisecond clock wraps around.
    const uint32_t seconds = (client.GetClock() - since) / second;
    // Only whole seconds are used up: after 2350 ms the clock moves by 2 seconds and the remaining
    // 350 ms count towards the next. Setting this to the current clock would lose them each time.
    since += seconds * second;
    // A year of 0 means that there is no server time yet, so nothing is advanced.
    if (seconds && client.GetServerTime().year)
        client.SetServerTime(AddSecondsToSystemTime(client.GetServerTime(), seconds));
    if (client.IsInGame())
        client.GetDailyBingo().FollowDay(client.GetServerTime().day);
}

// Some scenes wait for the player at a place.
static void StepScenes(const cltClient& client)
{
    if (const cltCharClient* const self = client.IsInGame() ? FindOwnChar() : nullptr)
    {
        client.GetCutScenes().ProcessPending();
        client.GetCutScenes().OnPosition(self->GetMapIndex(), self->GetMapX(), self->GetMapY());
        client.GetLiteCutScenes().OnPosition(self->GetMapIndex(), self->GetMapX(), self->GetMapY());
    }
    // This runs without an own character too, unlike the checks of his position.
    client.GetLiteCutScenes().Update();
}

bool cltClient::ClientAction2()
{
    PROFILE("cltClient::ClientAction2");
    if (IsInWorld())
    {
        // The server's clock stands still meanwhile, but StepServerTime measures from its last
        // step and makes up the missed seconds in one go.
        if (!GetMapManager().GetCurrentMap())
            return false;
        GetBalloons().Action();
        GetEffectManager().Action();
        GetHousingManager().Action();
        GetHousingChars().Action();
        GetPackageSets().ShowDueNotice();
        GetBonusTime().Action();
        GetGMEvents().Action(GetClock());
    }
    SetCharReservedChar(0);
    GetDamageManager().Action();
    GetAbilityManager().Action();
    GetPrompts().Action();
    GetResidentLogin().Action();
    GetTutorial().Action();
    StepServerTime(*this);
    GetPendingSols().Action();
    GetMonthlyAttend().Action();
    ShowNewArea(*this);
    StepScenes(*this);
    // The dialogs are preloaded only once the own character's slot is filled.
    if (IsInWorld() && GetCharManager().IsCharSlotUsed(kOwnSlot))
        GetDUIManager().PreloadGameDialogs();
    GetDUIManager().Action(GetClock());
    GetCursor().Action(GetMapManager().IsBusy(), IsInWorld());
    GamePostProcess();
    if (cltCharClient* const self = FindOwnChar())
    {
        ReportFatigue(*self);
        WarnGameMaster(*self);
    }
    StepReturnCountdown();

    // The own character is gone, and not because the map changes: the server has sent the player back.
    if (IsInGame() && IsInWorld() && IsGameEntered() && !GetCharManager().IsCharSlotUsed(kOwnSlot))
    {
        ReturnToFront(kLoginScreen);
        // An automatic login would cover the message that tells the player why he is back.
        StopAutoLogin();
        ShowNotifyMsg(GetText_MessageBox(590), GetText_MessageBox(591));
        return false;
    }
    if (IsInGame())
    {
        GetFlowerEvent().Action();
        GetOXEvent().Action();
        GetFishEvent().Action();
        GetEventTournaments().Action();
    }
    // Counts the remaining time of a deletion down and stops at 1; entries at 1 or below are left
    // alone. With 16 ms a frame, 40 becomes 24, then 8, then 1. The signed cast lets the
    // difference fall below zero, where std::max catches it, instead of wrapping.
    for (CharListEntry& entry : charList)
        if (entry.deleteTime > 1)
            entry.deleteTime = std::max<int32_t>(entry.deleteTime - int32_t(GetFrameTime()), 1);
    return true;
}
