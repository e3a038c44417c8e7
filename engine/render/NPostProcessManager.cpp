/*
 * Runs the enabled effects as a chain: the scene is drawn into the target of the first, each
 * effect draws into the target of the next, and the last is given null. OnRenderFrameStart picks
 * the effects that OnRenderFrameEnd then runs, so the two calls belong in pairs.
 */
#include "engine/render/NPostProcessManager.h"

#include "scenegraph/NiRenderer.h"

#include <memory>

static std::unique_ptr<NPostProcessManager> manager;

NPostProcessManager* GetPostProcessManager()
{
    // Tried again at each call until there is a renderer.
    if (!manager && NiRenderer::GetRenderer())
        manager = std::make_unique<NPostProcessManager>();
    return manager.get();
}

void DestroyPostProcessManager() { manager.reset(); }

void NPostProcessManager::OnRenderFrameStart(float time)
{
    shown.clear();
    // This order is the order of drawing. With only grayScale off, hdrScene draws into the target
    // of sceneTrail.
    for (PostProcessEffect* effect : std::initializer_list<PostProcessEffect*>{ &hdrScene, &grayScale, &sceneTrail })
        if (effect->IsEnabled() && effect->OnFrameStart(time))
            shown.push_back(effect);
    NiRenderer::GetRenderer()->BeginTarget(shown.empty() ? nullptr : shown[0]->GetRenderTargetGroup());
}

void NPostProcessManager::OnRenderFrameEnd()
{
    NiRenderer& renderer = *NiRenderer::GetRenderer();
    renderer.EndTarget();
    for (size_t i = 0; i < shown.size(); i++)
        shown[i]->RenderFrame(renderer, i + 1 < shown.size() ? shown[i + 1]->GetRenderTargetGroup() : nullptr);
}
