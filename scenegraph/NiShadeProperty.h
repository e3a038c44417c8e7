/*
 * Holds a render property with a single switch, on by default.
 */
#pragma once

#include "scenegraph/NiProperty.h"

class NiShadeProperty : public NiProperty
{
    NI_PROPERTY(NiShadeProperty, Shade);

public:
    void Stream(NiArchive&) override;

private:
    bool on = true;
};
