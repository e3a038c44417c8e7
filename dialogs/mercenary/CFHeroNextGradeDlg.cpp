/*
 * Shows the player's character in his evolved kind, lets him step through the looks on offer and
 * asks for the promotion. OnCreate settles the kind and turns the present look into places in the
 * lists; ChangePart moves those places, and ShowFigure and AskNextGrade each turn them back into
 * ids, one for the stage and one for the request. When keepsLook is set, both leave the present
 * look as it is. The request goes out only from the callback of the question, after the needed
 * item has been found.
 */
#include "dialogs/mercenary/CFHeroNextGradeDlg.h"

#include "dialogs/login/HeroFigure.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/Mercenaries.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

// The order is relied on elsewhere: OnCreate takes row 3 for the skins, and ShowFigure reads rows
// 0 to 3 as hair, hair colour, head and skin.
static constexpr int32_t kLists[] = { kHair, kHairColours, kHeads, kSkins }; // by row

const DialogLayout& CFHeroNextGradeDlg::Layout() const
{
    using D = CFHeroNextGradeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10840, u"imagestatic_titleleft", kNoMouse),
        Unnamed<CDUIImageStatic>(10841, u"imagestatic_titleright", kNoMouse),
        Unnamed<CDUIImageStatic>(10842, u"imagestatic_adjustbg", kNoMouse),
        Unnamed<CDUIImageStatic>(10843, u"imagestatic_topleft", kNoMouse),
        Unnamed<CDUIImageStatic>(10844, u"imagestatic_topright", kNoMouse),
        Unnamed<CDUIImageStatic>(10845, u"imagestatic_bottomleft", kNoMouse),
        Unnamed<CDUIImageStatic>(10846, u"imagestatic_bottomright", kNoMouse),
        Bind<&D::turns>(10847, u"button_charadjust%d", From(1)),
        Bind<&D::left>(10852, u"button_charpartleft%d", From(1), Click<&D::ShowPrevious>),
        Bind<&D::right>(10857, u"button_charpartright%d", From(1), Click<&D::ShowNext>),
        Bind<&D::titles>(10862, u"statictext_parttitle%d", From(1)),
        Bind<&D::parts>(10867, u"statictext_charpart%d", From(1), kLineCentre),
        Unnamed<CDUIStatic>(10838, u"statictext_title"),
        Unnamed<CDUIStatic>(10839, u"statictext_shapetitle", kLineLeft),
        Bind<&D::note>(10872, u"statictext_shapetitleinfo"),
        Unnamed<CDUIButton>(10873, u"button_nextgrade", Click<&D::AskNextGrade>),
        CloseButton(u"button_cancel", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HeroNextGrade/DLG_HeroNextGrade.ddf",
        .dialog = u"dialog_HeroNextGrade",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::Elsewhere,
        .beside = Beside::Nobody,
    };
    return layout;
}
REGISTER_DIALOG(CFHeroNextGradeDlg, CFHeroNextGradeDlg::kId);

void CFHeroNextGradeDlg::OnCreate()
{
    constexpr int32_t kFifthGrade = 5, kLastStep = 4449, kNextStep = 3036, kSkinRow = 3;
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    kind = self ? self->GetEvolvedKind() : 0;
    const cltKindInfo* const now = person ? person->GetMaster().GetKindInfo() : nullptr;
    keepsLook = now && IsSuperHeroBowKind(now->GetKind());
    note->SetText(InterfaceText(now && now->GetGradeInfo().grade == kFifthGrade ? kLastStep : kNextStep).Get());
    for (int32_t row = 0; person && row < kRows; row++)
    {
        const int32_t shown = person->GetLookValues().shapes[kLists[row]];
        // A shape that is not in the list gives a negative slot, and the row then starts at the
        // first one.
        chosen[row] = std::max(tables.FindSlot(kLists[row], shown), 0);
        NamePart(row);
    }
    // The skin row is hidden for everyone, the other three only when the look is kept. A hidden
    // skin row still has its chosen place, which goes into the figure and the request.
    for (int32_t row = keepsLook ? 0 : kSkinRow; row < kRows; row++)
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ left[row], right[row], titles[row], parts[row] })
            control->SetVisible(false);
}

void CFHeroNextGradeDlg::Show()
{
    // A second call while the dialog is open must not enter the dressing room again; OnDestroy
    // leaves it once, after clearing the stage.
    if (IsVisible())
        return;
    ShowDressingRoom(true);
    SetVisible(true);
    ShowFigure();
}

void CFHeroNextGradeDlg::OnDestroy()
{
    stage.Clear();
    ShowDressingRoom(false);
}

