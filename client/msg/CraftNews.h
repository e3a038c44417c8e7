#pragma once

class cltMsg;

void OnCraftNews(const cltMsg& msg); // GAMEMSG_RESPONSE_TGAMEMSG 12 to 21
