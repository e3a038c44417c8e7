/*
 * Builds the houses and furnishings of a village from walls, beams, blocks, tubes and panels, and
 * adds them to the demo's models with one shared texture. Each builder fills a Carpenter of its
 * own with pieces in model units, z upwards, and hands back what Finish returns. House stacks
 * storeys from the ground up with Storey and Window, and carries floor, length and width along, so
 * that roof, gables and chimney, which read them last, fit the topmost storey. Walls and panels
 * list their corners counter-clockwise as seen from the side they face.
 */
#include "demo/models/Air.h"
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"

namespace demo
{
    namespace
    {
        // AddVillage fills this by position, so a field put in the middle shifts the values after
        // it. halfLength runs along x and halfWidth along y, both for the ground storey; the upper
        // ones add jut. On the front the middle window gives way to the door.
        struct HousePlan
        {
            float halfLength, halfWidth;
            float height; // of one storey
            int storeys;
            float steepness;
            Strip lower, upper; // the walls' materials
            float jut;          // how far the upper storey reaches out
            int windows;        // on each long side
            bool hasHearth = true;
        };

        // A storey's four walls with their timber frame.
        void Storey(Carpenter& c, const HousePlan& plan, float floor, float halfLength, float halfWidth, Strip strip,
            bool isFramed)
        {
            const float top = floor + plan.height;
            // The first corner comes again at the end, so that side 3 finds its b. They run
            // counter-clockwise seen from above, on which the direction of out below depends.
            const NiPoint3 corners[5] = { { -halfLength, -halfWidth, 0 }, { halfLength, -halfWidth, 0 },
                { halfLength, halfWidth, 0 }, { -halfLength, halfWidth, 0 }, { -halfLength, -halfWidth, 0 } };
            const auto at = [](NiPoint3 place, float z) { return place.z = z, place; };
            for (int side = 0; side < 4; side++)
            {
                const NiPoint3 &a = corners[side], &b = corners[side + 1];
                // Stone and planks are split into bands of about 40: a height of 104 gives
                // int(3.1) = 3 and 96 gives 2. A height below 20 would give none, and so no wall.
                const int bands = strip == Strip::Stone || strip == Strip::Planks ? int(plan.height / 40 + 0.5f) : 1;
                for (int band = 0; band < bands; band++)
                {
                    const float low = floor + plan.height * float(band) / float(bands),
                                high = floor + plan.height * float(band + 1) / float(bands);
                    c.Wall({ at(a, low), at(b, low), at(b, high), at(a, high) }, strip, 0, 1,
                        float(side) * 0.31f + float(band) * 0.17f);
                }
                if (!isFramed)
                    continue;
                // Points away from the house: on the front, along is +x and out is -y. The 0.8
                // brings the timbers' middle a little in front of the wall.
                const NiPoint3 along = (b - a).Unit(), out = along.Cross({ 0, 0, 1 }) * 0.8f;
                const float length = (b - a).Length();
                c.Beam(at(a + out, floor + 2.5f), at(b + out, floor + 2.5f), 5.5f);
                c.Beam(at(a + out, top - 3), at(b + out, top - 3), 6);
                // Counts the gaps, so there is one post more. A wall of 260 has 4 gaps of 65 and
                // five posts; the minimum of 2 keeps a post in the middle of a short wall.
                const int posts = std::max(int(length / 62), 2);
                for (int post = 0; post <= posts; post++)
                {
                    const NiPoint3 foot = a + out + along * (length * float(post) / float(posts));
                    c.Beam(at(foot, floor), at(foot, top), 5);
                    // Braces at the ends.
                    if (post == 0 || post == posts)
                    {
                        const NiPoint3 lean = along * (post ? -26.0f : 26.0f);
                        c.Beam(at(foot + lean, floor + 3), at(foot, floor + plan.height * 0.6f), 4);
                    }
                }
            }
        }

