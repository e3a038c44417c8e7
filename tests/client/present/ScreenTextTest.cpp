/*
 * Checks what is laid over the scene and how the pointer behaves: text lines, pictures, the colour
 * ramp, queued mouse input and the cursor. Tests of the drawing use a recording canvas of 1280 by
 * 720 and a world clock that moves when Pass is called. Fading and expiry therefore show in the
 * recorded colours and calls, and the order of setting, passing and showing matters.
 */
#include "game/common/LineColour.h"
#include "platform/Canvas.h"
#include "platform/Window.h"
#include "present/CNScreenTexture.h"
#include "present/MouseInputQueue.h"
#include "present/NColorCorrection.h"
#include "present/NScreenTextureDraw.h"
#include "present/cltCursor.h"
#include "present/cltTextMotion.h"
#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

using platform::RecordingCanvas;

namespace
{
    struct ScreenTextTest : testing::Test
    {
        TestFolder folder;
        RecordingCanvas canvas{ { 1280, 720 } };
        ModelWorld world;

        ScreenTextTest() { platform::SetCanvas(&canvas); }
        // The platform keeps just a pointer to the canvas, so it is taken back before the member
        // is destroyed.
        ~ScreenTextTest() override { platform::SetCanvas(nullptr); }

        void Pass(uint32_t milliseconds) { world.SetClock(world.GetClock() + milliseconds); }

        // The picture is blank because the canvas records areas, not pixels; its size is all that
        // counts.
        void InstallPicture(std::u16string_view path, int32_t width, int32_t height)
        {
            const auto png = platform::EncodePng(platform::Image(width, height));
            folder.Install(path, { reinterpret_cast<const char*>(png.data()), png.size() });
        }
    };
}

TEST_F(ScreenTextTest, FiveLinesAreKeptWithoutTheirTags)
{
    cltTextMotion motion;
    motion.SetLineforText(u"first", kLineWhite);
    motion.SetLineforText(u"<C08>red</C><C09>blue</C>", kLineRed);
    // A line break splits the text into two lines, and the one at the end adds no empty third.
    // With the two before it that makes four.
    motion.SetLineforText(u"one\r\ntwo\r\n", kLineWhite);
    ASSERT_EQ(motion.GetLineCount(), 4);
    EXPECT_EQ(motion.GetLine(1), u"redblue");
    EXPECT_EQ(motion.GetLine(2), u"one");
    motion.SetLineforText(u"{E1} {F105} open", kLineWhite);
    // This is the sixth line, so the oldest goes and every index moves down by one. The sign in <3
    // begins no tag and stays in the text.
    motion.SetLineforText(u"<C08>I</C> <3 you", kLineWhite);
    ASSERT_EQ(motion.GetLineCount(), 5);
    EXPECT_EQ(motion.GetLine(0), u"redblue");
    EXPECT_EQ(motion.GetLine(4), u"I <3 you");

    motion.ShowLineforText();
    EXPECT_TRUE(canvas.HasText(u"{E1} {F105} open"));
    EXPECT_FALSE(canvas.HasText(u"first"));
    // A missing text is ignored and does not push out an older line.
    motion.SetLineforText(nullptr, kLineWhite);
    EXPECT_EQ(motion.GetLineCount(), 5);
}

