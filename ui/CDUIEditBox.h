// Text entry of one or many lines, and, read-only, the log that chats and notices fill line by line.
#pragma once

#include "ui/CDUIScrollBar.h"
#include "ui/CDUITextBuffer.h"
#include "ui/ChatMessage.h"

class CDUIEditBox : public CDUIControl
{
public:
    enum Mode : uint32_t
    {
        kReadOnly = 0x1,
        kDigits = 0x2,
        kPassword = 0x4,
        kMultiLine = 0x10,
        kNoLineBreak = 0x40,
        kHideText = 0x80,
        kRich = 0x100, // lines hold emoticons
        kEmoticonSize = 0x200,
        kLinks = 0x400,
        kNoClipboard = 0x800,
    };

    explicit CDUIEditBox(CDUIDialog* dialog, int32_t type = DUI_TYPE_EDITBOX);
    ~CDUIEditBox() override;

    // Text
    void SetText(const char16_t* text, bool selectAll = false); // the caret goes to the end
    void SetText(const std::u16string& text, bool selectAll = false) { SetText(text.c_str(), selectAll); }
    void ReplaceText(const char16_t* text, int32_t caretDelta, bool selectAll = false);
    void ClearText();
    const char16_t* GetText() const { return buffer.GetText().c_str(); }
    int32_t GetLength() const { return buffer.GetLength(); }
    bool InsertText(const char16_t* text, bool atEnd);
    bool IsLineLimitReached() const;
    void CopyToClipboard();
    void PasteFromClipboard();

    // A log's lines
    bool AppendChatMessage(const ChatMessage& message, const EditLink* link = nullptr);
    bool AppendText(const char16_t* text, Color color, const EditLink* link = nullptr);
    bool AppendRichText(const char16_t* text, Color color, const EditLink* link = nullptr);
    bool GetClickedLink(char16_t* text, int32_t size, int32_t& value) const;

    // Settings
    void SetMode(uint32_t bits, bool on);
    uint32_t GetMode() const { return mode; }
    int32_t GetMaxLength() const { return maxLength; }
    void SetMaxLength(int32_t characters) { maxLength = characters; }
    int32_t GetMaxLines() const { return maxLines; }
    void SetMaxLines(int32_t lines) { maxLines = lines; }
    int32_t GetLineSpacing() const { return lineSpacing; }
    void SetLineSpacing(int32_t pixels);
    void SetTabEvent(bool on) { tabEvent = on; }
    CDUIScrollBar& GetScrollBar() { return scrollBar; }

    void SetTextColor(Color color) override { textColor = color; }
    int32_t OnInit() override;
    void UpdateRects() override;
    void Render(float elapsed, int32_t order) override;
    bool MsgProc(const UiMessage& message) override;
    bool HandleKeyboard(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    bool CanHaveFocus() const override;
    void OnFocusIn() override;
    void OnFocusOut() override;

protected:
    struct Line;

    CDUITextBuffer buffer;
    std::vector<Line> lines;
    CDUIScrollBar scrollBar;
    Rect textRect;
    uint32_t mode = 0;
    int32_t maxLength = 65535;
    int32_t maxLines = 100;
    int32_t lineSpacing = 0;
    bool tabEvent = false;
    Color textColor = 0xFFCACACA;
};
