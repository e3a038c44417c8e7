/*
 * Describes a dressed figure as signed distances, negative inside, built from cones, ellipsoids
 * and boxes that Join blends and Cut takes away, and gives colours for points on its parts. Whole
 * merges the parts into one distance, while PaintPortrait walks rays through them until they meet
 * a surface, picks a part's colour function there and lights the result. Shapes and colours are
 * tied by numbers written in both, such as the belt's height of 41.8 or the slant of the sleeve,
 * so moving one means moving the other. The figure faces -y, with z up.
 */
#include "demo/models/FigureShape.h"

#include "demo/models/Solid.h"

#include <algorithm>
#include <cmath>

namespace demo
{
    // Both sides are alike: everything is written down for the left one.
    static NiPoint3 Mirror(const NiPoint3& place) { return { std::abs(place.x), place.y, place.z }; }

    // --- Shapes ---

    float Leg(const NiPoint3& p)
    {
        // Written for the side where x is positive; the caller mirrors the point, and so one leg
        // serves for two.
        float d = RoundCone(p, { 3.2f, 0.2f, 33.5f }, { 3.7f, -0.2f, 21 }, 3.35f, 2.5f);
        d = Join(d, RoundCone(p, { 3.7f, 0.4f, 18 }, { 3.85f, 0.5f, 5 }, 2.5f, 1.7f), 1.5f);
        // Boots, with a cuff below the knee.
        d = Join(d, RoundCone(p, { 3.75f, 0.3f, 14 }, { 3.9f, 0.5f, 3 }, 2.75f, 2.15f), 0.6f);
        d = Join(d, RoundBox(p, { 3.75f, 0.2f, 14.6f }, { 3.1f, 3.1f, 1 }, 0.9f), 0.3f);
        d = Join(d, RoundBox(p, { 4.1f, -1.9f, 1.1f }, { 1.95f, 4.3f, 2.1f }, 1.5f), 1.2f);
        return std::max(d, -0.8f - p.z); // flat soles, in the ground: from afar their edges are uneven
    }

    float Torso(const FigureLook& look, const NiPoint3& p)
    {
        const NiPoint3 side = Mirror(p);
        const bool hers = look.isWoman;
        float d = Ellipsoid(p, { 0, 0.2f, 38.5f }, { 6.1f, 4.5f, 5 });
        d = Join(d, Ellipsoid(p, { 0, 0.1f, 44.5f }, { hers ? 4.6f : 5.3f, hers ? 3.5f : 3.9f, 5 }), 2);
        d = Join(d, Ellipsoid(p, { 0, -0.1f, 51.2f }, { hers ? 5.6f : 6.9f, hers ? 4 : 4.7f, 6 }), 3);
        if (hers)
            d = Join(d, Ellipsoid(side, { 2.1f, -2.7f, 50.6f }, { 2.3f, 2.3f, 2.5f }), 1.6f);
        if (look.belly > 0)
            d = Join(d, Ellipsoid(p, { 0, -0.6f, 44 }, { 5 + look.belly, 3.8f + look.belly, 6.5f }), 2.5f);
        // isWoman counts as 0 or 1 here. AtHisShoulder shifts the arm by the same kNarrower, so
        // that it still meets the shoulder.
        const float shoulder = 6.2f - hers * kNarrower;
        d = Join(d, RoundCone(side, { 0, 0.5f, 56 }, { shoulder, 0.4f, 55.2f }, hers ? 2.1f : 2.6f, hers ? 2.3f : 2.7f),
            2.5f);
        // The tunic's skirt: a flattened cone, open below.
        const NiPoint3 flat = { p.x, p.y * 1.22f, p.z };
        // Widens by 0.21 per unit for the first 12.4 below z = 41, then by 0.1. At z = 21, below
        // is 20 and wide is 2.604 + 0.76 = 3.364.
        const float below = 41 - p.z, wide = std::min(below, 12.4f) * 0.21f + std::max(below - 12.4f, 0.f) * 0.1f;
        const float radius = 5.9f + look.belly * 0.6f + wide +
                             std::sin(std::atan2(flat.y, flat.x) * 8) * Clamp01((40 - p.z) / 12) * 0.3f;
        // Stretching y makes the value rise up to 1.22 times too fast. The factor 0.82, about 1 /
        // 1.22, brings it back, so that a ray stepping by it is not led through the cloth.
        const float cone = (NiPoint2{ flat.x, flat.y }.Length() - radius) * 0.82f;
        // The max ends the cone at z = 42, within the belt's height; Cut takes away what lies
        // below the hem.
        const float skirt = Cut(std::max(cone, p.z - 42), p.z - look.hem, 1.6f);
        d = Join(d, skirt, 0.8f);
        // Belt and buckle, collar.
        const float waist = 6.1f + look.belly * 1.05f - hers * 0.5f;
        const float belt =
            std::max(NiPoint2{ p.x * 0.98f, p.y * 1.28f }.Length() - waist, std::abs(p.z - 41.8f) - 0.95f);
        d = Join(d, belt * 0.8f, 0.25f);
        d = Join(d, RoundBox(p, { 0, 1.25f - waist, 41.8f }, { 1.2f, 0.45f, 1.25f }, 0.3f), 0.2f);
        return Join(
            d, RoundCone(p, { 0, 0.5f, 57.2f }, { 0, 0.35f, 58.2f }, hers ? 2.5f : 3, hers ? 2.25f : 2.8f), 0.8f);
    }

