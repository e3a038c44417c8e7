/*
 * Runs the common window of a town building, or of the colosseum, around the pages its Facility
 * names. OnCreate builds a row of tabs for visitors and, in a town, another for the owner; isChief
 * decides which row is open, and SelectTab is where pages are shown and left and the bag is
 * placed. Action passes each tick on to the building, the open page and the bag. In the colosseum
 * structure is not set and there is no owner's row, which is why shared methods check structure
 * first.
 */
#include "dialogs/town/CFStrBaseDlg.h"

#include "base/NamedText.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/town/ColosseumBuilding.h"
#include "dialogs/town/StructureFee.h"
#include "dialogs/town/StructurePages.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/town/cltCityHallManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlTemplate.h"
#include "ui/UiHost.h"

#include <algorithm>

// A tab's id is its row's first id plus its place in the row: the third visitors' tab is 12317.
// OnEvent subtracts the same base to get the slot back.
static constexpr int32_t kFirstTab = 12315, kFirstChiefTab = 13315, kHelpButton = 11318;

const DialogLayout& CFStrBaseDlg::Layout() const
{
    using D = CFStrBaseDlg;
    // The colosseum's layout takes just the first six bindings, up to the explanation, so a
    // control that both need must stand among these, and a town's own after them.
    constexpr size_t shared = 6; // the others are a town's
    static constexpr ControlBinding controls[] = {
        On<&D::CloseDialog>(kCloseButton),
        Bind<&D::pageArea>(11316, u"statictext_tabDlg", kHidden | kDisabled),
        Unnamed<CDUIStatic>(11325, u"statictext_imgexplainbg"),
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title"),
        Bind<&D::title>(11317, u"statictext_title", kLineCentre),
        Bind<&D::explanation>(11321, u"editbox_explain"),
        Unnamed<CDUIButton>(kHelpButton, u"button_help", Click<&D::OpenHelp>),
        Bind<&D::bagPlace>(11319, u"statictext_solinven", kHidden | kDisabled),
        Bind<&D::chiefButton>(11324, u"button_chief", Click<&D::ToggleChief>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/BaseStructure/DLG_BaseStructure.ddf",
        .dialog = u"dialog_strbase",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .until = Moment::Map,
        .sheet = kNewSheet };
    static constexpr DialogLayout colosseum = { .file = u"DUI/Data/Colosseum/ColBaseStr/DLG_BaseStructure.ddf",
        .dialog = u"dialog_strbase",
        .controls = std::span(controls).first(shared),
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .until = Moment::Map,
        .sheet = kNewSheet };
    return IsInColosseum(*this) ? colosseum : layout;
}

CFStrBaseDlg::~CFStrBaseDlg()
{
    // A later window may have registered itself with the building by now; only this one's own
    // entry is taken back.
    if (structure && structure->GetDialog() == this)
        structure->SetDialog(nullptr);
}

void CFStrBaseDlg::OnCreate()
{
    constexpr int32_t kAboveMiddle = 30, kInfoCaption = 268, kInfoWidth = 65, kLeft = 9;
    const Facility& facility = GetFacility();
    const Size screen = ui::ScreenSize();
    title->SetText(InterfaceText(facility.title).Get());
    if (IsInColosseum(*this))
    {
        constexpr Point kOffMiddle{ 80, 40 };
        SetPosition((screen.width - GetWidth()) / 2 + kOffMiddle.x, (screen.height - GetHeight()) / 2 + kOffMiddle.y);
        nextButtonX = kLeft;
        for (const Facility::Tab& tab : facility.tabs)
            AddPage(visitorRow, tab, kFirstTab);
        ShowGreeting();
        return SelectTab(0); // a page may have words of its own
    }
    structure = pclClient->GetStructureManager(facility.kind);
    // A facility width of 0 keeps the common width. With 400 common and 460 asked for, wider is
    // 60: the explanation grows by 60 and the buttons at the right move by 60. It must be worked
    // out before the window is resized below.
    const int32_t width = facility.width ? facility.width : GetWidth(), wider = width - GetWidth();
    // Where the common window stands, also when the building's is higher; but its foot stays on the screen.
    const int32_t x = (screen.width - GetWidth()) / 2, y = (screen.height - GetHeight()) / 2 - kAboveMiddle;
    explanation->SetWidth(explanation->GetWidth() + wider);
    for (CDUIControl* const right : { FindControl(kHelpButton), static_cast<CDUIControl*>(chiefButton) })
        if (right)
            right->MoveBy(wider, 0);
    // On a screen 768 high, a common window of 500 gives y = 104; a building 700 high may start at
    // 68 at most, so it stands at 68. One higher than the screen starts at 0.
    SetLocationAndSize(x, std::clamp(y, 0, std::max(0, screen.height - facility.height)), width, facility.height);

    nextButtonX = kLeft;
    for (const Facility::Tab& tab : facility.tabs)
        AddPage(visitorRow, tab, kFirstTab);
    if (facility.fee != Facility::kNoInfo)
        AddPage(visitorRow, { kInfoCaption, kInfoWidth, MakePage<CFStrInfoDlg> }, kFirstTab);
    nextButtonX = kLeft;
    // Caption 0 leaves this button without text, and SelectTab hides such buttons: the owner's
    // single page shows no tab.
    AddPage(chiefRow, { 0, 1, facility.chiefPage ? facility.chiefPage : MakePage<FStrChiefDlg> }, kFirstChiefTab);

    // The building must know its window before it is entered, so that what comes of entering can
    // reach it.
    structure->SetDialog(this);
    structure->EnterStructure(); // the server tells of it, and whoever works there greets
    SetChiefMode(false);
}

void CFStrBaseDlg::AddPage(Row& row, const Facility::Tab& tab, int32_t firstId)
{
    constexpr int32_t kTop = 141, kHeight = 20, kFont = 13;
    ControlTemplate values;
    values.id = firstId + int32_t(row.size());
    values.x = nextButtonX;
    values.y = kTop;
    values.width = tab.width;
    values.height = kHeight;
    values.texture = u"DUI/Button/Button_5X21_Tab_00.tga";
    values.skinKind = DUI_SKIN_NINE;
    values.textureRect = { 0, 0, 15, 21 };
    values.fontSize = kFont;
    CDUIButton* const button = AddButton(values);
    if (tab.caption)
        button->SetText(InterfaceText(tab.caption).Get());
    nextButtonX += tab.width;
    auto made = tab.page();
    // The plain pointer is taken before AdoptChild gets the ownership. The cast checks nothing, so
    // each Tab's page function must make a CFStrTabDlg.
    auto* const page = static_cast<CFStrTabDlg*>(made.get());
    AdoptChild(std::move(made));
    page->SetPosition(pageArea->GetX(), pageArea->GetY());
    page->SetVisible(false);
    row.push_back({ button, page });
}

// --- Pages -----------------------------------------------------------------------------------------------------------

CFStrTabDlg* CFStrBaseDlg::GetPage(int32_t slot) const
{
    return slot >= 0 && size_t(slot) < visitorRow.size() ? visitorRow[size_t(slot)].dialog : nullptr;
}

CFStrTabDlg* CFStrBaseDlg::OpenPage()
{
    return current >= 0 && size_t(current) < OpenRow().size() ? OpenRow()[size_t(current)].dialog : nullptr;
}

void CFStrBaseDlg::SelectTab(int32_t slot)
{
    current = slot;
    // Both rows are walked, so a change of mode also leaves the page open in the other row. Show
    // and Leave run only on a change of visibility. Going from slot 2 to 0, the new page is shown
    // before the old one is left; from 0 to 2 it is the reverse, so pages must not count on either
    // order.
    for (const Row* const row : { &visitorRow, &chiefRow })
        for (size_t i = 0; i < row->size(); i++)
        {
            const auto& [button, page] = (*row)[i];
            const bool isOpen = row == &OpenRow() && int32_t(i) == slot;
            button->SetVisible(row == &OpenRow() && *button->GetText());
            button->SetTexture(isOpen ? u"DUI/Button/Button_5X21_Tab_01.tga" : u"DUI/Button/Button_5X21_Tab_00.tga");
            if (isOpen && !page->IsVisible())
                page->Show();
            else if (!isOpen && page->IsVisible())
                page->Leave();
        }
    ShowBag(OpenPage());
}

void CFStrBaseDlg::ShowBag(const CFStrTabDlg* page)
{
    constexpr int32_t kBelowTabs = 160;
    const CDUIControl* const place = page ? page->GetBagPlace() : nullptr;
    // The bag is made when a page first has a place for it, and then shared by all pages.
    if (place && !bag)
    {
        bag = CreateChild<CFSolInven>();
        bag->SetEmbedding(true, false);
    }
    if (!bag)
        return;
    // The place is measured within its page, the bag within the window: a place at y 30 puts the
    // bag at 190. Without a place the selection is dropped, so that it does not carry over to
    // another page.
    if (place)
        bag->SetPosition(place->GetX(), place->GetY() + kBelowTabs);
    else
        bag->ClearSelection();
    bag->SetVisible(place);
}

void CFStrBaseDlg::OnInventoryPick()
{
    if (CFStrTabDlg* const page = OpenPage())
        page->OnBagPick();
}

bool CFStrBaseDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    // Only the open row's ids count: in the owner's mode a visitors' id of 12317 gives -998 and
    // goes to the base class.
    const int32_t slot = controlId - (isChief ? kFirstChiefTab : kFirstTab);
    if (event != EVENT_DUI_BUTTON_CLICKED || slot < 0 || size_t(slot) >= OpenRow().size())
        return CDialogInterface::OnEvent(event, controlId, control);
    SelectTab(slot);
    return true;
}

