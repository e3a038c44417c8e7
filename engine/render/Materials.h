// The program's materials by name. One object a name, shared by all meshes.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiFixedString.h"

// Null: unknown. Knows the classes of NDefaultMaterial's family, and every technique of the fragment file: a name that
// has a fragment NAME_Vertex and one NAME_Pixel (NTechniqueMaterial.h).
NiMaterial* FindOrCreateMaterial(const char* name);

// Extra data of meshes that materials read.
struct MaterialNames
{
    NiFixedString cullingAlpha = "g_CullingAlpha", characterAlpha = "g_CharacterAlpha",
                  characterBrighten = "g_CharacterBrighten", hairMaterial = "g_HairMaterial", rimAlpha = "RimAlpha",
                  outlineColor = "g_outlineColor", attachedItem = "AttachedItem",
                  outglowMultiplier = "OutglowMultiplier", outglowColorIndex = "OutglowColorIndex",
                  colorMain = "ColorMain", colorSub1 = "ColorSub1", colorSub2 = "ColorSub2", colorSub3 = "ColorSub3",
                  debuffColor = "DebuffColor", finalColorBright = "FinalColorBright";
};
const MaterialNames& GetMaterialNames(); // made by InitMaterialNames, or by the first who asks
void InitMaterialNames();
void ReleaseMaterialNames();
void RegisterMaterialLibrary(); // with NiStaticDataManager, which then calls the two
