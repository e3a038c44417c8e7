/*
 * Draws a dialog with its background, skin, controls and child dialogs, and offers the controls
 * the drawing and text measuring they need. Rectangles are given relative to the dialog and moved
 * by its x and y just before they are drawn. Images and text go to the manager's batch with the
 * dialog's layer, while rectangles, lines and clipping act on the canvas and close the batch
 * first. A skin is cut into parts by BuildSkin, placed by LayoutSkinParts and drawn by
 * DrawSkinParts.
 */
#include "platform/Canvas.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/FontRecord.h"
#include "ui/TextureRecord.h"
#include "ui/UiBatch.h"

#include <algorithm>
#include <array>
#include <span>
#include <utility>

namespace
{
    // Where the parts of a skin begin and end along one side: its two ends keep their size, the middle stretches.
    struct Cuts
    {
        Cuts(int32_t from, int32_t to, int32_t partSize)
        {
            // An end takes at most a third of the side, so the ends cannot overlap. With parts of
            // 10, a side from 0 to 100 is cut at 10 and 90, but one from 0 to 20 at 6 and 14.
            const int32_t end = std::min(partSize, (to - from) / 3);
            at[0] = from;
            at[1] = from + end;
            at[2] = to - end;
            at[3] = to;
        }
        int32_t at[4];
    };

    // Also the size of the array in DrawPieces, which must not be handed more pieces than this.
    constexpr size_t kMaxPieces = 9;

    // Zero means no skin or an unknown kind, and the skin functions then leave without doing
    // anything.
    constexpr size_t PartCount(int32_t kind)
    {
        return kind == DUI_SKIN_NINE ? kMaxPieces : kind == DUI_SKIN_VERT3 || kind == DUI_SKIN_HORZ3 ? 3 : 0;
    }
}

// --- The dialog itself ---

void CDUIDialog::OnRender(float elapsed, WindowId id)
{
    if (!id || !resourceManager || !IsVisible() || (resourceManager->IsExclusive() && !staysActive))
        return;
    if (kind != kPopup && parent != this && parent->kind == kPopup)
        parent->OnRender(elapsed, parent->dialogId);

    // The background and skin both use order 0, below the controls, which start at 1.
    if (backgroundShown && backgroundTexture != -1)
    {
        CDUIElement background;
        background.texture = backgroundTexture;
        background.textureRect = GetBackgroundPart();
        background.textureColor.SetCurrent(groundColour);
        DrawSprite(0, background, { 0, 0, width, height });
    }
    const Point origin = kind == kChild ? Point{ parent->x, parent->y } : Point{};
    DrawHookBefore(origin.x, origin.y);
    DrawSkinParts(0, skinKind, skinPieces, elapsed, 0xFFFFFFFF);

    // Each control has its place in a layer's order; a list view's icons need a thousand more.
    int32_t order = 1;
    for (size_t i = 0; i < controls.size(); i++)
    {
        CDUIControl& control = *controls[i];
        if (control.IsSkipDraw())
            continue;
        // A skipped control uses up no place. A list view at order 3 leaves the next control at
        // 1004.
        control.Render(elapsed, order);
        order += control.GetType() == DUI_TYPE_LISTVIEW ? 1001 : 1;
    }
    DrawHookAfter(origin.x, origin.y);

    if (!IsAttachedChild())
        RenderChildren(elapsed);
    for (CDUIDialog* const dialog : postRenderDialogs)
    {
        // A hidden dialog would return at once from OnRender, so it counts as visible for this
        // call and gets its former state back afterwards.
        const bool wasVisible = std::exchange(dialog->visible, true);
        dialog->OnRender(elapsed, dialog->dialogId);
        dialog->visible = wasVisible;
    }
}

// Opacity becomes the top byte over white: 0.5 gives 127, so the colour is 0x7FFFFFFF. OnRender
// applies it to the background picture, not to the skin.
void CDUIDialog::SetAlpha(float opacity) { groundColour = Color(std::clamp(opacity, 0.f, 1.f) * 255) << 24 | 0xFFFFFF; }

