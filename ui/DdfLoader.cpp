/*
 * Turns layout text into a list of records and builds a dialog and its controls from them. Load
 * hands the file to Parse, which gives each usable line to ParseLine, and that appends one
 * DdfTemplate. The Create methods look up a dialog's record and set up the window, which stays in
 * current as the place where MakeControl adds controls. The bound and claimed marks on the records
 * tell later calls what is used up. So lines are parsed first, then the dialog is made, then its
 * controls; claims must come before CreateRemainingControls.
 */
#include "ui/DdfLoader.h"

#include "core/Case.h"
#include "core/Format.h"
#include "core/LogMissing.h"
#include "core/Utf.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "platform/File.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDialogInterface.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <cstdlib>

namespace
{
    constexpr size_t kMaxLines = 1000, kMaxText = 4095, kMaxField = 127, kMaxName = 31, kMaxFile = 4 << 20;

    // Which field of a kind's lines says what; 0: the kind has no such field. The picture's rectangle is four fields.
    struct Fields
    {
        const char16_t* keyword;
        int32_t type;
        uint8_t rect, text, color, weight, options, format;
    };
    // Neither value makes a control: ParseLine raises -1 to 0, and MakeControl turns down type 0.
    constexpr int32_t kDialog = -1, kOutline = 0;
    // Numbers count from 0, the keyword. A button thus has its colour in fields 18 to 20, its
    // weight in 21, its rectangle in 22 to 25, its options in 27 and its text format in 28.
    constexpr Fields kFields[] = {
        { u"dialog>dialog", kDialog, 19, 0, 0, 0, 24, 0 },
        { u"button>button", DUI_TYPE_BUTTON, 22, 16, 18, 21, 27, 28 },
        { u"combobox>combobox", DUI_TYPE_COMBOBOX, 22, 0, 0, 21, 27, 28 },
        { u"editbox>editbox", DUI_TYPE_EDITBOX, 23, 16, 19, 22, 28, 29 },
        { u"statictext>statictext", DUI_TYPE_STATIC, 21, 16, 17, 20, 26, 27 },
        { u"colorstatic>colorstatic", DUI_TYPE_COLORSTATIC, 21, 16, 17, 20, 27, 28 },
        { u"slider>slider", DUI_TYPE_SLIDER, 16, 0, 0, 0, 28, 29 },
        { u"imagestatic>imagestatic", DUI_TYPE_IMAGESTATIC, 20, 0, 16, 0, 25, 26 },
        { u"listbox>listbox", DUI_TYPE_LISTBOX, 24, 0, 20, 23, 29, 30 },
        { u"listview>listview", DUI_TYPE_LISTVIEW, 31, 0, 0, 0, 36, 37 },
        { u"checkbox>checkbox", DUI_TYPE_CHECKBOX, 23, 16, 17, 0, 26, 27 },
        { u"radiobutton>radiobutton", DUI_TYPE_RADIOBUTTON, 22, 16, 18, 0, 27, 28 },
        { u"outline>outline", kOutline, 21, 0, 0, 0, 0, 0 },
        { u"imeedit>imeedit", DUI_TYPE_IMEEDITBOX, 23, 16, 19, 22, 28, 29 },
    };

    // The fields of one line, with the number of each.
    class Line
    {
    public:
        explicit Line(std::u16string_view text)
        {
            // What follows the last separator is dropped: "a,b;c" gives the two fields a and b. A
            // field that is too long becomes empty but keeps its place, so the numbers of those
            // behind it still fit.
            for (size_t end; (end = text.find_first_of(u",;")) != text.npos; text.remove_prefix(end + 1))
                fields.push_back(end <= kMaxField ? text.substr(0, end) : std::u16string_view());
        }
        // Number 0 is the keyword and in kFields means "no such field", so it counts as absent
        // here.
        bool Has(size_t number) const { return number > 0 && number < fields.size(); }
        std::u16string_view Text(size_t number) const
        {
            return number < fields.size() ? fields[number] : std::u16string_view();
        }
        int32_t Number(size_t number) const
        {
            // A character outside ASCII becomes an x, at which strtoll stops: "12" with such a
            // character behind it reads as 12. An empty or absent field reads as 0, and a huge one
            // ends at the int32_t limits.
            std::string digits;
            for (const char16_t character : Text(number))
                digits += character < 128 ? char(character) : 'x';
            return int32_t(std::clamp<long long>(std::strtoll(digits.c_str(), nullptr, 10), INT32_MIN, INT32_MAX));
        }
        Rect Area(size_t number) const
        {
            constexpr int32_t farthest = 1 << 20; // from there on widths and heights still fit
            const auto edge = [&](size_t offset) { return std::clamp(Number(number + offset), -farthest, farthest); };
            return { edge(0), edge(1), edge(2), edge(3) };
        }
        Color Rgb(size_t number) const
        {
            return ui::PackColor(Number(number), Number(number + 1), Number(number + 2), -1);
        }

