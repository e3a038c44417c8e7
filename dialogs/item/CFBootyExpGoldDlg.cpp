/*
 * Shows gained experience and gold for a few seconds near the top of the screen. ShowExpGold
 * splits off the bonus, lays out the line around a fixed centre and notes the time; Action hides
 * the window once that time is long enough ago.
 */
#include "dialogs/item/CFBootyExpGoldDlg.h"

#include "dialogs/mercenary/BuffBonuses.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

static std::u16string Grouped(int64_t number) { return Words(u"#number#").With(u"$8number", number); }

const DialogLayout& CFBootyExpGoldDlg::Layout() const
{
    using D = CFBootyExpGoldDlg;
    static constexpr const char16_t* captionNames[] = { u"exp", u"gold" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::captions>(10704, u"statictext_%s", Each{ captionNames }, DT_CENTER),
        Bind<&D::experienceText>(10706, u"colorstatic_exp_2"),
        Bind<&D::goldText>(10707, u"statictext_gold_2", DT_CENTER),
        Bind<&D::bonusMark>(10708, u"imagestatic_pcroom", kHidden),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FBootyDlg/DLG_booty_exp_gold.ddf",
        .dialog = u"dialog_booty_exp_gold",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFBootyExpGoldDlg, CFBootyExpGoldDlg::kId);

void CFBootyExpGoldDlg::OnCreate()
{
    constexpr int32_t kTop = 93, outlined = 2; // it stands before the world
    for (CDUIControl* const text :
        std::initializer_list<CDUIControl*>{ captions[0], captions[1], experienceText, goldText })
        text->SetTextEffect(outlined);
    // ShowExpGold centres the text by moving the whole control, so that the bonus mark can be set
    // right behind its end.
    experienceText->SetFormatOverride(DT_LEFT); // the control itself is centred
    experienceText->SetNoScrollBar(true);
    // Remembered here because ShowExpGold changes both the place and the width of the control,
    // from which it could not be found again.
    centre = experienceText->GetX() + experienceText->GetWidth() / 2;
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, kTop);
}

void CFBootyExpGoldDlg::ShowExpGold(int64_t gold, int64_t experience)
{
    constexpr int32_t kGap = 4;
    // If either amount is negative, nothing changes, and an earlier showing runs on.
    if (gold < 0 || experience < 0)
        return;
    // The bonus is already contained in the experience: 150 with a bonus part of 50 is shown as
    // 100 + 50. Without a bonus the whole amount stands alone.
    const int64_t bonus = BonusPartOf(experience, GetServiceExpRate());
    const std::u16string base = Grouped(experience - bonus);
    // It was as wide as the text before, where a longer one would wrap.
    experienceText->SetWidth(ui::ScreenSize().width);
    experienceText->SetText(bonus > 0 ? Format(u"%s <C06>+ %s</C>", base, Grouped(bonus)) : base);
    const int32_t width = experienceText->GetTextWidth();
    // With the centre at 400 and a text 100 wide, the control starts at 350 and the mark at 350 +
    // 100 + 4 = 454.
    experienceText->SetLocation(centre - width / 2, experienceText->GetY());
    experienceText->SetWidth(width);
    bonusMark->SetVisible(bonus > 0);
    bonusMark->SetLocation(experienceText->GetX() + width + kGap, bonusMark->GetY());
    goldText->SetText(Grouped(gold));
    SetVisible(true);
    // Each new showing starts the time again, even if the window is still visible.
    shownAt = ui::Clock();
}

void CFBootyExpGoldDlg::Action()
{
    constexpr uint32_t kShown = 3000;
    // The time is looked at only when Action runs, so the window can stay somewhat longer than
    // 3000.
    if (IsVisible() && ui::Clock() - shownAt > kShown)
        Hide();
}
