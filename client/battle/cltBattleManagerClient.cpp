/*
 * Carries the player through a battle as a state machine that Action steps: none, announced,
 * entering, running, over. Messages wait in a queue, become actions, and change the characters
 * when their blow is seen or when something forces them through. RunBattle works these off before
 * the figures move, then sees whether the turn can end. LeaveBattle takes the scene down and
 * brings back the field; what it does with waiting messages depends on whether the next battle has
 * been announced already. Login records put aside by StoreDeferredPerson are handed over at the
 * very end.
 */
#include "game/battle/cltBattleManagerClient.h"

#include "base/NProfiler.h"
#include "base/ShowMessageBoxF.h"
#include "client/battle/BattleSquad.h"
#include "dialogs/battle/CFBattleCharMenu.h"
#include "dialogs/battle/CFBattleObserverDlg.h"
#include "dialogs/battle/CFBattleUseMagicListDlg.h"
#include "dialogs/battle/CFLOABattleCharMenu.h"
#include "dialogs/battlefield/BattleGroundTimers.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFTrainingLevelDlg.h"
#include "dialogs/league/CFLOABattleMagicDlg.h"
#include "dialogs/league/CFLOABattleUseMagicListDlg.h"
#include "dialogs/login/cltFProgressBarDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NEffectTPlaneGroup.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltMessage.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Texts.h"
#include "game/league/cltDAVClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameMsg.h"
#include "net/records/Battle.h"
#include "net/records/cltCharLoginInfo.h"
#include "present/CNLoading.h"
#include "present/CNScreenTexture.h"
#include "present/NCameraControl.h"
#include "present/TBalloonManager.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltScreenEffect.h"
#include "present/cltTextAniManager.h"
#include "present/cltTutorialManager.h"

static constexpr int32_t kStages = 22;       // a kind of battles
static constexpr uint32_t kShortWhile = 100; // milliseconds without movement before the battle counts as idle

static uint32_t Now() { return pclLogic->GetClock(); }

// The callback is how actions change the game: each one goes to ApplyCharInfo. The room record
// exists from the start, so the code here reads it without a test.
cltBattleManagerClient::cltBattleManagerClient()
    : cltBattleManagerCommon(1), actions([](const cltBattleActionInfo& action) { pclClient->ApplyCharInfo(action); }),
      roomInfo(std::make_unique<BattleRoomRecord>())
{
}

// Defined here, where BattleRoomRecord is complete, as destroying the pointer to it requires.
cltBattleManagerClient::~cltBattleManagerClient() = default;

// Does the work of one state per call: a battle announced in this call is entered in the next and
// runs from the one after.
void cltBattleManagerClient::Action(bool online)
{
    PROFILE("cltBattleManagerClient::Action");
    switch (state)
    {
        case kNoBattle: BeginBattle(); break;
        case kAnnounced:
            // The index is kept, because RunBattle holds back the ready message while this plays,
            // and LeaveBattle stops it.
            beginAnimation = cltTextAniManager::DrawBattleBegin();
            if (online)
                pclClient->GetTextAni().HoldAni(beginAnimation); // over what is seen now
            state = kEntering;
            break;
        case kEntering: EnterBattle(online); break;
        case kRunning: RunBattle(online); break;
        case kOver: LeaveBattle(); break;
        default: ShowMessageBoxF(u"Vd3dfd", u"fdsss:%d", state);
    }
}

// --- Begin -----------------------------------------------------------------------------------------------------------

void cltBattleManagerClient::SetRoomInfo(const BattleRoomRecord& info)
{
    *roomInfo = info;
    // BeginBattle takes this flag down when it starts the battle; until then it tells LeaveBattle
    // that the queue belongs to the next one.
    roomInfoArrived = true;
    // What still waits was meant for an earlier battle. The byte count has to go with the queue.
    messages.clear();
    messageBytes = 0;
}

// Who comes back into a fight hears of it before his squad has arrived.
void cltBattleManagerClient::BeginBattle()
{
    // IsGameEntered has to be asked first. The other way round, exchange would use the flag up
    // before the game is entered, and the battle would not start.
    if (pclClient->IsGameEntered() && std::exchange(roomInfoArrived, false))
        pclClient->StartBattle(cltMsg(GAMEMSG_RESPONSE_BATTLEROOMINFO, *roomInfo));
}

static void ShowStageClock()
{
    if (auto* const counter = pclClient->GetOrOpenDialog<CFGMEventKillCountDlg>())
        counter->ShowBattle();
}

