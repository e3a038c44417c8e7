// The menu of another player.
#pragma once

#include "ui/CDialogInterface.h"

class CFRightMouseMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 56;

    void OpenForChar(int32_t slot, int32_t charId, int32_t x, int32_t y, bool shop);
    void OpenForHousingChar(int32_t slot, int32_t charId, int32_t index, int32_t x, int32_t y, bool shop);
};
