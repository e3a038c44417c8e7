// The members of a league team with their mercenaries: one page for each size of teams.
#pragma once

#include "net/records/TeamLeague.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;

// Fill does the work common to all team sizes, and a page adds only its layout, its controls and
// the overrides below. A new size needs no change to Fill as long as it has at most two other
// members.
class TeamRoomPanel : public CDialogInterface
{
public:
    // Needs the controls to be bound already: the pages' NameHero writes to heroName without a
    // null check.
    void Fill(const BFTeamRoomInfo& room);

protected:
    // A bundle of pointers to a page's controls, put together anew at each GetOthers call. A null
    // hero marks an entry the page does not use; name and invite must be set whenever hero is,
    // since Fill uses them unchecked.
    struct Member // another than the player
    {
        CDUIImageStatic* hero = nullptr;
        CDUIStatic* name = nullptr;
        CDUIButton* invite = nullptr; // while his place is free
        std::array<CDUIImageStatic*, 3> mercenaries{};
    };

    void ChangeMercenaries();
    void ChangeMode();
    void Leave();
    void Invite();

    // Protected rather than private because each page binds it in its own Layout.
    CDUIImageStatic* hero = nullptr;

private:
    virtual void NameHero(const std::u16string& text) = 0;
    // The span must look at an array that outlives the call, such as the member own; a local array
    // would leave Fill reading dead memory.
    virtual std::span<CDUIImageStatic* const> GetOwnMercenaries() const = 0;
    // The page for one keeps this default: two empty entries, both skipped by Fill.
    virtual std::array<Member, 2> GetOthers() const { return {}; }
};

class CFBFTeamLeagueRoomInfoVSOneDlg : public TeamRoomPanel
{
public:
    static constexpr WindowId kId{ 706 };
    const DialogLayout& Layout() const override;

private:
    void NameHero(const std::u16string& text) override;
    std::span<CDUIImageStatic* const> GetOwnMercenaries() const override { return own; }

    CDUIColorStatic* heroName = nullptr;
    std::array<CDUIImageStatic*, 4> own{};
};

class CFBFTeamLeagueRoomInfoVSTwoDlg : public TeamRoomPanel
{
public:
    static constexpr WindowId kId{ 707 };
    const DialogLayout& Layout() const override;

private:
    void NameHero(const std::u16string& text) override;
    std::span<CDUIImageStatic* const> GetOwnMercenaries() const override { return own; }
    std::array<Member, 2> GetOthers() const override;

    CDUIStatic *heroName = nullptr, *memberName = nullptr;
    CDUIImageStatic* memberHero = nullptr;
    CDUIButton* invite = nullptr;
    std::array<CDUIImageStatic*, 3> own{}, others{};
};

class CFBFTeamLeagueRoomInfoVSThreeDlg : public TeamRoomPanel
{
public:
    static constexpr WindowId kId{ 708 };
    const DialogLayout& Layout() const override;

private:
    void NameHero(const std::u16string& text) override;
    std::span<CDUIImageStatic* const> GetOwnMercenaries() const override { return own; }
    std::array<Member, 2> GetOthers() const override;

    CDUIStatic* heroName = nullptr;
    std::array<CDUIStatic*, 2> memberNames{};
    // Two own pictures here against three and four on the smaller pages: the larger the team, the
    // fewer mercenaries each member shows.
    std::array<CDUIImageStatic*, 2> memberHeroes{}, own{}, firstOthers{}, secondOthers{};
    std::array<CDUIButton*, 2> invites{};
};
