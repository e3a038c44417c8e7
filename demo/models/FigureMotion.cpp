/*
 * Gives a figure its movements, from standing and walking to fighting, dying, resting and fishing.
 * Each movement takes a time t and returns a whole pose, computed from waves or blended by Between
 * from a few key poses. MakeFigureSequences has Record turn them into sequences and lists these
 * under their ids. HideRod and HideOtherWeapon work on single entries of that list and add the
 * sizes that show or hide what he carries. Movements that follow each other share end poses such
 * as Sit(0) or Fish(0), so a change to one reaches its neighbours.
 */
#include "demo/models/DemoModels.h"
#include "demo/models/FigurePose.h"
#include "demo/models/Paint.h"
#include "scenegraph/NiKeyData.h"

#include <algorithm>
#include <numbers>

// Each movement is a function of time that answers a pose; keys are read off it. Feet are led by their own paths and
// the legs follow, so that they do not slide.
namespace demo
{
    namespace
    {
        using namespace bones;

        constexpr float kPi = std::numbers::pi_v<float>;

        // A step's path: on the ground the foot goes back at the speed of the walk, in the air it comes forwards.
        Pose::Foot Step(float phase, float ground, float stride, float lift, float toeOff)
        {
            // Keeps the fraction, so callers may add any offset: 0.9 + 0.52 = 1.42 becomes 0.42.
            phase -= std::floor(phase);
            Pose::Foot foot;
            if (phase < ground)
            {
                const float t = phase / ground;
                // Forwards is -y, so the foot lands at -stride / 2 and leaves at +stride / 2. The
                // walk covers 25 units in 0.6 of 1.04 seconds, about 40 a second or 1 m; the run
                // 37 in 0.38 of 0.54 seconds, about 180 or 4.5 m. Whoever moves the figure at
                // another speed makes the feet slide.
                foot.place.y = (t - 0.5f) * stride;
                // Heel first, then flat, then off over the toes, which lifts the ankle.
                foot.pitch = -14 * Smooth(0.18f, 0, t) + toeOff * Smooth(0.62f, 1, t);
                // A raised heel lifts the ankle, at 38 degrees by 0.62 * 6.5 = 4. Raised toes have
                // a negative pitch and add no height.
                foot.place.z = std::sin(std::max(foot.pitch, 0.0f) * kPi / 180) * 6.5f;
                return foot;
            }
            // The eased time has no speed at either end. Place, pitch and height meet those of the
            // ground on both sides: y goes from +stride / 2 to -stride / 2, the pitch from toeOff
            // to -14, and the lift is 0 at both ends.
            const float t = (phase - ground) / (1 - ground), ease = t * t * (3 - 2 * t);
            foot.place.y = (0.5f - ease) * stride;
            foot.pitch = toeOff * Smooth(0.55f, 0, t) - 14 * Smooth(0.6f, 1, t);
            foot.place.z = std::sin(t * kPi) * lift + std::sin(std::max(foot.pitch, 0.0f) * kPi / 180) * 6.5f;
            return foot;
        }

        // --- The movements; t runs from 0 to 1 ---

        Pose Walk(float t)
        {
            Pose pose;
            HangArms(pose);
            const float swing = std::cos(t * 2 * kPi); // left foot in front at 0
            // The feet are half a turn apart and each is on the ground for 0.6 of it, so twice in
            // a turn both stand for 0.1.
            pose.left = Step(t + 0.02f, 0.6f, 25, 4.2f, 38);
            pose.right = Step(t + 0.52f, 0.6f, 25, 4.2f, 38);
            pose.left.place.x = -1.4f;
            pose.right.place.x = 1.4f;
            // Two dips in a turn, one for each step: the hips are lowest, 2.1 down, about when a
            // foot lands, and 0.2 down at their highest.
            pose.hips = { -0.9f * Wave(t + 0.02f) * -1, 0, -1.15f - 0.95f * std::cos((t * 2 + 0.06f) * 2 * kPi) };
            // Each bone turns on top of its parent. At full swing -5 + 4.5 + 6.5 - 5.5 leaves half
            // a degree at the head: hips and shoulders turn against each other while the face
            // stays ahead.
            pose.angles[Pelvis] = { 2, 2.2f * Wave(t), -5 * swing };
            pose.angles[Spine] = { 2, -2.2f * Wave(t), 4.5f * swing };
            pose.angles[Chest] = { 1.5f, -1 * Wave(t), 6.5f * swing };
            pose.angles[Head] = { -4, 0, -5.5f * swing };
            // Each arm goes against the leg of its own side, and the one in front bends more: 29
            // against 5 at full swing.
            SwingArm(pose, true, -24 * swing + 2, 17 - 12 * swing);
            SwingArm(pose, false, 24 * swing + 2, 17 + 12 * swing);
            return pose;
        }

