#pragma once

#include "scenegraph/NiProperty.h"

class NiShadeProperty : public NiProperty
{
    NI_PROPERTY(NiShadeProperty, Shade);

public:
    bool IsSmooth() const { return on; }
    void SetSmooth(bool value) { on = value; }

    void Stream(NiArchive&) override;

private:
    bool on = true;
};
