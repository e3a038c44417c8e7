/*
 * Builds a dialog from its table and a layout file, and afterwards answers the events of its
 * controls from that same table. CreateWith runs Build, applies the layout's settings, calls
 * OnCreate and shows the window last. Build gives each template the name and number that the table
 * expects, then binds a control to each named line. React finds the line again by the control's
 * number, so the numbers given in Build are what ties the two halves together. A control that
 * cannot be had is replaced by an empty one instead of failing the whole dialog.
 */
#include "core/Case.h"
#include "core/Format.h"
#include "core/LogMissing.h"
#include "core/Utf.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDialogInterface.h"
#include "ui/DdfLoader.h"
#include "ui/LateAnswer.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"
#include "ui/RequestPause.h"

#include <algorithm>
#include <utility>

const DialogLayout& CDialogInterface::Layout() const
{
    // Static, because callers keep the returned reference beyond this call.
    static constexpr DialogLayout none = {};
    return none;
}

// Words of the layout's own, which no code asks for: a title, a column's name.
static void MakeCaptions(DdfLoader& file, const char16_t* dialog)
{
    // The template's index is added, so no two captions share a number: the one at index 12
    // becomes 60012. The numbers in a table should stay clear of this range, since React goes by
    // number alone.
    constexpr int32_t firstId = 60'000;
    const auto lines = file.GetTemplates();
    // Templates of several dialogs follow each other in one file: the search starts behind this
    // dialog's own line and ends at the next dialog. The start is worked out from the found
    // template's address, so the name must be in the file.
    for (size_t i = size_t(file.FindTemplate(dialog) - lines.data()) + 1; i < lines.size() && !lines[i].isDialog; i++)
        if (!lines[i].bound && EqualNoCase(lines[i].name, u"statictext_caption"))
            if (CDUIControl* const words = file.MakeControl(firstId + int32_t(i), nullptr, int32_t(i)))
                words->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
}

static void ForEachControl(std::span<const ControlBinding> lines, auto visit)
{
    // A line with a count of 3 is visited with 0, 1 and 2. One without a name is passed over, so
    // it makes no control, though React still reads its reactions.
    for (const ControlBinding& line : lines)
        for (int32_t i = 0; line.name && i < line.count; i++)
            visit(line, i);
}

static constexpr const char16_t* kCloseNames[] = { u"button_close", u"button_exit", u"Button_CommonClose" };

static bool IsAmong(std::span<const char16_t* const> names, std::u16string_view name)
{
    // Upper and lower case count as the same here, as in the other comparisons of control names.
    return std::ranges::any_of(names, [&](const char16_t* known) { return EqualNoCase(known, name); });
}

// What each layout calls as it likes gets the name that the table knows.
static void NameTheNameless(DdfLoader& file, const DialogLayout& layout)
{
    // Fetched once and read again after each Rename, so a Rename must leave the templates where
    // they are.
    const auto lines = file.GetTemplates();
    // Only where the expected name is not in the file does the first dialog in it take that name.
    if (layout.isAnyName && !file.FindTemplate(layout.dialog))
        if (const auto dialog = std::ranges::find(lines, true, &DdfTemplate::isDialog); dialog != lines.end())
            file.Rename(size_t(dialog - lines.begin()), layout.dialog);

    // A template that any line of the table names is not free to be renamed, even if that line
    // comes later. A renamed one counts as named too, so the next line looking for the same kind
    // gets the next template.
    const auto isInTable = [&](const DdfTemplate& line)
    {
        bool found = false;
        ForEachControl(layout.controls, [&](const ControlBinding& control, int32_t i)
            { found = found || EqualNoCase(control.NameOf(i), line.name); });
        return found;
    };
    ForEachControl(layout.controls,
        [&](const ControlBinding& control, int32_t i)
        {
            if (!(control.flags & kAnyName))
                return;
            const std::u16string name = control.NameOf(i);
            // The right name is there already, so nothing else may take it.
            if (file.FindTemplate(name.c_str()))
                return;
            const bool closes = IsAmong(kCloseNames, name);
            // A button with a closing name goes only to a line that has a closing name itself. A
            // line "button_ok" thus never takes "button_exit", while a line "button_close" may.
            const auto fits = [&](const DdfTemplate& line)
            { return line.type == control.type && !isInTable(line) && (closes || !IsAmong(kCloseNames, line.name)); };
            const auto line = std::ranges::find_if(lines, fits);
            if (line != lines.end())
                file.Rename(size_t(line - lines.begin()), name);
        });
}

