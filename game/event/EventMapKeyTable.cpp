/*
 * Links each event map's ticket item with the buff that stands for the stay. The rows come from
 * EventMaps.inc with value 0; SetValueByUseKey fills in the items, and RegisterEventMapBuffs then
 * makes buff kinds of the rows that have one. It must therefore run after the items are set.
 */
#include "game/event/EventMapKeyTable.h"

#include "core/Format.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltCharManager.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <string_view>

static EventMapKey keys[] = {
#define EVENT_MAP(key, buffKind, useKind, useKey, nameText) { key, buffKind, useKind, useKey, nameText },
#include "game/event/EventMaps.inc"
#undef EVENT_MAP
};

std::span<const EventMapKey> GetEventMapKeys() { return keys; }

bool IsEventMap(int32_t map)
{
    const int32_t buffKind = pclLogic->GetMapManager().GetMapBuffKind(map);
    // Maps without a buff are ruled out first, so they would not count even if a row held 215.
    return buffKind != EventMapKey::kNoBuff &&
           std::ranges::find(keys, buffKind, &EventMapKey::buffKind) != std::end(keys);
}

int32_t GetBuffKindByUseKind(int32_t useKind)
{
    for (const EventMapKey& entry : keys)
        if (entry.useKind == useKind)
            return entry.buffKind;
    return EventMapKey::kNoBuff;
}

// The key must not be null, as a string view is made of it; the first matching row wins.
static EventMapKey* FindByUseKey(std::u16string_view useKey)
{
    for (EventMapKey& entry : keys)
        if (entry.useKey == useKey)
            return &entry;
    return nullptr;
}

int32_t FindUseKindByUseKey(const char16_t* useKey)
{
    const EventMapKey* entry = FindByUseKey(useKey);
    return entry ? entry->useKind : 0;
}

int32_t SetValueByUseKey(const char16_t* useKey, int32_t value)
{
    EventMapKey* entry = FindByUseKey(useKey);
    if (!entry)
        return 0;
    entry->value = value;
    return entry->useKind;
}

void RegisterEventMapBuffs()
{
    // By reference, because the row's address gives its index below; a copy would break that.
    for (const EventMapKey& entry : keys)
        if (entry.value != 0)
        {
            // The event area is the position in the list, 2 for the third row, so inserting a row
            // shifts those behind it.
            BuffKind kind{ .itemUnique = entry.value,
                .text = entry.nameText,
                .flags = 184,
                .group = 1,
                .eventArea = int32_t(&entry - keys) };
            CopyText(kind.name, std::size(kind.name), entry.key);
            pclLogic->GetCharManager().GetBuffKinds().SetEntry(entry.buffKind, kind);
        }
}
