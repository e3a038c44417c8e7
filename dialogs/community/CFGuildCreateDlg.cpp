/*
 * Shows a title and an explanation. On creation SetFee fills in the text about founding a guild,
 * with the fee from the create value; a later SetTexts replaces both.
 */
#include "dialogs/community/CFGuildCreateDlg.h"

#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"

const DialogLayout& CFGuildCreateDlg::Layout() const
{
    using D = CFGuildCreateDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(6497, u"statictext_title", kLineCentre),
        Bind<&D::explanation>(6498, u"colorstatic_explain"),
        CloseButton(u"button_exit", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GuildCreate/FGuildCreateDlg.ddf",
        .dialog = u"dialog_guildcreatedlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGuildCreateDlg, CFGuildCreateDlg::kId);

void CFGuildCreateDlg::SetTexts(const char16_t* newTitle, const char16_t* newExplanation)
{
    title->SetText(newTitle);
    explanation->SetText(newExplanation);
}

void CFGuildCreateDlg::SetFee(int64_t fee)
{
    // The explanation is a temporary string that lives until SetTexts returns, so its pointer must
    // not be kept beyond that call.
    SetTexts(GlobalText(243).Get(), GlobalText(186).With(u"$8guildfee", fee).c_str());
}
