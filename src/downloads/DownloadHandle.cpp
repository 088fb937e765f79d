#include "downloads/DownloadHandle.h"

#include "core/Log.h"
#include "storage/Files.h"

void DownloadHandle::DownloadFile(const std::string& Url, const std::string& pathName, const Limits& limits,
                                  Progress shown)
{
    if (CorotineDownload.Running())
        return;
    isError = false;
    isStartDownload = true;
    isDownloadComplete = false;
    UrlDown = Url;
    CorotineDownload = StartRoutine(Download(pathName, limits, std::move(shown)));
}

Routine DownloadHandle::Download(std::string pathName, Limits limits, Progress shown)
{
    uwr = Http::Send(Ref<Entity>(this), {.url = UrlDown,
                                         .timeout = limits.timeout,
                                         .most = limits.most,
                                         .file = Files::Inside(Files::DataFolder(), pathName)});
    while (!uwr.IsDone())
    {
        OnProgress(uwr.Progress(), shown);
        co_await NextFrame{};
    }
    const HttpAnswer& answer = uwr.Answer();
    if (answer.Succeeded())
    {
        isStartDownload = false;
        isDownloadComplete = true;
        OnSavedToDisk();
        co_return;
    }
    Log::Warning(UrlDown + ": " + answer.error);
    OnDownloadError();
}

void DownloadHandle::OnDownloadError()
{
    if (isError)
        return;
    CorotineDownload = {};
    isError = true;
}

void DownloadHandle::OnProgress(float _progress, const Progress& shown)
{
    if (!shown.txtProgress)
        return;
    percentage = _progress * 100;
    shown.txtProgress->Text(std::to_string(static_cast<int>(percentage)) + "%");
    if (shown.imgProgress)
        shown.imgProgress->Fill(_progress);
    if (shown.progressBarPro)
        shown.progressBarPro->Value(_progress);
}
