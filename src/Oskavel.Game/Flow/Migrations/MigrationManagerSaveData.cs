using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Migrations;

/// <summary>The compensations that the player has not collected yet.</summary>
public sealed record MigrationManagerSaveData(Dictionary<GameResourceTypes, int>? Compensations);
