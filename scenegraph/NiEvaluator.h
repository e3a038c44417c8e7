// One curve of a sequence: drives one value of one named object. What it drives is told by names, in the way of model
// files: the node, the kinds of its property and controller, and an id.
#pragma once

#include "scenegraph/NiFixedString.h"
#include "scenegraph/NiKeyData.h"
#include "scenegraph/NiTransform.h"

// A transform with possibly missing parts, which leave the object's own.
struct NiPose
{
    NiPoint3 translation;
    NiQuaternion rotation;
    float scale = 1;
    bool hasTranslation = false, hasRotation = false, hasScale = false;

    void BlendWith(const NiPose& other, float share); // the other's share, 0 to 1
    void ApplyTo(NiTransform& transform) const;
    void Stream(NiArchive& io); // 32 bytes; a missing part is the lowest number
};

// What an evaluator answers; which of it counts is told by its kind.
struct NiSample
{
    NiPose pose;
    NiColorA value; // a float in r, a point in r, g, b
};

struct NiSampleCache
{
    uint32_t keys[3] = {};
};

class NiEvaluator : public NiObject
{
    NI_ABSTRACT(NiEvaluator, NiObject);

public:
    NiFixedString node, propertyType, controllerType, controllerId, interpolatorId;

    enum Channel : uint8_t
    {
        kNone,
        kColor,
        kBool,
        kFloat,
        kPoint,
        kRotation,
        kConstant = 0x40, // added to the kind
    };
    uint8_t channels[4] = {};

    virtual bool Sample(float time, NiSampleCache& cache, NiSample& sample) const = 0; // false: nothing to set

    void Stream(NiArchive&) override;
};

class NiTransformEvaluator : public NiEvaluator
{
    NI_ABSTRACT(NiTransformEvaluator, NiEvaluator);

public:
    NiTransformEvaluator() = default;
    NiTransformEvaluator(const NiFixedString& node, NiTransformData* data);

    NiPose pose; // where a channel has no keys
    NiPointer<NiTransformData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override;
    void Stream(NiArchive&) override;
};

class NiFloatEvaluator : public NiEvaluator
{
    NI_ABSTRACT(NiFloatEvaluator, NiEvaluator);

public:
    NiPointer<NiFloatData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override;
    void Stream(NiArchive&) override;
};
