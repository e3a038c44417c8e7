// The edit box for languages typed through an input method: it shows the composition at the caret, and the mark of the
// language. The system draws its own list of candidates.
#pragma once

#include "ui/CDUIEditBox.h"

class CDUIIMEEditBox : public CDUIEditBox
{
public:
    static constexpr int32_t kType = DUI_TYPE_IMEEDITBOX;
    explicit CDUIIMEEditBox(CDUIDialog* dialog);

    void CommitComposition();                              // before the text is read
    static void RequestConversionMode(uint8_t /*mode*/) {} // the system's method keeps its own
    static bool HandleImeSystemMessage(const UiMessage& message);
    void SetIndicator(bool on); // the mark of the language

    void UpdateRects() override;
    void Render(float elapsed, int32_t order) override;
    bool MsgProc(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    void OnFocusIn() override;
    void OnFocusOut() override;

private:
    bool indicatorOn = false;
};
