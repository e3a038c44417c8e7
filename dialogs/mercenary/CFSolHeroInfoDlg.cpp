/*
 * Fills a window with the mercenary kinds of grade three or higher and highlights those in the
 * player's squad. OnCreate walks the kind numbers upward, lets one helper decide who belongs and
 * another who is led, and gives each match the next free portrait and name. Places left without a
 * match are hidden.
 */
#include "dialogs/mercenary/CFSolHeroInfoDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFSolHeroInfoDlg::Layout() const
{
    using D = CFSolHeroInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3203, u"statictext_title"),
        Bind<&D::portraits>(3190, u"imagestatic_heroimage%d", From(1)),
        Bind<&D::names>(3177, u"statictext_heroname%d", From(1)),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"Dui/Data/SolHeroInfo/DLG_SolHeroInfo.ddf",
        .dialog = u"dialog_SolHeroInfo",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFSolHeroInfoDlg, CFSolHeroInfoDlg::kId);

static bool IsHeroMercenary(int32_t kind)
{
    constexpr int32_t kLowestGrade = 3;
    const cltKindInfo* const info = FindKindInfo(kind);
    return info && info->HasAtbFlag(KindFlag::SOL) && info->GetGradeInfo().set &&
           info->GetGradeInfo().grade >= kLowestGrade;
}

static bool IsLed(int32_t kind)
{
    // Without an own person the loop's condition fails before the first step and nobody counts as
    // led. Place 0 is left out of the comparison.
    const cltPersonInfoChild* const self = FindOwnPerson();
    for (int32_t place = 1; self && place < cltPersonInfo::kSquad; place++)
        if (self->GetSol(place)->GetKind() == kind)
            return true;
    return false;
}

void CFSolHeroInfoDlg::OnCreate()
{
    constexpr int32_t kFirstKind = 10;
    constexpr Color kLed = 0xFFFFCA05, kOther = 0xFFB9BDC8;
    int32_t count = 0;
    for (int32_t kind = kFirstKind; kind <= cltKindInfoSet::kMaxKind && count < kHeroes; kind++)
    {
        if (!IsHeroMercenary(kind))
            continue;
        const bool led = IsLed(kind);
        SetCharPortrait(portraits[count], kind, led);
        names[count]->SetText(FindKindName(kind));
        names[count]->SetTextColor(led ? kLed : kOther);
        count++;
    }
    // count still holds the number of places filled above: after ten matches, places 10 and 11 are
    // hidden.
    for (; count < kHeroes; count++)
    {
        portraits[count]->SetVisible(false);
        names[count]->SetVisible(false);
    }
}
