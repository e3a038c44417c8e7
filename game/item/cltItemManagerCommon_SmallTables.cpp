#include "game/item/cltItemManagerCommon.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/common/Language.h"

#include <algorithm>

void cltItemManagerCommon::LoadSmallTables()
{
    const char16_t* const language = GetLanguageFolder();
    int32_t unique, value;
    ReadTable(
        Format(u"LANG/%s/Item/PackItemBonus.ndt", language), nullptr, [&] { packBonuses[unique] = value; }, unique,
        kSkipCell, value);

    int32_t related[4];
    ReadTable(
        Format(u"LANG/%s/Item/ConfirmBox.ndt", language), nullptr,
        [&]
        {
            const auto [row, isNew] = confirmations.try_emplace(unique, Confirmation{ value, {} });
            auto& list = row->second.related;
            for (const int32_t other : related)
                if (isNew && other > 0 && std::ranges::find(list, other) == list.end())
                    list.push_back(other);
        },
        kSkipCell, unique, kSkipCell, value, related[0], kSkipCell, related[1], kSkipCell, related[2], kSkipCell,
        related[3]);
}

int32_t cltItemManagerCommon::GetPackItemBonus(int32_t unique) const
{
    const auto found = packBonuses.find(unique);
    return found == packBonuses.end() ? 0 : found->second;
}

int32_t cltItemManagerCommon::GetConfirmBoxKind(int32_t unique) const
{
    const auto found = confirmations.find(unique);
    return found == confirmations.end() ? 0 : found->second.kind;
}
