#pragma once

class cltMsg;

// Of GAMEMSG_RESPONSE_TGAMEMSG the kinds 2 to 11 and 22 to 29, on the mercenaries' halls, and 17 to 21, on what is made
// in a house.
void OnHallNews(const cltMsg& msg);
