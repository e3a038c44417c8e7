// What interpolators and evaluators answer: the same curves, wrapped for controllers and for sequences.
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiInterpolator.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <cfloat>
#include <cmath>

NI_STREAMABLE(NiTransformInterpolator);
NI_STREAMABLE(NiFloatInterpolator);
NI_STREAMABLE(NiPoint3Interpolator);
NI_STREAMABLE(NiColorInterpolator);
NI_STREAMABLE(NiBoolInterpolator);
NI_STREAMABLE(NiBoolTimelineInterpolator);
NI_STREAMABLE(NiPathInterpolator);
NI_STREAMABLE(NiTransformEvaluator);
NI_STREAMABLE(NiFloatEvaluator);
NI_STREAMABLE(NiSequenceData);

// Marks a value as absent, both in memory and in files. It is compared exactly, so it must never
// go through arithmetic before the test.
static constexpr float kNoValue = -FLT_MAX;

// --- NiPose ---

void NiPose::BlendWith(const NiPose& other, float share)
{
    // A part that only the other pose has is taken over whole, whatever the share; a part that
    // only this pose has stays as it is. Where both have a scale, 1 and 3 with share 0.25 give
    // 1.5.
    if (other.hasTranslation)
        translation = hasTranslation ? Lerp(translation, other.translation, share) : other.translation;
    if (other.hasRotation)
        rotation = hasRotation ? NiQuaternion::Slerp(share, rotation, other.rotation) : other.rotation;
    if (other.hasScale)
        scale = hasScale ? scale + (other.scale - scale) * share : other.scale;
    // The flags are joined last, since the lines above must still see which parts this pose had of
    // its own.
    hasTranslation |= other.hasTranslation;
    hasRotation |= other.hasRotation;
    hasScale |= other.hasScale;
}

void NiPose::ApplyTo(NiTransform& transform) const
{
    // Parts that the pose lacks leave the transform as it was.
    if (hasTranslation)
        transform.translation = translation;
    if (hasRotation)
        transform.rotation = rotation.ToMatrix();
    if (hasScale)
        transform.scale = scale;
}

void NiPose::Stream(NiArchive& io)
{
    // The file has no flags: an absent part is written as kNoValue, and reading gets the flags
    // back from that. Copies are used so that writing does not change the pose.
    NiPoint3 storedTranslation = hasTranslation ? translation : NiPoint3{ kNoValue, kNoValue, kNoValue };
    NiQuaternion storedRotation = hasRotation ? rotation : NiQuaternion{ kNoValue, kNoValue, kNoValue, kNoValue };
    float storedScale = hasScale ? scale : kNoValue;
    io(storedTranslation)(storedRotation)(storedScale);
    if (!io.IsReading())
        return;
    // One component speaks for the whole part: x for the translation, w for the rotation.
    hasTranslation = storedTranslation.x != kNoValue;
    hasRotation = storedRotation.w != kNoValue;
    hasScale = storedScale != kNoValue;
    translation = storedTranslation;
    rotation = storedRotation;
    // Only a real rotation is normalized; the squares of kNoValue would overflow to infinity.
    if (hasRotation)
        rotation.Normalize();
    scale = storedScale;
}

static bool SamplePose(
    const NiPose& pose, const NiTransformData* data, float time, NiSampleCache& cache, NiSample& sample)
{
    NiPose& out = sample.pose;
    // The constant pose comes first, and each curve that has keys then replaces its part. A part
    // with neither stays absent, and the answer is false when that holds for all three. Each curve
    // has its own cache slot, because their keys need not lie at the same times.
    out = pose;
    if (data && !data->translation.IsEmpty())
    {
        out.translation = data->translation.Sample(time, cache.keys[0]);
        out.hasTranslation = true;
    }
    if (data && !data->rotation.IsEmpty())
    {
        out.rotation = data->rotation.Sample(time, cache.keys[1]);
        out.hasRotation = true;
    }
    if (data && !data->scale.IsEmpty())
    {
        out.scale = data->scale.Sample(time, cache.keys[2]);
        out.hasScale = true;
    }
    return out.hasTranslation || out.hasRotation || out.hasScale;
}

