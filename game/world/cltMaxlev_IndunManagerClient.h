// The training dungeon of the highest level: rounds, stages, score.
#pragma once

#include <cstdint>

class cltMaxlev_IndunManagerClient
{
public:
    void StartRound(int32_t round);
    void OnMaxlevEvent(int32_t event);
    void SetStageCount(int32_t count);
    void SetStageValue2(int32_t value);
    void AddStageValue3(int32_t value);
    void SetScore(int32_t score);
    void StartCountdown(int32_t seconds);
    void MarkClosingTime(uint32_t time);
    void HideMenus();
    void RestoreMenus();
};
