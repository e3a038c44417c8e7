// A village's facts.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFVillageDetailInfo : public CDialogInterface
{
public:
    static constexpr int32_t kId = 25;

    void ShowVillageDetailInfo(const cltMsg& msg);
    void ShowVillageDetailInfo2(const cltMsg& msg);
};
