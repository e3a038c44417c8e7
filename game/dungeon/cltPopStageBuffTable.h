// How the monsters of the five series of stages grow stronger, stage by stage.
#pragma once

#include <array>
#include <cstdint>

class cltCharCommon;

class cltPopStageBuffTable
{
public:
    static constexpr int32_t kSeries = 5, kStages = 30, kColumns = 15;

    cltPopStageBuffTable(); // reads the tables

    int32_t GetValue(int32_t series, int32_t column, int32_t stage, bool boss) const;       // series and stages from 1
    int32_t GetStageValue(int32_t column, const cltCharCommon* character, bool boss) const; // where he fights

private:
    struct Stage
    {
        int32_t ordinary[kColumns] = {}, boss[kColumns] = {};
    };
    void LoadData(int32_t series);

    std::array<std::array<Stage, kStages>, kSeries> stages;
};