    // Moves the point outwards instead of the arm inwards, so Arm and ArmColor keep one set of
    // numbers for both builds. The point must be mirrored already.
    static NiPoint3 AtHisShoulder(const FigureLook& look, const NiPoint3& p)
    {
        return { p.x + look.isWoman * kNarrower, p.y, p.z };
    }

    float Arm(const FigureLook& look, const NiPoint3& place)
    {
        const NiPoint3 p = AtHisShoulder(look, place);
        const float slim = look.isWoman ? 0.25f : 0;
        float d = RoundCone(p, { 7.4f, 0.35f, 54.2f }, { 13, 0.5f, 47.2f }, 1.95f, 1.75f);
        // The tunic's short sleeves, with an open end.
        const NiPoint3 down = NiPoint3{ 6.7f, 0.2f, -8.4f }.Unit();
        const float sleeve = RoundCone(p, { 6.2f, 0.4f, 55.4f }, { 10.5f, 0.5f, 50 }, 2.85f, 2.8f);
        // The dot product is the length along the arm; what lies more than 5.6 from the sleeve's
        // start is cut away. ArmColor changes from tunic to shirt at 5.7 on the same axis.
        d = Join(d, Cut(sleeve, 5.6f - (p - NiPoint3{ 6.3f, 0.3f, 55.6f }).Dot(down), 0.7f), 0.3f);
        d = Join(d, RoundCone(p, { 13, 0.5f, 47.2f }, { 18.6f, 0.05f, 40.3f }, 1.85f, 1.25f), 0.8f);
        // Bracers
        d = Join(d, RoundCone(p, { 14.7f, 0.35f, 45.1f }, { 18.2f, 0.05f, 40.8f }, 2.05f, 1.6f), 0.5f);
        // A hand, half closed: palm, fingers as one, thumb.
        d = Join(d, RoundCone(p, { 19.3f, -0.1f, 39.4f }, { 20.9f, -0.2f, 37.5f }, 1.2f, 1.35f), 0.7f);
        d = Join(d, RoundCone(p, { 21.4f, -0.5f, 36.7f }, { 21.3f, -1.5f, 35.1f }, 1.05f, 0.8f), 0.6f);
        return Join(d, RoundCone(p, { 19.8f, -1.1f, 38.2f }, { 20, -2.2f, 36.6f }, 0.62f, 0.5f), 0.45f) + slim;
    }

