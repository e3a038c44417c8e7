// What a right click on somebody opens: entries that close up, the one under the mouse lit. It goes when the player
// turns to something else, or leaves it alone for a while.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

#include <vector>

class cltCharClient;

class PopUpMenu : public CDialogInterface
{
public:
    void Action() override;
    void Activate(bool on) override;
    void DrawHookBefore(int32_t originX, int32_t originY) override;

protected:
    struct Grid
    {
        int32_t columns = 1;
        Point step;
        int32_t border = 0; // above and below the rows together
    };

    virtual Color GetEntryColor(const CDUIButton& entry, bool lit) const;
    static void NeedsDialog(CDUIButton& entry, WindowId dialog); // grey in a build without it
    void OpenAt(Point corner, const Grid& grid);                 // once the entries are shown or hidden

    CDUIImageStatic* highlight;
    std::vector<CDUIButton*> entries; // in their order, by OnCreate

private:
    uint32_t openedAt = 0; // client clock
};

// --- What several menus offer ---

// Questions that name who they are about. They stay as long as it cannot be done yet.
void AskToFight(const cltCharClient& target, TextId title, TextId question);
void AskToReport(const cltCharClient& target);  // that nobody sits at his keys
bool CopyNameToClipboard(const char16_t* name); // false without a name
void ToggleFollow(CharSlot slot);
void InviteToParty(CharId charId, PersonId personId); // the number on the map counts only without a person id
