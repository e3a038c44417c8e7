/*
 * Turns a pose, given as angles in degrees plus a place for each ankle, into one rotation per
 * bone, and samples a movement into the keyframes of a sequence. Solve does the middle part: it
 * converts the angles, then has LeadLeg work out the leg rotations from the ankles, for which the
 * pelvis must be known first. Record calls a movement with a share from 0 to 1 and solves each
 * pose it gets back. PlaceOf runs the same solver, so what it reports agrees with what is
 * recorded.
 */
#include "demo/models/FigurePose.h"

#include "demo/models/Paint.h"
#include "scenegraph/NiKeyData.h"

#include <algorithm>
#include <numbers>

// Keys are read off the movements. Feet are led by their own paths and the legs follow, so that they do not slide.
namespace demo
{
    using namespace bones;

    namespace
    {
        constexpr float kPi = std::numbers::pi_v<float>;

        NiQuaternion Turn(const NiPoint3& degrees)
        {
            return NiQuaternion::FromMatrix(
                NiMatrix3::FromAngles(degrees.x * kPi / 180, degrees.y * kPi / 180, degrees.z * kPi / 180));
        }

        // Bends hip and knee so that the ankle stands where it should.
        void LeadLeg(const NiPoint3& hip, const NiPoint3& ankle, const NiQuaternion& pelvis, Bone thigh,
            const Pose::Foot& stand, NiQuaternion (&rotations)[Count])
        {
            // Relies on calf and foot following their thigh directly in the bone order, on both
            // sides.
            const Bone calf = Bone(thigh + 1), foot = Bone(thigh + 2);
            const NiPoint3 upper = kRest[calf].place - kRest[thigh].place,
                           lower = kRest[foot].place - kRest[calf].place;
            const float a = upper.Length(), b = lower.Length();
            NiPoint3 way = ankle - hip;
            // A little less than the stretched leg, so that the knee keeps a side to bend to. An
            // ankle farther off is not reached: the leg ends on the line towards it.
            const float reach = std::min(way.Length(), (a + b) * 0.999f);
            way.Unitize();
            // The knee bends round the axis from hip to hip, wherever the foot is: of who sits it points up.
            const NiPoint3 right = -(pelvis.ToMatrix() * NiPoint3{ 1, 0, 0 }), ahead = right.Cross(way).Unit(),
                           away = way.Cross(ahead) * (thigh == LeftThigh ? -1.f : 1.f);
            const float apart = stand.apart * kPi / 180;
            const NiPoint3 front = ahead * std::cos(apart) + away * std::sin(apart), side = way.Cross(front);
            // The law of cosines: along is how far down the line from hip to ankle the knee lies,
            // out how far it stands off that line. With a = b = 17 and reach = 30, along is 15 and
            // out is sqrt(289 - 225) = 8.
            const float along = (a * a - b * b + reach * reach) / (2 * reach),
                        out = std::sqrt(std::max(a * a - along * along, 0.0f));
            const NiPoint3 knee = hip + way * along + front * out, end = hip + way * reach;

            const auto frame = [&](const NiPoint3& from, const NiPoint3& to)
            {
                // Turns a bone that hangs down in rest into the given direction, the knee's hinge staying level.
                const NiPoint3 down = (to - from).Unit(), back = down.Cross(side).Unit();
                return NiMatrix3::FromColumns(back.Cross(-down), back, -down);
            };
            const auto rest = [](const NiPoint3& bone)
            {
                const NiPoint3 down = bone.Unit(), right = { 1, 0, 0 }, back = (-down).Cross(right).Unit();
                return NiMatrix3::FromColumns(back.Cross(-down), back, -down);
            };
            // Undoing the rest frame and then applying the wanted one gives the bone's turn in the
            // model. The transpose serves as inverse because the frames are orthonormal.
            const NiMatrix3 thighWorld = frame(hip, knee) * rest(upper).Transpose(),
                            calfWorld = frame(knee, end) * rest(lower).Transpose();
            rotations[thigh] = NiQuaternion::FromMatrix(pelvis.ToMatrix().Transpose() * thighWorld);
            rotations[calf] = NiQuaternion::FromMatrix(thighWorld.Transpose() * calfWorld);
            // With the calf's turn taken out, only the pitch is left: the sole keeps its angle to
            // the ground however the leg bends.
            rotations[foot] =
                NiQuaternion::FromMatrix(calfWorld.Transpose() * NiMatrix3::RotationX(stand.pitch * kPi / 180));
        }

        struct Frame
        {
            NiPoint3 root;
            NiQuaternion rotations[Count];
        };

        Frame Solve(const Pose& pose)
        {
            Frame frame;
            frame.root = kRest[Root].place + pose.hips;
            for (int i = 0; i < Count; i++)
            {
                // What hangs down goes the other way than what stands up.
                const bool isArm = (i >= LeftUpperArm && i <= LeftHand) || (i >= RightUpperArm && i <= RightHand);
                const NiPoint3& a = pose.angles[i];
                frame.rotations[i] = Turn({ isArm ? -a.x : a.x, a.y, a.z });
            }
            const NiQuaternion pelvis = frame.rotations[Root] * frame.rotations[Pelvis];
            const auto leg = [&](Bone thigh, const Pose::Foot& foot)
            {
                const NiPoint3 hip = frame.root + pelvis.ToMatrix() * (kRest[thigh].place - kRest[Root].place);
                // The ankle is counted from its own rest place and not from the hips, so shifting
                // pose.hips alone bends the knees and leaves the feet standing.
                LeadLeg(hip, kRest[thigh + 2].place + foot.place, pelvis, thigh, foot, frame.rotations);
            };
            // These overwrite thigh, calf and foot, so angles that a pose sets for those bones
            // have no effect.
            leg(LeftThigh, pose.left);
            leg(RightThigh, pose.right);
            return frame;
        }
    }

