/*
 * Chooses between two materials, looked up at first use, and lets the chosen one supply a mesh's
 * render passes.
 */
#include "engine/world/NWaterMaterial.h"

#include "engine/render/Materials.h"
#include "engine/world/WorldEngine.h"

NiMaterial* NWaterMaterial::GetCurrentShader()
{
    if (!plain)
    {
        plain = FindOrCreateMaterial("qvr_ocean");
        reflecting = FindOrCreateMaterial("qvr_ocean_with_reflection");
    }
    // If the reflecting material is missing, the plain one serves with reflections on, too.
    return IsWaterReflection() && reflecting ? reflecting : plain;
}

const NiRenderPasses* NWaterMaterial::GetPasses(NiMesh& mesh, const NiRenderer& renderer)
{
    NiMaterial* shader = GetCurrentShader();
    return shader ? shader->GetPasses(mesh, renderer) : nullptr;
}
