/*
 * Checks how SDL events become messages in the manner of Windows, and how Keys and Mouse turn them
 * into a state per frame. Tests push events with the helpers of SdlInput.h, and reading the
 * window's queue translates them. Order matters: input comes before posted messages and timers
 * come last. Keys and Mouse learn of input while messages are read, but show it only after Update.
 */
#include "platform/Window.h"

#include "platform/Keys.h"
#include "tests/platform/SdlInput.h"

#include <gtest/gtest.h>

using namespace platform;

namespace
{
    struct WindowTest : testing::Test
    {
        std::unique_ptr<Window> window = Window::Create(u"tests", { 320, 200 });

        // Creating the window leaves messages of its own, which would upset the counts in the
        // tests.
        WindowTest()
        {
            for (WindowMessage message; window->NextMessage(message);)
                ;
        }

        // Stops at the first timer message and drops it. Since timers come last, the input and
        // posted messages waiting before it have been collected by then.
        std::vector<WindowMessage> Messages()
        {
            std::vector<WindowMessage> all;
            for (WindowMessage message; window->NextMessage(message) && message.id != WM_TIMER;)
                all.push_back(message);
            return all;
        }

        std::vector<uint32_t> Ids()
        {
            std::vector<uint32_t> ids;
            for (const auto& message : Messages())
                ids.push_back(message.id);
            return ids;
        }
    };
    using Ids = std::vector<uint32_t>;
}

TEST_F(WindowTest, KeysComeAsKeysAndControlCharacters)
{
    PressKey(SDL_SCANCODE_RETURN, SDLK_RETURN);
    auto messages = Messages();
    ASSERT_EQ(messages.size(), 3u);
    EXPECT_EQ(messages[0].id, WM_KEYDOWN);
    EXPECT_EQ(messages[0].code, VK_RETURN);
    EXPECT_EQ(messages[1].id, WM_CHAR);
    EXPECT_EQ(messages[1].code, 13u);
    EXPECT_EQ(messages[2].id, WM_KEYUP);

    KeyDown(SDL_SCANCODE_LCTRL, SDLK_LCTRL);
    KeyDown(SDL_SCANCODE_C, SDLK_c);
    messages = Messages();
    // Control down, C down and a character: with Control held, C gives 3, its place in the
    // alphabet.
    ASSERT_EQ(messages.size(), 3u);
    EXPECT_TRUE(messages[1].control);
    EXPECT_EQ(messages[1].code, uint32_t('C'));
    EXPECT_EQ(messages[2].code, 3u);
    KeyUp(SDL_SCANCODE_C, SDLK_c);
    KeyUp(SDL_SCANCODE_LCTRL, SDLK_LCTRL);
    // Clears the two releases away before the next check.
    Messages();

    TypeText("한a");
    messages = Messages();
    ASSERT_EQ(messages.size(), 2u);
    EXPECT_EQ(messages[0].code, uint32_t(u'한'));

    // A Russian keyboard says "ц" where W is.
    PressKey(SDL_SCANCODE_W, 0x446);
    // The meaning is no Latin letter, so the place on the keyboard decides the code; in the next
    // case the meaning is one and decides itself.
    EXPECT_EQ(Messages()[0].code, uint32_t('W'));
    // A French one has M beside L.
    PressKey(SDL_SCANCODE_SEMICOLON, SDLK_m);
    EXPECT_EQ(Messages()[0].code, uint32_t('M'));
    // Without NumLock the keypad moves.
    PressKey(SDL_SCANCODE_KP_7, SDLK_KP_7);
    EXPECT_EQ(Messages()[0].code, uint32_t(VK_HOME));
}

TEST_F(WindowTest, SecondPressOfAPairIsADoubleClick)
{
    for (const uint8_t clicks : { 1, 2, 3 })
        ClickMouse(10, 20, SDL_BUTTON_LEFT, clicks);
    // The third press starts a new pair. Inside the fixture Ids names the method, so the type
    // needs ::, and the outer parentheses keep the macro from splitting the list at its commas.
    EXPECT_EQ(
        Ids(), (::Ids{ WM_LBUTTONDOWN, WM_LBUTTONUP, WM_LBUTTONDBLCLK, WM_LBUTTONUP, WM_LBUTTONDOWN, WM_LBUTTONUP }));
    EXPECT_EQ(window->PointerPosition(), (Point{ 10, 20 }));
    ClickMouse(10, 20, SDL_BUTTON_RIGHT, 1);
    EXPECT_EQ(Ids(), (::Ids{ WM_RBUTTONDOWN, WM_RBUTTONUP }));
}

TEST_F(WindowTest, MovesMergeAndPostedMessagesFollow)
{
    for (int32_t x = 0; x < 10; x++)
        MoveMouse(x, 5);
    window->Post({ .id = WM_USER + 100, .first = 7, .second = 9 });
    const auto messages = Messages();
    ASSERT_EQ(messages.size(), 2u);
    // Ten moves in a row leave one message with the last position; the posted one follows it.
    EXPECT_EQ(messages[0].point, (Point{ 9, 5 }));
    EXPECT_EQ(messages[1].second, 9u);
}

