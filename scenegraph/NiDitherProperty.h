/*
 * Holds a single switch, off by default, as a property of the Dither kind.
 */
#pragma once

#include "scenegraph/NiProperty.h"

class NiDitherProperty : public NiProperty
{
    NI_PROPERTY(NiDitherProperty, Dither);

public:
    bool IsOn() const { return on; }
    void SetOn(bool value) { on = value; }

    void Stream(NiArchive&) override;

private:
    bool on = false;
};