        Pose Run(float t)
        {
            Pose pose;
            HangArms(pose, 31, 31);
            const float swing = std::cos(t * 2 * kPi);
            // With less than half a turn on the ground there are two flights of 0.12 in which
            // neither foot touches it.
            pose.left = Step(t + 0.06f, 0.38f, 37, 12.5f, 58);
            pose.right = Step(t + 0.56f, 0.38f, 37, 12.5f, 58);
            pose.left.place.x = -2.2f;
            pose.right.place.x = 2.2f;
            pose.left.place.y += 2;
            pose.right.place.y += 2;
            // Lowest, 4.3 down, while a foot takes the weight, and highest, 0.9 down, just before
            // it leaves the ground.
            pose.hips = { 0, 0, -2.6f - 1.7f * std::cos((t * 2 - 0.12f) * 2 * kPi) };
            pose.angles[Pelvis] = { 7, 1.5f * Wave(t), -8 * swing };
            pose.angles[Spine] = { 6, -1.5f * Wave(t), 8 * swing };
            pose.angles[Chest] = { 4, 0, 11 * swing };
            pose.angles[Head] = { -14, 0, -10 * swing };
            SwingArm(pose, true, -40 * swing + 2, 84 - 14 * swing);
            SwingArm(pose, false, 40 * swing + 2, 84 + 14 * swing);
            return pose;
        }

        // In the saddle: the mount carries the hips, the knees hold on to it.
        Pose Ride(float t, float swing)
        {
            Pose pose;
            HangArms(pose, 30, 30);
            // The factor swing scales both the rocking and the lean: the spine leans 4 + 3 * 0.25
            // = 4.75 when the mount stands and 7.6 when it runs.
            const float wave = Wave(t) * swing;
            // The feet are fixed while the body rocks, and the hips get no movement of their own.
            pose.left.place = { 17.5f, -1, 12 };
            pose.right.place = { -17.5f, -1, 12 };
            pose.angles[Pelvis].x = 3 + 4 * wave;
            pose.angles[Spine].x = 4 + 3 * swing - 3 * wave;
            pose.angles[Chest].x = 2 + 4 * swing;
            pose.angles[Head].x = -8 * swing + 2 * wave;
            SwingArm(pose, true, 34 + 4 * wave, 46);
            SwingArm(pose, false, 34 + 4 * wave, 46);
            return pose;
        }
        Pose RideStill(float t) { return Ride(t, 0.25f); }
        Pose RideFast(float t) { return Ride(t, 1.2f); }

        Pose Attack(float t)
        {
            const Pose stand = Wait(0);
            // Each pose starts as a copy of the one before, so what it does not set carries over.
            // A change to this one also reaches strike and after.
            Pose back = stand; // the blade goes up and behind
            back.hips = { -1.5f, 2.2f, -3 };
            back.angles[Pelvis].z = -20;
            back.angles[Spine].z = -14;
            back.angles[Chest] = { -6, 0, -16 };
            back.angles[Head].z = 38;
            back.angles[RightUpperArm] = { 118, -22, -30 };
            back.angles[RightForearm] = { 78, 0, 0 };
            back.angles[LeftUpperArm] = { 42, 22, 0 };
            back.angles[LeftForearm] = { 48, 0, 0 };
            back.left.place = { 1, -6, 0 };
            back.right.place = { -1.5f, 6, 0 };
            Pose strike = back; // and down across the front
            strike.hips = { 1, -5, -5.5f };
            strike.angles[Pelvis] = { 9, 0, 14 };
            strike.angles[Spine] = { 12, 0, 14 };
            strike.angles[Chest] = { 12, 0, 18 };
            strike.angles[Head] = { -18, 0, -32 };
            strike.angles[RightUpperArm] = { 58, -20, 34 };
            strike.angles[RightForearm] = { 14, 0, 0 };
            strike.angles[LeftUpperArm] = { -34, 26, 0 };
            strike.angles[LeftForearm] = { 40, 0, 0 };
            strike.left.place = { 1.2f, -12, 0 };
            strike.right.place = { -1.5f, 7.5f, 1.4f };
            strike.right.pitch = 26;
            Pose after = strike;
            after.hips.z = -6;
            after.angles[RightUpperArm] = { 32, -16, 48 };
            // The blow itself, from back to strike, takes 0.12 of 1.1 seconds, about 0.13. It
            // begins and ends in Wait(0), so that it joins the standing figure.
            return Between({ { 0, stand }, { 0.34f, back }, { 0.46f, strike }, { 0.62f, after }, { 1, stand } }, t);
        }

