/*
 * Paints the pictures that a battle needs: menu buttons, skill icons, digits, words, and the bars
 * over the fighters. WriteBattlePictures makes the folders first and then calls one saver after
 * another; each fills a sheet of equal cells or plain shapes and saves it, and the chain ends at
 * the first saver that returns false. Readers find a sign or word by its row and column alone, so
 * empty entries keep their room and the order within each list matters.
 */
#include "demo/interface/BattleArt.h"

#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "platform/File.h"

#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kGold = 0xFFE6CC8A, kBrass = 0xFF9C8350, kSteel = 0xFF262C38, kNight = 0xFF14171E, kClear = 0;

        // --- The menu ---

        // The same button once a row, with a word for each; "!" behind it: it glows, since that is on.
        bool SaveButtons(const Art& art, std::initializer_list<std::u16string_view> words)
        {
            // The size of the art has to hold four looks of 43 pixels across and one row of 38 for
            // each word. An empty word still gets its button faces, so the words after it keep
            // their rows.
            constexpr int32_t kWidth = 43, kHeight = 38;
            static constexpr Color kFaces[][2] = { { 0xFF465166, 0xFF2B3342 }, { 0xFF1D232E, 0xFF2A3240 },
                { 0xFF5D709A, 0xFF394864 }, { 0xFF2C313B, 0xFF252A33 } }; // normal, pressed, under the mouse, disabled
            Image picture(art.width, art.height);
            int32_t row = 0;
            for (const std::u16string_view word : words)
            {
                // The mark only switches the glow on; it is cut off again before the word is
                // written, so "Self!" reads "Self".
                const bool isOn = word.ends_with(u'!');
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect cell{ look * kWidth, row * kHeight, (look + 1) * kWidth, (row + 1) * kHeight };
                    // A disabled button does not glow even when it is on, though its edge is still
                    // gold.
                    const float glow = isOn && look < 3 ? 0.6f : 0;
                    DrawBox(picture, cell,
                        { 6, Mix(kFaces[look][0], 0xFFB07A28, glow), Mix(kFaces[look][1], 0xFF6E4A14, glow),
                            look == 2 || isOn ? kGold : kBrass, 1, Fade(0xFFFFFFFF, 0.15f) });
                    const Color ink = look == 3 ? 0xFF7A7F8A : 0xFFFFF4D6;
                    Write(picture, cell, isOn ? word.substr(0, word.size() - 1) : word,
                        { .face = u"NanumGothic", .height = 15, .weight = 700, .top = ink, .bottom = ink });
                }
                row++;
            }
            return SaveTga(art.file, picture);
        }

        // The value is the number of the icon's cell in a sheet of 12 columns. The gap before 12
        // leaves the rest of the first row empty, and 12 starts the second.
        enum Sign : int32_t
        {
            kSword = 0,
            kHand = 1,
            kWay = 2,
            kShield = 3,
            kFlight = 4,
            kFlame = 12,
            kBolt = 13,
            kHeart = 14,
        };

        // Each sign works out how many pixels a point lies inside its outline, negative when
        // outside. The smaller of two such depths keeps what two shapes have in common, and the
        // larger joins them.
        Color PaintSign(Sign sign, float x, float y) // from the middle, in pixels
        {
            // Turns that depth into opacity for a smooth edge: -0.5 and less is clear, 0 is half
            // covered, and 0.5 and more is full.
            const auto solid = [](Color color, float inside)
            { return Fade(color, std::clamp(inside + 0.5f, 0.f, 1.f)); };
            const float far = std::hypot(x, y);
            switch (sign)
            {
                case kSword:
                {
                    // Turns the axes by 45 degrees: "along" runs from the lower left to the upper
                    // right, "off" is the distance from that line. The grip lies from -14 to -8,
                    // the guard to -5, the blade to 15. The term 15 - along - off brings the blade
                    // to a point.
                    const float along = (x - y) * 0.707f, off = std::abs(x + y) * 0.707f; // from the lower left
                    if (along > -5 && along < 15)
                        return solid(off < 0.7f ? 0xFFFFFFFF : 0xFFC4CEDA, std::min(2 - off, 15 - along - off));
                    if (along > -8 && along <= -5)
                        return solid(kGold, 6.5f - off);
                    return along > -14 && along <= -8 ? solid(0xFF7A4A28, 1.8f - off) : kClear;
                }
                case kHand: // a purse
                    // The neck is narrowest at y = -9 and widens above and below it. Under it come
                    // a gold band down to -2.5 and then the round belly.
                    if (y < -4)
                        return solid(0xFFB98A4A, std::min(3.f + std::abs(y + 9) * 0.8f - std::abs(x), y + 11));
                    return solid(y < -2.5f ? kGold : 0xFF9A6A38, 10.5f - std::hypot(x, (y - 3) * 1.1f));
                case kWay:
                {
                    const float head = std::min(12 - y * -1.f - 14, 0.f);
                    const float arrow = y < 0 ? (y + 13) * 0.85f - std::abs(x) : 3.5f - std::abs(x);
                    return solid(0xFF8FD0F0, std::min({ arrow, 13 - y, 13 + y + head }));
                }
                case kShield:
                {
                    // The sides are upright above the middle and draw in below it by 0.8 a row, so
                    // they meet in a point near y = 13.75. The outermost 2.2 pixels become the
                    // rim; a gold cross lies on the blue inside.
                    const float edge = std::min(11 - std::abs(x) - std::max(y, 0.f) * 0.8f, y + 12);
                    return solid(
                        edge > 2.2f ? (std::abs(x) < 1.6f || std::abs(y + 2) < 1.6f ? kGold : 0xFF3F6DA8) : 0xFFC4CEDA,
                        edge);
                }
                case kFlight:
                {
                    // Starts well outside, so that the first stripe wins. Each pass adds one
                    // arrowhead that points to the right, 8 pixels from the next, and the largest
                    // depth joins the three.
                    float best = -9;
                    for (const float shift : { -8.f, 0.f, 8.f })
                        best = std::max(best, 2.2f - std::abs(std::abs(y) + (x - shift) * 1 - 5) * 0.707f -
                                                  std::max(std::abs(y) - 10, 0.f));
                    return solid(0xFFF0C060, best);
                }
                case kFlame:
                {
                    // The sine starts at 0 at the top, is widest at about y = 3 with 9 pixels on
                    // each side, and has shrunk to about 4.6 at the base, where 14 - y cuts it
                    // off. The lean bends the middle line to and fro.
                    const float wide = 9 * std::sin(std::clamp((y + 14) / 28, 0.f, 1.f) * 2.6f),
                                lean = 2 * std::sin(y * 0.35f);
                    const float inside = wide - std::abs(x - lean);
                    return solid(
                        Mix(0xFFFF5A18, 0xFFFFF0A0, std::clamp(inside / 7, 0.f, 1.f)), std::min(inside, 14 - y));
                }
                case kBolt:
                {
                    // The middle line of the bolt for this row. It runs down to the left, crosses
                    // quickly to the right between -2 and 2, then runs down to the left again.
                    // Below the middle the stroke thins from 3.4 to about 1.2 on each side.
                    const float way = y < -2 ? (-2 - y) * 0.55f - 2 : y < 2 ? y * 1.4f : (2 - y) * 0.55f + 3;
                    return solid(
                        0xFFBFE0FF, std::min(3.4f - std::abs(x - way) - std::max(y, 0.f) * 0.16f, 14 - std::abs(y)));
                }
                case kHeart:
                {
                    // Two bars of 8 by 24 pixels, one upright and one lying, joined into a plus
                    // sign. It is palest in the middle and turns green towards the ends.
                    const float arm = std::max(
                        std::min(4 - std::abs(x), 12 - std::abs(y)), std::min(4 - std::abs(y), 12 - std::abs(x)));
                    return solid(Mix(0xFF38B860, 0xFFD0FFD8, std::clamp(1 - far / 14, 0.f, 1.f)), arm);
                }
            }
            return kClear;
        }

        bool SaveSkillIcons()
        {
            constexpr int32_t kCell = 40, kColumns = 12;
            Image picture(kSkillIconArt.width, kSkillIconArt.height);
            for (const Sign sign : { kSword, kHand, kWay, kShield, kFlight, kFlame, kBolt, kHeart })
            {
                // kBolt is 13, so column 1 of row 1 and the cell { 40, 40, 80, 80 }. The signs
                // from kFlame up get a violet ground instead of steel.
                const Rect cell{ sign % kColumns * kCell, sign / kColumns * kCell, (sign % kColumns + 1) * kCell,
                    (sign / kColumns + 1) * kCell };
                const bool magic = sign >= kFlame;
                DrawBox(picture, cell,
                    { 5, magic ? 0xFF3A2E58 : 0xFF3A4354, magic ? 0xFF1C1630 : kSteel, kBrass, 1.5f,
                        Fade(0xFFFFFFFF, 0.2f) });
                // The drawing counts from the corner of the cell, PaintSign from its middle, hence
                // half a cell is taken off.
                Draw(picture, cell, [&](float x, float y) { return PaintSign(sign, x - kCell / 2, y - kCell / 2); });
            }
            return SaveTga(kSkillIconArt.file, picture);
        }

        // The area may be smaller than the picture; what is left over stays clear. The bars use
        // this to lie at the right height.
        Image Box(const Art& art, Rect area, const BoxLook& look)
        {
            Image picture(art.width, art.height);
            DrawBox(picture, area, look);
            return picture;
        }

        // --- Numbers ---

        struct Digits
        {
            // The order of the signs is the order of the cells. The row is the top edge in pixels,
            // not a count of rows. File and picture size matter only to SaveDigits; WriteDigits
            // works without them.
            const char16_t* file;
            Size picture, cell;
            std::u16string_view signs;
            Color top, bottom;
            int32_t height, row = 0;
        };
        // Every sign gets a cell of the same width however narrow it is, so sign n begins at n *
        // cell.width.
        void WriteDigits(Image& picture, const Digits& digits)
        {
            int32_t x = 0;
            for (const char16_t& sign : digits.signs)
            {
                Write(picture, { x, digits.row, x + digits.cell.width, digits.row + digits.cell.height }, { &sign, 1 },
                    { .height = digits.height,
                        .weight = 2,
                        .top = digits.top,
                        .bottom = digits.bottom,
                        .edge = 0xFF000000 });
                x += digits.cell.width;
            }
        }
        bool SaveDigits(const Digits& digits)
        {
            Image picture(digits.picture.width, digits.picture.height);
            WriteDigits(picture, digits);
            return SaveTga(digits.file, picture);
        }

        // In the sheets with signs the digits come after plus and minus: 7 is the tenth sign and
        // begins at 9 * 16 = 144. The wide sheets use 170 of their 256 columns. kLifted ends its
        // cells at row 25, which leaves the rows below free.
        bool SaveNumbers()
        {
            constexpr std::u16string_view kPlain = u"0123456789", kSigned = u"+-0123456789";
            constexpr Size kWide{ 256, 32 }, kCell{ 17, 32 }, kLifted{ 17, 25 }, kGains{ 192, 16 }, kGain{ 16, 16 };
            bool good = true;
            for (const Digits& digits :
                { Digits{ u"NGImg/DamageNumber.tga", kWide, kCell, kPlain, 0xFFFFFFFF, 0xFFFFD890, 32 },
                    { u"NGImg/DamageNumber_Critical.tga", kWide, kLifted, kPlain, 0xFFFFF080, 0xFFFF4820, 26 },
                    { u"NGImg/HealNumber.tga", kWide, kCell, kPlain, 0xFFE0FFE0, 0xFF40D060, 32 },
                    { u"NGImg/EXPCOUNTER.tga", kGains, kGain, kSigned, 0xFFFFFFFF, 0xFFFFE090, 15 },
                    { u"NGImg/AbilityNumRed.tga", kGains, kGain, kSigned, 0xFFFFC0B0, 0xFFFF5040, 15 },
                    { u"NGImg/AbilityNumBlue.tga", kGains, kGain, kSigned, 0xFFD0E8FF, 0xFF50A0FF, 15 },
                    { kGainDigitsArt.file, { 270, 33 }, { 27, 33 }, kPlain, 0xFFFFFFFF, kGold, 26 },
                    { kTurnsLeftArt.file, { 340, 45 }, { 34, 45 }, kPlain, 0xFFFFFFFF, 0xFFFFB060, 34 },
                    { kAirDigitsArt.file, { 260, 32 }, { 26, 32 }, kPlain, 0xFFFFFFFF, 0xFF80C8FF, 28 },
                    { u"DUI/Interface/Green_no_34x45.tga", { 340, 45 }, { 34, 45 }, kPlain, 0xFFFFFFFF, 0xFF3FF808,
                        34 },
                    { u"DUI/Interface/Yellow_no_34x45.tga", { 340, 45 }, { 34, 45 }, kPlain, 0xFFFFFFFF, 0xFFFEF500,
                        34 },
                    { u"DUI/Interface/Red_no_34x45.tga", { 340, 45 }, { 34, 45 }, kPlain, 0xFFFFFFFF, 0xFFFE0C00,
                        34 } })
                good = SaveDigits(digits) && good;

            Image turn(kTurnDigitsArt.width, kTurnDigitsArt.height);
            int32_t top = 0;
            // Two strips of 34 rows one above the other, blue first and then red.
            for (const Color color : { 0xFF80C8FF, 0xFFFF7058 })
            {
                WriteDigitStrip(turn, { 0, top, turn.width, top + 34 }, 28,
                    { .height = 44, .weight = 2, .top = 0xFFFFFFFF, .bottom = color, .edge = 0xFF000000 });
                top += 34;
            }
            Image power(176, 60); // a drop and the digits, in three colours
            // Eleven signs of 16 pixels fill the 176 columns, and three rows of 20 the height. The
            // drop takes the first cell, so digit 7 begins at 8 * 16 = 128.
            int32_t row = 0;
            for (const Color color : { 0xFFFFE060, 0xFFB0B0B0, 0xFF80D8FF })
                WriteDigits(power, { nullptr, {}, { 16, 20 }, u"\u25CF0123456789", 0xFFFFFFFF, color, 17, row++ * 20 });
            return SaveTga(kTurnDigitsArt.file, turn) && SaveTga(u"NGImg/Energy/ActivePower.TGA", power) && good;
        }

        // The letters take seven eighths of the height of the area, 28 for 32 rows, which leaves
        // room for the black edge.
        void WriteWord(Image& picture, Rect area, std::u16string_view word, Color bottom)
        {
            Write(picture, area, word,
                { .height = (area.bottom - area.top) * 7 / 8,
                    .weight = 2,
                    .top = 0xFFFFFFFF,
                    .bottom = bottom,
                    .edge = 0xFF000000 });
        }

        // One row for each word, so three words in cells of 512 by 64 need a picture of 512 by
        // 192. An empty word writes nothing but still moves on by a row. The ending of the name
        // picks the format; only a small "dds" gives DDS.
        bool SaveWords(const char16_t* file, Size cell, std::initializer_list<std::u16string_view> words, Color bottom)
        {
            Image picture(cell.width, cell.height * int32_t(words.size()));
            int32_t top = 0;
            for (const std::u16string_view word : words)
            {
                if (!word.empty())
                    WriteWord(picture, { 0, top, cell.width, top + cell.height }, word, bottom);
                top += cell.height;
            }
            return std::u16string_view(file).ends_with(u"dds") ? SaveDds(file, picture) : SaveTga(file, picture);
        }

        // How a blow went. The number of a heavy one stands above its word; whoever was missed has no number.
        bool SaveHitWords()
        {
            // The first word starts at row 10 and is therefore smaller: 22 rows give letters of
            // 19, the other two get 28. The last 32 rows stay empty.
            constexpr Color kBottom = 0xFFFFB040;
            Image picture(128, 128);
            WriteWord(picture, { 0, 10, 128, 32 }, u"Critical!", kBottom);
            WriteWord(picture, { 0, 32, 128, 64 }, u"Missed", kBottom);
            WriteWord(picture, { 0, 64, 128, 96 }, u"Blocked", kBottom);
            return SaveTga(u"LANG/eng/NGImg/CRITICAL_eng.tga", picture);
        }

        // --- Bars over the fighters: life above, mana below ---

        bool SaveBars()
        {
            // No file name, since Box reads only the size. The bars are 98 wide and the frame 100,
            // which leaves one pixel of frame on each side.
            constexpr Art kBar{ u"", 98, 14 };
            Image frame(100, 14), others(100, 9), states(160, 320);
            DrawBox(frame, { 0, 0, 100, 14 }, { 2, 0xD0101418, 0xD0101418, 0xFF000000, 1 });
            DrawBox(others, { 0, 0, 100, 9 }, { 2, 0xD0101418, 0xD0101418, 0xFF000000, 1 });
            DrawDisc(states, { 16, 0, 32, 16 }, 0xFFFFE060, 0xFF604000); // stunned
            constexpr Art kFieldBar{ u"", 98, 12 };
            constexpr struct
            {
                const char16_t* file;
                Color top, bottom;
            } kSides[] = { { u"NGImg/energy/BF_EnergyGreen.tga", 0xFF90F080, 0xFF30A030 },
                { u"NGImg/energy/BF_EnergyBlue.tga", 0xFF90C8FF, 0xFF3070E8 },
                { u"NGImg/energy/BF_EnergyRed.tga", 0xFFFF9078, 0xFFF03820 } };
            // The first side that cannot be saved ends the function, and the frames after it are
            // not written.
            for (const auto& side : kSides)
                if (!SaveTga(side.file, Box(kFieldBar, { 0, 2, 98, 10 }, { 0, side.top, side.bottom })))
                    return false;
            Image field(100, 12);
            DrawBox(field, { 0, 0, 100, 12 }, { 2, 0xD0101418, 0xD0101418, 0xFF000000, 1 });
            return SaveTga(u"NGImg/Energy/BF_EnergyBack.tga", field) &&
                   SaveTga(u"NGImg/Energy/EnergyBackFrame.tga", frame) &&
                   SaveTga(u"NGImg/Energy/EnergyBackFrame_en.tga", others) &&
                   SaveTga(u"NGImg/energy/Energy.tga", Box(kBar, { 0, 1, 98, 7 }, { 0, 0xFFFF9078, 0xFFF03820 })) &&
                   SaveTga(u"NGImg/energy/Energy2.tga", Box(kBar, { 0, 8, 98, 13 }, { 0, 0xFF90C8FF, 0xFF3070E8 })) &&
                   SaveTga(u"NGImg/MagicStatuc_Icon.tga", states);
        }

        bool WriteBattlePictures()
        {
            // The folders come before the savers, which write into them.
            for (const char16_t* folder : { u"NGImg\\Energy", u"LANG\\eng\\NGImg", u"DUI\\Demo" })
                platform::MakeFolders(folder);
            Image cast(kAutoCastArt.width, kAutoCastArt.height), turn(kTurnBarArt.width, kTurnBarArt.height);
            // Only a green edge with nothing inside, so the icon beneath stays visible.
            DrawBox(cast, { 0, 0, 40, 40 }, { 5, kClear, kClear, 0xFF70E080, 2 });
            // Two bars in one picture, 9 rows each: blue above, red below.
            DrawBox(turn, { 0, 0, 274, 9 }, { 3, 0xFF90D0FF, 0xFF3870B0 });
            DrawBox(turn, { 0, 9, 274, 18 }, { 3, 0xFFFF9880, 0xFFA83020 });
            Image fold(kFoldArt.width, kFoldArt.height);
            for (int32_t i = 0; i < 8; i++)
            {
                // Four looks across and two directions down. Cell 6 is column 2 of row 1, { 54,
                // 13, 81, 26 }: the look under the mouse, with a gold edge and an arrow that
                // points up.
                const Rect cell{ i % 4 * 27, i / 4 * 13, i % 4 * 27 + 27, i / 4 * 13 + 13 };
                DrawBox(fold, cell, { 4, kSteel, kNight, i % 4 == 2 ? kGold : kBrass, 1 });
                DrawArrow(fold, { cell.left + 8, cell.top + 3, cell.right - 8, cell.bottom - 3 },
                    i < 4 ? Direction::Down : Direction::Up, kGold);
            }
            // The lists are placed by row. In the leave picture three empty entries come first, so
            // that its words stand in rows 3 and 4.
            return SaveButtons(kBattleButtonArt, { u"End" }) && SaveTga(kFoldArt.file, fold) &&
                   SaveButtons(kLeaveArt, { u"", u"", u"", u"Leave", u"Leave" }) &&
                   SaveButtons(kAutoBattleArt, { u"Auto", u"Auto", u"Stop" }) &&
                   SaveButtons(kSemiAutoArt, { u"", u"Self", u"Self!", u"All", u"", u"All!" }) &&
                   SaveButtons(kCameraArt, { u"View", u"View!" }) && SaveSkillIcons() &&
                   SaveTga(kOverlayArt.file, Box(kOverlayArt, { 0, 0, 40, 40 }, { 5, 0xB0101418, 0xB0101418 })) &&
                   SaveTga(kAutoCastArt.file, cast) && SaveTga(kTurnBarArt.file, turn) && SaveNumbers() && SaveBars() &&
                   SaveHitWords() &&
                   SaveWords(u"LANG/eng/NGImg/AbilityUnit_eng.tga", { 64, 16 },
                       { u"Exp", u"Skill", u"Power", u"", u"", u"", u"", u"", u"", u"", u"", u"", u"", u"", u"", u"",
                           u"", u"", u"", u"", u"", u"", u"", u"" },
                       0xFFFFE090) &&
                   SaveWords(u"LANG/eng/NGImg/BattleMsg.dds", { 512, 64 },
                       { u"Help has come!", u"More enemies!", u"Waiting for the others ..." }, 0xFFFFC870);
        }
        DEMO_PART(BattlePictures, WriteBattlePictures);
    }
}
