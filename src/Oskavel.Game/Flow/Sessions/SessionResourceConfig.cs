using Oskavel.Engine.Ui;

namespace Oskavel.Game.Flow.Sessions;

/// <summary>How the resources of a level are shown.</summary>
public sealed class SessionResourceConfig
{
    public List<SessionResourceConfigItem> Items { get; set; } = [];

    /// <summary>Null for a resource without an icon.</summary>
    public Sprite? GetSpriteForResource(SessionResourceTypes sessionResourceType) =>
        Items.Find(item => item.ResourceType == sessionResourceType)?.Sprite;
}
