/*
 * Reads the battlefield's balance tables once, in the constructor, and answers from memory
 * afterwards. The loaders skip the first cell of a row, so a row's position in its file is its
 * entry number. The getters check an entry against the 14 that exist before they index, so one
 * outside gives 0 or null.
 */
#include "game/battlefield/BFRateTables.h"

#include "base/ReadTable.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>

BFRateTables::BFRateTables()
{
    LoadAffinity(u"NBattleField/BF_Synastry_Physical.ndt", false);
    LoadAffinity(u"NBattleField/BF_Synastry_PhysicalPVP.ndt", true);
    LoadRevisions(u"NBattleField/BF_UnitRevision.ndt", unitRevisions);
    LoadRevisions(u"NBattleField/BF_CharAggroRate.ndt", aggroRates);
}

void BFRateTables::LoadAffinity(const char16_t* path, bool againstPlayers)
{
    int32_t values[kEntries];
    size_t row = 0;
    const auto take = [&]
    {
        // False once row 13 is stored, since a further row would fall outside the array.
        std::ranges::copy(values, affinity[againstPlayers][row++].begin());
        return row < size_t(kEntries);
    };
    ReadTable(path, nullptr, take, kSkipCell, values);
}

void BFRateTables::LoadRevisions(const char16_t* path, Revisions& revisions)
{
    int32_t first, second;
    size_t entry = 0;
    const auto take = [&]
    {
        revisions[entry] = { int16_t(entry), int16_t(first), int16_t(second) };
        return ++entry < revisions.size();
    };
    ReadTable(path, nullptr, take, kSkipCell, first, second);
}

static bool IsEntry(int32_t entry) { return entry >= 0 && entry < BFRateTables::kEntries; }

int32_t BFRateTables::GetAffinity(int32_t column, int32_t row, bool againstPlayers) const
{
    // Stored by row first, so the indices stand the other way round than the parameters.
    return IsEntry(column) && IsEntry(row) ? affinity[againstPlayers][size_t(row)][size_t(column)] : 0;
}

const BFRateTables::Revision* BFRateTables::GetRevision(int32_t entry) const
{
    return IsEntry(entry) ? &unitRevisions[size_t(entry)] : nullptr;
}

int32_t GetUnitRevision(int32_t entry, int32_t value)
{
    const BFRateTables::Revision* const revision = pclLogic->GetBFRateTables().GetRevision(entry);
    // Any value but 0 gives the defence.
    return !revision ? 0 : value == 0 ? revision->life : revision->defence;
}
