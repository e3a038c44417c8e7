/*
 * Lets the player pick a prop by kind, carry it at the mouse as a doodad brush and request it for
 * the cell he clicks; it also lists what stands in the village, marks it on the minimap and asks
 * to remove it. The combo box decides what the choice list holds, and the prop number stored in
 * the chosen row drives tooltip, picture and placement. The brush belongs to the field world's
 * doodad manager and not to the dialog, so hiding, destroying and starting anew all pass through
 * EndPlacement.
 */
#include "dialogs/town/CFCityhallDesignDlg.h"

#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "engine/world/NDoodadBrushForClient.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/starstone/cltSofumInfo.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltVillageManager.h"
#include "net/GameRequest.h"
#include "net/records/Village.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

const DialogLayout& CFCityhallDesignDlg::Layout() const
{
    using D = CFCityhallDesignDlg;
    static constexpr const char16_t* backs[] = { u"imagestatic_listback1", u"magestatic_listback2",
        u"imagestatic_title1", u"imagestatic_title2", u"imagestatic_explainbg1", u"imagestatic_explainbg2",
        u"img_line" };
    static constexpr ListColumn names[] = { { 126 } };
    static constexpr ListColumn places[] = { { 72, kLineCentre, InterfaceText(565) },
        { 125, kLineCentre, InterfaceText(688) }, { 143, kLineCentre, texts::GuildName } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2091, u"%s", Each{ backs }, kNoMouse),
        Unnamed<CDUIImageStatic>(14617, u"comboBack1", kNoMouse),
        Unnamed<CDUIStatic>(2080, u"statictext_title"),
        Unnamed<CDUIStatic>(2081, u"statictext_objtype"),
        Bind<&D::picture>(2082, u"imagestatic_struture", kNoMouse),
        Bind<&D::kinds>(2083, u"combobox_objtype", Change<&D::FillChoice>),
        Bind<&D::choice>(2084, u"listbox_object", Columns(names), Change<&D::ShowChosen>),
        Bind<&D::explanation>(2085, u"editbox_explain"),
        Unnamed<CDUIButton>(2087, u"button_select", Click<&D::StartPlacement>),
        Unnamed<CDUIStatic>(2088, u"statictext_subtitle2"),
        Bind<&D::standing>(2089, u"listbox_sofum", Columns(places), kBar350, Change<&D::MarkOnMap>),
        Unnamed<CDUIButton>(2090, u"button_delete", Click<&D::AskToRemove>),
        Unnamed<CDUIButton>(2098, u"button_help", Click<&D::ShowHelp>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Cityhall/DLG_Cityhall_Design.ddf",
        .dialog = u"dialog_Cityhall_Design",
        .controls = controls,
        .reopen = Reopen::Closes,
        .until = Moment::House | Moment::Map,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFCityhallDesignDlg, CFCityhallDesignDlg::kId);

static const cltSofumInfo& Props() { return pclClient->GetSofumInfo(); }

// Prefers the item's own name and falls back to the text of the prop's kind. If both are lacking
// the result is empty, and no string is built from a null pointer.
static std::u16string NameOf(const Sofum& prop)
{
    const std::u16string& name = Props().FindSofumItemName(prop.GetItem());
    const char16_t* const kind = cltSofumInfo::GetSofumKindText(prop.kind);
    return !name.empty() || !kind ? name : kind;
}

void CFCityhallDesignDlg::OnCreate()
{
    constexpr Color listText = 0xFF3DBCF2;
    standing->SetTextColor(listText);
    // The kinds come first, because FillChoice reads the selected kind; with none selected the
    // choice list stays empty.
    FillKinds();
    FillChoice();
    FillProps();
}

void CFCityhallDesignDlg::Hide()
{
    // The brush would outlive the hidden window, since the doodad manager holds it. The mark on
    // the minimap is left alone here and goes in OnDestroy.
    EndPlacement();
    view.Clear();
    SetVisible(false);
}

void CFCityhallDesignDlg::ShowHelp() { ShowGameHelper(80); }

void CFCityhallDesignDlg::OnDestroy()
{
    EndPlacement();
    if (auto* const map = pclClient->GetDialog<CFMiniMapDlg>())
        map->SetTargetMark(0, 0, nullptr);
}

// --- Choosing --------------------------------------------------------------------------------------------------------

void CFCityhallDesignDlg::FillKinds()
{
    constexpr int32_t max = 10;
    // Numbers without a text are skipped, so a kind's place in the box may differ from its number.
    // The number is stored as the row's data, and FillChoice compares that.
    for (int32_t kind = 0; kind < max; kind++)
        if (const char16_t* const name = cltSofumInfo::GetSofumKindText(kind))
            kinds->AddTextItem(name, kind);
}

void CFCityhallDesignDlg::FillChoice()
{
    const CDUIComboBoxItem* const kind = kinds->GetSelectedItem();
    choice->RemoveAllItems();
    // Starts at 1 because 0 serves as "no prop" in ShowChosen and StartPlacement. Without a
    // selected kind the loop ends at once.
    for (int32_t number = 1; kind && number < cltSofumInfo::kNumbers; number++)
        if (const Sofum* const prop = Props().GetSofum(number); prop && prop->kind == kind->data)
        {
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, NameOf(*prop), number);
            choice->AddItem(row);
        }
    // The old rows are gone, so the explanation and picture must be brought in line with the new
    // selection.
    ShowChosen();
}

