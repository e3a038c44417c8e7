// What people leave standing about in a village, and its mill.
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiNode.h"

namespace demo
{
    namespace
    {
        constexpr float kPi = 3.14159265f;

        NiPointer<NiAVObject> Bench()
        {
            // The builders here share one pattern: a local Carpenter gathers the pieces, and
            // Finish turns them into a single named object.
            Carpenter c;
            c.grain = 0.4f;
            for (const float side : { -1.0f, 1.0f })
            {
                c.Beam({ side * 26, -6, 0 }, { side * 26, -6, 16 }, 4);
                // The back posts lean from y = 6 at the ground to y = 9 at the top, while the
                // front ones stand upright and end at seat height.
                c.Beam({ side * 26, 6, 0 }, { side * 26, 9, 36 }, 4);
                c.Beam({ side * 26, -7, 16 }, { side * 26, 7, 16 }, 3);
            }
            for (const float y : { -5.0f, 1.0f })
                c.Beam({ -32, y, 18.5f }, { 32, y, 18.5f }, 5, Strip::Planks);
            // 0.08 per unit of height roughly follows the lean of the back posts (3 over 36), so
            // the slats at z = 26 and z = 33 lie at y = 8.08 and 8.64, against the posts. Change
            // the lean and this factor together.
            for (const float z : { 26.0f, 33.0f })
                c.Beam({ -32, 6 + z * 0.08f, z }, { 32, 6 + z * 0.08f, z }, 4.4f, Strip::Planks);
            return c.Finish("Bench");
        }

        // Seen from both sides.
        void Hang(Carpenter& c, const NiPoint3& low, const NiPoint3& lowEnd, float high, Item cloth)
        {
            // The upper corners are the lower ones moved straight up, so the cloth hangs upright
            // however the lower edge runs.
            const NiPoint3 up{ 0, 0, high };
            c.Panel({ low, lowEnd, lowEnd + up, low + up }, cloth);
            // Swapping the two ends reverses the order of the corners, so this copy faces the
            // opposite way, while its lower edge stays first in the list.
            c.Panel({ lowEnd, low, low + up, lowEnd + up }, cloth);
        }

        NiPointer<NiAVObject> Flag(const char* name, Item cloth)
        {
            Carpenter c;
            c.grain = 0.4f;
            c.Block({ 0, 0, 2 }, { 7, 7, 4 }, Strip::Stone, 0.4f);
            c.Tube({ 0, 0, 0 }, { 0, 0, 112 }, 1.8f, 1.4f, Strip::Beam, 8, true);
            // The cloth begins at x = 1, close to the pole's axis, so no gap shows between them.
            // Its upper edge is at 78 + 30 = 108, a little below the pole's top at 112.
            Hang(c, { 1, 0, 78 }, { 46, -5, 78 }, 30, cloth);
            return c.Finish(name);
        }

        // Through which a flag is brought home.
        NiPointer<NiAVObject> Gate(const char* name, Item cloth)
        {
            constexpr float kHalf = 34, kTall = 96;
            Carpenter c;
            c.grain = 0.4f;
            for (const float side : { -1.0f, 1.0f })
            {
                c.Block({ side * kHalf, 0, 2 }, { 6, 6, 4 }, Strip::Stone);
                c.Beam({ side * kHalf, 0, 0 }, { side * kHalf, 0, kTall }, 4.5f);
                // Each post carries a strip 16 wide from z = 34 to 74, hung at y = -3 so that it
                // lies before the post rather than inside it.
                Hang(c, { side * kHalf - 8, -3, 34 }, { side * kHalf + 8, -3, 34 }, 40, cloth);
            }
            c.Beam({ -kHalf - 8, 0, kTall }, { kHalf + 8, 0, kTall }, 4.5f);
            // The banner fills the width between the posts and ends at the height of the
            // crossbeam: from 96 - 20 = 76 up to 96. What is below 76 stays open for passing
            // through.
            Hang(c, { -kHalf, -3, kTall - 20 }, { kHalf, -3, kTall - 20 }, 20, cloth);
            return c.Finish(name);
        }