        // The way it faces follows from right alone: +x makes it face -y, and -x makes it face +y.
        // A wrong sign would turn the window into the house.
        void Window(Carpenter& c, const NiPoint3& center, const NiPoint3& right, bool hasShutters)
        {
            const NiPoint3 up = { 0, 0, 1 }, out = right.Cross(up) * 2.4f;
            const float half = 11, tall = 13;
            const auto panel = [&](float x, float wide, Item item, float depth)
            {
                const NiPoint3 middle = center + right * x + out * depth;
                c.Panel({ middle - right * wide - up * tall, middle + right * wide - up * tall,
                            middle + right * wide + up * tall, middle - right * wide + up * tall },
                    item);
            };
            panel(0, half, Item::Window, 1);
            if (hasShutters)
            {
                panel(-half - 6.5f, 6, Item::Shutter, 1.4f);
                panel(half + 6.5f, 6, Item::Shutter, 1.4f);
            }
            const NiPoint3 sill = center - up * (tall + 1.5f) + out * 1.6f;
            c.Beam(sill - right * (half + 2), sill + right * (half + 2), 3.2f);
        }

        NiPointer<NiAVObject> House(const HousePlan& plan, const char* name)
        {
            Carpenter c;
            const float plinth = 12;
            // Reaches from -12 to 12, so that its top is the first floor and the rest is sunk in
            // the ground.
            c.Block(
                { 0, 0, plinth / 2 - 6 }, { plan.halfLength + 3, plan.halfWidth + 3, plinth / 2 + 6 }, Strip::Stone);
            float floor = plinth, length = plan.halfLength, width = plan.halfWidth;
            for (int storey = 0; storey < plan.storeys; storey++)
            {
                const Strip strip = storey ? plan.upper : plan.lower;
                if (storey)
                {
                    // Grows with each storey above the ground: the inn goes from 165 by 105 to 177
                    // by 117. The sum is kept for the roof.
                    length += plan.jut;
                    width += plan.jut;
                    if (plan.jut > 0) // the beams that carry it
                        for (float x = -length + 14; x < length; x += 38)
                            for (const float side : { -1.0f, 1.0f })
                                c.Beam({ x, side * (width - plan.jut - 4), floor - 3 },
                                    { x, side * (width + 2), floor - 3 }, 5);
                    // The underside of the storey, with its corners in reverse so that it faces
                    // down; where the storey juts out it is seen from below.
                    c.Wall({ { -length, width, floor }, { length, width, floor }, { length, -width, floor },
                               { -length, -width, floor } },
                        Strip::Planks);
                }
                Storey(c, plan, floor, length, width, strip, strip == Strip::Plaster);

                const float sill = floor + plan.height * 0.55f;
                for (int i = 0; i < plan.windows; i++)
                {
                    // The middles of equal shares of the wall: three windows on a half length of
                    // 130 stand at about -87, 0 and 87.
                    const float x = (float(i) + 0.5f) / float(plan.windows) * 2 * length - length;
                    const bool isDoor = storey == 0 && i == plan.windows / 2;
                    if (!isDoor)
                        Window(c, { x, -width, sill }, { 1, 0, 0 }, true);
                    else
                    {
                        const float half = 14, tall = 50, front = -width - 3.2f;
                        c.Panel({ { x - half, front, floor }, { x + half, front, floor },
                                    { x + half, front, floor + tall }, { x - half, front, floor + tall } },
                            Item::Door);
                        // On the ground storey floor is the plinth's 12, so the two steps end at
                        // 11 and 5, and both start below the ground.
                        c.Block({ x, -width - 12, floor / 2 - 3 }, { 20, 10, floor / 2 + 2 }, Strip::Stone);
                        c.Block({ x, -width - 24, floor / 4 - 4 }, { 20, 8, floor / 4 + 3 }, Strip::Stone);
                        // A small roof over the door.
                        const float low = floor + tall + 6, high = low + 13;
                        c.Wall({ { x - 23, front - 17, low }, { x + 23, front - 17, low }, { x + 23, front + 2, high },
                                   { x - 23, front + 2, high } },
                            Strip::Roof, 0.2f, 0.8f);
                        // The same slope 2 lower, with its corners in reverse so that it faces
                        // down to whoever stands at the door.
                        c.Wall({ { x - 23, front + 2, high - 2 }, { x + 23, front + 2, high - 2 },
                                   { x + 23, front - 17, low - 2 }, { x - 23, front - 17, low - 2 } },
                            Strip::Planks);
                        for (const float side : { -20.0f, 20.0f })
                            c.Beam({ x + side, front + 1, low - 12 }, { x + side, front - 14, low }, 3);
                    }
                    Window(c, { x, width, sill }, { -1, 0, 0 }, false);
                }
                for (const float side : { -1.0f, 1.0f })
                    Window(c, { side * length, 0, sill }, { 0, side, 0 }, storey > 0);
                floor += plan.height;
            }

            // From here length, width and floor hold what the topmost storey left. The ridge is a
            // height above floor, not above the ground.
            const float ridge = c.GableRoof({ 0, 0, floor }, length, width, plan.steepness, 16);
            // The gables' triangles, with a beam up the middle.
            for (const float side : { -1.0f, 1.0f })
            {
                const NiPoint3 a = { side * length, -side * width, floor }, b = { side * length, side * width, floor },
                               peak = { side * length, 0, floor + ridge };
                // Wall takes four corners, so the peak is given twice to make a triangle. The sign
                // of side in y keeps both gables facing outwards.
                c.Wall({ a, b, peak, peak }, plan.upper, 0.25f, 0.9f);
                c.Beam({ side * (length + 0.8f), 0, floor }, { side * (length + 0.8f), 0, floor + ridge - 3 }, 5);
                for (const float half : { -0.5f, 0.5f })
                    c.Beam({ side * (length + 0.8f), half * width, floor },
                        { side * (length + 0.8f), half * width, floor + ridge / 2 - 3 }, 4);
            }
            const float chimney = length * 0.55f;
            // Runs from a quarter of the ridge less 8 up to 1.25 of it plus 8, so its foot is
            // hidden under the roof. The cap spans plus 7 to plus 13 and so overlaps it by 1.
            c.Block({ chimney, width * 0.35f, floor + ridge * 0.75f }, { 9, 9, ridge * 0.5f + 8 }, Strip::Stone);
            const float top = floor + ridge * 1.25f + 13;
            c.Block({ chimney, width * 0.35f, top - 3 }, { 11, 11, 3 }, Strip::Stone, 0, true);
            // The storehouse sets this to false; its chimney stays, without smoke.
            if (plan.hasHearth)
                c.Add(MakeSmoke({ chimney, width * 0.35f, top }));
            return c.Finish(name);
        }

