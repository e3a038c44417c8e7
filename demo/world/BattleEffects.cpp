// What the game shows over and under its figures: marks on the ground, sparks of blows, light of magics, arrows, the
// signs of quests. All from one picture of signs.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/TableText.h"
#include "demo/interface/Brush.h"
#include "demo/models/Air.h"
#include "demo/world/SoundEvents.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiSourceTexture.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr float kPi = std::numbers::pi_v<float>;
        // A cell is 128 pixels square and the picture six cells each way, so 768 by 768 with room
        // for 36 signs. PaintSigns and Board both turn a sign's number into its cell by these two
        // values, and so must change together with them.
        constexpr int32_t kCell = 128, kColumns = 6;
        constexpr std::u16string_view kFolder = u"NModel\\Effect\\";

        // Cells of the picture.
        enum Sign : int32_t
        {
            // The order is the layout: a sign's number divided by kColumns gives its row, the
            // remainder its column. kStar is 13, so it lies in row 2, column 1, both counted from
            // 0. Thirty signs leave six cells free; from the 37th on a sign would fall outside the
            // picture.
            kSpark,
            kBurst,
            kGoldRing,
            kGreenRing,
            kGreyRing,
            kRedRing,
            kRedField,
            kBlueField,
            kCross,
            kPuff,
            kFlame,
            kBolt,
            kShield,
            kStar,
            kShaft,
            kPillar,
            kOffer, // "!"
            kStoryOffer,
            kLaterOffer,
            kReward, // "?"
            kStoryReward,
            kLaterReward,
            kStep, // of the trail to a goal
            kSwords,
            kWanted, // points at who is looked for
            kPerson,
            kFloor, // a light under somebody
            kWeb,
            kIce,
            kStone,
        };

        // Light of a shape of rays round the middle, 0 … 1.
        float Rays(float x, float y, float count, float reach)
        {
            // The angle runs from -pi to pi. Patterns built on it close without a seam on the left
            // side as long as they take a whole multiple of it, here and in Paint.
            const float far = std::hypot(x, y), turn = std::atan2(y, x);
            // The absolute cosine of half the multiplied angle peaks count times in a full turn,
            // and the sixth power narrows those peaks into rays. With a count of 8 there is one at
            // every 45 degrees.
            const float ray = std::pow(std::abs(std::cos(turn * count / 2)), 6.f);
            // Along a ray the light reaches by the full reach, between rays by 0.35 of it. It is
            // full up to 0.3 of that length and gone at 1.3 of it: with a reach of 0.9 the gaps
            // between rays go dark at about 0.41 from the middle.
            return std::clamp(1.3f - far / (reach * (0.35f + 0.65f * ray)), 0.f, 1.f);
        }

        // How far a point is from an exclamation mark, or from a question mark; below 0 inside.
        float DistanceToMark(float x, float y, bool question)
        {
            // y grows downward, so the dot at 0.68 sits near the bottom of the cell. Both marks
            // share it.
            const float dot = std::hypot(x, y - 0.68f) - 0.15f;
            if (!question)
            {
                // The bar of the exclamation mark tapers: half its width is 0.17 at y = -0.8 and
                // 0.1 from y = 0.4 down. The bar itself runs from -0.78 to 0.38, which leaves a
                // gap above the dot.
                const float half = 0.17f - 0.07f * std::clamp((y + 0.8f) / 1.2f, 0.f, 1.f);
                return std::min(dot, std::max(std::abs(x) - half, std::abs(y + 0.2f) - 0.58f));
            }
            // The short upright of the question mark, from y = 0.09 to 0.41; it carries on from
            // the lower end of the bow at 0.01, whose line is 0.12 thick to either side.
            const float stem = std::max(std::abs(x) - 0.11f, std::abs(y - 0.25f) - 0.16f);
            const bool isOpen = x < 0 && y > -0.35f; // the bow has no lower left part
            // The bow is a ring of radius 0.36 round (0, -0.35). In the quarter left out, the
            // distance is taken to the two places where the ring breaks off, (-0.36, -0.35) and
            // (0, 0.01), which gives the line round ends instead of a hard cut.
            const float bow = isOpen ? std::min(std::hypot(x + 0.36f, y + 0.35f), std::hypot(x, y - 0.01f)) - 0.12f
                                     : std::abs(std::hypot(x, y + 0.35f) - 0.36f) - 0.12f;
            // The least of the distances joins the three shapes into one, so that an outline drawn
            // by distance runs round the whole mark and not across its joints.
            return std::min({ dot, stem, bow });
        }

        // y = -1 is the top edge of the cell. Most shapes below are worked out as a distance or a
        // strength, which is then multiplied and clamped: the factor sets how soft the edge is, a
        // greater one making it sharper.
        Color Paint(Sign sign, float x, float y) // from the middle, -1 … 1
        {
            const float far = std::hypot(x, y), turn = std::atan2(y, x);
            // The dashes must be a whole number, or the pattern breaks where the angle jumps from
            // pi to -pi; 0 draws an unbroken ring.
            const auto ring = [&](Color color, float dashes)
            {
                // The line is strongest at 0.84 from the middle and ends 0.07 to either side. The
                // fainter glow spreads from 0.55 to beyond the inscribed circle and is at most
                // 0.3.
                const float line = 1 - std::abs(far - 0.84f) / 0.07f,
                            glow = 0.3f * std::max(0.f, 1 - std::abs(far - 0.8f) / 0.25f);
                // Where the cosine falls below -0.35 the line is weakened to a quarter, not
                // removed. For 8 dashes that makes eight gaps, together a little under two fifths
                // of the round.
                const float gap = dashes > 0 && std::cos(turn * dashes) < -0.35f ? 0.25f : 1;
                return Fade(Mix(color, 0xFFFFFFFF, 0.35f * std::clamp(line, 0.f, 1.f)),
                    std::clamp(std::max(line * 1.5f * gap, glow), 0.f, 1.f));
            };
            // The disc is fainter in the middle, 0.25, and grows with the square of the distance
            // to about 0.66 at its rim, so a figure standing on it stays readable while the border
            // shows.
            const auto field = [&](Color color)
            { return far < 0.95f ? Fade(color, 0.25f + 0.45f * far * far) : Color(0); };
            const auto mark = [&](Color top, Color bottom, bool question)
            {
                // One distance serves twice: the face turns into the dark outline from 0 to 0.025
                // outside the shape, and the whole fades out between about 0.037 and 0.07. The
                // outline therefore lies round the mark and takes nothing from its face.
                const float distance = DistanceToMark(x, y, question);
                const Color face = Mix(top, bottom, std::clamp(0.5f + y / 2, 0.f, 1.f));
                return Fade(Mix(face, 0xFF2A1A08, std::clamp(distance * 40, 0.f, 1.f)),
                    std::clamp((0.07f - distance) * 30, 0.f, 1.f));
            };
            switch (sign)
            {
                case kOffer: return mark(0xFFFFF0A0, 0xFFE8A820, false);
                case kStoryOffer: return mark(0xFFFFD8A0, 0xFFF06A18, false);
                case kLaterOffer: return mark(0xFFD8DCE0, 0xFF8A9098, false);
                case kReward: return mark(0xFFFFF0A0, 0xFFE8A820, true);
                case kStoryReward: return mark(0xFFFFD8A0, 0xFFF06A18, true);
                case kLaterReward: return mark(0xFFD8DCE0, 0xFF8A9098, true);
                case kStep:
                    return Fade(Mix(0xFFFFC040, 0xFFFFFFD8, std::clamp(1 - far * 1.6f, 0.f, 1.f)),
                        std::clamp(1.05f - far * 1.15f, 0.f, 0.9f));
                case kSpark: return Fade(Mix(0xFFFFC860, 0xFFFFFFFF, 1 - far), Rays(x, y, 8, 0.9f));
                case kBurst: return Fade(Mix(0xFFFF5A20, 0xFFFFF0B0, 1.1f - far), Rays(x, y, 12, 0.95f));
                case kGoldRing: return ring(0xFFFFD050, 0);
                case kGreenRing: return ring(0xFF62E060, 0);
                case kGreyRing: return ring(0xFF8C94A0, 0);
                case kRedRing: return ring(0xFFFF4030, 8);
                case kRedField: return field(0xFFFF3020);
                case kBlueField: return field(0xFF3080FF);
                case kCross:
                {
                    // Each max is a bar, 0.4 by 1.4, and the min joins the two into a cross. In
                    // the middle the value is -0.2, which gives the full 0.8 of white below.
                    const float arm = std::min(std::max(std::abs(x) - 0.2f, std::abs(y) - 0.7f),
                        std::max(std::abs(y) - 0.2f, std::abs(x) - 0.7f));
                    return Fade(Mix(0xFF40E070, 0xFFFFFFFF, std::clamp(-arm * 4, 0.f, 0.8f)),
                        std::clamp(0.6f - arm * 7, 0.f, 1.f));
                }
                case kPuff:
                {
                    // The two waves have whole numbers of bumps, 5 and 9, so the outline closes.
                    // It wanders between about 0.51 and 0.89 and hence stays within the cell.
                    const float edge = 0.7f + 0.12f * std::sin(turn * 5) + 0.07f * std::sin(turn * 9 + 1);
                    return Fade(0xFFD8CCB4, 0.75f * std::clamp((edge - far) * 3, 0.f, 1.f));
                }
                case kFlame:
                    return Fade(Mix(0xFFFF4A10, 0xFFFFFFD0, std::clamp(1.25f - far * 1.6f, 0.f, 1.f)),
                        std::clamp((0.85f + 0.1f * std::sin(turn * 7) - far) * 2.5f, 0.f, 1.f));
                case kBolt:
                {
                    // The bolt is a line whose x swings with y, by 0.34 at the most. It runs
                    // through the full height of the cell, so that a board shows it from end to
                    // end without a gap.
                    const float way = 0.22f * std::sin(y * 9) + 0.12f * std::sin(y * 23 + 1), off = std::abs(x - way);
                    return Fade(Mix(0xFF6090FF, 0xFFFFFFFF, std::clamp(1 - off * 9, 0.f, 1.f)),
                        std::clamp(1.1f - off * 5, 0.f, 1.f));
                }
                case kShield:
                {
                    // The sides are upright in the upper half and draw together below it: at y = 1
                    // the 0.75 taken off for y uses up the whole half width, which makes the
                    // point. The second term cuts the top flat at y = -0.75.
                    const float edge = std::abs(x) + std::max(y, 0.f) * 0.75f;
                    const float inside = std::min(0.75f - edge, 0.75f + y);
                    return Fade(Mix(0xFFA8D4FF, 0xFF4878B8, std::clamp(inside * 4, 0.f, 1.f)),
                        std::clamp(inside * 14, 0.f, 0.9f));
                }
                case kStar:
                    // The quarter turn puts a tip at the top, where the angle is -pi/2. Tips reach
                    // 0.9 from the middle and the notches between them 0.2.
                    return Fade(
                        0xFFFFE860, std::clamp((0.55f + 0.35f * std::cos((turn + kPi / 2) * 5) - far) * 12, 0.f, 1.f));
                case kShaft: return 0xFF7A5230;
                case kSwords:
                {
                    // Works in the blade's own directions: along runs from the lower corner of the
                    // cell to the upper one, across is the distance from that line. A side of -1
                    // mirrors x and gives the second sword.
                    const auto blade = [&](float side)
                    {
                        const float along = (x * side - y) / 1.414f, across = std::abs(x * side + y) / 1.414f;
                        const float guard = std::max(std::abs(along + 0.45f) - 0.06f, across - 0.3f);
                        // Half the blade's width is 0.09 up to 0.7 along and then shrinks to
                        // nothing at 0.95, which makes the tip.
                        const float edge = 0.09f * std::clamp((0.95f - along) * 4, 0.f, 1.f);
                        return std::min(guard, std::max(std::abs(along - 0.1f) - 0.85f, across - edge));
                    };
                    const float distance = std::min(blade(1), blade(-1));
                    return Fade(Mix(0xFFF4F6FA, 0xFF3A1408, std::clamp(distance * 24, 0.f, 1.f)),
                        std::clamp((0.07f - distance) * 30, 0.f, 1.f));
                }
                case kWanted:
                {
                    // A triangle with its flat side up at y = -0.62 and its point down at y = 0.7,
                    // towards whoever stands below. 0.8 and 0.6 make a direction of length 1, so
                    // the slanting sides give true distances and the outline is as thick there as
                    // on top.
                    const float distance = std::max(std::abs(x) * 0.8f + y * 0.6f - 0.42f, -0.62f - y);
                    return Fade(Mix(0xFFFF6A40, 0xFF4A0A04, std::clamp(distance * 20 + 0.6f, 0.f, 1.f)),
                        std::clamp((0.06f - distance) * 30, 0.f, 1.f));
                }
                case kPerson:
                {
                    const float head = std::hypot(x, y + 0.45f) - 0.27f;
                    // The upper half of an ellipse with its middle at y = 0.85; the second term
                    // cuts off what lies below that. The shoulders so begin at -0.1, just over the
                    // lower end of the head at -0.18.
                    const float body = std::max(std::hypot(x / 0.6f, (y - 0.85f) / 0.95f) - 1, y - 0.85f);
                    return Fade(0xFF9CC8F0, 0.85f * std::clamp((0.03f - std::min(head, body)) * 24, 0.f, 1.f));
                }
                case kFloor:
                {
                    const float light = std::clamp(1 - far, 0.f, 1.f), line = 1 - std::abs(far - 0.82f) / 0.05f;
                    return Fade(Mix(0xFFE0A040, 0xFFFFF4D0, light), std::clamp(std::max(light * 0.8f, line), 0.f, 1.f));
                }
                case kWeb:
                {
                    // The sine is 0 in ten directions, the spokes; times the distance it keeps
                    // them about equally thin all the way out. The cosine shifts the cross threads
                    // by 0.06: the first lies at 0.19 on a spoke and at 0.31 midway between two.
                    const float spokes = std::abs(std::sin(turn * 5)) * far, hang = far + 0.06f * std::cos(turn * 10);
                    const float line = std::min(spokes, 0.16f * std::abs(std::sin(hang * kPi * 4)));
                    return far < 0.95f ? Fade(0xFFF0F2F4, std::clamp(1.1f - line * 22, 0.f, 1.f)) : Color(0);
                }
                case kIce:
                {
                    // Six arms, as the sine of three times the angle passes 0 six times in a
                    // round.
                    const float arms = std::abs(std::sin(turn * 3)) * far;
                    const float twigs =
                        std::abs(std::sin(far * 12)) * 0.25f + std::abs(std::sin(turn * 3 + 0.6f)) * 0.2f;
                    return Fade(Mix(0xFF70B8F0, 0xFFFFFFFF, std::clamp(1 - far, 0.f, 1.f)),
                        far < 0.9f ? std::clamp(1.2f - std::min(arms * 9, twigs * 8), 0.f, 1.f) : 0);
                }
                case kStone:
                {
                    // The two waves add up to no more than 0.5 either way, so the grain stays
                    // within 0 and 1 without a clamp. There is no fade: stone fills its cell to
                    // the edges, as kShaft does, and the board gives it its outline.
                    const float grain = 0.5f + 0.25f * std::sin(x * 11 + y * 3) + 0.25f * std::sin(y * 17 - x * 5);
                    return Mix(0xFF5A544C, 0xFFA09888, grain);
                }
                case kPillar:
                    // The light is gone at 0.8 to either side and at the top edge, and fullest low
                    // down. On the boards of Around this gives separate beams that rise from the
                    // ground and die away, with no visible upper edge.
                    return Fade(Mix(0xFF70F0A0, 0xFFFFFFFF, std::clamp(0.8f - std::abs(x), 0.f, 1.f)),
                        std::clamp(0.8f - std::abs(x), 0.f, 1.f) * std::clamp((1 + y) * 0.6f, 0.f, 1.f));
            }
            // Cells whose number has no sign end here and stay empty.
            return 0;
        }

        Image PaintSigns()
        {
            Image picture(kCell * kColumns, kCell * kColumns);
            for (int32_t sign = 0; sign < kColumns * kColumns; sign++)
            {
                const int32_t left = sign % kColumns * kCell, top = sign / kColumns * kCell;
                // Dividing by half a cell and taking off 1 turns 0 … 128 into -1 … 1, the range
                // Paint works in. Cell 13 has its corner at 128, 256. The loop also visits the
                // unused numbers, for which Paint gives 0.
                Draw(picture, { left, top, left + kCell, top + kCell },
                    [sign](float x, float y) { return Paint(Sign(sign), x / (kCell / 2) - 1, y / (kCell / 2) - 1); });
            }
            return picture;
        }

        // --- Shapes, 40 units to a metre ---

        NiPointer<NiMesh> Board(const NiPoint3 (&corners)[4], Sign sign, bool bright)
        {
            // The edges are drawn in by half a pixel of the whole picture, 0.5 / 768. Without
            // this, smoothing at a board's border would mix in the neighbouring cell, and a thin
            // line of another sign would show.
            constexpr float kShare = 1.f / kColumns, kInside = 0.5f / kCell * kShare;
            const NiPointer<NiMesh> mesh = BuildCornerQuad(corners);
            const auto textures = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
            // The corners have to come as upper left, upper right, lower left, lower right: odd
            // ones take the cell's right edge, the last two its lower edge. Another order mirrors
            // or twists the sign.
            for (size_t i = 0; i < 4; i++)
                textures[i] = { float(sign % kColumns) * kShare + (i % 2 ? kShare - kInside : kInside),
                    float(sign / kColumns) * kShare + (i / 2 ? kShare - kInside : kInside) };
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            // The name bears no folder. That is why WriteEffects, WriteCharacterEffects and
            // WriteBullets each lay a copy of the picture beside the models they save.
            texture->SetFilename(u"signs.dds");
            ApplyPictureLook(*mesh, texture);
            if (bright)
            {
                // With a destination factor of One the background is kept in full and the sign is
                // added to it, so it can only brighten. Dark parts vanish this way, which is why
                // the signs with dark outlines, such as the quest marks and the swords, are built
                // with bright off.
                const NiPointer<NiAlphaProperty> light = new NiAlphaProperty;
                light->SetBlending(true);
                light->SetDestination(NiAlphaProperty::Factor::One);
                mesh->AttachProperty(light);
            }
            return mesh;
        }

        // The board lies level, with the top of the sign towards +y. The height lifts it off the
        // ground, 2 units being 5 cm; level with the ground the two surfaces would flicker through
        // each other.
        NiPointer<NiMesh> Flat(float half, Sign sign, bool bright = false, float height = 2)
        {
            return Board(
                { { -half, half, height }, { half, half, height }, { -half, -half, height }, { half, -half, height } },
                sign, bright);
        }

        // The billboard node turns its child towards the camera. The board is centred on the node,
        // so half of it hangs below the origin, and callers move the node, not the board, to place
        // it.
        NiPointer<NiAVObject> Facing(float half, Sign sign, bool bright)
        {
            const NiPointer<NiBillboardNode> node = new NiBillboardNode;
            node->AttachChild(Board(
                { { -half, half, 0 }, { half, half, 0 }, { -half, -half, 0 }, { half, -half, 0 } }, sign, bright));
            return node;
        }

        // Two boards that cross, for what stands upright.
        NiPointer<NiAVObject> Standing(float halfWidth, float height, Sign sign, bool bright = true)
        {
            // One board stands along x, the other along y, so from any side at least one shows its
            // face. They start at height 0 and grow upward, unlike Facing, which is centred.
            const NiPointer<NiNode> node = new NiNode;
            for (const NiPoint2 side : { NiPoint2{ halfWidth, 0 }, { 0, halfWidth } })
                node->AttachChild(Board({ { -side.x, -side.y, height }, { side.x, side.y, height },
                                            { -side.x, -side.y, 0 }, { side.x, side.y, 0 } },
                    sign, bright));
            return node;
        }

        // Boards round whoever stands in their middle: none cuts through him.
        NiPointer<NiAVObject> Around(float radius, float height, Sign sign)
        {
            constexpr int32_t kBoards = 8;
            const NiPointer<NiNode> node = new NiNode;
            const auto corner = [=](int32_t i)
            {
                // The half step only turns the ring of boards. Corner 8 falls on corner 0 again, a
                // full round later, so the last board closes the ring. With a radius of 22 the
                // middle of a board is about 20 units away from the figure.
                const float angle = (float(i) + 0.5f) * 2 * kPi / kBoards;
                return NiPoint2{ radius * std::cos(angle), radius * std::sin(angle) };
            };
            for (int32_t i = 0; i < kBoards; i++)
            {
                const NiPoint2 from = corner(i), to = corner(i + 1);
                node->AttachChild(Board(
                    { { from.x, from.y, height }, { to.x, to.y, height }, { from.x, from.y, 0 }, { to.x, to.y, 0 } },
                    sign, true));
            }
            return node;
        }

        // --- Movement ---

        struct Step
        {
            // The size is a factor on the shape as built, 1 leaving it unchanged. Steps must be in
            // order of time, as the last one gives the length of the whole course.
            float time, size;
            float up = 0;   // units
            float turn = 0; // degrees
        };
        using Course = std::initializer_list<Step>;

        // Each step sets a key for size, height and turn alike, so the three always cover the same
        // span of time. Turns are about the upright axis.
        NiPointer<NiTransformData> CurveOf(Course course)
        {
            const NiPointer<NiTransformData> curve = new NiTransformData;
            for (const Step& step : course)
            {
                curve->scale.Add(step.time, step.size);
                curve->translation.Add(step.time, { 0, 0, step.up });
                // Rotations are kept as quaternions, which hold an attitude and not a number of
                // turns, and a blend between two goes the short way round. Steps must therefore
                // lie less than 180 degrees apart: 0 straight to 360 would not move at all, hence
                // the steps of 120 in kTurning.
                curve->rotation.keys.push_back(
                    { step.time, NiQuaternion::FromMatrix(NiMatrix3::RotationZ(step.turn * kPi / 180)) });
            }
            return curve;
        }

        // What flies off while the body does what it does.
        using Clouds = std::initializer_list<Cloud>;
        // Wrap gives a cloud this name and SaveOnce looks it up by the same one, so both must
        // count the clouds in the same order.
        std::string NameOf(size_t cloud) { return "Cloud" + std::to_string(cloud); }

        // Body holds the boards and is what the courses move; the clouds hang beside it on the
        // root. Below Body, particles would shrink and turn with it, and would be down to a
        // hundredth of their size when the course of a blow ends.
        NiPointer<NiNode> Wrap(std::initializer_list<NiPointer<NiAVObject>> parts, Clouds clouds = {})
        {
            const NiPointer<NiNode> body = new NiNode, root = new NiNode;
            body->SetName("Body");
            for (const auto& part : parts)
                body->AttachChild(part);
            root->AttachChild(body);
            for (size_t i = 0; i < clouds.size(); i++)
            {
                const NiPointer<NiPSParticleSystem> cloud = MakeCloud(clouds.begin()[i]);
                cloud->SetName(NameOf(i));
                root->AttachChild(cloud);
            }
            return root;
        }

        // It goes on for as long as it is shown, or, as smoke, for one round.
        bool SaveLoop(std::u16string_view name, Course course, std::initializer_list<NiPointer<NiAVObject>> parts,
            Clouds clouds = {})
        {
            const NiPointer<NiNode> root = Wrap(parts, clouds);
            // An empty course makes a model that stands still and has no controller, as for the
            // arrow or the rings of those who are done. The check also guards the reading of the
            // last step below.
            if (course.size())
            {
                const NiPointer<NiTransformController> controller = new NiTransformController;
                controller->SetInterpolator(new NiTransformInterpolator(CurveOf(course)));
                controller->SetBeginKeyTime(0);
                controller->SetEndKeyTime((course.end() - 1)->time);
                // Body then stays at its last step, as good as gone, while the particles are still
                // in the air: kBlast ends at 0.8, yet smoke born at 0.15 lives 0.9 more. Only the
                // first cloud is asked, so one with a burst has to come first.
                if (clouds.size() && clouds.begin()->burst > 0) // it lasts longer
                    controller->SetCycle(NiTimeController::Cycle::Clamp);
                // The name ties this to Wrap, which gives it to the node that holds the boards.
                controller->SetTarget(root->GetObjectByName("Body"));
            }
            return SaveObject(std::u16string(kFolder) + std::u16string(name) + u".nif", root);
        }

        // It is seen once, and goes.
        bool SaveOnce(std::u16string_view name, Course course, std::initializer_list<NiPointer<NiAVObject>> parts,
            Clouds clouds = {})
        {
            // Three files with one base name come out of this: the model, the sequence that moves
            // it, and the description that joins them. The table has to name the last, the .kfm,
            // for these effects.
            const std::u16string base = std::u16string(kFolder) + std::u16string(name);
            // Characters are narrowed one by one, which keeps the name intact only as long as it
            // is plain ASCII.
            const std::string file(name.begin(), name.end());
            const NiPointer<NiSequenceData> sequence = new NiSequenceData;
            // The entry in the actor description below uses the same name; the two must agree for
            // the sequence to be found in its file.
            sequence->SetName("birth");
            // The course must not be empty here: its last step is read without a check, unlike in
            // SaveLoop.
            sequence->SetDuration((course.end() - 1)->time);
            sequence->SetCycle(NiSequenceData::Cycle::Clamp);
            sequence->evaluators.push_back(new NiTransformEvaluator("Body", CurveOf(course)));
            // The sequence also drives the particles. Each evaluator names a cloud's node, its
            // emitter and the birth rate as the value to steer, so the particles come out when the
            // sequence plays and in step with the body.
            for (size_t i = 0; i < clouds.size(); i++)
            {
                const NiPointer<NiFloatEvaluator> births = new NiFloatEvaluator;
                births->node = NameOf(i);
                births->controllerType = "NiPSEmitParticlesCtlr";
                births->controllerId = kCloudSource;
                births->interpolatorId = "BirthRate";
                // A birth rate is a single number, so just the first channel carries data.
                births->channels[0] = NiEvaluator::kFloat;
                births->data = MakeBurst(clouds.begin()[i]);
                sequence->evaluators.push_back(births);
            }
            NiActorDescription actor;
            actor.modelFile = file + ".nif";
            actor.sequences.push_back({ 1, file + ".kf", "birth", -1, {} });
            // The chain stops at the first file that can't be saved, and the ones after it are
            // then not written.
            return SaveObject(base + u".nif", Wrap(parts, clouds)) && SaveObject(base + u".kf", sequence) &&
                   actor.Save(base + u".kfm");
        }

        bool WriteModels()
        {
            // static is needed: a constexpr initializer_list points to an array, and that address
            // is a constant only if the array has static storage. The courses written directly
            // into a call last until that call is over, which is long enough as they are read
            // within it.
            static constexpr Course kTurning = { { 0, 1, 0, 0 }, { 1.5f, 1, 0, 120 }, { 3, 1, 0, 240 },
                { 4.5f, 1, 0, 360 } };
            // First and last step are alike, here as in kHover, so the loop runs on without a
            // jump.
            static constexpr Course kPulse = { { 0, 1 }, { 0.4f, 0.88f }, { 0.8f, 1 } };
            // The end at 0.01 is what makes a sign go: SaveOnce holds the last step, and a board
            // with a half width of 26 is then 0.26 units, less than a centimetre.
            static constexpr Course kFlash = { { 0, 0.3f }, { 0.08f, 1.2f, 0, 20 }, { 0.2f, 1, 0, 30 },
                { 0.38f, 0.01f, 0, 45 } };
            static constexpr Course kRise = { { 0, 0.2f, -20 }, { 0.3f, 1, 0 }, { 0.8f, 0.9f, 20 },
                { 1.1f, 0.01f, 34 } };
            static constexpr Course kSpread = { { 0, 0.2f }, { 0.25f, 0.9f }, { 0.6f, 1.3f, 6 }, { 0.8f, 0.01f, 9 } };
            static constexpr Course kBlast = { { 0, 0.2f, 14 }, { 0.25f, 0.9f, 22 }, { 0.6f, 1.3f, 32 },
                { 0.8f, 0.01f, 34 } }; // clear of the ground
            static constexpr Course kPlume = { { 0, 0.3f, 10 }, { 0.8f, 1, 50 }, { 2.2f, 1.6f, 130 },
                { 3, 0.01f, 170 } };
            // Half widths of the boards, not radii of what is seen. The ring's line lies at 0.84
            // of it, so about 22 units or 55 cm from the figure; the disc of a field ends at 0.95
            // of 36, about 34 units.
            constexpr float kRing = 26, kField = 36;
            const auto cross = [](float x, float y, float z)
            {
                const NiPointer<NiAVObject> sign = Facing(7, kCross, false);
                sign->SetTranslate({ x, y, z });
                return sign;
            };
            // The turn is in radians and sets a star's place on a circle of 13 units. Spread
            // evenly, as at 0, 2 pi / 3 and 4 pi / 3, the stars circle the head once kTurning
            // moves the Body that holds them.
            const auto star = [](float turn)
            {
                const NiPointer<NiAVObject> sign = Facing(5, kStar, false);
                sign->SetTranslate({ 13 * std::cos(turn), 13 * std::sin(turn), 0 });
                return sign;
            };
            // It springs up a little too large, settles, lies still from 0.4 to 1.5 and is then
            // drawn in.
            static constexpr Course kGrow = { { 0, 0.2f }, { 0.25f, 1.05f }, { 0.4f, 1 }, { 1.5f, 1 },
                { 1.9f, 0.01f } };
            static constexpr Course kSnow = { { 0, 0.9f, 120 }, { 0.5f, 1, 70, 60 }, { 1.1f, 1, 10, 130 },
                { 1.5f, 0.01f, 0, 150 } };
            const auto flake = [](float x, float y, float z)
            {
                const NiPointer<NiAVObject> sign = Facing(9, kIce, true);
                sign->SetTranslate({ x, y, z });
                return sign;
            };
            // The burst lasts a twelfth of a second and the births are a rate, so count * 12 gives
            // about count sparks: 14 for a hit means a rate of 168. The pull grows with the speed,
            // so quicker sparks fly wider but bend down in the same manner.
            const auto sparks = [](float count, float speed, float size, const NiColor& color)
            {
                return Cloud{ .picture = AirPicture::Glow,
                    .glows = true,
                    .reach = { 2, 2, 2 },
                    .births = count * 12,
                    .burst = 1 / 12.f,
                    .life = 0.5f,
                    .speed = speed,
                    .spread = kPi,
                    .pull = { 0, 0, -2.2f * speed },
                    .size = size,
                    .shrinkTime = 0.3f,
                    .colors = { { 0, { 1, 1, 1, 1 } }, { 0.35f, NiColorA(color, 1) }, { 1, NiColorA(color, 0) } } };
            };
            // Here the caller chooses the burst and the rate follows from it: 16 motes over 0.4
            // make a rate of 40. The burst must be above 0, as it is divided by, and as SaveLoop
            // takes 0 for a cloud without end.
            const auto motes = [](float count, float radius, float burst, const NiColor& color)
            {
                return Cloud{ .picture = AirPicture::Glow,
                    .glows = true,
                    .source = { 0, 0, 10 },
                    .reach = { radius, radius, 10 },
                    .births = count / burst,
                    .burst = burst,
                    .life = 0.9f,
                    .speed = 70,
                    .spread = 0.1f,
                    .sway = 60,
                    .size = 4,
                    .growTime = 0.15f,
                    .shrinkTime = 0.4f,
                    .colors = { { 0, { 1, 1, 1, 1 } }, { 0.4f, NiColorA(color, 1) }, { 1, NiColorA(color, 0) } } };
            };
            constexpr NiColor kGold{ 1, 0.75f, 0.25f }, kFire{ 1, 0.45f, 0.08f }, kGreen{ 0.4f, 1, 0.5f },
                kBlue{ 0.45f, 0.65f, 1 };
            // 60 for 0.15 makes about nine puffs, large and slow, that outlast the sparks of the
            // same blast.
            const Cloud smoke{ .picture = AirPicture::Puff,
                .reach = { 10, 10, 6 },
                .births = 60,
                .burst = 0.15f,
                .life = 0.9f,
                .speed = 40,
                .spread = 1.2f,
                .size = 26,
                .growTime = 0.8f,
                .colors = { { 0, { 0.5f, 0.4f, 0.34f, 0.6f } }, { 1, { 0.4f, 0.38f, 0.36f, 0 } } } };
            const Cloud stones{ .picture = AirPicture::Stones,
                .reach = { 4, 4, 2 },
                .births = 120,
                .burst = 0.08f,
                .life = 0.8f,
                .speed = 130,
                .spread = 0.9f,
                .pull = { 0, 0, -330 },
                .tumble = 20,
                .shrinkTime = 0.2f };
            // No burst is set, so these go on for as long as the fireball does. They stay where
            // they were born and so form its tail; at a rate of 70 and a life of 0.45, some 30 are
            // alive at once.
            const Cloud flames{ .picture = AirPicture::Flame,
                .pictures = 8,
                .glows = true,
                .staysBehind = true,
                .reach = { 4, 4, 4 },
                .births = 70,
                .life = 0.45f,
                .speed = 10,
                .size = 13,
                .shrinkTime = 0.3f };
            static constexpr Course kHover = { { 0, 1, 30 }, { 0.8f, 1.06f, 34 }, { 1.6f, 1, 30 } };
            // Height is passed as twice the half width, so the square cell isn't stretched. Marks
            // of the story are a little larger, besides having another colour.
            constexpr float kMark = 8, kStoryMark = 9.5f;
            // The calls are joined by &&, so the first model that can't be saved ends the work and
            // gives false. The names are those kEntries refers to; a renamed model has to be
            // renamed there too.
            return SaveLoop(u"quest_ready", kHover, { Standing(kMark, 2 * kMark, kOffer, false) }) &&
                   SaveLoop(
                       u"quest_ready_story", kHover, { Standing(kStoryMark, 2 * kStoryMark, kStoryOffer, false) }) &&
                   SaveLoop(u"quest_later", kHover, { Standing(kMark, 2 * kMark, kLaterOffer, false) }) &&
                   SaveLoop(u"quest_finish", kHover, { Standing(kMark, 2 * kMark, kReward, false) }) &&
                   SaveLoop(
                       u"quest_finish_story", kHover, { Standing(kStoryMark, 2 * kStoryMark, kStoryReward, false) }) &&
                   SaveLoop(u"quest_doing", kHover, { Standing(kMark, 2 * kMark, kLaterReward, false) }) &&
                   SaveLoop(u"quest_target", kHover, { Standing(10, 20, kWanted, false) }) &&
                   SaveLoop(u"fight", kHover, { Facing(16, kSwords, false) }) &&
                   SaveLoop(u"trail", kPulse, { Flat(6, kStep, true, 4) }) &&
                   SaveLoop(u"selected", kTurning, { Flat(kRing, kGoldRing) }) &&
                   SaveLoop(u"selected_done", {}, { Flat(kRing, kGoldRing), Flat(kRing * 0.8f, kGreyRing) }) &&
                   SaveLoop(u"ready", kPulse, { Flat(kRing, kGreenRing) }) &&
                   SaveLoop(u"done", {}, { Flat(kRing * 0.85f, kGreyRing) }) &&
                   SaveLoop(u"target", kTurning, { Flat(kRing * 1.1f, kRedRing) }) &&
                   SaveLoop(u"area", kPulse, { Flat(kField, kRedField) }) &&
                   SaveLoop(u"area_own", kPulse, { Flat(kField, kBlueField) }) &&
                   SaveLoop(u"ready_large", kPulse, { Flat(2 * kRing, kGreenRing) }) &&
                   SaveLoop(u"done_large", {}, { Flat(2 * kRing * 0.85f, kGreyRing) }) &&
                   SaveLoop(u"target_large", kTurning, { Flat(2 * kRing * 1.1f, kRedRing) }) &&
                   SaveLoop(u"stars", kTurning, { star(0), star(2 * kPi / 3), star(4 * kPi / 3) }) &&
                   SaveOnce(u"hit", kFlash, { Facing(26, kSpark, true) }, { sparks(14, 170, 3, kGold) }) &&
                   SaveOnce(u"hit_critical", kFlash, { Facing(44, kBurst, true), Facing(26, kSpark, true) },
                       { sparks(30, 250, 4, kFire) }) &&
                   SaveOnce(u"evade", kSpread, { Facing(16, kPuff, false) }) &&
                   SaveOnce(u"firesmoke", kPlume, { Facing(34, kPuff, false), Facing(16, kFlame, true) }) &&
                   SaveOnce(u"immune", kRise, { Facing(20, kShield, false) }) &&
                   SaveOnce(u"healed", kRise, { cross(-10, 0, 0), cross(9, -6, 12), cross(2, 8, 24) },
                       { motes(16, 14, 0.4f, kGreen) }) &&
                   SaveOnce(u"levelup", kRise, { Around(22, 90, kPillar), Facing(30, kSpark, true) },
                       { motes(50, 26, 0.7f, kGold) }) &&
                   SaveLoop(u"burst", kBlast, { Facing(38, kBurst, true), Facing(26, kFlame, true) },
                       { sparks(46, 280, 4.5f, kFire), smoke, stones }) &&
                   SaveLoop(u"lightning",
                       { { 0, 1 }, { 0.12f, 0.9f, 0, 50 }, { 0.24f, 1.05f, 0, 130 }, { 0.45f, 0.01f, 0, 150 } },
                       { Standing(40, 240, kBolt), Flat(44, kSpark, true) }, { sparks(28, 240, 3.6f, kBlue) }) &&
                   SaveLoop(u"heal",
                       { { 0, 0.4f, 0, 0 }, { 0.4f, 1, 0, 90 }, { 1, 1, 4, 180 }, { 1.3f, 0.01f, 6, 200 } },
                       { Around(22, 100, kPillar), Flat(30, kGreenRing, true) }, { motes(36, 24, 0.8f, kGreen) }) &&
                   SaveLoop(u"dust", kSpread, { Facing(22, kPuff, false) }) &&
                   SaveLoop(u"flash", kFlash, { Facing(20, kSpark, true) }) &&
                   SaveLoop(u"web", kGrow, { Flat(34, kWeb) }) && SaveLoop(u"rime", kGrow, { Flat(26, kIce, true) }) &&
                   SaveLoop(u"embers", kGrow, { Flat(20, kFlame, true), Facing(10, kFlame, true) }) &&
                   SaveLoop(u"blizzard", kSnow,
                       { flake(-24, 4, 0), flake(20, -18, 12), flake(4, 22, 30), flake(-10, -22, 44), flake(26, 12, 58),
                           flake(-22, 18, 70), Flat(46, kIce, true) }) &&
                   SaveLoop(u"snare", kTurning, { Flat(24, kWeb), Standing(16, 26, kWeb, false) }) &&
                   SaveLoop(u"coals", kPulse, { Flat(24, kFlame, true), Flat(28, kRedRing) }) &&
                   SaveLoop(u"frost", kTurning, { Flat(24, kIce, true), flake(-13, 0, 30), flake(12, -8, 44) }) &&
                   SaveLoop(u"hush", kTurning, { star(0), star(kPi) }) &&
                   SaveOnce(u"spell", kRise, { Around(20, 60, kPillar), Flat(30, kGoldRing, true) }) &&
                   SaveLoop(u"fireball", { { 0, 1 }, { 0.1f, 0.85f }, { 0.2f, 1 } },
                       { Facing(15, kFlame, true), Facing(22, kBurst, true) }, { flames }) &&
                   SaveLoop(u"arrow", {},
                       { Board(
                             { { -0.7f, 16, 0 }, { 0.7f, 16, 0 }, { -0.7f, -16, 0 }, { 0.7f, -16, 0 } }, kShaft, false),
                           Board({ { 0, 16, 0.7f }, { 0, 16, -0.7f }, { 0, -16, 0.7f }, { 0, -16, -0.7f } }, kShaft,
                               false) });
        }

        // --- Their table ---

        struct Entry
        {
            // The ending of the model follows from how it was saved: .nif for what SaveLoop
            // writes, .kfm for what SaveOnce writes. Several keys may share one model.
            const char16_t *key, *model, *place;
            int32_t sound = 0;
        };
        // Marks for the ground go to the feet, blows to the middle and signs such as quests and
        // stars to the head. The models are built to match: Flat lies just above its origin,
        // Facing is centred on it.
        constexpr const char16_t *kFeet = u"ALIGN_BOTTOM", *kMiddle = u"ALIGN_VCENTER", *kHead = u"ALIGN_TOP";
        constexpr Entry kEntries[] = {
            { u"EFT_CHAR_TURNSELECT_ON", u"selected.nif", kFeet },
            { u"EFT_CHAR_TURNSELECT_OFF", u"selected_done.nif", kFeet },
            { u"EFT_CHAR_TURNMARK_ON", u"ready.nif", kFeet },
            { u"EFT_CHAR_TURNMARK_OFF", u"done.nif", kFeet },
            { u"EFT_ENABLEATTACKAREA", u"target.nif", kFeet },
            { u"EFT_ATTACKAREA", u"area.nif", kFeet },
            { u"EFT_ATTACKAREAME", u"area_own.nif", kFeet },
            { u"EFT_SYNCOPE", u"stars.nif", kHead },
            { u"EFT_HITNORMAL", u"hit.kfm", kMiddle, kHitEvent },
            { u"EFT_HITCRITICAL", u"hit_critical.kfm", kMiddle, kHardHitEvent },
            { u"EFT_BATTLE_EVADE", u"evade.kfm", kMiddle, kEvadeEvent },
            { u"EFT_BATTLE_IMMUNE", u"immune.kfm", kMiddle, kShieldEvent },
            { u"EFT_MAGIC_HEAL_HIT", u"healed.kfm", kMiddle, kHealEvent },
            { u"EFT_MAGIC_RECALL_HIT", u"evade.kfm", kMiddle },
            { u"EFT_LEVELUP", u"levelup.kfm", kFeet, kLevelUpEvent },
            { u"EFT_QUEST_READY", u"quest_ready.nif", kHead },
            { u"EFT_QUEST_READYMAIN", u"quest_ready_story.nif", kHead },
            { u"EFT_QUEST_NOTYET", u"quest_later.nif", kHead },
            { u"EFT_QUEST_FINISH", u"quest_finish.nif", kHead },
            { u"EFT_QUEST_FINISHMAIN", u"quest_finish_story.nif", kHead },
            { u"EFT_QUEST_DOING", u"quest_doing.nif", kHead },
            { u"EFT_MON_FIRESMOKE", u"firesmoke.kfm", kFeet },
            { u"EFT_MON_FIRESMOKE01", u"firesmoke.kfm", kFeet },
            { u"EFT_GUIDELINE", u"trail.nif", kFeet },
            { u"EFT_QUESTMONSTER", u"quest_target.nif", kHead },
            { u"EFT_BATTLE_ING", u"fight.nif", kHead },
            { u"EFT_BATTLE_OBJ", u"fight.nif", kHead },
            // On battlefields
            { u"EFT_BF_MYNORMAL", u"ready.nif", kFeet },
            { u"EFT_BF_MYEXIT", u"done.nif", kFeet },
            { u"EFT_BF_FRIENDLY", u"area_own.nif", kFeet },
            { u"EFT_BF_FRIENDLYEXIT", u"done.nif", kFeet },
            { u"EFT_BF_ENEMY", u"target.nif", kFeet },
            { u"EFT_BF_ENEMYEXIT", u"target.nif", kFeet },
            { u"EFT_BF_MYNORMAL2X2", u"ready_large.nif", kFeet },
            { u"EFT_BF_MYEXIT2X2", u"done_large.nif", kFeet },
            { u"EFT_BF_FRIENDLY2X2", u"ready_large.nif", kFeet },
            { u"EFT_BF_FRIENDLYEXIT2X2", u"done_large.nif", kFeet },
            { u"EFT_BF_ENEMY2X2", u"target_large.nif", kFeet },
            { u"EFT_BF_ENEMYEXIT2X2", u"target_large.nif", kFeet },
            { u"EFT_BF_HITNORMAL", u"hit.kfm", kMiddle, kHitEvent },
            { u"EFT_BF_HITCRITICAL", u"hit_critical.kfm", kMiddle, kHardHitEvent },
            { u"EFT_BF_PREY", u"area.nif", kFeet },
            { u"EFT_BF_ACTIONON", u"selected.nif", kFeet },
            { u"EFT_BF_TARGETMARK", u"target.nif", kFeet },
            { u"EFT_BF_BUILDSELECT6X6", u"selected.nif", kFeet },
            { u"EFT_BF_BUILDSELECT4X4", u"selected.nif", kFeet },
            { u"EFT_BF_BUILDSELECT2X2", u"selected.nif", kFeet },
            { u"EFT_BF_BUILDEFFECT6X6", u"area_own.nif", kFeet },
            { u"EFT_BF_BUILDEFFECT4X4", u"area_own.nif", kFeet },
            { u"EFT_BF_BUILDEFFECT2X2", u"area_own.nif", kFeet },
            { u"EFT_BF_NETTRAP_ICON", u"snare.nif", kFeet },
            { u"EFT_BF_NETTRAP_GRID", u"snare.nif", kFeet },
            { u"EFT_BF_FIRETRAP_ICON", u"coals.nif", kFeet },
            { u"EFT_BF_FIRETRAP_GRID", u"coals.nif", kFeet },
            { u"EFT_BF_DESTROYTRAP", u"hit_critical.kfm", kMiddle, kHardHitEvent },
            { u"EFT_BF_GUARD", u"immune.kfm", kMiddle, kShieldEvent },
            { u"EFT_BF_EVENT_POINT_BOSS", u"quest_ready_story.nif", kHead },
            { u"EFT_BF_FLAGRING", u"target.nif", kFeet },
            { u"EFT_BF_BUFF_ATTACK", u"selected.nif", kFeet },
            { u"EFT_BF_BUFF_DEFENCE", u"area_own.nif", kFeet },
            { u"EFT_BF_BUFF_ATTDEF", u"ready.nif", kFeet },
            { u"EFT_SPELL_CAST", u"spell.kfm", kFeet },
            { u"EFT_STATUS_SILENCE", u"hush.nif", kHead },
            { u"EFT_LUCK_GLOW", u"selected.nif", kFeet },
            { u"EFT_LUCK_STARS", u"stars.nif", kHead },
        };

        bool WriteTables()
        {
            std::u16string numbers = u"// effects\r\n[EFFECT_INDEX]\r\n", rows;
            int32_t number = 0;
            for (const Entry& entry : kEntries)
            {
                // Numbers start at 1 and follow the order of kEntries, so an entry put in between
                // shifts the numbers of those after it. New ones at the end leave the others as
                // they are.
                numbers += Format(u"%s\t%s\t%d\t0\r\n", entry.key, entry.key, ++number);
                // Fifteen columns, to match the header passed to SaveRows below; key, place, sound
                // and model fill the 1st, 2nd, 7th and 14th. The folder is spelled out here and
                // has to agree with kFolder.
                rows += Format(
                    u"%s\t%s\tUSE_PARENT_SCALE\tNULL\tNULL\tNULL\t%d\t0\t0\t0\tNULL\t0\t0\tNModel\\Effect\\%s\tOFF\r\n",
                    entry.key, entry.place, entry.sound, entry.model);
            }
            // The second table refers to EFT_LUCK_GLOW and EFT_LUCK_STARS by name, so both must
            // remain among kEntries.
            return SaveTable(u"LANG\\eng\\Effect\\EffectIndex.ndt", numbers) &&
                   SaveTable(u"LANG\\eng\\Effect\\SpecialDropModel.ndt",
                       u"// who drops something rare\r\n[Effect]\r\nEFT_LUCK_GLOW\t1.3\t0\t0\t0\r\n"
                       u"[Model]\r\n1\tEFT_LUCK_STARS\t1.5\t0\t0\t0\t0\t0\t0\t0\r\n") &&
                   SaveRows(u"LANG\\eng\\Effect\\Effect.ndt",
                       u"name\tplace\tplace\tplace\tplace\tnode\tsound\tx\ty\tz\tquake\tdelay\tduration\tmodel\tlanguage",
                       rows);
        }

        // What characters carry by their own data: it lies with them, and so does its picture.
        bool WriteCharacterEffects(const platform::Image& signs)
        {
            // The board reaches 26 units to each side of its middle, so raised by 34 its lower
            // edge is 8 units above the ground.
            const NiPointer<NiAVObject> person = Facing(26, kPerson, false);
            person->SetTranslate({ 0, 0, 34 });
            const struct
            {
                std::u16string_view folder, name;
                NiPointer<NiNode> model;
            } effects[] = {
                { u"NChar3D\\Effect\\SYMBOL", u"USER_SYMBOL1", Wrap({ person }) },
                { u"NChar3D\\Effect\\GENERAL", u"FLOOR_EXIST", Wrap({ Flat(60, kFloor, true, 1) }) },
            };
            for (const auto& effect : effects)
            {
                // The folder comes first, then its own copy of the picture, then the model that
                // uses it. The first failure ends the loop.
                const std::u16string folder = std::u16string(effect.folder);
                if (!platform::MakeFolders(folder) || !SaveTexture(folder + u"\\signs.dds", signs) ||
                    !SaveObject(folder + u"\\" + std::u16string(effect.name) + u".nif", effect.model))
                    return false;
            }
            return true;
        }

        // What flies by the program's own rules. It looks along -y; what reaches from one to the other names its ends.
        bool WriteBullets(const platform::Image& signs)
        {
            // Two boards crossed along the line of flight, so the bullet can be seen from the side
            // as well as from above. The upper edge of the sign is at -length, in front.
            const auto bolt = [](float half, float length, Sign sign)
            {
                return Wrap({ Board({ { -half, -length, 0 }, { half, -length, 0 }, { -half, length, 0 },
                                        { half, length, 0 } },
                                  sign, false),
                    Board({ { 0, -length, half }, { 0, -length, -half }, { 0, length, half }, { 0, length, -half } },
                        sign, false) });
            };
            // Runs from 0 to length instead of round its middle, so its origin is one of its ends.
            const auto stretched = [](float half, float length, Sign sign)
            {
                const NiPointer<NiNode> whole = Wrap(
                    { Board({ { -half, 0, 0 }, { half, 0, 0 }, { -half, length, 0 }, { half, length, 0 } }, sign, true),
                        Board({ { 0, 0, half }, { 0, 0, -half }, { 0, length, half }, { 0, length, -half } }, sign,
                            true) });
                // The two named nodes mark the ends, at y = 0 and y = length. They hang on the
                // root beside Body and hold no shape of their own.
                for (const auto& [name, y] : { std::pair("front", 0.f), { "back", length } })
                {
                    const NiPointer<NiNode> end = new NiNode;
                    end->SetName(name);
                    end->SetTranslate({ 0, y, 0 });
                    whole->AttachChild(end);
                }
                return whole;
            };
            const struct
            {
                // The name becomes part of the file's, as in Bullet_Gun1.nif. The boards of the
                // flame widen from 12 units at the origin to 44 at y = -150, a jet that opens
                // forward.
                const char16_t* name;
                NiPointer<NiNode> model;
            } bullets[] = { { u"Gun1", bolt(1.5f, 5, kStone) }, { u"StoneBolt1", bolt(5, 9, kStone) },
                { u"Thornspike2", bolt(4, 16, kShaft) }, { u"Web", Wrap({ Facing(16, kWeb, false) }) },
                { u"FrostAxe", Wrap({ Facing(15, kIce, true), Facing(8, kSpark, true) }) },
                { u"PersonCannon", bolt(8, 10, kStone) }, { u"Sailva2", Wrap({ Flat(14, kStar, false, 0) }) },
                { u"Flame",
                    Wrap({ Facing(16, kFlame, true),
                        Board({ { -22, -150, 0 }, { 22, -150, 0 }, { -6, 0, 0 }, { 6, 0, 0 } }, kFlame, true),
                        Board({ { 0, -150, 22 }, { 0, -150, -22 }, { 0, 0, 6 }, { 0, 0, -6 } }, kFlame, true) }) },
                { u"Lightning", stretched(14, 100, kBolt) } };
            // Unlike in the other writers the call to SaveObject comes before the test of good, so
            // all bullets are tried even after a failure, and one failure still makes the result
            // false.
            bool good = platform::MakeFolders(u"NBullet") && SaveTexture(u"NBullet\\signs.dds", signs);
            for (const auto& bullet : bullets)
                good = SaveObject(Format(u"NBullet\\Bullet_%s.nif", bullet.name), bullet.model) && good;
            return good;
        }

        // The signs are painted once and the same image is handed on to the writers that need a
        // copy in their own folders.
        bool WriteEffects()
        {
            const platform::Image signs = PaintSigns();
            // The folder has to exist before the pictures are saved into it; its name is passed
            // without the closing backslash. The second picture is the one for the clouds. Any
            // failure skips all that follows, the tables included.
            return platform::MakeFolders(kFolder.substr(0, kFolder.size() - 1)) &&
                   SaveTexture(std::u16string(kFolder) + u"signs.dds", signs) &&
                   SaveTexture(std::u16string(kFolder) + kAirTexture, PaintAir(256)) && WriteModels() &&
                   WriteCharacterEffects(signs) && WriteBullets(signs) && WriteTables();
        }
        DEMO_PART(BattleEffects, WriteEffects);

        // The ways that bullets take: a throw, in which they turn over, and a shot, or a fall, in a flat bow.
        bool SaveCourse(const char16_t* name, float height, bool turns)
        {
            // Twenty-one nodes, ani0 to ani20, stand for the places along a way of 100 units.
            constexpr int32_t kSteps = 20;
            constexpr float kLength = 100;
            const NiPointer<NiNode> root = new NiNode;
            for (int32_t i = 0; i <= kSteps; i++)
            {
                // ani0 and ani1 both lie at the start, as the negative value is raised to 0; from
                // there 19 equal parts lead to 1 at ani20.
                const float way = std::max(float(i - 1) / float(kSteps - 1), 0.0f);
                const NiPointer<NiNode> step = new NiNode;
                step->SetName(Format("ani%d", i).c_str());
                // It goes along -y, the way the bullets look. 4 * way * (1 - way) is 0 at both
                // ends and 1 halfway, so height is the top of the bow: 4 units for the meteor,
                // while the ball with 0 goes straight.
                step->SetTranslate({ 0, -kLength * way, height * 4 * way * (1 - way) });
                // One full turn over the whole way, about 19 degrees from node to node, so the
                // last attitude is that of the first again.
                if (turns)
                    step->SetRotate(NiMatrix3::FromAngles(2 * kPi * way, 0, 0));
                root->AttachChild(step);
            }
            // The name comes with its ending here, whereas SaveLoop and SaveOnce add it
            // themselves.
            return SaveObject(u"NCourse\\" + std::u16string(name), root);
        }
        bool WriteCourses()
        {
            return platform::MakeFolders(u"NCourse") && SaveCourse(u"Course_Ball.nif", 0, true) &&
                   SaveCourse(u"Course_Meteor.nif", 4, false);
        }
        // This is a part of its own: WriteEffects doesn't call it, and the courses are bare nodes
        // that need neither picture nor signs.
        DEMO_PART(BulletCourses, WriteCourses);
    }
}
