// Those signs of the menu buttons that are drawn with a round pen: where it goes, how wide it is, and in which of the
// button's three tones.
#include "demo/interface/Brush.h"
#include "demo/interface/VillageArt.h"

namespace demo
{
    namespace
    {
        // The tones are named here and not given as colours, because the caller of DrawPenSign
        // brings the colours. The order is fixed: each value is the index into the array of inks
        // there, so a new tone or another order needs the same change in that array.
        enum class Ink : uint8_t
        {
            Light,
            Dark,
            Ground,
        };
        // One pull of the pen. A sign is made of all the rows that bear its name, and the members
        // are filled by position, so their order here is the order in which the table's rows are
        // written.
        struct Stroke
        {
            MenuSign sign;
            // Counted from the cell's upper left corner, with the middle of a sign near 25. The
            // table keeps its points between 11 and 39, which leaves a border for thick strokes.
            // When both points are the same, the round pen leaves a dot, as for the toes of
            // kSignPaw.
            Point from, to;
            // The full breadth of the line, half of it on either side. A row that names an ink
            // must name the width too, even if it is this one, as the rungs of kSignLadder do.
            float width = 2.6f;
            // Most rows leave this out and come out light.
            Ink ink = Ink::Light;
        };
        // Short names keep the table's rows on one line; light needs none, being the default.
        constexpr Ink kDark = Ink::Dark, kGround = Ink::Ground;

