/*
 * A type of its own, with the base's behaviour throughout.
 */
#pragma once

#include "client/managers/cltEventContentsManagerClient.h"

class cltEventFlowerActionManagerClient : public cltEventContentsManagerClient
{
};
