/*
 * Keeps the settings of the stencil test as public fields, with the choice of drawn faces beside
 * them. The test starts switched off; the draw mode is a value of its own, apart from that switch.
 */
#pragma once

#include "platform/Gpu.h"
#include "scenegraph/NiProperty.h"

// Also says which faces are drawn.
class NiStencilProperty : public NiProperty
{
    NI_PROPERTY(NiStencilProperty, Stencil);

public:
    enum class DrawMode : uint8_t
    {
        Default, // as CounterClockwise
        CounterClockwise,
        Clockwise,
        Both,
    };
    using TestFunction = platform::gpu::Compare;
    using Action = platform::gpu::StencilAction;

    DrawMode GetDrawMode() const { return drawMode; }
    void SetDrawMode(DrawMode value) { drawMode = value; }

    bool on = false;
    TestFunction testFunction = TestFunction::Greater;
    Action fail = Action::Keep, depthFail = Action::Keep, pass = Action::Increment;
    // ~0u sets each bit, so the default mask leaves none out.
    uint32_t reference = 0, mask = ~0u;

    void Stream(NiArchive&) override;

private:
    DrawMode drawMode = DrawMode::Default;
};
