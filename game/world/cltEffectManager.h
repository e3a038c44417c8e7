// The effects of the table, 1 to 999, played on characters and places: sparks, glows, marks. A model is loaded when it
// is first wanted and let go when nobody has wanted it for five minutes.
#pragma once

#include "engine/Char3DKey.h"
#include "scenegraph/NiPoint3.h"

#include <array>
#include <cstdint>
#include <string>

class NModelBirthAndDeath;

struct MagicAnimationSet;

class cltEffectManager
{
public:
    static constexpr int32_t kEffects = 1000;

    cltEffectManager(); // reads the table; the index must be there

    void ReplaceModel(int32_t effect, std::string file); // from its next show on
    bool PlayEffect(Char3DKey character, int32_t effect, bool on);
    NModelBirthAndDeath* CreateEffect(uint32_t world, const NiPoint3& place, int32_t effect); // null: has no model
    void RemoveEffect(NModelBirthAndDeath* instance);                                         // wherever it is
    void Action();

private:
    struct Entry
    {
        uint32_t flags = 0; // NCharEffect::Flags; 0 with no node: cannot be shown
        std::string node;
        int32_t sound = -1;
        NiPoint3 offset;
        int32_t quake = -1;
        uint32_t quakeDelay = 0; // milliseconds
        float quakeSeconds = 0;
        std::string model;
        bool loaded = false, quakeDue = false;
        uint32_t lastPlay = 0, lastWorld = 0;
    };

    Entry* Find(int32_t& effect); // the one that stands for it; null: none
    bool Load(int32_t effect, Entry& entry);
    void OnPlayed(Entry& entry, uint32_t world);
    static void StartQuake(const Entry& entry);

    std::array<Entry, kEffects> entries;
};

// What somebody shows who casts a magic; anew when it still plays.
void PlayMagicEffects(Char3DKey caster, const MagicAnimationSet* magic);

void LoadEffectIndex();
int32_t GetEffectIndex(const char16_t* key);         // -1 unknown
int32_t FindEffectIndexByScan(const char16_t* name); // by name, in any letter case; -1
bool TestEffectFlags(int32_t effect, uint32_t mask);
const char16_t* GetEffectName(int32_t effect);   // null when there is none
int32_t FindEffectEventId(const char16_t* name); // -1
const char16_t* GetEffectEventName(int32_t event);
