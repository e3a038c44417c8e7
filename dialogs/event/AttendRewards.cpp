/*
 * Turns reward records into items, shows them in a list view and words the boxes about attendance.
 * ItemOf is the common step, and its empty item stands for no reward in both ShowReward and
 * TellAttendance.
 */
#include "dialogs/event/AttendRewards.h"

#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/event/cltAttendEventInfo.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/MsgBoxInfo.h"

cltItem ItemOf(const AttendItem& reward)
{
    cltItem item;
    if (!FindItemInfo({ reward.unique, reward.variant }))
        return item;
    // SetNew comes first, and count, variant and grade are then put on the new item. Grade 0 keeps
    // what SetNew left there.
    item.SetNew(reward.unique);
    ClampToTenThousand(item, reward.count);
    item.variant = reward.variant;
    if (reward.grade)
        item.grade = reward.grade;
    return item;
}

bool ShowReward(CDUIListView& view, const AttendItem& reward)
{
    const cltItem item = ItemOf(reward);
    // Emptied first, so no earlier reward stays behind.
    view.RemoveAllItems();
    view.SetVisible(!item.IsEmpty());
    return !item.IsEmpty() && SetItemInfoToListView(&view, &item) == 1;
}

void ShowAttendBox(const std::u16string& text) { ShowBox(kAttendTitle, text); }

void TellAttendance(int32_t days, bool rewarded)
{
    constexpr int32_t attended = 2800, got = 4775, itemReward = 1;
    std::u16string text = InterfaceText(attended).WithValues(days);
    // Without a reward the lookup is skipped and the text keeps its first line alone.
    const AttendReward* const reward = rewarded ? pclClient->GetAttendEvent().FindReward(days) : nullptr;
    if (const std::u16string name =
            reward && reward->kind == itemReward ? FullName(ItemOf(reward->item)) : std::u16string();
        !name.empty())
        text += u"\n" + InterfaceText(got).WithValues(name, reward->item.count);
    ShowAttendBox(text);
}