        NiPointer<NiAVObject> WindWheel()
        {
            constexpr int kSails = 8;
            Carpenter c;
            c.grain = 0.4f;
            c.Beam({ 0, 0, 0 }, { 0, 0, 74 }, 3.4f);
            const NiPoint3 hub{ 0, -4, 74 };
            for (int sail = 0; sail < kSails; sail++)
            {
                const float turn = float(sail) * 2 * kPi / kSails;
                // Both vectors lie in the upright x-z plane, and aside is out turned by a quarter.
                // For sail 0 out points along x and aside straight up; for sail 2 out points up
                // and aside along -x.
                const NiPoint3 out{ std::cos(turn), 0, std::sin(turn) }, aside{ -out.z, 0, out.x };
                // The extra -4 in y pulls the outer corner forward, so the blade is slanted rather
                // than flat. For sail 0 the tip is at (24, -4, 74) and the edge at (22, -8, 85).
                const NiPoint3 tip = hub + out * 24, edge = hub + out * 22 + aside * 11 + NiPoint3{ 0, -4, 0 };
                // The two cloths take turns all the way round only because the number of sails is
                // even; with an odd number the last and the first would match.
                const Item cloth = sail % 2 ? Item::Straw : Item::Shutter;
                c.Panel({ hub, tip, edge, hub + aside * 2 }, cloth);
                // The same four corners in reverse order, for the back of the sail.
                c.Panel({ tip, hub, hub + aside * 2, edge }, cloth);
            }
            // The axle runs from y = 1 to y = -6, so it passes from the post at y = 0 through the
            // sails' hub at y = -4 and out in front.
            c.Tube(hub + NiPoint3{ 0, 5, 0 }, hub - NiPoint3{ 0, 2, 0 }, 2.4f, 2, Strip::Beam, 8, true);
            return c.Finish("WindWheel");
        }

        NiPointer<NiAVObject> Signpost()
        {
            Carpenter c;
            c.grain = 0.4f;
            c.Block({ 0, 0, 2 }, { 8, 8, 4 }, Strip::Stone, 0.4f);
            c.Beam({ 0, 0, 0 }, { 0.8f, 0, 92 }, 5);
            const float turns[] = { 0.15f, 2.4f, -1.3f };
            for (int board = 0; board < 3; board++)
            {
                // The angles are in radians, one for each board, so the loop's count must agree
                // with the length of the array.
                const NiMatrix3 turn = NiMatrix3::RotationZ(turns[board]);
                // The boards stand at z = 82, 68 and 54. Each is 9 high, which leaves 5 between
                // one and the next.
                const float z = 82 - float(board) * 14;
                // Positions are given in the board's own frame, with x along it and y across it.
                // Only this flat offset is turned about the post; the height is added afterwards.
                const auto at = [&](float x, float y, float high) {
                    return turn * NiPoint3{ x, y, 0 } + NiPoint3{ 0, 0, high };
                };
                for (const float face : { -1.0f, 1.0f })
                {
                    const NiPoint3 low = at(face * -8, face * -3.4f, z - 4.5f),
                                   lowEnd = at(face * 34, face * -3.4f, z - 4.5f),
                                   highEnd = at(face * 34, face * -3.4f, z + 4.5f),
                                   high = at(face * -8, face * -3.4f, z + 4.5f);
                    // The back needs its corners written out. Multiplying by face would mirror x
                    // as well and make the board run from -34 to 8, where the front runs from -8
                    // to 34. Starting from the far end gives the order that faces backwards.
                    if (face > 0)
                        c.Wall({ low, lowEnd, highEnd, high }, Strip::Planks, 0, 0.5f);
                    else
                        c.Wall({ at(34, 3.4f, z - 4.5f), at(-8, 3.4f, z - 4.5f), at(-8, 3.4f, z + 4.5f),
                                   at(34, 3.4f, z + 4.5f) },
                            Strip::Planks, 0, 0.5f);
                }
                // These two beams run from the lower and the upper corner of the board's end to
                // one point at x = 41, which makes the arrow's head.
                c.Beam(at(34, 0, z - 5), at(41, 0, z), 5);
                c.Beam(at(34, 0, z + 5), at(41, 0, z), 5);
            }
            return c.Finish("Signpost");
        }

