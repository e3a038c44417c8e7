// The jar: enters its areas.
#pragma once

#include "ui/CDialogInterface.h"

class FJarApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 1007;

    void AskWarpToJarPortal();
    void OnAreaInfoReceived();
    void OnAreaRankReceived();
};
