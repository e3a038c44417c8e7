// How a world is drawn: the sky, then what stands, then all that can be seen through, sorted.
#include "base/NProfiler.h"
#include "core/Utf.h"
#include "engine/render/NDistCulling.h"
#include "engine/render/NShadowMap.h"
#include "engine/render/NShadowSorter.h"
#include "engine/render/NiFastAlphaAccumulator.h"
#include "engine/render/RenderSwitches.h"
#include "engine/scene/NAtmosphereDome.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NWaterManager.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NMapFile.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NVisTracker.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/RoadPointDisplay.h"
#include "engine/world/WorldEngine.h"
#include "platform/Clock.h"
#include "platform/Image.h"
#include "platform/Ini.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiMeshCullingProcess.h"
#include "scenegraph/NiRenderer.h"

// Takes the renderer's accumulator away, and gives it back.
class AccumulatorScope
{
public:
    // The old accumulator is held by a smart pointer before the renderer's is cleared, so it stays
    // alive while another one is in use. Scopes nest: the one around the sky, inside a pass of
    // DrawWorld, hands the alpha accumulator back to that pass.
    explicit AccumulatorScope(NiRenderer& renderer) : renderer(renderer), held(renderer.GetAccumulator())
    {
        renderer.SetAccumulator(nullptr);
    }
    ~AccumulatorScope() { renderer.SetAccumulator(held); }
    AccumulatorScope(const AccumulatorScope&) = delete;
    AccumulatorScope& operator=(const AccumulatorScope&) = delete;

private:
    NiRenderer& renderer;
    NiPointer<NiAccumulator> held;
};

void NWorldManager::DrawActiveWorld()
{
    // Without a current world nothing is drawn.
    if (NWorldManager* world = GetCurrentWorldManager())
        world->DrawWorld(*world->GetCamera().GetCamera());
}

// Culls one subtree and draws what is left of it. The culling process must write to the shared
// GetVisibleArray(), which is emptied here and read after the cull; with an array of its own
// nothing would be drawn. A null scene is passed over, so callers hand in roots without asking.
void NWorldManager::Draw(const NiCamera& view, NiAVObject* scene, NiCullingProcess& culling)
{
    if (!scene)
        return;
    NiVisibleArray& visible = GetVisibleArray();
    visible.RemoveAll();
    const int64_t start = platform::Clock::Ticks();
    culling.Cull(view, *scene);
    const int64_t culled = platform::Clock::Ticks();
    GetPerformanceOverlay().visibleNodes += uint32_t(visible.GetCount());
    NiRenderer::GetRenderer()->Draw(visible);
    FrameClock::Durations& durations = GetFrameClock().durations;
    // Added up, because a frame calls this many times; DrawWorld sets both durations and the node
    // count to zero when it starts.
    durations.cull += float(culled - start) / 10;
    durations.render += float(platform::Clock::Ticks() - culled) / 10;
}

// Unlike DrawWorld this sets no camera, accumulator or lock: the subtree is drawn with whatever
// the renderer holds at the time.
void NWorldManager::PartialRender(const NiCamera& view, NiAVObject* object, NiCullingProcess& culling)
{
    if (NiRenderer::GetRenderer())
        Draw(view, object, culling);
}

