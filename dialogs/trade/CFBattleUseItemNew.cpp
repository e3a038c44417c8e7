/*
 * Shows a marker above a fighter who is using an item, with bars for the steps and the failures.
 * Setup finds his cltSolStatus and unpacks the item and its steps from itemUse. Action then reads
 * the status anew, follows the figure on the screen and closes the window once there is nothing
 * left to show. UpdateBars compares with shownLeft and shownFails, so that a model plays only on a
 * change. IsOnField decides where the fighter is looked up, which layout is used and how large the
 * models are.
 */
#include "dialogs/trade/CFBattleUseItemNew.h"

#include "game/PlayerNews.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/cltBattleCharManager.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <iterator>

enum Model : int32_t
{
    kStepTaken,
    kFailed,
};

const DialogLayout& CFBattleUseItemNew::LayoutOf(bool isOnField)
{
    using D = CFBattleUseItemNew;
    // Both layouts have controls of the same names, so one table serves the two files.
    static constexpr ControlBinding controls[] = {
        Bind<&D::icon>(5367, u"staticimg_icon", kNoMouse),
        Bind<&D::failBars>(5368, u"img_redbar%d", From(1), kNoMouse | kHidden),
        Bind<&D::stepBars>(5371, u"img_bluebar%d", From(1), kNoMouse | kHidden),
    };
    constexpr int32_t kSeldom = 60'000; // the balloon manager steps it
    static constexpr DialogLayout inBattle = { .file = u"DUI/Data/BattleUseItem/DLG_BattleUseItemNormal.ddf",
        .dialog = u"dialog_battleuseitem",
        .controls = controls,
        .actionMs = kSeldom };
    static constexpr DialogLayout onField = { .file = u"DUI/Data/BattleUseItem/DLG_BattleUseItemBF.ddf",
        .dialog = u"dialog_battleuseitem",
        .controls = controls,
        .actionMs = kSeldom };
    return isOnField ? onField : inBattle;
}
REGISTER_DIALOG(CFBattleUseItemNew, { CFBattleUseItemNew::kId, CFBattleUseItemNew::kSpareId });

const DialogLayout& CFBattleUseItemNew::Layout() const { return LayoutOf(IsOnField()); }

void CFBattleUseItemNew::OnCreate()
{
    SetOptionFlag(DLG_OPTION_MSG_OFF, true);
    SetOptionFlag(DLG_OPTION_HAVENOTFOCUS, true);
    const float size = IsOnField() ? 3 : 4.5f;
    models.SetOwner(this);
    models.LoadModel(kStepTaken, u"NGimg\\BattleUseItem\\BattleUseItem_action_G1.nif", size);
    models.LoadModel(kFailed, u"NGimg\\BattleUseItem\\BattleUseItem_cancel_R1.nif", size);
}

// --- Whom it follows -------------------------------------------------------------------------------------------------

static const cltBFCharClient* FindFighter(int32_t index) { return FieldFighters().GetFighter(index); }

const cltSolStatus* CFBattleUseItemNew::FindStatus() const
{
    if (IsOnField())
    {
        const cltBFCharClient* const fighter = FindFighter(owner);
        return fighter ? &fighter->GetStatus() : nullptr;
    }
    // Slot 0 counts as nobody here, while on the battlefield the number 0 is passed on to the
    // lookup.
    const cltPersonInfoChild* const person = owner > 0 ? FindPerson({ owner }) : nullptr;
    return person ? person->GetSolStatus(squadSlot) : nullptr;
}

bool CFBattleUseItemNew::FindFigure(Rect& place) const
{
    if (IsOnField())
    {
        const cltBFCharClient* const fighter = FindFighter(owner);
        // The comma stores the rectangle and then yields true, so place is written only if the
        // fighter is found.
        return fighter && (place = fighter->GetScreenRect(), true);
    }
    const cltBattleChar* const figure = pclClient->GetBattleChars().FindFigure({ owner }, squadSlot);
    return figure && (place = figure->GetScreenRect(), true);
}

