/*
 * Draws the ten digit keys, each into a file of its own, and one picture with the four looks of a
 * bag choice, then reports whether all of it could be saved.
 */
#include "demo/interface/IdentityArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "demo/interface/Palette.h"

#include <string>

using platform::Image;

namespace demo
{
    static bool SaveKeyDigits()
    {
        bool good = true;
        for (char16_t digit = u'0'; digit <= u'9'; digit++)
        {
            Image picture(kKeyDigitArt.width, kKeyDigitArt.height);
            Write(picture, { 0, 0, picture.width, picture.height }, { &digit, 1 },
                { .face = u"NanumGothic", .height = 18, .weight = 700, .top = 0xFFFFFFFF, .bottom = kGold });
            // SaveTga stands before good, so that the other digits are still written after one has
            // failed. The name is built from the digit here; kKeyDigitArt lends only its size.
            good = SaveTga(std::u16string(u"DUI/Interface/secondkey_button") + digit + u".tga", picture) && good;
        }
        return good;
    }

    static Image DrawBagChoice()
    {
        constexpr int32_t rows = 4;
        Image picture(kBagChoiceArt.width, kBagChoiceArt.height);
        const int32_t height = picture.height / rows;
        for (int32_t row = 0; row < rows; row++)
        {
            // Odd rows are chosen and the lower two open: row 3 is both, with a gold border 2 wide
            // on the lighter ground.
            const bool isChosen = row % 2 != 0, isOpen = row >= 2;
            DrawBox(picture, { 0, row * height, picture.width, (row + 1) * height },
                { .top = isOpen ? 0xFF34405A : kSteel,
                    .bottom = kNight,
                    .border = isChosen ? kGold : kBrass,
                    .borderWidth = isChosen ? 2.f : 1.f });
        }
        return picture;
    }

    static bool SaveIdentityArt() { return SaveKeyDigits() && SaveTga(kBagChoiceArt.file, DrawBagChoice()); }
    DEMO_PART(IdentityArt, SaveIdentityArt);
}
