/*
 * Decides what a title id means, what text and mark it shows and whether a character holds it.
 * GetTitle turns the id into a type and a value, and both GetTitleText and HasTitle switch on that
 * pair. Marks are read once by the constructor; the ranking rows come in through SetRanking and
 * decide the ranking titles.
 */
#include "game/char/cltTitleTable.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"
#include "game/char/TitleTypes.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/BuffTable.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"

#include <algorithm>

static constexpr int32_t kRoomTitleBuff = 49;

namespace
{
    struct Title
    {
        TitleType type;
        int32_t value;
    };
}

// The value counts from the start of each range: id 14 is rank 12, id 20 is ranking 2, and id 25
// is item title 0, up to 422 for id 447.
static Title GetTitle(int32_t id)
{
    if (id == 0)
        return { TitleType::Always, 0 };
    if (id == 1)
        return { TitleType::Room, 1 };
    if (id >= 2 && id <= 14)
        return { TitleType::Rank, id - 2 };
    if (id == 19 || id == 20)
        return { TitleType::Ranking, id - 18 };
    if (id >= 25 && id < cltTitleTable::kTitles)
        return { TitleType::Item, id - 25 };
    return { TitleType::None, 0 }; // the rest are given to nobody
}

TitleType GetTitleType(int32_t title) { return GetTitle(title).type; }

bool IsLowestRankTitle(int32_t title)
{
    // The type has to be checked as well, since value 0 also occurs for ids 0 and 25 and for
    // unassigned ones.
    const Title known = GetTitle(title);
    return known.type == TitleType::Rank && known.value == 0;
}

cltTitleTable::cltTitleTable() { LoadMarks(); }

void cltTitleTable::LoadMarks()
{
    // Every index below kTitles gets a default mark whose index is 0, which GetTitleMark takes as
    // having no row.
    marks.resize(kTitles);
    TitleMark mark;
    ReadAnyTable(
        LanguagePath(u"CharInfo/TitleBufMark.ndt"), nullptr,
        [&]
        {
            // Rows outside 1..447 are dropped before they can index the vector; a repeated index
            // overwrites the earlier row.
            if (mark.index >= 1 && mark.index < kTitles)
                marks[size_t(mark.index)] = mark;
        },
        mark.index, kSkipCell, mark.texture, mark.cell, mark.columns, mark.rows);
}

const TitleMark* cltTitleTable::GetTitleMark(int32_t index) const
{
    return index >= 1 && index < kTitles && marks[size_t(index)].index > 0 ? &marks[size_t(index)] : nullptr;
}

void cltTitleTable::SetRanking(const SellExpRankRow (&rows)[10]) { std::ranges::copy(rows, ranking.begin()); }

const char16_t* cltTitleTable::GetTitleText(int32_t id) const
{
    const Title title = GetTitle(id);
    switch (title.type)
    {
        case TitleType::Room: return GetText_TextMgr(4315);
        case TitleType::Rank: return pclLogic->GetPersonInfoManager().GetGradeName(uint8_t(title.value));
        case TitleType::Ranking: return GetText_TextMgr(title.value == 1 ? 4326 : 4327);
        case TitleType::Item: return pclLogic->GetItemManager().GetTitleOfItem(title.value);
        default: return nullptr;
    }
}

bool cltTitleTable::HasTitle(CharSlot slot, int32_t id) const
{
    const cltPersonInfoChild* const person =
        pclLogic->GetCharManager().IsCharSlotUsed(slot) ? FindPerson(slot) : nullptr;
    // Requiring a positive id also keeps unfilled ranking rows, whose unique is 0, from matching
    // anybody.
    if (!person || person->GetPersonId().value <= 0)
        return false;
    const Title title = GetTitle(id);
    switch (title.type)
    {
        case TitleType::Always: return true;
        case TitleType::Room:
        {
            // Either is enough: a sub kind listed in the buff table or the room title buff itself.
            const int32_t subKind = person->GetBuffSubKind();
            return std::ranges::count(pclLogic->GetBuffSubMagic().GetEntries(), subKind, &BuffSubMagic::key) > 0 ||
                   person->HasBuff(kRoomTitleBuff);
        }
        case TitleType::Rank: return person->GetRankByte() == title.value;
        case TitleType::Ranking:
        {
            // Ranking 1 searches the first row alone, ranking 2 the other nine, so the top seller
            // doesn't get the second title through his first row.
            const auto first = ranking.begin() + (title.value == 1 ? 0 : 1);
            const auto last = title.value == 1 ? first + 1 : ranking.end();
            return std::find_if(first, last, [&](auto& row) { return row.unique == person->GetPersonId().value; }) !=
                   last;
        }
        case TitleType::Item: return person->GetTitles().TestItemTitle(title.value);
        default: return false;
    }
}