void CFStrBaseDlg::Action()
{
    actions++;
    if (structure && IsThirdAction())
        structure->ServerRtnValOperate();
    if (isChief && !IsManagedByPlayer()) // the town or the building has passed to somebody else
    {
        // The mode changes first, for SetChiefMode may write words about the city hall that would
        // replace the explanation.
        SetChiefMode(false);
        ExplainWhoManages();
    }
    if (CFStrTabDlg* const page = OpenPage())
        page->Action();
    // The page is asked for again, since its Action may have switched tabs.
    if (!bag || !OpenPage() || !OpenPage()->GetBagPlace())
        return;
    if (!bag->IsVisible()) // its own button closes it, which is of no use here
        bag->SetVisible(true);
    bag->Action();
}

// --- Whoever works there, and the owner ------------------------------------------------------------------------------

void CFStrBaseDlg::ShowGreeting() { SetExplainText(GetFacility().greeting.Get(), false); }

void CFStrBaseDlg::SetExplainText(const char16_t* text, bool onScreen)
{
    // Empty words leave the former ones standing, and the building's explain time untouched.
    if (!text || !*text)
        return;
    explanation->SetText(text);
    if (onScreen)
        Tell(text);
    if (structure)
        structure->SetExplainTime(pclClient->GetClock());
}

