/*
 * Turns the time of each step into a place on a curve and writes the value there into a material
 * constant. Start arms the player, StepFloat or StepPoint moves it through Advance, and Finish
 * makes the following steps run back from the place last reached. While nothing plays, a step
 * still writes the curve's value at its resting end.
 */
#include "engine/render/CurvePlayer.h"

#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiPSParticleSystem.h"

#include <algorithm>
#include <cmath>

void NMaterialPAlphaConstant::ApplyToObject(NiAVObject* object)
{
    // Objects that are not particle systems, or have no material property, are passed over.
    if (auto* particles = NiCast<NiPSParticleSystem>(object))
        if (auto* material = particles->GetProperty<NiMaterialProperty>())
            material->SetAlpha(value);
}

void CurvePlayer::Init()
{
    lastTime = playTime = startTime = kUnset;
    speed = 1;
    loopMode = kRepeat;
    reversed = false;
    stopped = true;
    playing = finishing = false;
    phase = finishTime = 0;
    lastKey = 0;
}

void CurvePlayer::InitClamped()
{
    Init();
    loopMode = kHold;
}

void CurvePlayer::Start(float at)
{
    lastTime = playTime = kUnset;
    startTime = at;
    stopped = false;
    playing = true;
    finishing = false;
    phase = finishTime = 0;
}

void CurvePlayer::Finish()
{
    if (playing)
    {
        finishing = true;
        // The run back is timed from the last step, so it starts without a jump.
        startTime = finishTime;
    }
    stopped = true;
}

float CurvePlayer::Advance(float time, float duration)
{
    // The first step after Start only sets the clock, so no time passes in it.
    if (lastTime == kUnset)
        lastTime = playTime = time;
    // Speed scales each step by itself; changing it in mid-play bends the pace but does not move
    // the place.
    playTime += (time - lastTime) * speed;
    lastTime = time;

    float place = 0;
    if (finishing)
    {
        // From a phase of 0.8, 0.3 seconds later the place is 0.5. Below 0 the player stops.
        place = phase - (playTime - startTime);
        if (place < 0)
        {
            finishing = playing = false;
            place = 0;
        }
    }
    else
    {
        // A curve of no length stays at 0; fmod by zero would give NaN.
        if (playing && duration > 0)
        {
            if (startTime == kUnset)
                startTime = playTime;
            const float elapsed = playTime - startTime;
            switch (loopMode)
            {
                case kRepeat: place = std::fmod(elapsed, duration); break;
                case kBackAndForth:
                    // With a duration of 2 and 3 elapsed, the remainder 3 folds back to 4 - 3 = 1.
                    place = std::fmod(elapsed, 2 * duration);
                    place = place > duration ? 2 * duration - place : place;
                    break;
                default: place = std::min(elapsed, duration); break;
            }
        }
        phase = place;
    }
    finishTime = playTime;
    // Turned round only here, so phase and the run back count the same way in both directions.
    return reversed ? duration - place : place;
}

void CurvePlayer::StepFloat(float time)
{
    // Without keys or a target the clock stands still too.
    if (!floatKeys || !floatTarget)
        return;
    const float place = Advance(time, floatKeys->keys.GetLastTime());
    floatTarget->value = floatKeys->keys.Sample(place, lastKey);
}

void CurvePlayer::StepPoint(float time)
{
    if (!pointKeys || !pointTarget)
        return;
    const float place = Advance(time, pointKeys->keys.GetLastTime());
    pointTarget->value = pointKeys->keys.Sample(place, lastKey);
}
