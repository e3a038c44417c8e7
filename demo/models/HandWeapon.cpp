/*
 * Builds what a figure holds out of four-sided bars, paints the small picture that colours them,
 * and works out how each thing lies in the hand or on the back. A table reached through KindOf
 * pairs a weapon with the function that adds its bars and with its angles, so the mesh and both
 * placings read the same row. The bars gather in a Surface, which Finish turns into a named mesh
 * with its texture. Texture coordinates do no more than pick a colour's cell, so Matter, kColors
 * and the painted picture must keep one order.
 */
#include "demo/models/HandWeapon.h"

#include "core/Utf.h"
#include "demo/models/Solid.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <cmath>

namespace demo
{
    namespace
    {
        constexpr int32_t kCell = 4; // pixels of a colour in the picture
        enum Matter
        {
            Steel,
            Gold,
            Leather,
            Wood,
            Cord,
            Crystal,
            kMatters,
        };
        constexpr Color kColors[kMatters] = { 0xFFD5DCE2, 0xFFC79A45, 0xFF4A2D1B, 0xFF7A5532, 0xFFE8E0CC, 0xFF6FD0F2 };

        // A bar of four sides between two rhombs.
        struct End
        {
            NiPoint3 place;
            // Half sizes, from `place` to a corner: `wide` is measured along z and `thick` along
            // x.
            float wide, thick;
        };
        // Adds four separate quads, 16 points and 24 indices, and leaves both ends open. Indices
        // have 16 bits, so one Surface has room for 65536 points.
        void AddBar(Surface& weapon, Matter matter, const End& from, const End& to)
        {
            // The middle of the matter's cell: Gold is (1 + 0.5) / 6 = 0.25, which is pixel 6 of
            // 24, inside its cell of 4 to 7.
            const NiPoint2 color{ (float(matter) + 0.5f) / float(kMatters), 0.5f };
            const auto corner = [](const End& end, int32_t index)
            {
                // Quarter turns: corner 0 lies at +z, 1 at +x, 2 at -z, 3 at -x, and 4 comes round
                // to 0 again, so `side + 1` needs no wrapping.
                const float angle = float(index) * 1.5707963f;
                return end.place + NiPoint3{ std::sin(angle) * end.thick, 0, std::cos(angle) * end.wide };
            };
            for (int32_t side = 0; side < 4; side++)
            {
                const auto first = uint16_t(weapon.places.size());
                const NiPoint3 quad[] = { corner(from, side), corner(to, side), corner(to, side + 1),
                    corner(from, side + 1) };
                const NiPoint3 normal = (quad[2] - quad[0]).Cross(quad[3] - quad[1]).Unit();
                // The middle of the quad's edge at `from`, seen from the bar's axis, tells which
                // way is out. A bar may run either way along y, but `from` needs some size, or the
                // product is zero and tells nothing.
                const bool turned = normal.Dot((quad[0] + quad[3]) * 0.5f - from.place) < 0;
                for (const NiPoint3& place : quad)
                {
                    weapon.places.push_back(place);
                    weapon.normals.push_back(turned ? -normal : normal);
                    weapon.texture.push_back(color);
                }
                // A turned quad takes its corners backwards, 3 2 1 and 3 1 0, so that the winding
                // agrees with the turned normal.
                for (const int32_t i : { 0, 1, 2, 0, 2, 3 })
                    weapon.indices.push_back(uint16_t(first + (turned ? 3 - i : i)));
            }
        }

        // The hand closes round the origin, between 2.6 and -2.2. The guard and the blade are wide
        // along z and thin along x, which is what lets OnBack lay the sword flat.
        void AddSword(Surface& weapon)
        {
            AddBar(weapon, Leather, { { 0, 2.6f, 0 }, 0.55f, 0.55f }, { { 0, -2.2f, 0 }, 0.5f, 0.5f });
            AddBar(weapon, Gold, { { 0, 3.4f, 0 }, 0.8f, 0.8f }, { { 0, 2.6f, 0 }, 0.7f, 0.7f });
            AddBar(weapon, Gold, { { 0, -2.2f, 0 }, 3.1f, 0.6f }, { { 0, -3, 0 }, 3.1f, 0.6f });
            AddBar(weapon, Steel, { { 0, -3, 0 }, 1.25f, 0.28f }, { { 0, -25, 0 }, 1, 0.22f });
            AddBar(weapon, Steel, { { 0, -25, 0 }, 1, 0.24f }, { { 0, -29, 0 }, 0.02f, 0.01f });
        }