// The figure turns and comes nearer as long as the buttons are held.
void CFHeroNextGradeDlg::Action()
{
    constexpr float turnSpeed = 120; // degrees a second
    if (!IsVisible())
        return;
    const float seconds = float(pclClient->GetFrameTime()) / 1000;
    // Scaled by the frame time, so the speed does not hang on the frame rate: a frame of 50 ms
    // turns the figure by 120 * 0.05 = 6 degrees. Both buttons held together cancel out. Approach
    // gets the bare direction, with no time in it.
    stage.Turn(turnSpeed * seconds * float(turns[1]->IsBeingPressed() - turns[0]->IsBeingPressed()));
    stage.Approach(float(turns[2]->IsBeingPressed() - turns[3]->IsBeingPressed()));
    turns[2]->SetEnabled(!stage.IsNearest());
    turns[3]->SetEnabled(!stage.IsFarthest());
}

void CFHeroNextGradeDlg::NamePart(int32_t row)
{
    if (const ShapePartEntry* const entry = tables.GetEntry(kLists[row], chosen[row]))
        parts[row]->SetText(entry->name);
}

int32_t CFHeroNextGradeDlg::CountChoices(int32_t row) const
{
    constexpr int32_t ofStaffs = 6, hairOfWhips = 7;
    const int32_t usual = CountHeroLooks(kLists[row], kind);
    // For staffs the count is cut to 6 in each row, so 9 becomes 6 but 4 stays 4; for whips the
    // hair count is 7 whatever the usual one is.
    return IsKestroStaffKind(kind)                          ? std::min(usual, ofStaffs)
           : IsKestroWhipKind(kind) && kLists[row] == kHair ? hairOfWhips
                                                            : usual;
}

// On to the next entry that there is, round the list.
void CFHeroNextGradeDlg::ChangePart(int32_t row, int32_t step)
{
    const int32_t slots = CountChoices(row);
    int32_t slot = chosen[row];
    // At most one full round, so a list with no other entry ends where it began; with no slots the
    // loop is not entered and nothing is divided by zero.
    for (int32_t tries = 0; tries < slots; tries++)
    {
        // Adding slots keeps a step back from going negative: with 8 slots, from 0 by -1 gives (0
        // - 1 + 8) % 8 = 7. A start beyond the count is folded into it.
        slot = (slot + step + slots) % slots;
        if (tables.GetEntry(kLists[row], slot))
        {
            chosen[row] = slot;
            NamePart(row);
            break;
        }
    }
    if (IsVisible())
        ShowFigure();
}

void CFHeroNextGradeDlg::ShowFigure()
{
    cltCharAppearance look;
    const cltCharClient* const self = FindOwnChar();
    // The look is filled from the own character first, so what is not chosen here stays as he has
    // it.
    if (!self || !kind || !self->GetSolAppearance(look, 0))
        return;
    if (keepsLook)
        return stage.Show(kind, look);
    const auto idOf = [&](int32_t row)
    {
        const ShapePartEntry* const entry = tables.GetEntry(kLists[row], chosen[row]);
        return entry ? entry->id : int16_t(0);
    };
    look.hair = idOf(0);
    look.hairMap = idOf(1);
    look.head = idOf(2);
    look.skin = idOf(3);
    stage.Show(kind, look);
}

void CFHeroNextGradeDlg::AskNextGrade()
{
    constexpr int32_t kTitle = 964, kQuestion = 965, kPromotion = 40, kNeeded = 27, kPromotionItem = 77;
    const cltKindInfo* const next = FindKindInfo(kind);
    // Only grades 5 and 6 have a promotion item, 55 and 56; for other grades the click ends
    // silently.
    const int32_t grade = next ? next->GetGradeInfo().grade : 0, needed = grade == 5 ? 55 : grade == 6 ? 56 : 0;
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!needed || !self)
        return;
    if (!self->FindCarriedItemOfSubKind(kOwnSlot, kPromotionItem, needed, false))
    {
        if (const cltItemInfo* const item = pclClient->GetItemManager().FindItemInfoByKeys(kPromotionItem, needed))
            Tell(TextId{ .table = 0, .id = kNeeded }.With(u"itemname", item->GetName(), u"$itemnum", 1).c_str(),
                kLineGold);
        return;
    }
    pclClient->QueueEffectSound(kPromotion);
    HeroPromotion request{ .kind = kind };
    // All present shapes go in first, and the loop then overwrites those of the four rows. A row
    // without an entry keeps its present shape, and the size changes only along with the skin.
    std::ranges::copy(self->GetLookValues().shapes, request.shapes);
    request.size = self->GetLookValues().size;
    for (int32_t row = 0; row < kRows && !keepsLook; row++)
        if (const ShapePartEntry* const entry = tables.GetEntry(kLists[row], chosen[row]))
        {
            request.shapes[kLists[row]] = entry->id;
            if (kLists[row] == kSkins)
                request.size = int16_t(entry->value);
        }
    // The request is held by value, so a part changed while the question is open does not alter
    // what is sent.
    Ask(MessageBoxText(kTitle), MessageBoxText(kQuestion),
        [this, request]
        {
            Send(request);
            CloseDialog();
        });
}
