/*
 * Draws a goal's picture from one or more cover icons. The two templates differ only in icon size
 * and offsets, and share one builder; Init then gives every icon the goal's cover in the current
 * biome.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>Tiles of the goal's cover.</summary>
public sealed class CoverGoalImage : GoalImage
{
    /// <summary>One tile.</summary>
    public static readonly ITemplate<GoalImage> Match = Of("Match image", Side, Vector2.Zero);

    /// <summary>Three tiles that touch.</summary>
    public static readonly ITemplate<GoalImage> Area = Of("Area image", 42, new(0, 12), new(-15.5f, -12), new(15.5f, -12));

    public required IReadOnlyList<CoverTypeIcon> Icons { get; init; }

    protected override void Init(BaseGoal goal, BiomeTypes biome)
    {
        foreach (CoverTypeIcon icon in Icons)
            icon.SetCoverType(biome, goal.CoverType, hide: false, isGrayscale: false);
    }

    /// <summary>
    /// Makes one icon per offset, so Match gets one and Area three. The icons are made inside the
    /// template's callback, so each image built has its own set.
    /// </summary>
    private static Template<CoverGoalImage> Of(string name, float side, params Vector2[] places) => NodeTemplate.Of(name, node =>
        node.Add(new CoverGoalImage { Icons = Array.ConvertAll(places, place => AddTile(node, side, place)) }));

    private static CoverTypeIcon AddTile(UiNode parent, float side, Vector2 place)
    {
        // The hidden cover is only a start, which Init replaces.
        Image image = parent.AddIcon("cover_hidden", side);
        return image.Node.At(Align.Center, new Vector2(side), place).Add(new CoverTypeIcon { Image = image });
    }
}
