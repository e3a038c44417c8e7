/*
 * Shows an icon with a tooltip for each active boon, and one more for each pair of boons that is
 * active together. Refresh marks that the display may begin and draws at once; from then on the
 * timer calls Action, which collects the boons anew through FindBoons and fills the icon places
 * made by OnCreate. In battle, outside the game or with no boon active, the window hides itself.
 */
#include "dialogs/trade/CFNoticeTimeLimitItemDlg.h"

#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIListViewItem.h"
#include "ui/ControlTemplate.h"

// The order matters: entries 0 and 1 form the first pair, entries 2 and 3 the second, and
// FindBoons reaches them by position.
static constexpr int32_t kBoons[] = { 73, 74, 75, 76 }; // in pairs, which earn something more

const DialogLayout& CFNoticeTimeLimitItemDlg::Layout() const
{
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NoticeTimeLimitItem/DLG_NoticeTimeLimitItem.ddf",
        .dialog = u"dialog_noticetiemlimitinfo",
        .controls = {},
        .reopen = Reopen::Closes,
        .actionMs = 2000,
        .hidden = true,
        .until = Moment::TopDungeon,
        .away = Away::OnBattlefields };
    return layout;
}
REGISTER_DIALOG(CFNoticeTimeLimitItemDlg, CFNoticeTimeLimitItemDlg::kId, Made::WithFirstNews);

void CFNoticeTimeLimitItemDlg::OnCreate()
{
    constexpr int32_t columns = 5, step = 45, rowStep = 54, right = 180, beside = 167, top = 80;
    for (int32_t i = 0; i < kIcons; i++)
    {
        const size_t at = size_t(i);
        ControlTemplate values;
        values.id = 2976 + i;
        // Places fill from right to left, five to a row. Place 0 stands at x 180, place 4 at x 0,
        // and place 5 begins the second row at x 180, y 56.
        values.x = right - step * (i % columns);
        values.y = rowStep * (i / columns) + 2;
        values.width = values.height = 44;
        values.texture = u"dui/image/itemback_48x48.tga";
        values.textureRect = { 2, 2, 46, 46 };
        backs[at] = AddImageStatic(values);
        backs[at]->SetAlpha(0.8f);
        // The right side is worked out from the old values before they are replaced, and fields
        // not named here, such as the texture, fall back to their defaults. A 40 pixel icon set in
        // by 2 sits in the middle of its 44 pixel back.
        values = { .id = 2929 + i, .x = values.x + 2, .y = values.y + 2, .width = 40, .height = 40 };
        values.cellWidth = values.cellHeight = 40;
        icons[at] = AddListView(values);
        icons[at]->SetAlpha(0.6f);
        backs[at]->SetVisible(false);
        icons[at]->SetVisible(false);
    }
    // Keeps 167 pixels free at the right: a window 225 wide on a screen of 1024 stands at x 632.
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - beside, top);
}

// Returns at most four single boons and two pairs, which is exactly the six places of kIcons.
// Adding a kind to kBoons means raising kIcons as well.
std::vector<CFNoticeTimeLimitItemDlg::Boon> CFNoticeTimeLimitItemDlg::FindBoons() const
{
    constexpr int32_t pairText = 494, pairAtlas = 38, pairIcon = 41, percent = 20;
    std::vector<Boon> found;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const PackedTime* const now = pclLogic->GetCurDateTime();
    if (!self || !now)
        return found;
    const cltBuffKindTable& kinds = pclClient->GetCharManager().GetBuffKinds();
    const auto isActive = [&](int32_t kind) { return self->GetBuffs().IsActiveAt(*now, kind, true); };
    for (const int32_t kind : kBoons)
    {
        char16_t text[1024] = {};
        int32_t atlas = 0, icon = 0;
        // A boon whose item has no icon gets no place of its own, yet it still counts for its pair
        // below, where only its being active is asked.
        if (isActive(kind) && pclLogic->GetItemManager().GetItemIcon({ kinds.GetItemUnique(kind) }, &atlas, &icon))
        {
            kinds.ShowBuffTooltip(kind, *self, text);
            found.push_back({ text, atlas, icon });
        }
    }
    for (int32_t pair = 0; pair < 2; pair++)
    {
        if (!isActive(kBoons[2 * pair]) || !isActive(kBoons[2 * pair + 1]))
            continue;
        char16_t name[256] = {}, timeLeft[128] = {};
        // The time left is that of the first boon of the pair; the name filled in beside it is not
        // used. Pair 0 takes icon 41 and pair 1 icon 42.
        kinds.FillBuffListLine(kBoons[2 * pair], *self, true, name, timeLeft);
        found.push_back({ ToolTipText(pairText).With(u"buff1", texts::Experience.Get(), u"$number1", percent, u"buff2",
                              InterfaceText(906).Get(), u"$number2", percent, u"buff3", InterfaceText(1891).Get(),
                              u"$number3", percent, u"buff4", InterfaceText(1890).Get(), u"$number4", percent) +
                              u"\r\n" + timeLeft,
            pairAtlas, pairIcon + pair });
    }
    return found;
}

void CFNoticeTimeLimitItemDlg::Refresh()
{
    // Until this is set, Action takes the list as empty and keeps the window hidden.
    hasBegun = true;
    Action();
}

void CFNoticeTimeLimitItemDlg::Action()
{
    // The boons are not even looked up unless all three conditions hold; the empty list then
    // clears and hides everything below.
    const std::vector<Boon> boons = hasBegun && pclClient->IsInGame() && !pclClient->GetBattleManager().IsRunning()
                                        ? FindBoons()
                                        : std::vector<Boon>();
    SetVisible(!boons.empty());
    for (size_t i = 0; i < icons.size(); i++)
    {
        backs[i]->SetVisible(i < boons.size());
        icons[i]->SetVisible(i < boons.size());
        // Items are built anew on each call, so the time in a tooltip is as fresh as the last
        // call, and a boon that has ended makes the later ones move up.
        icons[i]->RemoveAllItems();
        if (i >= boons.size())
            continue;
        CDUIListViewItem item;
        item.Set(boons[i].atlas, boons[i].icon, 0, 1, u"", boons[i].text.c_str());
        icons[i]->AddItem(item);
    }
}
