/*
 * Gives each client character its own glow cache, name tag, head mark and chat balloon; the
 * destructor is defaulted here, beside the headers, rather than inline.
 */
#include "game/char/cltCharClient.h"

#include "engine/char3d/N3DCAppearanceInfo.h"
#include "present/cltCharChatBalloon.h"
#include "present/cltCharHeadMark.h"
#include "present/cltCharNameTag.h"
#include "present/cltShapeManager.h"

cltCharClient::cltCharClient(cltCharManager* owner)
    : cltCharCommon(owner), glows(std::make_unique<ShapeEffectCache>()), nameTag(std::make_unique<cltCharNameTag>()),
      headMark(std::make_unique<cltCharHeadMark>()), chatBalloon(std::make_unique<cltCharChatBalloon>())
{
}

cltCharClient::~cltCharClient() = default;
