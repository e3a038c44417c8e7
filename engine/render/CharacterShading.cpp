/*
 * Swaps the materials named in model files for the engine's character and hair materials, and
 * later switches between their plain and edge versions. AssignMaterials should run first: it puts
 * both versions on a mesh, and SetOutline recognises meshes by the names of these materials.
 * Brightness and alpha are single objects hung on many meshes, so one change of value reaches them
 * all.
 */
#include "engine/render/CharacterShading.h"

#include "engine/render/Materials.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"

CharacterShading::CharacterShading(NiMaterial* character, NiMaterial* hair)
    : characterMaterial(character ? character : FindOrCreateMaterial("NCharacterMaterial")),
      hairMaterial(hair ? hair : FindOrCreateMaterial("NHairMaterial")),
      characterEdgeMaterial(FindOrCreateMaterial("NrCharacterEdgeMaterial")),
      hairEdgeMaterial(FindOrCreateMaterial("NrHairEdgeMaterial")),
      rimMaterial(FindOrCreateMaterial("gameBryo_Rim_shader")) // meshes of files know its name alone
{
}

void CharacterShading::AssignMaterials(NiAVObject* node, const CharacterColors& colors)
{
    const MaterialNames& names = GetMaterialNames();
    NiForEach(node,
        [&](NiAVObject& object)
        {
            NiMesh* mesh = NiCast<NiMesh>(&object);
            // Meshes without an active material are left out entirely and get none of the shared
            // values either.
            if (!mesh || mesh->GetActiveMaterialName().IsEmpty())
                return;
            // The models' makers chose by the material's name.
            const NiFixedString material = mesh->GetActiveMaterialName();
            if (material == "qvr_char_skinned_default" || material == "qvr_char_default")
            {
                // The edge material is only added here; the plain one is applied after it and is
                // the one in use.
                mesh->AddMaterial(characterEdgeMaterial);
                mesh->ApplyMaterial(characterMaterial);
            }
            else if (material == "gameBryo_Rim_shader")
            {
                mesh->AddExtraData(names.rimAlpha, rimAlpha);
                hasRim = true;
            }
            else if (material == "qvr_char_skinned_hair" || material == "qvr_char_hair")
            {
                mesh->AddExtraData(names.hairMaterial, hairFlag);
                mesh->AddExtraData(names.colorMain, colors.main);
                mesh->AddExtraData(names.colorSub1, colors.sub1);
                mesh->AddExtraData(names.colorSub2, colors.sub2);
                // SetOutline activates this one by its name alone, so it must already be on the
                // mesh.
                mesh->AddMaterial(hairEdgeMaterial);
                mesh->ApplyMaterial(hairMaterial);
            }
            // These go on meshes of other materials too, so that they brighten, fade and change
            // colour with the rest.
            mesh->AddExtraData(names.characterBrighten, brighten);
            mesh->AddExtraData(names.characterAlpha, alpha);
            mesh->AddExtraData(names.debuffColor, colors.debuff);
        });
}

void CharacterShading::SetOutline(NiAVObject* node, const NiColorA& color, bool shown)
{
    const MaterialNames& names = GetMaterialNames();
    NiForEach(node,
        [&](NiAVObject& object)
        {
            NiMesh* mesh = NiCast<NiMesh>(&object);
            if (!mesh)
                return;
            const NiFixedString material = mesh->GetActiveMaterialName();
            // Both names of a pair count, because the active one depends on the last switch.
            const bool isBody = material == "NCharacterMaterial" || material == "NrCharacterEdgeMaterial",
                       isHair = material == "NHairMaterial" || material == "NrHairEdgeMaterial";
            if (!isBody && !isHair)
                return;
            // Attached items get the plain material even while the outline is shown.
            const bool outlined = shown && !mesh->GetExtraData(names.attachedItem);
            if (isBody)
                mesh->ApplyMaterial(outlined ? characterEdgeMaterial : characterMaterial);
            else
                mesh->SetActiveMaterial(outlined ? "NrHairEdgeMaterial" : "NHairMaterial");
            // A mesh that already carries an outline colour keeps it; the colour passed in is used
            // only for the first one.
            if (outlined && !mesh->GetExtraData(names.outlineColor))
                mesh->AddExtraData(names.outlineColor, new NiColorExtraData(color));
        });
}
