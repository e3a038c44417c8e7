// The client's instance dungeons: who lives in them, how long they stay open, what they reward.
#pragma once

#include <cstdint>

// These types appear below only as pointers or references, so declaring them is enough and their
// headers stay out of this one.
class cltNPCManagerClient;
class cltRaidGroupIndunManagerClient;
struct IndunTimeRecord;
struct QuestLocation;

class cltIndunMangerClient
{
public:
    // One capacity is given for both arrays, so kinds and levels must each have room for that many
    // entries.
    int32_t GetIndunMonsterKinds(int32_t dungeon, int32_t* kinds, int32_t* levels, int32_t capacity) const;
    int32_t GetKindPositions(int32_t kind, int32_t dungeon, QuestLocation* out, int32_t capacity) const;
    void AddDungeonNPCLocations(cltNPCManagerClient& table) const;
    int32_t FindMonsterLocations(int32_t kind, QuestLocation* out, int32_t capacity) const;
    void ApplyIndunTime(int32_t kind, const IndunTimeRecord* records);
    void RequestIndunTime();
    void FormatIndunTime(uint32_t milliseconds, char16_t* out, int32_t capacity) const;
    void CreateIndunSuccess(const char16_t* text);
    cltRaidGroupIndunManagerClient* GetRaidGroupManager() const;
};

// Free functions: a name can be looked up without a cltIndunMangerClient at hand.
int32_t GetIndunKindByName(const char16_t* name);
int32_t FindIndunIndexByName(const char16_t* name);
