/*
 * Reads the effect index and the effect table, then plays effects on characters and at places,
 * with their sound and camera shake. LoadEffectIndex has to run before a cltEffectManager is made,
 * because the constructor finds the number of each row by its name in the index. PlayEffect and
 * CreateEffect both go through Find, which may swap the effect for another, and Load, which
 * registers the model; OnPlayed then queues the sound and starts or schedules the shake. Action
 * does the work that depends on time: delayed shakes and letting go of models.
 */
#include "game/world/cltEffectManager.h"

#include "base/NProfiler.h"
#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "core/Utf.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/CMagicAttribute.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/common/cltNameIndexTable.h"
#include "net/records/ServerInfo.h"

#include <algorithm>
#include <cfloat>

// --- Names -----------------------------------------------------------------------------------------------------------

namespace
{
    // The key of a row is not kept here but goes into numbers, so an effect can be found by key or
    // by name, and the two are separate texts.
    struct IndexRow
    {
        int32_t effect;
        std::u16string name;
        uint32_t flags;
    };
    // LoadEffectIndex clears and fills numbers and rows together; numbers leads from key to
    // effect, rows serves the searches by name and by number.
    cltNameIndexTable numbers;
    std::vector<IndexRow> rows;

    struct EventRow
    {
        int32_t event;
        const char16_t* key;
    };
    // The included list expands to one row per EFFECT_EVENT; the empty u"" in front makes the
    // stringized key a char16_t literal.
    constexpr EventRow kEvents[] = {
#define EFFECT_EVENT(number, key) { number, u"" #key },
#include "game/world/EffectEvents.inc"
#undef EFFECT_EVENT
    };

    struct Word
    {
        std::u16string_view name;
        int32_t value;
    };
    // The values are bits, so the four place columns of a row can be joined with or. ALIGN_CENTER
    // is 34 = 2 | 32, centred both ways.
    constexpr Word kPlaces[] = { { u"ALIGN_LEFT", 1 }, { u"ALIGN_HCENTER", 2 }, { u"ALIGN_RIGHT", 4 },
        { u"ALIGN_TOP", 16 }, { u"ALIGN_VCENTER", 32 }, { u"ALIGN_BOTTOM", 64 }, { u"ALIGN_CENTER", 34 },
        { u"ALWAYS_FACE_CAMERA", 256 }, { u"PLAY_ONCE", 512 }, { u"USE_PARENT_SCALE", 1024 },
        { u"KEEP_ORIGINAL_SCALE", 2048 }, { u"INDEPENDENT_ROTATE", 4096 }, { u"CAN_BE_DUPLICATED", 8192 },
        { u"IGNORE_PARENT_ZOFFSET", 16384 }, { u"DECAL", 32768 } };
    constexpr Word kQuakes[] = { { u"QUAKE1", 0 }, { u"QUAKE2", 1 }, { u"QUAKE3", 2 } };

    // The caller picks what an unknown word means: 0 adds no flag, -1 stands for no quake.
    template <size_t N>
    int32_t FindWord(const Word (&words)[N], std::u16string_view name, int32_t unknown)
    {
        const auto found = std::ranges::find_if(words, [&](const Word& word) { return EqualNoCase(word.name, name); });
        return found == std::end(words) ? unknown : found->value;
    }

    bool IsNone(std::u16string_view name) { return name.empty() || EqualNoCase(name, u"NULL"); }
    // The pointer leads into rows, so it and the name taken from it hold only until
    // LoadEffectIndex runs again.
    const IndexRow* FindRow(int32_t effect)
    {
        const auto found = std::ranges::find(rows, effect, &IndexRow::effect);
        return effect <= 0 || found == rows.end() ? nullptr : &*found;
    }
}

void LoadEffectIndex()
{
    std::u16string_view key, name;
    int32_t effect, flags;
    numbers.Clear();
    rows.clear();
    ReadSection(
        Format(u"LANG\\%s\\Effect\\EffectIndex.ndt", GetLanguageFolder()), nullptr, u"EFFECT_INDEX",
        [&]
        {
            numbers.SetValue(key, effect);
            rows.push_back({ effect, std::u16string(name), uint32_t(flags) });
        },
        key, name, effect, flags);
}

int32_t GetEffectIndex(const char16_t* key) { return !key || IsNone(key) ? -1 : numbers.FindIndex(key); }

// When several rows have the same name, the first in the table wins.
int32_t FindEffectIndexByScan(const char16_t* name)
{
    const auto found = std::ranges::find_if(rows,
        [&](const IndexRow& row) { return name && !IsNone(name) && EqualNoCase(row.name, std::u16string_view(name)); });
    return found == rows.end() ? -1 : found->effect;
}

// Tests the flags of the index, not those the effect table gives an Entry. One common bit is
// enough, and numbers from 1000 up fail even if the index has them.
bool TestEffectFlags(int32_t effect, uint32_t mask)
{
    const IndexRow* const row = FindRow(effect);
    return row && effect < cltEffectManager::kEffects && row->flags & mask;
}