    private:
        // Views into the text given to the constructor, which must outlive this object.
        std::vector<std::u16string_view> fields;
    };

    // A wild number would overflow where places are added up.
    int32_t Pixels(int32_t value) { return std::clamp(value, -32768, 32767); }

    // The same field number means something else for each kind, so values.type must be set before
    // this runs. A dialog or an outline has type 0 and gets nothing here.
    void ReadOwnFields(DdfTemplate& values, const Line& line)
    {
        switch (values.type)
        {
            case DUI_TYPE_COMBOBOX: values.dropHeight = Pixels(line.Number(16)); break;
            case DUI_TYPE_EDITBOX:
            case DUI_TYPE_IMEEDITBOX:
                values.multiLine = line.Number(17);
                values.readOnly = line.Number(18);
                break;
            case DUI_TYPE_COLORSTATIC: values.scrollBar = line.Number(26); break;
            case DUI_TYPE_LISTBOX: values.rowHeight = Pixels(line.Number(18)); break;
            case DUI_TYPE_RADIOBUTTON: values.group = line.Number(17); break;
            case DUI_TYPE_LISTVIEW:
                values.fixedCells = line.Number(16);
                values.marginX = Pixels(line.Number(21));
                values.marginY = Pixels(line.Number(22));
                values.gapX = Pixels(line.Number(23));
                values.gapY = Pixels(line.Number(24));
                values.cellWidth = Pixels(line.Number(25));
                values.cellHeight = Pixels(line.Number(26));
                break;
            default: break;
        }
    }
}

static bool IsSkin(int32_t kind) { return kind == DUI_SKIN_VERT3 || kind == DUI_SKIN_HORZ3 || kind == DUI_SKIN_NINE; }

// Flag 1 leaves the choice to the number of parts: 3 is a horizontal strip, 9 a frame, any other
// number no skin. A flag other than 1 has to name the skin kind itself.
int32_t DdfTemplate::SkinKind() const
{
    if (skinFlag != 1) // others show the picture whole
        return IsSkin(skinFlag) ? skinFlag : DUI_SKIN_NONE;
    return skinParts == 3 ? DUI_SKIN_HORZ3 : skinParts == 9 ? DUI_SKIN_NINE : DUI_SKIN_NONE;
}

Rect DdfTemplate::PictureRect() const
{
    if (textureRect.right < 1 && textureRect.bottom < 1)
        return { 0, 0, width, height };
    // Of a button's four looks side by side it is the first.
    Rect rect = textureRect;
    // A picture from 0 to 120 loses 3 * 120 / 4 = 90 and ends at 30. Line::Area keeps the edges
    // small enough for the multiplication by 3.
    if (type == DUI_TYPE_BUTTON)
        rect.right -= 3 * rect.Width() / 4;
    return rect;
}

// Adds to the records already there: a second file's lines follow those of the first, and the line
// limit counts both.
bool DdfLoader::Load(const char16_t* path)
{
    const std::u16string file = path ? Format(path, GetLanguageFolder()) : u"";
    const auto text = platform::ReadFile(file, kMaxFile);
    if (!text)
    {
        LogMissing("The layout %s is missing", ToUtf8(file));
        return false;
    }
    Parse(*text);
    return true;
}

// The empty piece between the two characters of a Windows line end is skipped, as are blank lines.
// An overlong line is dropped whole, not cut. None of these takes a record, so they do not count
// in the numbers that CreateRemainingControls derives from the records.
void DdfLoader::Parse(std::string_view text)
{
    // The last line counts only when a line end follows it.
    for (size_t end; (end = text.find_first_of("\r\n")) != text.npos; text.remove_prefix(end + 1))
        if (end > 0 && end <= kMaxText && templates.size() < kMaxLines)
        {
            std::u16string line;
            // Each byte becomes the character of the same number, with no UTF-8 decoding. Without
            // the cast to uint8_t, a byte such as 0xE9 would turn into 0xFFE9 where char is
            // signed.
            for (const char character : text.substr(0, end))
                line += char16_t(uint8_t(character));
            ParseLine(line.c_str());
        }
}