void NWorldManager::DrawWorld(const NiCamera& view)
{
    PROFILE("NWorldManager::DrawWorld");
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (!renderer || !worldRoot)
        return;
    const std::lock_guard lock(renderer->GetLock());
    renderer->SetCamera(&view);
    renderer->SetMainCamera(&view);
    NiMeshCullingProcess plain(&GetVisibleArray());
    NDistCulling distant(&GetVisibleArray());
    GetFrameClock().durations.cull = GetFrameClock().durations.render = 0;
    GetPerformanceOverlay().visibleNodes = 0;
    const AccumulatorScope accumulators(*renderer);
    // Kept by a pointer of its own: the first pass puts the alpha accumulator in its place, yet
    // GetRest is asked for in the last pass.
    const NiPointer<NSolidFirst> solidFirst = new NSolidFirst;
    const auto accumulate = [&](auto draw)
    {
        // One pass: what the accumulator holds back is drawn by FinishAccumulating, before the
        // next pass begins. If there is no accumulator, things are drawn as they come.
        renderer->SetAccumulator(alphaAccumulator);
        if (alphaAccumulator)
            alphaAccumulator->StartAccumulating(&view);
        draw();
        if (alphaAccumulator)
            alphaAccumulator->FinishAccumulating();
    };
    const auto drawSky = [&]
    {
        if (!dome || !skyShown || !IsOn(kDrawSky) || !mapFile->UsesDefaultLights() ||
            terrain->GetKind() == NTerrainManager::kWholeMapTerrain) // halls have walls, and gaps in them
            return;
        PROFILE("RENDER_SKY");
        // The dome must be drawn at once and not wait in the pass's accumulator, because the depth
        // range is set back right after the call.
        const AccumulatorScope none(*renderer);
        renderer->SetDepthRange(1, 1); // behind everything, whatever its size
        Draw(view, dome->GetRoot(), plain);
        // Left at (1, 1), whatever is drawn next would land at the far depth too.
        renderer->SetDepthRange(0, 1);
    };

    // Nobody paints the ground behind a house that stands there already, nor the sky behind the ground.
    renderer->SetAccumulator(solidFirst);
    if (IsOn(kDrawDoodads))
    {
        PROFILE("DrawDoodads");
        Draw(view, terrain->GetDoodadGroupRoot(), distant);
        Draw(view, doodads->GetRootNode(), distant);
    }
    accumulate(
        [&]
        {
            PROFILE("Draw_Scene");
            Draw(view, worldRoot, plain);
            if (IsOn(kDrawGround))
                Draw(view, terrain->GetTerrainRoot(), plain);
            drawSky();
        });
    // A pass of its own, finished before effects, water and characters, so that these blend over
    // it.
    accumulate([&] { Draw(view, groundPlaneRoot, plain); });
    accumulate(
        [&]
        {
            Draw(view, freeNodeRoot, plain);
            if (IsOn(kDrawWater))
                Draw(view, terrain->GetWaterRoot(), plain);
            Draw(view, terrain->GetIndicatorRoot(), plain);
            Draw(view, path->GetPathRoot(), plain);
            // What solidFirst put aside while the doodads were drawn comes now, when ground and
            // sky are there to show through it.
            renderer->Draw(solidFirst->GetRest());
            if (HasBlobShadows())
                Draw(view, blobShadowRoot, plain);
            if (IsOn(kDrawCharacters))
                DrawCharacters(view, distant);
            // A negative map turns the display off. Update comes first, so that the root is
            // current when it is drawn.
            if (RoadPointDisplay* roads = GetRoadPointDisplay(); roads && roads->GetMap() >= 0)
            {
                roads->Update();
                Draw(view, roads->GetRoot(), plain);
            }
        });
}

void NWorldManager::DrawCharacters(const NiCamera& view, NiCullingProcess& culling)
{
    PROFILE("Draw_Character");
    NiRenderer& renderer = *NiRenderer::GetRenderer();
    // With war fog and the silhouette switch on, the characters are drawn twice: once into the
    // silhouette accumulator, then as usual. The inner scope ends between the two, which gives the
    // second draw the accumulator of the running pass.
    if (terrain->IsWarFogOn() && IsSilhouetteSwitch())
    {
        if (!silhouettes)
            silhouettes = new NSilhouetteSort;
        const AccumulatorScope accumulators(renderer);
        renderer.SetAccumulator(silhouettes);
        Draw(view, chars->GetCharSceneRoot(), culling);
    }
    Draw(view, chars->GetCharSceneRoot(), culling);
}

void NWorldManager::DrawReflectionScene(const NiCamera& view)
{
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (!renderer || !worldRoot || !dome)
        return;
    NiMeshCullingProcess plain(&GetVisibleArray());
    NDistCulling distant(&GetVisibleArray());
    const AccumulatorScope accumulators(*renderer);
    const bool shadows = GetShadowsEnabled();
    SetShadowsEnabled(false); // they are reckoned for the main camera
    // No accumulator is set yet, so the dome is drawn at once and before the rest, here in the
    // ordinary depth range.
    if (skyShown && mapFile->UsesDefaultLights())
        Draw(view, dome->GetRoot(), plain);
    renderer->SetAccumulator(alphaAccumulator);
    if (alphaAccumulator)
        alphaAccumulator->StartAccumulating(&view);
    // Water, indicators, paths and the spots below characters are left out of the mirrored
    // picture.
    for (NiNode* root : { worldRoot.Get(), terrain->GetTerrainRoot(), freeNodeRoot.Get() })
        Draw(view, root, plain);
    for (NiNode* root : { terrain->GetDoodadGroupRoot(), doodads->GetRootNode(), chars->GetCharSceneRoot() })
        Draw(view, root, distant);
    if (alphaAccumulator)
        alphaAccumulator->FinishAccumulating();
    // DrawShadow's choice has to hold again for the main view.
    SetShadowsEnabled(shadows);
}

