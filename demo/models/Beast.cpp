/*
 * Builds a four-legged beast from a BeastLook and writes it out as model, texture, sequences and
 * an actor description. Each body part is a distance function in one common rest pose; Lowered
 * carries a point of the stretched model back into that pose, so shapes and fur colours know
 * nothing of leg length. MakeBeast hangs the polygonised parts on the bones of kRest and paints
 * the picture on the way. Record samples a movement function into keys for the same bones, matched
 * by name. WriteBeast runs these steps in order and reports whether the saves went well.
 */
#include "demo/models/Beast.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/SaveObject.h"
#include "demo/models/ActorMarks.h"
#include "demo/models/DemoModels.h"
#include "demo/models/Solid.h"
#include "platform/File.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <numbers>

namespace demo
{
    namespace
    {
        constexpr float kPi = std::numbers::pi_v<float>;

        // The order carries meaning. It indexes kRest; a lower leg directly follows its upper one,
        // since SwingLeg bends upper + 1; and the front legs stand before LeftThigh, by which
        // SwingLeg and Die tell front from hind. Count also serves as "no twin" in Part.
        enum Bone
        {
            Root,
            Hips,
            Chest,
            Head,
            Jaw,
            Tail,
            TailEnd,
            LeftArm,
            LeftForepaw,
            RightArm,
            RightForepaw,
            LeftThigh,
            LeftHindpaw,
            RightThigh,
            RightHindpaw,
            Count,
        };
        // One entry for each Bone, in the same order. A parent must stand before its children, as
        // MakeBeast attaches a bone to a parent it has already made. Places are absolute and the
        // offsets come by subtraction: Head at z 24 hangs 5 above Chest at 19.
        constexpr struct
        {
            const char* name;
            int parent;
            NiPoint3 place; // in the model at rest
        } kRest[Count] = { { "Bip01", -1, { 0, 0, 19 } }, { "Hips", Root, { 0, 6, 19 } },
            { "Chest", Root, { 0, -3, 19 } }, { "Head", Chest, { 0, -11, 24 } }, { "Jaw", Head, { 0, -14, 23 } },
            { "Tail", Hips, { 0, 11, 20 } }, { "TailEnd", Tail, { 0, 18, 17 } }, { "LeftArm", Chest, { 3.4f, -7, 16 } },
            { "LeftForepaw", LeftArm, { 3.4f, -6.5f, 8.5f } }, { "RightArm", Chest, { -3.4f, -7, 16 } },
            { "RightForepaw", RightArm, { -3.4f, -6.5f, 8.5f } }, { "LeftThigh", Hips, { 3.2f, 8, 17 } },
            { "LeftHindpaw", LeftThigh, { 3.1f, 10.8f, 8.5f } }, { "RightThigh", Hips, { -3.2f, 8, 17 } },
            { "RightHindpaw", RightThigh, { -3.1f, 10.8f, 8.5f } } };

        // Legs are stretched between the ground and the trunk.
        constexpr float kTrunk = 15;
        // Full lift from kTrunk upwards, none at the ground, a share in between: with legs 3, z
        // 7.5 rises by 1.5 to 9 and z 19 to 22. Negative legs shorten, but must stay above
        // -kTrunk, or different heights fall together.
        NiPoint3 Raised(const NiPoint3& place, const BeastLook& look)
        {
            return { place.x, place.y, place.z + look.legs * Clamp01(place.z / kTrunk) };
        }
        // The inverse of Raised: with legs 3, z 9 is half of 18 and goes back by 1.5 to 7.5. A
        // change to one must be matched in the other, or skin and bones part.
        NiPoint3 Lowered(const NiPoint3& place, const BeastLook& look)
        {
            const float share = Clamp01(place.z / (kTrunk + look.legs));
            return { place.x, place.y, place.z - look.legs * share };
        }

        // --- Shapes, in the model at rest ---

