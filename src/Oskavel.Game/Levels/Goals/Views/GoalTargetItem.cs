/*
 * Shows a goal as a card with picture, number, check mark and tooltip. Build lays the card out,
 * and Init fills it. Init may run again on the same card, as GoalsSummary does whenever progress
 * changes, because it overwrites each value it sets and GoalImage.Show clears the old picture.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>One goal in a popup: its picture over its number. Before a level, <see cref="GoalsManager.PreviewGoals"/> gives the goals.</summary>
public sealed class GoalTargetItem : UIElementBase
{
    public static readonly ITemplate<GoalTargetItem> Template = new UITemplate<GoalTargetItem>();

    /// <summary>Goals get narrower where they share their line with others.</summary>
    private const float Narrowest = 100;

    private Image _background = null!;
    private UiNode _icon = null!;
    private UiNode _check = null!;
    private Label _counterText = null!;
    private TooltipButton _tooltipButton = null!;

    /// <param name="isInProgress">Shows the progress before the target.</param>
    public void Init(BaseGoal goal, BiomeTypes biome, bool isInProgress)
    {
        // Without isInProgress a goal is never marked as reached, whatever its progress. With it,
        // 5 of 5 counts as complete and 4 of 5 does not; colour, check and tooltip text all follow
        // from this.
        bool isComplete = isInProgress && goal.CurrentProgress.Value >= goal.TargetProgress;
        _background.Color = isComplete ? GoalLooks.Completed : Theme.Current.Card.Color;
        _check.SetActive(isComplete);
        _counterText.FontSize = isInProgress ? GoalLooks.CounterSize : Theme.Current.Title.Size;
        // With 3 of 12, a card in progress reads 3/12 with a larger 3, and any other card reads
        // just 12.
        _counterText.Text = isInProgress ? GoalTexts.Counter(goal.CurrentProgress.Value, goal.TargetProgress) : $"{goal.TargetProgress}";
        _tooltipButton.SetPlainText(GoalTexts.Description(goal, biome, isComplete));
        GoalImage.Show(_icon, goal, biome);
    }

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(156, 148);
        // Lets a layout squeeze the card from 156 down to 100 in width, while its preferred height
        // stays 148.
        root.Add<LayoutItem>(item => (item.MinWidth, item.PreferredWidth, item.PreferredHeight) = (Narrowest, root.SizeDelta.X, root.SizeDelta.Y));
        _background = root.AddPanel(Theme.Current.Card, "Card");
        UiNode card = _background.Node.Fill();
        _tooltipButton = card.AddTooltipButton();
        // GoalImage.Show scales a picture by the width of this node, so 76 enlarges a 64-unit
        // template about 1.19 times.
        _icon = card.AddChild("Icon").At(Align.Top, new Vector2(76), new Vector2(0, -12));
        _counterText = card.AddCounterText();
        _counterText.Node.AlongBottom(52, above: 6);
        _check = card.AddCheck().At(Align.TopRight, new Vector2(GoalLooks.CheckSize), new Vector2(-8));
    }
}
