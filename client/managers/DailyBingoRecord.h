// The day's bingo card. Handlers fill it first, then the dialog.
#pragma once

#include <array>
#include <cstdint>

struct ItemLocation;

class DailyBingoRecord
{
public:
    using Numbers = std::array<int32_t, 25>;
    // Plain values that start at 0; SetMission replaces all of them together.
    struct Mission
    {
        int32_t type = 0, key = 0, goal = 0, progress = 0;
        int32_t state = 0; // 2: finished
        int32_t textId = 0;
    };

    void RequestInfo();
    void RequestRewardBits();
    void RequestMissionGiveUp(const ItemLocation* item);

    // Kinds and counts are replaced together, so that both arrays belong to the same card.
    void SetCard(const Numbers& newKinds, const Numbers& newCounts)
    {
        kinds = newKinds;
        counts = newCounts;
    }
    // Hands out copies, which do not follow a later SetCard.
    void GetCard(Numbers& outKinds, Numbers& outCounts) const
    {
        outKinds = kinds;
        outCounts = counts;
    }
    void SetRewardInfo(uint32_t opened, uint32_t claimed, uint32_t lines, int32_t newState);
    // Replaces the whole set of bits instead of adding to it, as the next two setters do, so
    // callers pass all bits that are to stay set.
    void SetReward(uint32_t opened) { openedCells = opened; }
    void SetExtraReward(uint32_t claimed) { claimedExtras = claimed; }
    void SetRewardBits(uint32_t lines) { completedLines = lines; }
    void SetMission(const Mission& newMission) { mission = newMission; }
    void UpdateMission(int32_t type, int32_t progress, int32_t newState, bool force);
    // Refers to the live member: a later SetMission shows through it.
    const Mission& GetMission() const { return mission; }

private:
    Numbers kinds{}, counts{};
    uint32_t openedCells = 0, claimedExtras = 0, completedLines = 0; // bits
    int32_t state = 0;
    Mission mission;
};
