/*
 * Greets the player at a new level with a line from a table and a button to its help topic. Arm
 * starts a timer, and Action tries again at each tick until the own character is found, is out of
 * battle and window 876 is closed; then it stops the timer, loads the text and shows the dialog if
 * there is a topic. An event that comes while both windows are open hides this one and arms it
 * again.
 */
#include "dialogs/mercenary/CFHappyLevelupDlg.h"

#include "base/ReadTable.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFHappyLevelupDlg::Layout() const
{
    using D = CFHappyLevelupDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11087, u"statictext_NONAME1"),
        Unnamed<CDUIColorStatic>(11088, u"colorstatic_note00", kLineCentre),
        Bind<&D::greeting>(11088, u"colorstatic_note01"),
        Bind<&D::tip>(11089, u"colorstatic_note02", InterfaceText(4101)),
        Unnamed<CDUIButton>(11090, u"button_help", Click<&D::OpenHelp>),
        CloseButton(u"button_close", InterfaceText(874), Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FHappyLevelupDlg/DLG_happylevelup.ddf",
        .dialog = u"dialog_happylevelup",
        .controls = controls,
        .place = SC_RIGHT_BOTTOM,
        .actionMs = kOnDemand,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFHappyLevelupDlg, CFHappyLevelupDlg::kId);

static constexpr WindowId kGoesFirst{ 876 };

void CFHappyLevelupDlg::Arm()
{
    constexpr int32_t interval = 500;
    SetAction(true, interval);
}

bool CFHappyLevelupDlg::OnEvent(int32_t, int32_t, CDUIControl*)
{
    CDialogInterface* const other = IsVisible() ? pclClient->GetDialog(kGoesFirst) : nullptr;
    if (!other)
        return false;
    Hide(); // until that one is closed
    pclClient->GetDUIManager().ActivateDialog(other, true);
    Arm();
    return true;
}

void CFHappyLevelupDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || self->IsInBattle() || pclClient->GetDialog(kGoesFirst))
        return;
    // Stopped before the text is read, so one Arm gives at most one showing.
    SetAction(false);
    LoadText();
    if (helpTopic)
        Show();
}

void CFHappyLevelupDlg::LoadText()
{
    constexpr int32_t gameTips = 10;
    const cltCharClient* const self = FindOwnChar();
    int32_t level, text, topic, shown;
    const auto row = [&]
    {
        // Rows of other levels, or above the highest level, answer true; his own answers false,
        // even when it is not to be shown.
        if (level != self->GetLevel() || level > pclClient->GetMaxLevel())
            return true;
        if (shown)
        {
            helpTopic = topic;
            greeting->SetText(InterfaceText(4099).With(u"charname", self->GetName()));
            tip->SetText(TextId{ .table = gameTips, .id = text }.Get());
        }
        return false;
    };
    // Cleared first, or a level without a shown row would keep the last topic and Action would
    // show the old text.
    helpTopic = 0;
    ReadTable(u"LANG/ALL/Happyup.ndt", nullptr, row, level, text, topic, shown);
}

void CFHappyLevelupDlg::OpenHelp() { ShowGameHelper(helpTopic); }
