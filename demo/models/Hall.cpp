// A hall that is one model, as its map wants it: what measures it, the floor that one walks on, what stands there, and
// shapes that nobody sees.
#include "demo/world/Hall.h"

#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "engine/world/GridUnits.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiAmbientLight.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPointLight.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <numbers>

namespace demo
{
    using namespace hall;

    namespace
    {
        constexpr float kPi = std::numbers::pi_v<float>;
        // MakeHall and MakeHallWater attach these files by name and PaintHall paints all but
        // kStone under the same names, so both sides must use these constants.
        constexpr const char *kStone = "village.dds", *kStars = "stars.dds", *kEmberPicture = "embers.dds",
                             *kWaterPicture = "water.dds", *kFlame = "flame.dds", *kGlow = "glow.dds";

        // From the map's units to the model's. It only scales and adds no offset, so it serves for
        // places, for half sizes and for sums of two results alike. Numbers passed to the
        // carpenter without it, such as the radii of pillars, are in the model's units already.
        NiPoint3 At(float x, float y, float z) { return NiPoint3{ x, y, z } / kModelScale; }

        NiPointer<NiNode> Group(const char* name, std::initializer_list<NiPointer<NiAVObject>> parts)
        {
            const NiPointer<NiNode> group = new NiNode;
            group->SetName(name);
            for (const auto& part : parts)
                group->AttachChild(part);
            return group;
        }

        // Widens the name char by char, which is right for plain ASCII names only. Each call makes
        // a new texture and a new property.
        NiPointer<NiTexturingProperty> Picture(const char* file)
        {
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            texture->SetFilename(std::u16string(file, file + std::char_traits<char>::length(file)));
            return new NiTexturingProperty(texture);
        }

        // --- Floor and walls, piece by piece -------------------------------------------------------------------------

        template <class F>
        void ForEachPiece(F visit) // by its south-western corner
        {
            // The test is on a piece's middle, so a rounding error at the far edge can neither add
            // a row nor lose one. Corners come from the index and not from a running sum, so
            // errors don't pile up.
            for (int32_t row = 0; kSouth + (float(row) + 0.5f) * kStep < kNorth; row++)
                for (int32_t column = 0; kWest + (float(column) + 0.5f) * kStep < kEast; column++)
                    visit(kWest + float(column) * kStep, kSouth + float(row) * kStep);
        }

        bool IsHole(float x, float y) // of the piece that begins there
        {
            // Asks at the middle, since a piece's corners can lie right on the border of a hole.
            // Floor and Walls both decide by this, so each piece left out of the floor is one that
            // gets sides.
            return IsMoat(x + kStep / 2, y + kStep / 2) || IsBasin(x + kStep / 2, y + kStep / 2);
        }

        NiPointer<NiAVObject> Floor()
        {
            Carpenter c;
            ForEachPiece(
                [&](float x, float y)
                {
                    // The height is asked for at each corner and not once a piece, so neighbours
                    // get the same height at a shared corner and the floor closes over slopes.
                    const auto corner = [&](float dx, float dy)
                    { return At(x + dx, y + dy, FloorHeight(x + dx, y + dy)); };
                    if (!IsHole(x, y))
                        c.Wall({ corner(0, 0), corner(kStep, 0), corner(kStep, kStep), corner(0, kStep) }, Strip::Stone,
                            0, 1, x / 8 + 0.37f * y);
                });
            return c.Finish("TERRAIN");
        }

