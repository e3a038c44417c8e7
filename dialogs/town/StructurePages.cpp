/*
 * Runs two pages of a town building: one where its owner sets the fee and pays tax, and one that
 * shows fee, money, owner and tax history. The kind of facility decides how a fee is worded, typed
 * and converted, so the texts set in OnCreate and the arithmetic in SetFee have to agree. The
 * owner's page sends requests and changes nothing in the building itself. The other page refreshes
 * from the building's data as it runs, and its list can be turned over to a ranking.
 */
#include "dialogs/town/StructurePages.h"

#include "base/NamedText.h"
#include "base/Strings.h"
#include "game/common/CommonTexts.h"
#include "game/town/TownMessages.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

// --- The owner's page ------------------------------------------------------------------------------------------------

const DialogLayout& FStrChiefDlg::Layout() const
{
    using D = FStrChiefDlg;
    // Both number boxes take digits only, and Enter in one does the same as a click on its button.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14628, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14629, u"imagestatic_title1", kNoMouse),
        Bind<&D::explanationTitle>(14625, u"statictext_explant", DT_CENTER | DT_VCENTER),
        Unnamed<CDUIStatic>(14626, u"statictext_title"),
        Unnamed<CDUIStatic>(14627, u"statictext_text"),
        Unnamed<CDUIImageStatic>(14630, u"imagestatic_line", kNoMouse),
        Bind<&D::unit>(14631, u"statictext_percent"),
        Bind<&D::feeTitle>(14632, u"statictext_commission", DT_CENTER | DT_VCENTER),
        Unnamed<CDUIStatic>(14634, u"statictext_receipt"),
        Unnamed<CDUIStatic>(14635, u"statictext_gold"),
        Unnamed<CDUIButton>(14636, u"button_setfeerate", Click<&D::SetFee>),
        Unnamed<CDUIButton>(14637, u"button_tax", Click<&D::PayTax>),
        Bind<&D::fee>(14638, u"editbox_feerate", kDigits, Enter<&D::SetFee>),
        Bind<&D::tax>(14639, u"editbox_receipts", kDigits, Enter<&D::PayTax>),
        Bind<&D::explanation>(14640, u"editbox_explant", StructureText(56)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Structure/BaseStructure/DLG_ChiefDlg.ddf", .dialog = u"dialog_chief", .controls = controls
    };
    return layout;
}

void FStrChiefDlg::OnCreate()
{
    constexpr int32_t kGold = 229, kFee = 563;
    const Facility::ChiefFee form = Frame().GetFacility().chiefFee;
    unit->SetNoScrollBar(true);
    // For a plain percentage the texts of the layout stay as they are.
    if (form == Facility::kPerCent)
        return;
    const TextId words = form == Facility::kTenfold         ? InterfaceText(3034)
                         : form == Facility::kMarketPerCent ? InterfaceText(5991)
                                                            : StructureText(57);
    // The market's form shows its own words as the unit; the two others count in gold.
    unit->SetText(form == Facility::kMarketPerCent ? words.Get() : InterfaceText(kGold).Get());
    feeTitle->SetText(InterfaceText(kFee).Get());
    explanationTitle->SetText(words.Get());
}

// Also tells the player why he is refused, so callers simply return. A true result means that
// Structure() is not null, which SetFee and PayTax rely on when they build their requests.
bool FStrChiefDlg::IsOwner() const
{
    constexpr int32_t kNotOwner = 45;
    const bool isOwner = Structure() && Structure()->IsStructureOwner(kOwnSlot);
    if (!isOwner)
        Explain(StructureText(kNotOwner));
    return isOwner;
}

void FStrChiefDlg::SetFee()
{
    constexpr int32_t kOutside = 44;
    if (!IsOwner())
        return;
    const Facility::ChiefFee form = Frame().GetFacility().chiefFee;
    // The upper limit is just high enough to fail in each form: even divided by ten, 1010 gives
    // 101, which is above 100. It also keeps the multiplication below from overflowing.
    const int64_t typed = std::clamp<int64_t>(ParseInteger(fee->GetText()), 0, 1010); // more is too much anyway
    // Converts what was typed to the unit that is sent: an amount of 50 stays 50, a tenfold 250
    // becomes 25, and 5 per cent becomes 50 tenths of a percent.
    const int64_t value = form == Facility::kAmount ? typed : form == Facility::kTenfold ? typed / 10 : typed * 10;
    // One range serves all forms after the conversion. Typed, it means 10 to 100 as an amount, 100
    // to 1009 in the tenfold form, where the last digit is dropped, and 1 to 10 as a percentage.
    if (value < 10 || value > 100)
        return Explain(StructureText(kOutside));
    Send(SetFeeRequest{
        .village = Structure()->GetVillage(), .structure = Structure()->GetStructureKind(), .fee = int32_t(value) });
}

