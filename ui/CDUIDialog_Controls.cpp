/*
 * Prepares a dialog's textures, fonts and default looks, then turns layout templates into controls
 * that the dialog owns. SetResourceManager has to come first, because textures and fonts are
 * entered in the manager and the dialog keeps lists of the manager's indices. Elements name a
 * texture or font by its slot in those lists, which GetTexture and GetFont resolve. The
 * control-making functions share one path: Place initialises, stores and positions the control,
 * then SetFontOf and SetTextureOf dress its elements where the type uses them, beside the settings
 * of that type.
 */
#include "platform/File.h"
#include "present/FontInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUISlider.h"
#include "ui/CDUITab.h"
#include "ui/DefaultElements.h"
#include "ui/TextureRecord.h"
#include "ui/UiHost.h"

#include <algorithm>

// --- Set-up ---

void CDUIDialog::SetResourceManager(CDUIDialogResourceManager* manager, bool registerDialog)
{
    // The manager is stored before anything else, since SetTexture does nothing without one. It
    // must not be null, as the fonts are added through it directly.
    resourceManager = manager;
    if (registerDialog)
        manager->RegisterDialog(this);
    // Reserves the fixed slots, -1 until filled; AddTexture relies on them when it starts its
    // search at kTextureFree. On a second call this also drops the slots added after them.
    textures.resize(kTextureFree, -1);
    SetTexture(kTextureControls, u"DUI/Common/Common_dxutcontrols.tga");
    SetTexture(kTextureIndicator, u"DUI/IMAGE/Chat_19X20_00_000_IMEBG.tga");
    SetTexture(kTextureSeason, u"DUI/Common/Common_dxutcontrols_SeasonItemBg.tga");

    FontInfo& info = FontInfo::Get();
    constexpr int32_t interfaceSlot = 1, plainSize = 13, inputSize = 15, iconSize = 13;
    // A fixed size of the dialog wins, then the size in the font table; 13 is used if both are
    // zero.
    const int32_t size = fixedFontSize ? fixedFontSize : info.GetFontSizeValue(interfaceSlot);
    // Clearing first makes the three faces below land in slots 0, 1 and 2, so their order matters
    // to elements that name a slot.
    fonts.clear();
    fonts.push_back(manager->AddFont(info.GetFontFace(interfaceSlot), size ? size : plainSize, 400));
    fonts.push_back(manager->AddFont(u"사파이어IIM", inputSize, 400));
    fonts.push_back(manager->AddFont(u"Tahoma", iconSize, 600));
}

void CDUIDialog::Init(const DialogTemplate& values)
{
    if (values.kind == kChild && values.parent)
        values.parent->AddChildDialog(this);
    x = values.x;
    y = values.y;
    width = values.width;
    height = values.height;
    dialogId = values.id;
    kind = values.kind;
    options = values.options;
    draggable = values.draggable;
    drawLayer = values.layer;
    visible = true;

    // Width and height are already set here, because a skin is laid out over the whole dialog. An
    // empty texture name leaves the background and skin as they were.
    if (!values.texture.empty())
    {
        if (values.skinKind == DUI_SKIN_NONE)
        {
            // The picture goes first, because SetBackgroundTextureRect records the size of the
            // texture loaded at that moment.
            const Rect& part = values.textureRect;
            SetBackgroundTexture(values.texture.c_str());
            SetBackgroundTextureRect(part.left, part.top, part.right, part.bottom);
        }
        else
            SetSkin(values.skinKind, AddTexture(values.texture.c_str()), values.textureRect, { 0, 0, width, height });
    }
    if (values.closeButton)
        AddTitleButton(1, width - 25, 0, u"Button_CommonClose");
    // The minimise button moves left to make room for a close button. In a dialog 300 wide the
    // close button covers 275 to 296 and this one 253 to 274; alone, it takes the place at 275.
    if (values.minimiseButton)
        AddTitleButton(2, width - (values.closeButton ? 47 : 25), 84, u"Button_CommonMini");
    UpdateLayout();
}

// Fills a template and goes through AddButton, so a title button is an ordinary control in the
// dialog's list. Its name is what SetCommonCloseButtonSkin searches for.
void CDUIDialog::AddTitleButton(int32_t id, int32_t buttonX, int32_t textureTop, const char16_t* name)
{
    ControlTemplate values;
    values.id = id;
    values.x = buttonX;
    values.y = 3;
    values.width = values.height = 21;
    values.texture = u"DUI/Button/image_21X21_00_000_.tga";
    values.textureRect = { 0, textureTop, 21, textureTop + 21 };
    values.fontSize = 13;
    if (CDUIButton* const button = AddButton(values))
        button->SetName(name);
}

