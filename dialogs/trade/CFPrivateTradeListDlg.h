// The trades that the player has made with others.
#pragma once

#include "net/records/PrivateTradeList.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIImageStatic;
class CDUIListBox;
class CDUIStatic;

class CFPrivateTradeListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 768 };

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetPage(const PrivateTradePage& shown);

private:
    void OnCreate() override;
    // The pager counts pages from 0, the request from 1: the first page is sent as 1.
    void AskForPage(int32_t wanted) { Send(PrivateTradePageRequest{ wanted + 1 }); }

    CDUIImageStatic* background;
    CDUIListBox* list;
    // Remembers the page wanted, which Show asks for again and SetPage matches with the answer.
    ServedPager pager{ u"%d/%d" };
};
