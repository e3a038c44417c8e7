/*
 * Loads and draws small animated scenes over the game's view, in three kinds behind one interface.
 * Files are read at the first start and kept, so later starts only reset the animation. A scene
 * plays a clone of what was loaded; the full-screen kind builds on it, puts a captured view of the
 * world on its meshes and waits on its first frame until Run. The actor kind switches between
 * sequences of an animated model instead. Each Update either draws one frame through the scene's
 * own camera or finds that the time is over and clears playing.
 */
#include "present/cltTexAniMainUnit.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "engine/audio/SceneSound.h"
#include "engine/render/ModelLoading.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/cltClient.h"
#include "present/NCSoundManager.h"
#include "present/SceneHelpers.h"
#include "present/cltSoundInfoManager.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshCullingProcess.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiRenderTargetGroup.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <utility>

static float Now() { return float(GetFrameClock().GetTime()); }

template <class F>
static void ForEachMesh(NiAVObject* root, F visit)
{
    NiForEach(root,
        [&](NiAVObject& object)
        {
            if (NiMesh* const mesh = NiCast<NiMesh>(&object))
                visit(*mesh);
        });
}

// They lie over the game's view, whatever is in it.
static void IgnoreDepth(NiAVObject* root)
{
    // With neither test nor writing, the order of drawing alone decides which mesh covers which.
    ForEachMesh(root,
        [](NiMesh& mesh)
        {
            const NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
            depth->SetTesting(false);
            depth->SetWriting(false);
            mesh.AttachProperty(depth);
        });
}

// How its maker moves, wraps and mixes the picture stays.
static void SetPicture(NiMesh& mesh, NiTexture* texture)
{
    // An existing property keeps its other settings, and only the base map is exchanged.
    if (NiTexturingProperty* const property = mesh.GetProperty<NiTexturingProperty>())
        property->SetTexture(NiTexturingProperty::Base, texture);
    else
        mesh.AttachProperty(new NiTexturingProperty(texture));
    mesh.UpdateProperties();
}

static void Draw(NiAVObject* scene, NiCamera* camera)
{
    NiRenderer* const renderer = NiRenderer::GetRenderer();
    // A scene without a camera in its file is not drawn, but it still counts as playing until its
    // time is over.
    if (!scene || !camera || !renderer)
        return;
    // The renderer's camera is put back afterwards, as others go on drawing with it.
    const NiCamera* const before = renderer->GetCamera();
    NiVisibleArray visible;
    NiMeshCullingProcess culling(&visible);
    renderer->SetCamera(camera);
    NiRenderer::CullAndDraw(*camera, *scene, culling, visible);
    if (before)
        renderer->SetCamera(before);
    // Updated after drawing, so each frame shows the state of the update before it. That is why
    // Copy has to update once before the first frame. The camera is updated by itself because it
    // is the loaded one and not part of the clone.
    camera->Update(Now());
    scene->Update(Now());
}

// --- A scene that its controllers move -------------------------------------------------------------------------------

class cltTexAniUnit : public cltTexAniMainUnit
{
public:
    using cltTexAniMainUnit::cltTexAniMainUnit;

    void Start(bool on) override
    {
        // Nothing is loaded just to stop. Starting one that already plays makes a new clone and
        // begins again.
        playing = on && Load();
        if (!playing)
            return Stop();
        Copy();
        Begin();
    }

    void Update(float time) override
    {
        // Without controllers endTime is 0, so a scene that doesn't loop ends at its first Update.
        // A looping one goes on until Start(false).
        if (!info.loops && time >= endTime)
            return Stop();
        Draw(copy, camera);
    }

    void SetTexture(const char* node, const char* file) override
    {
        if (!Load())
            return Stop();
        const NiPointer<NiSourceTexture> texture = NiSourceTexture::Create(ToUtf16(file));
        if (!texture)
            return;
        // The picture goes on the loaded root, and the clone made by the next Start takes it
        // along, so set it before starting. The name only has to contain the text: "#CARD01" also
        // finds "#CARD01_back".
        ForEachMesh(root,
            [&](NiMesh& mesh)
            {
                if (mesh.GetName().View().find(node) != std::string_view::npos)
                    SetPicture(mesh, texture);
            });
    }

protected:
    // Virtual because the full-screen kind needs depth between its own meshes and must not have it
    // switched off.
    virtual bool Load()
    {
        if (root)
            return true;
        if (!LoadScene())
            return false;
        IgnoreDepth(root);
        return true;
    }

