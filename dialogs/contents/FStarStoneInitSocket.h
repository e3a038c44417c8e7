// Clears a star stone's socket.
#pragma once

#include "ui/CDialogInterface.h"

struct ItemEntry;

class FStarStoneInitSocket : public CDialogInterface
{
public:
    static constexpr int32_t kId = 976;

    void ApplyResult(const ItemEntry& item);
};
