// The event's ranks.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;
class CDUIStatic;
struct EventContentsRanks;

class FEventContentsRankListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 815 };

    const DialogLayout& Layout() const override;
    void SetRankList(const EventContentsRanks& ranks);

private:
    // The player's own row again, in the order of the list's columns; empty when his name is not
    // among the ranks.
    CDUIStatic *ownRank, *ownName, *ownLevel, *ownResult;
    CDUIListBox* players;
};
