// The steward: greets, advises, shows the state of the house.
#pragma once

#include "dialogs/housing/HouseMenuTree.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <string>
#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;

// Entries exist only while the talk is open; Show fills them and Hide empties them.
class CFHouseStewardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 589 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    // Ends a talk still running when the dialog is destroyed.
    void OnDestroy() override { Hide(); }
    // Has an effect only while the dialog holds the entry.
    void RunMenuEntry(uint32_t id, int32_t argument);

private:
    void OnCreate() override;
    void Choose(int32_t answer);
    void ChooseEntry(const HouseMenuEntry& entry, int32_t argument);
    void ShowMenu(uint32_t id, int32_t argument);
    std::u16string Greet() const;
    std::u16string Advise();
    void FillAdvice();

    CDUIColorStatic *name, *talk;
    std::array<CDUIButton*, 6> answers;
    // The index into shown is the number of the answer button.
    std::vector<HouseMenuEntry> entries, shown;
    std::vector<int32_t> help, greetings; // texts
    // Lines not yet told in this talk.
    std::vector<std::u16string> advice;
};
