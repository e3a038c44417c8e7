// The buildings of the village where the player is, a button for each, and how the village fares.
#include "base/NamedText.h"
#include "core/WindowIds.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/town/CFGuildDlg.h"
#include "dialogs/town/CFHospitalDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "dialogs/town/CFWarpStationDlg.h"
#include "dialogs/town/GuildQuest.h"
#include "dialogs/world/CFVillageStrGateDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/town/cltStructureMngBasic.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltVillageStructureSet.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <array>

namespace
{
    // Shows a button for each building of the village the player stands in. Refresh reads the
    // village and fills the buttons, OpenBuilding looks up what a button stands for, and Action
    // closes the panel once the player is elsewhere or busy.
    class CFVillageStrInfoDlg : public CDialogInterface
    {
    public:
        static constexpr WindowId kId = kVillageStrInfoWindow;

        const DialogLayout& Layout() const override;
        void Refresh() override;
        void Action() override;

    private:
        // Must not be less than cltVillageInfo::kSites, as Refresh may use up one button per site.
        static constexpr int32_t kButtons = 9;

        void OnCreate() override;
        void ShowBuilding(CDUIButton& button, int32_t kind);
        void Leave();
        void OpenHelp() { ShowGameHelper(40); }
        void OpenBuilding(int32_t index);
        void AskForQuest();
        void AskHolyTree();

        CDUIColorStatic* explanation;
        CDUIStatic* name;
        CDUIButton* quest;
        CDUIButton* buildings[kButtons];
        CDUIButton* extras[3];
        // Holds only for the buttons that the last Refresh showed; hidden ones may keep an older
        // kind.
        std::array<int32_t, kButtons> kinds{}; // of the buttons
        // The village the panel was last filled for; below 1 there is none, and Action leaves.
        int32_t village = 0;
        // The quest state the button's text was last set for; Action compares it with the present
        // one.
        bool hasQuest = false;
    };
    REGISTER_DIALOG(CFVillageStrInfoDlg, CFVillageStrInfoDlg::kId);

    // Ties a kind of building to the dialog it opens and to its row in the common button picture.
    struct Building
    {
        int32_t kind;
        WindowId dialog;
        int32_t pictureRow;
    };
}

// Searched by kind, so the order is free. The warehouse and the guild house share picture row 9.
static constexpr Building kBuildings[] = {
    { STRUCTURE_CITYHALL, kCityhallWindow, 4 },
    { STRUCTURE_BANK, kBankWindow, 1 },
    { STRUCTURE_MARKET, CFMarketDlg::kId, 2 },
    { STRUCTURE_FIGHT, kFightWindow, 6 },
    { STRUCTURE_GUILD, CFGuildDlg::kId, 5 },
    { STRUCTURE_HOSPITAL, CFHospitalDlg::kId, 0 },
    { STRUCTURE_WARPSTATION, CFWarpStationDlg::kId, 3 },
    { STRUCTURE_TRAININGSCHOOL, kTrainingSchoolWindow, 10 },
    { STRUCTURE_WAREHOUSE, kWareHouseWindow, 9 },
    { STRUCTURE_TRADINGPOST, kTradingPosBasetWindow, 7 },
    { STRUCTURE_GUILDHOUSE, kGuildHouseWindow, 9 },
    { STRUCTURE_BATERPOST, kBaterPostBasetWindow, 8 },
};
// The holy tree has a picture row of its own after the buildings' rows 0 to 10. It is found by
// listed kind and not by site.
static constexpr int32_t kExtraRow = 11, kHolyTree = 70;

// --- The gate --------------------------------------------------------------------------------------------------------

