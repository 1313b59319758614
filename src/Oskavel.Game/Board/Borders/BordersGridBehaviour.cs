/*
 * Redraws the pieces on edges and vertexes from the board's cells when the board reports a change.
 * Enabling the manager subscribes to the grid, the level decorations, the super tiles and the
 * session. A new grid or biome leads to UpdateAll, a change of single tiles to UpdateHex, and a
 * change of a tile's state only to FollowSleep, which recolours. The two dictionaries of pieces
 * and the current biome are the state that all these paths share. OnWake has to make the two root
 * objects before any piece can be created under them.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Layouts;
using R3;

namespace Oskavel.Game.Board.Borders;

/// <summary>
/// Lets small scenery grow where covers meet: fences, hedges and shores on their edges, and now and then something on the
/// point between them. It follows the board and changes nothing on it. A tile that is still being placed counts as not there.
/// </summary>
public sealed partial class BordersGridBehaviour : ToggleManagerBase<BordersGridBehaviourConfig>
{
    /// <summary>
    /// Holds only the subscription to the current session's biome, so that it can be dropped by
    /// itself when the session changes.
    /// </summary>
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private SuperTilesManager _superTilesManager = null!;
    [Peer] private LevelDecorationManager _levelDecorationManager = null!;
    private SceneObject _bordersRoot = null!;
    private SceneObject _intersectionsRoot = null!;
    private BiomeTypes _biome;

    public void UpdateAll()
    {
        RemoveAll();
        foreach (TriTile triangle in _gridBehaviour.TriCells.Keys)
            CreateBorders(triangle, withTween: false);
        foreach (TriVertex vertex in VertexesOf(_gridBehaviour.TriCells.Keys))
        {
            // The vertex's own position tells which hex to test it against. A centre lies inside
            // that hex; a corner lies on the rim of whichever hex is found, and so counts as
            // external.
            HexCoord hex = HexCoord.AtPosition(TriGridLayout.One.GetVertexPosition(vertex));
            CreateIntersection(vertex, GridExt.IsTriVertexInsideHex(vertex, hex), withTween: false);
        }
    }

    public void RemoveAll()
    {
        // Both loops walk a copy of the keys, since each removal changes the dictionary.
        foreach ((TriTile, TriTile) edge in _borders.Keys.ToArray())
            RemoveBorder(edge);
        foreach (TriVertex vertex in _intersections.Keys.ToArray())
            RemoveIntersection(vertex);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _bordersRoot = Object.AddChild("Borders");
        _intersectionsRoot = Object.AddChild("Intersections");
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_borders_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gridBehaviour.OnBeforeGridClearingAsObservable().Subscribe(_ => RemoveAll()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnAfterGridCreatedAsObservable().Subscribe(_ => UpdateAll()).AddTo(_toggleCompositeDisposable);
        _levelDecorationManager.OnHexesAddedAsObservable().Subscribe(UpdateHexes).AddTo(_toggleCompositeDisposable);
        // Only the position passes through the delay, and the cells are read when it ends: with
        // the default of 1 second, a tile that is gone by then gets no scenery. The delay itself
        // is read once, on subscribing, but the tween flag for each tile.
        _gridBehaviour.OnGameHexPlacedAsObservable()
            .Select(hex => hex.GridPos)
            .Delay(TimeSpan.FromSeconds(Config.CreationDelay))
            .Subscribe(hex => UpdateHex(hex, Config.EnableBordersTween))
            .AddTo(_toggleCompositeDisposable);
        // Removals that are not erasures are ignored here. Where an erased tile yields no cell any
        // more, UpdateHex clears its edges and looks up its corners again from the tiles left
        // around.
        _gridBehaviour.OnGameHexRemovedAsObservable()
            .Where(removed => removed.IsErased)
            .Subscribe(removed => UpdateHex(removed.HexCoord, withTween: false))
            .AddTo(_toggleCompositeDisposable);
        _superTilesManager.OnHexCoverDataOverride().Subscribe(hex => UpdateHex(hex, withTween: false)).AddTo(_toggleCompositeDisposable);
        _superTilesManager.OnSuperTileMovedBordersToUpdate().Subscribe(UpdateHexes).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnHexBecameVisible.Subscribe(hex => UpdateHex(hex.GridPos, withTween: false)).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnHexStateChanged.Subscribe(hex => FollowSleep(hex.GridPos)).AddTo(_toggleCompositeDisposable);
        _gameManager.Session.Subscribe(FollowSession).AddTo(_toggleCompositeDisposable);
    }

    /// <summary>What stands already stays.</summary>
    protected override void OnManagerDisabled()
    {
        // This subscription is not among those of the toggle, so it has to be cleared here, or a
        // change of biome would still redraw the board while the manager is off.
        _sessionCompositeDisposable.Clear();
        base.OnManagerDisabled();
    }

    /// <summary>
    /// The old subscription goes first, so that a former session cannot redraw the board. Without a
    /// session the last biome and the pieces stay.
    /// </summary>
    private void FollowSession(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        session?.Biome.Subscribe(biome =>
        {
            // The biome has to be stored before UpdateAll, which reads it in every template
            // lookup.
            _biome = biome;
            UpdateAll();
        }).AddTo(_sessionCompositeDisposable);
    }

    private void UpdateHexes(IReadOnlyCollection<HexCoord> hexes)
    {
        foreach (HexCoord hex in hexes)
            UpdateHex(hex, withTween: false);
    }

    private void UpdateHex(HexCoord hexCoord, bool withTween)
    {
        UpdateHexBorders(hexCoord, withTween);
        UpdateHexIntersections(hexCoord, withTween);
    }

    /// <summary>The pieces on a tile stay the same when it wakes, and only get their colours.</summary>
    private void FollowSleep(HexCoord hexCoord)
    {
        foreach (TriTile triangle in hexCoord.GetTriangles())
        {
            foreach (TriTile neighbour in triangle.GetNeighbours())
            {
                // Only pieces that stand on this tile are looked up. The one across the edge,
                // under the reversed pair, follows the state of its own tile.
                if (_borders.TryGetValue((triangle, neighbour), out Border? border))
                    ShowSleep(border.Object, IsAsleep(triangle));
            }
        }

        foreach (TriVertex vertex in VertexesOf([.. hexCoord.GetTriangles()]))
        {
            if (_intersections.TryGetValue(vertex, out Intersection? intersection))
                ShowSleep(intersection.Object, IsAsleep(vertex));
        }
    }

    /// <summary>
    /// Where there is no tile the comparison with null gives false, so a piece on an empty spot
    /// counts as awake.
    /// </summary>
    private bool IsAsleep(TriTile triangle) => _gridBehaviour.GetGameHex(triangle.GetHexCoord())?.HexState.Value == HexStates.Disable;

    private static void ShowSleep(SceneObject piece, bool isAsleep)
    {
        foreach (CoverMaterialSwitcher part in piece.GetAllInChildren<CoverMaterialSwitcher>())
            part.SwitchCoverState(isAsleep ? CoverStates.Disabled : CoverStates.Default);
    }

    /// <summary>A cell of a tile that is placed and to be seen.</summary>
    private bool TryGetCell(TriTile triangle, out TriCell cell) =>
        _gridBehaviour.TryGetTriCell(triangle, out cell)
        && _gridBehaviour.GetGameHex(cell.HexGridPos) is { IsVisible.Value: true, MovingState.Value: HexCellMovingStates.Placed };

    /// <summary>
    /// Moves the piece from where its creator put it to height 0. By default an edge piece climbs
    /// from -0.1 in 0.5 seconds, and with grows it also scales from 0 to 1 in that time.
    /// </summary>
    private void Rise(SceneObject piece, bool grows)
    {
        if (grows)
        {
            piece.LocalScale = Vector3.Zero;
            piece.ScaleTo(1, Config.ScaleUpDuration);
        }

        piece.MoveHeightTo(0, Config.ScaleUpDuration);
    }
}
