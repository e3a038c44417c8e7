/*
 * Gives models of the scene their sounds out of separate sound models, and keeps the settings for
 * them. An attach call loads the file into a stream of its own, goes through the objects in it,
 * and hangs each audio node below the node of the model that its controller names. WalkSceneNodes
 * instead binds nodes that are in the scene already.
 */
#include "engine/audio/SceneSound.h"

#include "core/Utf.h"
#include "engine/audio/NiAudioController.h"
#include "engine/audio/NiAudioNode.h"
#include "engine/audio/NiAudioSystem.h"
#include "platform/CodePage.h"
#include "platform/File.h"
#include "scenegraph/NiStream.h"

#include <mutex>

static std::mutex settingsLock;
static SceneSoundSettings settings;

SceneSoundSettings GetSceneSoundSettings()
{
    const std::lock_guard guard(settingsLock);
    return settings;
}

void SetSceneSoundEnabled(bool on)
{
    const std::lock_guard guard(settingsLock);
    settings.enabled = on;
}

void SetSceneSoundVolume(float volume)
{
    const std::lock_guard guard(settingsLock);
    settings.volume = volume;
}

void SetSceneSoundDistances(float nearDistance, float farDistance)
{
    // Both change under one lock, and readers get a copy made under it, so nobody sees a new near
    // distance with an old far one.
    const std::lock_guard guard(settingsLock);
    settings.nearDistance = nearDistance;
    settings.farDistance = farDistance;
}

static bool LoadSoundModel(const char* path, NiStream& stream)
{
    const std::u16string wide = ToUtf16(platform::StoredText(path ? path : ""));
    // The order matters: while the system is not running, no file is touched.
    return GetAudioSystem()->IsRunning() && platform::FileExists(wide) && stream.Load(wide);
}

// Hangs an audio node where its controller says; that one is answered then.
template <class Controller>
static Controller* AttachAudioNode(NiObject* object, NiAVObject& model)
{
    auto* const node = NiCast<NiAudioNode>(object);
    NiTimeController* controller = node ? node->GetControllers() : nullptr;
    // Types are compared by address, so only this very class counts, not one derived from it.
    while (controller && &controller->GetType() != &Controller::kType)
        controller = controller->GetNext();
    if (!controller)
        return nullptr;
    auto* const found = static_cast<Controller*>(controller);
    auto* const place = NiCast<NiNode>(model.GetObjectByName(found->GetNodeName()));
    // A model without the named node is no error: this object is left out and the caller goes on
    // with the next.
    if (!place)
        return nullptr;
    place->AttachChild(node);
    return found;
}

bool AttachSoundNif(const char* path, NiAVObject* model)
{
    NiStream stream;
    if (!NiCast<NiNode>(model) || !LoadSoundModel(path, stream))
        return false;
    for (size_t i = 0; i < stream.GetObjectCount(); i++)
        if (auto* const hub = NiCast<NiAudioLocalHub>(stream.GetObjectAt(i)))
        {
            // A hub is not hung below a named node; it gets the whole model as its target.
            hub->SetName(path);
            hub->SetTarget(model);
        }
        else
            AttachAudioNode<NiAudioController>(stream.GetObjectAt(i), *model);
    return true;
}

bool AttachSoundNifToEffect(const char* path, NiActorManager* actor)
{
    NiStream stream;
    if (!actor || !NiCast<NiNode>(actor->GetRoot()) || !LoadSoundModel(path, stream))
        return false;
    for (size_t i = 0; i < stream.GetObjectCount(); i++)
        if (auto* const controller = AttachAudioNode<NiKFMAudioController>(stream.GetObjectAt(i), *actor->GetRoot()))
            controller->SetActorManager(actor);
    return true;
}

void WalkSceneNodes(NiAVObject* root, NiActorManager* actor)
{
    NiForEach(root,
        [&](NiAVObject& object)
        {
            // Ends the call for this object alone; the walk goes on.
            if (!NiCast<NiRandAudioNode>(&object))
                return;
            if (auto* const controller = object.GetController<NiKFMAudioController>())
                controller->SetActorManager(actor);
        });
}
