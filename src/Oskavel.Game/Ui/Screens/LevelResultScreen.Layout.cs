/*
 * Builds the one result card and its four parts, for losing, the reward, winning and the end of an
 * endless land. AddPart gives each part its title and enters it in _statesConfigs under its state,
 * and a builder per part then fills it with controls. Those needed later are kept in fields, many
 * of them labels that start out empty. The buttons lead to the methods that leave, restart, carry
 * on or take the reward.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Ui.Screens;

/// <summary>One card beside the finished land, with a part for each way in which a level can end.</summary>
public sealed partial class LevelResultScreen
{
    private static readonly Vector2 WideButton = new(380, 84);

    private Group _cardGroup = null!;
    private Button _nextLevelButton = null!;
    private Button _exitToMenuButton = null!;
    private Button _exitToMenuEndlessButton = null!;
    private Button _restartLevelButton = null!;
    private Button _continueButtonActive = null!;
    /// <summary>
    /// Stands in the place of _continueButtonActive while building on is locked. It is a plain
    /// panel without a click handler.
    /// </summary>
    private UiNode _continueButtonInactive = null!;
    private Button _softGetButton = null!;
    private Button _softMultAdButton = null!;
    private Button _softBaseButton = null!;
    private Label _endlessLevelToUnlock = null!;
    private Label _failedScoreLabel = null!;
    private Label _rewardLabel = null!;
    private Label _bonusRewardLabel = null!;
    /// <summary>
    /// Holds the icon as well as the amount, so switching it off hides the whole reward line and
    /// not just the number.
    /// </summary>
    private UiNode _regularRewardImageRoot = null!;
    private UiNode _bonusRewardImageRoot = null!;
    /// <summary>
    /// This and _noAdsRoot are two sets of buttons for the same reward: here doubling or declining,
    /// there a single button to take it. Build makes both and does not choose between them.
    /// </summary>
    private UiNode _adsRoot = null!;
    private UiNode _noAdsRoot = null!;

    protected override void Build(UiNode root)
    {
        UiNode card = root.AddPanel(name: "Result").Node;
        // Only the width is fixed. The fitter takes the height from the content, so the card can
        // differ in height from state to state.
        card.SizeDelta = new Vector2(480, 0);
        card.Add<ColumnLayout>(column => (column.Padding, column.FillsAcross) = (new Insets(40, 36), true));
        card.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        card.Add<FitsScreen>();
        card.Add<CardBesideLand>();
        _cardGroup = card.Add<Group>();
        BuildLose(AddPart(card, States.Lose, "level_lost"));
        BuildReward(AddPart(card, States.Reward, "level_complete"));
        BuildWin(AddPart(card, States.Win, "level_complete"));
        BuildEndless(AddPart(card, States.Endless, "endless_over"));

        root.AddWallet(Align.TopRight);
    }

    private UiNode AddPart(UiNode card, States state, string titleCode)
    {
        UiNode part = card.AddChild(state.ToString());
        part.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (22, Align.Top));
        part.AddText(Localization.LocalizeCode(titleCode), Theme.Current.Title);
        // The card is listed with each part because it is their common parent: a part cannot be
        // seen while the card is off.
        _statesConfigs.Add(new StatesConfig(state, [card, part]));
        return part;
    }

    private void BuildLose(UiNode part)
    {
        _failedScoreLabel = part.AddText("", Theme.Current.Heading);
        _failedScoreLabel.Icons = [Sprites.Get("star")];
        Image fill = part.AddFill();
        part.Add(new ScoreIndicatorSessionsFull { FillImage = fill });
        _restartLevelButton = part.AddButton(
            Localization.LocalizeCode("try_again"), Restart, Theme.Current.Button with { Size = WideButton }, "rotate");
        // The lambda reads the fields when the button is pressed, not when it is made. That
        // matters here, since _exitToMenuEndlessButton is still null at this point and is set
        // later by BuildEndless.
        _exitToMenuButton = part.AddWayOut(Localization.LocalizeCode("menu"), () => LeaveToMenu(_exitToMenuButton.Object, _exitToMenuEndlessButton.Object));
    }

    private void BuildReward(UiNode part)
    {
        (_regularRewardImageRoot, _rewardLabel) = AddReward(part, "coin");
        (_bonusRewardImageRoot, _bonusRewardLabel) = AddReward(part, "gift");
        _noAdsRoot = part.AddChild("No offer");
        _noAdsRoot.Add<ColumnLayout>(column => column.Align = Align.Top);
        // Calls the same Take as the button that declines the offer; only the word passed, "get"
        // or "skip", tells the two apart.
        _softGetButton = _noAdsRoot.AddButton(Localization.LocalizeCode("get"), () => Take("get"), Theme.Current.Button with { Size = WideButton });
        _adsRoot = part.AddChild("Offer");
        _adsRoot.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (18, Align.Top));
        _softMultAdButton = _adsRoot.AddRewardedButton(
            DoublePlace, DoubleAsync, Localization.LocalizeCode("get_double"), Theme.Current.Button with { Size = WideButton });
        _softBaseButton = _adsRoot.AddWayOut(Localization.LocalizeCode("no_thanks"), () => Take("skip"));
    }

    private void BuildWin(UiNode part)
    {
        UiNode stars = part.AddChild("Stars");
        stars.Add<RowLayout>(row => (row.Spacing, row.Align) = (12, Align.Center));
        stars.AddIcon("star", 64);
        Label count = stars.AddText("", Theme.Current.Title);
        stars.Add(new ScoreIndicator { ScoreText = count, Bounce = stars.AddPulse() });
        // Both forms of the build-on button are made further down, so they too must be read inside
        // the lambda and not copied into locals before it.
        _nextLevelButton = part.AddButton(
            Localization.LocalizeCode("next_level"),
            () => LeaveToMenu(_nextLevelButton.Object, _continueButtonActive.Object, _continueButtonInactive),
            Theme.Current.Button with { Size = WideButton }, "arrow-right");
        _continueButtonActive = part.AddButton(
            Localization.LocalizeCode("build_on"), CarryOn, Theme.Current.QuietButton with { Size = WideButton }, "home");

        _continueButtonInactive = part.AddPanel(Theme.Current.Card, "Building on is locked").Node;
        _continueButtonInactive.Add<RowLayout>(row => (row.Spacing, row.Padding, row.Align) = (12, new Insets(24, 12), Align.Center));
        _continueButtonInactive.AddIcon("lock", 30, Theme.Current.Small.Color);
        _continueButtonInactive.AddText(Localization.LocalizeCode("build_on"), Theme.Current.Small);
        // Empty until the level that unlocks building on is filled in.
        _endlessLevelToUnlock = _continueButtonInactive.AddText("", Theme.Current.Small with { Font = Font.Bold });
    }

    private void BuildEndless(UiNode part)
    {
        Color ink = Theme.Current.Ink;
        Label score = part.AddText("", Theme.Current.Heading);
        // The heading's words take the body colour, so that only the number stands out in ink. The
        // two labels below have no style passed and hand on their own colour instead.
        part.Add(new ScoreLabel { Text = score, TextColor = Theme.Current.Body.Color, NumColor = ink });
        Label best = part.AddText("");
        part.Add(new ScoreIndicatorBest { Text = best, TextColor = best.Color, NumColor = ink });
        Label tiles = part.AddText("");
        part.Add(new TilesPlacedIndicator { Text = tiles, TextColor = tiles.Color, NumColor = ink });
        // Hands over the same two exit buttons as the one in the lost part, whichever of them is
        // pressed.
        _exitToMenuEndlessButton = part.AddButton(
            Localization.LocalizeCode("menu"),
            () => LeaveToMenu(_exitToMenuButton.Object, _exitToMenuEndlessButton.Object),
            Theme.Current.Button with { Size = WideButton }, "home");
    }

    /// <summary>
    /// AddAmount returns just the label, so the root is found as its parent. This relies on the
    /// label lying directly in the node that holds the whole line.
    /// </summary>
    private static (UiNode Root, Label Amount) AddReward(UiNode part, string icon)
    {
        Label amount = part.AddAmount(icon);
        return ((UiNode)amount.Object.Parent!, amount);
    }
}