        NiPointer<NiAVObject> Haystack()
        {
            Carpenter c;
            const int sides = 12;
            // The outline from the ground up: it swells a little at z = 22 and then narrows to a
            // small opening at z = 78, through which the pole comes out.
            const float radii[] = { 40, 44, 34, 4 }, heights[] = { 0, 22, 52, 78 };
            // Three rings join four levels; ring + 1 reaches 3, the last index of both arrays.
            for (int ring = 0; ring < 3; ring++)
                for (int side = 0; side < sides; side++)
                {
                    const auto at = [&](int corner, int level)
                    {
                        // The unevenness depends on corner and level alone, so panels that share a
                        // corner agree on where it is. The remainder is what closes the round: the
                        // last side asks for corner 12, which must get the radius of corner 0.
                        const float angle = float(corner) * 2 * kPi / sides,
                                    far = radii[level] * (0.93f + 0.14f * Hash(corner % sides, level, 5));
                        return NiPoint3{ std::cos(angle) * far, std::sin(angle) * far, heights[level] };
                    };
                    c.Panel({ at(side, ring), at(side + 1, ring), at(side + 1, ring + 1), at(side, ring + 1) },
                        Item::Straw);
                }
            c.Beam({ 0, 0, 60 }, { 1.5f, 0, 94 }, 3);
            return c.Finish("Haystack");
        }

        void Wheel(Carpenter& c, const NiPoint3& middle, float radius)
        {
            const int sides = 14;
            const auto at = [&](int i, float far)
            {
                // The wheel lies in the x-z plane, so it rolls along x and its axle runs along y.
                const float angle = float(i) * 2 * kPi / sides;
                return middle + NiPoint3{ std::cos(angle) * far, 0, std::sin(angle) * far };
            };
            // No wrapping is needed for i + 1, since corner 14 is a full turn and falls on corner
            // 0 again.
            for (int i = 0; i < sides; i++)
                c.Beam(at(i, radius), at(i + 1, radius), 3.2f);
            // A spoke goes to each second corner, which gives seven, and each ends where two
            // pieces of the rim meet.
            for (int i = 0; i < sides; i += 2)
                c.Beam(middle, at(i, radius), 1.8f);
            c.Tube(middle - NiPoint3{ 0, 4, 0 }, middle + NiPoint3{ 0, 4, 0 }, 3.4f, 3.4f, Strip::Beam, 8, true);
        }

