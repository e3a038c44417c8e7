#include "demo/models/Figure.h"

#include <array>

#include "demo/models/Solid.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiLODNode.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

namespace demo
{
    const bones::Rest bones::kRest[Count] = {
        { "Bip01", -1, { 0, 0, 38 } },
        { "Bip01 Pelvis", Root, { 0, 0, 38 } },
        { "Bip01 Spine", Pelvis, { 0, 0.2f, 42 } },
        { "Bip01 Spine1", Spine, { 0, 0.2f, 48 } },
        { "Bip01 Neck", Chest, { 0, 0.4f, 57.5f } },
        { "Bip01 Head", Neck, { 0, 0, 61 } },
        { "Bip01 L Clavicle", Chest, { 1.5f, 0.2f, 56 } },
        { "Bip01 L UpperArm", LeftClavicle, { 6.3f, 0.3f, 55.6f } },
        { "Bip01 L Forearm", LeftUpperArm, { 13, 0.5f, 47.2f } },
        { "Bip01 L Hand", LeftForearm, { 19, 0, 39.8f } },
        { "Bip01 R Clavicle", Chest, { -1.5f, 0.2f, 56 } },
        { "Bip01 R UpperArm", RightClavicle, { -6.3f, 0.3f, 55.6f } },
        { "Bip01 R Forearm", RightUpperArm, { -13, 0.5f, 47.2f } },
        { "Bip01 R Hand", RightForearm, { -19, 0, 39.8f } },
        { "Bip01 L Thigh", Pelvis, { 3.4f, 0, 37 } },
        { "Bip01 L Calf", LeftThigh, { 3.7f, -0.3f, 20.5f } },
        { "Bip01 L Foot", LeftCalf, { 3.9f, 0.5f, 3.6f } },
        { "Bip01 R Thigh", Pelvis, { -3.4f, 0, 37 } },
        { "Bip01 R Calf", RightThigh, { -3.7f, -0.3f, 20.5f } },
        { "Bip01 R Foot", RightCalf, { -3.9f, 0.5f, 3.6f } },
    };

    namespace
    {
        using namespace bones;

        // Both sides are alike: everything is written down for the left one.
        NiPoint3 Mirror(const NiPoint3& place) { return { std::abs(place.x), place.y, place.z }; }

        // --- Shapes ---

        float Leg(const NiPoint3& p)
        {
            float d = RoundCone(p, { 3.2f, 0.2f, 33.5f }, { 3.7f, -0.2f, 21 }, 3.35f, 2.5f);
            d = Join(d, RoundCone(p, { 3.7f, 0.4f, 18 }, { 3.85f, 0.5f, 5 }, 2.5f, 1.7f), 1.5f);
            // Boots, with a cuff below the knee.
            d = Join(d, RoundCone(p, { 3.75f, 0.3f, 14 }, { 3.9f, 0.5f, 3 }, 2.75f, 2.15f), 0.6f);
            d = Join(d, RoundBox(p, { 3.75f, 0.2f, 14.6f }, { 3.1f, 3.1f, 1 }, 0.9f), 0.3f);
            d = Join(d, RoundBox(p, { 4.1f, -1.9f, 1.5f }, { 1.95f, 4.3f, 1.7f }, 1.5f), 1.2f);
            return std::max(d, -p.z); // flat soles
        }

