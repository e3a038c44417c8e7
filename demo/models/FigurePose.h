// How a person's movements are made: poses at named moments, and what lies between them. t runs from 0 to 1.
#pragma once

#include "demo/models/Figure.h"

#include <cmath>
#include <functional>

namespace demo
{
    // Angles in degrees about the model's axes. x: the trunk bows and an arm swings forwards; y: leans, and lifts
    // the right arm to its side; z: turns left.
    struct Pose
    {
        NiPoint3 hips; // moved by this much
        NiPoint3 angles[bones::Count] = {};
        struct Foot
        {
            NiPoint3 place;  // of the ankle, from its rest, before the hips move
            float pitch = 0; // heel up: positive
            float apart = 0; // degrees by which the knee points away from the other one
        } left, right;

        void Move(const NiPoint3& by); // the whole of him
    };
    struct Moment
    {
        float time;
        Pose pose;
    };

    inline float Wave(float turn) { return std::sin(turn * 6.2831853f); }
    Pose Wait(float t);
    // Arms stand away from the body in rest; they hang with this much turned in.
    void HangArms(Pose& pose, float left = 38, float right = 38);
    void SwingArm(Pose& pose, bool isLeft, float forwards, float elbow); // in degrees
    NiPoint3 PlaceOf(const Pose& pose, bones::Bone bone);                // in the model
    Pose Between(const std::vector<Moment>& moments, float t);
    NiPointer<NiSequenceData> Record(
        const char* name, float seconds, bool loops, const std::function<Pose(float)>& movement);
}
