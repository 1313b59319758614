using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>The road from one level to the next, which can be walked when the first one is won.</summary>
public sealed class RoadItem : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();

    public required LineRenderer Active { get; init; }

    public required LineRenderer Inactive { get; init; }

    public void Init(Level level, Level parentLevel, Vector3 from, Vector3 to)
    {
        Active.SetPoints(from, to);
        Inactive.SetPoints(from, to);
        level.State.CombineLatest(parentLevel.State, static (state, parentState) => (Own: state, Parent: parentState))
            .Subscribe(states => Show(level.LevelType, states.Own, states.Parent))
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void Show(LevelTypes levelType, LevelStates state, LevelStates parentState)
    {
        bool isOpen = parentState == LevelStates.Complete;
        Active.Enabled = isOpen && (levelType == LevelTypes.Main || levelType == LevelTypes.Extra && state == LevelStates.Unlocked);
        Inactive.Enabled = state == LevelStates.Locked && parentState != LevelStates.Locked;
    }
}