        // Looks about, and stands again.
        Pose LookAround(float t)
        {
            const Pose stand = Wait(0);
            Pose left = stand;
            left.hips = { 1.4f, 0, -0.6f };
            left.angles[Spine].z = 8;
            left.angles[Chest].z = 12;
            left.angles[Head] = { -4, 0, 34 };
            Pose right = stand;
            right.hips = { -1.6f, 0, -0.6f };
            right.angles[Spine].z = -7;
            right.angles[Chest].z = -10;
            right.angles[Head] = { -2, 0, -32 };
            // A pose named twice in a row is held: left from 0.18 to 0.42, right from 0.62 to
            // 0.84.
            return Between(
                { { 0, stand }, { 0.18f, left }, { 0.42f, left }, { 0.62f, right }, { 0.84f, right }, { 1, stand } },
                t);
        }

        // Between two blows: knees bent, one foot before the other, the free hand before him.
        Pose OnGuard(float t)
        {
            Pose pose = Wait(0);
            // Two bobs to one sway of the hips. Whole numbers of waves let the end of the loop
            // meet its start.
            const float bob = Wave(t * 2);
            pose.hips = { 0.3f * Wave(t), 0.6f, -3.4f - 0.5f * bob };
            // Pelvis, spine and chest turn him aside by 16 + 6 + 6 = 28 degrees, and the head
            // turns 26 back, so that he still looks ahead.
            pose.angles[Pelvis] = { 5, 0, -16 };
            pose.angles[Spine] = { 5 + 0.8f * bob, 0, -6 };
            pose.angles[Chest] = { 3, 0, -6 };
            pose.angles[Head] = { -9, 0, 26 };
            SwingArm(pose, true, 34 + 2 * bob, 66);
            SwingArm(pose, false, 4 + 2 * bob, 12);
            pose.left = { { 1.6f, -6.5f, 0 }, 0, 6 };
            pose.right = { { -2.4f, 6, 0.6f }, 10, 10 };
            return pose;
        }

        Pose Hit(float t)
        {
            const Pose stand = Wait(0);
            Pose struck = stand;
            struck.hips = { 0.6f, 4.5f, -3.2f };
            struck.angles[Pelvis] = { -6, 0, 8 };
            struck.angles[Spine] = { -12, 3, 8 };
            struck.angles[Chest] = { -13, 4, 12 };
            struck.angles[Head] = { -16, 6, 14 };
            SwingArm(struck, true, 34, 52);
            SwingArm(struck, false, 22, 44);
            struck.left.place = { 1, -1, 0 };
            struck.right.place = { -1.4f, 8.5f, 0 };
            // Thrown back within 0.25 of 0.7 seconds, held for about a tenth of a second, then
            // slowly upright again.
            return Between({ { 0, stand }, { 0.25f, struck }, { 0.4f, struck }, { 1, stand } }, t);
        }

        Pose Die(float t)
        {
            const Pose stand = Wait(0);
            Pose reel = stand;
            reel.hips = { 0, 3, -5 };
            reel.angles[Spine] = { 16, 4, 0 };
            reel.angles[Chest] = { 18, 4, 0 };
            reel.angles[Head] = { 22, 0, 10 };
            SwingArm(reel, true, 38, 62);
            SwingArm(reel, false, 30, 58);
            Pose kneel = reel; // down on the knees
            kneel.hips = { 0, 1, -19 };
            kneel.angles[Root] = { 6, 0, 0 };
            kneel.left = { { 0, 14, 1.5f }, 62 };
            kneel.right = { { 0, 15, 1.5f }, 62 };
            Pose lie = kneel; // and over to the front
            // The hips rest 38 high, so this leaves them 5.5 above the ground. The turn of the
            // root below lays the whole body over, and the feet are led behind him to match.
            lie.hips = { 0, -6, -32.5f };
            lie.angles[Root] = { 86, 0, 0 };
            lie.angles[Pelvis] = {};
            lie.angles[Spine] = { 2, 0, 4 };
            lie.angles[Chest] = { -2, 0, 4 };
            lie.angles[Head] = { -12, 0, 46 };
            lie.angles[LeftUpperArm] = { 95, 8, 0 };
            lie.angles[RightUpperArm] = { 40, -4, 0 };
            lie.angles[LeftForearm] = { 42, 0, 0 };
            lie.angles[RightForearm] = { 34, 0, 0 };
            lie.left = { { 1.6f, 31, 0.2f }, 82 };
            lie.right = { { -2.2f, 29, 0.2f }, 82 };
            // This one does not return to the stand: the last two entries hold him on the ground.
            return Between(
                { { 0, stand }, { 0.2f, reel }, { 0.48f, kneel }, { 0.6f, kneel }, { 0.85f, lie }, { 1, lie } }, t);
        }

