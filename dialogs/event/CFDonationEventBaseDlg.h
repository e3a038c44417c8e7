// Gives to an event.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFDonationEventBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 797;

    void OnItemList();
    void OnMyRank();
    void OnPageRank(const cltMsg& msg);
    void RequestItemList();
};
