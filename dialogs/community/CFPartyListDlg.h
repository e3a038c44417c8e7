// The party's members with their life.
#pragma once

#include "ui/CDialogInterface.h"

class CFPartyListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 17;

    void FillFromGroup(int32_t index);
    void SetMemberName(int32_t place, const char16_t* name);
    void SetMemberLife(int32_t place, int32_t life, int32_t maxLife);
    void ClearMember(int32_t slot);
};