        float Shaggy(const NiPoint3& p, float strength)
        {
            // Added to a distance, this moves the surface in and out. The factor on y is the
            // smallest, so the tufts are drawn out along the body.
            return strength * (Noise({ p.x * 0.9f, p.y * 0.3f, p.z * 0.55f }) - 0.5f);
        }

        // Folding x with abs lets one ellipsoid at x 2.5 stand for the bulges on both sides, so
        // the hips are symmetrical without a twin.
        float HipsShape(const NiPoint3& p, const BeastLook& look)
        {
            return Join(RoundCone(p, { 0, 8, 19.5f }, { 0, 1, 19 }, 3.9f * look.bulk, 4 * look.bulk),
                Ellipsoid({ std::abs(p.x), p.y, p.z }, { 2.5f, 8, 17.5f }, { 2.4f, 4, 4.2f }), 1.5f);
        }
        float ChestShape(const NiPoint3& p, const BeastLook& look)
        {
            float d = RoundCone(p, { 0, 2, 19 }, { 0, -6, 18.8f }, 4 * look.bulk, 4.9f * look.bulk);
            d = Join(d, RoundCone(p, { 0, -7, 20.5f }, { 0, -11, 24.5f }, 3.8f * look.bulk, 2.8f), 2);
            d = Join(d, Ellipsoid(p, { 0, -9, 17.5f }, { 3.1f * look.bulk, 2.6f, 4.4f }), 2);
            // Without the test a mane of 0 would still add a cone with radii 4.2 and 3.3 round the
            // neck.
            if (look.mane > 0) // round the neck, and down to the shoulders
                d = Join(d,
                    RoundCone(p, { 0, -5, 20.5f }, { 0, -10.4f, 23.6f }, 4.2f + look.mane, 3.3f + look.mane * 0.8f) +
                        Shaggy(p, 1.3f),
                    1);
            return d;
        }
        float HeadShape(const NiPoint3& place, const BeastLook& look)
        {
            const NiPoint3 p{ std::abs(place.x), place.y, place.z };
            // Any mane above 0 also thickens the muzzle by 0.5 over its length, to 2.5 at the base
            // and 1.25 at the nose.
            const float strong = look.mane > 0 ? 0.5f : 0; // a wolf's jaws
            float d = Ellipsoid(p, { 0, -12.5f, 25.3f }, { 3.1f, 3.7f, 2.9f });
            d = Join(d, RoundCone(p, { 0, -14, 24.9f }, { 0, -20.6f, 23.6f }, 2 + strong, 0.75f + strong), 1.8f);
            d = Join(d, Ellipsoid(p, { 2.5f, -12.2f, 24 }, { 1.7f, 2.2f, 1.7f }), 1); // cheeks
            // Ears stand up, open to the front.
            const NiPoint3 ear = p - NiPoint3{ 1.9f, -11, 26.6f };
            // An ear narrows by 0.3 and leans outwards by 0.12 for each unit of height. At the
            // default height of 6.4 the width is down to 0.08, almost a point; at 3.2 the cut
            // leaves 1.04, a blunt ear.
            const float wide = 2 - ear.z * 0.3f, lean = ear.x - ear.z * 0.12f;
            const float cone = std::max(std::hypot(lean, ear.y * 1.5f) - wide, -ear.z);
            // A narrower copy of the cone, moved 1.5 towards the front at -y; taken out of the
            // cone, it leaves a shell.
            const float hollow = std::hypot(lean, (ear.y + 1.5f) * 1.4f) - wide * 0.75f;
            return Join(d, Cut(std::max(cone, ear.z - look.ears) * 0.85f, hollow, 0.2f), 0.5f);
        }
        float JawShape(const NiPoint3& p, const BeastLook&)
        {
            return RoundCone(p, { 0, -14, 23.2f }, { 0, -19.2f, 22.5f }, 1.4f, 0.6f);
        }
        float TailShape(const NiPoint3& p, const BeastLook& look)
        {
            // Ends at the place and radius with which TailEndShape begins. That is also the rest
            // place of the TailEnd bone, so the two skins overlap round the joint when it bends.
            return RoundCone(p, { 0, 10.5f, 20 }, { 0, 18, 17 }, 1.3f, 2.5f * look.tail) + Shaggy(p, 0.5f);
        }
        float TailEndShape(const NiPoint3& p, const BeastLook& look)
        {
            const float d = RoundCone(p, { 0, 18, 17 }, { 0, 22, 15.8f }, 2.5f * look.tail, 2.3f * look.tail);
            return Join(d, RoundCone(p, { 0, 22, 15.8f }, { 0, 28, 14.4f }, 2.1f * look.tail, 0.3f), 0.8f) +
                   Shaggy(p, 0.5f);
        }
        // The left side alone; MakeBeast mirrors the mesh for the right. This shape and
        // ForepawShape share the elbow at z 8.5 with radius 1.05, so their rounded ends cover each
        // other while it turns.
        float ArmShape(const NiPoint3& p, const BeastLook&)
        {
            return RoundCone(p, { 2.9f, -7, 16.5f }, { 3.1f, -6.5f, 8.5f }, 2.2f, 1.05f);
        }
        float ForepawShape(const NiPoint3& p, const BeastLook&)
        {
            const float d = RoundCone(p, { 3.1f, -6.5f, 8.5f }, { 3.1f, -6.9f, 1.6f }, 1.05f, 0.85f);
            // The maximum with -p.z cuts away what lies below the ground and leaves a flat sole at
            // z 0.
            return std::max(Join(d, Ellipsoid(p, { 3.1f, -7.8f, 0.9f }, { 1.3f, 2, 1.1f }), 0.8f), -p.z);
        }
        float ThighShape(const NiPoint3& p, const BeastLook&)
        {
            const float d = RoundCone(p, { 2.9f, 7.6f, 17 }, { 3.1f, 7.2f, 12 }, 3, 2);
            return Join(d, RoundCone(p, { 3.1f, 7.4f, 12 }, { 3.1f, 10.8f, 8.5f }, 1.8f, 1), 1); // to the hock
        }
        float HindpawShape(const NiPoint3& p, const BeastLook&)
        {
            const float d = RoundCone(p, { 3.1f, 10.8f, 8.5f }, { 3.1f, 9.2f, 1.6f }, 1, 0.85f);
            return std::max(Join(d, Ellipsoid(p, { 3.1f, 8, 0.9f }, { 1.3f, 2, 1.1f }), 0.8f), -p.z);
        }

