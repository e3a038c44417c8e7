/*
 * Gives the message handlers short calls for telling the player something and for handling
 * windows: lines of text, chat news, speech over heads, notices, boxes, menu marks and dialogs.
 * Most calls go through the global pclClient, so it must exist before they are used. The overloads
 * for TextId and strings only convert their text and pass it on. Finding a character by id may
 * first bring him into view, and showing a dialog may first create it, so neither is a mere
 * lookup.
 */
#include "game/PlayerNews.h"

#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "present/cltCharChatBalloon.h"
#include "present/cltTextMotion.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/LateAnswer.h"
#include "ui/MsgBoxInfo.h"
#include "ui/RequestPause.h"
#include "ui/cltDUIManager.h"

void ShowLine(const char16_t* text, LineColour colour)
{
    // A null text shows nothing. Both overloads below end here, so they share this check.
    if (text)
        pclClient->GetTextMotion().SetLineforText(text, colour);
}

void ShowLine(TextId text, LineColour colour) { ShowLine(text.Get(), colour); }
void ShowLine(const std::u16string& text, LineColour colour) { ShowLine(text.c_str(), colour); }

void AddNews(const char16_t* text, int32_t kind) { pclClient->AddChatMessage(texts::Notice.Get(), text, kind); }
void AddNews(const std::u16string& text, int32_t kind) { AddNews(text.c_str(), kind); }
void AddNews(TextId text, int32_t kind) { AddNews(text.Get(), kind); }

// Lets a character speak in the place where the player can see him: in a house through the housing
// characters, elsewhere through his own balloon. An empty slot says nothing.
void SayOverHead(CharSlot slot, const std::u16string& text, int32_t plate, bool keepOpen)
{
    const cltCharManager& characters = pclClient->GetCharManager();
    cltCharClient* const character = slot ? characters.GetChar(slot) : nullptr;
    // It is the player's own being in a house that decides, not where the speaker is.
    if (const cltCharClient* const self = characters.GetChar(kOwnSlot); character && self && self->GetInHouse())
    {
        const cltHousingCharManager& people = pclClient->GetHousingChars();
        // The two managers number their characters differently. Only the own slot has a fixed
        // counterpart; others are looked up by their unique number, and 0 means that nobody was
        // found.
        const int32_t place = slot == kOwnSlot ? int32_t(cltHousingCharManager::kOwnSlot)
                                               : people.FindPersonSlot(character->GetCharUnique());
        if (cltHousingCharInfo* const speaker = place ? people.GetChar(place) : nullptr)
            speaker->Say(text.c_str());
        // This return also holds when no speaker was found, so speech in a house doesn't fall
        // through to the balloon. The plate and keepOpen play no part here.
        return;
    }
    if (character && character->GetChatBalloon())
        character->GetChatBalloon()->ShowForChar(character, text.c_str(), keepOpen, plate);
}

void ShowNotice(TextId title, TextId text) { pclClient->ShowNotifyMsg(title.Get(), text.Get()); }
void ShowNotice(TextId title, const std::u16string& text) { pclClient->ShowNotifyMsg(title.Get(), text.c_str()); }

void ShowBox(TextId title, TextId text) { ShowBox(title, std::u16string(text.Get())); }

void ShowBox(TextId title, const std::u16string& text)
{
    MsgBoxInfo notice;
    notice.Set(nullptr, title.Get(), text.c_str(), MsgBoxInfo::kOk, 0);
    pclClient->ShowMsgBox(notice);
}

// The box gets both answers through RequestPause::Continue instead of calling them directly. The
// functions are moved into it, so the parameters are used up afterwards.
void AskPlayer(TextId title, const std::u16string& text, std::function<void()> yes, std::function<void()> no)
{
    MsgBoxInfo question;
    question.Set(nullptr, title.Get(), text.c_str(), MsgBoxInfo::kYesNo, 0);
    question.yes = RequestPause::Continue(std::move(yes));
    question.no = RequestPause::Continue(std::move(no));
    pclClient->ShowMsgBox(question);
}

void MarkMenu(std::initializer_list<MenuButton> buttons, bool on)
{
    // The menu is opened if need be, also for taking a mark back.
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>())
        for (const MenuButton button : buttons)
            menu->SetMenuNotify(button, on);
}

void MarkLeftMenu(std::initializer_list<LeftMenuButton> buttons, bool on)
{
    constexpr WindowId id = CFShortCutLeftMenuDlg::kId;
    // It has none to take back while there is no menu.
    CDialogInterface* const menu = on ? pclClient->GetOrOpenDialog(id) : pclClient->GetDUIManager().FindDialog(id);
    if (menu)
        for (const LeftMenuButton button : buttons)
            static_cast<CFShortCutLeftMenuDlg*>(menu)->SetMenuNotify(button, on);
}

std::u16string FullName(const cltItem& item) { return item.GetFullName(); }

std::u16string KindName(int32_t kind) { return FindKindName(kind); }

CharSlot FindCharSlot(CharId charId)
{
    const cltCharManager& characters = pclClient->GetCharManager();
    // An id of 0 stands for the player himself, just as his own id does.
    if (charId.value == 0 || pclClient->IsClientCharUnique(charId))
        return characters.IsCharSlotUsed(kOwnSlot) ? kOwnSlot : CharSlot();
    // This must come before the slot is looked up, since it may change which characters have one.
    pclClient->BringIntoView(charId);
    const CharSlot slot = characters.GetSlotById(charId);
    // A slot that nobody uses is turned into the empty slot, so callers need to test for that
    // alone.
    return characters.IsCharSlotUsed(slot) ? slot : CharSlot();
}

cltPersonInfoChild* FindPersonOf(CharId charId) { return FindPerson(FindCharSlot(charId)); }

bool IsDialogShown(WindowId id)
{
    const CDialogInterface* const dialog = pclClient->GetDialog(id);
    // A dialog that doesn't exist counts as not shown, and asking doesn't create it.
    return dialog && dialog->IsVisible();
}

bool IsCursorOverDialog() { return pclClient->GetDUIManager().IsCursorOverDialog(); }

bool IsInterfaceShown()
{
    const cltDUIManager& dialogs = pclClient->GetDUIManager();
    return dialogs.GetResourceManager().IsUIVisible() && !dialogs.IsOneAlone();
}

void ShowInterface(bool on)
{
    constexpr int32_t show = 3, hide = 4;
    pclClient->GetDUIManager().SetUIVisible(on ? show : hide);
}

void RefreshDialog(WindowId id)
{
    if (CDialogInterface* const dialog = pclClient->GetDialog(id))
        dialog->Refresh();
}

void ShowDialog(WindowId id)
{
    // What is already meant to be visible is only refreshed, even if it can't be seen at the
    // moment.
    if (CDialogInterface* const open = pclClient->GetDialog(id); open && open->IsMeantVisible())
        return open->Refresh();
    // Opening may already have made it visible, and a dialog with a LateAnswer is not shown from
    // here. In both cases Show is left out.
    if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id);
        dialog && !dialog->IsVisible() && !LateAnswer::IsFor(id))
        dialog->Show();
}

void ToggleDialog(WindowId id)
{
    // The check has found the dialog to exist, so it can be hidden without another null test.
    if (IsDialogShown(id))
        pclClient->GetDialog(id)->Hide();
    else
        ShowDialog(id);
}