    void Pose::Move(const NiPoint3& by)
    {
        hips += by;
        left.place += by;
        right.place += by;
    }

    void HangArms(Pose& pose, float left, float right)
    {
        pose.angles[LeftUpperArm].y += left;
        pose.angles[RightUpperArm].y -= right;
    }

    void SwingArm(Pose& pose, bool isLeft, float forwards, float elbow)
    {
        pose.angles[isLeft ? LeftUpperArm : RightUpperArm].x += forwards;
        pose.angles[isLeft ? LeftForearm : RightForearm].x += elbow;
    }

    Pose Wait(float t)
    {
        Pose pose;
        HangArms(pose, 33, 33);
        const float breath = Wave(t * 2), sway = Wave(t);
        pose.hips = { sway * 0.7f, 0, -0.3f - breath * 0.1f };
        pose.angles[Pelvis].y = sway * 1.2f;
        pose.angles[Spine].y = -sway * 1.4f;
        pose.angles[Chest].x = -1.6f * breath + 1;
        // The last factor rests on |sin(pi t)|, which is 0 at both ends and 1 halfway, so the head
        // does not turn aside where the loop closes.
        pose.angles[Head] = { 1.2f * breath, 0, 9 * Wave(t + 0.1f) * Smooth(0.2f, 0.6f, std::abs(Wave(t / 2))) };
        SwingArm(pose, true, 4 + breath, 14);
        SwingArm(pose, false, 4 + breath, 16);
        pose.left.place = { 0.8f, -0.8f, 0 };
        pose.right.place = { -0.9f, 1.4f, 0 };
        return pose;
    }

    NiPoint3 PlaceOf(const Pose& pose, Bone bone)
    {
        const Frame frame = Solve(pose);
        NiPoint3 place;
        // Climbs from the bone to the root, each step carrying the point into the parent's space.
        // It starts at the joint itself, so the bone's own rotation does not shift the result.
        for (int i = bone; i != Root; i = kRest[i].parent)
            place = frame.rotations[i].ToMatrix() * place + kRest[i].place - kRest[kRest[i].parent].place;
        return frame.rotations[Root].ToMatrix() * place + frame.root;
    }

    Pose Between(const std::vector<Moment>& moments, float t)
    {
        size_t next = 1;
        // Needs at least two moments in rising time. With times 0, 0.3 and 1, t = 0.5 stops at
        // next = 2 and blends the last two. The bound keeps a t beyond the end on the last pair.
        while (next + 1 < moments.size() && moments[next].time < t)
            next++;
        const Moment &a = moments[next - 1], &b = moments[next];
        const float share = Smooth(a.time, b.time, t);
        Pose pose;
        pose.hips = Lerp(a.pose.hips, b.pose.hips, share);
        for (int i = 0; i < Count; i++)
            pose.angles[i] = Lerp(a.pose.angles[i], b.pose.angles[i], share);
        const auto mix = [&](const Pose::Foot& from, const Pose::Foot& to)
        {
            return Pose::Foot{ Lerp(from.place, to.place, share), from.pitch + (to.pitch - from.pitch) * share,
                from.apart + (to.apart - from.apart) * share };
        };
        pose.left = mix(a.pose.left, b.pose.left);
        pose.right = mix(a.pose.right, b.pose.right);
        return pose;
    }

    NiPointer<NiSequenceData> Record(
        const char* name, float seconds, bool loops, const std::function<Pose(float)>& movement)
    {
        const NiPointer<NiSequenceData> sequence = new NiSequenceData;
        sequence->SetName(name);
        sequence->SetDuration(seconds);
        sequence->SetCycle(loops ? NiSequenceData::Cycle::Loop : NiSequenceData::Cycle::Clamp);
        // Twenty steps a second, but no fewer than 16: 2 seconds give 40, half a second gives 16
        // instead of 10.
        const int keys = std::max(int(seconds * 20 + 0.5f), 16);
        NiPointer<NiTransformData> curves[Count];
        for (auto& curve : curves)
            curve = new NiTransformData;
        for (int key = 0; key <= keys; key++)
        {
            const float share = float(key) / float(keys), time = share * seconds;
            const Frame frame = Solve(movement(share));
            // Only the root is given places; the other bones keep their rest offsets and just
            // turn.
            curves[Root]->translation.Add(time, frame.root);
            for (int bone = 0; bone < Count; bone++)
                curves[bone]->rotation.keys.push_back({ time, frame.rotations[bone] });
        }
        for (int bone = 0; bone < Count; bone++)
            sequence->evaluators.push_back(new NiTransformEvaluator(kRest[bone].name, curves[bone]));
        return sequence;
    }
}
