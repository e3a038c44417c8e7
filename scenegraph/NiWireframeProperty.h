/*
 * A streamable switch for wireframe drawing, off in a new property until it is set.
 */
#pragma once

#include "scenegraph/NiProperty.h"

class NiWireframeProperty : public NiProperty
{
    NI_PROPERTY(NiWireframeProperty, Wireframe);

public:
    bool IsOn() const { return on; }
    void SetOn(bool value) { on = value; }

    void Stream(NiArchive&) override;

private:
    bool on = false;
};
