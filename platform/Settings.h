// What the program remembers outside its data files: named values under keys such as u"Software\\Quillo\\Qlauncher".
// They lie in one file in the player's folder that only the player can read. A missing value is a normal answer.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace platform
{
    inline constexpr std::u16string_view kProgramSettings = u"Kestrovia"; // settings of our own: service area, language

    std::optional<std::u16string> SettingText(std::u16string_view key, std::u16string_view name);
    std::optional<int32_t> SettingNumber(std::u16string_view key, std::u16string_view name);
    bool SetSetting(std::u16string_view key, std::u16string_view name, std::u16string_view value);
    bool SetSetting(std::u16string_view key, std::u16string_view name, int32_t value);
    bool RemoveSetting(std::u16string_view key, std::u16string_view name);

    // What belongs to the installation: which edition it is, and what its servers and portals expect. It stands below
    // [Kestrovia] in "Edition.ini" among the game's data; without it one of the program's own settings will do.
    std::optional<std::u16string> EditionText(std::u16string_view name);
    std::optional<int32_t> EditionNumber(std::u16string_view name);
}
