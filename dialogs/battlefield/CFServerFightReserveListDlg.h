// Who waits for a room of the fight of servers.
#pragma once

#include "net/records/ServerFight.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFServerFightReserveListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 685;

    void SetList(const ServerFightWaiting& waiting);
    int32_t GetPage() const { return page; } // from 1 on
    int32_t GetRoom() const { return room; }

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void CancelOwn();
    void PageBack() { RequestPage(page - 1); }
    void PageOn() { RequestPage(page + 1); }
    void RequestPage(int32_t newPage);
    void OpenHelp();

    CDUIButton *cancel = nullptr, *on = nullptr, *back = nullptr;
    CDUIListBox* list = nullptr;
    CDUIStatic *title = nullptr, *pageText = nullptr;
    int32_t page = 1, room = -1;
};
