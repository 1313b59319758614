/*
 * Searches a level's predefined layout for hexes whose cover has the Production rarity, and adds
 * one result for the level if there are some.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;

namespace Oskavel.Game.Features.Production;

/// <summary>Reports a layout that holds production tiles: only the player may place them.</summary>
public sealed class ProductionValidatorBase() : LevelDataValidatorBase(LevelCheckOrder.Production, "Predefined map is invalid!")
{
    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level)
    {
        // A missing layout makes the chain null, which is not true, so nothing is reported. Exists
        // stops at the first match: three such hexes still give one report.
        if (level.Predefine?.DecorationData?.Hexes.Exists(hex => hex.CoverData?.Rarity == CoverRarityTypes.Production) == true)
            Report(results, level, $"predefined level {level.Data.PredefineId}. Level has covers with {CoverRarityTypes.Production}!");
    }
}
