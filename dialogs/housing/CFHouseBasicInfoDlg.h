// What there is to know about the house: who works there, how much it holds, what it is worth.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFHouseBasicInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 561;

    const DialogLayout& Layout() const override;
    void Show() override;
    void FillBasicInfo(int32_t mostEmployees);

private:
    void AskForLimit();
    void ShowMoving();
    void ShowChests();

    CDUIListBox *basics, *facilities, *chests;
    CDUIButton *moving, *allChests;
};
