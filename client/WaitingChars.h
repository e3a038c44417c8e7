// Characters that the server has announced come into view one by one, and some wait for seconds. What it says of them
// meanwhile is not lost: they are moved where they wait, or come at once.
#pragma once

#include "net/cltMsg.h"
#include "net/records/cltCharLoginInfo.h"

#include <optional>
#include <vector>

// Moves who is only somewhere else now; answers who must be there for the message to find him, and takes him out.
std::optional<cltCharLoginInfo> TakeSpokenOf(std::vector<cltCharLoginInfo>& waiting, const cltMsg& msg);
