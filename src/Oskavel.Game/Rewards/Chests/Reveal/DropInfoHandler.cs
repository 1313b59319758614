/*
 * Fills three labels (name, type and rarity) for the reward on show. The public setters turn a
 * kind of reward into localization codes and pass them, directly or through ShowNew, to Show,
 * which writes all three labels anew, so no text stays from the reward before. A label whose code
 * is null is hidden. Resources have no rarity, and supertiles and lives show a "new" mark in its
 * place.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Chests.Reveal;

/// <summary>The labels above the card that is being revealed.</summary>
public sealed class DropInfoHandler : Component
{
    private static readonly Color ColorNew = Color.Parse("FFEA09");

    private readonly Label _name, _type, _rarity;

    public DropInfoHandler(UiNode node)
    {
        UiNode line = node.AddRow("Rarity and name", spacing: 12).AlongTop(48);
        _rarity = line.AddLightText("", Theme.Current.Title with { Size = 38 });
        _name = line.AddLightText("", Theme.Current.Title with { Size = 38 });
        _type = node.AddLightText("", Theme.Current.Body with { Size = 24 });
        _type.Node.AlongTop(30, below: 46);
    }

    /// <summary>
    /// The enum's own name serves as the code of the name. An unlisted type throws while the
    /// arguments are worked out, before a label has changed.
    /// </summary>
    public void SetInfoResource(GameResourceTypes type) => Show(type.ToString(), type switch
    {
        GameResourceTypes.Soft or GameResourceTypes.HardCurrency => "chests_reward_type_resource",
        GameResourceTypes.SkipTicket => "chests_reward_type_ticket",
        GameResourceTypes.ChameleonBooster or GameResourceTypes.EraserBooster or GameResourceTypes.HintBooster or GameResourceTypes.StashBooster
            => "chests_reward_type_booster",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    });

    public void SetInfoUnique(RarityType rarity, BiomeTypes biome)
    {
        // Without a view for the rarity the label gets a null code and is hidden, and the colour
        // falls back to white.
        RarityViewConfig? view = CardLooks.ViewOf(rarity);
        Show("chests_reward_type_unique", ConfigAssets.Get<BiomesInfoConfig>().GetNameKey(biome), view?.NameKey);

        // The backdrop is a dark shade of the same colour.
        _rarity.Color = Color.Lerp(view?.Color ?? Color.White, Color.White, 0.4f);
    }

    public void SetInfoSuper() => ShowNew("chests_reward_type_supertile");

    public void SetInfoLife() => ShowNew("chests_reward_type_life");

    private static void Write(Label label, string? code)
    {
        label.Object.SetActive(code != null);
        label.Text = code == null ? "" : Localization.LocalizeCode(code);
    }

    private void ShowNew(string nameCode)
    {
        Show(nameCode, typeCode: null, "chests_new");
        _rarity.Color = ColorNew;
    }

    private void Show(string nameCode, string? typeCode, string? rarityCode = null)
    {
        Write(_name, nameCode);
        Write(_type, typeCode);
        Write(_rarity, rarityCode);
    }
}
