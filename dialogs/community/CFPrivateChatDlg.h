// One of ten windows of private chat.
#pragma once

#include "ui/CDialogInterface.h"

class CFPrivateChatDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 61;

    void InviteByName(const char16_t* name);
    int32_t GetSelectedMember() const;
};