// Draws nothing itself: it hands the time on, and DrawWorld draws the terrain's water root later.
void NWorldManager::DrawWater(float time)
{
    PROFILE("NWorldManager::DrawWater");
    water->SetWaterTime(time);
}

bool NWorldManager::EnsureShadowMap()
{
    constexpr int32_t kExponent = 10; // 1024 wide
    // Tried again at each call until there is a dome and a first light, whose shadows the map
    // takes.
    if (!shadowMap && dome && !lights.empty())
        shadowMap = NShadowMap::Create(lights[0], kExponent, camera.get(), dome.get(), NiRenderer::GetRenderer(),
            NiSourceTexture::Create(u"NTexture\\ShadowMask.tga"));
    return shadowMap;
}

// Who casts shadows on this map, and who receives them.
void NWorldManager::RegisterShadows()
{
    // Emptied first, so that registering again does not list a caster twice. The caller must have
    // made sure of the shadow map.
    shadowMap->RemoveCasters();
    shadowMap->AddCaster(chars->GetCharSceneRoot());
    shadowMap->AddCaster(doodads->GetRootNode());
    // Read anew for each map, so a changed setting counts from the next one on.
    if (platform::Ini(u"Setting.ini").Number(u"APP", u"TerrainShadowCaster"))
        shadowMap->AddCaster(terrain->GetTerrainRoot());
    shadowMap->AddReceiver(terrain->GetTerrainRoot());
    shadowMap->AddReceiver(doodads->GetRootNode());
    castersDirty = false;
}

bool NWorldManager::HasBlobShadows() const
{
    // DrawShadow sets the flag but turns back on whole maps, so these are asked about separately,
    // as are devices without depth textures.
    return GetBlobShadows() || terrain->GetKind() == NTerrainManager::kWholeMapTerrain || !IsDepthTextureSupported();
}

void NWorldManager::DrawShadow()
{
    PROFILE("NWorldManager::DrawShadow");
    // With shadows off this still runs once after a new map, because castersDirty is set;
    // RegisterShadows clears it, and later frames turn back here.
    if (terrain->GetKind() != NTerrainManager::kBlockTerrain || !(shadowsOn || castersDirty) || !EnsureShadowMap())
        return;
    // Turn battles, which are seen from far above, make do with spots below the characters.
    const bool hasShadows = mapProperty.characterShadow || mapProperty.backgroundShadow;
    // In the battle world, a map with character shadows and no translucency check gives hasShadows
    // true and wanted false: the shadow map rests and the spots come on. A map with neither kind
    // of shadow gets neither.
    const bool wanted = shadowsOn && IsOn(kDrawShadows) && hasShadows &&
                        (GetCurrentWorldIndex() != kBattleWorld || IsTranslucentCharCheck());
    SetShadowsEnabled(wanted);
    SetBlobShadows(hasShadows && !wanted); // a map without shadows wants no spots either
    if (castersDirty)
        RegisterShadows();
    if (wanted)
        shadowMap->Render(*camera->GetCamera(), mapProperty.characterShadow, mapProperty.backgroundShadow);
}

// Just notes the path, which must not be null; a second request before FinishCapture replaces the
// first.
void NWorldManager::CaptureBackBuffer(const char* path) { capturePath = path; }

void NWorldManager::FinishCapture()
{
    if (!capturePath.empty() && NiRenderer::GetRenderer())
        platform::SaveJpeg(ToUtf16(capturePath), NiRenderer::GetRenderer()->Capture());
    // Cleared even when there was no renderer to capture from: the request is dropped, not kept
    // for a later frame.
    capturePath.clear();
}
