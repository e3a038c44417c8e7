// Who waits for a room of the fight of servers.
#pragma once

#include "net/records/ServerFight.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIListBox;

// Offers the page and room on show to other code; the pager gets its numbers as served pages.
class CFServerFightReserveListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 685 };

    void SetList(const ServerFightWaiting& waiting);
    // The pager counts from zero, the outside from one: the first page gives 0 + 1 = 1.
    int32_t GetPage() const { return pager.GetPage() + 1; }
    int32_t GetRoom() const { return room; }

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void CancelOwn();
    void AskForPage(int32_t wanted);
    void OpenHelp();

    CDUIButton* cancel = nullptr;
    CDUIListBox* list = nullptr;
    CDUIStatic* title = nullptr;
    ServedPager pager{ u"%d/%d" };
    // -1: no room yet.
    int32_t room = -1;
};
