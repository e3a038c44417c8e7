// The menu of another player.
#pragma once

#include "dialogs/world/PopUpMenu.h"

class CDUIStatic;

class CFRightMouseMenuDlg : public PopUpMenu
{
public:
    // The same number stands in REGISTER_DIALOG in the .cpp, so the two change together.
    static constexpr int32_t kId = 56;

    const DialogLayout& Layout() const override;

    // slot finds the character, while charId is kept to be compared with GetCharUnique at the
    // click. shop only decides whether the shop entry shows.
    void OpenForChar(int32_t slot, int32_t charId, int32_t x, int32_t y, bool shop);
    void OpenForHousingChar(int32_t slot, int32_t charId, int32_t index, int32_t x, int32_t y, bool shop);

private:
    // The values index buttons as well as the deeds in Choose, and must follow the order of the
    // names in Layout.
    enum Entry : int32_t
    {
        kWhisper,
        kTrade,
        kParty,
        kDetails,
        kInstruct,
        kJoinBattle,
        kMentor,
        kShop,
        kFollow,
        kHouse,
        kCopyName,
        kJoinWithSquad,
        kAttack,
        kChiefAttack,
        kReport,
        // Stays last, because its value is the number of entries and sizes both arrays.
        kEntries,
    };

    void OnCreate() override;
    Color GetEntryColor(const CDUIButton& entry, bool lit) const override;
    void OfferFights(const cltCharClient& self, const cltCharClient& other);
    void Choose(int32_t entry);

    // Each answers whether the menu closes.
    using Deed = bool (CFRightMouseMenuDlg::*)(cltCharClient& self, cltCharClient& other);
    // Every deed takes both characters, even if it uses just one or neither, so that all fit one
    // table of Deed pointers.
    bool Whisper(cltCharClient& self, cltCharClient& other);
    bool Trade(cltCharClient& self, cltCharClient& other);
    bool Invite(cltCharClient& self, cltCharClient& other);
    bool AskDetails(cltCharClient& self, cltCharClient& other);
    bool Instruct(cltCharClient& self, cltCharClient& other);
    bool JoinBattle(cltCharClient& self, cltCharClient& other);
    bool AskMentor(cltCharClient& self, cltCharClient& other);
    bool OpenShop(cltCharClient& self, cltCharClient& other);
    bool Follow(cltCharClient& self, cltCharClient& other);
    bool VisitHouse(cltCharClient& self, cltCharClient& other);
    bool CopyName(cltCharClient& self, cltCharClient& other);
    bool JoinWithSquad(cltCharClient& self, cltCharClient& other);
    bool Attack(cltCharClient& self, cltCharClient& other);
    bool AttackAsChief(cltCharClient& self, cltCharClient& other);
    bool Report(cltCharClient& self, cltCharClient& other);

    // Has no initial value, so it must not be read before Layout's bindings have filled it.
    CDUIButton* buttons[kEntries];
    CDUIStatic* userName;
    // Set together by OpenForChar.
    int32_t target = 0, targetId = 0; // character slot and id
};
