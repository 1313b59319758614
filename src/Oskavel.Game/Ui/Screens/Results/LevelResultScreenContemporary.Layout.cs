/*
 * Lays out the card of the contemporary skin: six parts, one for each state but None, under a
 * ribbon that all of them share. Build creates everything once and keeps the nodes that change
 * with the session in fields, so entering a state only fills and switches them. The order of calls
 * within a part is its order from top to bottom, and the buttons come last in those for losing,
 * the reward and winning.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Talents.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using static Oskavel.Game.Ui.Screens.Results.ResultLooks;

namespace Oskavel.Game.Ui.Screens.Results;

public sealed partial class LevelResultScreenContemporary
{
    /// <summary>
    /// It belongs to the card and not to a part, so it stays while the parts change, and its text
    /// has to be set for each state.
    /// </summary>
    private Ribbon _ribbon = null!;
    private Group _failedBackground = null!;
    private Label _failedDescription = null!;
    private UiNode _failedScoreRoot = null!;
    private Label _failedScoreLabel = null!;
    private UiNode _failedGoals = null!;
    private Image _rewardEmblem = null!;
    private Label _rewardCaption = null!;
    private Label _rewardLabel = null!;
    private Label _hardRewardLabel = null!;
    private AuthoredTween _rewardPulse = null!;
    private PerkSoftLevelResultUI _perkSoftLevelResultUI = null!;
    private LevelResultUnlocksUI _levelResultUnlocksUI = null!;
    private Label _wonLevelLabel = null!;
    private OpenedList _openedList = null!;
    private NextLevelPreview _nextLevelPreview = null!;

    protected override void Build(UiNode root)
    {
        // The 72 is the padding of 36 on both sides, which leaves InnerWidth for the content. The
        // padding with the overhang keeps the parts clear of the ribbon.
        UiNode card = AddCard(root, InnerWidth + 72, new Insets(36, 36, 36, Ribbon.Overhang + 18));
        // The ribbon sticks out of the card, so both components that place the card must count the
        // same extra height.
        card.Require<FitsScreen>().Overhang = card.Require<CardBesideLand>().Overhang = Ribbon.Overhang;
        BuildLose(AddPart(card, States.Lose, spacing: 18));
        BuildChest(AddPart(card, States.Chest, spacing: 16));
        BuildReward(AddPart(card, States.Reward, spacing: 16));
        _levelResultUnlocksUI = LevelResultUnlocksUI.Template.Create(AddPart(card, States.Unlocks, spacing: 0));
        BuildWin(AddPart(card, States.Win, spacing: 12));
        UiNode endless = AddPart(card, States.Endless, spacing: 16);
        endless.AddEmblem("endless", ContemporaryLooks.Ivory);
        AddEndlessSummary(endless);

        // The ribbon is twice the overhang high and is moved up by one overhang, so half of it
        // lies above the card's edge and half on the card.
        _ribbon = Ribbon.AddTo(card, "", Theme.Current.Banner!);
        ((UiNode)_ribbon.Object).AlongTop(2 * Ribbon.Overhang, below: -Ribbon.Overhang, sides: 64);
        root.AddWallet(Align.TopLeft);
    }

    private void BuildLose(UiNode part)
    {
        UiNode progress = part.AddChild("How far it got");
        progress.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (14, Align.Top));
        // This group covers the description, the goals and the score together but not the buttons,
        // which are added to the part itself.
        _failedBackground = progress.Add<Group>();
        _failedDescription = progress.AddText("");
        progress.AddCaption(Localization.LocalizeCode("goals_inprogress_label"), CaptionLine);
        _failedGoals = progress.AddRow("Goals", spacing: 12);
        _failedScoreRoot = progress.AddPanel(Theme.Current.Card, "Score").Node;
        _failedScoreRoot.Add(new ColumnLayout { Spacing = 10, Padding = new Insets(30, 22), Align = Align.Center });
        _failedScoreLabel = _failedScoreRoot.AddText("", Theme.Current.Title);
        // The text from FailedScoreText begins with sprite 0, which is this star.
        _failedScoreLabel.Icons = [Sprites.Get("star")];
        _failedScoreRoot.Add(new ScoreIndicatorSessionsFull { FillImage = _failedScoreRoot.AddFill() });
        AddLoseButtons(part);
    }

    private void BuildChest(UiNode part)
    {
        UiNode place = part.AddChild(new UiNode("Chest") { SizeDelta = new Vector2(InnerWidth, 180) });
        place.AddRays(280);
        UiNode chest = place.AddIcon("chest", 176).Node;
        chest.Add(new AuthoredTween("Rattle", Rattle) { PlaysAtStart = true });
        part.AddCaption(Localization.LocalizeCode("chests_level_caption"), CaptionLine);
        // The button takes a plain action, so the task of the async handler goes to TaskUtils
        // instead of being dropped.
        part.AddButton(Localization.LocalizeCode("chests_open"), () => TaskUtils.AvoidUnobserved(OnCollectChestPressed()), WideButton);

        // Each round waits 1.2 seconds and shakes for 0.6, so the chest moves once in 1.8 seconds.
        // It turns only about the z axis and so stays flat on the screen.
        static Tween Rattle(SceneObject node) => new Sequence().AppendPause(1.2f).Append(node.ShakeRotation(0.6f, new Vector3(0, 0, 14))).LoopForever();
    }

    private void BuildReward(UiNode part)
    {
        _rewardEmblem = part.AddEmblem("star", ContemporaryLooks.Lake);
        _rewardCaption = part.AddCaption("", CaptionLine);
        UiNode amounts = part.AddRow("Amounts", spacing: 36);
        _rewardLabel = AddAmount("coin");
        _hardRewardLabel = AddAmount("gem");
        // The tween sits on the row, so coins and gems grow together.
        _rewardPulse = amounts.Add(new AuthoredTween("Grow", static node => node.PunchScale(new Vector3(0.25f), 0.5f, vibrato: 2, elasticity: 0)));
        // The perk hangs two levels above the emblem's picture, so it depends on how AddEmblem
        // nests its nodes. A change there moves the perk to another parent.
        _perkSoftLevelResultUI = new UITemplate<PerkSoftLevelResultUI>().Create(_rewardEmblem.Object.Parent!.Parent);
        var perk = (UiNode)_perkSoftLevelResultUI.Object;
        // Only the width is replaced, by 172; the height stays that of the template. The offset
        // pushes it 16 past the right edge.
        perk.At(Align.BottomRight, perk.SizeDelta with { X = 172 }, new Vector2(16, 0));
        AddRewardButtons(part);

        // Returns just the number's label. Its parent is the row with the icon, so that is the
        // node to switch when the whole amount should go.
        Label AddAmount(string icon)
        {
            UiNode amount = amounts.AddRow($"Reward of {icon}s", spacing: 10);
            amount.AddIcon(icon, 64);
            return amount.AddText("", Theme.Current.Title);
        }
    }

    private void BuildWin(UiNode part)
    {
        UiNode summary = part.AddRow("Summary", spacing: 24);
        _wonLevelLabel = summary.AddText("", Theme.Current.Heading);
        UiNode stars = summary.AddRow("Stars", spacing: 8);
        stars.AddIcon("star", 40);
        // The indicator writes the count into the label, which is why it starts empty.
        stars.Add(new ScoreIndicator { ScoreText = stars.AddText("", Theme.Current.Heading), Bounce = stars.AddPulse() });
        _openedList = OpenedList.Template.Create(part);
        _nextLevelPreview = NextLevelPreview.Template.Create(part);
        // At 260 by 64 the button back to the board is smaller than the one to the map, which has
        // the wide size of 380 by 84.
        AddWinButtons(part, carryOnSize: new Vector2(260, 64));
    }
}
