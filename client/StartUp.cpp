/*
 * Decides whether the client may start, and settles its launch string, account provider and mode.
 * ReadArguments makes a LaunchInfo from the command line, and PrepareStart carries it through the
 * checks: system language, fetched launcher, sign-on file, provider, mode file. Files are cleaned
 * away only after all of these have passed. GameMode.txt is both read and written here, so that a
 * start refused for its mode puts the file right for the next one.
 */
#include "client/StartUp.h"

#include "base/Directories.h"
#include "base/Strings.h"
#include "base/TableCells.h"
#include "client/cltRegistryKey.h"
#include "core/Format.h"
#include "game/common/CEnvironmentMgr.h"
#include "game/common/cltCommonLogic.h"
#include "platform/File.h"
#include "platform/Ini.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "platform/Settings.h"
#include "platform/TextFile.h"

#include <algorithm>

// Counted in UTF-16 units; it limits the web address, the joined launch string and the line from
// the sign-on file alike.
static constexpr size_t kLongestLaunchString = 1023;
static constexpr std::u16string_view kAutoEntry = u"ServerAutoRun";

static bool Contains(std::u16string_view text, std::u16string_view part)
{
    return text.find(part) != std::u16string_view::npos;
}

// "ServerAutoRun_3_7": world 3, entry 7
static void ReadAutoEntry(LaunchInfo& launch)
{
    // The bare word does not switch automatic entry on: something must follow it, and it must
    // stand at the very beginning.
    if (launch.launchString.size() <= kAutoEntry.size() || !launch.launchString.starts_with(kAutoEntry))
        return;
    launch.autoEnter.on = true;
    const auto fields = Split(launch.launchString, u"_");
    // A field that is absent leaves its value untouched: "ServerAutoRun_3" sets the world to 3 and
    // says nothing of the entry.
    if (fields.size() > 1)
        launch.autoEnter.world = ParseInt(std::u16string(fields[1]));
    if (fields.size() > 2)
        launch.autoEnter.entry = ParseInt(std::u16string(fields[2]));
}

// Arguments that are neither an address nor a program path are joined without a space between
// them: "ab" and "cd" become "abcd". Of several web addresses the last one stays.
LaunchInfo ReadArguments(std::span<const std::u16string> arguments)
{
    LaunchInfo launch;
    for (const std::u16string& argument : arguments)
    {
        // Asked before ".exe", so an address that happens to contain ".exe" still counts as an
        // address.
        if (Contains(argument, u"http"))
            launch.webAddress = argument.substr(0, kLongestLaunchString);
        else if (!Contains(argument, u".exe"))
            launch.launchString += argument;
    }
    // Only ever shortens. It comes before ReadAutoEntry, which thus sees the same text that is
    // kept.
    launch.launchString.resize(std::min(launch.launchString.size(), kLongestLaunchString));
    ReadAutoEntry(launch);
    return launch;
}

// Works from the general to the particular: the service area gives a first answer, and the launch
// string may replace it. In area 4, a string with "@VOKK" ends with kProviderVokk, not
// kProviderChina. An area outside the table leaves providerCode as it came.
void FindAccountProvider(LaunchInfo& launch, int32_t serviceArea)
{
    static constexpr struct
    {
        int32_t area;
        AccountProvider provider;
    } ofAreas[] = {
        { 1, kProviderOwn },
        { 4, kProviderChina },
        { 5, kProviderTaiwan },
        { 7, kProviderTovu },
    };
    static constexpr struct
    {
        std::u16string_view suffix;
        AccountProvider provider;
    } ofSuffixes[] = {
        { u"@VOKK", kProviderVokk },
        { u"@MOSKU", kProviderMosku },
        { u"@TULVANE", kProviderTulvane },
        { u"@OBRENTA", kProviderObrenta },
        { u"@TOVU", kProviderTovu },
    };

    for (const auto& each : ofAreas)
        if (each.area == serviceArea)
            launch.providerCode = each.provider;
    // Without a launch string the area's answer stands, and neither flag is set.
    if (launch.launchString.empty())
        return;

    constexpr size_t kMakersFields = 8;
    // This form wins over the suffixes below and also over the area: the provider goes back to
    // kProviderOwn even where the area chose another.
    if (Split(launch.launchString, u":@").size() == kMakersFields || Contains(launch.launchString, u"@QUILLO"))
    {
        launch.providerCode = kProviderOwn;
        launch.makerFlag = launch.suffixFlag = true;
        return;
    }
    // A suffix is found anywhere in the string, not just at its end; with several present, the
    // first in the table decides.
    for (const auto& each : ofSuffixes)
        if (Contains(launch.launchString, each.suffix))
        {
            launch.providerCode = each.provider;
            launch.suffixFlag = true;
            return;
        }
}

