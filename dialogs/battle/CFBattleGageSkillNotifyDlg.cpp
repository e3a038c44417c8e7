/*
 * Puts a small notice in the middle of the screen and fills its explanation with one of two texts.
 * OnCreate does the placing; the caller picks the text through SetExplain, since nothing here sets
 * one by itself.
 */
#include "dialogs/battle/CFBattleGageSkillNotifyDlg.h"

#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFBattleGageSkillNotifyDlg::Layout() const
{
    using D = CFBattleGageSkillNotifyDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14372, u"imagestatic_box"),
        Unnamed<CDUIStatic>(14371, u"statictext_title", kLineCentre),
        Unnamed<CDUIColorStatic>(14372, u"colorstatic_notice", DT_VCENTER),
        Bind<&D::explanation>(14373, u"colorstatic_explain"),
        Unnamed<CDUIButton>(14375, u"button_Close", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGageSkillNotify/DLG_BattleGageSkillNotifyDlg.ddf",
        .dialog = u"dialog_BattleGageSkillNotify",
        .controls = controls };
    // The layout is returned by reference, which holds because it and its controls are static.
    return layout;
}
REGISTER_DIALOG(CFBattleGageSkillNotifyDlg, CFBattleGageSkillNotifyDlg::kId);

void CFBattleGageSkillNotifyDlg::OnCreate()
{
    const Size screen = ui::ScreenSize();
    SetPosition(screen.width / 2 - GetWidth() / 2, screen.height / 2 - GetHeight() / 2);
}

void CFBattleGageSkillNotifyDlg::SetExplain(int32_t kind)
{
    // Only kind 1 gets the first text; any other value, 0 included, falls to the second.
    explanation->SetText(InterfaceText(kind == 1 ? 5742 : 5743).Get());
}
