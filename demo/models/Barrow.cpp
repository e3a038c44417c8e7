// What a king's grave below a hill is built of: walls that are seen from inside alone, pillars, torches, tombs.
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"

namespace demo
{
    namespace
    {
        constexpr float kPi = 3.14159265f;
        constexpr int kCourses = 7;
        // Comes to 262.5. Pieces are 128 wide and centred on their origin, so they join at steps
        // of 128.
        constexpr float kTall = kCourses * 37.5f, kHalfPiece = 64; // of a wall; its front looks south

        // Courses of stone, each a little further back than the one below.
        void Courses(Carpenter& c, float half, float shift)
        {
            // The front moves from -18 at the bottom course to -9 at the top one. The shift of
            // 0.23 for each course moves the picture along, so that the joints don't stand in line
            // above each other.
            for (int course = 0; course < kCourses; course++)
            {
                const float low = kTall * float(course) / kCourses, high = kTall * float(course + 1) / kCourses;
                const float front = -18 + float(course) * 1.5f;
                c.Wall({ { -half, front, low }, { half, front, low }, { half, front, high }, { -half, front, high } },
                    Strip::Stone, 0, 1, shift + float(course) * 0.23f);
            }
        }

        NiPointer<NiAVObject> Wall()
        {
            Carpenter c;
            Courses(c, kHalfPiece, 0);
            // Reaches from -22 to -12, so it stands 4 units out before the lowest course and
            // covers its lower edge.
            c.Block({ 0, -17, 7 }, { kHalfPiece, 5, 7 }, Strip::Stone); // its foot
            c.Block({ 0, -6, kTall + 4 }, { kHalfPiece, 14, 6 }, Strip::Stone);
            // The height of each stone follows from its x, so the three are not in one line.
            for (const float x : { -40.f, 2.f, 43.f }) // stones that stand out
                c.Block({ x, -18, 52 + 18 * Hash(int32_t(x), 3) }, { 11, 3, 8 }, Strip::Stone, 0, true);
            return c.Finish("BarrowWall");
        }

        NiPointer<NiAVObject> Corner()
        {
            Carpenter c;
            // Half heights count from the middle: this runs from 0 to kTall + 10, level with the
            // top of the wall's upper ledge.
            c.Block({ 0, 0, kTall / 2 + 5 }, { 20, 20, kTall / 2 + 5 }, Strip::Stone);
            c.Block({ 0, 0, kTall + 14 }, { 24, 24, 5 }, Strip::Stone);
            return c.Finish("BarrowCorner");
        }

        NiPointer<NiAVObject> Pillar()
        {
            Carpenter c;
            c.Block({ 0, 0, 8 }, { 32, 32, 8 }, Strip::Stone);
            c.Block({ 0, 0, 20 }, { 27, 27, 5 }, Strip::Stone);
            constexpr int kDrums = 7;
            // The 40 units left out are 24 below and 16 above. The first drum starts inside the
            // foot, which ends at 25, and the last one stops inside the head, which begins at
            // kTall - 17, so no gap can show.
            constexpr float kDrum = (kTall - 40) / kDrums;
            // Each drum ends with the radius that the next one begins with: the pillar narrows
            // from 22.5 to 18.3 without a step.
            for (int drum = 0; drum < kDrums; drum++)
                c.Tube({ 0, 0, 24 + float(drum) * kDrum }, { 0, 0, 24 + float(drum + 1) * kDrum },
                    22.5f - float(drum) * 0.6f, 21.9f - float(drum) * 0.6f, Strip::Stone, 12);
            c.Block({ 0, 0, kTall - 12 }, { 26, 26, 5 }, Strip::Stone);
            c.Block({ 0, 0, kTall - 1 }, { 32, 32, 6 }, Strip::Stone);
            return c.Finish("Pillar");
        }

        // Slabs between ribs, seen from below alone: whoever looks in from above finds no roof in his way.
        NiPointer<NiAVObject> Vault()
        {
            Carpenter c;
            // The corners run the other way round than on a floor, which turns the front of the
            // slab down.
            const auto slab = [&](float half, float high, float shift)
            {
                c.Wall({ { -half, kHalfPiece, high }, { half, kHalfPiece, high }, { half, -kHalfPiece, high },
                           { -half, -kHalfPiece, high } },
                    Strip::Stone, 0, 1, shift);
            };
            slab(kHalfPiece, kTall + 2, 0);
            // The rib is 18 wide and hangs 2 units below the slab; at the same height the two
            // would flicker.
            slab(9, kTall, 0.4f);
            return c.Finish("BarrowVault");
        }

