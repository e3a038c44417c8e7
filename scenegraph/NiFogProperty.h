/*
 * Holds fog settings as plain values: a switch, a mode, a depth and a color. Fog starts switched
 * off, and the setters take values as they come, without limiting them.
 */
#pragma once

#include "scenegraph/NiColor.h"
#include "scenegraph/NiProperty.h"

class NiFogProperty : public NiProperty
{
    NI_PROPERTY(NiFogProperty, Fog);

public:
    enum class Mode : uint8_t
    {
        ZLinear,
        RangeSquared,
        VertexAlpha,
    };

    bool IsOn() const { return on; }
    void SetOn(bool value) { on = value; }
    Mode GetMode() const { return mode; }
    void SetMode(Mode value) { mode = value; }
    float GetDepth() const { return depth; } // the foggy share of the way from the camera's near to its far plane
    void SetDepth(float value) { depth = value; }
    const NiColor& GetColor() const { return color; }
    void SetColor(const NiColor& value) { color = value; }

    void Stream(NiArchive&) override;

private:
    bool on = false;
    Mode mode = Mode::ZLinear;
    // With 1 the fog takes up the whole way between the two planes, with 0.25 a quarter of it.
    float depth = 1;
    NiColor color;
};