bool CFBattleUseItemNew::Setup(int32_t newOwner, int32_t newSquadSlot)
{
    owner = newOwner;
    squadSlot = newSquadSlot;
    const cltSolStatus* const status = owner >= 0 && squadSlot >= 0 ? FindStatus() : nullptr;
    // The low 16 bits are the item, the next 8 its steps and the top 8 the steps done: 0x01030064
    // is item 100 with 3 steps, 1 of them done.
    item = status ? int32_t(status->itemUse & 0xFFFF) : 0;
    if (item == 0)
        return false;
    steps = int32_t(status->itemUse >> 16 & 0xFF);
    SetItemIcon(icon, { item });
    // Places the window and fills the bars at once, without waiting for the first step from
    // outside.
    Action();
    return true;
}

// --- Each frame ------------------------------------------------------------------------------------------------------

void CFBattleUseItemNew::Action()
{
    Rect figure;
    const cltSolStatus* const status = FindStatus();
    // UpdateBars sets done after this test, so the last state is still drawn and the window closes
    // at the following call.
    if (!status || !FindFigure(figure) || (status->itemUse == 0 && status->fails == 0) || done)
        return CloseDialog();
    // Centres the window above the figure: one from 100 to 180 and a width of 60 give 100 + (180 -
    // 60 - 100) / 2 = 110.
    const Point place{ figure.left + (figure.right - GetWidth() - figure.left) / 2, figure.top - GetHeight() };
    if (place != Point{ GetX(), GetY() })
        SetPosition(place.x, place.y);
    ShowTip();
    UpdateBars(steps - int32_t(status->itemUse >> 24), status->fails);
}

void CFBattleUseItemNew::ShowTip() const
{
    // Looks for the cursor itself, in the window's own coordinates: a mouse at x 130 over a window
    // at 100 is tested at 30. A tip that the icon already owns is not set up again at each frame.
    const CDUIDialogResourceManager* const shown = GetResourceManager();
    const Point mouse = shown ? shown->GetCursorPos() : Point();
    if (shown && icon->ContainsPoint(mouse.x - GetX(), mouse.y - GetY()) && shown->GetToolTipOwner() != icon &&
        !shown->IsCoveredAt(mouse, *this))
        GetResourceManager()->ShowToolTip(ItemName({ item }).c_str(), icon);
}

void CFBattleUseItemNew::Restart(int32_t model)
{
    models.HideModel(model);
    models.PlaceModel(model, GetWidth() / 2, GetHeight() / 2 + (IsOnField() ? 2 : 0));
    models.ShowModel(model);
}

void CFBattleUseItemNew::UpdateBars(int32_t left, int32_t fails)
{
    constexpr int32_t kMaxFails = 2;
    constexpr int16_t kGivenUp = 49;
    // Below 0 when the status counts more steps done than Setup has read as the total.
    if (left < 0)
        return CloseDialog();
    if (fails != shownFails)
    {
        Restart(kFailed);
        // Two failures only play the model; the third also sounds and ends the display.
        if (fails > kMaxFails)
        {
            pclClient->QueueEffectSound(kGivenUp);
            done = true;
        }
    }
    if (left != shownLeft)
    {
        // shownLeft is -1 until the first call, so a window that has just opened does not play a
        // step.
        if (shownLeft >= 0)
            Restart(kStepTaken);
        done |= left >= steps;
    }
    shownFails = fails;
    shownLeft = left;
    for (int32_t i = 0; i < int32_t(std::size(failBars)); i++)
    {
        failBars[i]->SetVisible(i < fails);
        // left - steps + 3 is 3 minus the steps done: after 1 step both bars show, after 2 only
        // the first, after 3 none.
        stepBars[i]->SetVisible(i < left - steps + 3);
    }
}
