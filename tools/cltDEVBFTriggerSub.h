// Beside the trigger editor: fills in one event, condition, action or area, to be added or changed.
#pragma once

#include "tools/cltDEVBFTrigger.h"

#include <array>

class CDUIButton;

class cltDEVBFTriggerSub : public cltDevTool
{
public:
    static constexpr WindowId kId{ 961 };

    const PlannedLayout& Layout() const override;
    void OpenForAdd(cltDEVBFTrigger::Part newPart, int32_t newPosition); // -1: at the end
    void OpenForEdit(cltDEVBFTrigger::Part newPart);                     // what is chosen in the editor

private:
    static constexpr int32_t kRows = 14;
    struct Form // what a type of condition or action asks for
    {
        int32_t kind = 0, category = 0, type = 0;
        std::array<BFTriggerParameter, kRows> parameters{};
        std::u16string description;
    };

    void OnOpen() override;
    void OnClose() override { part = cltDEVBFTrigger::kParts; }
    void LoadForms();
    void SetMode(const char16_t* button);
    void ClearRows();
    void ChooseCategory();
    void ChooseForm();
    const Form* GetForm() const;
    void FillRow(int32_t row, BFTriggerParameter parameter);
    void NameRow(int32_t row); // the chosen word into its line
    void ShowItem(const cltBFTriggerItem& item);
    void ReadRows(cltBFTriggerItem& item) const;
    void ReadHeader(BFTriggerHeader& header) const;
    void Confirm();
    int32_t GetKind() const;

    std::vector<Form> forms;
    cltDEVBFTrigger::Part part = cltDEVBFTrigger::kParts; // none
    bool adds = false;
    int32_t position = -1;
    int32_t edited = 0;                           // the event or the area for which it was opened
    const cltBFTriggerItem* editedItem = nullptr; // … or the condition or action

    CDUIComboBox *categories, *types;
    CDUIComboBox* choices[kRows];
    CDUIEditBox* values[kRows];
    CDUIEditBox* description;
    CDUICheckBox *hidden, *active, *repeats, *gone;
    CDUIButton* confirm;
};
