#include "services/RemoteConfiguration.h"

#include "core/Log.h"
#include "net/Http.h"
#include "storage/Records.h"

void RemoteConfiguration::Request(Ref<Entity> owner, std::function<void()> done)
{
    if (Url.empty())
        return done();
    Http::Send(owner, {.url = Url, .most = 100'000},
               [done = std::move(done)](const HttpAnswer& answer)
               {
                   try
                   {
                       if (answer.Succeeded())
                           values = FromText<decltype(values)>(answer.text, Reading::Lenient);
                   }
                   catch (const std::exception& error)
                   {
                       Log::Error("remote configuration: " + std::string(error.what()));
                   }
                   done();
               });
}

std::string RemoteConfiguration::Get(const std::string& key, const std::string& otherwise)
{
    const std::string* const value = values.Find(key);
    return value ? *value : otherwise;
}
