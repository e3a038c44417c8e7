// A home without a roof, so that one looks into its two rooms, and what stands in them. Nodes named H… are the surfaces
// that carry furniture, wallpaper and tiles, and the places on which people sit and lie.
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <array>
#include <span>
#include <vector>

namespace demo
{
    namespace
    {
        using Corners =
            std::array<NiPoint3, 4>; // counter-clockwise from the lower left, as whoever looks at it sees them

        // The camera looks over a wall behind it: a higher one would push it to the hero's face.
        constexpr float kHigh = 90, kThick = 8;

        // Makes one mesh of separate quads. `repeat` is the length that one run of the texture
        // covers.
        NiPointer<NiMesh> Sheet(std::span<const std::array<NiPoint3, 4>> quads, float repeat)
        {
            Surface surface;
            for (const Corners& c : quads)
            {
                const auto first = uint16_t(surface.places.size());
                // The cross product of the diagonals points towards whoever sees the corners
                // counter-clockwise, so their order decides which way a quad faces.
                const NiPoint3 normal = (c[2] - c[0]).Cross(c[3] - c[1]).Unit();
                // The first room's floor is 324 by 280, so with a repeat of 80 the picture runs
                // 4.05 times across and 3.5 times up.
                const float across = (c[1] - c[0]).Length() / repeat, up = (c[3] - c[0]).Length() / repeat;
                // v is 0 at the upper edge, so a picture's top row lies at the top of a wall.
                const NiPoint2 texture[] = { { 0, up }, { across, up }, { across, 0 }, { 0, 0 } };
                for (int i = 0; i < 4; i++)
                {
                    surface.places.push_back(c[i]);
                    surface.normals.push_back(normal);
                    surface.texture.push_back(texture[i]);
                }
                for (const int i : { 0, 1, 2, 0, 2, 3 })
                    surface.indices.push_back(uint16_t(first + i));
            }
            return surface.ToMesh();
        }

        // The nodes are found by their names, and the order of `children` is the order in which
        // they are attached.
        NiPointer<NiNode> Named(const std::string& name, std::initializer_list<NiPointer<NiAVObject>> children = {})
        {
            const NiPointer<NiNode> node = new NiNode;
            node->SetName(name.c_str());
            for (const NiPointer<NiAVObject>& child : children)
                node->AttachChild(child);
            return node;
        }

        void CastNoShadow(NiMesh& mesh) { mesh.AddExtraData("NoShadow", new NiBooleanExtraData(true)); }

        // Things can be put there; nobody sees it, nor its shadow.
        NiPointer<NiNode> Clear(const std::string& name, const Corners& corners)
        {
            // The length of 100 does not show, since the sheet is drawn with no opacity; what
            // matters is that its triangles are there.
            const NiPointer<NiMesh> sheet = Sheet({ &corners, 1 }, 100);
            CastNoShadow(*sheet);
            const NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
            // Without blending the alpha of 0 below would have no effect and the sheet would be
            // drawn solid.
            alpha->SetBlending(true);
            const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
            material->SetAlpha(0);
            sheet->AttachProperty(alpha);
            sheet->AttachProperty(material);
            return Named(name, { sheet });
        }

        // The texture is attached to the sheet that is handed in, not to a copy, so a sheet should
        // serve one cover.
        NiPointer<NiNode> Covered(const std::string& name, const char16_t* texture, const NiPointer<NiMesh>& sheet)
        {
            const NiPointer<NiSourceTexture> picture = new NiSourceTexture;
            picture->SetFilename(texture);
            sheet->AttachProperty(new NiTexturingProperty(picture));
            return Named(name, { sheet });
        }

        struct Room
        {
            // x runs from left to right, y from front to back, and z upwards.
            float left, front, right, back;

            // Counter-clockwise from above, so the floor faces up.
            Corners Floor(float z) const
            {
                return { { { left, front, z }, { right, front, z }, { right, back, z }, { left, back, z } } };
            }
            // 0 north, 1 east, 2 south, 3 west; as seen from within, a little before the wall
            Corners Wall(int side, float before) const
            {
                // North-west, north-east, south-east, south-west: side i runs from corner i to the
                // next, and side 3 closes the ring by `% 4`. `before` draws in all four corners,
                // so a wall that stands further in is also a little shorter at both ends.
                const NiPoint2 corners[] = { { left + before, back - before }, { right - before, back - before },
                    { right - before, front + before }, { left + before, front + before } };
                const NiPoint2 &a = corners[side], &b = corners[(side + 1) % 4];
                return { { { a.x, a.y, 0 }, { b.x, b.y, 0 }, { b.x, b.y, kHigh }, { a.x, a.y, kHigh } } };
            }
        };
        // From the left; the manor has all.
        constexpr Room kRooms[] = { { -260, -140, 64, 140 }, { 64, -140, 260, 140 }, { 260, -140, 440, 140 } };

