// A mercenary's new name. It costs an item.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFSolChangeNameDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 320;

    const DialogLayout& Layout() const override;

    void SetSquadTarget(int32_t member);
    void SetHouseTarget(int64_t id, int32_t mode);

private:
    void OnCreate() override;
    void Confirm();

    CDUIEditBox *oldName, *newName;
    int32_t place = 0;
    int64_t solId = 0;
};
