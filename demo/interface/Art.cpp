/*
 * Paints the shared pictures of the demo's interface in code and saves them as TGA files under the
 * names by which they are loaded. Small painters build each sheet from boxes, discs, lines and
 * arrows, mostly with the four button looks side by side, and WriteArt pairs every result with one
 * or more file names. The painters keep no state and can run in any order; within one, later
 * shapes lie over earlier ones. The sizes and places of the cells are a contract with whoever cuts
 * the sheets, so they must not change here alone.
 */
#include "demo/interface/Art.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "platform/File.h"
#include "ui/DefaultElements.h"
#include "ui/DialogForm.h"

#include <cmath>
#include <string>

using platform::Image;

namespace demo
{
    namespace
    {
        // Dark steel with brass edges.
        constexpr Color kDeep = 0xFF14171E, kSteel = 0xFF262C38, kLight = 0xFF3A4354, kBrass = 0xFF9C8350,
                        kBright = 0xFFE6CC8A, kGlow = 0xFF57719B, kGrey = 0xFF565C68, kClear = 0;

        // The filling runs from top to bottom. A top darker than the bottom makes a button look
        // pushed in, as the pressed row does.
        struct ButtonColors
        {
            Color top, bottom, border;
        };
        // The place in this table is also the column in the sheets. Other painters use the numbers
        // 2 and 3 directly, so a new order would have to be carried through to them.
        constexpr ButtonColors kButtonLooks[] = {
            // normal, pressed, under the mouse, disabled
            { 0xFF465166, 0xFF2B3342, kBrass },
            { 0xFF1D232E, 0xFF2A3240, kBrass },
            { 0xFF5D709A, 0xFF394864, kBright },
            { 0xFF2C313B, 0xFF252A33, 0xFF474A50 },
        };

        // The size is that of one look; the picture is four times as wide. With { 24, 24 } the
        // look under the mouse fills columns 48 to 71. The pressed look gets no white sheen, which
        // would make it seem raised.
        Image FourLooks(Size size, float radius)
        {
            Image picture(size.width * 4, size.height);
            for (int32_t i = 0; i < 4; i++)
            {
                const ButtonColors& look = kButtonLooks[i];
                DrawBox(picture, { i * size.width, 0, (i + 1) * size.width, size.height },
                    { radius, look.top, look.bottom, look.border, 1, i == 1 ? kClear : Fade(0xFFFFFFFF, 0.18f) });
            }
            return picture;
        }

        // Each box lies one pixel further in than the one before: a dark outer line, a brass line,
        // then the title bar. The second box has a clear filling, so the steel under it stays. The
        // brass line in row 26 parts the title from the body. The numbers fit a picture of 96 by
        // 96 and do not follow kWindowArt.
        Image Window()
        {
            constexpr int32_t title = 26;
            Image picture(kWindowArt.width, kWindowArt.height);
            DrawBox(picture, { 0, 0, 96, 96 }, { 8, kSteel, kSteel, kDeep, 1 });
            DrawBox(picture, { 1, 1, 95, 95 }, { 7, kClear, kClear, kBrass, 1 });
            DrawBox(picture, { 2, 2, 94, title }, { 6, kLight, 0xFF2C3443, kClear, 0, Fade(0xFFFFFFFF, 0.15f) });
            DrawBox(picture, { 2, title, 94, title + 1 }, { 0, kBrass, kBrass });
            return picture;
        }

        Image Tab()
        {
            // Painted 32 high though only 24 rows are kept: the lowest 8 rows, with the bottom
            // edge and its round corners, fall away in the copy below, and the tab joins what is
            // under it.
            Image picture = FourLooks({ 24, 32 }, 6);
            // Some windows switch a tab off while it is open. What is switched off is drawn half as bright.
            constexpr int32_t off = 72;
            // Column 72 is the fourth look, 3 * 24. A brighter box covers the grey one there, so
            // that an open tab still reads well after it has been dimmed.
            DrawBox(picture, { off, 0, off + 24, 32 }, { 6, 0xFF6A7EA8, 0xFF3A4660, 0xFFFFF0B0, 2 });
            Image cut(kTabArt.width, kTabArt.height); // open below
            for (int32_t y = 0; y < cut.height; y++)
                for (int32_t x = 0; x < cut.width; x++)
                    cut.Set(x, y, picture.At(x, y));
            return cut;
        }

