// The frame of every facility in a town: its owner's face, greeting and tabs.
#pragma once

#include "ui/CDialogInterface.h"

class cltStructureMngBasic;

class CFStrBaseDlg : public CDialogInterface
{
public:
    void SetStructureManager(cltStructureMngBasic* manager);
    void SetExplainText(const char16_t* text, bool onScreen);
    void ShowGreeting();
    void RecordSolInvenSelection();
};
