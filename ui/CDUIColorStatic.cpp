/*
 * Breaks a text with colour tags and emoticons into placed runs, then scrolls and draws them.
 * SetText filters the text, Layout cuts it into runs and aligns them, and UpdateRects works out
 * from the line count whether the text overflows. Runs name their characters by position in the
 * stored text, so the two must change together. Render draws the runs whose lines lie in the page
 * that begins at the scroll bar's position, and input goes to the bar first when there is
 * something to scroll.
 */
#include "ui/CDUIColorStatic.h"

#include "game/common/ColourMarks.h"
#include "platform/Font.h"
#include "platform/LineBreaks.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/FontRecord.h"

#include <algorithm>
#include <utility>

using namespace platform;

namespace
{
    constexpr size_t kMaxCharacters = 8191;
}

// Turns a text into runs. It reads the text once; a line that grows too wide is broken behind its last blank, or, when
// the word began the line, before the character that does not fit.
class CDUIColorStatic::Layout
{
public:
    // Keeps only a view of the text, which must be the owner's stored one and stay unchanged while
    // the layout works.
    Layout(CDUIColorStatic& owner, const Font& font, std::u16string_view text, int32_t available)
        : owner(owner), font(font), text(text), available(available)
    {
        run.color = owner.defaultColor;
    }

    void Read()
    {
        // Every Step moves index on by at least one character, so the loop ends. The last CloseRun
        // keeps the open run and sets the final line count: "a" with a newline behind it counts as
        // two lines.
        while (index < text.size())
            Step();
        CloseRun();
    }

    // Moves every line to its place between the edges.
    void Align(int32_t alignment)
    {
        auto& runs = owner.runs;
        // Runs are stored in reading order, so those of one line are neighbours and the last one's
        // right edge is the line's width. With 200 available and a line ending at 150, 50 are
        // spare: centred text moves by 25, right-aligned text by 50.
        for (size_t first = 0, last; first < runs.size(); first = last)
        {
            for (last = first; last < runs.size() && runs[last].line == runs[first].line;)
                last++;
            const int32_t spare = available - runs[last - 1].right;
            const int32_t move = alignment & DT_CENTER ? spare / 2 : alignment & DT_RIGHT ? spare : 0;
            for (size_t i = first; i < last; i++)
            {
                runs[i].left += move;
                runs[i].right += move;
            }
        }
    }

private:
    void Step()
    {
        // The order matters: whole tags are tried before broken ones, and plain characters come
        // last. Broken tags are sought only once an emoticon was seen, so that other texts keep
        // their closing braces.
        const std::u16string_view rest = text.substr(index);
        if (const ColourMark mark = ReadColourMark(rest); mark.length)
            ChangeColor(mark.colour.value_or(owner.defaultColor), mark.length);
        else if (EmoticonFrames::IsCode(rest))
            AddEmoticon(rest);
        else if (const size_t broken = owner.emoticonSeen ? BrokenTag(rest) : 0)
            Skip(broken);
        else if (rest[0] == u'\n' || rest.starts_with(u"\r\n"))
        {
            Skip(rest[0] == u'\n' ? 1 : 2);
            NextLine();
        }
        else
            AddCharacter(rest[0]);
    }

    // The remains of an emoticon tag that something cut: up to its closing brace, at most five characters.
    static size_t BrokenTag(std::u16string_view rest)
    {
        if (rest[0] == u'<' || rest[0] == u'{')
            return 0;
        // "E105}" gives 5. Other remains go up to the last brace within four characters, so "05} "
        // gives 3.
        if (rest[0] == u'E' && rest.size() > 4 && rest[4] == u'}')
            return 5;
        for (size_t length = std::min<size_t>(4, rest.size()); length; length--)
            if (rest[length - 1] == u'}')
                return length;
        return 0;
    }

    void ChangeColor(Color color, size_t tagLength)
    {
        // Skip comes first because it closes the run, which still needs the old colour.
        Skip(tagLength);
        run.color = color;
    }

    void AddEmoticon(std::u16string_view code)
    {
        CloseRun();
        const int32_t width = owner.largeEmoticons ? 30 : 15;
        // The test of x keeps an image wider than the line from opening an empty line before it.
        if (x + width > available && x > 0)
            NextLine();
        Run image = { line, x, x + width, int32_t(index), int32_t(EmoticonFrames::kCodeLength), run.color, true, {} };
        image.image.Set(owner.dialog->GetResourceManager(), code);
        owner.runs.push_back(image);
        owner.emoticonSeen = true;
        // x must grow before Skip, whose CloseRun copies it as the left edge of the next run.
        x += width;
        Skip(EmoticonFrames::kCodeLength);
    }