static void BeginStage(int32_t stage)
{
    ShowStageClock();
    if (auto* const level = pclClient->GetOrOpenDialog<CFTrainingLevelDlg>())
    {
        level->SetLevel(stage);
        level->Show();
        level->Reposition();
    }
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>())
        menu->ShowBasicButtonsWithStage(MenuMode::Stage);
}

// Puts away what BeginStage opened and gives the menu its former buttons.
static void EndStage()
{
    if (auto* const counter = pclClient->GetDialog<CFGMEventKillCountDlg>())
    {
        counter->ResetEvent();
        counter->SetVisible(false);
    }
    pclClient->CloseDialog(CFTrainingLevelDlg::kId);
    const cltCharClient* const self = FindOwnChar();
    const bool climbsOn = self && self->GetStatus().Test(cltCharStatus::PopStage); // he wants to see how far they are
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftStageButton, climbsOn);
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RestoreButtons(MenuMode::Stage);
}

// A map without a set of its own, 0 or less, gets set 20.
static int32_t BattleMusicOf(int32_t map)
{
    constexpr int32_t kUsual = 20;
    const int32_t ofMap = pclLogic->GetMapManager().GetBattleMusicSet(map);
    return ofMap > 0 ? ofMap : kUsual;
}

// Its window would lie over the fight.
static void OfferHuntReward(bool on)
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->SetMenuNotify(kHuntRewardButton, on);
}

void cltBattleManagerClient::EnterBattle(bool online)
{
    // RunBattle counts from here how long the opening may hold back the ready message.
    sceneStart = Now();
    readySent = false;
    EnterBattleScene(online);
    // Takes up the view that KeepView stored in LeaveBattle.
    TakeKeptView();
    pclLogic->GetBulletManager().ClearBullets();
    pclLogic->GetSmokeManager().RemoveAll();
    // An observer and an offline battle wait for nobody. While this is set, AskForTurnEnd sends
    // nothing.
    waitingForOther = online && !observer;
    // Off for the length of the fight; LeaveBattle turns it on again.
    OfferHuntReward(false);
    if (waitingForOther)
        ShowBattleMessage();
    if (auto* const sides = observer && !IsInDAVBattle() ? pclClient->GetOrOpenDialog<CFBattleObserverDlg>() : nullptr)
        sides->SetBattle(*GetRoom(0));
    if (online && !observer && GetRoom(0)->GetBattleKind() == kStages)
        BeginStage(roomInfo->settings[1]);

    // The manager outlives its battles, so what the last one left is set back here. A new field
    // that changes during a fight needs its line as well.
    state = kRunning;
    idle = false;
    idleSince = lastOrderTime = 0;
    deadSols.clear();
    closeUps.clear();
    leftPressed = leftClick = rightClick = false;
    currentOrder = hoverOrder = kNoOrder;
    shownSkillsOf = {};
    // Offline, or without an own character, the music stays as it is.
    if (const cltCharClient* const own = online ? FindOwnChar() : nullptr)
        pclClient->PlayBackgroundMusic(own->GetMapIndex(), BattleMusicOf(own->GetMapIndex()));
}

// --- One frame -------------------------------------------------------------------------------------------------------

void cltBattleManagerClient::RunBattle(bool online)
{
    constexpr uint32_t kLongestBegin = 3000;
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    if (BattleCommandMenu* const menu = FindBattleMenu(); menu && !menu->IsVisible())
        menu->Show();
    pclClient->GetDAV().OnHover(hovered);
    cltTextAniManager& animations = pclClient->GetTextAni();
    const bool begins = beginAnimation >= 0 && animations.IsPlaying(beginAnimation);
    if (begins)
        animations.EndAni(beginAnimation);
    // Sent once in a battle, when the opening has ended or after 3 seconds, so an animation that
    // hangs cannot hold up the start. With the opening still playing, 2900 ms after the scene
    // began it waits, and at 3001 it goes out.
    if (online && !readySent && (!begins || Now() - sceneStart > kLongestBegin))
    {
        readySent = true;
        pclClient->SendMsg(cltMsg(kRequestBattleReady, BattleReadyRequest{ 0, roomInfo->answer }));
    }

    // Situations last for one frame: they are cleared before anything in it can set them, and
    // ActionBattleCharSituation works on them near the end.
    for (FigureId figure{ 1 }; figure.value < cltBattleCharManager::kChars; figure.value++)
        figures.ClearSituation(figure);
    // Messages, changes without a key and deaths come before the figures, so that these act on the
    // state that has arrived by now.
    ProcessMessages();
    actions.ApplyWithoutKey();
    ProcessDeadSols();
    StepIdleness();
    if (offline.running)
        SimulateTurn();
    if (online && !battleCamera && GetClientConfig().cameraEffect && !pclClient->GetCameraControl().IsRunning())
        battleCamera = true; // without the wide view that its button gives

    figures.Action();
    ServeCloseUps();
    TurnEndAIAction();
    AskForTurnEnd();
    HaveTurnAIAction();
    if (online)
    {
        SelectionAIAction();
        TargetAIAction();
    }
    GroundMarksAction();
    figures.ActionBattleCharSituation();
    if (!observer && GetRoom(0)->GetBattleKind() == kStages)
        ShowStageClock();
}