    static float Face(const FigureLook& look, const NiPoint3& p) // without ears and neck
    {
        const bool hers = look.isWoman;
        float d = Ellipsoid(p, { 0, 0.5f, 66.4f }, { hers ? 3.5f : 3.6f, 4.25f, 4.4f });
        if (hers)
        {
            d = Join(d, RoundCone(p, { 0, -1.7f, 63.9f }, { 0, -2.5f, 62.1f }, 2.15f, 0.95f), 1.8f);
            d = Join(d, RoundCone(p, { 1.3f, 0, 63.4f }, { 0, -2, 62.2f }, 1.2f, 0.9f), 1.2f);
            d = Join(d, RoundCone(p, { 0, -3.4f, 65.6f }, { 0, -4.05f, 64.5f }, 0.25f, 0.42f), 0.7f);
        }
        else
        {
            d = Join(d, RoundCone(p, { 0, -1.6f, 63.6f }, { 0, -2.3f, 62 }, 2.45f, 1.35f), 1.6f); // jaw and chin
            d = Join(d, RoundCone(p, { 1.4f, 0.2f, 62.8f }, { 0, -1.9f, 62.1f }, 1.5f, 1.3f), 1);
            d = Join(d, RoundCone(p, { 0, -3.5f, 65.7f }, { 0, -4.15f, 64.45f }, 0.35f, 0.58f), 0.6f); // nose
        }
        return Cut(d, Ellipsoid(p, { 1.5f, -4.15f, 65.75f }, { 0.95f, 0.8f, 0.6f }), 0.5f); // eye sockets
    }

    float Skull(const FigureLook& look, const NiPoint3& place)
    {
        const NiPoint3 p = Mirror(place);
        const float d = Join(Face(look, p), Ellipsoid(p, { 3.65f, 0.6f, 65.2f }, { 0.5f, 0.95f, 1.25f }), 0.3f); // ears
        const float neck = look.isWoman ? 1.65f : 2.1f;
        return Join(d, RoundCone(p, { 0, 0.7f, 57 }, { 0, 0.2f, 62 }, neck + 0.1f, neck), 1);
    }

    float Hat(const FigureLook& look, const NiPoint3& p)
    {
        switch (look.hatShape)
        {
            case FigureLook::Beret: // it sits on a band
            {
                const float band = std::max(Ellipsoid(p, { 0, 0.9f, 67.6f }, { 4.6f, 5.1f, 4.6f }), 68.9f - p.z);
                return Join(band, Ellipsoid(p, { 0, 1.6f, 71 }, { 5.6f, 6.2f, 1.9f }), 0.8f);
            }
            case FigureLook::Scarf:
            {
                float d = Ellipsoid(p, { 0, 0.9f, 66.9f }, { 4.65f, 5.1f, 5.2f });
                d = Join(d, RoundCone(p, { 0, 1.6f, 62.8f }, { 0, 0.9f, 59.6f }, 3.8f, 2.7f), 1.5f);
                const float face = Ellipsoid(p, { 0, -5, 65.2f }, { 3.6f, 4.8f, 4.1f });
                return Cut(std::max(d, 58.2f - p.z), face, 0.5f);
            }
            case FigureLook::Helm:
            {
                float d = Ellipsoid(p, { 0, 0.8f, 68 }, { 4.75f, 5.2f, 5.6f });
                d = Join(d, RoundCone(p, { 0, 0.8f, 71.5f }, { 0, 0.8f, 74.4f }, 1.6f, 0.3f), 1.8f);
                d = std::max(d, 67.9f - p.z);
                const float rim = std::max(std::hypot(p.x * 1.1f, p.y - 0.8f) - 5.6f, std::abs(p.z - 68.3f) - 0.55f);
                const float nose = RoundBox(p, { 0, -4.75f, 66.6f }, { 0.45f, 0.35f, 2 }, 0.2f);
                // min instead of Join leaves a hard edge between the nose guard and the helm.
                return std::min(Join(d, rim, 0.3f), nose);
            }
            case FigureLook::Crown:
            {
                // The wall is 0.9 thick. The |cos| of four times the angle peaks eight times in a
                // round, so the upper edge swings between z = 70.2 and 72.5 in eight points.
                const float round = std::atan2(p.x, p.y - 0.8f), wall = std::abs(std::hypot(p.x, p.y - 0.8f) - 4.8f);
                const float top = 70.2f + 2.3f * std::abs(std::cos(round * 4));
                return std::max({ wall - 0.45f, p.z - top, 68 - p.z }) * 0.8f;
            }
            default: break;
        }
        const NiPoint2 flat{ p.x, p.y - 0.8f };
        // Grows with the square of the distance: 8 from the middle the brim lies 64 * 0.014, about
        // 0.9, lower.
        const float sag = flat.Length() * flat.Length() * 0.014f; // the brim hangs
        const float brim = std::max(flat.Length() - look.brim, std::abs(p.z - 69.4f + sag) - 0.75f) * 0.9f;
        const float crown = std::max(Ellipsoid(p, { 0, 0.8f, 69.2f }, { 4.75f, 5.2f, 5 }), 69 - p.z);
        return Join(brim, crown, 0.5f);
    }

