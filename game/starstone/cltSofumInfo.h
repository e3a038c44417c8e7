// The props that a village sets up in its structures: houses, trees, a market, and the items that bring them.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <vector>

struct Sofum
{
    static constexpr int32_t kValues = 14;

    // A column of the table, 3 or 5 to 16.
    int32_t GetColumn(int32_t column) const { return column == 3 ? values[0] : values[size_t(column) - 4]; }
    int32_t GetFieldObject() const { return GetColumn(3); } // the model that shows it
    int32_t GetItem() const { return GetColumn(5); }
    int32_t GetCost() const { return GetColumn(6); }

    int16_t number = 0, kind = 0;
    std::array<int32_t, kValues> values{};
};

class cltSofumInfo
{
public:
    static constexpr int32_t kNumbers = 300;
    static constexpr size_t kEntries = 100;

    cltSofumInfo(); // reads the table

    bool AddSofum(const Sofum& sofum);
    const Sofum* GetSofum(int32_t number) const;                   // null when there is none
    int32_t GetFieldObjectKind(int32_t number) const;              // the model that shows it; 0: none
    int32_t GetSofumFee(int32_t number) const;                     // -1
    static const char16_t* GetSofumKindText(int32_t kind);         // null when unknown
    static int32_t ParseSofumKind(const char16_t* keyword);        // -1
    const std::u16string& FindSofumItemName(int32_t unique) const; // empty when no prop has that item
    bool MakeTooltip(int32_t number, char16_t* out, size_t capacity) const;

private:
    std::vector<Sofum> entries;
};
