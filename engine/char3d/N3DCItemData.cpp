/*
 * Loads a carried thing as up to two pieces and makes the copies that characters hold. For each
 * piece, loading takes an actor with its sequences or else a plain model, then adds trails and
 * sounds to that shared original. An instance clones the pieces, starts them in the default
 * sequence and keeps its own playing speeds. It also keeps a reference to its data, which it asks
 * at each change of animation whether the sequence's file is there.
 */
#include "engine/char3d/N3DCItemData.h"

#include "core/Utf.h"
#include "engine/audio/SceneSound.h"
#include "engine/char3d/N3DCTrail.h"
#include "engine/render/ModelLoading.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "scenegraph/NiSourceTexture.h"

// One for each group of markers.
static void CreateTrails(NiAVObject* object)
{
    // Made at the first call and kept, so that all trails share one texture.
    static const NiPointer<NiSourceTexture> texture = NiSourceTexture::Create(u"NTexture\\swd_line.tga");
    auto* node = NiCast<NiNode>(object);
    // The search stops at a marker: what hangs below it belongs to its group and gets no trail of
    // its own.
    if (object && object->GetName().Contains("TRAIL"))
        N3DCTrail::Create(*object, texture);
    else if (node)
        for (size_t i = 0; i < node->GetChildCount(); i++)
            CreateTrails(node->GetAt(i));
}

bool N3DCItemData::IsSequenceToCome(const NiActorManager& actor, int32_t id, bool isWanted) const
{
    // An id that the description does not hold gives false as well, so false alone does not mean
    // that the sequence can be played.
    const NiActorDescription::Sequence* const sequence = actor.GetDescription().Find(id);
    return sequence && platform::IsFileToCome(ToUtf16(folder + sequence->file), isWanted);
}

bool N3DCItemData::LoadPiece(const std::string& path, Piece& piece) const
{
    if (platform::FileExists(ToUtf16(path + ".kfm")))
        piece.actor = LoadActorManager((path + ".kfm").c_str());
    // Without an actor, even when there was a .kfm, the plain model gets its chance below.
    if (piece.actor)
    {
        // Nobody goes without his weapon because of a movement that is still on its way.
        for (const NiActorDescription::Sequence& sequence : piece.actor->GetDescription().sequences)
            if (sequence.id == kDefaultSequence || !IsSequenceToCome(*piece.actor, sequence.id, false))
                piece.actor->LoadSequence(sequence.id);
        piece.model = piece.actor->GetRoot();
    }
    else if (platform::FileExists(ToUtf16(path + ".nif")))
        piece.model = LoadNif((path + ".nif").c_str());
    if (!piece.model)
        return false;
    CreateTrails(piece.model);
    AttachSoundNif((path + ".ac").c_str(), piece.model);
    return true;
}

LoadState N3DCItemData::Do_Load(const char* path)
{
    const std::string_view file(path);
    // Set before LoadPiece, which needs it to find the sequences' files. Without a separator npos
    // + 1 wraps to 0 and the folder is empty.
    folder = file.substr(0, file.find_last_of("\\/") + 1);
    // The second piece is optional, so its result is dropped and the first alone decides.
    LoadPiece(std::string(path) + "_Sub", pieces[1]);
    return LoadPiece(path, pieces[0]) ? kLoaded : kLoadFailed;
}

NiPointer<N3DCItemInstance> N3DCItemData::CreateInstance()
{
    return IsLoaded() ? new N3DCItemInstance(*this) : nullptr;
}

N3DCItemInstance::N3DCItemInstance(N3DCItemData& data) : data(&data)
{
    // Load holds the same lock, so the pieces cannot change while they are cloned.
    const std::lock_guard guard(data.GetLock());
    for (size_t i = 0; i < pieces.size(); i++)
    {
        pieces[i].actor = NiClone(data.pieces[i].actor.Get());
        // The cloned actor moves its own root. A separate clone of the model would stand still.
        if (pieces[i].actor)
            pieces[i].model = pieces[i].actor->GetRoot();
        else
            pieces[i].model = NiClone(data.pieces[i].model.Get());
    }
    SetTargetAnimation(N3DCItemData::kDefaultSequence, 1);
}

void N3DCItemInstance::SetTargetAnimation(int32_t wanted, float factor)
{
    for (size_t i = 0; i < pieces.size(); i++)
    {
        NiActorManager* actor = pieces[i].actor;
        if (!actor)
            continue;
        // Asked with true, unlike in LoadPiece, because this sequence is needed now. Until it is
        // there the default one stands in.
        const bool isThere = !data->IsSequenceToCome(*actor, wanted, true) && actor->GetSequence(wanted);
        const int32_t id = isThere ? wanted : N3DCItemData::kDefaultSequence;
        NiSequenceData* sequence = actor->GetSequence(id);
        if (!sequence || actor->GetTargetAnimation() == id)
            continue;
        // The first frequency seen is kept for good, so factors do not pile up: at 1.5, a factor
        // of 2 gives 3 and a later factor of 1 gives 1.5 again.
        const float rate = rates[i].try_emplace(id, sequence->GetFrequency()).first->second;
        sequence->SetFrequency(rate * factor);
        actor->SetTargetAnimation(id);
    }
}

void N3DCItemInstance::UpdateActors(float time)
{
    for (const auto& piece : pieces)
        if (piece.actor)
            piece.actor->Update(time);
}

void N3DCItemInstance::SetTrailsEmitting(bool on)
{
    for (const auto& piece : pieces)
        NiForEach(piece.model.Get(),
            [on](NiAVObject& object)
            {
                if (auto* trail = object.GetController<N3DCTrail>())
                    trail->SetEmitting(on);
            });
}
