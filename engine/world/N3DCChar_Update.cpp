// What a character does each frame, and how its movements follow each other.
#include "core/Format.h"
#include "core/Random.h"
#include "engine/char3d/NMeshUpdateProcessPool.h"
#include "engine/world/N3DCChar.h"
#include "engine/world/N3DCCharManager.h"
#include "scenegraph/NiLODNode.h"
#include "scenegraph/NiMeshUpdateProcess.h"

#include <algorithm>

static constexpr int32_t kNone = NiActorManager::kNoSequence;
static bool lodEnabled = false;
// Entry i is the farthest distance at which level i is still chosen. SelectLod searches it by
// halves, so the distances must not fall from one level to the next. With 10 and 20, a distance of
// 10 gives level 0, 15 gives level 1 and 25 gives level 2, one past the end.
static std::vector<float> lodDistances;
// A copy of the position at the time of the call; it does not follow the node, so
// SetCharLodReference has to be called again when the node moves.
static NiPoint3 lodReference;

void SetCharLodEnabled(bool on) { lodEnabled = on; }

void SetCharLodDistance(int32_t level, float distance)
{
    if (level < 0 || level > 15)
        return;
    // Levels skipped on the way get the same distance. Setting level 2 to 30 in an empty table
    // gives 30, 30, 30: up to 30 level 0 is chosen, beyond it level 3.
    lodDistances.resize(std::max(lodDistances.size(), size_t(level) + 1), distance);
    lodDistances[size_t(level)] = distance;
}

void SetCharLodReference(NiAVObject* reference)
{
    lodReference = reference ? reference->GetWorldTranslate() : NiPoint3();
}

// --- Movements -------------------------------------------------------------------------------------------------------

bool N3DCChar::PlayAnimation(int32_t sequence, float rate, float asked)
{
    const float effective = manager.GetAnimationRate() * rate;
    // A new request replaces one still waiting; it is entered again below only if its sequence is
    // yet to come.
    awaitedSequence = kNone;
    if (!actor->SetTargetAnimation(sequence, effective))
    {
        if (actor->GetData().IsSequenceToCome(sequence, false))
        {
            awaitedSequence = sequence;
            // The plain rate is kept, not the effective one, because the retry in Update comes
            // through here again and multiplies by the manager's rate then.
            awaitedRate = rate;
        }
        return false;
    }
    // The attached items get the same sequence and rate, so that they move along with the body.
    for (const auto& [node, item] : items)
        item->SetTargetAnimation(sequence, effective);
    // Marks a movement that was asked for. Until Update clears it, EndOfSequence picks no
    // follower, and FullUpdate treats the character as in sight.
    targetSequence = sequence;
    playRate = effective;
    if (asked == NiTimeController::kUnsetTime)
        return true;

    actor->GetActor().Update(asked); // it was wanted before the model was there, and began then
    return true;
}

bool N3DCChar::SetAnimation(int32_t sequence, float rate)
{
    return Request(true, [=, this](float asked) { return PlayAnimation(sequence, rate, asked); });
}

bool N3DCChar::SetAnimationByName(const char* name, float rate)
{
    // The name is copied into the closure, so it stays valid however late the closure runs; null
    // becomes an empty name.
    return Request(true,
        [=, this, name = std::string(name ? name : "")](float asked)
        {
            const int32_t sequence = actor->GetActor().FindSequence(name);
            return sequence != kNone && PlayAnimation(sequence, rate, asked);
        });
}

void N3DCChar::SetAnimationSpeed(float rate)
{
    Request(true,
        [=, this](float)
        {
            // A sequence still waiting goes first, as PlayAnimation would otherwise drop it in
            // favour of the one now playing.
            const int32_t sequence =
                awaitedSequence != kNone ? awaitedSequence : actor->GetActor().GetTargetAnimation();
            return PlayAnimation(sequence, rate, NiTimeController::kUnsetTime);
        });
}

void N3DCChar::SetAnimationTime(float seconds)
{
    Request(true,
        [=, this](float)
        {
            NiActorManager& playing = actor->GetActor();
            const int32_t id = playing.GetTargetAnimation();
            const NiSequenceData* sequence = playing.GetSequence(id);
            if (!sequence)
                return false;
            playing.Reset();
            playing.SetTargetAnimation(id);
            // Starts the sequence so far back that it has reached the wanted time now. For 3
            // seconds at frequency 2 it begins 1.5 seconds ago. The lower limit of 0.001 keeps a
            // frequency of zero from dividing.
            playing.Update(now - seconds / std::max(sequence->GetFrequency(), 0.001f));
            playing.SetRefresh(); // nothing happens on the way
            playing.Update(now);
            return true;
        });
}

void N3DCChar::OnEvent(const std::string& event)
{
    if (preset)
        preset->script.RunEvent(event, *this);
}