        // One mesh with its own cell of the picture. The box from low to high has to enclose the
        // shape for each look, so more bulk, mane or tail may call for a larger one.
        struct Part
        {
            Bone bone;
            float (*shape)(const NiPoint3& place, const BeastLook& look);
            NiPoint3 low, high; // before the legs are stretched
            Bone twin = Count;  // the same on the right side
            float cell = 1;
        };
        // The order picks the cell in the picture: TailEnd is number 5, counted from 0, and lands
        // in column 1, row 1. The grid has 16 cells for these ten entries. Right legs appear as
        // twins, not as entries.
        constexpr Part kParts[] = { { Hips, HipsShape, { -7, -5, 10 }, { 7, 14, 26 } },
            { Chest, ChestShape, { -8, -17, 10 }, { 8, 8, 32 } },
            { Head, HeadShape, { -6, -24, 20 }, { 6, -7, 35 }, Count, 0.62f },
            { Jaw, JawShape, { -3, -22, 20 }, { 3, -11, 26 }, Count, 0.7f },
            { Tail, TailShape, { -5, 7, 11 }, { 5, 23, 24 } }, { TailEnd, TailEndShape, { -5, 13, 9 }, { 5, 30, 22 } },
            { LeftArm, ArmShape, { 0, -11, 6 }, { 7, -3, 20 }, RightArm },
            { LeftForepaw, ForepawShape, { 1, -11, -1 }, { 6, -4, 11 }, RightForepaw, 0.8f },
            { LeftThigh, ThighShape, { 0, 2, 6 }, { 7, 14, 21 }, RightThigh },
            { LeftHindpaw, HindpawShape, { 1, 4, -1 }, { 6, 14, 11 }, RightHindpaw, 0.8f } };