// --- The system ------------------------------------------------------------------------------------------------------

uint16_t GetSystemLanguageId(int32_t serviceArea)
{
    // clang-format off
    static constexpr uint16_t ids[] = { // by service area
        0x0409, 0x0412, 0x0409, 0x0411, 0x0804, 0x0404, 0x042A, 0x041E, 0x0419, 0x0409, 0x0409, 0x0421, 0x0409, 0x0C0A, 0x0416,
    };
    // clang-format on
    const bool known = serviceArea > 0 && serviceArea < int32_t(std::size(ids));
    // Areas from 1 to 14 have their own entry; zero, negative or larger numbers take entry 0,
    // which is 0x0409.
    const int32_t standard = ids[known ? serviceArea : 0];
    // A LanguageId in the program's settings goes before the table, so IsSystemSupported can
    // refuse a system only because of that setting.
    return uint16_t(platform::SettingNumber(platform::kProgramSettings, u"LanguageId").value_or(standard));
}

// Texts do not depend on the system's language here: only one that the player names himself can be a wrong one.
bool IsSystemSupported(int32_t serviceArea)
{
    // Keeps the low byte of a language number, so that every regional variant passes: 0x041E
    // becomes 0x1E, which area 7 accepts.
    constexpr uint16_t primaryLanguage = 0xFF;
    static constexpr struct
    {
        int32_t area;
        uint16_t mask, ids[6];
    } accepted[] = {
        { 1, 0xFFFF, { 1042, 2066 } },
        { 3, 0xFFFF, { 1041 } },
        { 4, 0xFFFF, { 1028, 2052, 3076, 4100 } },
        { 5, 0xFFFF, { 1028, 2052, 3076, 4100, 15369, 5124 } },
        { 7, primaryLanguage, { 0x1E } },
        { 11, primaryLanguage, { 0x21 } },
    };
    const auto* const edition = std::ranges::find(accepted, serviceArea, [](const auto& each) { return each.area; });
    // An area that is not listed accepts every language, and a file named pass.txt lifts the check
    // for all areas.
    if (edition == std::end(accepted) || platform::FileExists(u"pass.txt"))
        return true;
    const uint16_t id = GetSystemLanguageId(serviceArea) & edition->mask;
    // The shorter lists are filled up with zeros, so an id of 0 would match the filling if it were
    // not refused first.
    return id && std::ranges::find(edition->ids, id) != std::end(edition->ids);
}

static bool CheckSystem(int32_t serviceArea)
{
    constexpr int32_t thailand = 7;
    if (IsSystemSupported(serviceArea))
        return true;
    platform::ShowPrompt(u"Error", serviceArea == thailand ? u"This OS is not supported in Kestrovia\n"
                                                             u"This computer system locale was wrong."
                                                           : u"This OS is not supported in Kestrovia");
    return false;
}

// --- The launcher ----------------------------------------------------------------------------------------------------

