// What comes when its time does; a tour brings it about at once.
#pragma once

#include <string_view>

class GamePeer;

void OpenAllGames(GamePeer& player);             // not only today's
void GiveDayGift(GamePeer& player);              // in the month's calendar
void CountStay(GamePeer& player, float already); // seconds: the longer, the better
void GiveAtTheHour(GamePeer& player);
void BringBread(GamePeer& player);
void CallToHunt(GamePeer& player);                     // as if he had won a battle
std::u16string_view LetStrangerCome(GamePeer& player); // who he is
void BeginLeagueMatches(GamePeer& player);             // nobody can apply any more
void SpeedUpArena(GamePeer& player);                   // what is due there happens
