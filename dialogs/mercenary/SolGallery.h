// Mercenaries to choose from: their portraits, twelve a page, and beside them all about the chosen one.
#pragma once

#include "dialogs/mercenary/KindDetails.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;

class SolGallery : public CDialogInterface
{
protected:
    static constexpr int32_t kPlaces = 12, kStats = 6, kSkills = 11;

    void SetKinds(std::vector<int32_t> newKinds);
    void ShowPage();
    void Choose(int32_t place);
    int32_t GetChosen() const { return chosen < int32_t(kinds.size()) ? kinds[size_t(chosen)] : 0; } // a kind; 0: none
    virtual bool IsDark(int32_t /*kind*/) const { return false; } // he cannot be had yet
    virtual void ShowDetails();
    void NoteSkill(int32_t place) { Note(false, place); } // what is said of the one under the mouse
    void NoteSpecialSkill(int32_t place) { Note(true, place); }
    void HideNote() { SkillNote{ noteFrame, noteText, noteArea }.Hide(); }

    std::array<CDUIImageStatic*, kPlaces> portraits;
    std::array<CDUIImageStatic*, kStats> gauges;
    std::array<CDUIStatic*, kStats> values;
    std::array<CDUIButton*, kSkills> skills;
    CDUIImageStatic *frame, *picture, *weapon, *noteFrame, *noteArea;
    CDUIStatic* name;
    CDUIColorStatic *description, *noteText;
    Pager pager;
    KindSkills known; // of the chosen one

private:
    void PlaceFrame();
    void Note(bool isSpecial, int32_t place) const;

    std::vector<int32_t> kinds;
    int32_t chosen = 0; // of `kinds`
};
