// Catches what would end the program without a word: faults, abort, an exception that nobody took. The handler runs on
// the faulting thread, in a process that may be broken: it uses what was prepared beforehand and calls nothing but
// WriteCrashReport. Afterwards the system's own handling follows.
#pragma once

#include <cstdint>
#include <string_view>

namespace platform
{
    struct Crash
    {
        uint32_t code = 0; // of the cause, as NDumper names them: 0xC0000005 is a wild reference
        int signal = 0;
        uintptr_t address = 0;      // that was touched, or of the instruction
        const char* exception = ""; // type and text of the one that nobody took
    };

    using CrashHandler = void (*)(const Crash& crash);
    void SetCrashHandler(CrashHandler handler);

    // Makes the file anew, readable for its owner alone, and writes the text, what happened and the call stack. The
    // places of the stack are offsets into the program's files, so the report names nothing of the player's machine but
    // them. `realPath` is a path of the system, from PathForWriting.
    bool WriteCrashReport(const char* realPath, std::string_view text, const Crash& crash);
}
