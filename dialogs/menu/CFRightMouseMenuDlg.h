// The menu of another player.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/menu/PopUpMenu.h"

#include <string>

class CDUIStatic;

class CFRightMouseMenuDlg : public PopUpMenu
{
public:
    static constexpr WindowId kId{ 56 };

    const DialogLayout& Layout() const override;

    // x and y give the corner where the menu opens; shop decides whether the shop entry shows.
    void OpenForChar(CharSlot slot, CharId charId, int32_t x, int32_t y, bool shop);
    // Who visits the house that the player is in, by his place there.
    void OpenForHousingChar(CharSlot slot, CharId charId, int32_t index, int32_t x, int32_t y, bool shop);

private:
    // The numbers index buttons, the control names in Layout and the table in Choose. A new entry
    // must be put at the same position in all of these.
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
        // The count, not an entry; it gives the arrays their size.
        kEntries,
    };

    // Noted when the menu opens and not updated afterwards. A slot can pass to somebody else, so
    // charId is what proves that the same character still stands there.
    struct Target
    {
        CharSlot slot;
        CharId charId;
        PersonId personId; // in a house; else 0
        // Read only by Trade, for its lowest level.
        int32_t level = 0;
        // A copy, so it outlives the character it came from.
        std::u16string name;
    };

    void OnCreate() override;
    Color GetEntryColor(const CDUIButton& entry, bool lit) const override;
    void OpenFor(Target newTarget, Point corner, bool shop);
    void OfferFights(const cltCharClient& self, const cltCharClient& other);
    void Choose(int32_t entry);

    // Each answers whether the menu closes. What fights or walks needs the character himself; all else also works on
    // who stands in a house.
    using Deed = bool (CFRightMouseMenuDlg::*)(const cltCharClient& self);
    bool Whisper(const cltCharClient& self);
    bool Trade(const cltCharClient& self);
    bool Invite(const cltCharClient& self);
    bool AskDetails(const cltCharClient& self);
    bool Instruct(const cltCharClient& self);
    bool AskMentor(const cltCharClient& self);
    bool OpenShop(const cltCharClient& self);
    bool VisitHouse(const cltCharClient& self);
    bool CopyName(const cltCharClient& self);
    using Feat = bool (CFRightMouseMenuDlg::*)(const cltCharClient& self, const cltCharClient& other);
    bool JoinBattle(const cltCharClient& self, const cltCharClient& other);
    bool Follow(const cltCharClient& self, const cltCharClient& other);
    bool JoinWithSquad(const cltCharClient& self, const cltCharClient& other);
    bool Attack(const cltCharClient& self, const cltCharClient& other);
    bool AttackAsChief(const cltCharClient& self, const cltCharClient& other);
    bool Report(const cltCharClient& self, const cltCharClient& other);

    CDUIButton* buttons[kEntries];
    CDUIStatic* userName;
    // Replaced as a whole at each opening, so a person number from a house never lingers.
    Target target;
};
