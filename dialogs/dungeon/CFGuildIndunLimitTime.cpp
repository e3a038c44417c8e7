/*
 * Lists how long dungeons stay closed, for the guild or for the nation, depending on which of its
 * two ids the window has. Show asks the server, SetLimits keeps the records of the answer that
 * belong here, and Action rebuilds the rows from them every 300 ms so that the times run down. A
 * selected row leads back to its dungeon through the number stored in its first column. From there
 * Select opens the contributions and AskReset offers a reset for an item.
 */
#include "dialogs/dungeon/CFGuildIndunLimitTime.h"

#include "base/NDate.h"
#include "dialogs/community/CFNationDungeonContributionDlg.h"
#include "dialogs/community/NationLists.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NGuildManager_Client.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ListRefill.h"

const DialogLayout& CFGuildIndunLimitTime::Layout() const
{
    using D = CFGuildIndunLimitTime;
    static constexpr ListColumn columns[] = { { 154, kLineLeft, InterfaceText(1571) },
        { 164, kLineLeft, InterfaceText(1688) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6228, u"imagestatic_img1", kNoMouse),
        Unnamed<CDUIImageStatic>(6229, u"imagestatic_img2", kNoMouse),
        Unnamed<CDUIImageStatic>(6230, u"imagestatic_img3", kNoMouse),
        Unnamed<CDUIImageStatic>(6231, u"imagestatic_img4", kNoMouse),
        Bind<&D::title>(6172, u"statictext_title"),
        Bind<&D::list>(6173, u"listbox_limittimeinfo", Columns(columns), Change<&D::Select>),
        Bind<&D::reset>(6174, u"button_IndunReset", kDisabled, Click<&D::AskReset>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GuildIndunLimitTime/DLG_GuildIndunLimitTime.ddf",
        .dialog = u"dialog_guildindunlimittime",
        .controls = controls,
        .actionMs = 300,
    };
    return layout;
}
REGISTER_DIALOG(CFGuildIndunLimitTime, CFGuildIndunLimitTime::kId, CFGuildIndunLimitTime::kNationId);

void CFGuildIndunLimitTime::OnCreate()
{
    constexpr Color text = 0xFF3DBCF2;
    title->SetText(InterfaceText(IsOfNation() ? 1683 : 1682).Get());
    list->SetTextColor(text);
    // Whether there is a button at all depends on the kind of dungeon; whether it can be pressed
    // depends on the selected row.
    reset->SetVisible(pclClient->GetIndunManager().HasResetButton(IsOfNation() ? IndunKind::Nation : IndunKind::Guild));
    SetPosition(100, 100);
}

void CFGuildIndunLimitTime::Show()
{
    // Rows from an earlier answer stay and keep counting until the new one comes.
    SetVisible(true);
    Send(IsOfNation() ? GAMEMSG_REQUEST_NATIONINDUN_LIMITTIME : GAMEMSG_REQUEST_GUILDINDUN_LIMITTIME, int32_t(0));
}

static const GuildIndunGroup* FindGroup(int32_t number)
{
    return pclClient->GetGuildIndunManager().GetIndunGroup(number);
}

void CFGuildIndunLimitTime::SetLimits(const GuildIndunLimitTimes& limits)
{
    times.clear();
    // A record is dropped if its group is unknown or belongs to the other of the two windows.
    for (const IndunTimeRecord& time : limits.groups)
        if (const GuildIndunGroup* const group = FindGroup(time.dungeon); group && group->isOfNation == IsOfNation())
            times.push_back(time);
    // The guild's own time has no place in the nation's window, which gets an empty record
    // instead.
    ownTime = IsOfNation() ? IndunTimeRecord() : limits.own;
    // Set before Action, which would otherwise return without filling the list.
    isLoaded = true;
    Action();
}

void CFGuildIndunLimitTime::Action()
{
    // Action runs on a timer from the start, so it has to wait for the first answer.
    if (!isLoaded)
        return;
    const ListRefill refill(*list);
    const auto add = [&](const char16_t* name, const IndunTimeRecord& record)
    {
        const std::u16string left = pclClient->GetIndunManager().GetTimeUntilOpen(record);
        // No text means there is nothing to wait for, so a dungeon leaves the list by itself once
        // its time is up.
        if (left.empty())
            return;
        CDUIListBoxItem row;
        // The dungeon's number travels with the name; GetSelectedGroup reads it from this column,
        // so the two must agree.
        row.SetColumnTextAndValue(0, name, record.dungeon);
        row.SetColumnTextAndValue(1, left, IsOfNation() ? kResetNation : kResetGuild);
        list->AddItem(row);
    };
    for (const IndunTimeRecord& time : times)
        add(pclClient->GetGuildIndunManager().GetIndunGroupName(time.dungeon), time);
    add(InterfaceText(511).Get(), ownTime);
}

// Gives the group and, through number, the dungeon. Without a selection number becomes 0, so it is
// set in either case; the group can be null, and callers test it.
const GuildIndunGroup* CFGuildIndunLimitTime::GetSelectedGroup(int32_t& number) const
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    number = row ? int32_t(row->columns[0].userValue) : 0;
    return FindGroup(number);
}

void CFGuildIndunLimitTime::Select()
{
    int32_t number;
    const GuildIndunGroup* const group = GetSelectedGroup(number);
    // Done before the early return, so that losing the selection also disables the button.
    reset->SetEnabled(group && group->reset.isAllowed);
    const cltPersonInfoChild* const self = FindOwnPerson();
    NGuildUnit* const guild = FindOwnGuild();
    // A guild is needed in the nation's window too, although only the guild's window uses its id.
    if (!group || !self || !guild)
        return;
    if (auto* const contributions = pclClient->GetOrOpenDialog<CFNationDungeonContributionDlg>())
    {
        // The same dungeon number is kept apart by its owner, the nation or the guild. The dungeon
        // and title are set before Show.
        contributions->SetDungeon(
            IsOfNation() ? DungeonOfOwner(OwnNation().id, number) : DungeonOfOwner(guild->GetId(), number));
        contributions->SetTitle(pclClient->GetGuildIndunManager().GetIndunGroupName(number));
        contributions->Show();
    }
}

void CFGuildIndunLimitTime::AskReset()
{
    int32_t number;
    const GuildIndunGroup* const group = GetSelectedGroup(number);
    // Without a group or a known item there is no price to name, and the question is not asked.
    const cltItemInfo* const item = group ? FindItemInfo({ group->reset.item }) : nullptr;
    if (!item)
        return;
    // The request is made up now and handed over with the question, so it keeps this dungeon's
    // number even if the selection changes meanwhile.
    AskToSend(InterfaceText(23),
        InterfaceText(4665).With(u"dungeon", pclClient->GetGuildIndunManager().GetIndunGroupName(number), u"item",
            item->GetName(), u"$num", int32_t(group->reset.itemCount)),
        IndunResetRequest{ IsOfNation() ? kResetNation : kResetGuild, number });
}
