// The small settings file that the client shares with its patcher: what is installed, and what the launcher is to do.
// Kept as "PatchInfo\Patch.ini", in one edition as lines of key=value. Read, changed and written on the spot.
#pragma once

#include "core/Idle.h"

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

class CEnvironmentMgr
{
public:
    enum Key : int32_t
    {
        kFileName,
        kPath,
        kVersion,
        kLanguage,
        kAgreement,
        kLiteCheck,
        kAutoStart,
        kKeys,
    };

    void ReadIni(std::u16string_view file); // missing keys read "0"
    bool WriteIni(std::u16string_view file) const;
    bool ReadText(std::u16string_view file); // false at the first line that makes no sense
    bool WriteText(std::u16string_view file) const;
    bool ParseLine(std::u16string_view line);

    const std::u16string& GetValue(Key key) const { return values[key]; }
    bool SetValue(std::u16string_view value, int32_t key); // false for version 0
    int32_t GetVersion() const { return version; }
    bool SetVersion(int32_t newVersion);
    int32_t GetLiteCheck() const { return liteCheck; }
    void SetLiteCheck(int32_t value);

private:
    bool HasAllKeys() const;

    std::array<std::u16string, kKeys> values;
    std::array<bool, kKeys> isSet{};
    int32_t version = 0, liteCheck = 0;
    Idle<int32_t> autoStart;
};
