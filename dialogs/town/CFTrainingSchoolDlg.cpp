// The training school: the player pays to fight an opponent of his choice.
#include "base/NamedText.h"
#include "core/WindowIds.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfo.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltEventCharManager.h"
#include "game/town/TownMessages.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

namespace
{
    // Fill builds the list from the training squads, and each row carries what the buttons need:
    // the squad's record number as the value of column 0, the price as the value of column 2.
    // ShowSquad and Train read these values back and do not parse the text.
    class CFTrainingSchoolUserDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 960 };

        const DialogLayout& Layout() const override;
        void Action() override;

    private:
        void OnCreate() override { Fill(); }
        void Fill();
        void ShowSquad();
        // Both training buttons share this body; kind, 0 or 1, goes into the request unchanged.
        template <int32_t kind>
        void Train();

        CDUIListBox* opponents; // their number, and the price
        // The rate at which the listed prices were worked out; Action compares it with the current
        // one.
        int32_t shownFee = 0;
    };

    class CFTrainingSchoolDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 1149, 60, MakePage<CFTrainingSchoolUserDlg> } };
            static constexpr Facility school = { .kind = STRUCTURE_TRAININGSCHOOL,
                .title = 1149,
                .greeting = StructureText(242),
                .tabs = tabs,
                .fee = Facility::kMoney,
                .chiefFee = Facility::kAmount };
            return school;
        }
    };
    REGISTER_DIALOG(CFTrainingSchoolDlg, kTrainingSchoolWindow);
}

const DialogLayout& CFTrainingSchoolUserDlg::Layout() const
{
    using D = CFTrainingSchoolUserDlg;
    static constexpr ListColumn columns[] = { { 150, kLineLeft, texts::GuildName }, { 50, kLineLeft, texts::Level },
        { 109, kLineLeft, InterfaceText(563) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14610, u"imagestatic_line", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title", DT_LEFT),
        Unnamed<CDUIImageStatic>(14615, u"imagestatic_listback", kNoMouse),
        Unnamed<CDUIButton>(14748, u"button_lgtrain", StructureText(239), Click<&D::Train<0>>),
        Unnamed<CDUIButton>(14749, u"button_mttrain", InterfaceText(4675), Click<&D::Train<1>>),
        Bind<&D::opponents>(
            14750, u"listbox_enemy", Columns(columns), HeaderColour{ kListColor }, kBar275, DoubleClick<&D::ShowSquad>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/TrainingSchool/DLG_TrainingSchoolUserDlg.ddf",
        .dialog = u"dialog_trainingschooluser",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

// The prices in the rows are fixed when the list is filled, so a new rate needs a new list. While
// the rate stays the same, the rows and the player's selection are left in peace.
void CFTrainingSchoolUserDlg::Action()
{
    if (shownFee != FeeRate())
        Fill();
}

void CFTrainingSchoolUserDlg::Fill()
{
    constexpr int32_t kLevel = 489, kGold = 229;
    struct Opponent
    {
        int32_t number, kind, level;
    };
    std::vector<Opponent> found;
    const cltEventCharManager& squads = pclClient->GetEventCharTable();
    for (const int32_t number : squads.GetRecordsWithFlag(EventCharFlag::Training))
    {
        const EventCharRecord& squad = *squads.GetEventChar(number);
        // The captain is the slot whose kind is the one named by the squad. A squad without such a
        // slot, or with a captain of level 0, is left out; its price could not be worked out or
        // would be 0.
        const auto captain = std::ranges::find(squad.slots, squad.captain, &EventCharSlot::kind);
        if (captain != squad.slots.end() && captain->level > 0)
            found.push_back({ number, captain->kind, captain->level });
    }
    // Weakest first. The stable sort leaves captains of equal level in the order in which the
    // table gave them.
    std::ranges::stable_sort(found, {}, &Opponent::level);

    // Set before the loop, which multiplies by it, and set even if no squad was found; otherwise
    // Action would fill again each time.
    shownFee = FeeRate();
    const ListRefill refill(*opponents);
    for (const auto& [number, kind, level] : found)
    {
        // A captain whose kind has an empty name gets no row.
        if (!*FindKindName(kind))
            continue;
        // Here the rate is money for each level of the captain, not thousandths: a rate of 50 and
        // level 30 make 1500. The cast comes before the multiplication so that a large product
        // does not overflow 32 bits.
        const int64_t price = int64_t(shownFee) * level;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, FindKindName(kind), number);
        row.SetColumnText(1, InterfaceText(kLevel).WithValues(level));
        row.SetColumnTextAndValue(2, GroupedNumber(price, InterfaceText(kGold).Get()), price);
        opponents->AddItem(row);
    }
}

void CFTrainingSchoolUserDlg::ShowSquad()
{
    const CDUIListBoxItem* const row = opponents->GetSelectedItem();
    // The window is opened only for a selected row, so a double click on empty space brings up
    // nothing.
    auto* const window = row ? pclClient->GetOrOpenDialog<CFCharInfoDlg>() : nullptr;
    if (!window)
        return;
    // A person made up for display: the containers are created first, then each slot of the record
    // fills the soldier of the same index. It is destroyed when this method returns.
    const auto squad = std::make_unique<cltPersonInfo>();
    squad->CreateItemContainers();
    squad->SetName(row->columns[0].text.c_str());
    for (int32_t member = 0; member < EventCharRecord::kSlots; member++)
        pclClient->GetEventCharTable().MakeSolFromSlot(
            int32_t(row->columns[0].userValue), member, *squad->GetSol(member));
    window->SetSquadInfo(*squad);
}

// Tests the player's state first and the choice after it, then asks for consent; nothing is sent
// before that.
template <int32_t kind>
void CFTrainingSchoolUserDlg::Train()
{
    constexpr int32_t kBusy = 183, kOnStage = 3234, kNothingChosen = 633, kTooPoor = 634;
    constexpr int32_t kTitle = 239, kQuestion = 573;
    const cltCharClient* const own = FindOwnChar();
    const CDUIListBoxItem* const row = opponents->GetSelectedItem();
    if (!own || own->IsInRestrictedState())
        return Tell(NotifyText(kBusy));
    if (own->GetStatus().Test(cltCharStatus::PopStage))
        return Tell(NotifyText(kOnStage));
    if (!row)
        return Tell(NotifyText(kNothingChosen));
    // Copied out of the row, because the list may be refilled while the question is open and the
    // row pointer must not be used in the answer.
    const int64_t price = row->columns[2].userValue;
    const int32_t opponent = int32_t(row->columns[0].userValue);
    Ask(StructureText(kTitle), MessageBoxText(kQuestion).WithValues(price).c_str(),
        [=, this]
        {
            // Money is counted when the player agrees, not when he clicks, since it may have
            // changed in between. Exactly the price is enough.
            if (CarriedMoney() < price)
                return Tell(NotifyText(kTooPoor).WithValues(price));
            // Without a structure the village is sent as 0.
            Send(TrainingRequest{
                .opponent = opponent, .village = Structure() ? Structure()->GetVillage() : 0, .kind = kind });
            Frame().CloseDialog();
        });
}
