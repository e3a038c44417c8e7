/*
 * Loads one file of monster values per series and looks them up by series, stage and column.
 * Callers count series and stages from 1, the arrays from 0. GetStageValue takes series and stage
 * from the character's battle room and leaves the rest to GetValue.
 */
#include "game/dungeon/cltPopStageBuffTable.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBattleRoomInfo.h"
#include "game/char/cltCharCommon.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>
#include <iterator>

cltPopStageBuffTable::cltPopStageBuffTable()
{
    for (int32_t series = 0; series < kSeries; series++)
        LoadData(series);
}

void cltPopStageBuffTable::LoadData(int32_t series)
{
    constexpr size_t bossEvery = 5;
    // Series 0 reads StageMonBuff1, series 4 StageMonBuff5.
    const std::u16string path = LanguagePath(Format(u"PopStage/StageMonBuff%d.ndt", series + 1).c_str());
    std::array<Stage, kStages>& table = stages[size_t(series)];
    int32_t row[kColumns];
    size_t stage = 0;
    ReadSection(
        path, nullptr, u"NORMALSTAGEINFO",
        [&]
        {
            std::ranges::copy(row, table[stage].ordinary);
            return ++stage < table.size();
        },
        row);
    // Boss rows carry no stage of their own: they fill places 4, 9 and so on to 29, which are
    // stages 5 to 30. Bosses of the stages between keep zeros.
    stage = bossEvery - 1;
    ReadSection(
        path, nullptr, u"BOSSSTAGEINFO",
        [&]
        {
            std::ranges::copy(row, table[stage].boss);
            stage += bossEvery;
            return stage < table.size();
        },
        row);
}

int32_t cltPopStageBuffTable::GetValue(int32_t series, int32_t column, int32_t stage, bool boss) const
{
    if (column < 0 || column >= kColumns)
        return 0;
    // A series or stage out of range falls back to the first, while a wrong column gives 0.
    const size_t table = series >= 1 && series <= kSeries ? size_t(series) - 1 : 0;
    const Stage& found = stages[table][stage >= 1 && stage <= kStages ? size_t(stage) - 1 : 0];
    return boss ? found.boss[column] : found.ordinary[column];
}

int32_t cltPopStageBuffTable::GetStageValue(int32_t column, const cltCharCommon* character, bool boss) const
{
    constexpr int32_t stages = 22; // kind of battle
    const cltBattleRoomInfo* const room =
        character ? pclLogic->GetBattleManager().GetRoom(character->GetBattleRoomIndex()) : nullptr;
    const bool isOnStage = room && room->GetBattleKind() == stages;
    // Off a stage both settings read as 0, which GetValue turns into the first series and stage.
    const auto setting = [&](size_t i) { return isOnStage ? room->GetSettings().values[i] : 0; };
    return GetValue(setting(0), column, setting(1), boss);
}
