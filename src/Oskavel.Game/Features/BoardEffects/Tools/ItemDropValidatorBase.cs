using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Tools;

/// <summary>Checks that a layout gives no hard currency, and that no cell holds more than one of stars, coins, tiles and keys.</summary>
public sealed class ItemDropValidatorBase() : LevelDataValidatorBase(LevelCheckOrder.ItemDrops, "Reward effect is invalid!")
{
    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level)
    {
        string layout = $"predefined level {level.Data.PredefineId}.";
        foreach (Hex hex in level.Predefine?.BoardEffectsSaveData?.Hexes ?? [])
        {
            foreach (HardAddEffect effect in hex.Effects.OfType<HardAddEffect>())
                Report(results, level, $"{layout} Unsupported effect type {effect.GetType().Name}!");
            if (hex.Effects.Count(static effect => effect is ScoreAddEffect or SoftAddEffect or TilesAddEffect or KeysForLocksEffect) > 1)
                Report(results, level, $"{layout} {hex.HexCoord} contain too much rewards!");
        }
    }
}
