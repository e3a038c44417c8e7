/*
 * Shows an item with a few words at the right edge of the screen for about nine seconds. There are
 * two kinds of news: ShowTimeGift for a gift earned by playing time and ShowWinnerItem for a prize
 * that the server reports. Both fill the texts themselves and end in ShowFor, which sets the item,
 * restarts the count and makes the window visible.
 */
#include "dialogs/mercenary/CFNotifyCongratulationDlg.h"

#include "dialogs/pvp/CFWeekTMItsRelayDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/records/Praises.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/UiHost.h"

#include <cstring>

const DialogLayout& CFNotifyCongratulationDlg::Layout() const
{
    using D = CFNotifyCongratulationDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(6431, u"statictext_Title", kLineCentre),
        Bind<&D::notice>(6432, u"statictext_Notice", DT_VCENTER),
        Bind<&D::notice2>(6433, u"statictext_Notice2", kLineCentre),
        Bind<&D::item>(6434, u"listview_Item"),
        Unnamed<CDUIButton>(6435, u"button_ToMsg", kHidden),
        Unnamed<CDUIButton>(6436, u"button_Close", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NotifyCongratulation/DLG_NotifyCongratulation.ddf",
        .dialog = u"dialog_NotifyCongratulation",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFNotifyCongratulationDlg, CFNotifyCongratulationDlg::kId);

void CFNotifyCongratulationDlg::OnCreate()
{
    SetPosition(ui::ScreenSize().width - GetWidth(), 50);
    // Kept from the layout, because ShowWinnerItem writes its own title and ShowTimeGift has to
    // put this one back.
    usualTitle = title->GetText();
}

void CFNotifyCongratulationDlg::Action()
{
    constexpr int32_t kLong = 9;
    // Counts calls, which come once a second, and hides at the ninth; while the window is hidden
    // the count stands still.
    if (IsVisible() && ++seconds >= kLong)
        Hide();
}

void CFNotifyCongratulationDlg::ShowFor(const cltItem& shown)
{
    SetItemInfoToListView(item, &shown);
    seconds = 0;
    SetVisible(true);
}

void CFNotifyCongratulationDlg::ShowTimeGift(int32_t minutes, int32_t unique, int32_t count)
{
    constexpr int32_t kPlayed = 2800, kGot = 4775;
    const cltItemInfo* const info = FindItemInfo({ unique });
    title->SetText(usualTitle);
    notice->SetText(InterfaceText(kPlayed).WithValues(minutes));
    if (!info)
        return;
    notice2->SetText(InterfaceText(kGot).WithValues(info->GetName(), count));
    // A copy, so that the count goes into this gift and not into the shared item info.
    cltItem gift = info->GetBaseItem();
    ClampToTenThousand(gift, count);
    ShowFor(gift);
}

void CFNotifyCongratulationDlg::ShowWinnerItem(const WinnerItem& news)
{
    constexpr int32_t kTitle = 2671, kOf = 2062, kWho = 2063, kFanfare = 79;
    cltItem won;
    // The news carries the item as raw bytes, so its field must hold at least sizeof won of them.
    // The cast to void* tells the compiler that copying over a class object is intended.
    std::memcpy(static_cast<void*>(&won), news.item, sizeof won);
    const std::u16string name = FullName(won);
    // An item without a name ends it here, before any control has been touched.
    if (name.empty())
        return;
    const cltItemInfo* const other = FindItemInfo({ news.otherItem });
    const auto* const tournament = pclClient->GetDialog<CFWeekTMItsRelayDlg>();
    // The tournament's name comes from the relay window if that is open; otherwise the general
    // title is used.
    const std::u16string which = tournament ? tournament->GetTournament() : std::u16string();
    title->SetText(
        which.empty() ? std::u16string(InterfaceText(kTitle).Get()) : InterfaceText(kOf).With(u"tournament", which));
    notice->SetText(name);
    // A second item that is not known leaves its name empty, while its count is still passed.
    notice2->SetText(InterfaceText(kWho).With(u"server", news.server, u"name", news.player, u"itemname", name, u"$num",
        int32_t(won.count), u"itemname2", other ? other->GetName() : u"", u"$num2", int32_t(news.otherCount)));
    pclClient->QueueEffectSound(kFanfare);
    ShowFor(won);
}
