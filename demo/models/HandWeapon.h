// What the demo's people carry, as it lies in a right hand: the point forwards and down.
#pragma once

#include "demo/models/Figure.h"
#include "scenegraph/NiMesh.h"

namespace demo
{
    inline constexpr const char* kWeaponTexture = "weapons.dds"; // beside the model
    platform::Image PaintWeaponColors();
    NiPointer<NiMesh> MakeBall(); // with its texture, as the next
    NiPointer<NiMesh> MakeHandWeapon(FigureLook::Weapon weapon);
}
