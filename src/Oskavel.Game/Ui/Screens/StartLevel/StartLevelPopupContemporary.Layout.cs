/*
 * Builds the node tree of the contemporary start card and keeps the nodes that depend on the level
 * in fields, which SetData and its helpers fill later. Build adds the blocks in the order in which
 * the card's column stacks them: country, goals and rules, notes, endless part, reward, buttons.
 * Blocks for every kind of level are created together, and SetData then shows or hides them. Texts
 * that depend on the level therefore start empty.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Lands;

namespace Oskavel.Game.Ui.Screens.StartLevel;

public sealed partial class StartLevelPopupContemporary
{
    /// <summary>
    /// Width of the picture and of the row of signs on it. The card itself is 80 wider, 640 in all.
    /// </summary>
    private const float InnerWidth = 560;

    /// <summary>
    /// These fields are null until Build assigns them; the null! only quiets the compiler. Nothing
    /// may read them before that.
    /// </summary>
    private Button _playButton = null!;
    private Button _continueButton = null!;
    private Button _buildOnButton = null!;
    private Button _restartButton = null!;
    private Image _biomeImage = null!;
    private Label _biomeText = null!;
    private UiNode _headerCompletedRoot = null!;
    private UiNode _headerInProgressRoot = null!;
    private UiNode _layoutSign = null!;
    private UiNode _manyCoversSign = null!;
    private UiNode _hardSign = null!;
    private StartLevelCoverTypesContainer _coverTypesContainer = null!;
    private UiNode _goalRoot = null!;
    private Label _scoreToWinLabel = null!;
    private Label _scoreToWin = null!;
    private UiNode _goalLine = null!;
    /// <summary>
    /// The thin line between goals and rules. SetupRules switches it together with _rulesRoot, so
    /// it does not stand there with nothing behind it.
    /// </summary>
    private UiNode _rulesExtraSpaceRoot = null!;
    private UiNode _rulesRoot = null!;
    private UiNode _rewardRoot = null!;
    private UiNode _softRewardRoot = null!;
    private Label _rewardCount = null!;
    private UiNode _hardRewardRoot = null!;
    private Label _rewardHardCount = null!;
    private UiNode _chestRoot = null!;
    private UiNode _endlessRoot = null!;
    private Label _freePlayNote = null!;
    private Label _bonusText = null!;
    /// <summary>
    /// One entry for each cloth image of the ribbon. It stays empty on a card without a ribbon, and
    /// the colour loop in SetData then does nothing.
    /// </summary>
    private IReadOnlyList<ColorChangeByIndex> _colorChangers = [];

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "", width: InnerWidth + 80);
        card.Require<ColumnLayout>().Spacing = 16;
        // SetData picks by position: 0 for an ordinary level, 1 for an Extra one and the last for
        // a completed one. Leaf must therefore stay at the end, and a new colour must not move
        // Plum.
        Color[] colors = [ContemporaryLooks.Terracotta, ContemporaryLooks.Plum, ContemporaryLooks.Leaf];
        _colorChangers = [.. (Ribbon?.Cloth ?? []).Select(part => part.Object.Add(new ColorChangeByIndex { Image = part, Colors = colors }))];

        AddCountry(card);
        AddGoals(card);
        _freePlayNote = card.AddText(Localization.LocalizeCode("free_play_note"), Theme.Current.Small);
        _bonusText = card.AddText("");
        _endlessRoot = card.AddChild("Endless");
        _endlessRoot.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (12, Align.Top));
        _endlessRoot.AddText(Localization.LocalizeCode("start_endless_descr"));
        DifficultyDataPanel.AddTo(_endlessRoot);

        // AddReward and the chest below hang their nodes on this field, so it has to be assigned
        // before them. The calls also set the order in the row: label, coin, gem, chest.
        _rewardRoot = card.AddRow("Reward", spacing: 20);
        _rewardRoot.AddText(Localization.LocalizeCode("start_level_reward_label"));
        (_softRewardRoot, _rewardCount) = AddReward("coin");
        (_hardRewardRoot, _rewardHardCount) = AddReward("gem");
        _chestRoot = _rewardRoot.AddIcon("chest", 56).Node;
        _chestRoot.AddTooltipButton("start_level_chest_tooltip");
        AddButtons(card.AddRow("Buttons", spacing: 16));
    }

    /// <summary>The biome's picture, with the covers standing on its lower edge.</summary>
    private void AddCountry(UiNode card)
    {
        const float PictureHeight = 183;
        // The node is 183 + 28 = 211 high. The picture is pinned to its top and the covers to its
        // bottom, so the covers reach 28 below the picture's edge.
        UiNode country = card.AddChild(new UiNode("Country") { SizeDelta = new Vector2(InnerWidth, PictureHeight + 28) });
        _biomeImage = country.AddBiomeImage(new Vector2(InnerWidth, PictureHeight));
        // Tags and signs hang on the parent of the image, not on the image itself. The cast needs
        // AddBiomeImage to keep a UiNode as that parent.
        UiNode picture = ((UiNode)_biomeImage.Object.Parent!).AlongTop(PictureHeight);

        _biomeText = picture.AddTag("", ContemporaryLooks.Earth, "Biome name");
        _biomeText.PlaceTag(Align.TopLeft, new Vector2(12, -12));
        // Both state tags take the same top right corner. That works because SetData shows one
        // only for a completed level and the other only for an uncompleted one.
        _headerCompletedRoot = AddState("goals_complete_title_label", ContemporaryLooks.Leaf, "Completed");
        _headerInProgressRoot = AddState("map_in_progress", ContemporaryLooks.Lake, "In progress");
        // The row starts 54 below the top of the picture, under the biome tag at 12, and gathers
        // its signs at the left.
        UiNode signs = picture.AddRow("Signs", spacing: 8).At(Align.TopLeft, new Vector2(InnerWidth, 36), new Vector2(12, -54));
        signs.Require<RowLayout>().Align = Align.Left;
        _layoutSign = LevelSign.Layout.AddTo(signs);
        _manyCoversSign = LevelSign.ManyCovers.AddTo(signs);
        _hardSign = LevelSign.Hard.AddTo(signs);
        _coverTypesContainer = country.AddRow("Covers", spacing: 0).AlongBottom(StartLevelCoverTypeItem.Side).Add<StartLevelCoverTypesContainer>();

        UiNode AddState(string code, Color color, string name) =>
            picture.AddTag(Localization.LocalizeCode(code), color, name).PlaceTag(Align.TopRight, new Vector2(-12));
    }

    /// <summary>
    /// The rules sit inside _goalRoot, so hiding it for a level without a target hides the rules as
    /// well. The row runs from left to right: score, goals, dividing line, rules.
    /// </summary>
    private void AddGoals(UiNode card)
    {
        _goalRoot = card.AddChild("Goal");
        _goalRoot.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (8, Align.Center));
        _scoreToWinLabel = _goalRoot.AddCaption("", lineWidth: 120);

        UiNode line = _goalRoot.AddRow("Goals and rules", spacing: 16);
        _scoreToWin = line.AddText("", Theme.Current.Title);
        _scoreToWin.Icons = [Sprites.Get("star")];
        _goalLine = line.AddRow("Goals", spacing: 12);
        _rulesExtraSpaceRoot = line.AddLine(new Vector2(4, 84));
        _rulesRoot = line.AddRow("Rules", spacing: 4);
    }

    /// <summary>
    /// Returns the root along with the label, so that SetupRewards can hide the icon and its amount
    /// together when the amount is zero.
    /// </summary>
    private (UiNode Root, Label Amount) AddReward(string icon)
    {
        UiNode reward = _rewardRoot.AddRow(icon, spacing: 6);
        reward.AddIcon(icon, 44);
        return (reward, reward.AddText("", Theme.Current.Heading));
    }

    /// <summary>
    /// Restart beside one main button fills the inner width exactly: 214 + 16 of spacing + 330 =
    /// 560. A change to one of these sizes has to be made up for in another.
    /// </summary>
    private void AddButtons(UiNode row)
    {
        ButtonStyle quiet = Theme.Current.QuietButton with { Size = new Vector2(214, 88), IconSize = 32, Padding = new Insets(16, 8) };
        ButtonStyle main = Theme.Current.Button with { Size = new Vector2(330, 88) };
        _restartButton = row.AddButton(Localization.LocalizeCode("restart"), Restart, quiet, "rotate");
        _playButton = row.AddButton(Localization.LocalizeCode("play"), Play, main, "play");
        _continueButton = row.AddButton(Localization.LocalizeCode("continue"), Continue, main, "play");
        _buildOnButton = row.AddButton(Localization.LocalizeCode("build_on"), BuildOn, main, "lands");
    }
}
