// Jobs in processes of their own, as many at once as the machine has cores. For programs that make files and have no
// threads; what a job writes into memory is gone with it.
#pragma once

#include <functional>
#include <span>

namespace platform
{
    bool RunApart(std::span<const std::function<bool()>> jobs); // false: one has failed
}
