/*
 * Shows a row of rewards in a pill that springs up from nothing. The template builds the nodes,
 * SetData fills the pill and starts the tween, and OnBeforeReturnToPool undoes both so that the
 * pooled item can be filled again.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>Pops up over a finished building with what it pays.</summary>
public sealed class SuperTileTextUIItem : UITextItemBase
{
    private const float ScaleTime = 0.3f;
    private const float Lift = 70;

    public static readonly ITemplate<SuperTileTextUIItem> Template = NodeTemplate.Of("Super tile rewards", root =>
    {
        UiNode pill = root.AddPill().At(Align.Center, new Vector2(0, HudLooks.PillHeight), new Vector2(0, Lift));
        pill.Add(new RowLayout { Spacing = 22, Padding = new Insets(22, 0), Align = Align.Center });
        pill.Add<ContentFitter>(fitter => fitter.FitsHeight = false);
        // The pill's centre is lifted by 70, so its upper edge lies 70 plus half its height above
        // the root's centre. The last margin reserves that much.
        Pinned pinned = root.Add(new Pinned { Margin = new Insets(130, 0, 130, Lift + HudLooks.PillHeight / 2) });
        root.Add(new ClearOfHud { Look = pill });
        return root.Add(new SuperTileTextUIItem { Pinned = pinned, Pill = pill });
    });

    private Tween? _scaleTween;

    public required UiNode Pill { get; init; }

    public void SetData(IEnumerable<SuperTileReward> rewards)
    {
        // Rewards are appended to whatever the pill holds, so it has to be empty here.
        foreach (SuperTileReward reward in rewards)
            Pill.AddReward(reward, side: 44, Theme.Current.Heading);
        Pill.LocalScale = Vector3.Zero;
        _scaleTween = Pill.ScaleTo(1, ScaleTime).Ease(Ease.OutBack);
    }

    public override void OnBeforeReturnToPool()
    {
        // A tween left running would go on scaling the pill after its return.
        _scaleTween?.Kill();
        Pill.DestroyAllChildren(isImmediate: false);
        base.OnBeforeReturnToPool();
    }
}
