// All about the player's own person: what he owns, his titles, his points.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class CFFavoriteMainDlg;
class CFFortuneInfoDlg;
class CFPointInfoDlg;
class CFTournamentInfoDlg;

class CFPersonalInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 140 };
    // The values index the array of buttons in SelectTab, so a change of order or number must be
    // made there and in kTabs too.
    enum Tab : int32_t
    {
        Assets,
        Tournaments,
        Professionals, // never there
        Points,
        Favorites, // places
    };

    const DialogLayout& Layout() const override;
    void Show() override;
    // Needs the pages that OnCreate makes, since it uses points on every tab without a null check.
    void Refresh() override;
    void Action() override;

    void SelectTab(int32_t index);
    CFFortuneInfoDlg* GetAssets() const { return assets; }
    CFFavoriteMainDlg* GetFavorites() const { return favorites; }

private:
    void OnCreate() override;
    void CloseAll();
    void ShowAssets() { SelectTab(Assets); }
    void ShowTournaments() { SelectTab(Tournaments); }
    void ShowPoints() { SelectTab(Points); }
    void ShowFavorites() { SelectTab(Favorites); }

    static constexpr int32_t kTabs = 5;

    CDUIButton *assetsTab, *tournamentTab, *professionalTab, *pointTab, *favoriteTab;
    CDUIImageStatic* place;
    CFFortuneInfoDlg* assets = nullptr;
    CFPointInfoDlg* points = nullptr;
    CFFavoriteMainDlg* favorites = nullptr;
    CFTournamentInfoDlg* tournaments = nullptr;
    // Starts one past the last tab, so it matches no page until OnCreate selects Assets.
    int32_t tab = kTabs;
};
