// The heroes and mercenaries that the league of duels offers (DAV), and whose turn it is to choose from them.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "net/records/DAVLeague.h"

#include <array>
#include <cstdint>
#include <map>
#include <vector>

class cltDAVCharInfo
{
public:
    static constexpr int32_t kSkills = 5, kItems = 15, kStats = 6;

    struct SkillSet
    {
        std::array<int32_t, kSkills> magics{}; // -1: none
        std::array<Idle<int16_t>, kSkills> levels;
    };
    struct Equipment
    {
        int32_t kind = 0;
        std::array<int32_t, kItems> items{};
        std::array<uint8_t, kItems> marks{};
    };
    struct Turn
    {
        uint32_t start = 0; // of the client's clock
        int32_t length = 0; // milliseconds
        bool isMine = false;
        int32_t phase = kDAVNoPhase;
    };

    cltDAVCharInfo(); // reads the table

    const std::vector<int32_t>& GetHeroes() const { return heroes; }           // kinds, by name
    const std::vector<int32_t>& GetMercenaries() const { return mercenaries; } // by weapon, then by name
    const SkillSet* GetSkillSet(int32_t kind) const;                           // null: he is not of the league
    const Equipment* GetEquipment(int32_t kind) const;
    int32_t GetMaximum(int32_t stat) const { return stat >= 0 && stat < kStats ? maxima[size_t(stat)] : 0; }
    static std::array<int32_t, kStats> GetStats(int32_t kind);
    static std::array<int16_t, 5> GetDefaultLook(int32_t kind);

    const Turn& GetTurn() const { return turn; }
    void SetTurn(const Turn& newTurn) { turn = newTurn; }
    void ResetTurn() { turn = {}; }

private:
    struct Row;

    std::vector<int32_t> heroes, mercenaries;
    std::map<int32_t, SkillSet> skills;
    std::map<int32_t, Equipment> equipment;
    std::array<int32_t, kStats> maxima{};
    Turn turn;
    Lives ofHero{ LivesFor::Hero, turn };
};

const char16_t* GetDAVTierName(int32_t tier); // "" outside 0..7
