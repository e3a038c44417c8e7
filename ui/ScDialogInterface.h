// A dialog that a script builds and runs: LANG/<language>/Script/Dialog/<name>.nut defines a table of the dialog's name
// with Init(dialog, id) and MsgCallbackEvent(event, control, dialog).
#pragma once

#include "ui/CDialogInterface.h"

class ScDialogInterface : public CDialogInterface
{
public:
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

protected:
    explicit ScDialogInterface(const char16_t* scriptName) : scriptName(scriptName) {}
    bool Build(CDUIDialog* newParent) override; // each time it is opened; the script's file is run once
    bool IsScriptLoaded() const { return scriptLoaded; }

private:
    std::u16string scriptName;
    bool scriptLoaded = false;
};
