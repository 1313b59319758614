using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Board.Grid;

/// <summary>What features lay over the board, and the places that they claim or hide.</summary>
public sealed partial class GridBehaviour
{
    private readonly List<IGridLayer> _gridLayers = [];
    private readonly OrderedMap<HexCoord, IGridUser> _gridUsers = new();
    private readonly Dictionary<HexCoord, ReactiveValue<bool>> _gameHexesHideStates = [];

    public IReadOnlyList<IGridLayer> GridLayers => _gridLayers;

    public void AddGridLayer(IGridLayer gridLayer)
    {
        if (_gridLayers.Contains(gridLayer))
            GameDebug.LogWarning("Grid Layer allready added!");
        else
            _gridLayers.Add(gridLayer);
    }

    public void RemoveGridLayer(IGridLayer gridLayer)
    {
        if (!_gridLayers.Remove(gridLayer))
            GameDebug.LogWarning("Grid Layer removing error!");
    }

    /// <summary>Offers a tap to the layers; the first that uses it keeps it.</summary>
    public bool TryToInteractGridLayers(HexCoord gridPos) => _gridLayers.Exists(layer => layer.TryToInteractGridLayers(gridPos));

    /// <summary>Whether a tile or something of a layer stands there.</summary>
    public bool IsAnyHexExists(HexCoord gridPos) =>
        IsGameHexExists(gridPos) || _gridLayers.Exists(layer => layer.IsHexPlaced(gridPos));

    public bool IsGridPosUnlocked(HexCoord gridPos) => _gridLayers.TrueForAll(layer => layer.IsGridPosUnlocked(gridPos));

    public bool CanSpawnBoundAtPoint(HexCoord gridPos) => _gridLayers.TrueForAll(layer => layer.ShouldSpawnBoundAtPoint(gridPos));

    /// <summary>The weight of a place for an effect: that of the last layer that supplies one, else 1.</summary>
    public float GetHexWeightForEffect(HexCoord hex, EffectWithGridWeightType effectType)
    {
        float weight = 1;
        foreach (IGridLayer layer in _gridLayers)
        {
            if (layer.GetHexWeightForEffect(hex, effectType, out float layerWeight))
                weight = layerWeight;
        }

        return weight;
    }

    /// <summary>Lets a grid user claim a place, replacing any earlier claim.</summary>
    public void RegisterGridUser(HexCoord hexCoord, IGridUser gridUser)
    {
        _gridUsers[hexCoord] = gridUser;
        UpdateBound(hexCoord);
        GetBoundHex(hexCoord)?.HandleState();
    }

    public void RemoveGridUser(HexCoord hexCoord)
    {
        _gridUsers.Remove(hexCoord);
        UpdateBound(hexCoord);
        GetBoundHex(hexCoord)?.HandleState();
    }

    public IGridUser? GetGridUser(HexCoord hexCoord) => _gridUsers.TryGetValue(hexCoord, out IGridUser? user) ? user : null;

    /// <summary>The slots that a grid user has claimed. They don't take every tile.</summary>
    public List<HexCoord> GetClaimedSlots() => [.. _gridUsers.Keys.Where(CheckBound)];

    /// <summary>Makes every free slot recompute its state.</summary>
    public void CallGridUsersUpdate() => _onGridUsersUpdated.Raise(Unit.Default);

    /// <summary>
    /// True while something else is shown instead of the tile there. It completes with the level, with the value true.
    /// </summary>
    public ReadOnlyReactiveValue<bool> GetGameHexHideProperty(HexCoord hexCoord) => GetHideState(hexCoord);

    public void SetGameHexHide(HexCoord hexCoord, bool isHide) => GetHideState(hexCoord).Value = isHide;

    private ReactiveValue<bool> GetHideState(HexCoord hexCoord)
    {
        if (!_gameHexesHideStates.TryGetValue(hexCoord, out ReactiveValue<bool>? isHidden))
            _gameHexesHideStates[hexCoord] = isHidden = new ReactiveValue<bool>();
        return isHidden;
    }

    private void ClearGameHexesHideState()
    {
        foreach (ReactiveValue<bool> isHidden in _gameHexesHideStates.Values)
        {
            isHidden.Value = true;
            isHidden.Dispose();
        }

        _gameHexesHideStates.Clear();
    }

    /// <summary>The board flies apart. What is left is cleared before the next level.</summary>
    private void Deconstruction()
    {
        CleanPoi();
        foreach ((_, GameHex hex) in _gameHexes)
            hex.FinalHexDestruction(Config.DeconstrOffset, Config.TweenDeconstrDelay, Config.DeconstructionDuration);
    }
}
