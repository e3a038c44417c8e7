// The best known houses, and a way into each.
#pragma once

#include "game/housing/HouseGuestMessages.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;

class cltFHouseGoodEyeBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 576;

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetBoardPage(const HouseBoard& board);

private:
    void OnCreate() override;
    void Ask() const;
    void SetOrder(int32_t newOrder);
    void Turn(int32_t way);
    void Visit();
    void VisitAny();
    void Enter(int32_t house);

    std::array<CDUIButton*, 2> orders;
    CDUIStatic* pageText;
    CDUIColorStatic *column, *explanation;
    CDUIListBox* houses;
    int32_t order = 0, page = 1, pages = 1;
};
