// Who has done most against an invasion: the best three, and where the player stands.
#pragma once

#include "net/records/GmEvents.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFHistoryInvasionEventRankDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 987 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void SetEventId(int32_t id) { event = id; }
    void SetRanking(const GmInvasionRanks& ranks);

private:
    void Leave();

    CDUIListBox *best, *own;
    int32_t event = -1;
    uint32_t asked = 0; // when the server was asked last
};
