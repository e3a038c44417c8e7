// The window of the widget framework: it owns controls and child dialogs, finds who gets a message, keeps the keyboard
// focus, draws, and gives its controls what they draw with. Game dialogs derive from CDialogInterface.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"
#include "ui/CDUIElement.h"
#include "ui/ControlTemplate.h"
#include "ui/DuiConstants.h"
#include "ui/UiMessage.h"

#include <memory>
#include <span>
#include <string>
#include <vector>

class CDUIButton;
class CDUICheckBox;
class CDUIColorStatic;
class CDUIComboBox;
class CDUIControl;
class CDUIDialogResourceManager;
class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIImageStatic;
class CDUIListBox;
class CDUIListView;
class CDUIRadioButton;
class CDUISlider;
class CDUIStatic;
class CDUITab;
class DialogScene;
class NiAVObject;
struct FontRecord;
struct TextureRecord;

using EventCallback = bool (*)(int32_t event, int32_t controlId, CDUIControl* control, void* user);

class CDUIDialog
{
public:
    enum Kind : int32_t
    {
        kPopup = 1,
        kNormal = 2,
        kChild = 3,
    };

    CDUIDialog();
    virtual ~CDUIDialog();
    CDUIDialog(const CDUIDialog&) = delete;
    CDUIDialog& operator=(const CDUIDialog&) = delete;

