// The symbols on a slot machine's reels.
#pragma once

#include <cstdint>
#include <vector>

// The default, 0, 5, 0, is also what GetReelSymbol gives for a position outside the list.
struct ReelSymbol
{
    int32_t first = 0, second = 5, third = 0;
    bool operator==(const ReelSymbol&) const = default;
};

class ReelTable
{
public:
    void ResetReelTable() { symbols.clear(); }
    // Needs count readable entries at source, which must not point into this table's own list.
    void SetReelSymbols(int32_t count, const ReelSymbol* source) { symbols.assign(source, source + count); }
    int32_t GetCount() const { return int32_t(symbols.size()); }
    void ShuffleReelSymbols();
    ReelSymbol GetReelSymbol(int32_t position) const;
    void PlaceReelSymbol(int32_t position, int32_t first, int32_t third); // any position: it goes round

private:
    // The index is the position that GetReelSymbol and PlaceReelSymbol use.
    std::vector<ReelSymbol> symbols;
};
