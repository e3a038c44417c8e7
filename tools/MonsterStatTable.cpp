/*
 * Reads and changes the strength of character kinds in a text table. Load finds one row for a
 * kind, and the other methods reach a cell by that row and by its column's heading. Changes stay
 * in the document until Save writes them.
 */
#include "tools/MonsterStatTable.h"

#include "base/Strings.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/common/Language.h"

static constexpr char16_t kFile[] = u"CharInfo/CharAttackInfo.ndt", kAttributes[] = u"Atb";

namespace
{
    struct Stat
    {
        const char16_t* columns[MonsterStatTable::kSets];
    };
}
// The position is the stat's number, which callers give as 0 to 9 unchecked. Exp and Level name
// one column twice, so a change to either set shows in both.
static constexpr Stat kStatTable[MonsterStatTable::kStats] = {
    { { u"Str", u"MtStr" } },
    { { u"Dex", u"MtDex" } },
    { { u"Vit", u"MtVit" } },
    { { u"Intl", u"MtMag" } },
    { { u"Exp", u"Exp" } },
    { { u"MinDmg", u"MtMinDmg" } },
    { { u"MaxDmg", u"MtMaxDmg" } },
    { { u"AC", u"MtAC" } },
    { { u"MagicDef", u"MtMdef" } },
    { { u"Level", u"Level" } },
};

bool MonsterStatTable::Load()
{
    constexpr int32_t code = 0, language = 3; // columns
    rows.clear();
    const cltKindInfoSet& kinds = pclLogic->GetKindInfoSet();
    if (!document.Load(kFile))
        return false;
    for (size_t row = 0; row < document.GetRowCount(); row++)
    {
        const int32_t kind = kinds.FindKindIndexByWideCode(std::u16string(document.GetCell(row, code)).c_str());
        const std::u16string_view spoken = document.GetCell(row, language);
        // A row of the own language replaces what was found before, while one for all only fills a
        // gap, so it does not matter which of them comes first.
        if (kind > 0 && EqualNoCase(spoken, GetLanguageFolder()))
            rows[kind] = row;
        else if (kind > 0 && EqualNoCase(spoken, u"ALL"))
            rows.try_emplace(kind, row);
    }
    return true;
}

// Loaded again so that the next changes are compared with the file as it now is.
bool MonsterStatTable::Save() { return document.Save() && Load(); }

size_t MonsterStatTable::RowOf(int32_t kind) const
{
    const auto found = rows.find(kind);
    return found == rows.end() ? document.GetRowCount() : found->second;
}

int32_t MonsterStatTable::Get(int32_t kind, int32_t stat, Set set) const
{
    return int32_t(ParseInteger(document.GetCell(RowOf(kind), document.FindColumn(kStatTable[stat].columns[set]))));
}

void MonsterStatTable::Put(int32_t kind, int32_t stat, Set set, int32_t value)
{
    document.SetCell(RowOf(kind), document.FindColumn(kStatTable[stat].columns[set]), Format(u"%d", value));
}

std::u16string MonsterStatTable::GetAttributes(int32_t kind) const
{
    return std::u16string(document.GetCell(RowOf(kind), document.FindColumn(kAttributes)));
}

void MonsterStatTable::SetAttributes(int32_t kind, std::u16string_view text)
{
    document.SetCell(RowOf(kind), document.FindColumn(kAttributes), text);
}
