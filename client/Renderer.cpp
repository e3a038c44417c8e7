/*
 * Brings up OpenGL, the scene renderer and three world scenes, and takes them down in exactly the
 * reverse order. CreateRenderer has to succeed before CreateWorlds, since the worlds are built on
 * its device. Both report failure in a box and by false. FitCamerasToWindow may be called at any
 * window size afterwards, and ShutdownEngine comes last.
 */
#include "client/Renderer.h"

#include "engine/char3d/N3DSettings.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NTerrainBlockLoader.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/UpdateSceneManager.h"
#include "engine/world/WorldEngine.h"
#include "game/cltClientConfig.h"
#include "platform/Gpu.h"
#include "platform/Prompt.h"
#include "platform/Window.h"
#include "present/NColorCorrection.h"
#include "scenegraph/NiRenderer.h"

#include <memory>

// Reset by hand in ShutdownEngine, because left to static destruction it would outlive the
// graphics device that platform::gpu::Stop ends.
static std::unique_ptr<NiRenderer> renderer;

bool CreateRenderer(platform::Window& window)
{
    if (!platform::gpu::Start(window))
    {
        platform::ShowPrompt(u"Error",
            u"This Graphic Device No Shader\nPlease Check Your GraphicCard\n\nThe game needs OpenGL 3.3 or later.");
        return false;
    }
    if (GetClientConfig().fullScreenInUse)
        window.SetFullScreen(true);
    renderer = std::make_unique<NiRenderer>();
    return true;
}

bool CreateWorlds()
{
    constexpr uint32_t kWorlds = 3;
    // Texture quality and background loading are settled before any world scene is created, so
    // that all three load under the same settings.
    N3DSettings::SetTextureQuality(GetClientConfig().lowTexture);
    const bool inBackground = GetClientConfig().backgroundLoadingInUse;
    SetBackgroundLoadingEnabled(inBackground);
    SetAtmosphereBackgroundLoading(inBackground);
    SetTerrainBackgroundLoading(inBackground);
    CreateUpdateSceneManager();
    bool created = InitWorldEngine(kClientMode, kWorlds);
    // The first world that fails ends the loop, and created stays false for the box below.
    for (uint32_t world = 0; created && world < kWorlds; ++world)
    {
        WorldScope scope(world);
        created = GetCurrentWorldManager()->CreateWorldScene();
        GetCurrentWorldManager()->GetDoodads().enabled = world == kBattlefieldWorld; // there they can be clicked
    }
    if (!created)
    {
        platform::ShowPrompt(u"", u"CreateWorld Error!!!!!!!");
        return false;
    }
    GetWorldManager(kBattlefieldWorld)->SetWarFog(true);
    NColorCorrection::Create();
    return true;
}

void FitCamerasToWindow(const platform::Window& window)
{
    const Size inside = window.InsideSize();
    // A world without a manager is passed over.
    for (const uint32_t world : { kFieldWorld, kBattleWorld, kBattlefieldWorld })
        if (NWorldManager* const manager = GetWorldManager(world))
            manager->GetCamera().UpdateAspect({ 0, 0, inside.width, inside.height });
}

void ShutdownEngine()
{
    NColorCorrection::Destroy();
    ShutdownWorldEngine();
    DestroyUpdateSceneManager();
    renderer.reset();
    platform::gpu::Stop();
}
