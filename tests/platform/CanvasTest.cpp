/*
 * Draws with the shared canvas, reads the main target back and looks at single pixels or at the
 * extent of a colour. SetUp gives each test the same dark background, 0xFF203040, without a clip
 * or another target. Finish ends the drawing, keeps the picture under a name and returns it.
 * Colours are written as alpha, red, green and blue, from the highest byte down.
 */
#include "tests/platform/GraphicsFixture.h"

using namespace platform;

namespace
{
    struct CanvasTest : GraphicsTest
    {
        Canvas& canvas = GetCanvas();

        // The canvas outlives the tests, so a clip or target left by an earlier one is dropped
        // first. The main target must be set before clearing, or another one would be cleared.
        void SetUp() override
        {
            canvas.SetClip(nullptr);
            gpu::SetTarget(nullptr);
            gpu::Clear(gpu::kClearAll, 0xFF203040);
        }

        Image Finish(const char* name)
        {
            // The canvas gathers what it draws; without the flush the picture could lack the last
            // of it.
            canvas.Flush();
            Image picture = gpu::ReadTarget(gpu::MainTarget());
            Keep(name, picture);
            return picture;
        }

        // What encloses all pixels of such a colour.
        template <class Test>
        static Rect Find(const Image& picture, const Rect& where, Test test)
        {
            // The search starts inside out, with left at the right border and so on, and each hit
            // widens it. Right and bottom lie one past the last hit. Without a hit the width stays
            // negative, so a check of the size fails as well.
            Rect found{ where.right, where.bottom, where.left, where.top };
            for (int32_t y = where.top; y < where.bottom; y++)
                for (int32_t x = where.left; x < where.right; x++)
                    if (test(picture.At(x, y)))
                        found = { std::min(found.left, x), std::min(found.top, y), std::max(found.right, x + 1),
                            std::max(found.bottom, y + 1) };
            return found;
        }
    };
}

TEST_F(CanvasTest, TextInThreeScripts)
{
    const struct
    {
        const char16_t* family;
        int32_t height, weight;
    } fonts[] = {
        { u"돋움", 12, 0 },
        { u"돋움", 13, 0 },
        { u"돋움", 15, 0 },
        { u"돋움", 15, 700 },
        { u"돋움", 20, 0 },
        { u"돋움", 30, 700 },
    };
    const std::u16string_view text = u"Merchant Kim 상인 김씨, 체력 회복 물약 Купец: «Здравствуй» 12,500";
    // The lines go down by the font's height and 4. The checks below walk the same way, so both
    // must use the same step.
    int32_t y = 8;
    for (const auto& font : fonts)
    {
        const auto* found = FindFont(font.family, font.height, font.weight);
        canvas.DrawText(*found, text, { 8, y, 632, y + 40 }, {});
        y += found->Height() + 4;
    }
    const auto* plain = FindFont(u"돋움", 15);
    // Below the lines comes a grey box with shadow and outline on the left, centred and wrapped
    // text on the right. On grey, both dark edges and bright letters can be told from the ground.
    canvas.FillRect(RectF(8, float(y), 632, float(y + 120)), 0xFF8090A0);
    canvas.DrawText(*plain, u"Shadow 그림자", { 16, y + 4, 300, y + 24 }, { .edge = TextEdge::Shadow });
    canvas.DrawText(
        *plain, u"Outline 외곽선", { 16, y + 28, 300, y + 48 }, { .color = 0xFFFFD040, .edge = TextEdge::Outline });
    canvas.DrawText(*plain, u"centred in the middle", { 320, y, 632, y + 60 }, { .format = kTextCentre | kTextMiddle });
    canvas.DrawText(*plain,
        u"Lines are broken at the box's edge; 한글은 글자 사이에서도 줄을 바꿀 수 있습니다. Слова переносятся целиком.",
        { 320, y + 60, 632, y + 120 }, { .format = kTextWrap });
    const Image picture = Finish("text");

    // Each line stands in its box, and is sharp: it reaches full brightness.
    for (int32_t top = 8; const auto& font : fonts)
    {
        SCOPED_TRACE(font.height);
        const int32_t height = FindFont(font.family, font.height, font.weight)->Height();
        const Rect ink = Find(picture, { 0, top, 640, top + height }, [](Color c) { return (c & 0xFF) > 230; });
        EXPECT_GE(ink.left, 8);
        // The expected width grows with the font: 320 at 12, 400 at 15. At 30 it would be 800,
        // more than the box's 624, so 600 is enough there.
        EXPECT_GT(ink.Width(), std::min(400 * font.height / 15, 600));
        EXPECT_GT(ink.Height(), height / 2);
        top += height + 4;
    }
    // What stands on the grey box: a dark edge below the letters or around them, in the middle, within its width.
    const auto isDark = [](Color c) { return (c & 0xFF) < 0x40; };
    const auto isLight = [](Color c) { return (c >> 16 & 0xFF) > 230; };
    const Rect shadowed = Find(picture, { 8, y, 300, y + 26 }, isLight);
    const Rect shadow = Find(picture, { 8, y, 300, y + 26 }, isDark);
    // A shadow sticks out on the right side only, an outline on both.
    EXPECT_GT(shadow.right, shadowed.right);
    EXPECT_GE(shadow.left, shadowed.left);
    const Rect outlined = Find(picture, { 8, y + 27, 300, y + 52 }, isLight);
    const Rect outline = Find(picture, { 8, y + 27, 300, y + 52 }, isDark);
    EXPECT_LT(outline.left, outlined.left);
    EXPECT_GT(outline.right, outlined.right);
    // The searched area is wider than the text's box, so letters that leave the box would be
    // found.
    const Rect centred = Find(picture, { 310, y, 640, y + 60 }, isLight);
    EXPECT_NEAR((centred.left + centred.right) / 2, (320 + 632) / 2, 3);
    EXPECT_NEAR((centred.top + centred.bottom) / 2, y + 30, 5);
    const Rect broken = Find(picture, { 310, y + 60, 640, y + 120 }, isLight);
    EXPECT_GE(broken.left, 320);
    EXPECT_LE(broken.right, 632);
    // More than one and a half line heights cannot come from a single line.
    EXPECT_GT(broken.Height(), 3 * plain->Height() / 2) << "several lines";
}

