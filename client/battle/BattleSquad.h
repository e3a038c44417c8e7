// A squad's members as the server describes them to those who fight with or against them.
#pragma once

class cltPersonInfoChild;
class cltSolInfo;
struct BattleSolRecord;

void TakeBattleSol(cltSolInfo& sol, const BattleSolRecord& record);
void EndDisguises(cltPersonInfoChild& own); // whoever was somebody else in the fight is himself again
