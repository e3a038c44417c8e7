/*
 * Keeps a short history of announcements and shows one of them at a time in a window that closes
 * itself. AddMessage puts news at the front, displays it and starts the countdown that Action
 * checks. Paging goes through ShowIndex, which records the index in shown, and Whisper uses that
 * index to find the person to talk to.
 */
#include "dialogs/community/CFCelebrateMsgDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/UiHost.h"

const DialogLayout& CFCelebrateMsgDlg::Layout() const
{
    using D = CFCelebrateMsgDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2881, u"imagestatic_imageBack", kNoMouse),
        Bind<&D::title>(2874, u"statictext_title"),
        Bind<&D::explanation>(2875, u"statictext_explain"),
        Bind<&D::icon>(2876, u"listview_item"),
        Unnamed<CDUIButton>(2877, u"button_chat", Click<&D::Whisper>),
        Unnamed<CDUIButton>(2878, u"button_prev", Click<&D::ShowNewer>),
        Bind<&D::page>(2879, u"statictext_page", kLineCentre),
        Unnamed<CDUIButton>(2880, u"button_next", Click<&D::ShowOlder>),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CelebrateMsg/DLG_CelebrateMsg.ddf",
        .dialog = u"dialog_CelebrateMsg",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
        .until = Moment::TopDungeon,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(CFCelebrateMsgDlg, CFCelebrateMsgDlg::kId);

void CFCelebrateMsgDlg::OnCreate()
{
    constexpr int32_t fromRight = 420, top = 100;
    // On a screen 1024 wide the left edge lands at 604.
    SetPosition(ui::ScreenSize().width - fromRight, top);
}

void CFCelebrateMsgDlg::AddMessage(Celebration news)
{
    constexpr size_t max = 20;
    constexpr int16_t fanfare = 247;
    const cltCharClient* const self = FindOwnChar();
    // Such news is dropped, not postponed: it never enters the history, and a window already open
    // closes as well.
    if (news.waits && self && (self->IsInBattle() || self->GetStatus().Test(cltCharStatus::BattlefieldWorld)))
        return CloseDialog();
    messages.push_front(std::move(news));
    // The twenty-first message pushes out the oldest one at the back.
    if (messages.size() > max)
        messages.pop_back();
    Show();
    pclClient->QueueEffectSound(fanfare);
    // Adding at the front moved every older message up by one, so index 0 is the new one.
    ShowIndex(0);
    arrival = pclClient->GetClock();
    closesItself = true;
}

void CFCelebrateMsgDlg::ShowIndex(int32_t index)
{
    constexpr int32_t usualTitle = 623;
    // This also ends the paging: stepping newer from 0 gives -1, stepping older from the last
    // gives the size, and both leave the display alone.
    if (index < 0 || size_t(index) >= messages.size())
        return;
    shown = index;
    const Celebration& news = messages[size_t(index)];
    title->SetText(news.title.empty() ? InterfaceText(usualTitle).Get() : news.title.c_str());
    explanation->SetText(news.text);
    // The former message's item has to go even when this one has none.
    icon->RemoveAllItems();
    if (!news.item.IsEmpty())
        SetItemInfoToListView(icon, &news.item);
    page->SetText(Format(u"%d/%d", index + 1, messages.size()));
}

void CFCelebrateMsgDlg::Whisper()
{
    // Where several servers meet, a name alone says nobody.
    if (size_t(shown) < messages.size() && !pclClient->HasServerAttribute(kServerSeveralServers))
        pclClient->RequestSecretChatByName(messages[size_t(shown)].person.c_str());
}

void CFCelebrateMsgDlg::Action()
{
    constexpr uint32_t time = 10'000;
    // Arrival at 5000 closes the window at the first check after 15000. Paging does not restart
    // the countdown, and before the first message closesItself is false.
    if (closesItself && pclClient->GetClock() - arrival > time)
        CloseDialog();
}