        // Adds the floor, the walls listed in `walls`, and over each a clear sheet on which things
        // can be put. `number` counts from 1, as the names of the nodes depend on it.
        void BuildRoom(NiNode& house, const Room& room, int number, std::span<const int> walls, bool isRich)
        {
            constexpr float kRepeat = 80;
            // Numbers below ten get a leading zero: HTILE01, but HWALL10.
            const auto name = [](const char* kind, int i)
            { return (i < 10 ? std::string(kind) + '0' : kind) + std::to_string(i); };
            const Corners floor = room.Floor(1);
            house.AttachChild(Covered(
                name("HTILE", number), isRich ? u"TileRed.dds" : u"Parquet.dds", Sheet({ &floor, 1 }, kRepeat)));
            // Half a unit above the tiles, as the clear walls stand 0.8 before the paper: two
            // sheets in one plane would flicker, and the clear one has to be met first from
            // within.
            house.AttachChild(Clear(name("HFLOOR", number), room.Floor(1.5f)));
            std::vector<Corners> sides;
            for (const int side : walls)
            {
                sides.push_back(room.Wall(side, 0));
                // Four numbers are kept for each room: room 1 has 1 to 4, room 2 has 5 to 8. A
                // side that is left out leaves its number unused, so the others do not shift.
                house.AttachChild(Clear(name("HWALL", number * 4 + side - 3), room.Wall(side, 0.8f)));
            }
            // With the height of the wall as the repeat, the picture fits exactly once from foot
            // to top, and the borders that Paper draws lie along both edges.
            const NiPointer<NiMesh> paper = Sheet(sides, kHigh);
            CastNoShadow(*paper); // it is day in a house that has no roof
            house.AttachChild(Covered(name("HWALLPAPER", number), isRich ? u"PaperGreen.dds" : u"Plaster.dds", paper));
        }

        // A window with a ledge below it. `middle` lies on the wall; the pane stands 1.2 before it
        // towards -y, so this suits the back wall and no other.
        void Frame(Carpenter& c, const NiPoint3& middle, float half, float tall)
        {
            const float y = middle.y - 1.2f;
            c.Panel({ { middle.x - half, y, middle.z - tall }, { middle.x + half, y, middle.z - tall },
                        { middle.x + half, y, middle.z + tall }, { middle.x - half, y, middle.z + tall } },
                Item::Window);
            c.Beam({ middle.x - half - 3, y - 1, middle.z - tall - 1 },
                { middle.x + half + 3, y - 1, middle.z - tall - 1 }, 3.4f);
        }

        // The wall between two rooms makes way for whoever stands behind it.
        void Divide(NiNode& house, const Room& room, int number)
        {
            constexpr float kGap = 26;
            // The wall is centred on the line between the rooms: for a room that ends at 64 it
            // stands from 60 to 68.
            const float near = room.right - kThick / 2, far = near + kThick;
            Carpenter c;
            for (const float side : { -1.0f, 1.0f })
            {
                // One piece on either side of the opening, which is 52 wide: from the front to
                // -26, and from 26 to the back.
                const float low = side < 0 ? room.front : kGap, high = side < 0 ? -kGap : room.back;
                // The near face runs from back to front and the far one from front to back, so
                // each faces its own room.
                c.Wall({ { near, high, 0 }, { near, low, 0 }, { near, low, kHigh }, { near, high, kHigh } },
                    Strip::Plaster);
                c.Wall(
                    { { far, low, 0 }, { far, high, 0 }, { far, high, kHigh }, { far, low, kHigh } }, Strip::Plaster);
                c.Wall({ { near, low, kHigh }, { far, low, kHigh }, { far, high, kHigh }, { near, high, kHigh } },
                    Strip::Beam);
                if (side < 0) // its end, towards whoever looks in
                    c.Wall(
                        { { near, low, 0 }, { far, low, 0 }, { far, low, kHigh }, { near, low, kHigh } }, Strip::Beam);
                // A post on each side of the opening, thicker than the wall, stands where the two
                // pieces have no end face of their own.
                c.Beam({ (near + far) / 2, side * kGap, 0 }, { (near + far) / 2, side * kGap, kHigh }, kThick + 2);
            }
            // This wall has a mesh and a node to itself, apart from "Walls", so that it alone can
            // make way. The cast below relies on Finish giving a mesh.
            const NiPointer<NiAVObject> wall = c.Finish("Between");
            CastNoShadow(static_cast<NiMesh&>(*wall));
            house.AttachChild(Named("$Wall" + std::to_string(number), { wall }));
        }

