// Before a match of the league both players choose a hero, ban two of the other's mercenaries and pick eight. The
// server gives the turns; this window fills the whole screen. It lives in a frame with the one where places are
// changed.
#pragma once

#include "dialogs/league/DAVRoster.h"
#include "dialogs/league/DAVSkillPanel.h"
#include "ui/DialogModelSet.h"

// Used here only through pointers and references, so the forward declarations of these three types
// are enough.
class CDUIIMEEditBox;
struct DAVPickNews;
struct DAVTurnNews;

inline constexpr WindowId kDAVBanPickFrame{ 887 }; // opens it

// Calls from outside name a mercenary by its kind, while the private handlers work with an entry,
// the index also used by `taken` and `pickedEntries`. The two are both plain int32_t, so the
// compiler will not notice when one is passed for the other.
class CFLOABanPickDlg : public DAVSkillPanel
{
public:
    static constexpr WindowId kId{ 888 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void BeginTurn(bool mine, const DAVTurnNews& turn);
    void OnPick(const DAVPickNews& news); // of either player
    void SetHeroPick(bool mine, int32_t kind);
    void ApplyBan(bool mine, int32_t kind, int32_t slot, bool isFinal);
    void ApplyPick(bool mine, int32_t kind, int32_t slot, bool isFinal);
    void EnableSelect();
    void SetPhaseTabs(int32_t phase); // DAVPhase
    void ShowTurnSide(bool mine);
    void MarkPickSlots(bool mine, int32_t first, int32_t end);
    void MarkBanSlot(bool mine, int32_t slot);
    void HideSlotMarks();
    void ShowTurnMessage(bool mine, int32_t phase);
    void SetCurrentMessage(int32_t textId);
    void ShowMercenaryList();
    void EnterSwitchPhase();
    void CloseBanPick();
    // The text stays until another is set; with no call it is the 1455 that closeText starts with.
    void SetCloseTextId(int32_t textId) { closeText = textId; }

private:
    // These sizes also fix the valid slots: 0 to 7 for picks and 0 to 1 for bans.
    static constexpr size_t kPicks = 8, kBans = 2, kPhases = 4;
    template <size_t N>
    using Pictures = std::array<CDUIImageStatic*, N>;

    // The player's own stand on the left.
    enum Side : uint8_t
    {
        // The values serve as array indices, so kOwn has to stay 0 and kOther 1.
        kOwn,
        kOther,
    };
    // Turns the `mine` flag of the public calls into an index: SideOf(false) is 1, so the other
    // player's fourth pick is pickedEntries[1][3].
    static constexpr Side SideOf(bool mine) { return mine ? kOwn : kOther; }
    // Each side's pictures are members of their own, not one array by side; this and BansOf let
    // code that has a Side treat both alike.
    const Pictures<kPicks>& PicksOf(Side side) const { return side == kOwn ? ownPicks : otherPicks; }
    const Pictures<kBans>& BansOf(Side side) const { return side == kOwn ? ownBans : otherBans; }

    void OnCreate() override;
    void LoadEffects();

    void FilterList();
    void ChooseGroup(int32_t newGroup);
    void Search();
    void Scroll();
    void PlaceChoice(bool restart);

    void PickEntry(int32_t entry);
    void Hover(int32_t entry);
    void StopHover(int32_t entry);
    void ShowEntry(int32_t entry);
    // Passes on whatever the slot holds, so ShowEntry also gets the -1 of a slot without a pick.
    // The slot itself is not checked and must be 0 to 7.
    void ShowOwnPick(int32_t slot) { ShowEntry(pickedEntries[kOwn][size_t(slot)]); }
    void ShowOtherPick(int32_t slot) { ShowEntry(pickedEntries[kOther][size_t(slot)]); }
    void SetMark(int32_t entry, const char16_t* picture); // null: none
    void SendChoice(int32_t kind, bool isFinal);
    void Select();
    void PickByLuck();
    void GetReady();
    void AskToLeave();
    void PlaceEffect(int32_t effect, const CDUIControl& at, float shareX = 0.5f, Point offset = {});

    // Four parallel arrays with one element for each cell of the roster; the same index means the
    // same cell in all of them.
    Pictures<DAVRoster::kCells> backs{}, portraits{}, weapons{}, marks{};
    std::vector<uint8_t> taken; // by entry
    DAVRoster roster;
    std::array<CDUIImageStatic*, 2> heroes{}, heroLights{}, banLights{};
    std::array<CDUIColorStatic*, 2> teams{}, banTitles{}, heroNames{};
    Pictures<kPicks> ownPicks{}, otherPicks{}, ownWeapons{}, otherWeapons{};
    Pictures<kBans> ownBans{}, otherBans{};
    std::array<CDUIStatic*, kBans> ownBanNames{}, otherBanNames{};
    // The braces fill this with 0, which reads as entry 0, so "none yet" holds only once -1 has
    // been written in.
    std::array<std::array<int32_t, kPicks>, 2> pickedEntries{}; // -1: none yet
    CDUIColorStatic *list = nullptr, *seconds = nullptr, *tens = nullptr, *message = nullptr;
    CDUIStatic *cell = nullptr, *solName = nullptr, *searchLabel = nullptr;
    CDUIImageStatic *choice = nullptr, *above = nullptr, *below = nullptr, *redSide = nullptr, *blueSide = nullptr,
                    *searchPicture = nullptr;
    CDUIIMEEditBox* search = nullptr;
    CDUIButton *select = nullptr, *lucky = nullptr, *ready = nullptr;
    std::array<CDUIButton*, 4> groups{};
    // Tabs, icons and captions share one index, the phase, and so must keep the same length.
    Pictures<kPhases> tabs{}, icons{};
    std::array<CDUIColorStatic*, kPhases> captions{};
    DialogModelSet effects;

    std::u16string pattern;
    int32_t group = 0, closeText = 1455;
    int32_t selected = 0, hovered = -1, left = 0; // picks of this turn
    bool listsMercenaries = false;
};