// Four different pixels show whether the picture is mirrored, turned or has its colours swapped.
// The places just outside each shape must keep the background, which proves the edges to the
// pixel.
TEST_F(CanvasTest, PicturesKeepColoursAndSides)
{
    Image image(2, 2);
    image.Set(0, 0, 0xFFFF0000);
    image.Set(1, 0, 0xFF00FF00);
    image.Set(0, 1, 0xFF0000FF);
    image.Set(1, 1, 0x80FFFFFF);
    gpu::Texture texture(image);

    canvas.DrawImage(&texture, { 0, 0, 2, 2 }, { 10, 10, 12, 12 });
    // One red pixel is stretched to 20 by 20 and tinted: 0xFF * 0x80 / 0xFF leaves a red of 0x80.
    canvas.DrawImage(&texture, { 0, 0, 1, 1 }, { 20, 10, 40, 30 }, 0xFF808080);
    canvas.FillRect({ 50, 10, 60, 20 }, 0xFF102030);
    const Rect clip{ 75, 15, 78, 18 };
    canvas.SetClip(&clip);
    canvas.FillRect({ 70, 10, 80, 20 }, 0xFFFFFFFF);
    canvas.SetClip(nullptr);
    const Point line[] = { { 100, 10 }, { 110, 10 }, { 110, 20 } };
    canvas.DrawLines(line, 0xFFFFFF00);
    // Without a texture nothing may be drawn; this one would cover the whole picture.
    canvas.DrawImage(nullptr, { 0, 0, 1, 1 }, { 0, 0, 640, 480 });
    const Image picture = Finish("quads");

    const struct
    {
        int32_t x, y;
        Color color;
    } expected[] = {
        { 10, 10, 0xFFFF0000 },
        { 11, 10, 0xFF00FF00 },
        { 10, 11, 0xFF0000FF },
        { 9, 10, 0xFF203040 },
        { 12, 11, 0xFF203040 },
        { 24, 14, 0xFF800000 },
        { 50, 10, 0xFF102030 },
        { 59, 19, 0xFF102030 },
        { 60, 20, 0xFF203040 },
        { 74, 16, 0xFF203040 },
        { 75, 15, 0xFFFFFFFF },
        { 77, 17, 0xFFFFFFFF },
        { 78, 17, 0xFF203040 },
        { 100, 10, 0xFFFFFF00 },
        { 110, 10, 0xFFFFFF00 },
        { 110, 20, 0xFFFFFF00 },
        { 111, 10, 0xFF203040 },
        { 100, 11, 0xFF203040 },
    };
    for (const auto& pixel : expected)
    {
        SCOPED_TRACE(testing::Message() << pixel.x << ", " << pixel.y);
        EXPECT_EQ(picture.At(pixel.x, pixel.y), pixel.color);
    }
    // An alpha of 0x80 is about one half, so blue ends between the ground's 64 and 255, near 159.
    EXPECT_NEAR(int(picture.At(11, 11) & 0xFF), (0x40 + 255) / 2, 2);
}

