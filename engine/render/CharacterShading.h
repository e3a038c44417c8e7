// Puts the character materials on a character's meshes, and switches its outline. Belongs to the character's shader
// processor, which changes the shared values every frame.
#pragma once

#include "core/Idle.h"
#include "engine/Forward.h"
#include "scenegraph/NiColorExtraData.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiMaterial.h"

struct CharacterColors // the character's own; published on its meshes
{
    NiPointer<NiColorExtraData> main, sub1, sub2, debuff;
};

class CharacterShading
{
public:
    // Null materials are looked up by name.
    explicit CharacterShading(NiMaterial* character = nullptr, NiMaterial* hair = nullptr);

    void AssignMaterials(NiAVObject* node, const CharacterColors& colors);
    void SetOutline(NiAVObject* node, const NiColorA& color, bool shown);

    const NiPointer<NiColorExtraData> brighten = new NiColorExtraData(NiColorA(0, 0, 0, 1));
    const NiPointer<NiFloatExtraData> alpha = new NiFloatExtraData(1), rimAlpha = new NiFloatExtraData(1),
                                      hairFlag = new NiFloatExtraData(0);

private:
    NiPointer<NiMaterial> characterMaterial, hairMaterial, characterEdgeMaterial, hairEdgeMaterial, rimMaterial;
    Idle<bool> hasRim;
};
