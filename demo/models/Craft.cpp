/*
 * Builds two crafts from boards and writes each as a model, a picture, a set of sequences and an
 * actor description that ties them together. A Craft holds the meshes, the pivot, the outline and
 * a movement function; Write hangs the meshes under named nodes and saves them, then calls Record
 * for each entry of kSequences. Record samples the movement function at even steps and turns the
 * poses into key curves, which find their nodes by name. A new craft therefore needs only its
 * meshes, one movement function and a call of Write.
 */
#include "demo/models/Craft.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/SaveObject.h"
#include "demo/models/ActorMarks.h"
#include "demo/models/Carpentry.h"
#include "platform/File.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <cmath>
#include <numbers>

namespace demo
{
    namespace
    {
        constexpr float kPi = std::numbers::pi_v<float>;
        // Write passes these names to the marks and Record addresses its evaluators to them, so
        // both must use the same constants or the curves find no node.
        constexpr const char *kHull = "Hull", *kArm = "Arm";

        // How both parts stand at a moment; angles in degrees.
        struct Pose
        {
            // Counted downwards: Record writes it as a negative z, so 70 puts the hull 70 units
            // lower.
            float sink = 0;
            // About x the craft pitches along its length, about y it rolls to the side.
            NiPoint3 tilt;
            float arm = 0;
        };
        // What a sequence shows. Several sequences may share a deed, as WALK1 and RUN1 do, and
        // then differ only in name, id and length.
        enum Deed
        {
            Waits,
            Goes,
            Strikes,
            Suffers,
            Ends,
        };
        using Movement = Pose (*)(Deed deed, float share);

        // A movement gets a share of 0 … 1 of the sequence's length, not seconds, so one function
        // serves sequences of different lengths.
        struct Craft
        {
            NiPointer<NiAVObject> hull, arm; // the arm: null for none
            // In the hull's space. The arm's mesh is built around its own origin, which Write
            // places here.
            NiPoint3 pivot;
            // Write sets the outline's center at half.z, so it stands on z = 0 and reaches up to 2
            // * half.z.
            NiPoint3 half; // of its outline
            Movement movement;
        };

        // Counts in whole turns: Wave(0.25) is 1, and Wave is 0 again at 0.5 and 1. A whole number
        // of turns over a sequence makes its end meet its start.
        float Wave(float turn) { return std::sin(turn * 2 * kPi); }

        // --- The ferry: a flat boat with a mast ---

        NiPointer<NiAVObject> FerryHull()
        {
            Carpenter c;
            c.grain = 0.5f;
            c.Block({ 0, 2, 2 }, { 24, 50, 5 }, Strip::Planks, 0, true); // its floor lies above the water
            // Both sides come from the same numbers, mirrored by the sign of x.
            for (const float side : { -1.0f, 1.0f })
            {
                c.Block({ side * 26, 4, 4 }, { 3, 46, 12 }, Strip::Planks, 0, true);
                c.Beam({ side * 26, -42, 17 }, { side * 2, -64, 24 }, 5); // up to the bow
                c.Beam({ side * 24, -42, -4 }, { side * 2, -62, 20 }, 7, Strip::Planks);
            }
            c.Block({ 0, 50, 4 }, { 24, 3, 12 }, Strip::Planks, 0, true);
            c.Block({ 0, -42, 4 }, { 24, 3, 12 }, Strip::Planks, 0, true);
            for (const float bench : { -18.0f, 28.0f })
                c.Block({ 0, bench, 13 }, { 24, 5, 2 }, Strip::Beam, 0, true);
            c.Tube({ 0, 4, -4 }, { 0, 4, 112 }, 3, 2, Strip::Beam);
            c.Beam({ -34, 4, 100 }, { 34, 4, 100 }, 3);
            const NiPoint3 corners[] = { { -32, 2, 36 }, { 32, 2, 36 }, { 32, 2, 98 }, { -32, 2, 98 } };
            c.Panel({ corners[0], corners[1], corners[2], corners[3] }, Item::Cloth);
            // A panel's corners run counter-clockwise as seen from its front, so the same four
            // with left and right exchanged face the other way.
            c.Panel({ corners[1], corners[0], corners[3], corners[2] }, Item::Cloth); // from behind
            return c.Finish(kHull);
        }

        // The looping deeds use whole turns, so the pose at share 1 equals that at 0; an added
        // offset such as share + 0.2 only shifts the phase. Strikes has no case of its own and
        // sways like waiting.
        Pose MoveFerry(Deed deed, float share)
        {
            switch (deed)
            {
                case Goes: return { 1.2f * Wave(2 * share), { 2.5f * Wave(share), 2 * Wave(share + 0.2f), 0 } };
                // The factor 1 - share lets the rolling die away, and the wave is 0 at both ends,
                // so the blow starts and stops upright.
                case Suffers: return { 0, { 0, 9 * Wave(share) * (1 - share), 0 } };
                // The square makes it sink slowly at first: 17.5 units at half time, 70 at the
                // end, where the clamped sequence stays.
                case Ends: return { 70 * share * share, { -24 * share, 18 * share, 0 } };
                default: return { 0.8f * Wave(share), { 1.2f * Wave(share), 1.6f * Wave(share + 0.3f), 0 } };
            }
        }

