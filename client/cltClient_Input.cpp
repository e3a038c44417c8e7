// What the player does with mouse and keys in the world: walking, turning, choosing whom to talk to or to attack.
#include "base/NProfiler.h"
#include "client/HouseInput.h"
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
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltOrderManager.h"
#include "game/cltClient.h"
#include "game/common/KindFlag.h"
#include "game/common/NFriendList_Client.h"
#include "game/common/Texts.h"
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

namespace
{
    enum Cursor : int32_t
    {
        kNormal = 0,
        kWalk = 1,
        kBlocked = 3,
        kAttack = 4,
        kGroundObject = 5,
        kObject = 6,
        kCharacter = 7,
    };

    struct MoveKey
    {
        int32_t keys[2];
        uint32_t bit;
    };
    constexpr MoveKey kMoveKeys[] = {
        { { platform::kKeyW, platform::kKeyUp }, 0x10 },
        { { platform::kKeyS, platform::kKeyDown }, 0x01 },
        { { platform::kKeyQ, platform::kKeyQ }, 0x04 },
        { { platform::kKeyE, platform::kKeyE }, 0x40 },
    };
}

static MouseInputQueue& MouseQueue()
{
    static MouseInputQueue queue;
    return queue;
}

void cltClient::PushMouseInput(const MouseInputRecord& record) { MouseQueue().Push(record); }

bool cltClient::IsKeyDown(int32_t key)
{
    const NDInput* input = GetInput();
    return input && !input->IsTypingText() && input->IsKeyDown(key);
}

bool cltClient::WasKeyPressed(int32_t key)
{
    const NDInput* input = GetInput();
    return input && !input->IsTypingText() && input->WasKeyPressed(key);
}

bool cltClient::UserOperation()
{
    CheckInputOperation();
    ChatOperation();
    TradeOperation();
    ItemOperation();
    return true;
}

// Where teams meet on a battleground the server leads who runs: it answers with the run itself.
static bool AskToRush(const cltCharClient& self, OrderKind order, const cltUnderMouseObject& under)
{
    constexpr int32_t teamGround = 3;
    if (!self.GetStatus().Test(cltCharStatus::Battleground) || self.GetBattlegroundInstance() != teamGround ||
        self.IsFallen())
        return false;
    const cltCharClient* const target = FindCharacter(under.Character);
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_RUSHINFO, RushRequest{ .order = int32_t(order),
                                                            .x = under.TileX,
                                                            .y = under.TileY,
                                                            .target = target ? target->GetCharUnique() : CharId(),
                                                            .map = self.GetMapIndex() }));
    return true;
}

// … and who else is there must see where he looks.
static void TellHeading(const cltCharClient& self, uint32_t moveBits)
{
    constexpr uint32_t forward = 0x10, back = 0x1, pause = 500;
    static uint32_t toldAt = 0;
    const uint32_t now = pclClient->GetClock();
    if (!self.GetStatus().Test(cltCharStatus::Battleground) || self.IsFallen() ||
        (moveBits & (forward | back)) == (forward | back) || now - toldAt <= pause)
        return;
    toldAt = now;
    const float heading = self.GetYaw();
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_ROTATEINFO, sizeof heading, &heading));
}

// What a click means the pointer's shape has said already.
static void ActOnClick(cltCharClient& self, cltMapCommon& map)
{
    if (const int32_t prop = pclClient->GetPlacingKind())
    {
        auto* const design = pclClient->GetDialog<CFCityhallDesignDlg>();
        if (design && !pclClient->GetDUIManager()->IsCursorOverDialog())
            design->ConfirmPlacement(prop);
        return;
    }
    const cltUnderMouseObject& under = pclClient->GetUnderMouse();
    const int32_t cursor = pclClient->GetCursorKind();
    if (cursor != kNormal && cursor != kBlocked)
        self.BeginWalk();
    switch (cursor)
    {
        case kGroundObject: pclClient->GetBattleGround()->BeginAcquire({ under.TileX, under.TileY }); break;
        case kObject: // who reaches a gate goes through
        case kWalk:
            if (AskToRush(self, OrderKind::Move, under))
                break;
            pclClient->GetOrderManager()->ReserveOrder(OrderKind::Move, under.TileX, under.TileY, {});
            if (auto* const shown = dynamic_cast<cltMapClient*>(&map))
                shown->GetMoveMark().Show(under.TileX, under.TileY);
            break;
        case kAttack:
            if (!AskToRush(self, OrderKind::Attack, under))
                pclClient->GetOrderManager()->ReserveOrder(OrderKind::Attack, 0, 0, under.Character);
            break;
        case kCharacter: GoAndTalkTo(self, under.Character); break;
        default: break;
    }
}