        // On a chair whose seat is behind him.
        Pose Sit(float t)
        {
            // Starts from Wait(t), so that its small movements go on, and replaces just what
            // sitting changes.
            Pose pose = Wait(t);
            pose.hips = { 0, 0.5f, -16.5f - 0.1f * Wave(t * 2) };
            pose.angles[Pelvis].y = pose.angles[Spine].y = 0;
            pose.angles[Spine].x = 3;
            SwingArm(pose, true, 26, 34);
            SwingArm(pose, false, 26, 34);
            pose.left = { { 1.4f, -16, 0 } };
            pose.right = { { -1.4f, -15, 0 } };
            return pose;
        }
        // Ends in the pose with which SIT begins, and LieDown sets out from the same one, so the
        // three join without a jump.
        Pose SitDown(float t) { return Between({ { 0, Wait(0) }, { 1, Sit(0) } }, t); }

        // On his back, the head behind him.
        Pose Lie(float t)
        {
            Pose pose;
            HangArms(pose, 26, 26);
            pose.hips = { 0, 3, -33 };
            // Backwards, where Die turns the root forwards by 86.
            pose.angles[Root] = { -88, 0, 0 };
            pose.angles[Chest].x = 1.5f * Wave(t);
            pose.angles[Head] = { 10, 0, 8 };
            SwingArm(pose, true, 8, 30);
            pose.left = { { 1, -29, 0 }, -70 };
            pose.right = { { -1, -29.5f, 0 }, -74 };
            return pose;
        }
        Pose LieDown(float t) { return Between({ { 0, Sit(0) }, { 1, Lie(0) } }, t); }

        Pose SitOnGround(float t)
        {
            Pose pose = Wait(t);
            pose.hips = { 0, 4, -31.5f - 0.1f * Wave(t * 2) };
            pose.angles[Pelvis].y = pose.angles[Spine].y = 0;
            pose.angles[Spine].x = -7;
            SwingArm(pose, true, -34, -8); // he leans on his hands
            SwingArm(pose, false, -34, -8);
            pose.left = { { 3.4f, -14, 0 }, 0, 22 };
            pose.right = { { -3.4f, -11.5f, 0 }, 0, 22 };
            return pose;
        }
        Pose SitDownOnGround(float t) { return Between({ { 0, Wait(0) }, { 1, SitOnGround(0) } }, t); }
        // The same way backwards, so it begins in SitOnGround(0), where SITLOOP1 starts.
        Pose StandUp(float t) { return SitDownOnGround(1 - t); }

        // Both hands before him, as if on a rod; now and then it twitches.
        Pose Fish(float t)
        {
            Pose pose = Wait(t);
            // One factor rises from 0.78 to 0.82 and the other falls from 0.86 to 0.92, so their
            // product is 0 outside and the loop closes. In 5 seconds the rod twitches from 3.9 to
            // 4.6.
            const float twitch = 5 * Smooth(0.78f, 0.82f, t) * Smooth(0.92f, 0.86f, t);
            pose.angles[Spine].x = -2;
            SwingArm(pose, true, 40 + twitch, 42);
            SwingArm(pose, false, 52 + twitch, 34);
            // These add to the pose so far, so they have to come after SwingArm.
            pose.angles[LeftForearm].z -= 60; // both on the rod
            pose.angles[RightForearm].z += 55;
            return pose;
        }
        Pose ThrowLine(float t)
        {
            Pose back = Wait(0); // over his head
            back.angles[Spine].x = -10;
            SwingArm(back, true, 120, 60);
            SwingArm(back, false, 130, 60);
            // Reaches Fish(0) at 0.75 and stays there, ready for FISHING1 to go on from the same
            // pose.
            return Between({ { 0, Wait(0) }, { 0.5f, back }, { 0.75f, Fish(0) }, { 1, Fish(0) } }, t);
        }
        Pose PullIn(float t) { return Between({ { 0, Fish(0) }, { 1, Wait(0) } }, t); }

    }