// Appends a record for whatever it is given, even null or an unknown keyword. Such a record has
// type 0 and makes no control, but it holds its index, so the control numbers of later lines stay
// put. Appending may move the records, so pointers from FindTemplate do not survive this call.
void DdfLoader::ParseLine(const char16_t* text)
{
    const Line line(text ? text : u"");
    DdfTemplate& values = templates.emplace_back();
    const auto fields = std::find_if(
        std::begin(kFields), std::end(kFields), [&](const Fields& f) { return line.Text(0) == f.keyword; });

    values.name = line.Text(1).substr(0, kMaxName);
    values.x = Pixels(line.Number(2));
    values.y = Pixels(line.Number(3));
    values.width = Pixels(line.Number(4));
    values.height = Pixels(line.Number(5));
    values.texture = line.Text(6);
    values.skinFlag = uint8_t(line.Number(9));
    values.skinParts = line.Number(10);
    values.fontSize = std::clamp(line.Number(14), 0, 200);
    if (fields == std::end(kFields))
        return;

    values.isDialog = fields->type == kDialog;
    values.type = std::max(fields->type, 0);
    values.textureRect = line.Area(fields->rect);
    if (fields->text)
        values.textId = line.Text(fields->text).substr(0, 32);
    // Has keeps the default where the line is too short. A field that is there but empty still
    // counts and reads as 0.
    if (line.Has(fields->color))
        values.textColor = line.Rgb(fields->color);
    if (line.Has(fields->weight))
        values.fontWeight = std::clamp(line.Number(fields->weight), 0, 1000);
    if (fields->options)
        values.options = uint32_t(line.Number(fields->options));
    if (line.Has(fields->format))
        values.textPrintOption = line.Number(fields->format);
    if (values.isDialog)
    {
        values.draggable = line.Number(17);
        values.titleButtons = uint8_t(line.Number(18));
    }
    ReadOwnFields(values, line);
}

// Takes the first record of that name, used or not. The result points into the list and holds
// until another line is parsed.
const DdfTemplate* DdfLoader::FindTemplate(const char16_t* name) const
{
    const auto found = std::find_if(templates.begin(), templates.end(),
        [&](const DdfTemplate& line) { return name && EqualNoCase(line.name, name); });
    return found == templates.end() ? nullptr : &*found;
}

// Gives the rectangle as the line has it: unlike PictureRect, it neither falls back to the
// control's size nor cuts a button's picture down to one look.
Rect DdfLoader::GetTemplateRect(const char16_t* name) const
{
    const DdfTemplate* const found = FindTemplate(name);
    return found ? found->textureRect : Rect();
}

// --- Dialogs ---

DdfTemplate* DdfLoader::FindDialog(const char16_t* name)
{
    // The first record of the name decides: if that is a control, a dialog of the same name
    // further down is not found.
    auto* const found = const_cast<DdfTemplate*>(FindTemplate(name));
    return found && found->isDialog ? found : nullptr;
}

bool DdfLoader::MakeDialog(DdfTemplate& line, CDialogInterface* dialog, WindowId id, EventCallback callback,
    int32_t kind, CDUIDialog* parent, int16_t layer)
{
    cltDUIManager& manager = pclClient->GetDUIManager();
    if (!dialog)
        return false;
    // Controls made from here on go into this dialog. The loader does not own it, so it must live
    // as long as controls are still being added.
    current = dialog;
    line.bound = true;

    DialogTemplate window;
    window.id = id;
    window.kind = kind;
    window.parent = parent;
    window.texture = ui::TexturePath(line.texture.c_str());
    window.skinKind = IsSkin(line.skinFlag) ? line.skinFlag : DUI_SKIN_NONE; // a window's has no other spelling
    window.x = line.x;
    window.y = line.y;
    window.width = line.width;
    window.height = line.height;
    window.textureRect = line.PictureRect();
    window.options = line.options;
    window.draggable = line.draggable;
    // With 3, a window without a parent gets both buttons and a child gets neither. With 1, a
    // child has its close button too, while 2 gives a child nothing.
    window.closeButton = line.titleButtons == 1 || (line.titleButtons == 3 && !parent);
    window.minimiseButton = line.titleButtons >= 2 && line.titleButtons <= 3 && !parent;
    window.layer = layer;

    dialog->SetResourceManager(&manager.GetResourceManager(), kind == CDUIDialog::kNormal);
    dialog->SetCallback(callback, static_cast<CDUIDialog*>(dialog));
    dialog->Init(window);
    dialog->SetCreated(true);
    if (parent)
        manager.RegisterChildDialog(id, parent->GetDialogId());
    return true;
}