        float Torso(const FigureLook& look, const NiPoint3& p)
        {
            float d = Ellipsoid(p, { 0, 0.2f, 38.5f }, { 6.1f, 4.5f, 5 });
            d = Join(d, Ellipsoid(p, { 0, 0.1f, 44.5f }, { 5.3f, 3.9f, 5 }), 2);
            d = Join(d, Ellipsoid(p, { 0, -0.1f, 51.2f }, { 6.9f, 4.7f, 6 }), 3);
            const NiPoint3 side = Mirror(p);
            d = Join(d, RoundCone(side, { 0, 0.5f, 56 }, { 6.2f, 0.4f, 55.2f }, 2.6f, 2.7f), 2.5f);
            // The tunic's skirt: a flattened cone, open below.
            const NiPoint3 flat = { p.x, p.y * 1.22f, p.z };
            const float below = 41 - p.z, wide = std::min(below, 12.4f) * 0.21f + std::max(below - 12.4f, 0.f) * 0.1f;
            const float radius =
                5.9f + wide + std::sin(std::atan2(flat.y, flat.x) * 8) * Clamp01((40 - p.z) / 12) * 0.3f;
            const float cone = (NiPoint2{ flat.x, flat.y }.Length() - radius) * 0.82f;
            const float skirt = Cut(std::max(cone, p.z - 42), p.z - look.hem, 1.6f);
            d = Join(d, skirt, 0.8f);
            // Belt and buckle, collar.
            const float belt =
                std::max(NiPoint2{ p.x * 0.98f, p.y * 1.28f }.Length() - 6.1f, std::abs(p.z - 41.8f) - 0.95f);
            d = Join(d, belt * 0.8f, 0.25f);
            d = Join(d, RoundBox(p, { 0, -4.85f, 41.8f }, { 1.2f, 0.45f, 1.25f }, 0.3f), 0.2f);
            return Join(d, RoundCone(p, { 0, 0.5f, 57.2f }, { 0, 0.35f, 58.2f }, 3, 2.8f), 0.8f);
        }

        float Arm(const NiPoint3& p)
        {
            float d = RoundCone(p, { 7.4f, 0.35f, 54.2f }, { 13, 0.5f, 47.2f }, 1.95f, 1.75f);
            // The tunic's short sleeves, with an open end.
            const NiPoint3 down = NiPoint3{ 6.7f, 0.2f, -8.4f }.Unit();
            const float sleeve = RoundCone(p, { 6.2f, 0.4f, 55.4f }, { 10.5f, 0.5f, 50 }, 2.85f, 2.8f);
            d = Join(d, Cut(sleeve, 5.6f - (p - NiPoint3{ 6.3f, 0.3f, 55.6f }).Dot(down), 0.7f), 0.3f);
            d = Join(d, RoundCone(p, { 13, 0.5f, 47.2f }, { 18.6f, 0.05f, 40.3f }, 1.85f, 1.25f), 0.8f);
            // Bracers
            d = Join(d, RoundCone(p, { 14.7f, 0.35f, 45.1f }, { 18.2f, 0.05f, 40.8f }, 2.05f, 1.6f), 0.5f);
            // A hand, half closed: palm, fingers as one, thumb.
            d = Join(d, RoundCone(p, { 19.3f, -0.1f, 39.4f }, { 20.9f, -0.2f, 37.5f }, 1.2f, 1.35f), 0.7f);
            d = Join(d, RoundCone(p, { 21.4f, -0.5f, 36.7f }, { 21.3f, -1.5f, 35.1f }, 1.05f, 0.8f), 0.6f);
            return Join(d, RoundCone(p, { 19.8f, -1.1f, 38.2f }, { 20, -2.2f, 36.6f }, 0.62f, 0.5f), 0.45f);
        }

        float Skull(const NiPoint3& place)
        {
            const NiPoint3 p = Mirror(place);
            float d = Ellipsoid(p, { 0, 0.5f, 66.4f }, { 3.6f, 4.25f, 4.4f });
            d = Join(d, RoundCone(p, { 0, -1.6f, 63.6f }, { 0, -2.3f, 62 }, 2.45f, 1.35f), 1.6f); // jaw and chin
            d = Join(d, RoundCone(p, { 1.4f, 0.2f, 62.8f }, { 0, -1.9f, 62.1f }, 1.5f, 1.3f), 1);
            d = Join(d, RoundCone(p, { 0, -3.5f, 65.7f }, { 0, -4.15f, 64.45f }, 0.35f, 0.58f), 0.6f); // nose
            d = Join(d, Ellipsoid(p, { 3.65f, 0.6f, 65.2f }, { 0.5f, 0.95f, 1.25f }), 0.3f);           // ears
            d = Cut(d, Ellipsoid(p, { 1.5f, -4.15f, 65.75f }, { 0.95f, 0.8f, 0.6f }), 0.5f);           // eye sockets
            d = Join(d, RoundCone(p, { 0, 0.7f, 57 }, { 0, 0.2f, 62 }, 2.15f, 2.05f), 1);              // neck
            return d;
        }

