#include "client/Renderer.h"

#include "engine/char3d/N3DSettings.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/cltClientConfig.h"
#include "platform/Gpu.h"
#include "platform/Prompt.h"
#include "platform/Window.h"
#include "present/NColorCorrection.h"
#include "scenegraph/NiRenderer.h"

#include <memory>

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
    N3DSettings::SetTextureQuality(GetClientConfig().lowTexture);
    bool created = InitWorldEngine(kClientMode, kWorlds);
    for (uint32_t world = 0; created && world < kWorlds; ++world)
    {
        WorldScope scope(world);
        created = GetCurrentWorldManager()->CreateWorldScene();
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

void ShutdownEngine()
{
    NColorCorrection::Destroy();
    ShutdownWorldEngine();
    renderer.reset();
    platform::gpu::Stop();
}