        // Takes p in the pose before the legs are stretched, so the borders below hold for long
        // and short legs alike. It is asked for the bones that kParts lists first, hence no case
        // for a right paw: the twin wears the picture of the left one.
        NiColor FurColor(const BeastLook& look, Bone bone, const NiPoint3& p)
        {
            const float hairs = Noise({ p.x * 3, p.y * 0.9f, p.z * 2.2f }) * 0.5f + Noise(p * 4) * 0.5f;
            const NiColor fur = Rgb(look.fur) * (0.8f + hairs * 0.4f), belly = Rgb(look.belly) * (0.85f + hairs * 0.3f);
            switch (bone)
            {
                case Head:
                {
                    const float side = std::abs(p.x);
                    if (NiPoint3{ p.x, p.y + 21.3f, p.z - 23.9f }.Length() < 1.05f)
                        return Rgb(0x1C1816); // nose
                    const float eye = std::hypot((p.y + 15.3f) * 0.8f, p.z - 26 - (p.y + 15.3f) * 0.3f);
                    // Rings round the eye: a dark pupil up to 0.26, look.eyes from there to 0.48,
                    // and a dark rim out to 0.6. The test on side keeps the eyes off the middle of
                    // the face.
                    if (side > 1 && eye < 0.6f)
                        return Rgb(eye < 0.26f || eye > 0.48f ? 0x14100C : look.eyes);
                    const bool isInside = p.y < -11.4f && std::abs(side - 2.2f) < 1.1f;
                    // Asked before the ear tips, so the inside of an ear stays light even above
                    // 30.4.
                    if (p.z > 28.2f && isInside)
                        return belly * 0.75f;
                    // The ears start at 26.6, so dark tips need look.ears above 3.8: at 6.4 they
                    // reach 33, at 3.2 they stop at 29.8 and keep the colour of the fur.
                    if (p.z > 30.4f)
                        return Rgb(look.socks);
                    return Lerp(fur, belly, Smooth(24.9f, 23.6f, p.z - side * 0.3f));
                }
                case Jaw: return belly;
                case TailEnd:
                    return Lerp(fur, Rgb(look.tailTip) * (0.85f + hairs * 0.3f), Smooth(21, 22.5f, p.y + hairs));
                case LeftForepaw:
                case LeftHindpaw:
                    // hairs shifts the height at which the colours meet, so the sock ends in a
                    // ragged line and not in a clean ring.
                    return Lerp(fur, Rgb(look.socks) * (0.8f + hairs * 0.4f), Smooth(8.5f, 6, p.z + hairs));
                case Chest:
                    // Two light areas: the underside, and the throat, which has to be both far
                    // forward and low, hence the product.
                    return Lerp(
                        fur, belly, std::max(Smooth(16.5f, 14.5f, p.z), Smooth(-9, -11.5f, p.y) * Smooth(23, 20, p.z)));
                case Hips: return Lerp(fur, belly, Smooth(16, 14, p.z));
                default: return fur;
            }
        }

