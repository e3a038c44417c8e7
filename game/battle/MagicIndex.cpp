/*
 * Translates between magic numbers and their keys, and tells whether a number belongs to one of
 * three special groups. The keys are compiled in from MagicKeys.inc; the search by key turns them
 * into a hash map on first use, while the search by number indexes the list directly.
 */
#include "game/battle/MagicIndex.h"

#include <algorithm>
#include <iterator>
#include <string_view>
#include <unordered_map>

// A magic's number is its place in this list plus one, so the order of MagicKeys.inc decides the
// numbers; the number argument of MAGIC is dropped.
static constexpr std::u16string_view kKeys[] = {
#define MAGIC(number, key) u"" #key,
#include "game/battle/MagicKeys.inc"
#undef MAGIC
};
static_assert(std::size(kKeys) == kMaxMagic);

int32_t FindMagicIndex(const char16_t* key)
{
    // Built on the first call and then kept. Should a key occur twice, emplace keeps the lower
    // number.
    static const auto numbers = []
    {
        std::unordered_map<std::u16string_view, int32_t> map;
        map.reserve(kMaxMagic);
        for (int32_t magic = 1; magic <= kMaxMagic; magic++)
            map.emplace(kKeys[magic - 1], magic);
        return map;
    }();
    const auto found = key ? numbers.find(key) : numbers.end();
    return found == numbers.end() ? -1 : found->second;
}

const char16_t* GetMagicKey(int32_t magic)
{
    // The views cover whole string literals, so data() is a zero-terminated string that stays
    // valid.
    return magic > 0 && magic <= kMaxMagic ? kKeys[magic - 1].data() : nullptr;
}

bool IsSpecialBattleMagic(int32_t magic)
{
    static constexpr int32_t kMagics[] = { 24, 25, 99, 253, 343, 344, 454, 507, 708, 721, 783, 814, 835, 844, 964,
        1097 };
    // The binary search needs the list in ascending order, so a new number must go in at its
    // place.
    return std::ranges::binary_search(kMagics, magic);
}

bool IsSpecialBattleNumber(int32_t magic)
{
    static constexpr int32_t kMagics[] = { 7, 18, 19, 20, 42, 43, 44, 45, 48, 50, 51, 90, 91, 93, 94, 95, 96, 97, 98,
        103, 104, 111, 112, 114, 123, 126, 127, 129, 130, 135, 141, 142, 143, 151, 153, 157, 161, 165, 166, 167, 170,
        179, 180, 181, 187, 192, 194, 196, 202, 207, 208, 210, 213, 215, 216, 217, 218, 219, 224, 226, 227, 230, 233,
        234, 235, 237, 255, 256, 263, 267, 269, 273, 274, 276, 319, 320, 321, 322, 323, 324, 329, 331, 340, 341, 377,
        387, 388, 391, 530, 538, 539, 546, 547, 555 };
    return std::ranges::binary_search(kMagics, magic);
}

bool CanCastOnEmptyCell(int32_t magic)
{
    constexpr int32_t kFirstTrap = 325, kLastTrap = 327;
    return magic >= kFirstTrap && magic <= kLastTrap;
}
