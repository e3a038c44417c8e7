// The buttons that a menu keeps in special modes of play. One mode may lie within another, as a fight in a dungeon
// does: the last that is still on decides, and who ends his own gives back no other's.
#pragma once

#include "game/MenuButton.h"

#include <bitset>
#include <cstddef>
#include <vector>

template <size_t buttons>
class ButtonModes
{
public:
    using Slots = std::bitset<buttons>;

    bool AreOn() const { return !modes.empty(); }
    const Slots& GetStaying() const { return modes.back().staying; } // while one is on
    void Begin(MenuMode mode, const Slots& staying)
    {
        End(mode);
        modes.push_back({ mode, staying });
    }
    bool End(MenuMode mode) // false: it was not on
    {
        return std::erase_if(modes, [=](const Mode& each) { return each.mode == mode; }) > 0;
    }
    void Clear() { modes.clear(); }
    void SetStaying(size_t slot, bool on) // in all of them
    {
        for (Mode& each : modes)
            each.staying[slot] = on;
    }

private:
    struct Mode
    {
        MenuMode mode;
        Slots staying;
    };
    std::vector<Mode> modes;
};
