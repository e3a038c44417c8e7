#pragma once

#include "scenegraph/NiLight.h"

// Shines along its local x axis from infinitely far away.
class NiDirectionalLight : public NiLight
{
    NI_OBJECT(NiDirectionalLight, NiLight);

public:
    NiPoint3 GetWorldDirection() const { return GetWorldRotate().GetColumn(0); }
};
