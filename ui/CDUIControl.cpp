/*
 * Holds what all controls share: flags, place, colours, pictures, focus and events. Setters of
 * place change x, y, width and height and then call the virtual UpdateRects, which renews
 * boundingBox; hit tests and skins work from that box. Looks live in a list of elements, where 0
 * is the face, and derived classes draw them through DrawFace and DrawLabel. A control may have no
 * dialog: setters and events then do less or nothing, but drawing needs one. Focus runs from
 * TakeFocus to the dialog, and OnFocusIn and OnFocusOut record the result.
 */
#include "ui/CDUIControl.h"

#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUI_Behavior.h"
#include "ui/FontRecord.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <utility>

namespace
{
    // The low half holds left or top, the high half right or bottom, each as a signed 16-bit
    // number: 0x00400010 gives left 16 and right 64, and a half of 0xFFFF gives -1.
    Rect FromPacked(uint32_t leftRight, uint32_t topBottom)
    {
        return { int16_t(leftRight), int16_t(topBottom), int16_t(leftRight >> 16), int16_t(topBottom >> 16) };
    }

    // Created on first use, so a control that was never given a movement keeps a null pointer, and
    // DrawFace passes null on.
    CDUI_Behavior& Made(std::unique_ptr<CDUI_Behavior>& behavior)
    {
        if (!behavior)
            behavior = std::make_unique<CDUI_Behavior>();
        return *behavior;
    }
}

CDUIControl::CDUIControl(CDUIDialog* dialog, int32_t type) : dialog(dialog), type(type) {}

CDUIControl::~CDUIControl()
{
    // The dialog drops its references to this control, so it must still exist at this point.
    if (dialog)
        dialog->ForgetControl(this);
}

// --- State ---

void CDUIControl::SetEnabled(bool on) { enabled = on; }

bool CDUIControl::GetEnabled() const { return enabled; }

void CDUIControl::SetVisible(bool on) { visible = on; }

bool CDUIControl::GetVisible() const { return visible; }

// Unlike SetVisible, this also clears the focus when the focused control is hidden, so that keys
// do not go to something unseen.
void CDUIControl::ShowControl(bool on)
{
    if (on == visible)
        return;
    SetVisible(on);
    if (!on && hasFocus)
        CDUIDialog::ClearFocus();
}

// Only passes the wish on: the handlers can refuse by option flag, so hasFocus need not equal on
// afterwards.
void CDUIControl::SetFocus(bool on)
{
    if (on)
        OnFocusIn();
    else
        OnFocusOut();
}

void CDUIControl::SetOptionFlag(uint32_t bits, bool on)
{
    // Takes several bits at once and leaves the others: options 5 with bits 4 switched off gives
    // 1.
    options = on ? options | bits : options & ~bits;
    if (bits & OBJ_OPTION_LEFTSCROLL)
        UpdateRects(); // its scroll bar changes sides
    if (!on || !(bits & OBJ_OPTION_MSG_OFF) || !isDefault || !dialog)
        return;
    // What takes no messages cannot be the default control: the next one becomes it.
    isDefault = false;
    // If there is no other control, this one takes the role back, so the dialog is not left
    // without a default.
    CDUIControl* const next = dialog->GetNextControl(this);
    (next ? next : this)->isDefault = true;
}

// --- Place ---

void CDUIControl::SetLocation(int32_t newX, int32_t newY)
{
    x = newX;
    y = newY;
    UpdateRects();
}

void CDUIControl::SetLocationAndSize(int32_t newX, int32_t newY, int32_t newWidth, int32_t newHeight)
{
    // These four are cut to 16 bits, so 40000 would become -25536; SetLocation, SetWidth and
    // SetHeight keep the full number.
    x = int16_t(newX);
    y = int16_t(newY);
    width = int16_t(newWidth);
    height = int16_t(newHeight);
    UpdateRects();
}

void CDUIControl::MoveBy(int32_t dx, int32_t dy) { SetLocation(x + dx, y + dy); }

void CDUIControl::SetWidth(int32_t value)
{
    width = value;
    UpdateRects();
}

void CDUIControl::SetHeight(int32_t value)
{
    height = value;
    UpdateRects();
}

