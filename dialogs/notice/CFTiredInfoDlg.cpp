// How long the player has played today, and that he should rest.
#include "core/WindowIds.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "ui/CDUIColorStatic.h"

namespace
{
    // Refresh builds the whole text from the character's fatigue, and Show calls it before the
    // window becomes visible, so the times are those of the moment of opening.
    class CFTiredInfoDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Refresh() override;

    private:
        void OnCreate() override { PlaceBesideMenuButton(*this, kTiredButton); }

        CDUIColorStatic* text;
    };
}

const DialogLayout& CFTiredInfoDlg::Layout() const
{
    using D = CFTiredInfoDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::text>(11326, u"statictext_TiredInfoText") };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/TiredInfo/DLG_TiredInfo.ddf",
        .dialog = u"dialog_TiredInfo",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFTiredInfoDlg, kTiredInfoWindow);

void CFTiredInfoDlg::Show()
{
    Refresh();
    SetVisible(true);
}

void CFTiredInfoDlg::Refresh()
{
    // Three parallel lists: the first entry belongs to state 2, the second to state 3.
    constexpr int32_t news[] = { 693, 694 }, states[] = { 792, 793 }, advices[] = { 697, 698 };
    cltCharClient* const self = FindOwnChar();
    // Without an own character a default FatigueState stands in, and the text is still written.
    const cltCharCommon::FatigueState fatigue = self ? self->GetFatigue() : cltCharCommon::FatigueState();
    // Minutes are what is left beside the full hours: 7500 seconds give 2 hours and 125 % 60 = 5
    // minutes.
    const uint32_t hours = fatigue.playSeconds / 3600, minutes = fatigue.playSeconds / 60 % 60;
    // What is said in every state but 2 and 3, which replace both strings below.
    std::u16string advice = GetText_MessageBox(696), state = MessageBoxText(691).WithValues(hours);
    if (fatigue.state == 2 || fatigue.state == 3)
    {
        // Maps state 2 to 0 and state 3 to 1. The heading and the line after it also go to the
        // chat, one by one, each time Refresh runs in these states.
        const int32_t i = fatigue.state - 2;
        const char16_t *const heading = GetText_MessageBox(news[i]), *const how = GetText_MessageBox(states[i]);
        advice = GetText_MessageBox(advices[i]);
        state = Format(u"%s%s", heading, how);
        for (const char16_t* const line : { heading, how })
            pclClient->AddChatMessage(texts::Notice.Get(), line, 0);
    }
    text->SetText(MessageBoxText(695).WithValues(hours, minutes, advice, state));
}