        // Copies the third look over all four cells: x = 5 and x = 77 both read column 53. It can
        // work in place, because columns 48 to 71 read themselves and so are unchanged when later
        // cells need them.
        Image ChosenTab() // always as under the mouse
        {
            constexpr int32_t cell = 24, underMouse = 2;
            Image picture = Tab();
            for (int32_t y = 0; y < picture.height; y++)
                for (int32_t x = 0; x < picture.width; x++)
                    picture.Set(x, y, picture.At(underMouse * cell + x % cell, y));
            return picture;
        }

        // Cells are 404 / 4 = 101 wide and 64 / 2 = 32 high. The upper row holds the four looks;
        // the lower row, for the open page, repeats the look under the mouse, so it does not
        // change when pointed at or pressed.
        Image Bookmarks()
        {
            constexpr int32_t width = kBookmarkArt.width / 4, height = kBookmarkArt.height / 2, underMouse = 2;
            Image picture(kBookmarkArt.width, kBookmarkArt.height);
            for (int32_t row = 0; row < 2; row++)
                for (int32_t i = 0; i < 4; i++)
                {
                    const ButtonColors& look = kButtonLooks[row ? underMouse : i];
                    DrawBox(picture, { i * width, row * height, (i + 1) * width, (row + 1) * height },
                        { 8, look.top, look.bottom, look.border, 2 });
                }
            return picture;
        }

        Image Box(Size size, const BoxLook& look)
        {
            Image picture(size.width, size.height);
            DrawBox(picture, { 0, 0, size.width, size.height }, look);
            return picture;
        }

        // The filling is the same in all four cells and only the edge changes, so it passes for a
        // field and not for a button. The cell width comes from the number of looks: 96 / 4 = 24.
        Image FieldButton()
        {
            Image picture(kFieldButtonArt.width, kFieldButtonArt.height);
            const int32_t width = picture.width / int32_t(std::size(kButtonLooks));
            for (int32_t i = 0; i < int32_t(std::size(kButtonLooks)); i++)
                DrawBox(picture, { i * width, 0, (i + 1) * width, picture.height },
                    { 3, kDeep, 0xFF1B202A, Fade(kButtonLooks[i].border, 0.7f), 1 });
            return picture;
        }

        // Two states of 24 rows each, one above the other: dark steel first, pale gold second.
        Image Agreement()
        {
            Image picture(kAgreementArt.width, kAgreementArt.height);
            DrawBox(picture, { 0, 0, 94, 24 }, { 4, kSteel, kDeep, kGrey, 1 });
            DrawBox(picture, { 0, 24, 94, 48 }, { 4, 0xFFF0E6C8, 0xFFD8C48A, kBright, 1 });
            return picture;
        }

        // The close button above, the minimise button below it.
        Image TitleButtons()
        {
            // The picture is 84 wide and 105 high. The buttons stand in rows 0 and 84, that is 4 *
            // 21; the three rows of cells between them stay empty but must be there to keep the
            // second one in its place.
            constexpr int32_t size = 21;
            Image picture(4 * size, 5 * size);
            // Painted once and copied into both rows, so the two buttons share their faces and
            // differ only in the sign drawn on top afterwards.
            const Image looks = FourLooks({ size, size }, 4);
            for (int32_t row : { 0, 84 })
                for (int32_t y = 0; y < size; y++)
                    for (int32_t x = 0; x < 4 * size; x++)
                        picture.Set(x, row + y, looks.At(x, y));
            for (int32_t i = 0; i < 4; i++)
            {
                // The signs are drawn once per look, since the disabled one is grey. Points count
                // from the upper left corner of the cell, which is why the bar in row 84 can use
                // small numbers too.
                const Color color = i == 3 ? kGrey : kBright;
                const Rect cell = { i * size, 0, (i + 1) * size, size };
                DrawLine(picture, cell, { 7, 7 }, { 14, 14 }, 2, color);
                DrawLine(picture, cell, { 14, 7 }, { 7, 14 }, 2, color);
                DrawLine(picture, { cell.left, 84, cell.right, 84 + size }, { 6, 14 }, { 15, 14 }, 2, color);
            }
            return picture;
        }

