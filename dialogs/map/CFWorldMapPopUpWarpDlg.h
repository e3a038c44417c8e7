// The maps that lie behind one place of the world map; each offers the ways there.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;
class CFWorldMapPopUpDlg;
struct HuntMap;

class CFWorldMapPopUpWarpDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 729 };

    const DialogLayout& Layout() const override;
    void Hide() override;

    void Open(Point at, const HuntMap& place, const std::u16string& title); // in the map's window
    void SetVillagePopup(CFWorldMapPopUpDlg* dialog) { popUp = dialog; }

private:
    static constexpr int32_t kMaps = 40;

    void Offer(int32_t row);
    void HideBar();

    CDUIButton* rows[kMaps];
    CDUIImageStatic *bar, *line;
    CDUIStatic* name;
    int32_t maps[kMaps] = {};
    CFWorldMapPopUpDlg* popUp = nullptr;
};
