// What is drawn over the world, in its order: first what belongs into the picture, then the interface.
#include "base/NProfiler.h"
#include "client/stage/StageScene.h"
#include "core/WindowIds.h"
#include "dialogs/login/CFChangeNameDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFOtpConfirmDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/CFSimpleLoginDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NProcessDistributor.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltMessage.h"
#include "game/cltClient.h"
#include "game/world/cltMapClient.h"
#include "game/world/cltMapManager.h"
#include "platform/Window.h"
#include "present/CNLoading.h"
#include "present/CResidentLoginDraw.h"
#include "present/CVillageNotice.h"
#include "present/NCameraControl.h"
#include "present/NCameraworkManager.h"
#include "present/NScreenTextureDraw.h"
#include "present/TBalloonManager.h"
#include "present/_MoveMark.h"
#include "present/cltAbilityManager.h"
#include "present/cltBattleCharManager.h"
#include "present/cltDamageManager.h"
#include "present/cltHelpManager.h"
#include "present/cltScreenEffect.h"
#include "present/cltShapeManager.h"
#include "present/cltTextAniManager.h"
#include "present/cltTextMotion.h"
#include "present/cltTutorialManager.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/cltDUIManager.h"

void cltClient::RegisterAfterRenderUpdater()
{
    // Without a distributor nothing is registered. The steps below keep a pointer to this client,
    // so it must live as long as they can run.
    NProcessDistributor* distributor = GetProcessDistributor();
    if (!distributor)
        return;
    distributor->AddAfterRenderStep("UpdateBullet",
        [this](NiMeshUpdateProcess&)
        {
            // Asked each time the step runs, not at registration, so a change of world takes
            // effect at once. In the field world the bullet nodes are left alone here.
            if (GetCurrentWorldIndex() != kFieldWorld)
                GetBulletManager().UpdateNodes();
        });
    distributor->AddAfterRenderStep("UpdateSmoke", [this](NiMeshUpdateProcess&) { GetSmokeManager().UpdateAll(); });
    distributor->AddAfterRenderStep("DisplayCharName", [this](NiMeshUpdateProcess&) { DisplayCharNames(); });
}

void cltClient::DisplayCharNames()
{
    PROFILE("cltClient::DisplayCharNames");
    if (IsInWorld())
        GetScene().ShowNames();
}

void cltClient::GameDraw()
{
    // Read once, so that both steps of the screen effect, in GameDraw2 and GameDraw10, run or are
    // left out together within a frame. Without a window the program counts as not minimised.
    const bool isMinimised = window && window->IsMinimised();
    GameDraw1();
    if (!isMinimised)
        GameDraw2();
    GameDraw4(); // a magic waits for the camera's way, whoever sees it
    if (!isMinimised)
        GameDraw10();
}

// The camera follows the hero, unless he talks to somebody (cltScreenEffect).
bool cltClient::GameDraw1()
{
    PROFILE("cltClient::GameDraw1");
    // The camera stays as it is until there is a world, a map and a frame counter of at least 3.
    // GameDraw ignores the result and goes on with its other steps.
    if (!IsInWorld() || !GetMapManager().GetCurrentMap() || GetFrameCounter() < 3)
        return false;
    const bool isTalking = GetScreenEffect().IsNpcTalkMode();
    const bool isLocked = GetTutorial().IsCameraLocked();
    // A talk, a lock by the tutorial or a camerawork that does not allow the hero's view is each
    // enough to keep the camera from following him.
    if (!isTalking && !isLocked && GetCameraWork().CanUseHeroView())
        HeroViewOperate();
    return true;
}

bool cltClient::GameDraw2()
{
    PROFILE("cltClient::GameDraw2");
    GetScreenEffect().Action();
    return true;
}

bool cltClient::GameDraw4()
{
    PROFILE("cltClient::GameDraw4");
    // The cast gives null both without a map and for a map of another type, so one test covers
    // both.
    if (auto* const map = dynamic_cast<cltMapClient*>(GetMapManager().GetCurrentMap()))
        map->GetMoveMark().Action();
    const bool inBattle = GetBattleManager().IsRunning();
    // One of the three is enough. A camera control that is already running therefore goes on
    // without a battle.
    if (inBattle || GetCameraControl().IsCloseUp() || GetCameraControl().IsRunning())
        GetCameraControl().Action();
    return true;
}