void CDUIControl::SetCornerPosition(eDUIAnchor anchor)
{
    if (!dialog)
        return;
    // The present x and y go in and are then overwritten, so a second call starts from the first
    // one's result. Subtracting the dialog's position makes the place relative to it: 500 with the
    // dialog at 120 gives 380.
    const Point place = ui::AnchorPlace(anchor, { width, height }, { x, y });
    SetLocation(place.x - dialog->GetX(), place.y - dialog->GetY());
}

void CDUIControl::FitScreenRatio()
{
    if (!dialog)
        return;
    const Size screen = ui::ScreenSize();
    // A dialog 800 wide on a screen of 1600 doubles x and width. The dialog's own size is not
    // changed here, so each further call scales again. The minimum of 1 avoids dividing by zero.
    const float fx = float(screen.width) / float(std::max(dialog->GetWidth(), 1));
    const float fy = float(screen.height) / float(std::max(dialog->GetHeight(), 1));
    x = int32_t(float(x) * fx);
    width = int32_t(float(width) * fx);
    y = int32_t(float(y) * fy);
    height = int32_t(float(height) * fy);
    UpdateRects();
}

// The edges do not count: x = 10 with width 5 accepts 11 to 14. ContainsPoint ignores visibility
// and can be overridden, as the combo box does for its open list.
bool CDUIControl::HitTest(int32_t px, int32_t py) const
{
    return visible && px > x && py > y && px < x + width && py < y + height;
}

bool CDUIControl::ContainsPoint(int32_t px, int32_t py) const { return boundingBox.Contains({ px, py }); }

void CDUIControl::UpdateRects()
{
    boundingBox = { x, y, x + width, y + height };
    // Skin pieces keep their own places, so they must be laid out again whenever the box changes.
    if (IsSkinned())
        CDUIDialog::LayoutSkinParts(skinPieces, skinKind, boundingBox);
}

// --- Text ---

void CDUIControl::SetTextColor(Color color)
{
    if (elements.empty())
        return;
    elements[0].fontColor.states[DUI_STATE_NORMAL] = color;
    elements[0].fontColor.SetCurrent(color);
}

// Sets the current colour only; the states stay, and GetTextColor still returns the old normal
// colour.
void CDUIControl::SetTextColorRGB(int32_t a, int32_t b, int32_t c, int32_t d)
{
    if (!elements.empty())
        elements[0].fontColor.SetCurrent(ui::PackColor(a, b, c, d));
}

Color CDUIControl::GetTextColor() const
{
    return elements.empty() ? 0xFFFFFFFF : elements[0].fontColor.states[DUI_STATE_NORMAL];
}

void CDUIControl::SetPassingTextColor(std::optional<Color> color)
{
    // Only the first passing colour saves the control's own: white, then red, then blue still
    // remembers white.
    if (color && !ownTextColor)
        ownTextColor = GetTextColor();
    // Null restores the saved colour and empties the store, so the next passing colour saves
    // afresh. Null with nothing saved does nothing.
    if (color || ownTextColor)
        SetTextColor(color ? *color : *std::exchange(ownTextColor, std::nullopt));
}

void CDUIControl::SetTextPrintOption(uint32_t format)
{
    if (!elements.empty())
        elements[0].textFormat = format;
}

uint32_t CDUIControl::GetTextPrintOption() const { return elements.empty() ? 0 : elements[0].textFormat; }

// Gives -1 when there is no dialog, no element or no such font.
int32_t CDUIControl::GetFontWeight() const
{
    const FontRecord* const font = dialog && !elements.empty() ? dialog->GetFont(elements[0].font) : nullptr;
    return font ? font->weight : -1;
}

// --- Picture ---

void CDUIControl::SetTexture(const char16_t* path)
{
    // An empty path does not remove the picture. Both the given and the resolved path are compared
    // with the stored one, so setting the same picture again adds no texture.
    if (!dialog || elements.empty() || !path || !*path || texturePath == path)
        return;
    std::u16string found = ui::TexturePath(path);
    if (found.empty() || found == texturePath)
        return;
    texturePath = std::move(found);
    const int32_t slot = dialog->AddTexture(texturePath.c_str());
    elements[0].texture = slot;
    // A skinned face is drawn from its pieces and not from element 0, so they need the new slot
    // too.
    if (IsSkinned())
    {
        skinPieces.texture = slot;
        skinPieces.color.Init(0xFFFFFFFF);
    }
}

