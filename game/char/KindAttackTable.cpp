// CharInfo/CharAttackInfo.ndt: 101 columns that say what a kind is. Most are whole numbers, kept under their column.
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/KindTableReader.h"
#include "game/common/AttackWords.h"
#include "game/common/ClassTypes.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"
#include "platform/CodePage.h"

#include <algorithm>

namespace
{
    // One row of the table. Columns count from 1, so column 73 lies in cell[72]; the three readers
    // subtract the 1 themselves, while direct uses write it out as cell[73 - 1].
    struct Cells
    {
        std::u16string_view cell[cltKindInfo::kColumns - 1];

        std::u16string Text(int32_t column) const { return std::u16string(cell[column - 1]); }
        std::string Code(int32_t column) const { return platform::ToCodePage(Left(cell[column - 1], 31)); }
        int32_t Number(int32_t column) const { return int32_t(ParseInteger(cell[column - 1])); }
    };
}

// A row for the own language always stands; one for all languages only while the kind has no name yet.
static bool IsRowWanted(const Cells& row, const char16_t* name)
{
    const std::u16string_view language = row.cell[4 - 1];
    // The name doubles as the mark that a row has been applied, so the order of rows does not
    // matter: an ALL row after the own language's is refused, and one before it is overwritten.
    return EqualNoCase(language, GetLanguageFolder()) ||
           (EqualNoCase(language, u"ALL") && std::u16string_view(name) == u"NONAME");
}

static int32_t FindEffect(std::u16string_view name)
{
    // The scan wants a terminated string, which a view does not promise, hence the copy.
    return name.empty() ? 0 : FindEffectIndexByScan(std::u16string(name).c_str());
}