        // The arrow is the same in each cell, for controls that expect several looks. { 14, 12 }
        // with 4 looks gives a picture of 56 by 12.
        Image DropDownArrows(Size size, int32_t looks)
        {
            Image picture(size.width * looks, size.height);
            for (int32_t i = 0; i < looks; i++)
                DrawArrow(picture, { i * size.width, 0, (i + 1) * size.width, size.height }, Direction::Down, kBright);
            return picture;
        }

        // What check boxes, lists, scroll bars and the like cut their parts from.
        Image Controls()
        {
            // Each rectangle is the place of one part on the sheet. Parts that belong together are
            // apart here, so that a control can lay one over the other.
            Image sheet(kControlSheetSize.width, kControlSheetSize.height);
            const BoxLook field = { 3, kDeep, 0xFF1B202A, kBrass, 1 }, knob = { 3, 0xFF5D6B86, 0xFF3A4457, kBrass, 1 };
            DrawBox(sheet, { 260, 4, 280, 24 }, field);
            // The tick has a cell of its own, 24 pixels to the right of the empty box and just as
            // large, so it fits exactly when laid over it.
            DrawLine(sheet, { 284, 4, 304, 24 }, { 5, 10 }, { 9, 15 }, 3, kBright);
            DrawLine(sheet, { 284, 4, 304, 24 }, { 9, 15 }, { 15, 5 }, 3, kBright);
            DrawDisc(sheet, { 261, 29, 279, 47 }, kDeep, kBrass);
            // The dot of a radio button, also 24 pixels to the right of its ring: the centres are
            // (270, 38) and (294, 38).
            DrawDisc(sheet, { 289, 33, 299, 43 }, kBright, kBright);
            DrawBox(sheet, { 260, 52, 380, 72 }, field);
            DrawArrow(sheet, { 308, 4, 324, 22 }, Direction::Down, kBright);
            DrawBox(sheet, { 260, 76, 380, 84 }, { 3, kDeep, kDeep, kGrey, 1 });
            DrawBox(sheet, { 384, 52, 400, 72 }, knob);
            DrawBox(sheet, { 330, 4, 344, 20 }, { 0, Fade(kDeep, 0.7f), Fade(kDeep, 0.7f) });
            DrawBox(sheet, { 348, 4, 362, 18 }, knob);
            // An arrow shares the rectangle of its knob and has to come after it, or the knob
            // would hide it.
            DrawArrow(sheet, { 348, 4, 362, 18 }, Direction::Up, kBright);
            DrawBox(sheet, { 348, 22, 362, 36 }, knob);
            DrawArrow(sheet, { 348, 22, 362, 36 }, Direction::Down, kBright);
            DrawBox(sheet, { 18, 86, 31, 95 }, { 2, 0xFF6A7994, 0xFF6A7994, kBrass, 1 });
            DrawBox(sheet, { 260, 110, 290, 134 }, { 4, 0xFF465166, 0xFF2B3342, kBrass, 1 });
            DrawBox(sheet, { 200, 197, 230, 227 }, { 3, Fade(kGlow, 0.2f), Fade(kGlow, 0.08f), kBright, 1.5f });
            DrawBox(
                sheet, { 196, 137, 238, 179 }, { 5, Fade(kDeep, 0.94f), Fade(kDeep, 0.94f), kBright, 1 }); // tool tip
            DrawBox(sheet, { 260, 90, 292, 106 }, { 0, kLight, 0xFF2C3443 });
            DrawBox(sheet, { 296, 90, 328, 106 }, { 0, Fade(0xFFFFFFFF, 0.04f), Fade(0xFFFFFFFF, 0.04f) });
            return sheet;
        }

        Image Picture()
        {
            // The box gives the sky and the brass edge. The painting after it stays two pixels
            // inside, so the edge is not covered, and returns a clear colour wherever the sky
            // should remain.
            Image picture = Box({ 48, 48 }, { 4, 0xFF3D5C76, 0xFF8FA58C, kBrass, 1 });
            Draw(picture, { 2, 2, 46, 46 },
                [](float x, float y) -> Color
                {
                    // The noise depends on x alone, so each column has one height for the hills
                    // around row 30. Hills are tested before the sun and would therefore hide it
                    // where they meet.
                    const float hills = 30 + 6 * Noise(x / 9, 0, 3);
                    return y > hills ? 0xFF4C6B3D : std::hypot(x - 33, y - 11) < 5 ? 0xFFF4E3A1 : kClear;
                });
            return picture;
        }