        // Returns the root of the tree and fills picture as a side effect. The node size lies
        // between root and the bones, so movements are recorded in unscaled units and the same
        // numbers serve a beast of any size.
        NiPointer<NiNode> MakeBeast(const BeastLook& look, std::u16string_view texture, platform::Image& picture)
        {
            const NiPointer<NiNode> root = new NiNode, size = new NiNode;
            root->SetName("Beast");
            size->SetScale(look.size);
            root->AttachChild(size);
            NiNode* bones[Count];
            for (int i = 0; i < Count; i++)
            {
                const auto& rest = kRest[i];
                const NiPoint3 place = Raised(rest.place, look);
                const NiPointer<NiNode> bone =
                    MakeMark(rest.name, rest.parent < 0 ? place : place - Raised(kRest[rest.parent].place, look));
                // The plain pointers in bones stay valid because each bone is attached to its
                // parent before its own NiPointer goes out of scope.
                bones[i] = bone;
                (rest.parent < 0 ? size.Get() : bones[rest.parent])->AttachChild(bone);
            }

            // Distance to the whole beast, so that the Solid of one part also knows its
            // neighbours. A part with a twin is asked at the absolute x, which makes its left-hand
            // shape stand for both sides.
            const auto whole = [&](const NiPoint3& place)
            {
                const NiPoint3 low = Lowered(place, look);
                float nearest = 1e9f;
                for (const Part& part : kParts)
                    nearest = std::min(nearest,
                        part.shape(part.twin == Count ? low : NiPoint3{ std::abs(low.x), low.y, low.z }, look));
                return nearest;
            };
            constexpr int32_t kColumns = 4, kCell = kPicture / kColumns;
            int32_t cell = 0;
            for (const Part& part : kParts)
            {
                // Solid works in the stretched model: its box goes through Raised, and each query
                // goes back through Lowered before shape or colour is read.
                const Solid solid{ [&](const NiPoint3& place) { return part.shape(Lowered(place, look), look); },
                    [&](const NiPoint3& place) { return FurColor(look, part.bone, Lowered(place, look)); },
                    Raised(part.low, look), Raised(part.high, look), part.cell, whole };
                Surface surface = Polygonise(solid);
                const int32_t left = cell % kColumns * kCell, top = cell / kColumns * kCell;
                cell++;
                // Has to come before hang and before the mirrored copy, so that both start from
                // the surface as baking leaves it. The twin gets no cell of its own.
                BakeTexture(solid, surface, picture, { left, top, left + kCell, top + kCell }, 2);
                const auto hang = [&](Bone bone, const Surface& shape)
                {
                    const NiPointer<NiMesh> mesh = shape.ToMesh();
                    mesh->SetName(kRest[bone].name);
                    mesh->ApplyMaterial("qvr_char_default");
                    // The places of the mesh are in model coordinates, but it hangs on a bone.
                    // Moving it back by the bone's rest place cancels the bone's offset, so the
                    // parts fit together at rest and turn round their joints.
                    mesh->SetTranslate(-Raised(kRest[bone].place, look));
                    bones[bone]->AttachChild(mesh);
                };
                hang(part.bone, surface);
                if (part.twin == Count)
                    continue;
                Surface both = surface, twin;
                both.AddMirrored();
                // The mirrored half lies behind the left one in each array. Cut off there, its
                // indices must count from 0 again: with 100 places on the left, index 130 becomes
                // 30.
                twin.places.assign(both.places.begin() + ptrdiff_t(surface.places.size()), both.places.end());
                twin.normals.assign(both.normals.begin() + ptrdiff_t(surface.normals.size()), both.normals.end());
                twin.texture.assign(both.texture.begin() + ptrdiff_t(surface.texture.size()), both.texture.end());
                for (size_t i = surface.indices.size(); i < both.indices.size(); i++)
                    twin.indices.push_back(uint16_t(both.indices[i] - surface.places.size()));
                hang(part.twin, twin);
            }
            const NiPointer<NiSourceTexture> fur = new NiSourceTexture;
            fur->SetFilename(std::u16string(texture));
            // Attached above the bones, so the meshes below share this one picture and material.
            size->AttachProperty(new NiTexturingProperty(fur));
            size->AttachProperty(new NiMaterialProperty);

            // Places that the program asks for by name.
            const auto mark = [&](Bone bone, const char* name, const NiPoint3& place)
            { bones[bone]->AttachChild(MakeMark(name, Raised(place, look) - Raised(kRest[bone].place, look))); };
            // Given in the rest pose like kRest; mark raises both places and subtracts, so HEADDM1
            // stays 9 above the Head bone at any leg length.
            mark(Head, "HEADDM1", { 0, -12, 33 });
            mark(Root, "NAMEDM1", { 0, -4, 40 });
            mark(Root, "CENTERDM1", { 0, 0, 19 });
            mark(Root, "RIDEDM", { 0, 1, 25 });
            const float half = 17.5f + look.legs / 2; // to the ears
            // root lies above the scaling node, so the outline has to be scaled here. With legs
            // 3.5 and size 1.35, half is 19.25 and the outline reaches from 0 to about 52.
            AddOutline(*root, NiPoint3{ 0, 0, half } * look.size, NiPoint3{ 7, 20, half } * look.size);
            return root;
        }

