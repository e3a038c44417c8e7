/*
 * Keeps one record of the machine it runs on and turns such records into display names and into
 * answers about numbered kinds. The machine's own record has the platform kOther and no version
 * numbers, so DescribeOS answers with its ownName and the version tests fail for it. The Windows
 * branches serve records that a caller passes in. Both kind tests compare version pairs first and
 * then flags, suites or the product type.
 */
#include "base/OSVersion.h"

#include "core/Format.h"
#include "platform/Machine.h"

using OS = OSVersionRecord;

// Searches by digit value, not by place in the text: "Service Pack 12" gives 1, and so would
// "Service Pack 31". A text without such a digit, or an empty one, gives 0.
uint32_t OSVersionRecord::ServicePackNumber() const
{
    for (uint32_t digit = 1; digit <= 9; ++digit)
    {
        if (servicePack.find(char16_t(u'0' + digit)) != servicePack.npos)
            return digit;
    }
    return 0;
}

const OSVersionRecord& GetOSVersionRecord()
{
    // Filled on the first call and kept until the program ends, so callers may hold the reference.
    // The language lets only one thread run the initialiser while others wait.
    static const OS record = []
    {
        const platform::OperatingSystem& system = platform::GetOperatingSystem();
        OS os;
        // The version fields keep their default 0 with this platform; the kind tests rely on that
        // to reject the record.
        os.platform = OS::kOther;
        os.architecture = system.is64Bit ? OS::kX64 : OS::kX86;
        os.ownName = Format(u"%s, Linux %s", system.name, system.kernel);
        return os;
    }();
    return record;
}

bool GetOSDisplayName(char16_t (&text)[256])
{
    const std::u16string name = DescribeOS(GetOSVersionRecord());
    CopyText(text, std::size(text), name);
    // The answer comes from the whole name, not from the copied text: false means that DescribeOS
    // has no name for the record.
    return !name.empty();
}

struct SuiteName
{
    uint16_t suite; // 0: whatever it has
    const char16_t* name;
};

// The first matching row wins, so rows stand in order of precedence: suites 0x82 in the x86 table
// give "Datacenter Edition", because 0x80 stands before 0x2. A mask of 0 matches any record and
// therefore must be the last row. A table without such a row can end in the empty text.
template <size_t N>
static const char16_t* FirstSuite(const OS& os, const SuiteName (&names)[N])
{
    for (const SuiteName& entry : names)
    {
        if (os.HasSuite(entry.suite))
            return entry.name;
    }
    return u"";
}

static const char16_t* VistaEdition(uint32_t kind)
{
    // The place in the list is the product kind, so the empty entries at 0, 5 and 16 must stay, or
    // the names behind them would shift.
    static constexpr const char16_t* names[] = { u"", u"Ultimate Edition", u"Home Basic Edition",
        u"Home Premium Edition", u"Enterprise Edition", u"", u"Business Edition", u"Standard Edition",
        u"Datacenter Edition", u"Small Business Server", u"Enterprise Edition", u"Starter Edition",
        u"Datacenter Edition (core installation)", u"Standard Edition (core installation)",
        u"Enterprise Edition (core installation)", u"Enterprise Edition for Itanium-based Systems", u"",
        u"Web Server Edition", u"Cluster Server Edition" };
    // 25 lies beyond the table's last index, 18; asking for it here saves filling the gap from 19
    // to 24.
    if (kind == 25)
        return u"Small Business Server Premium Edition";
    return kind < std::size(names) ? names[kind] : u"";
}

static std::u16string DescribeServer2003(const OS& os)
{
    const bool x64Workstation = os.IsWorkstation() && os.architecture == OS::kX64;
    // The order decides: the R2 flag outranks the suites. These are compared as a whole, not by
    // bit, so an x86 server with 0x2002 is no Storage Server but becomes "Windows Server 2003,
    // Enterprise Edition".
    std::u16string text = os.serverR2           ? u"Windows Server 2003 R2, "
                          : os.suites == 0x2000 ? u"Windows Storage Server 2003"
                          : os.suites == 0x8000 ? u"Windows Home Server"
                          : x64Workstation      ? u"Windows XP Professional x64 Edition"
                                                : u"Windows Server 2003, ";
    if (os.IsWorkstation())
        return text;

    static constexpr SuiteName itanium[] = { { 0x80, u"Datacenter Edition for Itanium-based Systems" },
        { 0x2, u"Enterprise Edition for Itanium-based Systems" } };
    static constexpr SuiteName x64[] = { { 0x80, u"Datacenter x64 Edition" }, { 0x2, u"Enterprise x64 Edition" },
        { 0, u"Standard x64 Edition" } };
    static constexpr SuiteName x86[] = { { 0x4000, u"Compute Cluster Edition" }, { 0x80, u"Datacenter Edition" },
        { 0x2, u"Enterprise Edition" }, { 0x400, u"Web Edition" }, { 0, u"Standard Edition" } };
    return text + (os.architecture == OS::kItanium  ? FirstSuite(os, itanium)
                      : os.architecture == OS::kX64 ? FirstSuite(os, x64)
                                                    : FirstSuite(os, x86));
}

