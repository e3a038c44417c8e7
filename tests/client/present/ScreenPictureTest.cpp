/*
 * Draws the lines of cltTextMotion with the real graphics and reads the pixels back. The panel
 * picture is installed and the target cleared first. The texts are then set, shown and read, and
 * the picture is kept for a look by eye.
 */
#include "game/common/LineColour.h"
#include "present/cltTextMotion.h"
#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"
#include "tests/platform/GraphicsFixture.h"

namespace
{
    using ScreenPictureTest = GraphicsTest;

    void Install(TestFolder& folder, std::u16string_view path, const platform::Image& picture)
    {
        // The bytes are PNG although the path used below ends in tga, so the loader has to go by
        // the content.
        const auto png = platform::EncodePng(picture);
        folder.Install(path, { reinterpret_cast<const char*>(png.data()), png.size() });
    }
}

TEST_F(ScreenPictureTest, LinesStandOnTheirPanels)
{
    TestFolder folder;
    // A light frame two pixels wide, at 0, 1, 25 and 26, surrounds a darker middle. Both are
    // partly transparent.
    platform::Image panel(27, 27);
    for (int32_t y = 0; y < 27; y++)
        for (int32_t x = 0; x < 27; x++)
            panel.Set(x, y, x < 2 || y < 2 || x > 24 || y > 24 ? 0xC0D0B070 : 0xA0101820);
    Install(folder, u"NGImg/TextMotion_BG_9X9.tga", panel);

    platform::gpu::SetTarget(nullptr);
    // This colour marks what nobody has drawn on: a pixel that still has it lies outside the
    // panels.
    platform::gpu::Clear(platform::gpu::kClearAll, 0xFF506050);
    const ModelWorld world;
    cltTextMotion motion;
    motion.SetVillageGuild(u"Harbour village 항구 마을", -1);
    motion.SetStatusLine(u"[Red] 3 : 2 [Blue]");
    motion.SetLineforText(u"The bag is full.", kLineRed);
    motion.SetLineforText(u"체력 회복 물약 3개를 얻었습니다.", kLineGold);
    motion.SetLineforText(u"You have entered the village.", kLineWhite);
    motion.ShowVillageGuild();
    motion.ShowLineforText();
    motion.ShowNewestLine();
    motion.DrawStatusLine();
    const auto picture = platform::gpu::ReadTarget(platform::gpu::MainTarget());
    Keep("lines", picture);
    EXPECT_NE(picture.At(320, 36), 0xFF506050u); // the oldest line's panel
    // At the same height but near the left edge the background is untouched, so the panel does not
    // span the whole width.
    EXPECT_EQ(picture.At(20, 36), 0xFF506050u);
}
