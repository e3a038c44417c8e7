#include "demo/models/DemoModels.h"
#include "demo/models/GroundPaint.h"
#include "demo/models/Solid.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStencilProperty.h"

namespace demo
{
    namespace
    {
        constexpr float kTurn = 6.2831853f;

        // --- Pictures: bark in two strips, then bunches of leaves, then whole trees ---

        enum class Bunch
        {
            Oak,
            Birch,
            Pine,
            Bush,
            Grass,
            Flowers,
            Fern,
            Reed,
        };
        Rect AreaOf(Bunch bunch)
        {
            const int i = int(bunch), left = i % 4 * 256, top = 256 + i / 4 * 256;
            return { left, top, left + 256, top + 256 };
        }

        NiColorA OakBark(float u, float v)
        {
            // Long ridges that split and meet.
            const float ridges = std::abs(Fractal({ u * 40, v * 2.5f, 3 }, 3, 40) - 0.5f) * 2;
            const float cracks = Smooth(0.05f, 0.4f, ridges);
            return Lerp(Rgb(0x3F3024), Rgb(0x8C7357), cracks * 0.8f + Fractal({ u * 64, v * 12, 8 }, 2, 64) * 0.3f);
        }

        NiColorA BirchBark(float u, float v)
        {
            const NiColor bark = Lerp(Rgb(0xCFC8BA), Rgb(0xF2EEE4), Fractal({ u * 16, v * 6, 3 }, 3, 16));
            const float marks = Smooth(0.68f, 0.74f, Noise({ u * 10, v * 16, 5 }, 10));
            return Lerp(bark, Rgb(0x35302B), marks * 0.9f);
        }

        struct Leaf
        {
            NiPoint2 foot, along; // with its length
            float width;
            NiColor color;
        };

        // Leaves over leaves; what is free keeps their colour, so that nothing dark shows round them from afar.
        Painter LeafPainter(std::vector<Leaf> leaves, const NiColor& ground)
        {
            return [leaves = std::move(leaves), ground](float u, float v)
            {
                NiColorA color(ground, 0);
                for (const Leaf& leaf : leaves)
                {
                    const NiPoint2 from = { u - leaf.foot.x, v - leaf.foot.y };
                    const float length = leaf.along.Length();
                    const NiPoint2 way = leaf.along * (1 / length);
                    const float t = (from.x * way.x + from.y * way.y) / length, side = from.x * way.y - from.y * way.x;
                    if (t < 0 || t > 1)
                        continue;
                    const float half = leaf.width * std::sin(std::pow(t, 0.8f) * 3.1415927f);
                    if (std::abs(side) > half)
                        continue;
                    const float rib = std::abs(side) < 0.0025f ? 1.25f : 1, shade = side > 0 ? 1.08f : 0.9f;
                    color = NiColorA(leaf.color * (shade * rib * (0.72f + t * 0.4f)), 1);
                }
                return color;
            };
        }

        std::vector<Leaf> Scatter(
            int count, float length, float width, const NiColor& dark, const NiColor& light, int seed)
        {
            std::vector<Leaf> leaves;
            for (int i = 0; i < count; i++)
            {
                // From the edge inwards, the last ones on top and lighter.
                const float depth = float(i) / float(count), round = Hash(i, seed) * kTurn,
                            out = std::sqrt(1 - depth) * 0.36f * (0.6f + 0.4f * Hash(i, seed, 2));
                const float turn = round + (Hash(i, seed, 3) - 0.5f) * 1.4f,
                            size = length * (0.75f + Hash(i, seed, 4) * 0.5f);
                const NiPoint2 along = { std::cos(turn) * size, std::sin(turn) * size };
                leaves.push_back({ NiPoint2{ 0.5f + std::cos(round) * out, 0.5f + std::sin(round) * out } -
                                       along * (depth * depth * 0.6f),
                    along, width * size / length,
                    Lerp(dark, light, Clamp01(depth * 0.75f + Hash(i, seed, 5) * 0.35f)) });
            }
            return leaves;
        }

