// Texts that many windows and messages say, by what they say.
#pragma once

#include "game/common/TextId.h"

namespace texts
{
    inline constexpr TextId Level = InterfaceText(483);
    inline constexpr TextId Name = InterfaceText(370);
    inline constexpr TextId Number = InterfaceText(815);    // No.
    inline constexpr TextId GuildName = InterfaceText(544); // Name
    inline constexpr TextId LevelOf = InterfaceText(489);   // Lv. %d
    inline constexpr TextId Battle = InterfaceText(72);
    inline constexpr TextId Perfect = InterfaceText(5846);
    inline constexpr TextId GoldUnit = InterfaceText(229); // gold
    inline constexpr TextId Guild = InterfaceText(666);
    inline constexpr TextId Item = InterfaceText(4);
    inline constexpr TextId Points = InterfaceText(391);
    inline constexpr TextId Price = InterfaceText(156);
    inline constexpr TextId About = InterfaceText(548);
    inline constexpr TextId Count = InterfaceText(136);  // Number
    inline constexpr TextId Pieces = InterfaceText(663); // %d pieces; also of what was found
    inline constexpr TextId When = InterfaceText(547);
    inline constexpr TextId NoticeTitle = InterfaceText(3396); // Notice
    inline constexpr TextId RaidGroup = InterfaceText(3209);
    inline constexpr TextId Where = InterfaceText(2076);
    inline constexpr TextId No = InterfaceText(183);
    inline constexpr TextId Yes = InterfaceText(182);
    inline constexpr TextId Versus = InterfaceText(864);       // vs
    inline constexpr TextId MatchBegins = InterfaceText(863);  // Your match begins in #time# seconds.
    inline constexpr TextId StillNeeded = InterfaceText(7177); // You will need that yet.
    inline constexpr TextId Help = InterfaceText(696);
    inline constexpr TextId Steward = InterfaceText(4387);
    inline constexpr TextId StewardsName = InterfaceText(4388); // Albert
    inline constexpr TextId Gold = InterfaceText(392);
    inline constexpr TextId Rank = InterfaceText(390);
    inline constexpr TextId Close = InterfaceText(3182);
    inline constexpr TextId Experience = InterfaceText(1892);
    inline constexpr TextId Minutes = InterfaceText(1617); // #minute# min
    inline constexpr TextId Fee = InterfaceText(134);
    inline constexpr TextId Make = InterfaceText(101);  // Make it
    inline constexpr TextId InTrade = NotifyText(1114); // You are trading that.
    inline constexpr TextId Notice = NotifyText(326);
    inline constexpr TextId NotFromHere = NotifyText(12);
    inline constexpr TextId TakesStrength = NotifyText(43);   // That takes %d percent of a day's strength.
    inline constexpr TextId TooLittleMoney = NotifyText(486); // You do not have enough money.
    inline constexpr TextId NotOnStage = NotifyText(3234);    // Not on this stage.
    inline constexpr TextId NotInHere = NotifyText(3114);
    inline constexpr TextId StonesGone = NotifyText(804);       // The stones are no longer in your bag.
    inline constexpr TextId ItemGone = NotifyText(803);         // That is no longer in your bag.
    inline constexpr TextId FromLevel20 = NotifyText(521);      // From level 20 on.
    inline constexpr TextId TakesItem = NotifyText(497);        // It takes #itemname#.
    inline constexpr TextId NotDuringEvent = NotifyText(3249);  // Not during the event.
    inline constexpr TextId NotDuringBattle = NotifyText(121);  // Not during a battle.
    inline constexpr TextId MadeByHand = NotifyText(1147);      // That was made by hand: it stays as it is.
    inline constexpr TextId NotWhileFighting = NotifyText(912); // Not while you fight.
    inline constexpr TextId NothingToStrengthen =
        NotifyText(807); // There is nothing that could be strengthened, or no stones.
    inline constexpr TextId StrongestAlready = NotifyText(806);     // It cannot become any stronger.
    inline constexpr TextId CannotBeStrengthened = NotifyText(805); // That cannot be strengthened.
    inline constexpr TextId ThatIsYou = NotifyText(702);
    inline constexpr TextId GuildIsFull = NotifyText(548); // A guild has room for %d.
    inline constexpr TextId ConnectionLost =
        NotifyText(321);                               // The connection to the game server is lost. Log in again.
    inline constexpr TextId TooMany = NotifyText(155); // Not so many at once.
    inline constexpr TextId CannotBeRepaired = NotifyText(421);
    inline constexpr TextId ItemGained = NotifyText(375);         // You got #itemname# x #itemnum#.
    inline constexpr TextId WantsNoCompany = NotifyText(3215);    // That one wants no company.
    inline constexpr TextId MatchWaits = NotifyText(3142);        // Not now: a match is waiting.
    inline constexpr TextId ChooseFight = NotifyText(294);        // Choose a fight first.
    inline constexpr TextId TakesPartElsewhere = NotifyText(183); // You take part in something else.
    inline constexpr TextId TakesLevel = NotifyText(17);          // That takes level #level#.
    inline constexpr TextId LeaderOnly = NotifyText(1583);        // Only who leads can do that.
    inline constexpr TextId ItemBeforeStones = NotifyText(126);   // First the item, then its stones.
    inline constexpr TextId WorldList = MessageBoxText(1197);
    inline constexpr TextId CombatMatch = MessageBoxText(736);
    inline constexpr TextId GiveUpQuestion = MessageBoxText(666); // Do you give up %s?
    inline constexpr TextId GiveUp = MessageBoxText(665);
    inline constexpr TextId GoToQuestion = MessageBoxText(658);   // Go to: %s?
    inline constexpr TextId WalkToQuestion = MessageBoxText(276); // Walk to #npcname# in #mapname#?
    inline constexpr TextId Battleground = MessageBoxText(1378);
    inline constexpr TextId Found = MessageBoxText(116);
    inline constexpr TextId EndTurn = ToolTipText(78);     // End the turn
    inline constexpr TextId RevivesAll = ToolTipText(130); // Brings back all who have fallen
    inline constexpr TextId BagFull = StructureText(16);   // Your bag is full.
    inline constexpr TextId None = TextMgrText(1287);
    inline constexpr TextId NoticeBox = MessageBoxText(44); // Notice
    inline constexpr TextId ApplyTimes =
        InterfaceText(5673);                              // From level #level#. One can apply for #min# min #second# s.
    inline constexpr TextId NotInBattle = NotifyText(85); // Not while you fight.
    inline constexpr TextId MinutesLeft = NotifyText(623);     // #min# minutes
    inline constexpr TextId CannotComeBack = NotifyText(2951); // He cannot come back.
    inline constexpr TextId StackTooSmall = NotifyText(154);   // No stack of #itemname# is large enough.
    inline constexpr TextId Greeting = InterfaceText(951);     // #name#: #greeting#
    inline constexpr TextId Attack = InterfaceText(912);
    inline constexpr TextId Events = InterfaceText(4974);
    inline constexpr TextId EventName = InterfaceText(4925);    // #eventname#
    inline constexpr TextId Buffs = InterfaceText(4833);        // What strengthens you
    inline constexpr TextId NameAndLevel = InterfaceText(4381); // #name#  Lv.#level#
    inline constexpr TextId LevelNamed = InterfaceText(4379);   // Lv. #level#
    inline constexpr TextId ItemTimes = InterfaceText(567);     // #itemname# x#itemnum#
    inline constexpr TextId ItemCount = InterfaceText(2899);    // #itemname# x #num#
    inline constexpr TextId SocketsTitle = InterfaceText(5226); // Its sockets
}
