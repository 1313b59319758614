using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>What a tooltip says about the rewards and blocks of a cell.</summary>
public static class EffectDescriptions
{
    /// <summary>One line for each effect. On a cell without a block, they follow the given heading.</summary>
    public static string Describe(Hex hex, string heading)
    {
        IEnumerable<string> lines = hex.Effects.Concat(hex.PlacingEffects).Select(Describe).OfType<string>();
        return string.Join('\n', hex.IsLocked ? lines : lines.Prepend(heading));
    }

    private static string? Describe(EffectBase effect) => effect is ICountableBoardEffect counted and not ISubGroupedBoardEffect
        ? Localization.LocalizeCode($"board_effect_{effect.EffectType}", $"{counted.GetAmount()}")
        : null;
}
