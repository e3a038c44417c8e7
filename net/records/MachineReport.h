// What support asks of a player's machine: GAMEMSG_REQUEST_SYSTEMINFO and GAMEMSG_RESPONSE_SYSTEMINFO.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstdint>

struct MachineReport
{
    TextField<128> system;
    TextField<128> processor;
    int32_t megahertz = 0;
    int32_t processors = 0;
    int32_t totalMemory = 0; // in megabytes
    int32_t freeMemory = 0;
    TextField<128> adapter;
    int32_t driverVersion[4] = {};
};
static_assert(sizeof(MachineReport) == 800);

struct MachineReportFor
{
    PersonId personId; // who asked
    MachineReport report;
};
static_assert(sizeof(MachineReportFor) == 804);

struct ShaderProfiles // GAMEMSG_REQUEST_SHADERVERSION
{
    TextField<128> vertex;
    TextField<128> pixel;
    TextField<128> adapter;
};
static_assert(sizeof(ShaderProfiles) == 768);
