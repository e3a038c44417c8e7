// A game master asks for a talk.
#pragma once

#include "ui/CDialogInterface.h"

class CFRequestGMChatDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 546;

    void SetRequester(const char16_t* name);
};
