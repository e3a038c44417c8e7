// A dialog that a script builds and runs: LANG/<language>/Script/Dialog/<name>.nut defines a table of the dialog's name
// with Init(dialog, id) and MsgCallbackEvent(event, control, dialog).
#pragma once

#include "ui/CDialogInterface.h"

class ScDialogInterface : public CDialogInterface
{
public:
    ~ScDialogInterface() override;

    // How scripts know dialogs and their controls: null once they are gone.
    uint64_t GetScriptHandle() const { return uint64_t(serial) << 32; }
    static uint64_t HandleOf(const CDUIControl* control); // 0 when its dialog has no script
    static ScDialogInterface* FindOfScript(uint64_t handle);
    static CDUIControl* FindControlOfScript(uint64_t handle);

    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

protected:
    explicit ScDialogInterface(const char16_t* scriptName);
    bool Build(CDUIDialog* newParent) override; // each time it is opened; the script's file is run once

private:
    std::u16string scriptName;
    bool scriptLoaded = false;
    uint32_t serial = 0; // the upper half of its handle; a control's has its place, from 1 on, below
};