        // Round every hole down to its ground, and round the hall up to its roof; each looks into the piece beside it.
        NiPointer<NiAVObject> Walls()
        {
            constexpr int32_t kCourses = 5;
            Carpenter c;
            const auto build = [&](float fromX, float fromY, float toX, float toY, bool isHole)
            {
                // The side of a hole starts 0.4 below the embers, so their edge meets stone and
                // not a gap. Its upper edge takes its heights from FloorHeight, as the floor
                // beside it does.
                if (isHole)
                {
                    const NiPoint3 down = At(0, 0, kEmbers - 0.4f);
                    c.Wall({ At(fromX, fromY, 0) + down, At(toX, toY, 0) + down, At(toX, toY, FloorHeight(toX, toY)),
                               At(fromX, fromY, FloorHeight(fromX, fromY)) },
                        Strip::Stone, 0, 1, fromX + fromY);
                    return;
                }
                for (int32_t course = 0; course < kCourses; course++)
                {
                    // One course ends where the next begins, as both come from the same formula:
                    // course 1 of 5 goes from a fifth to two fifths of the height, and the last
                    // ends exactly at kRoof.
                    const float low = std::lerp(kFloor, kRoof, float(course) / kCourses),
                                high = std::lerp(kFloor, kRoof, float(course + 1) / kCourses);
                    c.Wall({ At(fromX, fromY, low), At(toX, toY, low), At(toX, toY, high), At(fromX, fromY, high) },
                        Strip::Stone, 0, 1, (fromX + fromY) / 8 + 0.23f * float(course));
                }
            };
            ForEachPiece(
                [&](float x, float y)
                {
                    const bool isHole = IsHole(x, y);
                    const float east = x + kStep, north = y + kStep;
                    // The first two numbers lead to the neighbouring piece, the points are the
                    // ends of the edge shared with it. Between two holes nothing is built. A hole
                    // at the hall's border gets both walls, one down to its ground and one up to
                    // the roof.
                    const auto side = [&](float dx, float dy, NiPoint2 from, NiPoint2 to)
                    {
                        const bool isOuter = !IsInside(x + dx + kStep / 2, y + dy + kStep / 2);
                        if (isHole && (isOuter || !IsHole(x + dx, y + dy)))
                            build(from.x, from.y, to.x, to.y, true);
                        if (isOuter)
                            build(from.x, from.y, to.x, to.y, false);
                    };
                    // The ends are ordered so that each wall's front looks into this piece. For
                    // the east one, going south and then up gives a normal to the west; swapped
                    // ends would turn the wall away from the hall.
                    side(kStep, 0, { east, north }, { east, y });
                    side(-kStep, 0, { x, y }, { x, north });
                    side(0, kStep, { x, north }, { east, north });
                    side(0, -kStep, { east, y }, { x, y });
                });
            // The way out, in the south.
            constexpr float kDoor = 2, kLintel = 8.6f, kInner = kSouth + 0.08f;
            // The dark panel is 0.08 in front of the southern wall, which has no opening behind
            // it. In the same plane the two would flicker.
            c.Panel({ At(kDoor, kInner, kFloor), At(-kDoor, kInner, kFloor), At(-kDoor, kInner, kLintel),
                        At(kDoor, kInner, kLintel) },
                Item::Dark);
            // The posts go from 2 to 2.8 on either side, so they frame the panel without covering
            // it; the lintel above reaches to 3 and lies on both.
            for (const float side : { -1.f, 1.f })
                c.Block(At(side * (kDoor + 0.4f), kSouth, (kFloor + kLintel) / 2),
                    At(0.4f, 0.5f, (kLintel - kFloor) / 2), Strip::Stone);
            c.Block(At(0, kSouth, kLintel + 0.4f), At(kDoor + 1, 0.6f, 0.4f), Strip::Stone, 0, true);
            // Covers heights 10.7 to 11.3 and comes 0.9 out of the wall. MakeHallWater starts its
            // fall at 10.9 and 0.6 from the wall, inside this block, so a change here has to be
            // made there too.
            c.Block(At(0, kNorth - 0.2f, 11), At(kBasinWidth / 2 + 0.5f, 0.7f, 0.3f), Strip::Stone, 0, true); // a spout
            return c.Finish("Walls");
        }

        // --- What flows ----------------------------------------------------------------------------------------------

        void Sheet(Surface& to, const NiPoint3 (&corners)[4], float width, float height)
        {
            // Corners go counter-clockwise as seen from the front, starting at the lower left,
            // with width and height in the map's units. Indices have 16 bits, so one surface can't
            // hold more than 65536 places.
            const auto first = uint16_t(to.places.size());
            const NiPoint3 normal = (corners[1] - corners[0]).Cross(corners[3] - corners[0]).Unit();
            // A sheet 10 wide gets u = 2.5, two and a half pictures. As v grows downwards, the
            // first two corners have the larger one.
            const float u = width / 4, v = height / 4; // a picture is four units wide
            const NiPoint2 texture[] = { { 0, v }, { u, v }, { u, 0 }, { 0, 0 } };
            for (size_t i = 0; i < 4; i++)
            {
                to.places.push_back(corners[i]);
                to.normals.push_back(normal);
                to.texture.push_back(texture[i]);
            }
            for (const int corner : { 0, 1, 2, 0, 2, 3 })
                to.indices.push_back(uint16_t(first + corner));
        }

        void Pool(Surface& to, float west, float south, float east, float north, float height)
        {
            Sheet(to,
                { At(west, south, height), At(east, south, height), At(east, north, height), At(west, north, height) },
                east - west, north - south);
        }

