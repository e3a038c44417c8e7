// The boards of the hall of fame.
#pragma once

#include "dialogs/pvp/RankBoard.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "net/records/Ranks.h"

class CDUIColorStatic;
class CDUIRadioButton;
class cltMsg;

// The one board here that answers yes to HasPlainRows. It takes three different replies, each
// through a setter of its own, and Switch changes the columns when the player's choice changes.
class CFLeagueRankDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 493 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void SetLeagueRankList(const cltMsg& msg);
    // Each of the three setters reads its own kind of message, so the network code must hand every
    // reply to the setter that fits it.
    void SetWeeklyTournamentRecord(const cltMsg& msg);
    void SetTeamLeagueResult(const cltMsg& msg);
    void Switch(); // to the columns of what the player chose

private:
    void OnCreate() override;
    bool HasPlainRows() const override { return true; }
    void FillChoice() override;
    void RequestRanks() override;
    void ShowOwnRank(int32_t rank);
};

// --- Dungeons: the server tells them page by page --------------------------------------------------------------------

// Of guilds, or of nations.
class CFDungeonRankListDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 495 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    // Takes the same values as the field side, such as cltGuildIndunMangerClient::OfGuild.
    void SetMode(int32_t side);

protected:
    void OnCreate() override;
    void FillChoice() override;
    void RequestRanks() override;
    void AskForPage(int32_t wanted) override;
    // Virtual because the window of the ranks' keeper turns it into a no-op. Work put in here is
    // therefore skipped in that window.
    virtual void ShowColumns(bool withLevels);

    // Protected, so the keeper's board inherits it too. Guilds come first until SetMode says
    // otherwise.
    int32_t side = cltGuildIndunMangerClient::OfGuild;
};

// The same in the window of the ranks' keeper, who looks up at once what is chosen.
class CFIndunRankingDlg : public CFDungeonRankListDlg
{
public:
    static constexpr WindowId kId{ 295 };

    const DialogLayout& Layout() const override;
    // The public way to the protected RequestRanks. This class doesn't override that one, so the
    // request is the one of CFDungeonRankListDlg.
    void Choose() { RequestRanks(); }

private:
    void FillChoice() override;        // nothing is chosen at first
    void ShowColumns(bool) override {} // it keeps its own
};

// What the player's own guild, or nation, has done.
class CFDungeonRankMyListDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 496 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

    // Both choices go through ChooseSide and differ in the constant they pass, so a rule about
    // changing sides belongs there.
    void ChooseGuild() { ChooseSide(cltGuildIndunMangerClient::OfGuild); }
    void ChooseNation() { ChooseSide(cltGuildIndunMangerClient::OfNation); }
    void AskOwnRank();

    CDUIRadioButton *guild = nullptr, *nation = nullptr;
    CDUIColorStatic* ownRank = nullptr;

protected:
    void FillChoice() override;
    void RequestRanks() override;

private:
    void ChooseSide(int32_t wanted);
    void ShowSide();
    // Private, yet CFGuildInformDlg can override it: access limits who may call a virtual method,
    // not who may replace it.
    virtual bool AsksFirst() const { return true; }

    // The order of these two matters. Members are initialised as declared, and wantedSide copies
    // side, so swapping them would read side before it has a value.
    int32_t side = cltGuildIndunMangerClient::OfGuild, wantedSide = side;
    int32_t group = 0;
};

// The own list of CFDungeonRankMyListDlg under another window id and layout. Filling, choosing and
// refreshing are inherited, so a change there reaches both windows; the one difference in
// behaviour is AsksFirst.
class CFGuildInformDlg : public CFDungeonRankMyListDlg
{
public:
    static constexpr WindowId kId{ 296 };

    const DialogLayout& Layout() const override;

private:
    bool AsksFirst() const override { return false; }
};

class CFPersonIndunRankListDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 497 };

    // Hands the base a pause, where the guild and nation boards rely on RankBoard's default
    // constructor.
    CFPersonIndunRankListDlg() : RankBoard(IndunRankPause::kPause) {}
    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Choose();

private:
    void FillChoice() override;
    void RequestRanks() override;
    void AskForPage(int32_t wanted) override;
};

// Declares the same members as CFPersonIndunRankListDlg but shares no base with it beyond
// RankBoard. A change to the way one of them asks or pages usually has to be made in the other as
// well.
class CFRaidGroupIndunRankListDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 498 };

    CFRaidGroupIndunRankListDlg() : RankBoard(IndunRankPause::kPause) {}
    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Choose();

private:
    void FillChoice() override;
    void RequestRanks() override;
    void AskForPage(int32_t wanted) override;
};

// --- Battlefields ----------------------------------------------------------------------------------------------------

class CFBattleFieldRankListDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 499 };

    const DialogLayout& Layout() const override;
    void SetRankList(const cltMsg& msg);
    void ChooseArea();
    void AskDetail();
    void OpenRow();

    CDUIComboBox* area = nullptr;
    CDUIButton* detail = nullptr;

private:
    void FillChoice() override;
    void RequestRanks() override;
    bool HasDetails() const; // of the area's parties

    int32_t mission = -1;
};

// A plain dialog and not a RankBoard: it has no choice to fill and no ranks to request, and shows
// what SetMembers is given.
class CFBattleFieldRankListDetailDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 500 };
    // Gives the array members its length, so loops over the slots should use it too.
    static constexpr int32_t kMembers = 30;

    const DialogLayout& Layout() const override;
    void SetMembers(const cltMsg& msg);

private:
    void OnCreate() override;

    // The empty braces set every slot to null, here and in members, until a control is assigned.
    CDUIStatic* parties[10] = {};
    CDUIStatic* members[kMembers] = {};
};

// Unlike the dungeon boards it doesn't override AskForPage. RequestRanks asks, and
// SetFamePointList takes the reply.
class CFBattleFieldFamePointListDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 501 };

    const DialogLayout& Layout() const override;
    void SetFamePointList(const cltMsg& msg);

private:
    void FillChoice() override;
    void RequestRanks() override;
};

class CFBattleFieldServerFightResultListDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 502 };
    static constexpr int32_t kRooms = 6;

    const DialogLayout& Layout() const override;
    void SetResultList(const cltMsg& msg);

private:
    void FillChoice() override;
    void RequestRanks() override;
};

// Follows the same pattern as the fame point board: FillChoice offers, RequestRanks asks,
// SetRankList shows the reply.
class CFBattleGroundRankDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 504 };

    const DialogLayout& Layout() const override;
    void SetRankList(const cltMsg& msg);

private:
    void FillChoice() override;
    void RequestRanks() override;
};

class CFPopStageRankDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 505 };

    const DialogLayout& Layout() const override;
    void SetRankList(const cltMsg& msg);

private:
    void FillChoice() override;
    void RequestRanks() override;
};
