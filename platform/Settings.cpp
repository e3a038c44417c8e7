/*
 * Reads and writes named values in one settings file and lets an installed edition file override
 * the program's own settings. Each call opens the settings file afresh under the lock; the writing
 * calls take a Turn on it too, before they open it, so that they change what the file holds at
 * that moment. The Edition functions ask the installation's file first and fall back to
 * SettingText or SettingNumber.
 */
#include "platform/Settings.h"

#include "platform/Ini.h"
#include "platform/Turn.h"

#include <mutex>

namespace platform
{
    // Read anew each time: it happens a few times a run, and several running games share the file.
    static std::mutex lock;
    static constexpr std::u16string_view kFile = u"UserSettings.ini";

    static Ini OpenSettings() { return Ini(kFile, TextEncoding::Utf16); }

    std::optional<std::u16string> SettingText(std::u16string_view key, std::u16string_view name)
    {
        const std::lock_guard guard(lock);
        const Ini ini = OpenSettings();
        return ini.Has(key, name) ? std::optional(ini.Text(key, name)) : std::nullopt;
    }

    std::optional<int32_t> SettingNumber(std::u16string_view key, std::u16string_view name)
    {
        const std::lock_guard guard(lock);
        const Ini ini = OpenSettings();
        // Has is asked first, so that a stored 0 stays different from a missing value.
        return ini.Has(key, name) ? std::optional(ini.Number(key, name)) : std::nullopt;
    }

    bool SetSetting(std::u16string_view key, std::u16string_view name, std::u16string_view value)
    {
        const std::lock_guard guard(lock);
        const Turn turn(kFile);
        // The temporary Ini is gone before the Turn and then the lock are released.
        return OpenSettings().Set(key, name, value);
    }

    bool SetSetting(std::u16string_view key, std::u16string_view name, int32_t value)
    {
        const std::lock_guard guard(lock);
        const Turn turn(kFile);
        return OpenSettings().Set(key, name, value);
    }

    bool RemoveSetting(std::u16string_view key, std::u16string_view name)
    {
        const std::lock_guard guard(lock);
        const Turn turn(kFile);
        return OpenSettings().Remove(key, name);
    }

    // Takes no lock itself: SettingText locks the mutex, which one thread must not lock twice.
    std::optional<std::u16string> EditionText(std::u16string_view name)
    {
        const Ini edition = Ini::OfInstallation(u"Edition.ini");
        return edition.Has(kProgramSettings, name) ? std::optional(edition.Text(kProgramSettings, name))
                                                   : SettingText(kProgramSettings, name);
    }

    std::optional<int32_t> EditionNumber(std::u16string_view name)
    {
        const Ini edition = Ini::OfInstallation(u"Edition.ini");
        return edition.Has(kProgramSettings, name) ? std::optional(edition.Number(kProgramSettings, name))
                                                   : SettingNumber(kProgramSettings, name);
    }
}
