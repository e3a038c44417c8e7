// The book's page of hunting grounds: who lives there, how strong one has to be, and the way there.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;
class CDUIListView;
class CDUIStatic;

class cltItemInfo;

int32_t MapOfKey(const cltItemInfo& key); // 0: it opens none

class CFHuntMapInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 12 };

    const DialogLayout& Layout() const override;
    void Reset() override { RefreshMap(); } // the page is turned to
    void Refresh() override { RefreshMap(); }
    void OnDestroy() override;

    void RefreshMap();
    void ShowKey();
    void SelectMap(int32_t map);
    void FillCategories();

protected:
    void OnCreate() override;

private:
    void ChooseCategory();
    void ChooseRegion();
    void FillMaps(int32_t region);
    void ChooseMap();
    void ChooseMonster();
    void Search();
    void ShowMap(int32_t newMap);
    void ShowMonsters();
    void ShowPicture();
    void AskToWarp();
    void AskToWalk();
    static void Walk(int32_t target);

    CDUIComboBox *categories, *regions, *maps;
    CDUIListBox* monsters;
    CDUIButton *warp, *walk;
    CDUIStatic* info;
    CDUIStatic* picture;
    CDUIEditBox* wanted;
    CDUIListView* key;
    CDUIImageStatic* noKey;
    CDUIStatic* keyText;
    int32_t map = 0; // 0: none shown
};