void CDUIControl::SetElementTexture(const char16_t* path, int32_t element)
{
    CDUIElement* const target = GetElement(element);
    if (!dialog || !target || !path || !*path)
        return;
    std::u16string found = ui::TexturePath(path);
    if (found.empty())
        return;
    // One path serves the whole control and holds the last one set. It cannot tell which element
    // already has a picture, so equal paths are not skipped here.
    texturePath = std::move(found);
    target->texture = dialog->AddTexture(texturePath.c_str());
}

// Null leaves the element alone, while an empty path removes its picture: slot -1 is what
// HasTexture takes as none.
void CDUIControl::SetThirdElementTexture(const char16_t* path)
{
    constexpr int32_t third = 2;
    if (path && *path)
        SetElementTexture(path, third);
    else if (CDUIElement* const element = path ? GetElement(third) : nullptr)
        element->texture = -1;
}

void CDUIControl::SetTextureRect(Rect rect)
{
    if (elements.empty())
        return;
    // A button's picture holds its four looks side by side: the first is kept.
    if (type == DUI_TYPE_BUTTON && (!IsSkinned() || skinKind == DUI_SKIN_HORZ3))
        rect.right -= 3 * rect.Width() / 4;
    if (!IsSkinned())
        elements[0].textureRect = rect;
    else if (dialog && !skinPieces.pieces.empty())
        dialog->BuildSkin(skinKind, skinPieces, skinPieces.texture, rect, boundingBox);
}

void CDUIControl::SetElementTextureRect(Rect rect, int32_t element)
{
    CDUIElement* const target = GetElement(element);
    if (!target)
        return;
    // Here a button's rectangle is cut to a quarter whatever its skin. SetElementRect stores it
    // uncut.
    if (type == DUI_TYPE_BUTTON)
        rect.right -= 3 * rect.Width() / 4;
    target->textureRect = rect;
}

void CDUIControl::SetTextureCoords(uint32_t leftRight, uint32_t topBottom)
{
    SetTextureRect(FromPacked(leftRight, topBottom));
}

void CDUIControl::SetElementRect(int32_t element, uint32_t leftRight, uint32_t topBottom)
{
    if (CDUIElement* const target = GetElement(element))
        target->textureRect = FromPacked(leftRight, topBottom);
}

Rect CDUIControl::GetTextureRect() const { return elements.empty() ? Rect{} : elements[0].textureRect; }

void CDUIControl::SetAlpha(float alpha, int32_t element)
{
    // Kept for the whole control even if the element does not exist; DrawFace applies it to
    // whichever element it draws. The clamp means this cannot return to a negative value, which
    // stands for no override.
    alphaOverride = std::clamp(alpha, 0.0f, 1.0f);
    CDUIElement* const target = GetElement(element);
    if (!target)
        return;
    target->textureColor.SetCurrentAlpha(alphaOverride);
    Color& normal = target->textureColor.states[DUI_STATE_NORMAL];
    // Only the top byte changes: 0.5 becomes 127. Skinned faces are drawn with the state's colour
    // and not the current one, so they get the alpha from here.
    normal = (normal & 0xFFFFFF) | Color(alphaOverride * 255) << 24;
}

// Not clamped: a negative value switches the override off in DrawLabel.
void CDUIControl::SetFontAlpha(float alpha) { fontAlphaOverride = alpha; }

// The pointer is good only until SetElement makes the list grow.
CDUIElement* CDUIControl::GetElement(int32_t index)
{
    return index >= 0 && size_t(index) < elements.size() ? &elements[size_t(index)] : nullptr;
}

const CDUIElement* CDUIControl::GetElement(int32_t index) const
{
    return const_cast<CDUIControl*>(this)->GetElement(index);
}