// --- Interpolators ---

bool NiTransformInterpolator::Sample(float time, NiSampleCache& cache, NiSample& sample) const
{
    return SamplePose(pose, data, time, cache, sample);
}

void NiTransformInterpolator::Stream(NiArchive& io)
{
    pose.Stream(io);
    io.Ref(data);
}

// Single values, points and colours share one sample type, so that one template can serve them.
// Channels that a kind does not use are 0, including alpha.
static NiColorA ToSample(float value) { return { value, 0, 0, 0 }; }
static NiColorA ToSample(const NiPoint3& value) { return { value.x, value.y, value.z, 0 }; }
static NiColorA ToSample(const NiColorA& value) { return value; }
static NiColorA ToSample(uint8_t value) { return { float(value != 0), 0, 0, 0 }; }

// Keys win over the constant. With no keys and a constant equal to none, the answer is false and
// the sample is left untouched.
template <class Data, class T>
static bool SampleValue(const Data* data, const T& constant, T none, float time, NiSampleCache& cache, NiSample& sample)
{
    if (data && !data->keys.IsEmpty())
        sample.value = ToSample(data->keys.Sample(time, cache.keys[0]));
    else if (constant == none)
        return false;
    else
        sample.value = ToSample(constant);
    return true;
}

bool NiFloatInterpolator::Sample(float time, NiSampleCache& cache, NiSample& sample) const
{
    return SampleValue(data.Get(), value, kNoValue, time, cache, sample);
}

bool NiPoint3Interpolator::Sample(float time, NiSampleCache& cache, NiSample& sample) const
{
    return SampleValue(data.Get(), value, { kNoValue, kNoValue, kNoValue }, time, cache, sample);
}

bool NiColorInterpolator::Sample(float time, NiSampleCache& cache, NiSample& sample) const
{
    return SampleValue(data.Get(), value, { kNoValue, kNoValue, kNoValue, kNoValue }, time, cache, sample);
}

bool NiBoolInterpolator::Sample(float time, NiSampleCache& cache, NiSample& sample) const
{
    // A bool is kept as a byte, in which 2 means that there is no value; ToSample turns any other
    // byte but 0 into 1.
    return SampleValue(data.Get(), value, uint8_t(2), time, cache, sample);
}

void NiFloatInterpolator::Stream(NiArchive& io) { io(value).Ref(data); }

void NiPoint3Interpolator::Stream(NiArchive& io) { io(value).Ref(data); }

void NiColorInterpolator::Stream(NiArchive& io) { io(value).Ref(data); }

void NiBoolInterpolator::Stream(NiArchive& io) { io(value).Ref(data); }

bool NiPathInterpolator::Sample(float time, NiSampleCache& cache, NiSample& sample) const
{
    static constexpr uint16_t kFollow = 32;
    if (!path || path->keys.IsEmpty())
        return false;
    // The path is not read at the time itself: the percent curve says how far along it to be. At
    // share 0.5, a path whose last key is at 4 is read at 2. Without that curve the place is the
    // start.
    const float share = percent && !percent->keys.IsEmpty() ? percent->keys.Sample(time, cache.keys[1]) : 0;
    const float length = path->keys.GetLastTime(), place = share * length;
    // Clears what an earlier sample left behind, as rotation is set only under some conditions
    // below and scale not at all.
    sample.pose = {};
    sample.pose.translation = path->keys.Sample(place, cache.keys[0]);
    sample.pose.hasTranslation = true;
    if (flags & kFollow)
    {
        // The chosen axis points along the way.
        const float step = length / 1000;
        // The direction is the chord between two points just before and just after the place. At
        // either end of the path the clamping makes it one-sided. These reads leave out the cache,
        // whose slot 0 belongs to the read at the place itself.
        NiPoint3 way =
            path->keys.Sample(std::min(place + step, length)) - path->keys.Sample(std::max(place - step, 0.0f));
        // Where the path stands still there is no direction, and the pose keeps only its
        // translation.
        if (way.Unitize() > 0)
        {
            // The side is level, at right angles to z. A way straight up or down has no such side,
            // which is why the rotation is reported below only for a side other than zero.
            const NiPoint3 side = NiPoint3{ 0, 0, 1 }.Cross(way).Unit();
            const NiPoint3 axes[3] = { way, side, way.Cross(side) };
            // The axis comes from the file, so it is forced into the range of the matrix columns.
            const int first = std::clamp(int(followAxis), 0, 2);
            NiMatrix3 turn;
            // The axes go round in a cycle, which keeps the matrix a pure rotation. For a
            // followAxis of 1, way, side and the third axis land in columns 1, 2 and 0.
            for (int i = 0; i < 3; i++)
                turn.SetColumn((first + i) % 3, axes[i]);
            sample.pose.rotation = NiQuaternion::FromMatrix(turn);
            sample.pose.hasRotation = side != NiPoint3();
        }
    }
    return true;
}

