/*
 * Sets the records that GetRecord has registered back to fresh values.
 */
#include "client/ClientRecord.h"

void ForgetRecords()
{
    Registered<RecordReset>::ForEach([](const RecordReset& record) { record.reset(); });
}
