// A trader's wares.
#pragma once

#include "ui/CDialogInterface.h"

struct NpcSellPage;

class CFNPCSellDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 279;

    void SetPage(int32_t charId, int32_t page, const NpcSellPage& wares);
    void SetTabCaption(int32_t tab, int32_t textId);
};
