/*
 * A light with three distance attenuation coefficients, by default the linear one alone.
 */
#pragma once

#include "scenegraph/NiLight.h"

class NiPointLight : public NiLight
{
    NI_OBJECT(NiPointLight, NiLight);

public:
    float constantAttenuation = 0, linearAttenuation = 1, quadraticAttenuation = 0; // by distance

    void Stream(NiArchive&) override;
};
