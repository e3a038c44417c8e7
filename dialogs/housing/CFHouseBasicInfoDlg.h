// What there is to know about the house: who works there, how much it holds, what it is worth; and the way to a larger
// one.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIImageStatic;
class CDUIListBox;
class CDUIStatic;

class CFHouseBasicInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 561 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void FillBasicInfo(int32_t maxEmployees);

private:
    static constexpr int32_t kLastView = 2;

    void SetPage(bool isMoving);
    void AskForLimit();
    void ShowFacts();
    void FillLists();
    void ShowMoving();
    void ShowTarget();
    void TurnPicture(int32_t way);
    void ShowPicture();
    void Proceed(); // all chests, or the move
    void AskToMove();

    CDUIListBox *basics, *facilities, *chests;
    std::array<CDUIStatic*, 2> captions;
    CDUIColorStatic *needs, *noFacilities;
    CDUIImageStatic *picture, *targetsBack;
    CDUIComboBox* targets;
    CDUIButton *facts, *moving, *proceed;
    std::array<CDUIButton*, 2> turns;
    bool showsMoving = false;
    int32_t employeeLimit = -1; // -1: the server has not told it yet
    int32_t view = 0;           // of the house to which he could move
};
