/*
 * Looks up the key of a ring's effect in a table by owner, state and width. The rows follow the
 * order of BFMark, so a new owner needs a row at the same place. Only enemies have a ring of four
 * cells; the others use that of three.
 */
#include "game/battlefield/BFMarkNames.h"

#include <cstddef>

const char16_t* GetBFMarkName(BFMark whose, bool done, int32_t width)
{
    // Of one cell, then of two, three and four.
    constexpr const char16_t* kNames[4][2][4] = {
        { { u"EFT_BF_MYNORMAL", u"EFT_BF_MYNORMAL2X2", u"EFT_BF_MYNORMAL3X3", u"EFT_BF_MYNORMAL3X3" },
            { u"EFT_BF_MYEXIT", u"EFT_BF_MYEXIT2X2", u"EFT_BF_MYEXIT3X3", u"EFT_BF_MYEXIT3X3" } },
        { { u"EFT_BF_MYNORMAL_AUTO", u"EFT_BF_MYNORMAL_AUTO", u"EFT_BF_MYNORMAL_AUTO", u"EFT_BF_MYNORMAL_AUTO" },
            { u"EFT_BF_MYEXIT", u"EFT_BF_MYEXIT2X2", u"EFT_BF_MYEXIT3X3", u"EFT_BF_MYEXIT3X3" } },
        { { u"EFT_BF_FRIENDLY", u"EFT_BF_FRIENDLY2X2", u"EFT_BF_FRIENDLY3X3", u"EFT_BF_FRIENDLY3X3" },
            { u"EFT_BF_FRIENDLYEXIT", u"EFT_BF_FRIENDLYEXIT2X2", u"EFT_BF_FRIENDLYEXIT3X3",
                u"EFT_BF_FRIENDLYEXIT3X3" } },
        { { u"EFT_BF_ENEMY", u"EFT_BF_ENEMY2X2", u"EFT_BF_ENEMY3X3", u"EFT_BF_ENEMY4X4" },
            { u"EFT_BF_ENEMYEXIT", u"EFT_BF_ENEMYEXIT2X2", u"EFT_BF_ENEMYEXIT3X3", u"EFT_BF_ENEMYEXIT4X4" } },
    };
    // Widths outside 1 to 4 otherwise fall back to the first column, the ring of one cell.
    if (whose == BFMark::Ally && !done && (width < 1 || width > 4))
        return u"EFT_BF_FRIENDLY3X3";
    // An enemy who is done and four cells wide reads [3][1][3], EFT_BF_ENEMYEXIT4X4.
    return kNames[size_t(whose)][done][width >= 1 && width <= 4 ? width - 1 : 0];
}
