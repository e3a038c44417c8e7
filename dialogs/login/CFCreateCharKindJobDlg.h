// Kind and job of a new character.
#pragma once

#include "ui/CDialogInterface.h"

class CFCreateCharKindJobDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 760;

    void SelectCategory(int32_t category);
    void SelectKind(int32_t kind);
    void SetJumping(bool on); // the character begins at a higher level
};
