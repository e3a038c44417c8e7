// The base of all widgets: place, state, look and options. A dialog owns its controls, draws them and hands them its
// messages; they answer with events (CDUIDialog::SendEvent). Coordinates are relative to the dialog.
#pragma once

#include "core/Geometry.h"
#include "core/Idle.h"
#include "ui/CDUIElement.h"
#include "ui/DuiConstants.h"
#include "ui/UiMessage.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

class CDUIControl;
class CDUIDialog;
class CDUI_Behavior;

// A control's own handler, besides those of its dialog.
struct ICBFunc
{
    virtual ~ICBFunc() = default;
    virtual bool Invoke(int32_t event, int32_t value) = 0;
};

struct ICBFuncEx
{
    virtual ~ICBFuncEx() = default;
    virtual bool Invoke(int32_t event, CDUIControl* control) = 0;
};

template <class Dialog>
struct TCBFunc : ICBFunc
{
    using Handler = bool (Dialog::*)(int32_t event, int32_t value);

    TCBFunc(Dialog* dialog, Handler handler) : dialog(dialog), handler(handler) {}
    bool Invoke(int32_t event, int32_t value) override { return dialog && (dialog->*handler)(event, value); }

    Dialog* dialog;
    Handler handler;
};

template <class Dialog>
struct TCBFuncEx : ICBFuncEx
{
    using Handler = bool (Dialog::*)(int32_t event, CDUIControl* control);

    TCBFuncEx(Dialog* dialog, Handler handler) : dialog(dialog), handler(handler) {}
    bool Invoke(int32_t event, CDUIControl* control) override { return dialog && (dialog->*handler)(event, control); }

    Dialog* dialog;
    Handler handler;
};

class CDUIControl
{
public:
    static constexpr int32_t kType = -1; // any
    explicit CDUIControl(CDUIDialog* dialog, int32_t type = 0);
    virtual ~CDUIControl();
    CDUIControl(const CDUIControl&) = delete;
    CDUIControl& operator=(const CDUIControl&) = delete;

    // State
    virtual void SetEnabled(bool on);
    virtual bool GetEnabled() const;
    virtual void SetVisible(bool on);
    virtual bool GetVisible() const;
    virtual void ShowControl(bool on); // as SetVisible; hiding the focus control also drops the focus
    virtual void SetFocus(bool on);    // only the mark and its event: dialogs use CDUIDialog::RequestFocus
    bool IsMouseOver() const { return mouseOver; }
    bool HasFocus() const { return hasFocus; }
    void SetOptionFlag(uint32_t bits, bool on);
    bool HasOptionFlag(uint32_t bits) const { return options & bits; }

    // Place
    virtual void SetLocation(int32_t x, int32_t y);
    void SetLocationAndSize(int32_t x, int32_t y, int32_t width, int32_t height);
    void MoveBy(int32_t dx, int32_t dy);
    void SetCornerPosition(eDUIAnchor anchor);
    void FitScreenRatio();
    int32_t GetX() const { return x; }
    int32_t GetY() const { return y; }
    int32_t GetWidth() const { return width; }
    int32_t GetHeight() const { return height; }
    void SetWidth(int32_t value);
    void SetHeight(int32_t value);
    const Rect& GetBoundingBox() const { return boundingBox; }
    virtual bool HitTest(int32_t x, int32_t y) const; // strictly inside, and visible
    virtual bool ContainsPoint(int32_t x, int32_t y) const;

    // Text
    virtual void SetCaptionText(const char16_t* /*text*/) {} // whatever the kind of control calls its text
    virtual void SetTipText(const char16_t* /*text*/) {}
    virtual void SetTextColor(Color color);
    virtual void SetTextColorRGB(int32_t a, int32_t b, int32_t c, int32_t d = -1); // r, g, b or a, r, g, b
    virtual Color GetTextColor() const;
    void SetPassingTextColor(std::optional<Color> color); // of what it shows just now; none: its own again
    virtual void SetTextPrintOption(uint32_t format);
    virtual uint32_t GetTextPrintOption() const;
    void SetTextEffect(int32_t mode, Color color = 0xFF191919) { textEffect = { mode, color }; }
    int32_t GetFontWeight() const;

    // Picture
    void SetTexture(const char16_t* path);
    void SetElementTexture(const char16_t* path, int32_t element);
    void SetThirdElementTexture(const char16_t* path); // "" takes the picture away
    void SetTextureRect(Rect rect);
    void SetElementTextureRect(Rect rect, int32_t element);
    void SetTextureCoords(uint32_t leftRight, uint32_t topBottom);
    void SetElementRect(int32_t element, uint32_t leftRight, uint32_t topBottom);
    Rect GetTextureRect() const;
    const std::u16string& GetTexturePath() const { return texturePath; }
    void SetAlpha(float alpha, int32_t element = 0);
    void SetFontAlpha(float alpha);
    CDUIElement* GetElement(int32_t index); // null outside; valid until the next SetElement
    const CDUIElement* GetElement(int32_t index) const;
    void SetElement(int32_t index, const CDUIElement& element); // the list grows
    void SetSkin(int32_t kind, int32_t textureSlot, Rect source);
    void SetDefaultTexture(bool on) { defaultTexture = on; }

