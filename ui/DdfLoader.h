// Reads a dialog layout file (.ddf) and makes the dialog and its controls from it. One line is one thing; its fields
// are parted by commas or semicolons, and a field counts only when one follows it.
#pragma once

#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"

#include <span>
#include <string_view>

class CDialogInterface;

struct DdfTemplate : ControlTemplate
{
    int32_t SkinKind() const;
    Rect PictureRect() const; // as large as the control when the line gives none

    int32_t type = 0; // DUI_TYPE_…; 0: makes no control
    bool isDialog = false;
    std::u16string name;
    int32_t skinFlag = 0, skinParts = 0;
    uint32_t options = 0;
    int32_t textPrintOption = -1; // -1: the line gave none
    std::u16string textId;
    bool draggable = false;
    int32_t titleButtons = 0; // 1 close, 2 minimise, 3 both
    bool bound = false;
    bool claimed = false;
    int32_t claimedId = 0, claimedType = 0;
};

class DdfLoader
{
public:
    bool Load(const char16_t* path); // "%s": the language's folder. False only when the file cannot be opened
    void Parse(std::string_view text);
    void ParseLine(const char16_t* line);

    bool CreateDialog(CDialogInterface* dialog, WindowId id, const char16_t* name, EventCallback callback,
        bool popup = false, int16_t layer = 0);
    bool CreateChildDialog(CDialogInterface* dialog, WindowId id, const char16_t* name, EventCallback callback,
        CDUIDialog* parent, int16_t layer = 0);
    bool CreateDialogAndFinish(CDialogInterface* dialog, WindowId id, const char16_t* name, EventCallback callback,
        bool popup = false, int16_t layer = 0);
    bool CreateChildDialogAndFinish(CDialogInterface* dialog, WindowId id, const char16_t* name, EventCallback callback,
        CDUIDialog* parent, int16_t layer = 0);
    bool CreateRemainingControls(); // line i becomes control i + 10

    // Makes a control in the dialog created last, from the next line of that name that was not used yet. It is of the
    // wanted kind where the line's can stand for it; any other leaves the member as it was. Without a name: by the
    // line's number.
    CDUIControl* MakeControl(int32_t controlId, const char16_t* name, int32_t templateIndex = -1, int32_t wanted = 0);
    template <class T>
    bool BindControl(T*& member, int32_t controlId, const char16_t* name, int32_t templateIndex = -1)
    {
        T* const control = dynamic_cast<T*>(MakeControl(controlId, name, templateIndex, T::kType));
        if (control)
            member = control;
        return control;
    }
    template <class T>
    bool BindNoMouseControl(T*& member, int32_t controlId, const char16_t* name)
    {
        if (!BindControl(member, controlId, name))
            return false;
        member->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
        return true;
    }

    // For a window that takes all that its layout has: the line waits for CreateRemainingControls, which makes it with
    // this number and of this kind, so that the layout's order holds.
    bool ClaimControl(int32_t controlId, const char16_t* name, int32_t wanted);

    const DdfTemplate* FindTemplate(const char16_t* name) const;
    Rect GetTemplateRect(const char16_t* name) const; // in the texture
    std::span<const DdfTemplate> GetTemplates() const { return templates; }
    void Rename(size_t line, std::u16string_view name) { templates[line].name = name; }

private:
    DdfTemplate* FindLine(std::u16string_view name);
    DdfTemplate* FindDialog(const char16_t* name);
    bool MakeDialog(DdfTemplate& line, CDialogInterface* dialog, WindowId id, EventCallback callback, int32_t kind,
        CDUIDialog* parent, int16_t layer);

    std::vector<DdfTemplate> templates;
    std::vector<int32_t> claimedIds; // also of what the layout lacks: no other control answers for it
    CDialogInterface* current = nullptr;
};
