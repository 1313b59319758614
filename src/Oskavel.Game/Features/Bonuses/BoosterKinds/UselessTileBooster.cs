using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Mixes in tiles that fit nowhere.</summary>
public sealed class UselessTileBooster() : Booster(BonusTypes.UselessTileBooster)
{
    /// <summary>The chance for each pick, in percent.</summary>
    public float Count { get; set; }

    /// <summary>The share of the chance over one period of turns, from 0 to 1.</summary>
    [JsonConverter(typeof(AnimationCurveConverter))]
    public Curve? Curve { get; set; }

    public override int AmountPerUse => (int)(Count * 100);

    public override string GetAnalyticsName() => FormattableString.Invariant($"useless_tile_booster_{Count}_{Curve}");

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is UselessTileBoosterBalanceData own)
            (Count, Curve) = (own.Chance, own.Curve);
    }
}

public sealed class UselessTileBoosterBalanceData() : BonusBalanceBase(BonusTypes.UselessTileBooster)
{
    public float Chance { get; set; } = 0.05f;

    [JsonConverter(typeof(AnimationCurveConverter))]
    public Curve Curve { get; set; } = Curve.Straight((0, 0), (1, 1));
}
