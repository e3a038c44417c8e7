// What rises over a fighter who has won something, and the bubble in which he speaks.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "demo/interface/Palette.h"
#include "platform/File.h"

#include <string>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr int32_t kRow = 50;

        void DrawPlate(Image& picture, int32_t top, int32_t width)
        {
            DrawBox(picture, { 0, top, width, top + kRow - 2 }, { 5, 0xD0262C38, 0xD014171E, kBrass, 1 });
            DrawBox(picture, { 3, top + 3, 45, top + 45 }, { 3, kNight, kNight, kGold, 1 }); // behind the icon
        }

        // With more, with less, and without a word on how many: the sign stands between two numbers.
        Image DrawThings()
        {
            constexpr int32_t width = 196;
            Image picture(width, 3 * kRow);
            for (int32_t row = 0; row < 3; row++)
            {
                DrawPlate(picture, row * kRow, width - 12);
                if (row < 2)
                    Write(picture, { 80, row * kRow + 4, 98, row * kRow + 26 }, row ? u"-" : u"+",
                        { .height = 18, .weight = 2, .top = kGold, .bottom = kGold });
            }
            return picture;
        }

        // Only the left 0.73 of it are shown, 365 pixels wide.
        Image DrawGold()
        {
            Image picture(500, kRow);
            DrawPlate(picture, 0, 180);
            return picture;
        }

        Image DrawDigits()
        {
            constexpr int32_t side = 18;
            Image picture(10 * side, side);
            for (int32_t digit = 0; digit < 10; digit++)
                Write(picture, { digit * side, 0, (digit + 1) * side, side }, std::u16string(1, char16_t(u'0' + digit)),
                    { .height = 16, .weight = 2, .edge = 0xFF000000 });
            return picture;
        }

        Image DrawNothing()
        {
            Image picture(50, 15);
            Write(picture, { 0, 0, 50, 15 }, u"Nothing", { .height = 12, .weight = 1, .edge = 0xFF000000 });
            return picture;
        }

        Image DrawBubble()
        {
            Image picture(172, 54); // two lines: whoever stands behind is still seen
            DrawBox(picture, { 0, 0, 172, 50 }, { 8, 0xD0303848, 0xD01C222E, kBrass, 1 });
            return picture;
        }

        bool SaveGains()
        {
            return platform::MakeFolders(u"NGImg") && platform::MakeFolders(u"LANG\\eng\\NGImg") &&
                   SaveTga(u"LANG/eng/NGImg/GetItem.tga", DrawThings()) &&
                   SaveTga(u"LANG/eng/NGImg/GetItem_kkwang.tga", DrawNothing()) &&
                   SaveTga(u"NGImg/GoldSack_365X50.tga", DrawGold()) &&
                   SaveTga(u"NGImg/GetItemNumber.tga", DrawDigits()) && SaveTga(u"NGImg/talkbox_s.tga", DrawBubble());
        }
        DEMO_PART(GainArt, SaveGains);
    }
}
