#include "RealServer.h"

#include "net/HttpTransfer.h"
#include "text/DateTime.h"

#include <chrono>
#include <thread>

HttpAnswer AskRealServer(const HttpRequest& request)
{
    HttpRequest timed = request;
    timed.headers.emplace_back("Clock", DateTime::UtcNow().Text());
    HttpTransfer transfer(timed);
    while (HttpTransfer::MoveAll().empty())
        std::this_thread::sleep_for(std::chrono::microseconds(200));
    return transfer.TakeAnswer();
}
