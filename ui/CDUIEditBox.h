// Text entry of one or many lines, and, read-only, the log that chats and notices fill line by line.
#pragma once

#include "game/common/ColourMarks.h"
#include "ui/CDUIScrollBar.h"
#include "ui/CDUITextBuffer.h"
#include "ui/ChatMessage.h"

namespace platform
{
    class Font;
}

class CDUIEditBox : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_EDITBOX;
    enum Mode : uint32_t
    {
        kReadOnly = 0x1,
        kDigits = 0x2,
        kPassword = 0x4,
        kMultiLine = 0x10,
        kNoLineBreak = 0x40,
        kHideText = 0x80,
        kRich = 0x100, // lines hold emoticons
        kLinks = 0x400,
        kNoClipboard = 0x800,
    };

    explicit CDUIEditBox(CDUIDialog* dialog, int32_t type = DUI_TYPE_EDITBOX);

    // Text
    void SetText(const char16_t* text, bool selectAll = false); // the caret goes to the end
    void SetText(std::u16string_view text, bool selectAll = false) { SetText(std::u16string(text).c_str(), selectAll); }
    void ReplaceText(const char16_t* text, int32_t caretDelta, bool selectAll = false);
    void ClearText();
    const char16_t* GetText() const { return buffer.GetText().c_str(); }
    int32_t GetLength() const { return buffer.GetLength(); }
    bool InsertText(const char16_t* text, bool atEnd); // as much as fits; false for what may not be typed
    bool IsLineLimitReached() const;
    void CopyToClipboard();
    void PasteFromClipboard();

    // A log's lines
    bool AppendChatMessage(const ChatMessage& message, const EditLink* link = nullptr);
    // The indent is for the rows behind the first.
    bool AppendText(const char16_t* text, Color color, const EditLink* link = nullptr, int32_t indent = 0);
    bool AppendRichText(const char16_t* text, Color color, const EditLink* link = nullptr, int32_t indent = 0);
    bool GetClickedLink(char16_t* text, int32_t size, int32_t& value) const;

    // Settings
    void SetMode(uint32_t bits, bool on);
    uint32_t GetMode() const { return mode; }
    bool IsReadOnly() const { return mode & kReadOnly; }
    int32_t GetMaxLength() const { return maxLength; }
    void SetMaxLength(int32_t characters) { maxLength = characters; }
    void SetMaxLines(int32_t lines) { maxLines = lines; }
    int32_t GetCaretX() const; // as drawn last, from the box's left edge
    int32_t GetLineCount() const { return int32_t(lines.size()); }
    int32_t GetLineSpacing() const { return lineSpacing; }
    void SetLineSpacing(int32_t pixels);
    void SetTabEvent(bool on) { tabEvent = on; } // Tab comes as an event, for a jump to the next box
    CDUIScrollBar& GetScrollBar() { return scrollBar; }

    void SetCaptionText(const char16_t* newText) override { SetText(newText); }
    void SetTextColor(Color color) override { textColor = color; }
    Color GetTextColor() const override { return textColor; }
    int32_t OnInit() override;
    void UpdateRects() override;
    void Render(float elapsed, int32_t order) override;
    bool MsgProc(const UiMessage& message) override;
    bool HandleKeyboard(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    bool CanHaveFocus() const override;
    bool HoldsMore() const override { return scrollNeeded; }
    void OnFocusIn() override;
    void OnFocusOut() override;

protected:
    // What an input method composes at the caret, not yet part of the text.
    struct Composition
    {
        std::u16string text;
        int32_t caret = 0;
    };

    bool TypeCharacter(char16_t character);
    void DeleteSelection();
    void Changed(); // lays out, shows the caret, tells the dialog
    bool IsInputEnabled() const { return enabled && visible; }
    static const char16_t* LanguageMark(); // of the edition's input method

    Composition composition;

private:
    struct Line
    {
        int32_t first = 0, count = 0; // characters, the line break too
        Color color = 0;
        EditLink link;
        bool hasImage = false;
        int32_t indent = 0;                // pixels
        std::vector<ColourChange> changes; // of its colour
    };

    // Layout
    const platform::Font* GetFont() const;
    std::u16string_view LineText(const Line& line) const; // without the break
    int32_t LineHeight(const Line& line) const;
    int32_t LineOf(int32_t index) const;
    int32_t XOf(std::u16string_view text, int32_t index) const;
    int32_t XOfCaret() const;                 // from the text's left edge
    int32_t IndentOf(const Line& line) const; // where a centred or right-aligned one begins
    int32_t IndexAt(Point point) const;
    int32_t GetAvailableWidth() const;
    void Reflow();
    void UpdateScroll();
    void ShowCaret();

    // Editing
    bool IsAllowed(char16_t character) const;
    bool HasRoom() const;
    void PlaceCaret(int32_t index, bool select);
    void RemoveRange(int32_t from, int32_t to);
    void HandleControlCharacter(uint32_t character);
    void MoveVertically(int32_t step, bool select);

    // Log
    bool Append(std::u16string_view marked, Color color, const EditLink* link, bool rich, int32_t indent = 0);
    void DropOldLines();
    bool ClickLink(Point point, int32_t event);

    // Drawing
    void DrawFrame(float elapsed, int32_t order);
    void DrawLine(const Line& line, Rect rect, int32_t order);
    void DrawColours(const Line& line, std::u16string_view text, Rect rect, int32_t order);
    Rect GetSelected(const Line& line, const Rect& rect) const; // empty: nothing of it
    void DrawSelected(const Line& line, const Rect& rect, const Rect& selected);
    void DrawComposition(int32_t left, int32_t top);
    void DrawCaret(int32_t left, int32_t top);

    CDUITextBuffer buffer;
    std::vector<Line> lines;
    CDUIScrollBar scrollBar;
    int32_t scrollBarWidth = 14;
    Rect textRect;
    uint32_t mode = 0;
    int32_t maxLength = 65535;
    int32_t maxLines = 100;
    int32_t lineHeight = 13, lineSpacing = 0;
    int32_t caret = 0, anchor = 0; // the selection lies between them
    int32_t scrollX = 0;           // pixels that a one-line box hides on the left
    uint32_t blinkStart = 0;
    Color textColor = 0xFFCACACA;
    bool insertMode = true;
    bool dragging = false;
    bool tabEvent = false;
    bool reflowPending = true;
    bool scrollNeeded = false;
    bool swallowRelease = false; // of a double click
    bool refusesMethod = false;  // an input method composes what cannot be typed here: its mark tells why nothing comes
    std::u16string clickedLink;
    int32_t clickedValue = 0;
};