        float Hat(const FigureLook& look, const NiPoint3& p)
        {
            const NiPoint2 flat{ p.x, p.y - 0.8f };
            const float sag = flat.Length() * flat.Length() * 0.014f; // the brim hangs
            const float brim = std::max(flat.Length() - look.brim, std::abs(p.z - 69.4f + sag) - 0.75f) * 0.9f;
            const float crown = std::max(Ellipsoid(p, { 0, 0.8f, 69.2f }, { 4.75f, 5.2f, 5 }), 69 - p.z);
            return Join(brim, crown, 0.5f);
        }

        float Hair(const FigureLook& look, const NiPoint3& place)
        {
            const NiPoint3 p = Mirror(place);
            // Strands run back from the crown.
            const float round = std::atan2(place.x, place.y + 1), wave = std::sin(round * 11 + place.z * 0.5f) * 0.16f;
            float d = Ellipsoid(p, { 0, 1, 66.9f }, { 4.2f, 4.75f, 4.75f }) - wave;
            d = Join(d, Ellipsoid(p, { 0, 3.6f, 62.9f }, { 3.3f, 1.9f, 3.6f }) - wave, 1.2f); // down the neck
            // The face is free, below a fringe that parts on one side.
            const float fringe = 67.3f + std::cos((place.x - 1) * 0.75f) * 0.9f + std::sin(place.x * 4) * 0.18f;
            const float face = std::max({ p.y + 0.9f, p.z - fringe, p.x - 4.5f });
            d = Cut(d, face, 0.5f);
            d = Cut(d, RoundBox(p, { 4, -0.3f, 64.6f }, { 1.1f, 1.4f, 1.6f }, 0.5f), 0.4f); // ears
            for (const auto& [x, z] :
                { std::pair(-2.3f, 68.2f), { -0.6f, 68.7f }, { 2.2f, 68.6f } }) // locks on the forehead
                d = Join(
                    d, RoundCone(place, { x, -2.4f, z + 1.2f }, { x * 1.2f - 0.3f, -3.9f, z - 1 }, 0.95f, 0.22f), 0.5f);
            if (look.longHair) // a thick braid down the back
                d = Join(
                    d, RoundCone(p, { 0, 4.2f, 62 }, { 0, 5.4f, 50 }, 2.5f, 1.3f) - std::sin(p.z * 1.6f) * 0.22f, 1.2f);
            if (look.beard)
                d = Join(d, Ellipsoid(p, { 0, -2.6f, 61.1f }, { 2.5f, 1.7f, 2.4f }) - wave, 0.6f);
            return look.hat ? std::min(d, Hat(look, p)) : d;
        }

        float Whole(const FigureLook& look, const NiPoint3& p)
        {
            return std::min({ Leg(Mirror(p)), Torso(look, p), Arm(Mirror(p)), Skull(p), Hair(look, p) });
        }

        // --- Colours ---

        NiColor Weave(const NiColor& color, const NiPoint3& p, float strength)
        {
            const float threads = Fractal(p * 2.2f, 3), patches = Fractal(p * 0.35f, 2);
            return color * (1 + (threads - 0.5f) * strength + (patches - 0.5f) * 0.25f);
        }

        NiColor Leather(const NiColor& color, const NiPoint3& p)
        {
            const float worn = Smooth(0.55f, 0.75f, Fractal(p * 0.8f, 4));
            return color * (0.85f + Fractal(p * 3, 2) * 0.3f) + NiColor{ 0.16f, 0.11f, 0.07f } * worn;
        }

        NiColor LegColor(const FigureLook& look, const NiPoint3& place)
        {
            const NiPoint3 p = Mirror(place);
            const NiColor leather = Rgb(look.leather);
            if (p.z > 15.6f)
                return Weave(Rgb(look.trousers), p, 0.25f);
            if (p.z > 13.4f)
                return Leather(leather * 1.5f, p); // cuff
            if (p.z < 0.75f)
                return leather * 0.45f; // sole
            const bool isStrap = std::abs(p.z - 4.6f + p.y * 0.25f) < 0.55f || std::abs(p.z - 9.6f) < 0.45f;
            return Leather(isStrap ? leather * 0.62f : leather, p);
        }

