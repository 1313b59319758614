/*
 * Shows the state of RegionsEditorController as text and as tints on the board, and passes button
 * clicks on to it. Index and painting state arrive through subscriptions. A price or a draft
 * changes without such a signal, so their handlers call ShowRegion themselves. The tints are drawn
 * anew in every late frame from the controller's regions, so they follow each edit without being
 * told.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features.Regions.Layouts;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor.Modes;

/// <summary>The controls for painting regions, and the regions as tints on the board.</summary>
public sealed class RegionsEditorView() : LevelEditorModeView(LevelEditorModes.Regions)
{
    private const float TintAlpha = 0.1f;
    private const float SelectedHeight = 0.1f;

    /// <summary>Just above the tiles, so that a tint doesn't flicker on them.</summary>
    private const float TintHeight = 0.02f;

    /// <summary>
    /// Regions beyond the sixth start over: index 7 takes colour 7 % 6 = 1.
    /// </summary>
    private static readonly Color[] Colors = [new(1, 0, 0), new(0, 0, 0), new(0, 0, 1), new(1, 0, 1), new(1, 0.92156863f, 0.015686275f), new(0, 1, 1)];

    private readonly Mesh _hexMesh = MeshGenerator.GetHexMesh();
    private readonly Material[] _materials = Array.ConvertAll(Colors, static color => HexMarks.Paint(color.WithAlpha(TintAlpha)));
    private readonly Material _startMaterial = HexMarks.Paint(Color.Black);
    private readonly Material _selectedMaterial = HexMarks.Paint(new Color(0, 1, 0));
    private RegionsEditorController _controller = null!;
    private HexMarks _marks = null!;
    private Label _paintingText = null!;
    private Label _currentRegionIndexText = null!;
    private Label _currentRegionUnlockPriceText = null!;
    /// <summary>
    /// Holds what was typed until "Set price" applies it to the current region.
    /// </summary>
    private int _currentUnlockPrice;

    protected override void Build(UiNode root)
    {
        UiNode row = root.AddChild("Painting").AsRow();
        _paintingText = row.AddCaption("");
        // The controller is looked up in OnWake, so the lambdas read the field at the click
        // instead of capturing its value here.
        row.AddButton("Switch", () => _controller.ToggleEditorMode(), DevLooks.Button);

        row = root.AddChild("Region").AsRow();
        row.AddCaption("Region");
        _currentRegionIndexText = row.AddCaption("");
        row.AddButton("Add region", () => _controller.AddRegion(), DevLooks.Button);

        row = root.AddChild("Price").AsRow();
        row.AddCaption("Price");
        _currentRegionUnlockPriceText = row.AddCaption("0");
        AddNumberField(row, "Unlock price", "Failed to set RegionUnlockPrice!", price => _currentUnlockPrice = price);
        row.AddButton("Set price", SetCurrentRegionUnlockPrice, DevLooks.Button);

        AddAction(root, "Replace all by a draft", Draft);
        root.AddParagraph("Shift-click takes a place out of its region.", DevLooks.Small);
    }

    protected override void OnWake()
    {
        base.OnWake();
        // LevelEditorManager creates this controller in its own OnWake, and must have done so by
        // now.
        _controller = _levelEditorManager.GetController<RegionsEditorController>()!;
        // The marks hang on the controller's object, not on this UI node, so they lie on the board
        // and are not removed together with the view.
        _marks = new HexMarks(_controller.Object);
        _controller.CurRegionIndex.Subscribe(_ => ShowRegion()).AddTo(_compositeDisposable);
        _controller.IsEditorTurnedOn.Subscribe(isOn => _paintingText.Text = isOn ? "Painting is on" : "Painting is off").AddTo(_compositeDisposable);
    }

    protected override void OnLateFrame()
    {
        if (_controller.IsActive)
            DrawRegions();
        // Runs in the other modes too, where nothing was drawn, and so hides the tints after a
        // switch.
        _marks.EndFrame();
    }

    protected override void OnDisable()
    {
        // No late frame comes while the view is disabled, so the marks must be hidden here. The
        // last EndFrame reset the count to 0, hence this one hides them all. If the controller is
        // gone, so is the object that carries the marks.
        if (_controller.Alive())
            _marks.EndFrame();
    }

    private void SetCurrentRegionUnlockPrice()
    {
        _controller.SetRegionUnlockPrice(_currentUnlockPrice);
        ShowRegion();
    }

    private void Draft()
    {
        _controller.Draft();
        ShowRegion();
    }

    private void ShowRegion()
    {
        _currentRegionIndexText.Text = $"{_controller.CurRegionIndex.Value}";
        // Without a region the index still shows, and the price text keeps its last value.
        if (_controller.CurrentRegion is { } region)
            _currentRegionUnlockPriceText.Text = $"{region.UnlockPrice}";
    }

    private void DrawRegions()
    {
        // The position in the list picks the colour, so it has to agree with the controller's
        // index. A region whose Hexes is null draws nothing.
        foreach ((int index, RegionInfo region) in _controller.Regions.Index())
        {
            foreach (HexCoord place in region.Hexes ?? [])
            {
                // Places of the current region get two marks: this higher one, and below it the
                // tint that every region has.
                if (index == _controller.CurRegionIndex.Value)
                    _marks.Draw(place, _hexMesh, _selectedMaterial, SelectedHeight);
                _marks.Draw(place, _hexMesh, _materials[index % _materials.Length], TintHeight);
            }
        }

        _marks.Draw(_controller.StartPosition, _hexMesh, _startMaterial, TintHeight);
    }
}
