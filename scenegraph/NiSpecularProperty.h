/*
 * Keeps a single switch as a property of the Specular kind; it starts off.
 */
#pragma once

#include "scenegraph/NiProperty.h"

class NiSpecularProperty : public NiProperty
{
    NI_PROPERTY(NiSpecularProperty, Specular);

public:
    bool IsOn() const { return on; }
    void SetOn(bool value) { on = value; }

    void Stream(NiArchive&) override;

private:
    bool on = false;
};