        // Blades that grow from the lower edge.
        std::vector<Leaf> Blades(
            int count, float tallest, float width, const NiColor& dark, const NiColor& light, int seed)
        {
            std::vector<Leaf> leaves;
            for (int i = 0; i < count; i++)
            {
                const float foot = 0.25f + Hash(i, seed) * 0.5f,
                            lean = (foot - 0.5f) * 0.9f + (Hash(i, seed, 2) - 0.5f) * 0.35f,
                            tall = tallest * (0.5f + Hash(i, seed, 3) * 0.5f);
                leaves.push_back(
                    { { foot, 1.02f }, { lean * tall, -tall }, width, Lerp(dark, light, Hash(i, seed, 4)) });
            }
            return leaves;
        }

        platform::Image PaintPlants(int32_t size)
        {
            platform::Image picture(size, size);
            Fill(picture, { 0, 0, kPicture, 160 }, OakBark);
            Fill(picture, { 0, 160, kPicture, 256 }, BirchBark);
            const auto paint = [&](Bunch bunch, std::vector<Leaf> leaves, uint32_t ground)
            { Fill(picture, AreaOf(bunch), LeafPainter(std::move(leaves), Rgb(ground))); };
            paint(Bunch::Oak, Scatter(150, 0.15f, 0.032f, Rgb(0x2C4A1E), Rgb(0x86A844), 1), 0x55752F);
            paint(Bunch::Birch, Scatter(170, 0.1f, 0.026f, Rgb(0x4F6E25), Rgb(0xBFC65A), 2), 0x8A9A40);
            paint(Bunch::Bush, Scatter(190, 0.1f, 0.024f, Rgb(0x1F3D22), Rgb(0x5D8C47), 4), 0x3E6434);
            std::vector<Leaf> needles;
            for (int i = 0; i < 420; i++)
            {
                // A twig across the picture, needles to both sides, shorter towards its end.
                const float t = Hash(i, 7), side = i % 2 ? 1.0f : -1.0f,
                            length = 0.2f * (1.1f - t * 0.75f) * (0.7f + Hash(i, 8) * 0.4f);
                needles.push_back({ { 0.02f + t * 0.86f, 0.5f + (Hash(i, 9) - 0.5f) * 0.04f },
                    { length * 0.9f, side * length * 1.5f }, 0.009f, Lerp(Rgb(0x1D3B2A), Rgb(0x5F8A55), Hash(i, 10)) });
            }
            needles.push_back({ { 0, 0.5f }, { 0.95f, 0 }, 0.014f, Rgb(0x5A4530) });
            paint(Bunch::Pine, needles, 0x3A5F40);
            paint(Bunch::Grass, Blades(70, 0.95f, 0.012f, Rgb(0x4B6B2B), Rgb(0x9DB654), 11), 0x6F8E3E);
            paint(Bunch::Reed, Blades(44, 1.0f, 0.014f, Rgb(0x6A7A35), Rgb(0xC0BE6C), 12), 0x94994F);
            std::vector<Leaf> flowers = Blades(46, 0.7f, 0.01f, Rgb(0x4B6B2B), Rgb(0x8CAB4C), 13);
            for (int i = 0; i < 9; i++)
            {
                const NiPoint2 head = { 0.2f + Hash(i, 20) * 0.6f, 0.12f + Hash(i, 21) * 0.4f };
                flowers.push_back({ { head.x, 1 }, { 0.0001f, head.y - 1 }, 0.005f, Rgb(0x5F7E35) });
                const NiColor petals = i % 3 == 0 ? Rgb(0xF2EBDC) : i % 3 == 1 ? Rgb(0xE5B93C) : Rgb(0xA974C0);
                for (int petal = 0; petal < 6; petal++)
                {
                    const float angle = float(petal) * kTurn / 6 + Hash(i, 22);
                    flowers.push_back({ head, { std::cos(angle) * 0.062f, std::sin(angle) * 0.062f }, 0.02f, petals });
                }
                flowers.push_back({ { head.x - 0.016f, head.y }, { 0.032f, 0 }, 0.014f, Rgb(0xC98A25) });
            }
            paint(Bunch::Flowers, flowers, 0x7C9440);
            std::vector<Leaf> fern;
            for (int frond = 0; frond < 7; frond++)
                for (int i = 0; i < 60; i++)
                {
                    const float t = float(i / 2) / 30, lean = (float(frond) - 3) * 0.17f;
                    const NiPoint2 place = { 0.5f + lean * t * 1.6f, 1 - t * (0.85f - std::abs(lean) * 0.6f) };
                    fern.push_back({ place, { (i % 2 ? 0.13f : -0.13f) * (1.12f - t), -0.045f }, 0.013f,
                        Lerp(Rgb(0x2F5A2B), Rgb(0x86AE55), Hash(frond, i)) });
                }
            paint(Bunch::Fern, fern, 0x4F7B3C);
            return picture;
        }

