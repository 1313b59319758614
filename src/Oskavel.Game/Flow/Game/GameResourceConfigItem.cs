using Newtonsoft.Json;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Game;

/// <summary>How something that the player owns is shown. Icons are named as in content/icons.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameResourceConfigItem
{
    [JsonProperty("Sprite")]
    private readonly string _sprite = "";

    [JsonProperty("SpriteContemporary")]
    private readonly string _spriteContemporary = "";

    [JsonProperty]
    public GameResourceTypes ResourceType { get; private set; }

    /// <summary>The name under which the amount is stored.</summary>
    [JsonProperty]
    public string SaveKey { get; private set; } = "";

    /// <summary>The icon of the Classic skin.</summary>
    public Sprite Sprite => Sprites.Get(_sprite);

    public Sprite SpriteContemporary => Sprites.Get(_spriteContemporary);
}
