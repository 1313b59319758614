using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using R3;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>
/// One blueprint on the board, being positioned or placed. It keeps its model in step with the board. Its object stands, unturned,
/// on the blueprint's (0, 0); views are added as its children.
/// </summary>
public sealed class SuperTile(SuperTilesManager manager, GridBehaviour board, SuperTileModel model, SuperTileConfig config, BiomeTypes biome)
    : Component, IGridUser
{
    private readonly EventStream<SuperTileModel> _onModelUpdated = new();

    public SuperTileModel Model => model;
    public SuperTileConfig Config => config;
    public BiomeTypes BiomeType => biome;

    /// <summary>It may be laid under clouds and locks, because it has no room elsewhere.</summary>
    public bool MayReachLockedGround { get; private set; }

    /// <summary>Stored with the player's values, so that finishing it again pays nothing.</summary>
    public bool IsRewardReceived
    {
        get => Runtime.Current.Preferences.GetInt(RewardKey) > 0;
        set => Runtime.Current.Preferences.SetInt(RewardKey, value ? 1 : 0);
    }

    private string RewardKey => $"SuperTile_Reward_Received_{model.ID}";

    /// <summary>Raised after its rotation, hex states, placement or completion were updated.</summary>
    public Observable<SuperTileModel> OnModelUpdatedAsObservable() => _onModelUpdated;

    public IEnumerable<HexCoord> GetAllUserHexes() => model.WorldArea;

    public CoverTypes GetCoverTypeInWorldPos(HexCoord worldHexCoord) => model.GetWorldHexCoverType(worldHexCoord);

    /// <summary>Of a tile's covers, the one that the most empty and reachable hexes require. A chameleon stands for every cover.</summary>
    public bool TryGetBestFittingCoverType(IReadOnlyCollection<CoverTypes> coverTypes, out CoverTypes best)
    {
        best = model.HexStates
            .Where(hex => hex.Value == SuperTileHexStates.Empty && board.IsGridPosUnlocked(model.HexWorldCoords[hex.Key]))
            .Select(hex => model.HexCoverTypes[hex.Key])
            .Where(cover => coverTypes.Contains(cover) || coverTypes.Contains(CoverTypes.Chameleon))
            .CountBy(cover => cover)
            .DefaultIfEmpty()
            .MaxBy(count => count.Value).Key;
        return best != CoverTypes.None;
    }

    internal void UpdateModel()
    {
        foreach ((HexCoord local, HexCoord world) in model.HexWorldCoords)
            model.SetHexState(local, StateOf(world, model.HexCoverTypes[local]));
        _onModelUpdated.Raise(model);
    }

    internal void UpdateSextantRotation(int rotation)
    {
        model.SetSextantRotation(rotation);
        Object.Position = model.GetOriginWorldPosition();
        UpdateModel();
    }

    /// <summary>Finds out whether it has room on open ground, around any slot and in any rotation.</summary>
    internal void LookForOpenGround()
    {
        IEnumerable<HexCoord> origins = board.BoundHexes.Keys.Append(model.Origin);
        MayReachLockedGround = !origins.Any(origin => Enumerable.Range(0, 6).Any(rotation => model.HexCoverTypes.All(hex =>
            StateOf(GridExt.LocalToWorld(hex.Key, origin, rotation), hex.Value) is SuperTileHexStates.Empty or SuperTileHexStates.Success)));
    }

    internal void UpdateCompletionState()
    {
        model.SetCompleted(model.IsPlaced && model.GetMainHexState() == SuperTileHexStates.Success);
        _onModelUpdated.Raise(model);
    }

    internal void PlaceOnField()
    {
        if (model.IsPlaced)
            return;

        model.PlaceOnField();
        _onModelUpdated.Raise(model);
        foreach (HexCoord hex in model.WorldReservedArea)
            board.AddReservedHexCoord(hex);
    }

    /// <summary>Releases its reserved hexes now: the destroy hook would run after the next board may have reserved them.</summary>
    internal void Remove()
    {
        foreach (HexCoord hex in model.IsPlaced ? model.WorldReservedArea : [])
            board.RemoveReservedHexCoord(hex);
        Object.Destroy();
    }

    protected override void OnWake() => Object.Position = model.GetOriginWorldPosition();

    protected override void OnDestroy() => _onModelUpdated.Dispose();

    private SuperTileHexStates StateOf(HexCoord world, CoverTypes required)
    {
        if (manager.GetSuperTileInWorldCoord(world) is { } owner && owner != this)
            return SuperTileHexStates.Forbidden;
        if (!model.IsPlaced && !MayReachLockedGround && !board.IsGridPosUnlocked(world))
            return SuperTileHexStates.Busy;
        if (board.GetGameHex(world) is not { OriginalHexCoverData: { } tile } hex)
            return SuperTileHexStates.Empty;
        if (hex == board.CurrentGameHex.Value)
            return SuperTileHexStates.Success;

        bool serves = (model.IsPlaced || manager.Config.EnablePlacingOnExisting)
            && (!tile.IsSpecial || tile.TileType == CoverRarityTypes.MatchingReward)
            && tile.HasCompatibleCoverType(required);
        return serves ? SuperTileHexStates.Success : SuperTileHexStates.Forbidden;
    }
}