bool N3DCChar::RegisterAnimCallback(NiActorManager::Event event, int32_t sequence, const char* textKey)
{
    // Readiness is tested first because the actor is used right after it. Without a text key a
    // null match is passed on.
    return IsReady() &&
           actor->GetActor().RegisterCallback(event, sequence, textKey ? new NiTextKeyMatch(textKey) : nullptr);
}

void N3DCChar::AnimActivated(NiActorManager*, int32_t sequence, float, float)
{
    OnEvent(Format("OnAnimActivated:%d", sequence));
}

void N3DCChar::AnimDeactivated(NiActorManager*, int32_t sequence, float, float)
{
    OnEvent(Format("OnAnimDeactivated:%d", sequence));
}

void N3DCChar::TextKeyEvent(
    NiActorManager*, int32_t sequence, const NiFixedString& textKey, const NiTextKeyMatch*, float, float)
{
    // Scripts are addressed by this exact text: sequence 5 with the key "hit" gives
    // "OnTextKeyEvent:5:hit".
    OnEvent(Format("OnTextKeyEvent:%d:%s", sequence, textKey.View()));
}

// What follows a movement that must not follow itself, as if one drew until another one or none comes.
static int32_t PickOther(const N3DCPresetData& preset, int32_t ended)
{
    const auto choices = preset.nextSequences.find(ended);
    if (choices == preset.nextSequences.end())
        return kNone;
    // The share left once the ended sequence is taken out. If it has 0.5, and two others have 0.2
    // and 0.1, the draw runs from 0 to 0.5: 0.15 picks the first, 0.25 leaves 0.05 and picks the
    // second, and 0.45 passes both and gives none.
    float others = 1; // with none among them
    for (const auto& next : choices->second)
        others -= next.id == ended ? next.rate : 0;
    float drawn = RandomBetween(0, std::max(others, 0.f));
    for (const auto& next : choices->second)
    {
        // An entry with rate 0 must be skipped, or a draw of exactly 0 would pick it.
        if (next.id == ended || next.rate <= 0)
            continue;
        if (drawn <= next.rate)
            return next.id;
        drawn -= next.rate;
    }
    return kNone;
}

void N3DCChar::EndOfSequence(NiActorManager* playing, int32_t ended, float, float)
{
    // The preset chooses a follower only while no movement that was asked for is still pending.
    if (preset && autoSequence && targetSequence == kNone)
    {
        const NiSequenceData* sequence = playing->GetSequence(ended);
        const bool stops = sequence && sequence->GetCycle() == NiSequenceData::Cycle::Clamp;
        int32_t next = preset->PickNextSequence(ended);
        // A clamped sequence stays at its end, so drawing it again would leave the character
        // standing still. Other sequences may draw themselves, and then nothing has to be set.
        if (stops && next == ended)
            next = PickOther(*preset.Get(), ended);
        // The play rate already contains the manager's rate and is not multiplied again. The
        // target sequence stays unset, so the next end can choose automatically too.
        if (next != kNone && next != ended && actor->SetTargetAnimation(next, playRate))
            for (const auto& [node, item] : items)
                item->SetTargetAnimation(next, playRate);
    }
    // Sent after the follower is set, so whatever the script asks for comes on top of the
    // automatic choice.
    OnEvent(Format("OnEndOfSequence:%d", ended));
}

// --- A frame ---------------------------------------------------------------------------------------------------------

void N3DCChar::SelectLod()
{
    if (!lodEnabled || !distanceLod || lodDistances.empty())
        return;
    const float distance = (transformNode->GetTranslate() - lodReference).Length();
    const auto reached = std::lower_bound(lodDistances.begin(), lodDistances.end(), distance);
    const auto level = int32_t(reached - lodDistances.begin());
    if (level == lodLevel)
        return;
    lodLevel = level;
    actor->GetActor().SetLodLevel(level);
    int32_t shown = -1;
    // Takes the last model at or below the level, or else the first one above it. With models only
    // at 1 and 2, level 0 shows 1 and level 5 shows 2.
    for (int32_t i = 0; i < int32_t(lodNodes.size()); i++)
        if (lodNodes[size_t(i)] && (i <= level || shown < 0))
            shown = i;
    if (auto* chosen = NiCast<NiLODNode>(lodRoot))
        chosen->SetLevel(shown);
    else if (lodRoot)
        for (size_t i = 0; i < lodRoot->GetChildCount(); i++)
            if (lodRoot->GetAt(i) == lodNodes[size_t(shown)])
                lodRoot->SetIndex(int32_t(i));
}