void CDialogInterface::Create() { CreateWith(nullptr, 0); }

void CDialogInterface::Create(int32_t value) { CreateWith(nullptr, value); }

void CDialogInterface::Create(CDUIDialog* newParent) { CreateWith(newParent, 0); }

void CDialogInterface::CreateWith(CDUIDialog* newParent, int32_t value)
{
    // Stored before anything else, so that Build and OnCreate can already read it; a repeated call
    // on a finished dialog changes it too.
    createValue = value;
    if (created)
    {
        // Asking again for a dialog that exists builds nothing. Nothing may touch the object after
        // CloseDialog, hence the immediate return.
        if (Layout().reopen == Reopen::Closes)
            CloseDialog();
        return;
    }
    // On failure `created` stays false, so Created() tells the caller, and a later Create tries
    // again.
    if (!Build(newParent))
        return;
    created = true;
    const DialogLayout& layout = Layout();
    if (layout.sheet)
        SetControlSheet(layout.sheet);
    SetAlpha(layout.opacity);
    if (layout.place != SC_NONE)
        SetAnchorPosition(layout.place);
    // The first call comes at once: Action may fill the window.
    actionOn = layout.actionMs > 0 || (layout.actionMs == 0 && !newParent);
    // With actionMs 250 the calls come every 250 ms. With 0 a window of its own gets one each
    // second and a part of another dialog gets none. A negative value turns them off for both.
    actionInterval = layout.actionMs > 0 ? layout.actionMs : 1000;
    // The controls are bound by now and Show has not run yet, so an override can fill them before
    // the window appears.
    OnCreate();
    // Show has to find the window hidden, so `visible` is cleared just before it is called, and
    // only a window that Build left visible is shown. A part does not go through Show here; it
    // keeps the visibility that Build gave it.
    if (layout.hidden)
        visible = false;
    else if (!newParent && std::exchange(visible, false))
        Show();
}

bool CDialogInterface::Build(CDUIDialog* newParent)
{
    // False comes back only for a window of its own that could not be made. A part becomes an
    // empty window instead, and its table is still bound.
    const DialogLayout& layout = Layout();
    DdfLoader file;
    const bool loaded = layout.file && file.Load(layout.file);
    // Has to come before the dialog and its controls are made, because both are looked up by name.
    NameTheNameless(file, layout);
    const bool made =
        loaded && (newParent ? file.CreateChildDialog(this, dialogId, layout.dialog, React, newParent, layout.layer)
                             : file.CreateDialog(this, dialogId, layout.dialog, React, layout.popup, layout.layer));
    if (!made && !newParent)
        return false;
    if (!made)
        InitEmptyChild(newParent);
    else if (layout.whole)
    {
        // Here the table only reserves numbers for its names, and the controls are made in one go
        // by CreateRemainingControls. The close button must be claimed before that call as well.
        ForEachControl(layout.controls, [&](const ControlBinding& line, int32_t i)
            { file.ClaimControl(line.id + i, line.NameOf(i).c_str(), line.type); });
        MakeCloseButton(file);
        file.CreateRemainingControls();
    }
    // The window's own buttons may have the same number.
    const auto findMade = [&](int32_t id, const std::u16string& name) -> CDUIControl*
    {
        for (const auto& control : controls)
            if (control->GetId() == id && EqualNoCase(control->GetName(), name))
                return control.get();
        return nullptr;
    };
    ForEachControl(layout.controls,
        [&](const ControlBinding& line, int32_t i)
        {
            const std::u16string name = line.NameOf(i);
            const int32_t id = line.id + i;
            // An empty part passes null for each line and so gets only empty controls. A whole
            // layout has made its controls above, so they are searched for; otherwise each one is
            // made now, in the order of the table.
            CDUIControl* const control = !made          ? nullptr
                                         : layout.whole ? findMade(id, name)
                                                        : file.MakeControl(id, name.c_str(), -1, line.type);
            // A missing control is logged and the build goes on. For an empty part all of them are
            // missing, which is not worth a line each.
            if (!BindControl(control, line, i) && made)
                LogMissing("%s: \"%s\" is missing, or of another kind", ToUtf8(layout.file), ToUtf8(name));
        });
    // Comes after the table's controls, so that templates already bound to a line are skipped and
    // not made twice.
    if (made && !layout.whole)
    {
        MakeCloseButton(file);
        MakeCaptions(file, layout.dialog);
    }
    return true;
}

