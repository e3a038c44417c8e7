/*
 * Defines a set of NObject members and the two global functions that create and release the object
 * system, each with a body that only passes its own name to NOT_BUILT. No object state is read or
 * changed.
 */
#include "core/NotBuilt.h"
#include "engine/world/NObject.h"

// The parameters are unnamed because nothing reads them; the result is whatever NOT_BUILT yields.
bool OBJSYS::NObject::Place(NField*, int32_t, int32_t) { return NOT_BUILT("OBJSYS::NObject::Place"); }
bool OBJSYS::NObject::Remove() { return NOT_BUILT("OBJSYS::NObject::Remove"); }
void OBJSYS::NObject::SelectState(const char*) { NOT_BUILT("OBJSYS::NObject::SelectState"); }
void OBJSYS::NObject::SetRotation(float) { NOT_BUILT("OBJSYS::NObject::SetRotation"); }
void OBJSYS::NObject::SetDisplayMode(int32_t) { NOT_BUILT("OBJSYS::NObject::SetDisplayMode"); }
void OBJSYS::NObject::SetLift(float) { NOT_BUILT("OBJSYS::NObject::SetLift"); }
void OBJSYS::NObject::ClearLift() { NOT_BUILT("OBJSYS::NObject::ClearLift"); }
void OBJSYS::NObject::StartShake(float) { NOT_BUILT("OBJSYS::NObject::StartShake"); }
void OBJSYS::NObject::SetUserData(UserData*) { NOT_BUILT("OBJSYS::NObject::SetUserData"); }
void OBJSYS::NObject::SetListener(int32_t, ObjectListener*) { NOT_BUILT("OBJSYS::NObject::SetListener"); }
// Neither reference is written, so the caller's variables keep the values they had.
void OBJSYS::NObject::GetScreenPosition(int32_t&, int32_t&) { NOT_BUILT("OBJSYS::NObject::GetScreenPosition"); }
void OBJSYS::NObject::SetTeamValue(int32_t) { NOT_BUILT("OBJSYS::NObject::SetTeamValue"); }
void OBJSYS::NObject::SetOwnMark(float) { NOT_BUILT("OBJSYS::NObject::SetOwnMark"); }
void OBJSYS::NObject::SetValue(float) { NOT_BUILT("OBJSYS::NObject::SetValue"); }
void CreateObjectSystem() { NOT_BUILT("CreateObjectSystem"); }
void ReleaseObjectSystem() { NOT_BUILT("ReleaseObjectSystem"); }
