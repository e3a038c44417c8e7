// The two game-logic steps of a frame: from the logo over the front screens into the game.
#include "base/NProfiler.h"
#include "client/LogoScreen.h"
#include "core/Lasting.h"
#include "core/Log.h"
#include "core/WindowIds.h"
#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/notice/CFNoticeAdminDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NProcessDistributor.h"
#include "game/FrontScreens.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/TextId.h"
#include "game/common/Texts.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/quest/QuestAlarmManager.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "net/records/GameEntry.h"
#include "platform/Clock.h"
#include "platform/Prompt.h"
#include "present/ClientNetwork.h"
#include "present/DlgPosStore.h"
#include "present/cltTextMotion.h"
#include "present/managers/cltShutdownNotice.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/cltDUIManager.h"

// Runs the client's logic ahead of rendering, in two steps registered with the process
// distributor. The first makes the logo screen when it is needed and plays queued effect sounds;
// the second tends the server connection and then moves a state machine on. StepGameState does the
// work of the current state and returns the state to be in next, which UpdateGameLogic stores, so
// a state waits by returning itself until its condition holds. Once a character has been chosen,
// GsGame does the frame's work.
static constexpr uint32_t kHeartbeatTime = 40'000; // milliseconds
static constexpr uint16_t kRequestProcessCount = 5044;

// These share one range of numbers with kStateLogo, kStateCharChoice, kStatePlaying and
// kStateQuit, because StepGameState switches over both sets. A new value must differ from those
// too.
enum FrontState : int32_t
{
    kStateReset = 1,
    kStateOpenLogin = 2,
    kStateLogin = 3,
    kStateWorldList = 6,
    kStateWorldChoice = 7,
    kStateWorldEntry = 8,
    kStateGameLogin = 9,
    kStateCharList = 10,
};

void cltClient::RegisterGameLogicUpdater()
{
    NProcessDistributor* distributor = GetProcessDistributor();
    if (!distributor)
        return;
    distributor->AddBeforeRenderStep(
        "UpdatePreGameLogic", [](NiMeshUpdateProcess&) { pclClient->UpdatePreGameLogic(); });
    distributor->AddBeforeRenderStep("UpdateGameLogic",
        [](NiMeshUpdateProcess&)
        {
            const int64_t start = platform::Clock::Ticks();
            pclClient->UpdateGameLogic();
            // The cast comes before the division, so fractions survive: 25 ticks are stored as
            // 2.5.
            GetFrameClock().durations.logicUpdate = float(platform::Clock::Ticks() - start) / 10;
        });
}

void cltClient::UpdatePreGameLogic()
{
    PROFILE("cltClient::UpdatePreGameLogic");
    // StepGameState leaves the logo state at once when there is no logo, so the screen has to be
    // made before the logic step sees that state.
    if (GetGameState() == kStateLogo && !logo)
    {
        PROFILE("GS_LOGO_ACTION");
        logo = std::make_unique<LogoScreen>();
        logo->Start();
    }
    PlayQueuedEffectSound();
}

void cltClient::SendHeartbeat()
{
    if (GetLoginMgr().GetState() < kLoginGameConnected || !network)
        return;
    // The first call only starts the interval; the first heartbeat goes out 40 seconds later.
    if (!network->lastHeartbeat)
        network->lastHeartbeat = GetClock();
    if (GetClock() - *network->lastHeartbeat < kHeartbeatTime)
        return;
    // Must come before lastHeartbeat is overwritten, as it asks whether a message came since then.
    // Last message at 39,000 and heartbeat at 40,000 give -1,000, one more silent interval; a
    // message at 41,000 sets the count back to 0. The signed difference keeps the order right when
    // a 32-bit clock wraps.
    network->unheard = int32_t(lastMessageTime - *network->lastHeartbeat) < 0 ? network->unheard + 1 : 0;
    network->lastHeartbeat = GetClock();
    constexpr int32_t patience = 2;
    if (network->answersHeartbeats && network->unheard >= patience) // the line is dead, though nobody has hung up
    {
        LogWarning("The game server is silent");
        network->unheard = 0;
        network->Game().Close();
        return;
    }
    SendMsg(cltMsg(kRequestHeartbeat));
}

// On a dead line nobody answers who wants to go back.
static void GoBackUnanswered(ClientNetwork& network)
{
    constexpr uint32_t patience = 15'000;
    if (!network.wayBack)
        return;
    // Copied out of wayBack, so both values stay usable after the optional is reset.
    const auto [asked, screen] = *network.wayBack;
    if (int32_t(pclClient->GetLastMessageTime() - asked) > 0) // he hears why he cannot go, or how long it takes
        return network.wayBack.reset();
    // Until 15 seconds have passed, the request stays in place and is looked at again next frame.
    if (pclClient->GetClock() - asked < patience)
        return;
    pclClient->ResetGameState();
    pclClient->GetLoginMgr().SetReloginKind(screen);
}

void cltClient::UpdateGameLogic()
{
    PROFILE("cltClient::UpdateGameLogic");
    SendHeartbeat();
    if (network)
        GoBackUnanswered(*network);
    if (IsProcessCountPending())
    {
        const int32_t count = GetProcessCount();
        SendMsg(cltMsg(kRequestProcessCount, sizeof(count), &count));
        SetProcessCountPending(false);
    }
    const int32_t state = GetGameState();
    const int32_t next = StepGameState(state);
    // Without the second test, the returned state would overwrite one that the step had set
    // itself, as ReturnToFront can. An unchanged state is not set again.
    if (next != state && GetGameState() == state) // a step may have sent the client elsewhere
        SetGameState(next);
}