// Rectangles, a quad with its own corner colours and lines lie on top of each other at one place.
// Each must cover what was drawn before it and nothing that came later, whatever its kind.
TEST_F(CanvasTest, WhatIsNoRectangleKeepsItsPlaceBetweenThoseThatAre)
{
    constexpr Color red = 0xFFFF0000, blue = 0xFF0000FF, yellow = 0xFFFFFF00, green = 0xFF00FF00;
    canvas.FillRect({ 200, 10, 220, 30 }, 0xFFFFFFFF);
    canvas.DrawQuad(
        nullptr, { { 200, 10, 0, 0, red }, { 220, 10, 0, 0, blue }, { 220, 30, 0, 0, blue }, { 200, 30, 0, 0, red } });
    const Point line[] = { { 200, 10 }, { 219, 29 } };
    canvas.DrawLines(line, yellow);
    canvas.FillRect({ 208, 18, 212, 22 }, green);
    const Rect clip{ 200, 40, 210, 60 };
    canvas.SetClip(&clip);
    const Point cut[] = { { 200, 40 }, { 219, 59 } };
    canvas.DrawLines(cut, yellow);
    canvas.SetClip(nullptr);
    const Image picture = Finish("free");

    // The centre of pixel 201 is 1.5 of 20 along the way from red to blue, so red is about 236 and
    // blue about 19.
    EXPECT_GT(picture.At(201, 25) & red, 0xFFE00000u);
    EXPECT_LT(picture.At(201, 25) & 0xFF, 0x20u);
    EXPECT_GT(picture.At(218, 15) & 0xFF, 0xE0u);
    // Both this pixel and 210, 20 are on the diagonal; the second one is green, as the small
    // rectangle was drawn after the line.
    EXPECT_EQ(picture.At(205, 15), yellow);
    EXPECT_EQ(picture.At(210, 20), green);
    EXPECT_EQ(picture.At(205, 45), yellow);
    EXPECT_EQ(picture.At(215, 55), 0xFF203040u) << "behind the clip";
}

// The target is cleared to blue directly, and the canvas then draws red over its top four rows.
// Row 1 must come out red and row 10 blue, so the picture is neither lost nor upside down.
TEST_F(CanvasTest, ATargetIsDrawnAsItWasFilled)
{
    gpu::Target target({ std::make_shared<gpu::Texture>(16, 16, PixelFormat::Rgba8) }, nullptr);
    gpu::SetTarget(&target);
    gpu::Clear(gpu::kClearColor, 0xFF0000FF);
    canvas.SetTarget(&target);
    canvas.FillRect({ 0, 0, 16, 4 }, 0xFFFF0000);
    // The canvas goes back to the main target before it draws the texture, which must not be read
    // while it is drawn to.
    canvas.SetTarget(nullptr);
    canvas.DrawImage(target.ColorTexture().get(), { 0, 0, 16, 16 }, { 100, 100, 116, 116 });
    const Image picture = Finish("target");
    EXPECT_EQ(picture.At(108, 101), 0xFFFF0000u);
    EXPECT_EQ(picture.At(108, 110), 0xFF0000FFu);
}

TEST_F(CanvasTest, MoreTexturesThanOneDrawTakes)
{
    // The textures are kept until the picture is finished, because the canvas may draw them as
    // late as the flush.
    std::vector<std::unique_ptr<gpu::Texture>> textures;
    for (int32_t i = 0; i < 20; i++)
    {
        Image image(1, 1);
        // Each texture has a blue of its own, from 0 to 190 in steps of 10, so a mixed-up one
        // shows in its strip.
        image.Set(0, 0, 0xFF000000u + uint32_t(i) * 10);
        textures.push_back(std::make_unique<gpu::Texture>(std::move(image)));
        canvas.DrawImage(textures.back().get(), { 0, 0, 1, 1 }, { float(i * 10), 0, float(i * 10 + 10), 10 });
    }
    const Image picture = Finish("many");
    for (int32_t i = 0; i < 20; i++)
        EXPECT_EQ(picture.At(i * 10 + 5, 5), 0xFF000000u + uint32_t(i) * 10);
}