void NiPathInterpolator::Stream(NiArchive& io)
{
    io(flags)(bankDirection)(maxBank)(smoothing)(followAxis);
    io.Ref(path).Ref(percent);
}

// --- Evaluators ---

void NiEvaluator::Stream(NiArchive& io)
{
    io(node)(propertyType)(controllerType)(controllerId)(interpolatorId);
    io.Bytes(channels, sizeof(channels));
}

NiTransformEvaluator::NiTransformEvaluator(const NiFixedString& node, NiTransformData* data) : data(data)
{
    this->node = node;
    controllerType = "NiTransformController";
    // A channel without keys is marked constant; Sample then answers it from the pose, if the pose
    // has that part.
    channels[0] = data && !data->translation.IsEmpty() ? kPoint : kPoint | kConstant;
    channels[1] = data && !data->rotation.IsEmpty() ? kRotation : kRotation | kConstant;
    channels[2] = data && !data->scale.IsEmpty() ? kFloat : kFloat | kConstant;
    channels[3] = 2; // a transform
}

bool NiTransformEvaluator::Sample(float time, NiSampleCache& cache, NiSample& sample) const
{
    return SamplePose(pose, data, time, cache, sample);
}

void NiTransformEvaluator::Stream(NiArchive& io)
{
    Super::Stream(io);
    pose.Stream(io);
    io.Ref(data);
}

bool NiFloatEvaluator::Sample(float time, NiSampleCache& cache, NiSample& sample) const
{
    // This kind has no constant of its own. Passing the same value as constant and as none makes
    // SampleValue answer false when there are no keys; the bool, point and colour evaluators below
    // do likewise.
    return SampleValue(data.Get(), kNoValue, kNoValue, time, cache, sample);
}

void NiFloatEvaluator::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Ref(data);
}

// The kinds below come from files alone; nobody names them in code.

class NiBoolEvaluator : public NiEvaluator
{
    NI_ABSTRACT(NiBoolEvaluator, NiEvaluator);

public:
    NiPointer<NiBoolData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override
    {
        return SampleValue(data.Get(), uint8_t(2), uint8_t(2), time, cache, sample);
    }
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        io.Ref(data);
    }
};
NI_STREAMABLE(NiBoolEvaluator);

// Samples and streams just as its base does; the class gives the type name in files something to
// stand for.
class NiBoolTimelineEvaluator : public NiBoolEvaluator
{
    NI_ABSTRACT(NiBoolTimelineEvaluator, NiBoolEvaluator);
};
NI_STREAMABLE(NiBoolTimelineEvaluator);

class NiPoint3Evaluator : public NiEvaluator
{
    NI_ABSTRACT(NiPoint3Evaluator, NiEvaluator);

public:
    NiPointer<NiPosData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override
    {
        return SampleValue(data.Get(), NiPoint3(), NiPoint3(), time, cache, sample);
    }
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        io.Ref(data);
    }
};
NI_STREAMABLE(NiPoint3Evaluator);

