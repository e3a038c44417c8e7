/*
 * Paints the battlefield's pictures in memory and saves them as TGA files: command buttons, maps,
 * meeting pictures, icons, bars, dice and result banners. The part at the end makes the folders
 * and then runs the savers one after another, stopping at the first that returns false. Maps and
 * meeting pictures take their colours from the same ground functions, so both show the same land.
 * The sheets are grids of cells, where a cell's row and column decide which picture it is.
 */
#include "demo/interface/BattlefieldArt.h"

#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "demo/world/Battlefield.h"
#include "demo/world/Hall.h"
#include "demo/world/VillageGround.h"
#include "platform/File.h"

#include <algorithm>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kGold = 0xFFE6CC8A, kBrass = 0xFF9C8350, kNight = 0xFF14171E;

        // --- Commands: a row each, with its four looks ---

        struct Command
        {
            // Counted from zero down the sheet. Rows that no command names are left undrawn, so
            // the gaps in the lists below are harmless to the positions of the others.
            int32_t row;
            std::u16string_view word;
        };
        struct CommandSheet
        {
            const char16_t* file;
            Size cell;
            // Sets the picture's height, so it must be greater than the highest row used: kMore
            // goes up to row 11 and its sheet has 12.
            int32_t rows;
            std::span<const Command> commands;
        };

        // Paints one sheet: the command picks the row, the look picks the column. The picture is
        // always four cells wide, so 43 x 38 cells in 5 rows make 172 x 190.
        bool SaveCommands(const CommandSheet& sheet)
        {
            // The look is the index here and the column in the sheet, so reordering the pairs
            // would swap the buttons' states. The pressed face is darker above than below, the
            // reverse of the normal one, which makes it look sunk.
            constexpr Color kFaces[][2] = { { 0xFF465166, 0xFF2B3342 }, { 0xFF1D232E, 0xFF2A3240 },
                { 0xFF5D709A, 0xFF394864 }, { 0xFF2C313B, 0xFF252A33 } }; // normal, pressed, under the mouse, disabled
            const auto [width, height] = sheet.cell;
            Image picture(4 * width, sheet.rows * height);
            for (const Command& command : sheet.commands)
                for (int32_t look = 0; look < 4; look++)
                {
                    // Row 3, look 2 of a 43 x 38 sheet covers 86 to 129 across and 114 to 152
                    // down.
                    const Rect cell{ look * width, command.row * height, (look + 1) * width,
                        (command.row + 1) * height };
                    DrawBox(picture, cell,
                        { 6, kFaces[look][0], kFaces[look][1], look == 2 ? kGold : kBrass, 1,
                            Fade(0xFFFFFFFF, 0.15f) });
                    // Grey for the disabled look, pale for the one under the mouse, gold for the
                    // other two. The same ink above and below gives letters without a gradient.
                    const Color ink = look == 3 ? 0xFF6A6E78 : look == 2 ? 0xFFFFF0C8 : kGold;
                    Write(picture, cell, command.word,
                        { .face = u"NanumGothic", .height = 12, .weight = 700, .top = ink, .bottom = ink });
                }
            return SaveTga(sheet.file, picture);
        }

        bool SaveAllCommands()
        {
            constexpr Command kOrders[] = { { 2, u"End\nturn" }, { 3, u"Quit\nbattle" }, { 4, u"Leave" } };
            constexpr Command kCommands[] = { { 0, u"Walk" }, { 1, u"Stop\nwork" }, { 3, u"Use" }, { 5, u"Move\ndone" },
                { 8, u"Walk\non" }, { 9, u"Stop\nhim" } };
            constexpr Command kMore[] = { { 2, u"All\nashore" }, { 3, u"Back" }, { 7, u"Lay\ntraps" }, { 9, u"Net" },
                { 10, u"Fire" }, { 11, u"Take\nback" } };
            constexpr Command kLast[] = { { 0, u"Guard" }, { 1, u"Get off" } };
            constexpr Command kSkips[] = { { 1, u"Skip" }, { 3, u"..." } }, kSizes[] = { { 6, u"-" }, { 7, u"+" } };
            // The sheets only view the arrays above, which live until this function returns. For
            // kTalkSkipArt and kRewardTalkArt just the file name is taken; the size comes from the
            // cell and rows given here, so it has to be kept in step with those declarations by
            // hand.
            return SaveCommands({ u"dui/button/battlecharmenu_43x38_00_000_iconbutton.tga", { 43, 38 }, 5, kOrders }) &&
                   SaveCommands({ u"NGImg/DUI/BFCommandMenu_43X38.TGA", { 43, 38 }, 10, kCommands }) &&
                   SaveCommands({ u"NGImg/DUI/BFCommandSubMenu_40X40.TGA", { 40, 40 }, 12, kMore }) &&
                   SaveCommands({ u"NGImg/DUI/BFCommandSubMenu01_40X40.TGA", { 40, 40 }, 2, kLast }) &&
                   SaveCommands({ kTalkSkipArt.file, { 38, 32 }, 4, kSkips }) &&
                   SaveCommands({ kRewardTalkArt.file, { 21, 21 }, 8, kSizes });
        }

        // What the hut's works better: blows, steps, blows.
        bool SaveWorkSigns()
        {
            // The sheet has room for 12 x 12 cells, of which the words fill the first three of the
            // top row.
            constexpr int32_t kCell = 40, kSide = 480;
            constexpr std::u16string_view kWords[] = { u"Whet-\nstone", u"Good\nboots", u"Fine\nsteel" };
            Image picture(kSide, kSide);
            for (int32_t i = 0; i < int32_t(std::size(kWords)); i++)
            {
                const Rect cell{ i * kCell, 0, (i + 1) * kCell, kCell };
                DrawBox(picture, cell, { 5, 0xFF5A4630, 0xFF2E2418, kBrass, 1.5f, Fade(0xFFFFFFFF, 0.2f) });
                Write(picture, cell, kWords[i],
                    { .face = u"NanumGothic", .height = 12, .weight = 700, .top = kGold, .bottom = kGold });
            }
            return SaveTga(u"NGImg/BFUpgradeKind_40X40.tga", picture);
        }

        // --- The map ---

        Color PaintGround(float x, float y)
        {
            // Indexed by the value of Cover, so the colours must stand in the order of that
            // enumeration. The assertion below catches a missing colour, but not two that have
            // changed places.
            constexpr Color kCovers[] = { 0xFFCBB98A, 0xFF9A7A50, 0xFF6E8C46, 0xFF7E9C50, 0xFF43663A, 0xFF8A8A86,
                0xFF9A968C, 0xFFB89C50, 0xFF5A4A3C, 0xFF6C675E };
            static_assert(std::size(kCovers) == size_t(Cover::Count));
            // A negative distance means water. It is decided before cover and light, so the river
            // has one flat colour whatever the slope beneath it.
            if (DistanceToRiver(x, y) < 0)
                return 0xFF4A7A9A;
            const NiPoint3 normal = GroundNormal(x, y);
            // Level ground, with a normal of (0, 0, 1), gets 0.55 + 0.9 * 0.5 = 1 and keeps its
            // plain colour. Slopes facing left and up on the map become lighter, those facing
            // right and down darker.
            const float light =
                std::clamp(0.55f + 0.9f * (normal.z * 0.5f - normal.x * 0.6f + normal.y * 0.6f), 0.3f, 1.3f);
            const Color ground = kCovers[size_t(GroundCover(x, y))];
            // Below 1 the ground is mixed with a dark green, above 1 with a pale yellow by at most
            // 0.3. Both branches meet at the plain colour, so no edge shows where the light passes
            // 1.
            return light < 1 ? Mix(0xFF10180C, ground, light) : Mix(ground, 0xFFFFFFE0, light - 1);
        }

        // In four tiles. Colours are asked for by the part of the whole that lies to the left and above: 0 ... 1.
        bool SaveMap(std::initializer_list<FieldMeeting> fields, Color (*colourAt)(float across, float down))
        {
            // The whole is 480 x 640: tiles 0 and 1 lie above, 2 and 3 below, and the file names
            // count them from 1. The added 0.5 asks for the middle of a pixel, so tile 3 starts at
            // 240.5 / 480 across and 320.5 / 640 down.
            constexpr int32_t kWidth = 240, kHeight = 320, kTiles = 4;
            bool good = true;
            for (int32_t tile = 0; tile < kTiles; tile++)
            {
                // The second picture is never drawn on; it is saved as it was created, under the
                // name ending in f.
                Image picture(kWidth, kHeight), over(4, 4);
                for (int32_t y = 0; y < kHeight; y++)
                    for (int32_t x = 0; x < kWidth; x++)
                        picture.Set(x, y,
                            colourAt((float(tile % 2 * kWidth + x) + 0.5f) / (2 * kWidth),
                                (float(tile / 2 * kHeight + y) + 0.5f) / (2 * kHeight)));
                // Fields given together get the same tile, painted once. The earlier result stands
                // last in the condition, so a failure is remembered without keeping later tiles
                // from being tried.
                for (const FieldMeeting& meeting : fields)
                    good = SaveTga(Format(u"DUI/Interface/%sMainMapImage%d.tga", meeting.picture, tile + 1), picture) &&
                           SaveTga(Format(u"DUI/Interface/%sMainMapImage%df.tga", meeting.picture, tile + 1), over) &&
                           good;
            }
            return good;
        }

        // The meadow is cut out of the village's land. The hall is as wide as it is long, but fills the same sheet.
        bool SaveMaps()
        {
            // 153.6 / 480 and 204.8 / 640 are both 0.32 units per pixel, so the land isn't
            // stretched. Down is negative because the ground's y grows upwards while the picture's
            // rows grow downwards.
            return SaveMap({ kWolfMeadow, kFerryBend },
                       [](float across, float down) { return PaintGround(153.6f * across, -204.8f * down); }) &&
                   SaveMap({ kEmberHall },
                       [](float across, float down) {
                           // One side length serves both directions, so in the 480 x 640 sheet the
                           // hall appears taller than it is wide.
                           return hall::GroundColour(
                               hall::kLeft + hall::kSide * across, hall::kUpper - hall::kSide * down);
                       });
        }

        // Before the battle: where both sides stand, with trees, and with flag and paws.
        bool SaveMeeting(const FieldMeeting& meeting)
        {
            const bool isHall = meeting.picture == kEmberHall.picture;
            // A cell takes 1.6 / 0.2 = 8 pixels outdoors. The hall's coarser pixel shows 96 x 48
            // units instead of 64 x 32.
            const float kCell = 1.6f, kPixel = isHall ? 0.3f : 0.2f; // units
            constexpr Size kSize{ 320, 160 };
            // The middle between the two starts, each moved 2 cells right and 1 down: starts at x
            // = 10 and 30 give 44 * 1.6 / 2 = 35.2 units, which is cell 22. Cells count downwards,
            // hence the minus for y.
            const float middleX = float(meeting.start.x + meeting.foeStart.x + 4) * kCell / 2,
                        middleY = -float(meeting.start.y + meeting.foeStart.y + 2) * kCell / 2;
            // From a cell to its pixel. middleY is already negative, so adding it gives the
            // distance below the middle. The loops further down do the reverse, from pixel to
            // ground, and must use the same middle and scale, or the marks would stand on the
            // wrong spot.
            const auto placeOf = [&](Point cell) -> Point
            {
                return { int32_t((float(cell.x) * kCell - middleX) / kPixel) + kSize.width / 2,
                    int32_t((float(cell.y) * kCell + middleY) / kPixel) + kSize.height / 2 };
            };
            Image picture(kSize.width, kSize.height);
            for (int32_t y = 0; y < kSize.height; y++)
                for (int32_t x = 0; x < kSize.width; x++)
                {
                    const float atX = middleX + float(x - kSize.width / 2) * kPixel,
                                atY = middleY - float(y - kSize.height / 2) * kPixel;
                    // atX and atY are measured from the field's upper left corner, so the hall
                    // adds its own corner to reach its coordinates.
                    picture.Set(x, y,
                        isHall ? hall::GroundColour(hall::kLeft + atX, hall::kUpper + atY) : PaintGround(atX, atY));
                }
            constexpr int32_t kTree = 11;
            // One try for a tree in each square of 11 pixels, shifted by the hash so that the grid
            // doesn't show. The condition on isHall leaves the hall without trees. Going downwards
            // lets a lower crown cover the one behind it.
            for (int32_t row = 0; row < kSize.height && !isHall; row += kTree)
                for (int32_t column = 0; column < kSize.width; column += kTree)
                {
                    const int32_t x = column + int32_t(8 * Hash(column, row, 3)),
                                  y = row + int32_t(8 * Hash(column, row, 4));
                    const float atX = middleX + float(x - kSize.width / 2) * kPixel,
                                atY = middleY - float(y - kSize.height / 2) * kPixel;
                    // A crown reaches at most 5 pixels, or 1 unit, from its point, so a distance
                    // of more than 2 keeps it off the water.
                    if (GroundCover(atX, atY) == Cover::Forest && DistanceToRiver(atX, atY) > 2)
                        DrawDisc(picture, { x - 4, y - 4, x + 5, y + 5 }, 0xFF3C6A34, 0xFF1E3A1C);
                }
            // Marks come after ground and trees, so that nothing hides them.
            const Point own = placeOf({ meeting.start.x + 2, meeting.start.y }),
                        foes = placeOf({ meeting.foeStart.x + 2, meeting.foeStart.y + 1 });
            DrawBox(picture, { own.x, own.y - 20, own.x + 18, own.y - 7 }, { 1, 0xFF70B0FF, 0xFF2A5AA8, kNight, 1 });
            // The pole's ends count from the rectangle's corner: -4 + 4 puts it at own.x, along
            // the left edge of the cloth, and it is drawn last to cover that edge.
            DrawLine(picture, { own.x - 4, own.y - 22, own.x + 4, own.y + 4 }, { 4, 1 }, { 4, 25 }, 2.4f, kNight);
            DrawDisc(picture, { foes.x - 8, foes.y - 4, foes.x + 8, foes.y + 9 }, 0xFFE84030, kNight); // a paw
            for (const Point toe : { Point{ -11, -6 }, Point{ -5, -12 }, Point{ 2, -12 }, Point{ 8, -6 } })
                DrawDisc(picture, { foes.x + toe.x - 1, foes.y + toe.y - 1, foes.x + toe.x + 6, foes.y + toe.y + 7 },
                    0xFFE84030, kNight);
            return SaveTga(Format(u"DUI/Interface/%sMainMapImage.tga", meeting.picture), picture);
        }

        bool SaveMapIcons()
        {
            constexpr int32_t kCell = 20;
            constexpr Color kOwn = 0xFF62D060, kAlly = 0xFF70B0FF, kEnemy = 0xFFE84030;
            // One colour per column of the bottom row. Colours come in pairs, the leader's first,
            // and the gold one at the end stands alone.
            constexpr Color kFighters[] = { kOwn, kOwn, kAlly, kAlly, kEnemy, kEnemy, kGold };
            Image picture(7 * kCell, 4 * kCell);
            // The inset shrinks the cell on all sides: 3 leaves 14 of the 20 pixels, 5 leaves 10.
            const auto cell = [](int32_t column, int32_t row, int32_t inset) -> Rect {
                return { column * kCell + inset, row * kCell + inset, (column + 1) * kCell - inset,
                    (row + 1) * kCell - inset };
            };
            for (int32_t column = 0; column < 7; column++)
            {
                for (int32_t row = 0; row < 3; row++)
                    DrawBox(picture, cell(column, row, 3), { 3, row == 1 ? kEnemy : kOwn, kNight, kGold, 1 });
                // Even columns get the larger disc with a white rim, odd ones the smaller with a
                // dark rim.
                const bool leads = column % 2 == 0;
                DrawDisc(picture, cell(column, 3, leads ? 3 : 5), kFighters[column], leads ? 0xFFFFFFFF : kNight);
            }
            return SaveTga(u"dui/Image/BFMapIcon_20X20.tga", picture);
        }

        // --- Others ---

        bool SaveEntryPictures()
        {
            constexpr Color kCells[] = { 0xFF262C38, 0xFFFFFFFF, 0xFF3A7AD0, 0xFFD04838, 0xFF58A858, 0xFF9858C8 };
            Image grid(kFieldRangeArt.width, kFieldRangeArt.height), rows(kFieldRowArt.width, kFieldRowArt.height);
            // Squares of 6 pixels at steps of 7, so a one-pixel gap separates them; the last ends
            // at 41.
            for (int32_t i = 0; i < 6; i++)
                DrawBox(grid, { i * 7, 0, i * 7 + 6, 6 }, { 0, kCells[i], kCells[i] });
            for (int32_t look = 0; look < 4; look++)
            {
                // The look holds two answers: its half tells whether the row goes, its parity
                // whether it is chosen. Look 3 is therefore grey with a thick gold border, at 177
                // to 235 down.
                const bool goes = look < 2, chosen = look % 2;
                DrawBox(rows, { 0, look * 59, 219, look * 59 + 58 },
                    { 5, goes ? 0xFF34465C : 0xFF23272F, goes ? 0xFF202C3C : 0xFF1A1D23, chosen ? kGold : 0xFF4A4E58,
                        chosen ? 2.f : 1.f });
            }
            return SaveTga(kFieldRangeArt.file, grid) && SaveTga(kFieldRowArt.file, rows);
        }

        bool SaveLifeBars()
        {
            const auto bar = [](Color top, Color bottom)
            {
                Image picture(200, 7);
                DrawBox(picture, { 0, 0, 200, 7 }, { 2, top, bottom });
                return picture;
            };
            return SaveTga(u"DUI/Image/BFHP_200X7_BAR.TGA", bar(0xFF80E070, 0xFF2E8A30)) &&
                   SaveTga(u"DUI/Image/BFHP_200X7_BAR_RED.TGA", bar(0xFFFF7060, 0xFFA82018));
        }

        bool SaveDice()
        {
            constexpr int32_t kWidth = 40;
            constexpr std::u16string_view kDigits = u"0123456789";
            Image picture(kDiceArt.width, kDiceArt.height);
            for (int32_t i = 0; i < int32_t(kDigits.size()); i++)
            {
                // The digit is also its column, so 7 starts at 280. The box stops one pixel short
                // of the next cell to keep neighbours apart.
                const Rect cell{ i * kWidth, 0, (i + 1) * kWidth - 1, kDiceArt.height };
                DrawBox(picture, cell, { 7, 0xFFF4ECD8, 0xFFC8BC9C, kBrass, 2 });
                Write(picture, cell, kDigits.substr(size_t(i), 1),
                    { .height = 44, .weight = 2, .top = 0xFF5A1A14, .bottom = 0xFF2A0C08 });
            }
            return SaveTga(kDiceArt.file, picture);
        }

        // What is said about the dice, in two sizes; and the flag where somebody goes to.
        bool SaveTalkAndFlag()
        {
            const auto window = [](int32_t height)
            {
                Image picture(287, height);
                DrawBox(
                    picture, { 0, 0, 287, height }, { 6, Fade(0xFF20283A, 0.8f), Fade(0xFF10141E, 0.7f), kGold, 1 });
                return picture;
            };
            constexpr Rect kWhole{ 0, 0, 19, 35 };
            // The pole stands at the right and the cloth hangs to its left, painted second so that
            // its border lies over the pole.
            Image flag(kWhole.right, kWhole.bottom);
            DrawLine(flag, kWhole, { 16, 2 }, { 16, 34 }, 2, kNight);
            DrawBox(flag, { 2, 3, 16, 15 }, { 1, 0xFFFF7060, 0xFFA82018, kNight, 1 });
            return SaveTga(u"DUI\\Interface\\RaidRewardChatBig_287X371.tga", window(371)) &&
                   SaveTga(u"DUI\\Interface\\RaidRewardChatSmall_287X213.tga", window(213)) &&
                   SaveTga(u"dui\\image\\BFFlagIcon.tga", flag);
        }

        // Who has won, in two halves side by side.
        bool SaveResults()
        {
            bool good = true;
            // The first pair is spelled out because the list's type is deduced from it; bare
            // braces alone couldn't supply one.
            for (const bool isWon : { true, false })
                for (const auto& [file, width] : { std::pair(u"DUI/Interface/BF%sBG%d_512X512.tga", 742),
                         { u"DUI/Interface/BF%sPvpBG%d_512X512.tga", 742 },
                         { u"DUI/Interface/BF%s_NORMAL_BF_%d.tga", 342 } })
                {
                    const bool isPlain = width < 400;
                    const Color light = isWon ? 0xFFE0A63A : 0xFF8A4A44, dark = isWon ? 0xFF6E4A14 : 0xFF3A1E1E;
                    Image banner(width, 48);
                    DrawBox(banner, { 0, 0, width, 48 }, { 6, Fade(light, 0.7f), Fade(dark, 0.7f), kGold, 1 });
                    Write(banner, { 0, 0, width, 48 }, isWon ? u"Victory!" : u"Defeat",
                        { .height = 34, .weight = 2, .top = 0xFFFFF4D6, .bottom = 0xFFE6CC8A, .edge = 0xD0141722 });
                    for (int32_t half = 0; half < 2; half++)
                    {
                        // The half lies in the upper left of a larger sheet, and the rest stays
                        // undrawn. For a width of 742 the second half reads columns 371 to 742,
                        // and the last is held at 741 to stay inside the banner.
                        Image part(512, 64);
                        for (int32_t y = 0; y < banner.height; y++)
                            for (int32_t x = 0; x <= width / 2; x++) // a column of the other half hides the seam
                                part.Set(x, y, banner.At(std::min(half * width / 2 + x, width - 1), y));
                        // The spelling is part of the file name: the narrow banner needs capitals,
                        // the wide ones don't.
                        const char16_t* const word = isPlain ? (isWon ? u"WIN" : u"LOSE") : (isWon ? u"Win" : u"Lose");
                        // Unlike a chain of &&, this still saves the remaining banners after a
                        // failure and reports it at the end.
                        good &= SaveTga(Format(std::u16string_view(file), word, half + 1), part);
                    }
                }
            return good;
        }

        DEMO_PART(BattlefieldArt,
            []
            {
                // Folders come first because the savers write into them.
                return platform::MakeFolders(u"NGImg\\DUI") && platform::MakeFolders(u"dui\\button") &&
                       platform::MakeFolders(u"DUI\\Interface") && platform::MakeFolders(u"DUI\\Image") &&
                       SaveAllCommands() && SaveWorkSigns() && SaveMaps() && SaveMeeting(kWolfMeadow) &&
                       SaveMeeting(kFerryBend) && SaveMeeting(kEmberHall) && SaveMapIcons() && SaveEntryPictures() &&
                       SaveLifeBars() && SaveDice() && SaveTalkAndFlag() && SaveResults();
            });
    }
}
