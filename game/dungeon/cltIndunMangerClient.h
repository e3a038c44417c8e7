// The client's instance dungeons, whatever their kind: who lives in them, when they open again, what it takes.
#pragma once

#include "core/Lasting.h"
#include "game/dungeon/IndunTypes.h"
#include "game/dungeon/cltIndunManagerClient_Old.h"

#include <array>
#include <span>

class cltNPCManagerClient;
class cltRaidGroupIndunManagerClient;

class cltIndunMangerClient
{
public:
    cltIndunMangerClient();
    ~cltIndunMangerClient();

    cltRaidGroupIndunManagerClient& GetRaidGroupManager() const { return *raidGroups; }
    void LoadIndunResetTable(); // once the managers of all kinds are there
    bool HasResetButton(IndunKind kind) const;

    std::vector<IndunMonster> GetIndunMonsterKinds(int32_t dungeon, size_t max) const;
    std::vector<IndunCell> GetKindPositions(int32_t kind, int32_t dungeon, size_t max) const;
    std::vector<IndunLocation> FindMonsterLocations(int32_t kind, size_t max) const;
    void AddDungeonNPCLocations(cltNPCManagerClient& people) const;

    void ApplyIndunTime(IndunKind kind, std::span<const IndunTimeRecord> records) const;
    void RequestIndunTime(); // at most once a second
    // The server's clock, by which these times run: seconds, whatever zone the player lives in.
    void SetServerClock(int64_t seconds);
    int64_t GetServerClock() const;
    static std::u16string FormatIndunTime(int32_t milliseconds);          // of a stay
    std::u16string GetTimeUntilOpen(const IndunTimeRecord& record) const; // in days, too; empty: it is open

private:
    // False for a dungeon that cannot be looked into. A troop of -1: only the monsters of its file.
    static bool FindTroop(int32_t dungeon, int32_t& troop);

    std::unique_ptr<cltRaidGroupIndunManagerClient> raidGroups;
    std::array<bool, 3> resetButtons{}; // of persons, guilds, nations
    OfHero<uint32_t> lastRequest = 0;
    int64_t serverClock = 0; // 0: not told
    uint32_t serverClockTold = 0;
};

int32_t FindIndunIndexByName(const char16_t* name);
