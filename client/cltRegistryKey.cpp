/*
 * Keeps the path of one settings key as text and reads or writes named values under it. The
 * constructor opens the developer's key, and Open switches to another. A failed read or write
 * empties the path, so later calls fail at once until Open is called again.
 */
#include "client/cltRegistryKey.h"

#include "game/common/cltCommonLogic.h"
#include "platform/Settings.h"

static std::u16string_view OwnKey(std::u16string_view key, std::u16string_view testKey)
{
    return GetIdcServerMode() > 0 ? testKey : key;
}

cltRegistryKey::cltRegistryKey() { Open(OwnKey(u"Software\\BRAXEL\\Kestrovia", u"Software\\BRAXEL\\KestroviaTest")); }

std::optional<std::u16string> cltRegistryKey::ReadValue(std::u16string_view name)
{
    auto value = key.empty() ? std::nullopt : platform::SettingText(key, name);
    if (!value)
        Close();
    return value;
}

template <class T>
static bool Write(std::u16string& key, std::u16string_view name, T value)
{
    if (!key.empty() && platform::SetSetting(key, name, value))
        return true;
    key.clear();
    return false;
}

bool cltRegistryKey::WriteNumber(std::u16string_view name, int32_t value) { return Write(key, name, value); }

bool cltRegistryKey::WriteString(std::u16string_view name, std::u16string_view value)
{
    return Write(key, name, value);
}

// The && chain stops at the first write that fails, and that write has closed the key; values
// written before it stay.
bool cltRegistryKey::WriteInstallInfo(std::u16string_view file, std::u16string_view folder, int32_t version)
{
    Open(OwnKey(u"Software\\Quillo\\Kestrovia", u"Software\\Quillo\\KestroviaTest"));
    return WriteNumber(u"VERSION", version) && WriteString(u"PATH", folder) && WriteString(u"FILENAME", file) &&
           WriteLiteCheck();
}

bool cltRegistryKey::WriteLiteCheck() { return WriteNumber(u"LITECHECK", liteCheck); }

// An open key without PATH gives empty text, but the failed read closes the key, so a second call
// gives "Registry Error".
std::u16string cltRegistryKey::ReadInstallPath()
{
    return key.empty() ? u"Registry Error" : ReadValue(u"PATH").value_or(std::u16string());
}
