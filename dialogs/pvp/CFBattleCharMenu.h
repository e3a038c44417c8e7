// What the fighter whose turn it is can do.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleCharMenu : public CDialogInterface
{
public:
    static constexpr int32_t kId = 115;

    bool AddCommand(const void* record);
    void ClearCommands(int32_t sol);
    void ClearCommand(const void* record);
    void SetMenuEnabled(bool ownTurn);
    void SelectSquadSlot(int32_t place);
    void ClearAutoBattleCountText();
};
