// The table of emoticons; the picked one goes to whoever asked for it.
#pragma once

#include "ui/CDialogInterface.h"

class CDialogEmoticonInputInterface;

class CFAniEmoticonDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 718;

    void SetReceiver(CDialogEmoticonInputInterface* receiver);
};

void CloseAniEmoticonDlg();
