// The notices of groups that look for members.
#pragma once

#include "core/Lifetime.h"
#include "net/TextField.h"

#include <array>
#include <cstddef>
#include <cstdint>

// A default entry is invalid, as its id is 0, so unused places need no mark of their own.
struct PartyNoticeEntry // as it arrives
{
    bool IsValid() const { return id > 0 && value16 != 0 && value32 >= 0; }

    int16_t id = 0;
    TextField<24> texts[3];
    int16_t value16 = 0;
    uint8_t value8 = 0, kind = 255;
    int32_t value32 = 0;
    TextField<64> title;
};
// The size includes two bytes of padding, which bring value32 to a multiple of four after the two
// single bytes.
static_assert(sizeof(PartyNoticeEntry) == 284);

class PartyNoticeList
{
public:
    static constexpr size_t kEntries = 60;

    void Reset();
    bool Set(int32_t place, const PartyNoticeEntry& entry);
    const PartyNoticeEntry* Get(int32_t place) const // null when nobody looks there
    {
        return uint32_t(place) < kEntries && entries[size_t(place)].IsValid() ? &entries[size_t(place)] : nullptr;
    }
    void Recount();
    bool Contains(int32_t id) const;
    int32_t GetCount() const { return count; }

private:
    std::array<PartyNoticeEntry, kEntries> entries;
    // As of the last Recount; Get does not depend on it and checks the entry itself.
    int32_t count = 0;
    Lives ofHero{ LivesFor::Hero, *this };
};
