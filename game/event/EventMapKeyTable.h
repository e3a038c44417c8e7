// The fixed list of the event maps: which item leads there, and which buff stands for the stay.
#pragma once

#include <cstdint>
#include <span>

struct EventMapKey
{
    static constexpr int32_t kNoBuff = 215;

    const char16_t* key;
    int32_t buffKind;
    int32_t useKind; // of the ticket item
    const char16_t* useKey;
    int32_t nameText;
    int32_t value = 0; // set by the item's table
};

std::span<const EventMapKey> GetEventMapKeys();
bool IsEventMap(int32_t map);                                    // one is there only while an event lasts
int32_t GetBuffKindByUseKind(int32_t useKind);                   // 215 when there is none
int32_t FindUseKindByUseKey(const char16_t* useKey);             // 0 when unknown
int32_t SetValueByUseKey(const char16_t* useKey, int32_t value); // the use kind, likewise
void RegisterEventMapBuffs();                                    // once the items are loaded
