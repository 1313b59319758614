/*
 * Gathers the blueprints of all biomes in one list and returns an error for each fault in them.
 * FindFaults yields a text for each broken rule, so one blueprint can give several errors. It gets
 * the whole list too, because an id must not repeat even in another biome.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.DevTools.Tools.Validation;

namespace Oskavel.Game.Features.SuperTiles.Blueprints;

/// <summary>Checks that every blueprint of every biome can be offered, laid and named.</summary>
public sealed class SuperTilesValidation() : ValidationBase("Super tiles")
{
    public override List<ValidationResult> Run()
    {
        List<SuperTileConfig> all = [.. ConfigAssets.Get<CoversConfig>().BiomeConfigs.SelectMany(biome => biome.SuperTilesConfig.SuperTileConfigs)];
        return
        [
            .. from config in all
               from fault in FindFaults(config, all)
               select new ValidationResult("Blueprint error!", $"{config.UniqId}: {fault}.", ValidationResultTypes.Error),
        ];
    }

    private static IEnumerable<string> FindFaults(SuperTileConfig config, List<SuperTileConfig> all)
    {
        // Repeated hexes stay in this list, so that the check for double entries can compare its
        // length with the distinct count.
        List<HexCoord> hexes = [.. config.HexScheme.Select(hex => hex.HexCoord)];
        // The list holds the blueprint itself, so one match is normal. When two share an id, both
        // are reported.
        if (all.Count(other => other.UniqId == config.UniqId) > 1)
            yield return "another blueprint has the same id";
        // A localized text that still contains its own key counts as missing.
        if (Localization.LocalizeCode(config.GetNameKey()).Contains(config.GetNameKey(), StringComparison.Ordinal))
            yield return "it has no name";
        if (hexes.Distinct().Count() < hexes.Count)
            yield return "a hex is listed twice";
        // A blueprint of a single hex passes, as it has nothing to touch. In a larger one each hex
        // needs a neighbour within the scheme.
        if (hexes.Count > 1 && hexes.Exists(hex => !hexes.Exists(other => HexCoord.AreNeighbors(hex, other))))
            yield return "a hex touches no other";
        // All is true for an empty list, so the count needs its own test. The rim check below then
        // stays silent, and a blueprint without rotation points gets one error for them and not
        // two.
        if (config.RotationPoints.Count == 0 || !config.RotationPoints.All(hexes.Contains))
            yield return "it needs rotation points, all of them within its scheme";
        if (!config.RotationPoints.All(point => IsOnRim(point, hexes)))
            yield return "a rotation point is not on its rim, so it may fit nowhere";
        if (config.IsTutorial && config.GetCoverType(HexCoord.Zero) != CoverTypes.Town)
            yield return "a tutorial blueprint has to require Town at (0, 0)";
    }

    /// <summary>In some rotation no hex lies in a row below the point. Anchored there, a blueprint fits above the top row of any board.</summary>
    private static bool IsOnRim(HexCoord point, List<HexCoord> hexes) =>
        Enumerable.Range(0, 6).Any(rotation => hexes.TrueForAll(hex => (hex - point).SextantRotation(rotation).R >= 0));
}
