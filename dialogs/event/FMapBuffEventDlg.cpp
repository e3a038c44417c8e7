/*
 * Lists what the running event gives on the player's map and marks the left menu's button while
 * there is such an event. Refresh does both from the client's cltMapBufEventInfo, whether or not
 * the window is visible. Show and Close keep the window tied to that same button.
 */
#include "dialogs/event/FMapBuffEventDlg.h"

#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/LeftMenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/event/cltMapBufEventInfo.h"
#include "ui/CDUIColorStatic.h"

const DialogLayout& FMapBuffEventDlg::Layout() const
{
    using D = FMapBuffEventDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::gifts>(2, u"colorstatic_BufList"),
        On<&D::Close>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MapEventBufDlg/MapEventBufDlg.ddf",
        .dialog = u"dialog_BufList",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FMapBuffEventDlg, FMapBuffEventDlg::kId);

void FMapBuffEventDlg::OnCreate()
{
    constexpr int32_t lineSpacing = 4;
    gifts->SetLineSpacing(lineSpacing);
}

void FMapBuffEventDlg::Show()
{
    PlaceBesideLeftMenuButton(*this, kLeftMapBuffButton);
    SetVisible(true);
}

void FMapBuffEventDlg::Close()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RunButtonStep(kLeftMapBuffButton, false);
    Hide();
}

void FMapBuffEventDlg::Refresh()
{
    constexpr int32_t mapEvents = 26, things = 3, firstBonus = 3351, thing = 3355;
    cltMapBufEventInfo& events = pclClient->GetMapBuffEvents();
    const cltCharClient* const self = FindOwnChar();
    auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>();
    // All four must hold, and the order matters: self is tested before its level and map are read.
    const bool isOn = events.IsOn() && self && pclClient->GetEventSwitches().IsEventOn(mapEvents, self->GetLevel()) &&
                      events.FindActive(self->GetMapIndex());
    // Told also when the event is off, so that the mark goes out.
    if (menu)
        menu->SetMenuNotify(kLeftMapBuffButton, isOn);
    gifts->ClearText();
    if (!isOn)
        return;
    std::u16string text;
    for (int32_t i = 0; i < things; i++)
        if (const cltItemInfo* const info =
                events.GetSubValue(i) > 0 ? FindItemInfo({ events.GetSubValue(i) }) : nullptr)
            text += NotifyText(thing).With(u"itemname", info->GetName()) + u"\r\n";
    // D stands before C because the place in this list picks the text: A 3351, B 3352, D 3353, C
    // 3354.
    const int32_t bonuses[] = { events.GetValueA(), events.GetValueB(), events.GetValueD(), events.GetValueC() };
    for (int32_t i = 0; const int32_t bonus : bonuses)
    {
        if (bonus != 0)
            text += NotifyText(firstBonus + i).WithValues(bonus) + u"\r\n";
        // Counts zero bonuses too, so each text keeps to its value: with only D = 5, i is 2 and
        // text 3353 gets the 5.
        i++;
    }
    gifts->SetText(text);
}