        // With a picture, too: in the fog of battlefields all of a hall has the same look.
        NiPointer<NiAVObject> Flowing(const Surface& surface, const char* look, const char* picture)
        {
            const NiPointer<NiMesh> mesh = surface.ToMesh();
            mesh->SetName(look);
            mesh->ApplyMaterial(look);
            mesh->AttachProperty(Picture(picture));
            return mesh;
        }

        NiPointer<NiAVObject> Embers()
        {
            // The moat is a square ring. The northern and southern strips take its full width and
            // the other two only the part between them, so no two pools overlap at the corners.
            Surface surface;
            Pool(surface, -kMoat, kDais, kMoat, kMoat, kEmbers);
            Pool(surface, -kMoat, -kMoat, kMoat, -kDais, kEmbers);
            Pool(surface, -kMoat, -kDais, -kDais, kDais, kEmbers);
            Pool(surface, kDais, -kDais, kMoat, kDais, kEmbers);
            return Flowing(surface, "qvr_flow_embers", kEmberPicture);
        }

        // --- What stands there ---------------------------------------------------------------------------------------

        NiPointer<NiAVObject> Pillars()
        {
            constexpr float kHead = 11.4f;
            Carpenter c;
            for (const Place& place : kPillars)
            {
                const auto ring = [&](float low, float high, float half) {
                    c.Block(At(place.x, place.y, (low + high) / 2), At(half, half, (high - low) / 2), Strip::Stone, 0,
                        true);
                };
                ring(kFloor, kFloor + 0.5f, kPillarRadius);
                // The shaft is made of drums one unit high, each narrowing from 31 to 30, so a
                // small step shows at each joint. The 0.1 keeps rounding from adding a sliver at
                // the end, and the minimum stops the last drum at kHead.
                for (float low = kFloor + 0.5f; low < kHead - 0.1f; low += 1)
                    c.Tube(At(place.x, place.y, low), At(place.x, place.y, std::min(low + 1, kHead)), 31, 30,
                        Strip::Stone, 10);
                ring(kHead, kHead + 0.6f, kPillarRadius);
                // Hangs on the southern side, as far out as the base and the head reach, and so
                // clear of the thinner shaft.
                c.Panel(
                    { At(place.x - 0.6f, place.y - kPillarRadius, 8), At(place.x + 0.6f, place.y - kPillarRadius, 8),
                        At(place.x + 0.6f, place.y - kPillarRadius, 11),
                        At(place.x - 0.6f, place.y - kPillarRadius, 11) },
                    Item::RedCloth);
            }
            return c.Finish("Pillars");
        }

        NiPointer<NiAVObject> Lamps()
        {
            Carpenter c;
            c.burnsAlways = true;
            for (const Place& place : kLamps)
            {
                // All heights of a lamp count from the floor at its place, so lamps on raised
                // ground stand on it as well.
                const float foot = FloorHeight(place.x, place.y);
                c.Block(At(place.x, place.y, foot + 0.1f), At(0.3f, 0.3f, 0.1f), Strip::Stone);
                c.Beam(At(place.x, place.y, foot), At(place.x, place.y, foot + 2), 5);
                c.Block(At(place.x, place.y, foot + 2.1f), At(0.3f, 0.3f, 0.12f), Strip::Stone, kPi / 4, true);
                c.Flame(At(place.x, place.y, foot + 2.15f), 14, 40);
                // Slightly above the floor, as it would flicker in the same plane.
                c.Shine(At(place.x, place.y, foot + 0.04f), 160);
            }
            const NiPointer<NiAVObject> lamps = c.Finish("Lamps");
            // Without a picture of their own these two parts would inherit the stone that MakeHall
            // attaches higher up. They can be found by name only once Finish has built them.
            for (const auto& [part, picture] : { std::pair("NkFireLight", kFlame), { "NkFireShine", kGlow } })
                if (NiAVObject* const mesh = NiCast<NiAVObject>(lamps->GetObjectByName(part)))
                    mesh->AttachProperty(Picture(picture));
            return lamps;
        }

