// Pictures of the windows in which players meet.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/Brush.h"
#include "demo/interface/VillageArt.h"

#include <algorithm>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kDeep = 0xFF14171E, kSteel = 0xFF262C38, kLight = 0xFF3D485C, kBrass = 0xFF9C8350,
                        kNews = 0xFF8A6A2A;

        Image Window(int32_t width, int32_t height)
        {
            Image picture(width, height);
            // The title takes 27 pixels, or the whole height of a lower picture: a window 27 high
            // is nothing but its title bar.
            DrawWindow(picture, { 0, 0, width, height }, std::min(height, 27), kLight);
            return picture;
        }

        Image ChatBar() // quiet, and with news
        {
            // Two bars of 27 rows, one above the other, with row 27 left clear between them; that
            // makes 55.
            Image picture(200, 55);
            DrawWindow(picture, { 0, 0, 200, 27 }, 25, kLight);
            DrawWindow(picture, { 0, 28, 200, 55 }, 25, kNews);
            return picture;
        }

        // Of each colour one that is not chosen, and one that is.
        Image Colours()
        {
            constexpr Color colours[] = { 0xFFE8E4D8, 0xFFE8D060, 0xFFF09A50, 0xFF7AC8F0, 0xFFE08AC0, 0xFFB0E080,
                0xFFF06A5A, 0xFFC0A0F0, 0xFF70D8B0, 0xFFA8B8C8 };
            // Ten colours with two edges each, in rows of 11 pixels, need a height of 220, and
            // four looks of 76 a width of 304.
            Image picture(kColourArt.width, kColourArt.height);
            int32_t top = 0;
            for (const Color colour : colours)
                for (const Color edge : { kDeep, Color(0xFFFFFFFF) })
                {
                    // The four looks are the same; only the edge, dark or white, tells whether a
                    // colour is chosen. The third colour, chosen, is row 5 and starts at 55.
                    for (int32_t look = 0; look < 4; look++)
                        DrawBox(picture, { look * 76, top, look * 76 + 76, top + 11 }, { 2, colour, colour, edge, 1 });
                    top += 11;
                }
            return picture;
        }

        Image PostMarks()
        {
            constexpr Color colours[] = { 0xFF6AA8E0, 0xFF8AC86A, 0xFFE8E4D8, 0xFFE8C050, 0xFFB8845A, 0xFFC080D8 };
            // The width follows the number of colours, here 6 times 16, so another colour needs no
            // change here.
            Image picture(16 * int32_t(std::size(colours)), 16);
            int32_t left = 0;
            for (const Color colour : colours)
            {
                DrawBox(picture, { left + 1, 3, left + 15, 13 }, { 2, colour, colour, kDeep, 1 });
                // Two lines from the upper corners to the middle make the flap of an envelope.
                // Their points count from the corner of the cell, not of the picture.
                DrawLine(picture, { left, 0, left + 16, 16 }, { 2, 4 }, { 8, 9 }, 1, kDeep);
                DrawLine(picture, { left, 0, left + 16, 16 }, { 8, 9 }, { 14, 4 }, 1, kDeep);
                left += 16;
            }
            return picture;
        }

        // One figure a row, in the four looks of a button.
        Image Gestures()
        {
            // Cells of 59 pixels: four looks make 236 across and twelve figures 708 down, which
            // the size of the art has to match.
            constexpr int32_t size = 59, figures = 12, kSits = 0, kSearches = 1, kFishes = 2;
            Image picture(kGestureArt.width, kGestureArt.height);
            for (int32_t i = 0; i < figures; i++)
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect cell = { look * size, i * size, (look + 1) * size, (i + 1) * size };
                    // The fourth look has dim ink; the third has a lighter face instead.
                    const Color ink = look == 3 ? 0xFF5A6272 : 0xFFE8E4D8;
                    DrawBox(picture, cell, { 6, look == 2 ? kLight : kSteel, kDeep, kBrass, 1 });
                    // Joins the points of a way in turn, each with the one before it. The loop
                    // starts at the second point, so a way must not be empty, and one with a
                    // single point draws nothing.
                    const auto draw = [&](std::initializer_list<Point> way, int32_t width = 3)
                    {
                        for (const Point* to = way.begin() + 1; to != way.end(); to++)
                            DrawLine(picture, cell, to[-1], *to, width, ink);
                    };
                    // The upper left corner of a head 12 pixels wide. The body hangs below its
                    // middle, at x 29 for most and at 18 for the one who fishes, which leaves room
                    // for the rod.
                    const Point head = i == kSits ? Point{ 18, 14 } : i == kFishes ? Point{ 12, 9 } : Point{ 23, 7 };
                    DrawDisc(picture,
                        { cell.left + head.x, cell.top + head.y, cell.left + head.x + 12, cell.top + head.y + 12 }, ink,
                        ink);
                    // The sitting figure is complete with these lines; going on would give it the
                    // trunk and legs of a standing one as well.
                    if (i == kSits)
                    {
                        draw({ { 24, 26 }, { 24, 43 }, { 39, 41 }, { 41, 52 } });
                        draw({ { 24, 31 }, { 36, 36 } });
                        continue;
                    }
                    const int32_t middle = head.x + 6;
                    draw({ { middle, 19 }, { middle, 36 } });
                    draw({ { middle - 8, 52 }, { middle, 36 }, { middle + 8, 52 } });
                    if (i == kSearches) // with a hand over his eyes
                    {
                        // From the shoulder out to the elbow and back up to the brow.
                        draw({ { middle, 23 }, { 43, 20 }, { 35, 11 } });
                        draw({ { middle, 23 }, { 18, 36 } });
                    }
                    else if (i == kFishes)
                    {
                        draw({ { middle, 23 }, { 30, 28 } });
                        draw({ { 26, 31 }, { 50, 9 } }, 2);
                        draw({ { 50, 9 }, { 50, 44 }, { 47, 47 } }, 1);
                    }
                    else
                    {
                        // The hands move against each other, since their heights add up to 46: 22
                        // and 24, 28 and 18, 34 and 12, 40 and 6. Figure 3 has the last pair and
                        // figure 4 the first, and poses repeat after four figures, so 4 and 8 look
                        // alike.
                        const int32_t arm = 22 + i % 4 * 6;
                        draw({ { 16, arm }, { middle, 24 }, { 42, 46 - arm } });
                    }
                }
            return picture;
        }

        Image LotBars()
        {
            constexpr Color glow = 0xFF57719B;
            Image picture(kLotArt.width, kLotArt.height);
            // The border keeps its default width of 1 and has no colour, so a clear pixel runs
            // around each bar. The upper half of the picture is the dark bar, the lower half the
            // glowing one, which fades downwards.
            DrawBox(picture, { 0, 0, 210, 48 }, { 0, Fade(kDeep, 0.55f), Fade(kDeep, 0.55f) });
            DrawBox(picture, { 0, 48, 210, 96 }, { 0, Fade(glow, 0.7f), Fade(glow, 0.45f) });
            return picture;
        }

        Image LifeBar()
        {
            Image picture(24, 24);
            DrawBox(picture, { 0, 0, 24, 24 }, { 2, 0xFFE05A4A, 0xFFA83226, kDeep, 1 });
            return picture;
        }

        bool WriteCompanyArt()
        {
            // Stops at the first picture that can't be saved and returns false, so those after it
            // are not written.
            return SaveTga(u"DUI/Interface/PrivateChatDlg_278X298_00_000.tga", Window(278, 298)) &&
                   SaveTga(u"DUI/Interface/PrivateChatDlg_278X458_00_000.tga", Window(278, 458)) &&
                   SaveTga(u"DUI/Interface/PrivateChatDlg_200X27_00_000_MiniBG.tga", ChatBar()) &&
                   SaveTga(u"DUI/Interface/PartySearch_344X460_BG.tga", Window(344, 460)) &&
                   SaveTga(u"DUI/Interface/PartySearch_344X27_MINIBG.tga", Window(344, 27)) &&
                   SaveTga(kColourArt.file, Colours()) && SaveTga(kLifeArt.file, LifeBar()) &&
                   SaveTga(kLotArt.file, LotBars()) && SaveTga(kGestureArt.file, Gestures()) &&
                   SaveTga(u"DUI/Image/PostOfficeIcon_16X16_00_000.tga", PostMarks());
        }
        DEMO_PART(CompanyArt, WriteCompanyArt);

        bool WriteEmoticons()
        {
            constexpr const char16_t* words[] = { u":)", u":D", u":(", u";)", u":o", u":p", u"<3", u"^^", u"zz",
                u"!!" };
            std::u16string text = u"// emoticons\r\n";
            // One row a word, its fields parted by tabs. The place in the list gives both the code
            // and the last number: the first word gets {E100} and 9820, the tenth {E109} and 9829.
            // Add new words at the end, as one put in between would shift the codes of all that
            // follow.
            for (int32_t i = 0; i < int32_t(std::size(words)); i++)
                text += Format(u"%s\t{E1%02d}\t1\t400\t400\t0\t0\t0\t%d\r\n", words[i], i, 9820 + i);
            return SaveTable(u"LANG\\eng\\EMO\\text_ani.ndt", text);
        }
        DEMO_PART(Emoticons, WriteEmoticons);
    }
}
