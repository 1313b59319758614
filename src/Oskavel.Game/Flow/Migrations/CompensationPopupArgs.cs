using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Migrations;

/// <param name="CustomTextKey">The text code of the description; empty for the usual one.</param>
public sealed record CompensationPopupArgs(
    MigrationManager MigrationManager, IReadOnlyDictionary<GameResourceTypes, int> Compensations, string Version, string CustomTextKey);