// The patcher fetched a new launcher while the old one ran. True when it was put in place: the game starts anew. One
// that was installed is no fetched one: it could not be removed, and each start would end here.
static bool UpdateLauncher()
{
    constexpr std::u16string_view fetched = u"./PatchInfo/KestroviaRun.exe", launcher = u"./KestroviaRun.exe";
    constexpr std::u16string_view caption = u"케스트로비아 패치";
    constexpr int32_t tries = 5;
    if (platform::FindUserPath(fetched).empty())
        return false;
    // Counts failed copies: five of them end the attempt, with a box after each of the first four
    // to let the player close the old launcher.
    int32_t left = tries;
    while (!platform::CopyFile(fetched, launcher))
    {
        if (--left == 0)
            return false; // the next start tries again
        platform::ShowPrompt(
            caption, u"케스트로비아 패치 프로그램을 종료하신 후\r\n'확인' 버튼을 눌러 주시면 패치가 완료됩니다.");
    }
    platform::ShowPrompt(caption, u"패치가 완료되었습니다.\r게임을 다시 한번 실행해 주시기 바랍니다");
    platform::DeleteFile(fetched);
    return true;
}

// One that installs the game itself knows its version best.
static void TakeLaunchersVersion(const LaunchInfo& launch)
{
    const auto fields = Split(launch.launchString, u":");
    if (fields.size() < 2 || fields[0] != u"fromQLauncher")
        return;
    cltRegistryKey key;
    key.Open(cltRegistryKey::kLauncher);
    const std::u16string folder = key.ReadValue(u"PATH").value_or(std::u16string());
    const platform::Ini theirs(folder + u"\\patchinfo\\Patch.ini");
    // The folder is checked as well, since an empty one would make a path that begins at the
    // drive's root.
    if (folder.empty() || !theirs.IsLoaded())
        return;
    constexpr std::u16string_view own = u"PatchInfo\\Patch.ini";
    CEnvironmentMgr patch;
    patch.ReadIni(own);
    // Our own file is read first and written back only if SetVersion takes the other launcher's
    // number.
    if (patch.SetVersion(theirs.Number(u"patch", u"version")))
        patch.WriteIni(own);
}

// The portal may leave the session here instead of in the command line, which others can see. It serves once.
static void TakeSignOnFile(LaunchInfo& launch)
{
    constexpr std::u16string_view kSignOnFile = u"./Log Files/SSOSecondCommandLine.txt";
    std::u16string line;
    {
        // The inner block closes the file before DeleteFile below needs it.
        platform::TextFile file(kSignOnFile, platform::TextMode::Read, platform::TextEncoding::Utf16);
        if (!file.IsOpen())
            return;
        file.ReadLine(line);
    }
    // Replaces the command line's launch string altogether, even when the line is empty;
    // PrepareStart then ends the start.
    launch.launchString = line.substr(0, kLongestLaunchString);
    platform::DeleteFile(kSignOnFile);
}

// What each start removes: things of one run, and what older versions have left. Only the player's own folder loses
// anything.
static void CleanUp(const GameMode& mode)
{
    static constexpr std::u16string_view files[] = {
        u"Config\\ErrorLog.txt",
        u"NiMemory-Leaks.xml",
        u"NiMemory-Overview.xml ",
        u"Config/pd.dat",
        u"Config\\AreaNameShowed.txt",
        u"Config\\DialogDrawError.txt",
        u"Config\\MakeNPCChar.txt",
        u"NChar3D\\char\\HEROFSTF2\\HEROFSTF2_G596.nif",
        u"SmallSetup.exe",
        u"NChar3D\\Effect\\ITEM\\WPN_BOW1.kfm",
        u"NChar3D\\Effect\\ITEM\\WPN_BOW1.kf",
        u"NChar3D\\Effect\\ITEM\\WPN_BOW2.kfm",
        u"NChar3D\\Effect\\ITEM\\WPN_BOW2.kf",
        u"NChar3D\\Effect\\ITEM\\WPN_BOW3.kfm",
        u"NChar3D\\Effect\\ITEM\\WPN_BOW3.kf",
        u"Config\\CurrentProcess.txt",
        u"Config\\CrashedMemory.Txt",
        u"Config\\ClientMemCheck.Txt",
    };
    static constexpr std::u16string_view symbols[] = { u"Kestrovia.map", u"Kestrovia.pdb", u"Kestrovia_STRIPPED.pdb" };
    static constexpr const char16_t* folders[] = { u".\\Quest", u".\\TextMgr", u".\\NGImg\\TexAni", u".\\EventScn",
        u".\\LANG\\KOR\\QUEST", u".\\Font", u".\\Shaders\\Generated" };

    for (const std::u16string_view file : files)
        platform::DeleteFile(file);
    // Whoever wants to keep the debugging symbols puts a NotDeletePDB.txt beside them.
    if (!platform::FileExists(u"NotDeletePDB.txt"))
        for (const std::u16string_view file : symbols)
            platform::DeleteFile(file);
    for (const char16_t* folder : folders)
        DeleteDirectoryTreeW(folder);
    if (!mode.keepServerInfo)
        DeleteDirectoryTreeW(u".\\ServerInfo");
}

