#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <vector>

class cltCharClient;
class cltKindInfo;

// In fights of guilds the side counts, not who one is; red is the lowest byte.
std::optional<uint32_t> GetSideColour(const cltCharClient& character);

// The colour of the name over a character's head.
class cltCharNameColorManager
{
public:
    cltCharNameColorManager() { Load(); }

    uint32_t GetColor(const cltCharClient& character) const;
    uint32_t GetColorAtHome(bool isPlayer, const cltKindInfo& kind) const; // of who is only there

private:
    void Load();
    uint32_t GetLevelColour(int32_t difference) const;

    enum Named
    {
        User,
        NPC,
        Sol,
        HuntSol,
        RedTeam,
        BlueTeam,
        kNamed
    };
    struct LevelRow // by how much a monster is above the player
    {
        int32_t lowest, highest;
        uint32_t colour;
    };
    std::array<uint32_t, kNamed> named{};
    std::vector<LevelRow> rows;
};
