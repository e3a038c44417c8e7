// A file of this folder is one fuzz target, for an input that comes from outside:
//
//     FUZZ_TARGET(DataFile)
//     {
//         DataFileDecodeStep(1, …data…);
//     }
//
// With the preset `fuzz` it is a program of its own, fuzz-DataFile. What that finds goes to tests/replay/DataFile/, and
// the unit tests run every file there through the same code.
#pragma once

#include "core/Registered.h"

#include <cstddef>
#include <cstdint>
#include <span>

struct FuzzTarget
{
    const char* name;
    void (*run)(std::span<const uint8_t> data);
};

#ifdef FUZZ_PROGRAM
#define FUZZ_ENTRY(name)                                                                                               \
    extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)                                            \
    {                                                                                                                  \
        Fuzz##name({ data, size });                                                                                    \
        return 0;                                                                                                      \
    }
#else
#define FUZZ_ENTRY(name) static const Registered<FuzzTarget> fuzzTarget({ #name, Fuzz##name });
#endif

#define FUZZ_TARGET(name)                                                                                              \
    static void Fuzz##name(std::span<const uint8_t> data);                                                             \
    FUZZ_ENTRY(name)                                                                                                   \
    static void Fuzz##name(std::span<const uint8_t> data)
