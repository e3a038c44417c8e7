/*
 * Plays an actor's sequences on its model and blends from one to the next. SetTargetAnimation only
 * notes the wish; the next Update makes a Player for it through Begin, which ties curves to
 * objects. From then on Advance moves the time and reports text keys and ends, and Pose writes the
 * values. During a blend the older player is posed in full first and the newer one laid over it by
 * its share. Listeners are called in the midst of this and may reset the actor, so Reset parks the
 * players in a list that a later Update clears.
 */
#include "scenegraph/NiActorManager.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/CodePage.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiNode.h"

#include <algorithm>
#include <cmath>

// A sequence under way: its curves, tied to the objects of this actor.
struct NiActorManager::Player
{
    struct Binding
    {
        const NiEvaluator* evaluator;
        NiPointer<NiObjectNET> object;
        NiPointer<NiInterpController> controller; // null: the transform of a scene object
        // Nothing hangs below it, so Pose can leave its transform out at a raised lodLevel.
        bool isLeaf;
        NiSampleCache cache;
    };

    // Undoes what Begin did to the model: its own controllers work again, and those made for this
    // sequence let go of their objects.
    ~Player()
    {
        for (const auto& controller : resting)
            controller->Rest(false);
        for (const Binding& binding : bindings)
            if (binding.controller)
                binding.controller->LetGo(*binding.object);
    }

    int32_t id;
    NiPointer<NiSequenceData> sequence;
    std::vector<Binding> bindings;
    std::vector<NiPointer<NiTimeController>> resting; // the model's own ones, for the same values
    double place = 0;                                 // since its begin, in the sequence's own seconds, over all rounds
    float keyTime = 0;
    float lastTime = 0;
    // Only a clamping sequence gets here; Advance then tells no more of it.
    bool ended = false;
};

// Keeps the slash, so a file name can be appended directly: "actors\wolf.kfm" gives "actors\", and
// a bare name gives nothing.
static std::u16string FolderOf(std::u16string_view path)
{
    const size_t slash = path.find_last_of(u"\\/");
    return slash == std::u16string_view::npos ? std::u16string() : std::u16string(path.substr(0, slash + 1));
}

NiPointer<NiActorManager> NiActorManager::Create(std::u16string_view kfmPath, const NiStream& hooks)
{
    const NiPointer<NiActorDescription> description = new NiActorDescription;
    if (!description->Load(kfmPath))
        return nullptr;
    const std::u16string folder = FolderOf(kfmPath);
    NiStream stream;
    stream.onDataStream = hooks.onDataStream;
    if (!stream.Load(folder + ToUtf16(description->modelFile)))
        return nullptr;
    NiAVObject* root = stream.GetFirst<NiAVObject>();
    if (!root)
        return nullptr;
    const NiPointer<NiActorManager> manager = new NiActorManager(description, root, folder);
    return manager;
}

NiActorManager::NiActorManager(NiActorDescription* description, NiAVObject* root, std::u16string_view folder)
    : description(description), root(root), folder(folder)
{
}

NiActorManager::~NiActorManager() { Reset(); }

// Slot 0 is the current player and slot 1 the one it blends from; an empty slot is reset.
void NiActorManager::SetClock()
{
    const Player* const players[] = { current.get(), previous.get() };
    for (size_t i = 0; i < std::size(players); i++)
        clock->running[i] =
            players[i] ? NiActorClock::Running{ true, players[i]->id, players[i]->keyTime } : NiActorClock::Running();
}

// --- Cloning: the clone has its own model, and plays nothing yet ---

NiActorManager::NiActorManager(const NiActorManager& other)
    : NiObject(other), description(other.description), root(other.root), folder(other.folder),
      sequences(other.sequences), lodLevel(other.lodLevel)
{
}

// Registrations, target and players stay behind. The model and the sequences are still the
// original's until CloneParts replaces them.
NiObject* NiActorManager::CreateCopy() const { return new NiActorManager(*this); }

void NiActorManager::CloneParts(NiCloningProcess& cloning)
{
    root = cloning.Clone(root);
    for (auto& [id, sequence] : sequences)
        sequence = cloning.Clone(sequence); // it has its own speed
}

// --- Sequences ---

