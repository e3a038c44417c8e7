// What burns, splashes, falls and glows in the villages.
#include "demo/models/Air.h"
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "scenegraph/NiNode.h"

namespace demo
{
    namespace
    {
        // A hearth under a hood, with an anvil before it and a trough for what is red-hot.
        NiPointer<NiAVObject> Forge()
        {
            // The constants bed, hood and top are heights that most later pieces derive from. The
            // anvil, trough and rods have fixed numbers and don't follow them.
            Carpenter c;
            c.grain = 0.7f;
            // Builds a box from its middle and half sizes out of five panels, without an
            // underside. Each panel's corners run counter-clockwise as seen from outside; a new
            // face needs the same order to look outwards.
            const auto iron = [&](const NiPoint3& middle, const NiPoint3& half)
            {
                const auto at = [&](float x, float y, float z) {
                    return middle + NiPoint3{ x * half.x, y * half.y, z * half.z };
                };
                c.Panel({ at(-1, -1, -1), at(1, -1, -1), at(1, -1, 1), at(-1, -1, 1) }, Item::Iron);
                c.Panel({ at(1, 1, -1), at(-1, 1, -1), at(-1, 1, 1), at(1, 1, 1) }, Item::Iron);
                c.Panel({ at(1, -1, -1), at(1, 1, -1), at(1, 1, 1), at(1, -1, 1) }, Item::Iron);
                c.Panel({ at(-1, 1, -1), at(-1, -1, -1), at(-1, -1, 1), at(-1, 1, 1) }, Item::Iron);
                c.Panel({ at(-1, -1, 1), at(1, -1, 1), at(1, 1, 1), at(-1, 1, 1) }, Item::Iron);
            };
            constexpr float bed = 32, hood = 74, top = 132;
            // Middle 13 and half height 19 reach from -6 to 32: the upper face is exactly at bed
            // and the foot is below the ground.
            c.Block({ 0, 0, bed / 2 - 3 }, { 30, 20, bed / 2 + 3 }, Strip::Stone);
            for (const float side : { -1.0f, 1.0f }) // a rim round the coals
                c.Block({ side * 26, 0, bed + 3 }, { 4, 20, 3 }, Strip::Stone);
            // Fills the space from bed to hood: 37 + 16 = 53 is its middle and 37 - 16 = 21 its
            // half height, so it goes from 32 to 74.
            c.Block({ 0, 17, hood / 2 + 16 }, { 30, 4, hood / 2 - 16 }, Strip::Stone);
            c.Panel(
                { { -22, -19, bed + 1 }, { 22, -19, bed + 1 }, { 22, 13, bed + 1 }, { -22, 13, bed + 1 } }, Item::Dark);
            for (const float side : { -1.0f, 1.0f })
                c.Beam({ side * 27, -17, bed + 5 }, { side * 27, -17, hood }, 4);
            const NiPoint3 low[] = { { -31, -22, hood }, { 31, -22, hood }, { 31, 21, hood }, { -31, 21, hood } },
                           high[] = { { -9, 0, hood + 26 }, { 9, 0, hood + 26 }, { 9, 18, hood + 26 },
                               { -9, 18, hood + 26 } };
            for (int side = 0; side < 4; side++)
            {
                const int next = (side + 1) % 4;
                c.Wall({ low[side], low[next], high[next], high[side] }, Strip::Plaster, 0, 1, float(side) * 0.3f);
                // The same four corners in reverse order make the face that looks inwards, with
                // planks where the outside has plaster.
                c.Wall({ low[next], low[side], high[side], high[next] }, Strip::Planks, 0, 1, float(side) * 0.3f);
            }
            // Goes from 94 to 132, so it starts 6 units below the hood's upper edge at 100 and no
            // gap shows between them.
            c.Block({ 0, 9, (hood + 20 + top) / 2 }, { 9, 9, (top - hood - 20) / 2 }, Strip::Stone);
            c.Block({ 0, 9, top + 2 }, { 11, 11, 3 }, Strip::Stone, 0, true);

            c.Tube({ -4, -50, -2 }, { -4, -50, 15 }, 9, 8, Strip::Beam, 10, true); // a piece of a trunk below the anvil
            // The anvil stands on the trunk's end at 15: its parts reach from 15 to 19, 19 to 23
            // and 22.4 to 27.6, and the horn enters the last by one unit. Whoever changes the
            // trunk's height must move these and the hammer too.
            iron({ -4, -50, 17 }, { 5, 4, 2 });
            iron({ -4, -50, 21 }, { 3, 2.6f, 2 });
            iron({ -4, -50, 25 }, { 10, 4, 2.6f });
            iron({ -17, -50, 26 }, { 4, 1.8f, 1.4f });
            c.Beam({ 1, -53, 28.6f }, { 9, -46, 28.6f }, 1.4f); // the hammer rests
            iron({ 1, -53, 29 }, { 2.6f, 1.6f, 1.6f });
            c.Block({ 44, -12, 7 }, { 8, 22, 9 }, Strip::Planks);
            // The trough is a full block that ends at 16. The water lies 0.2 above that, as two
            // faces at one height would flicker, and stays one unit within the edges.
            c.Panel({ { 37, -33, 16.2f }, { 51, -33, 16.2f }, { 51, 9, 16.2f }, { 37, 9, 16.2f } }, Item::Water);
            for (int rod = 0; rod < 3; rod++) // what is to become blades
                c.Beam({ 36 + float(rod) * 5, 16, 0 }, { 31 + float(rod) * 3, 19, 44 + float(rod) * 4 }, 1.6f);

            const NiPoint3 coals{ 0, -4, bed + 3 };
            c.Shine({ 0, -34, 1.5f }, 90);
            // This cloud, the flames and the sparks all start from coals, so they move together
            // with the bed. Colour keys go from 0 to 1 whatever the life, so they are shares of a
            // life and not times.
            c.Add(MakeCloud({ .picture = AirPicture::Glow,
                .light = AirLight::Own,
                .glows = true,
                .source = coals,
                .reach = { 17, 11, 0.5f },
                .births = 9,
                .life = 1.8f,
                .size = 8,
                .growTime = 0.7f,
                .shrinkTime = 0.7f,
                .colors = { { 0, { 0.85f, 0.16f, 0.03f, 0.9f } }, { 0.5f, { 1, 0.34f, 0.06f, 0.9f } },
                    { 1, { 0.6f, 0.08f, 0.02f, 0.6f } } } }));
            c.Add(MakeCloud({ .picture = AirPicture::Flame,
                .pictures = 8,
                .light = AirLight::Own,
                .glows = true,
                .source = coals + NiPoint3{ 0, 0, 7 },
                .reach = { 12, 7, 0 },
                .births = 12,
                .life = 0.8f,
                .speed = 16,
                .spread = 0.1f,
                .size = 12 }));
            // The pull has a part towards negative y, the open side of the hearth, so sparks drift
            // out to the anvil and not into the back wall. They end with no opacity, which hides
            // their disappearance.
            c.Add(MakeCloud({ .picture = AirPicture::Glow,
                .light = AirLight::Own,
                .glows = true,
                .source = coals + NiPoint3{ 0, -4, 4 },
                .reach = { 10, 6, 0 },
                .births = 14,
                .life = 1.3f,
                .speed = 62,
                .spread = 0.5f,
                .pull = { 0, -14, -50 },
                .sway = 60,
                .size = 1.4f,
                .colors = {
                    { 0, { 1, 0.85f, 0.45f, 1 } }, { 0.6f, { 1, 0.5f, 0.12f, 1 } }, { 1, { 0.7f, 0.1f, 0, 0 } } } }));
            // The cap is 134 + 3 high, so top + 5 = 137 is just its upper face.
            c.Add(MakeSmoke({ 0, 9, top + 5 }));
            return c.Finish("Forge");
        }

