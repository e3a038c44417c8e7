// Text of several lines and colours: descriptions, notices, talks. "<C05>" begins palette colour 5, "</C>" ends it, and
// "{E105}" is an emoticon. The text is laid out once, when it is set.
#pragma once

#include "ui/CDUIScrollBar.h"
#include "ui/EmoticonFrames.h"
#include "ui/ItemToolTip.h"

class CDUIColorStatic : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_COLORSTATIC;
    explicit CDUIColorStatic(CDUIDialog* dialog);

    int32_t SetText(const char16_t* text, int32_t alignment = -1); // 0 fine, 1 null or nothing to show
    int32_t SetText(std::u16string_view text, int32_t alignment = -1)
    {
        return SetText(std::u16string(text).c_str(), alignment);
    }
    const char16_t* GetText() const { return text.c_str(); }
    void ClearText();
    void Destroy(); // text and tool tip go
    void SetTextColorAlpha(Color color, float alpha);
    void SetToolTipText(const char16_t* text);
    void SetToolTipText(std::u16string_view text) { SetToolTipText(std::u16string(text).c_str()); }
    void SetItemToolTip(const ItemToolTip& toolTip);
    void SetFormatOverride(int32_t format) { formatOverride = format; }
    void SetTextYOffset(bool on, int32_t dy) { yOffset = on ? dy : 0; }
    void SetAnimationSpeed(float factor);

    int32_t GetLineSpacing() const { return lineSpacing; }
    void SetLineSpacing(int32_t pixels);
    int32_t GetLineCount() const { return lineCount; }
    int32_t GetLineHeight() const { return lineHeight; }
    int32_t GetTextWidth() const; // of the longest line
    CDUIScrollBar& GetScrollBar() { return scrollBar; }
    void SetNoScrollBar(bool on) { noScrollBar = on; }
    void SetAutoScroll(bool on) { autoScroll = on; } // a new text shows its end
    void SetLargeEmoticons(bool on) { largeEmoticons = on; }
    void SetScrollEvents(bool on) { scrollEvents = on; }

    void SetCaptionText(const char16_t* newText) override { SetText(newText); }
    void SetTipText(const char16_t* newText) override { SetToolTipText(newText); }
    void SetTextColor(Color color) override; // the text outside colour tags, and all that is laid out
    Color GetTextColor() const override { return defaultColor; }
    void SetTextColorRGB(int32_t, int32_t, int32_t, int32_t = -1) override {}
    void SetTextPrintOption(uint32_t format) override; // of texts that say nothing else
    int32_t OnInit() override;
    void Relayout() override {}
    void UpdateRects() override;
    void Render(float elapsed, int32_t order) override;
    bool MsgProc(const UiMessage& message) override;
    bool HandleKeyboard(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    bool CanHaveFocus() const override;
    bool HoldsMore() const override { return overflow; }

private:
    // Characters of one colour on one line, or an emoticon.
    struct Run
    {
        int32_t line = 0, left = 0, right = 0;
        int32_t first = 0, count = 0;
        Color color = 0;
        bool isImage = false;
        EmoticonFrames image;
    };
    class Layout;

    void DrawRun(Run& run, int32_t firstLine, int32_t order);
    void ShowToolTip();
    void LayOutAgain();

    std::u16string text; // as laid out
    std::vector<Run> runs;
    Rect layoutRect;
    int32_t lineHeight = 0;
    int32_t lineSpacing = 2;
    int32_t lineCount = 0;
    Color defaultColor = 0xFFFFFFFF;
    CDUIScrollBar scrollBar;
    int32_t scrollBarWidth = 14;
    int32_t usualFormat = 0, formatOverride = -1;
    int32_t yOffset = 0;
    bool overflow = false; // taller than the control
    bool noScrollBar = false;
    bool autoScroll = false;
    bool largeEmoticons = false;
    bool emoticonSeen = false;
    bool scrollEvents = false;
    bool hasToolTip = false;
    std::u16string toolTip;
    ItemToolTip itemToolTip;
};
