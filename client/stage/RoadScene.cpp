// What the player sees and does on the road: walking, turning, choosing whom to talk to or to attack.
#include "client/Blossoms.h"
#include "client/CursorKind.h"
#include "client/stage/RightClick.h"
#include "client/stage/StageScene.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/menu/CFRightMouseMonsterDlg.h"
#include "dialogs/town/CFCityhallDesignDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltOrderManager.h"
#include "game/cltClient.h"
#include "game/world/cltMapClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/CharPlace.h"
#include "platform/Keys.h"
#include "present/MouseInputRecord.h"
#include "present/NDInput.h"
#include "present/_MoveMark.h"
#include "present/cltUnderMouseObject.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/cltDUIManager.h"

#include <cmath>
#include <cstdlib>
#include <numbers>

namespace
{
    // A new scene is made each time the player comes back to the road, so heldKeys starts at zero
    // then. The statics in TellHeading and OnMouse outlive the scene.
    class RoadScene : public StageScene
    {
    public:
        RoadScene() { ShowBlossoms(); } // on a battlefield they have ended

        void End() override { pclClient->GetEventTournaments().LeaveMatches(); }
        void ShowNames() override { pclClient->GetCharManager().UpdateNameVisibility(); }
        void OnMouse(cltCharClient& self, const MouseInputRecord* button) override;

    private:
        void MoveByKeys(cltCharClient& self);

        // The move bits of the frame before, kept so that MoveByKeys can tell a fresh key press
        // from a held one.
        uint32_t heldKeys = 0;
    };
    REGISTER_STAGE(RoadScene, Stage::Road);
}

// Where teams meet on a battleground the server leads who runs: it answers with the run itself.
static bool AskToRush(const cltCharClient& self, OrderKind order, const cltUnderMouseObject& under)
{
    constexpr int32_t teamGround = 3;
    // False means that nothing was sent and the caller has to reserve the order itself.
    if (!self.GetStatus().Test(cltCharStatus::Battleground) || self.GetBattlegroundInstance() != teamGround ||
        self.IsFallen())
        return false;
    // Over bare ground there is no character; an empty id goes out then and the tile alone says
    // where to.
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
    // One time for all calls, so headings go out at most once per pause however fast he turns.
    static uint32_t toldAt = 0;
    const uint32_t now = pclClient->GetClock();
    // Forward and back together count as no direction and tell nothing. The unsigned difference
    // stays right when the clock wraps: from 0xFFFFFF00 to 0x200 it is 768, which is more than the
    // pause.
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
    // While something is being placed, a click can only confirm the place; it never walks, talks
    // or attacks.
    if (const int32_t prop = pclClient->GetPlacingKind())
    {
        auto* const design = pclClient->GetDialog<CFCityhallDesignDlg>();
        // A click on a window belongs to that window, not to the ground beneath it.
        if (design && !pclClient->GetDUIManager().IsCursorOverDialog())
            design->ConfirmPlacement(prop);
        return;
    }
    const cltUnderMouseObject& under = pclClient->GetUnderMouse();
    const int32_t cursor = pclClient->GetCursorKind();
    // This comes before the switch, so it also happens for cursor kinds that have no case of their
    // own below.
    if (cursor != kCursorPlain && cursor != kCursorBlocked)
        self.BeginWalk();
    switch (cursor)
    {
        case kCursorGroundObject: pclClient->GetBattleGround().BeginAcquire({ under.TileX, under.TileY }); break;
        case kCursorObject: // who reaches a gate goes through
        case kCursorWalk:
            if (AskToRush(self, OrderKind::Move, under))
                break;
            // A move is given by its tile with an empty slot, an attack by its slot with tile 0,
            // 0.
            pclClient->GetOrderManager().ReserveOrder(OrderKind::Move, under.TileX, under.TileY, {});
            // The mark is shown only for a run ordered here; when the server was asked, the break
            // above has skipped it.
            if (auto* const shown = dynamic_cast<cltMapClient*>(&map))
                shown->GetMoveMark().Show(under.TileX, under.TileY);
            break;
        case kCursorAttack:
            if (!AskToRush(self, OrderKind::Attack, under))
                pclClient->GetOrderManager().ReserveOrder(OrderKind::Attack, 0, 0, under.Character);
            break;
        case kCursorCharacter: GoAndTalkTo(self, under.Character); break;
        default: break;
    }
}

// A right click that does not turn the view opens the menu of whoever it meets.
static void OpenPersonMenu(Point at)
{
    // The menu opens up and to the left of the pointer: a click at 300, 200 puts its corner at
    // 290, 160.
    const Point corner{ at.x - 10, at.y - 40 };
    const CharSlot slot = pclClient->GetUnderMouse().Character;
    // His own slot counts as nobody, so a right click on himself opens no menu.
    const cltCharClient* const other = slot != kOwnSlot ? pclClient->GetCharManager().GetChar(slot) : nullptr;
    if (!other || pclClient->GetDUIManager().IsCursorOverDialog())
        return;
    // The unique number decides, not the slot: above kPlayers it is the monster menu, up to and
    // including it the menu for players.
    if (other->GetCharUnique().value > cltCharManager::kPlayers)
    {
        if (auto* const menu = pclClient->GetOrOpenDialog<CFRightMouseMonsterDlg>())
            menu->Open(slot, corner.x, corner.y, false);
    }
    else if (auto* const menu = pclClient->GetOrOpenDialog<CFRightMouseMenuDlg>())
        menu->OpenForChar(slot, other->GetCharUnique(), corner.x, corner.y, other->GetShopOpen());
}

