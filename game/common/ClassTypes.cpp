/*
 * Keeps the class table in memory and translates between keys, masks and texts. A key first yields
 * its variant, then its row through rowOfKey, and the variant picks one of the row's two masks;
 * the other way round, the rows are scanned for a mask. InitClassTypeIndex rebuilds both
 * containers together, and before it has run the lookups find nothing.
 */
#include "game/common/ClassTypes.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "game/char/cltKindInfo.h"
#include "game/common/Texts.h"
#include "game/common/cltNameIndexTable.h"

#include <algorithm>
#include <vector>

// The loader fills one mask for each row, that of the key's variant; the other stays 0 and so
// shares no bit with any mask.
struct ClassTypeRow
{
    uint64_t masks[2] = {}; // by variant
    int32_t text = 0;       // of the AttackType table
    uint8_t flag = 0;
};

static std::vector<ClassTypeRow> rows;
static cltNameIndexTable rowOfKey;

int32_t GetClassTypeVariant(const char16_t* key)
{
    const std::u16string_view text(key ? key : u"");
    if (text.starts_with(u"CLS_"))
        return 0;
    // Other keys carry the variant as their fourth character: "ABC1" gives 1, "ABC2" gives -1. A
    // null key counts as empty and gives -1 too.
    if (text.size() > 3 && (text[3] == u'0' || text[3] == u'1'))
        return text[3] - u'0';
    return -1;
}

void cltClassTypeIndexHashWrap::InitClassTypeIndex()
{
    rows.clear();
    rowOfKey.Clear();
    std::u16string key;
    HexCell mask;
    int32_t text = 0, flag = 0;
    const auto row = [&]
    {
        const int32_t variant = GetClassTypeVariant(key.c_str());
        // This must come before masks[variant], which -1 would index out of range; the row is
        // reported and left out.
        if (variant < 0)
            return ShowMessageBoxF(u"cltClassTypeIndexHashWrap::InitClassTypeIndex",
                u"! ClassTypeIndexError : %s Index : %d", key, variant);
        ClassTypeRow& type = rows.emplace_back();
        type.masks[variant] = mask;
        type.text = text;
        type.flag = uint8_t(flag);
        // The index is stored, not a pointer, since rows may move its elements as it grows.
        rowOfKey.SetValue(key, int32_t(rows.size()) - 1);
    };
    ReadSection(u"CharInfo\\ClassTypeIndex.ndt", nullptr, u"CLASSTYPE_INDEX", row, key, mask, text, flag);
}

uint64_t cltClassTypeIndexHashWrap::GetClassMask(const char16_t* key, int32_t* variant)
{
    const int32_t found = GetClassTypeVariant(key);
    if (found < 0)
        return 0;
    if (variant)
        *variant = found;
    const int32_t row = rowOfKey.FindIndex(key);
    return row < 0 ? 0 : rows[size_t(row)].masks[found];
}

uint64_t GetClassMaskByName(const char16_t* key, int32_t* variant)
{
    return cltClassTypeIndexHashWrap::GetClassMask(key, variant);
}

bool IsOfClass(const cltKindInfo* kind, const char16_t* key)
{
    int32_t variant = 0;
    const uint64_t mask = GetClassMaskByName(key, &variant);
    return kind && kind->HasVariantAtbFlag(mask, variant);
}

template <class Test>
static const ClassTypeRow* FindRow(int32_t variant, Test test)
{
    if (variant != 0 && variant != 1)
        return nullptr;
    const auto found = std::ranges::find_if(rows, [&](const ClassTypeRow& row) { return test(row.masks[variant]); });
    return found == rows.end() ? nullptr : &*found;
}

std::u16string GetClassMaskNames(uint64_t mask, int32_t variant)
{
    std::u16string names;
    if (!mask || (variant != 0 && variant != 1))
        return names;
    for (const ClassTypeRow& row : rows)
        if (row.masks[variant] & mask)
            names.append(names.empty() ? u"" : u"/").append(GetText_AttackType(row.text));
    return names;
}

std::u16string GetClassName(uint64_t mask, int32_t variant)
{
    // Mask 0 is kept out, because it would equal the unfilled mask of a row of the other variant.
    const ClassTypeRow* const row = mask ? FindRow(variant, [&](uint64_t own) { return own == mask; }) : nullptr;
    return row ? GetText_AttackType(row->text) : u"";
}

uint8_t GetClassFlag(uint64_t mask, int32_t variant)
{
    // One shared bit is enough here, while GetClassName wants the whole mask equal; the first row
    // in the table's order wins.
    const ClassTypeRow* const row = FindRow(variant, [&](uint64_t own) { return (own & mask) != 0; });
    return row ? row->flag : 0;
}
