/*
 * Shows a squad member, or just a kind in preview, with the terms of promotion or dismissal, and
 * sends the matching request. SetMode is the way in: it stores mode, place, kind and level, from
 * which the texts, buttons and figure are drawn. Action compares kind and level with the living
 * member and runs SetMode again when they differ. Promote and Dismiss look the member up afresh,
 * and the answers to their questions work from a captured PickedMember instead of place.
 */
#include "dialogs/mercenary/CFSolGradeFireDlg.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/PersonalShopInfo.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/Mercenaries.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/DialogPlaces.h"

const DialogLayout& CFSolGradeFireDlg::Layout() const
{
    using D = CFSolGradeFireDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3616, u"statictext_title", DT_LEFT),
        Bind<&D::text>(3617, u"editbox_explain"),
        Bind<&D::error>(3618, u"editbox_errmsg", DT_CENTER | DT_VCENTER, kHidden),
        Bind<&D::promote>(3619, u"button_grade", Click<&D::Promote>),
        Bind<&D::dismiss>(3620, u"button_fire", kHidden, Click<&D::Dismiss>),
        Bind<&D::figure>(3622, u"imagestatic_solback", kNoMouse),
        On<&D::CloseDialog>(kCloseButton),
    };
    // Returned by reference, so the layout and the table it names must outlive the call; hence
    // static.
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolGradeFire/DLG_GradeFire.ddf",
        .dialog = u"dialog_tsolgradefire",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFSolGradeFireDlg, CFSolGradeFireDlg::kId);

void CFSolGradeFireDlg::OnCreate() { ScalePosition(*this); }

const cltSolInfo* CFSolGradeFireDlg::FindMember() const
{
    // In preview, place holds a kind number, which could fall within the squad's range, so the
    // mode must be tested too. Place 0 is the hero, not a mercenary.
    const cltPersonInfoChild* const self = FindOwnPerson();
    const bool isMember = self && mode != kPreview && place > 0 && place < cltPersonInfo::kSquad;
    return isMember ? self->GetSol(place) : nullptr;
}

void CFSolGradeFireDlg::Action()
{
    // A finished promotion shows here as a new kind, a gained level as a new level. When
    // FindMember gives null, the last texts stay.
    const cltSolInfo* const sol = FindMember();
    if (IsVisible() && sol && (sol->GetKind() != kind || sol->GetLevel() != level))
        SetMode(place, mode);
}

void CFSolGradeFireDlg::SetMode(int32_t slotOrKind, int32_t newMode)
{
    // FindMember reads mode and place, so both are set before it is called.
    mode = newMode;
    place = slotOrKind;
    const cltSolInfo* const sol = FindMember();
    kind = mode == kPreview ? slotOrKind : sol ? sol->GetKind() : 0;
    level = sol ? sol->GetLevel() : 0;
    // What follows uses FindKindInfo(kind) without a null test, so a kind without a record or
    // grade data must end here.
    const cltKindInfo* const info = FindKindInfo(kind);
    if (!info || !info->GetGradeInfo().set)
        return CloseDialog();
    promote->SetVisible(mode != kDismissal);
    dismiss->SetVisible(mode == kDismissal);
    Describe();
    SetVisible(true);
    ShowModel();
}

// --- What it shows ---------------------------------------------------------------------------------------------------

void CFSolGradeFireDlg::Describe()
{
    constexpr int32_t kNoMore = 650;
    // Dismissal needs no next grade. Otherwise text and error take turns, and promote stays
    // disabled in preview, where there is no member to promote.
    const bool possible = mode == kDismissal || FindKindInfo(kind)->HasNextGrade();
    text->SetVisible(possible);
    error->SetVisible(!possible);
    error->SetText(InterfaceText(kNoMore).Get());
    promote->SetEnabled(possible && mode != kPreview);
    text->SetText(!possible ? std::u16string() : mode == kDismissal ? DescribeDismissal() : DescribePromotion());
}

std::u16string CFSolGradeFireDlg::DescribePromotion() const
{
    constexpr int32_t kFromTo = 651, kNeeds = 378, kChoice = 447;
    const GradeInfo& grade = FindKindInfo(kind)->GetGradeInfo();
    // Counts the grades open to this kind; entries of 0 or less don't count. In preview, two open
    // grades pass 1 to the kChoice text and three pass 2. A member's text names next[0], the grade
    // RequestPromotion sends.
    int32_t steps = 0;
    for (const int32_t next : grade.next)
        steps += next > 0;
    const std::u16string next = mode == kPreview && steps > 1 ? InterfaceText(kChoice).WithValues(steps == 2 ? 1 : 2)
                                                              : std::u16string(FindKindName(grade.next[0]));
    const std::u16string way =
        InterfaceText(kFromTo).With(u"prevgrade", FindKindName(kind), u"nextgrade", next.c_str());
    // A preview has no member to ask about, so its needs come from the kind's own grade data.
    const SolGradeNeeds needs =
        mode == kPreview
            ? SolGradeNeeds{ .item = grade.values[0], .itemCount = grade.values[1], .minLevel = grade.heroLevel }
            : pclClient->GetPersonInfoManager().GetSolGradeRecord(kOwnSlot, place);
    return InterfaceText(kNeeds).With(u"grade", way.c_str(), u"$minlevel", needs.minLevel, u"needitem",
        ItemName({ needs.item }), u"$neednum", needs.itemCount);
}

