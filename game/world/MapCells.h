// Who stands on which cell of the current map: one store for all maps, since only one is walked on at a time.
#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

class MapCells
{
public:
    static constexpr size_t kCapacity = 15'000'000;

    // Empties the store for a map of that many cells. False when it has more than fit: those beyond share one cell.
    bool Reset(size_t count);

    uint16_t& At(size_t index) { return index < ids.size() ? ids[index] : spare; }

private:
    std::vector<uint16_t> ids;
    uint16_t spare = 0;
};

MapCells& GetMapCells();
