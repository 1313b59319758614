using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Features.Talents;

/// <summary>The picture of each perk, and the colour behind it.</summary>
public sealed class PerkIconsConfig
{
    public List<Item> Items { get; } = [];

    /// <summary>Null for a perk without an entry.</summary>
    public Sprite? GetSprite(PerkTypes type) => Find(type) is { } item ? Sprites.Get(item.Sprite) : null;

    public Color GetColor(PerkTypes type) => Find(type) is { } item ? Color.Parse(item.Color) : Color.White;

    private Item? Find(PerkTypes type) => Items.Find(item => item.PerkType == type);

    public sealed record Item(PerkTypes PerkType, string Sprite, string Color);
}
