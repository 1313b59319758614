/*
 * Reports the main levels and the endless generation rules for which no owned blueprint can be
 * offered. Run returns nothing while super tiles are disabled; otherwise it turns the texts of
 * FindLevels and FindLands into errors. Both rely on HasBuilding, which narrows the biome's
 * blueprints down by covers, by the session rules of the config and by ownership.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;

namespace Oskavel.Game.Features.SuperTiles.Blueprints;

/// <summary>
/// Names each level and each endless land whose covers suit no great building, although great buildings are on there. Only those
/// count that every player has by then: chests and collections may give theirs later.
/// </summary>
public sealed class BuildingGroundValidation() : ValidationBase("Ground for great buildings")
{
    /// <summary>
    /// An exclusive bound: the last main level that is checked has the id 499.
    /// </summary>
    private const int MainLevels = 500;

    private readonly SuperTilesManager _superTilesManager = Runtime.Current.World.Require<SuperTilesManager>();
    private readonly CoversManager _coversManager = Runtime.Current.World.Require<CoversManager>();

    public override List<ValidationResult> Run() =>
        _superTilesManager.IsEnabled() ? [.. FindLevels().Concat(FindLands()).AsErrors("No great building fits!")] : [];

    private IEnumerable<string> FindLevels()
    {
        var levels = Runtime.Current.World.Require<LevelsManager>();
        // Levels before the first super tile may spawn need no fitting blueprint, so the search
        // starts at that progress. An id that yields no level data is passed over.
        for (int id = _superTilesManager.Config.ProgressToSpawnFirstSuperTile; id < MainLevels; id++)
        {
            if (levels.GetOrCreateLevel(LevelTypes.Main, id)?.Data is { } level && !HasBuilding(LevelTypes.Main, id, level.Biome, level.GenRule))
                yield return Describe($"LevelType: Main id: {id}", level.Biome, level.GenRule);
        }
    }

    private IEnumerable<string> FindLands()
    {
        // Biomes without blueprints are left out, or all of their rules would be reported.
        // Progress 0 stands for a player who has won no main level, so a blueprint that level 0 or
        // a later one opens does not count.
        LocationsManagerConfig lands = Runtime.Current.World.Require<LocationsManager>().Config;
        return
            from biome in _coversManager.Config.BiomeConfigs
            where biome.SuperTilesConfig.SuperTileConfigs.Count > 0
            from difficulty in Enum.GetValues<DifficultyTypes>()
            from rule in lands.GetGenRules(difficulty, biome.BiomeType)
            where !HasBuilding(LevelTypes.Endless, 0, biome.BiomeType, rule)
            select Describe($"Endless land: {difficulty}", biome.BiomeType, rule);
    }

    private static string Describe(string name, BiomeTypes biome, GenerationRule rule) =>
        $"{name} in {biome} has only {string.Join(", ", rule.GetCoversList())}.";

    /// <param name="progress">The main levels that the player has won at least.</param>
    private bool HasBuilding(LevelTypes levelType, int progress, BiomeTypes biome, GenerationRule rule)
    {
        SuperTileManagerConfig config = _superTilesManager.Config;
        // A biome without a config makes the whole expression null, and the comparison with true
        // turns that into false. One blueprint that passes both tests is enough.
        return _coversManager.GetSuperTilesConfig(biome)?.GetSuperTileByCoverTypes(rule.GetCoversList())
            .Exists(blueprint => config.IsValidForThisSession(levelType, progress, blueprint.HexScheme.Count) && IsOwned(blueprint)) == true;

        // A blueprint without an unlock rule is owned from the start; otherwise only a main level
        // below the progress counts. FindLevels passes the id of the level itself, which is not
        // won yet while it is played: a blueprint that level 30 opens counts from level 31 on.
        bool IsOwned(SuperTileConfig blueprint) =>
            config.GetUnlockConfigs().GetValueOrDefault(blueprint.UniqId) is not { } rule
            || (rule is { UnlockType: SuperTileUnlockType.Level, UnlockByLevelLevelType: LevelTypes.Main } && rule.UnlockByLevelLevel < progress);
    }
}