void FStrChiefDlg::PayTax()
{
    constexpr int32_t kNothing = 43;
    if (!IsOwner())
        return;
    const int64_t amount = LimitNumber(tax, INT64_MAX);
    // An amount of 0 is answered with a text and not sent.
    if (amount <= 0)
        return Explain(StructureText(kNothing));
    Send(PayTaxRequest{
        .village = Structure()->GetVillage(), .structure = Structure()->GetStructureKind(), .amount = amount });
    tax->ClearText(); // the next click does not pay again
}

// --- About the building ----------------------------------------------------------------------------------------------

const DialogLayout& CFStrInfoDlg::Layout() const
{
    using D = CFStrInfoDlg;
    static constexpr ListColumn taxColumns[] = { { 120, kLineLeft, texts::When },
        { 200, kLineLeft, InterfaceText(788) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14643, u"imagestatic_title1", kNoMouse),
        Unnamed<CDUIImageStatic>(14644, u"imagestatic_title2", kNoMouse),
        Unnamed<CDUIImageStatic>(14646, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(14645, u"imagestatic_line", kNoMouse),
        Unnamed<CDUIStatic>(14641, u"statictext_title1"),
        Bind<&D::listTitle>(14642, u"statictext_title2"),
        Unnamed<CDUIStatic>(14647, u"statictext_fee"),
        Unnamed<CDUIStatic>(14648, u"statictext_money"),
        Unnamed<CDUIStatic>(14649, u"statictext_chief"),
        Bind<&D::fee>(14650, u"editbox_fee"),
        Bind<&D::money>(14651, u"editbox_money"),
        Bind<&D::owner>(14652, u"editbox_chief"),
        Bind<&D::taxes>(14653, u"listbox_taxlist", Columns(taxColumns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/BaseStructure/DLG_StrInfoDlg.ddf",
        .dialog = u"dialog_strinfo",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

void CFStrInfoDlg::OnCreate()
{
    taxes->ShowHeader(true);
    taxes->SetTextColor(kListColor);
    // The page may be created without a structure; Action checks for that as well.
    if (Structure())
        Structure()->ShowHistoryAgain();
}

void CFStrInfoDlg::Action()
{
    constexpr int32_t kGold = 229;
    // Skips the refresh unless the frame says that it is due, so the texts are not built anew on
    // each call.
    if (!Structure() || !Frame().IsThirdAction())
        return;
    const cltStrInfo& info = Structure()->GetStrInfo();
    const char16_t* const gold = InterfaceText(kGold).Get();
    Structure()->FillOwnerText(*owner);
    money->SetText(GroupedNumber(info.amount, gold));
    // The same number is read in two ways: a rate of 25 is 25 gold where the facility charges
    // money, and 2.5% elsewhere.
    fee->SetText(Frame().GetFacility().fee == Facility::kMoney ? Format(u"%d%s", info.feeRate, gold)
                                                               : Format(u"%3.1f%%", double(info.feeRate) / 10));
    // Once ranks are shown the history must stay out, or it would write its rows into the
    // ranking's columns.
    if (!showsRanks)
        Structure()->FillHistoryList(*taxes);
}

// Turns the tax list into a ranking with four columns under the given title. The old rows are
// removed before the new ones go in, so a second call replaces the first ranking.
void CFStrInfoDlg::ShowRanks(const std::u16string& page, std::span<const CDUIListBoxItem> rows)
{
    constexpr ListColumn columns[] = { { 40, kLineCentre, texts::Rank }, { 140, kLineLeft, texts::GuildName },
        { 50, kLineCentre, texts::Level }, { 90, kLineRight, texts::Points } };
    SetColumns(*taxes, columns);
    // Stops Action from filling in the history; nothing in this class sets it back.
    showsRanks = true;
    listTitle->SetTextAndFormat(page.c_str(), kLineCentre);
    taxes->RemoveAllItems();
    for (const CDUIListBoxItem& row : rows)
        taxes->AddItem(row);
}
