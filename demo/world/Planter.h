// Puts things on a map of the demo world: houses, plants, what stands about. Where something stands, nobody walks.
#pragma once

#include "demo/world/LandMap.h"
#include "engine/world/DoodadDesc.h"

#include <string_view>
#include <vector>

namespace demo
{
    enum Thing : uint8_t
    {
        kCottage,
        kInn,
        kStorehouse,
        kWell,
        kFence,
        kBarrel,
        kCrate,
        kLamp,
        kStall,
        kOak,
        kBirch,
        kPine,
        kBush,
        kGrassTuft,
        kFlowerTuft,
        kFern,
        kReed,
        kRock,
        kBoulder,
        kStandingStone,
        kLedge,
        kBench,
        kSignpost,
        kHaystack,
        kCart,
        kWoodpile,
        kWashingLine,
        kWindmill,
        kBunting,
        kBoat,
        kBrookSound, // heard, not seen
        kMillSound,
        kBirdsNear,
        kBirdsOak,
        kBirdsWood,
        kBarrowWall,
        kBarrowCorner,
        kPillar,
        kTorch,
        kTomb,
        kRubble,
        kBarrowGate,
        kGoal,
        kPitchLines,
        kHome,
        kOverview, // a camera over the village, not a thing
        kBarrowVault,
        kJar, // taller than a man, and dark inside
        kManor,
        kRedFlag, // a battleground's
        kBlueFlag,
        kRedGate,
        kBlueGate,
        kWindWheel,
        kBridge,
        kCarpentersYard,
        kOutlook, // what lies round a house
        kForge,
        kFountain,
        kFallingLeaves,
        kGlowWorms,
        kThingCount,
    };
    inline constexpr uint32_t kFirstThing = 1001; // its number in the game's table

    class Planter
    {
    public:
        explicit Planter(const Land& land);

        // Turned against the clock; a front that is not turned looks south.
        void Put(Thing thing, float x, float y, float turn, float scale = 1);
        void Block(float x, float y, float halfWidth, float halfDepth) { map.BlockBox(x, y, halfWidth, halfDepth, 0); }
        void KeepFree(float x, float y, float radius) { taken.push_back({ x, y, radius }); }
        bool IsFree(float x, float y, float radius) const;
        bool Save() const; // the map and what stands on it

    private:
        LandMap map;
        std::vector<std::vector<DoodadDesc>> blocks;
        std::vector<uint8_t> layers;
        std::vector<NiPoint3> taken; // x, y and radius
    };

    bool WriteDoodadLibrary();
    uint32_t FindDoodadKind(std::u16string_view model); // 0: there is none of that name
}
