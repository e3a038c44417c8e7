// The nations.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFNationBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 449;

    void SetNationListPage(const cltMsg& msg);
    void SetRelations(const cltMsg& msg);
    void OnNationCreated(int32_t nation);
};
