/*
 * Shuffles, reads and replaces symbols in one list, whose length stays as SetReelSymbols made it.
 */
#include "base/ReelTable.h"

#include "core/Random.h"

#include <algorithm>

void ReelTable::ShuffleReelSymbols()
{
    // Each entry from the last down changes places with one at or before it, so no symbol is lost
    // or doubled.
    for (size_t i = symbols.size(); i > 1; i--)
        std::swap(symbols[i - 1], symbols[size_t(RandomBelow(int32_t(i)))]);
}

ReelSymbol ReelTable::GetReelSymbol(int32_t position) const
{
    return position >= 0 && size_t(position) < symbols.size() ? symbols[size_t(position)] : ReelSymbol();
}

void ReelTable::PlaceReelSymbol(int32_t position, int32_t first, int32_t third)
{
    if (symbols.empty())
        return;
    const int32_t count = int32_t(symbols.size());
    // The second remainder handles negative positions: -1 of 20 gives 19.
    ReelSymbol& place = symbols[size_t((position % count + count) % count)];
    const auto same =
        std::ranges::find_if(symbols, [&](auto& symbol) { return symbol.first == first && symbol.third == third; });
    // A symbol already present is swapped in, which keeps the set unchanged; otherwise the place
    // is overwritten but keeps its second number.
    if (same != symbols.end())
        std::swap(*same, place);
    else
        place = { first, place.second, third };
}
