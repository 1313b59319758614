/*
 * Lays out boosters as a scrolling grid of toggles with a description below, which a subclass
 * words through Describe. Build makes the card, the scroll view, the grid with its toggle group
 * and the label; SetData then fills them and can be called again, since it first removes the
 * previous cells. Each cell's toggle is registered with the group, which keeps one checked, and
 * its change to checked writes the description.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>A grid of boosters, given by their ids. A tap on one shows what it does.</summary>
/// <param name="minSlotsCount">Empty cells fill the grid up to so many.</param>
public abstract class BonusViewPopupBase(UISetTypes skin, int minSlotsCount) : PopupWithData<IReadOnlyReactiveMap<int, BaseBoosterHandler>>
{
    private const int SlotsColumns = 3, ShownRows = 3;
    private const float Width = 420, Gap = 12;

    /// <summary>
    /// Three columns with two gaps of 12 in a width of 420 leave (420 - 24) / 3 = 132 for each
    /// cell.
    /// </summary>
    private static readonly Vector2 CellSize = new((Width - (SlotsColumns - 1) * Gap) / SlotsColumns, 104);

    private ScrollView _scroll = null!;
    private ExtendedToggleGroup _container = null!;
    private Label _currentBonusDescription = null!;

    /// <summary>
    /// Both skins answer with this base type, the same one that the button names when it opens the
    /// popup.
    /// </summary>
    public override Type GetViewType() => typeof(BonusViewPopupBase);

    public override void SetData(IReadOnlyReactiveMap<int, BaseBoosterHandler> data)
    {
        BiomeTypes biome = Runtime.Current.World.Require<GameManager>().Session.Value?.Biome.Value ?? default;
        var grid = (UiNode)_container.Object;
        // The group lets go of the old toggles before their nodes are destroyed, so it keeps no
        // checked toggle from the earlier data.
        _container.Clear();
        grid.DestroyAllChildren(isImmediate: false);
        _currentBonusDescription.Text = Localization.LocalizeCode(data.Count > 0 ? "boosters_choose" : "boosters_empty");
        foreach (BaseBoosterHandler booster in data.Values)
        {
            BoosterInfoToggle cell = BoosterInfoToggle.Template.Create(grid);
            cell.SetData(booster, biome, skin);
            _container.Register(cell.Toggle);
            // Changes to unchecked are filtered out, so a second tap on the chosen cell leaves its
            // description in place.
            cell.Toggle.Changed.Where(static isOn => isOn).Subscribe(_ => _currentBonusDescription.Text = Describe(booster, biome));
        }

        for (int blanks = data.Count <= minSlotsCount ? minSlotsCount - data.Count : data.Count % SlotsColumns; blanks > 0; blanks--)
            grid.AddPanel(Theme.Current.Card, "Empty cell").Alpha = 0.45f;
        // When there are more boosters than fit, a part of the next row shows that the list goes on.
        float rows = data.Count > SlotsColumns * ShownRows ? ShownRows + 0.4f : ShownRows;
        // Each row takes 104 + 12, plus one gap at the end: 3 rows give 360, and 3.4 rows give
        // 406.4.
        _scroll.Node.SizeDelta = new Vector2(Width + 2 * Gap, rows * (CellSize.Y + Gap) + Gap);
        _scroll.NormalizedPosition = Vector2.One;
    }

    protected abstract string Describe(BaseBoosterHandler booster, BiomeTypes biome);

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("boosters_title"), Width + 110);
        _scroll = card.AddList(padding: new Insets(Gap));
        UiNode grid = _scroll.Content!.AddChild("Boosters grid");
        grid.Add(new GridLayout { Columns = SlotsColumns, CellSize = CellSize, Spacing = new Vector2(Gap) });
        _container = grid.Add<ExtendedToggleGroup>();

        // A place of fixed height, so that the card keeps its size when the text changes.
        _currentBonusDescription = card.AddChild(new UiNode("Description") { SizeDelta = new Vector2(Width, 96) }).AddText("");
        _currentBonusDescription.Node.Fill();
        _currentBonusDescription.FitsRoom = true;
    }
}
