// How handlers tell the player what happened, and the small steps that many of them share.
#pragma once

#include "core/WhoIds.h"
#include "game/MenuButton.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/TextId.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <type_traits>

class cltCharClient;
class cltItem;
class cltPersonInfoChild;

// --- Telling ---

void ShowLine(const char16_t* text, LineColour colour = kLineWhite); // over the game, for some seconds
void ShowLine(TextId text, LineColour colour = kLineWhite);
void ShowLine(const std::u16string& text, LineColour colour = kLineWhite);
// In the chat window, said by "notice".
void AddNews(const char16_t* text, int32_t kind = 0);
void AddNews(const std::u16string& text, int32_t kind = 0);
void AddNews(TextId text, int32_t kind = 0);
void SayOverHead(CharSlot slot, const std::u16string& text, int32_t plate, bool keepOpen = false);
void ShowNotice(TextId title, TextId text); // in a window
void ShowNotice(TextId title, const std::u16string& text);
void ShowBox(TextId title, TextId text); // that has to be closed
void ShowBox(TextId title, const std::u16string& text);
// Asks him: the game does by itself, a window by CDialogInterface::Ask. Who closes the box has not answered.
void AskPlayer(TextId title, const std::u16string& text, std::function<void()> yes, std::function<void()> no = {});
void MarkMenu(std::initializer_list<MenuButton> buttons, bool on = true);
void MarkLeftMenu(std::initializer_list<LeftMenuButton> buttons, bool on = true);
std::u16string FullName(const cltItem& item); // with its grade; a thing's plain name is ItemName of Lookups.h
std::u16string KindName(int32_t kind);

// --- Whom the server speaks of: 0 is the player. Who still waits to come into view comes at once ---

cltPersonInfoChild* FindPersonOf(CharId charId);
CharSlot FindCharSlot(CharId charId);

// --- Dialogs ---

bool IsDialogShown(WindowId id);
template <class T>
T* FindOpenDialog() // also one that another window covers for a while; null: the player has closed it
{
    T* const dialog = pclClient->GetDialog<T>();
    return dialog && dialog->IsMeantVisible() ? dialog : nullptr;
}
bool IsCursorOverDialog();
bool IsInterfaceShown();
void ShowInterface(bool on); // all of it

// The answer to a page, a list or a renewal: the player may have closed the window meanwhile, and it stays closed.
void RefreshDialog(WindowId id);
template <class T>
void RefreshDialog()
{
    static_assert(!std::is_same_v<decltype(&T::Refresh), void (CDialogInterface::*)()>, "it has nothing to refresh");
    RefreshDialog(T::kId);
}

template <class T>
T* OpenHidden() // filled before the player asks for it
{
    T* dialog = pclClient->GetDialog<T>();
    if (!dialog && (dialog = pclClient->GetOrOpenDialog<T>()))
        dialog->Hide();
    return dialog;
}

void ShowDialog(WindowId id);   // opened when absent, shown when hidden, refreshed when open
void ToggleDialog(WindowId id); // … and hidden when shown
template <class T>
T* ShowDialog()
{
    ShowDialog(T::kId);
    return pclClient->GetDialog<T>();
}
