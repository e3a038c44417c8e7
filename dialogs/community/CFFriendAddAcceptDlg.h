// Asks whether someone becomes a friend.
#pragma once

#include "ui/CDialogInterface.h"

class CFFriendAddAcceptDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 28;

    void QueueRequest(int32_t key, const char16_t* name);
};
