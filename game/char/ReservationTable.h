#pragma once

#include <array>
#include <cstdint>

class cltItem;

// Items whose place in a container is promised until the server answers.
class ReservationTable
{
public:
    static constexpr int32_t kEntries = 80;

    void Clear() { entries = {}; }
    int32_t Add(uint8_t a, uint8_t b, int16_t kind, int16_t count, int16_t extra); // its index, 80 when full
    bool CanReserve(uint8_t a, uint8_t b, const cltItem& item) const;
    int32_t Sum(uint8_t a, uint8_t b, int16_t kind) const;

private:
    struct Entry
    {
        uint8_t a = 0, b = 0;
        uint8_t state = 255; // free
        int16_t kind = 0, count = 0, extra = 0;
    };
    std::array<Entry, kEntries> entries;
};