// Makes a lasting answer out of IsBattleIdle. With the last order at 1000 and nothing moving,
// idleSince becomes 1101 and idle turns true at 1202. An order or any movement starts the count
// again.
void cltBattleManagerClient::StepIdleness()
{
    if (Now() - lastOrderTime <= kShortWhile || !IsBattleIdle())
    {
        idle = false;
        idleSince = 0;
        return;
    }
    // 0 stands for a count that is not running, so a clock of 0 is stored as 1.
    if (!idleSince)
        idleSince = std::max(Now(), 1u);
    idle = idle || Now() - idleSince > kShortWhile;
}

// A bullet that has not hit counts as movement even when all figures stand still, because its blow
// is yet to come.
bool cltBattleManagerClient::IsBattleIdle() const
{
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    for (FigureId i{ 1 }; i.value < cltBattleCharManager::kChars; i.value++)
        if (figures.IsActive(i) && !figures.GetBattleChar(i)->IsIdle())
            return false;
    return !pclLogic->GetBulletManager().HasUnhitBullet();
}

// A member who is on his feet, can fight and has not had his turn.
static bool MayStillAct(const cltPersonInfoChild& person, int32_t slot)
{
    constexpr StatusFlags kHelpless = []
    {
        StatusFlags flags = StatusFlags::Bit(STATUS_SYNCOPE);
        flags |= StatusFlags::Bit(STATUS_NONACTIVE);
        return flags;
    }();
    const cltSolInfo& sol = *person.GetSol(slot);
    const cltKindInfo* const kind = sol.GetKindInfo();
    return kind && sol.GetLife() > 0 && kind->HasAtbFlag(KindFlag::ATTACK) && !person.GetSolStatusByte(slot) &&
           !person.GetSolStatus(slot)->flags.Meets(kHelpless);
}

// True when the team in turn has nothing left to do and the battle is at rest. It has nothing left
// if no enemy is in play, or if none of its members may still act.
bool cltBattleManagerClient::WantsTurnEnd() const
{
    constexpr StatusFlags kOutOfPlay = StatusFlags::Bit(STATUS_NONACTIVE);
    const cltBattleRoomInfo& room = *GetRoom(0);
    const int32_t team = room.GetTurnTeam();
    bool hasTarget = false;
    for (int32_t place = 0; place < cltBattleRoomInfo::kParticipants; place++)
    {
        // Even places belong to team 0 and odd ones to team 1, so for team 0 the enemies stand at
        // 1, 3 and so on.
        const cltPersonInfoChild* const person =
            place % 2 != team ? FindPersonById(room.GetParticipantId(place)) : nullptr;
        for (int32_t slot = 0; person && slot < cltPersonInfo::kSquad; slot++)
            hasTarget = hasTarget || (person->GetSol(slot)->IsUsed() && !person->HasSolStatus(slot, kOutOfPlay));
    }
    // Goes through the team's own places in twos, for team 1 from place 1 to 3. A negative team
    // gives no pass at all. Unlike the search for enemies it covers kPlaces, which takes in the
    // helpers behind the squad.
    for (int32_t place = team; hasTarget && place >= 0 && place < cltBattleRoomInfo::kParticipants; place += 2)
        if (const cltPersonInfoChild* const person = FindPersonById(room.GetParticipantId(place)))
            for (int32_t slot = 0; slot < cltPersonInfo::kPlaces; slot++)
                if (MayStillAct(*person, slot))
                    return false;
    // Nobody may act any more, but the last blow may still be under way; the turn waits for it.
    return idle;
}

