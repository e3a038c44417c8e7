// The rooms of the battlefield.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 637;

    void OpenFromNpc(int32_t kind);
    void SetRoomPage(const void* record);
    void Close();
};