// Works on the button by name, so it has to follow Init and does nothing when no control bears
// that name.
void CDUIDialog::SetCommonCloseButtonSkin()
{
    if (CDUIControl* const button = FindControlByName(u"Button_CommonClose"))
    {
        button->SetTexture(u"dui/button/button_19x19_cq_b_00.tga");
        button->SetTextureRect({ 0, 0, 76, 19 });
    }
}

// --- Textures and fonts ---

void CDUIDialog::SetTexture(int32_t slot, const char16_t* path)
{
    // The upper limit keeps a stray slot number from growing the list without bound.
    if (slot < 0 || slot > 4096 || !resourceManager)
        return;
    // Slots skipped by the growth hold -1, the same mark as an unfilled fixed slot.
    if (size_t(slot) >= textures.size())
        textures.resize(size_t(slot) + 1, -1);
    textures[size_t(slot)] = resourceManager->AddTexture(path);
}

// If the file does not exist, the sheet already in the slot stays in use.
void CDUIDialog::SetControlSheet(const char16_t* path)
{
    if (platform::FileExists(path))
        SetTexture(kTextureControls, path);
}

// Returns the dialog's slot, not the manager's index, and gives the same slot again for a texture
// already listed.
int32_t CDUIDialog::AddTexture(const char16_t* path)
{
    if (!resourceManager)
        return -1;
    const int32_t index = resourceManager->AddTexture(path);
    // The search leaves out the fixed slots. A control sharing one of them would change its
    // picture when SetTexture refills that slot.
    const auto found = std::find(textures.begin() + kTextureFree, textures.end(), index);
    const int32_t slot = int32_t(found - textures.begin());
    if (found == textures.end())
        textures.push_back(index);
    return slot;
}

// Null stands for no manager or a slot out of range, including the -1 of an unset background, so
// callers must test the result.
const TextureRecord* CDUIDialog::GetTexture(int32_t slot) const
{
    return resourceManager && slot >= 0 && size_t(slot) < textures.size()
               ? resourceManager->GetTexture(textures[size_t(slot)])
               : nullptr;
}

void CDUIDialog::SetBackgroundTexture(const char16_t* path)
{
    const std::u16string found = ui::TexturePath(path);
    // When no path is found the former background stays, shown or not as before.
    if (found.empty())
        return;
    SetTexture(kTextureBackground, found.c_str());
    backgroundTexture = kTextureBackground;
    backgroundShown = true;
}

// Keeps the picture's present size beside the rectangle, so that GetBackgroundPart can adapt the
// rectangle if a picture of another size takes its place. With no picture loaded the size is zero
// and no scaling follows.
void CDUIDialog::SetBackgroundTextureRect(int32_t left, int32_t top, int32_t right, int32_t bottom)
{
    const TextureRecord* const picture = GetTexture(backgroundTexture);
    backgroundPart = { left, top, right, bottom };
    backgroundSize =
        picture && picture->texture ? Size{ picture->texture->Width(), picture->texture->Height() } : Size();
}

// Each argument packs two signed 16-bit numbers, the low half first: 0x01000020 as leftRight means
// left 32 and right 256.
void CDUIDialog::SetBackgroundTextureCoords(uint32_t leftRight, uint32_t topBottom)
{
    SetBackgroundTextureRect(
        int16_t(leftRight), int16_t(topBottom), int16_t(leftRight >> 16), int16_t(topBottom >> 16));
}

// Converts the stored rectangle to the size of the texture now loaded. An edge at 100, given for a
// picture 200 wide, becomes 200 once the picture is 400 wide.
Rect CDUIDialog::GetBackgroundPart() const
{
    const TextureRecord* const picture = GetTexture(backgroundTexture);
    const Rect& part = backgroundPart;
    if (!picture || !picture->texture || !backgroundSize.width || !backgroundSize.height)
        return part;
    // The product is formed in 64 bits so that it cannot overflow before the division, which drops
    // any fraction.
    const auto scale = [](int32_t at, int32_t now, int32_t then) { return int32_t(int64_t(at) * now / then); };
    const int32_t wide = picture->texture->Width(), high = picture->texture->Height();
    return { scale(part.left, wide, backgroundSize.width), scale(part.top, high, backgroundSize.height),
        scale(part.right, wide, backgroundSize.width), scale(part.bottom, high, backgroundSize.height) };
}

