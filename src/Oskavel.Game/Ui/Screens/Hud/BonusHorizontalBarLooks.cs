/*
 * Builds the nodes of the bonus bar and wires them to BonusHorizontalBar. The reward is a template
 * and not a fixed node, because the bar creates a new item from it for each reward. The insets of
 * the track and of the way both derive from RewardSize, so the reward stays at the end of the
 * filling when its size changes.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>A pill with the stars on the left, and from there the way to the reward, which is larger than its pill.</summary>
internal static class BonusHorizontalBarLooks
{
    private const float RewardSize = 84;

    private static readonly ITemplate<BonusHorizontalBarRewardItem> Reward = NodeTemplate.Of("Reward", node =>
    {
        node.SizeDelta = new Vector2(RewardSize);
        // The glows are added first, to lie beneath the disc, and on the node rather than in the
        // disc, so they go on while the disc shrinks and is switched off.
        AuthoredTween basic = AddGlow(node, Color.White), bright = AddGlow(node, Color.Parse("FFD65C"));
        var disc = new PanelShape { Radius = RewardSize / 2, Shadow = 12, ShadowDrop = 4 };
        UiNode shown = node.AddBackground(Theme.Current.Panel with { Shape = disc }, "Disc").Fill();
        return node.Add(new BonusHorizontalBarRewardItem
        {
            VisualRoot = shown,
            RewardImage = shown.AddIcon("gift", 48),
            CountLabel = shown.AddBadge(Align.Bottom, new Vector2(60, 30), new Vector2(0, -10)),
            BasicGlow = basic,
            BrightGlow = bright,
            HideTweenAnim = shown.Add(new AuthoredTween("Hide", static disc => disc.ScaleTo(0, 0.4f).Ease(Ease.InBack))),
        });
    });

    public static UiNode AddBonusBar(this UiNode parent)
    {
        UiNode place = parent.AddChild("Way to the reward");
        UiNode pill = place.AddPill().Fill();
        Image star = pill.AddPillIcon("star");
        Label stars = pill.AddNumber(left: 56, right: 0);
        // Replaces the stretched layout with a fixed box that ends at 56 + 92 = 148, 8 before the
        // track begins at 156.
        stars.Node.At(Align.Left, new Vector2(92, HudLooks.PillHeight), new Vector2(56, 0));
        Image fill = pill.AddFill(height: 14);
        ((UiNode)fill.Node.Parent!).Fill(new Insets(156, 25, RewardSize, 25));
        // Ends 42 before the right edge, where a reward of 84 has its centre at position 1. The
        // track above stops at 84, by the reward's left edge.
        UiNode way = pill.AddChild("Way").Fill(new Insets(156, 0, RewardSize / 2, 0));
        // A node without size at the very end of the way, where the reward lies.
        way.AddChild("End").At(Align.Right, Vector2.Zero).Add<ScoreRewardTarget>();
        place.Add(new BonusHorizontalBar
        {
            VisualRoot = pill,
            FillImage = fill,
            StagePanel = way,
            StageIndicator = Reward,
            TotalScore = stars,
            StarBounce = star.Node.AddPulse(),
            MovingPointsTarget = star.Node.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Star }),
        });
        return place;
    }

    /// <summary>
    /// The ring starts with an alpha of 0, so it is unseen until its tween is restarted.
    /// </summary>
    private static AuthoredTween AddGlow(UiNode reward, Color color)
    {
        var ring = new PanelStyle(new PanelShape { Radius = RewardSize / 2, Ring = 8 }, color.WithAlpha(0));
        UiNode glow = reward.AddBackground(ring, "Glow").Fill();
        return glow.Add(new AuthoredTween("Glow", static ring => ring.Require<Image>().FadeTo(0.9f, 0.25f).Loop(2, LoopKind.BackAndForth)));
    }
}
