// How a fight in the jar ended, and what it brought.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIListView;

class FJarCloseRewardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1013 };

    const DialogLayout& Layout() const override;
    void ShowResult();

private:
    static constexpr int32_t kIcons = 5;

    void ShowIcons(); // of the rows that are in sight

    CDUIColorStatic *title, *result;
    std::array<CDUIListView*, kIcons> icons;
    CDUIListBox* prizes;
};