        void AddSpear(Surface& weapon)
        {
            AddBar(weapon, Wood, { { 0, 36, 0 }, 0.55f, 0.55f }, { { 0, -44, 0 }, 0.5f, 0.5f });
            AddBar(weapon, Steel, { { 0, -44, 0 }, 0.9f, 0.7f }, { { 0, -46, 0 }, 1.9f, 1.5f });
            AddBar(weapon, Steel, { { 0, -46, 0 }, 1.9f, 0.4f }, { { 0, -54, 0 }, 0.02f, 0.01f });
        }

        // Two bent limbs that point back to the archer, and the string between them.
        void AddBow(Surface& weapon)
        {
            constexpr int32_t steps = 6;
            constexpr float half = 22, bend = 7;
            // `share` runs from -1 to 1 along y, and its square bends both limbs towards +z: the
            // tips lie at (0, ±22, 7), the grip at the origin.
            const auto limbAt = [](float share) { return NiPoint3{ 0, share * half, bend * share * share }; };
            const auto thickness = [](float share) { return 0.75f - 0.45f * std::abs(share); };
            for (int32_t i = -steps; i < steps; i++)
            {
                // The cast comes before the division, as whole numbers would give 0 for nearly
                // each step. The two pieces that meet at 0 are the leather grip, 22 / 6 or about
                // 3.7 to either side.
                const float from = float(i) / steps, to = float(i + 1) / steps;
                AddBar(weapon, i == -1 || i == 0 ? Leather : Wood, { limbAt(from), 0.5f, thickness(from) },
                    { limbAt(to), 0.5f, thickness(to) });
            }
            AddBar(weapon, Cord, { limbAt(1), 0.2f, 0.2f }, { limbAt(-1), 0.2f, 0.2f });
        }

        void AddStaff(Surface& weapon)
        {
            AddBar(weapon, Wood, { { 0, 30, 0 }, 0.6f, 0.6f }, { { 0, -26, 0 }, 0.75f, 0.75f });
            AddBar(weapon, Gold, { { 0, -26, 0 }, 1.2f, 1.2f }, { { 0, -28, 0 }, 2.2f, 2.2f });
            AddBar(weapon, Crystal, { { 0, -28, 0 }, 1, 1 }, { { 0, -31, 0 }, 2, 2 });
            AddBar(weapon, Crystal, { { 0, -31, 0 }, 2, 2 }, { { 0, -36, 0 }, 0.05f, 0.05f });
        }

        void AddRod(Surface& weapon)
        {
            AddBar(weapon, Leather, { { 0, 9, 0 }, 0.7f, 0.7f }, { { 0, -5, 0 }, 0.6f, 0.6f });
            AddBar(weapon, Wood, { { 0, -5, 0 }, 0.45f, 0.45f }, { { 0, -45, 1 }, 0.3f, 0.3f });
            // MakeFishingLine starts at this same end point, so move both together.
            AddBar(weapon, Wood, { { 0, -45, 1 }, 0.3f, 0.3f }, { { 0, -76, -3 }, 0.12f, 0.12f });
        }

