/*
 * Runs a book page about monsters: a drop-down of the kinds that the player has met, and the
 * description, picture, drops and places of the chosen one. FillMonsters builds the drop-down from
 * the kind table and the player's monster book; ChooseMonster, Reset and Refresh lead to
 * ShowMonster, which fills the rest. What the book does not hold yet appears as question marks.
 * shownKind tells a new monster from a refresh of the same one, while lastMonster lies outside the
 * dialog so that Reset can come back to it.
 */
#include "dialogs/world/CFMonsterInfoDlg.h"

#include "core/Case.h"
#include "dialogs/map/CFMonsterInfoPosDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltIndunManagerClient_Old.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "net/records/ServerInfo.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/DropDownLooks.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

namespace
{
    // These numbers, 0 to 3, go straight to the monster book's Test, so their order must not
    // change.
    enum BookList : int32_t
    {
        kMet,
        kPlacesKnown,
        kItemsKnown,
        kComplete,
    };
    constexpr Color kInk = 0xFF623E1C, kGold = 0xFFFFCA05, kPlain = 0xFFFFFFFF;
    // Replaces both texts of a row while the book does not yet know that list.
    constexpr const char16_t* kUnknown = u"?????";

    // It outlives the window, so a page that is made anew can still return to this monster.
    int32_t lastMonster = 0; // that the player looked up

    // Without an own person the answer is false, which leaves the drop-down empty and the lists
    // locked.
    bool Knows(int32_t kind, BookList list)
    {
        cltPersonInfoChild* const person = FindOwnPerson();
        return person && person->GetMonsterBook().Test(kind, list);
    }
    // The gate for both the drop-down and ShowMonster. The info is tested for null first, as the
    // later conditions read from it.
    bool IsListed(int32_t kind)
    {
        const cltKindInfo* const info = FindKindInfo(kind);
        return info && info->HasAtbFlag(KindFlag::MONSTER) && info->GetEtcFlag2() && Knows(kind, kMet);
    }
}

