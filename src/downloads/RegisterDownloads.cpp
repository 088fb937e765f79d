/*
 * Ties each component class to a text name through ComponentTypes. The name is a plain string
 * beside the type, so renaming a class doesn't change it, and templates rely on it staying the
 * same.
 */
#include "downloads/RegisterDownloads.h"

#include "downloads/DecorEvent.h"
#include "downloads/DownloadBundle.h"
#include "downloads/DownloadBundleFashion.h"
#include "downloads/DownloadBundleHospital.h"
#include "downloads/DownloadDecor.h"

void RegisterDownloads()
{
    ComponentTypes::Add<DecorEvent>("DecorEvent");
    ComponentTypes::Add<DownloadDecor>("DownloadDecor");
    ComponentTypes::Add<DownloadBundle>("DownloadBundle");
    ComponentTypes::Add<DownloadBundleHospital>("DownloadBundleHospital");
    ComponentTypes::Add<DownloadBundleFashion>("DownloadBundleFashion");
    ComponentTypes::Add<DownloadBundleFashionWeek>("DownloadBundleFashionWeek");
}
