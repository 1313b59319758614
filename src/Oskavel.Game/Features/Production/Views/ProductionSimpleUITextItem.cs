/*
 * Shows a pill with a tile icon and a count above a building. The template builds the nodes and
 * hands the pill and its label to the component; SetData then fills in the count and plays the
 * pop.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Production.Views;

/// <summary>Pops up over a building with the number of tiles that it pays.</summary>
public sealed class ProductionSimpleUITextItem : UITextItemBase
{
    private const float Width = 132;
    private const float Lift = 166;

    public static readonly ITemplate<ProductionSimpleUITextItem> Template = NodeTemplate.Of("Production reward", root =>
    {
        UiNode lifted = root.AddChild("Lifted");
        // Shares the badge's scale curve, so that both shrink alike as the camera rises.
        lifted.Add(new ZoomScaler { UsesHeight = true, ScaleFromZoom = ProductionSimpleTargetPointerOnScreen.ScaleFromHeight, MaxLift = Lift });
        (UiNode pill, _, Label count) = lifted.AddCounter("tile");
        pill.At(Align.Center, new Vector2(Width, HudLooks.PillHeight));
        // The margins follow the pill's reach from the pinned point: half its width, 66, to either
        // side, and the lift plus half its height upwards. They must change along with Width and
        // Lift.
        Pinned pinned = root.Add(new Pinned { Margin = new Insets(Width / 2, 0, Width / 2, Lift + HudLooks.PillHeight / 2) });
        root.Add(new ClearOfHud { Look = pill });
        return root.Add(new ProductionSimpleUITextItem { Pinned = pinned, Pill = pill, RewardCountText = count });
    });

    public required UiNode Pill { get; init; }
    public required Label RewardCountText { get; init; }

    public void SetData(int rewardCount)
    {
        RewardCountText.Text = $"+{rewardCount}";
        // Starting from 0.3 again lets a repeated call replay the pop, which overshoots 1 before
        // it settles. It scales the pill and not its parent, which carries the ZoomScaler.
        Pill.LocalScale = new Vector3(0.3f);
        Pill.ScaleTo(1, 0.35f).Ease(Ease.OutBack);
    }
}