// A layout may have a close button of its own, which most tables only say what to do with, if that. A part of another
// dialog closes only where its table says how.
void CDialogInterface::MakeCloseButton(DdfLoader& file)
{
    const DialogLayout& layout = Layout();
    // A line with a name has made the button itself, so there is nothing to do. With a nameless
    // line the layout's button is looked for, and React then uses that line's reactions. With no
    // line at all, only a window that is not a part gets one.
    const auto known = std::ranges::find(layout.controls, kCloseButton, &ControlBinding::id);
    if (known == layout.controls.end() ? IsAttachedChild() : known->name != nullptr)
        return;
    const auto lines = file.GetTemplates();
    for (size_t i = size_t(file.FindTemplate(layout.dialog) - lines.data()) + 1; i < lines.size(); i++)
    {
        if (lines[i].isDialog)
            return;
        const std::u16string name = lines[i].name;
        if (lines[i].type != DUI_TYPE_BUTTON || lines[i].bound || lines[i].claimed || !IsAmong(kCloseNames, name))
            continue;
        // In a whole layout a claim is enough, as the control is made later with the rest.
        // Otherwise it is made by its index without a name, which is therefore set afterwards.
        if (layout.whole)
            file.ClaimControl(kCloseButton, name.c_str(), DUI_TYPE_BUTTON);
        else if (CDUIControl* const button = file.MakeControl(kCloseButton, nullptr, int32_t(i)))
            button->SetName(name.c_str());
        // Only the first match gets the close button's number.
        return;
    }
}

// The dialog's code never asks whether it has its controls: an empty one, which nobody sees, stands in.
bool CDialogInterface::BindControl(CDUIControl* control, const ControlBinding& line, int32_t index)
{
    // `store` hands the control to the dialog and returns false if it does not fit. A line without
    // `store` accepts whatever control was found.
    const bool fits = control && (!line.store || line.store(*this, control, index));
    if (!fits)
    {
        // The replacement has the line's type and the number the real one would have had, so
        // `store` and a search by number work with it.
        ControlTemplate values;
        values.id = line.id + index;
        control = AddOfType(line.type, values);
        if (!control)
            return false;
        control->SetSkipDraw(true);
        control->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
        // Called again, now with the replacement, so that the dialog does not keep a null pointer.
        if (line.store)
            line.store(*this, control, index);
    }
    // The replacement is set up like a real control, yet the result stays false so that Build can
    // log it.
    SetUp(*control, line);
    return fits;
}

void dialog_form::Focus(CDialogInterface& dialog, CDUIControl* control) { dialog.RequestFocus(control); }

void CDialogInterface::InitEmptyChild(CDUIDialog* newParent)
{
    // Needs a parent, whose resource manager it borrows, having loaded nothing itself. Build
    // returns early when there is neither a layout nor a parent.
    DialogTemplate values;
    values.id = dialogId;
    values.kind = kChild;
    values.parent = newParent;
    SetResourceManager(newParent->GetResourceManager(), false);
    SetCallback(React, this);
    Init(values);
}

