// The collection book of keys: a page of the hunting grounds that they open, and the keys themselves, which can be used
// from here.
#include "core/WindowIds.h"
#include "dialogs/item/ItemDictionaryDlg.h"
#include "dialogs/map/CFHuntMapInfoDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/Dictionary.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/JoinControls.h"
#include "ui/Pager.h"
#include "ui/PaperText.h"
#include "ui/RequestPause.h"

#include <optional>

// Builds on the hunting ground page and adds a shelf of keys to it: choosing a key selects the
// ground shown with it. The shelf holds the choice, and the methods here ask it for the chosen
// thing each time instead of keeping a copy.
class CFKeyDictionaryDlg : public CFHuntMapInfoDlg, public CollectionBook
{
public:
    const DialogLayout& Layout() const override;
    void Reset() override;
    void Refresh() override { FillPage(); }
    void ShowItem(int32_t unique) override
    {
        // ShowGround reads the choice from the shelf, so the shelf has to go first.
        shelf->ShowItem(unique);
        ShowGround();
    }

private:
    static constexpr int32_t kRows = 3;

    void OnCreate() override;
    void FillPage() { shelf->Fill(); }
    void Pick(int32_t row);
    void ShowGround();
    void Use(int32_t row);
    void TakeOut();
    void OpenRegister();
    void ShowHelp() { ShowGameHelper(403); }

    std::array<CDUIListView*, kRows> rows;
    // One mark for each place of a page, row after row. kRows times kColumns has to match the
    // number of names in cells, which Layout binds in the same order.
    std::array<CDUIImageStatic*, size_t(kRows) * CollectionShelf::kColumns> marks;
    CDUIImageStatic* frame;
    CDUIButton* takeOut;
    Pager pager{ { .format = u"%d/%d" } };
    std::optional<CollectionShelf> shelf;
};

const DialogLayout& CFKeyDictionaryDlg::Layout() const
{
    using D = CFKeyDictionaryDlg;
    // Row digit, then column digit, both from 1. With seven columns, index 8 is 1 * 7 + 1, the
    // second row and second column, thus "22".
    static constexpr const char16_t* cells[] = { u"11", u"12", u"13", u"14", u"15", u"16", u"17", u"21", u"22", u"23",
        u"24", u"25", u"26", u"27", u"31", u"32", u"33", u"34", u"35", u"36", u"37" };
    static constexpr ControlBinding own[] = {
        Unnamed<CDUIStatic>(12344, u"statictext_havekey"),
        Unnamed<CDUIButton>(12345, u"button_help", Click<&D::ShowHelp>),
        Unnamed<CDUIButton>(12346, u"button_keyregister", Click<&D::OpenRegister>),
        Bind<&D::rows>(12347, u"listview_key%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Pick>,
            When<EVENT_DUI_LISTVIEW_RBUTTONDOWN, &D::Use>),
        PageButton<&D::pager, -1, &D::FillPage>(12350, u"button_prev"),
        PageText<&D::pager>(12351, u"statictext_pagenumber"),
        PageButton<&D::pager, +1, &D::FillPage>(12352, u"button_next"),
        Bind<&D::takeOut>(12353, u"button_outkey", kDisabled, Click<&D::TakeOut>),
        Bind<&D::frame>(12354, u"imagestatic_SelectKey", kNoMouse | kHidden),
        Bind<&D::marks>(12355, u"imagestatic_RegisterKey_%s", Each{ cells }, kNoMouse | kHidden),
    };
    // Joined at run time, unlike the constexpr list above, and static like the layout, so that
    // both outlive the call that returns the reference.
    static const auto controls = JoinControls({ CFHuntMapInfoDlg::Layout().controls, own });
    static const DialogLayout layout = { .file = u"DUI/Data/KeyDictionaryDlg/DLG_KeyDictionary.ddf",
        .dialog = u"dialog_KeyDictionary",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFKeyDictionaryDlg, kKeyDictionaryWindow);

void CFKeyDictionaryDlg::OnCreate()
{
    CFHuntMapInfoDlg::OnCreate();
    // The keys choose the hunting ground here.
    constexpr int32_t groundLabel = 183, heading = 4548, choices[] = { 171, 172, 173, 187, 188 };
    constexpr int32_t words[] = { 177, 181, 184 }; // beside those that every such window outlines
    if (CDUIControl* const label = FindControl(groundLabel))
        label->SetCaptionText(InterfaceText(heading).Get());
    for (const int32_t id : words)
        OutlineOnPaper(FindControl(id));
    for (const int32_t id : choices)
        if (CDUIControl* const choice = FindControl(id))
            choice->SetEnabled(false);
    // Optional until now because it needs the bound controls. The methods that use the shelf
    // dereference it without a test, so FillPage, Pick and Refresh must not run before this line.
    shelf.emplace(kKeyFamily, CollectionShelf::Controls{ rows, marks, frame, nullptr, takeOut, &pager });
    // Without an own person the page stays unfilled until Reset or Refresh fills it.
    if (FindOwnPerson())
        FillPage();
}

void CFKeyDictionaryDlg::Reset()
{
    CFHuntMapInfoDlg::Reset();
    FillPage();
}

void CFKeyDictionaryDlg::OpenRegister()
{
    if (shelf->IsEmpty())
        return Tell(NotifyText(kKeyFamily.nothingToGive));
    ShowDialog(kKeyFamily.registerDialog);
}

void CFKeyDictionaryDlg::Pick(int32_t row)
{
    shelf->Choose(row);
    ShowGround();
}

// The hunting ground that the key opens comes with it.
void CFKeyDictionaryDlg::ShowGround()
{
    // Nothing chosen, or a map of 0 for the key, leaves the ground on show as it was.
    const CollectionShelf::Thing* const thing = shelf->GetChosen();
    if (const int32_t map = thing ? MapOfKey(*FindItemInfo({ thing->unique })) : 0)
        SelectMap(map);
}

void CFKeyDictionaryDlg::Use(int32_t row)
{
    constexpr int32_t notFromHere = 222, firstUse = 3, lastUse = 6, usePlace = 2;
    // A right click chooses the row as well, so that the thing read next is the one in that row.
    Pick(row);
    const CollectionShelf::Thing* const thing = shelf->GetChosen();
    const int32_t use = thing ? FindItemInfo({ thing->unique })->GetClassValue(usePlace) : 0;
    if (!thing)
        return;
    // Uses 3 to 6 pass; 2 or 7, say, brings the notice and sends nothing.
    if (use < firstUse || use > lastUse)
        return Tell(NotifyText(notFromHere));
    if (!thing->isHere || takeOut->GetPause()->IsOn()) // two quick clicks use one key
        return;
    // Named so that it lives until the function ends and Send happens within its lifetime; a
    // nameless object would be gone before Send.
    const RequestPause::Order order(takeOut->GetPause());
    Send(DictionaryUseRequest{ .book = uint8_t(kKeyFamily.BookOf(0)), .entry = thing->place });
}

void CFKeyDictionaryDlg::TakeOut()
{
    // The entry is named by its book and its place there, not by the item's unique.
    if (const CollectionShelf::Thing* const thing = shelf->GetChosen())
        Send(GAMEMSG_REQUEST_SETDICTIONARYINFO,
            DictionaryRequest{ .book = uint8_t(kKeyFamily.BookOf(0)), .entry = thing->place });
}
