/*
 * Draws one stretch between two levels as two lines over the same points, with exactly one of them
 * enabled once Show has run. Init places both and follows the states of both levels, so a change
 * in either runs Show again, until OnDestroy ends the subscription.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>The road from one level to the next. It always shows: as closed until the first level is won, then as open.</summary>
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
        // A won parent opens the road to a main level at once. Any other type must also have left
        // Locked itself, so a locked Extra level behind a won parent keeps the closed line.
        Active.Enabled = parentState == LevelStates.Complete && (levelType == LevelTypes.Main || state != LevelStates.Locked);
        Inactive.Enabled = !Active.Enabled;
    }
}
