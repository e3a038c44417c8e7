// All titles that the player may wear, with what each does; favourites can be worn.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFTitleInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 142 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override { FillList(); }

    void MarkFavourite(int32_t title) { Mark(title, true); }
    void UnmarkFavourite(int32_t title) { Mark(title, false); }

private:
    void OnCreate() override;
    void FillList();
    void Mark(int32_t title, bool on);
    void ToggleFavorite();
    void ShowHelp();

    CDUIListBox* titles;
};
