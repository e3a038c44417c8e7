// The places that the player remembers, beside the world map.
#pragma once

#include "core/Geometry.h"
#include "ui/CDialogInterface.h"

class CFWorldMapPopUpDlg;

class CFWorldMapFavoritePopupDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 773 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Hide() override;

    void Open(int32_t x, int32_t y); // in the map's window
    void DrawHookBefore(int32_t x, int32_t y) override;
    void SetVillagePopup(CFWorldMapPopUpDlg* dialog) { popUp = dialog; }

private:
    void OnCreate() override;
    void OpenPage();
    void Choose(int32_t slot);

    CDUIButton *openPage, *places[5];
    CDUIImageStatic* bar; // behind the place under the mouse
    CFWorldMapPopUpDlg* popUp = nullptr;
    Point corner;
};
