// Who did what in the present dungeon: by guild, or by person.
#pragma once

#include "net/records/DungeonContribution.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIListBox;
class CDUIStatic;

class CFNationDungeonContributionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 770 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetDungeon(const DungeonOfOwner& wanted); // the guilds of a nation are compared too
    void SetTitle(const char16_t* text);
    void SetGuildRanking(const GuildContributions& ranking);
    void SetPersonRanking(const PersonContributions& ranking);

private:
    enum List : int32_t
    {
        kPersons,
        kGuilds,
    };
    struct OwnLine
    {
        int32_t rank = 0, points = 0;
        std::u16string name, second;
    };

    void OnCreate() override;
    void AskGuilds() { pager.Ask(0, kGuilds); }
    void AskPersons() { pager.Ask(personsPage, kPersons); }
    void AskForPage(int32_t wanted);
    void Prepare(bool newByGuilds);
    void ShowOwn(const OwnLine& line);
    void CloseByMenu();

    CDUIStatic* title;
    CDUIStatic* own[4]; // rank, name, guild, points
    CDUIListBox* list;
    CDUIButton *persons, *guilds;
    ServedPager pager{ u"%d/%d" };
    int32_t personsPage = 0; // to come back to
    DungeonOfOwner of;
    uint32_t askedAt = 0; // client clock
};
