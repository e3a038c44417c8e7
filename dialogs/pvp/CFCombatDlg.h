// Rooms for duels.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFCombatDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 488;

    void SetRoomList(const cltMsg& msg);
    void OnRegistered();
    void OnCancelled();
};
