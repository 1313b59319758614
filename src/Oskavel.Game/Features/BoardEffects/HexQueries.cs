using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>How the lessons and the bot choose among the cells of a board.</summary>
public static class HexQueries
{
    extension(IEnumerable<Hex> hexes)
    {
        /// <summary>The first of the cells that are nearest to the world's origin; null without cells.</summary>
        public Hex? NearestToOrigin() => hexes.MinBy(static hex => hex.HexCoord.WorldPosition().LengthSquared());

        /// <summary>The cells that pay something and are not locked.</summary>
        public IEnumerable<Hex> WithFreeRewards() => hexes.Where(static hex => hex.GetEffect<AmountEffect>() != null && !hex.IsLocked);

        /// <summary>The cells with keys of a group that lie in no locked area.</summary>
        public IEnumerable<Hex> WithFreeKeys(int groupId) => hexes.Where(hex => KeysOf(hex)?.GroupId == groupId && !hex.HasSubGroupedEffect());

        /// <summary>The flag nearest to the origin among those that the keys outside locked areas can open; null if there is no such flag.</summary>
        public FlagForLocksEffect? FindFlagWithEnoughKeys() =>
            hexes.Where(hex => FlagOf(hex) is { } flag && CountKeys(hexes.WithFreeKeys(flag.GroupId), flag) >= flag.KeysRequired - flag.KeysCollected)
                .NearestToOrigin() is { } nearest ? FlagOf(nearest) : null;

        /// <summary>The flag whose group has the fewest keys on the board, but some; null if there is no such flag.</summary>
        public FlagForLocksEffect? FindFlagWithFewestKeys() => hexes.Select(FlagOf).OfType<FlagForLocksEffect>()
            .Where(flag => CountKeys(hexes, flag) != null)
            .MinBy(flag => CountKeys(hexes, flag));
    }

    private static FlagForLocksEffect? FlagOf(Hex hex) => hex.GetEffect<FlagForLocksEffect>();

    private static KeysForLocksEffect? KeysOf(Hex hex) => hex.GetEffect<KeysForLocksEffect>();

    /// <summary>Null if no cell has keys of the flag's group.</summary>
    private static int? CountKeys(IEnumerable<Hex> hexes, FlagForLocksEffect flag)
    {
        List<KeysForLocksEffect> keys = [.. hexes.Select(KeysOf).OfType<KeysForLocksEffect>().Where(key => key.GroupId == flag.GroupId)];
        return keys.Count > 0 ? keys.Sum(static key => key.Amount) : null;
    }
}