    // From ear to ear over cheeks, lip and chin; at its edge it sinks into the skin.
    static float Beard(const FigureLook& look, const NiPoint3& p)
    {
        const float aside = std::atan2(p.x, -p.y); // 0 in front, a quarter turn at the ears
        // The upper edge: 63.75 in front for the moustache, 62.7 beside it, then rising to 65.6 at
        // the ears.
        const float top = 62.7f + 2.9f * Smooth(0.75f, 1.55f, aside) + 1.05f * Smooth(0.55f, 0.4f, aside);
        const float mouth = std::hypot(p.x / 1.2f, (p.z - 62.6f) / 0.36f);
        // A product, so that one factor at 0 is enough to keep the skin bare.
        const float grows = Smooth(-0.15f, 0.8f, top - p.z) * Smooth(1.72f, 1.5f, aside) * Smooth(0.8f, 1.15f, mouth) *
                            Smooth(59.4f, 60.6f, p.z);
        const float strands = std::sin(aside * 22 + p.z * 0.6f) * 0.1f;
        // Starts from the face shrunk by 0.6. Where grows is 0 the beard stays 0.6 under the skin,
        // unseen; where it is 1 it stands 1.05 - 0.6 = 0.45 above the skin on the cheeks, and 0.95
        // from z = 61.5 down, strands aside.
        float d = Face(look, p) + 0.6f - grows * (1.05f + 0.5f * Smooth(64, 61.5f, p.z) + strands);
        d = Join(d, Ellipsoid(p, { 0, -2.5f, 60.8f }, { 1.7f, 1.35f, 1.5f }) - strands, 0.8f);
        if (look.beardEnd > 0)
            d = Join(d,
                RoundCone(p, { 0, -2.7f, 60.8f }, { 0, -4.2f, 60.8f - look.beardEnd }, 1.6f, 0.5f) - strands * 1.5f, 1);
        return d;
    }