        NiPointer<NiAVObject> Well()
        {
            Carpenter c;
            const int sides = 12;
            for (int i = 0; i < sides; i++)
            {
                const float angle = (float(i) + 0.5f) * 6.2831853f / sides;
                // Twelve blocks 30 degrees apart, each turned to face the middle. They are 13.2
                // wide where their middles are 12.4 apart, so neighbours overlap and the ring is
                // closed.
                c.Block({ std::cos(angle) * 24, std::sin(angle) * 24, 12 }, { 4.5f, 6.6f, 14 }, Strip::Stone, angle);
            }
            c.Panel({ { -21, -21, 12 }, { 21, -21, 12 }, { 21, 21, 12 }, { -21, 21, 12 } }, Item::Water);
            for (const float side : { -1.0f, 1.0f })
                c.Beam({ side * 25, 0, 10 }, { side * 25, 0, 82 }, 5);
            c.Tube({ -25, 0, 66 }, { 25, 0, 66 }, 3, 3, Strip::Beam);
            c.Tube({ 4, 0, 66 }, { 4, 0, 44 }, 0.6f, 0.6f, Strip::Beam, 4);
            c.Tube({ 4, 0, 34 }, { 4, 0, 44 }, 4.5f, 5.5f, Strip::Planks, 8);
            c.GableRoof({ 0, 0, 78 }, 26, 20, 0.8f, 6);
            return c.Finish("Well");
        }