        // `rooms` holds at least one room, in order from the left. The first one's front and back
        // serve for the whole house, so the rooms must agree in these.
        NiPointer<NiAVObject> House(const char* name, std::span<const Room> rooms)
        {
            const NiPointer<NiNode> house = Named(name);
            for (size_t i = 0; i < rooms.size(); i++)
            {
                // North and south belong to each room, west to the first and east to the last.
                // Between neighbours Divide puts its own wall instead, so no paper hangs across
                // the opening.
                std::vector<int> walls{ 0, 2 };
                if (i == 0)
                    walls.push_back(3);
                if (i + 1 == rooms.size())
                    walls.push_back(1);
                // A house of more than two rooms gets the rich floor and paper.
                BuildRoom(*house, rooms[i], int(i) + 1, walls, rooms.size() > 2);
            }

            Carpenter c;
            c.litShare = 0;
            const float left = rooms.front().left, right = rooms.back().right, front = rooms.front().front,
                        back = rooms.front().back;
            Carpenter rim;
            const auto cap = [&](float x0, float y0, float x1, float y1) {
                rim.Wall({ { x0, y0, kHigh }, { x1, y0, kHigh }, { x1, y1, kHigh }, { x0, y1, kHigh } }, Strip::Beam);
            };
            // The back strip also covers both corners, so the side strips end at `back` and do not
            // lie in the same plane over it.
            cap(left - kThick, back, right + kThick, back + kThick);
            cap(left - kThick, front, left, back);
            cap(right, front, right + kThick, back);
            const NiPointer<NiAVObject> onWalls = rim.Finish("Rim");
            CastNoShadow(static_cast<NiMesh&>(*onWalls));
            house->AttachChild(onWalls);
            // Skirting boards, but where the door is.
            constexpr float kDoor = -100, kDoorHalf = 17;
            // The callers keep the beam one unit within the wall, so that it stands out from the
            // paper.
            const auto skirt = [&](const NiPoint2& from, const NiPoint2& to) {
                c.Beam({ from.x, from.y, 3 }, { to.x, to.y, 3 }, 3);
            };
            skirt({ left, back - 1 }, { right, back - 1 });
            skirt({ left + 1, front }, { left + 1, back });
            skirt({ right - 1, front }, { right - 1, back });
            // The front board leaves out -117 to -83, two units more on each side than the door,
            // which is 30 wide.
            skirt({ left, front + 1 }, { kDoor - kDoorHalf, front + 1 });
            skirt({ kDoor + kDoorHalf, front + 1 }, { right, front + 1 });
            // From the larger x to the smaller, so that the door faces into the room.
            c.Panel({ { kDoor + 15, front + 1.4f, 1 }, { kDoor - 15, front + 1.4f, 1 },
                        { kDoor - 15, front + 1.4f, 76 }, { kDoor + 15, front + 1.4f, 76 } },
                Item::Door);
            // The list is made for the longest house: one that ends at 260 takes the first three
            // windows, one that ends at 440 all four.
            for (const float x : { -200.f, -20.f, 164.f, 350.f })
                if (x < right)
                    Frame(c, { x, back, 60 }, 17, 19);
            // The hearth.
            const float wall = left + 12;
            // The stones are stacked by half sizes: the sides reach from 0 to 44, the mantel from
            // 44 to 56 and the chimney from 56 to 104, which is above the walls. Change one height
            // and the next middle has to move with it.
            for (const float side : { -1.0f, 1.0f })
                c.Block({ wall, side * 26, 22 }, { 12, 7, 22 }, Strip::Stone);
            c.Block({ wall, 0, 50 }, { 13, 35, 6 }, Strip::Stone, 0, true);
            c.Block({ wall, 0, 80 }, { 9, 16, 24 }, Strip::Stone);
            c.Block({ wall + 1, 0, 2 }, { 14, 36, 2 }, Strip::Stone);
            c.Panel(
                { { left + 2, 20, 3 }, { left + 2, -20, 3 }, { left + 2, -20, 44 }, { left + 2, 20, 44 } }, Item::Iron);
            // Three logs, set 7 apart at the wall and drawn together to 2.8 at their other ends.
            for (const float y : { -7.f, 0.f, 7.f })
                c.Tube({ wall - 6, y, 7 }, { wall + 8, y * 0.4f, 8 }, 2.6f, 2.2f, Strip::Beam, 6, true);
            house->AttachChild(c.Finish("Walls"));
            // One wall fewer than there are rooms. The sum stands on the left because the size is
            // unsigned, and taking one from it would wrap at zero.
            for (size_t i = 0; i + 1 < rooms.size(); i++)
                Divide(*house, rooms[i], int(i) + 1);
            return house;
        }

        // --- Furniture: it stands on its middle, or hangs on its back ---

        NiPointer<NiAVObject> Piece(
            const char* name, Carpenter& c, std::initializer_list<NiPointer<NiAVObject>> places = {})
        {
            // Builds the tree that each piece of furniture has: its name, then HDCONNECTOR, and
            // under that the `places` and the body. Finish is called here, so whatever belongs to
            // the body must be in `c` before.
            const NiPointer<NiNode> connector = Named("HDCONNECTOR", places);
            connector->AttachChild(c.Finish("Body"));
            return Named(name, { connector });
        }

