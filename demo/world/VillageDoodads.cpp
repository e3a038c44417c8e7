// What stands in the village: houses along its streets, a market on its square, fields, woods, reeds by the water. Then
// its map, which knows where one cannot walk.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"
#include "demo/models/DemoModels.h"
#include "demo/world/Planter.h"
#include "demo/world/VillageGround.h"
#include "demo/world/VillageMap.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadFile.h"
#include "platform/File.h"

#include <algorithm>
#include <numbers>
#include <string>

namespace demo
{
    namespace
    {
        constexpr float kPi = std::numbers::pi_v<float>;

        // The direction in which the nearest way lies, as a turn that makes a front look there.
        float TurnToWay(float x, float y)
        {
            // The slope of DistanceToWay, taken one unit to either side, points away from the way,
            // so its negative points to it. The quarter turn is added because a front looks to -y
            // at turn 0, as beside in BuildStreets shows. With a way due west the slope is (2, 0),
            // the turn -pi / 2, and the front looks to (-1, 0). On a way itself the distance is 0
            // all round and no useful direction comes out, so ask from beside it.
            constexpr float kStep = 1;
            const NiPoint2 away{ DistanceToWay(x + kStep, y) - DistanceToWay(x - kStep, y),
                DistanceToWay(x, y + kStep) - DistanceToWay(x, y - kStep) };
            return std::atan2(-away.y, -away.x) + kPi / 2;
        }

        // Everything here has a fixed place and is put down without asking IsFree, so a new entry
        // must be checked by hand against its neighbours. The NiPoint3 lists carry a turn in z,
        // not a height. Turns are in radians: the cottage at (-15.5, 15.5) with 0.75 looks along
        // (0.68, -0.73), inwards to the square.
        void BuildSquare(Planter& planter)
        {
            planter.Put(kWell, kSquare.x - 1, kSquare.y + 1.5f, 0.3f);
            planter.Put(kInn, 8.5f, 17.5f, -0.42f);
            planter.Put(kCottage, -15.5f, 15.5f, 0.75f);
            planter.Put(kStorehouse, 15, -11, -2.3f);
            planter.Put(kCottage, 2.5f, -18, kPi + 0.1f);
            for (const NiPoint3& stall : { NiPoint3{ 6.5f, 5.5f, -0.9f }, { 7.5f, -3, -2 }, { -7, 7.5f, 0.7f } })
                planter.Put(kStall, stall.x, stall.y, stall.z);
            // The same quarter turn as in TurnToWay makes each lamp look to the middle of the
            // square.
            for (const NiPoint2 lamp : { NiPoint2{ -10.2f, 2 }, { 10.5f, 5 }, { 3.5f, 11.5f }, { -3, -9.6f } })
                planter.Put(kLamp, lamp.x, lamp.y, std::atan2(kSquare.y - lamp.y, kSquare.x - lamp.x) + kPi / 2);
            // A barrel's x doubles as its turn, so neighbours stand differently: 3.9 and 4.6 are
            // 0.7 radians apart. The crates below use y in the same way.
            for (const NiPoint2 barrel :
                { NiPoint2{ 3.9f, 15.6f }, { 4.6f, 15.2f }, { 12.3f, -8.4f }, { 12.9f, -7.9f } })
                planter.Put(kBarrel, barrel.x, barrel.y, barrel.x);
            for (const NiPoint2 crate : { NiPoint2{ 9.2f, 4.1f }, { 8.7f, -5 }, { 12, -9.3f }, { -8.8f, 8.3f } })
                planter.Put(kCrate, crate.x, crate.y, crate.y);
            for (const NiPoint3& bench :
                { NiPoint3{ -3.6f, 4.6f, 0.9f }, { -5.4f, 0.6f, 1.2f }, { -9.6f, -1.8f, -1.5f } })
                planter.Put(kBench, bench.x, bench.y, bench.z);
            planter.Put(kForge, -0.8f, 11.6f, -0.2f);
            planter.Put(kSignpost, -10.6f, 5.6f, 0.3f);
            planter.Put(kCart, 11.2f, -4.6f, 1.1f);
            planter.Put(kBunting, 0.8f, 9.6f, 0.12f);
            planter.Put(kBunting, 2, -6.6f, 0);
            planter.Put(kWoodpile, -19.6f, 18.2f, 0.75f);
        }