        // Seen from inside; it goes along with whoever looks.
        NiPointer<NiNode> Sky()
        {
            constexpr int32_t kSides = 16, kRings = 4;
            constexpr float kFar = 170 / kModelScale, kSunk = -30 / kModelScale;
            Surface dome;
            const auto place = [&](int32_t side, int32_t ring)
            {
                // Ring 0 is the lower edge and ring 4, at a right angle, the zenith. There the two
                // upper corners of a patch fall together and the patch becomes a triangle.
                const float turn = float(side) * 2 * kPi / kSides, up = float(ring) * kPi / 2 / kRings;
                return NiPoint3{ kFar * std::cos(up) * std::cos(turn), kFar * std::cos(up) * std::sin(turn),
                    kSunk + kFar * std::sin(up) };
            };
            // The larger side comes first, which turns the patches inwards. Each shows the same
            // eighth of the picture in both directions, 0.5 / 4 = 0.125, which is 3 by 3 of the 24
            // by 24 star cells.
            for (int32_t ring = 0; ring < kRings; ring++)
                for (int32_t side = 0; side < kSides; side++)
                    Sheet(dome,
                        { place(side + 1, ring), place(side, ring), place(side, ring + 1), place(side + 1, ring + 1) },
                        0.5f, 0.5f);
            const NiPointer<NiMesh> mesh = dome.ToMesh();
            // Only the emissive part is left, so the stars look the same whatever lamps Light
            // adds.
            const NiPointer<NiMaterialProperty> light = new NiMaterialProperty;
            light->SetEmissive(NiColor::White());
            light->SetAmbient(NiColor::Black());
            light->SetDiffuse(NiColor::Black());
            light->SetSpecular(NiColor::Black());
            mesh->AttachProperty(light);
            mesh->AttachProperty(Picture(kStars));
            mesh->AttachProperty(new NiFogProperty); // none
            return Group("RIGID_SKY", { mesh });
        }

        // They stop the camera and whoever flies.
        NiPointer<NiNode> HiddenShapes()
        {
            Carpenter c;
            // Boxes from 4 to 12 high, which is where the pillars' heads end: 11.4 + 0.6. They use
            // kPillars as Pillars does, so both move together.
            for (const Place& place : kPillars)
                c.Block(At(place.x, place.y, 8), At(kPillarRadius, kPillarRadius, 4), Strip::Stone);
            const NiPointer<NiAVObject> shapes = c.Finish("Shapes");
            shapes->SetCulled(true);
            return Group("CollisionGroup", { shapes });
        }

        NiPointer<NiAVObject> Range()
        {
            // Two triangles that face upwards, built around the origin and then moved, with kLeft
            // and kUpper as the north-western corner. The bound is computed after the places are
            // written, as it depends on them.
            const NiPointer<NiMesh> plane = new NiMesh;
            plane->SetName("TERRAIN_RANGE");
            plane->SetStream(NiSemantic::Position, NiDataFormat::Float3, 4);
            const auto corners = plane->Write<NiPoint3>(NiSemantic::Position);
            const NiPoint3 half = At(kSide / 2, kSide / 2, 0);
            for (const size_t corner : { 0, 1, 2, 3 })
                corners[corner] = { corner % 2 ? half.x : -half.x, corner < 2 ? half.y : -half.y, 0 };
            plane->SetIndices(std::vector<uint16_t>{ 0, 2, 1, 1, 2, 3 });
            plane->SetTranslate(At(kLeft + kSide / 2, kUpper - kSide / 2, 0));
            plane->RecomputeBound();
            return plane;
        }

        void Light(NiNode& hall)
        {
            const NiPointer<NiAmbientLight> all = new NiAmbientLight;
            all->SetAmbient(Rgb(0x6A5C58));
            hall.AttachChild(all);
            // Being a child gives a light its place in the scene; which nodes it lights is a
            // separate list, so both calls are needed.
            all->AttachAffectedNode(&hall);
            const struct
            {
                float x, y, z;
                uint32_t color;
            } lamps[] = { { -13, -13, 9, 0xFFB468 }, { 13, -13, 9, 0xFFB468 }, { 0, 13, 10, 0xFF9A50 },
                { 0, -44, 9, 0xFFB468 }, { 0, 33, 9, 0x8AB4FF } };
            for (const auto& lamp : lamps)
            {
                const NiPointer<NiPointLight> light = new NiPointLight;
                light->SetDiffuse(Rgb(lamp.color));
                light->SetAmbient(NiColor::Black());
                light->SetTranslate(At(lamp.x, lamp.y, lamp.z));
                // The strength is 1 / (0.6 + 0.0002 * d * d), with d in the model's units: about
                // 1.67 at the lamp, 1 at a distance of 45 and 0.38 at 100.
                light->constantAttenuation = 0.6f;
                light->linearAttenuation = 0;
                light->quadraticAttenuation = 0.0002f;
                hall.AttachChild(light);
                light->AttachAffectedNode(&hall);
            }
        }
    }

    NiPointer<NiNode> MakeHall()
    {
        const NiPointer<NiNode> hall =
            Group("EmberHall", { Range(), Floor(), Walls(), Embers(),
                                   Group("DoodadGroup", { Pillars(), Lamps(), Sky() }), HiddenShapes() });
        Light(*hall);
        // Both names must be those given to Group above. The picture reaches everything below that
        // has none of its own; the second group needs it itself, as it no longer inherits from the
        // hall once it is taken out.
        for (const char* const part : { "EmberHall", "DoodadGroup" }) // the map takes the second one out
            NiCast<NiAVObject>(hall->GetObjectByName(part))->AttachProperty(Picture(kStone));
        return hall;
    }

