/*
 * Holds the owner rows of one item, the head that belongs to them, the chosen row and whether an
 * answer is awaited. Filling the list does not end the wait; ClearPending has to be called for
 * that.
 */
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

// Who owned an item: asked of the server, a page at a time.
class ItemHistoryOwnerList
{
public:
    struct OwnerRow
    {
        std::byte bytes[64];
    };

    void Clear();
    void Request(uint32_t serialLow, uint32_t serialHigh, int32_t unique);
    bool AddRow(const OwnerRow& row);
    void SetHead(const char16_t* newKey, int32_t first, int32_t second);
    const std::vector<OwnerRow>& GetRows() const { return rows; }
    const std::u16string& GetKey() const { return key; }
    // An index other than 1 gives the first value, so none reads outside the array.
    int32_t GetValue(int32_t i) const { return values[i == 1]; }
    bool IsPending() const { return pending; }
    void ClearPending() { pending = false; }
    int32_t GetSelectedRow() const { return selectedRow; } // -1 none
    void SetSelectedRow(int32_t row) { selectedRow = row; }

private:
    std::u16string key;
    int32_t values[2] = {};
    std::vector<OwnerRow> rows;
    bool pending = false;
    int32_t selectedRow = -1;
};
