/*
 * Answers the game's HTTP requests from a folder on disk. The constructor sets up an object that
 * tells the DataController the address when a scene has loaded, and hands Answer to Http as the
 * handler. The handler holds `this`, so the server must live as long as requests can come.
 */
#include "ContentServer.h"

#include "RealServer.h"
#include "core/GameObject.h"
#include "scene/Scenes.h"
#include "startup/DataController.h"
#include "storage/Files.h"

namespace
{
class TellsAddress final : public Component
{
public:
    void OnCreate() override
    {
        // It has to outlast the change of scenes, or it would miss the ones that load later.
        Object()->Persistent(true);
        Scenes::WhenLoaded({this, &TellsAddress::OnSceneLoaded});
    }
    void OnSceneLoaded(const std::string&)
    {
        if (DataController::Instance)
            DataController::Instance->contentServer = ContentServer::kAddress;
    }
};
}

ContentServer::ContentServer(std::filesystem::path folder) : folder(std::move(folder))
{
    GameObject::Create("content server")->Add<TellsAddress>();
    Http::AnswerWith([this](const HttpRequest& request) { return Answer(request); });
}

HttpAnswer ContentServer::Answer(const HttpRequest& request) const
{
    if (!request.url.starts_with(kAddress))
        return std::getenv("WARDVALE_SERVER") ? AskRealServer(request) : HttpAnswer{.error = "there is no such host"};
    const std::string path = request.url.substr(kAddress.size() + 1);
    auto text = Files::Read(folder / path.substr(0, path.find('?')));
    return text ? HttpAnswer{.code = 200, .text = std::move(*text)} : HttpAnswer{.code = 404, .error = "status 404"};
}
