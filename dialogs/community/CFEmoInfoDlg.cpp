/*
 * Builds a window with three tabs and implements the pages behind them: stored chat lines,
 * gestures and emoticons. The outer window creates the pages as children, lays them over one
 * placeholder and shows one at a time. What the pages show belongs to others: the lines come from
 * CChattingMacroTexts and go back there on saving, gestures are read from cltEmoManager and
 * requested through it, and a picked emoticon is written into the chat window. The gesture page is
 * the one that is filled by Refresh; the other two are filled once, in OnCreate.
 */
#include "dialogs/community/CFEmoInfoDlg.h"

#include "dialogs/community/CChattingMacroTexts.h"
#include "dialogs/community/CFAnimationDlg.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFChattingMacroDlg.h"
#include "dialogs/community/CFEmoticonDlg.h"
#include "dialogs/community/CFPrivateChatDlg.h"
#include "dialogs/community/PrivateChatManager.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/OwnDoings.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFEmoInfoDlg::Layout() const
{
    using D = CFEmoInfoDlg;
    // The order of these names is the order of the tabs and must match the order in which OnCreate
    // fills pages, because SelectTab uses one index for both.
    static constexpr const char16_t* names[] = { u"chatting", u"animation", u"emoticon" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(4729, u"statictext_title", kNoMouse),
        Bind<&D::pagePlace>(4730, u"statictext_child", kHidden),
        Bind<&D::tabs>(4731, u"button_tab_%s", Each{ names }, Click<&D::SelectTab>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EmoInfoDlg/DLG_EmoInfo.ddf",
        .dialog = u"dialog_emoinfo",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFEmoInfoDlg, CFEmoInfoDlg::kId);

void CFEmoInfoDlg::OnCreate()
{
    // The gesture page has to stay at index 1, where Refresh looks for it.
    pages = { CreateChild<CFChattingMacroDlg>(), CreateChild<CFAnimationDlg>(), CreateChild<CFEmoticonDlg>() };
    // The placeholder is hidden and serves only for its coordinates, so moving it in the layout
    // file moves all three pages.
    for (CDialogInterface* const page : pages)
        page->SetPosition(pagePlace->GetX(), pagePlace->GetY());
    // This must follow the creation of the pages, since SelectTab touches each of them.
    SelectTab(0);
}

// Ownership and item counts can change while the window exists, and only the gesture page shows
// them.
void CFEmoInfoDlg::Refresh() { pages[1]->Refresh(); }

// Lights the button of the tab and shows the page with the same index; the other pages are hidden
// in the same pass, so two never overlap.
void CFEmoInfoDlg::SelectTab(int32_t tab)
{
    SelectButton(tabs, tab);
    for (int32_t i = 0; i < kTabs; i++)
        pages[size_t(i)]->SetVisible(i == tab);
}

// --- Lines of his own ------------------------------------------------------------------------------------------------

const DialogLayout& CFChattingMacroDlg::Layout() const
{
    using D = CFChattingMacroDlg;
    static constexpr ListColumn columns[] = { { 72, kLineLeft, InterfaceText(1104) },
        { 220, kLineLeft, texts::About } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIEditBox>(4734, u"editbox_information", InterfaceText(1106)),
        Bind<&D::save>(4735, u"button_register", Click<&D::Save>),
        Bind<&D::keys>(4736, u"listbox_macro", Columns(columns), kNoMouse),
        Bind<&D::texts>(4737, u"editbox_text%d", From(1), Enter<&D::GoOn>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EmoInfoDlg/DLG_ChattingMacro.ddf",
        .dialog = u"dialog_emo_chattingmacro",
        .controls = controls };
    return layout;
}

void CFChattingMacroDlg::OnCreate()
{
    keys->SetTextColor(0xFFD7ABEC);
    for (size_t i = 0; i < texts.size(); i++)
    {
        CDUIListBoxItem row;
        // The index starts at 0 and the keys at F1, so the first row reads "Shift + F1" and
        // belongs to texts[0].
        row.SetColumnText(0, Format(u"Shift + F%d", int32_t(i) + 1));
        keys->AddItem(row);
        texts[i]->SetMaxLength(CChattingMacroTexts::kLongest);
        texts[i]->SetText(CChattingMacroTexts::Get().GetText(i));
    }
}

// Enter walks down the boxes by index and ends on the save button. With five boxes, for example,
// box 3 leads to box 4, and box 4 would give 5, which is out of range, so the button gets the
// focus. The cast gives both branches one pointer type.
void CFChattingMacroDlg::GoOn(int32_t box)
{
    const auto following = size_t(box) + 1;
    RequestFocus(following < texts.size() ? static_cast<CDUIControl*>(texts[following]) : save);
}

// Copies every box into the shared macro texts, empty ones included, so clearing a box also clears
// its macro. The texts in memory are replaced before the write is tried and stay replaced if it
// fails; the player is told only when it succeeds.
void CFChattingMacroDlg::Save()
{
    CChattingMacroTexts& macros = CChattingMacroTexts::Get();
    for (size_t i = 0; i < texts.size(); i++)
        macros.SetText(i, texts[i]->GetText());
    if (macros.Save())
        Tell(NotifyText(590));
    // One box with any text in it is enough; the result of the saving plays no part here.
    if (std::ranges::any_of(texts, [](const auto* text) { return *text->GetText(); }))
        NoteOwnDoing(39);
    // Closes the surrounding window, not just this page.
    static_cast<CDialogInterface*>(GetParent())->CloseDialog();
}

// --- Gestures --------------------------------------------------------------------------------------------------------

const DialogLayout& CFAnimationDlg::Layout() const
{
    using D = CFAnimationDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(4749, u"button_prev", kDisabled),
        Unnamed<CDUIButton>(4750, u"button_next", kDisabled),
        Bind<&D::buttons>(4751, u"button_item%d", From(1), kDisabled, Click<&D::Choose>),
        Bind<&D::names>(4763, u"statictext_item%d", From(1), kLineCentre, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EmoInfoDlg/DLG_Animation.ddf",
        .dialog = u"dialog_emo_animation",
        .controls = controls,
        .hidden = true };
    return layout;
}

// A gesture without a name is never offered. Gestures 0 and 1 need nothing more, while from 2 on
// the player must own them. Refresh uses this to lock buttons and Choose uses it to refuse, so
// both follow the same rule.
bool CFAnimationDlg::IsOffered(int32_t gesture)
{
    constexpr int32_t free = 2; // the first two are everybody's
    const cltEmoManager& emotions = pclClient->GetEmoticonInfo();
    return emotions.GetName(cltEmoManager::kGestures, gesture) &&
           (gesture < free || emotions.IsOwned(FindOwnPerson(), cltEmoManager::kGestures, gesture));
}

// Rebuilds every place from the emotion tables: place i stands for gesture i. Places without a
// gesture are hidden and skipped after their texts have been cleared.
void CFAnimationDlg::Refresh()
{
    constexpr int32_t size = 59, fishing = 3;
    const cltEmoManager& emotions = pclClient->GetEmoticonInfo();
    for (int32_t i = 0; i < kPlaces; i++)
    {
        const char16_t* const name = emotions.GetName(cltEmoManager::kGestures, i);
        // The fishing gesture also disappears while LIMIT_FISH is switched off, even though it has
        // a name.
        const bool isHere = name && !(i == fishing && IsSwitchedOff(LIMIT_FISH));
        buttons[size_t(i)]->SetVisible(isHere);
        // Text and tooltip are cleared first because the branches at the end set at most one of
        // them; otherwise a gesture learnt since the last call would keep its old tooltip.
        buttons[size_t(i)]->SetText(u"");
        buttons[size_t(i)]->SetToolTipText(u"");
        buttons[size_t(i)]->SetTextColor(0xFFFFFF00);
        names[size_t(i)]->SetText(isHere ? name : u"");
        if (!isHere)
            continue;
        const int32_t sheet = emotions.GetOption2(cltEmoManager::kGestures, i);
        const int32_t cell = emotions.GetOption3(cltEmoManager::kGestures, i);
        buttons[size_t(i)]->SetTexture(sheet == 1 ? u"DUI\\Button\\EmoticonList1_59X59_00_000_.tga"
                                                  : u"DUI\\Button\\EmoticonList_59X59_00_000_.tga");
        // Each cell is a strip four pictures wide and one high. Cell 2 gives left 0, top 118,
        // right 236 and bottom 177.
        buttons[size_t(i)]->SetTextureRect({ 0, cell * size, 4 * size, (cell + 1) * size });
        // The layout creates the buttons disabled, so each place in use is enabled here. A gesture
        // that is not offered is enabled too, but locked.
        buttons[size_t(i)]->SetEnabled(true);
        buttons[size_t(i)]->SetLocked(!IsOffered(i));
        // What it takes, or what teaches it.
        constexpr int32_t toLearn = 38;
        const int32_t item = emotions.GetValue(cltEmoManager::kGestures, i);
        const int32_t needed = emotions.GetRange(cltEmoManager::kGestures, i).from;
        // An item number of 0 or less leaves the name empty, which also suppresses the count
        // below.
        const std::u16string itemName = item > 0 ? ItemName({ item }) : u"";
        // A gesture not yet offered names its item in the tooltip. One that is offered and uses up
        // a range of items shows owned against needed, such as 3/5, with the line breaks pushing
        // it down the button. Without the player's record there is nothing to count, so the text
        // stays empty.
        if (!IsOffered(i))
            buttons[size_t(i)]->SetToolTipText(
                ToolTipText(toLearn).With(u"emoname1", name, u"itemname", itemName).c_str());
        else if (needed > 0 && !itemName.empty() && FindOwnPerson())
            buttons[size_t(i)]->SetText(
                Format(u"\n\n\n%d/%d", FindOwnPerson()->CountMasterItems(int16_t(item), 0), needed));
    }
}

// Does nothing, without a message, when there is no own character or it is in a house or an event.
// Otherwise the offer is tested again at the click instead of relying on what Refresh last drew.
void CFAnimationDlg::Choose(int32_t gesture)
{
    constexpr int32_t sitting = 0;
    const cltCharClient* const self = FindOwnChar();
    if (!self || self->GetInHouse() || self->IsInEvent())
        return;
    if (!IsOffered(gesture))
        return Tell(NotifyText(398));
    pclClient->GetEmoticonInfo().Request(kOwnSlot, cltEmoManager::kGestures, gesture, true);
    // Gesture 0 brings an extra notice, shown right after the request without waiting for an
    // answer.
    if (gesture == sitting)
        Tell(NotifyText(2036));
}

// --- Emoticons -------------------------------------------------------------------------------------------------------

const DialogLayout& CFEmoticonDlg::Layout() const
{
    using D = CFEmoticonDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(4775, u"button_prev", kDisabled),
        Unnamed<CDUIButton>(4776, u"button_next", kDisabled),
        Bind<&D::shown>(4777, u"checkbox_onoff", Change<&D::SwitchPictures>),
        Bind<&D::pictures>(4778, u"imagestatic_emoticon_%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Pick>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EmoInfoDlg/DLG_Emoticon.ddf",
        .dialog = u"dialog_emoticon",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFEmoticonDlg::OnCreate()
{
    constexpr int32_t list = 0;
    // The picture's index is also the emoticon's index in list 0, the list from which Pick later
    // reads the code. A picture without a first element is skipped.
    for (int32_t i = 0; i < int32_t(pictures.size()); i++)
        if (CDUIElement* const look = pictures[size_t(i)]->GetElement(0))
            GetResourceManager()->SetEmoticonIcon(*look, list, i);
    // The box starts with the chat window's present setting; without a chat window it keeps its
    // own default.
    if (const auto* const chat = pclClient->GetDialog<CFChatDlg>())
        shown->SetChecked(chat->IsEmoticonImageOn());
}

// Carries the setting to the main chat and to each private chat that exists. The private windows
// have consecutive ids, so slot 2 is looked up as kId + 2. An id without a window, or with a
// window of another type, is passed over.
void CFEmoticonDlg::SwitchPictures()
{
    const bool on = shown->IsChecked();
    if (auto* const chat = pclClient->GetDialog<CFChatDlg>())
        chat->SetEmoticonImage(on);
    for (int32_t slot = 0; slot < PrivateChatManager::kWindows; slot++)
        if (auto* const talk = dynamic_cast<CFPrivateChatDlg*>(pclClient->GetDialog(CFPrivateChatDlg::kId + slot)))
            talk->SetEmoticonImage(on);
}

void CFEmoticonDlg::Pick(int32_t emoticon)
{
    constexpr int32_t list = 0;
    char16_t code[16] = {};
    auto* const chat = pclClient->GetDialog<CFChatDlg>();
    // The code is fetched only if there is a chat window to take it, and is inserted only if the
    // lookup succeeds. The buffer's length goes along as a count of characters, not of bytes.
    if (chat && GetResourceManager()->GetEmoticonText(list, emoticon, code, int32_t(std::size(code))))
        chat->InsertEmoticon(code);
}
