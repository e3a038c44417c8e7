/*
 * Holds the facts of each buff kind and turns them into lines for the dialogs. The constructor
 * copies the built-in rows into an array indexed by kind, and the getters check the range before
 * they read it. FillBuffListLine joins these facts with the person's counters and remaining time,
 * and ShowBuffTooltip puts its two parts together. GetBuffEffectNumber stands apart and works from
 * its own table.
 */
#include "game/char/cltBuffKindTable.h"

#include "core/Format.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>
#include <iterator>

struct BuffKindRow
{
    int32_t kind;
    std::u16string_view key;
    int32_t item, text;
    uint32_t flags;
    int32_t group, area;
};

static constexpr BuffKindRow kRows[] = {
#define BUFF_KIND(kind, key, item, text, flags, group, area) { kind, u"" #key, item, text, flags, group, area },
#include "game/char/BuffKinds.inc"
#undef BUFF_KIND
};

cltBuffKindTable::cltBuffKindTable()
{
    // The row's kind is used as an index unchecked, so the list may hold only 0..214; a kind
    // without a row keeps the defaults, among them an empty name.
    for (const BuffKindRow& row : kRows)
    {
        BuffKind& kind = kinds[size_t(row.kind)];
        CopyText(kind.name, std::size(kind.name), row.key);
        kind.itemUnique = row.item;
        kind.text = row.text;
        kind.flags = row.flags;
        kind.group = row.group;
        kind.eventArea = row.area;
    }
}

const BuffKind* cltBuffKindTable::GetEntry(int32_t kind) const
{
    return IsKindValid(kind) ? &kinds[size_t(kind)] : nullptr;
}

void cltBuffKindTable::SetEntry(int32_t kind, const BuffKind& entry)
{
    if (IsKindValid(kind))
        kinds[size_t(kind)] = entry;
}

int32_t cltBuffKindTable::FindKindByName(const char16_t* name) const
{
    const std::u16string_view wanted = name ? name : u"";
    const auto found = std::ranges::find_if(kinds, [&](const BuffKind& kind) { return wanted == kind.name; });
    // An empty name must not match a nameless kind; an unknown one ends up at end() - begin(),
    // which is 215 as well.
    return wanted.empty() ? kKinds : int32_t(found - kinds.begin());
}

int32_t cltBuffKindTable::GetItemUnique(int32_t kind) const
{
    return IsKindValid(kind) ? kinds[size_t(kind)].itemUnique : -1;
}

const char16_t* cltBuffKindTable::GetNameText(int32_t kind) const
{
    const BuffKind* const entry = GetEntry(kind);
    constexpr int32_t lastOfInterface = 9'999; // the others are called like the things that bring them
    return !entry || !entry->text          ? u""
           : entry->text > lastOfInterface ? GetText_Item(entry->text)
                                           : GetText_Interface(entry->text);
}

bool cltBuffKindTable::HasFlag(int32_t kind, uint32_t mask) const
{
    return IsKindValid(kind) && (kinds[size_t(kind)].flags & mask);
}

int32_t cltBuffKindTable::GetGroup(int32_t kind) const
{
    return HasFlag(kind, BuffKind::Grouped) ? kinds[size_t(kind)].group : 6;
}

int32_t cltBuffKindTable::GetCounterValue(int32_t kind, const cltPersonInfoChild& person)
{
    switch (kind)
    {
        case BUFF_POWERBATTLE: return person.GetPointCounter(cltPersonInfo::PowerBattle);
        case BUFF_STAMINA: return person.GetStamina();
        case BUFF_TRADINGPOST: return person.GetPointCounter(cltPersonInfo::TradingPost);
        case BUFF_POWERBATTLE2: return person.GetPointCounter(cltPersonInfo::PowerBattle2);
        case BUFF_PROTECTITEMDROP: return person.GetPointCounter(cltPersonInfo::ProtectItemDrop);
        case BUFF_MONPARTY2: return person.GetPointCounter(cltPersonInfo::MonsterParty);
        default: return -1;
    }
}