// Who walks sees where he goes: the camera swings behind him. While the player turns the view himself, the character
// goes where he looks.
static void AlignViewWithWalk(cltCharClient& self)
{
    // At 16 ms a frame the camera covers 0.064 of the remaining angle. From 250 ms on the share is
    // held at 1, so a slow frame brings it right behind him and not past.
    constexpr float kSwing = 0.004f; // of the angle, in a millisecond
    constexpr int32_t kRightButton = 1;
    NWorldManager* const world = GetCurrentWorldManager();
    if (!world)
        return;
    constexpr float pi = std::numbers::pi_v<float>;
    NBaseCamera& camera = world->GetCamera();
    // The camera is behind him when its yaw is his plus pi. The remainder keeps the difference
    // between -pi and pi, so that the turn takes the short way: with yaw 6.0 and the camera at 0,
    // 9.14 becomes 2.86.
    const float away = std::remainder(self.GetYaw() + pi - camera.GetYaw(), 2 * pi);
    // The same difference is closed from the other side: turning him by -away leaves the camera
    // where the player has put it.
    if (pclClient->GetInput().IsDragging(kRightButton))
        self.AddYaw(-away);
    else
        camera.Rotate(NBaseCamera::kYaw, away * std::min(1.0f, kSwing * float(pclClient->GetFrameTime())));
}

// Each row needs two keys, so Q and E, which have no second one, stand twice. TellHeading and
// MoveByKeys repeat the forward and back bits as constants of their own; change them together.
static constexpr struct
{
    int32_t keys[2];
    uint32_t bit;
} kMoveKeys[] = {
    { { platform::kKeyW, platform::kKeyUp }, 0x10 },
    { { platform::kKeyS, platform::kKeyDown }, 0x01 },
    { { platform::kKeyQ, platform::kKeyQ }, 0x04 },
    { { platform::kKeyE, platform::kKeyE }, 0x40 },
};

void RoadScene::MoveByKeys(cltCharClient& self)
{
    constexpr int32_t kTurnLeft = 4, kTurnRight = 64;
    // In battle or with Alt down every key counts as released. The bits then come out as 0, which
    // still reaches SetMoveBits below unless he is moving automatically.
    const bool free = !self.IsInBattle() && !pclClient->IsKeyDown(platform::kKeyLeftAlt);
    const auto isHeld = [&](int32_t first, int32_t second)
    { return free && (pclClient->IsKeyDown(first) || pclClient->IsKeyDown(second)); };

    // Kept to measure what the turn keys really did, since left and right may both be held.
    const float yawBefore = self.GetYaw();
    if (isHeld(platform::kKeyA, platform::kKeyLeft))
        self.TurnByKey(kTurnLeft);
    if (isHeld(platform::kKeyD, platform::kKeyRight))
        self.TurnByKey(kTurnRight);
    if (NWorldManager* world = GetCurrentWorldManager(); world && self.GetYaw() != yawBefore)
        world->GetCamera().Rotate(NBaseCamera::kYaw, self.GetYaw() - yawBefore); // it stays behind the character

    uint32_t bits = 0;
    for (const auto& key : kMoveKeys)
        if (isHeld(key.keys[0], key.keys[1]))
            bits |= key.bit;
    constexpr uint32_t kForward = 0x10;
    // Both mouse buttons together walk forward like W, except over a window.
    if (free && pclClient->GetInput().AreBothButtonsHeld() && !pclClient->GetDUIManager().IsCursorOverDialog())
        bits |= kForward;
    if (self.GetYaw() != yawBefore)
        TellHeading(self, bits);
    // Keys do not steer an automatic walk: this returns before SetMoveBits and the camera swing.
    if (bits && self.IsAutoMoving())
    {
        // With W held, the first frame compares 0 with 0x10 and shows the notice; the next finds
        // 0x10 in both and stays quiet. Adding Q to a held W shows nothing either, as one shared
        // bit is enough.
        if (!(heldKeys & bits)) // asked once a key, not as long as it is held
            pclClient->ShowAutoMoveNotice();
        // The return skips the assignment below, so without this one the notice would come again
        // every frame.
        heldKeys = bits;
        return;
    }
    heldKeys = bits;
    // Zero is passed on too, so that letting go of the keys reaches the character.
    self.SetMoveBits(bits);
    if (bits)
        AlignViewWithWalk(self);
}

// Runs each frame, with or without a button event. What lies under the pointer is found first,
// because both the left click and the person menu act on it.
void RoadScene::OnMouse(cltCharClient& self, const MouseInputRecord* button)
{
    cltMapCommon& map = *pclClient->GetMapManager().GetCurrentMap();
    const Point mouse = pclClient->GetMousePos();
    pclClient->GetUnderMouse().GetUnderMouseObject(&map, mouse.x, mouse.y);
    pclClient->GetMouseMode();
    if (button && button->kind == MouseInputRecord::kLeftPress)
        ActOnClick(self, map);
    static RightClick rightClick;
    // Called even without an event, since the end of a drag is noticed by asking the input and not
    // by a record.
    if (rightClick.Watch(button, mouse))
        OpenPersonMenu(mouse);
    StepWayToTalk(self);
    MoveByKeys(self);
}
