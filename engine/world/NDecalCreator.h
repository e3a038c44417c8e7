// Lays a flat model on the ground below it.
#pragma once

#include "engine/Forward.h"

#include <vector>

class NDecalCreator
{
public:
    virtual ~NDecalCreator() = default;
    static bool ConvertToDecalGeometry(NiAVObject* model, const std::vector<NDecalCreator*>& creators);
};
