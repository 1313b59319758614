/*
 * Lays out a heading with icon, name and counter above a grid, and keeps the counter up to date.
 * Build makes the widgets that Init fills, so it has to run first. The landmarks' page then puts
 * its cards into the grid and lists their tiles here, and it hides the whole tray when the filters
 * let none of them through.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>A tray for the cards of the landmarks of one cover. Its heading counts those that the player has.</summary>
public sealed class AdvancedGalleryCoverTypeSeparator : UIElementBase
{
    private Image _icon = null!;
    private Label _textLabel = null!;
    private Label _textProgress = null!;
    private UiNode _badgeCompleted = null!;

    /// <summary>The parent of its cards.</summary>
    public UiNode Cards { get; private set; } = null!;

    /// <summary>
    /// The page adds each tile as it makes the card. The list serves the filters only; the counter
    /// doesn't use it.
    /// </summary>
    public List<UniqueTile> ChildUniqueTiles { get; } = [];

    /// <summary>
    /// To be called once per tray, since each call adds another subscription.
    /// </summary>
    public void Init(AdvancedGalleryManager gallery, CoverTypes cover, BiomeTypes biome)
    {
        var covers = ConfigAssets.Get<CoverTypesConfig>();
        Object.Name = $"{cover}";
        _icon.Sprite = covers.GetSprite(biome, cover);
        _textLabel.Text = Localization.LocalizeCode(covers.GetNameKey(biome, cover));
        // The prepended value fills the counter at once, before anything is unlocked. Both numbers
        // are asked of the manager anew each time, so they are right even while the page is still
        // adding cards frame by frame.
        gallery.Model.AfterRoll(gallery.OnUniqueTileUnlockedAsObservable.AsUnitObservable()).Prepend(Unit.Default)
            .Subscribe(_ => UpdateProgressText(gallery.GetUnlockedUniqueTilesCount(biome, cover), gallery.GetTotalUniqueTilesCount(biome, cover)))
            .AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        root.Add<Image>((theme.Card with { Color = theme.Track.Color }).ApplyTo);
        root.Add(new ColumnLayout { Padding = new Insets(8, 10, 8, 6), Spacing = 4, FillsAcross = true });
        UiNode heading = root.AddChild("Heading");
        heading.SizeDelta = new Vector2(0, 36);
        _icon = heading.AddIcon("cover_hidden", 0);
        _icon.Node.At(Align.Left, new Vector2(34), new Vector2(2, 0));
        _badgeCompleted = _icon.Node.AddDisc("Complete", diameter: 20, theme.BrightAccent).Node.At(Align.BottomRight, new Vector2(20), new Vector2(1, -2));
        _badgeCompleted.AddIcon("check", 14);
        _textLabel = heading.AddFittedText(theme.Heading with { Size = 22 });
        // The insets keep the name clear of its neighbours: the icon ends at 2 + 34 = 36 from the
        // left, and the counter takes 42 + 4 = 46 from the right.
        _textLabel.Node.Fill(new Insets(44, 0, 48, 0));
        _textProgress = heading.AddFittedText(theme.Body with { Size = 20, Font = Font.Bold });
        _textProgress.Node.At(Align.Right, new Vector2(42, 36), new Vector2(-4, 0));
        (_textLabel.Align, _textProgress.Align) = (Align.Left, Align.Right);
        // The cards get a node of their own, so that the grid arranges them alone and the column
        // keeps the heading above them.
        Cards = root.AddChild("Cards");
        Cards.Add(new GridLayout { CellSize = AdvancedGalleryUniqueTileView.Size, Spacing = new Vector2(10), Align = Align.Top });
    }

    private void UpdateProgressText(int current, int total)
    {
        _textProgress.Text = $"{current}/{total}";
        // The check mark shows only for a full set: 3/4 hides it, 4/4 shows it.
        _badgeCompleted.SetActive(current == total);
    }
}
