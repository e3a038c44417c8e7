/*
 * Paints the pictures for battle news in memory and saves them as TGA files, through one function
 * that DEMO_PART receives and that returns false at the first failed save, leaving later pictures
 * undrawn.
 */
#include "demo/interface/BattleNewsArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "demo/interface/Palette.h"

using platform::Image;

namespace demo
{
    static Image DrawBootyRows()
    {
        Image picture(kBootyRowArt.width, kBootyRowArt.height);
        // Two looks share the height: 98 / 2 = 49, so the plain row spans 0 to 48 and the chosen
        // one 49 to 97.
        const int32_t height = picture.height / 2;
        for (const bool isChosen : { false, true })
            DrawBox(picture, { 0, isChosen * height, picture.width, (isChosen + 1) * height - 1 },
                { .top = isChosen ? 0xFF3C4A66 : kSteel, .bottom = kNight, .border = isChosen ? kGold : kBrass });
        return picture;
    }

    static Image DrawBubbles()
    {
        Image picture(kBubbleArt.width, kBubbleArt.height);
        const int32_t size = picture.height;
        // With a height of 32 the discs span 1 to 31 and 33 to 63; the margin keeps their rims
        // from touching.
        DrawDisc(picture, { 1, 1, size - 1, size - 1 }, 0xE080C8FF, 0xFFFFFFFF);
        DrawDisc(picture, { size + 1, 1, 2 * size - 1, size - 1 }, 0xE0FF7058, 0xFFFFFFFF);
        return picture;
    }

    static Image DrawWords(const Art& art, std::u16string_view words, int32_t height)
    {
        Image picture(art.width, art.height);
        // The rectangle is the whole picture, so words and height must suit the size given in art.
        Write(picture, { 0, 0, picture.width, picture.height }, words,
            { .height = height, .weight = 2, .top = 0xFFFFFFFF, .bottom = kGold, .edge = 0xFF000000 });
        return picture;
    }

    static bool SaveBattleNewsArt()
    {
        return SaveTga(kBootyRowArt.file, DrawBootyRows()) && SaveTga(kBubbleArt.file, DrawBubbles()) &&
               SaveTga(kBattleOverArt.file, DrawWords(kBattleOverArt, u"The battle is over", 34)) &&
               SaveTga(kSpecialDayArt.file, DrawWords(kSpecialDayArt, u"Today is a special day", 28)) &&
               SaveTga(kPercentArt.file, DrawWords(kPercentArt, u"%", 24));
    }
    DEMO_PART(BattleNewsArt, SaveBattleNewsArt);
}