        // An empty node: nothing is drawn, its name and place are what counts.
        NiPointer<NiAVObject> SeatAt(const char* name, float x, float y, float z)
        {
            const NiPointer<NiNode> place = Named(name);
            place->SetTranslate(x, y, z);
            return place;
        }

        // What one walks round.
        NiPointer<NiAVObject> Bulk(const NiPoint3& half)
        {
            const NiPointer<NiCollisionData> shape = new NiCollisionData;
            shape->SetPropagation(NiCollisionData::Propagation::Never);
            shape->SetMode(NiCollisionData::Mode::BoundingSphere);
            // The box is lifted by half its height so that it stands on the floor: a `half` of {
            // 24, 44, 12 } reaches from 0 to 24 in z.
            shape->SetVolume(NiBoundingVolume::Box({ 0, 0, half.z }, half));
            const NiPointer<NiNode> bulk = Named("Bulk");
            bulk->SetCollisionData(shape);
            return bulk;
        }

        // Four legs at ±x and ±y, from the floor up to `high`.
        void Legs(Carpenter& c, float x, float y, float high, float width)
        {
            for (const float side : { -1.0f, 1.0f })
                for (const float end : { -1.0f, 1.0f })
                    c.Beam({ side * x, end * y, 0 }, { side * x, end * y, high }, width);
        }

        void Cushion(Carpenter& c, const NiPoint3& middle, const NiPoint3& half, Item cover)
        {
            c.Block(middle, half, Strip::Plaster);
            // The cover lies 0.4 above the block, clear of its top; in the same plane the two
            // would flicker.
            const float z = middle.z + half.z + 0.4f;
            c.Panel({ { middle.x - half.x, middle.y - half.y, z }, { middle.x + half.x, middle.y - half.y, z },
                        { middle.x + half.x, middle.y + half.y, z }, { middle.x - half.x, middle.y + half.y, z } },
                cover);
        }

        // The head is at +y, where the higher board and the pillow are. The mattress, from 14.5 to
        // 20.5, sinks a little into the planks below, so no gap shows.
        NiPointer<NiAVObject> Bed()
        {
            Carpenter c;
            c.grain = 0.4f;
            Legs(c, 22, 42, 20, 5);
            c.Block({ 0, 0, 12 }, { 22, 42, 3 }, Strip::Planks, 0, true);
            c.Block({ 0, 43, 24 }, { 24, 2, 18 }, Strip::Planks);
            c.Block({ 0, -43, 14 }, { 24, 2, 9 }, Strip::Planks);
            Cushion(c, { 0, -6, 17.5f }, { 20.5f, 34, 3 }, Item::Cloth);
            c.Block({ 0, 33, 19 }, { 15, 7, 4 }, Strip::Plaster);
            // The place to lie is at 20, close to the top of the mattress, while the seats of
            // Chair and Settle give places at floor height.
            return Piece("Bed", c, { SeatAt("HDINTERACTION01", 0, 0, 20), Bulk({ 24, 44, 12 }) });
        }

        // The back is at +y, so whoever sits looks towards -y, and the seat's place is one unit
        // forward. Unlike the bed and the table it has no Bulk to walk round.
        NiPointer<NiAVObject> Chair()
        {
            Carpenter c;
            c.grain = 0.3f;
            Legs(c, 8, 8, 17, 2.6f);
            c.Block({ 0, 0, 17.5f }, { 9.5f, 9.5f, 1.2f }, Strip::Planks, 0, true);
            for (const float x : { -8.0f, 0.0f, 8.0f })
                c.Beam({ x, 8.4f, 18 }, { x, 10.5f, 42 }, 2);
            c.Beam({ -9.5f, 10.3f, 41 }, { 9.5f, 10.3f, 41 }, 3.6f);
            return Piece("Chair", c, { SeatAt("HDINTERACTION01", 0, -1, 0) });
        }

        NiPointer<NiAVObject> Settle()
        {
            Carpenter c;
            c.grain = 0.4f;
            Legs(c, 30, 10, 12, 4);
            c.Block({ 0, 0, 13 }, { 32, 12, 2 }, Strip::Planks, 0, true);
            c.Block({ 0, 12, 28 }, { 32, 2.4f, 14 }, Strip::Planks);
            for (const float side : { -1.0f, 1.0f })
            {
                c.Block({ side * 32, 0, 20 }, { 2.4f, 13, 8 }, Strip::Beam);
                Cushion(c, { side * 14.5f, -1, 17 }, { 14, 11, 2 }, Item::Cloth);
            }
            // The two places use the same ±14.5 as the cushions; move them together.
            return Piece(
                "Settle", c, { SeatAt("HDINTERACTION01", -14.5f, -3, 0), SeatAt("HDINTERACTION02", 14.5f, -3, 0) });
        }