void CDUIDialog::RenderChildren(float elapsed)
{
    for (const auto& child : children)
    {
        if (!child->visible)
            continue;
        // The option decides whether the child's models lie under its controls or over them.
        const bool modelsFirst = child->HasOption(DLG_OPTION_RENDER3D_BEFORECONTROL);
        if (modelsFirst)
            child->RenderGameBryo();
        child->OnRender(elapsed, child->dialogId);
        if (!modelsFirst)
            child->RenderGameBryo();
    }
}

// --- Sprites ---

void CDUIDialog::DrawSprite(
    int32_t order, const CDUIElement& element, Rect rect, const TextureRecord* texture, const double* behavior)
{
    if (!element.textureColor.IsShown())
        return;
    // A texture handed in is used as it is; otherwise the element's number is taken as a slot of
    // this dialog.
    if (!texture)
        texture = GetTexture(element.texture);
    if (texture && texture->texture)
    {
        const SkinPieces::Piece whole{ element.textureRect, rect };
        DrawPieces(order, { &whole, 1 }, *texture, element.textureColor, behavior);
    }
}

void CDUIDialog::DrawPieces(int32_t order, std::span<const SkinPieces::Piece> pieces, const TextureRecord& texture,
    const CDUIBlendColor& color, const double* behavior)
{
    std::array<platform::ImagePart, kMaxPieces> images;
    for (size_t i = 0; i < pieces.size(); i++)
    {
        auto [part, rect] = pieces[i];
        // An empty part stands for the whole texture.
        if (part.IsEmpty())
            part = { 0, 0, texture.texture->Width(), texture.texture->Height() };
        RectF target = Rect{ rect.left + x, rect.top + y, rect.right + x, rect.bottom + y };
        if (behavior) // offsets, added scale
        {
            // Left and top only shift, while right and bottom also grow by a share of the source
            // part. For a part 100 wide, a shift of 5 and a scale of 0.5 move left by 5 and right
            // by 55.
            target.right += float(behavior[0] + part.Width() * behavior[2]);
            target.bottom += float(behavior[1] + part.Height() * behavior[3]);
            target.left += float(behavior[0]);
            target.top += float(behavior[1]);
        }
        images[i] = { part, target };
    }
    Color shown = color.GetCurrent();
    if (behavior)
    {
        // The four added colour values go into a copy, so they do not pile up in the element from
        // frame to frame.
        CDUIBlendColor changed = color;
        changed.AddToCurrent({ behavior[4], behavior[5], behavior[6], behavior[7] });
        shown = changed.GetCurrent();
    }
    resourceManager->GetBatch().DrawImages(drawLayer, order, texture, std::span(images).first(pieces.size()), shown);
}

void CDUIDialog::DrawSharedSprite(int32_t order, const CDUIElement& element, Rect rect)
{
    // The element holds the manager's own index here, not a slot of the dialog. A missing texture
    // must stop here, since DrawSprite would take null as a request to look the number up as a
    // slot.
    const TextureRecord* const texture = resourceManager->GetTexture(element.texture);
    if (texture)
        DrawSprite(order, element, rect, texture);
}

void CDUIDialog::DrawRect(Rect rect, Color color)
{
    // Closing the batch keeps what was gathered so far apart from this direct drawing on the
    // canvas.
    resourceManager->GetBatch().Close();
    platform::GetCanvas().FillRect(Rect{ rect.left + x, rect.top + y, rect.right + x, rect.bottom + y }, color);
}

void CDUIDialog::DrawPolyLine(const Point* points, int32_t count, Color color)
{
    resourceManager->GetBatch().Close();
    // The points are moved in a copy, so the caller's array can be used again.
    std::vector<Point> moved(points, points + count);
    for (Point& point : moved)
        point = { point.x + x, point.y + y };
    platform::GetCanvas().DrawLines(moved, color);
}