void CFCityhallDesignDlg::ShowChosen()
{
    const CDUIListBoxItem* const row = choice->GetSelectedItem();
    // Without a selection prop 0 goes through the same calls, and the zeroed buffer leaves the
    // explanation empty if no tooltip is written.
    const int32_t prop = row ? int32_t(row->columns[0].userValue) : 0;
    char16_t text[1024] = {};
    Props().MakeTooltip(prop, text, std::size(text));
    explanation->SetText(text);
    // The rectangle takes edges, not a size: a picture at 20, 30 that is 100 wide and 80 high
    // gives 20, 30, 120, 110.
    const Rect area{ picture->GetX(), picture->GetY(), picture->GetX() + picture->GetWidth(),
        picture->GetY() + picture->GetHeight() };
    view.ShowProp(Props().GetFieldObjectKind(prop), area, {});
}

// --- Putting up ------------------------------------------------------------------------------------------------------

static NDoodadManager* FindDoodads()
{
    NWorldManager* const road = GetWorldManager(kFieldWorld); // also while a house or a battle hides it
    return road ? &road->GetDoodads() : nullptr;
}

// May be called at any time: without a field world or a brush it does nothing. Brush and placing
// kind are dropped together, so neither is left without the other.
void CFCityhallDesignDlg::EndPlacement()
{
    if (NDoodadManager* const doodads = FindDoodads(); doodads && doodads->GetBrush())
    {
        doodads->DestroyBrush();
        pclClient->SetPlacingKind(0);
    }
}

// From now on it hangs at the mouse, until the next click in the village.
void CFCityhallDesignDlg::StartPlacement()
{
    // An earlier brush goes even if no new one follows, so a click with nothing chosen simply ends
    // the placement.
    EndPlacement();
    const CDUIListBoxItem* const row = choice->GetSelectedItem();
    const int32_t prop = row ? int32_t(row->columns[0].userValue) : 0;
    const int32_t object = Props().GetFieldObjectKind(prop);
    NDoodadManager* const doodads = FindDoodads();
    NDoodadBrushForClient* const brush = object > 0 && doodads ? doodads->CreateBrush() : nullptr;
    if (!brush)
        return;
    // The placing kind is set only once the brush has accepted the object; otherwise the fresh
    // brush is destroyed again, so no empty one stays at the mouse.
    if (brush->SetDoodad(object, true))
        pclClient->SetPlacingKind(prop);
    else
        doodads->DestroyBrush();
}

