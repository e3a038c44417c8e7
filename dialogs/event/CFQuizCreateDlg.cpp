/*
 * Gathers a title, an audience and a number of entrants, and asks the server for a quiz room paid
 * for with an item. OpenWithItem has to store that item first, since RequestCreateRoom does
 * nothing without one. RequestCreateRoom then checks the input step by step, tells the player
 * about most refusals, and closes the window after sending. Title and number are typed into boxes
 * that stay hidden until the button in front of each is clicked.
 */
#include "dialogs/event/CFQuizCreateDlg.h"

#include "dialogs/community/NationLists.h"
#include "dialogs/event/CFQuizJoinDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/item/ItemLocation.h"
#include "net/records/QuizRooms.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"

const DialogLayout& CFQuizCreateDlg::Layout() const
{
    using D = CFQuizCreateDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5964, u"statictext_title", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5966, u"statictext_joinlimit", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5967, u"statictext_PersonNumTitle", DT_LEFT, kNoMouse),
        Bind<&D::title>(5968, u"editbox_QuizInput", kHidden),
        Bind<&D::count>(5969, u"editbox_PersonNumInput", kHidden | kDigits),
        Bind<&D::whom>(5970, u"combobox_joinlimit"),
        Bind<&D::create>(5971, u"button_createroom", Click<&D::RequestCreateRoom>),
        Bind<&D::openTitle>(5972, u"button_QuizInput", InterfaceText(1674), Click<&D::OpenTitleInput>),
        Bind<&D::openCount>(5973, u"button_entrydesc", InterfaceText(1699), Click<&D::OpenCountInput>),
        Unnamed<CDUIButton>(5974, u"button_help", Click<&D::ShowGuide>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuizSystem/DLG_QuizCreate.ddf",
        .dialog = u"dialog_QuizCreate",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000 };
    return layout;
}
REGISTER_DIALOG(CFQuizCreateDlg, CFQuizCreateDlg::kId, OpensIf{ AreQuizzesHeld });

void CFQuizCreateDlg::OnCreate()
{
    PlaceAsTalk(*this);
    title->SetMaxLength(128);
    // The place in the box is later cast to QuizRoomFor, so these three texts (1656 to 1658) must
    // stand in the order of that enum.
    for (int32_t kind = 0; kind < 3; ++kind)
        whom->AddTextItem(InterfaceText(1656 + kind).Get(), kind);
}

// Runs again and again while the window is open, so the button comes back once the player has left
// his room. RequestCreateRoom still checks for itself, as the state may change between two runs.
void CFQuizCreateDlg::Action() { create->SetEnabled(!IsInQuizRoom()); }

// If the window is open already, only the item is exchanged and what has been typed stays.
void CFQuizCreateDlg::OpenWithItem(const PickedItem& ticket)
{
    item = ticket;
    if (!IsVisible())
        Show();
}

// Swaps the button for its box. The box is made visible before it asks for the focus, and starts
// empty.
static void Open(CDUIEditBox& box, CDUIButton& opener)
{
    opener.SetVisible(false);
    box.SetVisible(true);
    box.ClearText();
    box.GetDialog()->RequestFocus(&box);
}

void CFQuizCreateDlg::OpenTitleInput() { Open(*title, *openTitle); }
void CFQuizCreateDlg::OpenCountInput() { Open(*count, *openCount); }
void CFQuizCreateDlg::ShowGuide() { ShowGameHelper(kQuizGuide); }

// Whom a guild's rooms are for can only be asked by one of them. 0: fine.
static int32_t FindRefusal(QuizRoomFor whom)
{
    const NGuildUnit* const guild = FindOwnGuild();
    if (whom == QuizRoomFor::SameAffiliation && !OwnNation().id)
        return 679;
    // Reads as (whom is OwnGuild and there is no guild) ? 680 : 0, since && binds tighter than the
    // conditional.
    return whom == QuizRoomFor::OwnGuild && !guild ? 680 : 0;
}

void CFQuizCreateDlg::RequestCreateRoom()
{
    constexpr int64_t fewest = 2, max = 1000, anything = INT32_MAX;
    const auto audience = QuizRoomFor(whom->GetSelectedIndex());
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!item || !self || IsInQuizRoom())
        return;
    if (!item.IsThere())
        return Tell(texts::ItemGone);
    if (!title->GetLength())
        return ShowBox(MessageBoxText(713), MessageBoxText(714));
    // The number of the refusal is also the text shown; 0 counts as false and lets the request go
    // on.
    if (const int32_t refusal = FindRefusal(audience))
        return ShowBox(MessageBoxText(678), MessageBoxText(refusal));
    if (!count->GetLength())
        return;
    // The bound handed over is INT32_MAX and not max, so that 1500 can reach the next check as
    // 1500 and be refused, not cut to 1000.
    const int64_t entrants = LimitNumber(count, anything);
    // 2 and 1000 are still allowed; 1 gets text 710, 1001 gets 711.
    if (entrants < fewest || entrants > max)
        return ShowBox(MessageBoxText(712), MessageBoxText(entrants < fewest ? 710 : 711));

    // The range check above is what makes the cast of entrants to 16 bits lossless.
    CreateQuizRoomRequest request{ .personId = uint32_t(self->GetPersonId().value),
        .whom = audience,
        .max = uint16_t(entrants),
        .item = item.GetLocation(item.GetOwnerId()),
        .unique = uint16_t(item.GetUnique()) };
    request.title = title->GetText();
    Send(request);
    CloseDialog();
}
