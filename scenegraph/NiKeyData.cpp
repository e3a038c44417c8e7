#include "scenegraph/NiKeyData.h"

#include <algorithm>

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiStream.h"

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
    const auto fits = [&](size_t i) { return i + 1 < keys.size() && keys[i].time <= time && time < keys[i + 1].time; };
    if (fits(cache))
        return cache;
    if (fits(cache + 1))
        return ++cache;
    const auto after =
        std::upper_bound(keys.begin(), keys.end(), time, [](float t, const NiKey<T>& key) { return t < key.time; });
    const size_t index = size_t(after - keys.begin());
    return cache = uint32_t(std::clamp(index, size_t(1), keys.size() - 1) - 1);
}

template <class T>
static T Hermite(float s, const T& a, const T& out, const T& in, const T& b)
{
    const float s2 = s * s, s3 = s2 * s;
    return a * (2 * s3 - 3 * s2 + 1) + b * (3 * s2 - 2 * s3) + out * (s3 - 2 * s2 + s) + in * (s3 - s2);
}

// Kochanek and Bartels. The tangents are for the interval from `from` to `to`, whose length evens out uneven keys.
template <class T>
static T Tangent(const std::vector<NiKey<T>>& keys, size_t at, size_t from, size_t to, bool isOut)
{
    const NiKey<T>& key = keys[at];
    const size_t before = at ? at - 1 : at, after = std::min(at + 1, keys.size() - 1);
    const T back = key.value - keys[before].value, ahead = keys[after].value - key.value;
    const float sign = isOut ? 1.0f : -1.0f;
    const T tangent = back * ((1 - key.tension) * (1 + sign * key.continuity) * (1 + key.bias) / 2) +
                      ahead * ((1 - key.tension) * (1 - sign * key.continuity) * (1 - key.bias) / 2);
    const float span = keys[after].time - keys[before].time;
    return before == at || after == at || !(span > 0) ? tangent
                                                      : tangent * (2 * (keys[to].time - keys[from].time) / span);
}

template <class T>
T NiKeys<T>::Sample(float time, uint32_t& cache) const
{
    if (keys.empty())
        return T();
    if (!(time > keys.front().time))
        return keys.front().value;
    if (time >= keys.back().time)
        return keys.back().value;
    const size_t i = FindKey(keys, time, cache);
    const NiKey<T>&a = keys[i], &b = keys[i + 1];
    if constexpr (std::is_same_v<T, uint8_t>)
        return a.value;
    else
    {
        const float length = b.time - a.time, s = length > 0 ? (time - a.time) / length : 0;
        switch (type)
        {
            case NiKeyType::Step: return a.value;
            case NiKeyType::Bezier: return Hermite(s, a.value, a.out, b.in, b.value);
            case NiKeyType::Tcb:
                return Hermite(
                    s, a.value, Tangent(keys, i, i, i + 1, true), Tangent(keys, i + 1, i, i + 1, false), b.value);
            default: return a.value * (1 - s) + b.value * s;
        }
    }
}

template struct NiKeys<float>;
template struct NiKeys<NiPoint3>;
template struct NiKeys<NiColorA>;
template struct NiKeys<uint8_t>;

bool NiRotKeys::IsEmpty() const
{
    return type == NiKeyType::Euler ? angles[0].IsEmpty() && angles[1].IsEmpty() && angles[2].IsEmpty() : keys.empty();
}

NiQuaternion NiRotKeys::Sample(float time, uint32_t& cache) const
{
    if (type == NiKeyType::Euler)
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
    return NiQuaternion::Slerp(b.time > a.time ? (time - a.time) / (b.time - a.time) : 0, a.value, b.value);
}

// --- Files ---

// A curve without keys stores no kind either.
template <class List, class F>
static void StreamKeys(NiArchive& io, NiKeyType& type, List& keys, F key)
{
    uint32_t count = uint32_t(keys.size());
    io(count);
    if (!count)
        return;
    io.Enum<uint32_t>(type, NiKeyType::Step);
    if (io.IsReading())
    {
        if (count > io.GetBytesLeft())
            return io.Fail("a curve has too many keys");
        keys.clear();
    }
    for (uint32_t i = 0; i < count && !io.HasFailed(); i++)
    {
        if (io.IsReading())
            keys.emplace_back();
        key(keys[i]);
    }
    // The search needs keys in the order of time.
    if (io.IsReading())
        std::stable_sort(keys.begin(), keys.end(),
            [](const auto& a, const auto& b)
            { return (a.time == a.time ? a.time : 0) < (b.time == b.time ? b.time : 0); });
}

template <class T>
static void StreamKeys(NiArchive& io, NiKeys<T>& curve)
{
    StreamKeys(io, curve.type, curve.keys,
        [&](NiKey<T>& key)
        {
            io(key.time)(key.value);
            if (curve.type == NiKeyType::Bezier)
                io(key.in)(key.out);
            if (curve.type == NiKeyType::Tcb)
                io(key.tension)(key.bias)(key.continuity);
        });
}

static void StreamKeys(NiArchive& io, NiRotKeys& rotation)
{
    if (io.IsWriting() && rotation.type == NiKeyType::Euler)
    {
        uint32_t one = 1;
        io(one)(rotation.type);
        for (auto& angle : rotation.angles)
            StreamKeys(io, angle);
        return;
    }
    bool anglesRead = false;
    StreamKeys(io, rotation.type, rotation.keys,
        [&](NiKey<NiQuaternion>& key)
        {
            if (rotation.type == NiKeyType::Euler)
            {
                for (auto& angle : rotation.angles)
                    if (!anglesRead)
                        StreamKeys(io, angle);
                anglesRead = true;
                return;
            }
            io(key.time)(key.value);
            key.value.Normalize();
            if (rotation.type == NiKeyType::Tcb)
                io(key.tension)(key.bias)(key.continuity);
        });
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
    float last = std::max(translation.GetLastTime(), scale.GetLastTime());
    if (!rotation.keys.empty())
        last = std::max(last, rotation.keys.back().time);
    for (const auto& angle : rotation.angles)
        last = std::max(last, angle.GetLastTime());
    return last;
}