const char16_t* GetEffectName(int32_t effect)
{
    const IndexRow* const row = FindRow(effect);
    return row ? row->name.c_str() : nullptr;
}

int32_t FindEffectEventId(const char16_t* name)
{
    // Most events have no key of ours: an edition's tables can give their number.
    constexpr int32_t kLast = 4786;
    // A text that starts with 1 to 9 is taken as the number itself and not looked up in kEvents:
    // 4786 passes, 4787 gives -1. Other texts must match a key exactly, letter case included.
    if (name && *name >= u'1' && *name <= u'9')
    {
        const int64_t number = ParseInteger(name);
        return number <= kLast ? int32_t(number) : -1;
    }
    const auto found = std::ranges::find_if(
        kEvents, [&](const EventRow& row) { return name && std::u16string_view(row.key) == name; });
    return found == std::end(kEvents) ? -1 : found->event;
}

const char16_t* GetEffectEventName(int32_t event)
{
    const auto found = std::ranges::find(kEvents, event, &EventRow::event);
    return found == std::end(kEvents) ? nullptr : found->key;
}

// --- Effects ---------------------------------------------------------------------------------------------------------

cltEffectManager::cltEffectManager()
{
    // The table holds whole numbers: an offset of 25 becomes 2.5, and a quake duration of 1500
    // milliseconds becomes 1.5 seconds.
    constexpr float kFileUnits = 10, kThousand = 1000;
    std::u16string_view name, places[4], sound, quake, language;
    char node[32], model[128];
    int32_t offset[3], delay, duration;
    ReadTable(
        Format(u"LANG\\%s\\Effect\\Effect.ndt", GetLanguageFolder()), nullptr,
        [&]
        {
            const int32_t effect = FindEffectIndexByScan(std::u16string(name).c_str());
            // Rows whose name the index does not know come back as -1 and are skipped, as are
            // numbers that have no place in entries.
            if (effect < 1 || effect >= kEffects)
                return;
            Entry& entry = entries[size_t(effect)];
            // Starts from the defaults, so when a name occurs twice the later row replaces the
            // earlier one whole instead of adding its flags to it.
            entry = {};
            for (const std::u16string_view place : places)
                entry.flags |= uint32_t(FindWord(kPlaces, place, 0));
            if (!EqualNoCase(std::string_view(node), "NULL"))
                entry.node = node;
            entry.sound = FindEffectEventId(std::u16string(sound).c_str());
            entry.offset = { float(offset[0]) / kFileUnits, float(offset[1]) / kFileUnits,
                float(offset[2]) / kFileUnits };
            entry.quake = FindWord(kQuakes, quake, -1);
            entry.quakeDelay = uint32_t(std::max(delay, 0));
            entry.quakeSeconds = duration > 0 ? float(duration) / kThousand : float(duration);
            const std::string_view file = model;
            // OFF takes the path as it is. ON cuts its first three characters and puts the rest
            // under the language's folder, so abcdef ends in /def. Any other word leaves the model
            // empty, and Load then refuses the effect.
            if (language == u"OFF")
                entry.model = file;
            else if (language == u"ON" && file.size() > 3)
                entry.model = Format("LANG/%s/%s", ToUtf8(GetLanguageFolder()), file.substr(3));
        },
        name, places, node, sound, offset, quake, delay, duration, model, language);
}

// Not every server shows blood.
cltEffectManager::Entry* cltEffectManager::Find(int32_t& effect)
{
    // effect is passed by reference and rewritten, so that the caller goes on with the number that
    // belongs to the returned entry.
    static constexpr const char16_t* kBloodless[][2] = { { u"EFT_HITREDBLOOD", u"EFT_HITNORMAL" },
        { u"EFT_HITREDBLOOD_CRI", u"EFT_HITCRITICAL" } };
    const bool isBloody = pclClient->HasServerAttribute(kServerBloodEffects);
    // GetEffectIndex gives -1 for a key it does not know; the test for effect > 0 keeps an effect
    // of -1 from matching that.
    for (const auto& [blood, plain] : kBloodless)
        if (!isBloody && effect > 0 && effect == GetEffectIndex(blood))
            effect = GetEffectIndex(plain);
    return effect >= 1 && effect < kEffects ? &entries[size_t(effect)] : nullptr;
}

// Registers the model with the current world once. After a failure loaded stays false, so the next
// play tries again.
bool cltEffectManager::Load(int32_t effect, Entry& entry)
{
    constexpr float kSmallest = 0.025f;
    NWorldManager* const world = GetCurrentWorldManager();
    if (entry.loaded)
        return true;
    if (!world || entry.model.empty() || (!entry.flags && entry.node.empty()) ||
        !world->GetChars().RegisterCharEffect(effect, entry.model.c_str(), entry.offset, entry.flags))
        return false;
    world->GetChars().SetCharEffectParams(effect, kSmallest, FLT_MAX);
    return entry.loaded = true;
}

