/*
 * Creates the helpers that a figure owns for as long as it lives. The destructor stands here
 * because unique_ptr needs their complete types, which the header only forward-declares.
 */
#include "game/char/cltCharClient.h"

#include "client/cltCharChatBalloon.h"
#include "client/cltCharHeadMark.h"
#include "client/present/cltCharNameTag.h"
#include "client/present/cltShapeManager.h"
#include "engine/char3d/N3DCAppearanceInfo.h"

cltCharClient::cltCharClient(cltCharManager* owner)
    : cltCharCommon(owner), glows(std::make_unique<ShapeEffectCache>()), nameTag(std::make_unique<cltCharNameTag>()),
      headMark(std::make_unique<cltCharHeadMark>()), chatBalloon(std::make_unique<cltCharChatBalloon>())
{
}

cltCharClient::~cltCharClient() = default;