    void AddCharacter(char16_t character)
    {
        const int32_t width = font.XAt({ &character, 1 }, 1);
        // A character of the open run must come before this one, so the break lies inside that
        // run, as Wrap needs.
        if (run.count > 0 && platform::MayBreakBetween(text[index - 1], character))
            MarkBreak();
        // Wrap carries the word down first. If the word and this character are still too wide
        // together, the line is broken again, before the character. With 100 available, a word
        // from 60 to 96 and a character of 8, the word moves down, x becomes 36 and the character
        // fits.
        if (x + width > available && x > 0)
        {
            Wrap();
            if (x + width > available && x > 0)
                NextLine();
        }
        run.count++;
        index++;
        x += width;
        if (character == u' ')
            MarkBreak();
    }

    void Wrap()
    {
        // The line holds no earlier break, so it ends before the current character.
        if (breakAt <= lineStart)
            return NextLine();
        const size_t end = index;
        const int32_t wordWidth = x - breakX;
        // Cuts the open run at the break, lets NextLine store it, then puts the word's characters
        // into the new run. If the "s" of "red apples" does not fit, "red " stays with 4
        // characters and the new run starts at 4 with 5. Setting index back meanwhile makes
        // NextLine begin the line at the word.
        run.count = int32_t(breakAt) - run.first;
        index = breakAt;
        NextLine();
        run.count = int32_t(end - breakAt);
        index = end;
        x = wordWidth;
    }

    void Skip(size_t length)
    {
        // Closes the run before the skipped characters and starts the next behind them, so tags
        // are never drawn. The break must move along: one left before run.first would give Wrap a
        // negative count.
        CloseRun();
        index += length;
        run.first = int32_t(index);
        MarkBreak();
    }

    void NextLine()
    {
        // Must come before line and x change, since the run still belongs to the old line.
        CloseRun();
        line++;
        x = 0;
        run.left = 0;
        run.first = int32_t(index);
        lineStart = index;
        MarkBreak();
    }

    void MarkBreak()
    {
        breakAt = index;
        breakX = x;
    }

    // Keeps the open run when it holds characters; the next one goes on behind it.
    void CloseRun()
    {
        if (run.count > 0)
        {
            run.line = line;
            const auto part = text.substr(size_t(run.first), size_t(run.count));
            // Measures the run as a whole and corrects x by it, as x was until now a sum of single
            // character widths.
            run.right = run.left + font.XAt(part, run.count);
            owner.runs.push_back(run);
            x = run.right;
        }
        run.count = 0;
        run.first = int32_t(index);
        run.left = x;
        owner.lineCount = line + 1;
    }

    CDUIColorStatic& owner;
    const Font& font;
    const std::u16string_view text;
    const int32_t available;
    Run run;
    size_t index = 0, lineStart = 0;
    int32_t line = 0, x = 0;
    size_t breakAt = 0; // the word under way
    int32_t breakX = 0;
};

CDUIColorStatic::CDUIColorStatic(CDUIDialog* dialog) : CDUIControl(dialog, DUI_TYPE_COLORSTATIC), scrollBar(dialog)
{
    scrollBar.SetOwner(this);
}

int32_t CDUIColorStatic::SetText(const char16_t* newText, int32_t alignment)
{
    if (!newText)
        return 1;
    // An equal text is not laid out again, even with another alignment.
    if (text == newText)
        return 0;
    ClearText();
    if (!*newText)
        return 0;

    std::u16string filtered(std::u16string_view(newText).substr(0, kMaxCharacters));
    // One place more than the longest text, filled with zeros, gives the token replacement room to
    // work in place. The text is then cut at its first zero.
    filtered.resize(kMaxCharacters + 1);
    if (dialog && dialog->GetResourceManager())
        dialog->GetResourceManager()->ReplaceEmoticonTokens(filtered.data(), int32_t(filtered.size()));
    filtered.resize(std::u16string_view(filtered.c_str()).size());

    const FontRecord* const font = dialog && !elements.empty() ? dialog->GetFont(elements[0].font) : nullptr;
    if (!font || filtered.empty())
        return 1;
    // Stored before the layout, because Layout reads the member and the runs point into it.
    text = std::move(filtered);

    // The bar's width is set aside even if the text turns out to fit, as the line count is not
    // known yet: 200 leaves 186.
    Layout layout(*this, *font->font, text, boundingBox.Width() - (noScrollBar ? 0 : scrollBarWidth));
    layout.Read();
    // The override goes first, then the caller's alignment, then the usual format.
    layout.Align(formatOverride != -1 ? formatOverride : alignment >= 0 ? alignment : usualFormat);
    UpdateRects();
    scrollBar.SetTrackPos(autoScroll ? lineCount : 0);
    return 0;
}

