/*
 * Carries one piece under the mouse, from Begin until it is confirmed, laid or cancelled. Follow
 * previews the place and Click tries to use it; a refused place cancels the whole move. Furniture
 * that Click has put down can still be turned or cancelled until Confirm drops it. The pieces
 * belong to the decoration system, so the placer holds a bare pointer, and GetPiece asks the
 * system whether it still lives.
 */
#include "dialogs/housing/FurniturePlacer.h"

#include "game/char/OwnDoings.h"
#include "game/cltClient.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingManagerClient.h"

using namespace DECSYS;

static constexpr int16_t kPutDown = 137;
static constexpr int8_t kFurnished = 52, kPapered = 58, kTiled = 59;

static NDecorationSystem& System() { return House().GetDecorations(); }

// Trying a piece out is no furnishing.
static void NoteFurnishing(int8_t doing)
{
    if (House().GetEditKind() == HouseEditMode::kFurniture)
        NoteOwnDoing(doing);
}

static bool IsCover(const NDecoration& piece) { return piece.GetEditorKind() == EditorKind::Paint; }

// An alpha of 0 counts as a colour that is not set.
static DecorationColor Or(DecorationColor color, DecorationColor usual) { return color.alpha > 0 ? color : usual; }

NDecoration* FurniturePlacer::GetPiece() const
{
    return System().IsLiveDecoration(piece) ? const_cast<NDecoration*>(piece) : nullptr;
}

void FurniturePlacer::Begin(NDecoration& newPiece, bool stood)
{
    piece = &newPiece;
    stoodBefore = stood;
    isStanding = false;
    System().SetEditor(newPiece.GetEditorKind());
    if (!IsCover(newPiece))
        return;
    // A cover that is carried must not go on lying on its old surface.
    System().GetPaint().TakeOff(newPiece);
    System().GetPaint().SetPaintKind(newPiece.GetSpec().GetSpaceKind());
}

void FurniturePlacer::Follow(Point mouse)
{
    NDecoration* const carried = IsCarrying() ? GetPiece() : nullptr;
    if (!carried)
        return;
    // MoveTo both moves the piece and tells whether it may stand there. A refused place tints it
    // until a later move succeeds.
    if (IsCover(*carried))
        System().GetPaint().HoverAt(mouse.x, mouse.y, true);
    else if (System().GetPlacement().MoveTo(*carried, mouse.x, mouse.y))
        RestoreTint(carried->GetNode());
    else
        Tint(carried->GetNode(), Or(System().GetColor(ColorState::InvalidSticking), { { 0.8f, 0, 0 }, 0.6f }));
}

FurniturePlacer::Outcome FurniturePlacer::Click(Point mouse)
{
    NDecoration* const carried = IsCarrying() ? GetPiece() : nullptr;
    if (!carried)
        return Outcome::Nothing;
    if (IsCover(*carried))
    {
        NEditorPaint& paint = System().GetPaint();
        bool laid = paint.HoverAt(mouse.x, mouse.y, false);
        const bool replaces = House().GetEditKind() == HouseEditMode::kFurniture;
        // Takes off one cover after another until none is left. The carried one may be among them
        // and must survive, as it is laid just below. In the other edit modes the old covers stay.
        while (NDecoration* const old = laid && replaces ? paint.RemoveCurrentPanel() : nullptr)
            if (old != carried)
                System().DestroyDecoration(old); // one surface has one cover
        laid = laid && paint.ApplyCurrent(*carried);
        // The hover is cleared after ApplyCurrent, which needs the surface that HoverAt found.
        paint.ClearHover();
        // Cancel may destroy the piece, so carried must not be used after it.
        if (!laid)
            return Cancel(), Outcome::Failed;
        isStanding = true;
        pclClient->QueueEffectSound(kPutDown);
        NoteFurnishing(carried->GetSpec().GetSpaceKind() == SpaceKind::Tile ? kTiled : kPapered);
        return Outcome::Laid;
    }
    if (!System().GetPlacement().MoveTo(*carried, mouse.x, mouse.y))
        return Cancel(), Outcome::Failed;
    RestoreTint(carried->GetNode());
    isStanding = true;
    pclClient->QueueEffectSound(kPutDown);
    return Outcome::Stands;
}

void FurniturePlacer::Confirm()
{
    // Covers were finished and noted in Click; for them this merely lets go of the pointer.
    if (NDecoration* const standing = GetPiece(); standing && !IsCover(*standing))
    {
        System().GetPlacement().Drop(*standing);
        if (const DecorationColor& placed = System().GetColor(ColorState::EditMode); placed.alpha > 0)
            Tint(standing->GetNode(), placed); // until the furnishing ends
        NoteFurnishing(kFurnished);
    }
    piece = nullptr;
}

void FurniturePlacer::Cancel()
{
    // Fetched before the pointer is cleared, since GetPiece works from it.
    NDecoration* const carried = GetPiece();
    piece = nullptr;
    System().GetPaint().ClearHover();
    if (!carried)
        return;
    RestoreTint(carried->GetNode());
    // A new piece is destroyed, and so is one that stood before if the house fails to put it back.
    if (!stoodBefore || !House().ReplaceDecoration(*carried))
        System().DestroyDecoration(carried);
}