        // --- Trees ---

        class Gardener
        {
        public:
            // Below 1: fewer and larger cards, for a look from afar.
            explicit Gardener(float detail = 1) : detail(detail) {}

            void Trunk(const std::vector<NiPoint3>& path, float radius, float endRadius, bool isBirch)
            {
                const int sides = detail < 1 ? 4 : 7;
                const float top = (isBirch ? 162.0f : 2.0f) / kPicture, bottom = (isBirch ? 254.0f : 158.0f) / kPicture;
                for (size_t ring = 0; ring < path.size(); ring++)
                {
                    const float share = float(ring) / float(path.size() - 1), r = radius + (endRadius - radius) * share;
                    const NiPoint3 along =
                        (path[std::min(ring + 1, path.size() - 1)] - path[ring ? ring - 1 : 0]).Unit();
                    const NiPoint3 side = NiPoint3{ 0.3f, 1, 0 }.Cross(along).Unit(), up = along.Cross(side);
                    for (int i = 0; i <= sides; i++)
                    {
                        const float angle = float(i) * kTurn / sides;
                        const NiPoint3 out = side * std::cos(angle) + up * std::sin(angle);
                        // Roots spread a little.
                        const float flare = ring == 0 && radius > 3 ? 1.45f + 0.35f * std::sin(angle * 3 + radius) : 1;
                        wood.places.push_back(path[ring] + out * (r * flare));
                        wood.normals.push_back(out);
                        wood.texture.push_back({ float(i) / sides * 0.5f, ring % 2 ? top : bottom });
                    }
                    if (!ring)
                        continue;
                    const int above = int(wood.places.size()) - sides - 1, below = above - sides - 1;
                    for (int i = 0; i < sides; i++)
                        for (const int index :
                            { below + i, below + i + 1, above + i + 1, below + i, above + i + 1, above + i })
                            wood.indices.push_back(uint16_t(index));
                }
            }

            // A card with a bunch of leaves; its light comes from the given normal, whatever way it faces.
            void Card(
                const NiPoint3& center, const NiPoint3& right, const NiPoint3& up, Bunch bunch, const NiPoint3& normal)
            {
                Card(center, right, up, AreaOf(bunch), normal);
            }
            void Card(const NiPoint3& center, const NiPoint3& right, const NiPoint3& up, const Rect& area,
                const NiPoint3& normal)
            {
                const float left = float(area.left + 1) / kPicture, far = float(area.right - 1) / kPicture,
                            top = float(area.top + 1) / kPicture, bottom = float(area.bottom - 1) / kPicture;
                const uint16_t first = uint16_t(leaves.places.size());
                const NiPoint3 places[4] = { center - right - up, center + right - up, center + right + up,
                    center - right + up };
                const NiPoint2 texture[4] = { { left, bottom }, { far, bottom }, { far, top }, { left, top } };
                for (int i = 0; i < 4; i++)
                {
                    leaves.places.push_back(places[i]);
                    leaves.normals.push_back((normal + (places[i] - center).Unit() * 0.35f).Unit());
                    leaves.texture.push_back(texture[i]);
                }
                for (const int i : { 0, 1, 2, 0, 2, 3 })
                    leaves.indices.push_back(uint16_t(first + i));
            }

            // Cards all over a ball of leaves. The crown's middle gives the broad light and shade.
            void Ball(const NiPoint3& center, float radius, const NiPoint3& crown, Bunch bunch, int cards, int seed)
            {
                cards = int(float(cards) * detail);
                for (int i = 0; i < cards; i++)
                {
                    const float z = 1 - (float(i) + 0.5f) * 2 / float(cards),
                                round = float(i) * 2.399963f + float(seed), flat = std::sqrt(1 - z * z);
                    const NiPoint3 out = { flat * std::cos(round), flat * std::sin(round), z };
                    const NiPoint3 place = center + NiPoint3{ out.x, out.y, out.z * 0.8f } * (radius * 0.62f);
                    const NiPoint3 facing =
                        (out +
                            NiPoint3{ Hash(i, seed) - 0.5f, Hash(i, seed, 1) - 0.5f, Hash(i, seed, 2) - 0.3f } * 0.9f)
                            .Unit();
                    const NiPoint3 side = facing.Cross({ Hash(i, seed, 3) - 0.5f, Hash(i, seed, 4) - 0.5f, 1 }).Unit(),
                                   up = side.Cross(facing);
                    const float size = radius * (0.62f + Hash(i, seed, 5) * 0.2f) / std::pow(detail, 0.35f);
                    Card(place, side * size, up * size, bunch,
                        (out * 0.6f + (place - crown).Unit() * 0.7f + NiPoint3{ 0, 0, 0.25f }).Unit());
                }
            }

