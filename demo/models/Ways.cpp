// What a way leads over, and where it leaves the land.
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "demo/world/VillageGround.h"
#include "engine/world/GridUnits.h"
#include "scenegraph/NiNode.h"

namespace demo
{
    namespace
    {
        // One walks on its deck and its steps, so marks on the ground lie on them.
        NiPointer<NiAVObject> Bridge()
        {
            using namespace bridge;
            // World x becomes model x with the middle of the bridge at 0. Lengths are divided by
            // kModelScale, and the floor gets 8 model units more on each side than the world's
            // half width.
            constexpr float kMiddle = (kWest + kEast) / 2, kHalfWidth = (kNorth - kSouth) / 2 / kModelScale + 8;
            const auto along = [&](float x) { return (x - kMiddle) / kModelScale; };
            // The height is asked for on the centre line, and where BridgeHeight has no answer it
            // counts as 0.
            const auto heightAt = [](float x)
            { return BridgeHeight(x, (kSouth + kNorth) / 2).value_or(0) / kModelScale; };

            Carpenter floor;
            // Here half is the whole length of the deck, so the block below halves it again.
            const float deck = kDeck / kModelScale, half = along(kDeckEast) - along(kDeckWest);
            // A block is given by its centre and half its size: with the centre 3 below deck and a
            // half thickness of 3, the top lies exactly at deck height.
            floor.Block({ (along(kDeckWest) + along(kDeckEast)) / 2, 0, deck - 3 }, { half / 2, kHalfWidth, 3 },
                Strip::Planks, 0, true);
            const auto climb = [&](float foot, float top)
            {
                constexpr int kSteps = 8;
                for (int step = 0; step < kSteps; step++)
                {
                    // Each step takes its height from its own middle: the first of eight lies at
                    // 0.5 / 8 of the way. The lerp also runs from east to west, which is why the
                    // depth below needs abs.
                    const float x = std::lerp(foot, top, (float(step) + 0.5f) / kSteps);
                    const float high = heightAt(x), deep = std::abs(top - foot) / kSteps / 2 / kModelScale;
                    // With 20 as half the height, the top lies at the bridge's height there and
                    // the stone reaches 40 below it.
                    floor.Block({ along(x), 0, high - 20 }, { deep, kHalfWidth, 20 }, Strip::Stone);
                }
            };
            climb(kWest, kDeckWest);
            climb(kEast, kDeckEast);

            Carpenter frame;
            for (const float side : { -1.f, 1.f })
            {
                const float y = side * (kHalfWidth + 2);
                frame.Beam({ along(kDeckWest), y, deck - 8 }, { along(kDeckEast), y, deck - 8 }, 12);
                // These stay in order from west to east, since each rail runs back to the post
                // before; the first post has none.
                const float posts[] = { kWest, kDeckWest, 57, 62, kDeckEast, kEast };
                for (size_t i = 0; i < std::size(posts); i++)
                {
                    const float x = along(posts[i]), foot = heightAt(posts[i]);
                    frame.Beam({ x, y, foot - 14 }, { x, y, foot + 40 }, 6);
                    if (i > 0)
                        for (const float rail : { 20.f, 37.f })
                            frame.Beam(
                                { along(posts[i - 1]), y, heightAt(posts[i - 1]) + rail }, { x, y, foot + rail }, 4);
                }
            }
            // The top comes out at deck - 8 and the bottom at -88, whatever the deck's height.
            for (const float x : { 57.f, 62.f }) // they stand in the river
                frame.Block({ along(x), 0, deck / 2 - 48 }, { 14, kHalfWidth - 10, deck / 2 + 40 }, Strip::Stone);

            const NiPointer<NiNode> bridge = new NiNode;
            bridge->SetName("Bridge");
            // Only the floor goes under this name; rails, posts and piers are kept in a node of
            // their own.
            bridge->AttachChild(floor.Finish("TERRAIN"));
            bridge->AttachChild(frame.Finish("Frame"));
            return bridge;
        }

        // A worn stone between four lights; it covers two cells each way.
        NiPointer<NiAVObject> Threshold()
        {
            constexpr float kHalf = kHalfCellSize / kModelScale;
            Carpenter c;
            c.grain = 0.4f;
            c.burnsAlways = true;
            // The slab reaches from -0.4 to 1.6, so its lower edge is sunk in the ground.
            c.Block({ 0, 0, 0.6f }, { kHalf - 4, kHalf - 4, 1 }, Strip::Stone);
            for (const float x : { -1.f, 1.f })
                for (const float y : { -1.f, 1.f })
                {
                    c.Block({ x * kHalf, y * kHalf, 5 }, { 3.5f, 3.5f, 6 }, Strip::Stone, 0.2f * x);
                    c.Flame({ x * kHalf, y * kHalf, 10 }, 2.4f, 9);
                }
            return c.Finish("Threshold");
        }
    }

    void AddWays(std::vector<DemoModel>& models)
    {
        // The name of the root node becomes the name of the model, so renaming one renames the
        // other.
        for (const auto& model : { Bridge(), Threshold() })
            models.push_back({ std::string(model->GetName().View()), "village.dds", model });
    }
}
