// Draws what a pack gives: its things pass by until the server says which one it is.
#pragma once

#include "game/item/cltItem.h"
#include "net/records/PackItems.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;
class cltMsg;

class CFGetPackItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 233 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Hide() override;
    void Reset() override;

    void Start(const cltMsg& msg);
    void ShowResult(const cltItem& item); // empty: there is nothing in it
    void SetConfirmed(bool on) { isConfirmed = on; }

private:
    void OnCreate() override;
    void Leave();
    void OpenCompanions();
    void PlaceCompanions();

    CDUIStatic* packName;
    CDUIEditBox* text;
    CDUIListView* icon;
    CDUIImageStatic* portrait;
    int32_t pack = 0;
    std::vector<cltItem> candidates;
    size_t passing = 0;
    bool isConfirmed = false, isDrawn = false;
    uint32_t since = 0;
};
