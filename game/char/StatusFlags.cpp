/*
 * Translates status bits to their keys and back, with one table for both directions.
 */
#include "game/char/StatusFlags.h"

#include <string_view>
#include <unordered_map>

// A key is found by its position, so the included list must run from bit 0 upwards without gaps;
// the assert below checks the count, not the order.
static constexpr std::u16string_view kNames[] = {
#define STATUS(bit, key) u"" #key,
#include "game/char/StatusBits.inc"
#undef STATUS
};
static_assert(std::size(kNames) == kStatusBits);

const char16_t* GetStatusName(int32_t bit) { return bit >= 0 && bit < kStatusBits ? kNames[bit].data() : nullptr; }

StatusFlags FindStatusFlags(const char16_t* name)
{
    static const auto bits = []
    {
        std::unordered_map<std::u16string_view, int32_t> map;
        for (int32_t bit = 0; bit < kStatusBits; bit++)
            map.emplace(kNames[bit], bit);
        return map;
    }();
    const auto found = name ? bits.find(name) : bits.end();
    return found == bits.end() ? StatusFlags() : StatusFlags::Bit(found->second);
}
