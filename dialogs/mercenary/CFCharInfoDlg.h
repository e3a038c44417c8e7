// Another player's character.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFCharInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 156;

    void SetCharInfo(const cltMsg& msg);
    void SetSquadInfo(const void* record);
};
