/*
 * A dialog that adds only its name and the window number 967 to ScDialogInterface.
 */
#pragma once

#include "ui/ScDialogInterface.h"

class ScriptSampleDlg : public ScDialogInterface
{
public:
    static constexpr WindowId kId{ 967 };

    ScriptSampleDlg() : ScDialogInterface(u"ScriptSampleDlg") {}
};
