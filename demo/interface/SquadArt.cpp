/*
 * Paints the sheets of the squad's windows in memory and saves them as TGA files. Each builder
 * makes an Image of the size that its Art gives, fills it cell by cell and returns it;
 * WriteSquadWindows saves the results under the Art's file names. The cell sizes stand in the
 * builders and the whole sizes in the header, so the two have to change together.
 */
#include "demo/interface/SquadArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kGold = 0xFFE6CC8A, kBrass = 0xFF9C8350, kSteel = 0xFF262C38, kNight = 0xFF14171E;
        // The first index is the look, the second the upper and the lower colour of the face. The
        // pressed one runs from dark to light, against the others, and so seems sunk.
        constexpr Color kFaces[][2] = { { 0xFF465166, 0xFF2B3342 }, { 0xFF1D232E, 0xFF2A3240 },
            { 0xFF5D709A, 0xFF394864 }, { 0xFF2C313B, 0xFF252A33 } }; // normal, pressed, under the mouse, disabled

        void DrawSword(Image& picture, Rect cell, Color color)
        {
            DrawLine(picture, cell, { 8, 19 }, { 19, 7 }, 2.6f, color);
            DrawLine(picture, cell, { 8, 13 }, { 14, 19 }, 2, color);
        }
        // Keeps what lies within 7 pixels of (13, 13) but farther than 6 from (17, 10), compared
        // as squares: (8, 15) gives 29 and 106 and is painted, (13, 13) gives 0 and 25 and is not.
        void DrawMoon(Image& picture, Rect cell, Color color)
        {
            Draw(picture, cell,
                [=](float x, float y) -> Color
                {
                    const auto far = [&](float middleX, float middleY)
                    { return (x - middleX) * (x - middleX) + (y - middleY) * (y - middleY); };
                    return far(13, 13) < 49 && far(17, 10) > 36 ? color : 0;
                });
        }
        void DrawWheel(Image& picture, Rect cell, Color color)
        {
            DrawDisc(picture, { cell.left + 7, cell.top + 6, cell.left + 21, cell.top + 20 }, 0, color);
            for (const Point spoke : { Point{ 14, 7 }, Point{ 20, 13 }, Point{ 14, 19 }, Point{ 8, 13 } })
                DrawLine(picture, cell, { 14, 13 }, spoke, 1.6f, color);
        }

        // Rows: he rests, he fights, by order, by himself; then the same two of the whole squad, and both again.
        Image Switches()
        {
            constexpr int32_t width = 28, height = 26;
            Image picture(kSwitchArt.width, kSwitchArt.height);
            for (int32_t row = 0; row < 8; row++)
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect cell{ look * width, row * height, (look + 1) * width, (row + 1) * height };
                    const bool isOn = row == 1 || row == 3 || row == 5 || row == 7, ofAll = row >= 4;
                    // Disabled is asked first, so a switched-on row is grey there too.
                    const Color sign = look == 3 ? 0xFF6A6E78 : isOn ? kGold : 0xFF8A90A0;
                    DrawBox(picture, { cell.left + 1, cell.top + 1, cell.right - 1, cell.bottom - 1 },
                        { 5, kFaces[look][0], kFaces[look][1], ofAll ? kGold : kBrass, ofAll ? 1.8f : 1 });
                    // Rows 2 to 5 get the wheel, so only the colour of the sign and the border
                    // tell them apart.
                    if (row == 0 || row == 6)
                        DrawMoon(picture, cell, sign);
                    else if (row == 1 || row == 7)
                        DrawSword(picture, cell, sign);
                    else
                        DrawWheel(picture, cell, sign);
                }
            return picture;
        }

        Image HallPlaces()
        {
            constexpr int32_t width = 71;
            Image picture(kHallPlaceArt.width, kHallPlaceArt.height);
            for (int32_t i = 0; i < 4; i++)
            {
                // Odd fields are chosen, the last two free: field 1 is chosen over, field 3 free
                // and chosen.
                const bool isChosen = i % 2, isFree = i > 1;
                DrawBox(picture, { i * width, 0, (i + 1) * width - 1, kHallPlaceArt.height },
                    { 6, isFree ? kSteel : Mix(kSteel, 0xFF5A1410, 0.35f), kNight, isChosen ? kGold : kBrass,
                        isChosen ? 2.0f : 1 });
            }
            return picture;
        }

        Image Keys()
        {
            Image picture(kKeyArt.width, kKeyArt.height);
            DrawDisc(picture, { 1, 1, 16, 16 }, kGold, kBrass);
            DrawDisc(picture, { 18, 1, 33, 16 }, kSteel, kBrass);
            return picture;
        }

        bool WriteSquadWindows()
        {
            // The chain stops at the first failure, and the sheets after it are then not written.
            return SaveTga(kSwitchArt.file, Switches()) && SaveTga(kHallPlaceArt.file, HallPlaces()) &&
                   SaveTga(kKeyArt.file, Keys());
        }
        DEMO_PART(SquadWindowPictures, WriteSquadWindows);
    }
}
