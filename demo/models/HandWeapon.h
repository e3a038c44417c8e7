// What the demo's people carry. Each thing is made round its grip, the point towards -y.
#pragma once

#include "demo/models/Figure.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiTransform.h"

namespace demo
{
    inline constexpr const char* kWeaponTexture = "weapons.dds"; // beside the model
    platform::Image PaintWeaponColors();
    NiPointer<NiMesh> MakeBall();        // with its texture, as the next
    NiPointer<NiMesh> MakeFishingLine(); // from the point of a rod that is held before one
    NiPointer<NiMesh> MakeWeapon(FigureLook::Weapon weapon);
    NiTransform InHand(FigureLook::Weapon weapon);               // of the right one: the point forwards and down
    NiTransform OnBack(FigureLook::Weapon weapon);               // in the model
    NiPointer<NiMesh> MakeHandWeapon(FigureLook::Weapon weapon); // as it lies there
    NiPointer<NiNode> MakeBladeMarks(
        FigureLook::Weapon weapon); // what its streak in the air follows; null: it has none
}