    // Movement: channels as in CDUI_Behavior
    const bool* AddBehaviorKey(int32_t channel, uint32_t milliseconds, double target, int32_t curve);
    void AddBehaviorKeys(uint32_t milliseconds, const double* targets, int32_t curve);
    void ResetBehavior();
    void SetBehaviorQueueLimit(int32_t limit);

    // Handlers of its own: kept once set, else false
    bool SetCallback(std::unique_ptr<ICBFunc> handler);
    bool SetCallbackEx(std::unique_ptr<ICBFuncEx> handler);
    bool CallCallback(int32_t event);
    bool CallCallbackEx(int32_t event);

    // Data
    int32_t GetId() const { return id; }
    void SetId(int32_t value) { id = value; }
    int32_t GetType() const { return type; }
    const std::u16string& GetName() const { return name; }
    void SetName(std::u16string_view value) { name = value.substr(0, 31); }
    CDUIDialog* GetDialog() const { return dialog; }
    bool IsDefault() const { return isDefault; }
    void SetDefault(bool on) { isDefault = on; }
    void SetHotkey(int32_t key) { hotkey = key; }
    void SetSkipDraw(bool on) { skipDraw = on; }
    bool IsSkipDraw() const { return skipDraw; }
    int32_t GetUserValue() const { return userValue; }
    void SetUserValue(int32_t value) { userValue = value; }
    CDUIControl* GetUserPointer() const { return userPointer; }
    void SetUserPointer(CDUIControl* value) { userPointer = value; } // a picture hands the wheel to it

    // Called by the dialog
    virtual int32_t OnInit(); // negative: the control is not added
    virtual void Refresh();
    virtual void Relayout();
    virtual void UpdateRects(); // after every change of place, size or metrics
    virtual void Render(float elapsed, int32_t order);
    virtual bool MsgProc(const UiMessage& message);
    virtual bool HandleKeyboard(const UiMessage& message);
    virtual bool HandleMouse(const UiMessage& message, Point point);
    virtual bool CanHaveFocus() const;
    virtual bool HoldsMore() const { return false; } // than it shows: the wheel turns it, also where it takes no mouse
    virtual void OnFocusIn();
    virtual void OnFocusOut();
    virtual void OnMouseEnter();
    virtual void OnMouseLeave();
    virtual void OnHotkey();

protected:
    // What every widget draws and does alike
    bool IsSkinned() const;
    bool HasTexture(const CDUIElement& element) const;
    // The skin, or the element's picture over the rectangle, moving to the state's colour. Rate 0: at once.
    void DrawFace(int32_t element, int32_t state, float elapsed, float rate, Rect rect, int32_t order);
    // The first element's picture holds looks side by side: that column of it.
    void DrawFaceColumn(int32_t column, int32_t state, float elapsed, float rate, Rect rect, int32_t order);
    void DrawLabel(const std::u16string& text, int32_t element, Rect rect);
    void CaptureMouse(bool on) const;
    void TakeFocus();           // unless it has the focus or must not
    void GiveBackFocus() const; // a dialog that takes no keys keeps no focus control
    bool Raise(int32_t event, bool byUser = true);

    CDUIDialog* dialog;
    int32_t type;
    int32_t id = 0;
    int32_t x = 0, y = 0, width = 0, height = 0;
    Rect boundingBox;
    bool visible = true;
    bool enabled = true;
    bool mouseOver = false;
    bool hasFocus = false;
    bool isDefault = false;
    bool skipDraw = false;
    bool defaultTexture = false; // the layout names no picture: the elements' own is drawn
    int32_t imageIndex = 0;      // the element that shows as the control's picture; negative: none
    Idle<int32_t> hotkey;
    uint32_t options = 0;
    std::vector<CDUIElement> elements;
    SkinPieces skinPieces;
    int32_t skinKind = DUI_SKIN_NONE;
    std::u16string name;
    std::u16string texturePath;
    float alphaOverride = -1; // below 0: none
    float fontAlphaOverride = -1;
    TextEffect textEffect;
    std::optional<Color> ownTextColor; // while it has a passing one
    std::unique_ptr<CDUI_Behavior> behavior;
    int32_t userValue = 0;
    CDUIControl* userPointer = nullptr;
    std::unique_ptr<ICBFunc> callback;
    std::unique_ptr<ICBFuncEx> callbackEx;
};
