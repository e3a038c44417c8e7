// The guilds of the player's nation by their marks, and who belongs to them.
#pragma once

#include "dialogs/community/RowGreetings.h"
#include "game/community/NationMessages.h"
#include "net/records/Greeting.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class NGuildUnit;

// Relies on the data about the nation held elsewhere and keeps only the id of the guild on
// display.
class CFCommunityNationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 161 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

    void SetGreeting(const char16_t* name, const char16_t* words, int32_t row) { greetings.Set(row, name, words); }

private:
    // The number of places, used alike for the marks and for the guilds in the nation's record.
    static constexpr int32_t kGuilds = MyNationInfo::kGuilds;

    void OnCreate() override;
    // Needs the nation's record to be present, which Refresh checks beforehand.
    void ShowMark(int32_t place);
    void ShowGuild();
    // A click on an empty place has no effect.
    void ChooseGuild(int32_t place);
    void Invite();
    void Select();
    void Chat();
    void OpenMenu();
    void AskForGreeting() { greetings.OnMouseOver(*list); }
    const GuildMember* GetChosen() const;
    NGuildUnit* GetGuild(int32_t place) const; // null: none, or not known

    CDUIColorStatic *leader, *notice;
    CDUIButton* invite;
    // The index is the guild's place in the nation; the control named with 1 belongs to index 0.
    CDUIImageStatic* marks[kGuilds];
    CDUIListBox* list;
    // The 0 matches the column that holds the member's key.
    RowGreetings greetings{ Greeting::kForNation, 0 };
    GuildId guild; // whose members are shown
};
