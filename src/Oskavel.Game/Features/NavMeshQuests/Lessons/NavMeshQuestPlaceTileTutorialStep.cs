using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Lessons;

/// <summary>Leads a water tile to one place of the straight line from the boat to its nearest target. Placing it completes the step.</summary>
/// <param name="lineIndex">Which place of <see cref="Line"/> it is.</param>
public abstract class NavMeshQuestPlaceTileTutorialStep(int lineIndex) : NavMeshQuestTutorialStep
{
    protected TilesHand _tilesHand = null!;
    private bool _hasLevelSettled;

    /// <summary>From the boat's home to the target, both included. Empty in a level without a boat.</summary>
    protected List<HexCoord> Line { get; private set; } = [];

    /// <summary>Where the tile belongs.</summary>
    protected HexCoord FocusHex => Line[lineIndex];

    /// <summary>The way from end to end.</summary>
    protected override IReadOnlyList<HexCoord> LitPlaces => [Line[0], Line[^1]];

    /// <summary>The place must have a slot, because the lesson hides all others.</summary>
    public override bool CanStartStep() =>
        base.CanStartStep()
        && _hasLevelSettled
        && Model.GetTargetsForCoverType(CoverTypes.Water).Exists(static target => !target.Reached)
        && Suits(_tilesHand.GetCurrentTile())
        && Line.Count > lineIndex
        && _gridBehaviour.GetBoundHex(FocusHex) is { State: not BoundHex.States.Disabled };

    protected override void OnInitializeStep()
    {
        base.OnInitializeStep();
        _tilesHand = Runtime.Current.World.Require<TilesHand>();
        On(Model.OnModelReadyAsObservable, _ => Line = FindLine());
        On(_gameManager.GameState, _ => _hasLevelSettled = false);
        StartOn(_gameManager.GameState.Debounce(TimeSpan.FromSeconds(Delay)).Do(_ => _hasLevelSettled = true));
        StartAfter(_tilesHand.CurrentTile);

        // The stash or a reward has put another tile in front.
        StopOn(_tilesHand.CurrentTile.Where(tile => !Suits(tile)));
        On(_gridBehaviour.OnGameHexRegisteredAsObservable().Where(_ => Started), registered => OnPutDown(registered.GameHex));
        CompleteOn(_gridBehaviour.OnAfterGameHexPlacedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _gridBehaviour.GetBoundHex(FocusHex)!.SetBoundOverrideState(BoundHex.States.Active);
    }

    protected abstract bool Suits(HexCoverData? tile);

    /// <summary>Overrides call the base.</summary>
    protected virtual void OnPutDown(GameHex hex) => HideBlackout();

    private List<HexCoord> FindLine() => Model.GetActorWithCoverType(CoverTypes.Water) is { } boat
        ? Model.GetTargetsForCoverType(CoverTypes.Water).Select(target => HexCoordExt.Line(boat.HexCoord, target.HexCoord)).MinBy(static line => line.Count) ?? []
        : [];
}