        // A basin with a bowl in its middle, from which water rises and falls back.
        NiPointer<NiAVObject> Fountain()
        {
            Carpenter c;
            constexpr int sides = 16;
            for (int i = 0; i < sides; i++)
            {
                // The half step turns the middle of each block away from the water's corners. A
                // half width of 10.4 is more than 50 * tan(11.25°) = 9.95, so neighbours overlap a
                // little at the ring's middle.
                const float angle = (float(i) + 0.5f) * 6.2831853f / sides;
                c.Block({ std::cos(angle) * 50, std::sin(angle) * 50, 10 }, { 5, 10.4f, 12 }, Strip::Stone, angle);
            }
            // Eight panels, each with three points of the rim and the centre, make the disc of
            // water. The radius 48 is beyond the blocks' inner faces at 45, so the straight edges
            // of the disc are hidden in the stone.
            for (int i = 0; i < sides; i += 2)
            {
                const auto rim = [&](int corner)
                {
                    const float angle = float(corner) * 6.2831853f / sides;
                    return NiPoint3{ std::cos(angle) * 48, std::sin(angle) * 48, 15 };
                };
                c.Panel({ rim(i), rim(i + 1), rim(i + 2), { 0, 0, 15 } }, Item::Water);
            }
            c.grain = 0.6f;
            c.Tube({ 0, 0, 0 }, { 0, 0, 20 }, 12, 9, Strip::Stone, 10);
            c.Tube({ 0, 0, 20 }, { 0, 0, 46 }, 6, 5, Strip::Stone, 10);
            c.Tube({ 0, 0, 46 }, { 0, 0, 56 }, 5, 20, Strip::Stone, 14);
            c.Tube({ 0, 0, 56 }, { 0, 0, 58 }, 20, 19, Strip::Stone, 14);
            // A square in a round bowl: its corners are 13 * 1.41 = 18.4 from the middle, still
            // within the lip, which is about 19.5 wide at this height.
            c.Panel({ { -13, -13, 57 }, { 13, -13, 57 }, { 13, 13, 57 }, { -13, 13, 57 } }, Item::Water);
            c.Tube({ 0, 0, 56 }, { 0, 0, 66 }, 2.6f, 2, Strip::Stone, 8, true);
            c.Add(MakeCloud({ .picture = AirPicture::Drop,
                .light = AirLight::OfTheHour,
                .source = { 0, 0, 66 },
                .reach = { 0.6f, 0.6f, 0 },
                .births = 90,
                .life = 1.25f,
                .speed = 78,
                .spread = 0.42f,
                .pull = { 0, 0, -150 },
                .size = 2.4f,
                .colors = { { 0, { 0.9f, 0.97f, 1, 0.85f } }, { 1, { 0.8f, 0.92f, 1, 0.5f } } } }));
            c.Add(MakeCloud({ .picture = AirPicture::Puff, // where the drops meet the water
                .light = AirLight::OfTheHour,
                .source = { 0, 0, 19 },
                .reach = { 32, 32, 0 },
                .births = 9,
                .life = 1,
                .speed = 5,
                .size = 9,
                .growTime = 1,
                .colors = { { 0, { 0.95f, 0.98f, 1, 0.5f } }, { 1, { 0.95f, 0.98f, 1, 0 } } } }));
            return c.Finish("Fountain");
        }

