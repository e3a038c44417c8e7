// The edit box for languages typed through an input method: it shows the composition at the caret.
#pragma once

#include "ui/CDUIEditBox.h"

class CDUIIMEEditBox : public CDUIEditBox
{
public:
    explicit CDUIIMEEditBox(CDUIDialog* dialog);

    void SetEnableIme(bool on);
    void CommitComposition();                        // before the text is read
    static void RequestConversionMode(uint8_t mode); // 1: the player's own language
    static bool HandleImeSystemMessage(const UiMessage& message);
    void SetIndicator(bool on) { indicatorOn = on; } // the mark of the language

    void UpdateRects() override;
    void Render(float elapsed, int32_t order) override;
    bool MsgProc(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    void OnFocusIn() override;
    void OnFocusOut() override;

private:
    std::u16string composition;
    int32_t compositionCaret = 0;
    bool enableIme = true;
    bool indicatorOn = false;
};
