using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Flow.Save;

/// <summary>Keeps levels so that they can be played on.</summary>
public sealed class SaveManager : Component
{
    private readonly EventStream<SessionInfo> _onSessionSaved = new();

    public Observable<SessionInfo> OnSessionSavedAsObservable() => _onSessionSaved;

    /// <summary>The last save of a level; none when there is nothing to go on with.</summary>
    public SessionInfo? GetLevelSaveEntry(LevelTypes levelType, int levelId)
    {
        string key = Level.GetLevelSaveKey(levelType, levelId);
        SessionInfo? info = Json.ReadOrDefault<SessionInfo>(Runtime.Current.Preferences.GetText(key), key);
        return info is { TilesLeft: > 0 } or { IsCompleted: true } ? info : null;
    }
}
