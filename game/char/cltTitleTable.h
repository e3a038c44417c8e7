// The titles that players can show over their names, and their marks.
#pragma once

#include "core/Lasting.h"
#include "core/WhoIds.h"
#include "net/TextField.h"

#include <array>
#include <cstdint>
#include <vector>

struct TitleMark
{
    int32_t index = 0;
    int32_t cell = 0;
    int16_t columns = 0, rows = 0;
    char16_t texture[128] = {};
};

struct SellExpRankRow // of last month's best sellers
{
    int32_t unique = 0;
    TextField<24> name;
    int16_t value = 0;
    int64_t total = 0;
};
static_assert(sizeof(SellExpRankRow) == 64);

class cltTitleTable
{
public:
    static constexpr int32_t kTitles = 448;

    cltTitleTable();

    const char16_t* GetTitleText(int32_t id) const; // null when it has none
    bool HasTitle(CharSlot slot, int32_t id) const;
    const TitleMark* GetTitleMark(int32_t index) const; // 1..447
    void SetRanking(const SellExpRankRow (&rows)[10]);
    const SellExpRankRow* GetRanking(int32_t i) const { return i >= 0 && i < 10 ? &ranking[i] : nullptr; }

private:
    void LoadMarks();

    OfConnection<std::array<SellExpRankRow, 10>> ranking;
    std::vector<TitleMark> marks;
};
