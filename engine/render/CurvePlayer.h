// Plays a curve into a material constant: round and round, there and back, or once. When told to finish it runs back to
// its begin.
#pragma once

#include "core/Idle.h"
#include "engine/render/NMaterialConstant.h"
#include "scenegraph/NiKeyData.h"

class CurvePlayer
{
public:
    static constexpr float kUnset = -3.4028235e38f;

    enum LoopMode : int32_t
    {
        kRepeat,
        kBackAndForth,
        kHold,
    };

    void Init(); // all but the keys and the target
    void InitClamped();
    void Start(float at = kUnset); // unset: with the next step. Speed, loop mode and direction stay as they are
    void Finish();
    void StepFloat(float time);
    void StepPoint(float time);

    float speed = 1;
    int32_t loopMode = kRepeat;
    bool reversed = false;
    NiPointer<NiFloatData> floatKeys;
    NiPointer<NMaterialConstant<float>> floatTarget;
    NiPointer<NiPosData> pointKeys;
    NiPointer<NMaterialConstant<NiPoint3>> pointTarget;

    bool IsPlaying() const { return playing; }
    bool IsFinishing() const { return finishing; }

private:
    float Advance(float time, float duration); // answers where to read the curve

    float lastTime = kUnset, playTime = kUnset, startTime = kUnset, phase = 0, finishTime = 0;
    bool playing = false, finishing = false;
    Idle<bool> stopped = true; // or finishing
    uint32_t lastKey = 0;
};
