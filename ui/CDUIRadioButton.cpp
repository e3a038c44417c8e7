/*
 * Makes ticking one radio button clear its group through the dialog. SetChecked, Toggle and the
 * hotkey all end in SetCheckedInternal, which raises the changed event even if the state stays the
 * same.
 */
#include "ui/CDUIRadioButton.h"

#include "ui/CDUIDialog.h"

CDUIRadioButton::CDUIRadioButton(CDUIDialog* dialog) : CDUICheckBox(dialog, DUI_TYPE_RADIOBUTTON) {}

void CDUIRadioButton::SetChecked(bool on, bool byUser) { SetCheckedInternal(on, on, byUser); }

void CDUIRadioButton::SetCheckedInternal(bool on, bool clearGroup, bool byUser)
{
    // Clearing comes before the tick is set, so it cannot wipe out the new one.
    if (on && clearGroup && dialog)
        dialog->ClearRadioButtonGroup(buttonGroup);
    checked = on;
    Raise(EVENT_DUI_RADIOBUTTON_CHANGED, byUser);
}

// Passes true whatever the state, so a second click does not untick the button.
void CDUIRadioButton::Toggle() { SetCheckedInternal(true, true, true); }

void CDUIRadioButton::OnHotkey()
{
    if (dialog && dialog->TakesKeyboardInput())
        dialog->RequestFocus(this);
    Toggle();
}
