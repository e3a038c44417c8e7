// The people to win over.
#pragma once

#include "ui/CDialogInterface.h"

class FPersuasionNpcDlg : public CDialogInterface
{
public:
    void AskMoveToNpc();
    void OnAutoMove();
};
