// The services that a person has bought, each with its buffs and the hours of the week in which it works; and the
// magics behind the buffs.
#pragma once

#include "core/Idle.h"
#include "core/SysTime.h"

#include <array>
#include <cstdint>
#include <vector>

struct ServiceSchedule // as the server sends it
{
    static constexpr int32_t kBuffs = 215;

    struct Day
    {
        uint8_t start = 0, length = 0; // hours
        uint16_t value = 0;
    };

    uint8_t kind = 0;
    int32_t count = 0;
    int32_t ids[kBuffs] = {};
    Day days[7]; // from Sunday
};
static_assert(sizeof(ServiceSchedule) == 896);

class BuffTable
{
public:
    static constexpr int32_t kServices = 5; // 1..4 are used
    static constexpr int32_t kNoBuff = 215;

    void SetService(int32_t service, const ServiceSchedule& data);
    int32_t GetValue(int32_t service, int32_t buffKind) const { return GetType(service, buffKind) >= 0; }
    int32_t GetType(int32_t service, int32_t buffKind) const; // its position; -1 when not contained
    int32_t GetCount(int32_t service) const;
    int32_t GetKindAt(int32_t service, int32_t position) const; // kNoBuff when there is none
    uint8_t GetServiceKind(int32_t service) const;
    int16_t FormatEntry(int32_t service, const SysTime& time) const; // the rate in force then

private:
    const ServiceSchedule* Find(int32_t service) const;

    std::array<ServiceSchedule, kServices> services;
};

struct BuffSubMagic
{
    int32_t key = 0;
    Idle<int32_t> magic;
    Idle<int32_t> parameters[3];
    Idle<int32_t> rate;
};

class cltBuffSubMagicTable
{
public:
    cltBuffSubMagicTable(); // reads the table

    const std::vector<BuffSubMagic>& GetEntries() const { return entries; }

private:
    std::vector<BuffSubMagic> entries;
};

void RefreshBuffDialogs(bool quiet); // after the player's buffs have changed
