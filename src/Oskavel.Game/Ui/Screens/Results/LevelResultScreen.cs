/*
 * Builds one card with a part for each of four states and writes the session's numbers into it
 * when a state is entered. The base class picks the state, shows its part and then calls
 * ShowState, so the labels made in Build are filled just after their part becomes active. Unlocks
 * and Chest have no part, and this skin keeps the base class's choice of states, which does not
 * lead to them.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>The results in the Classic skin: a title, a number and the buttons.</summary>
public sealed class LevelResultScreen : LevelResultScreenBase
{
    private Label _failedScoreLabel = null!;
    private Label _rewardLabel = null!;
    private Label _bonusRewardLabel = null!;
    private Label _hardRewardLabel = null!;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, width: 480, new Insets(40, 36));
        BuildLose(AddTitledPart(States.Lose, "level_lost"));
        BuildReward(AddTitledPart(States.Reward, "level_complete"));
        BuildWin(AddTitledPart(States.Win, "level_complete"));
        AddEndlessSummary(AddTitledPart(States.Endless, "endless_over"));
        root.AddWallet(Align.TopRight);

        // The title goes in before the caller adds anything, which keeps it at the top of the
        // column.
        UiNode AddTitledPart(States state, string titleCode)
        {
            UiNode part = AddPart(card, state, spacing: 22);
            part.AddText(Localization.LocalizeCode(titleCode), Theme.Current.Title);
            return part;
        }
    }

    protected override void ShowState(States state, Session session)
    {
        // Endless needs no case, because the widgets from AddEndlessSummary hold its numbers. Win
        // only starts the music, as its star count belongs to a ScoreIndicator.
        switch (state)
        {
            case States.Lose:
                _failedScoreLabel.Text = FailedScoreText(session);
                break;
            case States.Reward:
                // This is a raised copy for display. The session's own reward stays as it was and
                // is what gets paid out later.
                SessionRewardData reward = GetRaisedReward(session);
                _rewardLabel.Text = reward.Soft.UIFormat(0);
                // The label's parent is switched rather than the label, so that the icon beside
                // the number goes with it. Coin and gift show the same soft amount, and the level
                // type decides which one is seen.
                _rewardLabel.Object.Parent!.SetActive(session.LevelType != LevelTypes.Bonus);
                _bonusRewardLabel.Text = _rewardLabel.Text;
                _bonusRewardLabel.Object.Parent!.SetActive(session.LevelType == LevelTypes.Bonus);
                _hardRewardLabel.Text = reward.Hard.UIFormat(0);
                // A reward without gems hides that amount instead of showing a zero.
                _hardRewardLabel.Object.Parent!.SetActive(reward.Hard > 0);
                break;
            case States.Win:
                PlayWinMusic();
                break;
        }
    }

    private void BuildLose(UiNode part)
    {
        UiNode progress = part.AddChild("Progress");
        progress.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (22, Align.Top));
        _failedScoreLabel = progress.AddText("", Theme.Current.Heading);
        // FailedScoreText refers to its star as sprite 0, so this has to be the first icon.
        _failedScoreLabel.Icons = [Sprites.Get("star")];
        progress.Add(new ScoreIndicatorSessionsFull { FillImage = progress.AddFill() });
        // The summary gets both the row for goals and the star progress, which is why the progress
        // is built first.
        part.Add(new GoalsSummary { Row = part.AddRow("Goals", spacing: 12), StarProgress = progress });
        AddLoseButtons(part);
    }

    private void BuildReward(UiNode part)
    {
        UiNode amounts = part.AddRow("Amounts", spacing: 36);
        _rewardLabel = amounts.AddAmount("coin");
        _bonusRewardLabel = amounts.AddAmount("gift");
        _hardRewardLabel = amounts.AddAmount("gem");
        AddRewardButtons(part);
    }

    private void BuildWin(UiNode part)
    {
        UiNode stars = part.AddRow("Stars", spacing: 12);
        stars.AddIcon("star", 64);
        Label count = stars.AddText("", Theme.Current.Title);
        stars.Add(new ScoreIndicator { ScoreText = count, Bounce = stars.AddPulse() });
        AddWinButtons(part, WideButton.Size);
    }
}