bool PrepareStart(LaunchInfo& launch, int32_t serviceArea)
{
    // True from UpdateLauncher also ends this start, as the new launcher has to run first.
    if (!CheckSystem(serviceArea) || UpdateLauncher())
        return false;
    // Must come before FindAccountProvider, which looks for the suffix in the final launch string.
    TakeSignOnFile(launch);
    FindAccountProvider(launch, serviceArea);
    if (launch.launchString.empty())
    {
        platform::ShowPrompt(u"웹로그인 필요",
            u"케스트로비아 홈페이지에서 로그인 후\r\n웹페이지의 메뉴에서 게임을 실행하셔야 합니다.\r\n\r\n"
            u"확인 버튼을 누르면 케스트로비아 홈페이지로 이동합니다.");
        return false;
    }
    // Read before CleanUp, which needs keepServerInfo to know whether the ServerInfo folder may
    // go.
    const std::optional<GameMode> mode = ReadGameModeFile();
    if (!mode)
        return false;
    SetIdcServerMode(mode->serverMode);
    CleanUp(*mode);
    TakeLaunchersVersion(launch);
    return true;
}

std::optional<GameMode> ReadGameModeFile()
{
    // The defaults ask for the client, so a file without a single number still lets the game
    // start.
    GameMode mode;
    {
        platform::TextFile file(u"GameMode.txt", platform::TextMode::Read);
        if (!file.IsOpen())
        {
            platform::ShowPrompt(u"Error", u" No <GameMode.txt> file");
            return {};
        }
        GameMode read{ .mode = 0 };
        const int count = file.ReadNumbers({ &read.mode, &read.second, &read.serverMode, &read.keepServerInfo });
        if (count > 0)
            mode = read;
        // The second number counts only in a full line of four: "2 5 1" gives mode 2 and
        // serverMode 1, but second 0.
        if (count < 4)
            mode.second = 0;
    }
    if (mode.mode == GameMode::kClient)
        return mode;
    platform::ShowPrompt(u"Restart", u"Please ReStart Kestrovia Client");
    // The reading file went out of scope above, so the same name can be opened for writing. This
    // start still ends; the next one finds the client's mode.
    WriteGameModeFile(GameMode::kClient, mode.second);
    return {};
}

bool WriteGameModeFile(int32_t mode, int32_t second)
{
    // Refused before the file is opened for writing, so a wrong mode leaves the old contents
    // alone.
    if (mode != GameMode::kTool && mode != GameMode::kClient)
        return false;
    platform::TextFile file(u"GameMode.txt", platform::TextMode::Write);
    if (!file.IsOpen())
    {
        platform::ShowPrompt(u"Error", u" Fail to Create <GameMode.txt> file");
        return false;
    }
    return file.Print(u"%d %d 0", mode, second);
}
