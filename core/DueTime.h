// When something is due, by a clock of milliseconds. Such a clock begins anew after 49 days, so two of its moments are
// never compared with "<".
#pragma once

#include <cstdint>
#include <optional>

class DueTime
{
public:
    DueTime() = default;
    DueTime(uint32_t now, uint32_t pause) : at(now + pause) {}

    bool IsSet() const { return at.has_value(); }
    bool HasCome(uint32_t now) const { return !at || int32_t(now - *at) >= 0; } // also when nobody has set it

private:
    std::optional<uint32_t> at;
};
