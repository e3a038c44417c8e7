/*
 * Turns one frame of keyboard and mouse state into camera turns, hot key actions and commands for
 * the own character. ProcessInput updates both devices first; the keyboard step then picks one key
 * group by the held modifiers, and the mouse step tracks the buttons before it turns the camera.
 * The dragging marks are only read here, while bothButtons and bothSince last from frame to frame
 * and time the run command.
 */
#include "present/NDInput.h"

#include "base/NProfiler.h"
#include "dialogs/pvp/CFGfTeam.h"
#include "engine/render/RenderSwitches.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/BFFireMap.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/CharCommand.h"
#include "game/char/GameMaster.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "platform/Window.h"
#include "present/NCameraworkManager.h"
#include "present/cltCursor.h"
#include "present/cltTextMotion.h"
#include "ui/cltDUIManager.h"

#include <numbers>

using namespace platform;

namespace
{
    constexpr uint16_t kBattlefieldCommand = 3487;
    constexpr int32_t kCameraTurnedQuest = 65;
    constexpr int8_t kRunCommand = 28, kStraightCommand = 29; // both buttons held; and dragged
    constexpr uint32_t kRunEveryMs = 5000;

    // Flags of NCameraworkManager by which the buttons steer the view.
    struct ButtonFlags
    {
        // released is set when a drag ends; waiting lasts until the button is seen up, and is then
        // exchanged for done.
        int32_t released, waiting, done;
    };
    constexpr ButtonFlags kLeftFlags = { 0x2000, 0x200000, 0x800000 }, kRightFlags = { 0x4000, 0x400000, 0x1000000 };

    // Null while the own slot is unused; MouseStep then does nothing.
    cltCharClient* OwnCharacter()
    {
        auto& chars = pclClient->GetCharManager();
        return chars.IsCharSlotUsed(kOwnSlot) ? chars.GetUserChar(kOwnSlot) : nullptr;
    }

    NCameraController* WorldCamera()
    {
        auto* world = GetCurrentWorldManager();
        return world ? &world->GetCamera() : nullptr;
    }

    void Queue(cltCharClient& character, int8_t type) { character.QueueCommand({ .type = type, .size = 4 }); }
}

bool NDInput::IsTypingText() const { return pclClient->GetDUIManager().IsTextInputActive(); }

void NDInput::ProcessInput()
{
    PROFILE("NDInput::ProcessInput");
    keys.Update();
    mouse.Update();
    KeyboardStep();
    MouseStep();
}

// --- Keyboard --------------------------------------------------------------------------------------------------------

// The held modifiers choose the group, exactly: Control and Shift together are none.
void NDInput::KeyboardStep()
{
    // These marks hold for one frame only, so they are cleared before a key group may set them.
    ctrlHeld = shiftHeld = false;
    altHandled = false;
    switch (keys.Modifiers())
    {
        case 0: ArrowKeys(); break;
        case kLeftControl: ControlArrowKeys(); break;
        case kLeftAlt: LeftAltKeys(OwnCharacter()); break;
        case kRightAlt:
            if (IsGameMaster(OwnCharacter()))
                RightAltKeys();
            break;
        case kLeftShift: shiftHeld = true; break;
    }
}

void NDInput::ArrowKeys()
{
    if (keys.WasPressed(kKeyEnter) || keys.WasPressed(kKeyEscape))
        return;
    const auto* own = OwnCharacter();
    // Plain arrows turn the camera only in a battle, on a battlefield or in developer view;
    // ControlArrowKeys does not ask for this.
    const bool inBattle = (own && own->GetBattlefieldIndex() >= 0) || pclClient->GetBattleManager().IsRunning();
    if (!pclClient->GetDUIManager().CanGameUseKeyboard() || !(inBattle || pclClient->IsDeveloperView()) ||
        pclClient->IsInputLocked())
        return;
    static constexpr struct
    {
        Key key;
        CameraKeyBits bit;
    } arrows[] = {
        { kKeyRight, kCameraRight },
        { kKeyLeft, kCameraLeft },
        { kKeyDown, kCameraDown },
        { kKeyUp, kCameraUp },
    };
    // Every held arrow adds its bit, so Right and Up work together, whereas ControlArrowKeys stops
    // at the first.
    for (const auto [key, bit] : arrows)
        if (keys.IsDown(key))
            pclClient->AddCameraKeys(bit);
}

