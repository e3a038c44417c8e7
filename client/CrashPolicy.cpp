/*
 * Decides the name and folder of a crash report and hands the dumper a policy and a writer of
 * display facts. InstallCrashPolicy comes first, and RenewCrashFacts prepares the dumper again
 * later. With the address sanitizer both do nothing.
 */
#include "client/CrashPolicy.h"

#include "client/StartUp.h"
#include "core/Format.h"
#include "game/cltClientConfig.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/Machine.h"
#include "platform/Paths.h"
#include "platform/TextFile.h"

// The address sanitizer says more of a fault than a report could.
#if defined(__SANITIZE_ADDRESS__)
static constexpr bool kSanitized = true;
#elif defined(__has_feature)
static constexpr bool kSanitized = __has_feature(address_sanitizer);
#else
static constexpr bool kSanitized = false;
#endif

static std::u16string Date()
{
    const SysTime now = platform::Clock::LocalTime();
    return Format(
        u"%02d_%02d_%02d-%02d_%02d_%02d", now.month, now.day, now.year % 100, now.hour, now.minute, now.second);
}

// On a test server the last run tells in its fifth line who played.
static bool WasGameMaster()
{
    constexpr int32_t firstMaster = 100, linesBefore = 4;
    platform::TextFile file(u"config\\pd.dat", platform::TextMode::Read);
    std::u16string line;
    // Skips four lines and stops early in a shorter file; the number is then not read and the
    // answer is no.
    for (int32_t i = 0; i < linesBefore && file.ReadLine(line); i++)
        ;
    int32_t level = 0;
    return file.ReadNumbers({ &level }) && level >= firstMaster;
}

// Where "FullDump.txt" wants the reports; nothing without that file. No folder outside of the game's is written to.
static std::optional<std::u16string> ReportFolder()
{
    // Three answers: nothing without the file, a folder ending in a slash, or an empty text when
    // the file names no folder or one that may not be written to.
    platform::TextFile file(u"FullDump.txt", platform::TextMode::Read);
    if (!file.IsOpen())
        return {};
    std::u16string folder;
    file.ReadLine(folder);
    folder = folder.substr(0, folder.find_first_of(u" \t"));
    if (!folder.empty() && !folder.ends_with(u'\\') && !folder.ends_with(u'/'))
        folder += u'\\';
    // The path check gets a file name, so an "x" is added to stand for one in that folder.
    return platform::PathForWriting(folder + u"x").empty() ? std::u16string() : folder;
}

void NDumper_KZ1::Policy::MakeDumpPath(char16_t (&path)[260])
{
    static int32_t number = 0;
    GameMode mode;
    platform::TextFile(u"GameMode.txt", platform::TextMode::Read)
        .ReadNumbers({ &mode.mode, &mode.second, &mode.serverMode });

    const auto folder = ReportFolder();
    // Asks whether there is an answer, not whether it is empty: an empty folder still gives a full
    // report, with no folder before its name.
    if (folder || (mode.mode == GameMode::kClient && mode.serverMode == 1 && WasGameMaster()))
        FormatTo(path, u"%s%s-Kestrovia_FULL.dmp", folder.value_or(u""), Date());
    else if (mode.mode == GameMode::kClient)
        FormatTo(path, u"KestroviaLog.dat");
    else
        FormatTo(path, u"%s-Kestrovia%02d.dmp", Date(), number++);
}

void WriteDirectXInfo(char16_t (&text)[1024])
{
    FormatTo(text, u"OpenGL : %s\r\nFullScreen : %d\r\n", platform::GetDisplayAdapter().driver,
        int32_t(GetClientConfig().fullScreenInUse));
}

void RenewCrashFacts()
{
    if (!kSanitized)
        NDumper::GetInstance().Prepare();
}

void InstallCrashPolicy()
{
    if (kSanitized)
        return;
    NDumper& dumper = NDumper::GetInstance();
    dumper.AddInfoWriter(WriteDirectXInfo, u"NDumper_KZ1", u"DirectX");
    dumper.SetPolicy(std::make_unique<NDumper_KZ1::Policy>());
}