    NiPointer<NiNode> MakeHallWater()
    {
        constexpr float kHalf = kBasinWidth / 2, kHigh = 10.9f, kFall = kNorth - 0.6f;
        Surface surface;
        // The pool and the fall share one surface and so one mesh, material and picture. The fall
        // faces south, into the hall, and ends at the pool's height.
        Pool(surface, -kBasinWidth, kBasinSouth, kBasinWidth, kNorth, kWater);
        Sheet(surface,
            { At(-kHalf, kFall, kWater), At(kHalf, kFall, kWater), At(kHalf, kFall, kHigh), At(-kHalf, kFall, kHigh) },
            2 * kHalf, kHigh - kWater);
        const NiPointer<NiNode> water = Group("Water", { Flowing(surface, "qvr_flow_water", kWaterPicture) });
        // Blending makes the water show what is below it, by the opacity of 0.72 that PaintHall
        // gives its picture.
        const NiPointer<NiAlphaProperty> clear = new NiAlphaProperty;
        clear->SetBlending(true);
        water->AttachProperty(clear);
        return water;
    }

    std::vector<DemoTexture> PaintHall(int32_t size)
    {
        const auto paint = [size](const char* file, const Painter& painter)
        {
            DemoTexture texture{ file, platform::Image(size, size) };
            Fill(texture.picture, { 0, 0, kPicture, kPicture }, painter);
            return texture;
        };
        const auto stars = [](float u, float v) -> NiColorA
        {
            const Cell star = Cells(u * 24, v * 24);
            // About two cells in five have a star. It is full up to 0.02 from its point and gone
            // at 0.1, and a smaller random value makes it dimmer.
            const float bright = star.random > 0.6f ? Smooth(0.1f, 0.02f, star.distance) * star.random : 0;
            const NiColor night = Lerp(Rgb(0x141226), Rgb(0x3A2030), Fractal({ u * 4, v * 4, 7 }, 3, 4));
            return Lerp(night, Rgb(0xF4F0E0), bright);
        };
        const auto embers = [](float u, float v) -> NiColorA
        {
            const Cell crust = Cells(u * 5, v * 5, 5);
            // The border between cells is the hottest: yellow at 0, redder up to 0.2. The dark
            // crust starts at 0.12 and covers all from 0.3 on.
            const NiColor glow = Lerp(Rgb(0xFFC848), Rgb(0xE04408), Smooth(0, 0.2f, crust.border));
            return Lerp(glow, Rgb(0x2A100A), Smooth(0.12f, 0.3f, crust.border));
        };
        const auto water = [](float u, float v) -> NiColorA
        {
            // The noise is stretched four times as long in v as in u, so on the fall it makes
            // streaks that run down.
            const NiColor color =
                Lerp(Rgb(0x386A84), Rgb(0xD0E8F2), Smooth(0.55f, 0.8f, Fractal({ u * 8, v * 2, 3 }, 3, 8)));
            return { color.r, color.g, color.b, 0.72f };
        };
        const auto flame = [](float u, float v) -> NiColorA
        {
            // Heat is 1 on the middle line and 0 at the flame's edge. The half width is 0.84 *
            // sqrt(up) * (1 - up): nothing at foot and tip, widest, about 0.32, a third of the way
            // up. The 0.001 prevents a division by zero at both ends.
            const float up = 1 - v,
                        heat = 1 - std::abs(u - 0.5f) / std::max(0.42f * std::sqrt(up) * (1 - up) * 2, 0.001f);
            const NiColor color = Lerp(Rgb(0xF05010), Rgb(0xFFE890), Smooth(0.1f, 0.9f, heat));
            return { color.r, color.g, color.b, Smooth(0, 0.3f, heat) };
        };
        const auto glow = [](float u, float v) -> NiColorA
        {
            // Reaches zero at 0.5 from the middle, so the square's edges don't show. Halfway
            // there, near is 0.5 and the opacity 0.15.
            const float near = Clamp01(1 - std::hypot(u - 0.5f, v - 0.5f) * 2);
            return { 1, 0.62f, 0.28f, near * near * 0.6f };
        };
        return { paint(kStars, stars), paint(kEmberPicture, embers), paint(kWaterPicture, water), paint(kFlame, flame),
            paint(kGlow, glow) };
    }
}