// Cleared when a character is chosen and set by GsGame on the first frame with a map, so the
// settings are loaded once per entry and not per frame.
static OfConnection<bool> hasSettings; // the hero's are in force

int32_t cltClient::StepGameState(int32_t state)
{
    cltClientLoginMgr& login = GetLoginMgr();
    // While playing, GsGame makes this call itself, with true and at its end. The logo does
    // without it.
    if (state != kStatePlaying && state != kStateLogo)
        GameLogicStep(false);
    switch (state)
    {
        case kStateLogo: return logo && logo->Step(&GetScreenTexture(), GetClock()) ? state : kStateReset;
        case kStateReset:
            // Waits here, frame after frame, until the own character's slot has been given up.
            if (GetCharManager().IsCharSlotUsed(kOwnSlot))
                return state;
            SetGameEntered(false);
            if (!GetDUIManager().GetResourceManager().GetLoginNifPath(0))
                GetBattleManager().StartOffline(); // behind a login without a picture
            return kStateOpenLogin;
        case kStateOpenLogin:
        {
            auto* dialog = GetDialog<CFLoginDlg>(true);
            if (!dialog)
                return kStateQuit;
            dialog->ReturnToLogin(nullptr, false);
            if (auto* notice = GetDialog<CFNotifyMsgDlg>(); notice && notice->IsVisible())
                GetDUIManager().ActivateDialog(notice, false); // it says why the player is back
            return kStateLogin;
        }
        case kStateLogin:
        {
            const int32_t result = login.LoginAction();
            // Above zero goes on to the world list, below zero quits, and zero asks again next
            // frame.
            return result > 0 ? kStateWorldList : result < 0 ? int32_t(kStateQuit) : state;
        }
        case kStateWorldList: return FrontScreenAction() ? kStateWorldChoice : state;
        case kStateWorldChoice: return login.WorldEnterAction() ? kStateWorldEntry : state;
        case kStateWorldEntry:
            if (!EnterGameServer())
            {
                // The player reads why; who was led there by himself has no list to choose from.
                if (login.GetReloginKind() == cltClientLoginMgr::kNoRelogin)
                    return state;
                ReturnToFront(kLoginScreen);
                // Reports the state as ReturnToFront left it, so UpdateGameLogic has nothing
                // further to store.
                return GetGameState();
            }
            CloseDialog(CFNoticeAdminDlg::kId);
            return kStateGameLogin;
        case kStateGameLogin: return SendGameLogin() == 1 ? kStateCharList : state;
        case kStateCharList:
            GetDialog(CFSelectCharDlg::kId, true); // made hidden; the server's result opens it
            return IsCharListReady() ? kStateCharChoice : state;
        case kStateCharChoice:
            // Here zero is the result that goes on, unlike LoginAction, where zero means waiting.
            if (login.CharEnterAction() != 0)
                return state;
            CloseDialog(kCharKeepWindow);
            CloseDialog(CFNIFBackDlg::kId);
            hasSettings = false;
            return kStatePlaying;
        case kStatePlaying: GsGame(); return state;
        case kStateQuit:
            // This state is stepped until the main loop ends; the mark keeps the configuration
            // from being saved again in those frames.
            if (!GetExitMark())
            {
                GetClientConfig().Save();
                RequestExit(true); // the main loop takes everything down
            }
            return state;
        default: return state;
    }
}

void cltClient::GsGame()
{
    PROFILE("cltClient::GsGame");
    const bool hasMap = GetMapManager().GetCurrentMap();
    // Playing can begin before the map is there, so the stage is entered on the first frame that
    // has one.
    if (!IsInWorld() && hasMap)
        EnterStage(Stage::Road);
    if (!hasSettings && hasMap) // who comes back into a fight is on no road
    {
        hasSettings = true;
        GetClientConfig().LoadPrivacySettings();
        GetClientConfig().ApplyAll();
    }
    const cltPersonInfoChild* const self = IsGameEntered() ? FindOwnPerson() : nullptr; // else he is nobody yet
    // The level is compared on one frame in ten, so a change may show up to nine frames late.
    if (self && GetFrameCounter() % 10 == 0 && !IsLeagueHeroKind(self->GetMaster().GetKind()))
        FollowLevel(self->GetLevel()); // not that of a hero whom the league lends
    if (!GetShutdownNotice().Check())
    {
        platform::ShowPrompt(u"Kestrovia", u"셧다운제로 게임이 종료 되었습니다.");
        RequestExit(true);
    }
    GameLogicStep(true);
}

void cltClient::FollowLevel(int32_t level)
{
    // The old level is kept for comparison while the new one is stored. From 0 to 30 is a first
    // sight and changes nothing; 30 to 31 refreshes and shows the line of text; 31 to 30 refreshes
    // without it.
    const int32_t before = std::exchange(shownLevel, level);
    if (before <= 0 || level == before)
        return;
    GetDUIManager().Refresh(Follows::Level);
    GetMapManager().GetEventMapManager().Refresh();   // some open from a level on
    GetQuestManager().GetAlarms().CheckQuestAlarms(); // as do many quests
    if (level < before)
        return;
    constexpr int32_t kNameAndLevel = 4383; // as over fighters
    GetTextMotion().SetLineforText(InterfaceText(kNameAndLevel).WithValues(FindOwnChar()->GetName(), level).c_str(), 2);
}
