/*
 * Shows two damage rankings for a world boss, one at a time, and a line for the player himself.
 * SetRanking stores a ranking and redraws; Turn swaps which one is seen, and Refresh rebuilds the
 * lines from the stored copy through Fill. StartClosing only sets a flag and a time, and the
 * periodic Action closes the dialog when the wait is over.
 */
#include "dialogs/dungeon/CFWorldBossDamageMeter.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFWorldBossDamageMeter::Layout() const
{
    using D = CFWorldBossDamageMeter;
    static constexpr const char16_t* kTitles[] = { u"", u"2" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::titles>(10, u"colorstatic_title%s", Each{ kTitles }),
        Bind<&D::gauges>(20, u"imagestatic_gauge%d", From(1)),
        Bind<&D::places>(30, u"colorstatic_Rank%d", From(1)),
        Bind<&D::names>(40, u"colorstatic_charname%d", From(1)),
        Bind<&D::damages>(50, u"colorstatic_gaugevalue%d", From(1)),
        Bind<&D::ownGauge>(60, u"imagestatic_mygauge"),
        Bind<&D::ownPlace>(61, u"colorstatic_myRank"),
        Bind<&D::ownName>(62, u"colorstatic_mychar"),
        Bind<&D::ownDamage>(63, u"colorstatic_mygaugevalue"),
        Unnamed<CDUIButton>(70, u"button_left", Click<&D::Turn>),
        Unnamed<CDUIButton>(71, u"button_right", Click<&D::Turn>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/WorldBossDamageMeter/DLG_WorldBossDamageMeter.ddf",
        .dialog = u"dialog_WorldBossDamageMeter",
        .controls = controls,
        .actionMs = 100,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFWorldBossDamageMeter, CFWorldBossDamageMeter::kId);

void CFWorldBossDamageMeter::OnCreate()
{
    // Must be read before Refresh, since Fill resizes the gauges; the first gauge's width stands
    // for all of them, the own one too.
    fullWidth = gauges[0]->GetWidth();
    Refresh();
}

// A ranking number out of range is dropped, as it indexes the array.
void CFWorldBossDamageMeter::SetRanking(const WorldBossRanking& ranking)
{
    if (ranking.ranking < 0 || ranking.ranking >= WorldBossRanking::kRankings)
        return;
    rankings[ranking.ranking] = ranking;
    Refresh();
}

// No damage shows a dash for the place. The gauge is the share of top: 250 of 1000 with a full
// width of 200 gives 50.
void CFWorldBossDamageMeter::Fill(
    const Line& line, int32_t place, const std::u16string& name, int64_t damage, int64_t top) const
{
    line.place->SetText(damage ? Format(u"%d", place) : u"-");
    line.name->SetText(name);
    line.damage->SetText(GroupedNumber(damage));
    // The test keeps an empty ranking from dividing by zero, and the clamp keeps own damage above
    // top from overrunning the gauge.
    const double share = top > 0 ? std::clamp(double(damage) / double(top), 0.0, 1.0) : 0;
    line.gauge->SetWidth(int32_t(share * fullWidth));
}

void CFWorldBossDamageMeter::Refresh()
{
    constexpr TextId kNobodyKnown = InterfaceText(6948);
    const WorldBossRanking& ranking = rankings[shown];
    const int64_t top = ranking.damages[0];
    for (int32_t i = 0; i < kPlaces; i++)
    {
        const int64_t damage = ranking.damages[i];
        std::u16string name(ranking.names[i]);
        // Damage without a name still gets a substitute text; without damage the name stays blank.
        if (name.empty() && damage)
            name = kNobodyKnown.Get();
        Fill({ places[i], names[i], damages[i], gauges[i] }, i + 1, name, damage, top);
    }
    Fill({ ownPlace, ownName, ownDamage, ownGauge }, ranking.ownPlace,
        FindOwnPerson() ? FindOwnPerson()->GetName() : u"", ranking.ownDamage, top);
    for (int32_t i = 0; i < WorldBossRanking::kRankings; i++)
        titles[i]->SetVisible(i == shown);
}

void CFWorldBossDamageMeter::Turn()
{
    // Swaps 0 and 1, so it holds for exactly two rankings.
    shown = 1 - shown;
    Refresh();
}

void CFWorldBossDamageMeter::ToggleVisible()
{
    isWanted = !isWanted;
    isWanted ? Show() : Hide();
}

void CFWorldBossDamageMeter::StartClosing()
{
    closing = true;
    closingSince = ui::Clock();
}

void CFWorldBossDamageMeter::Action()
{
    constexpr uint32_t kToRead = 10'000;
    // StopClosing clears the flag before the wait is over, and the dialog stays.
    if (closing && ui::Clock() - closingSince >= kToRead)
        CloseDialog();
}
