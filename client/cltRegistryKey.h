// Where other programs of the maker find the installed game, and the game finds them: named values under one open key
// of the player's settings. On a test server the game has keys of its own.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class cltRegistryKey
{
public:
    static constexpr std::u16string_view kLauncher = u"Software\\Quillo\\Qlauncher";

    cltRegistryKey(); // the developer's key is open

    void Open(std::u16string_view newKey) { key = newKey; }
    void Close() { key.clear(); }

    // A failure closes the key.
    std::optional<std::u16string> ReadValue(std::u16string_view name);
    bool WriteNumber(std::u16string_view name, int32_t value);
    bool WriteString(std::u16string_view name, std::u16string_view value);

    // What the launcher asks for, under the publisher's key, which stays open.
    bool WriteInstallInfo(std::u16string_view file, std::u16string_view folder, int32_t version);
    bool WriteLiteCheck();
    std::u16string ReadInstallPath(); // "Registry Error" when no key is open

private:
    std::u16string key; // empty: none is open
    int32_t liteCheck = 0;
};
