/*
 * Answers the roll with whatever NOT_BUILT yields, leaving both values untouched.
 */
#include "game/char/cltPIPInfo.h"

#include "core/NotBuilt.h"

bool cltPIPInfo::GetSubMagicByMagicKind(int32_t, int32_t&, int32_t&, int32_t, const cltSolInfo*) const
{
    return NOT_BUILT("get sub magic by magic kind");
}
