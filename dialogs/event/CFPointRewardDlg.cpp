/*
 * Shows the wares that can be had for points, one tab for each sort of points, and exchanges them.
 * Choosing a tab sets tab and asks the server for a page; ShowRewardList fills the rows when the
 * answer comes, and SelectRow marks the one that AskToExchange offers. After the player agrees,
 * Exchange checks room, rank and points before it sends the request. tab, rewards and selected are
 * the shared state, and since answers and consent come later, both are matched against the kind
 * they were meant for.
 */
#include "dialogs/event/CFPointRewardDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/trade/ItemChoice.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NGuildManager_Client.h"
#include "game/item/cltItemInfo.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

#include <algorithm>

namespace
{
    constexpr uint8_t kOfGuild = 0;
    constexpr int32_t kMax = 500;
}

std::span<const CFPointRewardDlg::PointKind> CFPointRewardDlg::GetPointKinds() const
{
    // A tab's number is its index here, so the first rows must keep the order of the tab buttons.
    // Rows beyond the buttons are reached when ShowRewardList gets a list of their kind.
    static constexpr PointKind kinds[] = { { kOfGuild, 1251, 708, true }, { 1, 1388, 825, true },
        { 2, 1447, 843, true }, { 7, 2060, 1751, false }, { 10, 5406, 1192, false }, { 4, 1705, 976, true },
        { 5, 1465, 851, true }, { 6, 1519, 911, true }, { 8, 2715, 1192, true } };
    return kinds;
}

