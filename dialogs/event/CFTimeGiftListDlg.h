// What an hour of the day has given, and who got it. A double click on a name asks for a private talk.
#pragma once

#include "net/records/PersonNews.h"
#include "ui/CDialogInterface.h"

class CFTimeGiftListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 605 };

    const DialogLayout& Layout() const override;
    void SetList(const TimeGiftWinners& winners);

private:
    void TalkTo();

    CDUIStatic* title;
    CDUIListBox* names;
    CDUIColorStatic* text;
    CDUIListView* item;
};