void CFCityhallDesignDlg::ConfirmPlacement(int32_t prop)
{
    const NDoodadManager* const doodads = FindDoodads();
    const NDoodadBrushForClient* const brush = doodads ? doodads->GetBrush() : nullptr;
    // Permission and cell are copied out first, because EndPlacement destroys the brush they come
    // from.
    const bool isAllowed = brush && brush->IsPlacementAllowed();
    const CellKey cell = brush ? brush->GetCell() : CellKey();
    EndPlacement();
    const Sofum* const chosen = Props().GetSofum(prop);
    // Cell 0, 0 counts as no place, so the click ends the placement without a message.
    if (!chosen || (cell.x == 0 && cell.y == 0))
        return;
    // The brush is already gone here, so after a refusal the player has to start the placement
    // again.
    if (!isAllowed)
        return Tell(NotifyText(280));
    // The order and width of these members form the request; cell coordinates and prop number must
    // fit into 16 bits.
    struct Request
    {
        int16_t x, y, prop;
    };
    const Request request{ int16_t(cell.x), int16_t(cell.y), int16_t(prop) };
    AskToSend(
        MessageBoxText(4), MessageBoxText(5).WithValues(chosen->GetCost()), GAMEMSG_REQUEST_VILLAGEDESIGN, request);
}

// --- What stands there -----------------------------------------------------------------------------------------------

void CFCityhallDesignDlg::FillProps()
{
    const ListRefill refill(*standing);
    cltVillageInfo* const village = FindVillageHere();
    if (!village || !village->IsEnabled())
        return;
    // Two counters: entry is the index in the village's list, number is what the player sees. With
    // kinds 12, 0 and 7, all else known, the rows read 1 and 2 but carry the entries 0 and 2.
    for (int32_t entry = 0, number = 1; const auto& each : village->GetListed())
    {
        if (const Sofum* const prop = each.kind > 0 ? Props().GetSofum(each.kind) : nullptr)
        {
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, Format(u"%d", number++), entry);
            row.SetColumnText(1, Format(u"X:%d, Y:%d", each.x, each.y));
            row.SetColumnTextAndValue(2, NameOf(*prop), each.kind);
            standing->AddItem(row);
        }
        entry++;
    }
}

void CFCityhallDesignDlg::MarkOnMap()
{
    const CDUIListBoxItem* const row = standing->GetSelectedItem();
    auto* const map = pclClient->GetDialog<CFMiniMapDlg>();
    cltVillageInfo* const village = FindVillageHere();
    if (!row || !village || !map || !map->IsVisible())
        return;
    // The stored entry is an index into the current list, so FillProps has to run again whenever
    // that list changes.
    const auto& place = village->GetListed()[size_t(row->columns[0].userValue)];
    map->SetTargetMark(place.x, place.y, row->columns[2].text.c_str());
}

void CFCityhallDesignDlg::AskToRemove()
{
    constexpr int64_t kept = 100'000; // of the village's money
    const CDUIListBoxItem* const row = standing->GetSelectedItem();
    // No row gives -1, and a negative fee from the lookup ends the same way: the selection is
    // cleared and nothing is asked.
    const int32_t fee = row ? Props().GetSofumFee(int32_t(row->columns[2].userValue)) : -1;
    if (fee < 0)
        return standing->ClearSelection();
    // The fee may not bring the money below the kept sum: with 150,000 there, 50,000 passes and
    // 50,001 is refused. A free removal passes even when the town has less than that sum.
    if (fee > 0 && fee > pclClient->GetCityHallManager().GetRule().money - kept)
        return Tell(NotifyText(1222));
    // Taken before the question opens, so the answer concerns this entry even if another row is
    // selected meanwhile.
    const auto entry = int16_t(row->columns[0].userValue);
    const std::u16string question = MessageBoxText(878).With(
        u"$fee", fee, u"$sofumnum", standing->GetSelectedIndex() + 1, u"sofumname", row->columns[2].text);
    Ask(MessageBoxText(877), question.c_str(),
        [this, entry]
        {
            Send(GAMEMSG_REQUEST_VILLAGESOFUMDELETE, entry);
            standing->ClearSelection();
        });
}