        // Below trees.
        NiPointer<NiAVObject> FallingLeaves()
        {
            const NiPointer<NiNode> root = new NiNode;
            root->SetName("FallingLeaves");
            root->AttachChild(MakeLeafFall({ 0, 0, 190 }, { 90, 90, 20 }));
            return root;
        }

        NiPointer<NiAVObject> GlowWorms()
        {
            const NiPointer<NiNode> root = new NiNode;
            root->SetName("GlowWorms");
            // Opacity has three peaks, at 0.2, 0.6 and 0.9 of a life, with near darkness between
            // them: that is the blinking. It is zero at both ends, so no light appears or goes out
            // at a stroke.
            root->AttachChild(MakeCloud({ .picture = AirPicture::Glow,
                .light = AirLight::AtNight,
                .glows = true,
                .source = { 0, 0, 34 },
                .reach = { 150, 150, 24 },
                .births = 2.6f,
                .life = 6,
                .speed = 7,
                .spread = 1.6f,
                .sway = 26,
                .size = 2.6f,
                .colors = { { 0, { 0.75f, 1, 0.3f, 0 } }, { 0.2f, { 0.8f, 1, 0.35f, 1 } },
                    { 0.35f, { 0.7f, 1, 0.3f, 0.1f } }, { 0.6f, { 0.85f, 1, 0.4f, 1 } },
                    { 0.75f, { 0.7f, 1, 0.3f, 0.15f } }, { 0.9f, { 0.8f, 1, 0.35f, 0.8f } },
                    { 1, { 0.75f, 1, 0.3f, 0 } } } }));
            return root;
        }
    }

    // The name of each root becomes the name of its model, so renaming a node above renames the
    // model.
    void AddFireAndWater(std::vector<DemoModel>& models)
    {
        for (const auto& object : { Forge(), Fountain(), FallingLeaves(), GlowWorms() })
            models.push_back({ std::string(object->GetName().View()), "village.dds", object });
    }
}