        // Flasks, rings, crystals and blades, each in its own colour.
        Image ItemIcons()
        {
            // 120 icons in a picture of 400 by 480. The colour follows the column and the kind
            // follows the row, so no two neighbours look alike.
            constexpr int32_t size = 40, columns = 10, rows = 12;
            constexpr Color colors[] = { 0xFFD0564A, 0xFF5AA9E6, 0xFF7BC96F, 0xFFE0B84C, 0xFFB079D9, 0xFFE98BB5,
                0xFF7FD6CF, 0xFFBFC7D5, 0xFFD98E4A, 0xFF9AA86B };
            Image sheet(size * columns, size * rows);
            for (int32_t i = 0; i < columns * rows; i++)
            {
                // Icon 23 is in column 3 of row 2, so its cell is { 120, 80, 160, 120 }.
                const Rect cell = { i % columns * size, i / columns * size, i % columns * size + size,
                    i / columns * size + size };
                const Color color = colors[i % columns], dark = Mix(color, kDeep, 0.55f);
                DrawBox(sheet, { cell.left + 1, cell.top + 1, cell.right - 1, cell.bottom - 1 },
                    { 5, 0xFF343C4B, 0xFF1D222C, Fade(kBrass, 0.6f), 1 });
                // The first cell would otherwise be a flask. Its frame is already drawn, so only
                // the kind is skipped.
                if (i == 0) // kits, which have no picture of their own: a box
                {
                    DrawBox(sheet, { cell.left + 6, cell.top + 12, cell.left + 34, cell.top + 34 },
                        { 3, 0xFFB98A54, 0xFF5A3A1E, 0xFF3A2412, 1 });
                    continue;
                }
                // The kinds repeat every four rows: rows 0, 4 and 8 are flasks, and icon 23 in row
                // 2 is a crystal.
                switch (i / columns % 4)
                {
                    case 0: // flask
                        DrawBox(sheet, { cell.left + 16, cell.top + 8, cell.left + 24, cell.top + 20 },
                            { 2, 0xFFDDE6EE, 0xFF9DB0BF });
                        DrawDisc(sheet, { cell.left + 10, cell.top + 14, cell.left + 30, cell.top + 34 }, color, dark);
                        break;
                    case 1: // ring
                        DrawDisc(
                            sheet, { cell.left + 9, cell.top + 13, cell.left + 31, cell.top + 35 }, kBright, kBrass);
                        // A smaller disc in dark steel covers the middle of the gold one and
                        // leaves a band of four pixels. The stone comes last, because it overlaps
                        // the top of the band.
                        DrawDisc(sheet, { cell.left + 13, cell.top + 17, cell.left + 27, cell.top + 31 }, 0xFF262C38,
                            kBrass);
                        DrawDisc(sheet, { cell.left + 15, cell.top + 6, cell.left + 25, cell.top + 16 }, color, dark);
                        break;
                    case 2: // crystal
                        Draw(sheet, cell,
                            [&](float x, float y) -> Color
                            {
                                // At most 1 inside a diamond that is 20 wide and 28 high around
                                // the middle of the cell. The right half takes the dark colour,
                                // which gives the crystal an edge down its middle.
                                const float aside = std::abs(x - 20) / 10 + std::abs(y - 20) / 14;
                                return aside > 1 ? kClear : x < 20 ? color : dark;
                            });
                        break;
                    default: // blade
                        DrawLine(sheet, cell, { 12, 28 }, { 30, 9 }, 5, 0xFFD5DCE6);
                        DrawLine(sheet, cell, { 9, 23 }, { 17, 31 }, 4, kBrass);
                        DrawLine(sheet, cell, { 8, 32 }, { 12, 28 }, 4, color);
                }
            }
            return sheet;
        }