        // --- Movement: angles in degrees, x nods down or swings a leg back, z turns left ---

        struct Pose
        {
            // An offset that Record adds to the root's raised rest place, so 0 means standing.
            NiPoint3 place; // of the root
            NiPoint3 angles[Count] = {};
        };

        // One full turn is 1. The looping movements multiply t by whole numbers, so their last key
        // equals the first and the loop has no jump.
        float Wave(float turn) { return std::sin(turn * 2 * kPi); }

        // The upper leg follows a cosine, back at phase 0 and forward at 0.5. The lower one folds
        // during that half and is straight in the other, while the leg goes back. At phase 0.25
        // with reach 22 and bend 34, the upper angle is 0 and the lower 34. Hind legs fold the
        // other way, hence the sign.
        void SwingLeg(Pose& pose, Bone upper, float phase, float reach, float bend)
        {
            pose.angles[upper].x += reach * std::cos(phase * 2 * kPi);
            pose.angles[upper + 1].x += bend * std::max(0.f, Wave(phase)) * (upper >= LeftThigh ? -1.f : 1.f);
        }

        // The tail sways twice while the head turns once. Its end runs 0.12 of a turn behind, so
        // the tail bends like a whip.
        Pose Wait(float t)
        {
            Pose pose;
            pose.place.z = 0.25f * Wave(t * 2);
            pose.angles[Head] = { 3 * Wave(t), 0, 16 * Wave(t) };
            pose.angles[Tail].z = 14 * Wave(t * 2);
            pose.angles[TailEnd].z = 16 * Wave(t * 2 - 0.12f);
            return pose;
        }
        // The phases 0, 0.2, 0.5 and 0.7 spread the legs over the cycle, so they swing forward one
        // after another.
        Pose Walk(float t)
        {
            Pose pose;
            pose.place.z = 0.4f * Wave(t * 2);
            SwingLeg(pose, LeftArm, t, 22, 34);
            SwingLeg(pose, RightArm, t + 0.5f, 22, 34);
            SwingLeg(pose, LeftThigh, t + 0.7f, 20, 26);
            SwingLeg(pose, RightThigh, t + 0.2f, 20, 26);
            pose.angles[Head].x = 4 * Wave(t * 2);
            pose.angles[Tail].z = 10 * Wave(t);
            return pose;
        }
        // A bound: the front legs go nearly together, 0.08 apart, and the hind pair follows half a
        // cycle later.
        Pose Run(float t)
        {
            Pose pose;
            pose.place.z = 2.4f * Wave(t);
            pose.angles[Root].x = 6 * Wave(t + 0.2f);
            SwingLeg(pose, LeftArm, t, 42, 60);
            SwingLeg(pose, RightArm, t + 0.08f, 42, 60);
            SwingLeg(pose, LeftThigh, t + 0.5f, 44, 48);
            SwingLeg(pose, RightThigh, t + 0.58f, 44, 48);
            pose.angles[Hips].x = 9 * Wave(t);
            pose.angles[Tail].x = -16;
            pose.angles[Head].x = -8 + 5 * Wave(t);
            return pose;
        }
        // Crouches, leaps and snaps.
        Pose Bite(float t)
        {
            // The difference of two Smooth calls makes a bump, up over the first span and down
            // over the second. leap is full from 0.46 to 0.62, and both are back at 0 at the end,
            // so the beast finishes where it began.
            const float crouch = Smooth(0, 0.3f, t) - Smooth(0.3f, 0.42f, t),
                        leap = Smooth(0.3f, 0.46f, t) - Smooth(0.62f, 1, t);
            Pose pose;
            // leap * (1 - leap) * 4 is an arc, 0 at both ends and 1 halfway, so the beast rises on
            // the way out and again on the way back. Leaving the crouch aside, it is 8 up at leap
            // 0.5, and 2 up and 13 forward at full leap.
            pose.place = { 0, 3 * crouch - 13 * leap, -4 * crouch + 7 * leap * (1 - leap) * 4 + 2 * leap };
            pose.angles[Root].x = -10 * leap;
            pose.angles[Head].x = 16 * crouch - 14 * leap;
            pose.angles[Jaw].x = 34 * (Smooth(0.28f, 0.42f, t) - Smooth(0.46f, 0.5f, t));
            for (const Bone arm : { LeftArm, RightArm })
                pose.angles[arm].x = 24 * crouch - 52 * leap;
            for (const Bone thigh : { LeftThigh, RightThigh })
                pose.angles[thigh].x = -22 * crouch + 34 * leap;
            pose.angles[Tail].x = -24 * leap;
            return pose;
        }
        Pose Hit(float t)
        {
            // Thrown back by 0.2, held until 0.4 and at rest again at the end; +y is backwards.
            const float back = Smooth(0, 0.2f, t) - Smooth(0.4f, 1, t);
            Pose pose;
            pose.place = { 0, 5 * back, -2.5f * back };
            pose.angles[Root] = { -9 * back, 0, 12 * back };
            pose.angles[Head] = { -22 * back, 0, 24 * back };
            pose.angles[Tail].x = 26 * back;
            return pose;
        }
        // reel passes, but fall stays at 1 from 0.7 on, so the last key leaves the body rolled by
        // 86 degrees and 14 lower. As the sequence does not loop, it ends in that pose.
        Pose Die(float t)
        {
            const float reel = Smooth(0, 0.2f, t) - Smooth(0.3f, 0.6f, t), fall = Smooth(0.25f, 0.7f, t);
            Pose pose;
            pose.place = { 0, 2 * reel, -14 * fall - 2 * reel };
            pose.angles[Root] = { -6 * reel, 86 * fall, 0 };
            pose.angles[Head] = { 20 * reel, 0, -18 * fall };
            for (const Bone leg : { LeftArm, RightArm, LeftThigh, RightThigh })
                pose.angles[leg].x = (leg < LeftThigh ? -18.f : 16.f) * fall;
            pose.angles[Tail].x = 20 * fall;
            return pose;
        }