        // Out in the land: where the corn goes, and the hay, and who fishes.
        void WorkTheLand(Planter& planter)
        {
            // This stands on the hill that WildHeight raises round (128, 76). PlaceSounds puts the
            // mill's sound at (121, 66) on its own, so the two must be moved together.
            planter.Put(kWindmill, 122, 68, -0.6f);
            planter.Put(kCart, 119, 63.5f, 2.4f);
            // Here x is the turn and, cut to a whole number, also what the size is hashed from:
            // -80.5 counts as -80.
            for (const NiPoint2 stack : { NiPoint2{ -84, -30 }, { -80.5f, -33 }, { -118, -58 }, { -76, -24 } })
                planter.Put(kHaystack, stack.x, stack.y, stack.x, 0.9f + 0.2f * Hash(int32_t(stack.x), 3, 437));
            planter.Put(kCart, -79, -28.5f, 0.4f);
            for (const NiPoint3& boat : { NiPoint3{ -30.5f, -77.5f, 0.7f }, { -27.5f, -79, 1.3f } })
                planter.Put(kBoat, boat.x, boat.y, boat.z);
            planter.Put(kSignpost, 51.5f, 9.4f, 1.2f);
            planter.Put(kSignpost, -29, -50, 0.9f); // to the lake
            planter.Put(kSignpost, 97, 29, 2.4f);   // to the arena
        }

        // Houses stand on both sides of the ways, nearer to each other towards the square.
        void BuildStreets(Planter& planter)
        {
            // The attempt's number is all that varies the hashes. A place that fails a test is
            // dropped, not shifted, so raising the count adds houses after the earlier ones and
            // leaves those where they were.
            for (int32_t attempt = 0; attempt < 2600; attempt++)
            {
                // The square root spreads the places evenly over the disc instead of crowding them
                // in its middle: a hash of 0.25 gives 41, half the radius, and the inner half of
                // the radius holds a quarter of the area. The 2 added to y centres the disc on
                // kSquare.
                const float far = std::sqrt(Hash(attempt, 1, 401)) * 82, round = Hash(attempt, 2, 401) * 2 * kPi;
                const float x = far * std::cos(round), y = far * std::sin(round) + 2;
                const float way = DistanceToWay(x, y);
                const bool isStore = Hash(attempt, 3, 401) > 0.8f;
                const Thing kind = isStore ? kStorehouse : kCottage;
                // A house needs to be near a way but off it, away from the water, on ground tilted
                // less than about 13 degrees, and outside the square's own buildings. The tests on
                // the distances come before GroundNormal, which computes four heights, so the
                // costly one is reached by few places.
                if (way < 3.6f || way > 5.4f || DistanceToRiver(x, y) < 9 || GroundNormal(x, y).z < 0.975f ||
                    std::hypot(x - kSquare.x, y - kSquare.y) < kSquareRadius + 5)
                    continue;
                // The room asked for grows with the distance from the square: 6.4 at 16 units,
                // 13.6 at 82. That is what thins the houses out towards the ends of the streets.
                if (!planter.IsFree(x, y, 4.6f + far * 0.11f))
                    continue;
                const float turn = TurnToWay(x, y) + (Hash(attempt, 4, 401) - 0.5f) * 0.25f;
                planter.Put(kind, x, y, turn);
                // What is needed every day stands beside the door; a fence keeps the hens in.
                const auto beside = [&](float right, float front)
                {
                    // Turns an offset in the house's own directions into a place on the map: right
                    // runs along (cos, sin), front along (sin, -cos). At turn 0, beside(2.4f,
                    // 2.9f) is (x + 2.4, y - 2.9); a negative front lies behind the house.
                    return NiPoint2{ x + right * std::cos(turn) + front * std::sin(turn),
                        y + right * std::sin(turn) - front * std::cos(turn) };
                };
                // Both keep to the front corners, one at each side of the door, and go down
                // without asking IsFree, since they belong to the house just put there.
                const NiPoint2 barrel = beside(2.4f, 2.9f), crate = beside(-2.6f, 2.9f);
                planter.Put(kBarrel, barrel.x, barrel.y, turn);
                if (isStore)
                    planter.Put(kCrate, crate.x, crate.y, turn + 0.4f);
                // One number decides both the side yard and the bench. Below 0.3 there is a
                // woodpile, from 0.3 to 0.55 a washing line, above 0.4 a bench if the house is a
                // cottage; so at 0.5 a cottage gets washing line and bench.
                const float yard = Hash(attempt, 6, 401);
                const NiPoint2 side = beside(5.2f, 0.4f);
                if (yard < 0.55f && planter.IsFree(side.x, side.y, 1.2f) && DistanceToWay(side.x, side.y) > 0.6f)
                    planter.Put(yard < 0.3f ? kWoodpile : kWashingLine, side.x, side.y, turn + kPi / 2);
                const NiPoint2 bench = beside(-2.1f, 2.7f);
                if (yard > 0.4f && !isStore)
                    planter.Put(kBench, bench.x, bench.y, turn);
                // Six pieces, 1.6 apart, run from 4 left to 4 right of the house's middle, 5.2
                // behind it. Each is tested alone, so a way or a neighbour leaves a gap in the
                // fence instead of preventing it.
                if (Hash(attempt, 5, 401) > 0.45f)
                    for (int32_t post = 0; post < 6; post++)
                    {
                        const NiPoint2 back = beside(float(post) * 1.6f - 4, -5.2f);
                        if (planter.IsFree(back.x, back.y, 0.2f) && DistanceToWay(back.x, back.y) > 1)
                            planter.Put(kFence, back.x, back.y, turn);
                    }
            }
        }