const DialogLayout& CFVillageStrGateDlg::Layout() const
{
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(3434, u"button_open", kHidden, Click<&CFVillageStrGateDlg::Toggle>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/VillageStrInfo/DLG_VillageStrGate.ddf",
        .dialog = u"dialog_VillageStrGate",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFVillageStrGateDlg, CFVillageStrGateDlg::kId);

// The gate's visibility is the record of whether the panel counts as open. The sound comes only
// when that changes, but a repeated call still opens a missing panel or refreshes the one that is
// there.
void CFVillageStrGateDlg::Show()
{
    constexpr int16_t kOpening = 35;
    if (!IsVisible())
        ui::PlayEffectSound(kOpening);
    SetVisible(true);
    if (CDialogInterface* const panel = pclClient->GetOrOpenDialog(CFVillageStrInfoDlg::kId))
        panel->Refresh();
}

// Closes the panel even if the gate was hidden already; only the sound depends on a change.
void CFVillageStrGateDlg::Hide()
{
    constexpr int16_t kClosing = 36;
    if (IsVisible())
        ui::PlayEffectSound(kClosing);
    SetVisible(false);
    pclClient->CloseDialog(CFVillageStrInfoDlg::kId);
}

// Takes only a panel that is already there, so that news about the village doesn't open one.
void CFVillageStrGateDlg::Refresh()
{
    if (CDialogInterface* const panel = pclClient->GetDialog(CFVillageStrInfoDlg::kId))
        panel->Refresh();
}

// The quest button depends on this number, so an open panel has to be filled anew.
void CFVillageStrGateDlg::SetGuildNumber(GuildId number)
{
    guild = number;
    Refresh();
}

// --- The panel -------------------------------------------------------------------------------------------------------

const DialogLayout& CFVillageStrInfoDlg::Layout() const
{
    using D = CFVillageStrInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(3435, u"button_help", Click<&D::OpenHelp>),
        Bind<&D::explanation>(3436, u"colorstatic_explain", DT_CENTER | DT_VCENTER),
        Bind<&D::quest>(3437, u"button_quest", kHidden, Click<&D::AskForQuest>),
        Bind<&D::name>(3438, u"statictext_villagename", kLineCentre),
        Unnamed<CDUIStatic>(3439, u"statictext_extrafunc"),
        On<&D::Leave>(kCloseButton),
        Bind<&D::buildings>(3440, u"button_str%d", From(0), kHidden, Click<&D::OpenBuilding>),
        Bind<&D::extras>(3450, u"button_extrafunc%d", From(0), kHidden, Click<&D::AskHolyTree>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/VillageStrInfo/DLG_VillageStrInfo.ddf",
        .dialog = u"dialog_VillageStrInfo",
        .controls = controls,
        .actionMs = 1000 };
    return layout;
}

void CFVillageStrInfoDlg::OnCreate()
{
    int32_t left, top;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    // Sits to the left of the menu's village button and is kept on screen in height: with a screen
    // of 768 and a panel of 400, a button at 500 gives 368. The limit 0 is applied last, so a
    // panel taller than the screen still shows its top.
    if (menu && menu->GetButtonPos(kVillageButton, left, top))
        SetPosition(left - GetWidth(), std::max(0, std::min(top, ui::ScreenSize().height - GetHeight())));
    Refresh();
}

// Closes the panel when the player fights, enters a house or is no longer at the village it was
// filled for. Otherwise it is refreshed only if a guild quest has begun or ended since.
void CFVillageStrInfoDlg::Action()
{
    const cltCharClient* const own = FindOwnChar();
    if (!own || own->IsInBattle() || own->GetInHouse() || village < 1 || own->GetMapObjectKey() != village)
        Leave();
    else if (HasGuildQuest() != hasQuest)
        Refresh();
}

// Not through the menu: its button rests while game masters hunt, and the village may be far away by then.
void CFVillageStrInfoDlg::Leave()
{
    // Hiding the gate closes this panel too. Closing the panel alone would leave the gate counted
    // as open, and the next Toggle would hide it instead of opening.
    if (auto* const gate = pclClient->GetDialog<CFVillageStrGateDlg>())
        gate->Hide();
    else
        CloseDialog();
}

// The number is a row of the picture, not a kind of building: row 2 covers the heights 106 to 159.
void CFVillageStrInfoDlg::ShowBuilding(CDUIButton& button, int32_t row)
{
    constexpr int32_t kWidth = 296, kHeight = 53; // of a row, its four looks side by side
    button.SetTexture(LanguagePath(u"DUI/Button/button_Village_C_74X53.tga").c_str());
    button.SetTextureRect({ 0, row * kHeight, kWidth, (row + 1) * kHeight });
    button.SetVisible(true);
}

static std::u16string DescribeVillage(const cltVillageInfo& village)
{
    constexpr int32_t kPercent = 468;
    const cltVillageInfo::Development& development = village.GetDevelopment();
    // The full mark for each value is a hundredth of the population; at least 1, so that a small
    // village doesn't lead to a division by zero.
    const int64_t max = std::max<int64_t>(development.population / 100, 1);
    char16_t text[1024];
    village.BuildDevelopmentText(text, std::size(text));
    std::u16string lines = std::u16string(text) + u"\n";
    // The names are the structure texts from row 1 on, in the order of the values. With a
    // population of 25000 the full mark is 250, so 100 gives 40 percent and 300 is held at 100.
    // The product is taken in 64 bits, as value * 100 may exceed 32.
    for (int32_t i = 0; const int32_t value : development.values)
        lines +=
            Format(u"\n<C06>%s : %s / %s (%s)</C>", StructureText(++i).Get(), GroupedNumber(value), GroupedNumber(max),
                GroupedNumber(std::clamp<int64_t>(int64_t(value) * 100 / max, 0, 100), InterfaceText(kPercent).Get()));
    return lines;
}

// Fills the panel from the player's present village. It is called at opening, through the gate,
// after a quest answer and from Action, so it must bear being repeated.
void CFVillageStrInfoDlg::Refresh()
{
    constexpr int32_t kName = 39, kGiveUpQuest = 930, kTakeQuest = 1623;
    const auto& structures = pclClient->GetVillageStructureSet();
    const cltCharClient* const own = FindOwnChar();
    // All are hidden first, so that a building that has gone, or a missing village, leaves no old
    // button behind.
    for (CDUIButton* const button : buildings)
        button->SetVisible(false);
    for (CDUIButton* const button : extras)
        button->SetVisible(false);
    village = own ? own->GetMapObjectKey() : 0;
    const cltVillageInfo* const info = pclClient->GetVillageManager().GetVillageInfo(village);
    if (!info)
        return;
    name->SetText(StructureText(kName).WithValues(info->GetName()));
    explanation->SetText(DescribeVillage(*info));

    // Counts the buttons used, which differs from the site once one is empty: sites 0 and 2 take
    // buttons 0 and 1. The kind must therefore be stored under next, the index a click brings.
    size_t next = 0;
    for (int32_t site = 0; site < cltVillageInfo::kSites; site++)
    {
        const VillageStructure* const structure =
            info->GetSite(site) > 0 ? structures.GetStructure(structures.FindStructureIndex(info->GetSite(site)))
                                    : nullptr;
        if (!structure)
            continue;
        // A kind that isn't in the table still gets a button, with picture row 0, but a click on
        // it opens nothing.
        const auto known = std::ranges::find(kBuildings, structure->rank, &Building::kind);
        kinds[next] = structure->rank;
        ShowBuilding(*buildings[next], known == std::end(kBuildings) ? 0 : known->pictureRow);
        buildings[next++]->SetToolTipText(structure->name.c_str());
    }
    if (info->HasListedKind(kHolyTree))
        ShowBuilding(*extras[0], kExtraRow);

    const auto* const gate = pclClient->GetDialog<CFVillageStrGateDlg>();
    const cltPersonInfoChild* const person = FindOwnPerson();
    hasQuest = HasGuildQuest();
    quest->SetText(InterfaceText(hasQuest ? kGiveUpQuest : kTakeQuest).Get());
    // Only for members of the guild that rules here. The number is tested against 0 as well, or a
    // village without a ruler would match a player whose guild index is 0.
    quest->SetVisible(gate && person && gate->GetGuildNumber() && gate->GetGuildNumber() == person->GetGuildIndex());
}

void CFVillageStrInfoDlg::OpenBuilding(int32_t index)
{
    constexpr int32_t kLeft = 325, kTop = 20, kStep = 20;
    const auto building = std::ranges::find(kBuildings, kinds[size_t(index)], &Building::kind);
    // A second click on the same building closes its dialog and ends here; an unknown kind ends
    // here too.
    if (building == std::end(kBuildings) || pclClient->CloseDialog(building->dialog))
        return;
    // Tested after the closing above, so an open market can be closed in any case.
    if (building->kind == STRUCTURE_MARKET && !CFMarketDlg::AdmitsHero())
        return;
    if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(building->dialog))
    {
        // Each button shifts its dialog by 20 both ways, so that several stay visible: index 3
        // opens at 385, 80. The trading post keeps to 325, 20.
        const int32_t steps = building->dialog == kTradingPosBasetWindow ? 0 : index;
        dialog->SetPosition(kLeft + kStep * steps, kTop + kStep * steps);
    }
}

