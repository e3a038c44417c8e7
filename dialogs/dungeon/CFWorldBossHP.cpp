/*
 * Shows a world boss's life as a stack of bars and closes itself when the boss is dead or the
 * player has left the dungeon. SetHp redraws the bars and starts or cancels the closing; Action,
 * run periodically, notices the player's absence and ends the wait. The damage meter is tied to
 * it: a living boss stops the meter's closing, and Close starts it.
 */
#include "dialogs/dungeon/CFWorldBossHP.h"

#include "dialogs/dungeon/CFWorldBossDamageMeter.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "net/records/WorldBoss.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFWorldBossHP::Layout() const
{
    using D = CFWorldBossHP;
    static constexpr ControlBinding controls[] = {
        Bind<&D::barCount>(10, u"statictext_hpbarcnt", kHidden),
        Bind<&D::usualBars>(20, u"imagestatic_bar%d", From(1), kNoMouse | kHidden),
        Bind<&D::barsLeft>(11, u"colorstatic_hpbarcnttext", kNoMouse),
        Bind<&D::picture>(12, u"imagestatic_tooltip", When<EVENT_DUI_IMAGESTATIC_RBUTTONDOWN, &D::ToggleMeter>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/WorldBossHP/DLG_WorldBossHP.ddf",
        .dialog = u"dialog_worldbosshp",
        .controls = controls,
        .actionMs = 50,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(CFWorldBossHP, CFWorldBossHP::kId);

bool CFWorldBossHP::IsPlayerThere() { return pclClient->GetGuildIndunManager().IsCharInAvalonDungeon(kOwnSlot); }

void CFWorldBossHP::OnCreate()
{
    bars.assign(std::begin(usualBars), std::end(usualBars));
    // Ten bars are bound by name; the search goes on with imagestatic_bar11 and ends at the first
    // number missing, so the names must run without a gap.
    while (auto* const more = dynamic_cast<CDUIImageStatic*>(
               FindControlByName(Format(u"imagestatic_bar%d", int32_t(bars.size()) + 1).c_str())))
    {
        more->SetVisible(false);
        bars.push_back(more);
    }
    // Full widths are taken now, since SetHp shrinks the bars and computes from these.
    for (const CDUIImageStatic* const bar : bars)
        widths.push_back(bar->GetWidth());
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, GetY());
}

// With maxLife 1000, life 600 and room for 4 bars, a bar holds 250: two are full, the third gets
// 100 and so 40% of its width, the fourth is hidden, and the text reads X 3.
void CFWorldBossHP::SetHp(const WorldBossStatus& status)
{
    boss = status.boss;
    life = status.life;
    const int64_t perBar = status.bars > 0 ? status.maxLife / status.bars : 0;
    const int32_t max = std::min({ status.bars, barCount->GetX(), int32_t(bars.size()) });
    int32_t left = 0;
    for (int32_t i = 0; i < int32_t(bars.size()); i++)
    {
        const size_t at = size_t(i);
        const int64_t inBar = i < max ? std::clamp<int64_t>(status.life - i * perBar, 0, perBar) : 0;
        bars[at]->SetVisible(inBar > 0);
        // A part above zero means that perBar is above zero too, so the division below never meets
        // zero.
        if (inBar == 0 || widths[at] == 0)
            continue;
        bars[at]->SetWidth(int32_t(double(widths[at]) * double(inBar) / double(perBar)));
        left = i + 1;
    }
    barsLeft->SetText(u"X " + GroupedNumber(left));
    picture->SetToolTipText(InterfaceText(6914).WithValues(KindName(status.boss), GroupedNumber(status.life)));
    if (status.life == 0)
        StartClosing();
    else
    {
        closing = false; // the next one
        if (auto* const meter = pclClient->GetDialog<CFWorldBossDamageMeter>())
            meter->StopClosing();
    }
}

void CFWorldBossHP::ToggleMeter()
{
    if (auto* const meter = pclClient->GetDialog<CFWorldBossDamageMeter>())
        meter->ToggleVisible();
}

void CFWorldBossHP::StartClosing()
{
    // Repeated calls keep the first time, else each report of zero life would put off the end.
    if (!closing)
        closingSince = ui::Clock();
    closing = true;
}

void CFWorldBossHP::Action()
{
    constexpr uint32_t kMoment = 3000;
    // Once begun, the wait runs on even if the player comes back; only SetHp with life left
    // cancels it.
    if (!closing && !IsPlayerThere())
        StartClosing();
    else if (closing && ui::Clock() - closingSince >= kMoment)
        Close();
}

void CFWorldBossHP::Close()
{
    if (auto* const meter = pclClient->GetDialog<CFWorldBossDamageMeter>())
        meter->StartClosing();
    CloseDialog();
}
