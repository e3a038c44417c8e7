// How a CDUIListView shows an item: for its SetItemState.
#pragma once

#include <cstdint>

namespace itemstate
{
    enum State : int32_t
    {
        kPlain,
        kShaded,
        kGrey,
        kYellow,
        kRed,
        kDarkRed,
        kGreen,
    };
}
