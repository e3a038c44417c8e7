// What the game asks the messenger's library to do. The request and its answer are records of one class.
#pragma once

#include "messenger/MessengerRecords.h"

class CQYFunc : public CQYSerializable
{
public:
    explicit CQYFunc(uint32_t code) : CQYSerializable(QYTag("fo"), 1), code(code) {}

    uint32_t GetCode() const { return code; }
    uint32_t GetResult() const { return result; } // 0: it failed, or there is no answer

protected:
    uint32_t result = 0;

private:
    uint32_t code;
};

template <uint32_t functionCode, class Request = std::tuple<>, class Reply = std::tuple<>>
class QYFunc : public CQYFunc
{
public:
    static constexpr uint32_t kCode = functionCode;

    explicit QYFunc(Request request = {}) : CQYFunc(functionCode), request(std::move(request)) {}

    Request request;
    Reply reply{};

private:
    void EncodeFields(CQYStreamEncoder& out) const override
    {
        out(uint32_t(0));
        out(request);
    }
    void DecodeFields(CQYSerializableDecoder& in) override
    {
        in(result);
        in(reply);
    }
};

using CQYRegisterCallbackFunc = QYFunc<0x1002, std::tuple<uint32_t, uint32_t>>; // window, its message
using CQYResetCallbackFunc = QYFunc<0x1003, std::tuple<uint32_t>>;
using CQYLogoutAuthFunc = QYFunc<0x1110, std::tuple<uint8_t, uint32_t>>;
using CQYInitializeFunc = QYFunc<0x1111, std::tuple<uint32_t, uint32_t>>; // game, options
using CQYFinalizeFunc = QYFunc<0x1114>;
using CQYGetMyInfoFunc =
    QYFunc<0x2001, std::tuple<>, std::tuple<CQYRealUserInfo, uint64_t, uint64_t, uint32_t, uint32_t, QYText<4095>>>;
using CQYSetLocaleFunc = QYFunc<0x2104, std::tuple<uint32_t, uint32_t>>; // locale, region