class NiColorEvaluator : public NiEvaluator
{
    NI_ABSTRACT(NiColorEvaluator, NiEvaluator);

public:
    NiPointer<NiColorData> data;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override
    {
        return SampleValue(data.Get(), NiColorA(), NiColorA(), time, cache, sample);
    }
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        io.Ref(data);
    }
};
NI_STREAMABLE(NiColorEvaluator);

class NiConstTransformEvaluator : public NiEvaluator
{
    NI_ABSTRACT(NiConstTransformEvaluator, NiEvaluator);

public:
    NiPose pose;

    bool Sample(float, NiSampleCache&, NiSample& sample) const override
    {
        // The pose is handed over even when the answer is false, so callers must go by the result
        // or the flags.
        sample.pose = pose;
        return pose.hasTranslation || pose.hasRotation || pose.hasScale;
    }
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        pose.Stream(io);
    }
};
NI_STREAMABLE(NiConstTransformEvaluator);

// A number, a point or a colour that never changes.
template <int Count>
class NiConstEvaluator : public NiEvaluator
{
    NI_ABSTRACT(NiConstEvaluator, NiEvaluator);

public:
    // Only the first number starts as kNoValue, the others as 0. So value[0] alone tells whether
    // there is a value, and numbers past Count stay 0, as Stream does not touch them.
    float value[4] = { kNoValue };

    bool Sample(float, NiSampleCache&, NiSample& sample) const override
    {
        sample.value = { value[0], value[1], value[2], value[3] };
        return value[0] != kNoValue;
    }
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        for (int i = 0; i < Count; i++)
            io(value[i]);
    }
};
// Gives an instance of the template a named class of its own, so that it can be made streamable
// under that name.
#define NI_CONST_EVALUATOR(Class, Count)                                                                               \
    class Class : public NiConstEvaluator<Count>                                                                       \
    {                                                                                                                  \
        NI_ABSTRACT(Class, NiConstEvaluator<Count>);                                                                   \
    };                                                                                                                 \
    NI_STREAMABLE(Class)
NI_CONST_EVALUATOR(NiConstBoolEvaluator, 1);
NI_CONST_EVALUATOR(NiConstFloatEvaluator, 1);
NI_CONST_EVALUATOR(NiConstPoint3Evaluator, 3);
NI_CONST_EVALUATOR(NiConstColorEvaluator, 4);

class NiPathEvaluator : public NiEvaluator
{
    NI_ABSTRACT(NiPathEvaluator, NiEvaluator);

public:
    // Made at once, because Sample and Stream use it without a test for null. Its fields are
    // streamed in place, as part of the evaluator, not as a reference to another object.
    NiPointer<NiPathInterpolator> path = new NiPathInterpolator;

    bool Sample(float time, NiSampleCache& cache, NiSample& sample) const override
    {
        return path->Sample(time, cache, sample);
    }
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        path->Stream(io);
    }
};
NI_STREAMABLE(NiPathEvaluator);

// --- B-splines: many curves in one list of control values, whole or packed into 16 bits ---

class NiBSplineData : public NiObject
{
    NI_ABSTRACT(NiBSplineData, NiObject);

public:
    // An evaluator reads one of the two lists, chosen by its IsPacked, and finds its curves there
    // by their handles.
    std::vector<float> floats;
    std::vector<int16_t> shorts;

    void Stream(NiArchive& io) override
    {
        io.List(floats);
        io.List(shorts);
    }
};
NI_STREAMABLE(NiBSplineData);

class NiBSplineBasisData : public NiObject
{
    NI_ABSTRACT(NiBSplineBasisData, NiObject);

public:
    // The number of control points in each curve that uses this basis; a point may consist of
    // several numbers.
    uint32_t points = 0;

    void Stream(NiArchive& io) override { io(points); }
};
NI_STREAMABLE(NiBSplineBasisData);

