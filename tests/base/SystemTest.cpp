/*
 * Checks the wording of system names and byte sizes and the recognition of display adapters
 * against tables of made-up input, then collects the data of the running machine. Each system
 * record goes through both DescribeOS and NSystemSpec::NameOS, which name the same system
 * differently.
 */
#include "base/ComputerInfo.h"
#include "base/NDisplayAdapterInfo.h"
#include "base/NSystemSpec.h"
#include "base/OSVersion.h"

#include <gtest/gtest.h>

using OS = OSVersionRecord;

// Builds a record from version numbers. Fields without a parameter, such as platform and
// productKind, keep their defaults, so a test that needs others sets them afterwards.
static OS Windows(uint32_t major, uint32_t minor, uint32_t build, const char16_t* servicePack = u"",
    uint16_t suites = 0, uint8_t type = 1)
{
    OS os;
    os.major = major;
    os.minor = minor;
    os.build = build;
    os.servicePack = servicePack;
    os.suites = suites;
    os.productType = type;
    return os;
}

TEST(OSVersion, NamesSystems)
{
    OS vista = Windows(6, 0, 6000);
    vista.productKind = 3;
    OS old = Windows(4, 10, 1998);
    old.platform = OS::kWindows9x;
    // The two names follow different rules. NameOS gives 6.1 the same name as 5.1 and 6.0 the same
    // as 5.0. For 6.2 neither has a name: DescribeOS leaves a gap of two blanks and NameOS returns
    // nothing. For the kWindows9x record it is DescribeOS that stays empty.
    const struct
    {
        OS os;
        std::u16string_view name, olderName;
    } cases[] = {
        { Windows(6, 1, 7601, u"Service Pack 1"), u"Microsoft Windows 7  Service Pack 1 (build 7601)",
            u"Windows XP Service Pack 1" },
        { vista, u"Microsoft Windows Vista Home Premium Edition, 32-bit (build 6000)", u"Windows 2000" },
        { Windows(5, 1, 2600, u"Service Pack 3", 0x200),
            u"Microsoft Windows XP Home Edition Service Pack 3 (build 2600)",
            u"Windows XP Home Edition Service Pack 3" },
        { Windows(5, 2, 3790, u"Service Pack 2", 0x2, 3),
            u"Microsoft Windows Server 2003, Enterprise Edition Service Pack 2 (build 3790)",
            u" Advanced Server Service Pack 2" },
        { Windows(5, 0, 2195, u"", 0x12, 3), u"Microsoft Windows 2000 Advanced Server (build 2195)",
            u"Windows 2000 Advanced Terminal Server" },
        { Windows(6, 2, 9200), u"Microsoft  (build 9200)", u"" },
        { old, u"", u"Windows 98" },
    };
    for (const auto& c : cases)
    {
        EXPECT_EQ(DescribeOS(c.os), c.name);
        EXPECT_EQ(NSystemSpec::NameOS(c.os), c.olderName);
    }
    // With a version behind the pack the number comes out one lower: the text says 2, the answer
    // is 1.
    EXPECT_EQ(Windows(5, 1, 0, u"Service Pack 2, v.3311").ServicePackNumber(), 1u);

    char16_t text[256];
    EXPECT_TRUE(GetOSDisplayName(text)); // of this machine
    // Calls without a record ask about the running machine, so this test needs a Linux host. The
    // same IsOS(17) turns true once a 6.1 record is passed.
    EXPECT_NE(std::u16string_view(text).find(u"Linux"), std::u16string_view::npos);
    EXPECT_FALSE(IsOS(17));
    EXPECT_TRUE(IsOS(17, Windows(6, 1, 7601)));
    EXPECT_TRUE(IsOSOrLater(7, Windows(6, 1, 7601)));
    EXPECT_FALSE(IsOSOrLater(14, Windows(5, 1, 2600)));
}

TEST(ComputerInfo, FormatsSizes)
{
    // Unit 2 fixes megabytes, while 5 lets the size choose its unit up to TB, so 5 << 50 bytes
    // become 5,120 TB. Sizes under a thousand units keep three digits, as in 15.0 and 5.50; below
    // one the leading zero is dropped, and zero itself and plain bytes have no decimals.
    const struct
    {
        uint64_t bytes;
        int32_t unit;
        std::u16string_view text;
    } cases[] = {
        { 2'147'483'648, 2, u"2,048 MB" },
        { 15'728'640, 2, u"15.0 MB" },
        { 15'990'784, 2, u"15.3 MB" }, // 15.25
        { 5'767'168, 2, u"5.50 MB" },
        { 524'288, 2, u".50 MB" },
        { 1'536, 5, u"1.50 KB" },
        { 512, 5, u"512 Bytes" },
        { uint64_t(5) << 50, 5, u"5,120 TB" },
        { 0, 2, u"0 MB" },
    };
    for (const auto& c : cases)
    {
        char16_t text[32];
        FormatByteSize(text, c.bytes, c.unit);
        EXPECT_EQ(std::u16string_view(text), c.text);
    }
}

TEST(ComputerInfo, TellsAdaptersApart)
{
    // Vendor and family are read from the name alone, and 0 means not recognised. The word Radeon
    // does not settle the vendor, as the AMD case shows, and the Intel case has a vendor without a
    // family.
    const struct
    {
        const char16_t* name;
        int32_t vendor, family;
    } cases[] = { { u"NVIDIA GeForce 8800 GT", 1, 100 }, { u"ATI Mobility Radeon X1600", 2, 201 },
        { u"AMD Radeon HD 6800", 0, 0 }, { u"Mesa Intel(R) UHD Graphics", 3, 0 }, { u"NVIDIA RTX", 1, 105 } };
    for (const auto& c : cases)
    {
        const NDisplayAdapterInfo info(platform::DisplayAdapter{ .name = c.name });
        EXPECT_EQ(info.GetVendor(), c.vendor);
        EXPECT_EQ(info.GetFamily(), c.family);
    }
}

TEST(NSystemSpec, KnowsThisMachine)
{
    NSystemSpec spec;
    spec.Collect();
    EXPECT_FALSE(spec.osName.empty());
    EXPECT_GT(spec.processor.count, 0u);
    // Strictly greater, because the running system and this test already occupy some memory.
    EXPECT_GT(spec.memory.total, spec.memory.available);
    EXPECT_GT(spec.GetWorkingSetKB(), 1000u);
}
