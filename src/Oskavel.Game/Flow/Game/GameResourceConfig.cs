using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Game;

/// <summary>How the player's currencies and boosters are shown.</summary>
public sealed class GameResourceConfig
{
    public List<GameResourceConfigItem> Items { get; set; } = [];

    public GameResourceConfigItem? GetResourceConfig(GameResourceTypes resourceType) =>
        Items.Find(item => item.ResourceType == resourceType);
}
