// What the player owns and what strengthens him: a page of the personal information.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUIListBox;
class CDUIStatic;
struct TimedBuff;
struct TitleBonuses;

class CFFortuneInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 141;

    const DialogLayout& Layout() const override;
    void Refresh() override;

    void FillTitleCombo();                              // with the favourites; the worn one is chosen
    void ShowWearTitleBox(const TitleBonuses& bonuses); // of the chosen one
    void FillBuffList();

private:
    void OnCreate() override;
    void FillSaleList();
    void ShowBuffs();
    void AskForBonuses();
    void OpenTitleList();

    CDUIStatic *money, *bankMoney;
    CDUIListBox *sales, *list;
    CDUIComboBox* titles;
    CDUIButton *functions, *dungeons, *birth, *buffs;
};
