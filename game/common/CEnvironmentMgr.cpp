/*
 * Moves seven settings between memory and either an ini section or lines of key=value. Whatever
 * comes in passes through SetValue, which stores the text, marks the key as set and updates the
 * number kept beside it. Both writers refuse until all keys are set, so a read normally comes
 * first.
 */
#include "game/common/CEnvironmentMgr.h"

#include "base/TableCells.h"
#include "platform/Ini.h"
#include "platform/TextFile.h"

#include <algorithm>

static constexpr std::u16string_view kSection = u"patch";
static constexpr size_t kLongestLine = 1023;
// Indexed by CEnvironmentMgr::Key, so both must keep the same order. The spellings are those in
// the files; changing one makes existing entries unreadable.
static constexpr std::u16string_view names[CEnvironmentMgr::kKeys] = { u"filename", u"path", u"version", u"langcode",
    u"aggrement", u"litecheck", u"autostart" };

// Sets all the keys, present in the file or not, so writing is possible afterwards.
void CEnvironmentMgr::ReadIni(std::u16string_view file)
{
    const platform::Ini ini(file);
    for (int32_t key = 0; key < kKeys; ++key)
        SetValue(ini.Text(kSection, names[key], u"0"), key);
}

bool CEnvironmentMgr::HasAllKeys() const { return std::find(isSet.begin(), isSet.end(), false) == isSet.end(); }

bool CEnvironmentMgr::WriteIni(std::u16string_view file) const
{
    if (!HasAllKeys())
        return false;
    platform::Ini ini(file);
    for (int32_t key = 0; key < kKeys; ++key)
        if (!ini.Set(kSection, names[key], std::u16string_view(values[key])))
            return false;
    return true;
}

// Values from lines before a bad one stay in place. True does not mean that all keys were there.
bool CEnvironmentMgr::ReadText(std::u16string_view file)
{
    platform::TextFile text(file, platform::TextMode::Read);
    if (!text.IsOpen())
        return false;
    for (std::u16string line; text.ReadLine(line);)
    {
        // Only the first character decides. Empty lines need their own test, or ParseLine would
        // reject them for want of an equals sign.
        const bool isRemark = line.empty() || std::u16string_view(u"\t\r /").find(line[0]) != std::u16string_view::npos;
        if (!isRemark && !ParseLine(line))
            return false;
    }
    return true;
}

bool CEnvironmentMgr::WriteText(std::u16string_view file) const
{
    if (!HasAllKeys())
        return false;
    platform::TextFile text(file, platform::TextMode::Write);
    for (int32_t key = 0; key < kKeys; ++key)
        if (!text.Print(u"%s=%s\n", names[key], values[key]))
            return false;
    return true;
}

// Splits at the first equals sign without trimming: "path=a=b" stores "a=b" under path.
bool CEnvironmentMgr::ParseLine(std::u16string_view line)
{
    const size_t equals = line.find(u'=');
    if (line.size() > kLongestLine || equals == line.npos)
        return false;
    const auto key = std::find(std::begin(names), std::end(names), line.substr(0, equals));
    if (key == std::end(names))
        return false;
    SetValue(line.substr(equals + 1), int32_t(key - names)); // a version of 0 is read, too
    return true;
}

bool CEnvironmentMgr::SetValue(std::u16string_view value, int32_t key)
{
    // The cast turns a negative key into a huge number, so one comparison covers both ends.
    if (uint32_t(key) >= kKeys)
        return false;
    values[key] = value.substr(0, kLongestLine);
    isSet[key] = true;
    const int32_t number = ParseInt(values[key]);
    switch (key)
    {
        case kVersion: version = number; return number != 0;
        case kLiteCheck: liteCheck = number; return true;
        case kAutoStart: autoStart = number; return true;
        default: return true;
    }
}

// Goes through SetValue to keep text and number in step. Its answer is dropped, so version 0
// succeeds here.
bool CEnvironmentMgr::SetVersion(int32_t newVersion)
{
    if (newVersion < 0)
        return false;
    SetValue(Format(u"%d", newVersion), kVersion);
    return true;
}

void CEnvironmentMgr::SetLiteCheck(int32_t value) { SetValue(Format(u"%d", value), kLiteCheck); }
