// Watches a battle.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFBattleObserverDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 506;

    void SetBattle(const void* record);
    void SetPlayerName(const cltMsg& msg);
};