// Goes through Find as well, so where blood is not shown, replacing a blood effect changes the
// entry of its plain one. The old model is unregistered and loaded cleared, since Load would
// otherwise return early and never register the new file.
void cltEffectManager::ReplaceModel(int32_t effect, std::string file)
{
    Entry* const entry = Find(effect);
    if (!entry)
        return;
    if (NWorldManager* const world = GetCurrentWorldManager(); world && entry->loaded)
        world->GetChars().UnregisterCharEffect(effect);
    entry->loaded = false;
    entry->model = std::move(file);
}

void cltEffectManager::OnPlayed(Entry& entry, uint32_t world)
{
    // Has to be set before StartQuake, which takes the world from the entry.
    entry.lastWorld = world;
    if (entry.sound != -1)
        pclLogic->QueueEffectSound(int16_t(entry.sound));
    if (entry.quake >= 0 && entry.quakeSeconds > 0)
    {
        // With a delay of 300 the shake waits for Action; with 0 it starts here at once.
        entry.quakeDue = entry.quakeDelay > 0;
        if (!entry.quakeDue)
            StartQuake(entry);
    }
    // Both the delay of the shake and the time until the model is let go count from here, so
    // playing again before the shake is due starts its wait anew.
    entry.lastPlay = pclLogic->GetClock();
}

// A delayed shake may come when its world has no manager any more; it is then dropped.
void cltEffectManager::StartQuake(const Entry& entry)
{
    if (NWorldManager* const world = GetWorldManager(entry.lastWorld))
        world->GetCamera().StartShake(entry.quake, entry.quakeSeconds);
}

bool cltEffectManager::PlayEffect(Char3DKey character, int32_t effect, bool on)
{
    NCharManager* const figures = FiguresOf(character);
    Entry* const entry = figures ? Find(effect) : nullptr;
    if (!entry || (on && !Load(effect, *entry)))
        return false; // to hide one it need not be loaded: a figure has a copy of its own
    // The node matters only for showing; hiding goes by the effect's number alone.
    if (on && !entry->node.empty())
        figures->ShowIndicatorAtNode(character, effect, entry->node.c_str(), true);
    else
        figures->ShowIndicator(character, effect, on);
    if (on)
        OnPlayed(*entry, character.world);
    return true;
}

// Null also when the world has no manager or Find knows no such effect. Sound and shake follow as
// for an effect on a character.
NModelBirthAndDeath* cltEffectManager::CreateEffect(uint32_t world, const NiPoint3& place, int32_t effect)
{
    NWorldManager* const there = GetWorldManager(world);
    Entry* const entry = there ? Find(effect) : nullptr;
    if (!entry || !Load(effect, *entry))
        return nullptr;
    NModelBirthAndDeath* const instance = there->GetChars().SpawnEffectAt(place, effect);
    OnPlayed(*entry, world);
    return instance;
}

// The caller does not say which world holds the instance, so each is asked until one has removed
// it.
void cltEffectManager::RemoveEffect(NModelBirthAndDeath* instance)
{
    for (uint32_t world = 0; world < GetWorldCount(); world++)
        if (GetWorldManager(world)->GetChars().RemoveWorldModel(instance))
            return;
}

void cltEffectManager::Action()
{
    PROFILE("cltEffectManager::Action");
    constexpr uint32_t kForgotten = 300'000;
    const uint32_t now = pclLogic->GetClock();
    for (int32_t effect = 1; effect < kEffects; effect++)
    {
        Entry& entry = entries[size_t(effect)];
        // A lastPlay of 0 means never played. The difference is unsigned, so it stays right when
        // the clock wraps around.
        if (entry.loaded && entry.lastPlay && now - entry.lastPlay >= kForgotten)
        {
            GetCurrentWorldManager()->GetChars().UnregisterCharEffect(effect);
            entry.loaded = false;
        }
        // Clearing quakeDue first makes the shake happen once for each play.
        if (entry.quakeDue && now - entry.lastPlay >= entry.quakeDelay)
        {
            entry.quakeDue = false;
            StartQuake(entry);
        }
    }
}

void PlayMagicEffects(Char3DKey caster, const MagicAnimationSet* magic)
{
    constexpr int16_t onHim = 1;
    cltEffectManager& effects = pclLogic->GetEffectManager();
    // A null magic ends the loop before its first step; effects meant for another place than the
    // caster are passed over.
    for (size_t i = 0; magic && i < std::size(magic->effects); i++)
        if (magic->effects[i] > 0 && magic->places[i] == onHim)
        {
            effects.PlayEffect(caster, magic->effects[i], false);
            effects.PlayEffect(caster, magic->effects[i], true);
        }
}