        NiPointer<NiAVObject> Table()
        {
            Carpenter c;
            c.grain = 0.4f;
            Legs(c, 26, 15, 29, 4);
            c.Block({ 0, 0, 30 }, { 31, 20, 1.5f }, Strip::Planks, 0, true);
            for (const float side : { -1.0f, 1.0f })
                c.Beam({ -26, side * 15, 25 }, { 26, side * 15, 25 }, 3);
            // Half a unit above the planks, which end at 31.5, and one unit in from their edges,
            // so that things stand on the table and not in it.
            const Corners top = { { { -30, -19, 32 }, { 30, -19, 32 }, { 30, 19, 32 }, { -30, 19, 32 } } };
            return Piece("HouseTable", c, { Clear("HTABLE01", top), Bulk({ 31, 20, 16 }) });
        }

        NiPointer<NiAVObject> Chest()
        {
            Carpenter c;
            c.grain = 0.35f;
            c.Block({ 0, 0, 9 }, { 18, 11, 9 }, Strip::Planks);
            // The lid is a whole tube whose lower half is hidden in the box. It is laid once from
            // each end, the second time 0.1 thinner, so that the two skins do not share a surface.
            c.Tube({ -18, 0, 17 }, { 18, 0, 17 }, 11, 11, Strip::Planks, 12, true);
            c.Tube({ 18, 0, 17 }, { -18, 0, 17 }, 10.9f, 10.9f, Strip::Planks, 12, true);
            for (const float x : { -12.0f, 12.0f })
            {
                // Each band is pushed out a little from what it holds: 11.4 before a front at 11,
                // and a radius of 11.5 round a lid of 11.
                c.Beam({ x, -11.4f, 0 }, { x, -11.4f, 18 }, 2);
                c.Tube({ x - 1.2f, 0, 17 }, { x + 1.2f, 0, 17 }, 11.5f, 11.5f, Strip::Beam, 12);
            }
            c.Panel({ { -3, -11.9f, 12 }, { 3, -11.9f, 12 }, { 3, -11.9f, 20 }, { -3, -11.9f, 20 } }, Item::Iron);
            // Half of 28, the height of the lid's top: 17 + 11.
            return Piece("HouseChest", c, { Bulk({ 18, 11, 14 }) });
        }

        NiPointer<NiAVObject> Bookcase()
        {
            constexpr Strip kBindings[] = { Strip::Leather, Strip::Linen, Strip::Crust, Strip::Plaster,
                Strip::Leather };
            Carpenter c;
            c.grain = 0.3f;
            for (const float side : { -1.0f, 1.0f })
                c.Block({ side * 22, 0, 40 }, { 1.4f, 8, 40 }, Strip::Planks);
            c.Block({ 0, 7, 40 }, { 22, 0.8f, 40 }, Strip::Planks);
            for (int shelf = 0; shelf < 4; shelf++)
            {
                // The shelves stand at 4, 23, 42 and 61, and the next step, 80, is where the top
                // board lies.
                const float z = 4 + float(shelf) * 19;
                c.Block({ 0, 0, z }, { 21, 7.5f, 1 }, Strip::Beam, 0, true);
                // The loop has no step of its own: x moves on by the width of each book, which is
                // always above zero, so it ends.
                for (float x = -19; x < 17;)
                {
                    // Half sizes. The hash depends on place and shelf, so the books are the same
                    // at each run; its last number separates width, height, gap and binding. At
                    // most 14.8 high, a book stays below the next shelf, 19 further up.
                    const float width = 1.3f + Hash(int(x), shelf, 3) * 1.6f, high = 5 + Hash(int(x), shelf, 4) * 2.4f;
                    // A low hash leaves a gap, yet x still moves on. The factor 4.99 keeps the
                    // index at 4 or less even for a hash of 1, as there are five bindings.
                    if (Hash(int(x), shelf, 5) > 0.14f)
                        c.Block({ x + width, 1, z + 1 + high }, { width, 4.5f, high },
                            kBindings[size_t(Hash(int(x), shelf, 6) * 4.99f)]);
                    x += 2 * width + 0.2f;
                }
            }
            c.Block({ 0, 0, 80 }, { 24, 9, 1.4f }, Strip::Beam, 0, true);
            return Piece("Bookcase", c, { Bulk({ 24, 9, 40 }) });
        }

        NiPointer<NiAVObject> Lantern()
        {
            Carpenter c;
            c.grain = 0.2f;
            c.litShare = 1;
            c.Block({ 0, 0, 0.8f }, { 3.6f, 3.6f, 0.8f }, Strip::Beam);
            for (int side = 0; side < 4; side++)
            {
                const NiMatrix3 turn = NiMatrix3::RotationZ(float(side) * 1.5707963f);
                // One pane, turned by a quarter each time. It lies 2.8 from the middle and is 2.8
                // to either side, so the four meet at the corners.
                const auto at = [&](float x, float z) { return turn * NiPoint3{ x, -2.8f, z }; };
                c.Panel({ at(-2.8f, 1.6f), at(2.8f, 1.6f), at(2.8f, 9), at(-2.8f, 9) }, Item::Window);
            }
            c.Block({ 0, 0, 9.8f }, { 3.4f, 3.4f, 0.8f }, Strip::Beam, 0, true);
            c.Tube({ 0, 0, 10.6f }, { 0, 0, 13 }, 2, 0.6f, Strip::Beam, 6, true);
            return Piece("Lantern", c);
        }

