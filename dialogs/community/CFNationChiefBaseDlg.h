// What a nation's chief decides.
#pragma once

#include "ui/CDialogInterface.h"

class CFNationChiefBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 456;

    void OnNoticeSet();
    void EnableImpeach(bool on);
};
