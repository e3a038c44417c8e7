/*
 * Tells the player what he has just learnt about a monster. ShowMonsterInfo does the whole job in
 * one call: it looks the name up, lights the stage pictures, builds the text, reads the book's
 * completion for caption and bar, and shows the window before it puts the figure in. An unknown
 * kind closes the window instead. The background is chosen apart from that, by
 * SetBackgroundByStage.
 */
#include "dialogs/notice/CFNotifyMonsterDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/DialogPlaces.h"

static constexpr int32_t kComplete = 3;

const DialogLayout& CFNotifyMonsterDlg::Layout() const
{
    using D = CFNotifyMonsterDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3697, u"statictext_title", DT_LEFT),
        Bind<&D::figure>(3698, u"statictext_anibg"),
        Bind<&D::completion>(3699, u"statictext_getinfo", kLineLeft),
        Bind<&D::stages>(3700, u"statictext_getimage%d", From(1), kHidden),
        Bind<&D::message>(3704, u"editbox_msg"),
        Bind<&D::bar>(3705, u"statictext_parameterbar"),
        Unnamed<CDUIButton>(3706, u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NotifyMonster/DLG_NotifyMonster.ddf",
        .dialog = u"dialog_NotifyMonster",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFNotifyMonsterDlg, CFNotifyMonsterDlg::kId);

void CFNotifyMonsterDlg::OnCreate()
{
    PlaceAsTalk(*this);
    message->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
}

void CFNotifyMonsterDlg::SetBackgroundByStage(int32_t stage)
{
    constexpr int32_t width = 238, height = 409;
    // Both backgrounds lie side by side in one texture: stages 0 to 2 take x from 0 to 238, stage
    // 3 takes 238 to 476.
    const int32_t left = stage < kComplete ? 0 : width;
    SetBackgroundTextureRect(left, 0, left + width, height);
}

void CFNotifyMonsterDlg::ShowMonsterInfo(int32_t kind, int32_t stage, bool highlight)
{
    // Indexed by stage, so it needs one text number for each stage from 0 to 3.
    constexpr int32_t known[] = { 82, 83, 84, 981 };
    constexpr float fullBar = 218;
    const std::u16string_view name = FindKindName(kind);
    if (name.empty())
        return CloseDialog();
    // Stages count from 0 and there are three pictures: stage 0 lights one, stage 1 two, stages 2
    // and 3 all of them.
    for (int32_t i = 0; i < int32_t(std::size(stages)); i++)
        stages[i]->SetVisible(i <= stage);
    const int32_t news = !highlight ? 541 : stage < kComplete ? 86 : 993;
    const std::u16string text = Format(u"%s\r\n\r\n%s", GetText_MessageBox(news), GetText_Interface(398));
    // Guards the index into known; a stage outside 0 to 3 leaves the info part empty.
    const bool inBook = stage >= 0 && stage < int32_t(std::size(known));
    char16_t filled[256];
    FormatNamedText(filled, text.c_str(), u"monster", name, u"info", inBook ? GetText_MessageBox(known[stage]) : u"",
        u"$infotype", stage + 1);
    constexpr Color white = 0xFFFFFFFF, gold = 0xFFFFCA05;
    if (highlight)
        message->SetTextColor(stage < kComplete ? white : gold);
    message->SetText(filled);

    cltPersonInfoChild* const person = FindOwnPerson();
    // Without an own person the book counts as 0 percent, and the bar has no width.
    const float percent = person ? person->GetMonsterBook().GetCompletion() : 0;
    completion->SetText(InterfaceText(784).WithValues(double(percent)));
    // 218 is the width at 100 percent, so 50 percent gives 109; the fraction is cut off.
    bar->SetWidth(int32_t(percent * fullBar / 100));
    Show();
    // A kind may have a name without being a monster; the figure is drawn for monsters alone.
    if (const cltKindInfo* const info = FindKindInfo(kind); info && info->HasAtbFlag(KindFlag::MONSTER))
        view.Show(*figure, kind, nullptr, kShowAll);
}
