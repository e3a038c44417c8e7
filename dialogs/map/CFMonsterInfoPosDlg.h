// Where a monster lives on one map; the hero can walk there by himself.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;
class CDUIStatic;

class CFMonsterInfoPosDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 24 };

    const DialogLayout& Layout() const override;

    void SetMonsterPos(int32_t kind, int32_t newMap);

private:
    void GoThere();

    CDUIStatic* title;
    CDUIListBox* places;
    int32_t map = 0;
};
