/*
 * Carries HTTP requests on one libcurl multi handle that all transfers share. The constructor
 * prepares an easy handle and adds it there; MoveAll then drives all of them without blocking,
 * while libcurl passes arriving bytes to Receive. Once a transfer has finished, End settles its
 * answer. A download to a file grows under a longer name beside its target and takes the target's
 * place only after a complete success.
 */
#include "net/HttpTransfer.h"

#include <curl/curl.h>
#include <set>

namespace
{
constexpr const char* kHttpSchemes = "http,https";
constexpr long kHttpRedirects = 10;
constexpr long kHttpBuffer = 64 * 1024; // a frame takes in some hundred of them: fast enough, and never slow to draw

bool IsHttpSuccess(long status)
{
    return status >= 200 && status < 300;
}

// Joins the escaped pairs with "&": the fields {"q", "a b"} and {"n", "1&2"} become
// "q=a%20b&n=1%262".
std::string FormText(const std::vector<std::pair<std::string, std::string>>& form)
{
    const auto escape = [](const std::string& text)
    {
        // libcurl allocates the escaped text, and only curl_free may release it.
        const std::unique_ptr<char, decltype(&curl_free)> escaped(
            curl_easy_escape(nullptr, text.c_str(), static_cast<int>(text.size())), &curl_free);
        return std::string(escaped.get());
    };
    std::string text;
    for (const auto& [name, value] : form)
        text += (text.empty() ? "" : "&") + escape(name) + "=" + escape(value);
    return text;
}
}

struct HttpTransfer::Shared
{
    Shared()
    {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi = curl_multi_init();
    }
    ~Shared() { curl_multi_cleanup(multi); }

    CURLM* multi = nullptr;
    std::set<std::filesystem::path> unfinishedFiles;
};

// Each transfer holds a copy of this pointer, so at program exit the multi handle outlives the
// static until the last transfer's destructor has used it.
const std::shared_ptr<HttpTransfer::Shared>& HttpTransfer::TheShared()
{
    static const auto shared = std::make_shared<Shared>();
    return shared;
}

// libcurl keeps the address of this object for MoveAll and Receive, so the object must stay where
// it is until it is destroyed.
HttpTransfer::HttpTransfer(const HttpRequest& request) : curl(curl_easy_init()), left(request.most)
{
    curl_easy_setopt(curl, CURLOPT_PRIVATE, this);
    curl_easy_setopt(curl, CURLOPT_URL, request.url.c_str());
    curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, kHttpSchemes);
    curl_easy_setopt(curl, CURLOPT_REDIR_PROTOCOLS_STR, kHttpSchemes);
    curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(curl, CURLOPT_MAXREDIRS, kHttpRedirects);
    curl_easy_setopt(curl, CURLOPT_ACCEPT_ENCODING, ""); // whatever it can unpack
    curl_easy_setopt(curl, CURLOPT_BUFFERSIZE, kHttpBuffer);
    // In milliseconds, so 30 becomes 30000. libcurl takes 0 as no limit at all.
    curl_easy_setopt(curl, CURLOPT_TIMEOUT_MS, std::lround(request.timeout * 1000));
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, &HttpTransfer::Receive);
    curl_easy_setopt(curl, CURLOPT_WRITEDATA, this);
    // libcurl doesn't copy this list, so it has to stay until the destructor has cleaned up the
    // handle.
    for (const auto& [name, value] : request.headers)
        headers = curl_slist_append(headers, (name + ": " + value).c_str());
    curl_easy_setopt(curl, CURLOPT_HTTPHEADER, headers);
    // This option copies the text, which is a temporary here, and also turns the request into a
    // POST. With post set and no fields, the body is empty.
    if (request.post || !request.form.empty())
        curl_easy_setopt(curl, CURLOPT_COPYPOSTFIELDS, FormText(request.form).c_str());
    if (!request.file.empty())
        OpenFile(request.file);
    curl_multi_add_handle(shared->multi, curl);
}

