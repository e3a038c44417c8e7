// What the client tells the server of its machine, and the working set for the profiler.
#pragma once

#include "base/OSVersion.h"
#include "platform/Machine.h"

#include <cstdint>
#include <string>

class NSystemSpec
{
public:
    void Collect(); // may be called again at any time
    uint32_t GetWorkingSetKB() const;

    // An older way to name systems than DescribeOS; later versions keep the last name it knows. Empty: none.
    static std::u16string NameOS(const OSVersionRecord& os);

    platform::Processor processor;
    std::u16string osName;
    uint32_t servicePack = 0;
    uint32_t major = 0, minor = 0, build = 0; // of the system
    platform::Memory memory;
    uint32_t memoryLoad = 0;         // percent
    uint32_t browserVersion[4] = {}; // the last number first; there is none to ask for
    platform::DisplayAdapter adapter;
};
