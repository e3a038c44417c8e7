/*
 * Shows one piece of furniture and lets a guest study it while a bar fills. SetGoodEyePiece comes
 * first, as it fills in the request that is sent later. Study merely notes the time and locks the
 * buttons; DrawHookBefore moves the bar at each drawing and, once it is full, sends the request.
 * SetGoodEyeAvailable sets the buttons and empties the bar, both for a new piece and after a
 * study.
 */
#include "dialogs/housing/cltFHouseGoodEyeDlg.h"

#include "dialogs/housing/CFVisualGoodEyeDlg.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>

// Length of the full bar, its head included.
static constexpr int32_t kFullBar = 200;

const DialogLayout& cltFHouseGoodEyeDlg::Layout() const
{
    using D = cltFHouseGoodEyeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7680, u"statictext_title"),
        Unnamed<CDUIButton>(7686, u"button_Help", Help<194>),
        Bind<&D::icon>(7681, u"listview_item"),
        Bind<&D::name>(7682, u"colorstatic_itemname"),
        Bind<&D::explanation>(7683, u"colorstatic_explain"),
        Bind<&D::nothingLeft>(7684, u"colorstatic_nopoint", kHidden),
        Bind<&D::study>(7685, u"button_ok", Click<&D::Study>),
        Bind<&D::barBack>(7690, u"imagestatic_barback", kHidden | kNoMouse),
        Bind<&D::bar>(7687, u"imagestatic_progressbar", kHidden | kNoMouse),
        Bind<&D::barHead>(7688, u"imagestatic_progressbarhead", kHidden | kNoMouse),
        Bind<&D::barTail>(7689, u"imagestatic_progressbartail", kHidden | kNoMouse),
        Unnamed<CDUIStatic>(7691, u"statictext_explain2", MessageBoxText(1186)),
        Bind<&D::call>(7692, u"button_call", MessageBoxText(1016), Click<&D::Call>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseGoodEye/DLG_HouseGoodEyeDlg.ddf",
        .dialog = u"dialog_housegoodeye",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(cltFHouseGoodEyeDlg, cltFHouseGoodEyeDlg::kId);

void cltFHouseGoodEyeDlg::OnCreate()
{
    // Taken once from the layout, since ShowBar needs it to work out how much of a length is left
    // for the body.
    headWidth = barHead->GetWidth();
    SetPosition(pclClient->GetScreenWidth() - GetWidth(), 85);
}

void cltFHouseGoodEyeDlg::SetGoodEyePiece(int32_t sofum, ItemKind item)
{
    const cltItemInfo* const info = FindItemInfo(item);
    const SofumRecord* const record = House().FindSofum(sofum);
    // A piece normally needs its record in the house; in a show house it may lack one. If the item
    // is unknown, the window keeps the piece it had.
    if (!info || (!record && !House().IsShowHouse()))
        return;
    cltItem shown;
    shown.SetNew(item.unique);
    shown.variant = int16_t(item.variant);
    if (record)
        shown.period = record->period;
    icon->RemoveAllItems();
    SetItemInfoToListView(icon, &shown);
    name->SetText(info->GetName());
    // A help text number of 0 or less means there is none, and the words of the piece before are
    // cleared.
    explanation->SetText(info->GetHelpTextId(0) > 0 ? ItemHelperText(info->GetHelpTextId(0)).Get() : u"");
    piece = { sofum, item.unique, item.variant };
    // Changing the piece breaks off a study under way, and nothing is sent for it.
    isStudying = false;
    SetGoodEyeAvailable(House().CanPraise());
}

void cltFHouseGoodEyeDlg::SetGoodEyeAvailable(bool on)
{
    study->SetEnabled(on);
    // A show house offers no call, even where studying is possible.
    call->SetEnabled(on && !House().IsShowHouse());
    barBack->SetVisible(on);
    nothingLeft->SetVisible(!on);
    ShowBar(0);
}

void cltFHouseGoodEyeDlg::Study()
{
    constexpr int16_t kLooks = 146;
    // A second press must not move the start, or the bar would begin again.
    if (isStudying)
        return;
    isStudying = true;
    start = pclClient->GetClock();
    pclClient->QueueEffectSound(kLooks);
    study->SetEnabled(false);
    call->SetEnabled(false);
}

void cltFHouseGoodEyeDlg::ShowBar(int32_t length)
{
    for (CDUIImageStatic* const part : { bar, barHead })
        part->SetVisible(length > 0);
    // The head counts towards the length: if it is 10 wide, a length of 100 gives a body of 90
    // with the head right behind it. For lengths below the head's width the body is 0 and the head
    // still shows whole.
    const int32_t body = std::max(length - headWidth, 0);
    bar->SetWidth(body);
    barTail->SetVisible(false);
    barHead->SetLocation(bar->GetX() + body, barHead->GetY());
}

void cltFHouseGoodEyeDlg::DrawHookBefore(int32_t, int32_t)
{
    constexpr uint32_t kTime = 1000;
    if (!isStudying)
        return;
    const uint32_t spent = pclClient->GetClock() - start;
    // After 250 of the 1000 the length is 250 * 200 / 1000 = 50. The cap keeps a late drawing from
    // going past 200.
    ShowBar(int32_t(std::min(spent, kTime) * kFullBar / kTime));
    if (spent < kTime)
        return;
    // Cleared before sending, so the next drawing does not send the same piece again.
    isStudying = false;
    Send(piece);
    SetGoodEyeAvailable(House().CanPraise());
}

void cltFHouseGoodEyeDlg::Call()
{
    if (House().GetMarks().IsGoodEyeActive())
        return Tell(NotifyText(2026));
    // Made at the first call and kept, so later calls show the same window again.
    if (!helper)
        helper = CreateChild<CFVisualGoodEyeDlg>();
    helper->Show();
}