        // A tuft of `count` leaves that rise from one point at height `from` and reach outwards by
        // up to `reach`. The hash varies them, but the same arguments give the same plant.
        NiPointer<NiAVObject> Leaves(float from, float reach, float high, int count, const char16_t* texture)
        {
            std::vector<Corners> leaves;
            for (int i = 0; i < count; i++)
            {
                // 2.4 radians is close to the golden angle, so leaves that follow each other
                // spread round the stem and do not soon line up.
                const float turn = float(i) * 2.4f, far = reach * (0.6f + 0.4f * Hash(i, 1, 8));
                const NiPoint3 out{ std::cos(turn), std::sin(turn), 0 },
                    side = NiPoint3{ -out.y, out.x, 0 } * (far * 0.2f);
                // The tip rises by half to the whole of `high`. The middle is lifted a fifth of
                // `high` above the straight line, which bends the leaf into an arch.
                const NiPoint3 foot{ 0, 0, from },
                    tip = foot + out * far + NiPoint3{ 0, 0, high * (1 - 0.5f * Hash(i, 2, 8)) },
                    middle = (foot + tip) * 0.5f + NiPoint3{ 0, 0, high * 0.2f };
                // The same leaf twice, with its sides exchanged: the two face opposite ways, so it
                // is seen from above and from below.
                leaves.push_back({ { foot, middle + side, tip, middle - side } });
                leaves.push_back({ { foot, middle - side, tip, middle + side } });
            }
            return Covered("Leaves", texture, Sheet(leaves, 30));
        }

        NiPointer<NiAVObject> Vase()
        {
            Carpenter c;
            c.grain = 0.2f;
            // The two parts share the radius 3.4 where they meet. The leaves start at 9, the
            // height of the mouth, and the blossoms, cut from a wallpaper, two units above.
            c.Tube({ 0, 0, 0 }, { 0, 0, 4 }, 2, 3.4f, Strip::Clay, 10);
            c.Tube({ 0, 0, 4 }, { 0, 0, 9 }, 3.4f, 1.6f, Strip::Clay, 10);
            return Piece("Vase", c, { Leaves(9, 6, 9, 9, u"Leaf.dds"), Leaves(11, 5, 8, 5, u"PaperRose.dds") });
        }

        NiPointer<NiAVObject> PottedPlant()
        {
            Carpenter c;
            c.grain = 0.3f;
            c.Tube({ 0, 0, 0 }, { 0, 0, 13 }, 6, 8.5f, Strip::Clay, 12);
            // The earth lies 1.5 below the rim at 13, and the stem starts deeper still, so that
            // its foot is hidden.
            c.Panel({ { -6, -6, 11.5f }, { 6, -6, 11.5f }, { 6, 6, 11.5f }, { -6, 6, 11.5f } }, Item::Straw);
            c.Tube({ 0, 0, 10 }, { 1, 0, 30 }, 1.2f, 0.8f, Strip::Beam, 6);
            return Piece("PottedPlant", c, { Leaves(14, 13, 22, 9, u"Leaf.dds"), Leaves(28, 12, 18, 11, u"Leaf.dds") });
        }

        NiPointer<NiAVObject> HerbBed()
        {
            Carpenter c;
            c.grain = 0.3f;
            for (const float side : { -1.0f, 1.0f })
            {
                c.Block({ 0, side * 15, 6 }, { 32, 1.4f, 6 }, Strip::Planks, 0, true);
                c.Block({ side * 31, 0, 6 }, { 1.4f, 15, 6 }, Strip::Planks, 0, true);
            }
            c.Panel({ { -30, -14, 10 }, { 30, -14, 10 }, { 30, 14, 10 }, { -30, 14, 10 } }, Item::Straw);
            const NiPointer<NiNode> herbs = Named("Herbs");
            for (int i = 0; i < 10; i++)
            {
                const NiPointer<NiAVObject> herb = Leaves(0, 7, 12, 6, u"Leaf.dds");
                // Two rows of five: i = 7 gives 2 * 12 - 24 = 0 in x and 6 in y. The height of 10
                // is that of the earth, two below the edge of the boards.
                herb->SetTranslate(float(i % 5) * 12 - 24, i < 5 ? -6.f : 6.f, 10);
                herbs->AttachChild(herb);
            }
            return Piece("HerbBed", c, { herbs });
        }

