// Who another player is: his squad, and what each of them wears.
#pragma once

#include "core/WhoIds.h"
#include "game/char/cltSolInfo.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;
class cltMsg;
class cltPersonInfo;
struct PersonPrivateInfo;

class CFCharInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 156 };

    CFCharInfoDlg();
    ~CFCharInfoDlg() override;
    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }
    void Hide() override;
    // Hide and Reset empty the view as well, so no figure is left in it after any of the three.
    void OnDestroy() override { view.Clear(); }
    void Reset() override;

    void SetCharInfo(const cltMsg& msg);
    void SetSquadInfo(const cltPersonInfo& person); // of the training school

private:
    // Nine is the size of the squad and also the number of places in the formation. The arrays
    // frames and captions go by place, squad goes by member.
    static constexpr int32_t kMembers = 9, kPlaces = 15;

    void OnCreate() override;
    const char16_t* NameOf(int32_t member) const;
    std::u16string SumPower();
    std::u16string DescribePlayer(const PersonPrivateInfo& player);
    void ShowPortraits();
    void PickPortrait(int32_t place);
    void PickLeader();
    void PickMember(int32_t member);
    void ColourCaption(int32_t member, bool isPicked);

    CDUIStatic *title, *figure;
    CDUIColorStatic* info;
    CDUIImageStatic* playsAlone;
    std::array<CDUIImageStatic*, kMembers> frames;
    std::array<CDUIColorStatic*, kMembers> captions;
    std::array<CDUIImageStatic*, kPlaces> placeFrames;
    std::array<CDUIListView*, kPlaces> places;
    CharacterView view{ *this };

    std::array<cltSolInfo, kMembers> squad;
    // Finds the character whose look the hero takes on; SetSquadInfo leaves it empty.
    CharId charId;
    // An index into squad and not a place. It is -1 from Reset until PickMember runs.
    int32_t picked = -1;
    uint32_t showFlags = 0;
    std::array<uint16_t, 10> masterLooks{}; // what his master shows in place of what he wears
    // Stands in for the hero's own name in NameOf, unless it is empty.
    std::u16string masterName;
};
