/*
 * Loads the props from their table and answers questions about their model, fee, item name and
 * tooltip. Lookups by number go through GetSofum, whose pointer leads into the entries vector and
 * may dangle after a later AddSofum. The kind table serves both ways: keyword to code while
 * loading, code to interface text afterwards.
 */
#include "game/starstone/cltSofumInfo.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/common/Texts.h"

#include <algorithm>

struct PlotKind
{
    std::u16string_view keyword;
    int32_t code, text;
};
static constexpr PlotKind kKinds[] = { { u"HOUSE", 1, 979 }, { u"POLICE", 2, 980 }, { u"HOSPITAL", 3, 981 },
    { u"SCHOOL", 4, 982 }, { u"FARM", 5, 983 }, { u"FACTORY", 6, 984 }, { u"MARKET", 7, 985 }, { u"WAREHOUSE", 8, 986 },
    { u"TREE", 9, 987 } };

cltSofumInfo::cltSofumInfo()
{
    Sofum prop;
    char16_t kind[32];
    int32_t model, values[12];
    const auto add = [&]
    {
        // An unknown keyword gives kind -1, and the prop is still added.
        prop.kind = int16_t(ParseSofumKind(kind));
        prop.values[0] = model;
        // The model is column 3 and goes to values[0]; column 4 is skipped. Columns 5 to 16 land
        // in values[1] to values[12], which is why GetColumn subtracts 4.
        std::ranges::copy(values, prop.values.begin() + 1);
        AddSofum(prop);
    };
    ReadTable(u"NModel/SofumInfo.ndt", nullptr, add, prop.number, kind, model, kSkipCell, values);
}

bool cltSofumInfo::AddSofum(const Sofum& prop)
{
    // Duplicate numbers are accepted and use up room among the 100 entries; GetSofum settles which
    // one counts.
    if (entries.size() >= kEntries || prop.number < 0 || prop.number >= kNumbers)
        return false;
    entries.push_back(prop);
    return true;
}

const Sofum* cltSofumInfo::GetSofum(int32_t number) const
{
    // The last one of a number counts.
    const auto found =
        std::find_if(entries.rbegin(), entries.rend(), [&](const Sofum& prop) { return prop.number == number; });
    return found == entries.rend() ? nullptr : &*found;
}

int32_t cltSofumInfo::GetFieldObjectKind(int32_t number) const
{
    const Sofum* const prop = GetSofum(number);
    return prop ? prop->GetFieldObject() : 0;
}

int32_t cltSofumInfo::GetSofumFee(int32_t number) const
{
    const Sofum* const prop = GetSofum(number);
    // Whole division rounds down, so a cost of 75 gives a fee of 37. An unknown prop gives -1,
    // which differs from the 0 of a free one.
    return prop ? prop->GetCost() / 2 : -1;
}

int32_t cltSofumInfo::ParseSofumKind(const char16_t* keyword)
{
    const auto known = std::ranges::find(kKinds, std::u16string_view(keyword ? keyword : u""), &PlotKind::keyword);
    return known == std::end(kKinds) ? -1 : known->code;
}

const char16_t* cltSofumInfo::GetSofumKindText(int32_t kind)
{
    const auto known = std::ranges::find(kKinds, kind, &PlotKind::code);
    return known == std::end(kKinds) ? nullptr : GetText_Interface(known->text);
}

const std::u16string& cltSofumInfo::FindSofumItemName(int32_t unique) const
{
    // An item that no prop brings is looked up as item 0.
    const bool isKnown = std::ranges::any_of(entries, [&](const Sofum& prop) { return prop.GetItem() == unique; });
    return ItemName({ isKnown ? unique : 0 });
}

bool cltSofumInfo::MakeTooltip(int32_t number, char16_t* out, size_t capacity) const
{
    constexpr int32_t name = 29, cost = 30, firstValue = 31, valueColumns[] = { 7, 14 };
    const Sofum* const prop = GetSofum(number);
    if (!prop || !out)
        return false;
    std::u16string text = Format(std::u16string_view(GetText_Structure(name)), FindSofumItemName(prop->GetItem()));
    text += Format(std::u16string_view(GetText_Structure(cost)), prop->GetCost());
    // Columns 7 to 14 use texts 31 to 38, so column 9 takes text 33. A value of 0 adds no text.
    for (int32_t column = valueColumns[0]; column <= valueColumns[1]; column++)
        if (const int32_t value = prop->GetColumn(column))
            text += Format(std::u16string_view(GetText_Structure(firstValue + column - valueColumns[0])), value);
    CopyText(out, capacity, text);
    return true;
}
