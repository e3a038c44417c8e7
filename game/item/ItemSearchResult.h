// What a search over a squad's items answers, and where the next search goes on.
#pragma once

#include <cstdint>

struct ItemSearchResult
{
    enum State : uint8_t
    {
        Found = 1,
        None = 255,
    };
    bool IsFound() const { return state == Found; }
    bool operator==(const ItemSearchResult&) const = default;

    int64_t solId = 0;
    int32_t place = 0;
    int32_t position = 0;
    uint8_t state = None;
};
