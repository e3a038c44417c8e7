// The halls of mercenaries: what several handlers share.
#pragma once

class cltMsg;
class cltStoredSolInfo;
struct WaitingSol;

void TakeHallPlace(cltStoredSolInfo* stored, const WaitingSol& news); // null: nothing
bool TakeWholeSol(cltStoredSolInfo* stored, const cltMsg& msg);       // with what he wears
bool OnCorpsHallNews(const cltMsg& msg); // of GAMEMSG_RESPONSE_TGAMEMSG; false: it is of something else
