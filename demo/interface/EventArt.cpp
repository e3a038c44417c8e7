/*
 * Paints the pictures of the event windows and saves them as TGA files: boards with cells, marks
 * and lines to lay over them, cards, strips of digits, prize buttons and scenes. Each painter
 * builds an image of its own and shares just the palette with the others, except that Gift starts
 * from a Slot, so their order is free. WriteEventArt pairs each image with the file name of its
 * Art constant, while WritePrizeRows saves one image under several names.
 */
#include "demo/interface/EventArt.h"

#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"

#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kDeep = 0xFF14171E, kSteel = 0xFF262C38, kLight = 0xFF3A4354, kBrass = 0xFF9C8350,
                        kGold = 0xFFE6CC8A, kRed = 0xFFD0564A, kGreen = 0xFF7BC96F;

        // The frame of all windows, with cells in it.
        Image Window(const Art& art, const CellGrid& cells, bool numbered)
        {
            constexpr int32_t title = 28, head = 16;
            Image picture(art.width, art.height);
            const Rect all{ 0, 0, art.width, art.height };
            DrawBox(picture, all, { 8, kSteel, kSteel, kDeep, 1 });
            DrawBox(picture, { 1, 1, all.right - 1, all.bottom - 1 }, { 7, 0, 0, kBrass, 1 });
            DrawBox(picture, { 2, 2, all.right - 2, title }, { 6, kLight, 0xFF2C3443, 0, 0, Fade(0xFFFFFFFF, 0.15f) });
            DrawBox(picture, { 2, title, all.right - 2, title + 1 }, { 0, kBrass, kBrass });
            for (int32_t i = 0; i < cells.count; ++i)
            {
                const Rect place = cells.Place(i);
                // A board without numbers shows its cells closed and skips the numbered frame
                // below.
                if (!numbered)
                {
                    DrawBox(picture, place, { 5, 0xFF4B5A78, 0xFF2B3448, kBrass, 1, Fade(0xFFFFFFFF, 0.2f) });
                    Write(picture, place, u"?", { .height = 26, .weight = 1, .top = kGold, .bottom = kBrass });
                    continue;
                }
                // The frame goes 16 pixels above the cell for the number and 3 beyond its other
                // sides. So a grid has to leave 19 between rows and 6 between columns, or the
                // frames overlap.
                DrawBox(picture, { place.left - 3, place.top - head, place.right + 3, place.bottom + 3 },
                    { 4, 0xFF1B202A, kDeep, Fade(kBrass, 0.6f), 1 });
                Write(picture, { place.left, place.top - head, place.right, place.top }, Format(u"%d", i + 1),
                    { .height = 13, .top = kGold, .bottom = kGold });
            }
            return picture;
        }

        Image Slot(Color top, Color bottom, Color border)
        {
            Image picture(kSlot.width, kSlot.height);
            DrawBox(picture, { 0, 0, kSlot.width, kSlot.height }, { 5, top, bottom, border, 1 });
            return picture;
        }

        Image OpenDay() // round what can be taken
        {
            Image picture(kSlot.width, kSlot.height);
            // The fill of 0 has no opacity: just the ring is painted, so the day beneath it stays
            // in sight.
            DrawBox(picture, { 1, 1, kSlot.width - 1, kSlot.height - 1 }, { 6, 0, 0, kGold, 3 });
            return picture;
        }

        Image Gift()
        {
            // Painted from back to front: slot, box, wider lid, then ribbon and bow across them.
            // The places are fixed around x = 22, so a change of kSlot would not move them.
            Image picture = Slot(0xFF3C3550, 0xFF241F33, kGold);
            const Rect all{ 0, 0, kSlot.width, kSlot.height };
            DrawBox(picture, { 9, 18, 35, 37 }, { 2, kRed, 0xFF8E342B });
            DrawBox(picture, { 7, 13, 37, 20 }, { 2, 0xFFE26B5E, kRed });
            DrawBox(picture, { 20, 13, 24, 37 }, { 0, kGold, kBrass });
            DrawLine(picture, all, { 22, 13 }, { 14, 7 }, 3, kGold);
            DrawLine(picture, all, { 22, 13 }, { 30, 7 }, 3, kGold);
            return picture;
        }

        // A gauge with a gift before it, which shines when it is full.
        Image Stay(bool isFull)
        {
            Image picture(kStayArt.width, kStayArt.height);
            const Rect all{ 0, 0, kStayArt.width, kStayArt.height };
            DrawBox(picture, all, { 6, isFull ? 0xFF5A4A22 : kSteel, kDeep, isFull ? kGold : kBrass, 1 });
            // The trough, 182 x 16 at (28, 5), is painted empty in both states; isFull changes the
            // back and the border alone. Its filling is the separate picture from StayGauge.
            DrawBox(picture, { 28, 5, 210, 21 }, { 3, kDeep, 0xFF1B202A });
            DrawBox(picture, { 7, 12, 23, 22 }, { 1, kRed, 0xFF8E342B });
            DrawBox(picture, { 6, 8, 24, 13 }, { 1, 0xFFE26B5E, kRed });
            DrawBox(picture, { 13, 8, 17, 22 }, { 0, kGold, kBrass });
            return picture;
        }

        Image StayGauge()
        {
            Image picture(kStayGaugeArt.width, kStayGaugeArt.height);
            DrawBox(picture, { 0, 0, kStayGaugeArt.width, kStayGaugeArt.height }, { 0, 0xFF5E8A4C, 0xFF34562A });
            return picture;
        }

        Image Done()
        {
            Image picture(kSlot.width, kSlot.height);
            const Rect all{ 0, 0, kSlot.width, kSlot.height };
            // The whole tick is drawn dark and 9 wide, then green and 5 wide, which leaves a dark
            // edge of 2 on each side. With the loops swapped, the dark second stroke would cover
            // the green of the first at the joint (19, 33).
            for (const auto& [width, color] : { std::pair{ 9.0f, kDeep }, std::pair{ 5.0f, kGreen } })
            {
                DrawLine(picture, all, { 10, 23 }, { 19, 33 }, width, color);
                DrawLine(picture, all, { 19, 33 }, { 35, 11 }, width, color);
            }
            return picture;
        }

        Image Ring()
        {
            Image picture(kTodayArt.width, kTodayArt.height);
            DrawBox(picture, { 2, 2, kTodayArt.width - 2, kTodayArt.height - 2 }, { 7, 0, 0, kGold, 3 });
            return picture;
        }

        Image Card(bool turned)
        {
            Image picture(kPlayingCardArt.width, kPlayingCardArt.height);
            const Rect all{ 0, 0, kPlayingCardArt.width, kPlayingCardArt.height };
            DrawBox(picture, all, { 6, 0xFFEFE0BC, 0xFFD8C394, kDeep, 1 });
            if (turned)
            {
                DrawBox(picture, { 5, 5, all.right - 5, all.bottom - 5 }, { 4, 0xFFF6EBCF, 0xFFE6D5AC, kBrass, 1 });
                Draw(picture, all,
                    [](float x, float y) -> Color
                    {
                        // The radius swings between 9 and 21 as the cosine runs eight times round,
                        // which gives a sun of eight rays. Outside it the colour 0 lets the card
                        // show. The centre (32, 46) does not follow the size of the card.
                        const float angle = std::atan2(y - 46, x - 32), size = 15 + 6 * std::cos(angle * 8);
                        return std::hypot(x - 32, y - 46) < size ? 0xFFE0A63A : Color(0);
                    });
                return picture;
            }
            // Two sets of diagonal stripes, 6 wide, differ or agree and so make diamonds. fmod
            // keeps the sign of its first value, so 120 is added to keep x - y above zero; as a
            // multiple of 12 it does not shift the pattern. At x = 5, y = 55 it gives 70 and a
            // rest of 10, where -50 would give -2 and pass the test wrongly.
            Draw(picture, { 5, 5, all.right - 5, all.bottom - 5 },
                [](float x, float y) -> Color
                { return (std::fmod(x + y, 12) < 6) != (std::fmod(x - y + 120, 12) < 6) ? 0xFF8E342B : 0xFF6F261F; });
            return picture;
        }

        Image Digits()
        {
            Image picture(kDigitsArt.width, kDigitsArt.height);
            // Cell i holds the digit i + 1: the 4 stands from x = 60 to 80. All seven need a strip
            // of 140 x 20.
            for (int32_t i = 0; i < 7; ++i)
                Write(picture, { i * 20, 0, i * 20 + 20, 20 }, Format(u"%d", i + 1),
                    { .height = 16, .weight = 1, .top = kGold, .bottom = kGold, .edge = kDeep });
            return picture;
        }

        Image Stroke(const Art& art, Point from, Point to)
        {
            Image picture(art.width, art.height);
            // At 0.85 the line is not quite opaque, so the cells under it still show through.
            DrawLine(picture, { 0, 0, art.width, art.height }, from, to, 4, Fade(kGold, 0.85f));
            return picture;
        }

        Image Prizes()
        {
            constexpr Color faces[] = { 0xFF343C4B, 0xFF57719B, 0xFFE0A63A, 0xFF4A3550, 0xFF8D5FA8, 0xFFF0C868 };
            Image picture(kPrizeArt.width, kPrizeArt.height);
            // Six faces, 150 pixels apart, in two sets of three; the last of each set, i = 2 and i
            // = 5, gets the bright border. Each is 148 wide, which leaves a gap of 2 between
            // neighbours.
            for (int32_t i = 0; i < int32_t(std::size(faces)); ++i)
                DrawBox(picture, { i * 150 + 1, 1, i * 150 + 149, 44 },
                    { 8, faces[i], Mix(faces[i], kDeep, 0.5f), i % 3 == 2 ? 0xFFFFF3CF : kBrass, 2,
                        Fade(0xFFFFFFFF, 0.25f) });
            constexpr Rect hole{ 8, 5, 53, 41 }; // there the prize is seen
            // Clears the hole in each button by setting pixels, since painting with colour 0 would
            // leave the face as it is. The test on x stands in the inner condition, so other
            // columns end at once: x = 160 gives 10 and is cleared, x = 210 gives 60 and is not.
            for (int32_t x = 0; x < picture.width; ++x)
                for (int32_t y = hole.top; x % 150 >= hole.left && x % 150 < hole.right && y < hole.bottom; ++y)
                    picture.Set(x, y, 0);
            return picture;
        }

        Image Clock(const Art& art)
        {
            Image picture(art.width, art.height);
            // The order fixes the cells: digit d stands in cell d, the colon in 10, the slash in
            // 11. Another sign would narrow them all. A width that 12 does not divide leaves empty
            // columns at the right: 125 gives cells of 10 and 5 to spare.
            constexpr std::u16string_view signs = u"0123456789:/";
            const int32_t cell = art.width / int32_t(signs.size());
            for (int32_t i = 0; i < int32_t(signs.size()); ++i)
                Write(picture, { i * cell, 0, i * cell + cell, art.height }, signs.substr(size_t(i), 1),
                    { .height = art.height * 4 / 5, .weight = 1, .top = 0xFFFFF3CF, .bottom = kGold, .edge = kDeep });
            return picture;
        }

        Image HuntWords()
        {
            constexpr std::u16string_view kWords[] = { u"All in all", u"Time left", u"Felled by you", u"Points" };
            constexpr int32_t height = 18;
            Image picture(kHuntWordsArt.width, kHuntWordsArt.height);
            int32_t top = 0;
            for (const std::u16string_view words : kWords)
            {
                Write(picture, { 0, top, picture.width, top + height }, words,
                    { .face = u"NanumGothic", .height = 14, .top = kGold, .bottom = kGold });
                top += height;
            }
            return picture;
        }

        Image PrizeRow(bool lit)
        {
            Image picture(kPrizeRowArt.width, kPrizeRowArt.height);
            // Both fills are partly see-through, at most 0.35 when lit and 0.12 when not, so that
            // what lies below the row stays readable; the border is opaque.
            DrawBox(picture, { 0, 0, picture.width, picture.height },
                { 10, Fade(lit ? kGold : kBrass, lit ? 0.35f : 0.12f), Fade(kBrass, lit ? 0.2f : 0.06f),
                    lit ? kGold : kBrass, 2 });
            return picture;
        }

        // The names are those that the lottery itself asks for.
        bool WritePrizeRows()
        {
            bool good = SaveTga(kPrizeRowArt.file, PrizeRow(true));
            // The 233 for row 3 is part of the name alone; the picture has the same size as the
            // others. Within a row && skips the second file if the first fails, but &= still lets
            // the next row be tried.
            for (int32_t row = 1; row <= 3; ++row)
                good &= SaveTga(Format(u"DUI/Image/image_980_229_lottrey_event_01_%d.tga", row), PrizeRow(true)) &&
                        SaveTga(Format(u"DUI/Image/image_984_%d_lottrey_event_02_%d.tga", row == 3 ? 233 : 229, row),
                            PrizeRow(false));
            return good;
        }

        // Tents under an evening sky.
        Image Fair()
        {
            Image picture(kFairArt.width, kFairArt.height);
            Draw(picture, { 0, 0, picture.width, picture.height },
                [](float x, float y) -> Color
                {
                    const float hill = 230 + 40 * Fractal(x / 170, 0, 7, 3);
                    if (y > hill)
                        return Mix(0xFF4C6B3D, 0xFF25381F, (y - hill) / 150);
                    return Mix(0xFF2C3F63, 0xFFE9A566, y / 260);
                });
            for (int32_t tent = 0; tent < 4; ++tent)
            {
                // Middles fall at 100, 258, 416 and 574, and the second and fourth tent stand 12
                // lower, so the row is not level.
                const float middle = 100 + 158.0f * float(tent), top = 150 + 12.0f * float(tent % 2);
                Draw(picture, { 0, 0, picture.width, picture.height },
                    [=](float x, float y) -> Color
                    {
                        const float aside = std::abs(x - middle);
                        // The roof widens by 1.1 a row: after 60 rows it reaches 66 to each side,
                        // 10 beyond the wall of 56, which makes the eaves.
                        const bool roof = y > top && y < top + 60 && aside < (y - top) * 1.1f;
                        const bool wall = y >= top + 60 && y < top + 130 && aside < 56;
                        // Counted from the middle outwards, so both halves mirror each other. The
                        // 8 centres the first red stripe: red up to 8, pale from 8 to 24, red
                        // again up to 40.
                        const bool stripe = std::fmod(aside + 8, 32) < 16;
                        return !roof && !wall ? Color(0) : stripe ? (roof ? kRed : 0xFFB5473D) : 0xFFF1E4C6;
                    });
            }
            Write(picture, { 0, 30, picture.width, 90 }, u"The autumn fair",
                { .height = 44, .weight = 1, .top = 0xFFFFF3CF, .bottom = kGold, .edge = kDeep });
            return picture;
        }

        // What is on: a picture for each kind of event, one below the other.
        Image Events()
        {
            struct Scene
            {
                std::u16string_view title;
                Color sky, horizon;
                std::u16string_view signs; // in the sky
                int32_t tents;
                bool isFire;
            };
            constexpr Scene kScenes[] = { { u"Riddles", 0xFF31285A, 0xFFB98AC8, u"?  ?  ?", 0, false },
                { u"New furniture", 0xFF4C7FA8, 0xFFDDE6C8, {}, 1, false },
                { u"Market day", 0xFF5E9CCB, 0xFFF2E3B8, {}, 3, false },
                { u"Tales at the well", 0xFF10162C, 0xFF3A3458, {}, 0, true },
                { u"The autumn fair", 0xFF2C3F63, 0xFFE9A566, {}, 4, false } };
            // The strips share the height evenly, so another scene needs a higher kEventsArt, or
            // all strips shrink while the fixed heights inside them stay.
            const int32_t width = kEventsArt.width, height = kEventsArt.height / int32_t(std::size(kScenes));
            Image picture(kEventsArt.width, kEventsArt.height);
            for (int32_t top = 0; const Scene& scene : kScenes)
            {
                const Rect area{ 0, top, width, top + height };
                Draw(picture, area,
                    [&](float x, float y) -> Color
                    {
                        const float hill = 115 + 20 * Fractal(x / 85, 0, 7, 3);
                        if (y > hill)
                            return Mix(0xFF4C6B3D, 0xFF25381F, (y - hill) / 75);
                        // Stars depend on the place alone, so each run paints the same sky. About
                        // 3 points in 997 pass, and just in the scene with the fire.
                        const bool isStar = scene.isFire && std::fmod(x * 73.7f + y * 151.3f, 997.f) < 3;
                        return isStar ? 0xFFE8ECFF : Mix(scene.sky, scene.horizon, y / 130);
                    });
                for (int32_t tent = 0; tent < scene.tents; ++tent)
                {
                    // Gives each tent an equal share of the width and puts it in the middle of
                    // that: three tents in 300 pixels would stand at 50, 150 and 250, and a single
                    // one at 150.
                    const float middle = float(width) * (float(tent) + 0.5f) / float(scene.tents),
                                ridge = 75 + 6.0f * float(tent % 2);
                    Draw(picture, area,
                        [=](float x, float y) -> Color
                        {
                            const float aside = std::abs(x - middle);
                            // The tents of Fair at about half size: the roof reaches 33 after 30
                            // rows, 5 beyond the wall, and the stripes are 8 wide.
                            const bool roof = y > ridge && y < ridge + 30 && aside < (y - ridge) * 1.1f;
                            const bool wall = y >= ridge + 30 && y < ridge + 65 && aside < 28;
                            const bool stripe = std::fmod(aside + 4, 16) < 8;
                            return !roof && !wall ? Color(0) : stripe ? (roof ? kRed : 0xFFB5473D) : 0xFFF1E4C6;
                        });
                }
                if (scene.isFire)
                    Draw(picture, area,
                        [=](float x, float y) -> Color
                        {
                            const float glow = 1 - std::hypot(x - float(width) / 2, (y - 140) * 1.6f) / 90;
                            const float flame = 1 - std::hypot((x - float(width) / 2) * 2.4f, y - 132) / 26;
                            // The flame is asked first, as it lies inside the glow and would be
                            // lost in it. It runs from orange at its rim to the pale core, reached
                            // where flame is 2/3. Beyond the glow, colour 0 keeps the night scene.
                            return flame > 0  ? Mix(0xFFF08A2A, 0xFFFFF0B0, std::min(flame * 1.5f, 1.f))
                                   : glow > 0 ? Fade(0xFFFFA040, glow * 0.5f)
                                              : Color(0);
                        });
                if (!scene.signs.empty())
                    Write(picture, { 0, top + 60, width, top + 150 }, scene.signs,
                        { .height = 72, .weight = 1, .top = kGold, .bottom = kBrass, .edge = kDeep });
                // Written after sky, tents and fire, so none of them can cover the title.
                Write(picture, { 0, top + 14, width, top + 46 }, scene.title,
                    { .height = 24, .weight = 1, .top = 0xFFFFF3CF, .bottom = kGold, .edge = kDeep });
                top += height;
            }
            return picture;
        }

        bool WriteEventArt()
        {
            // All these pictures are painted and held in memory before the first of them is saved.
            // The names are views, so they have to refer to text that outlives the array.
            const struct
            {
                std::u16string_view file;
                Image picture;
            } files[] = {
                { kMonthArt.file, Window(kMonthArt, kMonth, true) },
                { kStayArt.file, Stay(false) },
                { kStayedArt.file, Stay(true) },
                { kStayGaugeArt.file, StayGauge() },
                { kNoGiftArt.file, Slot(0xFF262C38, 0xFF1B202A, 0xFF474A50) },
                { kGiftArt.file, Gift() },
                { kNoDayArt.file, Slot(kDeep, kDeep, kDeep) },
                { kTodayArt.file, Ring() },
                { kDoneArt.file, Done() },
                { kTwentyDaysArt.file, Window(kTwentyDaysArt, kTwentyDays, true) },
                { kOpenDayArt.file, OpenDay() },
                { kPlayingCardArt.file, Card(false) },
                { kTurnedPlayingCardArt.file, Card(true) },
                { kDigitsArt.file, Digits() },
                { kBingoArt.file, Window(kBingoArt, kBingo, false) },
                { kRowArt.file, Stroke(kRowArt, { 2, 3 }, { 242, 3 }) },
                { kColumnArt.file, Stroke(kColumnArt, { 3, 2 }, { 3, 242 }) },
                { kFallingArt.file, Stroke(kFallingArt, { 4, 4 }, { 240, 240 }) },
                { kRisingArt.file, Stroke(kRisingArt, { 240, 4 }, { 4, 240 }) },
                { kPrizeArt.file, Prizes() },
                { kClockArt.file, Clock(kClockArt) },
                { kHuntDigitsArt.file, Clock(kHuntDigitsArt) },
                { kHuntWordsArt.file, HuntWords() },
                { kFairArt.file, Fair() },
                { kEventsArt.file, Events() },
            };
            bool good = WritePrizeRows();
            for (const auto& file : files)
                good &= SaveTga(file.file, file.picture);
            return good;
        }
        DEMO_PART(EventArt, WriteEventArt);
    }
}