        NiPointer<NiAVObject> Painting()
        {
            Carpenter c;
            c.grain = 0.3f;
            // y = 0 is the wall and the picture looks towards -y, so all its parts lie a little
            // before the wall.
            c.Panel({ { -14, -1.2f, -9 }, { 14, -1.2f, -9 }, { 14, -1.2f, 9 }, { -14, -1.2f, 9 } }, Item::Canvas);
            for (const float side : { -1.0f, 1.0f })
            {
                c.Beam({ -15.5f, -1.2f, side * 10 }, { 15.5f, -1.2f, side * 10 }, 2.6f);
                c.Beam({ side * 15, -1.2f, -10 }, { side * 15, -1.2f, 10 }, 2.6f);
            }
            return Piece("Painting", c);
        }

        NiPointer<NiAVObject> Rug()
        {
            Carpenter c;
            c.grain = 0.3f;
            c.Panel({ { -44, -27, 0.7f }, { 44, -27, 0.7f }, { 44, 27, 0.7f }, { -44, 27, 0.7f } }, Item::Cloth);
            for (const float side : { -1.0f, 1.0f })
                c.Panel({ { side * 46 - 2, -27, 0.5f }, { side * 46 + 2, -27, 0.5f }, { side * 46 + 2, 27, 0.5f },
                            { side * 46 - 2, 27, 0.5f } },
                    Item::Straw);
            return Piece("Rug", c);
        }

        // On which a supper is served; its node says that it stands on tables.
        NiPointer<NiAVObject> Tray()
        {
            Carpenter c;
            c.grain = 0.2f;
            c.Tube({ 0, 0, 0 }, { 0, 0, 1.4f }, 14, 15, Strip::Planks, 16, true);
            // An empty node whose name is what matters; see above.
            return Piece("SupperTray", c, { Named("HD_T_A") });
        }

        NiPointer<NiAVObject> PostBox()
        {
            Carpenter c;
            c.grain = 0.3f;
            for (const float x : { -8.0f, 8.0f }) // it stands on a little table
                for (const float y : { -6.0f, 6.0f })
                    c.Beam({ x, y, 0 }, { x, y, 22 }, 1.8f);
            c.Block({ 0, 0, 23 }, { 11, 9, 1.2f }, Strip::Planks, 0, true);
            // From 24.2, the top of the little table, to 34.8. The letter's middle is at 35, so
            // its lower part stays in the box.
            c.Block({ 0, 0, 29.5f }, { 7.5f, 5, 5.3f }, Strip::Leather);
            c.Panel({ { -4, -5.2f, 30 }, { 4, -5.2f, 30 }, { 4, -5.2f, 31.4f }, { -4, -5.2f, 31.4f } }, Item::Iron);
            c.Block({ 2, -3, 35 }, { 3.4f, 0.3f, 2.2f }, Strip::Plaster, 0.3f); // a letter looks out
            return Piece("PostBox", c);
        }
    }

    // The dishes for a tray, with the origin at the tray's foot: loaves and mugs start at 1.5,
    // just above the 1.4 where SupperTray ends.
    NiPointer<NiAVObject> MakeFeast()
    {
        Carpenter c;
        c.grain = 0.2f;
        // Laid from both ends like the chest's lid, the second tube 0.1 thinner at either end.
        c.Tube({ -5, 0, 5 }, { 5, 0, 5 }, 4.2f, 3.4f, Strip::Crust, 12, true); // the roast
        c.Tube({ 5, 0, 5 }, { -5, 0, 5 }, 3.3f, 4.1f, Strip::Crust, 12, true);
        c.Beam({ 5, 0, 5 }, { 10, 0, 7 }, 1, Strip::Plaster);
        for (const float side : { -1.0f, 1.0f })
        {
            c.Tube({ side * 7, 9, 1.5f }, { side * 7, 9, 5 }, 2.6f, 1.8f, Strip::Crust, 10, true); // loaves
            c.Tube({ side * 8, -8, 1.5f }, { side * 8, -8, 7 }, 1.6f, 2, Strip::Stone, 10, true);  // mugs
        }
        return c.Finish("Dish");
    }

    void AddHouseThings(std::vector<DemoModel>& models)
    {
        // A model is listed under the name of its root node, so the names given to House and Piece
        // must differ from each other. Home takes the first two rooms, Manor all three.
        for (const auto& model : { House("Home", std::span(kRooms).first(2)), House("Manor", kRooms), Bed(), Chair(),
                 Settle(), Table(), Chest(), Bookcase(), Lantern(), Vase(), PottedPlant(), Painting(), Rug(), PostBox(),
                 Tray(), HerbBed() })
            models.push_back({ std::string(model->GetName().View()), "village.dds", model });
    }

    // --- Wallpaper and tiles ---

