#pragma once

#include "game/char/SolRecord.h"

class cltSolInfo;

// The chances that a member's magic brings a second one along.
class cltPIPInfo
{
public:
    explicit cltPIPInfo(const SolBonusList (&lists)[2]) : lists(lists) {}

    // Rolls for it; the values are those of the last match.
    bool GetSubMagicByMagicKind(
        int32_t magic, int32_t& value1, int32_t& value2, int32_t group, const cltSolInfo* member) const;

private:
    const SolBonusList (&lists)[2];
};
