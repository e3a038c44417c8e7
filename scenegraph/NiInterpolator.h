// Curves of controllers: with keys, or a constant. Clones share them. Sequences use the same curves in another dress
// (NiEvaluator.h).
#pragma once

#include "scenegraph/NiEvaluator.h"

#include <cfloat>

// Sampling leaves the curve as it is: Sample is const and what it wants to remember goes into the
// caller's cache. That is what lets several controllers and clones share one interpolator at
// different times of play.
class NiInterpolator : public NiObject
{
    NI_ABSTRACT(NiInterpolator, NiObject);

public:
    virtual bool Sample(float time, NiSampleCache& cache, NiSample& sample) const = 0; // false: no value
};

class NiTransformInterpolator : public NiInterpolator
{
    NI_ABSTRACT(NiTransformInterpolator, NiInterpolator);

public:
    NiTransformInterpolator() = default;
    // A null pointer gives the same object as the default constructor.
    explicit NiTransformInterpolator(NiTransformData* data) : data(data) {}

    // The channels fall back one by one: with keys for the rotation alone, translation and scale
    // still come from here.
    NiPose pose; // where a channel has no keys
    NiPointer<NiTransformData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override;
    void Stream(NiArchive&) override;
};

class NiFloatInterpolator : public NiInterpolator
{
    NI_ABSTRACT(NiFloatInterpolator, NiInterpolator);

public:
    NiFloatInterpolator() = default;
    explicit NiFloatInterpolator(NiFloatData* data) : data(data) {}

    float value = -FLT_MAX; // without keys; the lowest number: none
    NiPointer<NiFloatData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override;
    void Stream(NiArchive&) override;
};

class NiPoint3Interpolator : public NiInterpolator
{
    NI_ABSTRACT(NiPoint3Interpolator, NiInterpolator);

public:
    NiPoint3Interpolator() = default;
    explicit NiPoint3Interpolator(NiPosData* data) : data(data) {}

    // The lowest number in each part marks a missing constant, as in NiFloatInterpolator. Zero
    // could not serve, being an ordinary value.
    NiPoint3 value = { -FLT_MAX, -FLT_MAX, -FLT_MAX };
    NiPointer<NiPosData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override;
    void Stream(NiArchive&) override;
};

class NiColorInterpolator : public NiInterpolator
{
    NI_ABSTRACT(NiColorInterpolator, NiInterpolator);

public:
    NiColorInterpolator() = default;
    explicit NiColorInterpolator(NiColorData* data) : data(data) {}

    NiColorA value = { -FLT_MAX, -FLT_MAX, -FLT_MAX, -FLT_MAX };
    NiPointer<NiColorData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override;
    void Stream(NiArchive&) override;
};

class NiBoolInterpolator : public NiInterpolator
{
    NI_ABSTRACT(NiBoolInterpolator, NiInterpolator);

public:
    NiBoolInterpolator() = default;
    explicit NiBoolInterpolator(NiBoolData* data) : data(data) {}

    // Compare with 2 before using this as a bool, since 2 would turn into true.
    uint8_t value = 2; // neither true nor false: none
    NiPointer<NiBoolData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override;
    void Stream(NiArchive&) override;
};

// Inherits Sample and Stream unchanged and differs from its base only by its type.
class NiBoolTimelineInterpolator : public NiBoolInterpolator
{
    NI_ABSTRACT(NiBoolTimelineInterpolator, NiBoolInterpolator);
};

// Moves along a path; the second curve says how much of it lies behind.
class NiPathInterpolator : public NiInterpolator
{
    // Unlike the other interpolators it has no constant to fall back on; what it answers rests on
    // its two curves.
    NI_ABSTRACT(NiPathInterpolator, NiInterpolator);

public:
    uint16_t flags = 0;
    int32_t bankDirection = 1;
    float maxBank = 0, smoothing = 0;
    int16_t followAxis = 0;
    NiPointer<NiPosData> path;
    // Sampled by time, while the place on the path follows from its answer. A change to these keys
    // alters the pace and leaves the route alone.
    NiPointer<NiFloatData> percent;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override;
    void Stream(NiArchive&) override;
};
