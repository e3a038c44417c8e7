// What the menus of the status bar offer, and what each entry does. Hot keys run entries too.
#pragma once

#include "core/WindowId.h"
#include "ui/DialogForm.h"

#include <span>

enum MenuKind : int32_t
{
    kMenuCharacter,
    kMenuGameInfo,
    kMenuCommunity,
    kMenuSettings,
    kMenuItemMall,
    kMenuKinds,
};

struct MenuEntry
{
    MenuKind menu;
    int32_t code; // -1: a heading
    TextId label, key;
    int32_t limit = -1; // the system limit that takes it out
    WindowId dialog;    // opened and closed, unless it has a way of its own
    void (*run)() = nullptr;

    bool IsOffered() const;
    bool IsUsable() const; // now, and in this build
};

std::span<const MenuEntry> GetMenuEntries();
void RunMenuEntry(int32_t menu, int32_t code);
bool RunMenuKey(uint32_t key); // false: the key stands for no entry
