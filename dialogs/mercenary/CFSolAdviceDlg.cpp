/*
 * Fills a window with one piece of advice and, when the news carries an item, with the reward that
 * belongs to it. Layout ties the controls of the dialog file to the members, OnCreate puts the
 * window above the middle of the screen, and SetAdvice rewrites the controls from a SolAdvice
 * record. SetAdvice works through the bound control pointers, so the controls must exist before it
 * is called.
 */
#include "dialogs/mercenary/CFSolAdviceDlg.h"

#include "core/Format.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "net/records/Mercenaries.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/UiHost.h"

#include <cstring>

const DialogLayout& CFSolAdviceDlg::Layout() const
{
    using D = CFSolAdviceDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(11446, u"imagestatic_backnormal", kNoMouse),
        Bind<&D::oldSoldiersBack>(11447, u"imagestatic_backoldsoldier", kNoMouse | kHidden),
        Bind<&D::title>(11448, u"statictext_title", DT_CENTER | DT_VCENTER),
        Bind<&D::advice>(11449, u"statictext_notice", DT_WORDBREAK),
        Bind<&D::reward>(11450, u"listview_rewarditem"),
        Bind<&D::rewardTitle>(11451, u"statictext_reward", DT_CENTER | DT_VCENTER),
        Bind<&D::rewardText>(11452, u"statictext_rewardnotice", DT_LEFT),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolTalk/DLG_SolAdvice.ddf",
        .dialog = u"dialog_SolAdvice",
        .controls = controls,
    };
    return layout;
}
REGISTER_DIALOG(CFSolAdviceDlg, CFSolAdviceDlg::kId);

void CFSolAdviceDlg::OnCreate()
{
    constexpr int32_t kHigher = 100;
    const Size screen = ui::ScreenSize();
    // With a screen 768 high and a window 300 high, y is (768 - 300) / 2 - 100 = 134.
    SetPosition((screen.width - GetWidth()) / 2, (screen.height - GetHeight()) / 2 - kHigher);
}

void CFSolAdviceDlg::SetAdvice(const SolAdvice& news)
{
    constexpr int32_t kTitle = 3126, kOldSoldiersTitle = 3127, kReward = 3128, kGameTips = 10;
    // Both backgrounds are set on each call, since earlier news may have left the other one
    // showing.
    back->SetVisible(!news.oldSoldier);
    oldSoldiersBack->SetVisible(news.oldSoldier);
    title->SetText(InterfaceText(news.oldSoldier ? kOldSoldiersTitle : kTitle).Get());
    advice->SetText(TextId{ .table = kGameTips, .id = news.text }.Get());
    rewardTitle->SetText(InterfaceText(kReward).Get());
    cltItem item;
    // Raw bytes of the record overwrite the whole object, so news.item must hold at least sizeof
    // item bytes.
    std::memcpy(static_cast<void*>(&item), news.item, sizeof item);
    // A unique of 0 or less means no reward: the empty name hides the list and ends the method
    // early.
    const std::u16string name = item.unique > 0 ? FullName(item) : std::u16string();
    reward->SetVisible(!name.empty());
    // Cleared before the early return, or the text of an earlier reward would stay.
    rewardText->ClearText();
    if (name.empty())
        return;
    rewardText->SetText(Format(u"EXP : %d \n%s x %d", news.exp, name, int32_t(item.count)));
    SetItemInfoToListView(reward, &item);
}
