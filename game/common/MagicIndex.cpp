/*
 * Translates between magic keys and their numbers, which start at 1, and answers two questions
 * about fixed numbers. Both directions rest on the order of MagicKeys.inc: the first key is magic
 * 1.
 */
#include "game/common/MagicIndex.h"

#include <algorithm>
#include <iterator>
#include <string_view>
#include <unordered_map>

static constexpr std::u16string_view kKeys[] = {
#define MAGIC(number, key) u"" #key,
#include "game/common/MagicKeys.inc"
#undef MAGIC
};
static_assert(std::size(kKeys) == kMaxMagic);

int32_t FindMagicIndex(const char16_t* key)
{
    // Built once, on the first call; the views in it point at literals, which outlive the map.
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
    return magic > 0 && magic <= kMaxMagic ? kKeys[magic - 1].data() : nullptr;
}

bool IsSpecialBattleMagic(int32_t magic)
{
    static constexpr int32_t kMagics[] = { 24, 25, 99, 253, 343, 344, 454, 507, 708, 721, 783, 814, 835, 844, 964,
        1097 };
    // The list must stay in ascending order, or the binary search misses entries.
    return std::ranges::binary_search(kMagics, magic);
}

bool CanCastOnEmptyCell(int32_t magic)
{
    constexpr int32_t kFirstTrap = 325, kLastTrap = 327;
    return magic >= kFirstTrap && magic <= kLastTrap;
}