        NiColor TorsoColor(const FigureLook& look, const NiPoint3& p)
        {
            const NiColor tunic = Rgb(look.tunic), trim = Rgb(look.trim);
            if (std::abs(p.z - 41.8f) < 1.02f && std::abs(p.x) < 6.6f)
            {
                const bool isBuckle = std::abs(p.x) < 1.3f && p.y < -4.6f;
                const bool isHole = std::abs(p.x) < 0.7f && std::abs(p.z - 41.8f) < 0.6f;
                return isBuckle && !isHole ? Rgb(0xD9B45A) * (0.8f + Noise(p * 2) * 0.4f)
                                           : Leather(Rgb(look.leather), p);
            }
            const float hem = p.z - look.hem + 0.1f;
            // Bands along the hem, the sleeves' ends and the collar, with a thin line beside them.
            const float alongArm = (std::abs(p.x) - 6.3f) * 0.62f + (55.6f - p.z) * 0.78f;
            const float fromNeck = (p - NiPoint3{ 0, 0.4f, 59 }).Length() - 4.3f;
            const float border = std::min({ hem, p.z > 46 && std::abs(p.x) > 6.5f ? 4.9f - alongArm : 99, fromNeck });
            if (border < 1.5f)
                return Weave(trim, p, 0.2f);
            if (border > 1.9f && border < 2.3f)
                return Weave(trim * 0.9f, p, 0.2f);
            // A laced neck opening in front.
            if (p.y < 0 && std::abs(p.x) < 1.1f - (58 - p.z) * 0.17f && p.z > 51.5f)
                return std::abs(std::sin(p.z * 2.6f)) > 0.92f ? Rgb(look.leather) : Weave(Rgb(0xEFE6D2), p, 0.15f);
            const float folds = std::sin(std::atan2(p.y * 1.2f, p.x) * 8 + 1.2f) * Clamp01((41 - p.z) / 10) * 0.1f;
            return Weave(tunic * (1 + folds), p, 0.3f);
        }

        NiColor ArmColor(const FigureLook& look, const NiPoint3& place)
        {
            const NiPoint3 p = Mirror(place);
            const float along = (p.x - 6.3f) * 0.62f + (55.6f - p.z) * 0.78f;
            if (along < 5.7f)
                return TorsoColor(look, place);
            if (along < 10.6f)
                return Weave(Rgb(0xEFE6D2), p, 0.18f); // the shirt's sleeve
            if (along > 11.5f && along < 19)
            {
                const bool isEdge = along < 12.3f || along > 18.3f, isStrap = std::abs(along - 15.5f) < 0.45f;
                return Leather(Rgb(look.leather) * (isEdge ? 1.5f : isStrap ? 0.6f : 1.0f), p);
            }
            const float fingers = along > 23.2f ? Smooth(0.75f, 1, std::abs(std::sin((p.y - 0.2f) * 3.4f))) * 0.25f : 0;
            return Rgb(look.skin) * (0.95f - fingers);
        }

        NiColor SkinColor(const FigureLook& look, const NiPoint3& place)
        {
            const NiPoint3 p = Mirror(place);
            NiColor skin = Rgb(look.skin) * (0.97f + Noise(place * 1.5f) * 0.06f);
            if (p.y > -1.2f || p.z < 60.5f)
                return skin;
            const auto tint = [&](const NiColor& color, float share) { skin = Lerp(skin, color, Clamp01(share)); };
            // Cheeks, nose, lips.
            tint(Rgb(0xD98C6E), 0.35f * Smooth(1.5f, 0.3f, NiPoint2{ p.x - 2, p.z - 64.1f }.Length()));
            tint(Rgb(0xD98C6E), 0.3f * Smooth(0.9f, 0.2f, NiPoint2{ p.x, p.z - 64.3f }.Length()));
            const float mouth = p.z - 62.75f - p.x * p.x * 0.1f;
            tint(Rgb(0xB5654F), 0.75f * Smooth(0.42f, 0.2f, std::abs(mouth)) * Smooth(1.25f, 0.95f, p.x));
            tint(Rgb(0x6E3326), Smooth(0.12f, 0.05f, std::abs(mouth - 0.02f)) * Smooth(1.3f, 1.05f, p.x));
            // Eyes: white, iris, pupil, a spark; lashes and brows above.
            const NiPoint2 eye = { p.x - 1.5f, p.z - 65.65f };
            const float lid = NiPoint2{ eye.x / 0.82f, eye.y / (eye.y > 0 ? 0.36f : 0.42f) }.Length();
            tint(Rgb(0xF7F3EC), Smooth(1.05f, 0.95f, lid));
            if (lid < 1)
            {
                const float iris = NiPoint2{ eye.x + 0.05f, eye.y - 0.06f }.Length();
                tint(Rgb(0x3F6D7A), Smooth(0.43f, 0.37f, iris));
                tint(Rgb(0x10181C), Smooth(0.22f, 0.16f, iris));
                tint(Rgb(0xFFFFFF),
                    Smooth(0.14f, 0.08f, NiPoint2{ place.x - (place.x > 0 ? 1.62f : -1.38f), p.z - 65.85f }.Length()));
                tint(Rgb(0x8A6A58), 0.5f * Smooth(0.25f, 0.5f, eye.y));
            }
            const float lash = lid > 0.95f && lid < 1.35f && eye.y > 0.02f;
            tint(Rgb(0x3A2418), lash * 0.9f);
            const float brow = p.z - 66.7f + (p.x - 1.7f) * (p.x - 1.7f) * 0.2f - p.x * 0.05f;
            tint(Rgb(look.hair) * 0.7f,
                0.8f * Smooth(0.26f, 0.08f, std::abs(brow)) * Smooth(2.7f, 2.3f, p.x) * Smooth(0.45f, 0.7f, p.x));
            return skin;
        }

