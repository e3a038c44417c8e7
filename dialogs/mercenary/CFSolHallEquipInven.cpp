/*
 * Shows a mercenary from the hall with his figure, his worn items and three tabs of values.
 * ShowHallSol and ShowHallSolSecond differ only in the table they read; both go through ShowStored
 * to ShowHallSolRecord, which takes a copy of the record and fills the window. ShowTab then builds
 * its text from that copy, the stored rest of the rent and the title, so these must be set before
 * it runs.
 */
#include "dialogs/mercenary/CFSolHallEquipInven.h"

#include "dialogs/mercenary/SolTexts.h"
#include "dialogs/mercenary/WornPlaces.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/item/cltPItemInfo.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

// Defaulted here, where the type sol owns is complete, as deleting it through a unique_ptr
// requires.
CFSolHallEquipInven::CFSolHallEquipInven() = default;
CFSolHallEquipInven::~CFSolHallEquipInven() = default;

const DialogLayout& CFSolHallEquipInven::Layout() const
{
    using D = CFSolHallEquipInven;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(4901, u"imagestatic_entirebg", kNoMouse),
        Unnamed<CDUIImageStatic>(4882, u"imagestatic_deck", kNoMouse),
        Bind<&D::title>(4843, u"statictext_title", kLineCentre),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Bind<&D::figure>(4903, u"colorstatic_modelbg", kNoMouse),
        Unnamed<CDUIImageStatic>(4909, u"imagestatic_battleinfo", kNoMouse),
        Unnamed<CDUIImageStatic>(4910, u"imagestatic_etcinfo", kNoMouse),
        Unnamed<CDUIImageStatic>(4911, u"imagestatic_magicinfo", kNoMouse),
        Bind<&D::tabs>(4904, u"button_%sinfo", Each{ kMemberTabNames }, Click<&D::ShowTab>),
        Unnamed<CDUIImageStatic>(4860, u"imagestatic_%s", Each{ kWornPlaceNames }, kNoMouse),
        Bind<&D::places>(4844, u"listview_%s", Each{ kWornPlaceNames }),
        Unnamed<CDUIImageStatic>(4977, u"imagestatic_explain", kNoMouse),
        Bind<&D::values>(4978, u"editbox_explain"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolEquipInven/DLG_SolEquipInven.ddf",
        .dialog = u"dialog_SolEquipInven",
        .controls = controls,
        .reopen = Reopen::Closes,
    };
    return layout;
}
REGISTER_DIALOG(CFSolHallEquipInven, CFSolHallEquipInven::kId);

void CFSolHallEquipInven::OnCreate()
{
    values->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    for (int32_t i = 0; i < kTabs; i++)
        tabs[size_t(i)]->SetCaptionText(InterfaceText(kMemberTabTexts[i]).Get());
}

// The index counts over all pages, as CFSolHallDlg::IndexOf does: place 3 on page 1 is 13.
void CFSolHallEquipInven::ShowHallSol(int32_t index)
{
    ShowStored(pclClient->GetPersonInfoManager().GetTableEntry(kOwnSlot, index));
}

void CFSolHallEquipInven::ShowHallSolSecond(int32_t index)
{
    ShowStored(pclClient->GetPersonInfoManager().GetSecondTableEntry(kOwnSlot, index));
}

void CFSolHallEquipInven::ShowStored(const cltStoredSolInfo* stored)
{
    constexpr int32_t kNoPlace = 181, kNobody = 180;
    // Two failures are told apart: null means there is no such place, an unused entry means nobody
    // waits in it.
    if (stored && stored->IsUsed())
        ShowHallSolRecord(*stored, stored->storedPeriod);
    else
        Tell(NotifyText(stored ? kNobody : kNoPlace));
}

// How long the place is the player's.
static std::u16string DescribeRest(PackedTime end)
{
    constexpr int32_t over = 182;
    const PackedTime* const now = pclClient->GetCurDateTime();
    // An end equal to a default PackedTime gives no line at all, just as an unknown date does.
    if (!now || end == PackedTime())
        return {};
    const HourPeriod period = PeriodUntil(*now, end);
    char16_t left[128] = {};
    FormatDurationText(*now, period, left, std::size(left));
    // With no hours left, the notice that the time is over takes the place of the duration.
    return Format(u"<C08>%s</C>\r\n", period.hours > 0 ? left : NotifyText(over).Get());
}

void CFSolHallEquipInven::ShowHallSolRecord(const cltSolInfo& record, PackedTime end)
{
    // The dialog keeps its own copy because ShowTab reads it again at later clicks, when the
    // caller's record may have changed. Assigning it frees the mercenary shown before.
    sol = std::make_unique<cltSolInfo>();
    sol->CreateItemInfo();
    sol->CopyWithItems(record);
    rest = DescribeRest(end);
    title->SetText(*sol->GetName() ? sol->GetName() : FindKindName(sol->GetKind()));
    cltCharAppearance look;
    cltPItemInfo* const items = sol->GetItemInfo();
    for (int32_t i = 0; items && i < kPlaces; i++)
        SetItemAt(*places[size_t(i)], 0, *items->GetRecord(i));
    // Without item data the look stays as constructed and the slots are left untouched.
    if (items)
        items->Dress(look, sol->GetKind());
    SetVisible(true);
    // A skin other than 0 replaces the kind as the figure's shape.
    view.Show(*figure, sol->GetSkin() ? sol->GetSkin() : sol->GetKind(), &look, kShowAll);
    // The tab last open stays open for the next mercenary.
    ShowTab(tab);
}

void CFSolHallEquipInven::ShowTab(int32_t newTab)
{
    tab = newTab;
    ChooseTab(tabs, tab);
    // Before a record has been shown there is nothing to describe, so only the tab is marked. Tab
    // 0 gives battle values, 1 general ones, and other numbers the skills; the rest of the rent
    // heads them all.
    if (sol)
        SetTaggedText(*values, rest + (tab == 0      ? MakeBattleText(*sol, false, false)
                                          : tab == 1 ? MakeGeneralText(*sol, title->GetText())
                                                     : MakeSkillText(*sol)));
}