NiSequenceData* NiActorManager::GetSequence(int32_t id)
{
    // A failed load stays in the list as a null entry, so that the file is not tried at every
    // call. Once missing ones may have arrived, those entries go and the load is tried again.
    if (missedSequence.MayHaveCome())
    {
        std::erase_if(sequences, [](const auto& entry) { return !entry.second; });
        missedSequence.Set(false);
    }
    for (const auto& [known, sequence] : sequences)
        if (known == id)
            return sequence;
    const NiActorDescription::Sequence* entry = description->Find(id);
    if (!entry)
        return nullptr;

    NiStream stream;
    NiSequenceData* found = nullptr;
    if (stream.Load(folder + ToUtf16(entry->file)))
    {
        // By name, else by number, else the first.
        std::vector<NiSequenceData*> list;
        for (size_t i = 0; i < stream.GetObjectCount(); i++)
            if (auto* sequence = NiCast<NiSequenceData>(stream.GetObjectAt(i)))
                list.push_back(sequence);
        // There is no break, so of several with this name the last wins.
        for (NiSequenceData* sequence : list)
            if (sequence->GetName() == entry->name)
                found = sequence;
        // With 3 in the list, index 2 takes the last; 0, -1 or 3 take the first.
        if (!found && !list.empty())
            found = list[entry->index > 0 && size_t(entry->index) < list.size() ? size_t(entry->index) : 0];
    }
    sequences.emplace_back(id, found);
    if (!found)
        missedSequence.Set(true);
    return found;
}

bool NiActorManager::LoadAllSequences()
{
    bool all = true;
    // The load stands before the &&, so one failure does not keep the rest from loading.
    for (const auto& sequence : description->sequences)
        all = LoadSequence(sequence.id) && all;
    return all;
}

// The description comes first; the loaded list then also finds sequences that were added by hand,
// under their own names.
int32_t NiActorManager::FindSequence(std::string_view name) const
{
    const std::string stored = platform::StoredText(name); // as the files were read
    if (const NiActorDescription::Sequence* described = description->Find(stored))
        return described->id;
    for (const auto& [id, sequence] : sequences)
        if (sequence && sequence->GetName().EqualsNoCase(stored))
            return id;
    return kNoSequence;
}

void NiActorManager::AddSequence(int32_t id, NiSequenceData* sequence)
{
    // A player that runs the old sequence holds its own reference and plays on, as Update starts
    // anew only when the id changes.
    std::erase_if(sequences, [&](const auto& entry) { return entry.first == id; });
    sequences.emplace_back(id, sequence);
}

float NiActorManager::GetSequenceLength(int32_t id)
{
    const NiSequenceData* sequence = GetSequence(id);
    return sequence ? sequence->GetDuration() : 0;
}

// --- Playing ---

bool NiActorManager::SetTargetAnimation(int32_t id)
{
    // Loads the file now if need be. Begin uses the sequence without a check, so an id that has
    // none must not become the target; the earlier target stays.
    if (id != kNoSequence && !GetSequence(id))
        return false;
    target = id;
    return true;
}

void NiActorManager::Reset()
{
    // The players are moved, not destroyed, because a listener may call this while Advance still
    // works on one of them.
    retired.push_back(std::move(current));
    retired.push_back(std::move(previous));
    target = playing = kNoSequence;
    lastTime = NiTimeController::kUnsetTime;
    SetClock();
}

// Gives null for a type that cannot be made or is no interpolating controller; Begin then leaves
// the curve out.
static NiPointer<NiInterpController> MakeController(const NiEvaluator& evaluator)
{
    const NiPointer<NiInterpController> made =
        NiCast<NiInterpController>(NiMakeObject(evaluator.controllerType.View()));
    if (made)
        made->SetId(evaluator.controllerId);
    return made;
}

static NiObjectNET* FindProperty(const NiAVObject& object, const NiFixedString& type)
{
    for (const auto& property : object.GetProperties())
        if (type == property->GetType().name)
            return property;
    return nullptr;
}

