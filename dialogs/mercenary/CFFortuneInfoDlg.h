// What the player owns and what strengthens him: a page of the personal information.
#pragma once

#include "game/dungeon/IndunTypes.h"
#include "ui/CDialogInterface.h"

class CDUICheckBox;
class CDUIColorStatic;
class CDUIComboBox;
class CDUIListBox;
class CDUIStatic;
struct TimedBuff;
struct TitleBonuses;

class CFFortuneInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 141 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

    void FillTitleCombo();                              // with the favourites; the worn one is chosen
    void ShowWearTitleBox(const TitleBonuses& bonuses); // of the chosen one
    void FillBuffList();
    void ShowFruitTip();

private:
    void OnCreate() override;
    void FillSaleList();
    enum Tab : int32_t
    {
        kServices,
        kDungeons,
        kBirth,
        kBuffs,
        kTabs,
    };
    void SelectTab(int32_t newTab);
    void ShowChosen();
    void FillServices();
    void SwitchService();
    void Renew();
    enum Family : int32_t // whose dungeon it is, as the server counts
    {
        kNoFamily,
        kPersons,
        kGuilds,
        kRaidGroups,
    };
    struct ChosenDungeon
    {
        Family family = kNoFamily;
        int32_t number = 0, nameText = 0;
        IndunResetInfo reset;
    };
    ChosenDungeon FindChosenDungeon() const;
    void AddCounters();
    void FillDungeons();
    void AskReset();
    void ShowBirthday();
    void AskForBonuses();
    void OpenTitleList();

    CDUIStatic *money, *bankMoney;
    CDUIListBox *sales, *list;
    CDUIComboBox* titles;
    CDUIButton *tabs[kTabs], *resetDungeon, *renew;
    CDUICheckBox* isUsed;
    CDUIColorStatic* birthday;
    int32_t tab = -1;
    int32_t askedTitle = -1; // whose bonuses are on their way
    std::u16string askedName;
};
