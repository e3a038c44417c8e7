#include "game/char/cltCharClient.h"

cltCharClient::cltCharClient(cltCharManager* owner) : cltCharCommon(owner) {}

cltCharClient::~cltCharClient() = default;