        NiPointer<NiAVObject> Cart()
        {
            Carpenter c;
            c.grain = 0.5f;
            c.Block({ 0, 0, 24 }, { 34, 18, 1.8f }, Strip::Planks, 0, true);
            for (const float side : { -1.0f, 1.0f })
            {
                c.Block({ 0, side * 18, 32 }, { 34, 1.2f, 7 }, Strip::Planks);
                for (const float x : { -32.0f, 0.0f, 32.0f })
                    c.Beam({ x, side * 19.5f, 22 }, { x, side * 21, 44 }, 3);
                // The shafts start under the front of the bed, draw together from y = 10 to y = 7
                // on either side, and come down to z = 4, as on a cart that has been set down.
                c.Beam({ 30, side * 10, 24 }, { 78, side * 7, 4 }, 3.6f);
                // The height of the middle equals the radius, which brings the wheel to the
                // ground. The lowest side of the rim, between corners 10 and 11, lies level with
                // its centre line at about z = 0.4.
                Wheel(c, { -4, side * 25, 17 }, 17);
            }
            c.Block({ -34, 0, 32 }, { 1.2f, 18, 7 }, Strip::Planks);
            // The axle has the x and z of the wheels' middles. It ends at y = 28, inside the hubs,
            // which reach from 21 to 29.
            c.Tube({ -4, -28, 17 }, { -4, 28, 17 }, 2, 2, Strip::Beam);
            const NiPoint3 hay[] = { { -30, -15, 34 }, { 30, -15, 34 }, { 30, 15, 34 }, { -30, 15, 34 } },
                           top{ -2, 0, 52 };
            // The load is a low pyramid. Giving top twice folds the four-cornered panel into a
            // triangle, and the remainder joins the last corner to the first.
            for (int side = 0; side < 4; side++)
                c.Panel({ hay[side], hay[(side + 1) % 4], top, top }, Item::Straw);
            return c.Finish("Cart");
        }

        NiPointer<NiAVObject> Woodpile()
        {
            Carpenter c;
            c.grain = 0.35f;
            for (int row = 0; row < 4; row++)
                for (int log = 0; log < 7 - row; log++)
                {
                    // Each row has one log less and is shifted by half a spacing, so its logs lie
                    // in the hollows of the row below: row 0 runs from x = -28.8 to 28.8, row 1
                    // from -24 to 24. Spacing, row height and thickness belong together:
                    // neighbouring logs of two rows are about 9.3 apart, just under twice 4.7.
                    const float x = (float(log) + float(row) * 0.5f - 3) * 9.6f, z = 4.6f + float(row) * 8;
                    // Both ends move out by the same amount, so a log differs in length but stays
                    // centred on the pile.
                    const float jut = Hash(log, row, 9) * 4;
                    c.Tube({ x, -20 - jut, z }, { x, 20 + jut, z }, 4.7f, 4.7f, Strip::Beam, 7, true);
                }
            for (const float side : { -1.0f, 1.0f })
                c.Beam({ side * 36, 0, 0 }, { side * 36, 0, 34 }, 4);
            return c.Finish("Woodpile");
        }

        // Timber below a roof, and before it a saw horse with a trunk that is half sawn.
        NiPointer<NiAVObject> CarpentersYard()
        {
            Carpenter c;
            c.grain = 0.4f;
            for (const float side : { -1.0f, 1.0f })
            {
                c.Beam({ side * 50, 46, 0 }, { side * 50, 46, 62 }, 5);
                c.Beam({ side * 50, 4, 0 }, { side * 50, 4, 78 }, 5);
            }
            c.Beam({ -56, 4, 78 }, { 56, 4, 78 }, 5);
            c.Beam({ -56, 46, 62 }, { 56, 46, 62 }, 5);
            // The roof falls from z = 86 in front to 61 behind. Above the posts at y = 4 and y =
            // 46 it is at about 81 and 65, just over the crossbeams at 78 and 62; move the posts
            // or the slope and these must be worked out again.
            const NiPoint3 roof[] = { { -60, -8, 86 }, { 60, -8, 86 }, { 60, 56, 61 }, { -60, 56, 61 } };
            c.Wall({ roof[0], roof[1], roof[2], roof[3] }, Strip::Planks);
            // The underside, with the corners in the order that faces down.
            c.Wall({ roof[1], roof[0], roof[3], roof[2] }, Strip::Planks);
            for (int layer = 0; layer < 4; layer++) // squared trunks, and boards on them
                for (int trunk = 0; trunk < 3; trunk++)
                    c.Beam({ -46 + 5 * Hash(trunk, layer, 5), 16 + float(trunk) * 12, 6 + float(layer) * 11 },
                        { 40 + 8 * Hash(trunk, layer, 6), 16 + float(trunk) * 12, 6 + float(layer) * 11 }, 10.5f,
                        layer < 2 ? Strip::Beam : Strip::Crust);
            for (const float end : { -34.0f, 6.0f }) // the horse
            {
                // The two beams cross at y = -34, z = 17. The trunk at z = 28 lies in the fork
                // above that point, and the brace at z = 10 runs below it.
                c.Beam({ end, -46, 0 }, { end, -22, 34 }, 4);
                c.Beam({ end, -22, 0 }, { end, -46, 34 }, 4);
            }
            c.Beam({ -34, -34, 10 }, { 6, -34, 10 }, 3);
            c.Tube({ -54, -34, 28 }, { 26, -34, 28 }, 7, 6, Strip::Beam, 9, true);
            // The blade stands at x = 14, beyond the trestle at x = 6, over the part of the trunk
            // that juts out to x = 26.
            c.Panel({ { 14, -58, 34 }, { 14, -10, 34 }, { 14, -10, 42 }, { 14, -58, 42 } }, Item::Iron); // the saw
            c.Panel({ { 14, -10, 34 }, { 14, -58, 34 }, { 14, -58, 42 }, { 14, -10, 42 } }, Item::Iron);
            c.Beam({ 14, -59, 30 }, { 14, -59, 50 }, 2.4f);
            c.Beam({ 14, -9, 30 }, { 14, -9, 50 }, 2.4f);
            // What is being made leans there.
            c.Beam({ 40, -40, 0 }, { 58, 2, 58 }, 6);
            c.Beam({ 54, -44, 0 }, { 46, 2, 60 }, 6);
            c.Beam({ 38, -24, 24 }, { 60, -24, 24 }, 4);
            return c.Finish("CarpentersYard");
        }