// Takes the face exactly as given, while FindOrAddFont first exchanges it for the one of the
// service area. Equal fonts share a slot, because they are compared by the manager's index.
int32_t CDUIDialog::AddFont(const char16_t* face, int32_t size, int32_t weight)
{
    const int32_t index = resourceManager ? resourceManager->AddFont(face, size, weight) : -1;
    const auto found = std::find(fonts.begin(), fonts.end(), index);
    const int32_t slot = int32_t(found - fonts.begin());
    if (found == fonts.end())
        fonts.push_back(index);
    return slot;
}

int32_t CDUIDialog::FindOrAddFont(const char16_t* face, int32_t size, int32_t weight)
{
    const FontChoice font = EditionFont({ face, size, weight });
    return AddFont(font.face, font.size, font.weight);
}

const FontRecord* CDUIDialog::GetFont(int32_t slot) const
{
    return resourceManager && slot >= 0 && size_t(slot) < fonts.size() ? resourceManager->GetFont(fonts[size_t(slot)])
                                                                       : nullptr;
}

// Layouts name the faces of the first edition; the others have their own, by the slots of the font table.
CDUIDialog::FontChoice CDUIDialog::EditionFont(FontChoice wanted) const
{
    FontInfo& info = FontInfo::Get();
    const std::u16string_view face = wanted.face;
    // Takes the face from the font table, or keeps the wanted one if the table's entry is empty.
    // With grows set, the table's size is added to the wanted size: 13 with an entry of 2 gives
    // 15.
    const auto fromSlot = [&](int32_t slot, bool grows = false)
    {
        const char16_t* const found = info.GetFontFace(slot);
        return FontChoice{ *found ? found : wanted.face, wanted.size + (grows ? info.GetFontSizeValue(slot) : 0),
            wanted.weight };
    };
    const bool smallFace = face == u"BRAXEL13" || face == u"BRAXEL13G";
    switch (ui::ServiceArea())
    {
        case 1:
            if (wanted.size > 14)
                return wanted;
            // Boldness is carried by the face here, so the weight is always 400. Sizes shrink by
            // one except 12, or when the dialog has a fixed size: size 13 at weight 600 becomes
            // the B face at 12 and 400.
            return { wanted.weight > 400 ? u"Asia뉴고딕B" : u"Asia뉴고딕M",
                wanted.size - (wanted.size != 12 && !fixedFontSize), 400 };
        case 2:
            if (face == u"SapphIIM")
                return fromSlot(wanted.size > 14 ? 2 : 1);
            return face == u"BRAXEL13" ? fromSlot(4) : face == u"BRAXEL15" ? fromSlot(2) : wanted;
        case 9:
        case 11:
        case 13:
        case 14: return face == u"SapphIIM" ? fromSlot(2) : wanted;
        default:
            // Three groups of faces have a slot of their own and grow by its size; any other face
            // is replaced by slot 1 at its wanted size.
            return smallFace                ? fromSlot(4, true)
                   : face == u"BRAXEL15"    ? fromSlot(3, true)
                   : face == u"사파이어IIM" ? fromSlot(2, true)
                                            : fromSlot(1);
    }
}

// --- Default looks ---

const CDUIElement* CDUIDialog::GetDefaultElement(int32_t type, int32_t element) const
{
    for (const DefaultElement& own : ownDefaults)
        if (own.type == type && own.index == element)
            return &own.element;
    const auto common = GetDefaultElements(type);
    return element >= 0 && size_t(element) < common.size() ? &common[size_t(element)] : nullptr;
}

// InitControl reads these looks while a control is being added, so a change must be made before
// the controls it is meant for.
void CDUIDialog::SetDefaultElement(int32_t type, int32_t element, const CDUIElement& value)
{
    for (DefaultElement& own : ownDefaults)
        if (own.type == type && own.index == element)
        {
            own.element = value;
            return;
        }
    ownDefaults.push_back({ type, element, value });
}

bool CDUIDialog::InitControl(CDUIControl* control)
{
    if (!control)
        return false;
    // Elements are numbered from zero without gaps, as the first missing one ends the loop. They
    // are set before OnInit, so the control can already use them there.
    for (int32_t i = 0; const CDUIElement* const element = GetDefaultElement(control->GetType(), i); i++)
        control->SetElement(i, *element);
    return control->OnInit() >= 0;
}

// Takes ownership in either case: a control that fails to initialise is destroyed on return and
// never enters the list.
bool CDUIDialog::AddControl(std::unique_ptr<CDUIControl> control)
{
    if (!InitControl(control.get()))
        return false;
    controls.push_back(std::move(control));
    return true;
}

// --- Controls made from templates ---

