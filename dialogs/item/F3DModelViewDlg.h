// A window's part that shows somebody, an item or an element in 3D.
#pragma once

#include "dialogs/item/ItemViewTable.h"
#include "ui/CDialogInterface.h"

class F3DModelViewDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1006 };

    const DialogLayout& Layout() const override;
    void Hide() override;

    void LoadItemViewInfo(const std::u16string& path);
    void SetPlacement(const ItemViewPlace& newPlace) { place = newPlace; } // where the table has none
    void SetArea(Rect area);                                               // within the parent
    void ShowCharacter(int32_t kind);
    void ShowItem(int32_t unique);
    void ShowElement(int32_t number);

private:
    Rect Area() const { return { 0, 0, GetWidth(), GetHeight() }; }

    ItemViewTable places;
    ItemViewPlace place;
    ItemView view{ *this };
};