    // A single key at time 0 gives the node one size for the whole sequence. The entry is const,
    // but the sequence it points to is changed, and each call adds another evaluator, so call it
    // once for a node.
    static void ShowNode(const FigureSequence& entry, const char* node, bool isSeen)
    {
        const NiPointer<NiTransformData> size = new NiTransformData;
        size->scale.Add(0, isSeen ? 1 : kHidden);
        entry.sequence->evaluators.push_back(new NiTransformEvaluator(node, size));
    }

    void HideRod(const FigureSequence& entry)
    {
        constexpr int32_t firstOfAnglers = 391, lastOfAnglers = 421;
        // The range takes in FISHSTART1, FISHING1 and FISHEND1, both ends included.
        ShowNode(entry, kRodNode, entry.id >= firstOfAnglers && entry.id <= lastOfAnglers);
        // Of the anglers' movements FISHING1 alone loops. Other loops, such as walking, give the
        // line full size too, but it hangs below the rod and shrinks with that.
        ShowNode(entry, kLineNode, entry.sequence->GetCycle() == NiSequenceData::Cycle::Loop); // not while it is thrown
    }

    // Each sequence sets both sizes, so what shows does not depend on which one ran before.
    void HideOtherWeapon(const FigureSequence& entry)
    {
        ShowNode(entry, kHandNode, entry.isFight);
        ShowNode(entry, kBackNode, !entry.isFight);
    }

    std::vector<FigureSequence> MakeFigureSequences()
    {
        // Id, name, sequence, and whether it is a fight, which decides where the weapon is seen.
        // BRUN1 has the same movement as RUN1 and differs in that. Rows need not be sorted by id.
        std::vector<FigureSequence> all = {
            { 1, "WAIT1", Record("WAIT1", 4, true, Wait) },
            { 11, "WAIT2", Record("WAIT2", 5.2f, false, LookAround) },
            { 21, "BWAIT1", Record("BWAIT1", 2.4f, true, OnGuard), true },
            { 41, "WALK1", Record("WALK1", 1.04f, true, Walk) },
            { 51, "RUN1", Record("RUN1", 0.54f, true, Run) },
            { 61, "ATTACK1", Record("ATTACK1", 1.1f, false, Attack), true },
            { 101, "DAMAGE1", Record("DAMAGE1", 0.7f, false, Hit), true },
            { 131, "DIE1", Record("DIE1", 2.2f, false, Die), true },
            { 311, "BRUN1", Record("BRUN1", 0.54f, true, Run), true },
            { kRideWait, "RIDEWAIT1", Record("RIDEWAIT1", 3.2f, true, RideStill) },
            { kRideRun, "RIDERUN1", Record("RIDERUN1", 0.5f, true, RideFast) },
            { 151, "SITDOWN1", Record("SITDOWN1", 0.9f, false, SitDownOnGround) },
            { 161, "SITLOOP1", Record("SITLOOP1", 4, true, SitOnGround) },
            { 211, "STANDUP1", Record("STANDUP1", 0.8f, false, StandUp) },
            { 391, "FISHSTART1", Record("FISHSTART1", 1.3f, false, ThrowLine) },
            { 401, "FISHING1", Record("FISHING1", 5, true, Fish) },
            { 421, "FISHEND1", Record("FISHEND1", 0.6f, false, PullIn) },
            { 651, "SITDOWN", Record("SITDOWN", 0.8f, false, SitDown) },
            { 661, "SIT", Record("SIT", 4, true, Sit) },
            { 701, "LIEDOWN", Record("LIEDOWN", 1, false, LieDown) },
            { 711, "LIE", Record("LIE", 4, true, Lie) },
        };
        const NiPointer<NiTextKeyExtraData> marks = new NiTextKeyExtraData;
        // In seconds: 0.48 of 1.1 is t = 0.44, just before the strike pose at 0.46. Change the
        // length or the times in Attack and this has to move along.
        marks->keys.push_back({ 0.48f, "INSTANT" }); // when the blow lands
        constexpr int32_t attack = 61;
        // The list must hold an entry with this id, since the result of the search is used at
        // once.
        std::ranges::find(all, attack, &FigureSequence::id)->sequence->textKeys = marks;
        return all;
    }
}
