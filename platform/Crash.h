// Catches what would end the program without a word: faults, abort, an exception that nobody took. The handler runs on
// the faulting thread with its own stack, in a process that may be broken: it uses what was prepared beforehand and
// calls nothing but WriteCrashReport. Afterwards the system's own handling follows.
#pragma once

#include <cstdint>
#include <string_view>

namespace platform
{
    struct Crash
    {
        uint32_t code = 0; // the number of the cause, as in NDumper's table: 0xC0000005 is a wild reference
        int signal = 0;
        const void* address = nullptr; // that was touched or executed
        const char* what = "";         // of the exception that nobody took
    };

    using CrashHandler = void (*)(const Crash& crash);
    void SetCrashHandler(CrashHandler handler); // null: none

    // Makes the file anew, readable for its owner alone, and writes the text, the cause, the call stack and the loaded
    // modules. `realPath` is a path of the system, from PathForWriting.
    bool WriteCrashReport(const char* realPath, std::string_view text, const Crash& crash);
}
