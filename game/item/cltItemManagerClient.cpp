#include "game/item/cltItemManagerClient.h"

cltItemManagerClient::cltItemManagerClient() { LoadColorGrade(u"Item/Help/ColorGrade.ndt"); }