const DialogLayout& CFPointRewardDlg::Layout() const
{
    using D = CFPointRewardDlg;
    static constexpr const char16_t* labels[] = { u"text2", u"text3", u"text4", u"text5", u"text6" };
    static constexpr const char16_t* tabNames[] = { u"guildpoint", u"Battle", u"fish", u"deposit", u"tbspoint" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(1023, u"statictext_title", kNoMouse),
        Unnamed<CDUIImageStatic>(1024, u"imagestatic_subback", kNoMouse),
        Bind<&D::tabs>(1025, u"button_%s", Each{ tabNames }, Click<&D::SelectTab>),
        Unnamed<CDUIButton>(1030, u"button_help", Click<&D::ShowGuide>),
        Bind<&D::greeting>(1031, u"statictext_text1"),
        Bind<&D::explanation>(1032, u"editbox_explain"),
        Unnamed<CDUIStatic>(1100, u"statictext_%s", Each{ labels }),
        Bind<&D::backs>(1036, u"imagestatic_selectback%d", From(1), kHidden,
            When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::items>(1042, u"listview_item%d", From(1), kHidden),
        Bind<&D::names>(1048, u"statictext_itemname%d", From(1), kHidden | kNoMouse),
        Bind<&D::prices>(1054, u"statictext_point%d", From(1), kHidden | kNoMouse),
        PageButton<&D::pager, -1, &D::AskForPage>(1060, u"button_left"),
        PageButton<&D::pager, +1, &D::AskForPage>(1061, u"button_rigth"),
        PageText<&D::pager>(1062, u"statictext_page"),
        Bind<&D::myPoints>(1064, u"editbox_mypoint", kLineCentre),
        Bind<&D::exchange>(1065, u"button_change", Click<&D::AskToExchange>),
        Bind<&D::number>(1066, u"imeedit_itemnum", kDigits),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PointReward/DLG_PointReward.ddf",
        .dialog = u"dialog_pointreward",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFPointRewardDlg, CFPointRewardDlg::kId);

// The window's create value is compared as the index of a character kind. The result chooses the
// greeting and the partner of the talk.
bool CFPointRewardDlg::IsOfPrice() const { return GetCreateValue() == KindIndexHash::FindIndex(u"KIND_PRICE"); }

void CFPointRewardDlg::OnCreate()
{
    constexpr int32_t digits = 3, hiddenTab = 4, usual = 486, ofPrice = 1762;
    PlaceAsTalk(*this);
    number->SetMaxLength(digits);
    // The fifth button stays bound, so the indices of the tabs still match the table, but it is
    // not shown.
    if (CDUIButton* const unused = tabs[hiddenTab])
        unused->SetVisible(false);
    greeting->SetText(CharInfoText(IsOfPrice() ? ofPrice : usual).Get());
}

void CFPointRewardDlg::Show()
{
    // Works as a switch: a second call while the window is open closes it.
    if (IsVisible())
        return Hide();
    OpenNpcTalk(kId, IsOfPrice() ? GetCreateValue() : KindIndexHash::FindIndex(u"KIND_POINTLEE"));
    CDialogInterface::Show();
    SelectTab(0);
}

void CFPointRewardDlg::SelectTab(int32_t newTab)
{
    // tab has to change first, because AskForPage reads the kind to ask for from it.
    SelectKind(newTab);
    pager.Ask(0);
}

void CFPointRewardDlg::SelectKind(int32_t place)
{
    tab = place;
    // The old list goes at once, not when the next one arrives, so that a row can't stand for a
    // ware of the previous tab in the meantime.
    rewards = {};
    for (int32_t i = 0; CDUIButton* const button : GetTabs())
        button->SetSelected(i++ == tab);
    number->SetText(u"1");
    number->SetEnabled(GetPointKind(tab).several);
}

void CFPointRewardDlg::AskForPage(int32_t wanted)
{
    // Pages count from 0 here and from 1 in the messages; ShowRewardList takes the 1 off again.
    Send(GAMEMSG_REQUEST_REWARDITEMLIST,
        BattleGroundRewardsRequest{ .kind = GetPointKind(tab).kind, .page = wanted + 1 });
}

void CFPointRewardDlg::ShowRewardList(const BattleGroundRewards& list)
{
    const auto kinds = GetPointKinds();
    const auto told = std::ranges::find(kinds, list.kind, &PointKind::kind) - kinds.begin();
    // A kind that has no button of its own is switched to when its list arrives. For an unknown
    // kind told equals the size of the table, so nothing is selected.
    if (told != tab && told >= std::ssize(GetTabs()) && told < std::ssize(kinds))
        SelectKind(int32_t(told));
    // A late list for a tab he has left is dropped. The kind is compared first, so the pager
    // doesn't hear of a page that belongs to another tab.
    if (told != tab || !pager.Arrived(list.page - 1, list.pages))
        return;
    rewards = list;
    for (size_t row = 0; row < kRows; ++row)
    {
        const auto& reward = list.rows[row];
        const cltItemInfo* const info = FindItemInfo({ reward.item });
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ backs[row], items[row], names[row], prices[row] })
            control->SetVisible(info);
        if (!info)
            continue;
        backs[row]->SetToolTipText(ExplainWare(info->GetBaseItem()));
        names[row]->SetText(info->GetName());
        names[row]->SetTextColor(0xFFFFFFFF);
        prices[row]->SetText(Format(u"%d", reward.price));
        items[row]->RemoveAllItems();
        SetItemKindInfoToListView(items[row], { reward.item }, cltItem::kPlainGrade, reward.count);
    }
    explanation->SetText(InterfaceText(GetPointKind(tab).title).Get());
    // The rows now hold other wares, so the earlier choice must not carry over.
    SelectRow(-1);
}

void CFPointRewardDlg::SelectRow(int32_t row)
{
    constexpr int32_t width = 360, height = 49;
    selected = row;
    for (int32_t i = 0; i < kRows; ++i)
    {
        backs[size_t(i)]->SetTexture(u"DUI/Image/PointReward_360X49_SlotBack.tga");
        // The texture holds two backs, one above the other: y from 0 to 49 for a plain row, 49 to
        // 98 for the selected one.
        backs[size_t(i)]->SetTextureRect({ 0, i == row ? height : 0, width, i == row ? 2 * height : height });
    }
    const cltItemInfo* const info = row >= 0 ? FindItemInfo({ rewards.rows[row].item }) : nullptr;
    if (!info || !LimitsGraded())
        return;
    // Where LimitsGraded holds, a ware that has a grade goes one at a time: the field is locked
    // and set back to 1.
    const bool several = pclClient->GetItemManager().IsWithoutGrade(info->GetUnique());
    number->SetEnabled(several);
    if (!several)
        number->SetText(u"1");
}