        // In the order of the chat's words for them: :) :D :( ;) :o :p <3 ^^ zz !!
        void DrawMood(Image& sheet, Rect cell, Color skin, int32_t mood, bool blinks)
        {
            // The numbers are the places in the list of words above, so the order is fixed. The
            // plain smile is 0 and has no name here; it takes the default mouth, as do the wink,
            // love and glad faces.
            enum Mood
            {
                Laughs = 1,
                Sad,
                Winks,
                Wonders,
                Teases,
                Loves,
                Glad,
                Sleeps,
                Angry,
            };
            constexpr Color red = 0xFFD0402E, ink = kDeep;
            DrawDisc(sheet, cell, skin, 0xFF7A5A1E);
            // Joins each point to the next, so n points give n - 1 strokes. The points count from
            // the corner of the cell.
            const auto line = [&](std::initializer_list<Point> points, Color color = ink)
            {
                for (const Point* point = points.begin(); point + 1 < points.end(); point++)
                    DrawLine(sheet, cell, point[0], point[1], 2.2f, color);
            };
            // DrawDisc wants places on the whole sheet, so the corner of the cell is added here;
            // the numbers in the calls below can then count from the cell, as those of the lines
            // do.
            const auto disc = [&](Rect area, Color color)
            {
                DrawDisc(sheet,
                    { cell.left + area.left, cell.top + area.top, cell.left + area.right, cell.top + area.bottom },
                    color, ink);
            };
            for (const int32_t x : { 9, 17 })
            {
                // The eyes stand at 9 and 17, so x > 13 picks the right one for the wink. Hearts
                // and glad arches are chosen before this value is used, and so do not blink.
                const bool isShut = blinks || mood == Sleeps || (mood == Winks && x > 13);
                if (mood == Loves)
                    disc({ x - 3, 6, x + 4, 13 }, red);
                else if (mood == Glad)
                    line({ { x - 3, 12 }, { x, 8 }, { x + 3, 12 } });
                else
                    line({ { x, isShut ? 10 : 8 }, { isShut ? x + 2 : x, isShut ? 10 : 11 } });
                // The brows fall towards the nose: the left one from (5, 5) to (11, 8), the right
                // one mirrored from (21, 5) to (15, 8).
                if (mood == Angry)
                    line({ { x < 13 ? 5 : 21, 5 }, { x < 13 ? 11 : 15, 8 } });
            }
            // Rows count downwards, so a mouth with its ends at 20 and its middle at 17 is sad,
            // and one with ends at 16 and middle at 19 smiles.
            switch (mood)
            {
                case Laughs: disc({ 7, 14, 20, 22 }, 0xFFFFFFFF); break;
                case Sad: line({ { 7, 20 }, { 10, 17 }, { 16, 17 }, { 19, 20 } }, ink); break;
                case Wonders: disc({ 10, 15, 17, 22 }, 0xFF5A2A20); break;
                case Teases:
                    // The tongue comes before the mouth, whose line then hides its upper edge.
                    disc({ 13, 16, 19, 23 }, red);
                    line({ { 7, 17 }, { 19, 17 } });
                    break;
                case Sleeps:
                case Angry: line({ { 9, 18 }, { 17, 18 } }); break;
                default: line({ { 7, 16 }, { 10, 19 }, { 16, 19 }, { 19, 16 } });
            }
        }

        // Every run of that many cells shows one mood, and the odd cells of a run blink. With 5
        // frames, cell 18 is mood 3 in frame 3, the wink with both eyes shut; cell 17 is frame 2
        // and does not blink. With 1 frame the mood changes from cell to cell and none blinks. The
        // 135 cells begin the moods again when they run out.
        Image Emoticons(Color skin, int32_t frames)
        {
            constexpr int32_t size = 30, columns = 15, rows = 9, moods = 10;
            Image sheet(size * columns, size * rows);
            for (int32_t i = 0; i < columns * rows; i++)
                DrawMood(sheet,
                    { i % columns * size + 2, i / columns * size + 2, i % columns * size + 28,
                        i / columns * size + 28 },
                    skin, i / frames % moods, i % frames % 2 == 1);
            return sheet;
        }

        // Its word stands at the lower edge, below the list that lies on it.
        Image Titled(Image picture, std::u16string_view word)
        {
            // The word gets a band of 38 rows that ends 6 above the lower edge: in a picture 220
            // high, rows 176 to 213. The picture comes by value, so the caller's own is not drawn
            // on.
            Write(picture, { 0, picture.height - 44, picture.width, picture.height - 6 }, word,
                { .height = 30, .weight = 700, .top = 0xFFFFF4D6, .bottom = kBrass, .edge = kDeep });
            return picture;
        }

