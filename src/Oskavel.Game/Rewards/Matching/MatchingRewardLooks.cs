/*
 * Builds in code the templates for the matching reward: a spark, the preview over the pending tile
 * and the sign on a matching tile. MatchingRewardManager creates the preview from View when it
 * wakes, and the view then draws its sparks from the pool by the Spark template it is given. The
 * badges of both View and Indicator come from AddBadge, which hands back the node and the number
 * label, so that the owning component can switch the one and write the other.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>The badge that promises tiles, over the pending tile and on a matching tile in the hand, and the sparks that fly to it.</summary>
public static class MatchingRewardLooks
{
    private static readonly Color Rose = Color.Parse("E8608C");
    private static readonly Vector2 BadgeSize = new(104, 48);
    private static readonly Mesh SparkMesh = MakeSpark();
    private static readonly Material SparkLight = new("Glow", "Matching spark") { Color = Color.Parse("FF8FB5") };

    private static readonly ITemplate<MatchingRewardParticle> Spark = new Template<MatchingRewardParticle>("Matching spark", static root =>
    {
        root.AddMesh(SparkMesh, SparkLight, castsShadow: false);
        return root.Add(new MatchingRewardParticle());
    });

    public static readonly ITemplate<MatchingRewardView> View = new Template<MatchingRewardView>("Matching reward", static root =>
    {
        UiNode pinned = root.AddChild(new UiNode("Matching reward preview"));
        // Only this child is switched off. The view sits on the root, so it can still follow the
        // results and turn the child on.
        pinned.SetActive(false);
        // The offset has a node of its own, so it holds wherever the outer node is pinned.
        UiNode lifted = pinned.AddChild(new UiNode("Lifted") { AnchoredPosition = new Vector2(0, 34) });
        (UiNode reward, Label amount) = AddBadge(lifted, "Reward", Rose);
        (UiNode empty, Label nothing) = AddBadge(lifted, "No reward", Theme.Current.Small.Color);
        // Set once, as the view writes only AmountLabel. With the plus it reads +0.
        nothing.Text = "0";
        // The swell loops until the view rewinds it. It scales the whole badge and the bonus punch
        // only the number, so they don't compete for one scale.
        return root.Add(new MatchingRewardView
        {
            VisualRoot = pinned.Add(new Pinned()),
            RewardRoot = reward,
            EmptyRewardRoot = empty,
            AmountLabel = amount,
            DeckAnimationScaleTween = reward.Add(new AuthoredTween("Swell", static badge =>
                badge.ScaleTo(1.14f, 0.5f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth))),
            ConnectionParticle = Spark,
        });
    });

    public static readonly ITemplate<MatchingRewardOnHexIndicator> Indicator = new Template<MatchingRewardOnHexIndicator>("Matching tile", static root =>
    {
        // The scale brings canvas units down to board size: the badge of 104 by 48 becomes about
        // 1.2 by 0.55.
        UiNode sign = root.AddChild(new UiNode("Sign") { LocalPosition = new Vector3(0, 1.15f, 0), LocalScale = new Vector3(0.0115f) });
        sign.Add<Canvas>();
        return root.Add(new MatchingRewardOnHexIndicator { VisualRoot = sign, RewardText = AddBadge(sign, "Reward", Rose).Amount });
    });

    /// <summary>A pill with a plus, a number and the picture of a tile.</summary>
    private static (UiNode Badge, Label Amount) AddBadge(UiNode parent, string name, Color color)
    {
        Image rim = parent.AddPanel(new PanelStyle(new PanelShape { Radius = BadgeSize.Y / 2, Shadow = 8, ShadowDrop = 3 }, Color.White), name);
        // The face is inset by 3, so its radius is 24 - 3 = 21, and the rim stays equally wide
        // around the curved ends.
        Image face = rim.Node.AddPanel(new PanelStyle(new PanelShape { Radius = BadgeSize.Y / 2 - 3 }, color), "Face");
        UiNode badge = rim.Node;
        badge.SizeDelta = BadgeSize;
        face.Node.Fill(new Insets(3));

        TextStyle digits = Theme.Current.Heading with { Size = 30, Color = Color.White };
        Label plus = badge.AddText("+", digits), amount = badge.AddText("", digits);
        plus.Node.At(Align.Left, new Vector2(20, 40), new Vector2(12, 0));
        // Left of the centre, because the icon on the right takes 34 units and the plus on the
        // left only 20.
        amount.Node.At(Align.Center, new Vector2(28, 40), new Vector2(-8, 0));
        (amount.FitsRoom, amount.Wraps) = (true, false);
        badge.AddIcon("tile", 34).Node.At(Align.Right, new Vector2(34), new Vector2(-10, 0));
        // Otherwise the badge could catch the pointer in place of what lies beneath it.
        rim.TakesHits = face.TakesHits = plus.TakesHits = amount.TakesHits = false;
        return (badge, amount);
    }

    /// <summary>It floats above the trees and roofs of the point that is moved.</summary>
    private static Mesh MakeSpark()
    {
        var builder = new MeshBuilder { Color = Color.White };
        // The height is part of the mesh, so a flight can move the root between plain board
        // positions.
        builder.Ball(new Vector3(0, 0.8f, 0), new Vector3(0.13f));
        return builder.Build("Spark");
    }
}
