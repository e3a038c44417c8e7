#include "ui/CDUITooltip.h"

#include "present/FontInfo.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/DefaultElements.h"
#include "ui/UiHost.h"

#include <algorithm>

namespace
{
    constexpr int32_t kColumnStep = 258, kTextWidth = 234, kPointerGap = 32, kEdge = 9, kGap = 12;
    constexpr Color kTitleColor = 0xFF5AE248, kSeparatorColor = 0xFF969696;

    // "#" opens the second column, "$" the third.
    size_t ColumnOf(const std::u16string& selector)
    {
        return selector.empty() ? 0 : selector[0] == u'#' ? 1 : selector[0] == u'$' ? 2 : 0;
    }
}

// A part of line breaks and colours alone would be an empty frame below a rule.
static bool HasWords(std::u16string_view text)
{
    while (!text.empty())
    {
        const size_t end = text[0] == u'<' ? text.find(u'>') : text.npos;
        if (end == text.npos && text[0] > u' ')
            return true;
        text.remove_prefix(end == text.npos ? 1 : end + 1);
    }
    return false;
}

// Items' texts end in line breaks, often before the end of a colour.
static std::u16string WithoutLastBreaks(std::u16string_view text)
{
    std::u16string tags;
    while (true)
    {
        text = text.substr(0, text.find_last_not_of(u"\r\n ") + 1);
        const size_t tag = text.ends_with(u'>') ? text.rfind(u'<') : text.npos;
        if (tag == text.npos)
            return std::u16string(text) + tags;
        tags.insert(0, text.substr(tag));
        text = text.substr(0, tag);
    }
}

CDUITooltip::CDUITooltip(CDUIDialogResourceManager& manager) : manager(manager)
{
    dialog.SetResourceManager(&manager, false);
    DialogTemplate window;
    window.id = { 1024 };
    dialog.Init(window);
    constexpr int32_t titleSize = 14, textSize = 13;
    const auto add = [&](int32_t fontSize)
    {
        ControlTemplate values;
        values.width = kTextWidth;
        values.fontSize = fontSize;
        CDUIColorStatic* const entry = dialog.AddColorStatic(values);
        return entry;
    };
    plain = add(textSize);
    for (size_t i = 0; i < kEntries; i++)
        entries[i] = add(i == 0 ? titleSize : textSize);
}

CDUITooltip::~CDUITooltip() = default;

void CDUITooltip::Place(CDUIControl* control)
{
    owner = control;
    const Point cursor = manager.GetCursorPos();
    origin = { cursor.x + kPointerGap, cursor.y + kPointerGap };
}

void CDUITooltip::SetFrame(int32_t atlas, int32_t icon)
{
    // The items of a season have frames of their own.
    constexpr int32_t firstSeason = 48, lastSeason = 50, part = 42;
    if (atlas >= firstSeason && atlas <= lastSeason)
    {
        const int32_t left = (atlas - firstSeason) * 2 * part + (icon >= 60 ? part : 0);
        dialog.BuildSkin(DUI_SKIN_NINE, frame, kTextureSeason, { left, 0, left + part, part }, {});
    }
    else
        dialog.BuildSkin(DUI_SKIN_NINE, frame, kTextureControls, { 196, 137, 238, 179 }, {});
}

void CDUITooltip::Show(const char16_t* text, CDUIControl* control, Color color)
{
    Place(control);
    if (shownText == text)
        return;
    shownText = text;
    shownItem = {};
    for (CDUIColorStatic* const entry : entries)
        entry->SetVisible(false);
    SetFrame(-1, -1);

    // As wide as its longest line; what the screen cannot hold wraps.
    const int32_t max = ui::ScreenSize().width - 2 * kPointerGap;
    plain->SetVisible(true);
    plain->SetTextColor(color);
    plain->SetLocationAndSize(0, 0, max, 0);
    plain->ClearText();
    plain->SetText(WithoutLastBreaks(text));
    size = { plain->GetTextWidth(), plain->GetLineCount() * plain->GetLineHeight() };
    plain->SetLocationAndSize(0, 0, max, size.height);
    columnHeights = { size.height };
}

void CDUITooltip::ShowItem(const ItemToolTip& texts, CDUIControl* control, int32_t atlas, int32_t icon)
{
    Place(control);
    if (shownItem == texts)
        return;
    shownItem = texts;
    shownText.clear();
    SetFrame(atlas, icon);
    LayoutItem(texts);
}

