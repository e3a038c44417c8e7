// The book of mounts, and base of the books of clothes, keys, weapons and armour.
#pragma once

#include "ui/CDialogInterface.h"

class CFRideDictionaryDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 525;

    void GoToItem(int32_t unique);
    void ShowPage(int32_t page);
    void RefreshPage();
    void AskCustomShape(int32_t kind);
};
