// Puts a star stone into its socket.
#pragma once

#include "ui/CDialogInterface.h"

struct ItemEntry;

class FStarStoneSetSocket : public CDialogInterface
{
public:
    static constexpr int32_t kId = 975;

    void ApplyResult(const ItemEntry& item);
};
