#pragma once

// The game's scenes.
struct SceneName
{
    static constexpr const char* SCENE_DOWNLOAD = "SceneDownload";
    static constexpr const char* SCENE_MAINMENU = "SceneMainMenu";
    static constexpr const char* SCENE_MAP = "MapHos"; // and the hospital's number
    static constexpr int kLastBuiltInMap = 3;          // those of later hospitals come in packs
    static constexpr const char* SCENE_GAMEPLAY = "SceneGameplay";
    static constexpr const char* SCENE_MiniGame = "MiniGame";
    static constexpr const char* SCENE_MiniGameRun = "MiniGameRun";
};
