/*
 * Announces a player's rare item in a window that goes away by itself. ShowResult clears the old
 * content, fills in the new and calls Show, which starts the effects and notes the clock. Action
 * compares the clock with that time and at last hides and closes the window.
 */
#include "dialogs/item/CelebrationDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

// Places of the two models in the effect set; loading and showing must use the same numbers.
enum Effect : int32_t
{
    kWindowEffect,
    kIdleEffect,
};

const DialogLayout& FTalismanCelebrateMsg::Layout() const
{
    using D = FTalismanCelebrateMsg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::icon>(0, u"listview_item"),
        Bind<&D::itemName>(0, u"colorstatic_ItemName"),
        Bind<&D::explanation>(0, u"statictext_explain"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/TalismanEnchant/DLG_TalismanCelebrate.ddf",
        .dialog = u"dialog_StarStoneCelebrateMsg",
        .controls = controls,
        .actionMs = kOnDemand,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FTalismanCelebrateMsg, FTalismanCelebrateMsg::kId);

void CelebrationDlg::OnCreate()
{
    constexpr float kScale = 2.9f;
    effects.SetOwner(this);
    effects.LoadModel(kWindowEffect, u"NGimg\\STARSTONE_PUSH_WINDOWS_FX.nif", kScale);
    effects.LoadModel(kIdleEffect, u"NGimg\\STARSTONE_PUSH_IDLE_FX.nif", kScale);
}

void CelebrationDlg::ShowResult(const char16_t* name, int32_t unique)
{
    // Show returns at once while the window is visible, so without this a second result would keep
    // the first one's remaining time.
    Hide();
    itemName->ClearText();
    explanation->SetText(u"");
    icon->RemoveAllItems();
    const cltItemInfo* const info = unique > 0 ? FindItemInfo({ unique }) : nullptr;
    // Without a player name or a known item the window stays hidden and empty.
    if (!name || !*name || !info)
        return;
    itemName->SetText(info->GetName());
    explanation->SetText(Explanation().WithValues(name, info->GetName()));
    cltItem item;
    item.SetNew(unique);
    SetItemInfoToListView(icon, &item);
    Show();
}

void CelebrationDlg::Show()
{
    if (IsVisible())
        return;
    CentreOnScreen();
    SetVisible(true);
    SetAction(true, 0);
    shownAt = pclClient->GetClock();
    effects.PlaceModel(kWindowEffect, GetWidth() / 2, GetHeight() / 2);
    effects.PlaceModel(kIdleEffect, icon->GetX() + 20, icon->GetY() + 20);
    effects.ShowModel(kWindowEffect);
    effects.ShowModel(kIdleEffect);
}

void CelebrationDlg::Hide()
{
    effects.HideAll();
    SetVisible(false);
    SetAction(false);
}

void CelebrationDlg::Action()
{
    constexpr uint32_t kShownMs = 5000;
    // Shown at 1000, the window stays up to 6000 and goes at the first call after that.
    if (pclClient->GetClock() - shownAt <= kShownMs)
        return;
    Hide();
    CloseDialog();
}