// Asks once per turn. SetTurn clears turnEndAsked; without the flag a request would go out with
// each frame until the next turn arrives.
void cltBattleManagerClient::AskForTurnEnd()
{
    constexpr int32_t kTurnEnds = 5;
    if (turnEndAsked || waitingForOther || GetRoom(0)->GetTurnNumber() < 0 || !WantsTurnEnd())
        return;
    turnEndAsked = true;
    pclClient->SendMsg(cltMsg(kRequestBattleTurnEnd, BattleTurnEndRequest{ int16_t(GetRoom(0)->GetTurnNumber()) }));
    // The request goes out in the other team's turn too, while the tutorial counts only the own
    // one.
    if (IsOwnTeamTurn())
        pclClient->GetTutorial().CheckTrigger(kTurnEnds);
}

bool cltBattleManagerClient::IsOwnTeamTurn() const
{
    const cltCharClient* const own = FindOwnChar();
    return own && GetRoom(0)->IsParticipant(own->GetCharUnique()) && GetRoom(0)->IsCharTurn(own->GetCharUnique());
}

void cltBattleManagerClient::SetTurn(int32_t team, int32_t number, int32_t seconds)
{
    cltBattleRoomInfo& room = *GetRoom(0);
    room.SetTurnState(team, number, Now());
    // With 0 or less the team keeps the limit it has.
    if (seconds > 0)
        room.SetTurnTimeLimit(team, seconds);
    idle = turnEndAsked = false;
    idleSince = 0;
    // What still waits for its blow belongs to the turn before, so it is applied before anybody
    // acts in the new one.
    ApplyAllPendingActions();
    actions.ClearTargets();
}

void cltBattleManagerClient::RequestQuitBattle()
{
    // The request has nothing to say beyond its type; four zero bytes are its body.
    const int32_t nothing = 0;
    pclClient->SendMsg(cltMsg(kRequestBattleRoomQuit, sizeof nothing, &nothing));
}

void cltBattleManagerClient::SetBattleCamera(bool on)
{
    constexpr float kWide = 1.5f;
    // Set even if no world is there, so the choice is kept; only the change of the view needs a
    // camera.
    battleCamera = on;
    NWorldManager* const world = GetCurrentWorldManager();
    if (!world)
        return;
    if (on)
        world->GetCamera().SetFov(kWide);
    else
    {
        SetCameraViewPreset();
        GetClientConfig().ApplyCameraMode(cltClientConfig::kBattleCamera);
    }
}

// --- End -------------------------------------------------------------------------------------------------------------

void cltBattleManagerClient::Settle()
{
    // Messages go first, because they may add pending actions that the second call has to apply
    // too.
    ProcessMessages();
    ApplyAllPendingActions();
}

// On a battleground who has fallen rises again after a while.
static void CountDownToRevival()
{
    constexpr int32_t kRevival = 4, kText = 5944;
    constexpr float kSeconds = 20;
    const cltCharClient* const own = FindOwnChar();
    if (!own || !own->GetStatus().Test(cltCharStatus::Battleground) || FindOwnPerson()->GetMaster().GetLife() > 0)
        return;
    if (auto* const bar = pclClient->GetOrOpenDialog<cltFProgressBarDlg>())
    {
        bar->Start(kRevival, kSeconds, nullptr, 0);
        bar->SetText(GetText_Interface(kText));
        bar->Begin();
    }
}

