// Reads a dialog layout file (.ddf) and makes the dialog and its controls from it.
#pragma once

#include "ui/CDUIDialog.h"

#include <span>

class CDialogInterface;

// One line of the file.
struct DdfTemplate : ControlTemplate
{
    int32_t kind = -1; // index of the keyword, -1: none
    std::u16string name;
    int32_t skinParts = 0;
    int32_t opacity = 0;
    uint32_t options = 0;
    int32_t textPrintOption = -1; // -1: the line gave none
    std::u16string textId;
    bool draggable = false;
    int32_t titleButtons = 0; // 1 close, 2 minimise, 3 both
    bool bound = false;
};

class DdfLoader
{
public:
    DdfLoader();
    ~DdfLoader();

    bool Load(const char16_t* path); // false only when the file cannot be opened
    void Parse(std::string_view text);
    void ParseLine(const char16_t* line);

    bool CreateDialog(CDialogInterface* dialog, int32_t id, const char16_t* name, EventCallback callback,
        bool popup = false, int16_t layer = 0);
    bool CreateChildDialog(CDialogInterface* dialog, int32_t id, const char16_t* name, EventCallback callback,
        CDUIDialog* parent, int16_t layer = 0);
    bool CreateDialogAndFinish(CDialogInterface* dialog, int32_t id, const char16_t* name, EventCallback callback,
        bool popup = false, int16_t layer = 0);
    bool CreateChildDialogAndFinish(CDialogInterface* dialog, int32_t id, const char16_t* name, EventCallback callback,
        CDUIDialog* parent, int16_t layer = 0);
    bool CreateRemainingControls(); // line i becomes control i + 10

    // Makes a control in the dialog created last. A control of another kind than the member's leaves it as it was.
    template <class T>
    bool BindControl(T*& member, int32_t controlId, const char16_t* name, int32_t templateIndex = -1)
    {
        CDUIControl* const control = MakeControl(controlId, name, templateIndex);
        T* const typed = dynamic_cast<T*>(control);
        if (typed)
            member = typed;
        else if (control)
            ReportKind(controlId, name);
        return typed;
    }
    bool BindControl(int32_t controlId, const char16_t* name, int32_t templateIndex = -1)
    {
        return MakeControl(controlId, name, templateIndex);
    }
    template <class T>
    bool BindNoMouseControl(T*& member, int32_t controlId, const char16_t* name)
    {
        if (!BindControl(member, controlId, name))
            return false;
        member->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
        return true;
    }
    CDUIControl* MakeControl(int32_t controlId, const char16_t* name, int32_t templateIndex = -1);

    const DdfTemplate* FindTemplate(const char16_t* name) const;
    Rect GetTemplateRect(const char16_t* name) const; // in the texture
    std::span<const DdfTemplate> GetTemplates() const { return templates; }

private:
    void ReportKind(int32_t controlId, const char16_t* name) const;

    std::u16string path;
    std::vector<DdfTemplate> templates;
    CDialogInterface* current = nullptr;
};