// Some things a control only tells when somebody wants to hear them.
static void TellAbout(CDUIControl& control, int32_t event)
{
    // SetUp calls this for each reaction of a line, so a table only has to name the event. An edit
    // box or list event on a control of another kind is ignored.
    switch (event)
    {
        case EVENT_DUI_EDITBOX_TAB:
            if (auto* const editBox = dynamic_cast<CDUIEditBox*>(&control))
                editBox->SetTabEvent(true);
            break;
        case EVENT_DUI_LISTBOX_RBUTTONDOWN:
            if (auto* const list = dynamic_cast<CDUIListBox*>(&control))
                list->SetRightButtonSelect(true);
            break;
        case EVENT_DUI_BUTTON_LBUTTONDBLCLK: control.SetOptionFlag(OBJ_OPTION_DBLCLK_ON, true); break;
        case EVENT_DUI_BUTTON_MOUSEOVER:
        case EVENT_DUI_BUTTON_MOUSEOUT:
        case EVENT_DUI_IMAGESTATIC_MOUSEOVER:
        case EVENT_DUI_IMAGESTATIC_MOUSEOUT:
        case EVENT_DUI_LISTBOX_MOUSEOVER: control.SetOptionFlag(OBJ_OPTION_MOUSEOVER_ON, true); break;
        default: break;
    }
}

void CDialogInterface::SetUp(CDUIControl& control, const ControlBinding& line)
{
    // A negative format keeps the one that the control has.
    if (line.format >= 0)
        control.SetTextPrintOption(uint32_t(line.format));
    // The flags only switch things off: a control that is already hidden or disabled stays so
    // without them.
    if (line.flags & kNoMouse)
        control.SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
    if (line.flags & kHidden)
        control.SetVisible(false);
    if (line.flags & kDisabled)
        control.SetEnabled(false);
    if (auto* const list = dynamic_cast<CDUIListBox*>(&control); list && !line.columns.empty())
    {
        SetColumns(*list, line.columns);
        // One column with a title is enough to show the header; if none has one, it is hidden.
        list->ShowHeader(
            std::ranges::any_of(line.columns, [](const ListColumn& column) { return !column.title.IsNone(); }));
        if (line.headerColour)
            list->SetHeaderColor(line.headerColour);
    }
    if (auto* const list = dynamic_cast<CDUIListBox*>(&control); list && line.selectionBar.picture)
        SetSelectionBar(*list, line.selectionBar);
    if (auto* const editBox = dynamic_cast<CDUIEditBox*>(&control); editBox && line.flags & kDigits)
        editBox->SetMode(CDUIEditBox::kDigits, true);
    for (const Reaction& reaction : line.reactions)
        TellAbout(control, reaction.event);
    if (!line.caption.IsNone())
        control.SetCaptionText(line.caption.Get());
    if (!line.toolTip.IsNone())
        control.SetTipText(line.toolTip.Get());
}

// Whose request it is that a reaction sends: the button's that was clicked (with the right key where that does the
// same), or, for Enter in a field and a double click on a row, that of the button that does the same.
static CDUIButton* FindOrderButton(
    const CDialogInterface& dialog, const Reaction& reaction, CDUIControl* control, int32_t event)
{
    const auto buttonOf = [](CDUIControl* found)
    { return found && found->GetType() == DUI_TYPE_BUTTON ? static_cast<CDUIButton*>(found) : nullptr; };
    // A clicked button answers for itself. For its other events, such as a right click, it does so
    // only if some line has the same call on a plain click.
    CDUIButton* const clicked = buttonOf(control);
    if (clicked && (event == EVENT_DUI_BUTTON_CLICKED || event == EVENT_DUI_BUTTON_LBUTTONDBLCLK))
        return clicked;
    // For a control that is no button, the line whose click makes the same call names the button.
    // Its count must be 1, since among several it would be unclear which one is meant. Null means
    // that no button's pause applies.
    for (const ControlBinding& line : dialog.Layout().controls)
        for (const Reaction& other : line.reactions)
            if (other.event == EVENT_DUI_BUTTON_CLICKED && other.call == reaction.call && (clicked || line.count == 1))
                return clicked ? clicked : buttonOf(dialog.FindControl(line.id));
    return nullptr;
}

