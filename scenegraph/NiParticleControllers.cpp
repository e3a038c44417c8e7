/*
 * Lets animation curves drive the emitters of a particle system, and restarts a system when its
 * time loops. An emitter controller targets the system, not the emitter: at each Apply it looks
 * the emitter up by name and passes the sampled number to Drive, which each kind defines. If no
 * emitter has that name, nothing happens.
 */
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiPSEmitter.h"
#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiStream.h"

// Drives an emitter. Hangs on the particle system and names it.
class NiPSEmitterController : public NiInterpController
{
    NI_ABSTRACT(NiPSEmitterController, NiInterpController);

public:
    bool IsTargetKind(const NiObject& object) const override { return NiCast<NiPSParticleSystem>(&object); }

    void Apply(NiObjectNET& object, const NiSample& sample) override
    {
        if (NiPSEmitter* found = FindEmitter(object))
            Drive(*found, sample.value.r);
    }

    void SetId(const NiFixedString& id) override { emitter = id; }
    bool DrivesSameAs(const NiInterpController& other) const override
    {
        // The cast is unchecked: the caller must pass another emitter controller.
        return static_cast<const NiPSEmitterController&>(other).emitter == emitter;
    }

    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        io(emitter);
    }

protected:
    virtual void Drive(NiPSEmitter& emitter, float value) = 0;
    NiPSEmitter* FindEmitter(NiObjectNET& object) const
    {
        return static_cast<NiPSParticleSystem&>(object).FindEmitter(emitter);
    }

private:
    NiFixedString emitter;
};

class NiPSEmitterSpeedCtlr : public NiPSEmitterController
{
    NI_OBJECT(NiPSEmitterSpeedCtlr, NiPSEmitterController);

protected:
    void Drive(NiPSEmitter& emitter, float value) override { emitter.speed = value; }
};
NI_STREAMABLE(NiPSEmitterSpeedCtlr);

// Births a second, and whether there are any.
class NiPSEmitParticlesCtlr : public NiPSEmitterController
{
    NI_OBJECT(NiPSEmitParticlesCtlr, NiPSEmitterController);

public:
    // Any other curve name means that the curve gives the birth rate.
    void TakeOver(NiObjectNET&, const NiFixedString& curve) override { drivesActive = curve == "EmitterActive"; }

    void LetGo(NiObjectNET& object) override
    {
        // Leaves the emitter switched on if the curve drove that, or else with a birth rate of 0.
        if (NiPSEmitter* found = FindEmitter(object))
            Drive(*found, drivesActive ? 1 : 0);
    }

    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        io.Ref(active);
    }

protected:
    void Drive(NiPSEmitter& emitter, float value) override
    {
        if (drivesActive)
        {
            emitter.active = value != 0;
            return;
        }
        emitter.birthRate = value;
        // Beside the rate, a second interpolator may switch births on and off; without a sample
        // from it the switch stays as it was.
        NiSample on;
        if (active && active->Sample(GetScaledTime(), activeCache, on))
            emitter.active = on.value.r != 0;
    }

private:
    NiPointer<NiInterpolator> active;
    NiSampleCache activeCache;
    bool drivesActive = false; // the curve of a sequence is one or the other
};
NI_STREAMABLE(NiPSEmitParticlesCtlr);

class NiPSResetOnLoopCtlr : public NiTimeController
{
    NI_OBJECT(NiPSResetOnLoopCtlr, NiTimeController);

public:
    bool IsTargetKind(const NiObject& object) const override { return NiCast<NiPSParticleSystem>(&object); }

    void Update(float time) override
    {
        if (SkipUpdate(time))
            return;
        // Scaled time that falls means a new loop: going from 1.9 to 0.1 resets the system.
        if (GetScaledTime() < last)
            if (auto* system = NiCast<NiPSParticleSystem>(GetTarget()))
                system->Reset();
        last = GetScaledTime();
    }

private:
    // Lower than any usual time, so that the first update does not count as a loop.
    float last = -FLT_MAX;
};
NI_STREAMABLE(NiPSResetOnLoopCtlr);
