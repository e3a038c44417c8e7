// Who has beaten the player, and where he is now.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFKillerListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 484 };

    const DialogLayout& Layout() const override;
    void Refresh() override { FillKillerList(); }
    void FillKillerList();

private:
    void OnCreate() override;
    int32_t GetSelected(std::u16string* name = nullptr) const; // 0: nobody
    void AskForNews();
    void Delete();
    void Search();
    void Follow();
    void Help();

    CDUIListBox* list = nullptr;
};
