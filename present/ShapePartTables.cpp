/*
 * Reads four tables into four lists once, in the constructor, and afterwards only answers
 * questions about them. Searches by id go through FindSlot and then GetEntry, so an unknown id
 * travels as slot -1 and comes out as a null entry. The lists do not change later, so entry and
 * code pointers stay good as long as the object lives.
 */
#include "present/ShapePartTables.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "game/common/Texts.h"

ShapePartTables::ShapePartTables()
{
    // The order must match ShapePartList, whose values index both this array and the lists.
    static constexpr const char16_t* files[] = { u"Item/ShapeHeadPart.ndt", u"Item/ShapeHairPart.ndt",
        u"Item/ShapeHairMap.ndt", u"Item/ShapeSkinMap.ndt" };
    for (size_t i = 0; i < lists.size(); i++)
    {
        auto& list = lists[i];
        int32_t id = 0, text = 0;
        ShapePartEntry entry;
        ReadTable(
            files[i], nullptr,
            [&]
            {
                // A row beyond the tenth is reported and left out; reading goes on, so each
                // further row reports again.
                if (list.size() == kSlots)
                    return ShowMessageBoxF(u"Data Full", u"ShapeCode:[%s]", entry.code);
                entry.id = int16_t(id);
                CopyText(entry.name, std::size(entry.name), GetText_Item(text));
                // The same entry is filled anew for the next row, so the list takes a copy.
                list.push_back(entry);
            },
            id, text, entry.code, entry.value);
    }
}

const ShapePartEntry* ShapePartTables::GetEntry(int32_t list, int32_t slot) const
{
    const bool exists = list >= 0 && size_t(list) < lists.size() && slot >= 0 && slot < CountEntries(list);
    return exists ? &lists[size_t(list)][size_t(slot)] : nullptr;
}

int32_t ShapePartTables::FindSlot(int32_t list, int32_t id) const
{
    // A list number out of range counts 0 entries, so the loop never indexes lists with it.
    for (int32_t slot = 0; slot < CountEntries(list); slot++)
        if (lists[size_t(list)][size_t(slot)].id == id)
            return slot;
    return -1;
}

int32_t ShapePartTables::CountEntries(int32_t list) const
{
    return list >= 0 && size_t(list) < lists.size() ? int32_t(lists[size_t(list)].size()) : 0;
}

const char* ShapePartTables::FindCode(int32_t list, int32_t id) const
{
    const auto* entry = GetEntry(list, FindSlot(list, id));
    return entry ? entry->code : nullptr;
}

// Hands out two things from one row: the code through out, the number as the result, cut to 16
// bits.
int16_t ShapePartTables::GetHairMapCode(int32_t id, char (&out)[32]) const
{
    const auto* entry = GetEntry(kHairColours, FindSlot(kHairColours, id));
    if (!entry)
        return 0;
    CopyText(out, std::size(out), entry->code);
    return int16_t(entry->value);
}
