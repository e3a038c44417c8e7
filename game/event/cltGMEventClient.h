// Events that game masters run: hunts, training and invasions. The server drives them; each type has its windows.
#pragma once

#include "core/Lifetime.h"
#include "core/Owned.h"
#include "core/WhoIds.h"
#include "net/records/GmEvents.h"

#include <array>
#include <cstdint>
#include <span>
#include <string>
#include <vector>

class CFGMEventKillCountDlg;
class VillageSmoke;

class cltGMEventClient
{
public:
    enum Type : int32_t
    {
        kHunt = 1,
        kTraining = 2,
        kInvasion = 3,
        kTypes,
    };

    struct Running : GmEvent
    {
        uint32_t startTime = 0; // client clock
        int32_t kills = 0;      // of all together
        int32_t ownKills = 0;
        bool hasResult = false; // for the player, who has taken part
    };

    void Reset();
    void Action(uint32_t now);

    bool IsKillCountHuntRunning() const { return GetEventId(kHunt) >= 0; }
    bool IsTrainingRunning() const { return GetEventId(kTraining) >= 0; }
    bool IsMarkedVillage(int32_t village) const;
    const Running& GetHunt() const { return events[kHunt]; }
    int32_t GetCurrentType() const { return currentType; }
    int32_t GetEventId(int32_t type) const { return type >= 0 && type < kTypes ? events[size_t(type)].event : -1; }

    void NoticeAll(std::u16string_view text);
    void MonsterChat(CharId charId, std::u16string_view text);
    void GuildNotice(std::u16string_view text);
    void ShowUI(const GmEvent& event);
    void HideUI(const GmEvent& event);
    void PlayMusic(const GmEventMusic& music);
    bool PlayMusicAgain() const; // after a battle's; false: the events have none now
    void MarkVillages(std::span<const int16_t> villages, bool on);
    void SetSmokeVillages(std::span<const int16_t> villages, bool on);
    void End(int32_t type, int32_t eventId, bool isWon);
    void NextRound(int32_t type, int32_t eventId);
    void RoundClear(int32_t eventId, int32_t goal, int32_t round);
    void SetTotalKills(const GmEventKills& kills);
    void SetOwnKills(const GmEventKills& kills);

    void RequestKillCount(int32_t eventId);
    void RequestTopRank(int32_t serial);

private:
    Running& Current() { return events[size_t(currentType)]; }
    CFGMEventKillCountDlg* GetCounter(bool open);
    void CloseWindows(); // of the one that is shown
    void UpdateWindows();
    void EndMusic();

    std::array<Running, kTypes> events;
    std::vector<int16_t> markedVillages;
    Owned<VillageSmoke> smoke; // null: no village burns
    int16_t musicSet = -1;
    int32_t musicRepeat = 0; // how often it is to be played; 0: for ever
    int32_t currentType = 0;
    bool startsRound = false;
    Lives ofHero{ LivesFor::Hero, [this] { Reset(); } };
};