void CDUIControl::SetElement(int32_t index, const CDUIElement& element)
{
    if (index < 0 || index > 63)
        return;
    // Growing the list can move its elements, which would leave such a reference dangling.
    const CDUIElement copy = element; // it may be one of ours
    // Gaps are filled with default elements: index 3 in an empty list makes four.
    if (size_t(index) >= elements.size())
        elements.resize(size_t(index) + 1);
    elements[size_t(index)] = copy;
}

void CDUIControl::SetSkin(int32_t kind, int32_t textureSlot, Rect source)
{
    // A kind that IsSkinned does not know leaves the control without pieces, drawn as a plain
    // picture.
    skinKind = kind;
    skinPieces = {};
    if (dialog && IsSkinned())
        dialog->BuildSkin(kind, skinPieces, textureSlot, source, boundingBox);
}

bool CDUIControl::IsSkinned() const
{
    return skinKind == DUI_SKIN_VERT3 || skinKind == DUI_SKIN_HORZ3 || skinKind == DUI_SKIN_NINE;
}

bool CDUIControl::HasTexture(const CDUIElement& element) const
{
    // A slot number alone is not enough: the control must also use the default texture or have
    // been given a path.
    return element.texture != -1 && (defaultTexture || !texturePath.empty());
}

void CDUIControl::DrawFace(int32_t index, int32_t state, float elapsed, float rate, Rect rect, int32_t order)
{
    CDUIElement* const element = GetElement(index);
    if (!element)
        return;
    // Runs before the return for a missing texture, so a movement is updated even when no picture
    // is drawn.
    const double* const moved = behavior ? behavior->Update() : nullptr;
    if (IsSkinned())
    {
        // The skin gets the state's colour as it stands, and neither colour of the element is
        // blended on this path.
        dialog->DrawSkinParts(order, skinKind, skinPieces, elapsed, element->textureColor.states[size_t(state)], moved);
        return;
    }
    if (!HasTexture(*element))
        return;
    element->textureColor.Blend(state, elapsed, rate);
    element->fontColor.Blend(state, elapsed, rate);
    // Must follow the blending, which works on the same current colour and would change the alpha
    // again.
    if (alphaOverride >= 0)
        element->textureColor.SetCurrentAlpha(alphaOverride);
    dialog->DrawSprite(order, *element, rect, nullptr, moved);
}

// Draws the face from a picture further right by moving the source rectangles, drawing and moving
// them back. Element 0 must exist.
void CDUIControl::DrawFaceColumn(int32_t column, int32_t state, float elapsed, float rate, Rect rect, int32_t order)
{
    const int32_t step = elements[0].textureRect.Width();
    const auto move = [&](int32_t columns)
    {
        // With a face 20 wide, column 2 moves it by 40. A skin piece 8 wide moves by 2 * 3 * 8 =
        // 48, which fits faces whose three pieces across are equally wide. Both edges move alike,
        // so widths stay the same and the negative move restores everything exactly.
        elements[0].textureRect.left += columns * step;
        elements[0].textureRect.right += columns * step;
        for (auto& piece : skinPieces.pieces)
        {
            const int32_t pieceStep = columns * 3 * piece.part.Width();
            piece.part.left += pieceStep;
            piece.part.right += pieceStep;
        }
    };
    if (column)
        move(column);
    DrawFace(0, state, elapsed, rate, rect, order);
    if (column)
        move(-column);
}

void CDUIControl::DrawLabel(const std::u16string& text, int32_t index, Rect rect)
{
    CDUIElement* const element = GetElement(index);
    if (!element || text.empty())
        return;
    if (fontAlphaOverride >= 0)
        element->fontColor.SetCurrentAlpha(fontAlphaOverride);
    dialog->DrawText(text, *element, rect, &textEffect);
}

void CDUIControl::CaptureMouse(bool on) const
{
    if (dialog && dialog->GetResourceManager())
        dialog->GetResourceManager()->CaptureMouse(on);
}

// Only asks the dialog. Callers that depend on the focus have to look at hasFocus afterwards, as
// the combo box does when pressed.
void CDUIControl::TakeFocus()
{
    if (dialog && !hasFocus && !HasOptionFlag(OBJ_OPTION_FOCUS_OFF))
        dialog->RequestFocus(this);
}