void cltBattleManagerClient::LeaveBattle()
{
    constexpr int32_t kBattleCountdowns[] = { 3, 4 };
    if (beginAnimation >= 0)
        pclClient->GetTextAni().PlayAni(beginAnimation, false);
    actions.ClearTargets();
    pclClient->GetCameraControl().EndCameraWork();
    // Has to come before SetBattleCamera changes the view and UnloadWorld takes the world away.
    KeepView();
    SetBattleCamera(false);
    // SetRoomInfo has emptied the queue and it now fills for the next battle, so working it off
    // here would use up those messages too early. Only pending actions of this battle are applied.
    if (roomInfoArrived)
        ApplyAllPendingActions(); // the messages are of the next battle
    else
        Settle();
    for (const char16_t* const turn : { u"TEXT_ANI_ATTACKTURN", u"TEXT_ANI_DEFENCETURN" }) // the last one is nobody's
        pclClient->GetTextAni().PlayAni(cltTextAniManager::GetAniIndex(turn), false);
    if (cltPersonInfoChild* const person = FindOwnPerson())
    {
        EndDisguises(*person);
        for (int32_t slot = 0; slot < cltPersonInfo::kPlaces; slot++)
        {
            person->GetSol(slot)->GetRecord().lightningKind = 0;
            if (slot >= cltPersonInfo::kSquad) // helpers stay behind
                person->GetSol(slot)->Reset();
        }
    }

    // The figures go before the world in which they stand is unloaded below.
    pclClient->GetBattleChars().RemoveAll();
    pclLogic->GetCharManager().LeaveBattleMode();
    for (const int32_t countdown : kBattleCountdowns)
        pclLogic->GetMessage().SetCountdown(countdown, 0);
    pclClient->GetBalloons().ClearAll();
    pclLogic->GetSmokeManager().RemoveAll();
    pclLogic->GetBulletManager().ClearBullets();
    pclLogic->GetMagicManager().ClearMagicObjects();
    if (GetRoom(0)->GetBattleKind() == kStages)
        EndStage();

    SetSpeedFactor(1);
    pclLogic->GetCharManager().SetWorldScale(kBattleWorld, 1); // houses use the same world
    if (groundMarks)
        groundMarks->RemoveAll();
    shownCells = {};
    if (NWorldManager* const world = GetWorldManager(kBattleWorld))
        world->GetCamera().SetMode(NBaseCamera::kFollowMode);
    // If another world has become the current one meanwhile, it is left alone.
    if (GetCurrentWorldIndex() == kBattleWorld)
    {
        GetCurrentWorldManager()->UnloadWorld();
        SetCurrentWorld(kFieldWorld);
    }
    GetClientConfig().ApplyCameraMode(cltClientConfig::kFieldCamera);
    currentOrder = hoverOrder = kNoOrder;
    hovered = {};
    closeUps.clear();
    waitingForOther = observer = false;
    messageFrame = 0;
    // From here on, whatever the calls below set off finds no battle running.
    state = kNoBattle;
    pclClient->LeaveStage(Stage::Arena);
    pclClient->PlayBackgroundMusic(-1);
    CountDownToRevival();
    SendStandInsAway();
    ApplyDeferredPersons();
    OfferHuntReward(true);
}

// Breaks a battle off in whatever state it is. Of the waiting messages only changes of characters
// stay, because they hold beyond the fight, and Settle still applies them.
void cltBattleManagerClient::Abandon()
{
    // Gives up a battle that is announced as well; LeaveBattle then takes its usual way through
    // Settle.
    roomInfoArrived = false;
    std::erase_if(messages,
        [&](const std::vector<std::byte>& bytes)
        {
            const uint16_t type = cltMsg::Received(bytes).GetType();
            const bool isChange = type == GAMEMSG_RESPONSE_CHARINFO || type == GAMEMSG_RESPONSE_CHARINFOMANY;
            // Keeps the count true to the queue: with a change of 40 bytes and an order of 60
            // waiting, 100 becomes 40. The predicate runs exactly once for each message, so
            // nothing is subtracted twice.
            messageBytes -= isChange ? 0 : bytes.size();
            return !isChange; // orders and turns have no field any more
        });
    // No scene has been entered yet, so there is nothing for LeaveBattle to take down.
    if (state == kNoBattle)
        return Settle(); // one that was only announced
    actions.ClearTargets();
    // Cleared before LeaveBattle, which would otherwise hand them to the client.
    deferredPersons.clear();
    EndOffline();
    Settle();
    if (const cltCharClient* const own = FindOwnChar()) // perhaps nobody ever says that he is no longer in it
        GetRoom(0)->RemoveParticipant(own->GetCharUnique());
    LeaveBattle();
}

void cltBattleManagerClient::StoreDeferredPerson(const cltCharLoginInfo& record)
{
    constexpr size_t kMax = 6;
    // Taken out before the size is tested, so a newer record of a person already stored finds
    // room. With six stored, a seventh person is left out.
    ClearDeferredPerson(record.charId); // the last one counts
    if (deferredPersons.size() < kMax)
        deferredPersons.push_back(record);
}

void cltBattleManagerClient::ClearDeferredPerson(CharId charId)
{
    std::erase_if(deferredPersons, [&](auto& record) { return record.charId == charId; });
}

void cltBattleManagerClient::ApplyDeferredPersons()
{
    // The list is emptied before the loop begins. A record stored again meanwhile does not disturb
    // the loop and waits for the next call.
    for (const cltCharLoginInfo& record : std::exchange(deferredPersons, {}))
        pclClient->QueueReservedChar(record);
}