bool DdfLoader::CreateDialog(
    CDialogInterface* dialog, WindowId id, const char16_t* name, EventCallback callback, bool popup, int16_t layer)
{
    DdfTemplate* const line = FindDialog(name);
    return line &&
           MakeDialog(*line, dialog, id, callback, popup ? CDUIDialog::kPopup : CDUIDialog::kNormal, nullptr, layer);
}

bool DdfLoader::CreateChildDialog(CDialogInterface* dialog, WindowId id, const char16_t* name, EventCallback callback,
    CDUIDialog* parent, int16_t layer)
{
    // Refused without a parent, since MakeDialog would otherwise treat the window as one that
    // stands alone and not register it as a child.
    DdfTemplate* const line = parent ? FindDialog(name) : nullptr;
    return line && MakeDialog(*line, dialog, id, callback, CDUIDialog::kChild, parent, layer);
}

bool DdfLoader::CreateDialogAndFinish(
    CDialogInterface* dialog, WindowId id, const char16_t* name, EventCallback callback, bool popup, int16_t layer)
{
    // The order matters: had the dialog failed, the remaining controls would land in whichever one
    // current still points to.
    return CreateDialog(dialog, id, name, callback, popup, layer) && CreateRemainingControls();
}

bool DdfLoader::CreateChildDialogAndFinish(CDialogInterface* dialog, WindowId id, const char16_t* name,
    EventCallback callback, CDUIDialog* parent, int16_t layer)
{
    return CreateChildDialog(dialog, id, name, callback, parent, layer) && CreateRemainingControls();
}

bool DdfLoader::CreateRemainingControls()
{
    if (!current)
        return false;
    constexpr int32_t firstId = 10, outOfTheWay = 50'000;
    // Starts behind record 0, which gets no control here. Going through the records in order adds
    // the controls in the layout's order.
    for (size_t i = 1; i < templates.size(); i++)
    {
        const DdfTemplate& line = templates[i];
        if (line.bound || line.isDialog)
            continue;
        const int32_t own = firstId + int32_t(i);
        const bool isTaken = std::ranges::count(claimedIds, own) > 0;
        // Record 5 becomes control 15. If the dialog's code claimed 15 for another line, this one
        // moves to 50015; a claimed line takes the number it was claimed with.
        const int32_t id = line.claimed ? line.claimedId : isTaken ? own + outOfTheWay : own;
        // Asked for by index, because a lookup by name could land on another line with the same
        // name. MakeControl then leaves the name empty, so it is set afterwards.
        if (CDUIControl* const control = MakeControl(id, nullptr, int32_t(i), line.claimedType))
            control->SetName(line.name);
    }
    return true;
}

// --- Controls ---

// Texts, what one types into, and pictures: which of them a control is, the dialog's code decides.
static bool CanStandForAnother(int32_t type)
{
    return type == DUI_TYPE_STATIC || type == DUI_TYPE_COLORSTATIC || type == DUI_TYPE_EDITBOX ||
           type == DUI_TYPE_IMEEDITBOX || type == DUI_TYPE_IMAGESTATIC;
}

// The first of that name that is still free, else the first.
DdfTemplate* DdfLoader::FindLine(std::u16string_view name)
{
    // With two lines of one name, the first two MakeControl calls get one each and a third gets
    // the first line again.
    DdfTemplate* taken = nullptr;
    for (DdfTemplate& candidate : templates)
    {
        const bool isTaken = candidate.bound || candidate.claimed;
        if ((isTaken && taken) || !EqualNoCase(candidate.name, name))
            continue;
        if (!isTaken)
            return &candidate;
        taken = &candidate;
    }
    return taken;
}

