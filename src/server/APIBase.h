#pragma once

#include <string>
#include <utility>
#include <vector>

// A request to the game server: the name of what is asked, and a form. Each request fills its form when it is made.
class APIBase
{
public:
    virtual ~APIBase() = default;

    virtual std::string protocol() const = 0;

    void AddField(std::string name, std::string value) { data.emplace_back(std::move(name), std::move(value)); }
    const std::vector<std::pair<std::string, std::string>>& GetPostData() const { return data; }

private:
    std::vector<std::pair<std::string, std::string>> data;
};
