#pragma once

#include "net/Http.h"

#include <fstream>

struct curl_slist;

// One request on its way through the network.
class HttpTransfer
{
public:
    explicit HttpTransfer(const HttpRequest& request);
    ~HttpTransfer();
    HttpTransfer(const HttpTransfer&) = delete;

    // Moves all transfers on without waiting, and returns those that have ended, in that order.
    static std::vector<HttpTransfer*> MoveAll();

    HttpAnswer TakeAnswer() { return std::move(answer); }
    float Progress() const;

private:
    static size_t Receive(const char* bytes, size_t one, size_t count, void* transfer);
    void OpenFile(const std::filesystem::path& target);
    void End(int result);
    bool PutFileInPlace();

    struct Shared;
    static const std::shared_ptr<Shared>& TheShared();

    const std::shared_ptr<Shared> shared = TheShared(); // stands as long as one transfer does
    void* curl;
    std::int64_t left; // bytes that may still come
    curl_slist* headers = nullptr;
    HttpAnswer answer;
    std::filesystem::path file, unfinished;
    std::ofstream output;
};
