/*
 * Splits visible meshes into those that can be drawn at once and those that must wait because one
 * sees through them. RegisterObjectArray draws the first kind and puts the others into the hair or
 * sorted list; FinishAccumulating orders the sorted ones and draws them from far to near. A round
 * therefore runs from StartAccumulating through registering to FinishAccumulating. NSolidFirst
 * makes a stricter split and hands on what it does not draw, while DrawSorted runs a whole round
 * for one scene.
 */
#include "engine/render/NiFastAlphaAccumulator.h"

#include "base/NProfiler.h"
#include "engine/render/Materials.h"
#include "engine/scene/BlockerData.h"
#include "engine/scene/NBlockerData.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiMeshCullingProcess.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiRenderObject.h"
#include "scenegraph/NiRenderer.h"

#include <algorithm>

void NiFastAlphaAccumulator::StartAccumulating(const NiCamera* value)
{
    Super::StartAccumulating(value);
    // FinishAccumulating returns early without a renderer and leaves its entries, which must not
    // get into the next round.
    sorted.clear();
}

// Missing data, or data that yields no constant, counts as opaque. Only the first number matters:
// 0.99 is below one, 1 is not.
static bool IsBelowOne(const NiRenderObject& geometry, const NiFixedString& name)
{
    float value[16];
    const NiExtraData* data = geometry.GetExtraData(name);
    return data && data->GetConstant(value) && value[0] < 1;
}

// A blocking mesh counts as see-through even if its own material is solid, since it is about to be
// drawn faded.
bool NiFastAlphaAccumulator::IsSeeThrough(NiRenderObject& geometry, const NiPropertyState& properties)
{
    const MaterialNames& names = GetMaterialNames();
    const NBlockerData* blocker = GetBlockerData(&geometry);
    return (blocker && blocker->IsBlocking()) || properties.GetAlpha()->IsBlending() ||
           IsBelowOne(geometry, names.characterAlpha) || IsBelowOne(geometry, names.cullingAlpha);
}

void NSolidFirst::RegisterObjectArray(NiVisibleArray& array)
{
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (!renderer)
        return;
    for (NiRenderObject* geometry : array)
    {
        const NiPropertyState* properties = geometry->GetPropertyState();
        const NiZBufferProperty* depth = properties ? properties->GetZBuffer() : nullptr;
        // Only meshes that test and write depth in the ordinary way qualify, as the depth buffer
        // then settles what covers what in whatever order they are drawn. A mesh without
        // properties or depth property goes to the rest.
        const bool isSolid = depth && depth->IsTesting() && depth->IsWriting() &&
                             depth->GetTestFunction() == platform::gpu::Compare::LessEqual &&
                             !NiFastAlphaAccumulator::IsSeeThrough(*geometry, *properties) &&
                             !geometry->GetExtraData(GetMaterialNames().hairMaterial);
        if (isSolid)
            renderer->DrawSoon(*geometry);
        else
            rest.Add(*geometry);
    }
    renderer->Flush();
}

void NiFastAlphaAccumulator::RegisterObjectArray(NiVisibleArray& array)
{
    PROFILE("NiFastAlphaAccumulator::RegisterObjectArray");
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (!renderer)
        return;
    const MaterialNames& names = GetMaterialNames();
    for (NiRenderObject* geometry : array)
    {
        const NiPropertyState* properties = geometry->GetPropertyState();
        if (!properties)
            continue;
        const NBlockerData* blocker = GetBlockerData(geometry);
        // Asked before hair and the no-sort marks, so that a blocking mesh always reaches
        // DrawSeeThrough by way of the sorted list. The depth of 0 is filled in by Sort.
        if (blocker && blocker->IsBlocking())
        {
            sorted.push_back({ 0, geometry });
            continue;
        }
        // The mark on the alpha property counts only with honourNoSort, the one on the mesh itself
        // always. Such a mesh is drawn at once even if one can see through it, unless it is hair.
        const bool isUnsorted = (honourNoSort && properties->GetAlpha()->IsNoSorter()) || geometry->IsNoSort();
        if (geometry->GetExtraData(names.hairMaterial))
            hair.push_back(geometry);
        else if (!isUnsorted && IsSeeThrough(*geometry, *properties))
            sorted.push_back({ 0, geometry });
        else
            renderer->DrawSoon(*geometry);
    }
    renderer->Flush();
}

void NiFastAlphaAccumulator::Sort()
{
    PROFILE("NiFastAlphaAccumulator::Sort");
    if (!camera)
        return;
    // A camera that looks up sorts as if it looked down, or the ground would come before what stands on it.
    NiPoint3 direction = camera->GetWorldDirection();
    // Looking along (0.8, 0, 0.6), z becomes -0.6: a thing 5 above the ground gets -3 from its
    // height and the ground 0, so the ground counts as farther and is drawn first.
    direction.z = -std::abs(direction.z);
    // The camera's position is not subtracted, as it would shift every depth by the same amount
    // and leave the order alone.
    for (Entry& entry : sorted)
        entry.depth = entry.geometry->GetWorldBound().center.Dot(direction);
    // Nearest first, since FinishAccumulating walks the list backwards. The stable sort keeps
    // equal depths from changing places between frames that register them in the same order.
    std::stable_sort(sorted.begin(), sorted.end(), [](const Entry& a, const Entry& b) { return a.depth < b.depth; });
}