    float Hair(const FigureLook& look, const NiPoint3& place)
    {
        // The bulk of the hair uses the mirrored point; strands, fringe and locks use the real
        // one, so that the two sides differ.
        const NiPoint3 p = Mirror(place);
        const bool isBald = look.hairCut == FigureLook::Bald, isCropped = isBald || look.hairCut == FigureLook::Cropped;
        // Strands run back from the crown.
        const float round = std::atan2(place.x, place.y + 1),
                    wave = std::sin(round * 11 + place.z * 0.5f) * (isCropped ? 0.08f : 0.16f);
        float d = isCropped ? Ellipsoid(p, { 0, 0.9f, 66.7f }, { 3.95f, 4.45f, 4.55f }) - wave
                            : Ellipsoid(p, { 0, 1, 66.9f }, { 4.2f, 4.75f, 4.75f }) - wave;
        if (isCropped)
            d = Join(d, Ellipsoid(p, { 0, 2.9f, 63.6f }, { 2.8f, 1.8f, 2.4f }) - wave, 1);
        else
            d = Join(d, Ellipsoid(p, { 0, 3.6f, 62.9f }, { 3.3f, 1.9f, 3.6f }) - wave, 1.2f); // down the neck
        // The face is free, below a fringe that parts on one side.
        const float fringe = isCropped ? 68.9f - place.x * place.x * 0.06f + std::sin(place.x * 5) * 0.12f
                                       : 67.3f + std::cos((place.x - 1) * 0.75f) * 0.9f + std::sin(place.x * 4) * 0.18f;
        // Negative only where all three are: in front of y = -0.9, below the fringe and within 4.5
        // of the middle. That block is what Cut takes out for the face.
        const float face = std::max({ p.y + 0.9f, p.z - fringe, p.x - 4.5f });
        d = Cut(d, face, 0.5f);
        d = Cut(d, RoundBox(p, { 4, -0.3f, 64.6f }, { 1.1f, 1.4f, 1.6f }, 0.5f), 0.4f); // ears
        // Takes the top off from z = 67.4 at its lowest, but reaches back only to y = 4, which
        // leaves a rim of hair round the sides and back.
        if (isBald)
            d = Cut(d, Ellipsoid(p, { 0, -1.5f, 72 }, { 4.6f, 5.5f, 4.6f }), 0.4f);
        const bool isCovered = look.hat && look.hatShape != FigureLook::Brimmed && look.hatShape != FigureLook::Crown;
        if (!isCropped && !isCovered)
            for (const auto& [x, z] :
                { std::pair(-2.3f, 68.2f), { -0.6f, 68.7f }, { 2.2f, 68.6f } }) // locks on the forehead
                d = Join(
                    d, RoundCone(place, { x, -2.4f, z + 1.2f }, { x * 1.2f - 0.3f, -3.9f, z - 1 }, 0.95f, 0.22f), 0.5f);
        switch (look.hairCut)
        {
            case FigureLook::Braid: // thick, down the back
                d = Join(
                    d, RoundCone(p, { 0, 4.2f, 62 }, { 0, 5.4f, 50 }, 2.5f, 1.3f) - std::sin(p.z * 1.6f) * 0.22f, 1.2f);
                break;
            case FigureLook::Loose: // over the shoulders
                d = Join(d, RoundCone(p, { 2.2f, 2.8f, 63 }, { 3.4f, 3.6f, 53 }, 2.6f, 1.7f) - wave, 1.4f);
                break;
            case FigureLook::Knot: d = Join(d, Ellipsoid(p, { 0, 5.2f, 69.6f }, { 2.1f, 2.1f, 2 }) - wave, 0.5f); break;
            default: break;
        }
        // A plain min, so that beard and hair do not melt into each other.
        if (look.beard)
            d = std::min(d, Beard(look, p));
        // The hat is part of the hair's distance; HairColor asks Hat again to tell the two apart.
        return look.hat ? std::min(d, Hat(look, p)) : d;
    }

    float Whole(const FigureLook& look, const NiPoint3& p)
    {
        // Parts that are out of reach here are not asked: they shade nothing.
        constexpr float reach = 4, legs = 38, arms = 33, neck = 55, braid = 48;
        float d = Torso(look, p);
        if (p.z < legs + reach)
            d = std::min(d, Leg(Mirror(p)));
        if (p.z > arms - reach)
            d = std::min(d, Arm(look, Mirror(p)));
        if (p.z > neck - reach)
            d = std::min(d, Skull(look, p));
        if (p.z > braid - reach)
            d = std::min(d, Hair(look, p));
        return d;
    }

