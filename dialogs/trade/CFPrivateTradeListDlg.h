// The trades that the player has made with others.
#pragma once

#include "net/records/PrivateTradeList.h"
#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class CDUIListBox;
class CDUIStatic;

class CFPrivateTradeListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 768;

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetPage(const PrivateTradePage& shown);

private:
    void OnCreate() override;
    void Ask();
    void GoTo(int32_t newPage);
    void TenBack() { GoTo(page - 10); }
    void Back() { GoTo(page - 1); }
    void TenOn();
    void On();

    CDUIImageStatic* background;
    CDUIStatic* pageText;
    CDUIListBox* list;
    int32_t page = 1, pages = 0;
};