// Its own looks come back afterwards: the properties belong to all that inherit them.
static void DrawSeeThrough(NiRenderObject& geometry, NBlockerData& blocker, NiRenderer& renderer)
{
    const NiPropertyState& properties = *geometry.GetPropertyState();
    NiAlphaProperty& alpha = *properties.GetAlpha();
    NiMaterialProperty& material = *properties.GetMaterial();
    NiVertexColorProperty& colors = *properties.GetVertexColor();
    NiZBufferProperty& depth = *properties.GetZBuffer();
    NiStencilProperty& stencil = *properties.GetStencil();

    // Everything changed below is read first; a setting added there needs its own copy here and
    // its return after the draw.
    const bool blending = alpha.IsBlending(), writing = depth.IsWriting();
    const NiColor emissive = material.GetEmissive();
    const float opacity = material.GetAlpha();
    const auto source = colors.GetSource();
    const auto lighting = colors.GetLighting();
    const auto drawMode = stencil.GetDrawMode();

    // White emissive light without vertex colours leaves the mesh's look independent of the lamps,
    // and the blocker's alpha sets how much shows through. Depth is not written, so that the mesh
    // does not hide what is drawn after it.
    alpha.SetBlending(true);
    material.SetEmissive(NiColor::White());
    material.SetAlpha(blocker.GetAlpha());
    colors.SetSource(NiVertexColorProperty::Source::Ignore);
    colors.SetLighting(NiVertexColorProperty::Lighting::Emissive);
    depth.SetWriting(false);
    stencil.SetDrawMode(NiStencilProperty::DrawMode::Both);
    geometry.RenderImmediate(renderer);

    alpha.SetBlending(blending);
    material.SetEmissive(emissive);
    material.SetAlpha(opacity);
    colors.SetSource(source);
    colors.SetLighting(lighting);
    depth.SetWriting(writing);
    stencil.SetDrawMode(drawMode);
    // The mark is taken off only by the main camera's draw, or if there is no main camera. Another
    // camera's draw leaves it, so the main picture still shows the mesh faded.
    const NiCamera* const main = NiRenderer::GetRenderer()->GetMainCamera();
    if (!main || main == NiRenderer::GetRenderer()->GetCamera()) // a picture in the water comes before
        blocker.SetBlocking(false);
}

void NiFastAlphaAccumulator::FinishAccumulating()
{
    PROFILE("NiFastAlphaAccumulator::FinishAccumulating");
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (!renderer)
        return;
    Sort();
    // Kept now, because the list is emptied before the method ends.
    drawn = sorted.size();
    const auto drawAll = [&](std::vector<NiRenderObject*>& list)
    {
        for (NiRenderObject* geometry : list)
            geometry->RenderImmediate(*renderer);
        list.clear();
    };
    // Hair goes before all sorted meshes, whatever its distance, so that they blend over it.
    drawAll(hair);
    for (auto entry = sorted.rbegin(); entry != sorted.rend(); ++entry)
    {
        NBlockerData* blocker = GetBlockerData(entry->geometry);
        if (blocker && blocker->IsBlocking())
            DrawSeeThrough(*entry->geometry, *blocker, *renderer);
        else
            entry->geometry->RenderImmediate(*renderer);
    }
    drawAll(items);
    sorted.clear();
    Super::FinishAccumulating();
}

void DrawSorted(const NiCamera& camera, NiAVObject& scene)
{
    NiRenderer* const renderer = NiRenderer::GetRenderer();
    if (!renderer)
        return;
    // Made at the first call and shared by all later ones, so one call must finish before another
    // begins.
    static const NiPointer<NiFastAlphaAccumulator> sorting = new NiFastAlphaAccumulator;
    const NiPointer<NiAccumulator> before = renderer->GetAccumulator();
    NiVisibleArray visible;
    NiMeshCullingProcess culling(&visible);
    renderer->SetAccumulator(sorting);
    renderer->SetLevelBias(-4); // small models keep their details
    culling.Cull(camera, scene);
    // Must come before Draw, which registers the meshes with the accumulator, because it empties
    // the sorted list and sets the camera that Sort needs.
    sorting->StartAccumulating(&camera);
    renderer->Draw(visible);
    sorting->FinishAccumulating(); // what one sees through comes last
    // The level bias goes back to 0, not to an earlier value, whereas the accumulator found at the
    // start is put back.
    renderer->SetLevelBias(0);
    renderer->SetAccumulator(before);
}