    // --- Colours ---

    static NiColor Weave(const NiColor& color, const NiPoint3& p, float strength)
    {
        const float threads = Fractal(p * 2.2f, 3), patches = Fractal(p * 0.35f, 2);
        return color * (1 + (threads - 0.5f) * strength + (patches - 0.5f) * 0.25f);
    }

    static NiColor Leather(const NiColor& color, const NiPoint3& p)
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

    // A bib, and below the belt all of the front.
    static bool IsApron(const FigureLook& look, const NiPoint3& p)
    {
        const float aside = std::abs(p.x);
        // Stays 2.5 above the hem so that the trimmed border shows. Below the belt it reaches 1.15
        // radians, about 66 degrees, to either side; above, it is a bib 6.8 wide up to z = 51.
        return p.y < 0 && p.z > look.hem + 2.5f &&
               (p.z < 41.8f ? std::atan2(aside, -p.y * 1.2f) < 1.15f : p.z < 51 && aside < 3.4f);
    }

    NiColor TorsoColor(const FigureLook& look, const NiPoint3& p)
    {
        const NiColor tunic = Rgb(look.tunic), trim = Rgb(look.trim);
        // Comes first, as the belt lies over tunic and apron. The bound of 1.02 is slightly wider
        // than the belt's own 0.95, so that its edges are leather too.
        if (std::abs(p.z - 41.8f) < 1.02f && std::abs(p.x) < 6.6f + look.belly)
        {
            const bool isBuckle = std::abs(p.x) < 1.3f && p.y < 0;
            const bool isHole = std::abs(p.x) < 0.7f && std::abs(p.z - 41.8f) < 0.6f;
            return isBuckle && !isHole ? Rgb(0xD9B45A) * (0.8f + Noise(p * 2) * 0.4f) : Leather(Rgb(look.leather), p);
        }
        const float hem = p.z - look.hem + 0.1f;
        // Bands along the hem, the sleeves' ends and the collar, with a thin line beside them.
        const float alongArm = (std::abs(p.x) - 6.3f) * 0.62f + (55.6f - p.z) * 0.78f;
        const float fromNeck = (p - NiPoint3{ 0, 0.4f, 59 }).Length() - 4.3f;
        // The distance to the nearest trimmed edge; 99 puts the sleeve out of the running away
        // from the arms. For the hem this gives a band up to 1.4 above it and a thin line from 1.8
        // to 2.2.
        const float border = std::min({ hem, p.z > 46 && std::abs(p.x) > 6.5f ? 4.9f - alongArm : 99, fromNeck });
        if (border < 1.5f)
            return Weave(trim, p, 0.2f);
        if (border > 1.9f && border < 2.3f)
            return Weave(trim * 0.9f, p, 0.2f);
        // A laced neck opening in front.
        if (p.y < 0 && std::abs(p.x) < 1.1f - (58 - p.z) * 0.17f && p.z > 51.5f)
            return std::abs(std::sin(p.z * 2.6f)) > 0.92f ? Rgb(look.leather) : Weave(Rgb(0xEFE6D2), p, 0.15f);
        const float folds = std::sin(std::atan2(p.y * 1.2f, p.x) * 8 + 1.2f) * Clamp01((41 - p.z) / 10) * 0.1f;
        if (look.apron && IsApron(look, p))
            return Weave(Rgb(look.apron) * (1 + folds), p, 0.2f);
        return Weave(tunic * (1 + folds), p, 0.3f);
    }

