// The menu of a name in the chat.
#pragma once

#include "ui/CDialogInterface.h"

class CFRightMouseMiniDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 58;

    void Open(int32_t charId, const char16_t* name, int32_t server, int32_t personId);
};