        // --- The thrower: a long arm between two frames, and a box of stones that pulls it round ---

        NiPointer<NiAVObject> ThrowerFrame()
        {
            Carpenter c;
            c.grain = 0.5f;
            for (const float side : { -1.0f, 1.0f })
            {
                c.Beam({ side * 22, -48, 9 }, { side * 22, 48, 9 }, 7);
                c.Beam({ side * 22, -36, 10 }, { side * 18, 0, 66 }, 6);
                c.Beam({ side * 22, 36, 10 }, { side * 18, 0, 66 }, 6);
                // Radius and height of the axle are both 11, so the wheels just touch the ground
                // at z = 0.
                for (const float wheel : { -38.0f, 38.0f })
                    c.Tube({ side * 25, wheel, 11 }, { side * 31, wheel, 11 }, 11, 11, Strip::Planks, 12, true);
            }
            for (const float bar : { -46.0f, 0.0f, 46.0f })
                c.Beam({ -24, bar, 9 }, { 24, bar, 9 }, 6);
            // The axle. Its height of 64 is also the pivot that WriteThrower hands over; move one
            // and the other must follow.
            c.Beam({ -22, 0, 64 }, { 22, 0, 64 }, 5);
            return c.Finish(kHull);
        }

        // Round its pivot: the sling's end lies behind and low.
        NiPointer<NiAVObject> ThrowerArm()
        {
            Carpenter c;
            c.grain = 0.4f;
            c.Beam({ 0, -18, 8 }, { 0, 62, -30 }, 6);
            c.Block({ 0, -22, -8 }, { 12, 9, 12 }, Strip::Stone, 0, true);
            c.Block({ 0, 60, -26 }, { 6, 5, 3 }, Strip::Beam, 0, true);
            return c.Finish(kArm);
        }

        // Waiting has no case and gives the pose of rest, with the arm at 0 as it was built.
        Pose MoveThrower(Deed deed, float share)
        {
            // Eases from 0 to 1 while share runs between the two limits and stays flat outside
            // them. At share 0.38, smooth(0.3, 0.46) is halfway and gives 0.5. The limits must
            // differ, as their distance is the divisor.
            const auto smooth = [share](float from, float to)
            {
                const float part = std::clamp((share - from) / (to - from), 0.0f, 1.0f);
                return part * part * (3 - 2 * part);
            };
            switch (deed)
            {
                case Goes: return { 0.6f * Wave(4 * share), { 0.8f * Wave(3 * share), 0.8f * Wave(2 * share), 0 } };
                case Strikes:
                    // The arm whips round by 130 degrees between 0.3 and 0.46, rests there until
                    // 0.6 and is back at 0 by the end, ready for the next throw.
                    return { 0, { 3 * Wave(share) * (1 - share), 0, 0 },
                        130 * (smooth(0.3f, 0.46f) - smooth(0.6f, 1)) };
                case Suffers: return { 0, { 0, 5 * Wave(share) * (1 - share), 0 } };
                case Ends:
                    // The arm has fallen by share 0.6, while the hull goes on sinking and tilting
                    // to the end.
                    return { 26 * smooth(0, 1), { 16 * smooth(0, 1), 22 * smooth(0, 1), 0 }, 60 * smooth(0, 0.6f) };
                default: return {};
            }
        }

        // --- Its file ---

        constexpr struct
        {
            int32_t id;
            const char* name;
            float seconds;
            bool loops;
            Deed deed;
        } kSequences[] = { { 1, "WAIT1", 3.2f, true, Waits }, { 21, "BWAIT1", 3.2f, true, Waits },
            { 41, "WALK1", 1.6f, true, Goes }, { 51, "RUN1", 1.2f, true, Goes },
            { 61, "ATTACK1", 1.1f, false, Strikes }, { 101, "DAMAGE1", 0.65f, false, Suffers },
            { 131, "DIE1", 1.6f, false, Ends } };