    NiColor ArmColor(const FigureLook& look, const NiPoint3& place)
    {
        const NiPoint3 p = AtHisShoulder(look, Mirror(place));
        // The bounds below are lengths along the arm. The elbow at x = 13, z = 47.2 gives 6.7 *
        // 0.62 + 8.4 * 0.78, about 10.7, just past the end of the shirt's sleeve at 10.6.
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
        // Ears, neck and the back of the head end here. The features below go by x and z alone and
        // would otherwise be painted on the back as well.
        if (p.y > -1.2f || p.z < 60.5f)
            return skin;
        // Each tint is laid over the one before, so their order counts: the white of the eye, then
        // iris, pupil and spark.
        const auto tint = [&](const NiColor& color, float share) { skin = Lerp(skin, color, Clamp01(share)); };
        // Cheeks, nose, lips.
        const bool hers = look.isWoman;
        tint(Rgb(0xD98C6E), 0.35f * Smooth(1.5f, 0.3f, NiPoint2{ p.x - 2, p.z - 64.1f }.Length()));
        tint(Rgb(0xD98C6E), 0.3f * Smooth(0.9f, 0.2f, NiPoint2{ p.x, p.z - 64.3f }.Length()));
        const float mouth = p.z - 62.75f - p.x * p.x * (hers ? 0.16f : 0.1f);
        // Half the lips' thickness, which runs out at x = sqrt(1.6), about 1.26. The last factor
        // of the tint fades the colour there; without it a thin line would go on to the side.
        const float lips = (hers ? 0.55f : 0.4f) * std::sqrt(std::max(1 - p.x * p.x / 1.6f, 0.f));
        tint(Rgb(hers ? 0xC05A50 : 0xB06850),
            (hers ? 0.8f : 0.6f) * Smooth(lips + 0.05f, lips - 0.15f, std::abs(mouth)) * Smooth(0, 0.15f, lips));
        tint(Rgb(0x6E3326), Smooth(0.12f, 0.05f, std::abs(mouth - 0.02f)) * Smooth(1.3f, 1.05f, p.x));
        // Eyes: white, iris, pupil, a spark; lashes and brows above.
        const float wide = hers ? 1.1f : 1;
        const NiPoint2 eye = { (p.x - 1.5f) / wide, (p.z - 65.65f) / wide };
        const float lid = NiPoint2{ eye.x / 0.82f, eye.y / (eye.y > 0 ? 0.36f : 0.42f) }.Length();
        tint(Rgb(0xEFEAE0), Smooth(1.05f, 0.95f, lid));
        if (lid < 1)
        {
            const float iris = NiPoint2{ eye.x + 0.05f, eye.y - 0.06f }.Length();
            tint(Rgb(look.eyes), Smooth(0.45f, 0.39f, iris));
            tint(Rgb(0x10181C), Smooth(0.22f, 0.16f, iris));
            // Uses the real x, not the mirrored one: both sparks lie 0.12 to the same side of
            // their eyes, as from one light.
            tint(Rgb(0xFFFFFF),
                Smooth(0.14f, 0.08f, NiPoint2{ place.x - (place.x > 0 ? 1.62f : -1.38f), p.z - 65.85f }.Length()));
            tint(Rgb(0x8A6A58), 0.6f * Smooth(0.2f, 0.45f, eye.y));
        }
        const float lash = lid > 0.95f && lid < (hers ? 1.45f : 1.3f) && eye.y > 0.02f;
        tint(Rgb(0x3A2418), lash * (hers ? 0.95f : 0.7f));
        const float brow = p.z - (hers ? 66.9f : 66.7f) + (p.x - 1.7f) * (p.x - 1.7f) * 0.2f - p.x * 0.05f;
        tint(Rgb(look.hair) * 0.7f, (hers ? 0.7f : 0.8f) * Smooth(hers ? 0.17f : 0.28f, 0.06f, std::abs(brow)) *
                                        Smooth(2.7f, 2.3f, p.x) * Smooth(0.45f, 0.7f, p.x));
        return skin;
    }

