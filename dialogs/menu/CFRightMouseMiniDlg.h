// The menu of a name in the chat.
#pragma once

#include "dialogs/menu/PopUpMenu.h"

#include <string>

class CFRightMouseMiniDlg : public PopUpMenu
{
public:
    static constexpr int32_t kId = 58;

    const DialogLayout& Layout() const override;

    // Above the pointer. With a server: somebody of another one, known by his person id.
    void Open(int32_t newCharId, const char16_t* newName, int32_t newServer, int32_t newPersonId);

private:
    void OnCreate() override;
    void Whisper();
    void Instruct();
    void Invite();
    void AddFriend();
    void InviteToGuild();
    void CopyName();

    CDUIButton *whisper, *instruct, *party, *friends, *guild, *copy;
    int32_t charId = 0, server = 0, personId = 0;
    std::u16string name;
};
