// How strong the kinds of characters are, as the file of kinds says it. The game's own kinds stay as they are.
#pragma once

#include "tools/TableDocument.h"

#include <cstdint>
#include <map>

class MonsterStatTable
{
public:
    static constexpr int32_t kStats = 10;
    enum Set // a second one counts in contests
    {
        kNormal,
        kContest,
        kSets
    };

    bool Load();
    bool Save();

    bool Has(int32_t kind) const { return rows.contains(kind); }
    int32_t Get(int32_t kind, int32_t stat, Set set) const;
    void Put(int32_t kind, int32_t stat, Set set, int32_t value);
    std::u16string GetAttributes(int32_t kind) const;
    void SetAttributes(int32_t kind, std::u16string_view text);

private:
    size_t RowOf(int32_t kind) const; // beyond the last for an unknown one

    TableDocument document;
    std::map<int32_t, size_t> rows; // by kind: that of the own language, else the one for all
};