void CDUITooltip::LayoutItem(const ItemToolTip& texts)
{
    const Color body = texts.color ? Color(texts.color) : 0xFFFFFFFF;
    // A fifth section opens the second column; of a marked fourth it leaves what stands before the next mark, to the
    // third.
    constexpr size_t fourth = 4, fifth = 5;
    const bool hasFifth = !texts.sections[fifth - 1].empty();
    columnHeights = {};
    plain->SetVisible(false);
    for (size_t i = 0; i < kEntries; i++)
    {
        CDUIColorStatic& entry = *entries[i];
        std::u16string text = i == 0 ? texts.title : texts.sections[i - 1];
        size_t column = i == 0 ? 0 : ColumnOf(texts.compare ? text : texts.selectors[i - 1]);
        const bool isMarked = text.find(u'#') != text.npos;
        if (!text.empty() && (text[0] == u'#' || text[0] == u'$'))
            text.erase(0, 1);
        if (i == fourth && hasFifth && isMarked)
        {
            text.resize(std::min(text.find(u'#'), text.size()));
            column = 2;
        }
        if (i == fifth)
            column = 1;

        entry.SetVisible(HasWords(text));
        if (!entry.GetVisible())
            continue;
        const bool ownColor = i == 0 && (!texts.compare || texts.titleOverride);
        const bool compared = i == 2 && texts.compare && texts.titleOverride && texts.compareColor;
        entry.SetTextColor(ownColor   ? texts.titleColor ? texts.titleColor : kTitleColor
                           : compared ? texts.compareColor
                                      : body);
        if (columnHeights[column])
            columnHeights[column] += kGap;
        entry.SetLocationAndSize(int32_t(column) * kColumnStep, columnHeights[column], kTextWidth, 0);
        entry.ClearText();
        entry.SetText(WithoutLastBreaks(text));
        const int32_t textHeight = entry.GetLineCount() * entry.GetLineHeight();
        entry.SetHeight(textHeight);
        columnHeights[column] += textHeight;
    }
    const int32_t columns = columnHeights[2] ? 3 : columnHeights[1] ? 2 : 1;
    size = { columns * kColumnStep - 18, *std::max_element(columnHeights.begin(), columnHeights.end()) };
}

bool CDUITooltip::IsOwnerUnderCursor() const
{
    const CDUIDialog& ownerDialog = *owner->GetDialog();
    const Point cursor = manager.GetCursorPos();
    return ownerDialog.IsVisible() && owner->GetVisible() &&
           owner->ContainsPoint(cursor.x - ownerDialog.GetX(), cursor.y - ownerDialog.GetY()) &&
           !manager.IsCoveredAt(cursor, ownerDialog);
}

void CDUITooltip::Render(float elapsed)
{
    if (!owner)
        return;
    if (!IsOwnerUnderCursor())
        return Clear();

    // Beyond the right edge it goes to the pointer's other side; at the bottom it moves up.
    const Size screen = ui::ScreenSize();
    Point place = origin;
    if (place.x + size.width + kEdge > screen.width)
        place.x = std::max(place.x - size.width - kPointerGap, 10);
    place.y = std::max(std::min(place.y, screen.height - size.height - 2 * kEdge), kEdge);
    dialog.SetLocation(place.x, place.y);

    for (size_t column = 0; column < kColumns; column++)
    {
        if (!columnHeights[column])
            continue;
        const int32_t left = int32_t(column) * kColumnStep, right = shownText.empty() ? left + kTextWidth : size.width;
        CDUIDialog::LayoutSkinParts(
            frame, DUI_SKIN_NINE, { left - kEdge, -kEdge, right + kEdge, columnHeights[column] + kEdge });
        dialog.DrawSkinParts(0, DUI_SKIN_NINE, frame, elapsed, 0xFFFFFFFF);
    }
    plain->Render(elapsed, 0);
    for (size_t i = 0; i < kEntries; i++)
    {
        CDUIColorStatic& entry = *entries[i];
        constexpr int32_t lineWidth = 238, above = 3;
        if (i > 1 && entry.GetVisible() && entry.GetY() > 10)
            dialog.DrawRect({ entry.GetX(), entry.GetY() - above, entry.GetX() + lineWidth, entry.GetY() - above + 1 },
                kSeparatorColor);
        entry.Render(elapsed, 0);
    }
}
