/*
 * Turns byte counts and facts about the machine into text. NumberText does the rounding and
 * grouping for both FormatByteSize and the memory report; WriteComputerInfo fills a buffer for
 * each longer part first and then joins them into one text.
 */
#include "base/ComputerInfo.h"

#include "base/OSVersion.h"
#include "core/Format.h"
#include "platform/Machine.h"

#include <algorithm>
#include <cmath>

static constexpr int32_t kMegabytes = 2, kAutomatic = 5;

// unit goes both ways: kAutomatic is replaced by the unit chosen, which FormatByteSize then uses
// to pick the name.
static std::u16string NumberText(uint64_t bytes, int32_t& unit)
{
    double value = double(bytes);
    if (unit == kAutomatic)
    {
        for (unit = 0; value >= 1024 && unit < 4; ++unit)
            value /= 1024;
    }
    else
        value = ByteSizeInUnits(bytes, unit);

    // Bytes, zero and values above 100 get no decimals, those above 10 get one, the rest two:
    // 2048, 15.0, 1.50.
    const int decimals = unit == 0 || value > 100 || value == 0 ? 0 : value > 10 ? 1 : 2;
    const double parts = decimals == 0 ? 1 : decimals == 1 ? 10 : 100;
    // 12.346 becomes 12.35 and then 12.4, where rounding once would give 12.3.
    value = std::round(std::round(value * 100) / 100 * parts) / parts; // halves go up, and hundredths are rounded first
    std::u16string text = Format(decimals == 0 ? u"%.0f" : decimals == 1 ? u"%.1f" : u"%.2f", value);
    if (text.starts_with(u"0."))
        text.erase(0, 1); // ".50"
    const size_t whole = std::min(text.find(u'.'), text.size());
    // Works from the right, so the places still to come stay valid: "1234567" becomes "1234,567",
    // then "1,234,567".
    for (size_t at = whole; at > 3; at -= 3)
        text.insert(at - 3, u",");
    return text;
}

double ByteSizeInUnits(uint64_t bytes, int32_t unit)
{
    double value = double(bytes);
    for (; unit > 0; --unit)
        value /= 1024;
    return value;
}

void FormatByteSize(char16_t (&text)[32], uint64_t bytes, int32_t unit)
{
    static constexpr const char16_t* names[] = { u"Bytes", u"KB", u"MB", u"GB", u"TB" };
    // Keeps the later index into names valid, as NumberText replaces 5; anything above 5 is
    // treated as automatic.
    unit = std::clamp(unit, 0, kAutomatic);
    const std::u16string number = NumberText(bytes, unit);
    FormatTo(text, u"%s %s", number, names[unit]);
}

static std::u16string Megabytes(uint64_t bytes)
{
    int32_t unit = kMegabytes;
    return NumberText(bytes, unit);
}

void WriteMemoryInfo(char16_t (&text)[256], const platform::Memory& memory)
{
    // Figures shifted by 20 are cut to whole megabytes, while Megabytes rounds and groups.
    FormatTo(text,
        u"전체 RAM 메모리 : %s MB\r\n남은 RAM 메모리 : %s MB\r\n사용한 RAM 메모리 : %d MB\r\n"
        u"프로세스가 사용한 RAM 메모리 : %d MB\r\n\n전체 가상 메모리 : %s MB\r\n사용한 가상 메모리 : %d MB\r\n"
        u"\nTotalPageFile : %s MB\nAvailPageFile : %s MB\n",
        Megabytes(memory.total), Megabytes(memory.available), (memory.total - memory.available) >> 20,
        memory.workingSet >> 20, Megabytes(memory.totalVirtual), (memory.totalVirtual - memory.availableVirtual) >> 20,
        Megabytes(memory.totalSwap), Megabytes(memory.availableSwap));
}

void WriteVideoMemoryInfo(char16_t (&text)[256], const platform::DisplayAdapter& adapter)
{
    // With more available than total, the minimum makes the used amount 0 and not a wrapped, huge
    // number.
    const uint64_t used = adapter.totalMemory - std::min(adapter.totalMemory, adapter.availableMemory);
    FormatTo(text, u"\n전체 비디오 메모리 : %d MB\r\n남은 비디오 메모리 : %d MB\r\n사용한 비디오 메모리 : %d MB\r\n",
        adapter.totalMemory >> 20, adapter.availableMemory >> 20, used >> 20);
}

void WriteComputerInfo(char16_t (&text)[1024])
{
    const platform::DisplayAdapter adapter = platform::GetDisplayAdapter();
    char16_t system[256] = {}, memory[256], video[256];
    GetOSDisplayName(system);
    WriteMemoryInfo(memory, platform::ReadMemory());
    WriteVideoMemoryInfo(video, adapter);
    FormatTo(text, u"\n[컴퓨터 정보]\r\n운영체제 : %s\r\n그래픽 카드 : %s\r\nCPU : %s\r\n\n[메모리 정보]\r\n%s%s",
        system, adapter.name, platform::GetProcessor().name, memory, video);
}