        // An iron basket on a pole, with a fire that never goes out.
        NiPointer<NiAVObject> Torch()
        {
            Carpenter c;
            c.burnsAlways = true;
            c.Block({ 0, 0, 3 }, { 9, 9, 3 }, Strip::Stone);
            c.Beam({ 0, 0, 4 }, { 0, 0, 70 }, 4);
            c.Shine({ 0, 0, 1.5f }, 170);
            // Six bars, 60 degrees apart, lean outwards from 3 to 9 units off the middle. The fire
            // starts at 73, between their ends at 68 and 84.
            for (int rib = 0; rib < 6; rib++)
            {
                const float angle = float(rib) * kPi / 3;
                const NiPoint3 out{ std::cos(angle), std::sin(angle), 0 };
                c.Beam(NiPoint3{ 0, 0, 68 } + out * 3, NiPoint3{ 0, 0, 84 } + out * 9, 1.8f);
            }
            c.Flame({ 0, 0, 73 }, 11, 34);
            return c.Finish("Torch");
        }

        NiPointer<NiAVObject> Tomb()
        {
            Carpenter c;
            c.grain = 0.7f;
            c.Block({ 0, 0, 5 }, { 52, 27, 5 }, Strip::Stone);
            c.Block({ 0, 0, 22 }, { 44, 20, 13 }, Strip::Stone);
            // Pushed aside by 1.5 and 1 and turned by a little over 2 degrees. Its underside, at
            // 34, lies just inside the chest, which ends at 35.
            c.Block({ 1.5f, 1, 38 }, { 48, 23, 4 }, Strip::Stone, 0.04f, true); // the lid has moved
            c.Beam({ -34, 0, 43 }, { 26, 0, 43 }, 4, Strip::Beam);              // a sword on it
            c.Beam({ 14, -9, 43 }, { 14, 9, 43 }, 3.4f, Strip::Beam);
            return c.Finish("Tomb");
        }

        NiPointer<NiAVObject> Rubble()
        {
            Carpenter c;
            for (int stone = 0; stone < 9; stone++)
            {
                // Steps of 2.4 radians, about 137 degrees, spread the nine stones around the
                // middle without two in the same direction.
                const float far = 6 + 20 * Hash(stone, 1), angle = float(stone) * 2.4f;
                const float size = 4 + 7 * Hash(stone, 2);
                // The middle lies as high as half the stone's height, so each one rests on the
                // ground.
                c.Block({ std::cos(angle) * far, std::sin(angle) * far * 0.8f, size * 0.7f },
                    { size, size * 0.8f, size * 0.7f }, Strip::Stone, angle);
            }
            return c.Finish("Rubble");
        }

        // Three great stones before the dark. It stands in the open and is the way back, too.
        NiPointer<NiAVObject> Gate()
        {
            Carpenter c;
            c.litShare = 0;
            // The side mirrors place and turn alike. The stones begin 3 or 4 units below 0, so
            // that uneven ground leaves no gap under them.
            for (const float side : { -1.f, 1.f })
            {
                c.Block({ side * 46, 0, 56 }, { 15, 18, 60 }, Strip::Stone, side * 0.05f);
                c.Block({ side * 74, 6, 26 }, { 13, 15, 30 }, Strip::Stone, side * 0.3f);
                c.Block({ side * 97, 12, 10 }, { 11, 12, 13 }, Strip::Stone, side * 0.5f);
            }
            // Begins at 115 while the uprights end at 116, so it rests on them without a slit.
            c.Block({ 0, 0, 128 }, { 70, 20, 13 }, Strip::Stone, 0.02f, true);
            c.Block({ 0, 2, 146 }, { 40, 15, 7 }, Strip::Stone, -0.04f);
            // Two panels back to back, with their corners in opposite order, so the dark shows
            // from both sides. They reach to 34 and the uprights begin at 31, which hides their
            // edges in the stone.
            c.Panel({ { -34, 4, -4 }, { 34, 4, -4 }, { 34, 4, 116 }, { -34, 4, 116 } }, Item::Dark);
            c.Panel({ { 34, 6, -4 }, { -34, 6, -4 }, { -34, 6, 116 }, { 34, 6, 116 } }, Item::Dark);
            return c.Finish("BarrowGate");
        }
    }

    void AddBarrow(std::vector<DemoModel>& models)
    {
        // The first entry names its pair so that the type of the list can be deduced; the others
        // take it over.
        for (const auto& [name, object] : { std::pair("BarrowWall", Wall()), { "BarrowCorner", Corner() },
                 { "Pillar", Pillar() }, { "Torch", Torch() }, { "Tomb", Tomb() }, { "Rubble", Rubble() },
                 { "BarrowGate", Gate() }, { "BarrowVault", Vault() } })
            models.push_back({ name, "village.dds", object });
    }
}