    NiColor HairColor(const FigureLook& look, const NiPoint3& p)
    {
        // A hat colour of 0 means no hat. The 0.15 is the margin by which a point may miss the
        // hat's surface and still be coloured as hat.
        if (look.hat && Hat(look, Mirror(p)) < 0.15f)
        {
            const float band = look.hatShape == FigureLook::Brimmed && std::abs(p.z - 70.6f) < 0.7f ? 0.55f : 1;
            return Weave(Rgb(look.hat) * band, p, 0.35f);
        }
        const float round = std::atan2(p.x, p.y + 1);
        // Round the head the noise changes fast, up and down slowly, which draws it out into
        // strands.
        const float strands =
            Noise({ round * 26, p.z * 0.35f, 3 }) * 0.6f + Noise({ round * 60, p.z * 0.3f, 9 }) * 0.4f;
        const float shine = Smooth(1.6f, 0, std::abs(p.z - 69.3f)) * 0.25f;
        return Rgb(look.hair) * (0.62f + strands * 0.75f + shine);
    }

    platform::Image PaintPortrait(const FigureLook& look, int32_t size, float width, float turn)
    {
        constexpr float top = 75; // of what is seen
        constexpr float from = 20, to = 16, near = 0.02f;
        constexpr int32_t steps = 48;
        platform::Image portrait(size, size);
        const float cosine = std::cos(turn), sine = std::sin(turn);
        // Turns the view about the z axis. At turn = 0 depth runs along y, from the face to the
        // back; at a quarter turn it runs along x.
        const auto place = [&](float x, float depth, float z) {
            return NiPoint3{ x * cosine + depth * sine, depth * cosine - x * sine, z };
        };
        const NiPoint3 light = NiPoint3{ -0.5f, -0.7f, 0.6f }.Unit();
        const bool showsArms = width > 20;
        // 99 stands for out of reach. Height never changes along a ray, so a part left out at one
        // step cannot turn up at a later one.
        const auto armAt = [&](const NiPoint3& p) { return showsArms && p.z < 60 ? Arm(look, Mirror(p)) : 99; };
        const auto distance = [&](const NiPoint3& p) {
            return std::min({ Skull(look, p), Hair(look, p), p.z < 60 ? Torso(look, p) : 99, armAt(p) });
        };
        Fill(portrait, { 0, 0, kPicture, kPicture },
            [&](float u, float v) -> NiColorA
            {
                // width is the side of the square that is seen, in model units: with width = 30, v
                // = 0.5 lies at z = 60.
                const float x = (u - 0.5f) * width, z = top - v * width;
                float depth = -from;
                for (int32_t i = 0; i < steps && depth < to; i++)
                {
                    const NiPoint3 p = place(x, depth, z);
                    const float left = distance(p);
                    if (left > near)
                    {
                        // Only 0.8 of the distance, since blended and stretched shapes can give
                        // more than the true one; at least near, so that a grazing ray still moves
                        // on.
                        depth += std::max(left * 0.8f, near);
                        continue;
                    }
                    const NiPoint3 normal = Solid{ distance, {}, {}, {}, 0.4f }.Normal(p);
                    const float hair = Hair(look, p), skull = Skull(look, p);
                    // A hit lies within near of some part, and twice that is allowed here. Hair is
                    // asked first, and the torso takes what no other part claims.
                    const NiColor color = hair < near * 2                    ? HairColor(look, p)
                                          : skull < near * 2 && skull < hair ? SkinColor(look, p)
                                          : armAt(p) < near * 2              ? ArmColor(look, p)
                                                                             : TorsoColor(look, p);
                    // From 0.45 on sides turned away up to 1.1 facing the light, which is fixed to
                    // the figure and not to the viewer.
                    const float shade = 0.45f + 0.65f * std::max(normal.Dot(light), 0.0f);
                    return { color.r * shade, color.g * shade, color.b * shade, 1 };
                }
                // A ray that passes the figure by or uses up its steps leaves the picture
                // transparent.
                return { 0, 0, 0, 0 };
            });
        return portrait;
    }
}
