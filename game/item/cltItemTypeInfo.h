// One item class: sword, food, house furniture …
#pragma once

#include <cstdint>
#include <string>

class cltItemTypeInfo
{
public:
    enum Flag : uint32_t
    {
        Graded = 0x1,
        NeverMaterial = 0x2,
        Craftable = 0x8,
        FirstEquipSlot = 0x10,
        PartModel = 0x200,
        AttachedModel = 0x400,
        Hidden = 0x800, // from lists
        NotCraftableNow = 0x2000,
        Auction = 0x8000,
        Equipment = 0x20000,
        ByVariant = 0x200000,
        CashExchange = 0x400000,
    };

    cltItemTypeInfo(int32_t itemClass, uint32_t flags, int32_t group, std::u16string code, std::u16string name)
        : itemClass(itemClass), flags(flags), group(group), code(std::move(code)), name(std::move(name))
    {
    }

    bool HasFlag(uint32_t bits) const { return flags & bits; }
    void SetFlag(uint32_t bits) { flags |= bits; }
    uint32_t GetFlags() const { return flags; }
    int32_t GetClass() const { return itemClass; }
    int32_t GetGroup() const { return group; } // 1 worn, 2 ammunition, 3 packs, 4 books, 5 food, 6 quest, 7 talismans
    const char16_t* GetCode() const { return code.c_str(); } // the keyword of the tables
    const char16_t* GetName() const { return name.c_str(); }

private:
    int32_t itemClass;
    uint32_t flags;
    int32_t group;
    std::u16string code, name;
};
