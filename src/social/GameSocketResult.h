#pragma once

#include "net/SocketIo.h"
#include "social/MessageData.h"

// What the chat's server answers: an envelope around the data.
class GameSocketResultBase
{
public:
    std::string status, msg, data; // as JSON

    // Here only the number 0 is a success. Answers to forms also take the text "0": both are as the servers have them.
    bool IsSuccess() const { return status == "0"; }

    void Parse(const SocketIo::Arguments& arguments); // what can't be read stays as it is

protected:
    bool HasData() const { return !data.empty() && data != "{}"; }
};

struct SocketNewMsgResult final : GameSocketResultBase
{
    explicit SocketNewMsgResult(const SocketIo::Arguments& arguments); // throws BadValue for a message that is none

    std::optional<MessageData> msgData;
};

struct SocketCurrentMsgResult final : GameSocketResultBase
{
    explicit SocketCurrentMsgResult(const SocketIo::Arguments& arguments);

    std::optional<std::vector<MessageData>> messageDatas;
};

struct SocketRequestRemoveResult final : GameSocketResultBase
{
    explicit SocketRequestRemoveResult(const SocketIo::Arguments& arguments);

    std::vector<int> listRequestRemoved;
};

// From when on the player may ask for help again.
struct SocketRequestTimeResult final : GameSocketResultBase
{
    explicit SocketRequestTimeResult(const SocketIo::Arguments& arguments);

    struct Times
    {
        DateTime boost, heart, server;
    };
    std::optional<Times> times;
};
