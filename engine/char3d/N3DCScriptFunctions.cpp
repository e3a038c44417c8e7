// What the scripts of characters can call.
#include "engine/char3d/CharacterData.h"
#include "engine/char3d/N3DCScriptObject.h"
#include "engine/world/N3DCChar.h"

// RegisterCallback("END_OF_SEQUENCE", "attack"): from now on the sequence's event runs its script. Text keys may be
// limited to one: RegisterCallback("TEXT_KEY_EVENT", "attack", "hit").
static void RegisterCallback(N3DCChar& character, const N3DCScriptArguments& arguments)
{
    using Event = NiActorManager::Event;
    static constexpr std::pair<std::string_view, Event> kEvents[] = { { "ANIM_ACTIVATED", Event::Activated },
        { "ANIM_DEACTIVATED", Event::Deactivated }, { "TEXT_KEY_EVENT", Event::TextKey },
        { "END_OF_SEQUENCE", Event::EndOfSequence } };
    const auto *kind = arguments.Get<std::string>(0), *name = arguments.Get<std::string>(1),
               *textKey = arguments.Get<std::string>(2);
    if (!kind || !name || !character.GetActor())
        return;
    const int32_t sequence = character.GetActor()->GetActor().FindSequence(*name);
    for (const auto& [text, event] : kEvents)
        if (sequence != NiActorManager::kNoSequence && NiFixedString(*kind).EqualsNoCase(text))
            character.RegisterAnimCallback(event, sequence, textKey && !textKey->empty() ? textKey->c_str() : nullptr);
}

// AttachEffect("Flash", "Bip01 Head", "flash", 1): one that a preset preloads, on a node, under a key, for a number
// of rounds.
static void AttachEffect(N3DCChar& character, const N3DCScriptArguments& arguments)
{
    const auto *effect = arguments.Get<std::string>(0), *node = arguments.Get<std::string>(1),
               *key = arguments.Get<std::string>(2);
    const auto* cycles = arguments.Get<int32_t>(3);
    if (!effect || !node || !key || !cycles)
        return;
    // Any preset may have preloaded it; in the middle of a movement nobody waits for a file.
    if (const NiPointer<N3DCEffectData> data = GetCharacterData().FindEffect(*effect))
        character.AttachEffect(data, node->c_str(), key->c_str(), *cycles);
}

// DetachEffect("flash", true): true lets its present round end.
static void DetachEffect(N3DCChar& character, const N3DCScriptArguments& arguments)
{
    const auto* key = arguments.Get<std::string>(0);
    const auto* endsRound = arguments.Get<bool>(1);
    if (key && endsRound)
        character.DetachEffect(key->c_str(), *endsRound);
}

static const Registered<N3DCScriptFunction> registerCallback({ "RegisterCallback", RegisterCallback });
static const Registered<N3DCScriptFunction> attachEffect({ "AttachEffect", AttachEffect });
static const Registered<N3DCScriptFunction> detachEffect({ "DetachEffect", DetachEffect });
