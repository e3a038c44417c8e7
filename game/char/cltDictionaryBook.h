#pragma once

#include "core/WhoIds.h"

#include <array>
#include <cstdint>

class cltItemInfo;

// Which items a person has registered in the collection books.
class cltDictionaryBook
{
public:
    static constexpr int32_t kBooks = 33, kEntries = 320, kTiers = 4;
    using Entries = std::array<int32_t, kEntries>;
    using Wanted = std::array<Entries, kTiers>; // what each entry wants, plain or better; 0: nothing
    static int32_t TierOf(const cltItemInfo& info);

    bool IsRegistered(int32_t book, int32_t entry) const;
    int32_t GetCount(int32_t book, int32_t entry) const; // 1 for a registered entry of a book without counts
    void SetWord(int32_t book, uint32_t low, uint32_t high, int32_t entry, int32_t count);
    bool CanRegister(int32_t book, int32_t entry, int16_t unique, CharSlot slot, bool squadCheck) const;
    int32_t CountRegistered(int32_t book) const;

private:
    uint64_t words[kBooks][kEntries / 64] = {};
    uint16_t counts[5][kEntries] = {};
};
