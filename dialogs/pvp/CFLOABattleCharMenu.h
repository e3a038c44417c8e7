// The same in the league of champions.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOABattleCharMenu : public CDialogInterface
{
public:
    static constexpr int32_t kId = 893;

    // The record is an untyped pointer here and in ClearCommand, so the compiler can't check what
    // a caller hands in.
    bool AddCommand(const void* record);
    void ClearCommands(int32_t sol);
    void ClearCommand(const void* record);
    void SetMenuEnabled(bool ownTurn);
    void SelectSquadSlot(int32_t place);
    void ClearAutoBattleCountText();
};