void CDUIColorStatic::ClearText()
{
    text.clear();
    runs.clear();
    lineCount = 0;
    overflow = false;
}

void CDUIColorStatic::Destroy()
{
    ClearText();
    toolTip.clear();
    hasToolTip = false;
}

void CDUIColorStatic::SetTextColor(Color color)
{
    defaultColor = color;
    for (Run& run : runs)
        run.color = color;
}

void CDUIColorStatic::SetTextColorAlpha(Color color, float alpha)
{
    // The alpha of the colour itself is dropped: 0.5 gives 127, so the top byte becomes 0x7F.
    SetTextColor((color & 0xFFFFFF) | Color(std::clamp(alpha, 0.0f, 1.0f) * 255) << 24);
}

void CDUIColorStatic::SetToolTipText(const char16_t* newText)
{
    hasToolTip = newText != nullptr;
    if (newText)
        toolTip = std::u16string_view(newText).substr(0, 1023);
}

void CDUIColorStatic::SetItemToolTip(const ItemToolTip& newToolTip)
{
    itemToolTip = newToolTip;
    // ShowToolTip prefers the plain text, so it must be empty for the item's tool tip to appear.
    toolTip.clear();
    hasToolTip = true;
}

void CDUIColorStatic::SetTextPrintOption(uint32_t format)
{
    (formatOverride == -1 ? usualFormat : formatOverride) = int32_t(format);
    LayOutAgain();
}

void CDUIColorStatic::LayOutAgain()
{
    // Empties text so that SetText does not take it for unchanged. An alignment once passed to
    // SetText is not remembered here; the override or the usual format applies.
    const std::u16string kept = std::exchange(text, {});
    SetText(kept);
}

void CDUIColorStatic::SetAnimationSpeed(float factor)
{
    LayOutAgain();
    // Comes after the new layout, which replaces the runs and their images.
    for (Run& run : runs)
        run.image.SetSpeed(factor);
}

void CDUIColorStatic::SetLineSpacing(int32_t pixels)
{
    lineSpacing = pixels;
    UpdateRects();
}

int32_t CDUIColorStatic::GetTextWidth() const
{
    int32_t widest = 0;
    for (const Run& run : runs)
        widest = std::max(widest, run.right);
    return widest;
}

int32_t CDUIColorStatic::OnInit() { return dialog->InitControl(&scrollBar) ? 0 : -1; }

bool CDUIColorStatic::CanHaveFocus() const { return visible && enabled; }

void CDUIColorStatic::UpdateRects()
{
    CDUIControl::UpdateRects();
    layoutRect = boundingBox;
    const bool left = HasOptionFlag(OBJ_OPTION_LEFTSCROLL);
    if (left)
        layoutRect.left += scrollBarWidth;
    scrollBar.SetLocationAndSize(
        left ? boundingBox.left : boundingBox.right - scrollBarWidth, boundingBox.top, scrollBarWidth, height);

    const FontRecord* const font = dialog && !elements.empty() ? dialog->GetFont(elements[0].font) : nullptr;
    if (!font)
        return;
    lineHeight = font->font->Height() + lineSpacing;
    if (lineHeight > 0)
        scrollBar.SetPageSize(std::max(layoutRect.Height() / lineHeight, 1));
    scrollBar.SetTrackRange(0, std::max(lineCount, 1));
    // Compares pixels, not pages. With lines of 16 and a height of 70, four lines need 64 and fit,
    // while five need 80 and overflow. A single line never does.
    overflow = !noScrollBar && lineCount > 1 && lineCount * lineHeight > height;
}

bool CDUIColorStatic::MsgProc(const UiMessage& message) { return scrollBar.MsgProc(message); }

bool CDUIColorStatic::HandleKeyboard(const UiMessage& message)
{
    return enabled && visible && overflow && scrollBar.HandleKeyboard(message);
}

