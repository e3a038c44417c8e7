/*
 * Lets a child process crash and reads the report it leaves behind. EXPECT_EXIT runs
 * CrashWithReport in the child, so its policy, environment and info writer do not reach the other
 * tests; the two processes share only the folder. The parent then looks for the cause, the added
 * information and the failing function, and makes sure that the player's secret is absent.
 */
#include "base/NDumper.h"

#include "core/Format.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "tests/TestFolder.h"

#include <dlfcn.h>
#include <gtest/gtest.h>
#include <sys/stat.h>

#include <csignal>
#include <cstdlib>
#include <stdexcept>
#include <thread>

namespace
{
    constexpr char kSecret[] = "password-of-the-player";

    class TestPolicy : public NDumper::Policy
    {
    public:
        explicit TestPolicy(bool on) : on(on) {}
        bool ShouldDump() override { return on; }
        void MakeDumpPath(char16_t (&path)[260]) override { FormatTo(path, u"Dumps\\crash.txt"); }

    private:
        bool on;
    };

    // Kept out of line so that it has a frame and an address of its own, which the test looks up
    // in the call stack.
    [[gnu::noinline]] void Fault(int signal)
    {
        if (signal == SIGABRT)
            throw std::runtime_error("no such map");
        raise(signal);
        // Reached only if the signal did not kill; the process then dies of SIGABRT and the test
        // fails for SIGSEGV.
        std::abort();
    }

    void CrashWithReport(int signal, bool on)
    {
        // The secret lies in the environment and in memory, two places from which a careless
        // report could copy it.
        setenv("KESTROVIA_SESSION", kSecret, 1);
        const std::string inMemory = kSecret;
        NDumper::GetInstance().SetPolicy(std::make_unique<TestPolicy>(on));
        NDumper::GetInstance().AddInfoWriter(
            [](char16_t(&text)[1024]) { FormatTo(text, u"FullScreen : %d\r\n", 1); }, u"shell", u"display");
        std::thread(Fault, signal).join(); // what nobody catches there leaves the stack as it is
        // Not reached after a crash; it keeps the string in use, so that it is not optimized away.
        std::puts(inMemory.c_str());
    }
}

TEST(NDumper, LeavesAReportToActOn)
{
    const struct
    {
        int signal;
        const char* cause;
        const char* detail;
    } cases[] = {
        { SIGSEGV, "발생 원인 : 잘못된 참조가 발생하였습니다\r\n", "Signal 0xb" },
        { SIGABRT, "발생 원인 : Microsoft C++에서 오류가 발생하였습니다.\r\n", "runtime_error: no such map" },
    };
    for (const auto& c : cases)
    {
        TestFolder folder;
        platform::MakeFolders(u"Dumps");
        EXPECT_EXIT(CrashWithReport(c.signal, true), testing::KilledBySignal(c.signal), "");
        const std::string report = platform::ReadFile(u"Dumps\\crash.txt").value_or("");
        EXPECT_TRUE(report.starts_with(c.cause)) << report;
        for (const char* part : { c.detail, "[컴퓨터 정보]", "CPU : ", "FullScreen : 1", "\nBuild " })
            EXPECT_NE(report.find(part), report.npos) << part << report;
        EXPECT_EQ(report.find(kSecret), report.npos);

        // The function that failed stands in the call stack, by its place in the program.
        Dl_info program;
        ASSERT_TRUE(dladdr(reinterpret_cast<void*>(&Fault), &program));
        // The program may be loaded anywhere, so places are compared as distances from its base.
        const uintptr_t start = reinterpret_cast<uintptr_t>(&Fault) - reinterpret_cast<uintptr_t>(program.dli_fbase);
        bool named = false;
        for (size_t at = 0; (at = report.find("unit-tests+", at)) != report.npos; ++at)
        {
            // 11 is the length of "unit-tests+"; the hexadecimal offset follows. A return address
            // lies behind the function's start, hence the strict comparison.
            const uintptr_t offset = std::strtoull(report.c_str() + at + 11, nullptr, 16);
            named |= offset > start && offset < start + 1000;
        }
        EXPECT_TRUE(named) << report;

        struct stat info;
        ASSERT_EQ(stat(platform::FindPath(u"Dumps\\crash.txt").c_str(), &info), 0);
        // Only the owner may read or write the report.
        EXPECT_EQ(info.st_mode & 0777, 0600u);
    }
}

TEST(NDumper, WritesNothingWhenThePolicyDeclines)
{
    TestFolder folder;
    platform::MakeFolders(u"Dumps");
    // Declining the report must not swallow the crash: the process still dies of the signal.
    EXPECT_EXIT(CrashWithReport(SIGSEGV, false), testing::KilledBySignal(SIGSEGV), "");
    EXPECT_FALSE(platform::FileExists(u"Dumps\\crash.txt"));
    EXPECT_STREQ(NDumper::DescribeExceptionCode(1), "정확한 오류 원인을 찾을 수 없습니다.");
}
