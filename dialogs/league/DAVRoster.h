// The heroes and mercenaries of the league as pictures in a grid that scrolls: the choice before a match, and the book
// of all of them. Cells are numbered heroes first.
#pragma once

#include "ui/ScrollControlGroups.h"

#include <cstdint>
#include <span>
#include <string>
#include <vector>

enum class WeaponType : int32_t;
class CDUIColorStatic;
class CDUIControl;

class DAVRoster
{
public:
    static constexpr int32_t kCells = 101;

    struct Entry
    {
        int32_t kind = 0;
        bool isMercenary = false;
        WeaponType weapon{};
        bool isShown = false;
        ScrollControlGroups::Group* group = nullptr;
    };

    // The pictures of a cell are arrays of the dialog's own, each with kCells of them; the first shows the portrait.
    void Build(CDUIControl& cell, std::span<const std::span<CDUIControl* const>> pictures);
    void Attach(CDUIColorStatic* host, CDUIControl* above, CDUIControl* below);
    template <class F>
    void Filter(F isWanted) // the others move up
    {
        for (Entry& entry : entries)
            entry.isShown = isWanted(entry);
        Flow();
    }
    void Update() { grid.Update(false); } // after scrolling
    void Hide();

    const std::vector<Entry>& GetEntries() const { return entries; }
    int32_t FindKind(int32_t kind) const; // -1: it is not there

private:
    void Flow();

    std::vector<Entry> entries;
    ScrollControlGroups grid;
    Rect cellPlace;
};