void CDUIColorStatic::ShowToolTip()
{
    CDUIDialogResourceManager* const manager = dialog->GetResourceManager();
    if (!hasToolTip || !manager)
        return;
    if (!toolTip.empty())
        manager->ShowToolTip(toolTip.c_str(), this);
    else if (!itemToolTip.title.empty())
        manager->ShowItemToolTip(itemToolTip, this);
}

bool CDUIColorStatic::HandleMouse(const UiMessage& message, Point point)
{
    if (!enabled || !visible)
        return false;
    const bool scrolls = overflow || scrollEvents; // it may also scroll controls that are no text
    if (scrolls && scrollBar.HandleMouse(message, point))
    {
        if (scrollEvents)
            Raise(EVENT_DUI_COLORSTATOC_SCROLL);
        return true;
    }
    const bool inside = boundingBox.Contains(point);
    if (message.id == WM_MOUSEWHEEL)
    {
        // With scrollEvents on, the wheel works wherever the mouse is; otherwise only over the
        // text.
        if (!scrolls || !(inside || scrollEvents))
            return false;
        scrollBar.ScrollByWheel(ui::WheelSteps(message));
        if (scrollEvents)
            Raise(EVENT_DUI_COLORSTATOC_SCROLL);
        return true;
    }
    // Stands before the test of inside, so that a press dragged out of the control does not keep
    // the mouse captured.
    if (message.id == WM_LBUTTONUP)
        CaptureMouse(false);
    if (!inside)
        return false;
    switch (message.id)
    {
        case WM_MOUSEMOVE:
            ShowToolTip();
            Raise(EVENT_DUI_COLORSTATOC_MOUSEOVER);
            return false;
        case WM_LBUTTONDOWN:
        case WM_LBUTTONDBLCLK:
            TakeFocus();
            CaptureMouse(true);
            Raise(
                message.id == WM_LBUTTONDOWN ? EVENT_DUI_COLORSTATOC_LBUTTONDOWN : EVENT_DUI_COLORSTATOC_LBUTTONDBLCLK);
            return true;
        case WM_LBUTTONUP: Raise(EVENT_DUI_COLORSTATOC_LBUTTONUP); return true;
        default: return false;
    }
}

void CDUIColorStatic::DrawRun(Run& run, int32_t firstLine, int32_t order)
{
    const int32_t top = layoutRect.top + (run.line - firstLine) * lineHeight + yOffset;
    const Rect place = { layoutRect.left + run.left, top, layoutRect.left + run.right, top + lineHeight };
    if (!run.isImage)
    {
        CDUIElement& element = elements[0];
        // Layout has already broken and placed the text, so the run is drawn as one unclipped
        // line. The element's own format is put back afterwards.
        const uint32_t format = std::exchange(element.textFormat, DT_SINGLELINE | DT_NOCLIP);
        element.fontColor.SetCurrent(run.color);
        if (fontAlphaOverride >= 0)
            element.fontColor.SetCurrentAlpha(fontAlphaOverride);
        dialog->DrawText(
            std::u16string_view(text).substr(size_t(run.first), size_t(run.count)), element, place, &textEffect);
        element.textFormat = format;
        return;
    }
    if (elements.size() < 2 || !dialog->GetResourceManager() ||
        !run.image.Show(*dialog->GetResourceManager(), elements[1]))
        return;
    elements[1].textureColor.SetCurrent(elements[1].textureColor.states[DUI_STATE_NORMAL]);
    const int32_t size = largeEmoticons ? 30 : 15;
    // A small emoticon is stretched to the line's height, while a large one stays 30 high and may
    // reach into the next line.
    dialog->DrawSharedSprite(
        order, elements[1], { place.left, top, place.left + size, largeEmoticons ? top + size : place.bottom });
}

void CDUIColorStatic::Render(float elapsed, int32_t order)
{
    if (!visible)
        return;
    DrawFace(0, enabled ? DUI_STATE_NORMAL : DUI_STATE_DISABLED, elapsed, 0.7f, boundingBox, order);
    if (!elements.empty() && lineHeight > 0)
    {
        // Whole lines only, but for the first: the edition's font may be too high for its place.
        const int32_t first = scrollBar.GetPosition();
        const int32_t last = first + std::max(layoutRect.Height() / lineHeight, 1) - 1;
        for (Run& run : runs)
            if (run.line >= first && run.line <= last)
                DrawRun(run, first, order);
    }
    if ((overflow && !noScrollBar) || scrollEvents)
        scrollBar.Render(elapsed, order);
}
