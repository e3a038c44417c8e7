/*
 * Shows a guild's craft orders in a fixed set of slots and lets a member start or cancel the
 * selected one. FillReservations copies the orders into reservations, ShowReservation describes
 * one and decides which buttons work, and Start and Cancel send its id. selected indexes
 * reservations, with -1 for none, so each refill has to find the chosen order again.
 */
#include "dialogs/town/GuildCraftSlots.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/community/GuildCraftMessages.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>

static std::u16string SlotText(int32_t text, int32_t slot)
{
    // The guild level named for each slot, by index: slot 2 gives 90. The slot must lie between 0
    // and 4.
    constexpr int32_t levels[] = { 1, 60, 90, 105, 110 };
    return InterfaceText(text).With(u"$8guildlevel", int64_t(levels[slot]));
}

// At least 1, because ShowReservation divides by it.
int32_t GuildCraftSlots::CraftUnitOf(const cltItemInfo& info) { return std::max(info.GetCraftUnit(), 1); }

void GuildCraftSlots::OpenSlots()
{
    constexpr int32_t tipText = 4790;
    for (int32_t i = 0; i < kSlots; i++)
        covers[size_t(i)]->SetTipText(SlotText(tipText, i).c_str());
    FillReservations();
}

void GuildCraftSlots::UpdateSlots()
{
    const NGuildUnit* const guild = FindOwnGuild();
    for (int32_t i = 0; i < kSlots; i++)
    {
        // Slots open from the first on: with a count of 3, slots 0 to 2 are open and the rest
        // covered. Without a guild all are covered.
        const bool isOpen = guild && i < guild->GetCraftSlotCount();
        slots[size_t(i)]->SetEnabled(isOpen);
        covers[size_t(i)]->SetVisible(!isOpen);
    }
}

void GuildCraftSlots::ExplainLock(int32_t slot)
{
    constexpr int32_t clickText = 4788;
    reservedText->SetText(SlotText(clickText, slot));
    reservedPoints->SetText(u"");
}

void GuildCraftSlots::FillReservations()
{
    NGuildUnit* const guild = FindOwnGuild();
    UpdateSlots();
    // Remembers the order by id, as its index may change. If orders 7, 8 and 9 are shown with 8
    // selected and 7 goes, 8 is found again in slot 0.
    const int32_t chosen = selected >= 0 ? reservations[size_t(selected)].id : 0; // the others move up
    reservations.fill({});
    for (CDUIListView* const slot : slots)
        slot->RemoveAllItems();
    size_t next = 0;
    for (const GuildReservation& each : guild ? guild->GetReservations() : std::vector<GuildReservation>())
        if (each.unique > 0 && each.count != 0 && next < reservations.size())
        {
            cltItem item;
            item.SetNew(each.unique);
            ClampToTenThousand(item, each.count);
            SetItemInfoToListView(slots[next], &item);
            reservations[next++] = each;
        }
    if (selected < 0)
        return;
    const auto same = std::ranges::find(reservations, chosen, &GuildReservation::id);
    // Unused entries are in the array too, so a match counts only if it holds an item.
    const bool isThere = same != reservations.end() && same->unique > 0;
    isThere ? ShowReservation(int32_t(same - reservations.begin())) : ForgetReservation();
}

void GuildCraftSlots::ForgetReservation()
{
    selected = -1;
    reservedText->SetText(u"");
    reservedPoints->SetText(u"");
    start->SetEnabled(false);
    cancel->SetEnabled(false);
}

void GuildCraftSlots::ShowReservation(int32_t slot)
{
    constexpr int32_t orderLine = 4228, pointLine = 4232;
    const GuildReservation& order = reservations[size_t(slot)];
    const cltItemInfo* const info = order.unique > 0 ? FindItemInfo({ order.unique }) : nullptr;
    NGuildUnit* const guild = FindOwnGuild();
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Both buttons go off before the early return, so an order that can't be described can't be
    // started or cancelled.
    selected = info ? slot : -1;
    start->SetEnabled(false);
    cancel->SetEnabled(false);
    if (!guild || !info || !self)
    {
        reservedText->SetText(u"");
        reservedPoints->SetText(u"");
        return;
    }
    // The count is in items, the price per making: 20 items at 5 a making and a price of 300 come
    // to 4 * 300 = 1200.
    const int64_t work = info->GetPrice() * (order.count / CraftUnitOf(*info));
    const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(info->GetCraftSkill()));
    reservedText->SetText(InterfaceText(orderLine).With(u"itemname", info->GetName(), u"$8needwork", work, u"skillname",
        skill ? skill : u"", u"$level", int32_t(info->GetCraftSkillLevel()), u"charname", order.name));
    reservedPoints->SetText(
        InterfaceText(pointLine).With(u"$num", order.count, u"$guildpoint", int32_t(GuildPointOfWork(work))));
    const SkillLevel* const own = self->GetMakeSkill(info->GetCraftSkill());
    const GuildMember* const member = pclClient->GetGuildManager().GetMyMemberInfo();
    // Needs the skill at the item's level or above, and no other craft running in the guild.
    start->SetEnabled(own && own->level >= info->GetCraftSkillLevel() && !guild->IsCraftRunning());
    // From kGuildOfficer up a member may cancel any order, below that only his own.
    cancel->SetEnabled(member && (member->rank >= kGuildOfficer || order.member == member->who));
}

void GuildCraftSlots::Start()
{
    if (selected >= 0)
        Send(GAMEMSG_REQUEST_CS_GUILDCRAFT_START, reservations[size_t(selected)].id);
}

void GuildCraftSlots::Cancel()
{
    if (selected >= 0)
        Send(GAMEMSG_REQUEST_CS_GUILDCRAFT_RESERVE_CANCEL, reservations[size_t(selected)].id);
}
