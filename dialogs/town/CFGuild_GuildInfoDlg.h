// What one guild is like; who has none may apply.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
struct GuildPortrait;

class CFGuild_GuildInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 94 };

    const DialogLayout& Layout() const override;
    void Show(const GuildPortrait& portrait);
    using CDialogInterface::Show;

private:
    void OnCreate() override { SetPosition(300, 150); }
    void Apply();

    CDUIButton* apply;
    CDUIEditBox *description, *name;
    GuildId guild;
};
