// What each member of the squad gained in a battle. It folds to its title.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFPartyExpGetDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 537 };

    const DialogLayout& Layout() const override;
    void Fill(const int64_t (&experience)[9]); // by place in the squad

private:
    void OnCreate() override;
    void Fold();

    CDUIListBox* list;
    Size openSize;
    bool folded = false;
};
