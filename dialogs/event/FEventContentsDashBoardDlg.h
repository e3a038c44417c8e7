// Who is still in the event.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;
class CDUIStatic;
struct EventContentsBoard;

class FEventContentsDashBoardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 816 };

    const DialogLayout& Layout() const override;
    void SetDashBoard(const EventContentsBoard& board);

private:
    void OnCreate() override;

    // The line for the player himself, kept apart from the list; empty when the board does not
    // have his name.
    CDUIStatic *ownRank, *ownName;
    CDUIListBox* players;
};