void CFVillageStrInfoDlg::AskForQuest()
{
    constexpr int32_t kGiveUpTitle = 469, kGiveUp = 8, kTitle = 468, kBegin = 7, kNoOrder = 10;
    constexpr int16_t kRefusal = 3;
    // Whether the quest ends, and for which village, is settled when the question is put; the
    // answer then applies to just that, even if the panel is filled for another village meanwhile.
    const auto act = [this, ends = HasGuildQuest(), place = village]
    {
        BeginOrEndGuildQuest(GuildQuest::OfVillage, place, ends);
        Refresh();
    };
    // A running quest can only be given up, whatever the order says. Without one, the player is
    // asked to begin if the order is there, or told which item is lacking; if no item is named
    // either, nothing happens.
    const QuestOrder order = FindQuestOrder();
    if (HasGuildQuest())
        Ask(MessageBoxText(kGiveUpTitle), MessageBoxText(kGiveUp), act);
    else if (order.isThere)
        Ask(MessageBoxText(kTitle), MessageBoxText(kBegin), act);
    else if (order.item)
    {
        pclClient->QueueEffectSound(kRefusal);
        pclClient->ShowNotifyMsg(
            MessageBoxText(kTitle).Get(), MessageBoxText(kNoOrder).WithValues(ItemName({ order.item })).c_str());
    }
}

void CFVillageStrInfoDlg::AskHolyTree()
{
    constexpr int32_t kQuestion = 859;
    AskToSend({}, MessageBoxText(kQuestion).Get(), GAMEMSG_REQUEST_HOLYTREE, village);
}
