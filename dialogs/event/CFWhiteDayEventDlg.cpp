// He who gives something for the sweets of the white day takes them one by one.
#include "core/WindowIds.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/BagSearch.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

// Offers the exchange only while the player has the sweets. Show sets the opening text and runs
// Action at once; Action compares the bag with what is displayed, and Exchange looks for the
// sweets anew before it sends the request.
class CFWhiteDayEventDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kWhiteDayEventWindow;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

private:
    void OnCreate() override;
    void Exchange();

    CDUIStatic* itemName;
    CDUIColorStatic *explanation, *count;
    CDUIListView* item;
    // Its enabled state also serves Action as the record of what is displayed, so nothing else
    // should change it.
    CDUIButton* exchange;
};

// The item kind that is counted, displayed, searched for and named in the request.
static constexpr int32_t kSweets = 8040;

const DialogLayout& CFWhiteDayEventDlg::Layout() const
{
    using D = CFWhiteDayEventDlg;
    // The exchange button starts disabled, which agrees with the empty item fields; the first
    // Action that finds sweets therefore sees a change and fills them.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5934, u"statictext_title", kLineLeft),
        Unnamed<CDUIStatic>(5935, u"statictext_item_name_title"),
        Unnamed<CDUIStatic>(5936, u"statictext_item_num_title"),
        Bind<&D::itemName>(5937, u"statictext_item_name", kLineLeft),
        Unnamed<CDUIStatic>(5938, u"statictext_num"),
        Bind<&D::explanation>(5939, u"editbox_explain"),
        Unnamed<CDUIColorStatic>(5940, u"editbox_npcname"),
        Unnamed<CDUIColorStatic>(5941, u"editbox_chat"),
        Bind<&D::count>(5942, u"editbox_item_num"),
        Bind<&D::item>(5943, u"listview_inven"),
        Bind<&D::exchange>(5944, u"button_exchange", kDisabled, Click<&D::Exchange>),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/WhiteDayEvent/DLG_WhiteDayEvent.ddf",
        .dialog = u"dialog_WhiteDayEvent",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFWhiteDayEventDlg, CFWhiteDayEventDlg::kId);

void CFWhiteDayEventDlg::OnCreate()
{
    PlaceAsTalk(*this);
    OpenNpcTalk(kId, KindIndexHash::FindIndex(u"KIND_GMNPC"));
}

// Puts the opening text back, since an earlier Exchange may have left text 2809 there.
void CFWhiteDayEventDlg::Show()
{
    CDialogInterface::Show();
    explanation->SetText(InterfaceText(2808).Get());
    Action();
}

// Meant to run again and again while the window is open, so it touches the controls only when the
// sweets have appeared or run out.
void CFWhiteDayEventDlg::Action()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltItemInfo* const info = FindItemInfo({ kSweets });
    // False also when the player's own person or the item's record is missing, which is why info
    // may be used below wherever hasSome is true.
    const bool hasSome = self && info && self->CountMasterItems(kSweets, 0) > 0;
    if (hasSome == exchange->GetEnabled())
        return;
    exchange->SetEnabled(hasSome);
    itemName->SetText(hasSome ? info->GetName() : u"");
    // A fixed 1, however many the bag holds.
    count->SetText(hasSome ? u"1" : u"");
    // Stays a default item when there are no sweets, and so replaces the one displayed before.
    cltItem shown;
    if (hasSome)
        shown.SetNew(kSweets);
    SetItemAt(*item, 0, shown);
}

void CFWhiteDayEventDlg::Exchange()
{
    // The body of the request: its fields and their order are what the server receives, so they
    // cannot be rearranged here alone.
    struct Present
    {
        int32_t unique;
        SquadPlace32 member;
        BagPlace32 slot;
    };
    // The bag may have changed since the last Action, so the sweets are searched for at the click,
    // and without them nothing is sent.
    const PickedItem sweets = BagSearch::Find(kSweets);
    if (!sweets)
        return;
    // The picked item supplies both halves of the place: GetOwner tells whose bag it is, and the
    // item itself converts to the slot.
    Send(GAMEMSG_REQUEST_PRESENT, Present{ kSweets, sweets.GetOwner(), sweets });
    // Changes as soon as the request is sent, without waiting for an answer; the button is left to
    // the next Action.
    explanation->SetText(InterfaceText(2809).Get());
}