template <class T>
T* CDUIDialog::Place(std::unique_ptr<T> control, const ControlTemplate& values)
{
    // The plain pointer is taken before the move empties the unique_ptr. It may be used only if
    // AddControl succeeds, since the control is otherwise gone; the dialog stays the owner of what
    // is returned.
    T* const made = control.get();
    if (!AddControl(std::move(control)))
        return nullptr;
    // These values arrive after OnInit has run, so a control cannot count on its id or size there.
    made->SetId(values.id);
    made->SetHotkey(values.hotkey);
    made->SetDefault(values.isDefault);
    made->SetLocationAndSize(values.x, values.y, values.width, values.height);
    return made;
}

void CDUIDialog::SetFontOf(CDUIControl& control, const ControlTemplate& values, uint32_t format, int32_t elementCount)
{
    // The size picks the face, and FindOrAddFont then fits it to the service area. Sizes of zero
    // or less take the first face at size 13.
    const char16_t* const face = values.fontSize < 14    ? u"BRAXEL13"
                                 : values.fontSize == 14 ? u"BRAXEL15"
                                                         : u"사파이어IIM";
    constexpr int32_t plainSize = 13;
    const int32_t slot = FindOrAddFont(face, values.fontSize > 0 ? values.fontSize : plainSize, values.fontWeight);
    for (int32_t i = 0; i < elementCount; i++)
        if (CDUIElement* const element = control.GetElement(i))
        {
            // SetCurrent makes the text white at once, because drawing uses the current colour and
            // not the one stored for a state.
            element->SetFont(slot, 0xFFFFFFFF, format);
            element->fontColor.SetCurrent(0xFFFFFFFF);
        }
    control.UpdateRects();
}

void CDUIDialog::SetTextureOf(CDUIControl& control, const ControlTemplate& values)
{
    if (values.texture.empty())
        return;
    // The texture must be set before element 0 is read, as a skin is built from the slot that the
    // element then holds.
    control.SetTexture(values.texture.c_str());
    CDUIElement* const element = control.GetElement(0);
    if (!element)
        return;
    if (values.skinKind != DUI_SKIN_NONE)
        return control.SetSkin(values.skinKind, element->texture, values.textureRect);
    // Without a skin the rectangle is used as one picture, and white leaves its colours unchanged.
    element->textureRect = values.textureRect;
    element->textureColor.Init(0xFFFFFFFF);
    element->textureColor.SetCurrent(0xFFFFFFFF);
}

CDUIStatic* CDUIDialog::AddStatic(const ControlTemplate& values)
{
    CDUIStatic* const control = Place(std::make_unique<CDUIStatic>(this), values);
    if (!control)
        return nullptr;
    SetFontOf(*control, values, DT_VCENTER);
    SetTextureOf(*control, values);
    return control;
}

CDUIColorStatic* CDUIDialog::AddColorStatic(const ControlTemplate& values)
{
    CDUIColorStatic* const control = Place(std::make_unique<CDUIColorStatic>(this), values);
    if (!control)
        return nullptr;
    control->SetNoScrollBar(!values.scrollBar);
    SetFontOf(*control, values, DT_VCENTER);
    SetTextureOf(*control, values);
    // Comes after SetFontOf, which turns the text of the elements white.
    control->SetTextColor(values.textColor);
    return control;
}

CDUIImageStatic* CDUIDialog::AddImageStatic(const ControlTemplate& values)
{
    CDUIImageStatic* const control = Place(std::make_unique<CDUIImageStatic>(this), values);
    if (control)
        SetTextureOf(*control, values);
    return control;
}

CDUIButton* CDUIDialog::AddButton(const ControlTemplate& values)
{
    CDUIButton* const control = Place(std::make_unique<CDUIButton>(this), values);
    if (!control)
        return nullptr;
    SetFontOf(*control, values, DT_CENTER | DT_VCENTER);
    SetTextureOf(*control, values);
    return control;
}

CDUICheckBox* CDUIDialog::AddCheckBox(const ControlTemplate& values)
{
    CDUICheckBox* const control = Place(std::make_unique<CDUICheckBox>(this), values);
    if (!control)
        return nullptr;
    // Uses the shared control sheet, so the template's own texture and font are not read.
    control->SetDefaultTexture(true);
    control->SetChecked(values.checked);
    return control;
}

CDUIRadioButton* CDUIDialog::AddRadioButton(const ControlTemplate& values)
{
    CDUIRadioButton* const control = Place(std::make_unique<CDUIRadioButton>(this), values);
    if (!control)
        return nullptr;
    control->SetDefaultTexture(true);
    // The group is set before the check, so that the button already belongs to its group when it
    // is checked.
    control->SetButtonGroup(values.group);
    if (values.checked)
        control->SetChecked(true);
    return control;
}

