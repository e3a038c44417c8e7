// Levels at which a buff holds for everybody, as the server tells them.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

struct BuffPeriodRow
{
    int32_t kind = 0;
    int32_t from = 0, to = 0;
    int32_t value = 0;
};

class cltBuffPeriodTable
{
public:
    static constexpr size_t kRows = 7;

    // Replaces the former rows. Whatever comes after the seventh is dropped: nine told rows leave
    // seven, three leave three.
    void SetRows(std::span<const BuffPeriodRow> told)
    {
        rows.assign(told.begin(), told.begin() + std::ptrdiff_t(told.size() < kRows ? told.size() : kRows));
    }
    bool IsInPeriod(int32_t kind, int32_t value) const;
    // As an unsigned number a negative index becomes huge, so one comparison refuses both ends.
    // The pointer holds only until the next SetRows.
    const BuffPeriodRow* GetRow(int32_t index) const
    {
        return uint32_t(index) < rows.size() ? &rows[size_t(index)] : nullptr;
    }
    int32_t GetCount() const { return int32_t(rows.size()); }

private:
    std::vector<BuffPeriodRow> rows;
};