TEST_F(ScreenTextTest, LinesFadeAndEnd)
{
    cltTextMotion motion;
    motion.SetLineforText(u"{E105}old", kLineRed); // an unknown emoticon shows nothing
    Pass(2500);
    motion.SetLineforText(u"new", kLineWhite);
    motion.ShowLineforText();
    motion.ShowNewestLine();
    ASSERT_EQ(canvas.Calls().size(), 2u);
    EXPECT_EQ(canvas.Calls()[0].text, u"old");
    // Half of the five seconds has passed, so the alpha is half of 255, which is 0x7F. The new
    // line is still at 0xFF.
    EXPECT_EQ(canvas.Calls()[0].color, 0x7FFF4242u);
    EXPECT_EQ(canvas.Calls()[1].color, 0xFFFFFFFFu);
    Pass(2500);
    canvas.Clear();
    motion.ShowLineforText();
    motion.ShowNewestLine();
    // The old line is now 5000 milliseconds old and gone, while the new one has reached half its
    // time.
    EXPECT_FALSE(canvas.HasText(u"old"));
    EXPECT_TRUE(canvas.HasText(u"new"));
    Pass(5000);
    motion.ShowLineforText();
    // Lines that are over are removed from the list, not merely left undrawn.
    EXPECT_EQ(motion.GetLineCount(), 0);

    // The guild fight's lines live on after they have faded, unseen.
    motion.SetLineStyle(5, 10'000);
    motion.SetLineforTextDirect(u"fight", kLineWhite);
    Pass(7000);
    // At 7000 of its 10,000 milliseconds the line is still drawn, but the top byte of its colour,
    // the alpha, has reached 0.
    canvas.Clear();
    motion.ShowGuildFightText();
    ASSERT_EQ(canvas.Calls().size(), 1u);
    EXPECT_EQ(canvas.Calls()[0].color >> 24, 0u);
}

// Drawn after the windows, so that the one that was clicked at does not hide what came of it.
TEST_F(ScreenTextTest, TheNewestLineWaitsForTheWindows)
{
    cltTextMotion motion;
    motion.SetLineforText(u"refused", kLineRed);
    motion.SetLineforText(u"You got bread", kLineWhite);
    motion.ShowLineforText();
    EXPECT_TRUE(canvas.HasText(u"refused"));
    EXPECT_FALSE(canvas.HasText(u"You got bread"));
    canvas.Clear();
    motion.ShowNewestLine();
    // One call proves that the older line is not drawn a second time here.
    EXPECT_EQ(canvas.Calls().size(), 1u);
    EXPECT_TRUE(canvas.HasText(u"You got bread"));
}

TEST_F(ScreenTextTest, PicturesAreScaledFadedAndTimed)
{
    InstallPicture(u"a.png", 1024, 105);
    NScreenTextureDraw pictures;
    pictures.SetupEntry(7, u"a.png");
    pictures.SetFirstLayer(7, true); // not shown yet: no effect
    pictures.ShowAt(7, true, 0, 663, 1, kScreenStill, false, false);
    pictures.DrawScreenTexture();
    ASSERT_EQ(canvas.Calls().size(), 1u);
    // Places are given for a screen of 1024 by 768 and scaled by 1.25 and 0.9375. The top 663
    // becomes 621.6, rounded to 622, and the bottom 768 becomes 720.
    EXPECT_EQ(canvas.Calls()[0].area, (RectF{ 0, 622, 1280, 720 }));

    pictures.ShowRect(7, true, 512, 0, 100, 100, 1, kScreenStill, true, true); // a second one, turned over
    canvas.Clear();
    pictures.DrawScreenTexture();
    ASSERT_EQ(canvas.Calls().size(), 2u);
    // Turning over swaps left and right: the picture starts at 512 * 1.25 = 640 and runs back by
    // 125 to 515. The height of 93.75 is rounded to 94.
    EXPECT_EQ(canvas.Calls()[1].area, (RectF{ 640, 0, 515, 94 }));
    pictures.ShowAt(7, false, 0, 0, 0, 0, false, false);
    EXPECT_FALSE(pictures.IsShown(7));

    pictures.ShowAt(7, true, 0, 0, 1, kScreenTimed, false, false);
    pictures.SetTimer(7, 3000);
    Pass(3000);
    pictures.DrawScreenTexture();
    // The timer ends after its last millisecond, so at exactly 3000 the picture is still fully
    // visible.
    EXPECT_EQ(pictures.GetAlpha(7), 1);
    Pass(1);
    int32_t frames = 0;
    // The clock stands still here, so the fade goes by drawings and not by time. The limit of 100
    // keeps a picture that never vanishes from hanging the test.
    for (; pictures.IsShown(7) && frames < 100; frames++)
        pictures.DrawScreenTexture();
    EXPECT_NEAR(frames, 21, 1);

    // Both numbers lie outside the entries. Showing them does nothing, and the questions answer
    // false and 0 instead of reading beyond the table.
    for (const int32_t wrong : { -1, 60 })
    {
        pictures.ShowAt(wrong, true, 0, 0, 1, 0, false, false);
        EXPECT_FALSE(pictures.IsShown(wrong));
        EXPECT_EQ(pictures.GetAlpha(wrong), 0);
    }
    // Starting from 5 shows that the size is really set to 0 for an entry without a picture, not
    // just left alone.
    int32_t width = 5, height = 5;
    pictures.GetImageSize(8, &width, &height);
    EXPECT_EQ(width, 0);
}

TEST_F(ScreenTextTest, OneScreenPicture)
{
    InstallPicture(u"b.png", 40, 20);
    CNScreenTexture picture;
    // The negative left edge is moved to 0 and the picture keeps its full width of 40.
    picture.CreateWithFile("b.png", -5, 10);
    picture.Render();
    // A width of 0 keeps the old one, while the height of 50 stretches the bottom from 30 to 60.
    picture.SetSize(0, 50);
    picture.Render();
    ASSERT_EQ(canvas.Calls().size(), 2u);
    EXPECT_EQ(canvas.Calls()[0].area, (RectF{ 0, 10, 40, 30 }));
    EXPECT_EQ(canvas.Calls()[1].area, (RectF{ 0, 10, 40, 60 }));
    // A failed loading also drops the earlier picture, so the next Render draws nothing.
    picture.LoadTexture("missing.png", 0, 0, 0, 0);
    picture.Render();
    EXPECT_EQ(canvas.Calls().size(), 2u);
}

TEST(NColorCorrection, Ramp)
{
    const auto same = NColorCorrection::MakeRamp(1, 1)[0];
    const auto hard = NColorCorrection::MakeRamp(1, 1.8f)[1], bright = NColorCorrection::MakeRamp(1.6f, 1)[2];
    for (size_t i = 0; i < 256; i++)
        EXPECT_EQ(same[i], i);
    // A stronger second factor makes the middle steeper: 101 already falls to 0 and 154 rises to
    // 255. The first factor lifts everything, so 1.6 adds 0.6 * 255 = 153 to black.
    EXPECT_EQ(hard[101], 0);
    EXPECT_EQ(hard[154], 255);
    EXPECT_EQ(bright[0], 153);
}

TEST(MouseInputQueue, BareMovesShareAPlace)
{
    MouseInputQueue queue;
    MouseInputRecord bare{ .value1 = 1 }, click{ .kind = 1, .x = 5, .y = 6 }, out;
    queue.Push(bare);
    bare.value1 = 2;
    queue.Push(bare);
    queue.Push(click);
    // A click lies between this move and the earlier ones. It gets its own place, because joining
    // them would change the order of events.
    queue.Push(bare);
    ASSERT_TRUE(queue.Pop(out));
    EXPECT_EQ(out.value1, 2);
    ASSERT_TRUE(queue.Pop(out));
    EXPECT_EQ(out.kind, 1);
    ASSERT_TRUE(queue.Pop(out));
    EXPECT_FALSE(queue.Pop(out));
    for (int i = 0; i < 60; i++)
        queue.Push(click);
    int count = 0;
    while (queue.Pop(out))
        count++;
    // Clicks are not joined, so of the 60 pushed the queue keeps 50 and drops the rest.
    EXPECT_EQ(count, 50);
}

TEST(cltCursor, ComesBackWhereItWasHidden)
{
    const auto window = platform::Window::Create(u"tests", { 200, 100 });
    cltCursor cursor(window.get());
    cursor.Action(false, false);
    // The first Action puts the pointer in the middle of the window of 200 by 100.
    EXPECT_EQ(window->PointerPosition(), (Point{ 100, 50 }));
    window->SetPointerPosition({ 30, 40 });
    cursor.RequestShape(kCursorHidden);
    cursor.Action(false, false);
    // Movement while hidden does not count: the place stored on hiding, 30, 40, comes back with
    // the visible shape.
    window->SetPointerPosition({ 7, 7 });
    cursor.RequestShape(kCursorNormal);
    cursor.Action(false, false);
    EXPECT_EQ(window->PointerPosition(), (Point{ 30, 40 }));
    cursor.Action(true, true);
    EXPECT_EQ(cursor.GetRequestedShape(), kCursorWait);
    // The waiting shape lasts as long as the first argument is true and needs no request to end
    // it.
    cursor.Action(false, true);
    EXPECT_EQ(cursor.GetRequestedShape(), kCursorNormal) << "nobody has asked for another one";
}