    static NiColorA Boards(float u, float v)
    {
        // Eight rows with two boards to a row, each row shifted by its own hash. `% 2` makes the
        // picture join at its sides: `along` 0.3 at the left is 2.3 at the right, and both are
        // board 0.
        const float rows = v * 8, row = std::floor(rows), along = u * 2 + Hash(int(row), 1, 61);
        const int board = int(std::floor(along)) % 2;
        const float x = along - std::floor(along), y = rows - row;
        const float grain = Fractal({ u * 8, v * 60, 3 }, 3, 8), tone = Hash(board, int(row), 62);
        // Distance to the nearest seam. A board is four times as long as it is high, so x counts
        // four times as much as y and the seams get the same width both ways.
        const float edge = std::min(std::min(x, 1 - x) * 24, std::min(y, 1 - y) * 6);
        return Lerp(Rgb(0x5C3D24), Rgb(0x8A6239), tone * 0.5f + grain * 0.5f) * (0.55f + 0.45f * Clamp01(edge * 3));
    }

    static NiColorA BarePlaster(float u, float v)
    {
        // The last number equals the steps across the picture, so the noise meets itself where the
        // picture repeats.
        return Lerp(Rgb(0xA8997A), Rgb(0xBFB193), Fractal({ u * 6, v * 6, 5 }, 4, 6));
    }

    static NiColorA LeafColor(float u, float v)
    {
        return Lerp(Rgb(0x2E5A24), Rgb(0x7FA84A), Fractal({ u * 8, v * 8, 9 }, 3, 8));
    }

    // Stripes with a sprig between them.
    template <uint32_t ground, uint32_t figure>
    static NiColorA Paper(float u, float v)
    {
        // Largest at the borders of the six columns, so the stripes run there, and the sprig has
        // the middle of the column.
        const float stripe = std::abs(std::fmod(u * 6, 1.f) - 0.5f);
        // Each second column is shifted by half a cell. Six is even, so the shift still fits where
        // the picture repeats.
        const float x = std::fmod(u * 6, 1.f) - 0.5f, y = std::fmod(v * 6 + (int(u * 6) % 2) * 0.5f, 1.f) - 0.5f;
        // Below zero inside the sprig: its edge swings between 0.06 and 0.16 from the middle, five
        // times round, which gives five petals.
        const float petal = std::hypot(x, y) - 0.11f - 0.05f * std::cos(5 * std::atan2(y, x));
        NiColor color = Lerp(Rgb(ground), Rgb(figure), stripe > 0.46f ? 0.55f : 0);
        color = Lerp(color, Rgb(figure), Smooth(0.02f, -0.02f, petal));
        // Set after the stripes and sprigs, so that the borders at the top and the foot cover
        // them.
        color = v > 0.965f || v < 0.035f ? Rgb(figure) * 0.7f : color;
        return color * (0.94f + 0.08f * Fractal({ u * 20, v * 20, 4 }, 2, 20));
    }

    // The colours are template arguments, as in Paper, because the table in PaintCovers holds
    // plain functions that take u and v alone.
    template <uint32_t dark, uint32_t light>
    static NiColorA Checks(float u, float v)
    {
        const float x = u * 4, y = v * 4;
        // An odd sum is dark: x = 1.5, y = 2.2 gives 1 + 2 = 3. Four tiles each way is even, so
        // light still meets dark where the picture repeats.
        const bool isDark = (int(x) + int(y)) % 2;
        const float edge = std::min({ x - std::floor(x), std::ceil(x) - x, y - std::floor(y), std::ceil(y) - y });
        // Dark and light tiles read different layers of the noise, so that its clouds do not run
        // on from one tile into the next.
        const float cloud = Fractal({ u * 12, v * 12, isDark ? 1.f : 7.f }, 3, 12);
        // The joint is darkened to 0.6 at the tile's edge and is gone 0.04 of a tile further in.
        return Rgb(isDark ? dark : light) * (0.82f + 0.3f * cloud) * (0.6f + 0.4f * Smooth(0, 0.04f, edge));
    }

    std::vector<DemoTexture> PaintCovers(int32_t size)
    {
        // Covered asks for these pictures by file name, so a name changed here must be changed
        // there too.
        static const struct
        {
            const char* file;
            NiColorA (*color)(float, float);
        } covers[] = { { "Parquet.dds", Boards }, { "Plaster.dds", BarePlaster }, { "Leaf.dds", LeafColor },
            { "PaperBlue.dds", Paper<0x9DB4C8, 0x3F5F86> }, { "PaperRose.dds", Paper<0xE2C6BC, 0x9A4650> },
            { "PaperGreen.dds", Paper<0xC6CFA4, 0x55713F> }, { "TileRed.dds", Checks<0x8A3E2C, 0xD8B98C> },
            { "TileBlue.dds", Checks<0x35506E, 0xDADFE2> } };
        std::vector<DemoTexture> painted;
        for (const auto& cover : covers)
        {
            platform::Image picture(size, size);
            Fill(picture, { 0, 0, kPicture, kPicture }, cover.color);
            painted.push_back({ cover.file, std::move(picture) });
        }
        return painted;
    }
}