    bool LoadScene()
    {
        NiStream stream;
        if (!stream.Load(ToUtf16(info.path + ".nif")))
            return false;
        camera = stream.GetFirst<NiCamera>();
        // The scene has to be the first object of the file; the camera may be anywhere in it.
        root = NiCast<NiAVObject>(stream.GetObjectAt(0));
        if (!root)
            return false;
        // Sounds of its own are attached to the root before it is cloned, and only where the table
        // gives no sound number.
        if (info.sound == 0)
            AttachSoundNif((info.path + ".ac").c_str(), root);
        return true;
    }

    void Copy()
    {
        // Cleared first, so that the range of an earlier run doesn't count for this one.
        range = {};
        // Playing a clone leaves the loaded root as it was, ready for the next start.
        copy = CreateNifModel(NiClone(root.Get()));
        CollectControllerRange(copy, range);
        StartControllers(copy, Now());
        copy->UpdateProperties();
        copy->UpdateEffects();
        copy->Update(Now());
        if (camera)
            camera->Update(Now());
    }

    void Begin()
    {
        StartControllers(copy, Now());
        // Started at 12.0 with a range that ends at 2.5, it is over at 14.5. The full-screen kind
        // calls this only from Run, so time spent waiting doesn't count.
        endTime = range.first ? Now() + range.end : 0;
    }

    virtual void Stop()
    {
        // Only the clone goes; root and camera stay, so another start reads no file.
        copy = nullptr;
        playing = false;
        endTime = 0;
    }

    NiPointer<NiAVObject> root;
    NiPointer<NModelBirthAndDeath> copy; // plays
    NiPointer<NiCamera> camera;
    ControllerRange range;
    float endTime = 0;
};

// --- One that has the game's view as its picture ---------------------------------------------------------------------

class cltFullScAniUnit : public cltTexAniUnit
{
public:
    using cltTexAniUnit::cltTexAniUnit;

    void Start(bool on) override
    {
        playing = on && Load();
        if (!playing)
            return Stop();
        Copy();
        ForEachMesh(copy,
            [&](NiMesh& mesh)
            {
                // Meshes with a # in their name keep their own picture, while all others show the
                // captured view.
                if (mesh.GetName().View().find('#') != std::string_view::npos)
                    return;
                SetPicture(mesh, background->GetTexture());
                NiTexturingProperty* const property = mesh.GetProperty<NiTexturingProperty>();
                // SetPicture has made sure that there is a property. The dark map is replaced only
                // where the mesh has one already.
                if (property->GetMap(NiTexturingProperty::Dark))
                    property->SetTexture(NiTexturingProperty::Dark, background->GetTexture());
            });
        StopControllers(copy); // its first picture stays
        // While this is set, playing is true as well, so the first frame is drawn and the
        // background may be captured again and again.
        waits = true;
        running = false;
    }

    void CaptureBackground() override
    {
        NiRenderer* const renderer = NiRenderer::GetRenderer();
        // Capturing ends with Run, so the pieces carry the last view from before it through the
        // whole animation.
        if (!waits || !playing || !renderer)
            return;
        const WorldScope field(kFieldWorld);
        renderer->BeginTarget(background);
        NWorldManager::DrawActiveWorld();
        renderer->EndTarget();
    }

    void Run() override
    {
        // One Start allows one Run. A second call finds waits false and can't push the end further
        // away.
        if (!copy || !std::exchange(waits, false))
            return;
        Begin(); // one that does not move ends at once, or it would cover the view for ever
        running = true;
        if (info.sound == 0)
            return;
        pclClient->QueueEffectSound(int16_t(info.sound));
        // Music is held only if some is playing, and quiet remembers that this unit did it, so
        // Stop releases the hold once and never one it didn't take.
        if (Sounds().IsMusicPlaying())
        {
            Sounds().HoldMusic(true);
            quiet = true;
        }
    }

