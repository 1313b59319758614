using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Drops a level's decoration onto the empty board while the camera shows all of it.</summary>
public sealed class LevelDecorationManager : ToggleManagerBase<LevelDecorationManagerConfig>, IPredefineProcessor
{
    private readonly EventStream<IReadOnlyCollection<HexCoord>> _onHexesAdded = new();
    private readonly EventStream<Unit> _onZoomBackIn = new();
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private CameraController _cameraController = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    private DecorationData? _decorationData;

    /// <summary>The places of a decoration's tiles, once all have landed.</summary>
    public Observable<IReadOnlyCollection<HexCoord>> OnHexesAddedAsObservable() => _onHexesAdded;

    /// <summary>Raised when the camera is back after a decoration has fallen. It comes back as soon as the level begins.</summary>
    public Observable<Unit> OnZoomBackIn() => _onZoomBackIn;

    /// <summary>Sets the decoration of the next level whose layout has no decoration of its own.</summary>
    public void SetDecorationData(DecorationData? decoration) => _decorationData = decoration;

    public async Task StartProcess(LevelPredefineData? data)
    {
        if ((data == null && _decorationData == null) || _gameManager.Session.Value is not { } session || !IsEnabled())
            return;

        // Remote and listed decorations are cached, and fitting one to this level changes it.
        DecorationData? decoration = (data?.DecorationData ?? _decorationData)?.Copy();
        _decorationData = null;
        if (decoration == null)
        {
            await Wait.Seconds(Config.AfterPhaseDelay);
            return;
        }

        LevelDecorationManagerConfig.TryCorrectCoversOnDecorData(decoration, session.GenerationRule.GetCoversList());
        TryToCorrectNamesAndRotationInHexes(decoration, session.Biome.Value);
        session.SetCustomData(GameKeys.LevelDecorKey, decoration.Name);
        Drop(decoration);
        SetZoomSize(decoration); // After the drop: a larger board changes what a zoom means.
        TaskUtils.AvoidUnobserved(TellZoomBackIn(session));

        await Wait.Seconds(Config.FallPhaseTotaleDuration + Config.AfterPhaseDelay);
        if (IsRunning(session) && decoration.Hexes.Count > 0)
            _onHexesAdded.Raise(decoration.Hexes.ConvertAll(cell => cell.GridPos));
    }

    /// <summary>Moves the tiles to a biome, and gives each piece that names no template one of that biome.</summary>
    public void TryToCorrectNamesAndRotationInHexes(DecorationData decoration, BiomeTypes biome)
    {
        foreach (CoverData tile in decoration.Tiles)
        {
            tile.SetBiome(biome);
            tile.ChangeCoverTypes(CoverTypes.None, CoverTypes.Plain);
            foreach (CoverElement piece in tile.Covers?.OfType<CoverElement>().Where(piece => string.IsNullOrWhiteSpace(piece.CoverName)) ?? [])
            {
                ITemplate<Cover>? template = _coversManager.GetCoverByPattern(
                    biome, piece.CoverType, tile.Rarity, piece.Pattern, piece.Level, piece.Level, piece.ShapeType, isBaseShape: true);
                if (template?.Prototype is not { } cover)
                    continue;

                HexExt.IsPatternsMatch(piece.Pattern, cover.GetPattern(), out int rotation);
                (piece.CoverName, piece.Rotation) = (cover.GroupName, rotation);
            }
        }
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_predefine_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gameManager.AddPredefineProcessor(this);
        _toggleCompositeDisposable.Add(_tutorialController.AddSteps(StepTemplate.Of<PredefineTilesTutorialStep>()));
    }

    protected override void OnManagerDisabled()
    {
        _gameManager.RemovePredefineProcessor(this);
        base.OnManagerDisabled();
    }

    private void Drop(DecorationData decoration)
    {
        float duration = Config.PredefineTileFallDuration;
        int falling = decoration.Hexes.Count(Falls);
        float step = Math.Clamp((Config.FallPhaseTotaleDuration - duration) / Math.Max(1, falling), 0, duration);
        float delay = 0;
        foreach (GameHexData cell in decoration.Hexes)
        {
            if (Falls(cell))
                _gridBehaviour.SetTile(cell, delay += step, duration, silent: false);
            else
                _gridBehaviour.SetTile(cell, 0, 0, silent: true);
        }

        // Only now does each tile have all its neighbours.
        foreach (GameHexData cell in decoration.Hexes)
            _gridBehaviour.UpgradeTiles(cell.GridPos);

        static bool Falls(GameHexData cell) => cell.VisibilityDistance < 1;
    }

    /// <summary>Zooms out far enough to show the decoration, and never in.</summary>
    private void SetZoomSize(DecorationData decoration)
    {
        Bounds bounds = decoration.Hexes.Aggregate(new Bounds(Vector3.Zero, Vector3.Zero), (all, cell) => all.Include(cell.GridPos.WorldPosition()));
        float zoom = Config.GetZoomBySize(bounds.Size.Length() / 2 + 0.5f);
        if (zoom > _cameraController.Zoom.Value)
            _cameraController.SetZoomSmooth(zoom, Config.ZoomDuration);
    }

    private async Task TellZoomBackIn(Session session)
    {
        await Wait.Seconds(Config.FallPhaseTotaleDuration + Config.ZoomAfterPhaseDelay + Config.ZoomDuration);
        if (IsRunning(session))
            _onZoomBackIn.Raise(Unit.Default);
    }

    /// <summary>False when the player has left the level, or begun another one, during a wait.</summary>
    private bool IsRunning(Session session) =>
        !IsDestroyed && _gameManager.Session.Value == session && _gameManager.GameState.Value is GameStates.LevelStart or GameStates.Game;
}