const DialogLayout& CFMonsterInfoDlg::Layout() const
{
    using D = CFMonsterInfoDlg;
    static constexpr ListColumn itemColumns[] = { { 221, kLineLeft, InterfaceText(758) },
        { 71, kLineLeft, InterfaceText(780) } };
    static constexpr ListColumn placeColumns[] = { { 146, kLineLeft, InterfaceText(782) },
        { 148, kLineLeft, InterfaceText(783) } };
    // Both radio buttons share ChooseSorting, and the search button does the same as Enter in the
    // input field.
    static constexpr ControlBinding controls[] = {
        Bind<&D::leftPage>(382, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(383, u"imagestatic_rightbg"),
        Bind<&D::monsters>(372, u"combobox_monster_select", Change<&D::ChooseMonster>),
        Bind<&D::byName>(373, u"radiobutton_namesort", Change<&D::ChooseSorting>),
        Bind<&D::byLevel>(374, u"radiobutton_levelsort", Change<&D::ChooseSorting>),
        Bind<&D::portrait>(376, u"imagestatic_monster_portrait", kHidden),
        Bind<&D::description>(377, u"editbox_monster_info"),
        Bind<&D::items>(378, u"listbox_monster_item", Columns(itemColumns), Change<&D::ChooseItem>),
        Bind<&D::places>(379, u"listbox_regen_pos", Columns(placeColumns), Change<&D::ChoosePlace>),
        Bind<&D::completion>(380, u"statictext_allinfo", kLineLeft),
        Bind<&D::gauge>(381, u"statictext_gage"),
        Unnamed<CDUIStatic>(384, u"statictext_title"),
        Unnamed<CDUIStatic>(385, u"statictext_giveitem"),
        Unnamed<CDUIStatic>(386, u"statictext_position"),
        Unnamed<CDUIStatic>(387, u"statictext_monstername"),
        Unnamed<CDUIButton>(388, u"button_search", Click<&D::Search>),
        Bind<&D::wanted>(389, u"imeedit_searchinput", Enter<&D::Search>),
        Bind<&D::noPlaces>(390, u"colorstatic_NonePosInfo", kHidden),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/MonsterInfo/DLG_MonsterInfo.ddf", .dialog = u"dialog_Monsterinfo", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFMonsterInfoDlg, CFMonsterInfoDlg::kId);

void CFMonsterInfoDlg::OnCreate()
{
    for (CDUIListBox* const list : { items, places })
    {
        list->ShowHeader(true);
        list->SetTextColor(kInk);
        SetSelectionBar(*list, { kBar304.picture, { 0, 18, 304, 37 } }); // the lower one of two
    }
    MakeRowsTall({ monsters });
    // Measured before Refresh, because ShowCompletion narrows this same control and needs the full
    // width to scale from.
    fullGauge = gauge->GetWidth();
    // Agrees with FillMonsters, which sorts by name whenever byLevel is not checked.
    byName->SetChecked(true);
    Refresh();
}

// The window that ChoosePlace opens goes away together with this page.
void CFMonsterInfoDlg::OnDestroy() { pclClient->CloseDialog(CFMonsterInfoPosDlg::kId); }

// Falls back to ChooseMonster, which takes the selected row or else the first, when the last
// monster looked up does not pass IsListed.
void CFMonsterInfoDlg::Reset()
{
    ShowCompletion();
    // With 0 here ShowMonster takes the kind for a new one, so the item and place lists are
    // emptied and the old scroll position is not restored.
    shownKind = 0; // it is heard again
    if (IsListed(lastMonster))
        ShowMonster(lastMonster);
    else
        ChooseMonster();
}

// News: the player goes on reading where he was.
void CFMonsterInfoDlg::Refresh()
{
    // FillMonsters clears the selection, so ShowMonster has to come after it to select the current
    // kind again.
    FillMonsters(searched);
    ShowCompletion();
    ShowMonster(shownKind);
}

// Without an own person the figure is 0. The gauge is cut to whole pixels: a full width of 200 at
// 45.3 percent gives 90.6 and so 90.
void CFMonsterInfoDlg::ShowCompletion()
{
    cltPersonInfoChild* const person = FindOwnPerson();
    const float percent = person ? person->GetMonsterBook().GetCompletion() : 0;
    completion->SetText(InterfaceText(784).WithValues(double(percent)));
    gauge->SetWidth(int32_t(float(fullGauge) * percent / 100));
}

// --- Which ---

void CFMonsterInfoDlg::FillMonsters(std::u16string_view part)
{
    searched = std::u16string(part);
    struct Row
    {
        int32_t kind, level;
        std::u16string name;
    };
    std::vector<Row> rows;
    // Both sides are put in lower case, so "EER" finds "Deer". An empty part is found in each name
    // and filters nothing out.
    const std::u16string wantedPart = LowerCase(part);
    for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
        if (IsListed(kind))
            if (std::u16string name = FindKindName(kind); LowerCase(name).find(wantedPart) != name.npos)
                rows.push_back({ kind, FindKindInfo(kind)->GetLevel(), std::move(name) });
    const bool sortsByLevel = byLevel->IsChecked();
    // Being stable, the sort leaves monsters of the same level in the order of their kind numbers:
    // kinds 5 and 9, both of level 3, stay 5 before 9.
    std::ranges::stable_sort(
        rows, [&](const Row& a, const Row& b) { return sortsByLevel ? a.level < b.level : a.name < b.name; });
    monsters->RemoveAllItems();
    for (const Row& row : rows)
        monsters->AddItem({ .text = row.name, .color = Knows(row.kind, kComplete) ? kGold : kPlain, .data = row.kind });
    // No row is selected afterwards; ShowMonster and ChooseMonster select one when they need it.
    monsters->SetSelectedIndex(-1);
}

// Starts again from all the monsters met, so an earlier search is dropped. With shownKind at 0 the
// next choice counts as new, even if it is the monster that was just on the page.
void CFMonsterInfoDlg::ChooseSorting()
{
    FillMonsters({});
    shownKind = 0;
    description->ClearText();
    items->RemoveAllItems();
    places->RemoveAllItems();
}

// Narrows the drop-down and writes the number of hits, or a word for none, into its text. The rest
// of the page stays with the monster shown before.
void CFMonsterInfoDlg::Search()
{
    FillMonsters(wanted->GetText());
    const int32_t found = monsters->GetCount();
    monsters->SetText(found ? texts::Pieces.WithValues(found) : texts::None.Get());
}

// Without a selection the first row is taken. On an empty list the index is -1, nothing is chosen
// and the page stays as it is.
void CFMonsterInfoDlg::ChooseMonster()
{
    constexpr int32_t deerLookedUp = 14;
    if (!monsters->GetSelectedItem())
        monsters->SetSelectedIndex(monsters->GetCount() ? 0 : -1);
    const CDUIComboBoxItem* const chosen = monsters->GetSelectedItem();
    if (!chosen)
        return;
    cltCharClient* const self = FindOwnChar();
    // Looking up this one kind counts as a quest condition. It is reported at each choice, also
    // when the monster is already on the page.
    if (self && int32_t(chosen->data) == pclLogic->GetKindInfoSet().FindKindIndexByCode("DEERF1"))
        self->ReportQuestCondition(deerLookedUp, 0, 0);
    ShowMonster(int32_t(chosen->data));
}

// --- What is known of it ---

void CFMonsterInfoDlg::ShowMonster(int32_t kind)
{
    // A kind that fails the gate changes nothing: neither the page nor the two remembered kinds.
    if (!IsListed(kind))
        return;
    // Has to be worked out before the next line overwrites shownKind; it decides about the scroll
    // position, the lists and the voice.
    const bool isNew = kind != shownKind;
    shownKind = lastMonster = kind;
    // After a search the kind may be absent from the drop-down; then this loop selects nothing.
    for (int32_t i = 0; i < monsters->GetCount(); i++)
        if (monsters->GetItem(i)->data == kind)
            monsters->SetSelectedIndex(i);
    const bool complete = Knows(kind, kComplete);
    monsters->SetTextColor(complete ? kGold : kPlain);
    leftPage->SetTexture(complete ? u"dui/interface/monsterinfo_373x510_00_000_leftbg2.tga"
                                  : u"dui/interface/monsterinfo_373x510_00_000_leftbg.tga");

    // Zeroed, so that the text is empty if nothing gets written. The size passed below counts
    // characters, not bytes.
    char16_t text[1024] = {};
    pclLogic->GetKindInfoSet().BuildKindTooltip(kind, text, std::size(text));
    // Read before the text is replaced, so that the same monster can get its old position back.
    const int32_t scrolled = description->GetScrollBar().GetPosition();
    description->SetText(text);
    if (!isNew) // the player reads on
        description->GetScrollBar().SetTrackPos(scrolled);
    else
        for (CDUIListBox* const list : { items, places })
            list->RemoveAllItems();
    // Items and places are unlocked separately, so one list may be readable while the other still
    // shows question marks.
    FillItems(kind, Knows(kind, kItemsKnown));
    FillPlaces(kind, Knows(kind, kPlacesKnown));
    view.Show(*portrait, kind, nullptr, kShowAll);
    // Silent when the same monster is merely refreshed or the page is hidden.
    if (isNew && IsVisible())
        pclClient->QueueEffectSound(int16_t(FindKindInfo(kind)->GetSoundEvent(kindvoice::kGreets)));
}

// Serves both lists. The value sits in column 0, where ChooseItem and ChoosePlace read it back.
// Only the texts are hidden here: FillItems passes 0 for an unknown item, while ChoosePlace asks
// the book again.
static void AddRow(CDUIListBox& list, std::u16string_view first, std::u16string_view second, int64_t value, bool known)
{
    CDUIListBoxItem row;
    row.SetColumnTextAndValue(0, known ? std::u16string(first) : kUnknown, value);
    row.SetColumnText(1, known ? std::u16string(second) : kUnknown);
    row.SetColor(kInk);
    list.AddItem(row);
}

// A locked list still gets one row for each drop, so the player sees how many there are to find
// out.
void CFMonsterInfoDlg::FillItems(int32_t kind, bool known)
{
    const ListRefill refill(*items);
    for (const DropRow& drop : pclLogic->GetKindInfoSet().BuildDropList(kind))
        AddRow(*items, drop.name, drop.rate, known ? drop.number : 0, known);
}

// Gathers the places from three sources: the groups of the NPC manager, the dungeon locations and
// the battlefields. The limit of 100 goes to each of the first two by itself, so together they may
// give more. Each row keeps the map number for ChoosePlace.
void CFMonsterInfoDlg::FillPlaces(int32_t kind, bool known)
{
    constexpr size_t max = 100;
    constexpr std::u16string_view unnamed = u"NoName";
    const cltMapManager& maps = pclClient->GetMapManager();
    const int32_t side = pclClient->HasServerAttribute(kServerSeveralServers);
    const ListRefill refill(*places, 1);
    const auto add = [&](std::u16string_view title, std::u16string_view position, int32_t map)
    {
        const int32_t region = maps.GetParentMap(map);
        // Leaves out untitled places and maps that are not defined. A parent below 1 counts as no
        // parent: 0 passes, while 12 passes only if map 12 is defined.
        if (title != unnamed && maps.IsDefinedMap(map) && (region < 1 || maps.IsDefinedMap(region)))
            AddRow(*places, title, position, map, known);
    };
    for (const NPCGroupPlace& place : pclClient->GetNPCManager().ListMapsWithKind(side, kind, max))
        add(place.title, place.position, place.map);
    for (const IndunLocation& place : pclLogic->GetIndunManager().FindMonsterLocations(kind, max))
        add(place.title, place.cell, place.map);
    // The title comes from the field's own map, but the map that is tested and stored is its road.
    // A field without a title is skipped. Numbers are padded to four places, so 7 and 120 give "(
    // 7,  120)".
    for (const BFMonsterMap* const field : pclLogic->GetBattlefieldData().ListMonsterMaps(kind))
        if (char16_t title[100]; maps.MakeMapTitle(field->map, title, false, false))
            add(title, Format(u"(%4d, %4d)", field->x, field->y), field->road);
    // Depends on the rows and not on known: a locked list has rows of question marks, so the
    // notice means that no source gave a place.
    noPlaces->SetVisible(!places->GetCount());
    if (!places->GetCount())
        noPlaces->SetText(GetText_Interface(5274));
    noPlaces->SetTextColor(kInk);
}

// Unknown items carry 0 and therefore open nothing.
void CFMonsterInfoDlg::ChooseItem()
{
    const CDUIListBoxItem* const row = items->GetSelectedItem();
    const auto unique = row ? int32_t(row->columns[0].userValue) : 0;
    auto* const book = unique > 0 ? pclClient->GetDialog<CFPGameInfoDlg>() : nullptr;
    if (book)
        book->ShowInfo(0, unique, 0);
}

// Locked rows still carry their map number, so the book is asked here before anything is opened.
void CFMonsterInfoDlg::ChoosePlace()
{
    const CDUIListBoxItem* const row = places->GetSelectedItem();
    if (!row || !Knows(shownKind, kPlacesKnown))
        return;
    if (auto* const positions = pclClient->GetOrOpenDialog<CFMonsterInfoPosDlg>())
    {
        // Centres the window over this one: at x 100 with a width of 800, a window 300 wide goes
        // to 100 + 250 = 350.
        positions->SetPosition(
            GetX() + (GetWidth() - positions->GetWidth()) / 2, GetY() + (GetHeight() - positions->GetHeight()) / 2);
        positions->SetMonsterPos(shownKind, int32_t(row->columns[0].userValue));
    }
}