void KindTableReader::LoadAttackTable()
{
    const cltAttackTypeInfoManager& attackTypes = pclLogic->GetAttackTypeInfoManager();
    const int32_t normalHit = GetEffectIndex(u"FEFT_HITNORMAL"), criticalHit = GetEffectIndex(u"EFT_HITCRITICAL");
    int32_t rowNumber = 0;
    Cells row;
    const auto apply = [&]
    {
        // Counted before any return, so that the number in a message includes the rows passed
        // over.
        ++rowNumber;
        int32_t variant = -1;
        const uint64_t classMask = GetClassMaskByName(row.Text(10).c_str(), &variant);
        if (classMask && variant != 0 && variant != 1)
            ShowMessageBoxF(u"not ClassTypeIndex", u"ClassType:[%s], Index", row.cell[10 - 1]);
        // Rows without a class use variant 0, so classFlags[0] is then set to 0 below.
        if (!classMask)
            variant = 0;

        // Rows only fill in kinds that exist already; an unknown code is reported and passed over.
        cltKindInfo* const kind = Find(row.Code(1));
        if (!kind)
            return ShowMessageBoxF(u"vcnkkhd8", u"%d vc78:[%s]", rowNumber, row.cell[1 - 1]);
        if (!IsRowWanted(row, kind->name))
            return;
        // Cleared because column 64 is added with OR further down; flags from an earlier row of
        // the same kind would otherwise stay.
        kind->atbFlags = 0;
        ResolveTextRef(kind->name, std::size(kind->name), GetText_CharInfo(row.Number(3)));
        kind->columns[cltKindInfo::Gender] = row.Number(cltKindInfo::Gender);
        const int32_t attackType = FindAttackTypeIndex(row.Text(6).c_str());
        if (attackType < 0)
            return ShowMessageBoxF(u"vc8vjd", u"vc8763n:[%s %s]", row.cell[1 - 1], row.cell[6 - 1]);

        // Cells with words, such as 44 and 70, go through the number parser too and are read again
        // as text below. This loop has to run before the battlefield ranges and the cell size are
        // corrected, or it would overwrite them.
        for (int32_t column = 13; column < cltKindInfo::kColumns; column++)
            kind->columns[column] = row.Number(column);
        kind->attackType = attackType;
        kind->weaponType = attackTypes.FindWpnTypeIndex(row.Text(7).c_str());
        kind->escapeRateIndex = attackTypes.FindEscapeRateIndex(row.Text(8).c_str());
        kind->equipType = attackTypes.FindEquipTypeIndex(row.Text(9).c_str());
        kind->attackClass = FindAttackClass(row.Text(44).c_str());
        kind->classVariant = variant;
        // The variant is an index here, so one that was reported above as neither 0 nor 1 must not
        // get through.
        if (variant == 0 || variant == 1)
            kind->classFlags[variant] = classMask;
        kind->synType = FindSynType(row.Text(11).c_str());
        kind->level = int16_t(row.Number(43));
        // Names stand in every second column: 12, 14, 16, 18 and 20. A magic that is not found
        // becomes 0.
        for (int32_t i = 0; i < 5; i++)
            kind->magics[i] = std::max(0, FindMagicIndex(row.Text(12 + 2 * i).c_str()));
        kind->itemValues.clear();
        // Only positive values are kept, closed up: cells 5, 0, 7, 0, 0 give a list of two, 5 and
        // 7.
        for (int32_t column = 52; column <= 56; column++)
            if (row.Number(column) > 0)
                kind->itemValues.push_back(row.Number(column));

        if (row.Number(45) >= 10)
            ShowMessageBoxF(u"not Grade", u"Grade:[%d]", row.Number(45));
        kind->grade.set = true;
        kind->grade.grade = row.Number(45);
        for (int32_t hand = 0; hand < 2; hand++)
            CopyText(kind->handModels[hand], std::size(kind->handModels[hand]), row.Code(57 + hand));

        const int32_t normal = FindEffect(row.cell[59 - 1]), critical = FindEffect(row.cell[60 - 1]);
        // With one effect named, the other gets the common one; with neither, the kind's pair is
        // left alone.
        if (normal > 0 || critical > 0)
        {
            kind->hitEffects[0] = normal > 0 ? normal : normalHit;
            kind->hitEffects[1] = critical > 0 ? critical : criticalHit;
        }
        kind->effects[0] = FindEffect(row.cell[61 - 1]);
        kind->effects[1] = FindEffect(row.cell[62 - 1]);
        kind->effects[2] = FindEffect(row.cell[101 - 1]);

        if (row.cell[63 - 1] != u"NULL" && !row.cell[63 - 1].empty())
        {
            std::u16string linked = row.Text(63);
            std::erase(linked, u' ');
            for (const std::u16string_view code : Split(linked, u"+"))
            {
                const cltKindInfo* const found = Find(platform::ToCodePage(code));
                // An unknown code still adds an entry, 0, so places in the list match those in the
                // cell.
                kind->linkedKinds.push_back(found ? found->kind : 0);
            }
        }
        kind->atbFlags |= ParseAtbFlags(row.Text(64).c_str());

        static constexpr int32_t kRanges[] = { 5, 0, 1, 5, 5 }; // on a battlefield, from BfMoveRange on
        // Only a negative cell takes the default, since 0 is a range of its own: five cells of -1
        // become 5, 0, 1, 5, 5.
        for (int32_t i = 0; i < int32_t(std::size(kRanges)); i++)
            if (int32_t& range = kind->columns[cltKindInfo::BfMoveRange + i]; range < 0)
                range = kRanges[i];
        // An unknown word leaves the kind's battlefield attack type as it was.
        if (const int32_t found = FindBFAttackTypeIndex(row.Text(70).c_str()); found >= 0)
            kind->bfAttackType = found;
        // Keeps the size within 1 to 10 cells: 0 becomes 1, and 25 becomes 10.
        for (const auto column : { cltKindInfo::CellWidth, cltKindInfo::CellHeight })
            kind->columns[column] = std::clamp(kind->columns[column], 1, 10);
        const cltKindInfo* const base = Find(row.Code(73));
        // NULL makes the kind its own base, a known code gives that kind, and an unknown one gives
        // 0.
        kind->baseKind = row.cell[73 - 1] == u"NULL" ? kind->kind : base ? base->kind : 0;
        kind->defence = IsDefenceKind(kind->kind);
    };
    ReadTable(u"CharInfo/CharAttackInfo.ndt", nullptr, apply, row.cell);
}
