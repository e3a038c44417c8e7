/*
 * Keeps a bar at the bottom of the screen filled with the player's figures. OnCreate places it and
 * fetches a date that is already known; after that Action polls money and strength and shows or
 * hides the bar as the player enters or leaves the game. Server name and date are not polled but
 * pushed in through their setters.
 */
#include "dialogs/menu/CFToolBarDlg.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFToolBarDlg::Layout() const
{
    using D = CFToolBarDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(31, u"imagestatic_money", Tip{ InterfaceText(164) }),
        Unnamed<CDUIImageStatic>(32, u"imagestatic_attackablilty", Tip{ InterfaceText(4347) }),
        Bind<&D::date>(27, u"statictext_date", kLineLeft),
        Bind<&D::server>(28, u"statictext_servername", kLineLeft),
        Bind<&D::money>(29, u"statictext_money", kLineLeft),
        Bind<&D::strength>(30, u"statictext_attackablilty", kLineLeft),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ToolBar/DLG_ToolBar.ddf",
        .dialog = u"dialog_ToolBar",
        .controls = controls,
        .actionMs = 100,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFToolBarDlg, CFToolBarDlg::kId, Made::WithFirstNews);

void CFToolBarDlg::OnCreate()
{
    constexpr int32_t shadowed = 1;
    for (CDUIStatic* const text : { date, server, money, strength })
        text->SetTextEffect(shadowed);
    // The lower edges meet: a screen 768 high and a bar 30 high give y = 738.
    SetPosition(GetX(), ui::ScreenSize().height - GetHeight());
    char16_t text[128];
    if (const PackedTime* const now = pclClient->GetCurDateTime(); now && FormatDateText(*now, text, std::size(text)))
        SetDateText(text); // it was told before this window came
}

void CFToolBarDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    // Without an own character the bar shows 0 rather than an old sum.
    money->SetText(GroupedNumber(self ? self->GetMoney() : 0));
    const bool shown = pclClient->IsInGame();
    // Outside the game, or without a person, the strength keeps its last text.
    if (cltPersonInfoChild* const person = shown ? FindOwnPerson() : nullptr)
        strength->SetText(GroupedNumber(person->GetSquadBattlePower()));
    // Comes after the texts, so the bar appears with fresh figures, and calls SetVisible only on a
    // change.
    if (shown != IsMeantVisible())
        SetVisible(shown);
}

// A null name blanks the field.
void CFToolBarDlg::SetServerName(const char16_t* text) { server->SetText(text ? text : u""); }
void CFToolBarDlg::SetDateText(const char16_t* text) { date->SetText(text); }