        // Hull and arm get curves with the same key times. The arm's curve holds rotations only,
        // so nothing here moves it off its pivot.
        NiPointer<NiSequenceData> Record(const Craft& craft, const auto& entry)
        {
            constexpr float kRadian = kPi / 180;
            constexpr int32_t kKeys = 24;
            const NiPointer<NiSequenceData> sequence = new NiSequenceData;
            sequence->SetName(entry.name);
            sequence->SetDuration(entry.seconds);
            sequence->SetCycle(entry.loops ? NiSequenceData::Cycle::Loop : NiSequenceData::Cycle::Clamp);
            const NiPointer<NiTransformData> hull = new NiTransformData, arm = new NiTransformData;
            // Both ends get a key, which makes 25 keys for 24 steps; without the last one a loop
            // would not close and a clamped sequence would stop short of its final pose.
            for (int32_t key = 0; key <= kKeys; key++)
            {
                // The cast comes before the division, as whole numbers would give 0 for all keys
                // but the last.
                const float share = float(key) / kKeys, time = share * entry.seconds;
                const Pose pose = craft.movement(entry.deed, share);
                const auto turn = [time](NiTransformData& curve, const NiPoint3& angles)
                {
                    curve.rotation.keys.push_back(
                        { time, NiQuaternion::FromMatrix(NiMatrix3::FromAngles(
                                    angles.x * kRadian, angles.y * kRadian, angles.z * kRadian)) });
                };
                hull->translation.Add(time, { 0, 0, -pose.sink });
                turn(*hull, pose.tilt);
                turn(*arm, { pose.arm, 0, 0 });
            }
            sequence->evaluators.push_back(new NiTransformEvaluator(kHull, hull));
            // The arm's curve is filled in any case but only used if there is an arm, since
            // otherwise the model has no node of that name.
            if (craft.arm)
                sequence->evaluators.push_back(new NiTransformEvaluator(kArm, arm));
            if (entry.deed == Strikes)
            {
                const NiPointer<NiTextKeyExtraData> marks = new NiTextKeyExtraData;
                // In seconds, and bound to the 1.1 s of ATTACK1: 0.48 s is share 0.436, where the
                // thrower's arm has reached about 122 of its 130 degrees. Change the length or the
                // swing and this must move along.
                marks->keys.push_back({ 0.48f, "INSTANT" }); // when the stone flies
                sequence->textKeys = marks;
            }
            return sequence;
        }

        // The folder comes without a closing separator. The result is true only if all files were
        // written.
        bool Write(const Craft& craft, std::u16string_view folder, const std::string& name)
        {
            constexpr int32_t kPicture = 512;
            const std::u16string path = std::u16string(folder) + u'\\', base = path + ToUtf16(name);
            const NiPointer<NiNode> root = new NiNode, hull = MakeMark(kHull, {}), arm = MakeMark(kArm, craft.pivot);
            root->SetName("Craft");
            // The cast is unchecked, so the parts must be meshes.
            for (const NiPointer<NiAVObject>& part : { craft.hull, craft.arm })
                if (part)
                    static_cast<NiMesh&>(*part).ApplyMaterial("qvr_char_default"); // they have no lights
            root->AttachChild(hull);
            hull->AttachChild(craft.hull);
            if (craft.arm)
            {
                // Below the hull, so the arm shares its sinking and tilting and adds its own turn
                // about the pivot.
                hull->AttachChild(arm);
                arm->AttachChild(craft.arm);
            }
            // These marks hang on the hull and move with it; the outline is given the root, which
            // has no curve.
            hull->AttachChild(MakeMark("CENTERDM1", { 0, 0, craft.half.z }));
            hull->AttachChild(MakeMark("HEADDM1", { 0, 0, 2 * craft.half.z }));
            hull->AttachChild(MakeMark("NAMEDM1", { 0, 0, 2 * craft.half.z + 12 }));
            AddOutline(*root, { 0, 0, craft.half.z }, craft.half);
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            texture->SetFilename(ToUtf16(name + ".dds"));
            root->AttachProperty(new NiTexturingProperty(texture));
            root->AttachProperty(new NiMaterialProperty);
            const auto save = [&](const std::string& file, NiObject* object)
            { return SaveObject(path + ToUtf16(file), object); };
            bool good = platform::MakeFolders(folder) && save(name + ".nif", root) &&
                        SaveTexture(base + u".dds", PaintBuildingMaterials(kPicture));
            NiActorDescription actor;
            actor.modelFile = name + ".nif";
            for (const auto& entry : kSequences)
            {
                const std::string file = Format("%s_%s.kf", name, entry.name);
                // Saving stands before good, so one failed file does not keep the others from
                // being written.
                good = save(file, Record(craft, entry)) && good;
                actor.sequences.push_back({ entry.id, file, entry.name, -1, {} });
            }
            return actor.Save(base + u".kfm") && good;
        }
    }

    bool WriteFerry(std::u16string_view folder, std::string_view name)
    {
        // With no arm the pivot is of no use and stays 0. The height of 2 * 56 = 112 is that of
        // the mast's top.
        return Write({ FerryHull(), nullptr, {}, { 32, 60, 56 }, MoveFerry }, folder, std::string(name));
    }

    bool WriteThrower(std::u16string_view folder, std::string_view name)
    {
        return Write(
            { ThrowerFrame(), ThrowerArm(), { 0, 0, 64 }, { 32, 52, 40 }, MoveThrower }, folder, std::string(name));
    }
}
