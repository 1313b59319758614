/*
 * Ties a resource type to its icon: JSON carries the icon's name, and each read of Sprite looks it
 * up.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Flow.Sessions;

[JsonObject(MemberSerialization.OptIn)]
public sealed class SessionResourceConfigItem
{
    /// <summary>An icon's name in content/icons.</summary>
    [JsonProperty("Sprite")]
    private readonly string _sprite = "";

    [JsonProperty]
    public SessionResourceTypes ResourceType { get; private set; }

    public Sprite Sprite => Sprites.Get(_sprite);
}