    // --- What dialogs override ---
    virtual bool MsgProc(const UiMessage& message, WindowId dialogId);
    virtual bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control); // first handler; true stops the event
    virtual void OnRender(float elapsed, WindowId dialogId);
    virtual void DrawHookBefore(int32_t /*x*/, int32_t /*y*/) {}
    virtual void DrawHookAfter(int32_t /*x*/, int32_t /*y*/) {}
    virtual void OnDestroy() {} // on CloseDialog, its own or that of the window whose part it is
    virtual void OnFocusLost();
    virtual void Activate(bool on); // on: its default control takes the focus from all but a writer; off: nobody has it

    // --- Controls ---
    CDUIControl* FindControl(int32_t id) const;
    CDUIControl* FindControlOfKind(int32_t id, int32_t type) const;
    CDUIControl* FindControlByName(const char16_t* name) const;
    virtual CDUIControl* FindEscapeButton() const; // what Escape presses: the close button, where the player could
    int32_t GetControlCount() const { return int32_t(controls.size()); }
    CDUIControl* GetControl(int32_t index) const;
    CDUIControl* GetControlAtPoint(int32_t x, int32_t y, bool wheel) const; // screen coordinates
    CDUIControl* GetMouseOverControl() const { return mouseOverControl; }
    CDUIControl* GetNextControl(CDUIControl* control) const; // the first follows the last
    CDUIControl* GetPrevControl(CDUIControl* control) const;
    void EnableControl(int32_t id, bool on);
    void SetVisibleAllControls(bool on);
    void FitAllControlsScreenRatio();
    void ClearRadioButtonGroup(int32_t group);
    void BringControlForward(CDUIControl* control, int32_t steps); // -1: all the way
    void SendControlBackward(CDUIControl* control, int32_t steps);
    void RemoveAllControls();
    void RefreshControls();
    bool AwaitsAnswer() const; // one of its buttons, or of its parts', has sent a request (RequestPause)
    void EndPauses();
    void ForgetControl(const CDUIControl* control); // it goes: nobody may point at it any more

    // --- Events and focus ---
    bool SendEvent(int32_t event, bool byUser, CDUIControl* control); // program events are dropped unless accepted
    void SetCallback(EventCallback newCallback, void* user);
    void SetAcceptProgramEvents(bool on) { acceptProgramEvents = on; }
    void RequestFocus(CDUIControl* control);
    static void ClearFocus();
    static CDUIControl* GetFocusControl() { return focusControl; }
    void FocusDefaultControl();
    bool HoldsFocus() const; // itself or one of its parts
    void LetGo();            // it goes from the screen: of focus, mouse, and the thing that is carried out of it
    static bool IsFocusInEditBox();
    static int32_t GetFocusControlKind();
    void SetWheelTarget(CDUIControl* control); // gets the wheel that no control took
    CDUIControl* GetWheelTarget() const { return wheelTarget; }
    bool TakesKeyboardInput() const { return keyboardInput; }
    void SetKeyboardInput(bool on) { keyboardInput = on; }
    void SetMouseInput(bool on) { mouseInput = on; }

    // --- Place ---
    int32_t GetX() const { return x; }
    int32_t GetY() const { return y; }
    int32_t GetWidth() const { return width; }
    int32_t GetHeight() const { return height; }
    void SetLocation(int32_t newX, int32_t newY);
    void SetLocationAndSize(int32_t newX, int32_t newY, int32_t newWidth, int32_t newHeight);
    void UpdateLayout();
    void SetAnchorPosition(int32_t anchor);
    void MoveBy(int32_t dx, int32_t dy);
    void MoveChildrenBy(int32_t dx, int32_t dy, WindowId exceptId);
    bool IsDragged() const { return dragged; }

    // --- State ---
    bool IsVisible() const { return visible && !concealed; }
    bool IsMeantVisible() const { return visible; } // it may be hidden for a while (cltDUIManager::Conceal)
    void SetConcealed(bool on);
    WindowId GetDialogId() const { return dialogId; }
    int32_t GetKind() const { return kind; }
    void SetOptionFlag(uint32_t bits, bool on) { options = on ? options | bits : options & ~bits; }
    bool HasOption(uint32_t bits) const { return options & bits; }
    void SetStaysActive(bool on) { staysActive = on; } // drawn and usable while another dialog hides all
    bool StaysActive() const { return staysActive; }
    void SetFixedFontSize(int32_t size) { fixedFontSize = size; } // 0: none
    void SetDrawLayer(int16_t layer) { drawLayer = layer; }
    int16_t GetDrawLayer() const { return drawLayer; }
    void SetLastDrawn(bool on) { lastDrawn = on; }
    bool IsLastDrawn() const { return lastDrawn; }

    // --- Family ---
    CDUIDialog* GetParent() const { return parent; } // itself when it has none
    void SetParent(CDUIDialog* dialog) { parent = dialog ? dialog : this; }
    int32_t AddChildDialog(CDUIDialog* child); // takes it over
    void RemoveChildDialog(WindowId id);       // 1025: all
    CDUIDialog* GetChildDialog(int32_t index) const;
    bool HasDialog(WindowId id) const; // itself or one of its parts
    int32_t GetChildCount() const { return int32_t(children.size()); }
    bool IsPointIn(Point point) const; // visible, takes messages
    bool ChildContainsPoint(Point point) const;
    bool IsAttachedChild() const { return kind == kChild && parent != this; }
    void SetPageDialog(CDUIDialog* page) { pageDialog = page; }
    bool IsCurrentPageOfHost() const { return parent->kind == kPopup && parent->pageDialog == this; }
    void AddPostRenderDialog(CDUIDialog* dialog); // drawn after this one, and asked before its focus control
    void ClearPostRenderDialogs() { postRenderDialogs.clear(); }
    void ForgetDialog(const CDUIDialog* dialog); // it goes

    // --- Look ---
    void SetBackgroundTexture(const char16_t* path);
    void SetBackgroundTextureRect(int32_t left, int32_t top, int32_t right, int32_t bottom);
    void SetBackgroundTextureCoords(uint32_t leftRight, uint32_t topBottom);
    void SetAlpha(float opacity); // of the picture on its ground; frames and controls stay as they are
    void HideBackgroundTexture() { backgroundShown = false; }
    void ShowBackgroundTexture() { backgroundShown = true; }
    void SetTexture(int32_t slot, const char16_t* path);
    void SetControlSheet(const char16_t* path); // the usual one stays where this is missing
    int32_t AddTexture(const char16_t* path);   // the slot that has it, or the next free one
    void SetSkin(int32_t newKind, int32_t textureSlot, Rect source, Rect destination);
    void SetCommonCloseButtonSkin();

    // --- Models, drawn with the interface's own camera ---
    void Attach3DObject(NiAVObject* object);
    void Detach3DObject(NiAVObject* object);
    void SetNodePosition(NiAVObject* object, int32_t nodeX, int32_t nodeY);
    void SetModelPosition(int32_t modelX, int32_t modelY);
    void MoveModelBy(int32_t dx, int32_t dy);
    void SetModelViewport(Rect rect, bool on);
    void SetNifBG(int32_t model); // below 0: nothing changes
    void ClearNifBG();
    bool HasNifBG() const;
    bool RenderGameBryo();

    // --- Controls made at run time: null on failure ---
    CDUIStatic* AddStatic(const ControlTemplate& values);
    CDUIColorStatic* AddColorStatic(const ControlTemplate& values);
    CDUIImageStatic* AddImageStatic(const ControlTemplate& values);
    CDUIButton* AddButton(const ControlTemplate& values);
    CDUICheckBox* AddCheckBox(const ControlTemplate& values);
    CDUIRadioButton* AddRadioButton(const ControlTemplate& values);
    CDUIComboBox* AddComboBox(const ControlTemplate& values);
    CDUIEditBox* AddEditBox(const ControlTemplate& values);
    CDUIIMEEditBox* AddIMEEditBox(const ControlTemplate& values);
    CDUIListBox* AddListBox(const ControlTemplate& values);
    CDUIListView* AddListView(const ControlTemplate& values);
    CDUITab* AddTab(const ControlTemplate& values);
    CDUISlider* AddSlider(const ControlTemplate& values);
    CDUIControl* AddOfType(int32_t type, const ControlTemplate& values);
    bool AddControl(std::unique_ptr<CDUIControl> control);
    bool InitControl(CDUIControl* control); // gives it its kind's look; for a scroll bar inside another control

    // --- Text: the element gives font and format ---
    bool CalcTextRect(const char16_t* text, const CDUIElement& element, Rect& out, int32_t count = -1) const;
    int32_t GetTextWidth(const char16_t* text, const CDUIElement& element, int32_t count = -1) const;
    int32_t GetCharIndexAtWidth(const char16_t* text, const CDUIElement& element, int32_t textWidth) const;
    bool TruncateWithEllipsis(char16_t* text, const CDUIElement& element, int32_t textWidth) const;

    // --- Drawing, for widgets: rectangles relative to the dialog ---
    void DrawSprite(int32_t order, const CDUIElement& element, Rect rect, const TextureRecord* texture = nullptr,
        const double* behavior = nullptr);
    void DrawSharedSprite(int32_t order, const CDUIElement& element, Rect rect); // its texture is the manager's index
    void DrawText(std::u16string_view text, const CDUIElement& element, Rect rect, const TextEffect* effect = nullptr);
    void DrawRect(Rect rect, Color color);
    void DrawPolyLine(const Point* points, int32_t count, Color color);
    void SetClip(const Rect* rect); // null: none
    void BuildSkin(int32_t newKind, SkinPieces& pieces, int32_t textureSlot, Rect source, Rect destination);
    static void LayoutSkinParts(SkinPieces& pieces, int32_t skinKind, Rect rect);
    void DrawSkinParts(int32_t order, int32_t skinKind, SkinPieces& pieces, float elapsed, Color color,
        const double* behavior = nullptr);
    const CDUIElement* GetDefaultElement(int32_t type, int32_t element) const;
    void SetDefaultElement(int32_t type, int32_t element, const CDUIElement& value);
    int32_t FindOrAddFont(const char16_t* face, int32_t size, int32_t weight); // the edition may replace the face
    int32_t AddFont(const char16_t* face, int32_t size, int32_t weight);       // exactly that one
    const FontRecord* GetFont(int32_t slot) const;
    const TextureRecord* GetTexture(int32_t slot) const;

    // --- For the loader and the managers ---
    void Init(const DialogTemplate& values);
    void SetResourceManager(CDUIDialogResourceManager* manager, bool registerDialog);
    CDUIDialogResourceManager* GetResourceManager() const { return resourceManager; }
    void RenderChildren(float elapsed);

