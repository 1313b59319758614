/*
 * Builds the popup's card and ties its controls to the tile builder. Build makes the title row,
 * then the stage with the preview and six places for side buttons, then the column of controls.
 * The controls pass their picks on as indexes or values and hold no tile state. OnFrame places
 * stage and controls as two equal squares, so that one tree of nodes serves both window shapes.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>The preview with its ring of side buttons, and the other controls: beside it in a wide window, below it in an upright one.</summary>
public sealed partial class TileBuilderPopup
{
    /// <summary>
    /// The edge of one square, stage or controls. The card is two of them long plus the title: 1120
    /// by 620 when wide, 560 by 1180 when upright.
    /// </summary>
    private const float HalfSide = 560;
    private const float TitleHeight = 60;
    private const float RingRadius = 232;

    private UiNode _card = null!;
    private UiNode _templatePanelRoot = null!;
    private UiNode _setAllRoot = null!;
    private TextureImage _preview = null!;
    private Label _tileNameLabel = null!;
    private Label _statusLabel = null!;
    private Dropdown _biomeDropdown = null!;
    private Dropdown _tileLvl = null!;
    private Dropdown _uniqDropdown = null!;
    private Dropdown _productionDropdown = null!;
    private Dropdown _superTilesDropdown = null!;
    private UiNode _stage = null!;
    private UiNode _controls = null!;

    protected override void Build(UiNode root)
    {
        _card = root.AddPanel(DevLooks.Panel, "Card").Node;
        _card.Add<FitsScreen>();
        UiNode title = _card.AddChild("Title").AlongTop(DevLooks.RowHeight, DevLooks.Margin, DevLooks.Margin).AsRow();
        _tileNameLabel = title.AddCaption("", DevLooks.Heading);
        CloseButton = title.AddButton("Close", style: DevLooks.Button);
        BuildStage();
        BuildControls();
    }

    protected override void OnFrame()
    {
        // Worked out anew on each call, so the card follows a window that changes its shape. A
        // square window counts as wide.
        bool isWide = RectTransform.Size.X >= RectTransform.Size.Y;
        var half = new Vector2(HalfSide);
        _card.SizeDelta = half * (isWide ? new Vector2(2, 1) : new Vector2(1, 2)) + new Vector2(0, TitleHeight);
        _stage.At(Align.TopLeft, half, new Vector2(0, -TitleHeight));
        // The bottom right corner suits both shapes: it is the right half of a wide card and the
        // lower half of an upright one. The stage likewise stays at the top left, under the title.
        _controls.At(Align.BottomRight, half);
    }

    /// <summary>
    /// The dropdown starts without options. onPick receives the position of the picked entry, so
    /// the options must be filled in the order that the handler expects.
    /// </summary>
    private static Dropdown AddChoice(UiNode column, string name, Action<int> onPick)
    {
        UiNode row = AddNamedRow(column, name);
        Dropdown dropdown = row.AddDropdown([], DevLooks.Button, DevLooks.Panel);
        dropdown.Node.Stretch();
        dropdown.Picked.Subscribe(onPick);
        return dropdown;
    }

    private static UiNode AddNamedRow(UiNode column, string name)
    {
        UiNode row = column.AddChild(name).AsRow();
        // Equal minimum and preferred widths make the controls of all rows begin at the same
        // place.
        row.AddParagraph(name).Node.Add<LayoutItem>(static item => (item.MinWidth, item.PreferredWidth) = (170, 170));
        return row;
    }

    private void BuildStage()
    {
        _stage = _card.AddChild("Stage");
        _stage.AddPanel(DevLooks.Row).Node.Fill(new Insets(DevLooks.Margin, DevLooks.Margin, DevLooks.Margin, 0));
        _preview = _stage.AddChild("Preview").At(Align.Center, new Vector2(430), new Vector2(0, 24)).Add<TextureImage>();
        // Has no size, so the places below are measured from a single point, the centre of the
        // ring.
        _templatePanelRoot = _stage.AddChild("Sides").At(Align.Center, Vector2.Zero, new Vector2(0, 16));
        for (int side = 0; side < 6; side++)
        {
            // Normalizing drops the length of the sector direction, so all six places lie 232 from
            // the centre.
            UiNode node = _templatePanelRoot.AddChild("Place of a side")
                .At(Align.Center, Vector2.Zero, Vector2.Normalize(HexCoord.GetSectorDirection(side)) * RingRadius);
            Label label = node.AddText("", DevLooks.Small);
            label.Node.At(Align.Center, new Vector2(120, 24), new Vector2(0, -40));
            // Nodes and labels are added in the order of the sides, so an index into either list
            // is the side's number.
            _sideNodes.Add(node);
            _labels.Add(label);
        }
    }

    private void BuildControls()
    {
        _controls = _card.AddChild("Controls").AsColumn(new Insets(DevLooks.Margin, DevLooks.Margin, DevLooks.Margin, 0));
        _setAllRoot = _controls.AddChild("All sides");
        _setAllRoot.Add<FlowLayout>(static flow => flow.Spacing = new Vector2(DevLooks.Gap));
        // The entries must be in the order of _biomes, which translates the index back to a biome.
        _biomeDropdown = AddChoice(_controls, "Biome", index => ChooseBiome(_biomes[index]));
        _tileLvl = AddChoice(_controls, "Level", ChooseLevel);
        // The builder looks the index up in the list of its current biome, so the entries must
        // come from that same biome.
        _uniqDropdown = AddChoice(_controls, "Unique", index => _tileBuilder.SetUniqCover(index));
        // Shifted by one: entry 0 becomes -1, which finds no cover and changes nothing, and entry
        // 1 takes the first production cover. The unique and super tile lists have no such shift.
        _productionDropdown = AddChoice(_controls, "Production", index => _tileBuilder.SetProductionTiles(index - 1));
        _superTilesDropdown = AddChoice(_controls, "Super tile", index => _tileBuilder.SetSuperCover(index));

        Slider rotation = AddNamedRow(_controls, "Rotation").AddSlider(0, 360, 0);
        rotation.Node.Stretch();
        rotation.Changed.Subscribe(Turn);
        AddNamedRow(_controls, "Show rarity").AddSwitch(isChecked: true).Changed.Subscribe(isShown => _tileBuilder.ShowRarityIndicator(isShown));

        UiNode row = _controls.AddChild("Tile").AsRow();
        // These lambdas read _tileBuilder when pressed, so Build itself doesn't need the builder.
        row.AddButton("Add to hand", () => _tileBuilder.AddCurrentTileToGame(), DevLooks.MainButton).Node.Stretch();
        row.AddButton("Randomize", () => _tileBuilder.Randomize(), DevLooks.Button).Node.Stretch();
        row.AddButton("Switch shape", () => _tileBuilder.SwitchShapes(), DevLooks.Button).Node.Stretch();
        row = _controls.AddChild("Pictures").AsRow();
        row.AddButton("Save picture", () => _tileBuilder.SaveImage(), DevLooks.Button).Node.Stretch();
        row.AddButton("Start or stop batch", () => _tileBuilder.SaveAllCommonScreenshots(), DevLooks.Button).Node.Stretch();
        _statusLabel = _controls.AddParagraph("", DevLooks.Small);
        (_statusLabel.FitsRoom, _statusLabel.Wraps) = (true, false);
    }
}