// Null lifts the clipping. The batch is closed first so that earlier drawing is not joined with
// what comes under the new clip.
void CDUIDialog::SetClip(const Rect* rect)
{
    resourceManager->GetBatch().Close();
    const Rect moved = rect ? Rect{ rect->left + x, rect->top + y, rect->right + x, rect->bottom + y } : Rect{};
    platform::GetCanvas().SetClip(rect ? &moved : nullptr);
}

// --- Skins ---

void CDUIDialog::BuildSkin(int32_t newKind, SkinPieces& pieces, int32_t textureSlot, Rect source, Rect destination)
{
    const size_t count = PartCount(newKind);
    if (!count)
        return;
    const int32_t columns = newKind == DUI_SKIN_VERT3 ? 1 : 3, rows = newKind == DUI_SKIN_HORZ3 ? 1 : 3;
    const int32_t partWidth = source.Width() / columns, partHeight = source.Height() / rows;
    pieces.texture = textureSlot;
    pieces.color.Init(0xFFFFFFFF);
    pieces.pieces.resize(count);
    for (size_t i = 0; i < count; i++)
    {
        // For a source 32 wide in three columns each part is 10 wide, starting at 0, 10 and 22;
        // columns 20 and 21 go unused.
        const int32_t column = int32_t(i) % columns, row = int32_t(i) / columns;
        // The last part ends at the edge; what does not divide is left out before it.
        const int32_t left =
            column && column == columns - 1 ? source.right - partWidth : source.left + column * partWidth;
        const int32_t top = row && row == rows - 1 ? source.bottom - partHeight : source.top + row * partHeight;
        pieces.pieces[i].part = { left, top, left + partWidth, top + partHeight };
    }
    // Has to come last, because the layout reads the size of the first part.
    LayoutSkinParts(pieces, newKind, destination);
}

void CDUIDialog::SetSkin(int32_t newKind, int32_t textureSlot, Rect source, Rect destination)
{
    // An unknown kind leaves the present skin alone, whereas DUI_SKIN_NONE clears it.
    if (newKind != DUI_SKIN_NONE && !PartCount(newKind))
        return;
    skinKind = newKind;
    skinPieces = {};
    BuildSkin(newKind, skinPieces, textureSlot, source, destination);
}

// Changes the target rectangles but not the source parts, so a skin can be laid out again for a
// new size without being rebuilt. The first part gives the size of the ends on both sides.
void CDUIDialog::LayoutSkinParts(SkinPieces& pieces, int32_t skinKind, Rect rect)
{
    if (!PartCount(skinKind) || pieces.pieces.size() < PartCount(skinKind))
        return;
    const Rect& part = pieces.pieces[0].part;
    const Cuts xs(rect.left, rect.right, part.Width()), ys(rect.top, rect.bottom, part.Height());
    for (size_t i = 0; i < pieces.pieces.size(); i++)
    {
        Rect place = rect;
        if (skinKind != DUI_SKIN_VERT3)
        {
            place.left = xs.at[i % 3];
            place.right = xs.at[i % 3 + 1];
        }
        if (skinKind != DUI_SKIN_HORZ3)
        {
            // Nine parts run row by row, so part 5 is the right column of the middle row; three
            // stacked parts have one to a row.
            const size_t row = skinKind == DUI_SKIN_NINE ? i / 3 : i;
            place.top = ys.at[row];
            place.bottom = ys.at[row + 1];
        }
        pieces.pieces[i].rect = place;
    }
}

