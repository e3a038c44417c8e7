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

    // Above the pointer. With a server: somebody of another one, known by his person id.
    void Open(CharId newCharId, const char16_t* newName, int32_t newServer, PersonId newPersonId);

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
    int32_t server = 0;
    PersonId personId;
    std::u16string name;
};
