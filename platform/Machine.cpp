/*
 * Gathers facts about the processor, the system, memory, the disk and the user from /proc,
 * /etc/os-release and the C library, and steers how the heap hands its room back. The text files
 * are read through FindValue, on which FindNumber and FindKilobytes build. Processor and operating
 * system are read at the first request and then kept; memory and disk figures are read anew with
 * each call. The display adapter alone is brought from outside, and a mutex guards it while it is
 * copied in or out.
 */
#include "platform/Machine.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "platform/GpuInner.h"
#include "platform/Paths.h"

#include <malloc.h>
#include <pwd.h>
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <algorithm>
#include <charconv>
#include <cstdio>
#include <ctime>
#include <fstream>
#include <mutex>
#include <sstream>
#include <thread>

extern "C" [[gnu::weak]] size_t __sanitizer_get_current_allocated_bytes(); // the sanitizers have a heap of their own

namespace platform
{
    namespace
    {
        // The value after `key` and its separator in a text file of "key : value" or "key=value" lines.
        std::string FindValue(const char* file, std::string_view key)
        {
            // A file that cannot be opened yields no lines, so the result is empty, as for a
            // missing key.
            std::ifstream stream(file);
            for (std::string line; std::getline(stream, line);)
            {
                if (!line.starts_with(key))
                    continue;
                // Nothing but blanks may stand between key and separator. So "model" passes over
                // "model name : …", where an "n" comes next, and takes "model : 85".
                const size_t separator = line.find_first_not_of(" \t", key.size());
                if (separator == line.npos || (line[separator] != ':' && line[separator] != '='))
                    continue;
                // Quotes are trimmed with the blanks, as os-release puts its values in them.
                const size_t begin = line.find_first_not_of(" \t\"", separator + 1);
                return begin == line.npos ? std::string()
                                          : line.substr(begin, line.find_last_not_of(" \t\"") + 1 - begin);
            }
            return {};
        }

        uint64_t FindNumber(const char* file, std::string_view key)
        {
            const std::string text = FindValue(file, key);
            uint64_t number = 0;
            // Reading stops at the first character that is no digit: "16384 kB" gives 16384 and
            // "2893.202" gives 2893. Empty text leaves the 0.
            std::from_chars(text.data(), text.data() + text.size(), number);
            return number;
        }

        uint64_t FindKilobytes(const char* file, std::string_view key) { return FindNumber(file, key) * 1024; }

        Processor ReadProcessor()
        {
            constexpr const char* file = "/proc/cpuinfo";
            Processor processor;
            processor.name = ToUtf16(FindValue(file, "model name"));
            processor.vendor = ToUtf16(FindValue(file, "vendor_id"));
            processor.identifier = Format(u"Family %d Model %d Stepping %d", FindNumber(file, "cpu family"),
                FindNumber(file, "model"), FindNumber(file, "stepping"));
            processor.megahertz = uint32_t(FindNumber(file, "cpu MHz"));
            // The library may answer 0 when it cannot tell the count.
            processor.count = std::max(1u, std::thread::hardware_concurrency());
            return processor;
        }

        OperatingSystem ReadOperatingSystem()
        {
            OperatingSystem system;
            system.name = ToUtf16(FindValue("/etc/os-release", "PRETTY_NAME"));
            system.is64Bit = sizeof(void*) == 8;
            utsname names;
            // On failure the name and is64Bit stay filled in, while kernel and version keep their
            // defaults.
            if (uname(&names) != 0)
                return system;
            system.kernel = ToUtf16(names.release);
            const char* at = names.release;
            const char* end = at + std::char_traits<char>::length(at);
            for (uint32_t* part : { &system.major, &system.minor, &system.build })
            {
                // Takes a number, then steps over the one character behind it: "6.1.0-18-amd64"
                // gives 6, 1 and 0. At the end of the text nothing is stepped over, and the parts
                // left stay 0.
                at = std::from_chars(at, end, *part).ptr;
                at += at < end;
            }
            return system;
        }

        std::mutex adapterLock;
        DisplayAdapter displayAdapter;
    }

    const Processor& GetProcessor()
    {
        // Set up once by whichever thread asks first; others that come meanwhile wait for it.
        static const Processor processor = ReadProcessor();
        return processor;
    }

    const OperatingSystem& GetOperatingSystem()
    {
        static const OperatingSystem system = ReadOperatingSystem();
        return system;
    }

    Memory ReadMemory()
    {
        constexpr const char* machine = "/proc/meminfo";
        constexpr const char* process = "/proc/self/status";
        Memory memory;
        memory.total = FindKilobytes(machine, "MemTotal");
        memory.available = FindKilobytes(machine, "MemAvailable");
        memory.totalSwap = FindKilobytes(machine, "SwapTotal");
        memory.availableSwap = FindKilobytes(machine, "SwapFree");
        memory.workingSet = FindKilobytes(process, "VmRSS");

        rlimit limit;
        const bool limited = getrlimit(RLIMIT_AS, &limit) == 0 && limit.rlim_cur != RLIM_INFINITY;
        // Without a limit set for the process, the whole address range counts: 47 bits, or 128
        // TiB, for a 64-bit program and 4 GiB for a 32-bit one.
        memory.totalVirtual = limited ? limit.rlim_cur : uint64_t(1) << (sizeof(void*) == 8 ? 47 : 32);
        // The smaller of the two is taken off, lest the unsigned difference wrap around when more
        // is mapped than the limit allows.
        memory.availableVirtual = memory.totalVirtual - std::min(memory.totalVirtual, FindKilobytes(process, "VmSize"));
        return memory;
    }

