// The way into a battlefield.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldEntryDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 629;

    void ShowEntry(int32_t room);
    void SetRoomInfo(const void* record);
};
