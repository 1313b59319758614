using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Boosters;
using R3;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// Common tiles: drawn until one goes with the hand or the board and is no repetition. A booster mixes in tiles that are as
/// awkward as can be.
/// </summary>
public sealed partial class TileGenerator
{
    private readonly Queue<TileCoverScheme> _uniqQueue = [];
    private readonly EventStream<HexCoverData> _onUselessTileGenerated = new();

    public Observable<HexCoverData> OnUselessTileGenerated => _onUselessTileGenerated;

    private float UselessTileChance =>
        _boosterManager.GetBonusHandler<UselessTileBoosterHandler>() == null ? 0 : _boosterManager.UselessTileBoost.Value;

    public HexCoverData? GenerateCommon()
    {
        for (int i = 0; i < Config.MaxRandTriesCount; i++)
        {
            HexCoverData? tile = GlobalRandom.Unit() <= UselessTileChance ? GenerateUselessTile() : null;
            if (tile == null)
            {
                tile = Generator.Generate();
                if (!CheckCompatibility(tile))
                    continue;
            }

            if (tile!.TileType == CoverRarityTypes.Unique)
                GameDebug.LogError("Decor!!!");
            if (!_uniqQueue.Contains(tile.ToCoverScheme()))
                return tile;
        }

        GameDebug.LogWarning("Common max tries limit.. generate fallback");
        return Generator.GenerateCommonFallback();
    }

    /// <summary>Whether a tile has something in common with the current one, or else with the board.</summary>
    public bool CheckCompatibility(HexCoverData? tile)
    {
        if (tile == null)
        {
            GameDebug.Log("CheckCompatibility: cover data is null!!!");
            return false;
        }

        return _tilesHand.GetCurrentTile() is not { } current || current.HasCommonCoverType(tile) || _gridBehaviour.CanMatch(tile);
    }

    private HexCoverData? GenerateUselessTile()
    {
        List<ByteRing> variants = GetBoundVariants();
        if (variants.Count == 0 || Generator.GenerateUselessTile(variants, _uniqQueue) is not { } tile)
            return null;

        _onUselessTileGenerated.Raise(tile);
        return tile;
    }

    /// <summary>What the free slots face, as far as they face three tiles or more; 0 for a side without a neighbour.</summary>
    private List<ByteRing> GetBoundVariants()
    {
        List<ByteRing> variants = [];
        foreach (BoundHex slot in _gridBehaviour.BoundHexes.Values)
        {
            var variant = new ByteRing();
            int known = 0;
            for (int side = 0; side < 6; side++)
            {
                if (!slot.GetCover(side, out CoverTypes cover))
                    continue;
                variant = variant.With(side, (byte)cover);
                known++;
            }

            if (known >= 3)
                variants.Add(variant);
        }

        return variants;
    }

    private void AddToUniqCheck(TileCoverScheme scheme)
    {
        _uniqQueue.Enqueue(scheme);
        while (_uniqQueue.Count > Config.UniqQueueLen)
            _uniqQueue.Dequeue();
    }
}
