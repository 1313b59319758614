/*
 * Draws one biome in the bar and selects it on a tap. Build makes all parts, Init ties them to a
 * biome, and Refresh sets what depends on progress, selection and rewards. Refresh reads the
 * manager, so it needs Init first, and it has to be called again whenever one of these changes. A
 * tap goes through Choose, which only writes to the manager's model and leaves the button's own
 * look to the next Refresh.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>Chooses a biome. It shows a crown for each complete page, or the level at which the biome is reached.</summary>
public sealed class AdvancedGalleryBiomeButton : UIElementBase
{
    /// <summary>
    /// Also the height of the block with the name and the lower row, so a lower button would be
    /// smaller than its contents.
    /// </summary>
    public const float LeastHeight = 68;

    public static readonly Vector2 Size = new(220, 88);

    /// <summary>
    /// Filled once in Build with a crown for each page; Refresh only recolours them.
    /// </summary>
    private readonly Dictionary<GalleryPage, Image> _crowns = [];
    private AdvancedGalleryManager _manager = null!;
    private Image _background = null!;
    private UiNode _selectedMarker = null!;
    private Label _nameText = null!;
    private UiNode _crownsRoot = null!;
    private UiNode _crownPrize = null!;
    private UiNode _lockRoot = null!;
    private Label _textLevelLock = null!;
    private UiNode _notificationIcon = null!;
    private int _biomeUnlockLevel;

    public BiomeTypes Biome { get; private set; }

    /// <summary>
    /// Progress equal to the level's id is enough: with id 12 the biome is locked at 11 and open at
    /// 12.
    /// </summary>
    public bool IsLockedByLevel => GameModel.Progress < _biomeUnlockLevel;

    private bool IsSelected => _manager.Model.SelectedBiome.Value == Biome;

    /// <param name="index">Its position in the bar.</param>
    /// <param name="unlockLevel">The id of the biome's first main level.</param>
    public void Init(AdvancedGalleryManager manager, BiomeTypes biome, int index, int unlockLevel)
    {
        (_manager, Biome, _biomeUnlockLevel) = (manager, biome, unlockLevel);
        Object.Name = $"{biome} biome";
        // Neighbours alternate in shade: even positions keep the tab colour, odd ones move 0.6 of
        // the way to the track colour.
        _background.Color = Color.Lerp(GalleryLooks.Tab.Color, Theme.Current.Track.Color, index % 2 * 0.6f);
        _nameText.Text = Localization.LocalizeCode(ConfigAssets.Get<BiomesInfoConfig>().GetNameKey(biome)).ToUpperInvariant();
        // Players see the id plus one, so id 12 reads as level 13.
        _textLevelLock.Text = Localization.LocalizeCode("contemporary_gallery_tab_level", $"{unlockLevel + 1}");
    }

    public void Refresh()
    {
        // A locked biome never counts as completed, and the manager is not even asked.
        bool isLocked = IsLockedByLevel, isCompleted = !isLocked && _manager.IsBiomeCompleted(Biome);
        _selectedMarker.SetActive(IsSelected);
        _nameText.Color = isLocked ? Theme.Current.Small.Color : Theme.Current.Ink;
        // Just one of the three lower rows is active after this: the lock, the prize or the
        // crowns. They share one place, so two at once would overlap.
        _lockRoot.SetActive(isLocked);
        _crownPrize.SetActive(isCompleted);
        _crownsRoot.SetActive(!isLocked && !isCompleted);
        foreach ((GalleryPage page, Image crown) in _crowns)
            crown.Color = _manager.IsPageCompleted(page, Biome) ? Color.White : Color.Black.WithAlpha(0.13f);
        // The selected biome gets no dot, nor does a locked one, whose rewards cannot be reached
        // by a tap.
        _notificationIcon.SetActive(!isLocked && !IsSelected && _manager.HasPendingRewardsForBiome(Biome));
    }

    protected override void Build(UiNode root)
    {
        TextStyle caption = Theme.Current.Small with { Font = Font.Bold };
        _background = root.Add<Image>(GalleryLooks.Tab.ApplyTo);
        root.MakeButton(Choose);
        _selectedMarker = root.AddSelection();
        UiNode lines = root.AddChild("Lines").At(Align.Center, new Vector2(190, LeastHeight));
        _nameText = lines.AddFittedText(Theme.Current.Heading with { Size = 22 });
        _nameText.Node.AlongTop(28, below: 5, sides: 6);

        _crownsRoot = AddLowerRow("Crowns");
        foreach (GalleryPage page in AdvancedGalleryManager.Pages)
            _crowns[page] = _crownsRoot.AddIcon("crown", 27);
        _crownPrize = AddLowerRow("Prize");
        _crownPrize.AddIcon("crown", 30);
        _crownPrize.AddText(Localization.LocalizeCode("gallery_biome_complete"), caption with { Color = Theme.Current.Accent }).Wraps = false;
        _lockRoot = AddLowerRow("Lock");
        _lockRoot.AddIcon("lock", 22, caption.Color);
        _textLevelLock = _lockRoot.AddText("", caption);
        _textLevelLock.Wraps = false;
        _notificationIcon = root.AddNewsDot();

        UiNode AddLowerRow(string name) => lines.AddRow(name, spacing: 8).AlongBottom(30, above: 6);
    }

    private void Choose()
    {
        if (IsSelected || IsLockedByLevel)
            return;

        // The scroll target is set before the biome, so that it is already in place when
        // subscribers to SelectedBiome react. The page stays the same, hence the search for a
        // reward on the current one.
        _manager.SetScrollToId(_manager.GetFirstPendingRewardsForPageAndBiome(_manager.Model.Page.Value, Biome));
        _manager.Model.SelectedBiome.Value = Biome;
    }
}
