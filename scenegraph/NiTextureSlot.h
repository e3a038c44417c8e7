// Numbers of a mesh's textures, as materials and samplers use them: the texturing property's maps, then its shader
// maps.
#pragma once

#include "scenegraph/NiTexturingProperty.h"

constexpr uint8_t kFirstShaderMapSlot = 32;

inline const NiTextureMap* NiFindTextureMap(const NiTexturingProperty* texturing, uint8_t slot)
{
    if (!texturing)
        return nullptr;
    return slot >= kFirstShaderMapSlot ? texturing->GetShaderMap(size_t(slot - kFirstShaderMapSlot))
                                       : texturing->GetMap(NiTexturingProperty::Slot(slot));
}
