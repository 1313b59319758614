using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// The choice between special and common tiles. By order, every feature is asked in its turn once the last special tile is
/// long enough ago. By pattern, a list tells which feature comes next, and when.
/// </summary>
public sealed partial class TileGenerator
{
    private readonly List<TileGeneratorStage> _genStages = [];
    private readonly Dictionary<FeatureTypes, Func<bool, HexCoverData?>> _featureMap = [];

    private (LevelTypes Type, int Id) Level =>
        _gameManager.Session.Value is { } session ? (session.LevelType, session.Id) : default;

    /// <summary>The next tile for the hand. It may be null only when the biome lacks the simplest templates.</summary>
    public HexCoverData? Generate() => Config.IsPatternOn ? PatternGenerate() : ClassicGenerate();

    /// <summary>
    /// Lets a feature make tiles. Its place in the order is a setting; among equals features go before common tiles.
    /// </summary>
    /// <param name="genFunc">Makes a tile, or null; given true when just this feature is wanted now.</param>
    /// <param name="chargeFunc">Runs in place of the other while special tiles are held back.</param>
    public void AddStage(
        Func<bool, HexCoverData?> genFunc, Action? chargeFunc, TileGeneratorStageTypes stageType, FeatureTypes featureType)
    {
        var stage = new TileGeneratorStage(stageType, Config.GetFeatureOrder(featureType), chargeFunc, genFunc);
        int place = _genStages.FindIndex(other =>
            other.Order > stage.Order || (other.Order == stage.Order && other.StageType < stage.StageType));
        _genStages.Insert(place < 0 ? _genStages.Count : place, stage);
        _featureMap.TryAdd(featureType, genFunc);
    }

    public void RemoveStage(Func<bool, HexCoverData?> genFunc, FeatureTypes featureType)
    {
        _featureMap.Remove(featureType);
        _genStages.RemoveAll(stage => stage.GenFunc == genFunc);
    }

    private HexCoverData? ClassicGenerate()
    {
        int delay = Config.FeaturesGenerationSettings.GetSpecialDelay(Level.Type, Level.Id, _specialTilesSpawned);
        int nextSpecialTurn = _tilesHand.PrevSpecialTurn + delay;
        GameDebug.Log(
            $"Generator Generate! specialSpawnedBefore: {_specialTilesSpawned}, handTurn: {_tilesHand.FillTurn}, "
            + $"prevSpecialTurn: {_tilesHand.PrevSpecialTurn}, specialCurrentDelay: {delay}, nextSpecialTurn: {nextSpecialTurn}");

        // A copy, since a feature may leave the order while it is asked.
        foreach (TileGeneratorStage stage in _genStages.ToArray())
        {
            bool isSpecial = stage.StageType == TileGeneratorStageTypes.Features;
            if (isSpecial && _tilesHand.FillTurn < nextSpecialTurn)
            {
                stage.ChargeFunc?.Invoke();
                continue;
            }

            if (stage.GenFunc(false) is not { } tile)
                continue;

            if (isSpecial)
            {
                _specialTilesSpawned++;
                GameDebug.Log("Special spawned!!!");
            }

            AddToUniqCheck(tile.ToCoverScheme());
            return tile;
        }

        return null;
    }

    private HexCoverData? PatternGenerate()
    {
        if (Config.GetFeaturePatternById(_specialTilesSpawned, Level.Id, Level.Type) is not { } pattern
            || _tilesHand.FillTurn - _tilesHand.PrevSpecialTurn < pattern.TurnsBeforeFeatureSpawn)
            return GenerateCommon();

        HexCoverData? tile = TryToGenerate(pattern.FeatureType);
        if (tile == null && Config.IsGlobalFallbackEnabled && Config.GlobalFallbackType != FeatureTypes.None)
            tile = TryToGenerate(Config.GlobalFallbackType);

        // The entry of the pattern is used up even when no feature had a tile.
        _specialTilesSpawned++;
        _tilesHand.UpdatePrevSpecialTurn();
        return tile ?? GenerateCommon();
    }

    private HexCoverData? TryToGenerate(FeatureTypes feature)
    {
        // A limit holds only for a feature that has a count in this session, so a limit of 0 lets its first tile through.
        bool isAtLimit = _sessionFeatureSpawnCount.TryGetValue(feature, out int count)
            && count >= Config.GetFeatureSpawnLimit(_specialTilesSpawned, Level.Id, Level.Type, feature);
        if (isAtLimit
            || !_featureMap.TryGetValue(feature, out Func<bool, HexCoverData?>? generate)
            || generate(true) is not { } tile)
            return null;

        _sessionFeatureSpawnCount[feature] = count + 1;
        return tile;
    }
}
