// One of a group of which at most one is ticked.
#pragma once

#include "ui/CDUICheckBox.h"

class CDUIRadioButton : public CDUICheckBox
{
public:
    static constexpr int32_t kType = DUI_TYPE_RADIOBUTTON;
    explicit CDUIRadioButton(CDUIDialog* dialog);

    void SetChecked(bool on, bool byUser = false) override; // takes the tick from the others of the group
    virtual void SetCheckedInternal(bool on, bool clearGroup, bool byUser);
    int32_t GetButtonGroup() const { return buttonGroup; }
    void SetButtonGroup(int32_t group) { buttonGroup = group; }

    void OnHotkey() override;

private:
    void Toggle() override;

    int32_t buttonGroup = 0;
};
