#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDialogInterface.h"
#include "ui/DdfLoader.h"

const DialogLayout& CDialogInterface::Layout() const
{
    static constexpr DialogLayout none = {};
    return none;
}

void CDialogInterface::Create() { CreateWith(nullptr, 0); }

void CDialogInterface::Create(int32_t value) { CreateWith(nullptr, value); }

void CDialogInterface::Create(CDUIDialog* newParent) { CreateWith(newParent, 0); }

void CDialogInterface::CreateWith(CDUIDialog* newParent, int32_t value)
{
    createValue = value;
    if (created)
    {
        if (Layout().reopen == Reopen::Closes)
            CloseDialog();
        return;
    }
    if (!Build(newParent))
        return;
    created = true;
    const DialogLayout& layout = Layout();
    if (layout.place != SC_NONE)
        SetAnchorPosition(layout.place);
    SetAction(layout.actionMs > 0, layout.actionMs);
    lastAction = 0; // the first one comes at once
    OnCreate();
    if (layout.hidden)
        visible = false;
}

bool CDialogInterface::Build(CDUIDialog* newParent)
{
    const DialogLayout& layout = Layout();
    DdfLoader file;
    const bool loaded = layout.file && file.Load(layout.file);
    const bool made =
        loaded && (newParent ? file.CreateChildDialog(this, dialogId, layout.dialog, React, newParent, layout.layer)
                             : file.CreateDialog(this, dialogId, layout.dialog, React, layout.popup, layout.layer));
    if (!made && !newParent)
        return false;
    if (!made)
        InitEmptyChild(newParent);
    for (const ControlBinding& line : layout.controls)
        for (int32_t i = 0; line.name && i < line.count; i++)
        {
            CDUIControl* const control = made ? file.MakeControl(line.id + i, line.NameOf(i).c_str()) : nullptr;
            if (!BindControl(control, line, i) && made)
                LogWarning("%s: \"%s\" is missing, or of another kind", ToUtf8(layout.file), ToUtf8(line.NameOf(i)));
        }
    return true;
}

// The dialog's code never asks whether it has its controls: an empty one, which nobody sees, stands in.
bool CDialogInterface::BindControl(CDUIControl* control, const ControlBinding& line, int32_t index)
{
    const bool fits = control && (!line.store || line.store(*this, control, index));
    if (!fits)
    {
        ControlTemplate values;
        values.id = line.id + index;
        control = AddOfType(line.type, values);
        if (!control)
            return false;
        control->SetSkipDraw(true);
        control->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
        if (line.store)
            line.store(*this, control, index);
    }
    SetUp(*control, line);
    return fits;
}

void dialog_form::Focus(CDialogInterface& dialog, CDUIControl* control) { dialog.RequestFocus(control); }

void CDialogInterface::InitEmptyChild(CDUIDialog* newParent)
{
    DialogTemplate values;
    values.id = dialogId;
    values.kind = kChild;
    values.parent = newParent;
    SetResourceManager(newParent->GetResourceManager(), false);
    SetCallback(React, this);
    Init(values);
}

void CDialogInterface::SetUp(CDUIControl& control, const ControlBinding& line)
{
    if (line.format >= 0)
        control.SetTextPrintOption(uint32_t(line.format));
    if (line.flags & kNoMouse)
        control.SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
    if (line.flags & kHidden)
        control.SetVisible(false);
    if (line.flags & kDisabled)
        control.SetEnabled(false);
    if (auto* const list = dynamic_cast<CDUIListBox*>(&control); list && !line.columns.empty())
    {
        bool titled = false;
        for (int32_t i = 0; i < int32_t(line.columns.size()); i++)
        {
            const ListColumn& column = line.columns[size_t(i)];
            list->SetColumn(i, column.width, int32_t(column.format), column.title.Get());
            titled |= !column.title.IsNone();
        }
        list->ShowHeader(titled);
    }
    if (auto* const editBox = dynamic_cast<CDUIEditBox*>(&control))
    {
        if (line.flags & kDigits)
            editBox->SetMode(CDUIEditBox::kDigits, true);
        for (const Reaction& reaction : line.reactions)
            if (reaction.event == EVENT_DUI_EDITBOX_TAB)
                editBox->SetTabEvent(true);
    }
    for (const Reaction& reaction : line.reactions)
        if (reaction.event == EVENT_DUI_BUTTON_LBUTTONDBLCLK)
            control.SetOptionFlag(OBJ_OPTION_DBLCLK_ON, true);
    if (!line.caption.IsNone())
        control.SetCaptionText(line.caption.Get());
    if (!line.toolTip.IsNone())
        control.SetTipText(line.toolTip.Get());
}

// The dialog's table answers what nobody took before. The window's own close button closes it, unless a line says
// otherwise.
bool CDialogInterface::React(int32_t event, int32_t controlId, CDUIControl* control, void* user)
{
    auto& dialog = *static_cast<CDialogInterface*>(static_cast<CDUIDialog*>(user));
    for (const ControlBinding& line : dialog.Layout().controls)
    {
        if (controlId < line.id || controlId >= line.id + line.count)
            continue;
        for (const Reaction& reaction : line.reactions)
            if (reaction.call && (reaction.event == event || reaction.event == kAnyEvent))
            {
                reaction.call(dialog, controlId - line.id, control);
                return true;
            }
    }
    if (controlId != kCloseButton || event != EVENT_DUI_BUTTON_CLICKED)
        return false;
    dialog.CloseDialog();
    return true;
}

void CDialogInterface::AdoptChild(std::unique_ptr<CDialogInterface> child)
{
    CDialogInterface* const made = child.get();
    made->Create(this);
    if (made->GetParent() != this) // one that builds itself, and failed
        made->InitEmptyChild(this);
    child.release(); // the window is in this dialog's list
}
