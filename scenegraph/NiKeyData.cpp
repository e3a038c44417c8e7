/*
 * Samples curves of keys at a given time, and reads and writes them. Sampling holds the end values
 * outside the keys, finds the two keys around the time with the help of the caller's cache, and
 * blends them as the curve's type says. Streaming uses one function for both directions: it
 * handles count, type and list, and a lambda handles the contents of a key. After reading, the
 * keys are sorted and then thinned out. Shapes run parallel to the keys, so code that moves or
 * drops keys has to mind them too.
 */
#include "scenegraph/NiKeyData.h"

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <cmath>
#include <numeric>

NI_STREAMABLE(NiFloatData);
NI_STREAMABLE(NiPosData);
NI_STREAMABLE(NiColorData);
NI_STREAMABLE(NiBoolData);
NI_STREAMABLE(NiRotData);
NI_STREAMABLE(NiTransformData);

// The key before the time; there is one after it, too. The last answer, or its neighbour, is nearly always right.
template <class T>
static size_t FindKey(const std::vector<NiKey<T>>& keys, float time, uint32_t& cache)
{
    // The interval includes its first key and excludes its last: with keys at 0, 1 and 2, time 1
    // fits index 1 and not 0. The size is tested first, so an index left from a longer curve reads
    // nothing beyond the end.
    const auto fits = [&](size_t i) { return i + 1 < keys.size() && keys[i].time <= time && time < keys[i + 1].time; };
    if (fits(cache))
        return cache;
    if (fits(cache + 1))
        return ++cache;
    // Finds the first key later than the time; the interval begins one before it. With keys at 0,
    // 1 and 2, time 1.5 gives index 2 and the answer 1. The clamp keeps the answer at most size -
    // 2, so that a next key exists, and needs at least two keys.
    const auto after =
        std::upper_bound(keys.begin(), keys.end(), time, [](float t, const NiKey<T>& key) { return t < key.time; });
    const size_t index = size_t(after - keys.begin());
    return cache = uint32_t(std::clamp(index, size_t(1), keys.size() - 1) - 1);
}

template <class T>
static NiKeyShape<T> ShapeAt(const std::vector<NiKeyShape<T>>& shapes, size_t key)
{
    // A missing shape is answered with the default one, so a curve may have fewer shapes than
    // keys, in sampling as in writing.
    return key < shapes.size() ? shapes[key] : NiKeyShape<T>();
}

template <class T>
static T Hermite(float s, const T& a, const T& out, const T& in, const T& b)
{
    // At s = 0 only a counts and at s = 1 only b, so the curve meets both keys. Halfway a and b
    // weigh 0.5 each, out 0.125 and in -0.125.
    const float s2 = s * s, s3 = s2 * s;
    return a * (2 * s3 - 3 * s2 + 1) + b * (3 * s2 - 2 * s3) + out * (s3 - 2 * s2 + s) + in * (s3 - s2);
}

// Kochanek and Bartels. The tangents are for the interval from `from` to `to`, whose length evens out uneven keys.
template <class T>
static T Tangent(const NiKeys<T>& curve, size_t at, size_t from, size_t to, bool isOut)
{
    const auto& keys = curve.keys;
    const NiKeyShape<T> shape = ShapeAt(curve.shapes, at);
    const size_t before = at ? at - 1 : at, after = std::min(at + 1, keys.size() - 1);
    const T back = keys[at].value - keys[before].value, ahead = keys[after].value - keys[at].value;
    const float sign = isOut ? 1.0f : -1.0f;
    // With tension, bias and continuity at 0 this is the mean of both differences: values 0, 2, 6
    // give (2 + 4) / 2 = 3 at the middle key. Continuity enters with opposite signs for the two
    // sides, so other than 0 it makes a corner.
    const T tangent = back * ((1 - shape.tension) * (1 + sign * shape.continuity) * (1 + shape.bias) / 2) +
                      ahead * ((1 - shape.tension) * (1 - sign * shape.continuity) * (1 - shape.bias) / 2);
    const float span = keys[after].time - keys[before].time;
    // For keys at 0, 1 and 4 the span is 4: the tangent 3 becomes 1.5 for the first interval and
    // 4.5 for the second. Evenly spaced keys give the factor 1. An end key, or a span of 0, leaves
    // the tangent unscaled.
    return before == at || after == at || !(span > 0) ? tangent
                                                      : tangent * (2 * (keys[to].time - keys[from].time) / span);
}

