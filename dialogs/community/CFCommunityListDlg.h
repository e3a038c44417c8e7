// Friends, guild and class mates on one page.
#pragma once

#include "ui/CDialogInterface.h"

class CFCommunityListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 158;

    void RequestClassMateGreetings();
};
