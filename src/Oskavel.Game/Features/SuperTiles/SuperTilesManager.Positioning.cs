using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Numbers;
using R3;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>
/// The blueprint around a pending super-part tile. Tiles that it would take in show its covers meanwhile, as overrides; their own
/// covers stay stored and are what counts.
/// </summary>
public sealed partial class SuperTilesManager
{
    private readonly ReactiveValue<SuperTile?> _currentSuperTile = new();
    private readonly ReactiveValue<bool> _isSchemeChosen = new();
    private readonly ReactiveValue<bool> _isForbiddenHexes = new();
    private readonly ReactiveValue<bool> _isPlacingAllowed = new();
    private readonly EventStream<HexCoord> _onHexCoverDataOverride = new();
    private readonly EventStream<IReadOnlyCollection<HexCoord>> _onSuperTileMovedBordersToUpdate = new();

    /// <summary>The one that is being positioned, or null.</summary>
    public ReadOnlyReactiveValue<SuperTile?> CurrentSuperTile => _currentSuperTile;

    /// <summary>The chosen blueprint fits where it lies now.</summary>
    public ReadOnlyReactiveValue<bool> IsPlacingAllowed => _isPlacingAllowed;

    /// <summary>A place shows other covers than its tile has, or its own again.</summary>
    public Observable<HexCoord> OnHexCoverDataOverride() => _onHexCoverDataOverride;

    /// <summary>The places that a super tile has left or come to.</summary>
    public Observable<IReadOnlyCollection<HexCoord>> OnSuperTileMovedBordersToUpdate() => _onSuperTileMovedBordersToUpdate;

    public static bool IsPlacingForbidden(SuperTileModel? model) => model?.GetMainHexState() is SuperTileHexStates.Forbidden or SuperTileHexStates.Busy;

    /// <summary>Takes note of whether a blueprint is chosen for the tile. A tile that offers no blueprints counts as chosen.</summary>
    public void UpdateSchemeChosenState(HexCoverData? tile) => _isSchemeChosen.Value = tile?.SuperTileHexData?.IsChosen() != false;

    /// <summary>Lays the blueprint that the player has chosen around the tile that is being placed.</summary>
    public void CreateSuperTileSchemeOnCurrentGameHex()
    {
        if (!IsEnabled() || _gridBehaviour.CurrentGameHex.Value is not { HexCoverData.SuperTileHexData: { } offer } hex)
            return;

        ClearCurrent();
        SuperTileSelectionOption? option = offer.SelectedOption;
        if (FindBlueprint(option?.Name) is not { } config)
        {
            _isSchemeChosen.Value = false;
            return;
        }

        var model = new SuperTileModel(Guid.NewGuid().ToString(), config, hex.GridPos, hex.SextantRotation.Value, option!.RotationOrigin);
        if (Config.EnablePlacingAutoRotation && FindFreeRotation(model) is { } free)
        {
            model.SetSextantRotation(free);
            _gameManager.SetCurrentTileSextantRotation(free); // The blueprint follows the tile, so a drag has to begin where both are.
        }

        SuperTile superTile = CreateSuperTile(model, config);
        superTile.LookForOpenGround();
        _currentSuperTile.Value = superTile;
        Turn(superTile, model.SextantRotation);
        TellOverrides(model);
        _isSchemeChosen.Value = true;
    }

    /// <summary>Drops the blueprint that is being positioned.</summary>
    public void ClearCurrent()
    {
        if (_currentSuperTile.Value is not { } superTile)
            return;

        ClearOverrides(superTile.Model);
        TellOverrides(superTile.Model);
        _onSuperTileMovedBordersToUpdate.Raise([.. superTile.Model.WorldArea]);
        superTile.Remove();
        _isSchemeChosen.Value = false;
        _isForbiddenHexes.Value = false;
        _currentSuperTile.Value = null;
        _landInView.Show([]);
    }

    /// <summary>The first rotation, counted from the model's, in which the rest lies on free, open ground; null if there is no such rotation.</summary>
    private int? FindFreeRotation(SuperTileModel model)
    {
        for (int turns = 0; turns < 6; turns++)
        {
            int rotation = MathExt.NormalizeCycledIndex(model.SextantRotation + turns, 6);
            if (model.LocalArea.All(local => local == HexCoord.Zero || IsFree(GridExt.LocalToWorld(local, model.Origin, rotation))))
                return rotation;
        }

        return null;

        bool IsFree(HexCoord place) => !_gridBehaviour.IsGameHexExists(place) && _gridBehaviour.IsGridPosUnlocked(place);
    }

    private void OnTileTurned(GameHexRotateData turned)
    {
        if (_currentSuperTile.Value is { } superTile && superTile.Model.Origin == turned.HexCoord)
            Turn(superTile, turned.SextantRotation);
    }

    /// <summary>Clouds were cleared while a blueprint is being positioned.</summary>
    private void FollowGround()
    {
        if (_currentSuperTile.Value is { } superTile)
            Turn(superTile, superTile.Model.SextantRotation);
    }

    /// <summary>All overrides are made anew: a place that stays within the blueprint may now be required to have another cover.</summary>
    private void Turn(SuperTile superTile, int rotation)
    {
        SuperTileModel model = superTile.Model;
        HashSet<HexCoord> changed =
        [
            .. model.WorldArea.Select(_gridBehaviour.GetGameHex).OfType<GameHex>()
                .SelectMany(hex => HexCoord.SingleRing(hex.GridPos, 1).Where(_gridBehaviour.IsGameHexExists).Append(hex.GridPos)),
        ];
        ClearOverrides(model);
        superTile.UpdateSextantRotation(rotation);
        CreateOverrides(model);
        changed.UnionWith(model.WorldArea);
        _onSuperTileMovedBordersToUpdate.Raise(changed);
        _isForbiddenHexes.Value = IsPlacingForbidden(model);
        _landInView.Show([.. model.WorldArea]);
    }

    private void CreateOverrides(SuperTileModel model)
    {
        foreach ((HexCoord local, HexCoord place) in model.HexWorldCoords)
        {
            if (model.GetLocalHexState(local) != SuperTileHexStates.Success
                || _gridBehaviour.GetGameHex(place) is not { HexState.Value: HexStates.Active, OriginalHexCoverData: { } tile } hex
                || ConvertToSingleCoverType(tile, model.HexCoverTypes[local]) is not { } converted)
                continue;

            hex.SetCoverDataOverride(converted);
            _gridBehaviour.UpdateTriInGridPos(place);
        }
    }

    /// <summary>Leaves alone the overrides of other features, and those of placed super tiles that the blueprint overlaps.</summary>
    private void ClearOverrides(SuperTileModel model)
    {
        foreach (HexCoord place in model.WorldArea)
        {
            if (_gridBehaviour.GetGameHex(place) is not { HexCoverData.TileType: CoverRarityTypes.SuperPart } hex
                || hex.HexCoverData == hex.OriginalHexCoverData || GetSuperTileInWorldCoord(place) != null)
                continue;

            hex.ResetOverride();
            _gridBehaviour.UpdateTriInGridPos(place);
        }
    }

    private void TellOverrides(SuperTileModel model)
    {
        foreach (HexCoord place in model.WorldArea)
            _onHexCoverDataOverride.Raise(place);
    }
}
