// The player's guild: who belongs to it, who is invited, and the way to its village.
#pragma once

#include "dialogs/community/RowGreetings.h"
#include "net/records/Greeting.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;
class NGuildUnit;
struct GuildMember;

void ListMembers(CDUIListBox& list, const NGuildUnit& guild); // who is there comes first
// Takes the member by reference for the length of the call; also used for other guilds of the
// nation.
void OpenMenuOf(const GuildMember& member);

// Both modes share one set of controls, which are bound from Layout before OnCreate runs.
class CFCommunityGuildDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 160 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

    // Row counts within the list as last filled; Refresh clears the greetings.
    void SetGreeting(const char16_t* name, const char16_t* words, int32_t row) { greetings.Set(row, name, words); }

private:
    void OnCreate() override;
    void SetAddMode(bool on);
    void BeginInviting() { SetAddMode(true); }
    void Invite();
    void Chat();
    void Select();
    void OpenMenu();
    void OpenCraft();
    void Warp();
    // The pointer belongs to the guild, so look it up for each use and do not keep it.
    const GuildMember* GetChosen() const;
    void AskForGreeting() { greetings.OnMouseOver(*list); }

    CDUIImageStatic* editBack;
    CDUIStatic *title, *explanation;
    CDUIColorStatic* notice;
    CDUIEditBox* name;
    CDUIListBox* list;
    // Add is visible in add mode only; warp stays visible but may be disabled.
    CDUIButton *add, *warp;
    // The 0 matches the column that holds the member's key.
    RowGreetings greetings{ Greeting::kForGuild, 0 };
};
