using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Levels.Goals;

/// <summary>
/// Build one area of a cover over so many tiles. The progress is the largest that a placed tile or an opened stone has been part of,
/// and never falls. While the hand's tile has that cover, the largest area that can still grow is lit.
/// </summary>
public sealed class AreaCoverTypeGoal : BaseCoverGoal
{
    private readonly AreaCoverTypeGoalConfig _config = ConfigAssets.Get<AreaCoverTypeGoalConfig>();
    private readonly GridBehaviour _gridBehaviour = Runtime.Current.World.Require<GridBehaviour>();
    private readonly AreaBordersDrawer _areaBordersDrawer = new();
    private readonly ReactiveValue<bool> _fieldIndicationActive = new();
    private GridAreaHighlight _gridAreaHighlight = null!;

    public AreaCoverTypeGoal() => GreatestAreaFinder = new GreatestAreaFinder(_gridBehaviour);

    public GreatestAreaFinder GreatestAreaFinder { get; }

    /// <summary>True while the largest open area is lit.</summary>
    public ReadOnlyReactiveValue<bool> FieldIndicationActive => _fieldIndicationActive;

    /// <summary>The tiles of the area that was lit last.</summary>
    public HashSet<HexCoord> GetBiggestArea() => GreatestAreaFinder.Result;

    public override void Activate(Session session)
    {
        World world = Runtime.Current.World;
        var hand = world.Require<TilesHand>();

        // Each goal has its own, so that two area goals don't switch each other's off.
        _gridAreaHighlight = AreaHighlightLooks.Fill.Create(_gridBehaviour.Object);
        _gridBehaviour.OnLandChanged
            .Subscribe(hex => SetProgress(Math.Max(CurrentProgress.Value, GetTargetAreaSize(hex))))
            .AddTo(_compositeDisposable);
        hand.CurrentTile.Subscribe(UpdateBorder).AddTo(_compositeDisposable);

        // Taking a pending tile back restores the board for which the area was found, so only erasing needs a new search.
        _gridBehaviour.OnGameHexRemovedAsObservable()
            .Where(removed => removed.IsErased && removed.CoverTypes.Contains(CoverType))
            .Subscribe(_ => ShowGreatestArea())
            .AddTo(_compositeDisposable);
        world.Require<GameManager>().GameState
            .Subscribe(state => UpdateBorder(state == GameStates.Game ? hand.CurrentTile.Value : null))
            .AddTo(_compositeDisposable);
        UpdateCompletion();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        if (!_gridAreaHighlight.Alive())
            return;

        HideArea();
        _gridAreaHighlight.Object.Destroy();
    }

    public override bool CanContributeIn(CoverTypes coverType, HexCoord gridPos, GameHex neighborHex, bool matched) =>
        matched && GetTargetAreaSize(neighborHex) + 1 > CurrentProgress.Value;

    public override string[] GetTooltipArguments(string coverSprite, string coverName) => [$"{TargetProgress}", coverName];

    /// <summary>The tiles of the largest area of the goal's cover that a tile is part of.</summary>
    public int GetTargetAreaSize(GameHex gameHex)
    {
        int size = 0;
        foreach (TriTile own in gameHex.GridPos.GetTriangles())
        {
            if (_gridBehaviour.TryGetTriCell(own, out TriCell cell) && cell.CoverType == CoverType && cell.Area is { } area)
                size = Math.Max(size, area.HexCount);
        }

        return size;
    }

    /// <summary>Lights the largest open area, whatever tile is in the hand, until the next tile comes.</summary>
    public void ShowGreatestArea()
    {
        HideArea();
        if (IsComplete.Value)
            return;

        GreatestAreaFinder.FindGreatestOpenAreaOfType(CoverType);
        if (_config.FillHighlightedArea)
            _gridAreaHighlight.Highlight(GreatestAreaFinder.ResultTris);
        if (_config is { OutlineHighlightedArea: true, UseTriangleAreaHighlight: true })
            _areaBordersDrawer.CreateBorders(GreatestAreaFinder.ResultTris, _gridAreaHighlight.Object, _config.EdgePrefab, _config.EdgeHeight);
        else if (_config.OutlineHighlightedArea)
            _areaBordersDrawer.CreateBorders(GreatestAreaFinder.Result, _gridAreaHighlight.Object, _config.EdgePrefab, _config.EdgeHeight);
        _fieldIndicationActive.Value = true;
    }

    private void UpdateBorder(HexCoverData? tile)
    {
        if (tile?.GetCoverTypes().Contains(CoverType) == true)
            ShowGreatestArea();
        else
            HideArea();
    }

    private void HideArea()
    {
        _areaBordersDrawer.ClearBorders();
        _gridAreaHighlight.DisableHighlight();
        _fieldIndicationActive.Value = false;
    }
}
