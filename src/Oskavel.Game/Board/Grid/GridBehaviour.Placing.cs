using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// How a tile gets onto the board: a tap puts it down, where it can be turned and moved; a confirmation places it. Every step
/// is published in this order.
/// </summary>
public sealed partial class GridBehaviour
{
    private readonly List<HexCoverDataProcessing> _hexCoverDataPreProcessors = [];

    /// <summary>Whether a tap is within <see cref="GridBehaviourConfig.BuildClickRadius"/> of the centre of the hex under it.</summary>
    public bool HexCreationClick(Vector3 worldPos, out HexCoord resultHexCoord)
    {
        var point = new Vector2(worldPos.X, worldPos.Z);
        HexCoord hexCoord = HexCoord.AtPosition(point);
        bool isMeant = Vector2.Distance(point, hexCoord.Position()) < Config.BuildClickRadius;
        resultHexCoord = isMeant ? hexCoord : HexCoord.Zero;
        return isMeant;
    }

    /// <summary>Puts a tile on the free slot that a tap is meant for.</summary>
    public bool TryToCreateCell(Vector3 worldPos, HexCoverData? coverData, int sextantRotation) =>
        HexCreationClick(worldPos, out HexCoord hexCoord)
        && TryToCreateCell(hexCoord, PreprocessHexCoverData(hexCoord, coverData), sextantRotation);

    /// <summary>Puts a tile on a free slot. It becomes the current one, which is not registered with the board yet.</summary>
    public bool TryToCreateCell(HexCoord hexCoord, HexCoverData? hexData, int sextantRotations)
    {
        if (hexData == null || IsGameHexExists(hexCoord) || GetBoundHex(hexCoord) is not { State: not BoundHex.States.Disabled })
            return false;

        Current = CreateGameHex(hexCoord, hexData, sextantRotations, hexData.HexState, 0);
        return true;
    }

    /// <summary>The tile after all features have processed it.</summary>
    public HexCoverData? PreprocessHexCoverData(HexCoord hexCoord, HexCoverData? hexCoverData)
    {
        foreach (HexCoverDataProcessing process in _hexCoverDataPreProcessors)
        {
            if (hexCoverData == null)
                break;
            hexCoverData = process(hexCoord, hexCoverData);
        }

        return hexCoverData;
    }

    public void AddHexCoverDataPreprocessor(HexCoverDataProcessing processor) => _hexCoverDataPreProcessors.Add(processor);

    public void RemoveHexCoverDataPreprocessor(HexCoverDataProcessing processor) => _hexCoverDataPreProcessors.Remove(processor);

    /// <summary>Makes a hex that is not registered with the board yet.</summary>
    public GameHex CreateGameHex(
        HexCoord hexCoord, HexCoverData hexCoverData, int sextantRotations, HexStates hexState, int visibilityDistance)
    {
        ITemplate<GameHex> template = _uiManager.Config.GetUISetType() switch
        {
            UISetTypes.Classic => Config.PrefabClassic,
            UISetTypes.Contemporary => Config.PrefabContemporary,
            var unknown => throw new ArgumentOutOfRangeException(nameof(hexCoord), unknown, "There is no tile for this skin."),
        };
        GameHex hex = template.Create(setUp: hex => Place(hex.Object, hexCoord, sextantRotations));
        hex.Init(hexCoord, this, hexState, visibilityDistance);
        hex.SetCoverData(hexCoverData);
        hex.SetSextantRotation(sextantRotations, withNotify: false);
        return hex;
    }

    /// <summary>Registers the current tile, with all that it would join.</summary>
    /// <param name="isMoving">The player has moved it there from another slot.</param>
    public void RegisterCurrentGameHex(bool isMoving)
    {
        if (Current is not { IsRegistered: false } current)
            return;

        RegisterHexCell(current, isMoving, notify: true);
        HighlightHex(current);
        ShowConnectionReward();
        SoundManager.Instance.PlaySound(Config.PreSetTileSoundPlacement);
    }

