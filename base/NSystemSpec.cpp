#include "base/NSystemSpec.h"

void NSystemSpec::Collect()
{
    const OSVersionRecord& os = GetOSVersionRecord();
    const platform::OperatingSystem& system = platform::GetOperatingSystem();
    processor = platform::GetProcessor();
    osName = os.platform == OSVersionRecord::kOther ? system.name : NameOS(os);
    servicePack = os.ServicePackNumber();
    major = system.major;
    minor = system.minor;
    build = system.build;
    memory = platform::ReadMemory();
    memoryLoad = memory.total ? uint32_t((memory.total - memory.available) * 100 / memory.total) : 0;
    adapter = platform::GetDisplayAdapter();
}

uint32_t NSystemSpec::GetWorkingSetKB() const { return uint32_t(platform::ReadMemory().workingSet >> 10); }

std::u16string NSystemSpec::NameOS(const OSVersionRecord& os)
{
    if (os.platform != OSVersionRecord::kNT)
    {
        const char16_t* name = os.minor == 0 ? u"Windows 95" : os.minor == 10 ? u"Windows 98" : u"Windows ME";
        return os.minor == 0 || os.minor == 10 || os.minor == 90 ? name + os.servicePack : os.servicePack;
    }

    std::u16string name;
    if (os.major == 4)
        name = u"Windows NT 4.0";
    else if (os.major >= 5 && os.minor <= 1)
        name = os.minor == 0 ? u"Windows 2000" : u"Windows XP";

    const uint32_t pack = os.ServicePackNumber();
    const bool extended = os.major >= 5 || pack >= 6; // earlier systems do not tell their edition
    if (extended && os.IsWorkstation())
    {
        if (os.Is(5, 1))
            name += os.HasSuite(0x200) ? u" Home Edition" : u" Professional Edition";
        else if (os.Is(5, 0))
            name += u" Professional";
        else if (os.major == 4)
            name += u" Workstation";
    }
    else if (extended)
    {
        static constexpr struct
        {
            uint16_t suite;
            const char16_t* name;
        } suites[] = { { 0x2, u" Advanced" }, { 0x80, u" DataCenter" }, { 0x10, u" Terminal" }, { 0x4, u" BackOffice" },
            { 0, u" Server" } };
        for (const auto& suite : suites)
        {
            if (os.major == 5 && os.HasSuite(suite.suite))
                name += suite.name;
        }
        if (os.Is(4, 0))
            name += u" Server";
        if (os.productType == 2)
            name += u" Domain Controller";
    }
    if (pack > 0)
        name += u' ' + os.servicePack;
    return name;
}