        // Surrounds the ground that GroundCover gives as Field, which reaches 20 by 12 from its
        // middle; the fence stands at 22.4 by 13.6. kMiddle repeats kFieldMiddle of
        // VillageGround.cpp, so a change to one needs the same change to the other.
        void FenceFields(Planter& planter)
        {
            constexpr NiPoint2 kMiddle{ -100, -44 };
            constexpr float kWidth = 22.4f, kDepth = 13.6f, kStep = 1.6f;
            // Starting half a step in puts the middles of 28 pieces at -21.6 to 21.6, which fills
            // the side exactly. The end is half a step past the last one, so rounding in the sum
            // cannot add or lose a piece. On the north side the pieces at -12, -10.4 and -8.8 are
            // left out, an opening 4.8 wide just south of where the farm way ends.
            for (float along = -kWidth + kStep / 2; along < kWidth; along += kStep)
                for (const float side : { -1.f, 1.f })
                    if (side < 0 || std::abs(along + 11) > 2.5f) // the gate
                        planter.Put(kFence, kMiddle.x + along, kMiddle.y + side * kDepth, 0);
            // The short sides take 17 pieces in the same manner, turned by a quarter.
            for (float along = -kDepth + kStep / 2; along < kDepth; along += kStep)
                for (const float side : { -1.f, 1.f })
                    planter.Put(kFence, kMiddle.x + side * kWidth, kMiddle.y + along, kPi / 2);
        }