        NiPointer<NiAVObject> Fence()
        {
            Carpenter c;
            // Posts at -32, 0 and 32. Hash takes the post's number, so that lean and height vary
            // with it.
            for (int i = 0; i <= 2; i++)
                c.Beam({ float(i) * 32 - 32, 0, -4 }, { float(i) * 32 - 32 + Hash(i, 1), 0, 36 + Hash(i, 2) * 3 }, 5);
            c.Beam({ -34, -2.6f, 14 }, { 34, -2.6f, 15.5f }, 3.4f);
            c.Beam({ -34, -2.6f, 28 }, { 34, -2.6f, 27 }, 3.4f);
            return c.Finish("Fence");
        }

        NiPointer<NiAVObject> Barrel()
        {
            Carpenter c;
            c.grain = 0.3f;
            const float radii[] = { 9, 11.2f, 11.2f, 9 }, heights[] = { 0, 9, 19, 28 };
            for (int i = 0; i < 3; i++)
                c.Tube(
                    { 0, 0, heights[i] }, { 0, 0, heights[i + 1] }, radii[i], radii[i + 1], Strip::Planks, 12, i == 2);
            // At these heights the staves reach a radius of about 10.8 at most, so hoops of 10.9
            // show outside them.
            for (const float height : { 5.0f, 22.0f })
                c.Tube({ 0, 0, height }, { 0, 0, height + 2.2f }, 10.9f, 10.9f, Strip::Beam, 12);
            return c.Finish("Barrel");
        }

        // As tall as two men, with a rope round its neck.
        NiPointer<NiAVObject> Jar()
        {
            Carpenter c;
            c.grain = 0.5f;
            constexpr float radii[] = { 17, 30, 38, 39, 33, 22, 14, 13, 18 },
                            heights[] = { 0, 12, 30, 46, 64, 80, 90, 98, 104 };
            // Nine pairs make eight rings. Each is 2 lower than written, so that the foot is sunk
            // in the ground; the widest place, written as 46, is thus at 44, where the band of
            // 40.5 goes round its 39.
            for (size_t i = 0; i + 1 < std::size(radii); i++)
                c.Tube(
                    { 0, 0, heights[i] - 2 }, { 0, 0, heights[i + 1] - 2 }, radii[i], radii[i + 1], Strip::Plaster, 16);
            for (const float height : { 42.0f, 88.0f })
                c.Tube({ 0, 0, height }, { 0, 0, height + 4 }, height < 50 ? 40.5f : 15.5f, height < 50 ? 40.5f : 15,
                    Strip::Beam, 16);
            c.Tube({ 0, 0, 90 }, { 0, 0, 101 }, 12, 16.5f, Strip::Beam, 16, true); // what one sees of its inside
            return c.Finish("Jar");
        }

        NiPointer<NiAVObject> Crate()
        {
            Carpenter c;
            c.grain = 0.32f;
            c.Block({ 0, 0, 12 }, { 12, 12, 12 }, Strip::Planks, 0.1f);
            for (const float x : { -1.0f, 1.0f })
                for (const float y : { -1.0f, 1.0f })
                {
                    // Turned by the same 0.1 as the block, or the beams would stand beside its
                    // edges. They end 0.6 above its top.
                    const NiPoint3 corner = NiMatrix3::RotationZ(0.1f) * NiPoint3{ x * 12, y * 12, 0 };
                    c.Beam(corner, corner + NiPoint3{ 0, 0, 24.6f }, 3);
                }
            return c.Finish("Crate");
        }