void CDUIControl::GiveBackFocus() const
{
    // A dialog that takes keyboard input keeps its focus here; for others it is dropped, so that
    // keys are not held back from the rest of the program.
    if (dialog && !dialog->TakesKeyboardInput())
        CDUIDialog::ClearFocus();
}

bool CDUIControl::Raise(int32_t event, bool byUser) { return dialog && dialog->SendEvent(event, byUser, this); }

// --- Movement and handlers ---

const bool* CDUIControl::AddBehaviorKey(int32_t channel, uint32_t milliseconds, double target, int32_t curve)
{
    return Made(behavior).AddKey(channel, milliseconds, target, curve);
}

void CDUIControl::AddBehaviorKeys(uint32_t milliseconds, const double* targets, int32_t curve)
{
    Made(behavior).AddKeys(milliseconds, targets, curve);
}

// Like the other behaviour calls, this creates the behaviour if there is none yet.
void CDUIControl::ResetBehavior() { Made(behavior).Reset(); }

void CDUIControl::SetBehaviorQueueLimit(int32_t limit) { Made(behavior).SetQueueLimit(limit); }

bool CDUIControl::SetCallback(std::unique_ptr<ICBFunc> handler)
{
    // The first handler stays. A later one is refused with false and destroyed, because its
    // ownership was already passed in.
    if (callback)
        return false;
    callback = std::move(handler);
    return true;
}

bool CDUIControl::SetCallbackEx(std::unique_ptr<ICBFuncEx> handler)
{
    if (callbackEx)
        return false;
    callbackEx = std::move(handler);
    return true;
}

// This handler receives the stored user value, the extended one the control itself. Without a
// handler the answer is false.
bool CDUIControl::CallCallback(int32_t event) { return callback && callback->Invoke(event, userValue); }

bool CDUIControl::CallCallbackEx(int32_t event) { return callbackEx && callbackEx->Invoke(event, this); }

// --- Called by the dialog ---

int32_t CDUIControl::OnInit() { return 0; }

void CDUIControl::Refresh()
{
    // The flags are cleared directly, without OnFocusOut, so the resource manager is not told.
    mouseOver = hasFocus = false;
    if (IsSkinned())
        CDUIDialog::LayoutSkinParts(skinPieces, skinKind, boundingBox);
    else
        for (auto& element : elements)
        {
            // DrawFace returns before blending the font colour of an element without a texture, so
            // the colour is carried over the refresh by hand.
            const Color text = element.fontColor.GetCurrent();
            element.Refresh();
            if (!HasTexture(element)) // nothing would bring the text back
                element.fontColor.SetCurrent(text);
        }
}

void CDUIControl::Relayout() { UpdateRects(); }

void CDUIControl::Render(float, int32_t) {}

// False from these defaults means the message was not used; derived classes override what they
// handle.
bool CDUIControl::MsgProc(const UiMessage&) { return false; }

bool CDUIControl::HandleKeyboard(const UiMessage&) { return false; }

bool CDUIControl::HandleMouse(const UiMessage&, Point) { return false; }

bool CDUIControl::CanHaveFocus() const { return false; }

void CDUIControl::OnFocusIn()
{
    // With this option the focus is refused before anything changes, so the manager's focus dialog
    // stays as it was.
    if (HasOptionFlag(OBJ_OPTION_FOCUS_OFF))
        return;
    hasFocus = true;
    if (dialog && dialog->GetResourceManager())
        dialog->GetResourceManager()->SetFocusDialog(dialog);
}

void CDUIControl::OnFocusOut()
{
    // With this option the control keeps the focus, and the manager keeps its dialog; the two must
    // change together.
    if (HasOptionFlag(OBJ_OPTION_FOCUS_DONTOUT))
        return;
    hasFocus = false;
    if (dialog && dialog->GetResourceManager())
        dialog->GetResourceManager()->SetFocusDialog(nullptr);
}

void CDUIControl::OnMouseEnter() { mouseOver = true; }

void CDUIControl::OnMouseLeave() { mouseOver = false; }

void CDUIControl::OnHotkey() {}
