/*
 * Lists the towns a warp station can send the player to, prices the trip and sends the request
 * once he agrees. A page asks for its list when it is created, and the list reaches it through
 * ShowStations and Fill. Each row keeps the town's number and its fee per level instead of a
 * finished fare, so Refresh and Warp can price it at the level he has then. The colosseum page
 * inherits all this and replaces only the layout and Warp.
 */
#include "dialogs/town/CFWarpStationDlg.h"

#include "base/NamedText.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/town/TownMessages.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"

static constexpr int32_t kGold = 229;

namespace
{
    class CFWarpStationUserDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 962 };

        const DialogLayout& Layout() const override;
        void Fill(const WarpStationList& list);
        void Refresh() override;

    protected:
        int32_t CalcFare(int64_t feeOfLevel) const;
        std::u16string DescribeFare(int64_t feeOfLevel) const;

        CDUIListBox* villages; // their number, and the fee there for each level

    private:
        void OnCreate() override;
        // Virtual because the layout binds the button to this member and the colosseum page reuses
        // those bindings: a click there lands in the override.
        virtual void Warp();
    };

    // Charges one fare, that of the destination, and names no town of departure.
    class CFColWarpStationUserDlg : public CFWarpStationUserDlg
    {
    public:
        static constexpr WindowId kId{ 309 };

        const DialogLayout& Layout() const override;

    private:
        void Warp() override;
    };
}

const Facility& CFWarpStationDlg::GetFacility() const
{
    // The page must stay at index 0, where ShowStations looks for it.
    static constexpr Facility::Tab tabs[] = { { 749, 60, MakePage<CFWarpStationUserDlg> } };
    static constexpr Facility station = { .kind = STRUCTURE_WARPSTATION,
        .title = 506,
        .greeting = StructureText(178),
        .tabs = tabs,
        .fee = Facility::kMoney,
        .chiefFee = Facility::kTenfold };
    return station;
}
REGISTER_DIALOG(CFWarpStationDlg, CFWarpStationDlg::kId);

const Facility& CFColWarpStationDlg::GetFacility() const
{
    static constexpr Facility::Tab tabs[] = { { 0, 60, MakePage<CFColWarpStationUserDlg> } };
    // Without .fee and .chiefFee, both keep the defaults of Facility, unlike at the town's
    // station.
    static constexpr Facility station = {
        .kind = STRUCTURE_WARPSTATION, .title = 506, .greeting = StructureText(178), .tabs = tabs
    };
    return station;
}
REGISTER_DIALOG(CFColWarpStationDlg, CFColWarpStationDlg::kId);

// Does nothing if page 0 is null or of another type. The cast accepts the colosseum page as well,
// so both stations are filled this way.
void CFWarpStationDlg::ShowStations(const WarpStationList& list)
{
    if (auto* const page = dynamic_cast<CFWarpStationUserDlg*>(GetPage(0)))
        page->Fill(list);
}

const DialogLayout& CFWarpStationUserDlg::Layout() const
{
    using D = CFWarpStationUserDlg;
    // Column 0 has no heading and stays empty; the name goes into column 1 and the fare into
    // column 2. Fill, Refresh and the sorting use these numbers.
    static constexpr ListColumn columns[] = { { 10 }, { 140, kLineLeft, InterfaceText(764) },
        { 118, kLineLeft, texts::Fee } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14615, u"imagestatic_listback", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title", DT_CENTER | DT_VCENTER),
        Bind<&D::villages>(14723, u"listbox_village", Columns(columns), kBar275),
        Unnamed<CDUIButton>(14724, u"button_warp", Click<&D::Warp>),
        Unnamed<CDUIImageStatic>(14610, u"img_line1", kNoMouse),
    };
    // Fares depend on the player's level, hence Follows::Level.
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/WarpStation/DLG_WarpStationUserDlg.ddf",
        .dialog = u"dialog_warpstationuser",
        .controls = controls,
        .follows = Follows::Level,
        .sheet = kNewSheet };
    return layout;
}

void CFWarpStationUserDlg::OnCreate()
{
    villages->ShowHeader(true);
    villages->SetTextColor(kListColor);
    const bool isShared = pclClient->HasServerAttribute(kServerSeveralServers);
    // The colosseum is tested first, so it decides the kind of list even where the server has the
    // shared attribute.
    Send(WarpStationList::kRequest, int32_t(IsInColosseum(Frame()) ? WarpStationList::kColosseum
                                            : isShared             ? WarpStationList::kSharedVillages
                                                                   : WarpStationList::kVillages));
}

// Level times fee per level times 10: at level 50 a fee of 3 makes 50 * 3 * 10 = 1500. Without an
// own person the fare is 0.
int32_t CFWarpStationUserDlg::CalcFare(int64_t feeOfLevel) const
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    return int32_t(person ? person->GetLevel() * feeOfLevel * 10 : 0);
}

std::u16string CFWarpStationUserDlg::DescribeFare(int64_t feeOfLevel) const
{
    return GroupedNumber(CalcFare(feeOfLevel), InterfaceText(kGold).Get());
}

// Prices the rows again from the fee per level in user value 1. No new list is needed, and the
// rows and their order stay as they are.
void CFWarpStationUserDlg::Refresh()
{
    for (int32_t row = 0; row < villages->GetCount(); row++)
        villages->GetItem(row)->SetColumnText(2, DescribeFare(villages->GetItemUserValue(row, 1)));
}