            const Surface& GetWood() const { return wood; }
            const Surface& GetLeaves() const { return leaves; }

            NiPointer<NiAVObject> Finish(const char* name) const
            {
                const NiPointer<NiNode> root = new NiNode;
                root->SetName(name);
                if (!wood.places.empty())
                {
                    const NiPointer<NiMesh> mesh = wood.ToMesh();
                    mesh->SetName("Wood");
                    root->AttachChild(mesh);
                }
                if (!leaves.places.empty())
                {
                    const NiPointer<NiMesh> mesh = leaves.ToMesh();
                    mesh->SetName("Leaves");
                    const NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
                    alpha->SetTesting(true);
                    alpha->SetTestReference(100);
                    mesh->AttachProperty(alpha);
                    const NiPointer<NiStencilProperty> faces = new NiStencilProperty;
                    faces->SetDrawMode(NiStencilProperty::DrawMode::Both);
                    mesh->AttachProperty(faces);
                    root->AttachChild(mesh);
                }
                return root;
            }

        private:
            const float detail;
            Surface wood, leaves;
        };

        Gardener BroadTree(Bunch bunch, float height, float spread, float radius, int seed, float detail)
        {
            Gardener gardener(detail);
            const bool isBirch = bunch == Bunch::Birch;
            const NiPoint3 crown = { Hash(seed, 1) * 12 - 6, Hash(seed, 2) * 12 - 6, height * 0.68f };
            std::vector<NiPoint3> trunk;
            for (int i = 0; i <= 4; i++)
            {
                const float t = float(i) / 4;
                trunk.push_back(
                    { crown.x * t * t + std::sin(t * 5 + float(seed)) * 3, crown.y * t * t, -5 + (crown.z + 5) * t });
            }
            gardener.Trunk(trunk, radius, radius * 0.5f, isBirch);
            const int balls = isBirch ? 12 : 11;
            for (int i = 0; i < balls; i++)
            {
                const float t = float(i) / float(balls - 1), round = float(i) * 2.399963f + float(seed),
                            out = spread * std::sqrt(Clamp01(1 - (t * 1.7f - 0.75f) * (t * 1.7f - 0.75f))) *
                                  (0.62f + Hash(i, seed) * 0.25f);
                const NiPoint3 center = crown + NiPoint3{ std::cos(round) * out, std::sin(round) * out,
                    (t - 0.42f) * height * (isBirch ? 0.55f : 0.5f) };
                gardener.Ball(center, spread * (isBirch ? 0.66f : 0.56f), crown, bunch, 15, seed * 31 + i);
                if (i % 2 == 0 && i < balls - 2)
                    gardener.Trunk({ trunk[2 + size_t(i) % 2], (trunk[3] + center) * 0.5f, center }, radius * 0.42f,
                        radius * 0.12f, isBirch);
            }
            return gardener;
        }

        Gardener Pine(float height, int seed, int tiers, float detail)
        {
            Gardener gardener(detail);
            gardener.Trunk(
                { { 0, 0, -5 }, { 1, 0, height * 0.35f }, { 0, 1, height * 0.7f }, { 0, 0, height } }, 8, 1, false);
            for (int tier = 0; tier < tiers; tier++)
            {
                const float t = float(tier) / float(tiers - 1), z = height * (0.16f + t * 0.8f),
                            length = height * 0.3f * (1.06f - t) + 8;
                const int branches = 9 - tier * 5 / tiers;
                for (int i = 0; i < branches; i++)
                {
                    const float round = (float(i) + Hash(tier, i, seed) * 0.5f) * kTurn / float(branches) + float(tier);
                    const NiPoint3 out = { std::cos(round), std::sin(round), -0.32f - 0.2f * (1 - t) },
                                   way = out.Unit(), side = way.Cross({ 0, 0, 1 }).Unit();
                    const NiPoint3 tilt = (side + NiPoint3{ 0, 0, Hash(tier, i) - 0.5f } * 0.6f).Unit();
                    gardener.Card(NiPoint3{ 0, 0, z } + way * (length * 0.5f), way * (length * 0.5f),
                        tilt * (length * 3.96f / float(tiers)), Bunch::Pine, (NiPoint3{ way.x, way.y, 0.65f }).Unit());
                }
            }
            return gardener;
        }

