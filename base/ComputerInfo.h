// The machine in words, for the crash report.
#pragma once

#include <cstdint>
#include <string>

namespace platform
{
    struct DisplayAdapter;
    struct Memory;
}

void WriteComputerInfo(char16_t (&text)[1024]);
void WriteMemoryInfo(char16_t (&text)[256], const platform::Memory& memory);
void WriteVideoMemoryInfo(char16_t (&text)[256], const platform::DisplayAdapter& adapter);

// "2,048 MB", "15.0 MB", ".50 MB". Unit 0 bytes to 4 terabytes, 5 the one that fits.
void FormatByteSize(char16_t (&text)[32], uint64_t bytes, int32_t unit);
double ByteSizeInUnits(uint64_t bytes, int32_t unit);