template <class T>
T NiKeys<T>::Sample(float time, uint32_t& cache) const
{
    if (keys.empty())
        return T();
    // Written with a negation so that a time that is not a number also ends here. Past this and
    // the next test there are at least two keys with the time between them, as FindKey needs.
    if (!(time > keys.front().time))
        return keys.front().value;
    if (time >= keys.back().time)
        return keys.back().value;
    const size_t i = FindKey(keys, time, cache);
    const NiKey<T>&a = keys[i], &b = keys[i + 1];
    // Bytes are not blended: the value holds until the next key, whatever the type says.
    if constexpr (std::is_same_v<T, uint8_t>)
        return a.value;
    else
    {
        const float length = b.time - a.time, s = length > 0 ? (time - a.time) / length : 0;
        switch (type)
        {
            case NiKeyType::Step: return a.value;
            case NiKeyType::Bezier:
                return Hermite(s, a.value, ShapeAt(shapes, i).out, ShapeAt(shapes, i + 1).in, b.value);
            case NiKeyType::Tcb:
                return Hermite(
                    s, a.value, Tangent(*this, i, i, i + 1, true), Tangent(*this, i + 1, i, i + 1, false), b.value);
            default: return a.value * (1 - s) + b.value * s;
        }
    }
}

// The body of Sample stands in this file only, so a curve of another type needs its own line here
// to link.
template struct NiKeys<float>;
template struct NiKeys<NiPoint3>;
template struct NiKeys<NiColorA>;
template struct NiKeys<uint8_t>;

bool NiRotKeys::IsEmpty() const { return keys.empty() && std::ranges::all_of(angles, &NiKeys<float>::IsEmpty); }

NiQuaternion NiRotKeys::Sample(float time, uint32_t& cache) const
{
    // Three angle curves take precedence over the keys. The single cache cannot remember a place
    // in three curves, so each is searched afresh.
    if (angles.size() == 3)
        return NiQuaternion::FromMatrix(
            NiMatrix3::FromAngles(angles[0].Sample(time), angles[1].Sample(time), angles[2].Sample(time)));
    if (keys.empty())
        return {};
    if (!(time > keys.front().time))
        return keys.front().value;
    if (time >= keys.back().time)
        return keys.back().value;
    const size_t i = FindKey(keys, time, cache);
    const auto &a = keys[i], &b = keys[i + 1];
    if (type == NiKeyType::Step)
        return a.value;
    // All types but Step take the same turn from a to b; shapes have no part in it.
    return NiQuaternion::Slerp(b.time > a.time ? (time - a.time) / (b.time - a.time) : 0, a.value, b.value);
}

// --- Files ---

// The search needs keys in the order of time, which files nearly always have.
template <class Curve>
static void SortByTime(Curve& curve)
{
    // A time that is not a number counts as 0, because sorting needs a consistent order and such a
    // number compares false with everything.
    const auto time = [&](size_t key) { return std::isnan(curve.keys[key].time) ? 0 : curve.keys[key].time; };
    // Sorts indices instead of keys, so that keys and shapes can follow the same order: times 0,
    // 2, 1 give 0, 2, 1 as indices.
    std::vector<uint32_t> order(curve.keys.size());
    std::iota(order.begin(), order.end(), 0);
    const auto isEarlier = [&](uint32_t a, uint32_t b) { return time(a) < time(b); };
    if (std::is_sorted(order.begin(), order.end(), isEarlier))
        return;
    // Stable, so keys with equal times stay in the order of the file.
    std::stable_sort(order.begin(), order.end(), isEarlier);
    // The copy is needed because the loop overwrites keys that later rounds still have to read.
    const Curve old = curve;
    for (size_t i = 0; i < order.size(); i++)
    {
        curve.keys[i] = old.keys[order[i]];
        if (!old.shapes.empty())
            curve.shapes[i] = old.shapes[order[i]];
    }
}

// Motions bring a key for every picture, also while a bone rests. Between two like keys none is needed.
template <class Curve>
static void DropIdleKeys(Curve& curve)
{
    auto& keys = curve.keys;
    // With shapes the curve may swing even between equal values, so no key can go.
    if (!curve.shapes.empty())
        return;
    size_t kept = 0;
    // Drops a key that equals both the last one kept and the next. Values 5, 5, 5, 5, 7 keep the
    // first, fourth and fifth: without the fourth the climb to 7 would begin too early.
    for (size_t i = 0; i < keys.size(); i++)
        if (!kept || i + 1 == keys.size() || keys[i].value != keys[kept - 1].value ||
            keys[i].value != keys[i + 1].value)
            keys[kept++] = keys[i];
    if (kept == keys.size())
        return;
    keys.resize(kept);
    keys.shrink_to_fit();
}