        struct Tree
        {
            std::string name;
            uint32_t color; // of its leaves, all in all
            Gardener (*grow)(float detail);
        };
        constexpr float kFarDetail = 0.35f;
        const std::vector<Tree>& Trees()
        {
            static const std::vector<Tree> trees = {
                { "Oak", 0x55752F, [](float detail) { return BroadTree(Bunch::Oak, 260, 84, 13, 3, detail); } },
                { "Birch", 0x8A9A40, [](float detail) { return BroadTree(Bunch::Birch, 270, 52, 7, 8, detail); } },
                { "Pine", 0x3A5F40, [](float detail) { return Pine(300, 2, detail < 1 ? 6 : 11, detail); } },
            };
            return trees;
        }

        // From far away a tree is a picture of itself, put up twice, crosswise.
        struct SideView
        {
            explicit SideView(const Gardener& tree)
            {
                for (const Surface* part : { &tree.GetWood(), &tree.GetLeaves() })
                    for (const NiPoint3& place : part->places)
                    {
                        half = std::max({ half, std::abs(place.x), std::abs(place.y) });
                        top = std::max(top, place.z);
                    }
            }
            float half = 0, top = 0; // it stands on the ground
        };
        Rect SideArea(int tree) { return { tree * 256, 768, tree * 256 + 256, kPicture }; }

        NiPointer<NiAVObject> FlatTree(const char* name, const SideView& view, const Rect& area)
        {
            Gardener gardener;
            const NiPoint3 up = { 0, 0, view.top / 2 };
            gardener.Card(up, { view.half, 0, 0 }, up, area, { 0, 0, 1 });
            gardener.Card(up, { 0, view.half, 0 }, up, area, { 0, 0, 1 });
            return gardener.Finish(name);
        }

        // What stands nearest to who looks along y, in the colours of the pictures that the tree wears.
        void PaintSide(platform::Image& plants, const Gardener& tree, const Rect& area, const NiColor& ground)
        {
            const SideView view(tree);
            const auto colorAt = [picture = plants](const NiPoint2& place)
            {
                const Color color =
                    picture.At(int32_t(place.x * float(picture.width)), int32_t(place.y * float(picture.height)));
                return NiColorA(Rgb(color & 0xFFFFFF), float(color >> 24) / 255);
            };
            const auto painter = [&](float u, float v)
            {
                const NiPoint2 at = { (u * 2 - 1) * view.half, (1 - v) * view.top };
                NiColorA seen(ground, 0);
                float nearest = 1e9f;
                for (const Surface* part : { &tree.GetWood(), &tree.GetLeaves() })
                    for (size_t i = 0; i + 2 < part->indices.size(); i += 3)
                    {
                        const uint16_t* corner = &part->indices[i];
                        const NiPoint3 &a = part->places[corner[0]], &b = part->places[corner[1]],
                                       &c = part->places[corner[2]];
                        const float area = (b.x - a.x) * (c.z - a.z) - (c.x - a.x) * (b.z - a.z);
                        if (std::abs(area) < 0.001f)
                            continue;
                        const float s = ((at.x - a.x) * (c.z - a.z) - (c.x - a.x) * (at.y - a.z)) / area,
                                    t = ((b.x - a.x) * (at.y - a.z) - (at.x - a.x) * (b.z - a.z)) / area;
                        const float depth = a.y + (b.y - a.y) * s + (c.y - a.y) * t;
                        if (s < 0 || t < 0 || s + t > 1 || depth >= nearest)
                            continue;
                        const auto mix = [&](const auto& values)
                        { return values[corner[0]] * (1 - s - t) + values[corner[1]] * s + values[corner[2]] * t; };
                        const NiColorA color = colorAt(mix(part->texture));
                        if (color.a < 0.4f)
                            continue;
                        const float light = 0.72f + 0.3f * mix(part->normals).Unit().Dot({ 0.2f, -0.5f, 0.84f });
                        seen = NiColorA(NiColor(color.r, color.g, color.b) * light, 1);
                        nearest = depth;
                    }
                return seen;
            };
            Fill(plants, area, painter);
        }

