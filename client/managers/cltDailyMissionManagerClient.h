// The missions of the day.
#pragma once

#include "client/managers/MissionProgress.h"

#include <cstdint>

#include <map>

class IMission;

class cltDailyMissionManagerClient
{
public:
    // The progress comes by reference, so the caller keeps its own record.
    void OnDailyMission(int32_t operation, int32_t id, const MissionProgress& progress);
    void RequestHandIn(int32_t id);
    void CheckAnswer(int32_t id, const char16_t* text);
    void CheckWill();
    void CheckSummon(int32_t number);
    int32_t FindMissionId(int32_t type, int32_t target) const; // -1: none

    // The text goes into the caller's buffer; the return value is separate from it.
    bool GetName(int32_t id, char16_t* out, int32_t capacity) const;
    bool GetDescription(int32_t id, char16_t* out, int32_t capacity) const;
    bool GetProgressText(int32_t id, char16_t* out, int32_t capacity) const;
    int32_t GetRequired(int32_t id) const;
    int32_t GetCurrent(int32_t id) const;

    // Registering the same number again replaces the earlier pointer without deleting the mission
    // behind it.
    void RegisterSystem(int32_t system, IMission* mission) { systems[system] = mission; }
    void SetPeriod(int32_t type, int32_t target, int64_t start, int64_t end);

private:
    std::map<int32_t, MissionProgress> missions;
    // Raw pointers: destroying the map destroys no mission, so whoever registers one keeps it
    // alive while it is in use.
    std::map<int32_t, IMission*> systems;
};
