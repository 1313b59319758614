using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Mixes in tiles that fit nowhere, a few more with every turn. The bonus is the highest chance in hundredths of a percent.</summary>
public sealed class UselessTileBoosterHandler(UselessTileBooster booster) : BaseBoosterHandler<UselessTileBooster>(booster)
{
    public override int GetBonus() => (int)MathF.Round(Booster.Count * UsedCount * 100);

    /// <summary>The turns after which the chance begins to rise anew; 0 for a constant chance.</summary>
    public int GetTurnCount() => TurnCount;

    /// <summary>The chance in percent.</summary>
    public float GetValueByTurn(int turn)
    {
        float share = TurnCount > 0 && Booster.Curve is { Keys.Count: > 0 } curve ? curve.At((float)(turn % TurnCount) / TurnCount) : 1;
        return share * Booster.Count * UsedCount;
    }
}
