/*
 * Gives NiLight a type of its own and adds nothing else.
 */
#pragma once

#include "scenegraph/NiLight.h"

class NiAmbientLight : public NiLight
{
    NI_OBJECT(NiAmbientLight, NiLight);
};
