/*
 * Checks that a yes-or-no question drawn in the game's own window takes its answer from the
 * keyboard and disturbs neither the picture nor the waiting messages.
 */
#include "platform/Prompt.h"
#include "tests/platform/GraphicsFixture.h"
#include "tests/platform/SdlInput.h"

using namespace platform;

using PromptBoxTest = GraphicsTest;

TEST_F(PromptBoxTest, IsAnsweredInsideTheWindowAndLeavesThePicture)
{
    window->Show();
    for (WindowMessage message; window->NextMessage(message);)
        ;
    gpu::SetTarget(nullptr);
    gpu::Clear(gpu::kClearColor, 0xFF306090);

    window->Post({ .id = WM_USER + 1 });
    // The keys are queued beforehand because AskYesNo returns only once it has an answer. Escape
    // comes first and must be passed over, so that Y answers.
    PressKey(SDL_SCANCODE_ESCAPE, SDLK_ESCAPE);
    PressKey(SDL_SCANCODE_Y, SDLK_y);
    EXPECT_TRUE(AskYesNo(u"Save", u"As a table? Else it is saved in the other form.")) << "Escape is no answer";
    PressKey(SDL_SCANCODE_N, SDLK_n);
    EXPECT_FALSE(AskYesNo(u"Leave", u"Leave the village without saving?\n저장하지 않고 나가시겠습니까?"));
    PressKey(SDL_SCANCODE_RETURN, SDLK_RETURN);
    EXPECT_TRUE(AskYesNo(u"Leave", u"Leave?"));
    EXPECT_EQ(gpu::ReadTarget(gpu::MainTarget()).At(320, 240), 0xFF306090u);

    WindowMessage message;
    bool kept = false;
    // Reads the queue to its end, since other messages may surround the posted one.
    while (window->NextMessage(message))
        kept |= message.id == WM_USER + 1;
    EXPECT_TRUE(kept);
    window->Hide();
}
