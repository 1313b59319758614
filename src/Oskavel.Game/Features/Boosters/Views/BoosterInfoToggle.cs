/*
 * Builds a selectable cell for one booster: the template assembles the card, the rim and the
 * picture's place around a Toggle, and SetData draws the booster's picture into it.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>One booster's cell in the list. It has a coloured rim while it is chosen.</summary>
public sealed class BoosterInfoToggle : Component
{
    public static readonly ITemplate<BoosterInfoToggle> Template = NodeTemplate.Of("Booster", node =>
    {
        PanelStyle card = Theme.Current.Card;
        node.Add<Image>(card.ApplyTo);
        // The panel inside covers all but 5 units of this one, which leaves the rim. Its corner
        // radius is smaller by the same 5, so both outlines stay parallel. Being a child, it
        // appears and vanishes with the rim.
        UiNode rim = node.AddPanel(card with { Color = Theme.Current.BrightAccent }, "Chosen").Node.Fill();
        rim.AddPanel(card.WithRadius(card.Shape.Radius - 5) with { Color = Theme.Current.Panel.Color }).Node.Fill(new Insets(5));
        var toggle = node.Add<Toggle>(made => made.CheckedLook = rim.Add<Group>());
        Theme.Current.ButtonMade?.Invoke(toggle);
        return node.Add(new BoosterInfoToggle { Toggle = toggle, BonusImageRoot = node.AddChild("Picture").At(Align.Center, new Vector2(84)) });
    });

    public required Toggle Toggle { get; init; }

    public required UiNode BonusImageRoot { get; init; }

    public void SetData(IBonusInfo bonus, BiomeTypes biome, UISetTypes skin) => BonusImageRoot.ShowBonus(bonus, biome, skin);
}