// A right click that does not turn the view opens the menu of whoever it meets.
static void OpenPersonMenu(Point at)
{
    const Point corner{ at.x - 10, at.y - 40 };
    const CharSlot slot = pclClient->GetUnderMouse().Character;
    const cltCharClient* const other = slot != kOwnSlot ? pclClient->GetCharManager()->GetChar(slot) : nullptr;
    if (!other || pclClient->GetDUIManager()->IsCursorOverDialog())
        return;
    if (other->GetCharUnique().value > cltCharManager::kPlayers)
    {
        if (auto* const menu = pclClient->GetOrOpenDialog<CFRightMouseMonsterDlg>())
            menu->Open(slot, corner.x, corner.y, false);
    }
    else if (auto* const menu = pclClient->GetOrOpenDialog<CFRightMouseMenuDlg>())
        menu->OpenForChar(slot, other->GetCharUnique(), corner.x, corner.y, other->GetShopOpen());
}

static void WatchRightClick(const MouseInputRecord* event, Point mouse)
{
    static std::optional<Point> pressed;
    constexpr int32_t kRightButton = 2, kRightDrag = 1, tremble = 4;
    const NDInput* const input = pclClient->GetInput();
    if (event && event->kind == kRightButton)
        pressed = Point{ event->x, event->y };
    if (!pressed || (input && input->IsDragging(kRightDrag)))
        return;
    if (std::abs(mouse.x - pressed->x) <= tremble && std::abs(mouse.y - pressed->y) <= tremble)
        OpenPersonMenu(mouse);
    pressed.reset();
}

// Windows that leave nothing to do beside them.
static bool IsHeldByDialog()
{
    return IsDialogShown(CFPandoraBoxDlg::kId) || IsDialogShown(CFLOABanPickDlg::kId) ||
           (IsDialogShown(CFNotifyMsgDlg::kId) && pclClient->GetDialog<CFNotifyMsgDlg>()->IsLoading());
}

// Nobody runs on while the keys are not his.
static void ReleaseMoveKeys(cltCharClient* self)
{
    if (self)
        self->SetMoveBits(0);
    const cltHousingCharManager* const people = self && self->GetInHouse() ? pclClient->GetHousingChars() : nullptr;
    if (people && people->GetOwnChar())
        people->GetOwnChar()->Rush(0);
}

void cltClient::CheckInputOperation()
{
    PROFILE("cltClient::CheckInputOperation");
    SetInputLocked(IsHeldByDialog());
    cltCharClient* self = FindOwnChar();
    cltMapCommon* map = GetMapManager()->GetCurrentMap();
    const bool cameraPlays = GetCameraWork() && GetCameraWork()->GetFlags() & NCameraworkManager::kDropMessages;
    const bool playsMatch =
        GetEventTournaments() && GetEventTournaments()->AnyEventHasFlag(cltEventTournamentManager::kNoMovement);
    if (!self || !map || IsInputLocked() || cameraPlays || playsMatch)
    {
        ReleaseMoveKeys(self);
        return MouseQueue().Clear();
    }

    MouseInputRecord event;
    const bool hasEvent = MouseQueue().Pop(event);
    if (self->GetInHouse())
        return HouseInputOperation(hasEvent ? &event : nullptr, mousePos);
    if (self->GetBattleRoomIndex() >= 0)
        return GetBattleManager()->MouseOperation(event);
    if (self->GetBattlefieldIndex() >= 0)
        return GetBattleField()->MouseOperation(event);
    GetUnderMouseObject()->GetUnderMouseObject(map, mousePos.x, mousePos.y);
    GetMouseMode();

    constexpr int32_t kLeftButton = 1;
    if (hasEvent && event.kind == kLeftButton)
        ActOnClick(*self, *map);
    WatchRightClick(hasEvent ? &event : nullptr, mousePos);
    StepWayToTalk(*self);
    MoveByKeys(*self);
}

// Who walks sees where he goes: the camera swings behind him. While the player turns the view himself, the character
// goes where he looks.
static void AlignViewWithWalk(cltCharClient& self)
{
    constexpr float kSwing = 0.004f; // of the angle, in a millisecond
    constexpr int32_t kRightButton = 1;
    NWorldManager* const world = GetCurrentWorldManager();
    const NDInput* const input = pclClient->GetInput();
    if (!world || !input)
        return;
    constexpr float pi = std::numbers::pi_v<float>;
    NBaseCamera& camera = *world->GetCamera();
    const float away = std::remainder(self.GetYaw() + pi - camera.GetYaw(), 2 * pi);
    if (input->IsDragging(kRightButton))
        self.AddYaw(-away);
    else
        camera.Rotate(NBaseCamera::kYaw, away * std::min(1.0f, kSwing * float(pclClient->GetFrameTime())));
}