// The kinds step by five in a row: the first gives 5, the third 15; a kind outside them gives 0.
int32_t cltBuffKindTable::ItemLevelDownOf(int32_t kind)
{
    return kind >= BUFF_USE_ITEMLEVELDOWN5 && kind <= BUFF_USE_ITEMLEVELDOWN20
               ? (kind - BUFF_USE_ITEMLEVELDOWN5 + 1) * 5
               : 0;
}

// Returns false, with both texts untouched, for a kind that is invalid, hidden or without a text.
// A CounterText kind shows its counter and no time, whatever withTime says.
bool cltBuffKindTable::FillBuffListLine(
    int32_t kind, const cltPersonInfoChild& person, bool withTime, char16_t (&name)[256], char16_t (&rest)[128]) const
{
    const BuffKind* const entry = GetEntry(kind);
    if (!entry || entry->text == 0 || HasFlag(kind, BuffKind::Hidden))
        return false;
    CopyText(name, std::size(name), GetNameText(kind));
    // Emptied first, since it may stay unwritten below: without a clock or an end date there is no
    // time to show.
    rest[0] = u'\0';
    const int32_t counter = GetCounterValue(kind, person);
    if (HasFlag(kind, BuffKind::CounterText))
    {
        FormatTo(rest, GetText_Interface(kind == BUFF_STAMINA ? 934 : 1742), counter);
        return true;
    }
    if (HasFlag(kind, BuffKind::CountInTooltip) && counter >= 0)
        AppendFormat(name, u" %d", counter);

    const PackedTime* const now = pclLogic->GetCurDateTime();
    const GameMinutes left = now ? person.GetBuffs().GetRemaining(*now, kind) : GameMinutes(0);
    // Time is rounded up: 25 hours left count as 2 days, 61 minutes as 2 hours. The entry cannot
    // be null, for both tables accept the same 215 kinds and GetEntry has passed this one.
    if (!withTime)
        CopyText(rest, std::size(rest), GetText_Interface(2097));
    else if (HasFlag(kind, BuffKind::InDays))
        FormatTo(rest, u"%2d%s", int32_t(std::chrono::ceil<std::chrono::days>(left).count()), GetText_Interface(1054));
    else if (now && person.GetBuffs().GetBuffEntry(kind)->end != PackedTime()) // also one that has run out
        FormatDurationText(*now, { PackedDateToHours(*now).count(), std::chrono::ceil<GameHours>(left).count() }, rest,
            std::size(rest));
    return true;
}

bool cltBuffKindTable::ShowBuffTooltip(int32_t kind, const cltPersonInfoChild& person, char16_t (&text)[1024]) const
{
    char16_t name[256], rest[128];
    // On false the caller's text stays as it was.
    if (!FillBuffListLine(kind, person, true, name, rest))
        return false;
    FormatTo(text, u"%s %s", name, rest);
    return true;
}

int32_t GetBuffEffectNumber(int32_t kind)
{
    struct Run // kinds in a row have effects in a row
    {
        int32_t first, last, effect;
    };
    static constexpr Run runs[] = { { 17, 17, 4 }, { 44, 46, 10 }, { 50, 51, 13 }, { 52, 54, 21 }, { 82, 85, 38 },
        { 86, 88, 25 }, { 99, 116, 42 }, { 119, 119, 60 }, { 129, 135, 91 }, { 142, 145, 98 }, { 152, 155, 102 },
        { 184, 189, 106 } };
    // Kind 101 falls in the run 99..116 and gets 42 + 101 - 99 = 44. The first matching run wins,
    // so runs must not overlap.
    const auto run = std::ranges::find_if(runs, [&](const Run& row) { return kind >= row.first && kind <= row.last; });
    return run == std::end(runs) ? 112 : run->effect + kind - run->first;
}