        NiColor HairColor(const FigureLook& look, const NiPoint3& p)
        {
            if (look.hat && Hat(look, Mirror(p)) < 0.15f)
            {
                const float band = std::abs(p.z - 70.6f) < 0.7f ? 0.55f : 1;
                return Weave(Rgb(look.hat) * band, p, 0.35f);
            }
            const float round = std::atan2(p.x, p.y + 1);
            const float strands =
                Noise({ round * 26, p.z * 0.35f, 3 }) * 0.6f + Noise({ round * 60, p.z * 0.3f, 9 }) * 0.4f;
            const float shine = Smooth(1.6f, 0, std::abs(p.z - 69.3f)) * 0.25f;
            return Rgb(look.hair) * (0.62f + strands * 0.75f + shine);
        }

        // --- Bones that carry the body ---

        struct Carrier
        {
            Bone bone;
            NiPoint3 a, b;
            float radius;
        };

        std::vector<Carrier> CarriersOf(std::initializer_list<Bone> allowed)
        {
            static const Carrier kAll[] = {
                { Pelvis, { 0, 0, 36.5f }, { 0, 0, 40 }, 5 },
                { Spine, { 0, 0, 42.5f }, { 0, 0, 46.5f }, 4.6f },
                { Chest, { 0, 0, 49.5f }, { 0, 0, 55.5f }, 5.4f },
                { Neck, { 0, 0.4f, 58 }, { 0, 0.2f, 60 }, 2.2f },
                { Head, { 0, 0, 63 }, { 0, 0, 68 }, 3.8f },
                { LeftClavicle, { 2.5f, 0.2f, 55.8f }, { 5, 0.3f, 55.6f }, 2.5f },
                { LeftUpperArm, { 7.6f, 0.3f, 54 }, { 12.2f, 0.5f, 48.3f }, 2.2f },
                { LeftForearm, { 14, 0.4f, 46 }, { 18, 0, 41 }, 1.8f },
                { LeftHand, { 19.8f, -0.2f, 38.8f }, { 21.4f, -1, 36 }, 1.3f },
                { LeftThigh, { 3.4f, 0, 34 }, { 3.65f, -0.2f, 22.5f }, 3.2f },
                { LeftCalf, { 3.75f, 0.2f, 18.3f }, { 3.9f, 0.5f, 5.5f }, 2.4f },
                { LeftFoot, { 4, 0.5f, 2 }, { 4.2f, -5, 1.4f }, 1.9f },
            };
            std::vector<Carrier> found;
            for (const Carrier& carrier : kAll)
            {
                if (std::find(allowed.begin(), allowed.end(), carrier.bone) == allowed.end())
                    continue;
                found.push_back(carrier);
                if (carrier.a.x == 0)
                    continue;
                Carrier right = carrier;
                right.bone = Bone(
                    carrier.bone + (carrier.bone >= LeftThigh ? RightThigh - LeftThigh : RightClavicle - LeftClavicle));
                right.a.x = -right.a.x;
                right.b.x = -right.b.x;
                found.push_back(right);
            }
            return found;
        }

