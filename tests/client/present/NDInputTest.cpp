/*
 * Checks how NDInput turns held keys into camera keys and modifier states, and how
 * NCameraworkManager steps through its states. Key events have no effect until Frame has taken the
 * window's messages and processed the input. Camera keys are then taken from the client, modifiers
 * asked from the input itself.
 */
#include "present/NDInput.h"

#include "platform/Window.h"
#include "present/NCameraworkManager.h"
#include "tests/TestClient.h"
#include "tests/platform/SdlInput.h"

#include <gtest/gtest.h>

using namespace platform;

namespace
{
    struct NDInputTest : testing::Test
    {
        TestClient client;
        std::unique_ptr<Window> window = Window::Create(u"tests", { 640, 480 });
        // Stands after the window because it is made with its pointer. Members are built in this
        // order and destroyed in reverse.
        NDInput input{ window.get() };

        NDInputTest()
        {
            Frame();
            // Keys held at the end of one test must not count as pressed in the next, so they are
            // released at both ends.
            input.ReleaseAllKeys();
        }
        ~NDInputTest() override { input.ReleaseAllKeys(); }

        bool Frame() // true: the window is asked to close
        {
            bool closes = false;
            // Empties the queue before the input is processed once. The result is gathered with |=
            // so that messages after WM_CLOSE do not wipe it out.
            for (WindowMessage message; window->NextMessage(message);)
                closes |= message.id == WM_CLOSE;
            input.ProcessInput();
            return closes;
        }
    };
}

TEST_F(NDInputTest, ExactModifiersChooseTheGroup)
{
    KeyDown(SDL_SCANCODE_LEFT, SDLK_LEFT);
    Frame();
    EXPECT_EQ(client.TakeCameraKeys(), 0); // arrows turn the view only in battles
    client.SetDeveloperView(true);
    KeyDown(SDL_SCANCODE_UP, SDLK_UP);
    Frame();
    // Left was pressed frames ago and is still reported, since held keys count and not fresh
    // presses.
    EXPECT_EQ(client.TakeCameraKeys(), kCameraLeft | kCameraUp);
    client.SetDeveloperView(false);

    KeyDown(SDL_SCANCODE_LCTRL, SDLK_LCTRL);
    Frame();
    EXPECT_EQ(client.TakeCameraKeys(), kCameraTurning | kCameraLeft);
    EXPECT_FALSE(input.IsCtrlHeld());
    KeyDown(SDL_SCANCODE_LSHIFT, SDLK_LSHIFT);
    Frame();
    // Ctrl with Shift is a different combination from Ctrl alone, so the arrows that are still
    // held give nothing.
    EXPECT_EQ(client.TakeCameraKeys(), 0);
    EXPECT_FALSE(input.IsShiftHeld());
    KeyUp(SDL_SCANCODE_LEFT, SDLK_LEFT);
    KeyUp(SDL_SCANCODE_UP, SDLK_UP);
    KeyUp(SDL_SCANCODE_LSHIFT, SDLK_LSHIFT);
    Frame();
    // Ctrl has been down since its press, but counts as held now that the arrows and Shift are up.
    EXPECT_TRUE(input.IsCtrlHeld());
}

TEST_F(NDInputTest, AltF4ClosesWhenF4IsLetGo)
{
    KeyDown(SDL_SCANCODE_LALT, SDLK_LALT);
    KeyDown(SDL_SCANCODE_F4, SDLK_F4);
    Frame();
    EXPECT_FALSE(Frame());
    KeyUp(SDL_SCANCODE_F4, SDLK_F4);
    // Frame reads messages before it processes input, so a close that this processing asks for is
    // seen in the next Frame. That is why each check comes one frame later.
    Frame();
    EXPECT_TRUE(Frame());
}

TEST(NCameraworkManager, PassesThroughItsStates)
{
    const TestClient client;
    NCameraworkManager work;
    EXPECT_EQ(work.Action(), -1);
    work.Start(30, 0, 0);
    work.Start(7, 0, 0); // a path without a model
    EXPECT_EQ(work.GetState(), NCameraworkManager::kIdle);
    work.Start(1, 0, 0);
    work.SetHoldFrames(2);
    // Each Action returns the state it has reached: 1 twice, then 3, 4 and 0, and finally -1 as
    // before the first start.
    for (const int32_t state : { 1, 1, 3, 4, 0, -1 })
        EXPECT_EQ(work.Action(), state);

    work.SetFlags(0x100000);
    work.SetFlags(0x40);
    work.SetFlags(INT32_MIN);
    // Flags are neither merged nor replaced here: the first value stays until 0 clears it.
    EXPECT_EQ(work.GetFlags(), 0x100000);
    work.SetFlags(0);
    EXPECT_EQ(work.GetFlags(), 0);
    work.Start(5, 0, 0); // beside another
    EXPECT_EQ(work.Action(), NCameraworkManager::kIdle);
}
