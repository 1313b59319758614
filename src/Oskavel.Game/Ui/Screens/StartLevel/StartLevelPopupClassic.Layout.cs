using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Screens.StartLevel;

public sealed partial class StartLevelPopupClassic
{
    private const float FactWidth = 250;

    private Button _playButton = null!;
    private Button _continueButton = null!;
    private Button _buildOnButton = null!;
    private Button _restartButton = null!;
    private Label _scoreToWinLabel = null!;
    private Label _scoreToWin = null!;
    private Label _rewardCount = null!;
    private Label _rewardHardCount = null!;
    private Image _biomeImage = null!;
    private SpriteChangeByIndex _typeSign = null!;
    private TooltipButton _typeTooltip = null!;
    private UiNode _goalRoot = null!;
    private UiNode _goalLine = null!;
    private UiNode _rewardRoot = null!;
    private UiNode _endlessRoot = null!;
    private Label _freePlayNote = null!;
    private Label _bonusText = null!;
    private CoverTypesContainer _coverTypesContainer = null!;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "");
        AddPicture(card);

        UiNode facts = card.AddRow("Facts", spacing: 20);
        facts.Require<RowLayout>().FillsAcross = true;
        (_goalRoot, _scoreToWinLabel, _scoreToWin) = AddFact(facts, "Goal", "star");
        _goalLine = facts.AddRow("Goals", spacing: 12);
        (_rewardRoot, Label rewardLabel, _rewardCount) = AddFact(facts, "Reward", "coin");
        rewardLabel.Text = Localization.LocalizeCode("start_level_reward_label");
        _rewardHardCount = AddAmount((UiNode)_rewardCount.Object.Parent!, "gem");
        _freePlayNote = card.AddText(Localization.LocalizeCode("free_play_note"), Theme.Current.Small);
        _bonusText = card.AddText("");
        _endlessRoot = card.AddChild("Endless");
        _endlessRoot.Add<ColumnLayout>(column => column.Align = Align.Top);
        _endlessRoot.AddText(Localization.LocalizeCode("start_endless_descr"));
        _coverTypesContainer = CoverTypesContainer.AddTo(card, 64, isNamedByTap: true);

        ButtonStyle wide = Theme.Current.Button with { Size = new Vector2(400, 88) };
        _playButton = card.AddButton(Localization.LocalizeCode("play"), Play, wide, "play");
        _continueButton = card.AddButton(Localization.LocalizeCode("continue"), Continue, wide, "play");
        _buildOnButton = card.AddButton(Localization.LocalizeCode("build_on"), BuildOn, wide, "lands");
        _restartButton = card.AddButton(
            Localization.LocalizeCode("restart"), Restart, Theme.Current.QuietButton with { Size = new Vector2(400, 76), IconSize = 34 }, "rotate");
    }

    /// <summary>The biome, with the sign of the level's type on its edge.</summary>
    private void AddPicture(UiNode card)
    {
        _biomeImage = card.AddBiomeImage(new Vector2(520, 170));
        Image sign = ((UiNode)_biomeImage.Node.Parent!).AddPanel(Theme.Current.Knob with { Shape = new PanelShape { Radius = 32, Shadow = 10, ShadowDrop = 3 } }, "Sign");
        sign.Node.At(Align.BottomRight, new Vector2(64), new Vector2(-14, -14));
        _typeTooltip = sign.Node.AddTooltipButton();
        Image icon = sign.Node.AddIcon("tile", 40);
        _typeSign = sign.Node.Add(new SpriteChangeByIndex
        {
            Image = icon,
            Sprites = [.. new[] { "tile", "crown", "endless", "gift", "map" }.Select(Sprites.Get)],
        });
    }

    private static (UiNode Root, Label Title, Label Text) AddFact(UiNode parent, string name, string icon)
    {
        UiNode fact = parent.AddPanel(Theme.Current.Card, name).Node;
        fact.Add(new ColumnLayout { Spacing = 4, Padding = new Insets(18, 14), Align = Align.Center });
        fact.Add<LayoutItem>(item => item.MinWidth = FactWidth);
        Label title = fact.AddText("", Theme.Current.Small);
        return (fact, title, AddAmount(fact.AddRow("Amounts", spacing: 16), icon));
    }

    private static Label AddAmount(UiNode row, string icon)
    {
        Label amount = row.AddText("", Theme.Current.Title);
        (amount.Icons, amount.Wraps) = ([Sprites.Get(icon)], false);
        return amount;
    }
}