class NiBSplineEvaluator : public NiEvaluator
{
    NI_ABSTRACT(NiBSplineEvaluator, NiEvaluator);

public:
    // Where a curve begins, and how its packed values unfold.
    struct Curve
    {
        // The handle is the index of the curve's first number in the list. Packed numbers unfold
        // to offset + half * packed / 32767: with offset 10 and half 5, 32767 gives 15 and -32767
        // gives 5.
        uint32_t handle = 0xFFFF; // no curve
        float offset = 0, half = 1;
    };

    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        io(start)(end).Ref(data).Ref(basis);
    }

protected:
    virtual bool IsPacked() const { return false; }

    // Open and uniform, of degree 3: the first and last control values are reached.
    bool Evaluate(float time, const Curve& curve, int count, float* out) const
    {
        // A curve of degree 3 needs four control points; with fewer, the subtractions below would
        // wrap round.
        if (curve.handle == 0xFFFF || !data || !basis || basis->points < 4)
            return false;
        const size_t stored = IsPacked() ? data->shorts.size() : data->floats.size();
        const uint32_t points = basis->points;
        // Checks that the whole curve lies in the list. Dividing avoids the overflow that points *
        // count could have, and testing the handle first keeps the subtraction from wrapping. With
        // 100 numbers stored, handle 40 and count 3, up to 20 points fit.
        if (curve.handle > stored || points > (stored - curve.handle) / uint32_t(count))
            return false;

        const float spans = float(points - 3);
        // Maps the time to a place from 0 to spans, held at the ends. An empty or reversed range
        // gives the start of the curve.
        const float place = end > start ? std::clamp((time - start) / (end - start), 0.0f, 1.0f) * spans : 0;
        // A place that is not a number becomes 0, since converting it to an integer would be
        // undefined. The limit keeps the very end in the last span: ten points make 7 spans, and
        // place 7 uses span 6 with points 6 to 9.
        const uint32_t span = std::min(uint32_t(place == place ? place : 0), points - 4);
        // Clamping repeats the first and last knots four times, which makes the curve reach its
        // end points. For ten points the knots are 0, 0, 0, 0, 1, 2 and so on to 7, 7, 7, 7.
        const auto knot = [&](int i) { return std::clamp(float(i) - 3, 0.0f, spans); };

        // De Boor's scheme for the four values that count here.
        for (int c = 0; c < count; c++)
        {
            float d[4];
            for (uint32_t i = 0; i < 4; i++)
            {
                // The numbers of a point lie side by side. With handle 40, count 3 and span 2,
                // number 2 of point i = 1 is at 40 + 3 * 3 + 2 = 51.
                const size_t index = curve.handle + size_t(span + i) * size_t(count) + size_t(c);
                d[i] =
                    IsPacked() ? curve.offset + curve.half * float(data->shorts[index]) / 32767 : data->floats[index];
            }
            // Each level blends neighbours and leaves one value fewer, until d[3] is the result. i
            // runs downwards so that d[i - 1] still holds the value of the level before.
            for (int level = 1; level <= 3; level++)
                for (int i = 3; i >= level; i--)
                {
                    // For five points at place 0.5, level 1 and i = 3 have knots 0 and 2, so the
                    // share is 0.25; level 3 has knots 0 and 1, so it is 0.5.
                    const float low = knot(int(span) + i), high = knot(int(span) + i + 4 - level);
                    const float share = high > low ? (place - low) / (high - low) : 0;
                    d[i] = d[i - 1] * (1 - share) + d[i] * share;
                }
            out[c] = d[3];
        }
        return true;
    }

    float start = 0, end = 0;
    NiPointer<NiBSplineData> data;
    NiPointer<NiBSplineBasisData> basis;
};

class NiBSplineTransformEvaluator : public NiBSplineEvaluator
{
    NI_ABSTRACT(NiBSplineTransformEvaluator, NiBSplineEvaluator);

public:
    bool Sample(float time, NiSampleCache&, NiSample& sample) const override
    {
        NiPose& out = sample.pose;
        // As in SamplePose, the constant pose comes first and curves replace its parts; a curve
        // that cannot be evaluated leaves the constant in force.
        out = pose;
        float value[4];
        if (Evaluate(time, translation, 3, value))
        {
            out.translation = { value[0], value[1], value[2] };
            out.hasTranslation = true;
        }
        if (Evaluate(time, rotation, 4, value))
        {
            out.rotation = { value[0], value[1], value[2], value[3] };
            // The four numbers are blended separately, which does not keep the length at 1.
            out.rotation.Normalize();
            out.hasRotation = true;
        }
        if (Evaluate(time, scale, 1, value))
        {
            out.scale = value[0];
            out.hasScale = true;
        }
        return out.hasTranslation || out.hasRotation || out.hasScale;
    }
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        pose.Stream(io);
        io(translation.handle)(rotation.handle)(scale.handle);
    }