// A curve without keys stores no kind either.
template <class Curve, class F>
static void StreamKeys(NiArchive& io, Curve& curve, F&& streamKey)
{
    uint32_t count = uint32_t(curve.keys.size());
    io(count);
    if (!count)
        return;
    io.Enum<uint32_t>(curve.type, NiKeyType::Step);
    if (io.IsReading())
    {
        // A key takes more than a byte, so a count above the bytes left cannot be true. The
        // reserve below is stricter: 100 bytes left make room for at most 25 keys at first.
        if (count > io.GetBytesLeft())
            return io.Fail("a curve has too many keys");
        curve.keys.clear();
        curve.shapes.clear();
        curve.keys.reserve(std::min<size_t>(count, io.GetBytesLeft() / sizeof(float)));
    }
    const bool hasShapes = curve.type == NiKeyType::Bezier || curve.type == NiKeyType::Tcb;
    for (uint32_t i = 0; i < count && !io.HasFailed(); i++)
    {
        if (io.IsReading())
            curve.keys.emplace_back();
        // A copy: reading stores it in the list afterwards, writing only passes it on.
        auto shape = ShapeAt(curve.shapes, i);
        streamKey(curve.keys[i], shape);
        if (io.IsReading() && hasShapes)
            curve.shapes.push_back(shape);
    }
    if (!io.IsReading())
        return;
    // Sorting comes first, since dropping compares neighbours in time.
    SortByTime(curve);
    DropIdleKeys(curve);
}

template <class T>
static void StreamKeys(NiArchive& io, NiKeys<T>& curve)
{
    StreamKeys(io, curve,
        [&](NiKey<T>& key, NiKeyShape<T>& shape)
        {
            io(key.time)(key.value);
            if (curve.type == NiKeyType::Bezier)
                io(shape.in)(shape.out);
            if (curve.type == NiKeyType::Tcb)
                io(shape.tension)(shape.bias)(shape.continuity);
        });
}

static void StreamKeys(NiArchive& io, NiRotKeys& rotation)
{
    // Angles are kept apart from the keys, so the general way would write a count of 0 and lose
    // them. The count of 1 makes the reader call its lambda once, which reads the three curves.
    if (io.IsWriting() && rotation.type == NiKeyType::Euler)
    {
        uint32_t one = 1;
        io(one)(rotation.type);
        rotation.angles.resize(3);
        for (auto& angle : rotation.angles)
            StreamKeys(io, angle);
        return;
    }
    // Keeps the angles from being read again when the count is above 1.
    bool anglesRead = false;
    StreamKeys(io, rotation,
        [&](NiKey<NiQuaternion>& key, NiKeyShape<NiQuaternion>& shape)
        {
            if (rotation.type == NiKeyType::Euler)
            {
                rotation.angles.resize(3);
                for (auto& angle : rotation.angles)
                    if (!anglesRead)
                        StreamKeys(io, angle);
                anglesRead = true;
                return;
            }
            io(key.time)(key.value);
            // Slerp expects unit length. This also runs when writing and then changes the key in
            // memory.
            key.value.Normalize();
            if (rotation.type == NiKeyType::Tcb)
                io(shape.tension)(shape.bias)(shape.continuity);
        });
    // The loop added an empty key for each round; they hold no rotation and would mislead whoever
    // looks at the keys.
    if (anglesRead)
        rotation.keys.clear();
}

template <class T>
void NiKeyObject<T>::Stream(NiArchive& io)
{
    StreamKeys(io, keys);
}
template class NiKeyObject<float>;
template class NiKeyObject<NiPoint3>;
template class NiKeyObject<NiColorA>;
template class NiKeyObject<uint8_t>;

void NiRotData::Stream(NiArchive& io) { StreamKeys(io, keys); }

void NiTransformData::Stream(NiArchive& io)
{
    StreamKeys(io, rotation);
    StreamKeys(io, translation);
    StreamKeys(io, scale);
}

float NiTransformData::GetLastTime() const
{
    // An empty curve counts as 0. Rotations are asked twice, because with angles the keys are
    // empty.
    float last = std::max(translation.GetLastTime(), scale.GetLastTime());
    if (!rotation.keys.empty())
        last = std::max(last, rotation.keys.back().time);
    for (const auto& angle : rotation.angles)
        last = std::max(last, angle.GetLastTime());
    return last;
}