// A thing's picture lies on its row. Where only the row has a use for a press, it is one on the row.
static bool PressRowBelow(CDialogInterface& dialog, const CDUIControl& picture, int32_t event)
{
    // Other events give 0, which keeps the loop below from searching. What is sent to the row is
    // not itself translated here, so a press is not passed on twice.
    const int32_t onRow = event == EVENT_DUI_LISTVIEW_LBUTTONDOWN     ? EVENT_DUI_IMAGESTATIC_LBUTTONDOWN
                          : event == EVENT_DUI_LISTVIEW_LBUTTONDBLCLK ? EVENT_DUI_IMAGESTATIC_LBUTTONDBLCLK
                                                                      : 0;
    // The middle decides which row it is: a picture at x 100 with a width of 32 is looked up at
    // 116.
    const Point middle = { picture.GetX() + picture.GetWidth() / 2, picture.GetY() + picture.GetHeight() / 2 };
    // Only lines that react to this very event are tried, and the first visible, enabled row under
    // the point settles the result.
    for (const ControlBinding& line : dialog.Layout().controls)
        for (int32_t i = 0; onRow && std::ranges::count(line.reactions, onRow, &Reaction::event) && i < line.count; i++)
            if (CDUIControl* const row = dialog.FindControl(line.id + i);
                row && row->GetVisible() && row->GetEnabled() && row->ContainsPoint(middle.x, middle.y))
                return dialog.SendEvent(onRow, true, row);
    return false;
}

// The dialog's table answers what nobody took before. The window's own close button closes it, unless a line says
// otherwise.
bool CDialogInterface::React(int32_t event, int32_t controlId, CDUIControl* control, void* user)
{
    auto& dialog = *static_cast<CDialogInterface*>(static_cast<CDUIDialog*>(user));
    // Lives until React returns, so it spans whatever a reaction does.
    const LateAnswer::Click click;
    for (const ControlBinding& line : dialog.Layout().controls)
    {
        // A line with id 20 and count 3 answers for 20 to 22, and its reaction gets 0 to 2 as the
        // index.
        if (controlId < line.id || controlId >= line.id + line.count)
            continue;
        // The first fitting reaction is the only one to run, so a kAnyEvent entry hides those
        // behind it.
        for (const Reaction& reaction : line.reactions)
            if (reaction.call && (reaction.event == event || reaction.event == kAnyEvent))
            {
                CDUIButton* const button = FindOrderButton(dialog, reaction, control, event);
                // Stays in scope while the reaction runs. If the button's pause is on, the
                // reaction is skipped, but the event still counts as taken and goes no further.
                const RequestPause::Order order(button ? button->GetPause() : nullptr);
                if (!button || !button->GetPause()->IsOn())
                    reaction.call(dialog, controlId - line.id, control);
                return true;
            }
        // Reached only when no reaction of this line fitted. Taking the event here also keeps the
        // closing at the end from happening.
        if (line.flags & kForEscape)
            return true; // Escape leaves the window alone
    }
    // Comes after the table, so a line for the picture itself goes first.
    if (control && PressRowBelow(dialog, *control, event))
        return true;
    if (controlId != kCloseButton || event != EVENT_DUI_BUTTON_CLICKED)
        return false;
    // The dialog must not be used after this.
    dialog.CloseDialog();
    return true;
}

void CDialogInterface::AdoptChild(std::unique_ptr<CDialogInterface> child)
{
    // The plain pointer is kept because `child` gives up its own further down.
    CDialogInterface* const made = child.get();
    made->Create(this);
    // InitEmptyChild sets the parent, so the part is a usable, if empty, window even then.
    if (made->GetParent() != this) // one that builds itself, and failed
        made->InitEmptyChild(this);
    // Without this the window would be deleted here and still be in the list.
    child.release(); // the window is in this dialog's list
}
