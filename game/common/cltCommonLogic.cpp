/*
 * Sets up and takes down the shared logic object and checks that language, data version and patch
 * file fit together. CheckEdition drives the checks: it looks for the language, compares the
 * version that SetVersion reads with the patch file's, then applies the delete lists and reads the
 * setup names. Failures there go through RequestExit, which only leaves a mark, so the code after
 * it still runs.
 */
#include "game/common/cltCommonLogic.h"

#include "base/Directories.h"
#include "base/NationPath.h"
#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Format.h"
#include "engine/world/RoadPointDisplay.h"
#include "game/common/CEnvironmentMgr.h"
#include "game/common/Language.h"
#include "platform/File.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>

cltCommonLogic* pclLogic = nullptr;
std::atomic<uint32_t> cltCommonLogic::exitMark = 0;

cltCommonLogic::cltCommonLogic(std::u16string_view title, RunMode runMode, int32_t serviceArea)
    : title(std::u16string(title)), runMode(runMode), serviceArea(serviceArea)
{
    SetNationPathArea(serviceArea);
    SetLanguageCode(serviceArea);
    pclLogic = this;
}

cltCommonLogic::~cltCommonLogic()
{
    CreateRoadPointDisplay(nullptr);
    // In this order, not the members': later ones are used by the destructors of earlier ones.
#define MANAGER(type, name) pcl##name.reset();
#include "game/common/CommonManagers.inc"
#undef MANAGER
    // If another object has put itself into pclLogic since, it stays there.
    if (pclLogic == this)
        pclLogic = nullptr;
}

void StopWithout(const char* manager)
{
    std::fprintf(stderr, "%s is asked for before it is made\n", manager);
    std::abort();
}

// 0 means no request, so a clock of 0 is stored as 1, while 5000 stays 5000. With now set,
// pclLogic is not touched and may be null.
void cltCommonLogic::RequestExit(bool now) { exitMark = now ? 1 : std::max(pclLogic->GetClock(), 1u); }

// What a patch has left behind: files and folders that the new version must not find. Only the player's own folder can
// lose anything, and no path leads out of it.
static void ApplyDeleteList(std::u16string_view path)
{
    enum Action
    {
        DeleteOneFile = 1,
        DeleteWholeFolder = 2,
    };
    int32_t action = 0;
    std::u16string target;
    NDataReaderW table;
    if (!table.Load(path))
        return;
    for (table.BeginFirstSection(); !table.IsEnd(); table.NextLine())
    {
        // An unreadable row or an empty target is passed over before it can reach a delete call.
        // Action numbers other than 1 and 2 do nothing.
        if (!table.ReadRow(action, target) || target.empty())
            continue;
        if (action == DeleteOneFile)
            platform::DeleteFile(target);
        else if (action == DeleteWholeFolder)
            DeleteDirectoryTreeW(target.c_str());
    }
}

static void ApplyDeleteLists()
{
    ApplyDeleteList(u"LANG/ALL/DeleteFileList.ndt");
    ApplyDeleteList(LanguagePath(u"DeleteFileList.ndt"));
}

void cltCommonLogic::CheckEdition()
{
    if (!*GetLanguageFolder() || !LoadDefaultLanguage())
    {
        platform::ShowPrompt(u"File Loading Error", u"Cannot find language text files.");
        RequestExit(true);
    }

    constexpr int32_t kAreaWithTextFile = 5;
    const bool isText = serviceArea == kAreaWithTextFile;
    const char16_t* const patchFile = isText ? u"PatchInfo\\Patch.dat" : u"PatchInfo\\Patch.ini";
    CEnvironmentMgr patch;
    if (isText)
        patch.ReadText(patchFile);
    else
        patch.ReadIni(patchFile);
    version = SetVersion();
    const int32_t patched = patch.GetVersion();
    if (version != patched)
    {
        // The patch file is rewritten when the data is older but has a valid version, or when the
        // file holds no positive one: data 10205 against 10300 or against 0 writes 10205. Data
        // 10300 against 10205 leaves the file alone. Exit is requested in all of these cases.
        if ((version < patched && version > 0) || (version > patched && patched <= 0))
        {
            patch.SetVersion(version);
            isText ? patch.WriteText(patchFile) : patch.WriteIni(patchFile);
        }
        platform::ShowPrompt(u"Game Version Error !", u"Game version failed.");
        RequestExit(true);
    }
    patchFlag = patch.GetLiteCheck() == 1;

    ApplyDeleteLists();
    LoadSetupInfo();
}

// Goes through all rows, so the last readable number decides; 10100 is below the first version and
// gives -1. The number is only returned here, and CheckEdition stores it.
int32_t cltCommonLogic::SetVersion()
{
    constexpr int32_t kFirstVersion = 10101;
    std::u16string label;
    int32_t number = 0;
    bool read = false;
    NDataReaderW table;
    const bool loaded = table.Load(LanguagePath(u"VersionInfo.ndt"));
    if (loaded)
        for (table.BeginFirstSection(); !table.IsEnd(); table.NextLine())
            read |= table.ReadRow(label, number);

    const char16_t* fault = nullptr;
    if (!loaded)
        fault = u"Load VersionInfo.ndt Error";
    else if (!read)
        fault = u"Writting Version Failed : VersionNum = 0";
    else if (number == 0)
        fault = u"Writting Version Failed : Version = 0";
    else if (number < kFirstVersion)
        fault = u"No Input VersionInfo.ndt Error";
    if (!fault)
        return number;
    platform::ShowPrompt(u"cltCommonLogic::SetVersion", fault);
    return -1;
}

bool cltCommonLogic::GetVersionText(char16_t (&out)[32]) const
{
    // 20105 splits into 2, 1 and 5. Below 10000, which includes the -1 of a failed read, out is
    // left untouched.
    if (version < 10000)
        return false;
    FormatTo(out, u"%02d.%02d.%02d", version / 10000, version % 10000 / 100, version % 100);
    return true;
}

void cltCommonLogic::LoadSetupInfo()
{
    std::u16string chosen, name, value;
    NDataReaderW table;
    if (!table.Load(u"LANG/ALL/SetupInfo.ndt"))
        return;
    // Stops at the first readable row, which holds the chosen name.
    for (table.BeginFirstSection(); !table.IsEnd() && !table.ReadRow(chosen); table.NextLine())
        ;
    size_t slot = 0;
    // The slot moves on only after a readable row, so the names lie without gaps, and reading ends
    // when all 20 slots are full.
    for (table.BeginNextSection(); !table.IsEnd() && slot < setupNames.size(); table.NextLine())
        if (table.ReadRow(name, value))
            setupNames[slot++] = Left(name, 15);
    setupIndex = FindSetupName(chosen.c_str());
}

int32_t cltCommonLogic::FindSetupName(const char16_t* name) const
{
    // Upper and lower case count here, and null is looked up as an empty name.
    const auto found = std::ranges::find(setupNames, std::u16string_view(name ? name : u""));
    return found == setupNames.end() ? -1 : int32_t(found - setupNames.begin());
}
