#pragma once

#include "ui/ScDialogInterface.h"

class ScriptSampleDlg : public ScDialogInterface
{
public:
    static constexpr int32_t kId = 967;

    ScriptSampleDlg() : ScDialogInterface(u"ScriptSampleDlg") {}
};
