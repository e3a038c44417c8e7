/*
 * Provides the two tools that screen effects are built from: a target that follows the window's
 * size, and a rectangle over the whole picture that draws one or two textures into a target by a
 * material. The rectangle and its properties are made once. Each draw only exchanges the textures,
 * so the properties attached at construction must stay on it.
 */
#include "engine/render/PostProcessEffect.h"

#include "engine/render/Materials.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <algorithm>

NiRenderTargetGroup* NScreenTarget::Get()
{
    const Size window = NiRenderer::GetRenderer()->GetDefaultTargetSize();
    // Rounds down, but not to nothing: a fourth of a window 1023 wide is 255, and of one 2 wide it
    // is 1.
    const int32_t width = std::max(window.width / part, 1), height = std::max(window.height / part, 1);
    if (!group || group->GetWidth() != width || group->GetHeight() != height)
    {
        const NiPointer<NiRenderedTexture> texture = new NiRenderedTexture(width, height, format);
        group = NiRenderTargetGroup::Create(texture, part == 1); // only the scene itself needs depth
    }
    return group;
}

NScreenPass::NScreenPass(const char* material, bool blended) : quad(new NiMeshScreenElements)
{
    quad->AddRectangle(0, 0, 1, 1);
    quad->ApplyMaterial(FindOrCreateMaterial(material));
    quad->AttachProperty(new NiTexturingProperty);
    NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
    // Depth neither hides a part of the rectangle nor is changed by it.
    depth->SetTesting(false);
    depth->SetWriting(false);
    quad->AttachProperty(depth);
    NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
    alpha->SetBlending(blended);
    quad->AttachProperty(alpha);
    quad->UpdateProperties();
    quad->Update(0);
}

void NScreenPass::Draw(NiRenderer& renderer, NiRenderTargetGroup* target, NiTexture* first, NiTexture* second)
{
    auto& texturing = *quad->GetProperty<NiTexturingProperty>();
    NiTextureMap map;
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    map.filter = NiTextureMap::Filter::Bilinear;
    map.texture = first;
    texturing.SetMap(NiTexturingProperty::Base, map);
    map.texture = second;
    texturing.SetShaderMap(0, map);
    // Nothing is cleared, since a blended pass is laid over what the target already holds.
    renderer.BeginTarget(target, NiRenderer::kClearNone);
    quad->Draw(renderer);
    renderer.EndTarget();
}