// Walking by hand while the hero finds his way alone: which of the two is meant?
void cltClient::ShowAutoMoveNotice()
{
    constexpr int32_t stopWalking = 2;
    const cltCharClient* const self = FindOwnChar();
    if (!self || !self->IsAutoMoving())
        return;
    MsgBoxInfo question;
    question.Set(nullptr, GetText_MessageBox(30), GetText_MessageBox(24), MsgBoxInfo::kYesNo, 0);
    ShowMsgBox(&question, nullptr, 0, stopWalking);
}

void cltClient::MoveByKeys(cltCharClient& self)
{
    constexpr int32_t kTurnLeft = 4, kTurnRight = 64;
    const bool free = !self.IsInBattle() && !IsKeyDown(platform::kKeyLeftAlt);
    const auto isHeld = [&](int32_t first, int32_t second) { return free && (IsKeyDown(first) || IsKeyDown(second)); };

    const float yawBefore = self.GetYaw();
    if (isHeld(platform::kKeyA, platform::kKeyLeft))
        self.TurnByKey(kTurnLeft);
    if (isHeld(platform::kKeyD, platform::kKeyRight))
        self.TurnByKey(kTurnRight);
    if (NWorldManager* world = GetCurrentWorldManager(); world && self.GetYaw() != yawBefore)
        world->GetCamera()->Rotate(NBaseCamera::kYaw, self.GetYaw() - yawBefore); // it stays behind the character

    uint32_t bits = 0;
    for (const MoveKey& key : kMoveKeys)
        if (isHeld(key.keys[0], key.keys[1]))
            bits |= key.bit;
    constexpr uint32_t kForward = 0x10;
    if (free && GetInput() && GetInput()->AreBothButtonsHeld() && !GetDUIManager()->IsCursorOverDialog())
        bits |= kForward;
    if (self.GetYaw() != yawBefore)
        TellHeading(self, bits);
    if (bits && self.IsAutoMoving())
    {
        if (!(lastMoveKeys & bits)) // asked once a key, not as long as it is held
            ShowAutoMoveNotice();
        lastMoveKeys = bits;
        return;
    }
    lastMoveKeys = bits;
    self.SetMoveBits(bits);
    if (bits)
        AlignViewWithWalk(self);
}

// Monsters, and players where they may fight each other. With Shift friends are safe from a hasty click.
static bool IsToAttack(const cltCharClient& other)
{
    if (other.HasFlag64Pair(KindFlag::MONSTER))
        return true;
    cltCharClient* const self = FindOwnChar();
    const bool spares = pclClient->IsKeyDown(platform::kKeyLeftShift) && pclClient->GetFriendList() &&
                        pclClient->GetFriendList()->FindByName(other.GetName());
    return self && !spares && self->CanAttackTarget(other.GetSlot());
}

void ShowCursorKind()
{
    const int32_t kind = pclClient->GetCursorKind();
    const bool turns = pclClient->GetInput() && pclClient->GetInput()->IsTurningView();
    if (pclClient->GetCursor()) // while the view is turned there is none; it comes back where it was
        pclClient->GetCursor()->RequestShape(turns             ? int32_t(kCursorHidden)
                                             : kind == kNormal ? int32_t(kCursorNormal)
                                                               : kind);
}

// What a click would do decides the pointer's shape.
int32_t cltClient::GetMouseMode()
{
    PROFILE("cltClient::GetMouseMode");
    const cltMapCommon* map = GetMapManager()->GetCurrentMap();
    const cltUnderMouseObject& under = GetUnderMouse();
    if (!map || !map->IsInMap(under.TileX, under.TileY))
        return 0;
    const cltBattleGroundManagerClient* const grounds = GetBattleGround();
    int32_t cursor = kWalk;
    if (GetDUIManager()->IsCursorOverDialog())
        cursor = kNormal;
    else if (const cltCharClient* const other = under.Character ? GetCharManager()->GetChar(under.Character) : nullptr)
        cursor = IsToAttack(*other) ? kAttack : kCharacter;
    else if (grounds && grounds->CanPickObjectOnTile({ under.TileX, under.TileY }))
        cursor = kGroundObject;
    else if (under.GateIndex)
        cursor = kObject;
    else if (cltMapCommon::IsBlockedCell(under.TileX, under.TileY, map->GetMapIndex(), true))
        cursor = kBlocked;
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
    world->GetCamera()->SetTarget(self->GetWorldPos());
    FadeBefore(*world->GetCamera(), *world->GetChars(), self->GetChar3DKey());
}