        NiPointer<NiAVObject> WashingLine()
        {
            Carpenter c;
            for (const float side : { -1.0f, 1.0f })
            {
                c.Beam({ side * 70, 0, -4 }, { side * 70, 0, 66 }, 4);
                c.Beam({ side * 70, -9, 62 }, { side * 70, 9, 62 }, 3);
            }
            // The line sags from 62 at the posts to 57 in the middle, in two straight halves. The
            // function line below repeats this slope and has to change with it.
            c.Tube({ -70, 0, 62 }, { 0, 0, 57 }, 0.5f, 0.5f, Strip::Beam, 4);
            c.Tube({ 0, 0, 57 }, { 70, 0, 62 }, 0.5f, 0.5f, Strip::Beam, 4);
            const struct
            {
                float from, to, low;
                // Each piece stays on one side of x = 0. One that crossed it would have a straight
                // upper edge over the bend of the line and would hang clear of it.
                Item item;
            } clothes[] = { { -56, -30, 26, Item::Cloth }, { -22, -4, 32, Item::Shutter }, { 6, 36, 22, Item::Cloth },
                { 42, 58, 36, Item::Shutter } };
            for (const auto& cloth : clothes)
            {
                // The sag is 5 over a length of 70, hence a fourteenth: line(-56) is 61, and
                // line(70) is 62, the height at the post.
                const auto line = [](float x) { return 57 + std::abs(x) / 14; };
                // The lower corners are drawn forward by 2 and 3, so that the pieces hang a little
                // slanted and twisted.
                const NiPoint3 corners[4] = { { cloth.from, -2, cloth.low }, { cloth.to, -3, cloth.low },
                    { cloth.to, 0, line(cloth.to) }, { cloth.from, 0, line(cloth.from) } };
                c.Panel({ corners[0], corners[1], corners[2], corners[3] }, cloth.item);
                c.Panel({ corners[1], corners[0], corners[3], corners[2] }, cloth.item);
            }
            return c.Finish("WashingLine");
        }

