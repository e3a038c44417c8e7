/*
 * Answers each well-formed messenger call at once, within the call itself, and queues events for
 * the caller to collect later. Call reads a framed request, builds a framed reply, and for the
 * callback registration also fills the event list through Greet; TakeEvents then hands that list
 * over. Requests, replies and events share the same record and frame format.
 */
#include "demo/server/DemoMessenger.h"

#include "demo/server/OtherPlayers.h"
#include "messenger/MessengerEvents.h"
#include "messenger/MessengerFunctions.h"

#include <utility>

namespace
{
    using Bytes = std::vector<std::byte>;

    // The record must be in the buffer before it is scrambled, and the frame is stamped last, over
    // the scrambled bytes.
    Bytes FrameOf(const CQYSerializable& record)
    {
        CQYStreamBuffer buffer;
        record.EncodeRecord(buffer);
        buffer.ScrambleFrame();
        return buffer.StampFrame();
    }

    class DemoMessenger : public MessengerLibrary
    {
    public:
        bool SetLocaleAndRegion(uint32_t, uint32_t) override { return true; }

        bool Call(uint32_t function, std::span<const std::byte> request, Bytes& reply) override
        {
            constexpr uint32_t done = 1;
            CQYStreamBuffer buffer;
            QYRecord<QYTag("fo"), 1, uint32_t> answer;
            // A request that can't be unframed or decoded leaves reply untouched and queues no
            // event.
            if (!buffer.AttachFrame(request) || !answer.DecodeRecord(buffer))
                return false;
            answer.Get<0>() = done;
            // The default answer is the request's own record with its number set to 1; only the
            // profile call replaces it.
            reply = FrameOf(answer);
            if (function == CQYGetMyInfoFunc::kCode)
            {
                QYRecord<QYTag("fo"), 1, uint32_t, CQYRealUserInfo> profile;
                profile.Get<0>() = done;
                std::get<0>(std::get<0>(profile.Get<1>().Get<0>()).fields).assign(u"Wanderer");
                reply = FrameOf(profile);
            }
            else if (function == CQYRegisterCallbackFunc::kCode)
                Greet();
            return true;
        }

        // The exchange leaves an empty list behind, so each event is handed out once.
        std::vector<Event> TakeEvents() override { return std::exchange(events, {}); }

    private:
        template <class MessengerEvent>
        void Tell(const MessengerEvent& event)
        {
            events.push_back({ MessengerEvent::kCode, FrameOf(event) });
        }

        void Greet()
        {
            constexpr uint64_t guildKey = 1;
            Tell(CQYMessengerReplyEvent());
            CQYGuildOnlineInfoExEvent online;
            online.Get<0>().Get<0>() = guildKey;
            for (const OtherPlayer& player : kOtherPlayers)
            {
                CQYGuildMemberInfo member;
                member.Get<0>() = uint64_t(player.personId.Value());
                member.Get<1>().assign(player.name);
                online.Get<0>().Get<5>().push_back(member);
            }
            Tell(online);
        }

        std::vector<Event> events;
    };
}

std::unique_ptr<MessengerLibrary> MakeDemoMessenger() { return std::make_unique<DemoMessenger>(); }
