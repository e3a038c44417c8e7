// Asks how many of a stack are moved.
#pragma once

#include "ui/CDialogInterface.h"

struct ItemMoveInfo;

class CFItemNum : public CDialogInterface
{
public:
    static constexpr int32_t kId = 117;

    void SetItem(const ItemMoveInfo& move, uint16_t messageType);
};