        // Against the clock, seen from the front.
        NiPointer<NiNode> MakeTurning(const NiPointer<NiAVObject>& wheel, const NiPoint3& hub, float seconds)
        {
            // The wheel turns about the axle's own origin, so it has to be modelled around (0, 0,
            // 0); hub then puts the whole in its place.
            const NiPointer<NiNode> axle = new NiNode;
            axle->SetTranslate(hub);
            axle->AttachChild(wheel);
            const NiPointer<NiTransformData> curve = new NiTransformData;
            // Quarter turns are used because a rotation key holds only an orientation: with the
            // first and the last key alone, both would be the same and nothing would move. For 14
            // seconds the keys fall at 0, 3.5, 7, 10.5 and 14, and the last orientation equals the
            // first, so a repeat joins without a jump.
            for (int key = 0; key <= 4; key++)
                curve->rotation.keys.push_back({ seconds * float(key) / 4,
                    NiQuaternion::FromMatrix(NiMatrix3::FromAngleAxis(-float(key) * kPi / 2, { 0, 1, 0 })) });
            const NiPointer<NiTransformController> turn = new NiTransformController;
            turn->SetInterpolator(new NiTransformInterpolator(curve));
            turn->SetBeginKeyTime(0);
            turn->SetEndKeyTime(seconds);
            // This ties the controller to the axle rather than to the wheel, so the rotation goes
            // with the node that holds the hub's position.
            turn->SetTarget(axle);
            return axle;
        }

