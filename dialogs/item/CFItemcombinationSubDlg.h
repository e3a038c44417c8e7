// What a combination makes, in 3D.
#pragma once

#include "dialogs/item/ItemViewTable.h"
#include "ui/CDialogInterface.h"

class CFItemcombinationSubDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 775 };

    const DialogLayout& Layout() const override;
    void Hide() override;
    // Sets the model but does not make the window visible; the caller does that.
    void ShowResultModel(int32_t unique);

private:
    void OnCreate() override;

    CDUIStatic* place;
    // Loaded in OnCreate, so it is ready before ShowResultModel searches it.
    ItemViewTable places;
    ItemView view{ *this };
};
