// Bets on fights.
#pragma once

#include "ui/CDialogInterface.h"

class CFFightGameDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 466;

    void FillFighterCombo(const void* record);
    void SetFighterName(int32_t kind);
    void SetExplainText(const char16_t* text);
    void EnableControls(bool on);
    void FillWinList();
    void FillExactaList();
    void FillQuinellaList();
    void FillMyInfoList();
    void SetRemoteMode(bool on);
};