void cltClient::GameDraw10()
{
    PROFILE("cltClient::GameDraw10");
    if (IsInWorld())
        GetSquadSelection().Action();
    GetScreenEffect().Action2();
}

// On the way into the game.
static bool HasToChoose()
{
    // Counts only before the game is entered; after that, a message box or notice has no say. One
    // shown window of the list is enough.
    return !pclClient->IsGameEntered() &&
           std::ranges::any_of(
               std::initializer_list<WindowId>{ CFMsgBoxDlg::kId, CFNotifyMsgDlg::kId, CFSelectWorldListDlg::kId,
                   CFLoginDlg::kId, CFSelectCharDlg::kId, kSecondPassWindow, kNewSecondPassWindow, CFChangeNameDlg::kId,
                   CFSimpleLoginDlg::kId, CFOtpConfirmDlg::kId },
               [](WindowId dialog) { return IsDialogShown(dialog); });
}

void cltClient::Game3DDraw1()
{
    PROFILE("cltClient::Game3DDraw1");
    GetSmokeManager().Draw();
    GetScene().Draw();
    GetHelpManager().Draw3D();
    // The windows are prepared only when no loading picture is up, just as Game3DDraw2 leaves out
    // their drawing then.
    if (!GetLoading().IsShown())
        GetDUIManager().PreRender();
    GetScreenTexture().DrawScreenTexture();
    if (!GetDUIManager().IsExclusiveMode())
        GetTextMotion().ShowVillageGuild(); // open windows lie over it; one that takes the screen has pictures below it
    // Shape models are drawn in two parts: those for 1 here, those for 0 in Game3DDraw2 after the
    // first pass of the windows.
    GetShapeManager().DrawShapeModel(1);
}

void cltClient::Game3DDraw2()
{
    PROFILE("cltClient::Game3DDraw2");
    GetCameraWork().Action();
    // Kept for the whole method, because both window passes and the loading picture depend on it.
    // If the picture ends further down, the windows are first drawn in a later frame.
    const bool isLoading = GetLoading().IsShown(); // it covers the windows
    if (!isLoading)
        GetDUIManager().Render(false);
    GetShapeManager().DrawShapeModel(0);
    ShowPatchProgressLine();
    GetMessage().Show3D(70, 160);
    GetScreenTexture().DrawScreenTextureFirst();
    if (IsInWorld())
        GetVillageNotice().Draw();
    GetTextMotion().ShowLineforText();
    const cltCharClient* const self = FindOwnChar();
    // An index of 0 is a valid one, and either is enough: with -1 and 2 the status line is drawn,
    // with -1 and -1 it is cleared. It is also cleared when there is no own character.
    if (self && (self->GetBattlefieldIndex() >= 0 || self->GetBattlegroundInstance() >= 0))
        GetTextMotion().DrawStatusLine();
    else
        GetTextMotion().ClearStatusLine(); // of a battle that is over
    GetTextMotion().DrawTimeLine();
    GetGuildFightLines().ShowGuildFightText();
    GetTextAni().Draw(); // over the windows that play them
    GetTutorial().Draw();
    if (IsInWorld() && IsInterfaceShown())
        GetResidentLogin().Draw();
    if (!isLoading)
    {
        // The second pass comes after the texts, animations and tutorial, so what it draws lies
        // over them, while the first pass lies below.
        GetDUIManager().Render(true);
        GetLoading().GiveBackMemoryLater();
    }
    else
    {
        // May be null, as on the login screens; no world then counts as one that is not busy.
        const NWorldManager* const world = GetCurrentWorldManager();
        GetLoading().Draw(false);
        // All three parts must hold: the player is in the game or has a window to choose in, the
        // world is not busy, and the background queue is empty. With the login window shown, no
        // world and 3 queued loads the picture stays; at 0 it may end. Without the first part it
        // could vanish with nothing behind it to act on.
        GetLoading().EndWhenLoaded((IsGameEntered() || HasToChoose()) && (!world || !world->IsBusy()) &&
                                   GetBackgroundLoader().GetQueuedCount() == 0);
    }
}
