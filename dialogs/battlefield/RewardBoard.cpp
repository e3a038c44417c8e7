/*
 * Takes the reward record of a battle and shows it: experience for each squad member with a total,
 * and the items won in pages of six. SetRewardInfo must come first, since ListExperience and
 * ShowItems read what it stored. The derived board supplies the list boxes and can change the
 * number of places that the pager counts. Closing the board also stops the win or lose banner.
 */
#include "dialogs/battlefield/RewardBoard.h"

#include "base/NamedText.h"
#include "core/SumWithin.h"
#include "dialogs/mercenary/BuffBonuses.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

void RewardBoard::SetRewardInfo(const BFReward& record)
{
    StopWords(); // of the battle before
    reward = record;
    items.clear();
    // Slots without an item or a count are dropped, so the rest close up and the pages have no
    // gaps.
    for (size_t i = 0; i < std::size(reward.items); i++)
        if (reward.items[i] > 0 && reward.counts[i] > 0)
            items.push_back({ reward.items[i], reward.counts[i] });
    pager.SetCount(CountPlaces(int32_t(items.size())), kItems);
    ShowItems();
}

int64_t RewardBoard::ListExperience(CDUIListBox& rows, CDUIListBox& last) const
{
    constexpr int32_t kTotal = 4442;
    const cltPersonInfoChild* const person = FindOwnPerson();
    rows.RemoveAllItems();
    last.RemoveAllItems();
    constexpr int32_t kPremium = 20, kPremiumRate = 200, kBonusText = 6139;
    // The buff replaces the service's rate instead of adding to it. It also makes the bonus column
    // show a 0 that would otherwise stay blank.
    const bool hasPremium = person && person->HasBuff(kPremium);
    const int32_t rate = hasPremium ? kPremiumRate : GetServiceExpRate();
    const auto add = [=](CDUIListBox& list, const std::u16string& name, int64_t gained, int64_t more, int64_t reward)
    {
        CDUIListBoxItem row;
        row.SetColumnText(0, name);
        row.SetColumnText(1, Format(u"%d", gained));
        row.SetColumnText(
            2, InterfaceText(kBonusText).WithValues(more > 0 || hasPremium ? Format(u"%d", more) : std::u16string()));
        row.SetColumnText(3, Format(u"%d", reward));
        list.AddItem(row);
    };
    int64_t experience = 0, bonus = 0, value = 0;
    // A place in the squad is also the index into the record. Unused places get no row, and
    // without a person only the total row is added, with zeros.
    for (int32_t place = 0; person && place < cltPersonInfo::kSquad; place++)
        if (person->GetSol(place)->IsUsed())
        {
            const int64_t more = BonusPartOf(reward.experience[place], rate);
            add(rows, person->GetSolName(place), reward.experience[place], more, reward.rewards[place]);
            bonus = SumWithin(bonus, more);
            experience = SumWithin(experience, reward.experience[place]);
            value = SumWithin(value, reward.rewards[place]);
        }
    add(last, InterfaceText(kTotal).Get(), experience, bonus, value);
    // The sum of the experience column alone; bonus and reward appear only in the total row.
    return experience;
}

void RewardBoard::StopWords() const
{
    // A board that is not meant to be visible leaves the banners alone, since another window may
    // be the one they belong to.
    for (const char16_t* const name : { u"TEXTANI_TBS_WIN", u"TEXTANI_TBS_LOSE" })
        if (const int32_t banner = IsMeantVisible() ? cltTextAniManager::GetAniIndex(name) : -1; banner >= 0)
            pclClient->GetTextAni().PlayAni(banner, false);
}

void RewardBoard::Hide()
{
    // Has to come before the base hides the window, because StopWords acts only while it is meant
    // to be visible.
    StopWords();
    CDialogInterface::Hide();
}

void RewardBoard::OnDestroy() { StopWords(); }

void RewardBoard::ShowItems()
{
    constexpr int32_t kText = 2899, kMany = 9985;
    for (int32_t i = 0; i < kItems; i++)
    {
        const size_t index = size_t(pager.First() + i);
        // With 7 items the second page starts at 6: its first place is filled, and the other five
        // have their icons emptied and names hidden.
        const bool used = index < items.size();
        itemIcons[i]->RemoveAllItems();
        itemNames[i]->SetVisible(used);
        if (!used)
            continue;
        const cltItemInfo* const item = FindItemInfo({ items[index].unique });
        SetItemKindInfoToListView(itemIcons[i], { items[index].unique }, 0, items[index].count);
        itemNames[i]->SetText(InterfaceText(kText).With(
            u"itemname", item ? item->GetName() : u"", u"num", GroupedNumber(items[index].count)));
        // Counts from 9985 on are written in red, smaller ones in white.
        itemNames[i]->SetTextColor(items[index].count >= kMany ? 0xFFFF0000 : 0xFFFFFFFF);
    }
}