    uint32_t AgeOfProcess()
    {
        std::ifstream file("/proc/self/stat");
        std::string text;
        std::getline(file, text);
        // The second field is the program's name, which may hold anything; the 22nd tells when it began.
        std::istringstream fields(text.substr(std::min(text.size(), text.rfind(')') + 1)));
        std::string skipped;
        // The stream begins behind the last bracket, with the third field, so 19 words are skipped
        // before the 22nd is read.
        for (int field = 3; field < 22; field++)
            fields >> skipped;
        int64_t startTicks = 0;
        timespec now = {};
        if (!(fields >> startTicks) || clock_gettime(CLOCK_BOOTTIME, &now) != 0)
            return 0;
        // At 100 ticks a second, 12345 ticks become 123450 ms. Both times count from the system's
        // start, sleep included, so their difference is the age; below 0 it is cut to 0.
        const int64_t start = startTicks * 1000 / sysconf(_SC_CLK_TCK);
        return uint32_t(std::max<int64_t>(now.tv_sec * 1000 + now.tv_nsec / 1'000'000 - start, 0));
    }

    // Pictures and meshes come and go with the ground one walks over. Left to itself the heap keeps their room, once
    // for each of a dozen threads: 50 MB in the village.
    void KeepMemorySmall()
    {
        mallopt(M_ARENA_MAX, 2);
        // Blocks from 1 MiB up get a mapping of their own, which goes back to the system as soon
        // as they are freed. Setting the value also stops glibc from raising it by itself.
        mallopt(M_MMAP_THRESHOLD, 1 << 20);
        mallopt(M_TRIM_THRESHOLD, 32 << 20); // what painting takes for each picture stays
    }

    // Code counts as memory, too, and drivers bring 50 MB of compiler for the shader programs of a moment. What is used
    // again comes back from its file by itself; where somebody has written, as drivers may, all stays.
    static void LeaveCode()
    {
        // Each mapping has a head line with range, rights and inode, and lines of details below
        // it. The head is remembered until its "Anonymous:" line tells whether pages of it were
        // written.
        std::ifstream file("/proc/self/smaps");
        unsigned long begin = 0, end = 0, inode = 0;
        char rights[5] = {};
        for (std::string line; std::getline(file, line);)
            if (unsigned long written = 1; std::sscanf(line.c_str(), "Anonymous: %lu", &written) == 1)
            {
                // Dropped pages are read from the file again, so the range must belong to a file
                // (inode not 0), hold no written pages and be private code that cannot be written
                // to. Other ranges would lose their contents.
                if (!written && inode && std::string_view(rights) == "r-xp")
                    madvise(reinterpret_cast<void*>(begin), end - begin, MADV_DONTNEED);
            }
            else if (unsigned long first = 0, last = 0; std::sscanf(line.c_str(), "%lx-%lx", &first, &last) == 2)
            {
                begin = first;
                end = last;
                // Skips range, offset and device. The width of 4 leaves room for the end mark in
                // `rights`.
                std::sscanf(line.c_str(), "%*s %4s %*s %*s %lu", rights, &inode);
            }
    }

    void GiveBackMemory()
    {
        // Comes before the trim, so that heap freed here can go back with the rest.
        gpu::ReleaseCompiler();
        malloc_trim(0);
        LeaveCode();
    }

    uint64_t HeapInUse()
    {
        // The weak symbol is null unless a sanitizer is linked in; then glibc's own figures would
        // not cover the heap.
        if (__sanitizer_get_current_allocated_bytes)
            return __sanitizer_get_current_allocated_bytes();
        const struct mallinfo2 heap = mallinfo2();
        // Blocks with a mapping of their own are counted apart from the others, so both figures
        // are needed.
        return heap.uordblks + heap.hblkhd;
    }

    DiskSpace ReadDiskSpace()
    {
        std::error_code error;
        const std::filesystem::space_info space = std::filesystem::space(UserFolder(), error);
        return error ? DiskSpace() : DiskSpace{ space.capacity, space.available };
    }

    void SetDisplayAdapter(const DisplayAdapter& adapter)
    {
        const std::lock_guard guard(adapterLock);
        displayAdapter = adapter;
    }

    DisplayAdapter GetDisplayAdapter()
    {
        const std::lock_guard guard(adapterLock);
        // Copied while the lock is held, so the caller's strings stay whole when another thread
        // sets a new adapter.
        return displayAdapter;
    }

    std::u16string ComputerName()
    {
        // One byte of the zeroed buffer is held back, so a name cut short still has its end mark.
        char name[256] = {};
        return gethostname(name, sizeof(name) - 1) == 0 ? ToUtf16(name) : std::u16string();
    }

    std::u16string UserName()
    {
        passwd entry, *found = nullptr;
        char buffer[4096];
        // No entry for the user is no error, hence the test of `found`. The name points into
        // `buffer` and must be converted before the function returns.
        const bool known = getpwuid_r(getuid(), &entry, buffer, sizeof(buffer), &found) == 0 && found;
        return known ? ToUtf16(entry.pw_name) : std::u16string();
    }
}
