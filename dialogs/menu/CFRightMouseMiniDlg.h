// The menu of a name in the chat.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/menu/PopUpMenu.h"

#include <string>

class CFRightMouseMiniDlg : public PopUpMenu
{
public:
    static constexpr WindowId kId{ 58 };

    const DialogLayout& Layout() const override;

    // Above the pointer. Who is told with a server may be of another one, where only his person id is known.
    void Open(CharId newCharId, const char16_t* newName, const FullPersonId& newWho);

private:
    void OnCreate() override;
    void Whisper();
    void Instruct();
    void Invite();
    void AddFriend();
    void InviteToGuild();
    void CopyName();

    CDUIButton *whisper, *instruct, *party, *friends, *guild, *copy;
    CharId charId;
    FullPersonId who;
    std::u16string name;
};