        // One plant at most in each square of a jittered grid; which, the ground says.
        void GrowPlants(Planter& planter)
        {
            // The sides of the grid's squares. Trees go first and take the larger step; the small
            // plants then fill in between them.
            constexpr float kTrees = 5.6f, kSmall = 3.4f;
            const auto forEachPlace = [](float step, uint32_t seed, auto plant)
            {
                // One square less than fits keeps the jittered places inside the map: with a step
                // of 5.6 the count is 35, and 35.5 * 5.6 = 198.8 stays below kVillageHalf, 204.8.
                const auto count = int32_t(kVillageHalf / step) - 1;
                // Each square takes four hashes from neighbouring seeds, two for the jitter, one
                // for chance and one for kind. The calls use 411 to 414 and 421 to 424, so a
                // further call needs seeds clear of these.
                for (int32_t row = -count; row <= count; row++)
                    for (int32_t column = -count; column <= count; column++)
                        plant((float(column) + Hash(column, row, seed) - 0.5f) * step,
                            (float(row) + Hash(column, row, seed + 1) - 0.5f) * step, Hash(column, row, seed + 2),
                            Hash(column, row, seed + 3));
            };

            forEachPlace(kTrees, 411,
                [&](float x, float y, float chance, float kind)
                {
                    const Cover cover = GroundCover(x, y);
                    const float height = GroundHeight(x, y), far = std::hypot(x, y);
                    // The part of the squares that bear a tree: dense in the forest, sparse on
                    // grass and meadow, sparser still within 30 of the middle. On other covers it
                    // is 0, which turns away any chance above that.
                    const float share = cover == Cover::Forest                            ? 0.88f
                                        : cover == Cover::Meadow || cover == Cover::Grass ? (far < 30 ? 0.05f : 0.075f)
                                                                                          : 0;
                    if (chance > share || DistanceToWay(x, y) < 2.6f || DistanceToRiver(x, y) < 2.5f ||
                        !planter.IsFree(x, y, 2.2f))
                        return;
                    // Pines take over with height: up to 10 they are chosen for kind below 0.18,
                    // at 17 below 0.54, from 24 on below 0.9. What is left becomes birch near the
                    // water or for a high kind, and oak otherwise.
                    const float high = SmoothStep(10, 24, height);
                    const Thing tree = kind < 0.18f + 0.72f * high                  ? kPine
                                       : DistanceToRiver(x, y) < 18 || kind > 0.78f ? kBirch
                                                                                    : kOak;
                    // kind is used again for the turn; times 40 it goes round several times, so
                    // the turn does not visibly follow the sort of tree.
                    planter.Put(tree, x, y, kind * 40, 0.85f + 0.5f * Hash(int32_t(x), int32_t(y), 417));
                    // Leaves fall from oaks and birches near the village's ways, where somebody
                    // passes to see them.
                    if (tree != kPine && far < 50 && DistanceToWay(x, y) < 9)
                        planter.Put(kFallingLeaves, x, y, 0);
                });

            forEachPlace(kSmall, 421,
                [&](float x, float y, float chance, float kind)
                {
                    const float water = DistanceToRiver(x, y);
                    if (DistanceToWay(x, y) < 0.5f || !planter.IsFree(x, y, 0.3f))
                        return;
                    const float scale = 0.8f + 0.6f * kind, turn = kind * 50;
                    // The shore belongs to the reeds. The return holds for places without a reed
                    // too, so no grass or rock comes up among them.
                    if (water > -1.4f && water < 0.9f)
                    {
                        if (chance < 0.55f)
                            planter.Put(kReed, x, y, turn, scale);
                        return;
                    }
                    // In deeper water Cover::Count stands for no cover: it matches no case and
                    // spares the call of GroundCover. Field, Dirt and Cobble also end in the
                    // default and stay bare. In the cases chance says whether something grows and
                    // kind says what: in the forest a chance of 0.3 with a kind of 0.8 gives a
                    // bush.
                    switch (water < 0 ? Cover::Count : GroundCover(x, y))
                    {
                        case Cover::Sand:
                            if (chance < 0.16f)
                                planter.Put(kRock, x, y, turn, scale);
                            break;
                        case Cover::Forest:
                            if (chance < 0.42f)
                                planter.Put(kind < 0.72f ? kFern : kind < 0.92f ? kBush : kRock, x, y, turn, scale);
                            break;
                        case Cover::Rock:
                            if (chance < 0.16f)
                                planter.Put(kind < 0.5f ? kRock : kind < 0.8f ? kBoulder : kLedge, x, y, turn, scale);
                            break;
                        case Cover::Meadow:
                            if (chance < 0.46f)
                                planter.Put(kind < 0.55f ? kFlowerTuft : kGrassTuft, x, y, turn, scale);
                            break;
                        case Cover::Grass:
                            if (chance < 0.30f)
                                planter.Put(kind < 0.86f   ? kGrassTuft
                                            : kind < 0.96f ? kBush
                                                           : kRock,
                                    x, y, turn, scale);
                            break;
                        default: break;
                    }
                });
        }

        // Stones that somebody once set up on the hill above the village.
        void RaiseStones(Planter& planter)
        {
            // The same point as kHill in VillageGround.cpp, the top of the hill.
            constexpr NiPoint2 kMiddle{ 128, 76 };
            for (int32_t stone = 0; stone < 9; stone++)
            {
                // Nine stones stand 40 degrees apart; a quarter turn on top of the angle makes the
                // fronts look outwards from the ring.
                const float round = float(stone) * 2 * kPi / 9;
                planter.Put(kStandingStone, kMiddle.x + 6.5f * std::cos(round), kMiddle.y + 6.5f * std::sin(round),
                    round + kPi / 2, 1 + 0.3f * Hash(stone, 0, 431));
            }
        }

