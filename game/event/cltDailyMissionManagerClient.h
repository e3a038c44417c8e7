// The missions that the player has taken on: how far each has come, and the few things about them that only the client
// can see. Whoever hands missions out is told what becomes of them.
#pragma once

#include "core/Lifetime.h"
#include "net/records/MissionProgress.h"

#include <cstdint>
#include <map>
#include <string>

class IMission;
class cltMissionTable;
struct MissionCheck;

class cltDailyMissionManagerClient
{
public:
    void OnDailyMission(int32_t operation, int32_t id, const MissionProgress& progress);
    void RequestHandIn(int32_t id);
    void CheckAnswer(int32_t id, const char16_t* text);
    void CheckWill();
    void CheckSummon(int32_t number);
    int32_t FindMissionId(int32_t starter, int32_t value) const; // -1: none

    const MissionProgress* Find(int32_t id) const; // null: not taken on
    std::u16string GetName(int32_t id) const;
    std::u16string GetDescription(int32_t id) const;
    std::u16string GetProgressText(int32_t id) const;

    void RegisterSystem(int32_t system, IMission* mission) { systems[system] = mission; }

private:
    IMission* FindSystem(int32_t id) const;
    void RefreshList() const;

    std::map<int32_t, MissionProgress> missions;
    std::map<int32_t, IMission*> systems;
    Lives ofHero{ LivesFor::Hero, missions };
};
