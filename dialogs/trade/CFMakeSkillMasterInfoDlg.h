// The masters of each craft: how they greet, and a way to write to them or to talk.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFMakeSkillMasterInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 192 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetGreeting(std::u16string_view name, const char16_t* text); // of the chosen master

private:
    void OnCreate() override;
    void RequestMasters();
    void FillMasters();
    void ShowMaster();
    void WriteTo();
    void TalkTo();
    const struct SkillMaster* Chosen() const;

    CDUIComboBox* crafts;
    CDUIListBox* masters;
    CDUIStatic *about, *greeting;
    int32_t craft = 0;
    uint32_t askedAt = 0;
};
