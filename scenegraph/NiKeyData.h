// Curves over time: keys and what lies between them.
#pragma once

#include "scenegraph/NiColor.h"
#include "scenegraph/NiObject.h"
#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiQuaternion.h"

#include <vector>

enum class NiKeyType : uint32_t
{
    None,
    Linear,
    Bezier, // each key brings its tangents, for the whole way to the next key
    Tcb,    // tension, bias and continuity
    Euler,  // rotations only: three curves of angles
    Step,   // holds the last key
};

template <class T>
struct NiKey
{
    float time = 0;
    T value = {};
};

// How the curve passes a key. Motions are long and nearly always linear, so this has a list of its own.
template <class T>
struct NiKeyShape
{
    T in = {}, out = {}; // Bezier
    float tension = 0, bias = 0, continuity = 0;
};

template <class T>
struct NiKeys
{
    NiKeyType type = NiKeyType::Linear;
    std::vector<NiKey<T>> keys;
    std::vector<NiKeyShape<T>> shapes; // Bezier and Tcb: one for each key; what is missing is plain

    bool IsEmpty() const { return keys.empty(); }
    float GetLastTime() const { return keys.empty() ? 0 : keys.back().time; }
    void Add(float time, const T& value) { keys.push_back({ time, value }); }

    // Before the first and after the last key their values hold. The cache makes the search short when time moves on;
    // begin with 0. Without keys the answer is T().
    T Sample(float time, uint32_t& cache) const;
    T Sample(float time) const
    {
        uint32_t cache = 0;
        return Sample(time, cache);
    }
};

struct NiRotKeys
{
    NiKeyType type = NiKeyType::Linear;
    std::vector<NiKey<NiQuaternion>> keys;
    std::vector<NiKeyShape<NiQuaternion>> shapes;
    std::vector<NiKeys<float>> angles; // Euler: about x, y, z; else none

    bool IsEmpty() const;
    NiQuaternion Sample(float time, uint32_t& cache) const;
};

// The same as shared objects, as files and players hold them. Clones share them, too.
template <class T>
class NiKeyObject : public NiObject
{
    NI_ABSTRACT(NiKeyObject, NiObject);

public:
    NiKeys<T> keys;
    void Stream(NiArchive&) override;
};

class NiFloatData : public NiKeyObject<float>
{
    NI_ABSTRACT(NiFloatData, NiKeyObject<float>);
};
class NiPosData : public NiKeyObject<NiPoint3>
{
    NI_ABSTRACT(NiPosData, NiKeyObject<NiPoint3>);
};
class NiColorData : public NiKeyObject<NiColorA>
{
    NI_ABSTRACT(NiColorData, NiKeyObject<NiColorA>);
};
class NiBoolData : public NiKeyObject<uint8_t>
{
    NI_ABSTRACT(NiBoolData, NiKeyObject<uint8_t>);
};

class NiRotData : public NiObject
{
    NI_ABSTRACT(NiRotData, NiObject);

public:
    NiRotKeys keys;
    void Stream(NiArchive&) override;
};

class NiTransformData : public NiObject
{
    NI_ABSTRACT(NiTransformData, NiObject);

public:
    NiRotKeys rotation;
    NiKeys<NiPoint3> translation;
    NiKeys<float> scale;

    float GetLastTime() const;
    void Stream(NiArchive&) override;
};
