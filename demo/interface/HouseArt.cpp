/*
 * Paints the pictures for the house's windows from constants alone and saves them as TGA files.
 * Each function makes an image of its own, draws on it and returns whether saving worked, so they
 * share no state beyond the colours. Rows and worker slots stack their looks from top to bottom in
 * one picture, with sizes taken from HouseArt.h. The lambda at the end calls the functions one
 * after another and stops at the first that fails, leaving the later pictures unwritten.
 */
#include "demo/interface/HouseArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"

#include <cmath>

namespace demo
{
    namespace
    {
        constexpr Color kDeep = 0xFF14171E, kBrass = 0xFF9C8350, kBright = 0xFFE6CC8A;

        // Plain and chosen.
        bool SaveRowLooks(const Art& art, bool chosenFirst)
        {
            platform::Image picture(art.width, art.height);
            // The two looks take a half each, and chosen is whichever half plain leaves free. The
            // steward's row, 100 high with the chosen look first, gets plain at 50 and chosen at
            // 0; the trainee's, 142 high, gets plain at 0 and chosen at 71.
            const int32_t half = art.height / 2, plain = chosenFirst ? half : 0, chosen = half - plain;
            // Both boxes end a row short of their half, so that the borders of the two looks do
            // not touch.
            DrawBox(picture, { 0, plain, art.width, plain + half - 1 },
                { 4, Fade(kDeep, 0.6f), Fade(0xFF232A36, 0.6f), Fade(kBrass, 0.4f), 1 });
            DrawBox(picture, { 0, chosen, art.width, chosen + half - 1 },
                { 4, Fade(kBrass, 0.35f), Fade(kBrass, 0.2f), kBright, 1 });
            return SaveTga(art.file, picture);
        }
        // Plain, under the mouse, chosen.
        bool SaveWorkerLooks(const Art& art, Color tint)
        {
            // One edge for each look. The last two share a colour and differ only in how far it is
            // faded below.
            constexpr Color edges[] = { kBrass, kBright, kBright };
            platform::Image picture(art.width, art.height);
            // A picture 264 high gives looks of 88, which start at 0, 88 and 176. From look to
            // look the tint grows from 0.5 to 0.7 to 0.9 and the edge from 0.4 to 0.7 to 1.
            const int32_t height = art.height / 3;
            for (int32_t look = 0; look < 3; look++)
                DrawBox(picture, { 0, look * height, art.width, (look + 1) * height - 1 },
                    { 4, Fade(tint, 0.5f + 0.2f * float(look)), Fade(kDeep, 0.6f),
                        Fade(edges[look], 0.4f + 0.3f * look), 1 });
            return SaveTga(art.file, picture);
        }

        // What there is to know, and where one could move.
        bool SaveFactPages()
        {
            platform::Image picture(kHouseFactsArt.width, kHouseFactsArt.height);
            DrawWindow(picture, { 0, 0, picture.width, picture.height }, 27, 0xFF3D485C);
            // Saved before the next box is drawn, because this file shows the bare window; the
            // second file is the same picture with the box added.
            bool good = SaveTga(kHouseFactsArt.file, picture);
            DrawBox(picture, { 10, 90, 304, 206 }, { 3, kDeep, kDeep, Fade(kBrass, 0.7f), 1 }); // for the picture
            return good && SaveTga(u"dui/interface/housebasicinfo_314x412_2.tga", picture);
        }

        bool SaveHuntMap()
        {
            platform::Image picture(kHuntMapArt.width, kHuntMapArt.height);
            // The window fills the whole picture, and nothing else is painted into it.
            DrawWindow(picture, { 0, 0, picture.width, picture.height }, 31, 0xFF3D485C);
            return SaveTga(kHuntMapArt.file, picture);
        }

        // Of minutes and seconds, and below of portions.
        bool SaveDigits()
        {
            // Two strips share the picture: the upper one takes the rows from 0 to 21, the lower
            // one those from 21 to 44, which is the picture's full height.
            platform::Image picture(kSupperDigitArt.width, kSupperDigitArt.height);
            WriteDigitStrip(picture, { 0, 0, 200, 21 }, 14,
                { .height = 20, .weight = 2, .top = 0xFFFFFFFF, .bottom = kBright, .edge = kDeep });
            WriteDigitStrip(picture, { 0, 21, 220, 44 }, 14,
                { .height = 22, .weight = 2, .top = kBright, .bottom = 0xFFE08A40, .edge = kDeep });
            return SaveTga(kSupperDigitArt.file, picture);
        }

