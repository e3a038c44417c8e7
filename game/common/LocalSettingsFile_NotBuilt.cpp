/*
 * Reads and writes no settings: the accessors pass straight to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/common/LocalSettingsFile.h"

// Stays empty, so the static object below ends the run without touching the file.
LocalSettingsFile::~LocalSettingsFile() {}

int32_t LocalSettingsFile::GetInt(const char16_t*, int32_t) { return NOT_BUILT("local settings"); }

void LocalSettingsFile::SetInt(const char16_t*, int32_t) { NOT_BUILT("local settings"); }

bool LocalSettingsFile::Save() { return NOT_BUILT("local settings"); }

void LocalSettingsFile::Load() { NOT_BUILT("local settings"); }

LocalSettingsFile& GetLocalSettings()
{
    static LocalSettingsFile settings(u"config\\localData.dat");
    return settings;
}
