/*
 * Lists five remembered places and lets the player warp or walk to one, or open the dialogs that
 * add, extend, rename and delete. The data lives in the client's FavoritePlaceList, and a row here
 * is the slot with the same number there. RefreshList redraws the rows and ends in ShowInfo, which
 * sets the buttons and the text for the selected row. Nothing here changes the list itself, so
 * RefreshList has to be called after it has changed.
 */
#include "dialogs/community/CFFavoriteMainDlg.h"

#include "dialogs/community/CFFavoriteSubAddUpdateDlg.h"
#include "dialogs/community/CFFavoriteSubDelDlg.h"
#include "dialogs/community/CFFavoriteSubNameUpdateDlg.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/UIColorTable.h"
#include "game/quest/QuestTexts.h"
#include "game/world/FavoritePlaceList.h"
#include "game/world/cltMapManager.h"
#include "net/records/WorldMapWarp.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

const DialogLayout& CFFavoriteMainDlg::Layout() const
{
    using D = CFFavoriteMainDlg;
    static constexpr ListColumn columns[] = { { 1, kLineLeft }, { 200, kLineLeft } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12165, u"imagestatic_titlebg1", kNoMouse),
        Unnamed<CDUIImageStatic>(12166, u"imagestatic_titlebg2", kNoMouse),
        Unnamed<CDUIImageStatic>(12167, u"imagestatic_listbg", kNoMouse),
        Unnamed<CDUIImageStatic>(12168, u"imagestatic_bottombg", kNoMouse),
        Unnamed<CDUIColorStatic>(12136, u"colorstatic_title"),
        Unnamed<CDUIColorStatic>(12137, u"colorstatic_title2"),
        Bind<&D::list>(12138, u"listbox_favorite", Columns(columns), Change<&D::ShowInfo>, DoubleClick<&D::Choose>),
        Unnamed<CDUIButton>(
            12139, u"button_increaseterm%d", Numbers{ 1, kRows }, InterfaceText(2897), kHidden, Click<&D::Extend>),
        Bind<&D::warp>(12145, u"button_teleport%d", From(1), Click<&D::Warp>),
        Bind<&D::walk>(12151, u"button_automove%d", From(1), Click<&D::Walk>),
        Unnamed<CDUIButton>(12157, u"button_prevpage", kDisabled),
        Unnamed<CDUIButton>(12158, u"button_nextpage", kDisabled),
        Bind<&D::page>(12159, u"statictext_page", kLineCentre),
        Bind<&D::add>(12160, u"button_add", Click<&D::Add>),
        Bind<&D::rename>(12161, u"button_edit", Click<&D::Rename>),
        Bind<&D::remove>(12162, u"button_del", Click<&D::Delete>),
        Bind<&D::info>(12164, u"colorstatic_info"),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Favorite/DLG_FavoriteMain.ddf",
        .dialog = u"dialog_FavoriteMain",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFavoriteMainDlg, CFFavoriteMainDlg::kId);

static FavoritePlaceList& Places() { return pclClient->GetFavoritePlaceList(); }

void CFFavoriteMainDlg::OnCreate()
{
    list->ShowHeader(false);
    // The text is fixed, as the five rows make up a single page and the layout disables both page
    // buttons.
    page->SetText(u"1 / 1");
    RefreshList();
}

// A request is sent but not waited for: the window appears at once with whatever the list holds
// now.
void CFFavoriteMainDlg::Open(bool request)
{
    if (request)
        Send(FavoriteListRequest());
    RefreshList();
    SetVisible(true);
}

// The three smaller dialogs work on a slot of this list, so they are closed along with it.
void CFFavoriteMainDlg::Hide()
{
    for (const WindowId dialog :
        { CFFavoriteSubAddUpdateDlg::kId, CFFavoriteSubNameUpdateDlg::kId, CFFavoriteSubDelDlg::kId })
        pclClient->CloseDialog(dialog);
    SetVisible(false);
}

void CFFavoriteMainDlg::RefreshList()
{
    constexpr Color free = 0xFF646464;
    const Color used = GetColorByIndex(16);
    constexpr int32_t margin = 15;
    {
        list->RemoveAllItems(); // a place that was changed is no longer chosen
        // Unused slots get a row as well, with a placeholder text in another colour. Leaving them
        // out would shift the rows, and a selected index would no longer be a slot number.
        for (int32_t row = 0; row < kRows; row++)
        {
            const bool isUsed = Places().GetState(row) == FavoritePlaceList::kUsed;
            warp[row]->SetEnabled(isUsed);
            walk[row]->SetEnabled(isUsed);
            CDUIListBoxItem item;
            // The text goes into column 1, since column 0 is only one unit wide. A name is fitted
            // to the list's width less 15, so a list 200 wide leaves 185.
            item.SetColumnText(
                1, isUsed ? FitTextToWidth(*list, list->GetWidth() - margin, std::u16string(Places().GetName(row)))
                          : std::u16string(InterfaceText(4279).Get()));
            item.SetColor(isUsed ? used : free);
            list->AddItem(item);
        }
    }
    // Needed after the rebuild, because buttons and text would otherwise still describe the
    // earlier selection.
    ShowInfo();
}

