using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.Bonuses.Balance;

/// <summary>The balance of the bonuses. A readable list in the remote setting replaces the authored one.</summary>
public sealed class BalanceConfig
{
    private IReadOnlyList<BonusBalanceBase>? _cachedBonusBalances;

    public List<BonusBalanceBase?> BonusBalances { get; set; } = [];

    /// <summary>The records in use, without those that could not be read. They are chosen once.</summary>
    public IReadOnlyList<BonusBalanceBase> GetBonusBalances() =>
        _cachedBonusBalances ??= [.. (ReadRemote() ?? BonusBalances).OfType<BonusBalanceBase>()];

    private static List<BonusBalanceBase?>? ReadRemote() =>
        RemoteRecords.Read<List<BonusBalanceBase?>>(QuendleExt.GetQuendleGameConfig().bonus_balance);
}
