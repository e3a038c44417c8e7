// The program's one patcher, and what others ask of it.
#include "base/Hashes.h"
#include "core/Utf.h"
#include "game/common/CEnvironmentMgr.h"
#include "patcher/NPatch.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "platform/Settings.h"

#include <fstream>
#include <iterator>
#include <memory>

static std::unique_ptr<NPatch> patcher;

NPatch* GetPatcher() { return patcher.get(); }

NPatch& CreatePatcher()
{
    if (!patcher)
        patcher = std::make_unique<NPatch>();
    return *patcher;
}

void DestroyPatcher() { patcher.reset(); }

bool RequestPatchFiles(std::u16string_view path, std::u16string_view filter, NPatch::Mode mode)
{
    if (!patcher || patcher->IsReady())
        return true;
    bool all = true;
    for (const std::u16string& file : patcher->CollectFolderFiles(path, filter))
        all &= patcher->RequestFile(file, mode) == NPatch::kThere;
    return all;
}

// --- The program's begin and end -------------------------------------------------------------------------------------

static bool IsText(int32_t serviceArea) { return serviceArea == 5; }
static const char16_t* SettingsFile(int32_t serviceArea)
{
    return IsText(serviceArea) ? u"PatchInfo\\Patch.dat" : u"PatchInfo\\Patch.ini";
}

static CEnvironmentMgr ReadSettings(int32_t serviceArea)
{
    CEnvironmentMgr settings;
    if (IsText(serviceArea))
        settings.ReadText(SettingsFile(serviceArea));
    else
        settings.ReadIni(SettingsFile(serviceArea));
    return settings;
}

// What patches have brought lies before the installed data. When these are updated it is old, and so is the player's
// copy of the settings.
void GiveWayToUpdate(int32_t serviceArea)
{
    constexpr std::u16string_view kKnown = u"PatchedInstallation";
    std::ifstream file(platform::FindInstalledPath(SettingsFile(serviceArea)), std::ios::binary);
    const std::string settings{ std::istreambuf_iterator<char>(file), {} };
    const std::u16string now = settings.empty() ? u"" : ToUtf16(Sha256Hex(settings));
    const auto known = platform::SettingText(platform::kProgramSettings, kKnown);
    if (now.empty() || known == now)
        return;
    if (known)
    {
        ForgetPatches();
        platform::DeleteFile(SettingsFile(serviceArea));
    }
    platform::SetSetting(platform::kProgramSettings, kKnown, now);
}

bool StartPatch(int32_t serviceArea, std::u16string_view address)
{
    if (ReadSettings(serviceArea).GetLiteCheck() != 1 || CreatePatcher().Start(ToUtf8(address)))
        return true;
    DestroyPatcher();
    platform::ShowPrompt(u"Warning", u"Please run KestroviaRun.exe file!.");
    return false;
}

void FinishPatch(int32_t serviceArea)
{
    if (!patcher)
        return;
    const bool complete = patcher->IsReady();
    patcher->Stop();
    CEnvironmentMgr settings = ReadSettings(serviceArea);
    settings.SetLiteCheck(complete ? 0 : 1);
    if (IsText(serviceArea))
        settings.WriteText(SettingsFile(serviceArea));
    else
        settings.WriteIni(SettingsFile(serviceArea));
    DestroyPatcher();
}