    void Update(float time) override
    {
        // The end counts only once it runs; a waiting one stays on its first frame. The loop flag
        // plays no part here.
        if (running && time >= endTime)
            return Stop();
        // Its pieces hide each other as their maker wants, and nothing of the view hides them.
        if (NiRenderer* const renderer = NiRenderer::GetRenderer())
            renderer->Clear(NiRenderer::kClearDepth);
        Draw(copy, camera);
    }

protected:
    bool Load() override
    {
        constexpr int32_t kWidth = 1024, kHeight = 768;
        // The target is made once, in a fixed size, and used again by later starts. The scene
        // keeps its depth properties, as Update clears the depth buffer before drawing.
        if (!background)
            background = NiRenderTargetGroup::Create(new NiRenderedTexture(kWidth, kHeight));
        return background && (root || LoadScene());
    }

    void Stop() override
    {
        cltTexAniUnit::Stop();
        waits = running = false;
        // Reached from every way of stopping, so held music goes on even if the animation is cut
        // short.
        if (std::exchange(quiet, false))
            Sounds().HoldMusic(false);
    }

private:
    NiPointer<NiRenderTargetGroup> background;
    bool waits = false, running = false, quiet = false;
};

// --- An actor --------------------------------------------------------------------------------------------------------

class cltKFMScUnit : public cltTexAniMainUnit
{
public:
    using cltTexAniMainUnit::cltTexAniMainUnit;

    void Start(bool on) override
    {
        constexpr int32_t kShown = 0, kEnding = 2;
        if (!on && !playing)
            return; // nothing to end
        // A file that failed to load is tried again at the next start.
        if (!actor)
            Load();
        if (!actor)
        {
            playing = false;
            return;
        }
        if (on)
        {
            // Sequence 0 stays up until Start(false), as endTime 0 means no end. If the switch is
            // refused, it keeps playing only if it already was.
            playing = actor->SetTargetAnimation(kShown) || playing;
            endTime = 0;
            return;
        }
        // In the middle of a change between two sequences it disappears at once; otherwise the
        // ending sequence is played first.
        const bool blending = actor->GetTargetAnimation() != actor->GetCurrentAnimation();
        playing = !blending;
        if (playing && actor->SetTargetAnimation(kEnding))
            endTime = Now() + actor->GetSequenceLength(kEnding);
    }

    void Update(float time) override
    {
        if (endTime != 0 && time >= endTime)
        {
            playing = false;
            endTime = 0;
            return;
        }
        // The actor is not checked here: playing becomes true only after it has loaded, and Update
        // is meant for playing units only.
        actor->Update(time);
        Draw(actor->GetRoot(), camera);
    }

private:
    void Load()
    {
        actor = LoadActorManager((info.path + ".kfm").c_str());
        if (!actor)
            return;
        NiForEach(actor->GetRoot(),
            [&](NiAVObject& object)
            {
                // The first camera found in the tree is kept; later ones are passed over.
                if (NiCamera* const found = camera ? nullptr : NiCast<NiCamera>(&object))
                    camera = found;
            });
        IgnoreDepth(actor->GetRoot());
    }

    NiPointer<NiActorManager> actor;
    NiPointer<NiCamera> camera;
    float endTime = 0; // 0: none
};

std::unique_ptr<cltTexAniMainUnit> MakeTexAniUnit(TexAniKind kind, TexAniInfo info)
{
    // The kind is cast from a number in the table, so it may be none of these; the caller then
    // gets null.
    switch (kind)
    {
        case TexAniKind::FullScreen: return std::make_unique<cltFullScAniUnit>(std::move(info));
        case TexAniKind::Actor: return std::make_unique<cltKFMScUnit>(std::move(info));
        case TexAniKind::Scene:
            info.sound = 0; // the number is for those that fill the screen; a scene brings its own
            return std::make_unique<cltTexAniUnit>(std::move(info));
    }
    return nullptr;
}