void CFFavoriteMainDlg::ShowInfo()
{
    const int32_t row = list->GetSelectedIndex(), state = Places().GetState(row);
    // These tests are not plain opposites: a slot that is neither used nor free would have all
    // three buttons enabled, yet it gets the general text below instead of its details.
    add->SetEnabled(state != FavoritePlaceList::kUsed);
    rename->SetEnabled(state != FavoritePlaceList::kFree);
    remove->SetEnabled(state != FavoritePlaceList::kFree);
    int32_t lowest = 0, highest = 0, x = 0, y = 0;
    FavoritePlaceList::Names names;
    if (state != FavoritePlaceList::kUsed)
    {
        info->SetText(InterfaceText(4278).Get());
        return;
    }
    Places().GetLevels(row, lowest, highest);
    Places().GetMapNames(row, names);
    Places().GetPosition(row, x, y);
    info->SetText(InterfaceText(6218)
                      .With(u"bookmark", Places().GetName(row), u"$level1", lowest, u"$level2", highest, u"mapname1",
                          names.area.c_str(), u"mapname2", names.map.c_str(), u"$x_coor", x, u"$y_coor", y)
                      .c_str());
}

// A double click renames a used slot and adds to any other. Both methods test the selection
// themselves, so no row chosen ends in a notice.
void CFFavoriteMainDlg::Choose()
{
    Places().GetState(list->GetSelectedIndex()) == FavoritePlaceList::kUsed ? Rename() : Add();
}

// Shared by Add and Extend. The map tested is the one the player is on now, not the one kept in
// the slot, so even extending is refused while he stands where warping is barred.
static void OpenForSlot(int32_t mode, int32_t slot)
{
    const cltMapManager& maps = pclClient->GetMapManager();
    if (!maps.CanWarpTo(maps.GetCurrentMapIndex()))
        return CDialogInterface::Tell(NotifyText(3171), kLineWhite);
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFFavoriteSubAddUpdateDlg>())
        dialog->Open(mode, slot);
}

void CFFavoriteMainDlg::Add()
{
    if (list->GetSelectedIndex() < 0)
        return Tell(NotifyText(1782), kLineWhite);
    OpenForSlot(CFFavoriteSubAddUpdateDlg::kAdd, list->GetSelectedIndex());
}

// The row comes from the button that was clicked, so unlike Add this needs no selection.
void CFFavoriteMainDlg::Extend(int32_t row) { OpenForSlot(CFFavoriteSubAddUpdateDlg::kExtend, row); }

void CFFavoriteMainDlg::Rename()
{
    if (list->GetSelectedIndex() < 0)
        return Tell(NotifyText(1783), kLineWhite);
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFFavoriteSubNameUpdateDlg>())
        dialog->Open(list->GetSelectedIndex());
}

void CFFavoriteMainDlg::Delete()
{
    if (list->GetSelectedIndex() < 0)
        return Tell(NotifyText(1784), kLineWhite);
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFFavoriteSubDelDlg>())
        dialog->Open(list->GetSelectedIndex());
}

// Also false when there is no own character, but only a fight is announced. Callers may therefore
// use FindOwnChar without a test after a true result.
static bool IsFreeToGo()
{
    const cltCharClient* const self = FindOwnChar();
    if (self && self->IsInBattle())
        CDialogInterface::Tell(texts::NotWhileFighting, kLineWhite);
    return self && !self->IsInBattle();
}

// Checks the fight first, then whether the slot's map can be warped to, and asks for the warp
// last.
void CFFavoriteMainDlg::Warp(int32_t row)
{
    int32_t x, y;
    if (!IsFreeToGo())
        return;
    if (!pclClient->GetMapManager().CanWarpTo(Places().GetMap(row)))
        return Tell(NotifyText(3171), kLineWhite);
    // x and y have no value until GetPosition succeeds, so they are read only inside this branch.
    if (Places().GetPosition(row, x, y))
        AskForWarp({ .map = Places().GetMap(row), .x = x, .y = y, .mode = SystemWarpRequest::FavoritePlace });
}

void CFFavoriteMainDlg::Walk(int32_t row)
{
    int32_t x, y;
    // The order of the conditions matters: the first proves that there is a character, the second
    // fills x and y. Unlike Warp, this does not ask whether the map can be warped to.
    if (IsFreeToGo() && Places().GetPosition(row, x, y))
        FindOwnChar()->MoveToMapPos(int16_t(Places().GetMap(row)), int16_t(x), int16_t(y));
}
