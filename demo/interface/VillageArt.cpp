/*
 * Paints the pictures of the village screen and of the squad's cards, and the signs that lie on
 * the maps. Builders return an Image, drawn cell by cell with the brush functions; two writers
 * save these as TGA files, while WriteMapSigns passes its own through SaveMapSign, which stores a
 * DDS texture and a small mesh that shows it. DrawSign is shared by the menu's and the buildings'
 * buttons, so a change to a sign is seen on both. The writers chain their saves with &&, so a
 * failure ends the chain and is handed back.
 */
#include "demo/interface/VillageArt.h"

#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/SaveObject.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        // Colours are alpha, red, green, blue from the highest byte down, so kClear has no alpha
        // at all.
        constexpr Color kGold = 0xFFE6CC8A, kBrass = 0xFF9C8350, kSteel = 0xFF262C38, kNight = 0xFF14171E, kClear = 0;
        // Indexed by the look, then upper and lower colour. Many sheets below count their columns
        // in this order, so a row moved here changes them together.
        constexpr Color kFaces[][2] = { { 0xFF465166, 0xFF2B3342 }, { 0xFF1D232E, 0xFF2A3240 },
            { 0xFF5D709A, 0xFF394864 }, { 0xFF2C313B, 0xFF252A33 } }; // normal, pressed, under the mouse, disabled

        // The land shows through the round hole.
        Image MapRing()
        {
            // From the middle outwards: a clear hole up to 71 pixels, a soft shadow up to 76, the
            // ring up to 83, and nothing beyond.
            constexpr float middleX = 86, middleY = 85, radius = 76;
            Image picture(kMapRingArt.width, kMapRingArt.height);
            Draw(picture, { 0, 0, kMapRingArt.width, kMapRingArt.height },
                [](float x, float y) -> Color
                {
                    const float distance = std::hypot(x - middleX, y - middleY);
                    if (distance < radius - 5)
                        return kClear;
                    // The shadow grows from 0 at the hole's edge to 0.6 at the ring: at 73.5
                    // pixels it is 2.5 / 5 * 0.6 = 0.3.
                    if (distance < radius)
                        return Fade(kNight, (distance - radius + 5) / 5 * 0.6f);
                    // The place within the ring's 7 pixels, 0 at its inner edge and 1 at its outer
                    // one.
                    const float ring = (distance - radius) / 7;
                    if (ring > 1)
                        return kClear;
                    // Light from the upper left: the way to the middle is measured along the
                    // diagonal, and 1.42, about the root of 2, keeps the share within 0..1. It is
                    // nearly 1 at the upper left, nearly 0 at the lower right and about 0.15
                    // straight to the right. The distance is at least 76 here, so the division
                    // holds.
                    const float light = 0.5f + 0.5f * ((middleX - x) + (middleY - y)) / (distance * 1.42f);
                    // Each rim takes 0.18 of 7 pixels, about 1.3, at the inner and the outer edge.
                    const bool rim = ring < 0.18f || ring > 0.82f;
                    return rim ? Mix(kBrass, kGold, light) : Mix(kNight, 0xFF4A566C, light);
                });
            return picture;
        }

        Image MapButtons()
        {
            constexpr int32_t size = 18;
            Image picture(kMapButtonArt.width, kMapButtonArt.height);
            for (int32_t row = 0; row < 5; row++)
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect cell{ look * size, row * size, (look + 1) * size, (row + 1) * size };
                    const Color sign = look == 3 ? 0xFF6A6E78 : look == 2 ? 0xFFFFF0C8 : kGold;
                    // A radius of 9 is half of the cell, which makes the button round.
                    DrawBox(picture, cell, { 9, kFaces[look][0], kFaces[look][1], look == 2 ? kGold : kBrass, 1 });
                    // Rows 0 and 1 share the level stroke; the upright one below turns row 0 into
                    // a plus and leaves row 1 a minus.
                    if (row < 2)
                        DrawLine(picture, cell, { 5, 9 }, { 13, 9 }, 2, sign);
                    if (row == 0)
                        DrawLine(picture, cell, { 9, 5 }, { 9, 13 }, 2, sign);
                    if (row == 2 || row == 3)
                        DrawArrow(picture, { cell.left + 3, cell.top + 3, cell.right - 3, cell.bottom - 3 },
                            row == 2 ? Direction::Up : Direction::Down, sign);
                    if (row == 4) // a folded map
                        for (const int32_t x : { 5, 9, 13 })
                        {
                            // The posts stand at 5, 9 and 13, the middle one a pixel lower, and
                            // the slanted edges join them: from (5, 5) to (9, 6), then from (9, 6)
                            // to (13, 5). The last post has no neighbour on its right, hence the
                            // check of x below.
                            DrawLine(picture, cell, { x, x == 9 ? 6 : 5 }, { x, x == 9 ? 13 : 12 }, 1.4f, sign);
                            if (x < 13)
                                for (const int32_t y : { 5, 12 })
                                    DrawLine(picture, cell, { x, x == 9 ? y + 1 : y }, { x + 4, x == 9 ? y : y + 1 },
                                        1.4f, sign);
                        }
                }
            return picture;
        }

        // Draws one sign in a cell. DrawPenSign is asked first and, when it returns true, the
        // switch is not reached. The numbers below are pixels from the cell's upper left corner,
        // for a cell of 51 x 51 with its middle at 25.5; both callers have to give a cell that
        // suits them.
        void DrawSign(Image& picture, Rect cell, int32_t sign, Color light)
        {
            // The second tone comes from the first, so a caller sets just one colour and a
            // disabled sign turns grey as a whole, apart from fixed colours such as the warp's
            // blue.
            const Color dark = Mix(light, kNight, 0.45f);
            if (DrawPenSign(picture, cell, sign, light, dark, kNight))
                return;
            // DrawLine gets the cell and counts from its corner itself.
            const auto line = [&](Point from, Point to, float width, Color color)
            { DrawLine(picture, cell, from, to, width, color); };
            // DrawBox and DrawDisc take places in the whole picture, so this helper and the next
            // add the cell's corner. Both give their shape a border of the light colour, which is
            // why a clear inside leaves a ring.
            const auto box = [&](Rect at, float radius, Color top, Color bottom)
            {
                DrawBox(picture, { cell.left + at.left, cell.top + at.top, cell.left + at.right, cell.top + at.bottom },
                    { radius, top, bottom, light, 1.4f });
            };
            const auto disc = [&](Rect at, Color inside)
            {
                DrawDisc(picture,
                    { cell.left + at.left, cell.top + at.top, cell.left + at.right, cell.top + at.bottom }, inside,
                    light);
            };
            switch (sign)
            {
                case kSignBag:
                    box({ 15, 20, 36, 37 }, 4, dark, Mix(dark, kNight, 0.4f));
                    line({ 20, 21 }, { 22, 14 }, 2, light);
                    line({ 31, 21 }, { 29, 14 }, 2, light);
                    line({ 22, 14 }, { 29, 14 }, 2, light);
                    break;
                case kSignWarp:
                    // A spiral of two arms. The angle counts twice, so the jump of atan2 from pi
                    // to -pi is two whole turns of the cosine and leaves no seam; the distance
                    // shifts the wave and bends the arms. The colour runs from light in the middle
                    // to blue at 14 pixels.
                    Draw(picture, cell,
                        [&](float x, float y) -> Color
                        {
                            const float distance = std::hypot(x - 25.5f, y - 25.5f),
                                        turn = std::atan2(y - 25.5f, x - 25.5f);
                            const float wave = std::cos(turn * 2 - distance * 0.55f);
                            return distance < 14 && wave > 0.25f ? Mix(light, 0xFF7FB2E8, distance / 14) : kClear;
                        });
                    break;
                case kSignFriends:
                    // Two figures 11 pixels apart, each body 18 wide, so the second covers the
                    // edge of the first and seems to stand before it.
                    for (const int32_t x : { 11, 22 })
                    {
                        disc({ x + 4, 14, x + 14, 24 }, dark);
                        box({ x, 26, x + 18, 37 }, 6, dark, Mix(dark, kNight, 0.4f));
                    }
                    break;
                case kSignBuffs:
                    // A star of five points. The angle is counted from straight up, and the
                    // remainder by a fifth of a turn gives the way to the nearest point, at most
                    // 0.63. The star reaches 15 pixels at a point and 15 - 13.5 * 0.63, about 6.5,
                    // between two of them.
                    Draw(picture, cell,
                        [&](float x, float y) -> Color
                        {
                            const float distance = std::hypot(x - 25.5f, y - 26), turn = std::atan2(x - 25.5f, 26 - y);
                            const float ray = std::abs(std::remainder(turn, 1.2566f));
                            return distance < 15 - 13.5f * ray ? Mix(light, dark, ray) : kClear;
                        });
                    break;
                case kSignNews:
                    // An exclamation mark: a thick stroke and its dot.
                    line({ 25, 14 }, { 25, 29 }, 5, light);
                    disc({ 22, 32, 29, 39 }, light);
                    break;
                case kSignMenu:
                    for (const int32_t y : { 18, 25, 32 })
                        line({ 16, y }, { 35, y }, 3, light);
                    break;
                case kSignChest:
                    // Lid, body, lock: the body overlaps the lid by a pixel, and the lock has to
                    // come last, as it lies across the seam.
                    box({ 13, 16, 38, 25 }, 4, light, dark);
                    box({ 13, 24, 38, 36 }, 2, dark, Mix(dark, kNight, 0.4f));
                    box({ 23, 22, 28, 29 }, 1, light, light);
                    break;
                case kSignLetter:
                    box({ 12, 17, 39, 35 }, 2, dark, Mix(dark, kNight, 0.4f));
                    line({ 13, 18 }, { 25, 28 }, 1.6f, light);
                    line({ 38, 18 }, { 25, 28 }, 1.6f, light);
                    break;
                case kSignHouse:
                    box({ 17, 24, 34, 37 }, 1, dark, Mix(dark, kNight, 0.4f));
                    // The slopes end at 25 and 26, on both sides of the middle at 25.5, so the
                    // roof stays even.
                    line({ 13, 25 }, { 25, 14 }, 2.4f, light);
                    line({ 38, 25 }, { 26, 14 }, 2.4f, light);
                    break;
                case kSignSwords:
                    // The side mirrors each stroke about 25: for 1 the blade runs from (14, 14) to
                    // (34, 34) and the guard from (29, 36) to (36, 29), for -1 from (36, 14) to
                    // (16, 34) and from (21, 36) to (14, 29).
                    for (const int32_t side : { -1, 1 })
                    {
                        line({ 25 - side * 11, 14 }, { 25 + side * 9, 34 }, 2.6f, light);
                        line({ 25 + side * 4, 36 }, { 25 + side * 11, 29 }, 2.4f, kBrass);
                    }
                    break;
                case kSignBook:
                    // The two pages share the pixel column 25, where their borders join as the
                    // spine.
                    box({ 13, 16, 26, 36 }, 2, dark, Mix(dark, kNight, 0.4f));
                    box({ 25, 16, 38, 36 }, 2, dark, Mix(dark, kNight, 0.4f));
                    break;
                case kSignVillage: // its signpost
                    line({ 25, 12 }, { 25, 39 }, 2.6f, light);
                    box({ 18, 14, 39, 21 }, 1, dark, dark);
                    box({ 12, 24, 32, 31 }, 1, dark, dark);
                    break;
                case kSignStorage: // shelves
                    box({ 13, 14, 38, 37 }, 1, Mix(dark, kNight, 0.4f), Mix(dark, kNight, 0.4f));
                    line({ 14, 25 }, { 37, 25 }, 2, light);
                    // The goods end at rows 24 and 35, just above the shelf at 25 and the foot of
                    // the frame at 37.
                    for (const Point at : { Point{ 17, 18 }, Point{ 27, 18 }, Point{ 20, 29 }, Point{ 30, 29 } })
                        box({ at.x, at.y, at.x + 6, at.y + 6 }, 1, light, dark);
                    break;
                case kSignTeacher: // his hat
                    // Each side corner, at 12 and 39, is joined to the upper and the lower one,
                    // which gives the four edges of a flat diamond; the three lines after it are
                    // the cap below the board.
                    for (const int32_t x : { 12, 39 })
                        for (const int32_t y : { 14, 26 })
                            line({ x, 20 }, { 25, y }, 2, light);
                    line({ 18, 24 }, { 18, 32 }, 2, light);
                    line({ 33, 24 }, { 33, 32 }, 2, light);
                    line({ 18, 32 }, { 33, 32 }, 2.4f, light);
                    break;
                case kSignCalendar:
                    box({ 14, 16, 37, 37 }, 2, dark, Mix(dark, kNight, 0.4f));
                    line({ 15, 22 }, { 36, 22 }, 2, light);
                    for (const int32_t x : { 20, 31 })
                        line({ x, 13 }, { x, 18 }, 2.4f, light);
                    // Two strokes that meet at (24, 33) make a tick on the sheet.
                    line({ 20, 29 }, { 24, 33 }, 2.4f, light);
                    line({ 24, 33 }, { 31, 26 }, 2.4f, light);
                    break;
                case kSignCards:
                    box({ 13, 15, 27, 34 }, 2, dark, Mix(dark, kNight, 0.4f));
                    box({ 23, 18, 37, 37 }, 2, light, dark);
                    break;
                case kSignGrid:
                    // Nine fields of 7 pixels at every 8: number 5 is column 2, row 1, and starts
                    // at (30, 22). Numbers 0, 4 and 8 divide by 4, so the diagonal is light.
                    for (int32_t i = 0; i < 9; i++)
                    {
                        const Point at{ 14 + i % 3 * 8, 14 + i / 3 * 8 };
                        box({ at.x, at.y, at.x + 7, at.y + 7 }, 1, i % 4 ? dark : light, i % 4 ? kNight : light);
                    }
                    break;
                case kSignGlobe:
                    disc({ 13, 13, 38, 38 }, Mix(dark, kNight, 0.4f));
                    // Only the light border of this narrow disc matters; it stands for the curved
                    // lines of the globe, and the next line is its equator.
                    disc({ 20, 13, 31, 38 }, kClear);
                    line({ 14, 25 }, { 37, 25 }, 1.6f, light);
                    break;
                case kSignBell:
                    // Dome, skirt, brim and clapper; the skirt covers the lower half of the dome's
                    // border.
                    disc({ 18, 13, 33, 30 }, dark);
                    box({ 17, 22, 34, 32 }, 2, dark, dark);
                    line({ 14, 32 }, { 37, 32 }, 2.4f, light);
                    disc({ 23, 33, 29, 39 }, light);
                    break;
                case kSignGift:
                    box({ 14, 21, 37, 37 }, 1, dark, Mix(dark, kNight, 0.4f));
                    line({ 25, 21 }, { 25, 37 }, 3, light);
                    line({ 14, 25 }, { 37, 25 }, 2, light);
                    // Two rings side by side over the lid make the bow.
                    disc({ 17, 13, 26, 21 }, kClear);
                    disc({ 25, 13, 34, 21 }, kClear);
                    break;
                case kSignTicket:
                    box({ 12, 18, 39, 33 }, 3, dark, Mix(dark, kNight, 0.4f));
                    // Strokes a pixel long come out as dots, the line along which the ticket is
                    // torn.
                    for (const int32_t y : { 21, 25, 29 })
                        line({ 30, y }, { 30, y + 1 }, 1.6f, light);
                    line({ 16, 25 }, { 25, 25 }, 2.4f, light);
                    break;
                case kSignCrown:
                    // Three strokes for each half: the outer edge, down from the outer tip to the
                    // valley, and up again to the middle tip at (25, 14), where the halves meet.
                    for (const int32_t side : { -1, 1 })
                    {
                        line({ 25 + side * 12, 16 }, { 25 + side * 9, 33 }, 2.4f, light);
                        line({ 25 + side * 12, 17 }, { 25 + side * 6, 25 }, 2.4f, light);
                        line({ 25 + side * 6, 25 }, { 25, 14 }, 2.4f, light);
                    }
                    line({ 16, 34 }, { 34, 34 }, 4, light);
                    break;
                case kSignVote:
                    // The paper comes after the box and the dark slot after the paper, so its
                    // lower end seems to sink into the box.
                    box({ 14, 25, 37, 38 }, 2, dark, Mix(dark, kNight, 0.4f));
                    box({ 20, 12, 31, 26 }, 1, light, light);
                    line({ 18, 26 }, { 33, 26 }, 2, kNight);
                    break;
                case kSignTurn: // things that go round
                    // Each head overlaps its shaft by a pixel, and the middle of the head, row 18
                    // or 33, is the row of the shaft. Change the two together.
                    DrawArrow(picture, { cell.left + 25, cell.top + 12, cell.left + 37, cell.top + 24 },
                        Direction::Right, light);
                    DrawArrow(picture, { cell.left + 14, cell.top + 27, cell.left + 26, cell.top + 39 },
                        Direction::Left, light);
                    line({ 14, 18 }, { 26, 18 }, 2.6f, light);
                    line({ 25, 33 }, { 37, 33 }, 2.6f, light);
                    break;
                case kSignHammer:
                    line({ 16, 20 }, { 26, 14 }, 7, light);
                    line({ 21, 18 }, { 34, 32 }, 3, dark);
                    line({ 14, 36 }, { 28, 36 }, 3, light);
                    break;
                case kSignFlag:
                    line({ 17, 13 }, { 17, 38 }, 2.4f, light);
                    box({ 18, 14, 37, 26 }, 1, dark, Mix(dark, kNight, 0.4f));
                    break;
                case kSignFlower:
                    // The petals go first and the heart last, as it covers their inner ends.
                    for (const Point at :
                        { Point{ 25, 14 }, Point{ 33, 20 }, Point{ 30, 29 }, Point{ 20, 29 }, Point{ 17, 20 } })
                        disc({ at.x - 4, at.y, at.x + 5, at.y + 9 }, dark);
                    disc({ 21, 20, 30, 29 }, light);
                    break;
                case kSignFish:
                    // The tail begins at 32, a pixel inside the body, so that no gap shows.
                    disc({ 13, 18, 33, 33 }, dark);
                    line({ 32, 25 }, { 38, 18 }, 2.4f, light);
                    line({ 32, 25 }, { 38, 32 }, 2.4f, light);
                    line({ 38, 18 }, { 38, 32 }, 2.4f, light);
                    break;
                case kSignTower:
                    box({ 19, 18, 32, 38 }, 1, dark, Mix(dark, kNight, 0.4f));
                    for (const int32_t x : { 17, 24, 31 })
                        box({ x, 12, x + 4, 19 }, 0, light, light);
                    break;
                case kSignFlash:
                    line({ 29, 12 }, { 19, 26 }, 3.6f, light);
                    line({ 19, 26 }, { 32, 25 }, 2.6f, light);
                    line({ 32, 25 }, { 21, 39 }, 3.6f, light);
                    break;
                case kSignCup:
                    // The handles are whole rings; the bowl drawn after them covers their inner
                    // parts.
                    disc({ 12, 15, 21, 25 }, kClear);
                    disc({ 30, 15, 39, 25 }, kClear);
                    box({ 17, 13, 34, 28 }, 6, light, dark);
                    line({ 25, 28 }, { 25, 35 }, 3, light);
                    line({ 18, 37 }, { 33, 37 }, 3, light);
                    break;
                case kSignShield:
                    Draw(picture, cell,
                        [&](float x, float y) -> Color
                        {
                            // Half the width at this row: 11.5 down to row 24, then 0.75 less for
                            // each row, so 5.5 at row 32 and nothing left a little below 39.
                            const float side = std::abs(x - 25.5f), edge = 11.5f - std::max(0.f, y - 24) * 0.75f;
                            if (y < 13 || side > edge)
                                return kClear;
                            // Light for two pixels along the edges, for the two top rows and for a
                            // line down the middle.
                            return side > edge - 2 || y < 15 || side < 1 ? light : dark;
                        });
                    break;
                case kSignTarget:
                    // From the largest to the smallest, as each disc covers the middle of the one
                    // before.
                    disc({ 13, 13, 38, 38 }, Mix(dark, kNight, 0.4f));
                    disc({ 18, 18, 33, 33 }, dark);
                    disc({ 23, 23, 28, 28 }, light);
                    break;
                case kSignSteps:
                    // Each step lies 6 further right and 6 higher but is 7 wide, so neighbours
                    // share a border. The first is (13, 31) to (20, 38), the last (31, 13) to (38,
                    // 38); they all stand on row 38.
                    for (int32_t step = 0; step < 4; step++)
                        box({ 13 + 6 * step, 31 - 6 * step, 20 + 6 * step, 38 }, 0, dark, Mix(dark, kNight, 0.4f));
                    break;
                case kSignClaw:
                    for (const int32_t x : { 17, 25, 33 })
                        line({ x + 4, 13 }, { x - 4, 38 }, 3, light);
                    break;
                case kSignDie:
                    box({ 14, 14, 37, 37 }, 4, dark, Mix(dark, kNight, 0.4f));
                    // Four pips in the corners and one in the middle, each given by its upper left
                    // corner.
                    for (const Point at :
                        { Point{ 18, 18 }, Point{ 29, 18 }, Point{ 23, 23 }, Point{ 18, 29 }, Point{ 29, 29 } })
                        disc({ at.x, at.y, at.x + 5, at.y + 5 }, light);
                    break;
                case kSignChair:
                    line({ 17, 12 }, { 17, 38 }, 3, light);
                    line({ 17, 26 }, { 34, 26 }, 4, light);
                    line({ 33, 27 }, { 33, 38 }, 3, light);
                    break;
                case kSignGate:
                    // The dark opening goes over the arch and reaches the same foot, row 39, so
                    // the gate stands open below.
                    box({ 14, 13, 37, 39 }, 11, light, dark);
                    box({ 18, 18, 33, 39 }, 8, kNight, kNight);
                    break;
                case kSignQuestion:
                    line({ 19, 18 }, { 25, 13 }, 3.4f, light);
                    line({ 25, 13 }, { 31, 18 }, 3.4f, light);
                    line({ 31, 18 }, { 25, 25 }, 3.4f, light);
                    line({ 25, 25 }, { 25, 30 }, 3.4f, light);
                    disc({ 23, 34, 28, 39 }, light);
                    break;
                case kSignList:
                    box({ 15, 13, 36, 38 }, 2, dark, Mix(dark, kNight, 0.4f));
                    for (const int32_t y : { 19, 25, 31 })
                        line({ 20, y }, { 31, y }, 2, light);
                    break;
                case kSignTent:
                    line({ 25, 12 }, { 12, 37 }, 2.6f, light);
                    line({ 26, 12 }, { 39, 37 }, 2.6f, light);
                    line({ 12, 37 }, { 39, 37 }, 2.6f, light);
                    line({ 25, 22 }, { 21, 37 }, 2, light);
                    line({ 26, 22 }, { 30, 37 }, 2, light);
                    break;
                case kSignNumber:
                    // Thick short strokes make three heads with shoulders. The middle one, 17,
                    // stands last in the list to lie over the other two, and is darkened less.
                    for (const int32_t x : { 8, 27, 17 })
                    {
                        const Color faint = Mix(dark, kNight, x == 17 ? 0.35f : 0.6f);
                        line({ x + 8, 17 }, { x + 9, 17 }, 8, faint);
                        line({ x + 5, 31 }, { x + 12, 31 }, 12, faint);
                    }
                    break;
                case kSignJar:
                    box({ 20, 12, 31, 17 }, 1, light, light);
                    disc({ 15, 15, 36, 38 }, dark);
                    break;
                default:
                    // A sign without a case still gets a picture: a diamond reaching 13 pixels
                    // from the middle, light on the left and dark on the right.
                    Draw(picture, cell,
                        [&](float x, float y) -> Color
                        {
                            const float aside = std::abs(x - 25.5f) + std::abs(y - 25.5f);
                            return aside > 13 ? kClear : x < 25.5f ? light : dark;
                        });
            }
        }

        // Each sign four times for a button's looks; on the right the same, lit.
        Image MenuButtons(const Art& art)
        {
            Image picture(art.width, art.height);
            // Walks through all signs and keeps those whose picture lies on this sheet; the others
            // fall out at column 0. The address is compared, so the caller has to pass the very
            // constant that PictureOf points to, not a copy of it.
            for (int32_t sign = 0; sign < kSigns; sign++)
                for (int32_t column = 0; column < 8 && PictureOf(MenuSign(sign)).art == &art; column++)
                {
                    const int32_t look = column % 4;
                    const bool lit = column >= 4;
                    // The row comes from PictureOf and is not counted here, so the painter and
                    // whoever asks PictureOf agree on the place.
                    const int32_t top = PictureOf(MenuSign(sign)).part.top;
                    const Rect cell{ column * kSignSize, top, (column + 1) * kSignSize, top + kSignSize };
                    // The pressed look goes without the pale shine, and a lit button keeps its
                    // brown face and gold border in all four looks.
                    DrawBox(picture, { cell.left + 4, cell.top + 3, cell.right - 3, cell.bottom - 4 },
                        { 10, Fade(lit ? 0xFF8A6428 : kFaces[look][0], 0.94f),
                            Fade(lit ? 0xFF553B14 : kFaces[look][1], 0.94f), look == 2 || lit ? kGold : kBrass, 1.4f,
                            look == 1 ? kClear : Fade(0xFFFFFFFF, 0.2f) });
                    // Disabled wins over lit: column 7 has a grey sign on a lit face.
                    DrawSign(picture, cell, sign, look == 3 ? 0xFF6A6E78 : look == 2 || lit ? 0xFFFFF4D0 : kGold);
                }
            return picture;
        }

        // Small ones, which hang over the foot of another.
        Image MenuBadges()
        {
            // A badge fills only the upper 18 pixels of its row; what is below stays empty.
            constexpr int32_t width = kBadgeArt.width / 4, height = kBadgeArt.height / 2, seen = 18;
            Image picture(kBadgeArt.width, kBadgeArt.height);
            for (int32_t row = 0; row < 2; row++)
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect cell{ look * width, row * height, (look + 1) * width, row * height + seen };
                    const Color sign = look == 3 ? 0xFF6A6E78 : look == 2 ? 0xFFFFF0C8 : kGold;
                    DrawBox(picture, cell, { 5, kFaces[look][0], kFaces[look][1], look == 2 ? kGold : kBrass, 1 });
                    // In the first row three equal bars from 5 to 13; in the second they start at
                    // 12, 9 and 6 and so rise like stairs.
                    for (const int32_t i : { 0, 1, 2 })
                        DrawLine(picture, cell, { 8 + 5 * i, row ? 12 - 3 * i : 5 }, { 8 + 5 * i, 13 }, 2, sign);
                }
            return picture;
        }

        // A row for each kind of building, with its name below the sign.
        Image BuildingButtons()
        {
            // Cross and coin are drawn right here. They are negative because the signs of DrawSign
            // count from 0, so neither can be taken for one of them.
            constexpr int32_t width = 74, height = 53, cross = -1, coin = -2;
            constexpr struct
            {
                const char16_t* name;
                int32_t sign;
            } rows[] = { { u"Hospital", cross }, { u"Bank", coin }, { u"Market", kSignBag }, { u"Warp", kSignWarp },
                { u"City hall", kSignHouse }, { u"Guild", kSignFriends }, { u"Arena", kSignSwords },
                { u"Trade", kSignLetter }, { u"Barter", kSignTurn }, { u"Warehouse", kSignChest },
                { u"School", kSignBook }, { u"Holy tree", kSignFlower } };
            // Twelve rows give 296 x 636. A building's place in the table is its row on the sheet,
            // so a new one put in between moves all that follow.
            Image picture(4 * width, int32_t(std::size(rows)) * height);
            for (int32_t row = 0; row < int32_t(std::size(rows)); row++)
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect cell{ look * width, row * height, (look + 1) * width, (row + 1) * height };
                    // In whole numbers this is 0, 1, 2, 3 for the four looks: each starts one
                    // pixel later than the one before. The sign follows by half of it, 0, 0, 1, 1.
                    const int32_t later = look * 5 / 4; // the arena takes each look for a little wider
                    const int32_t left = cell.left + 13 + later / 2;
                    // The 51 pixels that DrawSign counts on, begun 7 above the cell. The signs in
                    // the table leave their upper rows empty, so even in the first row they stay
                    // inside the picture, and the name finds room below them.
                    const Rect place{ left, cell.top - 7, left + 51, cell.top + 44 };
                    const Color light = look == 3 ? 0xFF6A6E78 : look == 2 ? 0xFFFFF4D0 : kGold;
                    DrawBox(picture, { cell.left + 4 + later, cell.top + 1, cell.right - 1, cell.bottom - 1 },
                        { 7, kFaces[look][0], kFaces[look][1], look == 2 ? kGold : kBrass, 1.4f });
                    // The cross is two strokes through (25, 25), each reaching 10 to both sides.
                    // The coins are flat discs drawn from the lowest up, so each lies on the one
                    // before.
                    if (rows[row].sign == cross)
                        for (const Point arm : { Point{ 10, 0 }, Point{ 0, 10 } })
                            DrawLine(picture, place, { 25 - arm.x, 25 - arm.y }, { 25 + arm.x, 25 + arm.y }, 7, light);
                    else if (rows[row].sign == coin)
                        for (const int32_t y : { 30, 25, 20 })
                            DrawDisc(picture,
                                { place.left + 13, place.top + y - 6, place.left + 37, place.top + y + 5 },
                                Mix(light, kNight, 0.3f), light);
                    else
                        DrawSign(picture, place, rows[row].sign, light);
                    // Comes after the face and the sign, as it lies over them. Equal upper and
                    // lower colours keep the letters flat.
                    Write(picture, { cell.left + 2 + later, cell.bottom - 18, cell.right, cell.bottom - 3 },
                        rows[row].name,
                        { .face = u"NanumGothic", .height = 12, .weight = 700, .top = light, .bottom = light });
                }
            return picture;
        }

        // Gates, the player's aim, a treasure; people, and the marks of their quests.
        Image MapMarks()
        {
            // The upper 20 rows are cells of 22 pixels: gates in 0 to 2, nothing in 3, the aim in
            // 4 and a red cross in 5. Below, from row 27, stand four quest marks at every 15
            // pixels and then the dot of a person.
            Image picture(132, 48);
            // An arch in the given colour, darker towards its foot, with a dark doorway on top.
            const auto gate = [&](int32_t cell, Color color)
            {
                const Rect area{ cell * 22, 0, cell * 22 + 22, 20 };
                DrawBox(picture, { area.left + 5, 2, area.left + 17, 19 },
                    { 6, color, Mix(color, kNight, 0.5f), kNight, 1.4f });
                DrawBox(picture, { area.left + 8, 7, area.left + 14, 19 }, { 3, kNight, kNight });
            };
            gate(0, 0xFFE8C268);
            gate(1, 0xFF79B7E8);
            gate(2, 0xFFB48AE0);
            DrawDisc(picture, { 91, 2, 107, 18 }, 0xFFD9483B, 0xFFFFFFFF);
            DrawDisc(picture, { 96, 7, 102, 13 }, 0xFFFFFFFF, 0xFFFFFFFF);
            // Side 0 runs from the lower left to the upper right, side 1 from the upper left to
            // the lower right.
            for (const int32_t side : { 0, 1 })
                DrawLine(picture, { 110, 0, 132, 20 }, { 5, side ? 4 : 16 }, { 17, side ? 16 : 4 }, 3.4f, 0xFFD9483B);
            DrawDisc(picture, { 66, 27, 78, 39 }, 0xFF8FD07A, kNight);
            constexpr Color quests[] = { 0xFF8A8F99, 0xFFFFD34F, 0xFF9FB4D0, 0xFF7FE07F };
            for (int32_t i = 0; i < 4; i++)
            {
                // An exclamation mark whose stroke counts from the cell, rows 29 to 35 of the
                // picture, while the dot's rows, 38 to 42, are given in the whole picture.
                DrawLine(picture, { 15 * i, 27, 15 * i + 15, 42 }, { 7, 2 }, { 7, 8 }, 3.4f, quests[i]);
                DrawDisc(picture, { 15 * i + 5, 38, 15 * i + 10, 42 }, quests[i], quests[i]);
            }
            return picture;
        }

        Image Title()
        {
            Image picture(kTitleArt.width, kTitleArt.height);
            DrawBox(picture, { 0, 0, 24, 19 },
                { 6, Fade(kSteel, 0.95f), Fade(kNight, 0.95f), kBrass, 1, Fade(0xFFFFFFFF, 0.15f) });
            return picture;
        }

        Image Gauge()
        {
            Image picture(kGaugeArt.width, kGaugeArt.height);
            // The filling is in rows 0 to 4 and has square ends; the groove with its border is in
            // rows 5 to 9.
            DrawBox(picture, { 0, 0, 60, 5 }, { 0, 0xFF9FD8F2, 0xFF3F86B8 });
            DrawBox(picture, { 0, 5, 60, 10 }, { 2, kNight, kNight, kBrass, 1 });
            return picture;
        }

        Image Shade()
        {
            Image picture(kShadeArt.width, kShadeArt.height);
            // Nearly half of what lies behind shows through, a little less at the foot.
            DrawBox(picture, { 0, 0, 24, 24 }, { 5, Fade(kNight, 0.52f), Fade(kNight, 0.60f), Fade(kBrass, 0.45f), 1 });
            return picture;
        }

        // Up, down, and both ways.
        Image SmallButtons()
        {
            constexpr int32_t size = 16;
            Image picture(kSmallButtonArt.width, kSmallButtonArt.height);
            for (int32_t row = 0; row < 3; row++)
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect cell{ look * size, row * size, (look + 1) * size, (row + 1) * size };
                    DrawBox(picture, cell, { 4, kFaces[look][0], kFaces[look][1], look == 2 ? kGold : kBrass, 1 });
                    const Color sign = look == 3 ? 0xFF6A6E78 : kGold;
                    // Row 0 points up and row 1 down; the last row has three level strokes in
                    // place of an arrow.
                    if (row < 2)
                        DrawArrow(picture, { cell.left + 3, cell.top + 3, cell.right - 3, cell.bottom - 3 },
                            row ? Direction::Down : Direction::Up, sign);
                    else
                        for (const int32_t y : { 5, 8, 11 })
                            DrawLine(picture, cell, { 4, y }, { 12, y }, 1.4f, sign);
                }
            return picture;
        }

        Image Coin()
        {
            Image picture(kCoinArt.width, kCoinArt.height);
            DrawDisc(picture, { 1, 1, 15, 15 }, 0xFFE8B84A, 0xFF7A5518);
            DrawDisc(picture, { 5, 5, 11, 11 }, 0xFFFFE08A, 0xFFB98A2E);
            // The right half of the sheet holds a small sword: a pale blade, and a brass guard
            // across its lower end.
            DrawLine(picture, { 16, 0, 32, 16 }, { 4, 12 }, { 13, 3 }, 2.4f, 0xFFD5DCE6);
            DrawLine(picture, { 16, 0, 32, 16 }, { 3, 8 }, { 8, 13 }, 2, kBrass);
            return picture;
        }

        // A sign on the small map, which shows it seven times as large; other windows have other scales.
        bool SaveMapSign(const std::u16string& name, const Image& picture, float pixels, float scale = 7)
        {
            // Half the side of the square in the map's units: 24 pixels at scale 7 give 12 / 7,
            // about 1.7. Pixels are the size on the screen, not that of the picture, which is 64
            // wide for all the signs below.
            const float half = pixels / 2 / scale;
            // All four corners have y = 0, so the sign is a flat square about its own origin and
            // turns round its middle.
            const NiPoint3 corners[] = { { half, 0, -half }, { -half, 0, -half }, { half, 0, half },
                { -half, 0, half } }; // pointing down, as who looks south has no turn
            const NiPointer<NiMesh> mesh = BuildCornerQuad(corners);
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            // The name goes without a folder, although the texture is saved in NGImg; the mesh is
            // saved beside it, so the two files belong together.
            texture->SetFilename(name + u".dds");
            // Without the depth test the sign is not hidden by things that are nearer.
            ApplyPictureLook(*mesh, texture, { .depthTest = false });
            const NiPointer<NiNode> root = new NiNode;
            root->AttachChild(mesh);
            // The folder has to be there before the two saves. If the texture fails, no mesh is
            // written that would name it.
            return platform::MakeFolders(u"NGImg") && SaveDds(u"NGImg/" + name + u".dds", MakeLevels(picture, 5)) &&
                   SaveObject(u"NGImg\\" + name + u".nif", root);
        }

        bool WriteMapSigns()
        {
            constexpr int32_t pixels = 64;
            Image player(pixels, pixels), companion(pixels, pixels);
            // A pointer with its tip up at (32, 6): the sides open by 0.44 for each row, and the
            // foot is cut in, at row 42 in the middle and row 51 at 20 pixels aside. An inset
            // draws all edges inwards: with 4 the tip is at 15.6.
            const auto arrow = [](float x, float y, float inset)
            {
                const float side = std::abs(x - 32);
                return y > 6 + inset * 2.4f && side < (y - 6 - inset * 2.4f) * 0.44f &&
                       y < 52 - inset * 1.2f - (22 - side) * 0.45f;
            };
            Draw(player, { 0, 0, pixels, pixels },
                [&](float x, float y) -> Color {
                    // The inner shape is tried first, as its points also lie in the outer one.
                    // What only the outer one holds becomes the dark rim, and the inside has a
                    // lighter left half.
                    return arrow(x, y, 4) ? (x < 32 ? 0xFFFFF3C4 : 0xFFF0B93C) : arrow(x, y, 0) ? 0xFF2A1D08 : kClear;
                });
            DrawDisc(companion, { 8, 8, 56, 56 }, 0xFF6FD24A, 0xFF12320A);
            // A small pale spot left of and above the middle makes the disc look round.
            DrawDisc(companion, { 20, 18, 36, 32 }, 0xFFC6F2AE, 0xFF6FD24A);
            Image invader(pixels, pixels); // a claw over a village
            DrawDisc(invader, { 4, 4, 60, 60 }, 0xFFC8362A, 0xFF3A0C08);
            for (const int32_t x : { 20, 32, 44 })
                DrawLine(invader, { 0, 0, pixels, pixels }, { x + 4, 14 }, { x - 6, 50 }, 5, 0xFFF6E3B0);
            Image glow(pixels, pixels); // round the button that makes a hero with experience
            Draw(glow, { 0, 0, pixels, pixels },
                [](float x, float y)
                {
                    // The height is divided by 8 and the width by 32, so the glow is a flat oval
                    // of 64 x 16. It is nothing in the middle and at the edge, and strongest two
                    // thirds of the way out, at 1.6 * 4 / 27, about 0.24.
                    const float far = std::hypot((x - 32) / 32, (y - 32) / 8);
                    return Fade(0xFFFFD680, far < 1 ? 1.6f * far * far * (1 - far) : 0.0f);
                });
            Image compass(pixels, pixels), sun(pixels, pixels); // of the battlefield's wind; the sun stands beside it
            DrawDisc(compass, { 2, 2, 62, 62 }, Fade(kNight, 0.25f), kBrass);
            for (const Point tick : { Point{ 32, 6 }, Point{ 58, 32 }, Point{ 32, 58 }, Point{ 6, 32 } })
                DrawDisc(compass, { tick.x - 3, tick.y - 3, tick.x + 3, tick.y + 3 }, kGold, kGold);
            // The sun lies 22 pixels left of the picture's middle. Saved at 150 it comes to stand
            // about 52 out, while the compass, saved at 84, ends at about 39; so with a common
            // middle it is beside the compass and goes round it when its sign turns.
            DrawDisc(sun, { 2, 24, 18, 40 }, 0xFFFFE9A0, 0xFFF0B93C);
            Image view(pixels, pixels), point(pixels, pixels), busy(pixels, pixels); // of battlefields
            Draw(view, { 0, 0, pixels, pixels },
                [](float x, float y)
                {
                    // A cone of sight that opens upwards from (32, 40), 0.7 to each side for every
                    // row. It thins from 0.75 at the tip to about 0.06 at 36 pixels, where it
                    // ends, so the cut is hardly seen.
                    const float far = std::hypot(x - 32, y - 40), side = std::abs(x - 32);
                    return y < 40 && side < (40 - y) * 0.7f && far < 36 ? Fade(0xFFFFFFFF, 0.75f - far / 52) : kClear;
                });
            DrawDisc(point, { 6, 6, 58, 58 }, 0xFFE8B84A, 0xFF5A2A08);
            DrawLine(point, { 0, 0, pixels, pixels }, { 32, 17 }, { 32, 37 }, 7, 0xFF5A2A08);
            DrawDisc(point, { 28, 43, 36, 51 }, 0xFF5A2A08, 0xFF5A2A08);
            DrawDisc(busy, { 4, 4, 60, 60 }, Fade(kNight, 0.8f), kBrass);
            for (const int32_t x : { 18, 32, 46 })
                DrawDisc(busy, { x - 5, 27, x + 5, 37 }, kGold, kGold);
            // The third value is the size in pixels, the fourth the scale: TBS_map is 60 / 2 / 8 =
            // 3.75 to each side, TBS_POINT 18 / 2 / 1 = 9. The player's arrow and the three dots
            // are each saved twice, under two names and in two sizes.
            return SaveMapSign(u"TBS_map", view, 60, 8) && SaveMapSign(u"TBS_POINT", point, 18, 1) &&
                   SaveMapSign(u"TBS_TURN_OFF", busy, 40, 3.1f) && SaveMapSign(u"WAITING", busy, 40, 2.5f) &&
                   SaveMapSign(u"COMPASS_MIDDLESPPED", compass, 84) && SaveMapSign(u"CLIMATE_SUN", sun, 150) &&
                   SaveMapSign(u"MakeJumpingChar_Fx", glow, 800) && SaveMapSign(u"minimap_arrow", player, 24) &&
                   SaveMapSign(u"minimap_party", companion, 14) && SaveMapSign(u"ARROW_MIDDLESPEED", player, 48) &&
                   SaveMapSign(u"MON_INVASION_MAP_02", invader, 56);
        }

        // --- The squad's cards ---

        Image Box(Size size, const BoxLook& look)
        {
            Image picture(size.width, size.height);
            DrawBox(picture, { 0, 0, size.width, size.height }, look);
            return picture;
        }

        Image Bars()
        {
            Image picture(kBarsArt.width, kBarsArt.height);
            constexpr Color colors[] = { 0xFFE0584A, 0xFF4E9BE0, 0xFFE2B64A };
            // Three bars of 4 rows without gaps, each lighter than its colour above and darker
            // below.
            for (int32_t i = 0; i < 3; i++)
                DrawBox(picture, { 0, 4 * i, 84, 4 * i + 4 },
                    { 0, Mix(colors[i], 0xFFFFFFFF, 0.25f), Mix(colors[i], kNight, 0.25f) });
            return picture;
        }

        Image Digits(int32_t size)
        {
            Image picture(size * 9, size);
            for (int32_t i = 0; i < 9; i++)
            {
                const Rect cell{ i * size, 0, (i + 1) * size, size };
                DrawDisc(picture, cell, kNight, kBrass);
                // Cell 0 shows 1 and cell 8 shows 9; there is no 0. The letters are 2 pixels lower
                // than the cell, so they keep inside the disc's border.
                Write(picture, cell, Format(u"%d", i + 1),
                    { .face = u"NanumGothic", .height = size - 2, .weight = 700, .top = kGold, .bottom = kGold });
            }
            return picture;
        }

        // Veils over the whole card, each with its sign.
        Image Dangers()
        {
            constexpr int32_t width = 141;
            Image picture(kDangerArt.width, kDangerArt.height);
            // One pixel is left free on each side, so the border of one veil does not touch the
            // next cell.
            const auto veil = [&](int32_t cell, Color color, float alpha, Color border)
            {
                DrawBox(picture, { cell * width + 1, 1, (cell + 1) * width - 1, 98 },
                    { 8, Fade(color, alpha), Fade(color, alpha), border, 3 });
            };
            // The first veil is thin and has a red border; the other two are the same dark one
            // without a border, and only the sign drawn over them tells them apart.
            veil(0, 0xFFD02818, 0.35f, 0xFFFF6A50);
            veil(1, 0xFF180A0A, 0.6f, kClear);
            veil(2, 0xFF180A0A, 0.6f, kClear);
            const Rect fallen{ width, 0, 2 * width, 99 }, canRevive{ 2 * width, 0, 3 * width, 99 };
            DrawLine(picture, fallen, { 52, 30 }, { 88, 68 }, 9, 0xFFD9483B);
            DrawLine(picture, fallen, { 88, 30 }, { 52, 68 }, 9, 0xFFD9483B);
            DrawLine(picture, canRevive, { 70, 28 }, { 70, 70 }, 10, 0xFF7FE07F);
            DrawLine(picture, canRevive, { 47, 49 }, { 93, 49 }, 10, 0xFF7FE07F);
            return picture;
        }

        Image BoardBacks()
        {
            Image picture(kBoardArt.width, kBoardArt.height);
            // The bright one with the gold border comes first. Row 97 stays empty between the two.
            DrawBox(picture, { 0, 0, 362, 97 }, { 4, 0xFF2E3646, 0xFF262D3A, kGold, 1.4f });
            DrawBox(picture, { 0, 98, 362, 194 }, { 4, kSteel, kNight, kBrass, 1 });
            return picture;
        }

        // He goes on by himself.
        Image AutoMove()
        {
            Image picture(kAutoMoveArt.width, kAutoMoveArt.height);
            // The arrows are 40 wide and 30 apart, so they overlap by 10, and both let the ground
            // through a little.
            for (const int32_t x : { 36, 66 })
                DrawArrow(picture, { x, 30, x + 40, 70 }, Direction::Right, 0xD079B7E8);
            return picture;
        }

        // How many turns the fallen still wait: a ring round their digit, 0 or 1. The picture reaches over the next
        // card.
        Image Waiting(int32_t side, Point digit, int32_t radius)
        {
            Image picture(side, side);
            // The point is the ring's middle, not a corner: (44, 66) with radius 20 covers 24 to
            // 64 across and 46 to 86 down, which fits in the side of 88.
            DrawDisc(picture, { digit.x - radius, digit.y - radius, digit.x + radius, digit.y + radius }, 0xB0101418,
                Fade(kGold, 0.8f));
            return picture;
        }
        Image WaitingDigits(Size digit)
        {
            // The size is that of one digit; the picture holds both side by side, so 20 x 28 makes
            // 40 x 28.
            Image picture(2 * digit.width, digit.height);
            for (int32_t i = 0; i < 2; i++)
                Write(picture, { i * digit.width, 0, (i + 1) * digit.width, digit.height }, i ? u"1" : u"0",
                    { .height = digit.height - 4, .weight = 700, .top = kGold, .bottom = kGold, .edge = kNight });
            return picture;
        }

        // A grade to reach, few and no shots left; gear that wears out and is broken; by himself, more experience.
        Image CardMarks()
        {
            constexpr int32_t size = 13;
            Image picture(kCardMarkArt.width, kCardMarkArt.height);
            // Paints the ground of a cell and hands back its place. It has to run before the sign
            // is drawn, and once for each cell, since a second call would paint over the sign.
            const auto cell = [&](int32_t column, int32_t row)
            {
                const Rect area{ column * size, row * size, (column + 1) * size, (row + 1) * size };
                DrawBox(picture, area, { 3, kSteel, kNight, kBrass, 1 });
                return area;
            };
            // The cell is an argument, so its ground is painted before the arrow is drawn.
            for (const int32_t row : { 0, 2 })
                DrawArrow(picture, cell(0, row), Direction::Up, row ? 0xFF79B7E8 : kGold);
            // Gold for few shots, red for none, one below the other in the right column.
            for (const int32_t row : { 0, 1 })
            {
                const Rect area = cell(1, row);
                DrawDisc(picture, { area.left + 3, area.top + 3, area.right - 3, area.bottom - 3 },
                    row ? 0xFFD9483B : kGold, kNight);
            }
            // The column also moves the row: the gold hammer goes to column 0, row 1, the red one
            // to column 1, row 2.
            for (const int32_t column : { 0, 1 }) // a hammer
            {
                const Rect area = cell(column, 1 + column);
                DrawLine(picture, area, { 3, 10 }, { 8, 5 }, 2, column ? 0xFFD9483B : kGold);
                DrawLine(picture, area, { 6, 3 }, { 10, 7 }, 3, column ? 0xFFD9483B : kGold);
            }
            // The last row has just this cell; the right one beside it stays empty.
            const Rect ship = cell(0, 4);
            DrawLine(picture, ship, { 3, 9 }, { 10, 9 }, 2.4f, kGold);
            DrawLine(picture, ship, { 6, 3 }, { 6, 8 }, 2, kGold);
            // The gear is a dark disc with a gold border, the star a green plus.
            const Rect gear = cell(0, 3), star = cell(1, 3);
            DrawDisc(picture, { gear.left + 2, gear.top + 2, gear.right - 2, gear.bottom - 2 }, kSteel, kGold);
            DrawLine(picture, star, { 6, 2 }, { 6, 11 }, 2.4f, 0xFF7FE07F);
            DrawLine(picture, star, { 2, 6 }, { 11, 6 }, 2.4f, 0xFF7FE07F);
            return picture;
        }

        bool WriteSquadPictures()
        {
            const BoxLook gauges{ 4, Fade(kSteel, 0.85f), Fade(kNight, 0.92f), Fade(kBrass, 0.8f), 1 };
            Image largeBack(91, 58); // open on the left, where numbers stand
            // The box begins 8 pixels left of the picture, more than its radius of 4, so its left
            // border and round corners fall outside and that side stays open.
            DrawBox(largeBack, { -8, 0, 91, 58 }, gauges);
            Image smallBack(45, 48); // its lower rows stay free
            DrawBox(smallBack, { 0, 0, 45, 40 }, gauges);
            // Pictures whose file is written out here have no Art constant in this chain; their
            // sizes have to match the numbers in their names by hand, as with the 88 and 60 given
            // to Waiting.
            return SaveTga(kBarsArt.file, Bars()) &&
                   SaveTga(
                       kCardArt.file, Box({ 24, 24 }, { 6, Fade(kSteel, 0.8f), Fade(kNight, 0.85f), kGold, 1.4f })) &&
                   SaveTga(kDangerArt.file, Dangers()) && SaveTga(kCardMarkArt.file, CardMarks()) &&
                   SaveTga(kAutoMoveArt.file, AutoMove()) && SaveTga(kBoardArt.file, BoardBacks()) &&
                   SaveTga(u"dui/image/bfrebirth_88x88.tga", Waiting(88, { 44, 66 }, 20)) &&
                   SaveTga(u"dui/image/BFRebirth_60X60.tga", Waiting(60, { 16, 44 }, 13)) &&
                   SaveTga(u"dui/image/bfrebirthbignumber_20x28.tga", WaitingDigits({ 20, 28 })) &&
                   SaveTga(u"dui/image/BFRebirthBigNumber_12X18.tga", WaitingDigits({ 12, 18 })) &&
                   SaveTga(u"DUI/Image/image_91x58_Main_Character_Select_000.tga", largeBack) &&
                   SaveTga(u"DUI/Image/image_45x48_Main_Character_000.tga", smallBack) &&
                   SaveTga(u"DUI/Image/image_16x16_Main_Character_Slot_NumberL_00.tga", Digits(16)) &&
                   SaveTga(u"DUI/Image/image_13x13_Main_Character_Slot_NumberS_00.tga", Digits(13));
        }
        DEMO_PART(SquadPictures, WriteSquadPictures);

        bool WriteVillagePictures()
        {
            // The folder is made first, as the next save writes into it. WriteMapSigns stands in
            // the same chain, so if one map sign fails, the ground of the messages after it is not
            // written either.
            return platform::MakeFolders(u"LANG/eng/DUI/Button") &&
                   SaveTga(u"LANG/eng/DUI/Button/button_Village_C_74X53.tga", BuildingButtons()) &&
                   SaveTga(kMapRingArt.file, MapRing()) && SaveTga(kMapButtonArt.file, MapButtons()) &&
                   SaveTga(kTitleArt.file, Title()) && SaveTga(kGaugeArt.file, Gauge()) &&
                   SaveTga(kMenuArt.file, MenuButtons(kMenuArt)) &&
                   SaveTga(kSeldomMenuArt.file, MenuButtons(kSeldomMenuArt)) && SaveTga(kBadgeArt.file, MenuBadges()) &&
                   SaveTga(kShadeArt.file, Shade()) &&
                   SaveTga(kChatArt.file, Box({ 24, 24 }, { 4, Fade(kNight, 0.56f), Fade(kNight, 0.66f) })) &&
                   SaveTga(kCoinArt.file, Coin()) && SaveTga(kSmallButtonArt.file, SmallButtons()) &&
                   SaveTga(u"DUI/Image/MiniMap_Icon.tga", MapMarks()) && WriteMapSigns() &&
                   SaveTga(u"NGImg/TextMotion_BG_9X9.tga", // behind the messages
                       Box({ 27, 27 }, { 8, kNight, kNight, kBrass, 1 }));
        }
        DEMO_PART(VillagePictures, WriteVillagePictures);
    }
}
