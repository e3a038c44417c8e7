// The points from recommendations.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFRecommendPointInfoDlg : public CDialogInterface
{
public:
    // A bare int32_t here, unlike the WindowId of CFRecommendListDlg::kId.
    static constexpr int32_t kId = 542;

    void SetPage(const cltMsg& msg);
};
