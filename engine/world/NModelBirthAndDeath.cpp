/*
 * Runs an effect model from its start until it leaves the scene. Each update moves either the
 * actor or the clock of a plain model; the end of a sequence or a count of cycles leads to death,
 * and once the model is dying the updates stop its emitters and wait until no particle lives. It
 * then passes to a collector, shared under a lock, that keeps it alive until UpdateModelCollector
 * runs. A plain model does not age before Start is called.
 */
#include "engine/world/NModelBirthAndDeath.h"

#include "scenegraph/NiForEachController.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiPSParticleSystem.h"

#include <algorithm>
#include <mutex>

NModelBirthAndDeath::NModelBirthAndDeath(NiActorManager* actor) : actor(actor), model(actor->GetRoot())
{
    static constexpr std::string_view kRoles[kRoleCount] = { "birth", "stand", "death" };
    AttachChild(model);
    actor->SetCallbackObject(this);
    actor->LoadAllSequences(); // once for all copies
    // The names stand in the order of the enum Role. A role without a sequence keeps kNoSequence,
    // and Play answers false for it.
    for (int32_t role = 0; role < kRoleCount; role++)
    {
        sequences[role] = actor->FindSequence(kRoles[role]);
        if (sequences[role] != NiActorManager::kNoSequence)
            actor->RegisterCallback(NiActorManager::Event::EndOfSequence, sequences[role]);
    }
}

NModelBirthAndDeath::NModelBirthAndDeath(NiAVObject* model) : model(model)
{
    AttachChild(model);
    NiForEachController(
        model, [&](const NiTimeController& controller) { length = std::max(length, controller.GetEndKeyTime()); });
}

// The copy needs its own model and actor and must hear of the ends of its own sequences, so the
// callbacks are set up anew. The sequence numbers hold for the copy too and are not searched
// again.
void NModelBirthAndDeath::CloneParts(NiCloningProcess& cloning)
{
    NiNode::CloneParts(cloning);
    model = cloning.Clone(model);
    actor = cloning.Clone(actor);
    dying = false;
    if (!actor)
        return;
    actor->SetCallbackObject(this);
    for (const int32_t sequence : sequences)
        if (sequence != NiActorManager::kNoSequence)
            actor->RegisterCallback(NiActorManager::Event::EndOfSequence, sequence);
}

bool NModelBirthAndDeath::Play(Role role)
{
    return sequences[role] != NiActorManager::kNoSequence && actor->SetTargetAnimation(sequences[role]);
}

static void SetEmitting(NiAVObject& model, bool on)
{
    NiForEach(&model,
        [on](NiAVObject& object)
        {
            if (auto* particles = NiCast<NiPSParticleSystem>(&object))
                particles->SetEmitting(on);
        });
}

bool NModelBirthAndDeath::Start(int32_t newCycles)
{
    cycles = newCycles;
    isStill = false;
    SetEmitting(*this, true);
    // An actor without a birth begins by standing, and one that cannot stand either begins with
    // its death.
    if (actor)
        return Play(kBirth) || Play(kStand) || Play(kDeath);
    started = true;
    // Left unset so that the next update, which knows the time, fills it in.
    startTime = NiTimeController::kUnsetTime;
    NiForEachController(model, [](NiTimeController& controller) { controller.Start(); });
    return true;
}

bool NModelBirthAndDeath::Die(bool deferred)
{
    deferredDeath = deferred;
    // A deferred death is left to a later update, unless the model stands still, when no further
    // end of a round would bring it. A death sequence that plays sets dying at its end; without
    // one, dying is set at once.
    if ((deferred && !isStill) || (actor && Play(kDeath)))
        return true;
    started = false;
    dying = true;
    return !actor;
}

void NModelBirthAndDeath::EndOfSequence(NiActorManager*, int32_t sequence, float, float)
{
    if (dying)
        return;
    // A birth that ends after death has been asked for must not bring back the standing.
    if (sequence == sequences[kBirth] && actor->GetTargetAnimation() != sequences[kDeath])
        dying = !Play(kStand);
    else if (sequence == sequences[kStand])
    {
        isStill = actor->GetSequence(sequence)->GetCycle() == NiSequenceData::Cycle::Clamp;
        // With 3 cycles the count falls to 2, 1 and 0, and the third end brings death. A clamped
        // sequence has no further rounds, so its first end uses up whatever count is left. With 0
        // cycles it stands until Die is called.
        if (deferredDeath || (cycles > 0 && (--cycles == 0 || isStill)))
            Die(false);
    }
    else if (sequence == sequences[kDeath])
        dying = true;
}

void NModelBirthAndDeath::AdvancePlain(float time)
{
    if (lastTime == NiTimeController::kUnsetTime)
        lastTime = elapsed = time;
    // Adding up steps makes a change of speed count only from now on. With a length of 2 and 3
    // cycles death is due after 6 seconds, or after 3 at speed 2.
    elapsed += (time - lastTime) * (started ? speed : 1);
    lastTime = time;
    if (!started)
        return;
    if (startTime == NiTimeController::kUnsetTime)
        startTime = elapsed;
    constexpr float stillSeconds = 1; // of a model that does not move
    const float cycle = length > 0 ? length : stillSeconds;
    if (deferredDeath || (cycles > 0 && elapsed - startTime >= cycle * float(cycles)))
        Die(false);
}

void NModelBirthAndDeath::LeaveWhenFaded()
{
    SetEmitting(*this, false); // sources that run in a loop would keep it for ever
    bool alive = false;
    NiForEach(this,
        [&](NiAVObject& object)
        {
            if (const auto* particles = NiCast<NiPSParticleSystem>(&object))
                alive |= particles->GetLiveCount() > 0;
        });
    if (alive)
        return;
    dying = false;
    // The collector takes its reference before the parent gives up its own, which may be the last;
    // otherwise the object could be destroyed while this method runs.
    ReleaseModelToCollector(this);
    if (GetParent())
        GetParent()->DetachChild(this);
}

void NModelBirthAndDeath::UpdateDownward(NiMeshUpdateProcess& process)
{
    if (actor)
        actor->Update(process.GetTime());
    else
        AdvancePlain(process.GetTime());
    NiNode::UpdateDownward(process);
    // Checked after the nodes' update, so that the particles are counted as this update left them.
    if (dying)
        LeaveWhenFaded();
}

NiPointer<NModelBirthAndDeath> CreateKfmModel(NiActorManager* actor)
{
    return actor ? new NModelBirthAndDeath(actor) : nullptr;
}

NiPointer<NModelBirthAndDeath> CreateNifModel(NiAVObject* model)
{
    return model ? new NModelBirthAndDeath(model) : nullptr;
}

static std::mutex collectorLock;
static std::vector<NiPointer<NiObject>> collected;

void ReleaseModelToCollector(NiObject* model)
{
    const std::lock_guard guard(collectorLock);
    collected.push_back(model);
}

void UpdateModelCollector()
{
    // Declared before the guard and so destroyed after it, when the lock is open again. A model
    // that calls ReleaseModelToCollector as it goes would otherwise wait for a lock that its own
    // thread holds.
    std::vector<NiPointer<NiObject>> leaving; // models may release others
    const std::lock_guard guard(collectorLock);
    leaving.swap(collected);
}
