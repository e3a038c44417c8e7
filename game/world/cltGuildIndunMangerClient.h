// The guild's dungeons: reservations, records and ranks.
#pragma once

#include <cstdint>

// The group and the reservation are only declared, which is enough to pass pointers to them; code
// that reads their members needs the full definitions.
struct GuildIndunGroup;
struct GuildIndunReservation;

class cltGuildIndunMangerClient
{
public:
    // Gives a pointer through which the caller can change the group; the name below comes back
    // read-only.
    GuildIndunGroup* GetIndunGroup(int32_t group);
    const char16_t* GetIndunGroupName(int32_t group) const;
    int32_t FindIndunGroupByName(const char16_t* name) const;
    int32_t FindGroupOfDungeon(int32_t dungeon) const;
    int32_t GetAvalonDungeon() const;
    bool IsCharInAvalonDungeon(int32_t slot) const;
    void RequestWarp(int32_t reservation);
    void RequestGiveUp(int32_t reservation);
    void RequestRankList(int32_t kind, int32_t group, int32_t page, int32_t current);
    void RequestRecord(int32_t kind);
    void RequestMyRank(int32_t kind, int32_t dungeon);
    void WarpToReservation(int32_t reservation);
    void OnGuildIndunEvent(int32_t event, int32_t side);
    GuildIndunReservation* GetReservation(int32_t side);
};
