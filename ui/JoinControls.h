// The table of a dialog that goes on where another's ends:
//
//     static const auto controls = JoinControls({ Base::Layout().controls, own });
#pragma once

#include "ui/DialogForm.h"

#include <vector>

inline std::vector<ControlBinding> JoinControls(std::initializer_list<std::span<const ControlBinding>> tables)
{
    std::vector<ControlBinding> all;
    for (const auto table : tables)
        all.insert(all.end(), table.begin(), table.end());
    return all;
}
