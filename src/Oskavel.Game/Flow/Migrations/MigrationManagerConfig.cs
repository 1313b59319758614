using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Flow.Migrations;

public sealed class MigrationManagerConfig : ToggleManagerConfigBase
{
    private SkipTicketMigrationConfig? _skipTicketMigrationConfigCached;

    /// <summary>The fewest charges given for each unlocked skill when charges become global.</summary>
    public int MinBoosterCompensationsCharges { get; set; } = 3;

    /// <summary>The authored pricing of retired skip tickets.</summary>
    public SkipTicketMigrationConfig SkipTickets { get; set; } = new();

    /// <summary>The remote pricing where it can be read, else the authored one. The choice holds for the run.</summary>
    public SkipTicketMigrationConfig GetSkipTicketMigrationConfig() => _skipTicketMigrationConfigCached ??=
        RemoteRecords.Read<SkipTicketMigrationConfig>(Remote?.migration_skip_tickets)
        ?? SkipTickets;

    public float GetDefaultSkipTicketPrice() => GetSkipTicketMigrationConfig().DefaultSkipTicketPrice;

    /// <summary>The coefficient of the first range that holds the count; 1 outside all ranges.</summary>
    public float GetMultiplierForCount(int count) =>
        GetSkipTicketMigrationConfig().RangeConfigs.FirstOrDefault(range => range.RangeFrom <= count && count <= range.RangeTo)?.MultiplyCoefficient ?? 1;

    public sealed class SkipTicketMigrationConfig
    {
        /// <summary>Gems for one ticket.</summary>
        public float DefaultSkipTicketPrice { get; init; }

        public IReadOnlyList<SkipTicketRangeConfig> RangeConfigs { get; init; } = [];
    }

    /// <summary>Scales the price for a player whose number of tickets is in the range, inclusive.</summary>
    public sealed record SkipTicketRangeConfig(int RangeFrom, int RangeTo, float MultiplyCoefficient);
}
