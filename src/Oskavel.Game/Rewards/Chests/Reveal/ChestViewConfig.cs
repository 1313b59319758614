using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art.Chests;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Reveal.Stage;

namespace Oskavel.Game.Rewards.Chests.Reveal;

/// <summary>What chests and their contents look like. Of several entries with one key, the first counts.</summary>
public sealed class ChestViewConfig
{
    public IReadOnlyList<GameResourceSpriteItemData> SpriteItems { get; set; } = [];

    public IReadOnlyList<ChestViewData> ChestViews { get; set; } = [];

    public IReadOnlyList<ChestBackgroundData> Backgrounds { get; set; } = [];

    public Color DefaultBackground { get; set; }

    /// <summary>The lines of the hint that tells a chest's chances.</summary>
    public IReadOnlyList<ChestHintItemData> ChestHintItems { get; set; } = [];

    public Sprite? GetResourceSprite(GameResourceTypes type) =>
        SpriteItems.FirstOrDefault(item => item.ResourceType == type) is { } found ? Sprites.Get(found.Icon) : null;

    /// <summary>The colour behind the sprite.</summary>
    public Color GetResourceTint(GameResourceTypes type) => SpriteItems.FirstOrDefault(item => item.ResourceType == type)?.Tint ?? Color.White;

    public ITemplate<Chest>? GetChest(ChestPlacement placement) => ChestViews.FirstOrDefault(view => view.Placement == placement)?.Template;

    /// <summary>The default background for a rarity without one.</summary>
    public Color GetBackground(RarityType rarity) => Backgrounds.FirstOrDefault(item => item.Rarity == rarity)?.Color ?? DefaultBackground;

    public sealed record GameResourceSpriteItemData(GameResourceTypes ResourceType, string Icon, Color Tint);

    public sealed record ChestBackgroundData(RarityType Rarity, Color Color);

    /// <param name="ContentType">Null for the coins that replace things.</param>
    /// <param name="RarityType">Null for things of every rarity.</param>
    public sealed record ChestHintItemData(string Id, string Icon, string LocalizationKey, GameContentTypes? ContentType, RarityType? RarityType)
    {
        public bool Shows(ChestChance chance) => chance.Type == ContentType && (RarityType == null || chance.Rarity == RarityType);
    }

    public sealed record ChestViewData(ChestPlacement Placement, ChestRecipe Model)
    {
        [JsonIgnore]
        public ITemplate<Chest> Template => field ??= Chest.TemplateOf(Model);
    }
}
