/*
 * Draws the picture of where the fog of war is lifted. Reveal gathers lights, and RenderPre moves
 * them into the picture's space, adds them up in groups over a full-size quad and empties the
 * list, so they must be given again for each picture. The texture may be asked for earlier and
 * from another thread, so GetTexture makes it under a lock.
 */
#include "engine/world/NWarFogManager.h"

#include "engine/render/Materials.h"
#include "engine/scene/NAtmosphereDome.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiShaderConstants.h"

static constexpr int32_t kTextureSize = 1024;
static constexpr float kViewWidth = 600; // of the ground
static constexpr float kHeight = 2500;
static constexpr size_t kLightsPerDraw = 4;

NiTexture* NWarFogManager::GetTexture()
{
    const std::lock_guard guard(textureLock);
    if (!texture)
        texture = new NiRenderedTexture(kTextureSize, kTextureSize);
    return texture;
}

void NWarFogManager::Reveal(const NiPoint3& position, float radius)
{
    if (lights.size() < kMaxLights)
        lights.push_back({ position.x, position.y, position.z, radius });
}

void NWarFogManager::RenderPre()
{
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (!renderer)
        return;
    if (!target)
    {
        GetTexture();
        target = NiRenderTargetGroup::Create(texture);
        quad = CreatePlane(2, 2); // its corners are those of the picture
        quad->SetName("ScreenQaud");
        quad->ApplyMaterial(FindOrCreateMaterial("NkWarFogLightMap"));
        NiPointer<NiAlphaProperty> adding = new NiAlphaProperty;
        adding->SetSource(NiAlphaProperty::Factor::One);
        adding->SetDestination(NiAlphaProperty::Factor::One);
        quad->AttachProperty(adding);
        quad->UpdateProperties();
        quad->Update(0);
        camera = new NiCamera;
        const float side = kViewWidth / 2;
        // The camera hangs 2500 above the centre and sees from 0 to 5000, so it covers heights
        // from 2500 above the centre to 2500 below.
        camera->SetFrustum({ -side, side, side, -side, 0, 2 * kHeight, true });
        camera->SetRotate(NiMatrix3::FromColumns({ 0, 0, -1 }, { 0, 1, 0 }, { 1, 0, 0 })); // straight down
    }
    camera->SetTranslate(center.x, center.y, center.z + kHeight);
    camera->Update(0);
    const NiMatrix4 view = camera->GetViewProjection();

    renderer->BeginTarget(target);
    renderer->SetCamera(camera);
    NiShaderConstants::Set("ViewProjTopCamera", view);
    NiShaderConstants::Set("g_warfogColor", fogColour);
    for (Light& light : lights)
    {
        // The lights are overwritten in place, the radius becoming a share of the view: 60 of 600
        // is 0.1.
        const NiPoint4 place = view.Transform({ light.x, light.y, light.z });
        light = { place.x, place.y, place.z, light.radius / kViewWidth };
    }
    // Rounded up, and at least one so that the picture is filled even without lights. Five lights
    // make two draws and a list of eight, the last three being defaults with radius -1.
    const size_t draws = std::max<size_t>(1, (lights.size() + kLightsPerDraw - 1) / kLightsPerDraw);
    lights.resize(draws * kLightsPerDraw);
    for (size_t draw = 0; draw < draws; draw++)
    {
        // The first draw fills the picture, the others add to it.
        quad->GetProperty<NiAlphaProperty>()->SetBlending(draw > 0);
        NiShaderConstants::Set("Lights", &lights[draw * kLightsPerDraw], kLightsPerDraw * sizeof(Light));
        renderer->DrawMesh(*quad);
    }
    renderer->EndTarget();
    lights.clear();
}
