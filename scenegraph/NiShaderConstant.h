// What a shader program is told about a draw, and where in its registers it stands.
#pragma once

#include "scenegraph/NiFixedString.h"

#include <cstdint>
#include <vector>

enum class NiConstantSource : uint8_t
{
    World, // stands apart from the registers
    View,
    ViewProj,
    MaterialEmissive, // a: the opacity
    MaterialAmbient,
    MaterialDiffuse,
    MaterialSpecular,
    MaterialPower,
    EyePos,
    EyeDir,
    FogNearFar,
    FogColor,
    TexTransform, // of the texture slot that the index names: two registers
    DirAmbient,   // of the directional light that the index names
    DirDiffuse,
    DirSpecular,
    DirWorldDirection,
    AmbientLight, // all ambient light together
    PointDiffuse, // of the point or spot light that the index names
    PointPosition,
    PointAttenuation,
    Attribute, // by name: of the mesh, else of NiShaderConstants, else the default
};

struct NiShaderConstant
{
    NiConstantSource source = NiConstantSource::Attribute;
    uint8_t index = 0;
    uint8_t registers = 1; // of four floats
    uint16_t firstRegister = 0;
    NiFixedString name;                         // of an attribute
    const std::vector<float>* global = nullptr; // the attribute's slot in NiShaderConstants
    float defaultValue[4] = {};
};
