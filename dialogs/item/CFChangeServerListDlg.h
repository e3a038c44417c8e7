// Offers another server.
#pragma once

#include "ui/CDialogInterface.h"

class CFChangeServerListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 731;

    // The text comes as a bare pointer and must stay valid throughout the call.
    void Open(int32_t proposed, int32_t offered, const char16_t* text);
};
