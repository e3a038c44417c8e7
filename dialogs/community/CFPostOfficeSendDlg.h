// Writes a letter; a page of the post office.
#pragma once

#include "ui/CDialogInterface.h"

class CFPostOfficeSendDlg : public CDialogInterface
{
public:
    void OnInvenItemSelected();
};