        void AddMusket(Surface& weapon)
        {
            AddBar(weapon, Wood, { { 0, 16, -2.4f }, 2.2f, 0.9f }, { { 0, 6, -0.6f }, 1, 0.8f });
            AddBar(weapon, Wood, { { 0, 6, -0.6f }, 1, 0.8f }, { { 0, -20, -0.6f }, 0.7f, 0.7f });
            AddBar(weapon, Steel, { { 0, 5, 0.5f }, 0.7f, 0.7f }, { { 0, -32, 0.5f }, 0.5f, 0.5f });
            AddBar(weapon, Gold, { { 0, 5, 1.2f }, 1.1f, 0.5f }, { { 0, 2, 0.8f }, 0.7f, 0.4f });
            AddBar(weapon, Gold, { { 0, 4, -1.4f }, 0.3f, 0.3f }, { { 0, 2, -2.8f }, 0.3f, 0.3f });
        }
    }

    // Six cells side by side, 24 by 4 pixels: x = 9 gives 9 / 4 = 2, Leather. A cell is wider than
    // one pixel so that blending around its middle stays within one colour.
    platform::Image PaintWeaponColors()
    {
        platform::Image picture(kCell * kMatters, kCell);
        for (int32_t x = 0; x < picture.width; x++)
            for (int32_t y = 0; y < picture.height; y++)
                picture.Set(x, y, kColors[x / kCell]);
        return picture;
    }

    static NiPointer<NiMesh> Finish(const Surface& surface, const char* name)
    {
        const NiPointer<NiMesh> mesh = surface.ToMesh();
        mesh->SetName(name);
        mesh->ApplyMaterial("qvr_char_default");
        const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
        // The mesh keeps the file's name and not the pixels, so the picture from PaintWeaponColors
        // has to be saved under that name.
        texture->SetFilename(ToUtf16(kWeaponTexture));
        mesh->AttachProperty(new NiTexturingProperty(texture));
        return mesh;
    }

    // The numbers are in the rod's own space and no transform is set here, so the line meets the
    // rod's point only when it is given the rod's transform.
    NiPointer<NiMesh> MakeFishingLine()
    {
        Surface line;
        AddBar(line, Cord, { { 0, -76, -3 }, 0.08f, 0.08f }, { { 0, -28, -72 }, 0.08f, 0.08f });
        AddBar(line, Gold, { { 0, -28, -72 }, 0.9f, 0.9f }, { { 0, -27, -74 }, 0.5f, 0.5f }); // what floats
        return Finish(line, "Line");
    }

    // A globe of 8 by 12 quads. They share no points, because neighbours can differ in colour.
    NiPointer<NiMesh> MakeBall()
    {
        constexpr int32_t rows = 8, columns = 12;
        constexpr float radius = 4.4f, pi = 3.14159265f;
        Surface ball;
        const auto at = [](int32_t row, int32_t column)
        {
            const float high = pi * float(row) / rows, round = 2 * pi * float(column) / columns;
            return NiPoint3{ std::sin(high) * std::cos(round), std::sin(high) * std::sin(round), std::cos(high) };
        };
        for (int32_t row = 0; row < rows; row++)
            for (int32_t column = 0; column < columns; column++)
            {
                const auto first = uint16_t(ball.places.size());
                // Odd rows get a patch at each third column, shifted from row to row: row 1 at
                // columns 1, 4, 7 and 10, row 3 at 0, 3, 6 and 9.
                const Matter matter = row % 2 && column % 3 == row % 3 ? Leather : Cord; // its patches
                for (const NiPoint3& corner :
                    { at(row, column), at(row + 1, column), at(row + 1, column + 1), at(row, column + 1) })
                {
                    ball.places.push_back(corner * radius);
                    // The corner is still a unit vector here, so it serves as the normal and the
                    // quads look round across their edges.
                    ball.normals.push_back(corner);
                    ball.texture.push_back({ (float(matter) + 0.5f) / float(kMatters), 0.5f });
                }
                // The corners already run counter-clockwise as seen from outside, so nothing is
                // turned as in AddBar. At the poles two corners fall together and one of the two
                // triangles has no area.
                for (const int32_t i : { 0, 1, 2, 0, 2, 3 })
                    ball.indices.push_back(uint16_t(first + i));
            }
        return Finish(ball, "Ball");
    }