void NDInput::ControlArrowKeys()
{
    static constexpr struct
    {
        Key key;
        CameraKeyBits bit;
    } arrows[] = {
        { kKeyRight, kCameraRight },
        { kKeyLeft, kCameraLeft },
        { kKeyDown, kCameraDown },
        { kKeyUp, kCameraUp },
    };
    // A right drag turns the camera itself, so the arrows are ignored meanwhile except in
    // developer view.
    const bool free =
        !pclClient->IsInputLocked() && !IsTypingText() && (!dragging[kRight] || pclClient->IsDeveloperView());
    for (const auto [key, bit] : arrows)
        if (free && keys.IsDown(key))
        {
            // Table order decides, Right before Up. The return leaves ctrlHeld false, so a frame
            // that turns the camera does not count as Control held.
            pclClient->AddCameraKeys(kCameraTurning | bit);
            return;
        }
    // Control does not count as held in the frame in which P goes down.
    ctrlHeld = !keys.WasPressed(kKeyP);
}

void NDInput::BattlefieldKeys(cltCharClient& own)
{
    if (keys.WasPressed(kKeyRightBracket))
        own.SendMsg(cltMsg(kBattlefieldCommand, 4));
    cltBattleFieldManagerClient& battlefield = pclClient->GetBattleField();
    if (keys.WasPressed(kKeyF1))
    {
        const bool on = !GetOutlineGlowEnabled();
        SetOutlineGlowEnabled(on);
        // Switching the glow off also takes it from the teams; switching it on leaves the team
        // glow as it is.
        if (!on)
            FieldFighters().SetTeamGlow(false);
        pclClient->GetTextMotion().SetLineforText(on ? u"OutGlow On" : u"OutGlow Off", kLineWhite);
        FieldRoom().GetFires().Clear();
    }
    if (keys.WasPressed(kKeyF3))
        battlefield.RequestFireTest();
}

void NDInput::LeftAltKeys(cltCharClient* own)
{
    // Acts when F4 is let go, and returns before altHandled is set.
    if (keys.WasReleased(kKeyF4))
    {
        if (window)
            window->Post({ .id = WM_CLOSE });
        return;
    }
    if (IsGameMaster(own))
    {
        if (own->GetBattlefieldIndex() >= 0)
            BattlefieldKeys(*own);
        if (keys.WasPressed(kKeyPadMinus))
        {
            if (own->GetBattleRoomIndex() < 0)
                ShowDialog<CFGfTeam>();
            return;
        }
        if (keys.WasPressed(kKeyPad9))
        {
            constexpr float kStep = 10, kDegrees = 180 / std::numbers::pi_v<float>;
            // The field of view is read in radians and set in degrees: 0.785 becomes 45, and the
            // step makes it 55.
            if (auto* camera = WorldCamera())
                camera->SetFovDegrees(camera->GetFieldOfView() * kDegrees + kStep);
            return;
        }
    }
    // Reached unless one of the keys above returned. The battlefield keys do not return, so
    // altHandled is set after them too.
    altHandled = true;
}

// --- Mouse -----------------------------------------------------------------------------------------------------------