std::unique_ptr<NiActorManager::Player> NiActorManager::Begin(int32_t id, float time)
{
    auto player = std::make_unique<Player>();
    player->id = id;
    player->sequence = GetSequence(id);
    // The first Advance thus makes a step of 0, and playing starts at the sequence's beginning.
    player->lastTime = time;
    int missing = 0;
    for (const auto& evaluator : player->sequence->evaluators)
    {
        NiAVObject* object = root->GetObjectByName(evaluator->node);
        if (!object)
        {
            missing++;
            continue;
        }
        const NiNode* node = NiCast<NiNode>(object);
        Player::Binding binding = { evaluator, object, nullptr, !node || node->GetChildCount() == 0, {} };
        // Other curves than transforms need a controller, which works on the object itself or on
        // its property of the named type. Where one of them is lacking or they do not fit, the
        // curve is dropped without counting as missing.
        if (!(evaluator->controllerType == NiTransformController::kType.name))
        {
            if (!evaluator->propertyType.IsEmpty())
                binding.object = FindProperty(*object, evaluator->propertyType);
            binding.controller = MakeController(*evaluator);
            if (!binding.object || !binding.controller || !binding.controller->IsTargetKind(*binding.object))
                continue;
            binding.controller->TakeOver(*binding.object, evaluator->interpolatorId);
        }
        // The model's own controllers for the same values must rest, or both would write them. For
        // a transform the type alone decides.
        for (NiTimeController* own = binding.object->GetControllers(); own; own = own->GetNext())
            if (evaluator->controllerType == own->GetType().name &&
                (!binding.controller || binding.controller->DrivesSameAs(static_cast<const NiInterpController&>(*own))))
            {
                own->Rest(true);
                player->resting.push_back(own);
            }
        player->bindings.push_back(std::move(binding));
    }
    if (missing)
        LogLine(LogLevel::Debug,
            Format("%s: sequence %d moves %d objects that the model lacks", description->modelFile, id, missing));
    return player;
}

// Moves on, and tells what is passed on the way.
void NiActorManager::Advance(Player& player, float time, bool silent)
{
    const NiSequenceData& sequence = *player.sequence;
    constexpr double stillSeconds = 1; // a pose ends, too
    const bool moves = sequence.GetDuration() > 0;
    const double duration = moves ? sequence.GetDuration() : stillSeconds, before = player.place;
    // Time that runs backwards and a negative frequency both count as 0, so the place never goes
    // back.
    const double step = std::max(time - player.lastTime, 0.0f) * std::max(sequence.GetFrequency(), 0.0f);
    player.lastTime = time;
    player.place += step;
    const bool clamps = sequence.GetCycle() == NiSequenceData::Cycle::Clamp;
    if (clamps)
        player.place = std::min(player.place, duration);
    // With a duration of 2, place 3.5 is round 1 and 1.5 along. A loop shows 1.5; Reverse runs odd
    // rounds backwards and shows 0.5.
    const double rounds = std::floor(player.place / duration), along = player.place - rounds * duration;
    // At its end a clamped sequence has place equal to duration, where along is already 0 again
    // and would show the first pose.
    player.keyTime = float(clamps ? player.place : along);
    if (sequence.GetCycle() == NiSequenceData::Cycle::Reverse && std::fmod(rounds, 2) == 1)
        player.keyTime = float(duration - along);
    if (!moves)
        player.keyTime = 0;
    if (silent || player.ended)
        return;

    // A long step can pass several ends; more than a few at once say nothing new.
    const int32_t id = player.id;
    const NiPointer<NiTextKeyExtraData> marks = sequence.textKeys;
    // With a duration of 1, a step from 0.5 to 10.2 starts at round 7 and tells of the ends at 8,
    // 9 and 10 only.
    const double firstRound = std::max(std::floor(before / duration), rounds - 3);
    for (double round = firstRound; round <= rounds; round++)
    {
        if (marks)
            for (const auto& mark : marks->keys)
            {
                // Marks are placed on the line of all rounds and told when they lie after the old
                // place and up to the new one, so steps that meet do not tell one twice.
                const double place = round * duration + mark.time;
                // The very first moment counts, too.
                if (mark.time <= duration && (place > before || (place == 0 && before == 0 && step > 0)) &&
                    place <= player.place)
                    Notify(Event::TextKey, id, time, mark.time, mark.text);
            }
        const double end = (round + 1) * duration;
        if (end > before && end <= player.place)
        {
            player.ended = clamps;
            Notify(Event::EndOfSequence, id, time, float(duration));
            // The end of round 0 is also the start of round 1; going on would tell the marks at
            // time 0 again.
            if (clamps)
                return;
        }
    }
}

void NiActorManager::Pose(Player& player, float share)
{
    for (auto& binding : player.bindings)
    {
        NiSample sample;
        // A raised lodLevel saves the transforms of leaves, while curves with a controller still
        // run.
        if ((lodLevel > 0 && binding.isLeaf && !binding.controller) ||
            !binding.evaluator->Sample(player.keyTime, binding.cache, sample))
            continue;
        if (binding.controller)
        {
            // These values are not mixed: they switch to the new sequence once its share reaches
            // one half.
            if (share >= 0.5f)
                binding.controller->Apply(*binding.object, sample);
            continue;
        }
        // Without a controller the binding holds the scene object that Begin found by name, which
        // makes the cast valid.
        NiAVObject& object = static_cast<NiAVObject&>(*binding.object);
        NiTransform local = object.GetLocal();
        if (share < 1)
        {
            // What stands now is the older sequence's pose.
            NiPose pose = { local.translation, NiQuaternion::FromMatrix(local.rotation), local.scale, true, true,
                true };
            pose.BlendWith(sample.pose, share);
            pose.ApplyTo(local);
        }
        else
            sample.pose.ApplyTo(local);
        object.SetLocal(local);
    }
}

