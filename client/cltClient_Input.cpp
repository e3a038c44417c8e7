// What the player does with mouse and keys in the world: walking, turning, choosing whom to talk to or to attack.
#include "base/NProfiler.h"
#include "client/CursorKind.h"
#include "client/stage/StageScene.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/league/CFLOABanPickDlg.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/menu/CFRightMouseMonsterDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/town/CFCityhallDesignDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/KindFlag.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/community/NFriendList_Client.h"
#include "game/world/cltMapClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/CharPlace.h"
#include "present/MouseInputQueue.h"
#include "present/NCameraworkManager.h"
#include "present/NDInput.h"
#include "present/_MoveMark.h"
#include "present/cltCursor.h"
#include "present/cltUnderMouseObject.h"
#include "present/managers/cltEventTournamentManager.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/MsgBoxInfo.h"
#include "ui/cltDUIManager.h"

#include <cmath>
#include <cstdlib>
#include <numbers>
#include <optional>

static MouseInputQueue& MouseQueue()
{
    static MouseInputQueue queue;
    return queue;
}

void cltClient::PushMouseInput(const MouseInputRecord& record) { MouseQueue().Push(record); }

bool cltClient::IsKeyDown(int32_t key)
{
    const NDInput& input = GetInput();
    return !input.IsTypingText() && input.IsKeyDown(key);
}

bool cltClient::WasKeyPressed(int32_t key)
{
    const NDInput& input = GetInput();
    return !input.IsTypingText() && input.WasKeyPressed(key);
}

bool cltClient::UserOperation()
{
    CheckInputOperation();
    ChatOperation();
    TradeOperation();
    ItemOperation();
    return true;
}

// Windows that leave nothing to do beside them.
static bool IsHeldByDialog()
{
    return IsDialogShown(CFPandoraBoxDlg::kId) || IsDialogShown(CFLOABanPickDlg::kId) ||
           (IsDialogShown(CFNotifyMsgDlg::kId) && pclClient->GetDialog<CFNotifyMsgDlg>()->IsLoading());
}

void cltClient::CheckInputOperation()
{
    PROFILE("cltClient::CheckInputOperation");
    SetInputLocked(IsHeldByDialog());
    cltCharClient* self = FindOwnChar();
    cltMapCommon* map = GetMapManager().GetCurrentMap();
    const bool cameraPlays = GetCameraWork().GetFlags() & NCameraworkManager::kDropMessages;
    // Who is still in a fight when his match is called ends it first.
    const bool playsMatch =
        !(self && self->IsInBattle()) && GetEventTournaments().AnyEventHasFlag(cltEventTournamentManager::kNoMovement);
    if (!self || !map || IsInputLocked() || cameraPlays || playsMatch)
    {
        if (self) // nobody runs on while the keys are not his
            self->SetMoveBits(0);
        GetScene().ReleaseKeys();
        GetCursor().RequestShape(kCursorNormal); // a click does nothing out there
        return MouseQueue().Clear();
    }

    MouseInputRecord event;
    const bool hasEvent = MouseQueue().Pop(event);
    const Point pointer = GetMousePos();
    if (event.kind == MouseInputRecord::kLeftPress) // when pictures are slow, the pointer has gone on since
        SetMousePos({ event.x, event.y });
    GetScene().OnMouse(*self, hasEvent ? &event : nullptr);
    SetMousePos(pointer);
}

// Walking by hand while the hero finds his way alone: which of the two is meant?
void cltClient::ShowAutoMoveNotice()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || !self->IsAutoMoving())
        return;
    AskPlayer(MessageBoxText(30), GetText_MessageBox(24),
        []
        {
            if (cltCharClient* const hero = FindOwnChar())
                hero->CancelAutoMove();
        });
}

// Monsters, and players where they may fight each other. With Shift friends are safe from a hasty click.
static bool IsToAttack(const cltCharClient& other)
{
    if (other.HasKindFlag(KindFlag::MONSTER))
        return true;
    cltCharClient* const self = FindOwnChar();
    const bool spares =
        pclClient->IsKeyDown(platform::kKeyLeftShift) && pclClient->GetFriendList().FindByName(other.GetName());
    return self && !spares && self->CanAttackTarget(other.GetSlot());
}

void ShowCursorKind()
{
    const int32_t kind = pclClient->GetCursorKind();
    const bool turns = pclClient->GetInput().IsTurningView();
    pclClient->GetCursor().RequestShape(turns                  ? int32_t(kCursorHidden)
                                        : kind == kCursorPlain ? int32_t(kCursorNormal)
                                                               : kind);
}

// What a click would do decides the pointer's shape.
int32_t cltClient::GetMouseMode()
{
    PROFILE("cltClient::GetMouseMode");
    const cltMapCommon* map = GetMapManager().GetCurrentMap();
    const cltUnderMouseObject& under = GetUnderMouse();
    if (!map || !map->IsInMap(under.TileX, under.TileY))
        return 0;
    int32_t cursor = kCursorWalk;
    if (GetDUIManager().IsCursorOverDialog())
        cursor = kCursorPlain;
    else if (const cltCharClient* const other = under.Character ? GetCharManager().GetChar(under.Character) : nullptr)
        cursor = IsToAttack(*other) ? kCursorAttack : kCursorCharacter;
    else if (GetBattleGround().CanPickObjectOnTile({ under.TileX, under.TileY }))
        cursor = kCursorGroundObject;
    else if (under.GateIndex)
        cursor = kCursorObject;
    else if (cltMapCommon::IsBlockedCell(under.TileX, under.TileY, map->GetMapIndex(), true))
        cursor = kCursorBlocked;
    SetCursorKind(cursor);
    ShowCursorKind();
    return 1;
}

// Where a wall pushes the camera up to the character, he makes way for the view.
static void FadeBefore(const NBaseCamera& camera, NCharManager& characters, Char3DKey self)
{
    constexpr float gone = 0.7f, whole = 1.7f; // metres
    static float shown = 1;
    const float alpha = std::clamp((camera.GetDistance() - gone) / (whole - gone), 0.0f, 1.0f);
    if (alpha < 1 || shown < 1)
        characters.SetAlpha(self, alpha);
    shown = alpha;
}

// The camera's target is the own character; the world hands it on each frame.
void cltClient::HeroViewOperate()
{
    PROFILE("cltClient::HeroViewOperate");
    NWorldManager* world = GetCurrentWorldIndex() == kFieldWorld ? GetCurrentWorldManager() : nullptr;
    const cltCharClient* self = FindOwnChar();
    if (!world || !self || !self->IsModelReady())
        return;
    world->GetCamera().SetTarget(self->GetWorldPos());
    FadeBefore(world->GetCamera(), world->GetChars(), self->GetChar3DKey());
}
