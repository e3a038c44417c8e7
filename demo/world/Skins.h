// Clothes that mercenaries of the demo world can wear over their own look.
#pragma once

#include <cstdint>

namespace demo
{
    struct Skin
    {
        int32_t kind, item;
        const char16_t *code, *base; // kinds
        int32_t sockets;
    };
    inline constexpr Skin kSkins[] = { { 111, 24111, u"LIVERY", u"SPEARMAN1", 3 },
        { 121, 24121, u"PILGRIM", u"MONK1", 2 }, { 131, 24131, u"FAIRKNIGHT", u"SPEARMAN1", 3 },
        { 141, 24141, u"MUMMER", u"ARCHER1", 0 }, { 151, 24151, u"NIGHTWATCH", u"SPEARMAN1", 3 } };

    struct SkinOption // how the sockets are filled anew
    {
        int32_t item, counts[3];
    };
    inline constexpr SkinOption kSkinOptions[] = { { 302, { 1, 2, 4 } }, { 301, { 8, 16, 32 } } };

    struct SkinGift
    {
        int32_t kind, values[3]; // by grade
    };
    inline constexpr SkinGift kSkinGifts[] = { { 1, { 20, 40, 80 } }, { 6, { 2, 4, 8 } }, { 21, { 2, 5, 9 } } };
}
