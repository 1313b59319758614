using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>
/// Whenever the hand's current tile would fill a hex of a blueprint, leaves it only that slot and taps it. It ends for good with the
/// first finished super tile, or with the level that introduces them.
/// </summary>
public sealed class SuperTileSchemeFillHandlerTutorialStep : TutorialStep
{
    private const float StartDelay = 0.7f;
    private const float FingerDelay = 1;

    private IDisposable? _timerDisposable;

    private TilesHand Hand => field ??= Runtime.Current.World.Require<TilesHand>();

    private SuperTilesManager Manager => field ??= Runtime.Current.World.Require<SuperTilesManager>();

    public override bool CanStartStep() =>
        IsPlaying && _timerDisposable == null && _gridBehaviour.CurrentGameHex.Value == null && FindFittingSlots().Count > 0;

    protected override void OnInitializeStep()
    {
        On(Hand.CurrentTile, _ => StartOver());
        On(_gameManager.OnSessionStartedAsObservable(), _ => StartOver());
        On(_gridBehaviour.CurrentGameHex.Where(hex => hex != null && Started), _ => StopTaps());
        On(Manager.SuperTiles.Added, added => On(added.Value.Model.IsCompleted.Where(static isCompleted => isCompleted), _ => CompleteStep()));
        On(GameModel.GetIntParam(GameKeys.Progress, 0).Where(progress => progress > Manager.Config.ProgressToSpawnFirstSuperTile), _ => CompleteStep());
    }

    protected override void OnCleanUpStep()
    {
        _timerDisposable?.Dispose();
        base.OnCleanUpStep();
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HexCoord slot = FindFittingSlots().RandomElement();
        SetUiElements(false);
        BringIntoView(slot);
        Switches.SetFocusMovable(false);
        Switches.SetCancelButton(false);
        _gridBehaviour.GetBoundHex(slot)!.SetBoundOverrideState(BoundHex.States.None);
        ShowTaps(OverWorld(slot.WorldPosition()), FingerDelay);
    }

    /// <summary>The timer is set first: a step that stops is asked at once whether it can start.</summary>
    private void StartOver()
    {
        _timerDisposable?.Dispose();
        _timerDisposable = Runtime.Current.Timers.After(StartDelay, () =>
        {
            _timerDisposable = null;
            TryToStartStep();
        });
        StopStep();
    }

    /// <summary>The free slots that require the first cover of the current tile that any of them requires.</summary>
    private List<HexCoord> FindFittingSlots()
    {
        if (Hand.GetCurrentTile() is not { IsSpecial: false } tile)
            return [];

        ILookup<CoverTypes, HexCoord> slots = Manager.SuperTiles
            .SelectMany(superTile => superTile.Model.WorldArea, (superTile, hex) => (Cover: superTile.GetCoverTypeInWorldPos(hex), Hex: hex))
            .Where(place => _gridBehaviour.GetBoundHex(place.Hex) is { State: > BoundHex.States.Disabled } && _gridBehaviour.IsGridPosUnlocked(place.Hex))
            .ToLookup(place => place.Cover, place => place.Hex);
        return [.. slots[tile.GetCoverTypes().FirstOrDefault(slots.Contains)]];
    }
}
