#pragma once

// Makes the packs and what fetches them known to templates.
void RegisterDownloads();
