/*
 * Takes all its behaviour from the base and adds nothing.
 */
#pragma once

#include "client/managers/cltEventContentsManagerClient.h"

class cltEventContentsOXQuizManagerClient : public cltEventContentsManagerClient
{
};
