// Up to nine mercenaries who train together in the player's house.
#pragma once

#include "game/housing/HouseSolMessages.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <memory>
#include <vector>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIImageStatic;
class cltSolInfo;

class CFHouseSolHuntDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 596 };

    CFHouseSolHuntDlg();
    ~CFHouseSolHuntDlg() override;
    const DialogLayout& Layout() const override;
    void Hide() override;
    void OnDestroy() override;
    void Refresh() override;

    const HouseParty& GetParty() const { return *party; }
    const std::vector<HouseTrainee>& GetMembers() const { return members; }
    void SetParty(const HouseParty& newParty);
    void SetMember(int32_t place, const HouseTrainee& member);
    void EnablePartyControls(bool on); // not while the training's window is open
    void SetLimitText(int32_t value);
    cltSolInfo* GetShownMember() const { return shownMember.get(); } // whose equipment one sees; null: nobody's
    void OnMemberItem(int32_t position);                             // it has changed

private:
    void ShowMember(int32_t place);
    void ChooseParty();
    void ChangeMember(int32_t place);
    void ShowEquipment(int32_t place);
    void AskForTraining();
    void AskForRepair();
    int32_t CountRepair(bool tell) const; // what it takes; 0: nothing can be done

    const std::unique_ptr<HouseParty> party;
    std::vector<HouseTrainee> members{ kHouseTrainees };
    std::unique_ptr<cltSolInfo> shownMember;
    int32_t shownPlace = -1;
    CDUIComboBox* parties;
    CDUIColorStatic* limit;
    CDUIButton *start, *repair;
    std::array<CDUIImageStatic*, kHouseTrainees> portraits, wear;
    std::array<CDUIButton*, kHouseTrainees> changes, equipment;
};