void N3DCChar::Update(NiMeshUpdateProcess& process)
{
    if (!IsReady())
        return;
    // Tried again each frame until the sequence starts or is no longer to come.
    if (awaitedSequence != kNone)
        PlayAnimation(awaitedSequence, awaitedRate, NiTimeController::kUnsetTime);
    NiActorManager& playing = actor->GetActor();
    if (IsShowingModel())
    {
        playing.Update(process.GetTime());
        for (const auto& [node, item] : items)
            item->UpdateActors(process.GetTime());
    }
    // The request is over once its sequence is the current one or another target has taken its
    // place; from then on followers are chosen automatically.
    if (playing.GetTargetAnimation() != targetSequence || playing.GetCurrentAnimation() == targetSequence)
        targetSequence = kNone;
    SelectLod();
    // An effect goes when none of its models hangs in a scene any more; an entry without models
    // goes as well.
    std::erase_if(effects,
        [](const auto& entry)
        {
            const auto& models = entry.second.models;
            return std::none_of(models.begin(), models.end(), [](const auto& model) { return model->GetParent(); });
        });
}

// The rider's own node comes to lie on that of the mount.
void N3DCChar::PlaceOnMount()
{
    const NiMatrix3& seat = mountNode->GetWorldRotate();
    // The way from the riding node to the rider's root, in the rider's own axes. If the riding
    // node is 1 above the root, this is 1 down, and the root comes to lie 1 below the mount's
    // node, turned with the seat.
    const NiPoint3 offset = transformNode->GetWorldRotate().Transpose() *
                            (transformNode->GetWorldTranslate() - ridingNode->GetWorldTranslate());
    transformNode->SetTranslate(mountNode->GetWorldTranslate() + seat * offset);
    transformNode->SetRotate(seat);
}

void N3DCChar::UpdateTransforms(NiMeshUpdateProcess& process)
{
    if (mount)
        PlaceOnMount();
    transformNode->Update(process);
    const bool isBlocked = collides && !mount && collisionRoot && manager.IsBlocked(*collisionRoot, process.GetTime());
    // Blocked without having moved, or inside already: such a character is not put back, so it can
    // still walk out. A last position not yet set equals nothing, so it does not count as standing
    // still.
    isInside = isBlocked && (isInside || transformNode->GetTranslate() == lastPosition);
    touches = isBlocked && !isInside;
    if (touches && lastPosition)
    {
        transformNode->SetTranslate(*lastPosition);
        // The world transforms still belong to the blocked place and must be worked out again.
        transformNode->Update(process);
    }
}

void N3DCChar::MoveOut(const NiPoint3& way, float time)
{
    // The last position moves along, so this shift is not taken for a step: UpdateTransforms does
    // not undo it and PostUpdate does not report it as movement.
    lastPosition = transformNode->GetTranslate() + way;
    transformNode->SetTranslate(*lastPosition);
    transformNode->Update(time);
}

void N3DCChar::PostUpdate(NiMeshUpdateProcess&)
{
    moved = !(transformNode->GetTranslate() == lastPosition);
    lastPosition = transformNode->GetTranslate();
}

void N3DCChar::RunUpdate(NiMeshUpdateProcess& process)
{
    Update(process);
    for (N3DCChar* rider : riders)
        rider->RunUpdate(process);
}

void N3DCChar::RunTransforms(NiMeshUpdateProcess& process)
{
    UpdateTransforms(process);
    // Riders come after their mount because PlaceOnMount reads the world transform that the mount
    // has just been given.
    for (N3DCChar* rider : riders)
        rider->RunTransforms(process);
}

void N3DCChar::RunPostUpdate(NiMeshUpdateProcess& process)
{
    PostUpdate(process);
    for (N3DCChar* rider : riders)
    {
        rider->RunPostUpdate(process);
        if (touches)
            rider->UpdateTransforms(process); // the mount was put back
    }
}

void N3DCChar::FullUpdate(NiMeshUpdateProcess& process, std::span<const NiPlane> frustum)
{
    // Set before the commands run, since the closure in SetAnimationTime reckons from it.
    now = process.GetTime();
    const bool hasCommands = ProcessCommands(process.GetTime());
    for (N3DCChar* rider : riders)
        rider->ProcessCommands(process.GetTime());
    RunUpdate(process);

    // Who is put elsewhere is still drawn where he was, until this has run.
    const NiBound& bound = transformNode->GetWorldBound();
    const NiPoint3 wayUnseen = transformNode->GetTranslate() - transformNode->GetWorldTranslate();
    const auto isSeenAt = [&](const NiPoint3& center)
    {
        // Out of sight only when the whole sphere lies behind one plane: with radius 2, a distance
        // of -2 is out and -1.9 still in. An empty frustum hides nothing.
        return std::none_of(frustum.begin(), frustum.end(),
            [&](const NiPlane& plane) { return plane.Distance(center) <= -bound.radius; });
    };
    // A bound without radius cannot be tested and counts as seen. Out of sight, animation still
    // advances above, but transforms and collisions rest.
    const bool inSight = !frustumTest || bound.radius <= 0 || isSeenAt(bound.center + wayUnseen) ||
                         isSeenAt(bound.center) || targetSequence != kNone || hasCommands;
    if (inSight)
    {
        if (!visible && IsReady())
            actor->GetActor().SetRefresh();
        RunTransforms(process);
        RunPostUpdate(process);
    }
    visible = inSight;
}
