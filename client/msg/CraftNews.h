#pragma once

class cltMsg;

void OnCraftNews(const cltMsg& msg);      // GAMEMSG_RESPONSE_TGAMEMSG 12 to 16
void OnHouseCraftNews(const cltMsg& msg); // 17 to 21: what is made in a house
