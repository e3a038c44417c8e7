// The message box with an item's picture and name.
#pragma once

#include "ui/CDialogInterface.h"

struct MsgBoxInfo;

class CMsgBox_ItemViewDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 779;

    int32_t Open(const MsgBoxInfo& info, const void* data, int16_t length, int32_t systemKind);
};
