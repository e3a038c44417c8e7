// A game of cards.
#pragma once

#include "ui/CDialogInterface.h"

class CFCardRouletteDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 472;

    void SetMode(int32_t mode);
    void SetCard(int32_t kind, int32_t value, int32_t position);
    void ShowResult(int32_t result);
    void ShowSkillExp(int32_t kind, uint32_t low, uint32_t high);
    void ShowCloseButton();
};
