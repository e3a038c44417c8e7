/*
 * Shows and edits the stats of the monsters chosen in the tool. The boxes hold the stats of
 * shownStats in the set that GetStatSet reads from the radio buttons, with Scale applied to the
 * ticked ones. ApplyStats changes the table in memory after a question, and SaveStats hands it to
 * stats.Save() after another; both end in ShowStats.
 */
#include "tools/cltDevCharItemInfo.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIRadioButton.h"

MonsterStatTable::Set cltDevCharItemInfo::GetStatSet() const
{
    return statSets[0]->IsChecked() ? MonsterStatTable::kNormal : MonsterStatTable::kContest;
}

int32_t cltDevCharItemInfo::Scale(int32_t value, int32_t stat) const
{
    constexpr int32_t whole = 100;
    // The product is made in 64 bits because it can leave 32: 2,000,000,000 at 50 percent passes
    // through 100,000,000,000 before it is 1,000,000,000. Division cuts the fraction, so 7 at 50
    // percent gives 3.
    return int32_t(int64_t(value) * (statTicks[stat]->IsChecked() ? NumberIn(*percent) : whole) / whole);
}

void cltDevCharItemInfo::ShowStats()
{
    if (!stats.Has(shownStats))
        return;
    for (int32_t i = 0; i < MonsterStatTable::kStats; i++)
        PutNumber(*statBoxes[i], Scale(stats.Get(shownStats, i, GetStatSet()), i));
    // Attributes belong to one monster, so with several chosen the box is emptied and locked.
    const bool single = GetChosenMonsters().size() == 1;
    attributes->SetEnabled(single);
    attributes->SetText(single ? stats.GetAttributes(shownStats) : std::u16string());
}

void cltDevCharItemInfo::TickAll()
{
    for (CDUICheckBox* const tick : statTicks)
        tick->SetChecked(true);
    ShowStats();
}

void cltDevCharItemInfo::TickNone()
{
    for (CDUICheckBox* const tick : statTicks)
        tick->SetChecked(false);
    ShowStats();
}

// One monster gets what the boxes say; several get the percentage of what each has.
void cltDevCharItemInfo::ApplyStats()
{
    Ask(Words(u"Warning"), u"Do you want to apply?",
        [this]
        {
            constexpr size_t longest = 11; // the largest numbers have that many characters
            // With several monsters the percentage works on the stored value, so applying twice
            // compounds: 200 at 50 percent becomes 100, then 50.
            const std::vector<int32_t> chosen = GetChosenMonsters();
            for (const int32_t kind : chosen)
                for (int32_t i = 0; i < MonsterStatTable::kStats; i++)
                    stats.Put(kind, i, GetStatSet(),
                        chosen.size() == 1 ? NumberIn(*statBoxes[i], longest)
                                           : Scale(stats.Get(kind, i, GetStatSet()), i));
            if (chosen.size() == 1)
                stats.SetAttributes(chosen[0], attributes->GetText());
            ShowStats();
        });
}

void cltDevCharItemInfo::SaveStats()
{
    Ask(Words(u"Warning"), u"Do you want to save?",
        [this]
        {
            stats.Save();
            ShowStats(); // somebody else may have changed them, too
        });
}
