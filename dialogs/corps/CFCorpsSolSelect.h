// The mercenaries of a corps: the player chooses the one who comes along.
#pragma once

#include "dialogs/mercenary/KindDetails.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;

class CFCorpsSolSelect : public CDialogInterface
{
public:
    static constexpr int32_t kId = 864;

    const DialogLayout& Layout() const override;
    void SetCorps(int32_t newCorps);

private:
    static constexpr int32_t kPlaces = 12, kStats = 6, kSkills = 11;

    void OnCreate() override;
    void ShowPage();
    void Choose(int32_t place);
    void ShowDetails();
    void Note(const std::vector<int32_t>& row, int32_t place) const;
    void NoteSkill(int32_t place) { Note(known.plain, place); }
    void NoteSpecialSkill(int32_t place) { Note(known.special, place); }
    void HideNote();
    void Accept();
    void GoBack();

    std::array<CDUIImageStatic*, kPlaces> portraits;
    std::array<CDUIImageStatic*, kStats> gauges;
    std::array<CDUIStatic*, kStats> values;
    std::array<CDUIButton*, kSkills> skills, specialSkills;
    CDUIImageStatic *backdrop, *frame, *picture, *weapon, *noteFrame, *noteArea;
    CDUIStatic* name;
    CDUIColorStatic *description, *noteText;
    Pager pager;

    KindSkills known; // of the chosen kind
    int32_t corps = 0;
    std::vector<int32_t> kinds;
    int32_t chosen = 0; // of `kinds`
};
