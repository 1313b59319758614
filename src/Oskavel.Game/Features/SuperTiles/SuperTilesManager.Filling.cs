/*
 * Follows a super tile from the placing of its super-part tile until its last tile is gone. Commit
 * turns the pending blueprint into a placed super tile, ApplyHex recounts it after a tile has
 * landed and starts completion once it is full, and OnTileRemoved recounts it and drops it when
 * empty. The list of placed super tiles and the grid users registered on their hexes have to
 * change together.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Placed super tiles: a tile that is put on one of their hexes becomes all of the required cover, if it has some of it.</summary>
public sealed partial class SuperTilesManager
{
    private HexCoverData HexPlacementPreprocessor(HexCoord gridPos, HexCoverData tile) =>
        GetSuperTileInWorldCoord(gridPos) is { } superTile ? ConvertToSingleCoverType(tile, superTile.GetCoverTypeInWorldPos(gridPos)) ?? tile : tile;

    /// <summary>The same tile with one cover on all sides. Returns null for a special tile, and for one that lacks the cover.</summary>
    private HexCoverData? ConvertToSingleCoverType(HexCoverData tile, CoverTypes coverType)
    {
        // A converted tile has the super-part type itself, so it fails this test and is not
        // converted again.
        if (tile.TileType is not (CoverRarityTypes.Common or CoverRarityTypes.MatchingReward) || !tile.HasCompatibleCoverType(coverType))
            return null;

        Cover? template = _coversManager.GetCoverByPattern(
            tile.Biome, coverType, CoverRarityTypes.SuperPart, HexExt.FullPattern, minLevel: 0, maxLevel: 0, CoverShapeTypes.Solid, isBaseShape: true)?.Prototype;
        // Without a full base shape at level 0 for this cover there is nothing to build from, and
        // the preprocessor then keeps the tile as it was.
        if (template == null)
            return null;

        var piece = new CoverElement
        {
            BiomeType = tile.Biome,
            CoverType = coverType,
            CoverName = template.GroupName,
            Pattern = HexExt.FullPattern,
            Rotation = MathExt.NormalizeCycledIndex(tile.SextantRotation, 6),
            Level = template.Level,
        };
        // The supplies and the unique id are handed on, so the result still stands for the same
        // tile.
        var converted = new HexCoverData(tile.Biome, CoverRarityTypes.SuperPart, CoverShapeTypes.Solid, [piece], tile.HexSuppliesData, tile.UniqId)
        {
            Converted = true,
        };
        // The wave is not among the data handed on, so a tile that had one gets a new one.
        if (tile.CoverWaveData != null)
            converted.CreateCoverWave(0);
        return converted;
    }

    /// <summary>
    /// A tile that still carries blueprints does not update the super tile under it. The chosen
    /// state is refreshed either way.
    /// </summary>
    private void OnTileRegistered(GameHexRegisterData registered)
    {
        HexCoverData? tile = registered.GameHex.HexCoverData;
        if (tile?.SuperTileHexData == null)
            GetSuperTileInWorldCoord(registered.HexCoord)?.UpdateModel();
        UpdateSchemeChosenState(tile);
    }

    /// <summary>The blueprint that was being positioned stays, now that its super-part tile is placed.</summary>
    private void Commit(GameHex hex)
    {
        if (hex.HexCoverData is not { TileType: CoverRarityTypes.SuperPart } tile || _currentSuperTile.Value is not { } superTile)
            return;

        SuperTileModel model = superTile.Model;
        _usedKeys.Add(model.Name);
        foreach (SuperTileSelectionOption option in tile.SuperTileHexData?.SelectionOptions ?? [])
            GameModel.SetBoolParam(GameKeys.SuperTiles.OfferedKey(option.Name), true);
        // Has to come before ApplyHex, which looks the super tile up by its hex.
        Place(superTile);
        AnalyticsManager.Instance.TrackSuperTilePlaced(
            model.Name, _gameManager.GetSessionTurnCount(), model.LocalArea.Count, model.CountHexes(SuperTileHexStates.Success));
        tile.RemoveSuperTileData();
        // Set directly and not through ClearCurrent, which would remove the super tile that has
        // just been placed.
        _currentSuperTile.Value = null;
        _isForbiddenHexes.Value = false;
        ApplyHex(hex.GridPos);

        // Tiles that were asleep while it was positioned join it now.
        CreateOverrides(model);
        TellOverrides(model);
    }

    private void Place(SuperTile superTile)
    {
        _superTiles.Add(superTile);
        ClaimHexes(superTile);
        superTile.PlaceOnField();
    }

    /// <summary>
    /// Runs at placement and again for each applied tile, so the same super tile is registered on
    /// its hexes repeatedly.
    /// </summary>
    private void ClaimHexes(SuperTile superTile)
    {
        foreach (HexCoord place in superTile.Model.WorldArea)
            _gridBehaviour.RegisterGridUser(place, superTile);
        _gridBehaviour.CallGridUsersUpdate();
    }

    /// <summary>A tile was placed there.</summary>
    private void ApplyHex(HexCoord gridPos)
    {
        if (GetSuperTileInWorldCoord(gridPos) is not { } superTile)
            return;

        // Wakes the tiles in the area. CreateOverrides skips tiles that are not active, so Commit
        // relies on this having run first.
        foreach (HexCoord place in superTile.Model.WorldArea)
            _gridBehaviour.GetGameHex(place)?.SetHexState(HexStates.Active);
        UpdateFilling(superTile);
        ClaimHexes(superTile);
        if (superTile.Model.IsCompleted.Value)
            SuperTileCompletion(superTile, gridPos);
    }

    private void OnTileRemoved(HexCoord gridPos)
    {
        // The pending blueprint is dropped whichever tile was removed.
        ClearCurrent();
        if (GetSuperTileInWorldCoord(gridPos) is not { } superTile)
            return;

        // Recounts first, so that the test for emptiness sees the removal. While tiles are left,
        // the super tile stays.
        UpdateFilling(superTile);
        if (!superTile.Model.IsAllHexEmpty())
            return;

        foreach (HexCoord place in superTile.Model.WorldArea)
            _gridBehaviour.RemoveGridUser(place);
        _superTiles.Remove(superTile);
        superTile.Remove();
        _gridBehaviour.CallGridUsersUpdate();
    }

    /// <summary>A finished building is shown in place of its tiles.</summary>
    private void UpdateFilling(SuperTile superTile)
    {
        // The model is updated before the completion state, which then decides whether the loop
        // hides the tiles or shows them.
        superTile.UpdateModel();
        superTile.UpdateCompletionState();
        foreach (HexCoord place in superTile.Model.WorldArea)
            _gridBehaviour.SetGameHexHide(place, superTile.Model.IsCompleted.Value);
    }
}
