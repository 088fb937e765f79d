#pragma once

#include <string>
#include <utility>
#include <vector>

// A request to the game server: the name of what is asked, and a form, filled when the request is made.
//
//     struct APIHasEmail final : APIBase
//     {
//         APIHasEmail() : APIBase("email_user_check_has_mail", Sender::Player) {}
//     };
class APIBase
{
public:
    // What the form says of who asks.
    enum class Sender
    {
        Nobody,
        Id,    // "user_id"
        Player // "user_id", "username", "login_type"
    };

    const std::string& protocol() const { return name; }

    void AddField(std::string field, std::string value) { data.emplace_back(std::move(field), std::move(value)); }
    void AddField(std::string field, int value) { AddField(std::move(field), std::to_string(value)); }
    const std::vector<std::pair<std::string, std::string>>& GetPostData() const { return data; }

protected:
    explicit APIBase(std::string protocol, Sender sender = Sender::Nobody);
    ~APIBase() = default;

private:
    std::string name;
    std::vector<std::pair<std::string, std::string>> data;
};