std::u16string CFSolGradeFireDlg::DescribeDismissal() const
{
    constexpr int32_t kForm = 379;
    return InterfaceText(kForm).With(u"solname", FindKindName(kind), u"$level", level, u"$money",
        pclClient->GetPersonInfoManager().GetGradeCost(kOwnSlot, place));
}

// Without a member's appearance the view gets null and has only the kind to go by.
void CFSolGradeFireDlg::ShowModel()
{
    cltCharAppearance look;
    const cltCharClient* const self = FindOwnChar();
    const bool isDressed = mode != kPreview && self && self->GetSolAppearance(look, place);
    view.Show(*figure, kind, isDressed ? &look : nullptr, kShowAll);
}

// --- Promotion -------------------------------------------------------------------------------------------------------

void CFSolGradeFireDlg::Promote()
{
    constexpr int32_t kCannot = 652;
    if (!FindMember())
        return;
    if (!FindKindInfo(kind)->HasNextGrade())
    {
        error->SetText(InterfaceText(kCannot).Get());
        error->SetVisible(true);
        return;
    }
    // Exactly the needed count is enough: with 5 needed, 5 sends the request at once and 4 leads
    // to the question.
    const SolGradeNeeds needs = pclClient->GetPersonInfoManager().GetSolGradeRecord(kOwnSlot, place);
    if (FindOwnPerson()->CountMasterItems(int16_t(needs.item), 0) < needs.itemCount)
        AskForShortage();
    else
        RequestPromotion(PickedMember::InSquad(place), false);
}

// The shop may have what he lacks; meanwhile it can arrive.
void CFSolGradeFireDlg::AskForShortage()
{
    constexpr int32_t kTitle = 218, kQuestion = 1207, kStillShort = 2051;
    const SolGradeNeeds needs = pclClient->GetPersonInfoManager().GetSolGradeRecord(kOwnSlot, place);
    const cltItemInfo* const item = FindItemInfo({ needs.item });
    const char16_t* const name = item ? item->GetName() : u"";
    const PickedMember member = PickedMember::InSquad(place);
    AskAbout(
        InterfaceText(kTitle),
        MessageBoxText(kQuestion).With(u"Itemname1", name, u"Itemname2", name, u"$Itemnum", needs.itemCount),
        [this, needs, member]
        {
            // needs and member are copies from the time of asking, so the answer concerns the same
            // place even if the dialog has since turned to another.
            if (FindOwnPerson()->CountMasterItems(int16_t(needs.item), 0) >= needs.itemCount)
                return RequestPromotion(member, true);
            error->SetText(NotifyText(kStillShort).Get());
            error->SetVisible(true);
            Tell(NotifyText(kStillShort));
        },
        member);
}

static bool IsLocked(int32_t item)
{
    // With the lock switched off nothing counts as locked, whatever the list holds.
    cltCharClient* const self = FindOwnChar();
    if (!self || !self->GetItemLockOn())
        return false;
    for (const cltItem& locked : self->GetItemLocks().goods)
        if (locked.unique == item)
            return true;
    return false;
}

void CFSolGradeFireDlg::RequestPromotion(const PickedMember& member, bool afterShortage)
{
    constexpr int32_t kItIsLocked = 1114;
    // Being static, it can't lean on place or kind: all is read again through member, and the
    // grade asked for follows the kind he has now.
    const SolGradeNeeds needs = pclClient->GetPersonInfoManager().GetSolGradeRecord(kOwnSlot, member.GetPlace());
    const cltSolInfo* const sol = FindOwnPerson()->GetSol(member.GetPlace());
    if (!sol || !sol->GetKindInfo())
        return;
    if (IsLocked(needs.item))
        return Tell(NotifyText(kItIsLocked));
    Send(PromoteRequest{ .place = member,
        .kind = sol->GetKindInfo()->GetGradeInfo().next[0],
        .items = needs.itemCount,
        .afterShortage = afterShortage });
}

// --- Dismissal -------------------------------------------------------------------------------------------------------

void CFSolGradeFireDlg::Dismiss()
{
    constexpr int32_t kTooPoor = 695, kNever = 1393, kTitle = 217, kLent = 1394, kOwn = 445, kStillWears = 1247;
    const cltSolInfo* const sol = FindMember();
    if (!sol)
        return;
    // The same sum DescribeDismissal shows. Money that just equals the cost is enough.
    const int64_t cost = pclClient->GetPersonInfoManager().GetGradeCost(kOwnSlot, place);
    if (cost > FindOwnPerson()->GetMoney())
        return Tell(NotifyText(kTooPoor));
    if (sol->GetKindInfo()->GetEtcFlag1())
        return Tell(MessageBoxText(kNever));
    const PickedMember member = PickedMember::InSquad(place);
    AskAbout(
        InterfaceText(kTitle),
        MessageBoxText(IsLent(*sol) ? kLent : kOwn)
            .With(u"solname", FindKindName(kind), u"$level", level, u"$money", cost),
        [this, member]
        {
            // His gear can change while the question is open, so it is tested at the answer.
            // Anything still worn stops the request and leaves the dialog open.
            const cltSolInfo* const dismissed = FindOwnPerson()->GetSol(member.GetPlace());
            const bool keepsItems = dismissed && (dismissed->IsSlot(0) || dismissed->IsSlot(1));
            if (keepsItems && dismissed->GetItemInfo() && !dismissed->GetItemInfo()->IsWornEmpty())
                return Tell(NotifyText(kStillWears));
            Send(DismissRequest{ .place = member });
            CloseDialog();
        },
        member);
}
