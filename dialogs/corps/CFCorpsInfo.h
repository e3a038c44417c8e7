// A corps: how far the player has come in it, its gift, and which of its mercenaries he has.
#pragma once

#include "dialogs/mercenary/KindDetails.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class CFCorpsInfo : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 875 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void Action() override;
    void SelectCorps(int32_t corps);

private:
    // These set the lengths of the control arrays below; the name lists in Layout have to offer as
    // many controls.
    static constexpr int32_t kPlaces = 12, kStats = 6, kSkills = 11;
    // One portrait place: the kind shown there, and whether the player has him.
    struct Member
    {
        int32_t kind = 0;
        bool isOwned = false;

        // Lets Action compare a freshly collected list with the shown one as a whole.
        bool operator==(const Member&) const = default;
    };

    void OnCreate() override;
    std::vector<Member> CollectMembers() const;
    std::u16string DescribeProgress() const;
    void ShowMembers();
    void Choose(int32_t place);
    void Note(bool isSpecial, int32_t place) const;
    void NoteSkill(int32_t place) { Note(false, place); }
    void NoteSpecialSkill(int32_t place) { Note(true, place); }
    void HideNote();
    void Turn(int32_t steps);
    void ShowPrevious() { Turn(-1); }
    void ShowNext() { Turn(+1); }
    void AskToSelect();
    void ShowHelp();

    CDUIImageStatic *picture, *emblem, *frame, *noteFrame, *noteArea;
    CDUIStatic* name;
    CDUIColorStatic *progress, *description, *noteText;
    CDUIButton* select;
    std::array<CDUIImageStatic*, kPlaces> portraits;
    std::array<CDUIImageStatic*, kStats> gauges;
    std::array<CDUIButton*, kSkills> skills, specialSkills;

    std::vector<int32_t> corps;
    // Index into corps, not an id; unsigned, which the wrapping in Turn relies on.
    size_t current = 0;
    // What the portraits show at present, in the same order, so a portrait's place is also an
    // index here.
    std::vector<Member> members;
    // Place in members whose details are shown.
    int32_t chosen = 0;
    KindSkills known; // of the chosen one
};