    public void RegisterHexCell(GameHex gameHex, bool isMoving, bool notify)
    {
        HexCoord gridPos = gameHex.GridPos;
        if (GetGameHex(gridPos) is { } replaced && replaced != gameHex)
            TakeOffBoard(replaced);

        AgeSlotsAround(gridPos);
        _gameHexes[gridPos] = gameHex;
        for (int side = 0; side < 6; side++)
        {
            if (GetGameHex(gridPos.Neighbor(side)) is not { } neighbour)
                continue;
            gameHex.AddNeighbor(side, neighbour);
            neighbour.AddNeighbor(HexCoord.OppositeNeighborIndex(side), gameHex);
        }

        HexCoverData tile = gameHex.HexCoverData!;
        gameHex.IsRegistered = true;
        gameHex.UpdateCellRotation(HexExt.SextantRotationToEuler(tile.SextantRotation), withNotify: false);
        UpdateTriGrid(gridPos, tile);
        if (!notify)
            return;

        _gameManager.SetCurrentTileSextantRotation(tile.SextantRotation);
        _onGameHexRegistered.Raise(new GameHexRegisterData(gridPos, isMoving, gameHex));
    }

    /// <summary>Confirms the current tile.</summary>
    public void PlaceCurrentGameHex()
    {
        if (Current is not { } hex)
            return;

        if (hex.HexState.Value == HexStates.RotationDisable)
            SoundManager.Instance.PlaySound(Config.RotationDisableTilePlaced);
        _onBeforeGameHexPlaced.Raise(hex);
        Current = null;
        PlaceCell(hex, updateBound: true);
        // The editor also places tiles that were never in the hand.
        int id = hex.HexCoverData!.UniqId;
        if (_mode.Value != GridModes.Editor || _tilesHand.Tiles.Any(tile => tile.UniqId == id))
            _tilesHand.RemoveCoverData(id);
        _onAfterGameHexPlaced.Raise(hex);
    }

    public void PlaceCell(GameHex cell, bool updateBound)
    {
        HexCoord gridPos = cell.GridPos;
        cell.Object.Rotation = RotationOf(cell.SextantRotation.Value);
        cell.Place(byUser: true);
        UpdateTriGrid(gridPos, cell.HexCoverData!);
        if (updateBound)
        {
            PostProcessConnections();
            UpdateBound(gridPos);
            ClearAllHighlight();
        }

        BoundsEncapsulate(gridPos.WorldPosition());
        CollectPlacedCellStats(cell);
        Placements++;
        _onGameHexPlaced.Raise(cell);
        ClearConnectionRewards();
        if (Config.GetUpgradeMode() == UpgradeModes.Placement)
            UpgradeTiles(gridPos);
        _onAfterCellPlaced.Raise(cell);
        NotifyLandChanged(cell);
    }

    /// <summary>Places a tile that a saved board or a feature has registered, without anything that a player's tile does.</summary>
    public void SavedPlace(GameHex cell)
    {
        cell.Object.Position = cell.WorldPos;
        cell.Place(byUser: false);
        BoundsEncapsulate(cell.WorldPos);
        UpdateTriGrid(cell.GridPos, cell.HexCoverData!);
        CollectPlacedCellStats(cell);
    }

    /// <summary>Makes a tile that is placed at once.</summary>
    public void PlaceHex(HexCoord hexCoord, HexCoverData hexCoverData, int sextantRotation, HexStates hexState)
    {
        GameHex hex = CreateGameHex(hexCoord, hexCoverData, sextantRotation, hexState, visibilityDistance: 0);
        RegisterHexCell(hex, isMoving: false, notify: true);
        SavedPlace(hex);
    }

    private static void Place(SceneObject hex, HexCoord hexCoord, int sextantRotations)
    {
        hex.Position = hexCoord.WorldPosition();
        hex.Rotation = RotationOf(sextantRotations);
    }
}
