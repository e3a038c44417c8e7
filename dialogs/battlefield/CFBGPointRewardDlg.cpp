/*
 * Shows the rewards that battleground points buy, page by page, and exchanges points for a chosen
 * one. A page is requested by AskForPage and arrives in SetItemList, which keeps a copy; SelectRow
 * and Exchange then work on that copy by row index. Points are read afresh from the own person
 * whenever they are needed, so the dialog holds no balance of its own.
 */
#include "dialogs/battlefield/CFBGPointRewardDlg.h"

#include "base/NamedText.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltItem.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFBGPointRewardDlg::Layout() const
{
    using D = CFBGPointRewardDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14403, u"imagestatic_bgpoint", kNoMouse),
        Unnamed<CDUIStatic>(14404, u"statictext_bgpointtitle"),
        Unnamed<CDUIStatic>(14405, u"statictext_title"),
        Bind<&D::explanation>(14406, u"colorstatic_explain"),
        Unnamed<CDUIStatic>(14407, u"statictext_itelist"),
        Unnamed<CDUIStatic>(14408, u"statictext_itemlistname"),
        Unnamed<CDUIStatic>(14409, u"statictext_itemlistpoint"),
        Bind<&D::faces>(14410, u"imagestatic_selectback%d", From{ 1 }, kHidden,
            When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::items>(14416, u"listview_item%d", From{ 1 }, kHidden),
        Bind<&D::names>(14422, u"statictext_itemname%d", From{ 1 }, kNoMouse),
        Bind<&D::prices>(14428, u"statictext_point%d", From{ 1 }, kNoMouse),
        PageButton<&D::pager, -1, &D::AskForPage>(14434, u"button_prev"),
        PageText<&D::pager>(14435, u"statictext_page"),
        PageButton<&D::pager, +1, &D::AskForPage>(14436, u"button_next"),
        Unnamed<CDUIStatic>(14437, u"statictext_mypointtitle"),
        Bind<&D::points>(14438, u"statictext_mypoint"),
        Unnamed<CDUIStatic>(14439, u"statictext_itemnumtitle"),
        Bind<&D::count>(14440, u"editbox_itemnum", kDigits, Change<&D::LimitCount>),
        Unnamed<CDUIButton>(14441, u"button_exchange", Click<&D::Exchange>),
        Unnamed<CDUIButton>(14442, u"button_help", Click<&D::Help>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PointReward/DLG_BGPointReward.ddf",
        .dialog = u"dialog_bgpointreward",
        .controls = controls,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFBGPointRewardDlg, CFBGPointRewardDlg::kId);

int32_t CFBGPointRewardDlg::GetPoints()
{
    constexpr int32_t ofBattleground = 10;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Without an own person the balance counts as 0, so anything with a price above 0 is refused.
    return self ? self->GetRewardPoints(ofBattleground) : 0;
}

void CFBGPointRewardDlg::RefreshMyPoints() { points->SetText(GroupedNumber(GetPoints())); }

void CFBGPointRewardDlg::Show()
{
    SetVisible(true);
    RefreshMyPoints();
    explanation->SetText(NpcText(2544).Get());
    pager.Ask(0);
}

void CFBGPointRewardDlg::AskForPage(int32_t wanted)
{
    // Pages count from 0 in the dialog and from 1 in the messages: page 0 is asked for as 1, and
    // SetItemList takes the 1 off again.
    Send(GAMEMSG_REQUEST_REWARDITEMLIST, BattleGroundRewardsRequest{ .page = wanted + 1 });
}

void CFBGPointRewardDlg::SetItemList(const BattleGroundRewards& told)
{
    // Has to stand before the copy: an answer that the pager turns down must not replace the
    // rewards while the rows still show the former page.
    if (!pager.Arrived(told.page - 1, told.pages))
        return;
    rewards = told;
    for (size_t row = 0; row < kRows; row++)
    {
        const auto& reward = rewards.rows[row];
        const cltItemInfo* const info = FindItemInfo({ reward.item });
        // A row whose item this client doesn't know disappears with all four of its controls, so
        // it can't be clicked and selected either.
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ faces[row], items[row], names[row], prices[row] })
            control->SetVisible(info != nullptr);
        if (!info)
            continue;
        names[row]->SetText(info->GetName());
        prices[row]->SetText(GroupedNumber(reward.price));
        SetItemKindInfoToListView(items[row], { reward.item }, cltItem::kPlainGrade, reward.count);
    }
    // The old index would now point at a different reward, so each new page starts without a
    // selection.
    SelectRow(-1);
}

// Takes the index of the clicked row, or -1 for none. The picture holds two states one above the
// other: with row 2 selected, that face shows 49 to 98 and the others 0 to 49. With -1 no face
// matches and all show the upper state.
void CFBGPointRewardDlg::SelectRow(int32_t row)
{
    constexpr int32_t width = 360, height = 49;
    selected = row;
    for (size_t each = 0; each < kRows; each++)
    {
        const int32_t top = int32_t(each) == row ? height : 0;
        faces[each]->SetTextureRect({ 0, top, width, top + height });
    }
    // A new choice starts at one piece; clearing the selection leaves the number as typed.
    if (row >= 0)
        SetEditNumber(count, 1);
}

void CFBGPointRewardDlg::LimitCount() { LimitNumber(count, cltItem::kMaxCount); }

void CFBGPointRewardDlg::Exchange()
{
    const auto wanted = int32_t(LimitNumber(count, cltItem::kMaxCount));
    if (wanted < 1 || selected < 0)
        return;
    const auto& reward = rewards.rows[selected];
    // Multiplied in 64 bits because the product can pass the 32-bit range: 1000 times 3,000,000 is
    // 3,000,000,000. The comparison with the 32-bit balance then guarantees that the cast in the
    // message below loses nothing.
    const int64_t price = int64_t(wanted) * reward.price;
    if (price > GetPoints())
        return Tell(NotifyText(1751));
    const cltItemInfo* const info = FindItemInfo({ reward.item });
    Ask(InterfaceText(2973),
        MessageBoxText(946)
            .With(u"selectitem", info ? info->GetName() : u"", u"$itemnum", wanted * reward.count)
            .c_str(),
        [=, item = reward.item]
        {
            // The balance may have fallen since the question was put, so it is read and compared
            // again.
            if (price <= GetPoints()) // still
                Send(GAMEMSG_REQUEST_GETREWARDITEM,
                    BattleGroundExchange{ .points = int32_t(price), .item = item, .count = wanted });
        });
}

void CFBGPointRewardDlg::Help()
{
    constexpr int32_t topic = 405;
    ShowGameHelper(topic);
}