        // The colours start again when there are fewer of them than marks. The list must not be
        // empty, since its size is the divisor.
        Image Marks(Size size, int32_t count, std::initializer_list<Color> colors)
        {
            Image picture(size.width * count, size.height);
            for (int32_t i = 0; i < count; i++)
            {
                const Color color = colors.begin()[size_t(i) % colors.size()];
                DrawDisc(picture, { i * size.width + 3, 3, (i + 1) * size.width - 3, size.height - 3 }, color,
                    Mix(color, kDeep, 0.5f));
            }
            return picture;
        }

        Image Padlock()
        {
            Image picture(16, 16);
            // The shackle reaches down to row 12 and the body starts at row 7, so the body has to
            // be drawn second to hide its lower end.
            DrawBox(picture, { 4, 1, 12, 12 }, { 4, 0, 0, kGrey, 1.5f });
            DrawBox(picture, { 2, 7, 14, 15 }, { 2, kBright, kBrass, kDeep, 1 });
            return picture;
        }

        bool WriteArt()
        {
            // Hardly any filling: some words are grey.
            const BoxLook selection = { 4, Fade(kGlow, 0.2f), Fade(kGlow, 0.08f), kBright, 1.5f },
                          sheet = { 6, kSteel, kDeep, kBrass, 1 };
            // The pictures are all painted while this table is built, before the first is saved.
            // Some files share one painter because different windows ask for the same look under
            // different names; the size given to Box is that of the whole picture.
            const struct
            {
                std::u16string_view file;
                Image picture;
            } files[] = {
                { kWindowArt.file, Window() },
                { kButtonArt.file, FourLooks({ 24, 24 }, 5) },
                { kTabArt.file, Tab() },
                { u"DUI/Button/Button_5X21_Tab_00.tga", Tab() },
                { kBookmarkArt.file, Bookmarks() },
                { kOpenTabArt.file, ChosenTab() },
                { u"DUI/Image/CorpsSolHall/Corps_button_01_648x39.tga", ChosenTab() },
                { u"DUI/Image/CorpsSolHall/Corps_button_02_648x39.tga", Tab() },
                { kFieldArt.file, Box({ 24, 24 }, { 3, kDeep, 0xFF1B202A, Fade(kBrass, 0.7f), 1 }) },
                { kFieldButtonArt.file, FieldButton() },
                { kPanelArt.file,
                    Box({ 24, 24 }, { 4, Fade(kDeep, 0.55f), Fade(kDeep, 0.55f), Fade(kGrey, 0.7f), 1 }) },
                { kInkArt.file, Box({ 24, 24 }, { 3, 0xFF030405, 0xFF030405, Fade(kBrass, 0.5f), 1 }) },
                { kRimArt.file, Box({ 24, 24 }, { 4, 0, 0, Fade(kGrey, 0.7f), 1 }) },
                { kAgreementArt.file, Agreement() },
                { kPictureArt.file, Picture() },
                { u"DUI/Common/Common_dxutcontrols.tga", Controls() },
                { kNewSheet, Controls() },
                { kLeagueSheet, Controls() },
                { u"DUI/Common/New_check_box_17X17.TGA", Box({ 17, 17 }, { 3, kDeep, 0xFF1B202A, kBrass, 1 }) },
                { u"DUI/Button/New_Button_Dropdown_16X16.TGA", DropDownArrows({ 16, 16 }, 1) },
                { u"DUI/Button/dropdown_button_01_56x12.TGA", DropDownArrows({ 14, 12 }, 4) },
                { u"DUI/Common/New_Dropdown_BG_174X4_20_4.TGA", Box({ 174, 28 }, { 0, kDeep, kDeep, kBrass, 1 }) },
                { u"DUI/Button/image_21X21_00_000_.tga", TitleButtons() },
                { u"DUI/Button/buttonmenu_12X12_3X3.TGA", FourLooks({ 36, 36 }, 4) },
                { u"DUI/Common/new_close_button_21x21.tga", TitleButtons() },
                { u"DUI/Image/New_selectworld_list_selected_330X36_1.tga", Box({ 330, 36 }, selection) },
                { u"DUI/Image/New_SelectWorld_charIcon2_26X26.TGA",
                    Marks({ 26, 26 }, 5, { 0xFF868686, 0xFFFBAF5D, 0xFFA3D39C, 0xFF7BC96F, 0xFFED3D1C }) },
                { u"DUI/Image/New_SelectWorld_RecommendServer_26X26.TGA", Marks({ 26, 26 }, 1, { kBright }) },
                { u"DUI/Image/New_Icon.tga", Marks({ 16, 16 }, 1, { 0xFFED3D1C }) },
                { u"DUI/Image/Event_Icon.tga", Marks({ 16, 16 }, 1, { 0xFF5AA9E6 }) },
                { u"DUI/Image/Guild_Icon.tga", Marks({ 16, 16 }, 1, { 0xFFB079D9 }) },
                { u"DUI/Image/CombatSecret_16X16.TGA", Padlock() },
                { u"DUI/Image/ITEMIMG0_40X40_00_000.tga", ItemIcons() },
                { u"DUI/Image/image_556X220_pvp_win_00.tga",
                    Titled(Box({ 556, 220 }, { 5, 0x70E0B84C, 0x20E0B84C, kBrass, 1 }), u"Won") },
                { u"DUI/Image/image_556X220_pvp_lose_00.tga",
                    Titled(Box({ 556, 220 }, { 5, 0x30343C4B, 0x30343C4B, Fade(kBrass, 0.4f), 1 }), u"Lost") },
                { u"DUI/Image/QuestCondition_157x16.tga", Box({ 157, 16 }, selection) },
                { u"DUI/Image/NewQuest_284X18_SelectBar.tga", Box({ 284, 18 }, selection) },
                { u"DUI/Image/SelectBG_350X18_00_000.TGA", Box({ 350, 18 }, selection) },
                { u"DUI/Image/SelectBG_363X36_00_000.TGA", Box({ 363, 36 }, selection) },
                { u"DUI/Image/FightGamePopUp_236X18.TGA", Box({ 236, 18 }, selection) },
                { u"DUI/Image/SystemNPC_305X25_SelectBar.TGA", Box({ 305, 25 }, selection) },
                { u"DUI/Common/Common_SelectListBox_275X18_00_000.TGA", Box({ 275, 18 }, selection) },
                { u"DUI/Image/PGameInfo_304X18_00_000_SelectList.tga", Box({ 304, 18 }, selection) },
                { u"DUI/Image/LetterSelectBG_512X32_00_000.tga", Box({ 512, 32 }, selection) },
                { u"DUI/Image/image_230x50_l_division_choice_00.tga", Box({ 230, 50 }, selection) },
                { u"DUI/Image/image_256X32_00_000_friendguildselect.tga", Box({ 256, 32 }, selection) },
                { u"DUI/Common/GameHelperSelection_226X18_00_000_.TGA", Box({ 226, 18 }, selection) },
                { u"dui/image/itemback_48x48.tga", Box({ 48, 48 }, { 5, kSteel, kDeep, Fade(kBrass, 0.7f), 1 }) },
                { u"dui/interface/housechangesolresult_325x333_tosolbg.tga", Box({ 325, 333 }, sheet) },
                { u"dui/interface/BFTeamLeagueShowApplySolBG_278x476.tga", Box({ 278, 476 }, sheet) },
                { u"dui/interface/BFTeamLeagueShowApplySolBG_284x460.tga", Box({ 284, 460 }, sheet) },
                { u"DUI/Interface/instructinfodlg_327x476_00_001_.TGA", Box({ 327, 476 }, sheet) },
                { u"LANG/ALL/EMO/Emo001.tga", Emoticons(0xFFF6D35B, 1) }, // each once, to choose from,
                { u"LANG/ALL/EMO/Emo002.tga", Emoticons(0xFFF6D35B, 5) },
            };
            // The folder has to be there before the files are saved. A failure is kept in the
            // result but does not stop the loop, so the remaining pictures are still written.
            bool good = platform::MakeFolders(u"DUI/Image/CorpsSolHall");
            for (const auto& file : files)
                good &= SaveTga(file.file, file.picture);
            return good;
        }
        DEMO_PART(InterfaceArt, WriteArt);
    }
}