        // A tower of stone and boards; its sails turn in the wind.
        NiPointer<NiAVObject> Windmill()
        {
            Carpenter c;
            const int sides = 10;
            // Radius and height of the four rings between which the three storeys are built. The
            // lowest is at z = -10, so the foot reaches below the ground level of the model.
            const float radii[] = { 92, 84, 70, 58 }, heights[] = { -10, 90, 210, 310 };
            for (int level = 0; level < 3; level++)
                for (int side = 0; side < sides; side++)
                {
                    const auto at = [&](int corner, int ring)
                    {
                        // The half step puts a flat side, not an edge, towards -y: side 9 lies
                        // between 252 and 288 degrees, with its middle at 270. The door and the
                        // windows rely on this.
                        const float angle = (float(corner) + 0.5f) * 2 * kPi / sides - kPi / 2;
                        return NiPoint3{ std::cos(angle) * radii[ring], std::sin(angle) * radii[ring], heights[ring] };
                    };
                    const NiPoint3 low = at(side, level), lowEnd = at(side + 1, level), high = at(side, level + 1),
                                   highEnd = at(side + 1, level + 1);
                    // Each side of a storey is divided in height into three walls. The divisor in
                    // between must be the same as this count, or the bands would not reach the
                    // next ring.
                    for (int band = 0; band < 3; band++)
                    {
                        const auto between = [&](const NiPoint3& a, const NiPoint3& b, int step)
                        { return a + (b - a) * (float(step) / 3); };
                        c.Wall({ between(low, high, band), between(lowEnd, highEnd, band),
                                   between(lowEnd, highEnd, band + 1), between(low, high, band + 1) },
                            level ? Strip::Planks : Strip::Stone, 0, 1, float(side) * 0.37f + float(band) * 0.2f);
                    }
                    // Only the edge at the side's first corner gets a beam; the other one comes
                    // with the next side, so none is laid twice.
                    c.Beam(low, high, 6);
                }
            // A door, and windows above it.
            const auto front = [&](float half, float low, float high, Item item)
            {
                // Finds the y of the front wall at height z. One slope of 0.104 stands in for the
                // three of the tower, 0.952 is about the cosine of 18 degrees and leads from
                // corner radius to the middle of a flat side, and 3 brings the panel forward. At
                // the door's top, z = 62, this gives about -83.5, where the wall is at about -82.
                const auto out = [](float z) { return -(92 - (z + 10) * 0.104f) * 0.952f - 3; };
                c.Panel({ { -half, out(low), low }, { half, out(low), low }, { half, out(high), high },
                            { -half, out(high), high } },
                    item);
            };
            front(17, 2, 62, Item::Door);
            front(12, 128, 156, Item::Window);
            front(10, 226, 250, Item::Window);
            // The cap, with the axle to the front.
            for (int side = 0; side < sides; side++)
            {
                const auto at = [&](int corner)
                {
                    const float angle = (float(corner) + 0.5f) * 2 * kPi / sides - kPi / 2;
                    // The cap uses the tower's angles, so their corners line up. With a radius of
                    // 70 against 58, and starting 4 below the tower's top, it overhangs the wall
                    // and leaves no gap.
                    return NiPoint3{ std::cos(angle) * 70, std::sin(angle) * 70, 306 };
                };
                const NiPoint3 peak{ 0, 0, 384 };
                c.Wall({ at(side), at(side + 1), peak, peak }, Strip::Roof, 0, 1, float(side) * 0.3f);
            }
            // The hub has to be far enough out for the sails to pass the widening tower. They
            // reach down to about z = 322 - 222 = 100, where the front wall is at about y = -79,
            // well behind them.
            const NiPoint3 hub{ 0, -96, 322 };
            c.Tube({ 0, -30, 330 }, hub, 7, 7, Strip::Beam, 8, true);
            // The sails get a Carpenter of their own because they must become a separate object
            // that can turn. They are built around the origin, without adding hub, as MakeTurning
            // needs it.
            Carpenter wheel;
            for (int sail = 0; sail < 4; sail++)
            {
                // The added 0.5 radians makes the sails start aslant instead of upright and level.
                const float angle = float(sail) * kPi / 2 + 0.5f;
                const NiPoint3 along{ std::cos(angle), 0, std::sin(angle) },
                    across{ -std::sin(angle), 0, std::cos(angle) };
                const auto at = [&](float far, float wide) {
                    return along * far + across * wide + NiPoint3{ 0, -4, 0 };
                };
                wheel.Beam({ 0, -4, 0 }, at(222, 0), 6);
                // Eight rungs, from 48 to 216. The steps are whole numbers, which a float holds
                // exactly, so the last rung is not lost to rounding.
                for (float far = 48; far <= 216; far += 24)
                    wheel.Beam(at(far, 0), at(far, 40), 2.4f);
                wheel.Beam(at(48, 40), at(218, 40), 2.6f);
                const NiPoint3 cloth[4] = { at(50, 3), at(216, 3), at(216, 38), at(50, 38) }, back{ 0, 1.5f, 0 };
                wheel.Panel({ cloth[0], cloth[1], cloth[2], cloth[3] }, Item::Cloth);
                // The back of the cloth is set 1.5 towards the tower as well as reversed, so the
                // two faces do not lie in one plane.
                wheel.Panel({ cloth[1] + back, cloth[0] + back, cloth[3] + back, cloth[2] + back }, Item::Cloth);
            }
            c.Add(MakeTurning(wheel.Finish("Sails"), hub, 14));
            return c.Finish("Windmill");
        }

        // Flags between two poles, over the market.
        NiPointer<NiAVObject> Bunting()
        {
            Carpenter c;
            c.grain = 0.4f;
            const float half = 150;
            for (const float side : { -1.0f, 1.0f })
            {
                c.Beam({ side * half, 0, -4 }, { side * half, 0, 252 }, 5);
                c.Block({ side * half, 0, 2 }, { 7, 7, 5 }, Strip::Stone);
            }
            // A parabola for the cord: 218 in the middle and 248 at the poles, x = -150 and 150,
            // just below their tops at 252.
            const auto line = [&](float x) { return 218 + x * x / (half * half) * 30; };
            for (int flag = 0; flag < 12; flag++)
            {
                // Twelve steps of 25 make up the 300 between the poles, with a flag in the middle
                // of each step, from x = -137.5 to 137.5. The pieces of cord run from half a step
                // before a flag to half a step after it, so they join and end at the poles. Count,
                // step and half must be changed together.
                const float x = (float(flag) + 0.5f) * 25 - half, next = x + 25;
                c.Beam({ x - 12.5f, 0, line(x - 12.5f) }, { next - 12.5f, 0, line(next - 12.5f) }, 0.9f);
                const NiPoint3 left{ x - 8, 0, line(x - 8) }, right{ x + 8, 0, line(x + 8) },
                    tip{ x, -2, line(x) - 19 };
                // The tip given twice makes the flag a triangle; the second panel exchanges left
                // and right for the other side.
                c.Panel({ tip, tip, right, left }, flag % 2 ? Item::Cloth : Item::Shutter);
                c.Panel({ tip, tip, left, right }, flag % 2 ? Item::Cloth : Item::Shutter);
            }
            return c.Finish("Bunting");
        }

