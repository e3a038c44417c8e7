// What fast hunting has brought so far, and who gets it: the battle squad or the home.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIRadioButton;
class CDUIStatic;

class CFFastHuntRewardInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 764 };
    enum Place : uint8_t
    {
        kHome = 0,
        kSquad = 1,
    };

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetReward(int32_t level, int64_t experience); // level from 0
    void SetPlace(uint8_t newPlace);

private:
    void ChooseSquad() { Choose(kSquad); }
    void ChooseHome() { Choose(kHome); }
    void Choose(Place newPlace);
    void ShowHelp();

    CDUIStatic *level, *experience;
    CDUIRadioButton *squad, *home;
    uint8_t place = kSquad;
    uint32_t lastChoice = 0;
};
