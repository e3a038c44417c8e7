#pragma once

#include "scenegraph/NiPointLight.h"

// Shines along its local x axis.
class NiSpotLight : public NiPointLight
{
    NI_OBJECT(NiSpotLight, NiPointLight);

public:
    float outerAngle = 45, innerAngle = 0, exponent = 1; // half the cone, in degrees

    void Stream(NiArchive&) override;
};