        struct Weights
        {
            std::array<uint8_t, 4> bones = {};
            std::array<float, 4> shares = {};
        };

        // The nearer a bone, the more it carries; `blend` is how far the influence reaches over a joint.
        Weights WeightsOf(const NiPoint3& place, const std::vector<Carrier>& carriers, float blend)
        {
            std::vector<std::pair<float, Bone>> list;
            for (const Carrier& carrier : carriers)
                list.emplace_back(RoundCone(place, carrier.a, carrier.b, carrier.radius, carrier.radius), carrier.bone);
            std::sort(list.begin(), list.end());
            Weights weights;
            float sum = 0;
            for (size_t i = 0; i < 4 && i < list.size(); i++)
            {
                weights.bones[i] = uint8_t(list[i].second);
                weights.shares[i] = std::exp(-(list[i].first - list[0].first) * 3 / blend);
                if (weights.shares[i] < 0.03f)
                    weights.shares[i] = 0;
                sum += weights.shares[i];
            }
            for (float& share : weights.shares)
                share /= sum;
            return weights;
        }

        struct Part
        {
            Solid solid;
            std::vector<Carrier> carriers;
            float blend;
            Rect quarter; // of the texture
            float foldReach;
            bool isTwin = false; // the solid is the left one of two
        };

        NiPointer<NiMesh> MakeBody(const std::vector<Part>& parts, const std::array<NiAVObject*, Count>& skeleton,
            platform::Image* picture, float coarser)
        {
            Surface body;
            std::vector<Weights> weights;
            for (const Part& part : parts)
            {
                Solid solid = part.solid;
                solid.cell *= coarser;
                Surface surface = Polygonise(solid);
                if (picture)
                    BakeTexture(solid, surface, *picture, part.quarter, part.foldReach);
                else
                    LayTexture(solid, surface, part.quarter);
                if (part.isTwin)
                    surface.AddMirrored();
                for (const NiPoint3& place : surface.places)
                    weights.push_back(WeightsOf(place, part.carriers, part.blend));
                body.Add(surface);
            }
            const NiPointer<NiMesh> mesh = body.ToMesh();
            const uint32_t count = mesh->GetVertexCount();
            mesh->SetStream(NiSemantic::BlendWeight, NiDataFormat::Float3, count);
            mesh->SetStream(NiSemantic::BlendIndices, NiDataFormat::UInt8x4, count);
            const auto shares = mesh->Write<NiPoint3>(NiSemantic::BlendWeight);
            const auto indices = mesh->Write<std::array<uint8_t, 4>>(NiSemantic::BlendIndices);
            for (uint32_t i = 0; i < count; i++)
            {
                shares[i] = { weights[i].shares[0], weights[i].shares[1], weights[i].shares[2] };
                indices[i] = weights[i].bones;
            }
            std::vector<NiTransform> skinToBone;
            for (const Rest& rest : kRest)
                skinToBone.push_back({ {}, -rest.place, 1 });
            mesh->AttachModifier(
                new NiSkinningMeshModifier(skeleton[Root], { skeleton.begin(), skeleton.end() }, skinToBone));
            return mesh;
        }

