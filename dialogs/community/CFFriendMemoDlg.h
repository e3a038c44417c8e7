// A note on a friend.
#pragma once

#include "ui/CDialogInterface.h"

class CFFriendMemoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 742;

    void SetTarget(int32_t personId, const char16_t* name, bool full, int32_t server);
};
