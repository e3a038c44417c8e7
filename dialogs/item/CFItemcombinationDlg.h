// Joins items by a recipe.
#pragma once

#include "ui/CDialogInterface.h"

class CFItemcombinationDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 774;

    void OpenRecipe(int32_t unique, int32_t grade, int32_t slot);
};
