// The Lanterns, the guild that takes everybody.
#pragma once

class GamePeer;

bool IsInLanterns(const GamePeer& player);
void LeadGuild(GamePeer& player);  // he becomes its master
void TellLevels(GamePeer& player); // what the next one takes, for corps, people and nations
