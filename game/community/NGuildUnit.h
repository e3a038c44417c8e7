// One guild with its members, texts, work and days.
#pragma once

#include "game/community/GuildRecord.h"
#include "game/community/NFriendList_Client.h"

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

// Joins the record from the server with what is gathered beside it: members, texts, days and
// crafts. SetRecord replaces the record and the name only, so the rest outlives an update. Many
// getters hand out pointers or references into the unit, which hold only as long as the unit and
// the entry do.
class NGuildUnit
{
public:
    static constexpr int32_t kMaxMembers = 100;
    // The array keeps up to 30 entries, but only the last 15 days go into the recent sums.
    static constexpr int32_t kDays = 30, kRecentDays = 15;

    struct Activity
    {
        int32_t day = 0, points = 0;
    };

    NGuildUnit() = default;
    explicit NGuildUnit(const GuildRecord& source) { SetRecord(source); }
    void SetRecord(const GuildRecord& source)
    {
        record = source;
        name = source.name;
    }
    // Can be written through. A name changed here does not reach GetName, which reads the copy
    // made by SetRecord.
    GuildRecord& GetRecord() { return record; }

    GuildId GetId() const { return record.id; }
    const char16_t* GetName() const { return name.c_str(); }
    int32_t GetLevel() const { return record.level; }
    int64_t GetExp() const { return record.exp; }
    int64_t GetMoney() const { return record.money; }
    int32_t GetPoint() const { return record.point; }
    // Place 1 is the second village; any other number gives the first.
    int32_t GetVillage(int32_t place) const { return record.villages[place == 1]; }
    NationId GetAffiliation() const { return record.nation; }
    int32_t GetMark() const { return record.mark; }
    // The number in the record, not the size of the list: SetRecord takes it from its source,
    // AddMember and RemoveMember set it to the size, and ClearMembers leaves it as it is.
    int32_t GetMemberCount() const { return record.members; }
    int32_t GetMaxMembers() const;
    int32_t GetLevelClass() const; // 1..5

    // 0 notice, 1 policy for points, 2 for money, 3 vacancies.
    const char16_t* GetPostedText(int32_t place) const; // null above 3
    void SetPostedText(int32_t place, std::u16string_view text);

    using Members = std::map<FullPersonId, GuildMember>; // of several servers, where persons share their numbers
    const Members& GetMembers() const { return members; }
    GuildMember* FindMember(FullPersonId key);
    // A search through all members; when a name occurs on several servers, the first by key is
    // found.
    GuildMember* FindMember(const char16_t* name);
    GuildMember* FindMemberByRank(int32_t rank);
    std::u16string_view GetMasterName() const; // empty without one
    bool AddMember(const GuildMember& member); // true when it is a new one
    bool RemoveMember(FullPersonId key);
    void ClearMembers() { members.clear(); }
    void ClearMemberAmounts();

    void AddActivity(int32_t day, int32_t points);
    void UpdateActivity(int32_t day, int32_t points);
    int32_t GetActivity(int32_t day) const;
    int32_t GetRecentPoints(int32_t today) const;
    void GetRecentActivity(Activity (&days)[kRecentDays], int32_t& sum, int32_t today) const;

    // One slot for each level class, so 1 below level 60 and 5 from level 110 on.
    int32_t GetCraftSlotCount() const { return GetLevelClass(); }
    bool IsCraftRunning() const;
    GuildCraftOrder& GetCraftOrder() { return craftOrder; }
    std::vector<GuildReservation>& GetReservations() { return reservations; }
    std::vector<GuildContribution>& GetContributions() { return contributions; }
    std::vector<GuildEvent>& GetHistory() { return history; } // the oldest first

private:
    GuildRecord record;
    std::u16string name;
    Members members;
    std::array<std::u16string, 4> postedTexts;
    // Filled from the front in the order in which days are added, not sorted by day.
    std::array<Activity, kDays> activity{};
    GuildCraftOrder craftOrder;
    std::vector<GuildReservation> reservations;
    std::vector<GuildContribution> contributions;
    std::vector<GuildEvent> history;
};

void LoadGuildLevels();
int64_t GetGuildLevelExp(int32_t level);    // where the level begins; 0 outside 1..120
int32_t GetGuildLevelPoints(int32_t level); // 0 likewise
int32_t GetGuildMemberLimit(int32_t level);