CDUIComboBox* CDUIDialog::AddComboBox(const ControlTemplate& values)
{
    CDUIComboBox* const control = Place(std::make_unique<CDUIComboBox>(this), values);
    if (!control)
        return nullptr;
    control->SetDefaultTexture(true);
    // A combo box has its font set on four elements, each skipped by SetFontOf if it does not
    // exist.
    SetFontOf(*control, values, DT_VCENTER, 4);
    control->SetDropHeight(values.dropHeight);
    return control;
}

// Shared by both kinds of edit box. The modes are set before SetFontOf, whose closing UpdateRects
// then works with them.
template <class T>
T* CDUIDialog::AddAnyEditBox(const ControlTemplate& values)
{
    T* const control = Place(std::make_unique<T>(this), values);
    if (!control)
        return nullptr;
    control->SetMode(CDUIEditBox::kMultiLine, values.multiLine);
    control->SetMode(CDUIEditBox::kReadOnly, values.readOnly);
    SetFontOf(*control, values, DT_TOP);
    SetTextureOf(*control, values);
    return control;
}

CDUIEditBox* CDUIDialog::AddEditBox(const ControlTemplate& values) { return AddAnyEditBox<CDUIEditBox>(values); }

CDUIIMEEditBox* CDUIDialog::AddIMEEditBox(const ControlTemplate& values)
{
    return AddAnyEditBox<CDUIIMEEditBox>(values);
}

CDUIListBox* CDUIDialog::AddListBox(const ControlTemplate& values)
{
    CDUIListBox* const control = Place(std::make_unique<CDUIListBox>(this), values);
    if (!control)
        return nullptr;
    SetFontOf(*control, values, DT_VCENTER);
    SetTextureOf(*control, values);
    control->SetItemHeight(values.rowHeight);
    return control;
}

CDUIListView* CDUIDialog::AddListView(const ControlTemplate& values)
{
    CDUIListView* const control = Place(std::make_unique<CDUIListView>(this), values);
    if (!control)
        return nullptr;
    // No font is set for a list view; the template supplies the measures of its grid instead.
    SetTextureOf(*control, values);
    control->SetOffset(values.marginX, values.marginY);
    control->SetSpacing(values.gapX, values.gapY);
    control->SetCellSize(values.cellWidth, values.cellHeight);
    control->SetDirectSlots(values.fixedCells);
    return control;
}

CDUITab* CDUIDialog::AddTab(const ControlTemplate& values)
{
    CDUITab* const control = Place(std::make_unique<CDUITab>(this), values);
    if (!control)
        return nullptr;
    SetFontOf(*control, values, DT_CENTER | DT_VCENTER);
    // A tab is skinned in three parts side by side whatever the template says, so the change is
    // made on a copy and the caller's template stays as it was.
    ControlTemplate skinned = values;
    skinned.skinKind = DUI_SKIN_HORZ3;
    SetTextureOf(*control, skinned);
    return control;
}

CDUISlider* CDUIDialog::AddSlider(const ControlTemplate& values)
{
    CDUISlider* const control = Place(std::make_unique<CDUISlider>(this), values);
    if (!control)
        return nullptr;
    // The range goes first, so that the value is set against the template's limits and not those
    // the slider started with.
    control->SetRange(values.min, values.max);
    control->SetValue(values.value);
    return control;
}

// Null means either a type without a case here or a control that failed to initialise.
CDUIControl* CDUIDialog::AddOfType(int32_t type, const ControlTemplate& values)
{
    switch (type)
    {
        case DUI_TYPE_BUTTON: return AddButton(values);
        case DUI_TYPE_STATIC: return AddStatic(values);
        case DUI_TYPE_COLORSTATIC: return AddColorStatic(values);
        case DUI_TYPE_IMAGESTATIC: return AddImageStatic(values);
        case DUI_TYPE_CHECKBOX: return AddCheckBox(values);
        case DUI_TYPE_RADIOBUTTON: return AddRadioButton(values);
        case DUI_TYPE_COMBOBOX: return AddComboBox(values);
        case DUI_TYPE_SLIDER: return AddSlider(values);
        case DUI_TYPE_EDITBOX: return AddEditBox(values);
        case DUI_TYPE_IMEEDITBOX: return AddIMEEditBox(values);
        case DUI_TYPE_LISTBOX: return AddListBox(values);
        case DUI_TYPE_LISTVIEW: return AddListView(values);
        case DUI_TYPE_TAB: return AddTab(values);
        default: return nullptr;
    }
}
