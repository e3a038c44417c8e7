/*
 * Lets the player turn, reverse, keep, move or cancel the piece that a FurniturePlacer holds. Open
 * stores the placer and three answers, then shows the window. Turning and reversing act on the
 * piece at once and leave the window open, while the other three buttons hide it and call the
 * stored answer. A draw hook repeats the turn while a button is held.
 */
#include "dialogs/housing/CFPopupFurnitureRotateDlg.h"

#include "dialogs/housing/FurniturePlacer.h"
#include "game/cltClient.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIButton.h"

#include <numbers>

const DialogLayout& CFPopupFurnitureRotateDlg::Layout() const
{
    using D = CFPopupFurnitureRotateDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::left>(7653, u"button_rotateleft", Click<&D::TurnLeft>),
        Bind<&D::right>(7654, u"button_rotateright", Click<&D::TurnRight>),
        Bind<&D::ok>(7655, u"button_ok", Click<&D::Keep>),
        Bind<&D::relocation>(7657, u"button_relocation", Click<&D::Move>),
        Bind<&D::reverse>(7658, u"button_reverse", Click<&D::Reverse>),
        Bind<&D::cancelButton>(7656, u"button_cancel", Click<&D::Cancel>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseHoldDesignDlg/DLG_FurnitureRotateDlg.ddf",
        .dialog = u"dialog_furniturerotatedlg",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFPopupFurnitureRotateDlg, CFPopupFurnitureRotateDlg::kId, CFPopupFurnitureRotateDlg::kPreviewId);

void CFPopupFurnitureRotateDlg::OnCreate()
{
    // Turn queues a sound of its own, and the buttons' click sound would come on top of it.
    left->SetClickSound(false);
    right->SetClickSound(false);
    for (CDUIButton* const button : { left, right, ok, relocation, reverse, cancelButton })
        button->SetAlpha(0.6f); // the piece is below
}

void CFPopupFurnitureRotateDlg::Open(
    FurniturePlacer& newPlacer, Point at, Answer newKeep, Answer newMove, Answer newCancel)
{
    // Kept by address, so the placer has to live as long as the window may use it.
    placer = &newPlacer;
    keep = std::move(newKeep);
    move = std::move(newMove);
    cancel = std::move(newCancel);
    const DECSYS::NDecoration* const piece = placer->GetPiece();
    if (!piece)
        return;
    // The piece's spec decides which buttons make sense: those without a method behind them are
    // hidden.
    const bool turns = piece->GetSpec().HasMethod("Rotation");
    left->SetVisible(turns);
    right->SetVisible(turns);
    reverse->SetVisible(piece->GetSpec().HasMethod("Reverse"));
    // Centres the window on the point: with x at 500 and a width of 200 the left edge is at 400.
    SetPosition(at.x - GetWidth() / 2, at.y - GetHeight() / 2);
    KeepOnScreen();
    Show();
}

void CFPopupFurnitureRotateDlg::Turn(int32_t eighths)
{
    // An eighth of a full turn, 45 degrees; the left button passes -1 and the right one 1.
    constexpr float kEighth = std::numbers::pi_v<float> / 4;
    constexpr int16_t kSound = 138;
    DECSYS::NDecoration* const piece = placer ? placer->GetPiece() : nullptr;
    if (!piece)
        return;
    DECSYS::NDecorationSystem& system = House().GetDecorations();
    system.GetPlacement().Rotate(*piece, kEighth * float(eighths));
    turnedAt = pclClient->GetClock();
    pclClient->QueueEffectSound(kSound);
}

// A button that is held goes on turning.
void CFPopupFurnitureRotateDlg::DrawHookBefore(int32_t, int32_t)
{
    constexpr uint32_t kPause = 1000;
    if (!left->IsBeingPressed() && !right->IsBeingPressed())
        turnedAt = pclClient->GetClock(); // counted from the press: its own turn comes with the click
    // Turn sets turnedAt anew, so a held button makes one step each time more than kPause has gone
    // by, not one with every frame.
    if (pclClient->GetClock() - turnedAt <= kPause)
        return;
    if (left->IsBeingPressed())
        TurnLeft();
    else if (right->IsBeingPressed())
        TurnRight();
}

void CFPopupFurnitureRotateDlg::Reverse()
{
    if (DECSYS::NDecoration* const piece = placer ? placer->GetPiece() : nullptr)
        piece->Invoke("Reverse");
}

void CFPopupFurnitureRotateDlg::End(const Answer& answer)
{
    const Answer told = answer; // it may open this window anew
    // Hidden before the answer is called: a window that the answer opens again would otherwise
    // vanish straight away.
    Hide();
    if (told)
        told();
}