        // Water along the river, birds where they have trees.
        void PlaceSounds(Planter& planter)
        {
            constexpr float kAlongRiver = 20, kBetweenBirds = 34, kMiddleOfRiver = -3.5f, kLake = -6;
            planter.Put(kMillSound, 121, 66, 0);
            const auto rows = int32_t(kVillageHalf / kAlongRiver);
            // Each row is walked from west to east, one unit at a time, until the water is at
            // least 3.5 deep inside its shore. That first place ends the row whether or not a
            // sound is put there, so a row has one brook at most.
            for (int32_t row = -rows; row <= rows; row++)
                for (float x = 1 - kVillageHalf; x < kVillageHalf; x++)
                {
                    const float y = float(row) * kAlongRiver, water = DistanceToRiver(x, y);
                    if (water > kMiddleOfRiver)
                        continue;
                    if (water > kLake)
                        planter.Put(kBrookSound, x, y, 0);
                    break;
                }
            const auto count = int32_t(kVillageHalf / kBetweenBirds);
            // A grid of 13 by 13 places, shifted by up to 0.3 of a step so that the birds do not
            // sit in lines. The cover, then the distance from the village, picks the sound.
            for (int32_t row = -count; row <= count; row++)
                for (int32_t column = -count; column <= count; column++)
                {
                    const float x = (float(column) + 0.6f * (Hash(column, row, 441) - 0.5f)) * kBetweenBirds;
                    const float y = (float(row) + 0.6f * (Hash(column, row, 442) - 0.5f)) * kBetweenBirds;
                    if (DistanceToRiver(x, y) > 4)
                        planter.Put(GroundCover(x, y) == Cover::Forest ? kBirdsWood
                                    : std::hypot(x, y) < 45            ? kBirdsNear
                                                                       : kBirdsOak,
                            x, y, 0);
                }
        }

        // On warm nights, where one comes by: over the banks, and in the grass beside the ways.
        void ScatterGlowWorms(Planter& planter)
        {
            for (const NiPoint2 place : { NiPoint2{ -20, 9 }, { 19, 10 }, { 33, 0 }, { 45, 12 }, { 46, -6 },
                     { -13, -24 }, { -29, -60 }, { -11, 40 }, { -38, 6 }, { 77, 8 } })
                planter.Put(kGlowWorms, place.x, place.y, 0);
        }

        void BuildBridge(Planter& planter)
        {
            using namespace bridge;
            // With the bridge's numbers the middle is 60.4 and half the length 12.4. KeepFree then
            // clears a round of 13.4, which reaches past the foot of the steps at both ends.
            constexpr float kRailHalf = 0.5f, kMiddle = (kWest + kEast) / 2, kHalf = (kEast - kWest) / 2;
            planter.Put(kBridge, kMiddle, (kSouth + kNorth) / 2, 0);
            planter.KeepFree(kMiddle, (kSouth + kNorth) / 2, kHalf + 1);
            // The rails lie at y 1.6 and 8, each 0.5 to either side, so they end before the
            // walkway from 2.4 to 7.2. The 0.8 agrees with kRail in BridgeHeight.
            for (const float rail : { kSouth - 0.8f, kNorth + 0.8f }) // and nobody falls into the water
                planter.Block(kMiddle, rail, kHalf - 0.2f, kRailHalf);
        }

        bool WriteVillage()
        {
            // One planter goes through all the steps. What has a fixed place and the KeepFree
            // rounds come before BuildStreets and GrowPlants, because those two ask IsFree; plants
            // sown earlier would not know of the buildings.
            Planter planter(GetVillageLand());
            BuildBridge(planter);
            planter.Put(kBarrowGate, -25.6f, 67.2f, 0); // where its door is, by the table
            planter.Put(kOverview, kOverviewPlace.x, kOverviewPlace.y, 0);
            planter.KeepFree(kBarrow.x, kBarrow.y - 3, 12);
            planter.Put(kBarrowGate, 8, 49.6f, 0); // to the training hall
            planter.KeepFree(8, 46, 7);
            BuildSquare(planter);
            BuildStreets(planter);
            FenceFields(planter);
            WorkTheLand(planter);
            RaiseStones(planter);
            GrowPlants(planter);
            PlaceSounds(planter);
            ScatterGlowWorms(planter);
            // The chain stops at the first failure. The battle map comes last, as it is a piece of
            // this map and needs its files.
            return WriteDoodadLibrary() && planter.Save() && WriteBattleMap();
        }
        DEMO_PART(Village, WriteVillage);

        DEMO_PART(Models, [] { return WriteModels(u"NModel\\Demo"); });

        // From where on the trees are plainer, and where they are flat: half way to the far distance.
        DEMO_PART(TreeDistances,
            []
            {
                return SaveFile(u"NMap\\SpeedTreeEnv.dat", R"(<Env Version="1.2">
  <Quality Level="LOW"><LOD Near="300" Far="1300"/><BILLBOARD Support="Yes"/></Quality>
  <Quality Level="MEDIUM"><LOD Near="800" Far="2800"/><BILLBOARD Support="Yes"/></Quality>
  <Quality Level="HIGH"><LOD Near="1200" Far="4400"/><BILLBOARD Support="Yes"/><WIND Dir="0.7,0.5,0" Strenght="0.86"/></Quality>
</Env>
)");
            });
    }
}
