// Who stands where in battle, who rests, and who fights by himself.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

class CDUICheckBox;
class CDUIStatic;
class cltSolInfo;

// A member's display state is kept in two forms here: the controls, and the plain values in Seen,
// which can be compared without touching a control.
class CFBattleArrayChangeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 149 };
    static constexpr int32_t kPositions = 9;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void Action() override;

    void SetTakePart(int32_t member, uint8_t rests);
    void ShowTakePart(int32_t position, int32_t rests);
    void ShowSemiAuto(int32_t position, int32_t on);

private:
    // The defaulted operator== compares field by field, so two whole formations can be compared
    // with one ==, and a field added here joins that comparison by itself.
    struct Seen // of one position
    {
        int32_t place = -1, kind = 0;
        int32_t life = 0;
        uint8_t rests = 0, semiAuto = 0;
        bool operator==(const Seen&) const = default;
    };
    using Formation = std::array<Seen, kPositions>;

    void OnCreate() override;
    static Formation Look();
    void ShowPosition(int32_t position, const cltSolInfo* sol);
    void Select(int32_t position); // -1: none
    void OnPosition(int32_t position);
    void OnRest(int32_t position);
    void OnSemiAuto(int32_t position);
    void OnAutoBattle();
    void ShowAutoBattles();

    CDUICheckBox* autoBattle;
    CDUIStatic* autoBattles;
    // These four arrays are all indexed by position, 0 to 8.
    CDUIImageStatic* portraits[kPositions];
    CDUIButton *positions[kPositions], *rests[kPositions], *semiAutos[kPositions];

    // The value that Select takes for none, so a new dialog starts with nothing selected.
    int32_t selected = -1;
    Formation shown;
    DialogModelSet marker;
};
