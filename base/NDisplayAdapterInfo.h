// The display adapter with its maker and family, as told from its name.
#pragma once

#include "platform/Machine.h"

#include <cstdint>

class NDisplayAdapterInfo
{
public:
    enum Vendor : int32_t
    {
        kOther = 0,
        kNvidia = 1,
        kAti = 2,
        kIntel = 3,
    };

    explicit NDisplayAdapterInfo(const platform::DisplayAdapter& adapter = platform::GetDisplayAdapter());

    const std::u16string& GetName() const { return adapter.name; }
    int32_t GetVendor() const { return vendor; }
    int32_t GetFamily() const { return family; } // 100..105, 200..202; 0: none
    void GetDriverVersion(uint16_t& a, uint16_t& b, uint16_t& c, uint16_t& d) const;

private:
    platform::DisplayAdapter adapter;
    int32_t vendor = kOther;
    int32_t family = 0;
};
