// Which system the program runs on, by the numbers and names of the Windows family: servers and old data ask for those.
// Another system has the platform kOther, no version, and its own name.
#pragma once

#include <cstdint>
#include <string>

struct OSVersionRecord
{
    enum Platform : uint32_t
    {
        kWin32s = 0,
        kWindows9x = 1,
        kNT = 2,
        kOther = 3,
    };
    enum Architecture : uint16_t
    {
        kX86 = 0,
        kItanium = 6,
        kX64 = 9,
    };

    bool IsWorkstation() const { return productType == 1; }
    bool Is(uint32_t wantedMajor, uint32_t wantedMinor) const { return major == wantedMajor && minor == wantedMinor; }
    bool IsAtLeast(uint32_t wantedMajor, uint32_t wantedMinor) const
    {
        return major > wantedMajor || (major == wantedMajor && minor >= wantedMinor);
    }
    bool HasSuite(uint32_t mask) const { return (suites & mask) == mask; }
    uint32_t ServicePackNumber() const; // the smallest digit 1 to 9 in its text

    uint32_t platform = kNT;
    uint32_t major = 0, minor = 0, build = 0;
    std::u16string servicePack;
    uint16_t suites = 0;
    uint8_t productType = 1; // 1 workstation, 2 domain controller, 3 server
    uint16_t architecture = kX86;
    uint32_t productKind = 0; // edition of version 6.0
    bool serverR2 = false, mediaCenter = false, starter = false, tablet = false;
    std::u16string ownName; // of another system
};

const OSVersionRecord& GetOSVersionRecord(); // of this machine

bool GetOSDisplayName(char16_t (&text)[256]);
std::u16string DescribeOS(const OSVersionRecord& os); // empty for a system without a name here

// Kinds 1 Win32s, 2 95, 3 98, 4 ME, 5 NT 4.0, 6 2000, 7 XP, 8 Media Center, 9 Starter, 10 Tablet PC, 11 XP x64,
// 12 Server 2003 R2, 14 Vista, 15 Server 2008, 16 Server 2008 R2, 17 Windows 7.
bool IsOS(int32_t kind, const OSVersionRecord& os = GetOSVersionRecord());
bool IsOSOrLater(int32_t kind, const OSVersionRecord& os = GetOSVersionRecord());
