/*
 * Builds the barrow, an underground map of five rooms joined by four passages, from one short list
 * of rectangles. Whether a place lies in one of them decides all the rest: the cover and tint of
 * the ground, and where walls, posts, vaults and rubble go. The functions for the ground are
 * handed to the Planter through kBarrowLand; the models are put into it one by one. Walls come
 * first, then the furniture, and saving comes last. The furniture stands at fixed places in
 * metres, so a changed room needs its torches and pillars moved by hand.
 */
#include "demo/world/Barrow.h"

#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/world/Planter.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace demo
{
    namespace
    {
        constexpr float kPi = std::numbers::pi_v<float>;
        constexpr float kFloor = 5.6f; // as high as the meadow: battles look at both from the same place
        constexpr float kPiece = 3.2f; // of a wall

        // In pieces of wall from the middle, x to the east and y to the north.
        struct Room
        {
            // Left and bottom belong to the room, right and top no longer do. The great hall from
            // -6 to 6 is 12 pieces wide, so 38.4 across, with its walls at -19.2 and 19.2.
            int32_t left, bottom, right, top;
        };
        constexpr Room kGreatHall{ -6, -6, 6, 6 }, kEntranceHall{ -4, -20, 4, -13 }, kThroneRoom{ -6, 11, 6, 20 },
            kWestChamber{ -18, -5, -11, 4 }, kEastChamber{ 11, -4, 18, 5 };
        // The passages begin and end exactly where the rooms do, as from -13 to -6 between
        // entrance and great hall. A gap of one piece would close the way with a wall.
        constexpr Room kRooms[] = { kGreatHall, kEntranceHall, kThroneRoom, kWestChamber, kEastChamber,
            { -1, -13, 1, -6 }, { -1, 6, 1, 11 }, { -11, -1, -6, 1 }, { 6, -1, 11, 1 } };

        bool IsRoom(int32_t x, int32_t y) // of the piece of floor whose lower left corner this is
        {
            return std::ranges::any_of(kRooms,
                [&](const Room& room) { return x >= room.left && x < room.right && y >= room.bottom && y < room.top; });
        }
        bool IsInside(float x, float y)
        {
            // Rounds down, not towards 0: x = -1 belongs to piece -1, while a bare cast would put
            // it into piece 0.
            return IsRoom(int32_t(std::floor(x / kPiece)), int32_t(std::floor(y / kPiece)));
        }

        float FloorHeight(float, float) { return kFloor; }
        Cover FloorCover(float x, float y)
        {
            constexpr float kSeen = 1.7f; // what lies under the walls has the room's floor
            // Looks at nine points round the place, a little over half a piece away, so the room's
            // floor reaches 1.7 beyond its edge.
            for (const float dx : { -kSeen, 0.f, kSeen })
                for (const float dy : { -kSeen, 0.f, kSeen })
                    if (IsInside(x + dx, y + dy))
                        return Fractal(x / 9, y / 9, 711, 3) > 0.22f ? Cover::Dirt : Cover::Flagstone;
            return Cover::Earth;
        }
        NiColorA FloorTint(float x, float y)
        {
            return IsInside(x, y) ? NiColorA(0.30f, 0.24f, 0.18f, 0.25f + 0.3f * Fractal(x / 14, y / 14, 713, 3))
                                  : NiColorA(0, 0, 0, 0.9f);
        }
        uint16_t FloorArea(float, float, Cover) { return 0; }
        constexpr Land kBarrowLand{ "nmap\\barrow\\barrow", 3, FloorHeight, FloorCover, FloorTint, FloorArea, -100 };

        // A piece wherever a room ends, its front towards the room; a post wherever two walls meet; a vault over all.
        void BuildWalls(Planter& planter)
        {
            // Must lie beyond the outermost room. The wall at the top edge of the throne room, 20,
            // is put by the empty piece above it.
            constexpr int32_t kEdge = 22;
            for (int32_t y = -kEdge; y <= kEdge; y++)
                for (int32_t x = -kEdge; x <= kEdge; x++)
                {
                    const float left = float(x) * kPiece, bottom = float(y) * kPiece;
                    const bool here = IsRoom(x, y), below = IsRoom(x, y - 1), before = IsRoom(x - 1, y);
                    // Each piece looks only at its lower and left edge; the other two are seen to
                    // by its neighbours. So no wall is put twice. The angle depends on which side
                    // the room is.
                    if (here != below)
                        planter.Put(kBarrowWall, left + kPiece / 2, bottom, here ? kPi : 0);
                    if (here != before)
                        planter.Put(kBarrowWall, left, bottom + kPiece / 2, here ? kPi / 2 : -kPi / 2);
                    if (here)
                        planter.Put(kBarrowVault, left + kPiece / 2, bottom + kPiece / 2, 0);
                    const bool across = IsRoom(x - 1, y - 1);
                    // Looks at the four pieces round this corner. A post needs a wall running east
                    // or west from it and another running north or south, so a straight wall gets
                    // none.
                    if ((here != below || before != across) && (here != before || below != across))
                        planter.Put(kBarrowCorner, left, bottom, 0);
                }
        }

        void Furnish(Planter& planter)
        {
            for (const float side : { -1.f, 1.f })
            {
                for (const float y : { -15.6f, -5.4f, 5.4f, 15.6f }) // round the great hall, whose middle is free
                {
                    planter.Put(kPillar, side * 16, y, 0);
                    // Moves the torch from its pillar towards the middle line: from 15.6 to 13.4,
                    // and from -15.6 to -13.4.
                    planter.Put(kTorch, side * 17.6f, y + (y > 0 ? -2.2f : 2.2f), 0);
                }
                planter.Put(kTorch, side * 5.4f, 17.4f, 0);
                planter.Put(kTorch, side * 5.4f, -17.4f, 0);
                for (const float y : { -61.5f, -45.f })
                    planter.Put(kTorch, side * 10.6f, y, 0);
                planter.Put(kPillar, side * 7, -53, 0);
                for (const float y : { 40.5f, 49.f, 57.5f })
                    planter.Put(kPillar, side * 11, y, 0);
                for (const float y : { 44.6f, 60.6f })
                    planter.Put(kTorch, side * 13.6f, y, 0);
                planter.Put(kTorch, side * 5, 59.5f, 0);
                // The chambers aren't mirror images: the north wall is at 12.8 in the west and at
                // 16 in the east, so the western torch hangs 3 lower on the map.
                planter.Put(kTorch, side * 56, 10.5f - (side < 0 ? 3 : 0), 0);
                planter.Put(kTorch, side * 37.4f, side < 0 ? -13.6f : -10.6f, 0);
                for (const float y : { -8.f, -2.5f, 3.f })
                    planter.Put(kTomb, side * 51, y + side * 1.6f, kPi / 2 + side * 0.06f);
            }
            planter.Put(kTomb, 0, 55.5f, 0, 1.7f); // the king's own
            planter.Put(kBarrowGate, 0, -62.4f, kPi);
            for (int32_t heap = 0; heap < 46; heap++)
            {
                const float x = (Hash(heap, 1, 721) - 0.5f) * 116, y = (Hash(heap, 2, 721) - 0.5f) * 126;
                // By a wall means that a step of 2.4 in one of the four directions leads out of
                // the rooms.
                const bool byWall = !IsInside(x + 2.4f, y) || !IsInside(x - 2.4f, y) || !IsInside(x, y + 2.4f) ||
                                    !IsInside(x, y - 2.4f);
                // Places that don't fit are dropped, not tried anew, so 46 is the most there can
                // be. The strip up to 4 on both sides of the middle stays clear, and with it the
                // passages to the north and south, which reach to 3.2.
                if (IsInside(x, y) && byWall && std::abs(x) > 4 && planter.IsFree(x, y, 1))
                    planter.Put(kRubble, x, y, Hash(heap, 3, 721) * 6, 0.8f + 0.5f * Hash(heap, 4, 721));
            }
        }

        bool WriteBarrow()
        {
            Planter planter(kBarrowLand);
            BuildWalls(planter);
            Furnish(planter);
            return planter.Save();
        }
        DEMO_PART(Barrow, WriteBarrow);
    }
}
