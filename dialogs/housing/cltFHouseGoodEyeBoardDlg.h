// The best known houses, and a way into each.
#pragma once

#include "game/housing/HouseGuestMessages.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;

class cltFHouseGoodEyeBoardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 576 };

    const DialogLayout& Layout() const override;
    void Show() override;

    // Replaces the rows with those of the answer, provided the pager accepts it.
    void SetBoardPage(const HouseBoard& board);

private:
    void OnCreate() override;
    void AskForPage(int32_t wanted);
    void SetOrder(int32_t order);
    void AskFor(int32_t order, int32_t page);
    void Visit();
    void VisitAny();
    // A house of 0 or less means that none was chosen; the player is told so.
    void Enter(int32_t house);

    // Indexed by the order's number: 0 popularity, 1 goodeye.
    std::array<CDUIButton*, 2> orders;
    CDUIColorStatic *column, *explanation;
    CDUIListBox* houses;
    // Its list number is the order, by which SetBoardPage chooses what the third column shows.
    ServedPager pager{ u"%d/%d" }; // a list for each order
};
