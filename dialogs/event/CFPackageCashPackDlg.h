// A package with a game in it.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFPackageCashPackDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 807;

    void SetPackage(int32_t unique);
    void RequestOpenBoard();
    void RequestReset();
    void OnGetItem(const cltMsg& msg);
    void OnOpenBoard(const cltMsg& msg);
    void ClearBoard();
    void EnableButtons(bool on);
    void RefreshSourceItem();
    void SetGainedItem(int32_t item, int32_t count);
    void SetGainNotice(int32_t item, const char16_t* text, int32_t value);
};