void CFWarpStationUserDlg::Fill(const WarpStationList& list)
{
    constexpr Color kNotSeenYet = 0xFF666666;
    const cltVillageManager& towns = pclClient->GetVillageManager();
    cltPersonInfoChild* const person = FindOwnPerson();
    // Old rows go first, so a second list replaces the first instead of adding to it.
    villages->RemoveAllItems();
    for (const WarpStationList::Station& station : list.stations)
    {
        // Only the low byte counts as the town's number: 0x0105 becomes 5.
        const int32_t village = station.village & 0xFF;
        if (!towns.GetVillageByte(village))
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(1, towns.GetVillageName(village));
        row.SetColumnText(2, DescribeFare(station.fee));
        // Value 0 is the town and value 1 the fee per level, not the fare shown. Both versions of
        // Warp read them from these places.
        row.SetUserValue(0, village);
        row.SetUserValue(1, station.fee);
        const int32_t map = pclClient->GetMapManager().FindMapByVillage(village);
        // The grey is only a mark: Warp doesn't look at it, so such a row can be chosen like the
        // others.
        if (person && person->GetMapMarks().IsToBeFound(map))
            row.SetColor(kNotSeenYet);
        villages->AddItem(row);
    }
    // From here on a row's index says nothing about its place in list.stations; the user values
    // move with the row.
    villages->SortByText(1, true, false);
}

void CFWarpStationUserDlg::Warp()
{
    constexpr int32_t kNotice = 284, kNotThere = 285, kAlreadyHere = 502, kTitle = 501, kQuestion = 508, kTooPoor = 67;
    const cltVillageManager& towns = pclClient->GetVillageManager();
    const int32_t row = villages->GetSelectedIndex();
    const int32_t to = int32_t(villages->GetItemUserValue(row, 0)), from = Structure() ? Structure()->GetVillage() : 0;
    // Stays null without a selected row or when GetVillageByte gives 0 for the town. That leads to
    // the kNotThere text below, while a valid name with to == from leads to kAlreadyHere.
    const char16_t* const name = row >= 0 && towns.GetVillageByte(to) ? towns.GetVillageName(to) : nullptr;
    if (!name || to == from)
    {
        pclClient->ShowNotifyMsg(MessageBoxText(kNotice).Get(), MessageBoxText(name ? kAlreadyHere : kNotThere).Get());
        return;
    }
    // Two fares by the same formula, one for the town in the row and one for this station. At
    // level 50 with fees of 3 and 2 they are 1500 and 1000, together 2500.
    const int32_t toFee = CalcFare(villages->GetItemUserValue(row, 1)), fromFee = CalcFare(FeeRate());
    // Widened before adding, so two large fares can't overflow 32 bits. Having exactly the total
    // is enough.
    const int64_t total = int64_t(toFee) + fromFee;
    if (CarriedMoney() < total)
    {
        pclClient->QueueEffectSound(3);
        return Explain(StructureText(kTooPoor));
    }
    const char16_t* const here = towns.GetVillageName(from);
    const auto question = MessageBoxText(kQuestion).With(u"tovillage", name, u"fromvillage", here ? here : u"",
        u"$tofee", toFee, u"$fromfee", fromFee, u"$totalfee", total, u"$cost", total);
    // Copies the values, as the answer comes after this method has returned. The fares sent are
    // those the question showed, even if his level has changed since.
    Ask(MessageBoxText(kTitle), question.c_str(),
        [=] { Send(WarpByStationRequest{ .from = from, .fromFee = fromFee, .to = to, .toFee = toFee }); });
}

// --- From the colosseum ----------------------------------------------------------------------------------------------

const DialogLayout& CFColWarpStationUserDlg::Layout() const
{
    // Copies the town page's layout on the first call and changes only the file and dialog names.
    // The control names and handlers stay, so this dialog file has to offer the same controls.
    static const DialogLayout layout = InColosseum(CFWarpStationUserDlg::Layout(),
        u"DUI/Data/Colosseum/ColWarpStation/DLG_ColWarpStationUserDlg.ddf", u"dialog_colwarpstationuser");
    return layout;
}

// Goes like the town's Warp, but has no test for being there already and adds no second fare, as
// the request carries only the destination and its fee.
void CFColWarpStationUserDlg::Warp()
{
    constexpr int32_t kNotice = 284, kNotThere = 285, kTitle = 501, kQuestion = 80, kTooPoor = 67;
    const cltVillageManager& towns = pclClient->GetVillageManager();
    const int32_t row = villages->GetSelectedIndex(), to = int32_t(villages->GetItemUserValue(row, 0));
    const char16_t* const name = row >= 0 && towns.GetVillageByte(to) ? towns.GetVillageName(to) : nullptr;
    if (!name)
    {
        pclClient->ShowNotifyMsg(MessageBoxText(kNotice).Get(), MessageBoxText(kNotThere).Get());
        return;
    }
    const int32_t fee = CalcFare(villages->GetItemUserValue(row, 1));
    if (CarriedMoney() < fee)
    {
        pclClient->QueueEffectSound(3);
        return Explain(StructureText(kTooPoor));
    }
    // The request is built before the question is asked, so it holds the same fee as the text.
    AskToSend(MessageBoxText(kTitle), MessageBoxText(kQuestion).With(u"village", name, u"$fee", fee),
        ColosseumWarpRequest{ .village = to, .fee = fee });
}