        // WriteBeast takes the first look.movements of these, so the order matters: 4 leaves out
        // RUN1 and DAMAGE1, and 1 keeps WAIT1 alone. movement gets a share of the duration from 0
        // to 1, not seconds. A 0 in ridden or inFight means no further number.
        constexpr struct
        {
            int32_t id;
            const char* name;
            float seconds;
            bool loops;
            Pose (*movement)(float share);
            int32_t ridden = 0;  // with somebody on its back
            int32_t inFight = 0; // it does the same there
        } kSequences[] = { { 1, "WAIT1", 3.2f, true, Wait, kRideWait, 21 }, { 41, "WALK1", 0.9f, true, Walk },
            { 61, "ATTACK1", 1, false, Bite }, { 131, "DIE1", 1.4f, false, Die },
            { 51, "RUN1", 0.5f, true, Run, kRideRun }, { 101, "DAMAGE1", 0.6f, false, Hit } };

        // Calls movement at even steps and stores the turn of each bone as a quaternion. The
        // evaluators carry the names from kRest that MakeBeast gives the bones; rename one there
        // and both sides follow.
        NiPointer<NiSequenceData> Record(
            const char* name, float seconds, bool loops, Pose (*movement)(float), const BeastLook& look)
        {
            const NiPointer<NiSequenceData> sequence = new NiSequenceData;
            sequence->SetName(name);
            sequence->SetDuration(seconds);
            sequence->SetCycle(loops ? NiSequenceData::Cycle::Loop : NiSequenceData::Cycle::Clamp);
            NiPointer<NiTransformData> curves[Count];
            for (auto& curve : curves)
                curve = new NiTransformData;
            // Twenty steps a second, but at least 12: 3.2 seconds give 64, while 0.5 would give 10
            // and gets 12. The loop includes both ends, so there is one key more than steps and
            // share reaches exactly 1.
            const int keys = std::max(int(seconds * 20), 12);
            for (int key = 0; key <= keys; key++)
            {
                const float share = float(key) / float(keys), time = share * seconds;
                Pose pose = movement(share);
                // Done here so that the movements need not know the look: with tailHangs 42, the
                // -16 of Run becomes -58.
                pose.angles[Tail].x -= look.tailHangs;
                // The key stands for the bone's whole translation, so the rest place is added. The
                // other bones get rotation keys alone.
                curves[Root]->translation.Add(time, Raised(kRest[Root].place, look) + pose.place);
                for (int bone = 0; bone < Count; bone++)
                {
                    const NiPoint3 angles = pose.angles[bone] * (kPi / 180);
                    curves[bone]->rotation.keys.push_back(
                        { time, NiQuaternion::FromMatrix(NiMatrix3::FromAngles(angles.x, angles.y, angles.z)) });
                }
            }
            for (int bone = 0; bone < Count; bone++)
                sequence->evaluators.push_back(new NiTransformEvaluator(kRest[bone].name, curves[bone]));
            return sequence;
        }
    }

