// The party at the edge of the screen: names and life.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIStatic;
class CFPartyDlg;

class CFPartyListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 17 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void SetMembers(const CFPartyDlg& party);
    void SetMemberLife(int32_t slot, int32_t maxLife, int32_t life);

private:
    static constexpr int32_t kRows = 3;

    void OnCreate() override;
    void PlaceRows();
    void ToggleParty();
    void Fold();

    enum PartOfRow : int32_t
    {
        kName,
        kBack, // of the life bar
        kBar,
        kParts,
    };
    CDUIStatic& Part(int32_t row, PartOfRow part) const { return *parts[size_t(row * kParts + part)]; }

    std::array<CDUIStatic*, kRows * kParts> parts;
    std::array<int32_t, kRows> tops{}; // of the rows, as the layout has them
    int32_t barWidth = 0;
    std::array<bool, kRows> used{};
    int32_t ownRow = -1;
    bool folded = false;
};