void NiActorManager::Update(float time)
{
    // Time 0 on an actor that moves asks for nothing new.
    if (time == 0 && lastTime > 0)
        return;
    const NiPointer<NiActorManager> keep = this; // listeners may drop it
    retired.clear();
    // Holds for this one update: a change happens without a blend, and passed keys and ends are
    // not told. Activated and Deactivated still are.
    const bool silent = std::exchange(refresh, false);
    if (target != playing)
    {
        const int32_t old = playing;
        const bool blends = current != nullptr;
        // A change in the middle of a change goes on from the mixed pose.
        previous = previous ? nullptr : std::move(current);
        current = target == kNoSequence ? nullptr : Begin(target, time);
        playing = target;
        blendStart = time;
        // With nothing playing before there is nothing to blend from, so the new sequence has its
        // full share at once.
        blendDuration = blends && !silent ? description->GetTransitionDuration(old, target) : 0;
        if (old != kNoSequence)
            Notify(Event::Deactivated, old, time, time);
        if (playing != kNoSequence)
            Notify(Event::Activated, playing, time, time);
    }
    lastTime = time;
    if (!current)
        return SetClock();

    // For a blend of 0.25 begun at 10, time 10.1 gives 0.4.
    const float share = blendDuration > 0 ? std::clamp((time - blendStart) / blendDuration, 0.0f, 1.0f) : 1;
    if (share >= 1 && previous)
        previous.reset();
    if (previous)
    {
        // The older sequence moves on without events and is posed in full, since the newer one
        // mixes with what stands in the objects.
        Advance(*previous, time, true);
        Pose(*previous, 1);
    }
    // Kept here because a reset by a listener during Advance changes playing.
    const int32_t id = playing;
    Advance(*current, time, silent);
    if (!current)
        return; // a listener has reset the actor
    SetClock();
    // The curve eases in and out: a share of 0.4 becomes 0.16 * 2.2 = 0.352, while 0 and 1 stay as
    // they are.
    Pose(*current, share * share * (3 - 2 * share));
    if (share >= 1 && blendDuration > 0)
    {
        // Cleared before the call, so that Completed is told once for a blend; a change without
        // one does not tell it.
        blendDuration = 0;
        Notify(Event::Completed, id, time, time);
    }
}

// --- Events ---

bool NiActorManager::RegisterCallback(Event event, int32_t sequence, NiTextKeyMatch* match)
{
    // The sequence must be described or listed already, so one added by hand has to be added
    // before its callbacks.
    if (!description->Find(sequence) &&
        std::none_of(sequences.begin(), sequences.end(), [&](const auto& entry) { return entry.first == sequence; }))
        return false;
    // Takes hold of the match at once, so that one made just for this call is released if the
    // registration is known already.
    const NiPointer<NiTextKeyMatch> wanted = match;
    // Equal event, sequence and text count as the same registration, and no match equals an empty
    // text; asking twice still gives true but one call.
    for (const Registration& known : registrations)
        if (known.event == event && known.sequence == sequence &&
            (known.match ? known.match->GetText() : NiFixedString()) == (match ? match->GetText() : NiFixedString()))
            return true;
    registrations.push_back({ event, sequence, wanted });
    return true;
}

void NiActorManager::Notify(Event event, int32_t sequence, float time, float eventTime, const NiFixedString& text)
{
    const auto wanted = registrations; // a listener may register more
    for (const Registration& registration : wanted)
    {
        // The callback object is checked again for each registration, as a listener may have taken
        // it away.
        if (!callbackObject || registration.event != event || registration.sequence != sequence)
            continue;
        switch (event)
        {
            case Event::Activated: callbackObject->AnimActivated(this, sequence, time, eventTime); break;
            case Event::Deactivated: callbackObject->AnimDeactivated(this, sequence, time, eventTime); break;
            case Event::Completed: callbackObject->AnimCompleted(this, sequence, time, eventTime); break;
            case Event::EndOfSequence: callbackObject->EndOfSequence(this, sequence, time, eventTime); break;
            case Event::TextKey:
                // A registration without a match hears of all text keys of its sequence.
                if (!registration.match || registration.match->IsMatch(text))
                    callbackObject->TextKeyEvent(this, sequence, text, registration.match, time, eventTime);
                break;
        }
    }
}
