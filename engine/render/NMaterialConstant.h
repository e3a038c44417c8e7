// Values of a character's looks that change over time: each goes to shaders under its name, or to the particles'
// material.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiFixedString.h"
#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiRefObject.h"
#include "scenegraph/NiShaderConstants.h"

class NMaterialConstantBase : public NiRefObject
{
public:
    virtual void ApplyToObject(NiAVObject* object) = 0;
};

template <class T>
class NMaterialConstant : public NMaterialConstantBase
{
public:
    explicit NMaterialConstant(const NiFixedString& name = {}) : name(name) {}

    void ApplyToObject(NiAVObject*) override
    {
        if (!name.IsEmpty())
            NiShaderConstants::Set(name, value);
    }

    NiFixedString name;
    T value = {};
};

class NMaterialPAlphaConstant : public NMaterialConstantBase
{
public:
    void ApplyToObject(NiAVObject* object) override; // particle systems alone

    float value = 1;
};