// The easy handle has to leave the multi handle before its cleanup. The partial file is removed
// before its name is given up, so that no new transfer can claim the name in between. After a
// successful rename there is nothing left to remove.
HttpTransfer::~HttpTransfer()
{
    curl_multi_remove_handle(shared->multi, curl);
    curl_easy_cleanup(curl);
    curl_slist_free_all(headers);
    if (unfinished.empty())
        return;
    std::error_code ignored;
    std::filesystem::remove(unfinished, ignored);
    shared->unfinishedFiles.erase(unfinished);
}

std::vector<HttpTransfer*> HttpTransfer::MoveAll()
{
    std::vector<HttpTransfer*> ended;
    int count = 0;
    curl_multi_perform(TheShared()->multi, &count);
    // The transfers are only collected here, not destroyed: removing a handle would invalidate the
    // message that is being read.
    while (const CURLMsg* message = curl_multi_info_read(TheShared()->multi, &count))
    {
        HttpTransfer* transfer = nullptr;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
        transfer->End(message->data.result);
        ended.push_back(transfer);
    }
    return ended;
}

float HttpTransfer::Progress() const
{
    curl_off_t size = 0, received = 0;
    curl_easy_getinfo(curl, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &size); // -1 when the server doesn't tell
    curl_easy_getinfo(curl, CURLINFO_SIZE_DOWNLOAD_T, &received);
    return size > 0 ? static_cast<float>(received) / static_cast<float>(size) : 0;
}

// Returning fewer bytes than were offered makes libcurl stop with a write error. With 100 bytes
// allowed, pieces of 60 and 50 leave 40 and then -10, which End later recognises; an answer of
// exactly 100 passes.
size_t HttpTransfer::Receive(const char* bytes, size_t one, size_t count, void* transfer)
{
    auto& self = *static_cast<HttpTransfer*>(transfer);
    const size_t size = one * count;
    self.left -= static_cast<std::int64_t>(size);
    if (self.left < 0)
        return 0; // which ends the transfer with an error
    if (self.file.empty())
        self.answer.text.append(bytes, size);
    else if (!self.output.write(bytes, static_cast<std::streamsize>(size)))
        return 0;
    return size;
}

// A name in use grows further: "a.zip" is written as "a.zip.part", and a second download at the
// same time as "a.zip.part.part".
void HttpTransfer::OpenFile(const std::filesystem::path& target)
{
    file = unfinished = target;
    do
        unfinished += ".part"; // two downloads of the same file must not write into one
    while (!shared->unfinishedFiles.insert(unfinished).second);
    std::error_code ignored; // the first write will tell
    std::filesystem::create_directories(file.parent_path(), ignored);
    output.open(unfinished, std::ios::binary);
}

// The size is checked first, because libcurl itself would report only a write error. A file is put
// in place only for a 2xx status, so an error page never replaces it.
void HttpTransfer::End(int result)
{
    long status = 0;
    curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &status);
    if (left < 0)
        answer.error = "too large";
    else if (result != CURLE_OK)
        answer.error = curl_easy_strerror(static_cast<CURLcode>(result));
    else if (!file.empty() && IsHttpSuccess(status) && !PutFileInPlace())
        answer.error = "cannot write " + file.string();
    if (!answer.Succeeded())
    {
        answer.text.clear(); // the beginning of an answer is none
        if (!file.empty() && (result == CURLE_OK || result == CURLE_WRITE_ERROR))
            answer.code = static_cast<int>(status); // it came, but can't be kept
        return;
    }
    answer.code = static_cast<int>(status);
    // The text stays beside this error, since the server's page may explain it.
    if (!IsHttpSuccess(status))
        answer.error = "status " + std::to_string(status);
}

bool HttpTransfer::PutFileInPlace()
{
    // Closing writes out what is still buffered, so a full disk may show only here; the stream has
    // to be checked after it and before the rename.
    output.close();
    std::error_code error;
    if (output)
        std::filesystem::rename(unfinished, file, error);
    return output && !error;
}
