// The words of trigger files: kinds of conditions and actions, and the parameters that they have.
#pragma once

#include <cstdint>

enum BFTriggerParameter : uint8_t
{
    kParamNone = 0,
    kParamCount = 1,
    kParamCharKind = 2,
    kParamArea = 3,
    kParamAlly = 4,
    kParamObjKind = 5,
    kParamItem = 6,
    kParamEvent = 7,
    kParamAlly1 = 8,
    kParamAlly2 = 9,
    kParamText = 10,
    kParamPlace = 11,
    kParamTime = 12,
    kParamSound = 13,
    kParamX = 14,
    kParamY = 15,
    kParamItemRank = 16,
    kParamActionTime = 17,
    kParamHp = 18,
    kParamMp = 19,
    kParamTurn = 20,
    kParamMode = 21,
    kParamPercent = 22,
    kParamCharKind2 = 23,
    kParamHorizon = 24,
    kParamVertical = 25,
    kParamSkip = 26, // has no word
    kParamEventEnable = 27,
    kParamRange = 28,
    kParamEffect = 29,
    kParamSmoke = 30,
    kParamMagic = 31,
    kParamObjKind2 = 32,
    kParamObjKind3 = 33,
    kParamObjKind4 = 34,
    kParamRange2 = 35,
    kParamArea2 = 36,
    kParamArea3 = 37,
    kParamGrade = 38,
    kParamSkillLevel = 39,
    kParamCharKind3 = 40,
    kParamCount2 = 41,
    kParamCount3 = 42,
    kParamArea4 = 43,
    kParamArea5 = 44,
    kParamArea6 = 45,
    kParamArea7 = 46,
    kParamActionRange = 47,
    kParamActionIndex = 48,
    // What the game keeps in the data beside them.
    kParamKindIndex = 100,
    kParamKills,
    kParamCounter, // begins anew each time the file is read
    kParamSoundName,
};

enum BFTriggerKindOf : int32_t
{
    kTriggerConditions = 1,
    kTriggerActions = 2,
};

enum BFConditionType : int32_t // that the client has a part in
{
    kBFRecovery = 6,
    kBFClickContribution = 17,
    kBFClickEvent = 18,
    kBFCameraKey = 25,
    kBFMonsterKills = 26,
};

enum BFActionType : int32_t
{
    kBFShowSpokenText = 9,
    kBFDeleteFog = 11,
    kBFCreateFog = 12,
    kBFCameraMove = 13,
    kBFUnitPoint = 39,
};

// Letter case does not count. Unknown: -1, and null for the names.
int32_t FindTypeId(int32_t kind, const char16_t* name);
const char16_t* GetTypeName(int32_t kind, int32_t type);
int32_t FindParameterId(const char16_t* name);
const char16_t* GetParameterName(int32_t parameter);
int32_t FindCategoryId(const char16_t* name);
const char16_t* GetCategoryName(int32_t category);
