/*
 * Shows a star icon and an amount in a bubble above a hex that has paid its reward. Template
 * builds the nodes, SetData fills in the amount, and Init makes the bubble pop up. Items are
 * pooled, so Init and OnBeforeReturnToPool must leave nothing over from the previous showing.
 */
using System.Globalization;
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>The stars that rise from an activated mystic hex.</summary>
public sealed class MysticUITextItem : UITextItemBase
{
    private const float ScaleTime = 0.3f;

    public static readonly ITemplate<MysticUITextItem> Template = NodeTemplate.Of("Mystic reward", root =>
    {
        // Only this panel is scaled; the root, which carries the pinning and the item itself,
        // keeps its size.
        Image panel = root.AddPanel(name: "Bubble");
        (panel.Node.SizeDelta, panel.TakesHits) = (new Vector2(116, 60), false);
        panel.Node.AddIcon("star", 42).Node.AnchoredPosition = new Vector2(-26, 0);
        Label amount = panel.Node.AddText("", Theme.Current.Heading);
        (amount.Align, amount.Node.AnchoredPosition) = (Align.Center, new Vector2(22, 0));
        Pinned pinned = root.Add(new Pinned { Margin = new Insets(60, 32) });
        return root.Add(new MysticUITextItem { Pinned = pinned, RewardAmountText = amount, InitialScaleTarget = panel.Node, ShowDuration = 0.8f });
    });

    private Tween? _scale;

    public required Label RewardAmountText { get; init; }
    public required SceneObject InitialScaleTarget { get; init; }

    public void SetData(int stars) => RewardAmountText.Text = stars.ToString(CultureInfo.InvariantCulture);

    public override void Init(UITextManager uiTextManager, Camera? gameCamera, Vector3 worldPos, Action? onHideCallback)
    {
        base.Init(uiTextManager, gameCamera, worldPos, onHideCallback);
        // A reused bubble still has the scale of its last showing, so without this reset it would
        // not grow from nothing.
        InitialScaleTarget.LocalScale = Vector3.Zero;
        _scale = InitialScaleTarget.ScaleTo(1, ScaleTime).Ease(Ease.OutBack).TiedTo(this);
    }

    public override void OnBeforeReturnToPool()
    {
        base.OnBeforeReturnToPool();
        // Stops a tween that is still running, which could otherwise go on scaling the bubble
        // after its return. It is null if Init has never run.
        _scale?.Kill();
    }
}
