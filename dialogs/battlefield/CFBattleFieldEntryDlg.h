// Before a battlefield: who of the squad goes along, how far each walks, sees and strikes, and what the field asks for.
#pragma once

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

#include <array>
#include <vector>

class CDUICheckBox;
class cltSolInfo;

class CFBattleFieldEntryDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 629;

    void ShowEntry(int32_t room); // 0: as the player applies for himself
    void SetRoomInfo(const BFApplyInfo& info);
    void Hide() override;
    void Action() override;

private:
    static constexpr int32_t kRows = 9, kSkills = 5;
    enum Range : int32_t
    {
        kView = -1,
        kAttack = 0,
        kMove = 2,
        kSkill = 3,
    };

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Leave();
    void SelectRow(int32_t row);
    void ToggleRow(int32_t row);
    void ShowSkillRange(int32_t skill);
    void ShowAttackRange() { DrawRange(kAttack, 0); }
    void ShowViewRange() { DrawRange(kView, 0); }
    void ShowMoveRange() { DrawRange(kMove, 0); }
    void Apply();
    void ShowHelp();

    void RefreshRows();
    void RefreshSkills();
    void RefreshCount();
    void DrawRange(int32_t range, int32_t skill);
    cltSolInfo* GetMember(int32_t row) const; // null: nobody who could go

    CDUIStatic *title = nullptr, *count = nullptr;
    CDUIImageStatic *rowFaces[kRows] = {}, *portraits[kRows] = {};
    CDUIButton *rowButtons[kRows] = {}, *tickButtons[kRows] = {};
    CDUIColorStatic* names[kRows] = {};
    CDUICheckBox* ticks[kRows] = {};
    CDUIImageStatic *figure = nullptr, *map = nullptr;
    CDUIButton *skills[kSkills] = {}, *attackButton = nullptr, *viewButton = nullptr, *moveButton = nullptr;
    CDUIColorStatic *timer = nullptr, *roomInfo = nullptr, *mission = nullptr;
    std::vector<CDUIImageStatic*> cells;
    CharacterView view{ *this };

    std::array<int32_t, kRows> shownKinds{};
    int32_t selected = 0, room = 0;
    FieldCountdown apply, battle;
};