TEST_F(WindowTest, AHeldKeyWaitsOnceForASlowPicture)
{
    const auto hold = [](SDL_Scancode place, SDL_Keycode meaning, const char* text)
    {
        for (int i = 0; i < 20; i++)
        {
            // The first press is real and the 19 others are repeats, all queued before a message
            // is read, as during a slow frame.
            SendKey(SDL_KEYDOWN, place, meaning, i > 0);
            if (text)
                TypeText(text);
        }
        KeyUp(place, meaning);
    };
    hold(SDL_SCANCODE_BACKSPACE, SDLK_BACKSPACE, nullptr);
    // The repeats shrink to one key with its character. Backspace makes its character from the
    // key, the letter below gets it from the text event; the l typed after the release must not be
    // swallowed with the repeats.
    EXPECT_EQ(Ids(), (::Ids{ WM_KEYDOWN, WM_CHAR, WM_KEYDOWN, WM_CHAR, WM_KEYUP }));
    hold(SDL_SCANCODE_L, SDLK_l, "l");
    TypeText("l"); // a letter of its own
    EXPECT_EQ(Ids(), (::Ids{ WM_KEYDOWN, WM_CHAR, WM_KEYDOWN, WM_CHAR, WM_KEYUP, WM_CHAR }));
}

TEST_F(WindowTest, LosingTheFrontEndsTheCapture)
{
    window->CaptureMouse(true);
    EXPECT_TRUE(window->HasMouseCapture());
    SendWindowEvent(SDL_WINDOWEVENT_FOCUS_LOST);
    // The end of the capture is told before the loss of the front.
    EXPECT_EQ(Ids(), (::Ids{ WM_CAPTURECHANGED, WM_ACTIVATEAPP }));
    EXPECT_FALSE(window->HasMouseCapture());
}

TEST_F(WindowTest, KeysStandStillForAFrame)
{
    Keys keys;
    // Clears what earlier tests may have left held.
    keys.ReleaseAll();
    KeyDown(SDL_SCANCODE_UP, SDLK_UP);
    KeyDown(SDL_SCANCODE_RALT, SDLK_RALT);
    PressKey(SDL_SCANCODE_F4, SDLK_F4); // shorter than a frame
    Messages();
    // The messages have been read, but the state stands still until Update.
    EXPECT_FALSE(keys.IsDown(kKeyUp));
    keys.Update();
    EXPECT_TRUE(keys.WasPressed(kKeyUp));
    // F4 went down and up between two updates. It still counts as pressed in one frame and as
    // released in the next, so a short tap is not lost.
    EXPECT_TRUE(keys.WasPressed(kKeyF4));
    EXPECT_EQ(keys.Modifiers(), uint32_t(kRightAlt));
    keys.Update();
    EXPECT_TRUE(keys.IsDown(kKeyUp));
    EXPECT_FALSE(keys.WasPressed(kKeyUp));
    EXPECT_TRUE(keys.WasReleased(kKeyF4));
    keys.ReleaseAll();
    KeyUp(SDL_SCANCODE_RALT, SDLK_RALT);
    KeyUp(SDL_SCANCODE_UP, SDLK_UP);
    Messages();
    keys.Update();
    EXPECT_FALSE(keys.IsDown(kKeyUp));
    EXPECT_EQ(keys.Modifiers(), 0u);

    Mouse mouse;
    mouse.ReleaseAll();
    mouse.Update();
    MoveMouse(50, 50, 3, -2);
    MoveMouse(53, 48, 4, 1);
    TurnWheel(-2);
    ClickMouse(53, 48, SDL_BUTTON_RIGHT, 1);
    Messages();
    mouse.Update();
    // Distances add up over the frame: 3 + 4 = 7 across and -2 + 1 = -1 down. A wheel step counts
    // 120, so -2 gives -240.
    EXPECT_EQ(mouse.MovedX(), 7);
    EXPECT_EQ(mouse.MovedY(), -1);
    EXPECT_EQ(mouse.Wheel(), -240);
    EXPECT_TRUE(mouse.WasPressed(1));
    mouse.Update();
    EXPECT_TRUE(mouse.WasReleased(1));
    // The sums start again from 0 with the next update.
    EXPECT_EQ(mouse.MovedX(), 0);
}

TEST_F(WindowTest, TimersComeLast)
{
    window->SetTimer(3, 1);
    // Lets the timer fall due first, so that the posted message really has to overtake it.
    window->WaitForMessage(50);
    window->Post({ .id = WM_USER });
    WindowMessage message;
    ASSERT_TRUE(window->NextMessage(message));
    EXPECT_EQ(message.id, WM_USER);
    bool rang = false;
    // Bounded, so a timer that does not ring fails the test instead of hanging it.
    for (int i = 0; i < 100 && !rang; i++)
    {
        window->WaitForMessage(50);
        rang = window->NextMessage(message);
    }
    ASSERT_TRUE(rang);
    EXPECT_EQ(message.id, WM_TIMER);
    EXPECT_EQ(message.code, 3u);
    // An interval of 0 ends the timer, and no ring may be left over from it.
    window->SetTimer(3, 0);
    EXPECT_FALSE(window->NextMessage(message));
}