    // Returns false if any save failed, but still tries the sequences and the description after a
    // failure. look.movements must lie between 0 and the number of entries in kSequences.
    bool WriteBeast(std::u16string_view folder, std::string_view name, const BeastLook& look, int32_t size)
    {
        const std::u16string base = std::u16string(folder) + u'\\' + ToUtf16(name);
        const std::string file(name);
        platform::Image picture(size, size);
        // The order matters, as MakeBeast paints the picture that SaveTexture writes. If one step
        // fails, the later ones in this chain are skipped.
        bool good = platform::MakeFolders(folder) &&
                    SaveObject(base + u".nif", MakeBeast(look, ToUtf16(file + ".dds"), picture)) &&
                    SaveTexture(base + u".dds", picture);
        NiActorDescription actor;
        actor.modelFile = file + ".nif";
        for (const auto& entry : std::span(kSequences).first(size_t(look.movements)))
        {
            const NiPointer<NiSequenceData> sequence =
                Record(entry.name, entry.seconds, entry.loops, entry.movement, look);
            // The mark is in seconds, while Bite reckons in shares; they agree because ATTACK1
            // lasts 1 second. With another length 0.46 has to be scaled too.
            if (entry.movement == Bite)
            {
                const NiPointer<NiTextKeyExtraData> marks = new NiTextKeyExtraData;
                marks->keys.push_back({ 0.46f, "INSTANT" }); // when the teeth close
                sequence->textKeys = marks;
            }
            const std::string movementFile = Format("%s_%s.kf", file, entry.name);
            // The save stands to the left of good, so it runs even after an earlier failure.
            good = SaveObject(std::u16string(folder) + u'\\' + ToUtf16(movementFile), sequence) && good;
            actor.sequences.push_back({ entry.id, movementFile, entry.name, -1, {} });
            // Further numbers for the same file: WAIT1 is saved once, but listed under 1 and again
            // under 21.
            for (const int32_t other : { entry.ridden, entry.inFight })
                if (other)
                    actor.sequences.push_back({ other, movementFile, entry.name, -1, {} });
        }
        return actor.Save(base + u".kfm") && good;
    }
}