void CFStrBaseDlg::SetChiefMode(bool on)
{
    constexpr int32_t kBack = 774, kOwner = 264, kClosed = 5198, kSoonOpen = 5163, kHallClosed = 1, kHallSoon = 3;
    // Set before SelectTab, which goes by the open row. Needs a window with a chiefButton, so the
    // colosseum never comes here.
    isChief = on;
    SelectTab(0);
    chiefButton->SetText(InterfaceText(on ? kBack : kOwner).Get());
    chiefButton->SetTexture(on ? u"DUI/Button/Button_5X21_Tab_01.tga" : u"DUI/Button/Button_5X21_Tab_00.tga");
    chiefButton->SetTextureRect({ 0, 0, 15, 21 });
    const cltCityHallManager& hall = pclClient->GetCityHallManager();
    // Checked last, so these words replace whatever the page wrote. State 1 is told in both modes,
    // state 3 only to the owner.
    if (hall.GetState() == kHallClosed)
        SetExplainText(TextMgrText(kClosed).Get(), false);
    else if (hall.GetState() == kHallSoon && on)
        SetExplainText(TextMgrText(kSoonOpen).WithValues(1).c_str(), false);
}

bool CFStrBaseDlg::IsManagedByPlayer() const
{
    // Needs structure: ToggleChief checks it beforehand, and Action asks only in the owner's mode,
    // which is entered through ToggleChief.
    return structure->GetStructureKind() == STRUCTURE_CITYHALL ? pclClient->GetCityHallManager().IsRuledByPlayer()
                                                               : structure->IsStructureOwner(kOwnSlot);
}

void CFStrBaseDlg::ExplainWhoManages()
{
    constexpr int32_t kNotRuler = 277, kNotOwner = 45;
    const bool isHall = structure->GetStructureKind() == STRUCTURE_CITYHALL;
    SetExplainText((isHall ? NotifyText(kNotRuler) : StructureText(kNotOwner)).Get(), false);
}

void CFStrBaseDlg::ToggleChief()
{
    if (structure)
        IsManagedByPlayer() ? SetChiefMode(!isChief) : ExplainWhoManages();
}

void CFStrBaseDlg::OpenHelp()
{
    constexpr int32_t kBuildings = 400, kOther = 41;
    ShowGameHelper(GetFacility().kind == STRUCTURE_GUILDHOUSE ? kOther : kBuildings);
}

// --- What pages share ------------------------------------------------------------------------------------------------

int32_t& CFStrTabDlg::FeeRate() const
{
    // Callers get a reference they may write to. Without a building it is this shared variable,
    // set back to the lowest rate on each call, so nothing written there lasts.
    static int32_t none;
    if (Structure())
        return Structure()->GetStrInfo().feeRate;
    none = cltStrInfo::kMinFeeRate;
    return none;
}

void CFStrTabDlg::ShowFeeRate(CDUIControl& control, int32_t surcharge) const
{
    // Rates are in tenths of a percent: a rate of 25 with a surcharge of 10 is shown as 3.5%.
    control.SetCaptionText(Format(u"%3.1f%%", double(FeeRate() + surcharge) / 10).c_str());
}

// Takes the plain rate; a surcharge given to ShowFeeRate is not part of it.
int64_t CFStrTabDlg::CalcFee(int64_t amount) const { return CalcStructureFee(FeeRate(), amount); }

// Without an own character the sum is 0, so callers need no check.
int64_t CFStrTabDlg::CarriedMoney() { return FindOwnChar() ? FindOwnChar()->GetMoney() : 0; }
