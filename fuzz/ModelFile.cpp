/*
 * Feeds one input to the actor reader and then, independently, to the scene stream. Each scene
 * object that loads is updated, culled and picked; its clone goes through the same and is animated
 * if the stream holds a sequence. At the end the stream is saved, loaded and saved again, and a
 * mismatch aborts the run.
 */
#include "fuzz/FuzzTarget.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiActorManager.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiPick.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiVisibleArray.h"

static void Use(NiAVObject& scene)
{
    const NiPointer<NiCamera> camera = new NiCamera;
    camera->Update(0.0f);
    // The second pass meets a scene that has already been updated and culled once, at time 0.
    for (const float time : { 0.0f, 0.7f })
    {
        scene.Update(time);
        scene.UpdateProperties();
        scene.UpdateEffects();
        NiVisibleArray visible;
        NiMeshCullingProcess culling(&visible);
        culling.Cull(*camera, scene);
    }
    NiPick pick;
    pick.SetTarget(&scene);
    // The ray starts at y = -10 and runs along +y, through the origin.
    pick.PickObjects({ 0, -10, 0 }, { 0, 1, 0 });
    if (auto* mesh = NiCast<NiMesh>(&scene))
        mesh->RecomputeBound();
}

// Models, movements and actors come with the game data and by the patcher: what loads can also be used.
FUZZ_TARGET(ModelFile)
{
    const std::string bytes(data.begin(), data.end()); // its end is guarded
    NiActorDescription actor;
    std::string error;
    if (actor.Read(bytes, error))
        actor.Write();

    NiStream stream;
    if (!stream.Load(std::string_view(bytes)))
        return;
    const NiPointer<NiSequenceData> movement = stream.GetFirst<NiSequenceData>();
    for (size_t i = 0; i < stream.GetObjectCount(); i++)
        if (auto* scene = NiCast<NiAVObject>(stream.GetObjectAt(i)))
        {
            Use(*scene);
            // Cloned after the first use, so the copy is taken from an object already updated.
            // Only the copy is animated below.
            const NiPointer<NiAVObject> copy = NiClone(scene);
            Use(*copy);
            if (!movement)
                continue;
            const NiPointer<NiActorManager> player = new NiActorManager(new NiActorDescription, copy);
            player->AddSequence(1, movement);
            player->SetTargetAnimation(1);
            // The jump from 0.5 to 9 passes the end of a short sequence in a single step.
            for (const float time : { 0.0f, 0.5f, 9.0f })
                player->Update(time);
        }

    // What was read can be written and read again, but for the roundings of turns.
    const std::string written = stream.Save();
    // Failing to load its own output aborts as well. Only the lengths are compared, since rounded
    // turns may change bytes but not their number.
    if (!stream.Load(std::string_view(written)) || stream.Save().size() != written.size())
        std::abort();
}
