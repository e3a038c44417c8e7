/*
 * Draws visible geometry with one pair of materials, rigid and skinned, in place of its own.
 * RegisterObjectArray sets the pair as the renderer's override, draws what Accepts lets through
 * and takes the override off again. Derived sorters bring other materials or a stricter Accepts.
 */
#include "engine/render/NShadowSorter.h"

#include "engine/render/Materials.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiRenderObject.h"
#include "scenegraph/NiRenderer.h"

NPlainSorter::NPlainSorter(const char* rigid, const char* skinned)
    : rigid(FindOrCreateMaterial(rigid)), skinned(FindOrCreateMaterial(skinned))
{
}

bool NPlainSorter::Accepts(const NiRenderObject&, const NiPropertyState& properties) const
{
    const NiAlphaProperty& alpha = *properties.GetAlpha();
    // Geometry that only blends is left out; if it tests alpha as well it stays, since the test
    // can cut its outline.
    return !alpha.IsBlending() || alpha.IsTesting();
}

void NPlainSorter::RegisterObjectArray(NiVisibleArray& array)
{
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (!renderer || !rigid || !skinned)
        return;
    renderer->SetOverride(rigid, skinned);
    for (NiRenderObject* geometry : array)
        if (const NiPropertyState* properties = geometry->GetPropertyState();
            properties && Accepts(*geometry, *properties))
            renderer->DrawSoon(*geometry);
    // Without this, later drawing would go on using the pair.
    renderer->SetOverride(nullptr, nullptr);
}

NShadowSorter::NShadowSorter() : NPlainSorter("qvr_ShadowMap_RenderShadow_DS", "qvr_ShadowMap_RenderShadowSkinned_DS")
{
}

bool NShadowSorter::Accepts(const NiRenderObject& geometry, const NiPropertyState& properties) const
{
    static const NiFixedString kNoShadow = "NoShadow";
    const NiTexturingProperty* texturing = properties.GetTexturing();
    // The mere presence of the extra data keeps geometry out, whatever its value.
    return texturing && texturing->GetTexture() && !geometry.GetExtraData(kNoShadow) &&
           NPlainSorter::Accepts(geometry, properties);
}

NSilhouetteSort::NSilhouetteSort() : NPlainSorter("qvr_silhouette_default", "qvr_silhouette_skinned") {}
