/*
 * Draws what belongs to fishing, in two ways. DrawFishIcons paints the rod, the worms, three fish
 * and an old boot into a sheet that the caller passes in, and leaves the saving to the caller.
 * WriteFishingArt paints the window and the time bar as pictures of their own and saves them as a
 * demo part. The two share no state and may run in any order.
 */
#include "demo/interface/FishingArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/ItemIcon.h"

using platform::Image;

namespace demo
{
    // `size` is half the body's height: 6 spans 14 to 26. The tail comes first, so that the body
    // covers where its two lines join, and the eye last.
    static void Fish(const Icon& icon, int32_t size, Color back, Color edge)
    {
        icon.Line({ 29, 20 }, { 36, 12 }, 3, edge);
        icon.Line({ 29, 20 }, { 36, 28 }, 3, edge);
        icon.Disc({ 4, 20 - size, 32, 20 + size }, back, edge);
        icon.Disc({ 9, 16, 13, 20 }, kDeep, kDeep);
    }

    void DrawFishIcons(Image& sheet)
    {
        const auto icon = [&](ItemIcon number) { return Icon(sheet, number); };
        icon(kIconRod).Line({ 6, 34 }, { 30, 8 }, 3, kWood);
        icon(kIconRod).Line({ 30, 8 }, { 33, 26 }, 0.5f, kBlade);
        icon(kIconRod).Disc({ 30, 25, 36, 31 }, 0xFFE0473C, 0xFF7A1E18);
        // The remainders stagger the right ends to 33, 31 and 29; the left ends all come out at
        // 17.
        for (const int32_t y : { 11, 19, 27 })
            icon(kIconWorms).Line({ 8 + y % 4 * 3, y + 3 }, { 29 + y % 3 * 2, y }, 4, 0xFFD98A8A);
        Fish(icon(kIconRoach), 6, 0xFFC9D6DC, 0xFF6E8794);
        Fish(icon(kIconTrout), 7, 0xFFD9B98A, 0xFF7A5632);
        Fish(icon(kIconPike), 8, 0xFF9CC45A, 0xFF3F6E2C);
        icon(kIconOldBoot).Box({ 10, 6, 22, 30 }, 0xFF7A6A54, 0xFF4A3E30, 3);
        icon(kIconOldBoot).Box({ 10, 25, 33, 35 }, 0xFF6A5A46, 0xFF3E3428, 4);
    }

    // The window once it is unfolded again, and the time that a throw takes.
    static bool WriteFishingArt()
    {
        constexpr Color steel = 0xF0262C38, head = 0xFF46546B, deep = 0xFF14171E, brass = 0xFFB08F4E;
        Image window(374, 358);
        DrawBox(window, { 0, 0, 374, 358 }, { 8, steel, steel, brass, 1 });
        DrawBox(window, { 2, 2, 372, 27 }, { 6, head, 0xFF2C3443 });
        Image time(kFishTimeArt.width, kFishTimeArt.height);
        DrawBox(time, { 0, 18, 274, 27 }, { 2, 0xFF7CC4E8, 0xFF2F6F9E, deep, 1 });
        return SaveTga(u"DUI/Interface/enchantnrepair_374x358_00_000_.tga", window) && SaveTga(kFishTimeArt.file, time);
    }
    DEMO_PART(FishingArt, WriteFishingArt);
}