// Who leads the guild spends its points.
static bool LeadsGuild()
{
    constexpr int32_t leaders = 8;
    // Without a guild the manager isn't asked. The rank has to be above 8, so 9 is the lowest that
    // may spend.
    const GuildMember* const member = FindOwnGuild() ? pclClient->GetGuildManager().GetMyMemberInfo() : nullptr;
    return member && member->rank > leaders;
}

int64_t CFPointRewardDlg::GetPoints(int32_t ofTab) const
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (GetPointKind(ofTab).kind != kOfGuild)
        return self ? self->GetRewardPoints(GetPointKind(ofTab).kind) : 0;
    // Someone who may not spend the guild's points sees 0. LeadsGuild is true just when there is a
    // guild, which is why its pointer can be used here.
    return LeadsGuild() ? FindOwnGuild()->GetPoint() : 0;
}

void CFPointRewardDlg::Action()
{
    myPoints->SetText(Format(u"%d", GetPoints(tab)));
    // For guild points the rank alone decides, even at 0 points; Exchange then tells that they are
    // too few.
    exchange->SetEnabled(GetPointKind(tab).kind == kOfGuild ? LeadsGuild() : GetPoints(tab) > 0);
    LimitNumber(number, kMax);
    pager.Wake();
    // A click on a tab asks for a page as well, so the tabs are locked for as long as the pager
    // rests.
    for (CDUIButton* const button : GetTabs())
        button->SetEnabled(!pager.IsResting());
}

void CFPointRewardDlg::AskToExchange()
{
    const auto wanted = int32_t(LimitNumber(number, kMax));
    if (wanted < 1)
        return Tell(NotifyText(1339));
    const cltItemInfo* const info = selected >= 0 ? FindItemInfo({ rewards.rows[selected].item }) : nullptr;
    // Ware, price and tab are copied into the action, because the page or the tab may change while
    // the question is open. The price is widened before multiplying: 500 pieces at 5,000,000 make
    // 2,500,000,000, more than an int32_t holds.
    if (info)
        Ask(InterfaceText(2973), MessageBoxText(946).With(u"selectitem", info->GetName(), u"$itemnum", wanted).c_str(),
            [this, item = rewards.rows[selected].item, price = rewards.rows[selected].price, kind = tab, wanted]
            { Exchange(item, int64_t(price) * wanted, kind, wanted); });
}

void CFPointRewardDlg::Exchange(int32_t item, int64_t price, int32_t kind, int32_t wanted)
{
    uint8_t container;
    int16_t slot;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const bool isOfGuild = GetPointKind(kind).kind == kOfGuild, // he may look at another tab by now
        isTooMuch = price > GetPoints(kind), hasRoom = self && self->FindFreeMasterSlot(container, slot);
    // Missing room is told first, unless it concerns his own points and they are too few anyway:
    // then the message about points comes instead. For guild points the order is room, rank,
    // points. Without an own person hasRoom is false, so nothing is sent.
    if (!hasRoom && (isOfGuild || !isTooMuch))
        return Tell(NotifyText(707));
    if (isOfGuild && !LeadsGuild())
        return Tell(NotifyText(706));
    if (isTooMuch)
        return Tell(NotifyText(GetPointKind(kind).tooFew));
    Send(GAMEMSG_REQUEST_GETREWARDITEM,
        BattleGroundExchange{
            .kind = GetPointKind(kind).kind, .points = int32_t(price), .item = item, .count = wanted });
}

void CFPointRewardDlg::ShowGuide()
{
    constexpr int32_t topic = 405;
    ShowGameHelper(topic);
}
