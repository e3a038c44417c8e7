// The hint to jump, for as long as the step that asks for it runs.
#include "core/WindowIds.h"
#include "dialogs/quest/CFTutorialDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDialogInterface.h"

// Its line is fixed in the layout, so nobody has to set a text after opening it. Action runs every
// 2000 ms and closes the dialog once the step is no longer current.
class CFTutorialJumpMsgDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override
    {
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIColorStatic>(17187, u"colorstatic_main", InterfaceText(6702), kLineCentre, kNoMouse),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/Data/Tutorial/DLG_Tutorial.ddf",
            .dialog = u"dialog_tutorial",
            .controls = controls,
            .reopen = Reopen::Closes,
            .actionMs = 2000,
        };
        return layout;
    }
    void Action() override
    {
        constexpr int32_t kJumpStep = 32600;
        const cltCharClient* const self = FindOwnChar();
        // A missing own character ends the hint too. As this is checked only on the tick, the hint
        // can outlast its step by about two seconds.
        if (!self || !self->IsCurrentQuest(kJumpStep))
            CloseDialog();
    }

private:
    void OnCreate() override { PlaceHint(*this); }
};
REGISTER_DIALOG(CFTutorialJumpMsgDlg, kTutorialJumpMsgWindow);
