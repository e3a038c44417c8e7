// What the player can do with whom he talks to in private.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class cltCharClient;
struct PrivateChatMember;

class CFPrivateChatPopUpMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 72 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void DrawHookBefore(int32_t x, int32_t y) override;

private:
    // The values are positions in entries and the numbers in the control names, button_0 for
    // kAddFriend up to button_8 for kHouse. A new entry must keep to that order.
    enum Entry : int32_t
    {
        kAddFriend,
        kGoTo,
        kWarp,
        kInstruct,
        kLetter,
        kDetails,
        kGuild,
        kReject,
        kHouse,
        // Counts the entries above, so it is 9 and sizes the array of buttons.
        kEntries,
    };

    const PrivateChatMember* GetMember() const; // null: nobody else is chosen
    // True bars the entry, since its request could reach the wrong person.
    static bool MeansAnother(int32_t entry, const PrivateChatMember& member);
    void Choose(int32_t entry);
    void GoTo(const cltCharClient& self, const PrivateChatMember& member);
    void Warp(const cltCharClient& self, const PrivateChatMember& member);
    void InviteToGuild(const PrivateChatMember& member);

    CDUIButton* entries[kEntries];
    CDUIImageStatic* highlight;
};