        // In the closed hand, its point forwards and down. Its colours have cells in the picture's lower right corner,
        // where nothing else is.
        NiPointer<NiMesh> MakeWeapon(FigureLook::Weapon weapon, platform::Image& picture)
        {
            Surface sword;
            int cells = 0;
            // A bar of four sides between two rhombs.
            const auto bar = [&](NiPoint3 from, NiPoint3 to, float wide, float thick, float endWide, Color color)
            {
                const int32_t cell = picture.width / 64, left = picture.width - ++cells * cell;
                for (int32_t y = picture.height - cell; y < picture.height; y++)
                    for (int32_t x = left; x < left + cell; x++)
                        picture.Set(x, y, color);
                const NiPoint2 middle{ 1 - (float(cells) - 0.5f) / 64, 1 - 0.5f / 64 };
                const float sizes[2][2] = { { wide, thick }, { endWide, thick * endWide / wide } };
                const NiPoint3 ends[2] = { from, to };
                for (int side = 0; side < 4; side++)
                {
                    const auto corner = [&](int end, int index)
                    {
                        const float angle = float(index) * 1.5707963f;
                        return ends[end] +
                               NiPoint3{ std::sin(angle) * sizes[end][1], 0, std::cos(angle) * sizes[end][0] };
                    };
                    const uint16_t first = uint16_t(sword.places.size());
                    const NiPoint3 quad[4] = { corner(0, side), corner(1, side), corner(1, side + 1),
                        corner(0, side + 1) };
                    NiPoint3 normal = (quad[2] - quad[0]).Cross(quad[3] - quad[1]).Unit();
                    const bool turned = normal.Dot((quad[0] + quad[3]) * 0.5f - from) < 0;
                    for (const NiPoint3& place : quad)
                    {
                        sword.places.push_back(place);
                        sword.normals.push_back(turned ? -normal : normal);
                        sword.texture.push_back(middle);
                    }
                    for (const int i : { 0, 1, 2, 0, 2, 3 })
                        sword.indices.push_back(uint16_t(first + (turned ? 3 - i : i)));
                }
            };
            constexpr Color steel = 0xFFD5DCE2, gold = 0xFFC79A45, leather = 0xFF4A2D1B;
            constexpr Color wood = 0xFF7A5532;
            if (weapon == FigureLook::Spear)
            {
                bar({ 0, 36, 0 }, { 0, -44, 0 }, 0.55f, 0.55f, 0.5f, wood);
                bar({ 0, -44, 0 }, { 0, -46, 0 }, 0.9f, 0.7f, 1.9f, steel);
                bar({ 0, -46, 0 }, { 0, -54, 0 }, 1.9f, 0.4f, 0.02f, steel);
            }
            else
            {
                bar({ 0, 2.6f, 0 }, { 0, -2.2f, 0 }, 0.55f, 0.55f, 0.5f, leather);
                bar({ 0, 3.4f, 0 }, { 0, 2.6f, 0 }, 0.8f, 0.8f, 0.7f, gold);
                bar({ 0, -2.2f, 0 }, { 0, -3, 0 }, 3.1f, 0.6f, 3.1f, gold);
                bar({ 0, -3, 0 }, { 0, -25, 0 }, 1.25f, 0.28f, 1, steel);
                bar({ 0, -25, 0 }, { 0, -29, 0 }, 1, 0.24f, 0.02f, steel);
            }

            const NiPointer<NiMesh> mesh = sword.ToMesh();
            mesh->SetName("Weapon");
            mesh->ApplyMaterial("qvr_char_default");
            mesh->SetTranslate({ -1.6f, -1, -2.2f });
            mesh->SetRotate(weapon == FigureLook::Spear ? -1.5f : 0.95f, { 1, 0, 0 });
            return mesh;
        }

        NiPointer<NiNode> Marker(const char* name, const NiPoint3& place)
        {
            const NiPointer<NiNode> node = new NiNode;
            node->SetName(name);
            node->SetTranslate(place);
            return node;
        }
    }

