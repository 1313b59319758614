/*
 * Lays out a pill of three parts, a round face with the progress badge and a chip on either side,
 * and keeps their content in step with one quest. Build makes the nodes and has to run before
 * Init, which writes to them. Init then follows the quest and the manager's mode, so the texts
 * change without any call from outside. What it subscribes goes into _compositeDisposable and ends
 * with it.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features.Production.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Quests.Views;

/// <summary>The badge over a quest that is in view, with its level on the left and the tiles that this level pays on the right.</summary>
public sealed class QuestTargetPointerOnScreen() : TargetPointerBase(DisplayTypes.OnScreen)
{
    private const float Width = 186;
    private const float Diameter = 62;
    private const float ChipHeight = 32;

    private UiNode _face = null!;
    private UiNode _levelRoot = null!;
    private Label _levelLabel = null!;
    private Label _rewardCountLabel = null!;

    public ProductionBadge Badge { get; private set; } = null!;

    public void Init(QuestManager questManager, Quest quest)
    {
        Badge.Follow(quest).AddTo(_compositeDisposable);
        // Only the mode is passed on, but a change of the linear level or of the quest's level
        // also reruns the handler, which reads those values afresh.
        questManager.QuestMode.CombineLatest(questManager.LinearLevel, quest.Level, static (mode, _, _) => mode).Subscribe(mode =>
        {
            _levelRoot.SetActive(mode != QuestModes.Linear);
            // Levels count from zero, so level 0 reads as 1.
            _levelLabel.Text = $"{quest.Level.Value + 1}";
            _rewardCountLabel.Text = $"{GetRewardCount()}";
        }).AddTo(_compositeDisposable);
        // Read once here, so a later change of the setting does not reach a pointer that is
        // already set up.
        if (questManager.Config.ShowDebugInfo)
            ProductionSimpleDebugUI.AddTo(_face, quest, GetRewardCount).AddTo(_compositeDisposable);

        // In linear mode a quest's own level does not set its pay, so the shared level is used.
        // Extra rewards are left out. GetQuestReward clamps the level: with rewards of 3 and 5,
        // level 4 shows 5.
        int GetRewardCount() =>
            questManager.GetQuestReward(questManager.QuestMode.Value == QuestModes.Linear ? questManager.LinearLevel.Value : quest.Level.Value);
    }

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        root.SizeDelta = new Vector2(Width, Diameter);
        UiNode lifted = AddLifted(
            new ZoomScaler { UsesHeight = true, ScaleFromZoom = ProductionSimpleTargetPointerOnScreen.ScaleFromHeight, MaxLift = 100 });

        // Both chips reach under the face.
        _levelRoot = AddChip("Level", theme.AccentFace, width: 54, x: -Diameter / 2 - 3);
        // The chip spans x from -61 to -7 and the face starts at -31, so the right inset of 26
        // keeps the number clear of the 24 units that are covered.
        _levelLabel = AddLabel(_levelRoot, left: 8, right: 26);
        _levelLabel.Color = Color.White;
        // Centred at 51, it spans x from 9 to 93, which is half of Width; changing its width or
        // offset calls for a new Width.
        UiNode reward = AddChip("Level reward", theme.Panel.Color, width: 84, x: Diameter / 2 + 20);
        reward.AddIcon("tile", 24).Node.At(Align.Left, new Vector2(24), new Vector2(25, 0));
        _rewardCountLabel = AddLabel(reward, left: 50, right: 8);

        // Added after the chips so that it lies over their inner ends.
        _face = AddChip("Face", theme.Panel.Color, Diameter, x: 0, Diameter);
        ArrowRect = _face.AddIcon("pin", Diameter * 1.6f, theme.Panel.Color).Node;
        Badge = ProductionBadge.AddTo(_face, Diameter - 8, rewardOffset: new Vector2(Diameter / 2 + 36, 0)); // Covers the right chip.

        // A radius of half the height gives round ends, and turns the face, as wide as it is high,
        // into a circle.
        UiNode AddChip(string name, Color color, float width, float x, float height = ChipHeight) => lifted
            .AddBackground(new PanelStyle(new PanelShape { Radius = height / 2, Shadow = 8 }, color), name)
            .At(Align.Center, new Vector2(width, height), new Vector2(x, 0));

        static Label AddLabel(UiNode chip, float left, float right)
        {
            Label label = chip.AddNumber(left, right);
            label.FontSize = 22;
            return label;
        }
    }
}