protected:
    NiPose pose;
    Curve translation, rotation, scale;
};
NI_STREAMABLE(NiBSplineTransformEvaluator);

class NiBSplineCompTransformEvaluator : public NiBSplineTransformEvaluator
{
    NI_ABSTRACT(NiBSplineCompTransformEvaluator, NiBSplineTransformEvaluator);

public:
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        // These follow the three handles that the base streams, so the base must go first.
        io(translation.offset)(translation.half)(rotation.offset)(rotation.half)(scale.offset)(scale.half);
    }

protected:
    bool IsPacked() const override { return true; }
};
NI_STREAMABLE(NiBSplineCompTransformEvaluator);

template <int Count, bool Packed>
class NiBSplineValueEvaluator : public NiBSplineEvaluator
{
    NI_ABSTRACT(NiBSplineValueEvaluator, NiBSplineEvaluator);

public:
    bool Sample(float time, NiSampleCache&, NiSample& sample) const override
    {
        // Numbers past Count stay 0, since Evaluate fills only the first Count.
        float value[4] = {};
        if (!Evaluate(time, curve, Count, value))
            return false;
        sample.value = { value[0], value[1], value[2], value[3] };
        return true;
    }
    void Stream(NiArchive& io) override
    {
        Super::Stream(io);
        io(curve.handle);
        // Only packed curves have an offset and a half range in the file; reading them for whole
        // ones would shift what follows.
        if (Packed)
            io(curve.offset)(curve.half);
    }

protected:
    bool IsPacked() const override { return Packed; }

private:
    Curve curve;
};
// The template arguments hold a comma, so they are taken as variadic, and Base names the type
// without one; otherwise NI_ABSTRACT would see too many arguments.
#define NI_BSPLINE_EVALUATOR(Class, ...)                                                                               \
    class Class : public NiBSplineValueEvaluator<__VA_ARGS__>                                                          \
    {                                                                                                                  \
        using Base = NiBSplineValueEvaluator<__VA_ARGS__>;                                                             \
        NI_ABSTRACT(Class, Base);                                                                                      \
    };                                                                                                                 \
    NI_STREAMABLE(Class)
NI_BSPLINE_EVALUATOR(NiBSplineFloatEvaluator, 1, false);
NI_BSPLINE_EVALUATOR(NiBSplinePoint3Evaluator, 3, false);
NI_BSPLINE_EVALUATOR(NiBSplineColorEvaluator, 4, false);
NI_BSPLINE_EVALUATOR(NiBSplineCompFloatEvaluator, 1, true);
NI_BSPLINE_EVALUATOR(NiBSplineCompPoint3Evaluator, 3, true);
NI_BSPLINE_EVALUATOR(NiBSplineCompColorEvaluator, 4, true);

// --- NiSequenceData ---

void NiSequenceData::Stream(NiArchive& io)
{
    io(name).RefList(evaluators).Ref(textKeys);
    io(duration);
    io.Enum<uint32_t>(cycle, Cycle::Clamp);
    io(frequency)(accumRoot)(accumFlags);
    if (io.IsReading())
    {
        // Drops references that came to nothing, so that users of the list meet no null left from
        // reading.
        std::erase(evaluators, nullptr);
        // The negated test also catches a duration that is not a number; infinity needs the second
        // one. Either way the sequence gets length 0.
        if (!(duration >= 0) || !std::isfinite(duration))
            duration = 0;
        if (!std::isfinite(frequency))
            frequency = 1;
    }
}
