/*
 * Rolls whether one magic brings another along, from two lists of five chances each.
 */
#include "game/char/cltPIPInfo.h"

#include "core/Random.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/common/cltCommonLogic.h"

bool cltPIPInfo::GetSubMagicByMagicKind(
    int32_t magic, int32_t& value1, int32_t& value2, int32_t group, const cltSolInfo* member) const
{
    // Group 3 reads the second list, every other group the first.
    const SolBonusList& list = lists[group == 3];
    for (int32_t i = 0; i < 5; i++)
    {
        const SolBonusEntry& entry = list.entries[i];
        if (entry.id <= 0 || entry.id != magic)
            continue;
        // Written before the roll, so a failed roll still leaves values behind.
        value1 = entry.value1;
        value2 = entry.value2;
        const int32_t bonus = member ? pclLogic->GetHeroSpecialization().GetHeroSpecMagicBonus(member, magic) : 0;
        // A chance of 20 with a bonus of 50 becomes 30 in 100.
        if (RandomBelow(100) < entry.chance + entry.chance * bonus / 100)
            return true;
    }
    return false;
}
