#pragma once

class GamePeer;

void TellQuests(GamePeer& player); // how far he is, at his entry
