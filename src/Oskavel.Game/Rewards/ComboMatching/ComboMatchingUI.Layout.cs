/*
 * Builds the meter's nodes and stores those that the behaviour code fills, switches or animates.
 * Build lays out the pill with its caption and reward, and calls BuildRing for the stage ring,
 * which makes its three circles through AddRing. The nodes start without stage data; ChangeLevel,
 * UpdateProgression and ChangeShield supply it, so Build has to run before them.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>The meter's look: a pill of the skin, with the ring at its left end and the reward at its right.</summary>
public sealed partial class ComboMatchingUI
{
    /// <summary>
    /// Shared by the ring's holder, its circles and the shield icon, which keeps them the same
    /// size.
    /// </summary>
    private const float RingSize = 52;

    private static readonly Color Flame = Color.Parse("F2803A");

    private UiNode _showHideTweenRoot = null!;
    private AuthoredTween _newLevelPunch = null!;
    private Image _progressBarBack = null!;
    private Image _progressBar = null!;
    private Label _levelLabel = null!;
    private UiNode _firstStageIcon = null!;
    private Image _rewardImage = null!;
    private Label _rewardAmountLabel = null!;
    private UiNode _topIcon = null!;
    private UiNode _shieldRoot = null!;
    private Label _shieldLabel = null!;
    private AuthoredTween _shieldTween = null!;

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(236, HudLooks.PillHeight);
        UiNode pill = _showHideTweenRoot = root.AddPill("Combo meter").Fill();
        // Must match the initial false of _isShown. SetShown returns early when nothing changes,
        // so a pill left active here would stay visible at stage 0.
        pill.SetActive(false);
        pill.Require<Image>().TakesHits = true;
        pill.AddTooltipButton("combo_tooltip");
        BuildRing(pill);

        Label caption = pill.AddText(Localization.LocalizeCode("combo_caption"), Theme.Current.Heading with { Size = 22 });
        caption.Node.At(Align.Left, new Vector2(78, 40), new Vector2(64, 0));
        (caption.FitsRoom, caption.Wraps) = (true, false);

        _rewardAmountLabel = pill.AddNumber(left: 146, right: 50, Align.Right);
        _rewardImage = pill.AddIcon("tile", 36);
        // Shares the right end with the reward icon. ChangeLevel shows the crown only for a stage
        // without a reward, where the reward icon is hidden, so the two don't overlap.
        _topIcon = pill.AddIcon("crown", 40).Node.At(Align.Right, new Vector2(40), new Vector2(-28, 0));
        _rewardImage.Node.At(Align.Right, new Vector2(36), new Vector2(-12, 0));
    }

    private static Image AddRing(UiNode holder, string name, Color color, FillKind fill)
    {
        // A corner radius of half of RingSize, 26 for 52, rounds the panel into a circle.
        Image ring = holder.AddPanel(new PanelStyle(new PanelShape { Radius = RingSize / 2, Ring = 7 }, color), name);
        ring.SetNativeSize();
        (ring.FillKind, ring.TakesHits) = (fill, false);
        return ring;
    }

    private void BuildRing(UiNode pill)
    {
        // The outer node holds the position and the inner one carries the pulse, together with
        // everything drawn in the ring.
        UiNode ring = pill.AddChild("Stage").At(Align.Left, new Vector2(RingSize), new Vector2(6, 0)).AddChild("Rings").Fill();
        _newLevelPunch = ring.AddPulse(0.3f, "New stage");
        AddRing(ring, "Track", Theme.Current.Track.Color, FillKind.None);
        _progressBarBack = AddRing(ring, "Back ring", Color.Parse("FFC98A"), FillKind.Clockwise);
        _progressBar = AddRing(ring, "Front ring", Flame, FillKind.Clockwise);
        // The flame and the stage number share the centre. ChangeLevel shows the flame at stage 0
        // and the number from stage 1.
        _firstStageIcon = ring.AddIcon("flame", 28).Node;
        _levelLabel = ring.AddText("", Theme.Current.Heading with { Size = 26 });
        _levelLabel.Node.Fill().Name = "Stage number";

        _shieldRoot = ring.AddIcon("shield", RingSize).Node;
        // Hidden by scale and not by its active flag, since the tween below brings it in and out
        // by scaling.
        _shieldRoot.LocalScale = Vector3.Zero;
        _shieldLabel = _shieldRoot.AddText("", Theme.Current.Heading with { Size = 26, Color = Color.White });
        _shieldLabel.Node.Fill();
        // Ends at scale 0, where it began, so the shield disappears without a completion callback.
        _shieldTween = _shieldRoot.Add(new AuthoredTween("Forgiven", static shield => new Sequence()
            .Append(shield.ScaleTo(1.15f, 0.25f).Ease(Ease.OutBack))
            .Append(shield.ShakeRotation(0.4f, new Vector3(0, 0, 14)))
            .AppendPause(0.6f)
            .Append(shield.ScaleTo(0, 0.2f).Ease(Ease.InBack))));
    }
}
