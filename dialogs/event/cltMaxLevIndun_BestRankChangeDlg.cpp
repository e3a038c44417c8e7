/*
 * Shows a notice that names the champion, his server and his points, and takes it away again after
 * seven seconds. ShowBestRank fills the texts, starts the timer and shows the window, and the
 * timer's Action closes it. The OK and exit buttons close it sooner.
 */
#include "dialogs/event/cltMaxLevIndun_BestRankChangeDlg.h"

#include "dialogs/pvp/RankBoard.h"
#include "game/event/TrainingMessages.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

const DialogLayout& cltMaxLevIndun_BestRankChangeDlg::Layout() const
{
    using D = cltMaxLevIndun_BestRankChangeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14443, u"imagestatic_back", kNoMouse),
        Unnamed<CDUIButton>(14444, u"button_ok", Click<&D::CloseDialog>),
        CloseButton(u"button_exit", Click<&D::CloseDialog>),
        Unnamed<CDUIStatic>(14445, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(14446, u"statictext_main1", kLineCentre),
        Bind<&D::who>(14447, u"colorstatic_main2"),
        Bind<&D::points>(14448, u"statictext_main3", kLineCentre),
    };
    // With kOnDemand the beat waits for ShowBestRank to start it with a time of its own.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FMaxlev_Indun/DLG_Maxlev_Indun_BestRankChange.ddf",
        .dialog = u"dialog_MaxLevIndunBestRank",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = kOnDemand,
        .hidden = true,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(cltMaxLevIndun_BestRankChangeDlg, cltMaxLevIndun_BestRankChangeDlg::kId);

void cltMaxLevIndun_BestRankChangeDlg::OnCreate()
{
    const Size screen = ui::ScreenSize();
    // Places the window by shares of the screen: at 1000 by 700 its corner lies at 600, 70.
    SetPosition(screen.width * 6 / 10, screen.height / 10);
}

void cltMaxLevIndun_BestRankChangeDlg::ShowBestRank(const TrainingChampion& champion)
{
    constexpr int32_t shownMs = 7'000;
    who->SetText(InterfaceText(5817).With(u"Name", champion.name, u"server", NameOfServer(champion.server)));
    points->SetText(InterfaceText(5818).With(u"$DragonPoint", champion.points));
    // Action does nothing but close the window, so its first call ends the notice.
    SetAction(true, shownMs);
    Show();
}
