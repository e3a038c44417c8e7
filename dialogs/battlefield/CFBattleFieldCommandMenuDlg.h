// Commands of the battlefield.
#pragma once

#include "ui/CDialogInterface.h"

#include <string>

class CFBattleFieldCommandMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 628;

    void SetMenu(int32_t mode, int32_t slot, int32_t team, int32_t object);
    void SelectCharacterSlot(int32_t slot);
    void SetTargetCharacter(int32_t character);
    void ClickSlot(int32_t slot);
    void OpenSummonList();
    void ShowObjectShortcut(int32_t flags);
    void SetSlotsEnabled(bool on);
    void ConfirmPlacement(int32_t character);
    void EndPlacement();
    void ConfirmRevive(int32_t character);
    void ShowAutoMove(int32_t character, int32_t x, int32_t y);
    void ShowAutoMoveCancel(int32_t character);
    void ShowAutoMoveStop(int32_t character);
    void GetAtlasPath(int32_t index, std::u16string& path) const;
};
