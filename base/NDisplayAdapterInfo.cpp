/*
 * Tells an adapter's maker and family by searching its name for known texts, once, in the
 * constructor. The driver version is handed on as the adapter gives it.
 */
#include "base/NDisplayAdapterInfo.h"

#include <string_view>

NDisplayAdapterInfo::NDisplayAdapterInfo(const platform::DisplayAdapter& adapter) : adapter(adapter)
{
    // The first that the name contains; the maker's own name comes after its families.
    static constexpr struct
    {
        std::u16string_view text;
        int32_t vendor, family;
    } names[] = {
        { u"NVIDIA GeForce", kNvidia, 100 },
        { u"NVIDIA Quadro", kNvidia, 102 },
        { u"NVIDIA nForce", kNvidia, 103 },
        { u"NVIDIA ION", kNvidia, 101 },
        { u"NVIDIA Tesla", kNvidia, 104 },
        { u"NVIDIA", kNvidia, 105 },
        { u"ATI Radeon", kAti, 200 },
        { u"ATI Mobility Radeon", kAti, 201 },
        { u"ATI", kAti, 202 },
        { u"Intel", kIntel, 0 },
    };
    for (const auto& name : names)
    {
        // Case counts, and the text may stand anywhere in the name. "NVIDIA GeForce GTX" gives
        // kNvidia and 100 before the plain "NVIDIA" row could give 105. Without a match vendor and
        // family keep kOther and 0.
        if (adapter.name.find(name.text) != adapter.name.npos)
        {
            vendor = name.vendor;
            family = name.family;
            return;
        }
    }
}

void NDisplayAdapterInfo::GetDriverVersion(uint16_t& a, uint16_t& b, uint16_t& c, uint16_t& d) const
{
    a = adapter.driverVersion[0];
    b = adapter.driverVersion[1];
    c = adapter.driverVersion[2];
    d = adapter.driverVersion[3];
}
