/*
 * Fills and animates one card of the selection row. Build makes the nodes, Init writes the
 * blueprint's data into them, and SetSelected moves between the two looks. The scaling acts on the
 * inner _scaleRoot, so the root keeps its size while the card grows. Key carries the config's
 * UniqId, by which the panel finds the card to mark.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Selection;

/// <summary>A card with a blueprint's name, its building and its scheme. The whole card is its button, and grows while it is selected.</summary>
public sealed class AdvancedGallerySuperTileSelectionPanelItem : UIElementBase
{
    private static readonly Vector2 Size = new(224, 364);
    private static readonly Vector2 SchemeRoom = new(200, 108);

    private Button _selectButton = null!;
    private UiNode _scaleRoot = null!;
    private UiNode _selectedBackground = null!;
    private UiNode _schemeRoot = null!;
    private Label _nameText = null!;
    private SuperTilePreview _preview = null!;
    private Tween? _tween;

    public string Key { get; private set; } = "";

    public bool IsSelected { get; private set; }

    /// <param name="texture">Null shows a still picture.</param>
    public void Init(SuperTileConfig config, BiomeTypes biome, AdvancedGalleryManager gallery, RenderTexture? texture, Action onClick, bool isInteractable)
    {
        Key = Object.Name = config.UniqId;
        _nameText.Text = Localization.LocalizeCode(config.GetNameKey());
        _preview.Init(config, biome, static room => room.SetupForSmallViews());
        _preview.Show(texture);
        // The scale that fits the scheme into 200 by 108 on both axes, at most 0.9. A size of 400
        // by 108 gives 0.5 and 1, so 0.5 is used; 100 by 54 gives 2 and 2, so 0.9 is used.
        Vector2 fit = SchemeRoom / gallery.SetupSuperTileScheme(_schemeRoot, config, biome);
        _schemeRoot.LocalScale = new Vector3(MathF.Min(0.9f, MathF.Min(fit.X, fit.Y)));

        // Switched off, not only made uninteractable, which would grey the card out.
        _selectButton.Enabled = _selectButton.IsInteractable = isInteractable;
        _selectButton.Clicked.Subscribe(_ => onClick());
    }

    public void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        // A tween still running would go on changing the same scale, and a selection cut short
        // could switch the background on after the card was deselected.
        _tween?.Kill();
        if (isSelected)
        {
            // A short dip, then growth to 1.1, with the background switched on in between. The dip
            // goes 0.1 below the scale of the card's root, but not below 0.8: 1 gives 0.9, and
            // 0.85 gives 0.8 instead of 0.75.
            _tween = new Sequence()
                .Append(_scaleRoot.ScaleTo(Vector3.Max(new Vector3(0.8f), Object.LocalScale - new Vector3(0.1f)), 0.1f).Ease(Ease.OutCubic))
                .Append(() => _selectedBackground.SetActive(true))
                .Append(_scaleRoot.ScaleTo(1.1f, 0.2f).Ease(Ease.OutBack))
                .TiedTo(this);
        }
        else
        {
            _selectedBackground.SetActive(false);
            _tween = _scaleRoot.ScaleTo(0.9f, 0.2f).Ease(Ease.OutBack).TiedTo(this);
        }
    }

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        // At its largest settled scale, 1.1, the card measures 246.4 by 400.4, which fits the
        // root's 252 by 424.
        root.SizeDelta = Size + new Vector2(28, 60); // Room to grow.
        _selectButton = root.Add<Button>();
        theme.ButtonMade?.Invoke(_selectButton);

        _scaleRoot = root.AddChild("Card").At(Align.Center, Size);
        _selectedBackground = _scaleRoot.AddPanel(new PanelStyle(new PanelShape { Radius = theme.Card.Shape.Radius + 6 }, theme.BrightAccent), "Selected").Node;
        // Reaches 6 beyond the card on each side, matching the 6 added to the corner radius, so
        // the border is even around the face.
        _selectedBackground.Fill(new Insets(-6)).SetActive(false);
        _scaleRoot.AddPanel(theme.Card, "Face").Node.Fill();

        _preview = SuperTilePreview.AddTo(_scaleRoot, Size.X - 4, below: 34);
        _nameText = _scaleRoot.AddBlueprintName();
        // The offset from the centre is 12 + (108 - 364) / 2 = -116, which puts the scheme's lower
        // edge 12 above the card's.
        _schemeRoot = _scaleRoot.AddChild("Scheme").At(Align.Center, SchemeRoom, new Vector2(0, 12 + (SchemeRoom.Y - Size.Y) / 2));
    }
}
