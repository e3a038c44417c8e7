// Events that game masters run: invasions, kill counts, training. Each of the four types has its dialog.
#pragma once

#include <array>
#include <cstdint>
#include <span>

// A forward declaration is enough, since messages are only taken by reference here.
class cltMsg;

class cltGMEventClient
{
public:
    // Sizes eventIds and bounds the index in GetEventId, so both follow when it changes.
    static constexpr int32_t kTypes = 4;

    void Reset();
    void Action(uint32_t now);

    bool IsKillCountHuntRunning() const;
    bool IsTrainingRunning() const;
    bool IsMarkedVillage(int32_t village) const;
    int16_t GetMusicSet() const { return musicSet; } // -1: none
    int32_t GetCurrentType() const { return currentType; }
    // The range is tested before the array is read: types -1 and 4 give -1, the same answer as a
    // type whose id is still -1.
    int32_t GetEventId(int32_t type) const { return type >= 0 && type < kTypes ? eventIds[type] : -1; }

    void NoticeAll(const char16_t* text);
    void MonsterChat(int32_t charId, const char16_t* text);
    void ShowUI(const cltMsg& msg);
    void HideUI(const cltMsg& msg);
    void PlayMusic(int16_t set, bool on, int32_t repeat);
    // The span only views the caller's numbers, which must stay alive during the call.
    void MarkVillages(std::span<const int16_t> villages, bool on);
    void SetSmokeVillages(std::span<const int16_t> villages, bool on);
    void Victory(int32_t type, int32_t eventId);
    void Fail(int32_t type, int32_t eventId);
    void RoundClear(const cltMsg& msg);
    void GuildNotice(const char16_t* text);
    void NextRound(int32_t type, int32_t eventId);
    void OnDialogData(uint16_t type, const cltMsg& msg); // counts and lists for the open dialog

    void RequestKillCount(int32_t eventId);
    void RequestTopRank(int32_t serial);
    void RequestCurrentState();
    void RequestRewardData(int32_t serial);
    void ReportStageKills(const std::array<int32_t, 6>& counts);

    void AddSmokeTimer(int32_t building, int32_t village, uint32_t milliseconds);
    bool SmokeTimerOver(int32_t building, int32_t village);

private:
    int16_t musicSet = -1;
    // Starts at 0, which is also a valid type, so 0 alone doesn't tell that a type was set.
    int32_t currentType = 0;
    // List one -1 for each type: std::array fills places left out with 0, which GetEventId would
    // hand out as an id.
    std::array<int32_t, kTypes> eventIds = { -1, -1, -1, -1 };
};
