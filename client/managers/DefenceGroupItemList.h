// Items that count as one group of defence.
#pragma once

#include <cstdint>
#include <span>

class DefenceGroupItemList
{
public:
    bool Load();
    std::span<const int32_t> GetForKind(int32_t kind) const;
};
