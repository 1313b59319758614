using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Flow.Save;

/// <summary>Opens parts of the game as the player progresses, and reports what each level opens.</summary>
public sealed partial class UnlocksManager : ManagerBase<UnlocksManagerConfig>
{
    private readonly EventStream<string> _onProgressUnlock = new();
    [Peer] private LevelsManager _levelsManager = null!;
    [Peer] private PerkManager _perkManager = null!;
    [Peer] private SkillsManager _skillsManager = null!;
    private List<ILevelUnlockSource> _unlockSources = [];

    /// <summary>Publishes every unlocked key again whenever the player progresses.</summary>
    public Observable<string> OnProgressUnlockAsObservable() => _onProgressUnlock;

    /// <param name="progress">The number of main levels that are won.</param>
    public void ProcessUnlocks(int progress)
    {
        foreach (string key in Config.GetUnlocks().Where(unlocks => unlocks.Progress <= progress).SelectMany(unlocks => unlocks.Keys))
        {
            if (string.IsNullOrWhiteSpace(key))
                continue;

            GameModel.SetUnlock(key, UnlockState.Unlocked, "UnlocksManager ProcessUnlocks");
            _onProgressUnlock.Raise(key);
        }
    }

    /// <summary>The progress at which something opens; 0 for what nothing opens.</summary>
    public int GetProgressToUnlock(string unlockKey) =>
        Config.GetUnlocks().FirstOrDefault(unlocks => unlocks.Keys.Contains(unlockKey))?.Progress ?? 0;

    protected override void OnWake()
    {
        base.OnWake();
        _unlockSources = Runtime.Current.World.FindAll<ILevelUnlockSource>(includeInactive: true);
        GameModel.GetIntParam(GameKeys.Progress, 0).Subscribe(ProcessUnlocks).AddTo(_compositeDisposable);
    }

    /// <summary>The keys that open from some progress on.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    public sealed class Unlocks
    {
        [JsonProperty]
        public int Progress { get; init; }

        [JsonProperty]
        public List<string> Keys { get; } = [];
    }
}