    NiPointer<NiNode> MakeFigure(const FigureLook& look, std::u16string_view textureFile, platform::Image& picture)
    {
        const NiPointer<NiNode> root = new NiNode;
        root->SetName("Hero");
        std::array<NiAVObject*, Count> skeleton;
        for (int i = 0; i < Count; i++)
        {
            const Rest& rest = kRest[i];
            const NiPointer<NiNode> bone =
                Marker(rest.name, rest.parent < 0 ? rest.place : rest.place - kRest[rest.parent].place);
            skeleton[size_t(i)] = bone;
            (rest.parent < 0 ? root.Get() : static_cast<NiNode*>(skeleton[size_t(rest.parent)]))->AttachChild(bone);
        }

        const auto colored = [&](NiColor (*color)(const FigureLook&, const NiPoint3&))
        { return [look, color](const NiPoint3& place) { return color(look, place); }; };
        const auto shaped = [&](float (*shape)(const FigureLook&, const NiPoint3&))
        { return [look, shape](const NiPoint3& place) { return shape(look, place); }; };
        const auto whole = shaped(Whole);
        const float skirt = look.hem < 20 ? 13 : 12, hat = look.hat ? look.brim + 1.5f : 6;
        const std::vector<Part> parts = {
            { { shaped(Torso), colored(TorsoColor), { -skirt, -skirt + 4, look.hem - 0.6f }, { skirt, skirt - 4, 62 },
                  1.5f, whole },
                CarriersOf({ Pelvis, Spine, Chest, LeftClavicle, LeftUpperArm, LeftThigh }), 3.2f, { 0, 0, 512, 512 },
                3 },
            { { Leg, colored(LegColor), { -1.3f, -7.5f, -1 }, { 8, 4.5f, 38 }, 1.35f, whole },
                CarriersOf({ Pelvis, LeftThigh, LeftCalf, LeftFoot }), 2.4f, { 512, 0, 1024, 512 }, 3, true },
            { { Arm, colored(ArmColor), { 2.5f, -4, 33 }, { 23.5f, 4, 59 }, 1.05f, whole },
                CarriersOf({ LeftClavicle, LeftUpperArm, LeftForearm, LeftHand }), 1.8f, { 0, 512, 512, 768 }, 2,
                true },
            { { Skull, colored(SkinColor), { -5, -6, 58 }, { 5, 6, 71.5f }, 0.62f, whole },
                CarriersOf({ Chest, Neck, Head }), 2.0f, { 512, 512, 1024, 1024 }, 1.2f },
            { { shaped(Hair), colored(HairColor), { -hat, -hat, look.longHair ? 48.f : 58.f },
                  { hat, hat + 1, look.hat ? 75.f : 73.f }, 0.95f, whole },
                CarriersOf({ Head }), 1, { 0, 768, 512, 1024 }, 1.5f },
        };

        const NiPointer<NiLODNode> levels = new NiLODNode;
        levels->SetName("LODROOT");
        const NiPointer<NiRangeLODData> ranges = new NiRangeLODData;
        ranges->center = { 0, 0, 36 };
        const struct
        {
            const char* name;
            float coarser, nearest, farthest;
        } kLevels[] = { { "LOD0", 1, 0, 200 }, { "LOD1", 1.35f, 200, 480 }, { "LOD2", 1.9f, 480, 1e9f } };
        for (const auto& level : kLevels)
        {
            const NiPointer<NiNode> node = Marker(level.name, {});
            const NiPointer<NiMesh> mesh =
                MakeBody(parts, skeleton, level.coarser == 1 ? &picture : nullptr, level.coarser);
            mesh->SetName("Body");
            mesh->ApplyMaterial("qvr_char_skinned_default");
            node->AttachChild(mesh);
            levels->AttachChild(node);
            ranges->ranges.push_back({ level.nearest, level.farthest });
        }
        levels->SetData(ranges);
        const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
        texture->SetFilename(textureFile);
        levels->AttachProperty(new NiTexturingProperty(texture));
        const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
        levels->AttachProperty(material);
        root->AttachChild(levels);

        if (look.weapon != FigureLook::Bare)
        {
            const NiPointer<NiMesh> weapon = MakeWeapon(look.weapon, picture);
            weapon->AttachProperty(levels->GetProperty(NiPropertyKind::Texturing));
            static_cast<NiNode*>(skeleton[RightHand])->AttachChild(weapon);
        }

        // Places that the program asks for by name.
        root->AttachChild(Marker("ROOT", {}));
        const auto hang = [&](Bone bone, const char* name, const NiPoint3& place)
        { static_cast<NiNode*>(skeleton[bone])->AttachChild(Marker(name, place - kRest[bone].place)); };
        hang(Head, "HEADDM1", { 0, 0, 72 });
        hang(Root, "NAMEDM1", { 0, 0, 80 });
        hang(Root, "CENTERDM1", { 0, 0, 38 });
        hang(LeftClavicle, "L_SHOULDM1", { 6.3f, 0.3f, 58 });
        const NiPointer<NiNode> selection = Marker("ABV_SEL", {});
        const NiPointer<NiCollisionData> volume = new NiCollisionData;
        volume->SetMode(NiCollisionData::Mode::BoundingVolume);
        volume->SetVolume(NiBoundingVolume::Box({ 0, 0, 36 }, { 10, 8, 36 }));
        selection->SetCollisionData(volume);
        root->AttachChild(selection);
        return root;
    }
}
