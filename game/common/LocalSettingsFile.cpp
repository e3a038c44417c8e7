/*
 * Keeps settings as text in a map, loaded on the first get or set and written back as one
 * "key=value" line each. Setting a value changes only the map; the file follows on Save or
 * destruction.
 */
#include "game/common/LocalSettingsFile.h"

#include "base/DataFile.h"
#include "base/Strings.h"
#include "base/TableText.h"
#include "core/Format.h"

LocalSettingsFile::~LocalSettingsFile() { Save(); }

void LocalSettingsFile::Load()
{
    // Set before reading, so a file that cannot be read is not tried again at every access.
    loaded = true;
    TableText text;
    if (!text.Load(path, TableText::Form::Wide))
        return;
    std::u16string_view all(text.Begin(), size_t(text.End() - text.Begin()));
    all = all.substr(0, all.find(u'\0'));
    if (all.starts_with(u'\xFEFF'))
        all.remove_prefix(1);
    // Lines without an equals sign are dropped, and emplace keeps the first of duplicate keys.
    for (const std::u16string_view line : Split(all, u"\n"))
        if (const size_t equals = line.find(u'='); equals != line.npos)
            values.emplace(line.substr(0, equals), line.substr(equals + 1));
}

int32_t LocalSettingsFile::GetInt(const char16_t* key, int32_t missing)
{
    if (!loaded)
        Load();
    const auto found = values.find(key);
    return found == values.end() ? missing : int32_t(ParseInteger(found->second));
}

void LocalSettingsFile::SetInt(const char16_t* key, int32_t value)
{
    if (!loaded)
        Load();
    values[key] = Format(u"%d", value);
}

bool LocalSettingsFile::Save()
{
    if (values.empty())
        return true;
    std::u16string text(1, u'\xFEFF'); // the first character is no part of the first key
    for (const auto& [key, value] : values)
        text.append(key).append(u"=").append(value).append(u"\n");
    // The size is in bytes and includes the closing zero, where Load cuts the text.
    return EncodeToFileW(path, text.c_str(), uint32_t((text.size() + 1) * sizeof(char16_t)));
}

LocalSettingsFile& GetLocalSettings()
{
    static LocalSettingsFile settings(u"config\\localData.dat");
    return settings;
}