    namespace
    {
        struct Kind
        {
            void (*add)(Surface& weapon);
            float tilt;                     // in the hand: radians, from lying forwards
            float lean = 0;                 // to the side: an arm that hangs down has turned the hand
            NiPoint3 grip = {}, point = {}; // on the back, and where the point shows there
        };
        // The enum's value is the row's index, so the seven rows must follow its order. The first
        // and the last give no `point`, and so have no direction for OnBack to use.
        const Kind& KindOf(FigureLook::Weapon weapon)
        {
            constexpr float behind = 6.4f;
            static const Kind kinds[] = { { AddSword, 0.95f },
                { AddSword, 0.95f, 0, { -7, behind, 60 }, { 0.6f, 0, -0.8f } },
                { AddSpear, -0.7f, 0.4f, { 1, behind, 45 }, { -0.36f, 0, 0.93f } },
                { AddBow, -1.35f, 0.55f, { 0, behind, 49 }, { -0.5f, 0, 0.87f } },
                { AddStaff, -0.9f, 0.4f, { 1, behind, 45 }, { -0.4f, 0, 0.92f } },
                { AddMusket, 0.9f, 0, { 4, behind, 46 }, { -0.5f, 0, 0.87f } }, { AddRod, 1.4f, 0.45f } };
            return kinds[weapon];
        }
    }

    NiPointer<NiMesh> MakeWeapon(FigureLook::Weapon weapon)
    {
        Surface surface;
        KindOf(weapon).add(surface);
        return Finish(surface, "Weapon");
    }

    NiTransform InHand(FigureLook::Weapon weapon)
    {
        const Kind& kind = KindOf(weapon);
        // The right-hand matrix acts first: the weapon is tilted about x, then leaned about y,
        // then moved from the origin into the hand.
        return { NiMatrix3::RotationY(kind.lean) * NiMatrix3::RotationX(kind.tilt), { -1.6f, -1, -2.2f }, 1 };
    }

    NiTransform OnBack(FigureLook::Weapon weapon) // flat
    {
        const Kind& kind = KindOf(weapon);
        const NiPoint3 away{ 0, 1, 0 }, along = -kind.point.Unit();
        // The columns say where the weapon's own axes go: its thin x away from the back, its y
        // against `point`, since the tip lies at -y. The sword's tip at y = -29 lands at (-7 +
        // 17.4, 6.4, 60 - 23.2). This stays a rotation as long as `point` has no y.
        return { NiMatrix3::FromColumns(away, along, away.Cross(along)), kind.grip, 1 };
    }

    NiPointer<NiMesh> MakeHandWeapon(FigureLook::Weapon weapon)
    {
        const NiPointer<NiMesh> mesh = MakeWeapon(weapon);
        mesh->SetLocal(InHand(weapon));
        return mesh;
    }

    NiPointer<NiNode> MakeBladeMarks(FigureLook::Weapon weapon)
    {
        using L = FigureLook;
        // From where to where along y the marks lie, in the weapon's own space. The far ends are
        // the tips in AddSword, AddSpear and AddStaff; equal ends stand for a weapon without
        // marks.
        const auto [from, to] = weapon == L::Sword   ? std::pair(-6.f, -29.f)
                                : weapon == L::Spear ? std::pair(-36.f, -54.f)
                                : weapon == L::Staff ? std::pair(-22.f, -36.f)
                                                     : std::pair(0.f, 0.f);
        if (from == to)
            return nullptr;
        constexpr int32_t kMarks = 4;
        const NiPointer<NiNode> marks = new NiNode;
        marks->SetName("TRAILS");
        // The same transform as the held weapon, so the marks stay on its blade.
        marks->SetLocal(InHand(weapon));
        for (int32_t i = 0; i < kMarks; i++)
        {
            const NiPointer<NiNode> mark = new NiNode;
            mark->SetName("TRAIL");
            // Dividing by one less than the count puts the first and last mark on the ends: -6,
            // -13.7, -21.3 and -29 for a sword.
            mark->SetTranslate(0, from + (to - from) * float(i) / (kMarks - 1), 0);
            marks->AttachChild(mark);
        }
        return marks;
    }
}