        NiPointer<NiAVObject> Bush(const char* name, int seed)
        {
            Gardener gardener;
            for (int i = 0; i < 4; i++)
            {
                const float round = float(i) * 1.9f + float(seed);
                gardener.Ball({ std::cos(round) * 13, std::sin(round) * 13, 14 + Hash(i, seed) * 8 }, 21, { 0, 0, 2 },
                    Bunch::Bush, 12, seed + i);
            }
            return gardener.Finish(name);
        }

        // Crossed cards that stand on the ground and take its light.
        NiPointer<NiAVObject> Tuft(const char* name, Bunch bunch, float half, float height, int seed)
        {
            Gardener gardener;
            for (int i = 0; i < 5; i++)
            {
                const float round = float(i) * kTurn / 5 + float(seed), away = half * 0.5f;
                const NiPoint3 side = { std::cos(round), std::sin(round), 0 };
                gardener.Card(NiPoint3{ -side.y * away, side.x * away, height / 2 - 1 }, side * half,
                    NiPoint3{ side.y * 0.2f, -side.x * 0.2f, 1 } * (height / 2), bunch, { 0, 0, 1 });
            }
            return gardener.Finish(name);
        }

        // --- Rocks ---

        constexpr int kRocks = 4;

        Solid Rock(int index)
        {
            static constexpr NiPoint3 kSizes[kRocks] = { { 26, 20, 15 }, { 46, 36, 38 }, { 15, 13, 58 },
                { 70, 30, 24 } };
            const NiPoint3 size = kSizes[index];
            const float smallest = std::min({ size.x, size.y, size.z });
            Solid rock;
            rock.distance = [=](const NiPoint3& place)
            {
                // Flat faces cut from a ball, with bumps.
                const NiPoint3 p = { place.x / size.x, place.y / size.y, (place.z - size.z * 0.42f) / size.z };
                float d = p.Length() - 1;
                for (int i = 0; i < 11; i++)
                {
                    const NiPoint3 face =
                        NiPoint3{ Hash(i, index, 1) - 0.5f, Hash(i, index, 2) - 0.5f, Hash(i, index, 3) - 0.38f }
                            .Unit();
                    d = Cut(d, 0.62f + Hash(i, index, 4) * 0.24f - p.Dot(face), 0.07f);
                }
                return (d + (Fractal(p * 2.6f + NiPoint3{ float(index) * 9, 0, 0 }, 4) - 0.5f) * 0.24f) * smallest *
                       0.8f;
            };
            rock.color = [=](const NiPoint3& place)
            {
                const NiColor stone = RockColor(place * 0.06f);
                const float moss =
                    Smooth(0.35f, 0.75f, rock.distance(place + NiPoint3{ 0, 0, smallest * 0.2f }) / (smallest * 0.2f)) *
                    Smooth(0.42f, 0.6f, Fractal(place * 0.09f, 3));
                return Lerp(stone, Rgb(0x66783A) * (0.8f + Noise(place * 0.8f) * 0.4f), moss * 0.75f);
            };
            rock.low = { -size.x * 1.4f, -size.y * 1.4f, -size.z * 0.3f };
            rock.high = { size.x * 1.4f, size.y * 1.4f, size.z * 1.8f };
            rock.cell = std::cbrt(size.x * size.y * size.z) * 0.19f;
            return rock;
        }

        Rect RockArea(int index)
        {
            return { index % 2 * 512, index / 2 * 512, index % 2 * 512 + 512, index / 2 * 512 + 512 };
        }

        platform::Image PaintRocks(int32_t size)
        {
            platform::Image picture(size, size);
            for (int i = 0; i < kRocks; i++)
            {
                Surface unused;
                BakeTexture(Rock(i), unused, picture, RockArea(i), 14);
            }
            return picture;
        }

        // --- Pieces of ground ---

