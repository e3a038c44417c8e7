// The demo world's files are made by code, the same at each run. Each part registers what it writes; kestrovia-data
// runs them all.
#pragma once

#include "core/Registered.h"

#include <span>
#include <string_view>

struct DemoPart
{
    const char* name;
    bool (*write)(); // into the player's folder, through platform/File.h; false: it failed, and the log says why
    std::string_view source;
};

#define DEMO_PART(Name, write) static const Registered<DemoPart> demoPart##Name({ #Name, write, __FILE__ })

// By their names or the folder of their sources, "demo/texts/"; without any all of them. False when one failed.
bool WriteDemoParts(std::span<const std::string_view> names = {});
bool WriteDemoPartsAtOnce(std::span<const std::string_view> names = {}); // on all cores
