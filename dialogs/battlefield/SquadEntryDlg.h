// Who of the squad goes along: a line for each member with his portrait and a tick, and the chosen one as a figure. The
// windows before battlefield and battleground are such dialogs.
#pragma once

#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

#include <array>
#include <optional>

class CDUICheckBox;
class CDUIColorStatic;
class cltSolInfo;

class SquadEntryDlg : public CDialogInterface
{
public:
    void Hide() override;
    void Refresh() override;

protected:
    static constexpr int32_t kRows = 9;

    void OnCreate() override;
    void ShowSquad(); // anew
    void RefreshRows();
    void DescribeRow(int32_t row);
    void SelectRow(int32_t row);
    void ToggleRow(int32_t row);
    int32_t CountTicked() const;              // without the leader, who always goes
    bool IsTicked(int32_t row) const;         // likewise
    cltSolInfo* GetMember(int32_t row) const; // null: nobody who could go
    int32_t GetSelectedRow() const { return selected; }

    CDUIStatic* count = nullptr;
    CDUIImageStatic *rowFaces[kRows] = {}, *portraits[kRows] = {};
    CDUIButton *rowButtons[kRows] = {}, *tickButtons[kRows] = {};
    CDUIColorStatic* names[kRows] = {};
    CDUICheckBox* ticks[kRows] = {};
    CDUIImageStatic *figure = nullptr, *stage = nullptr; // on which he stands, before some walls

private:
    virtual int32_t GetMaxMercenaries() const = 0; // 0: it is not known yet
    virtual bool MayGoAlong(const cltSolInfo& /*member*/) const { return true; }
    virtual void OnSelected() {}
    void RefreshCount();

    CharacterView view{ *this };
    std::array<std::optional<PickedMember>, kRows> shown; // null: not filled yet; nobody: nobody who could go
    int32_t selected = 0;
};