        NiPointer<NiAVObject> Boat()
        {
            Carpenter c;
            c.grain = 0.6f;
            // Five cross sections from stern to bow, joined by four stretches of hull. The widths
            // are measured from the middle line to the rim, and the bottom is half as wide.
            const float length[] = { -56, -34, 0, 34, 58 }, width[] = { 10, 18, 21, 16, 1 },
                        keel[] = { 2, 0, 0, 1, 10 };
            for (int i = 0; i < 4; i++)
                for (const float side : { -1.0f, 1.0f })
                {
                    const NiPoint3 lowA{ length[i], side * width[i] * 0.5f, keel[i] },
                        lowB{ length[i + 1], side * width[i + 1] * 0.5f, keel[i + 1] },
                        highA{ length[i], side * width[i], 17 },
                        highB{ length[i + 1], side * width[i + 1], i == 3 ? 22.f : 17.f };
                    // Mirroring the hull across the middle line reverses the order of the corners,
                    // so each side needs its own order for the outer and the inner face.
                    if (side < 0)
                    {
                        c.Wall({ lowA, lowB, highB, highA }, Strip::Planks);
                        c.Wall({ lowB, lowA, highA, highB }, Strip::Planks);
                        // The floor reaches from this side to its mirror image, so it is laid for
                        // one side only; otherwise it would be there twice.
                        c.Wall({ lowA, lowB, { lowB.x, -lowB.y, lowB.z }, { lowA.x, -lowA.y, lowA.z } }, Strip::Planks);
                    }
                    else
                    {
                        c.Wall({ lowB, lowA, highA, highB }, Strip::Planks);
                        c.Wall({ lowA, lowB, highB, highA }, Strip::Planks);
                    }
                    c.Beam(highA, highB, 2.4f);
                }
            for (const float side : { -1.0f, 1.0f }) // the stern, from without and within
                c.Wall({ { -56, side * 5, 2 }, { -56, side * -5, 2 }, { -56, side * -10, 17 }, { -56, side * 10, 17 } },
                    Strip::Planks);
            for (const float x : { -26.0f, 14.0f })
                c.Block({ x, 0, 12 }, { 5, 17, 1.2f }, Strip::Planks, 0, true);
            c.Beam({ -40, -8, 15 }, { 36, 6, 19 }, 1.8f);
            return c.Finish("Boat");
        }
    }

    void AddVillageThings(std::vector<DemoModel>& models)
    {
        // The builders run in the order of the list, and the entries are appended in that order
        // after whatever models already holds. Flag and Gate take a name because each is built
        // twice, with different cloth.
        for (const auto& mesh : { Bench(), Signpost(), Haystack(), Cart(), Woodpile(), CarpentersYard(), WashingLine(),
                 Windmill(), Bunting(), Boat(), Flag("RedFlag", Item::RedCloth), Flag("BlueFlag", Item::BlueCloth),
                 Gate("RedGate", Item::RedCloth), Gate("BlueGate", Item::BlueCloth), WindWheel() })
            models.push_back({ std::string(mesh->GetName().View()), "village.dds", mesh });
    }
}