void NDInput::MouseStep()
{
    auto* own = OwnCharacter();
    auto* camera = turnsCamera ? WorldCamera() : nullptr;
    if (!own)
        return;

    const uint32_t world = GetCurrentWorldIndex();
    // Outside the field world a middle drag takes the whole frame: it returns even without a
    // camera, and the other buttons are not tracked.
    if (world != kFieldWorld && dragging[kMiddle])
    {
        const float degrees = world == kBattlefieldWorld ? 0.3f : 0.5f;
        // At 0.5 degrees a pixel, 100 pixels turn the camera by 50 degrees; on the battlefield by
        // 30.
        const float perPixel = degrees * std::numbers::pi_v<float> / 180;
        if (camera && !own->GetCameraLock())
        {
            camera->Rotate(2, -float(mouse.MovedX()) * perPixel);
            camera->Rotate(1, float(mouse.MovedY()) * perPixel);
        }
        return;
    }
    // Must run before TurnByDrag, which reads the bothButtons set here.
    TrackButtons(*own);
    TurnByDrag(*own);
}

void NDInput::TrackButtons(cltCharClient& own)
{
    auto& work = pclClient->GetCameraWork();
    const bool locked = work.GetFlags() & NCameraworkManager::kCameraLocked;
    const bool both = mouse.IsDown(kLeft) && mouse.IsDown(kRight);
    const bool ended = !both && !locked && own.GetBattleRoomIndex() < 0 && bothButtons;
    // Both buttons get the flag although one may still be down; that one keeps it and gets done
    // only after it is let go.
    if (ended)
        work.SetFlags(kLeftFlags.waiting | kRightFlags.waiting);

    for (const int32_t button : { kRight, kLeft })
    {
        if (mouse.IsDown(button))
            continue;
        const auto& flags = button == kLeft ? kLeftFlags : kRightFlags;
        if (ended || (mouse.WasReleased(button) && dragging[button]))
            work.SetFlags(flags.released);
        if (work.GetFlags() & flags.waiting)
        {
            work.SetFlags(flags.done);
            work.ClearFlags(flags.waiting);
        }
        if (auto& cursor = pclClient->GetCursor(); cursor.GetRequestedShape() == kCursorHidden)
            cursor.RequestShape(kCursorNormal);
    }

    const uint32_t now = pclClient->GetClock();
    // The first frame with both buttons only starts the time. Pressed at 1000, the first run
    // command is queued at 6000 or later, and the next at least 5000 ms after that.
    if (both && (!bothButtons || now - bothSince >= kRunEveryMs))
    {
        if (bothButtons)
            Queue(own, kRunCommand);
        bothSince = now;
    }
    // While the camera is locked, letting go does not clear bothButtons, so the end is still
    // noticed in the first unlocked frame.
    if (both || !locked)
        bothButtons = both;
}

void NDInput::TurnByDrag(cltCharClient& own)
{
    const Point moved = GetMouseDelta();
    if (!(dragging[kLeft] || dragging[kRight]) || moved == Point() || pclClient->IsInputLocked())
        return;
    constexpr float kTurn = 6 * 0.7f; // radians for a whole screen
    // The fallback sizes keep the divisions below from dividing by zero.
    const auto width = float(pclClient->GetScreenWidth() > 0 ? pclClient->GetScreenWidth() : 1024);
    const auto height = float(pclClient->GetScreenHeight() > 0 ? pclClient->GetScreenHeight() : 768);
    if (auto* camera = turnsCamera ? WorldCamera() : nullptr)
    {
        // The turn goes by the share of the screen: 256 of 1024 pixels give 0.25 * 4.2 = 1.05
        // radians, about 60 degrees.
        camera->Rotate(2, float(moved.x) / width * kTurn);
        camera->Rotate(1, float(moved.y) / height * kTurn);
    }
    // Dragging with both buttons queues the straight command instead of the quest report; a left
    // drag alone does neither.
    if (dragging[kLeft] && dragging[kRight] && bothButtons)
        Queue(own, kStraightCommand);
    else if (dragging[kRight] && !own.GetCameraLock())
        own.ReportQuestCondition(kCameraTurnedQuest, 0, 0);
}
