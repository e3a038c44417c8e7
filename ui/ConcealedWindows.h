// What a Concealment holds: the windows that are away, and why. Only the manager reads it.
#pragma once

#include "ui/DialogForm.h"
#include "ui/cltDUIManager.h"

#include <bitset>

struct ConcealedWindows
{
    cltDUIManager* manager = nullptr; // null: it is gone
    std::bitset<cltDUIManager::kMaxId + 1> ids;
    Away when = Away::Never;
    bool isOneAlone = false, isExclusive = false;
    WindowId aloneId;
};
