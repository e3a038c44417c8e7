// The book's page of hunting grounds: who lives there, how strong one has to be, and the way there.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;
class CDUIListView;
class CDUIStatic;

class CFHuntMapInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 12;

    const DialogLayout& Layout() const override;
    void Reset() override { RefreshMap(); } // the page is turned to
    void OnDestroy() override;

    void RefreshMap();
    void SelectMap(int32_t map);
    void FillCategories();
    bool FillItemSlot(bool detailed, CDUIListView* list, int32_t slot, int32_t item);

private:
    void OnCreate() override;
    void ChooseCategory();
    void ChooseRegion();
    void ChooseMap();
    void ChooseMonster();
    void Search();
    void ShowMap(int32_t newMap);
    void ShowMonsters();
    void ShowPicture();
    void AskToWarp();
    void AskToWalk();
    void Walk();

    CDUIComboBox *categories, *regions, *maps;
    CDUIListBox* monsters;
    CDUIButton *warp, *walk;
    CDUIStatic* info;
    CDUIStatic* picture;
    CDUIEditBox* wanted;
    int32_t map = 0; // 0: none shown
};
