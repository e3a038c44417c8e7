/*
 * A grid of button faces is painted, one row for each mission and one column for each look, with
 * the mission's icon copied from the item sheet onto all four.
 */
#include "demo/interface/MissionArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/ItemIcon.h"

using platform::Image;

namespace demo
{
    namespace
    {
        bool WriteMissionArt()
        {
            // 56 less two margins of 8 leaves 40, the size of an icon on the sheet, so icons are
            // copied unscaled. Four columns and six rows make the 224 x 336 of kMissionsArt.
            constexpr int32_t size = 56, margin = 8, looks = 4;
            constexpr int32_t icons[] = { kIconSword, kIconPaper, kIconLantern, kIconBread, kIconSilver, kIconTools };
            constexpr BoxLook faces[looks] = { { 6, 0xFF3A4763, 0xFF1F2738, kBrass, 1 },
                { 6, 0xFF4F6186, 0xFF2B364D, kBright, 1 }, { 6, 0xFF1F2738, 0xFF3A4763, kBright, 1 },
                { 6, 0xFF2A2B2E, 0xFF1C1D20, 0xFF5A5B60, 1 } };
            const Image sheet = DrawItemIcons();
            Image picture(kMissionsArt.width, kMissionsArt.height);
            for (int32_t row = 0; row < int32_t(std::size(icons)); row++)
                for (int32_t look = 0; look < looks; look++)
                {
                    const int32_t x = look * size, y = row * size, icon = icons[row];
                    DrawBox(picture, { x + 1, y + 1, x + size - 1, y + size - 1 }, faces[look]);
                    // The sheet has ten icons across: number 23 would start at 120, 80.
                    Draw(picture, { x + margin, y + margin, x + size - margin, y + size - margin },
                        [&](float px, float py)
                        { return sheet.At(icon % 10 * 40 + int32_t(px), icon / 10 * 40 + int32_t(py)); });
                }
            return SaveTga(kMissionsArt.file, picture);
        }
        DEMO_PART(MissionArt, WriteMissionArt);
    }
}
