// Facts of the machine, for crash reports, the profiler and the server's questions. What cannot be had is empty or 0.
#pragma once

#include "core/Idle.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace platform
{
    struct Processor
    {
        std::u16string name;
        Idle<std::u16string> identifier, vendor;
        uint32_t megahertz = 0;
        uint32_t count = 0;
    };
    const Processor& GetProcessor();

    struct OperatingSystem
    {
        std::u16string name;   // "Debian GNU/Linux 12 (bookworm)"
        std::u16string kernel; // "6.1.0-18-amd64"
        uint32_t major = 0, minor = 0, build = 0;
        bool is64Bit = false;
    };
    const OperatingSystem& GetOperatingSystem();

    struct Memory // bytes
    {
        uint64_t total = 0, available = 0;
        uint64_t totalSwap = 0, availableSwap = 0;
        uint64_t totalVirtual = 0, availableVirtual = 0; // of this process
        uint64_t workingSet = 0;
    };
    Memory ReadMemory();
    uint32_t AgeOfProcess(); // milliseconds since the system has started it; to a hundredth of a second
    void KeepMemorySmall();  // once, before there are threads
    void GiveBackMemory();   // what the program has freed goes back to the system; after much was loaded or taken down
    uint64_t HeapInUse();    // bytes that the program holds now; for finding what is never given back

    struct DiskSpace
    {
        uint64_t total = 0, available = 0;
    };
    DiskSpace ReadDiskSpace(); // of the player's folder

    // Told by the graphics device once it exists.
    struct DisplayAdapter
    {
        std::u16string name, vendor, driver;
        uint16_t driverVersion[4] = {};
        uint64_t totalMemory = 0, availableMemory = 0;
        bool isSoftware = false; // there is no card: the processor paints
    };
    void SetDisplayAdapter(const DisplayAdapter& adapter);
    DisplayAdapter GetDisplayAdapter();

    std::u16string ComputerName();
    std::u16string UserName();
}