        // Rows of one sign are drawn from top to bottom, and later ones cover earlier ones, so
        // their order matters; the order of the signs does not. A ring is a thick dot with a
        // thinner one in the ground's tone on it: kSignOx puts 9 on 15, which leaves a band of 3.
        // kSignScreen does the same with a line, 10 on 15, for a frame 2.5 thick above and below.
        // With the two rows swapped the hole would vanish. Curves are short strokes end to end:
        // kSignMoon goes from 3 to 5 and back to 3, thick in the middle and thin at the tips.
        constexpr Stroke kStrokes[] = {
            { kSignHeart, { 19, 20 }, { 25, 31 }, 10 },
            { kSignHeart, { 32, 20 }, { 26, 31 }, 10 },
            { kSignMoon, { 31, 13 }, { 21, 17 }, 3 },
            { kSignMoon, { 21, 17 }, { 18, 25 }, 5 },
            { kSignMoon, { 18, 25 }, { 21, 33 }, 5 },
            { kSignMoon, { 21, 33 }, { 32, 37 }, 3 },
            { kSignArena, { 13, 15 }, { 38, 15 }, 4 },
            { kSignArena, { 13, 37 }, { 38, 37 }, 3 },
            { kSignArena, { 16, 18 }, { 16, 36 }, 3, kDark },
            { kSignArena, { 25, 18 }, { 25, 36 }, 3, kDark },
            { kSignArena, { 35, 18 }, { 35, 36 }, 3, kDark },
            { kSignPaw, { 25, 31 }, { 26, 31 }, 13 },
            { kSignPaw, { 15, 24 }, { 15, 24 }, 6 },
            { kSignPaw, { 21, 16 }, { 21, 16 }, 6 },
            { kSignPaw, { 30, 16 }, { 30, 16 }, 6 },
            { kSignPaw, { 36, 24 }, { 36, 24 }, 6 },
            { kSignUp, { 15, 25 }, { 25, 15 }, 3.4f },
            { kSignUp, { 25, 15 }, { 35, 25 }, 3.4f },
            { kSignUp, { 15, 35 }, { 25, 25 }, 3.4f, kDark },
            { kSignUp, { 25, 25 }, { 35, 35 }, 3.4f, kDark },
            { kSignScreen, { 15, 22 }, { 36, 22 }, 15 },
            { kSignScreen, { 16, 22 }, { 35, 22 }, 10, kGround },
            { kSignScreen, { 25, 29 }, { 25, 36 }, 3 },
            { kSignScreen, { 18, 37 }, { 33, 37 } },
            { kSignCoins, { 15, 36 }, { 26, 36 }, 5, kDark },
            { kSignCoins, { 15, 30 }, { 26, 30 }, 5 },
            { kSignCoins, { 15, 24 }, { 26, 24 }, 5, kDark },
            { kSignCoins, { 15, 18 }, { 26, 18 }, 5 },
            { kSignCoins, { 35, 33 }, { 35, 33 }, 9 },
            { kSignBoard, { 14, 15 }, { 37, 15 } },
            { kSignBoard, { 14, 30 }, { 37, 30 } },
            { kSignBoard, { 14, 15 }, { 14, 39 } },
            { kSignBoard, { 37, 15 }, { 37, 39 } },
            { kSignBoard, { 19, 21 }, { 23, 21 }, 5, kDark },
            { kSignBoard, { 29, 24 }, { 32, 24 }, 5, kDark },
            { kSignFlags, { 14, 38 }, { 31, 13 }, 2.2f },
            { kSignFlags, { 37, 38 }, { 20, 13 }, 2.2f },
            { kSignFlags, { 33, 17 }, { 37, 20 }, 7, kDark },
            { kSignFlags, { 18, 17 }, { 14, 20 }, 7, kDark },
            { kSignCoin, { 25, 25 }, { 25, 25 }, 27 },
            { kSignCoin, { 25, 25 }, { 25, 25 }, 21, kDark },
            { kSignCoin, { 25, 19 }, { 25, 31 }, 4 },
            { kSignLink, { 17, 33 }, { 23, 27 }, 11 },
            { kSignLink, { 17, 33 }, { 23, 27 }, 5, kGround },
            { kSignLink, { 28, 22 }, { 34, 16 }, 11 },
            { kSignLink, { 28, 22 }, { 34, 16 }, 5, kGround },
            { kSignLink, { 22, 28 }, { 29, 21 } },
            { kSignRow, { 16, 16 }, { 16, 16 }, 7, kDark },
            { kSignRow, { 25, 16 }, { 25, 16 }, 7, kDark },
            { kSignRow, { 16, 25 }, { 16, 25 }, 7, kDark },
            { kSignRow, { 35, 25 }, { 35, 25 }, 7, kDark },
            { kSignRow, { 25, 35 }, { 25, 35 }, 7, kDark },
            { kSignRow, { 35, 35 }, { 35, 35 }, 7, kDark },
            { kSignRow, { 14, 37 }, { 37, 14 }, 3.4f },
            { kSignOpenBox, { 16, 32 }, { 35, 32 }, 11, kDark },
            { kSignOpenBox, { 13, 26 }, { 38, 26 } },
            { kSignOpenBox, { 13, 22 }, { 21, 13 } },
            { kSignOpenBox, { 30, 19 }, { 30, 19 }, 5 },
            { kSignOpenBox, { 35, 14 }, { 35, 14 }, 4 },
            { kSignHelmet, { 25, 23 }, { 26, 23 }, 20, kDark },
            { kSignHelmet, { 14, 27 }, { 37, 27 }, 4 },
            { kSignHelmet, { 25, 12 }, { 25, 37 }, 3.4f },
            { kSignMug, { 22, 24 }, { 22, 33 }, 13, kDark },
            { kSignMug, { 15, 38 }, { 30, 38 } },
            { kSignMug, { 30, 24 }, { 37, 27 } },
            { kSignMug, { 37, 27 }, { 30, 32 } },
            { kSignMug, { 19, 11 }, { 19, 15 }, 2 },
            { kSignMug, { 26, 11 }, { 26, 15 }, 2 },
            { kSignBracket, { 13, 15 }, { 23, 15 } },
            { kSignBracket, { 13, 36 }, { 23, 36 } },
            { kSignBracket, { 23, 15 }, { 23, 36 } },
            { kSignBracket, { 23, 25 }, { 33, 25 } },
            { kSignBracket, { 36, 25 }, { 36, 25 }, 7 },
            { kSignMedal, { 18, 12 }, { 24, 24 }, 4, kDark },
            { kSignMedal, { 33, 12 }, { 27, 24 }, 4, kDark },
            { kSignMedal, { 25, 31 }, { 26, 31 }, 15 },
            { kSignMedal, { 25, 31 }, { 26, 31 }, 6, kDark },
            { kSignAxe, { 16, 38 }, { 31, 14 }, 3, kDark },
            { kSignAxe, { 27, 14 }, { 36, 22 }, 7 },
            { kSignAxe, { 37, 14 }, { 38, 25 }, 2.6f },
            { kSignBanner, { 13, 13 }, { 38, 13 } },
            { kSignBanner, { 21, 19 }, { 21, 35 }, 8, kDark },
            { kSignBanner, { 30, 19 }, { 30, 35 }, 8, kDark },
            { kSignBanner, { 25, 23 }, { 26, 23 }, 7 },
            { kSignRunner, { 30, 14 }, { 30, 14 }, 7 },
            { kSignRunner, { 27, 20 }, { 23, 28 }, 5 },
            { kSignRunner, { 27, 20 }, { 36, 25 } },
            { kSignRunner, { 26, 20 }, { 17, 21 } },
            { kSignRunner, { 23, 28 }, { 30, 32 }, 3 },
            { kSignRunner, { 30, 32 }, { 28, 39 }, 3 },
            { kSignRunner, { 22, 28 }, { 13, 35 }, 3 },
            { kSignOx, { 19, 25 }, { 19, 25 }, 15 },
            { kSignOx, { 19, 25 }, { 19, 25 }, 9, kGround },
            { kSignOx, { 30, 20 }, { 38, 31 }, 3 },
            { kSignOx, { 38, 20 }, { 30, 31 }, 3 },
            { kSignParty, { 15, 20 }, { 15, 20 }, 7, kDark },
            { kSignParty, { 36, 20 }, { 36, 20 }, 7, kDark },
            { kSignParty, { 15, 29 }, { 15, 35 }, 8, kDark },
            { kSignParty, { 36, 29 }, { 36, 35 }, 8, kDark },
            { kSignParty, { 25, 15 }, { 25, 15 }, 8 },
            { kSignParty, { 25, 26 }, { 25, 35 }, 10 },
            { kSignMap, { 13, 16 }, { 21, 13 } },
            { kSignMap, { 21, 13 }, { 30, 16 } },
            { kSignMap, { 30, 16 }, { 38, 13 } },
            { kSignMap, { 13, 37 }, { 21, 34 } },
            { kSignMap, { 21, 34 }, { 30, 37 } },
            { kSignMap, { 30, 37 }, { 38, 34 } },
            { kSignMap, { 13, 16 }, { 13, 37 } },
            { kSignMap, { 21, 13 }, { 21, 34 }, 2, kDark },
            { kSignMap, { 30, 16 }, { 30, 37 }, 2, kDark },
            { kSignMap, { 38, 13 }, { 38, 34 } },
            { kSignFlame, { 25, 31 }, { 26, 31 }, 15 },
            { kSignFlame, { 21, 27 }, { 24, 15 }, 6 },
            { kSignFlame, { 30, 27 }, { 33, 20 }, 5 },
            { kSignFlame, { 25, 33 }, { 26, 30 }, 6, kDark },
            { kSignCastle, { 15, 18 }, { 15, 36 }, 6 },
            { kSignCastle, { 36, 18 }, { 36, 36 }, 6 },
            { kSignCastle, { 20, 32 }, { 31, 32 }, 12, kDark },
            { kSignCastle, { 25, 33 }, { 25, 38 }, 5, kGround },
            { kSignHorns, { 25, 26 }, { 25, 33 }, 13 },
            { kSignHorns, { 18, 23 }, { 12, 13 }, 3.6f },
            { kSignHorns, { 33, 23 }, { 39, 13 }, 3.6f },
            { kSignHorns, { 22, 27 }, { 22, 27 }, 4, kGround },
            { kSignHorns, { 29, 27 }, { 29, 27 }, 4, kGround },
            { kSignPennant, { 17, 13 }, { 17, 39 } },
            { kSignPennant, { 19, 20 }, { 29, 20 }, 9, kDark },
            { kSignPennant, { 18, 15 }, { 38, 20 } },
            { kSignPennant, { 18, 26 }, { 38, 20 } },
            { kSignLadder, { 18, 12 }, { 18, 39 } },
            { kSignLadder, { 33, 12 }, { 33, 39 } },
            { kSignLadder, { 18, 18 }, { 33, 18 }, 2.6f, kDark },
            { kSignLadder, { 18, 25 }, { 33, 25 }, 2.6f, kDark },
            { kSignLadder, { 18, 32 }, { 33, 32 }, 2.6f, kDark },
            { kSignPlaces, { 16, 31 }, { 16, 36 }, 7, kDark },
            { kSignPlaces, { 25, 18 }, { 25, 36 }, 7 },
            { kSignPlaces, { 35, 26 }, { 35, 36 }, 7, kDark },
            { kSignWayOut, { 14, 14 }, { 25, 14 } },
            { kSignWayOut, { 14, 37 }, { 25, 37 } },
            { kSignWayOut, { 14, 14 }, { 14, 37 } },
            { kSignWayOut, { 21, 25 }, { 37, 25 }, 3 },
            { kSignWayOut, { 31, 19 }, { 38, 25 }, 3 },
            { kSignWayOut, { 31, 31 }, { 38, 25 }, 3 },
            { kSignGoal, { 25, 27 }, { 25, 39 } },
            { kSignGoal, { 25, 20 }, { 26, 20 }, 16 },
            { kSignGoal, { 25, 20 }, { 26, 20 }, 9, kGround },
            { kSignKey, { 20, 20 }, { 20, 20 }, 14 },
            { kSignKey, { 20, 20 }, { 20, 20 }, 7, kGround },
            { kSignKey, { 25, 25 }, { 37, 37 }, 3.4f },
            { kSignKey, { 36, 36 }, { 39, 32 }, 3 },
            { kSignKey, { 31, 31 }, { 34, 27 }, 3 },
        };
    }

    // Draws one sign into the cell by going through the whole table. The ground must be the colour
    // the button really has under the sign, because holes are painted over with it and not cut
    // out; another colour would show as a patch.
    bool DrawPenSign(platform::Image& picture, Rect cell, int32_t sign, Color light, Color dark, Color ground)
    {
        // Stays false when no row bears the sign. That is how the caller learns that nothing was
        // drawn and the sign has to come from elsewhere.
        bool isDrawn = false;
        // There is no early end after a match, so the rows of a sign need not stand together, and
        // a sign added anywhere in the table is found without further changes.
        for (const Stroke& stroke : kStrokes)
            if (stroke.sign == sign)
            {
                // In the order of Ink: Light takes 0, Dark 1, Ground 2.
                const Color inks[] = { light, dark, ground };
                // The cell is passed along with the points, so the same rows serve a button
                // anywhere in the picture.
                DrawLine(picture, cell, stroke.from, stroke.to, stroke.width, inks[size_t(stroke.ink)]);
                isDrawn = true;
            }
        // True after one stroke or many; it tells that the sign is in the table, not how much of
        // it lay inside the picture.
        return isDrawn;
    }
}
