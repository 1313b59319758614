/*
 * Draws three stars above a badge, in the 64-unit square that GoalImage.Show scales to its place.
 * Template builds the nodes and hands the badge's label to the component; Show then calls Init,
 * which writes the goal's number into it.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>A cluster of stars with the number that one tile must earn.</summary>
public sealed class MultiStarsGoalImage : GoalImage
{
    public static readonly ITemplate<GoalImage> Template = NodeTemplate.Of("Big move image", static node =>
    {
        node.AddIcon("star", 34).Node.At(Align.Center, new Vector2(34), new Vector2(-17, 6));
        node.AddIcon("star", 34).Node.At(Align.Center, new Vector2(34), new Vector2(17, 6));
        // The smaller stars span -34 to 0 and 0 to 34, so this larger one, from -22 to 22, lies
        // across their joint.
        node.AddIcon("star", 44).Node.At(Align.Center, new Vector2(44), new Vector2(0, 11));
        UiNode badge = node.AddBackground(new PanelStyle(new PanelShape { Radius = 14 }, Theme.Current.Ink), "Badge")
            .At(Align.Bottom, new Vector2(46, 28));
        Label text = badge.AddText("", new TextStyle(Font.Bold, 23, Color.White));
        text.Node.Fill();
        (text.Align, text.Wraps) = (Align.Center, false);
        return node.Add(new MultiStarsGoalImage { Text = text });
    });

    public required Label Text { get; init; }

    /// <summary>
    /// The cast requires a MultiStarsCollectGoal, so this template fits only that kind; 30 stars
    /// per turn read as 30+.
    /// </summary>
    protected override void Init(BaseGoal goal, BiomeTypes biome) => Text.Text = $"{((MultiStarsCollectGoal)goal).StarsPerTurn}+";
}
