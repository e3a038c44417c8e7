/*
 * Announces in the upper right corner, with a sound, that somebody has reached a level, and closes
 * by itself. Show fills the text, stores the name and starts the count; Action counts on while the
 * notice is visible. The button asks for a secret chat with the stored name.
 */
#include "dialogs/mercenary/CFCongratulationMaxLevelDlg.h"

#include "game/cltClient.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFCongratulationMaxLevelDlg::Layout() const
{
    using D = CFCongratulationMaxLevelDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6445, u"statictext_title1", kLineCentre),
        Bind<&D::text>(6446, u"colorstatic_text1", DT_VCENTER),
        Bind<&D::talk>(6447, u"button_ToMsg", Click<&D::Talk>),
        CloseButton(u"button_Close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/CongratulationMaxlevel/DLG_CongratulationMaxLevel.ddf",
        .dialog = u"dialog_CongratulationMaxLevel",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFCongratulationMaxLevelDlg, CFCongratulationMaxLevelDlg::kId);

void CFCongratulationMaxLevelDlg::OnCreate()
{
    SetPosition(ui::ScreenSize().width - GetWidth(), 0);
    talk->SetVisible(!pclClient->HasServerAttribute(kServerSeveralServers)); // he may play on another
}

void CFCongratulationMaxLevelDlg::Show(CharId, const char16_t* name, int32_t level)
{
    constexpr int32_t kText = 3003, kFanfare = 63;
    player = name;
    text->SetText(InterfaceText(kText).With(u"charname", name, u"$level", level));
    pclClient->QueueEffectSound(kFanfare);
    // A second announcement while the first is still up gets its full time again.
    seconds = 0;
    SetVisible(true);
}

void CFCongratulationMaxLevelDlg::Action()
{
    constexpr int32_t kLong = 15;
    // The count is raised before the test, so the sixteenth call closes the notice, about 16
    // seconds after Show at 1000 ms a call.
    if (IsVisible() && ++seconds > kLong)
        CloseDialog();
}

void CFCongratulationMaxLevelDlg::Talk()
{
    if (!player.empty())
        pclClient->RequestSecretChatByName(player.c_str());
}
