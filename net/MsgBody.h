// A message's body as it came, for what is packed in it or read by its owner; cltMsg::Body and Records read all else.
#pragma once

#include "net/cltMsg.h"

#include <algorithm>

inline std::span<const std::byte> BodyOf(const cltMsg& msg, size_t from = 0) // from behind its end there is nothing
{
    return msg.GetBytes().last(msg.BodySize() - std::min(from, msg.BodySize()));
}