        // A round piece whose height falls off to its edge; textures repeat every 110 units.
        NiPointer<NiMesh> Disc(
            const char* name, float radius, const std::function<float(float out, float round)>& height)
        {
            static constexpr int kRings = 8, kSides = 28;
            Surface ground;
            const auto at = [&](float out, float round)
            {
                const float r = out * radius;
                return NiPoint3{ std::cos(round) * r, std::sin(round) * r, height(out, round) };
            };
            for (int ring = 0; ring <= kRings; ring++)
                for (int i = 0; i < kSides; i++)
                {
                    const float out = float(ring) / kRings, round = float(i) * kTurn / kSides;
                    const NiPoint3 place = at(out, round);
                    const NiPoint3 outwards = at(out + 0.01f, round) - at(std::max(out - 0.01f, 0.001f), round),
                                   aside = at(std::max(out, 0.01f), round + 0.02f) -
                                           at(std::max(out, 0.01f), round - 0.02f);
                    ground.places.push_back(place);
                    ground.normals.push_back(outwards.Cross(aside).Unit());
                    ground.texture.push_back({ place.x / 110, -place.y / 110 });
                }
            for (int ring = 0; ring < kRings; ring++)
                for (int i = 0; i < kSides; i++)
                {
                    const int a = ring * kSides + i, b = ring * kSides + (i + 1) % kSides;
                    for (const int index : { a, a + kSides, b + kSides, a, b + kSides, b })
                        ground.indices.push_back(uint16_t(index));
                }
            const NiPointer<NiMesh> mesh = ground.ToMesh();
            mesh->SetName(name);
            return mesh;
        }
    }

    std::vector<DemoTexture> PaintNature(int32_t size)
    {
        const auto ground = [&](NiColor (*color)(float, float))
        {
            platform::Image picture(size / 2, size / 2);
            Fill(picture, { 0, 0, kPicture, kPicture }, [color](float u, float v) { return NiColorA(color(u, v)); });
            return picture;
        };
        platform::Image plants = PaintPlants(size);
        for (size_t i = 0; i < Trees().size(); i++)
            PaintSide(plants, Trees()[i].grow(1), SideArea(int(i)), Rgb(Trees()[i].color));
        return { { kPlantTexture, std::move(plants) }, { "rocks.dds", PaintRocks(size) },
            { "grass.dds", ground(GrassColor) }, { "cobbles.dds", ground(CobbleColor) } };
    }

    void AddNature(std::vector<DemoModel>& models)
    {
        const auto plant = [&](const char* name, const NiPointer<NiAVObject>& object) {
            models.push_back({ name, kPlantTexture, object });
        };
        for (size_t i = 0; i < Trees().size(); i++)
        {
            const Tree& tree = Trees()[i];
            const std::string far = tree.name + "Far", flat = tree.name + "Flat";
            plant(tree.name.c_str(), tree.grow(1).Finish(tree.name.c_str()));
            plant(far.c_str(), tree.grow(kFarDetail).Finish(far.c_str()));
            plant(flat.c_str(), FlatTree(flat.c_str(), SideView(tree.grow(1)), SideArea(int(i))));
        }
        plant("Bush", Bush("Bush", 5));
        plant("GrassTuft", Tuft("GrassTuft", Bunch::Grass, 13, 19, 1));
        plant("FlowerTuft", Tuft("FlowerTuft", Bunch::Flowers, 13, 20, 2));
        plant("Fern", Tuft("Fern", Bunch::Fern, 17, 22, 3));
        plant("Reed", Tuft("Reed", Bunch::Reed, 16, 42, 4));
        static constexpr const char* kRockNames[kRocks] = { "Rock", "Boulder", "StandingStone", "Ledge" };
        for (int i = 0; i < kRocks; i++)
        {
            const Solid rock = Rock(i);
            Surface surface = Polygonise(rock);
            LayTexture(rock, surface, RockArea(i));
            const NiPointer<NiMesh> mesh = surface.ToMesh();
            mesh->SetName(kRockNames[i]);
            models.push_back({ kRockNames[i], "rocks.dds", mesh });
        }
        models.push_back({ "Mound", "grass.dds",
            Disc("Mound", 220,
                [](float out, float round)
                { return (1 - Smooth(0, 1, out + std::sin(round * 3) * 0.05f * out)) * 62 - 2 * out; }) });
        models.push_back({ "Plaza", "cobbles.dds",
            Disc("Plaza", 240, [](float out, float) { return out > 0.99f ? -3.0f : 2.0f; }) });
    }
}