        // What stands between minutes and seconds, and before the portions.
        bool SaveSupperSigns()
        {
            // Measured from the corner of the area given to Draw, not of the picture: the area is
            // 32 wide, so its middle is 16.
            constexpr float kMiddle = 16, kRim = 9, kRadius = 13;
            platform::Image picture(kSupperSignArt.width, kSupperSignArt.height);
            Write(picture, { 0, 0, 10, 21 }, u":",
                { .height = 20, .weight = 2, .top = 0xFFFFFFFF, .bottom = kBright, .edge = kDeep });
            Draw(picture, { 66, 0, 98, 24 },
                [](float x, float y)
                {
                    // The bowl is the lower half of a disc around the middle of the rim. It is cut
                    // off 11 below the rim although the radius is 13, which leaves a flat foot
                    // about 14 wide.
                    const float aside = std::abs(x - kMiddle), down = y - kRim;
                    if (down < 0 || down > 11 || std::hypot(aside, down) > kRadius)
                        return Color(0);
                    // The top 2.5 rows are what the bowl holds.
                    return down < 2.5f ? 0xFFE08A40 : Mix(kBright, kBrass, down / 11);
                });
            return SaveTga(kSupperSignArt.file, picture);
        }

        // Where somebody is to train: a frame, and who is missing in it.
        bool SaveTrainingPlaces()
        {
            platform::Image picture(kTrainingPlacesArt.width, kTrainingPlacesArt.height);
            for (int32_t i = 0; i < 9; i++)
            {
                // Cells of 118 by 140, a third of the picture each way. Place 4, in the middle,
                // has its frame at { 141, 141 }.
                const int32_t x = i % 3 * 118 + 23, y = i / 3 * 140 + 1;
                DrawBox(picture, { x, y, x + 70, y + 84 }, { 5, 0xFF1D232E, kDeep, Fade(kBrass, 0.7f), 1 });
                // Head and shoulders are both centred 35 from the frame's left, half of its 70.
                DrawDisc(picture, { x + 23, y + 16, x + 47, y + 42 }, 0xFF2C3443, 0xFF2C3443);
                DrawBox(picture, { x + 13, y + 46, x + 57, y + 82 }, { 16, 0xFF2C3443, 0xFF232A36 });
            }
            return SaveTga(kTrainingPlacesArt.file, picture);
        }

        // A manor from three sides.
        bool SaveManor()
        {
            constexpr int32_t kWidth = 270, kHeight = 109, kViews = 3;
            platform::Image picture(kWidth * kViews, kHeight);
            for (int32_t view = 0; view < kViews; view++)
            {
                // Each view shows a narrower front: half is 90, then 74, then 58, around a middle
                // of 135, 405 and 675.
                const int32_t left = view * kWidth, half = 90 - 16 * view, middle = left + kWidth / 2;
                // Sky for 78 rows and grass for the other 31. The walls reach down to 90, so that
                // the house stands in the grass and not on the horizon.
                Draw(picture, { left, 0, left + kWidth, kHeight },
                    [](float, float y) {
                        return y < 78 ? Mix(0xFF6FA8DC, 0xFFDCEBF5, y / 78)
                                      : Mix(0xFF6E9A48, 0xFF4E7834, (y - 78) / 31);
                    });
                DrawBox(
                    picture, { middle - half, 44, middle + half, 90 }, { 1, 0xFFF0E6D0, 0xFFD8C8A4, 0xFF6A4A2C, 2 });
                // The roof juts out 8 on either side and covers the top 2 rows of the wall.
                Draw(picture, { middle - half - 8, 14, middle + half + 8, 46 },
                    [=](float x, float y)
                    {
                        // How far the roof is cut away at each side: 35.2 in its top row and
                        // nothing at the bottom. The width has to equal that of the area above, or
                        // the right slope would not mirror the left.
                        const float slope = (32 - y) * 1.1f, width = float(2 * half + 16);
                        return x > slope && x < width - slope ? Mix(0xFFB4502E, 0xFF8A3820, y / 32) : Color(0);
                    });
                for (int32_t window = 0; window < 5 - view; window++)
                    for (const int32_t top : { 50, 70 })
                    {
                        // Multiplying before dividing keeps the rounding from adding up. The first
                        // view has five columns at 55, 92, 130, 167 and 205, the last of which
                        // ends at 216, inside the wall's 225. The divisor is one less than the
                        // number of columns, and kViews of 3 keeps it at 2 or more.
                        const int32_t x = middle - half + 10 + window * (2 * half - 30) / (4 - view);
                        DrawBox(picture, { x, top, x + 11, top + 13 }, { 1, 0xFF5A7890, 0xFF3A5068, 0xFF6A4A2C, 1.5f });
                    }
            }
            return SaveTga(u"DUI/Image/270x109_MovingHouse_Image_01.tga", picture);
        }

        DEMO_PART(HouseArt,
            []
            {
                return SaveRowLooks(kTraineeArt, false) && SaveRowLooks(kStewardRowArt, true) &&
                       SaveRowLooks(kHouseWareArt, false) && SaveRowLooks(kPreviewRowArt, true) &&
                       SaveWorkerLooks(kWorkerArt, 0xFF2F4A34) && SaveWorkerLooks(kWaitingWorkerArt, 0xFF3A3F4A) &&
                       SaveFactPages() && SaveHuntMap() && SaveDigits() && SaveSupperSigns() && SaveTrainingPlaces() &&
                       SaveManor();
            });
    }
}
