using System.Diagnostics.CodeAnalysis;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>The stars that placed unique tiles pay for the tiles within their radius, and their preview.</summary>
public sealed partial class UniqueTilesManager : ISessionAdditionalScoreProvider
{
    private readonly ReactiveList<UniqueEffect> _uniqueEffects = new();
    private readonly Dictionary<HexCoord, UniqueTile> _placedUniqueTilesDict = [];

    /// <summary>What confirming the pending tile would pay.</summary>
    public IReadOnlyReactiveList<UniqueEffect> UniqueEffects => _uniqueEffects;

    /// <summary>Tiles that the content no longer has are left out.</summary>
    public IReadOnlyDictionary<HexCoord, UniqueTile> PlacedUniqueTilesDict => _placedUniqueTilesDict;

    public int GetAdditionalScore(GameHex tile) => _uniqueEffects.Sum(static effect => effect.EffectAmount);

    /// <summary>Whether the board's current tile gets a preview. A tile that is picked for erasing gets none.</summary>
    public bool HasPreview([NotNullWhen(true)] GameHex? current) =>
        _mode.Value == Modes.Radius && current.Alive() && _gridBehaviour.Mode.Value != GridModes.Removing;

    /// <summary>Null for an ordinary tile, and for a unique one that the level's biome does not have.</summary>
    public UniqueTile? GetUniqueTile(GameHex hex) => IsUnique(hex) ? GetUniqueTile(hex.HexCoverData!.GetCoverUnlockKey()) : null;

    /// <summary>The places of the other placed unique tiles whose radius reaches a place.</summary>
    public IEnumerable<HexCoord> GetUniqueTilesReaching(HexCoord gridPos) => _placedUniqueTilesDict
        .Where(placed => placed.Key != gridPos && HexCoord.Distance(placed.Key, gridPos) <= placed.Value.EffectRadius)
        .Select(static placed => placed.Key);

    /// <summary>The places of the tiles within the radius of a unique tile, without its own.</summary>
    public IEnumerable<HexCoord> GetTilesInRadius(HexCoord gridPos, UniqueTile tile) =>
        HexCoord.AreaRing(gridPos, tile.EffectRadius).Where(_gridBehaviour.IsGameHexExists);

    private static bool IsUnique(GameHex hex) => hex.HexCoverData?.TileType == CoverRarityTypes.Unique;

    private void FollowBoard()
    {
        FindPlacedTiles();
        _gridBehaviour.CurrentGameHex.Subscribe(Preview).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(PayForPlacement).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnAfterGridCreatedAsObservable().Subscribe(_ => FindPlacedTiles()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnBeforeGridClearingAsObservable().Subscribe(_ => _placedUniqueTilesDict.Clear()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable()
            .Subscribe(erased => _placedUniqueTilesDict.Remove(erased.HexCoord))
            .AddTo(_toggleCompositeDisposable);
    }

    private void FindPlacedTiles()
    {
        if (_mode.Value != Modes.Radius)
            return;

        GameHex? pending = _gameManager.CreateMode.Value == CreateModes.Creating ? _gridBehaviour.CurrentGameHex.Value : null;
        foreach ((HexCoord gridPos, GameHex hex) in _gridBehaviour.GameHexes)
        {
            if (hex != pending && GetUniqueTile(hex) is { } tile)
                _placedUniqueTilesDict.TryAdd(gridPos, tile);
        }
    }

    private void PayForPlacement(GameHex hex)
    {
        if (GetUniqueTile(hex) is { } tile)
            _placedUniqueTilesDict[hex.GridPos] = tile;
        else if (IsUnique(hex))
            Log.Error($"UniqueTilesManager GetUniqueTile Error. unlockKey: {hex.HexCoverData!.GetCoverUnlockKey()}");

        if (_mode.Value != Modes.Radius)
            return;

        foreach (UniqueEffect effect in GetEffects(hex))
            _gameManager.AddScoreInWorldPos(effect.GridPos.WorldPosition(), effect.EffectAmount);
    }

    private void Preview(GameHex? current)
    {
        _uniqueEffects.Clear();
        if (!HasPreview(current))
            return;

        foreach (UniqueEffect effect in GetEffects(current))
            _uniqueEffects.Add(effect);
    }

    private List<UniqueEffect> GetEffects(GameHex hex)
    {
        List<UniqueEffect> effects = [];
        if (GetUniqueTile(hex) is { } tile && GetTilesInRadius(hex.GridPos, tile).Count() is > 0 and var count)
            effects.Add(new UniqueEffect(hex.GridPos, count));
        effects.AddRange(GetUniqueTilesReaching(hex.GridPos).Select(static gridPos => new UniqueEffect(gridPos, 1)));
        return effects;
    }
}
