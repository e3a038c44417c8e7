// Events that lead through phases, each for the player alone.
#pragma once

struct OtherPlayer;
class GamePeer;

void OpenFlowerEvent(GamePeer& player, const OtherPlayer&);
void OpenFishEvent(GamePeer& player, const OtherPlayer&);
void OpenQuizEvent(GamePeer& player, const OtherPlayer&);
