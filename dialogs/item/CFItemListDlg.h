// A plain list of items; it grows downwards.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIListView;
class CDUIStatic;
class cltItem;

class CFItemListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 998 };
    // The length of the three row arrays; AddItem ignores items beyond it.
    static constexpr int32_t kRows = 12;

    const DialogLayout& Layout() const override;
    void SetTitle(const char16_t* text);
    void Clear();
    void AddItem(const cltItem& item, int32_t count = -1); // -1: the bare name

private:
    void OnCreate() override;

    // One index in backs, icons and names is one row.
    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIListView*, kRows> icons;
    std::array<CDUIStatic*, kRows> names;
    CDUIImageStatic *head, *body, *tail;
    CDUIStatic* title;
    // Rows in use, 0 to kRows: the rows below this index are visible, the others hidden.
    int32_t shown = 0;
};
