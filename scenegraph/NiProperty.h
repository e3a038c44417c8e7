// How things below an object look: transparency, material, textures … A mesh draws with its property state: of each
// kind the property nearest above it (NiPropertyState.h). States are resolved by UpdateProperties; the values in them
// may be edited at any time.
#pragma once

#include "scenegraph/NiObjectNET.h"

enum class NiPropertyKind : uint8_t
{
    Alpha,
    Dither,
    Fog,
    Material,
    Shade,
    Specular,
    Stencil,
    Texturing,
    VertexColor,
    Wireframe,
    ZBuffer,
    Count,
};

class NiProperty : public NiObjectNET
{
    NI_ABSTRACT(NiProperty, NiObjectNET);

public:
    virtual NiPropertyKind GetKind() const = 0;
    void Update(float time) { UpdateControllers(time); }
};

#define NI_PROPERTY(Class, Kind)                                                                                       \
    NI_OBJECT(Class, NiProperty);                                                                                      \
                                                                                                                       \
public:                                                                                                                \
    static constexpr NiPropertyKind kKind = NiPropertyKind::Kind;                                                      \
    NiPropertyKind GetKind() const override { return kKind; }                                                          \
                                                                                                                       \
private:
