// Some windows play with an item of the bag: they hear when it changes.
#pragma once

class cltItem;

void TellItemGames(const cltItem& before, const cltItem& item);