std::u16string DescribeOS(const OSVersionRecord& os)
{
    // Must come before the next test, which would give such a record an empty name.
    if (os.platform == OS::kOther)
        return os.ownName;
    // Windows 9x, Win32s and NT up to version 4 have no name here; GetOSDisplayName then answers
    // false.
    if (os.platform != OS::kNT || os.major <= 4)
        return {};

    static constexpr SuiteName server2000[] = { { 0x80, u"Datacenter Server" }, { 0x2, u"Advanced Server" },
        { 0, u"Server" } };
    std::u16string text = u"Microsoft ";
    // Versions are matched exactly. One that no branch knows, such as 6.2, gets no product name,
    // only the opening word, the service pack if there is one, and the build.
    if (os.Is(6, 1))
        text += os.IsWorkstation() ? u"Windows 7 " : u"Windows Server 2008 R2 ";
    else if (os.Is(6, 0))
    {
        text += os.IsWorkstation() ? u"Windows Vista " : u"Windows Server 2008 ";
        text += VistaEdition(os.productKind);
        // Only x64 and x86 add a bit width; an Itanium record adds nothing.
        text += os.architecture == OS::kX64 ? u", 64-bit" : os.architecture == OS::kX86 ? u", 32-bit" : u"";
    }
    else if (os.Is(5, 2))
        text += DescribeServer2003(os);
    else if (os.Is(5, 1))
        text += os.HasSuite(0x200) ? u"Windows XP Home Edition" : u"Windows XP Professional";
    else if (os.Is(5, 0))
        (text += u"Windows 2000 ") += os.IsWorkstation() ? u"Professional" : FirstSuite(os, server2000);

    // The blank is added only with a service pack. Version 5.1 with no suites, "Service Pack 3"
    // and build 2600 gives "Microsoft Windows XP Professional Service Pack 3 (build 2600)".
    if (!os.servicePack.empty())
        text += u' ' + os.servicePack;
    return text + Format(u" (build %u)", os.build);
}

// Kinds may overlap: a 5.1 record with mediaCenter set answers true to 7 and to 8. A number
// without a case, such as 13, is false.
bool IsOS(int32_t kind, const OSVersionRecord& os)
{
    const bool nt = os.platform == OS::kNT, old = os.platform == OS::kWindows9x;
    switch (kind)
    {
        case 1: return os.platform == OS::kWin32s;
        // Minor versions 0 to 9 count as kind 2, since 10 begins kind 3.
        case 2: return old && os.major == 4 && os.minor < 10;
        case 3: return old && os.Is(4, 10);
        case 4: return old && os.Is(4, 90);
        case 5: return nt && os.Is(4, 0);
        case 6: return nt && os.Is(5, 0);
        case 7: return nt && os.Is(5, 1);
        case 8: return nt && os.Is(5, 1) && os.mediaCenter;
        case 9: return nt && os.Is(5, 1) && os.starter;
        case 10: return nt && os.Is(5, 1) && os.tablet;
        // From here on the version pair decides without a look at the platform.
        case 11: return os.Is(5, 2) && os.IsWorkstation() && os.architecture == OS::kX64;
        case 12: return os.Is(5, 2) && os.serverR2;
        case 14: return os.Is(6, 0) && os.IsWorkstation();
        case 15: return os.Is(6, 0) && !os.IsWorkstation();
        case 16: return os.Is(6, 1) && !os.IsWorkstation();
        case 17: return os.Is(6, 1) && os.IsWorkstation();
        default: return false;
    }
}

bool IsOSOrLater(int32_t kind, const OSVersionRecord& os)
{
    // With >= the platform kOther counts as nt too, but its version 0.0 fails the comparisons
    // below, so of all kinds the machine's own record is only "1 or later".
    const bool nt = os.platform >= OS::kNT, old = os.platform == OS::kWindows9x;
    switch (kind)
    {
        case 1: return true;
        // Kinds 2 to 4 stay within the 9x family: an NT record of version 5.1 is not "98 or
        // later".
        case 2: return old && os.major > 3;
        case 3: return old && os.IsAtLeast(4, 10);
        case 4: return old && os.IsAtLeast(4, 90);
        case 5: return nt && os.major >= 4;
        case 6: return nt && os.major >= 5;
        case 7:
        case 8:
        case 9:
        // The edition flags play no part here: a plain 5.1 record is false for kind 8 in IsOS but
        // true in this function.
        case 10: return nt && os.IsAtLeast(5, 1);
        case 11: return nt && os.IsAtLeast(5, 2);
        case 12: return os.IsAtLeast(5, 2) && os.serverR2;
        case 14: return nt && os.IsAtLeast(6, 0);
        // Server kinds ask for a server in later versions too: a 6.1 workstation is true for 14
        // and false for 15.
        case 15: return os.IsAtLeast(6, 0) && !os.IsWorkstation();
        case 16: return os.IsAtLeast(6, 1) && !os.IsWorkstation();
        case 17: return nt && os.IsAtLeast(6, 1);
        default: return false;
    }
}
