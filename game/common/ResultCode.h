// What has become of a request, or why something cannot be done: the codes that the client gives itself or treats in a
// way of their own. All others are only texts (client/ResultCodeTexts.inc).
#pragma once

#include <cstdint>

namespace result
{
    enum Code : int32_t
    {
        CannotBeUsed = 7,
        NotWhereOneFights = 8,
        OthersTurn = 10,
        NotForHisClass = 17,
        Stunned = 18,
        CostsGold = 36,
        NotUsable = 82, // with reasons, as are others below
        UnknownMagic = 128,
        ItemMissing = 129,
        ItemTooFew = 130,
        MemberExperience = 136,
        MemberExperienceToo = 137,
        ItemFromVillage = 142,
        RankedItem = 153,
        TitleWaits = 155,
        SkillUnknown = 164,
        Recommendation = 168,
        SecondPassword = 224,
        OpenCharSelection = 226, // with the entry to select
        KingCannotGo = 233,
        ItemNews = 256,
        MemberNews = 265,
        NoSuchBuilding = 269,
        NoSuchBuildingToo = 270,
        GuildContribution = 278,
        NotHere = 303,
        CardsAgain = 325,
        ChatNews = 340,
        ItemsWon = 389,
        ExchangeRefused = 392,
        Appraised = 428,
        Warehouse = 429,
        MagicItemMissing = 447,
        NotTheLeader = 482,
        ItemsFound = 484,
        PandoraItem = 500,
        MountStrengthened = 512,
        ItemsGiven = 528,
        HouseNews = 558,
        BattlefieldExperience = 682,
        GuildHistory = 687,
        GuildFightScore = 707,
        BuffGained = 708,
        KindOnMap = 709,
        ItemsTold = 730,
        Revived = 740,
        SlotTaken = 742,
        BattlegroundTurns = 768,
        BoxNotStrengthened = 847,
        BoxStrengthened = 848,
        TooLittleGold = 859,
        TooManyVisits = 860,
        EventMapTicket = 861,
        PassNews = 875,
        BattleExperience = 1552,
    };

    // Reasons that go along with some of them.
    enum Reason : int32_t
    {
        NoWayFromHouse = 26,    // HouseNews
        FurnitureRepaired = 47, // HouseNews, with the thing's unique
        PassNeedsTicket = 1,    // PassNews
    };
}
