// What support asks of a player's machine: GAMEMSG_REQUEST_SYSTEMINFO and GAMEMSG_RESPONSE_SYSTEMINFO.
#pragma once

#include <cstdint>

struct MachineReport
{
    char16_t system[128] = {};
    char16_t processor[128] = {};
    int32_t megahertz = 0;
    int32_t processors = 0;
    int32_t totalMemory = 0; // in megabytes
    int32_t freeMemory = 0;
    char16_t adapter[128] = {};
    int32_t driverVersion[4] = {};
};
static_assert(sizeof(MachineReport) == 800);

struct MachineReportFor
{
    int32_t personId = 0; // who asked
    MachineReport report;
};
static_assert(sizeof(MachineReportFor) == 804);

struct ShaderProfiles // GAMEMSG_REQUEST_SHADERVERSION
{
    char16_t vertex[128] = {};
    char16_t pixel[128] = {};
    char16_t adapter[128] = {};
};
static_assert(sizeof(ShaderProfiles) == 768);