bool DdfLoader::ClaimControl(int32_t controlId, const char16_t* name, int32_t wanted)
{
    // Noted before the lookup, so that the number stays reserved even when the claim fails. The
    // name must not be null, as FindLine takes a view of it.
    claimedIds.push_back(controlId);
    DdfTemplate* const line = FindLine(name);
    if (!line || !line->type || line->claimed)
        return false;
    line->claimed = true;
    line->claimedId = controlId;
    line->claimedType = wanted;
    return true;
}

// Picks a record, settles the kind, corrects a copy of its values, adds the control to current and
// then sets what depends on the finished control. Null comes back when there is no dialog, no
// matching record, a record of type 0, or when the control could not be added. A name takes
// precedence over templateIndex.
CDUIControl* DdfLoader::MakeControl(int32_t controlId, const char16_t* name, int32_t templateIndex, int32_t wanted)
{
    DdfTemplate* line = nullptr;
    if (name)
        line = FindLine(name);
    else if (templateIndex >= 0 && size_t(templateIndex) < templates.size())
        line = &templates[size_t(templateIndex)];
    if (!current || !line || !line->type)
        return nullptr;
    line->bound = true;
    // Both kinds must be exchangeable: a static text can become an edit box, but a button stays a
    // button whatever is wanted. BindControl then finds the wrong class and leaves its member
    // alone.
    const int32_t type = CanStandForAnother(line->type) && CanStandForAnother(wanted) ? wanted : line->type;

    // Copies just the ControlTemplate part, so the corrections below do not reach the record,
    // which may be used again.
    ControlTemplate values = *line;
    values.id = controlId;
    // A picture that the dialog's table leaves to the layout takes neither focus nor clicks from what lies on it.
    const bool isGround = type == DUI_TYPE_IMAGESTATIC && !line->claimed &&
                          std::ranges::any_of(templates, [](const DdfTemplate& other) { return other.claimed; });
    values.isDefault = current->GetControlCount() == 0 && !isGround;
    values.textureRect = line->PictureRect();
    values.skinKind = line->SkinKind();
    // Large type is not set bold: size 16 with weight 700 comes down to 400, while size 14 keeps
    // its 700.
    if (values.fontSize >= 15)
        values.fontWeight = std::min(values.fontWeight, 400);
    const bool isText = line->type == DUI_TYPE_STATIC || line->type == DUI_TYPE_COLORSTATIC;
    if (type == DUI_TYPE_EDITBOX && isText) // one that is only read
        values.multiLine = values.readOnly = true;
    // ReadOwnFields reads a scroll bar just for lines that are colour statics themselves, so one
    // made from another kind goes by whether its text has several lines.
    if (type == DUI_TYPE_COLORSTATIC && type != line->type)
        values.scrollBar = values.multiLine;

    // Players write in their own language wherever they write.
    const bool isWrittenIn = type == DUI_TYPE_EDITBOX && !isText && !values.readOnly;
    CDUIControl* const control = current->AddOfType(isWrittenIn ? DUI_TYPE_IMEEDITBOX : type, values);
    if (!control)
        return nullptr;

    control->SetName(name ? name : u"");
    if (type != DUI_TYPE_COMBOBOX && type != DUI_TYPE_LISTVIEW && type != DUI_TYPE_SLIDER)
        control->SetTextColor(line->textColor);
    if (line->textPrintOption >= 0)
        control->SetTextPrintOption(uint32_t(line->textPrintOption));
    // Compares the kind before the cast, and the line's own kind as well: a control that merely
    // stands in as a colour static gets no override.
    if (line->textPrintOption >= 0 && type == DUI_TYPE_COLORSTATIC && type == line->type)
        static_cast<CDUIColorStatic*>(control)->SetFormatOverride(line->textPrintOption);
    // "1104" fetches interface text 1104. Text that does not begin with a number gives 0; an IME
    // edit box made as such then shows it literally, other kinds get no caption.
    const int32_t text = std::atoi(ToUtf8(line->textId).c_str());
    if (text > 0)
        control->SetCaptionText(GetText_Interface(text));
    else if (line->type == DUI_TYPE_IMEEDITBOX && type == line->type && line->textId != u"0") // the number of no text
        control->SetCaptionText(line->textId.c_str());
    control->SetOptionFlag(line->options | (isGround ? uint32_t(OBJ_OPTION_MSG_OFF) : 0), true);
    return control;
}