        NiPointer<NiAVObject> Lamp()
        {
            Carpenter c;
            c.Block({ 0, 0, 2 }, { 6, 6, 5 }, Strip::Stone);
            c.Beam({ 0, 0, 4 }, { 0, 0, 96 }, 4.5f);
            c.Beam({ 0, 0, 90 }, { 0, -20, 90 }, 3.5f);
            c.Beam({ 0, 0, 76 }, { 0, -13, 89 }, 2.6f);
            const NiPoint3 light = { 0, -18, 78 };
            c.litShare = 1;
            c.Shine({ light.x, light.y, 1.5f }, 120);
            for (int side = 0; side < 4; side++)
            {
                // Quarter turns of one pane that lies 4 in front of the lantern's middle; with a
                // half width of 4 the four of them close it. Lid and floor meet them at 6 above
                // and below.
                const NiMatrix3 turn = NiMatrix3::RotationZ(float(side) * 1.5707963f);
                const auto corner = [&](float x, float z) { return light + turn * NiPoint3{ x, -4, z }; };
                c.Panel({ corner(-4, -6), corner(4, -6), corner(4, 6), corner(-4, 6) }, Item::Window);
            }
            c.Block(light + NiPoint3{ 0, 0, 7.5f }, { 5.5f, 5.5f, 1.5f }, Strip::Beam, 0, true);
            c.Block(light - NiPoint3{ 0, 0, 7 }, { 4.5f, 4.5f, 1 }, Strip::Beam, 0, true);
            return c.Finish("Lamp");
        }

        NiPointer<NiAVObject> Stall()
        {
            Carpenter c;
            c.grain = 0.6f;
            const float x = 46, y = 24;
            for (const float side : { -1.0f, 1.0f })
            {
                c.Beam({ side * x, -y, 0 }, { side * x, -y, 78 }, 4);
                c.Beam({ side * x, y, 0 }, { side * x, y, 94 }, 4);
            }
            c.Block({ 0, -y + 8, 17 }, { x - 2, 8, 17 }, Strip::Planks);
            c.Block({ 0, -y + 6, 35 }, { x + 1, 11, 1.5f }, Strip::Beam, 0, true);
            // The awning, with a hanging edge.
            const NiPoint3 low = { x + 6, -y - 14, 76 }, high = { x + 6, y + 4, 96 };
            c.Panel({ { -low.x, low.y, low.z }, low, high, { -high.x, high.y, high.z } }, Item::Cloth);
            // The awning's underside, 0.6 lower and with its corners in reverse.
            c.Panel({ { -high.x, high.y, high.z - 0.6f }, { high.x, high.y, high.z - 0.6f },
                        { low.x, low.y, low.z - 0.6f }, { -low.x, low.y, low.z - 0.6f } },
                Item::Cloth);
            c.Panel({ { -low.x, low.y, low.z - 9 }, { low.x, low.y, low.z - 9 }, low, { -low.x, low.y, low.z } },
                Item::Cloth);
            // Baskets with straw, and what is for sale.
            for (int i = 0; i < 4; i++)
            {
                // Stands on the counter, whose top is at 35 + 1.5, with x at -33, -11, 11 and 33.
                const NiPoint3 place = { float(i) * 22 - 33, -y + 5, 36.5f };
                c.Tube(place, place + NiPoint3{ 0, 0, 6 }, 6.5f, 8, Strip::Planks, 8);
                c.Panel({ place + NiPoint3{ -6, -6, 5 }, place + NiPoint3{ 6, -6, 5 }, place + NiPoint3{ 6, 6, 5 },
                            place + NiPoint3{ -6, 6, 5 } },
                    Item::Straw);
            }
            return c.Finish("Stall");
        }
    }

    void AddVillage(std::vector<DemoModel>& models)
    {
        const auto add = [&](const char* name, const NiPointer<NiAVObject>& mesh) {
            models.push_back({ name, "village.dds", mesh });
        };
        // With one storey and a jut of 0 the upper walls' material shows only in the gables.
        add("Cottage", House({ 130, 92, 104, 1, 0.95f, Strip::Plaster, Strip::Plaster, 0, 3 }, "Cottage"));
        add("Inn", House({ 165, 105, 104, 2, 0.9f, Strip::Stone, Strip::Plaster, 12, 5 }, "Inn"));
        add("Storehouse", House({ 110, 80, 96, 1, 1.15f, Strip::Planks, Strip::Planks, 0, 3, false }, "Storehouse"));
        add("Well", Well());
        add("Fence", Fence());
        add("Barrel", Barrel());
        add("Jar", Jar());
        add("Crate", Crate());
        add("Lamp", Lamp());
        add("Stall", Stall());
    }
}