void CDUIDialog::DrawSkinParts(
    int32_t order, int32_t kindOfSkin, SkinPieces& pieces, float elapsed, Color color, const double* behavior)
{
    const size_t count = std::min(pieces.pieces.size(), PartCount(kindOfSkin));
    if (!count)
        return;
    // The given colour becomes the goal of the normal state, and the shown colour moves towards it
    // by the elapsed time, even when nothing is drawn.
    pieces.color.states[DUI_STATE_NORMAL] = color;
    pieces.color.Blend(DUI_STATE_NORMAL, elapsed);
    const TextureRecord* const texture = pieces.color.IsShown() ? GetTexture(pieces.texture) : nullptr;
    if (texture && texture->texture)
        DrawPieces(order, std::span(pieces.pieces).first(count), *texture, pieces.color, behavior);
}

// --- Text ---

void CDUIDialog::DrawText(std::u16string_view text, const CDUIElement& element, Rect rect, const TextEffect* effect)
{
    const FontRecord* const font = GetFont(element.font);
    if (text.empty() || !font || !element.fontColor.IsShown())
        return;
    platform::TextStyle style;
    style.color = element.fontColor.GetCurrent();
    style.format = element.textFormat;
    if (effect)
    {
        // The mode is held within 0 to 2 before it is turned into an edge style.
        style.edge = platform::TextEdge(std::clamp(effect->mode, 0, 2));
        style.edgeColor = effect->color;
    }
    resourceManager->GetBatch().DrawText(
        drawLayer, *font->font, text, { rect.left + x, rect.top + y, rect.right + x, rect.bottom + y }, style);
}

// The rectangle in out is also input to the measuring, so the caller must fill it beforehand; it
// stays unchanged when false is returned. A negative count means the whole text.
bool CDUIDialog::CalcTextRect(const char16_t* text, const CDUIElement& element, Rect& out, int32_t count) const
{
    const FontRecord* const font = GetFont(element.font);
    if (!text || !*text || !font)
        return false;
    const std::u16string_view whole = text;
    out = font->font->Measure(count < 0 ? whole : whole.substr(0, size_t(count)), element.textFormat, out);
    return true;
}

int32_t CDUIDialog::GetTextWidth(const char16_t* text, const CDUIElement& element, int32_t count) const
{
    const FontRecord* const font = GetFont(element.font);
    if (!text || !font)
        return 0;
    const std::u16string_view whole = text, part = count < 0 ? whole : whole.substr(0, size_t(count));
    return font->font->XAt(part, int32_t(part.size())); // blanks at the end count
}

// Without text or a font the answer is index 0.
int32_t CDUIDialog::GetCharIndexAtWidth(const char16_t* text, const CDUIElement& element, int32_t textWidth) const
{
    const FontRecord* const font = GetFont(element.font);
    return text && font ? font->font->IndexAt(text, textWidth) : 0;
}

// Shortens the text in the caller's buffer and returns true only if it was changed.
bool CDUIDialog::TruncateWithEllipsis(char16_t* text, const CDUIElement& element, int32_t textWidth) const
{
    constexpr std::u16string_view dots = u"...";
    if (!text || GetTextWidth(text, element) <= textWidth)
        return false;
    const std::u16string whole = text;
    const auto fits = [&](size_t length)
    { return GetTextWidth((whole.substr(0, length) + dots.data()).c_str(), element) <= textWidth; };
    if (whole.empty() || !fits(0))
        return false;
    size_t length = 0; // that fits
    // Halves the gap between a length known to fit with the dots and one known not to. If 4 of 10
    // characters fit, it tries 5, 2, 3 and 4, and stops with 4.
    for (size_t tooLong = whole.size(); tooLong - length > 1;)
    {
        const size_t middle = (length + tooLong) / 2;
        (fits(middle) ? length : tooLong) = middle;
    }
    if (whole.size() < dots.size())
        return false; // the dots may need more room than the buffer has
    // Dropping at least three characters for the dots keeps the result no longer than the
    // original, so it stays within the buffer: of five characters at most two remain.
    length = std::min(length, whole.size() - dots.size());
    dots.copy(text + length, dots.size());
    text[length + dots.size()] = 0;
    return true;
}