protected:
    struct DefaultElement
    {
        int32_t type, index;
        CDUIElement element;
    };

    // Parts of MsgProc
    virtual bool HandleKeys(const UiMessage& message);
    bool HandleMouse(const UiMessage& message);
    void UpdateMouseOver(Point point);
    void PressOnNothing(Point point);
    bool Drag(const UiMessage& message);
    bool OwnsFocus() const;

    // Parts of the creation of a control
    struct FontChoice
    {
        const char16_t* face;
        int32_t size, weight;
    };
    FontChoice EditionFont(FontChoice wanted) const;
    template <class T>
    T* Place(std::unique_ptr<T> control, const ControlTemplate& values);
    void SetFontOf(CDUIControl& control, const ControlTemplate& values, uint32_t format, int32_t elementCount = 1);
    void SetTextureOf(CDUIControl& control, const ControlTemplate& values);
    template <class T>
    T* AddAnyEditBox(const ControlTemplate& values);
    void AddTitleButton(int32_t id, int32_t buttonX, int32_t textureTop, const char16_t* name);

    static inline CDUIControl* focusControl = nullptr; // of all dialogs

    CDUIDialogResourceManager* resourceManager = nullptr;
    WindowId dialogId;
    int32_t kind = 0;
    int32_t x = 0, y = 0, width = 0, height = 0;
    bool visible = true;
    bool concealed = false;
    std::vector<std::unique_ptr<CDUIControl>> controls; // drawn in this order, hit in the reverse one
    std::vector<std::unique_ptr<CDUIDialog>> children;
    CDUIDialog* parent = this;
    CDUIDialog* pageDialog = nullptr;

private:
    DialogScene& Scene(); // made for the first model
    Rect GetBackgroundPart() const;
    void DrawPieces(int32_t order, std::span<const SkinPieces::Piece> pieces, const TextureRecord& texture,
        const CDUIBlendColor& color, const double* behavior);

    std::unique_ptr<DialogScene> scene;
    CDUIControl* mouseOverControl = nullptr;
    CDUIControl* wheelTarget = nullptr;
    EventCallback callback = nullptr;
    void* callbackUser = nullptr;
    std::vector<CDUIDialog*> postRenderDialogs;
    std::vector<int32_t> textures; // slot to index of the resource manager
    std::vector<int32_t> fonts;
    std::vector<DefaultElement> ownDefaults;

    int32_t backgroundTexture = -1; // slot
    Rect backgroundPart;            // empty: the whole picture
    Size backgroundSize;            // of the picture that it was cut from; the next one is cut alike
    bool backgroundShown = true;
    Color groundColour = 0xFFFFFFFF;
    int32_t skinKind = DUI_SKIN_NONE;
    SkinPieces skinPieces;

    uint32_t options = 0;
    int32_t fixedFontSize = 0;
    int16_t drawLayer = 0;
    Point dragPoint;
    bool acceptProgramEvents = false;
    bool keyboardInput = false;
    bool mouseInput = true;
    bool draggable = false;
    bool dragged = false;
    bool staysActive = false;
    bool lastDrawn = false;
};
