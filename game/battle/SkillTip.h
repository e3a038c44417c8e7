// What the menus of both sorts of battles say of a skill.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

struct SkillTip
{
    std::u16string_view name; // with its key
    int32_t level = 0;
    bool isActive = true; // else it works by itself
    bool isUsable = false, isSwitchedOn = false;
    int32_t turnsLeft = 0; // until it can be used
    std::u16string_view description;

    std::u16string GetText() const;
};

std::u16string WrapDescription(std::u16string_view text); // breaks long lines behind a comma or a blank
