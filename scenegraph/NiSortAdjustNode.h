#pragma once

#include "scenegraph/NiNode.h"

// Can keep what hangs below it out of the sorting of transparent geometry.
class NiSortAdjustNode : public NiNode
{
    NI_OBJECT(NiSortAdjustNode, NiNode);

public:
    enum class Mode : uint32_t
    {
        Inherit,
        Off,
    };

    Mode GetMode() const { return mode; }
    void SetMode(Mode value) { mode = value; }

    void OnVisible(NiCullingProcess& process) override;
    void Stream(NiArchive&) override;

private:
    Mode mode = Mode::Inherit;
};
