// The list of friends.
#pragma once

#include "ui/CDialogInterface.h"

class CFCommunityFriendDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 159;

    void RefreshList();
    void SetGreeting(const char16_t* name, const char16_t* text, int32_t row);
};
