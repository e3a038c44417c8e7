// What happens on the battleground.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleGroundChatDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 823;

    void AddRecord(const void* record, int32_t number, int32_t first, int32_t second);
};
