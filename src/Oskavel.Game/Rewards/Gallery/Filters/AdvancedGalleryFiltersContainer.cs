/*
 * Edits the model's filters through three rows of switches: states, covers and rarities. Build
 * makes empty rows and leaves the panel hidden; Show stores the model, sees to the buttons, picks
 * the rows that the page uses and follows the model's filter changes. A click changes just the
 * model, whose event then makes UpdateVisuals redraw the buttons. Hide ends that subscription.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Filters;

/// <summary>
/// The panel that edits the filters of the open page. Within a row any value lets an item through; an item must pass every row.
/// Its buttons are made when it is first shown.
/// </summary>
public sealed class AdvancedGalleryFiltersContainer : UIElementBase
{
    /// <summary>The covers after these are no kinds of land, so nothing that can be collected has them.</summary>
    private const int CoverButtons = 10;

    /// <summary>
    /// Empty until the first Show, which takes this as the sign to make the buttons.
    /// </summary>
    private readonly List<AdvancedGalleryFilterButton> _buttons = [];
    private readonly Dictionary<CoverTypes, CoverTypeIcon> _coverIcons = [];
    private AdvancedGalleryModel _model = null!;
    private UiNode _states = null!;
    private UiNode _covers = null!;
    private UiNode _rarities = null!;
    private IDisposable? _changes;

    private static TextStyle Caption => Theme.Current.Small with { Font = Font.Bold, Color = Theme.Current.Ink };

    public void Show(AdvancedGalleryModel model, AdvancedGalleryPageConfig page)
    {
        // Drops the subscription to the model shown before, which would otherwise go on redrawing
        // beside the new one.
        Hide();
        // Must be set before AddButtons, which reads the covers from it. The buttons read this
        // field at each call, so they work on a later model too.
        _model = model;
        if (_buttons.Count == 0)
            AddButtons();

        // On a page without an unlock filter, the row keeps just the button for everything.
        foreach (SceneObject state in _states.Children.Skip(1)) // The first one selects all.
            state.SetActive(page.HasUnlockFilter);
        _covers.SetActive(page.HasCoverTypeFilter);
        _rarities.SetActive(page.HasRarityFilter);
        // The prepended event redraws the buttons at once; without it they would show old states
        // until the first change.
        _changes = model.OnFiltersChangedAsObservable().Prepend(Unit.Default).Subscribe(_ => UpdateVisuals());
        Object.SetActive(true);
    }

    /// <summary>
    /// Can be called at any time: before the first Show there is no subscription, and disposing one
    /// twice does nothing.
    /// </summary>
    public void Hide()
    {
        _changes?.Dispose();
        Object.SetActive(false);
    }

    protected override void Build(UiNode root)
    {
        PanelStyle panel = Theme.Current.Panel;
        // The height of 0 is just a start: the ContentFitter sets it from the rows, while the
        // width stays 656.
        root.SizeDelta = new Vector2(656, 0);
        root.Add<Image>(panel.ApplyTo);
        root.Add(new ColumnLayout { Spacing = 16, Padding = new Insets(22, 22 + panel.Shape.Lip, 22, 24), FillsAcross = true });
        root.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        (_states, _covers, _rarities) = (AddGroup("States"), AddGroup("Covers"), AddGroup("Rarities"));
        root.SetActive(false);

        UiNode AddGroup(string name)
        {
            UiNode group = root.AddChild(name);
            group.Add<RowLayout>(row => (row.Spacing, row.FillsAcross) = (7, true));
            group.Add<LayoutItem>(item => item.PreferredHeight = 58);
            return group;
        }
    }

    /// <summary>
    /// Covers a panel that is destroyed while shown, when Hide has not ended the subscription.
    /// </summary>
    protected override void OnDestroy()
    {
        _changes?.Dispose();
        base.OnDestroy();
    }

    /// <summary>
    /// The button for everything must be added first, because Show skips the first child of the
    /// states when it hides them.
    /// </summary>
    private void AddButtons()
    {
        // The rarities don't count for whether everything is selected, but they are set with the rest.
        AddCaption(Add(_states, "All", () => _model.AreAllCoversAndStatesSelected, () => _model.SetAllFilters(!_model.AreAllCoversAndStatesSelected)), "gallery_filter_all");
        // The filter is passed as a function, so the button finds the list of the model that is
        // current at the click.
        AddCaption(AddToggle(_states, () => _model.UnlockTypeFilters, UnlockState.Unlocked), "gallery_filter_found");
        // A thing that can be had for ads is still missing, so this button stands for two states
        // and is on when the filter holds both.
        AddCaption(AddToggle(_states, () => _model.UnlockTypeFilters, UnlockState.Locked, UnlockState.AvailableForAds), "gallery_filter_missing");

        // Relies on the order of the model's list: of 12 covers, the last two would get no button.
        foreach (CoverTypes cover in _model.AvailableCovers.Take(CoverButtons))
        {
            // The first icon is replaced as soon as UpdateVisuals sets the cover's picture for the
            // selected biome.
            Image icon = AddToggle(_covers, () => _model.CoverTypeFilters, cover).AddIcon("cover_hidden", 40);
            _coverIcons[cover] = icon.Node.Add(new CoverTypeIcon { Image = icon });
        }

        // ViewOf gives null for a rarity without a view; OfType drops it, so it gets no button.
        foreach (RarityViewConfig rarity in Enum.GetValues<RarityType>().Select(CardLooks.ViewOf).OfType<RarityViewConfig>())
        {
            UiNode face = AddToggle(_rarities, () => _model.RarityFilter, rarity.RarityType);
            face.AddIcon(rarity.Icon, 28, rarity.Color);
            AddCaption(face, rarity.NameKey);
        }

        static void AddCaption(UiNode face, string code) => face.AddFittedText(Caption).Text = Localization.LocalizeCode(code);
    }

    /// <summary>Adds a button that is on while the filter holds all of its values. A click flips each value by itself.</summary>
    private UiNode AddToggle<T>(UiNode group, Func<ReactiveList<T>> filter, params T[] values) =>
        Add(group, $"{values[0]}", () => values.All(filter().Contains), () =>
        {
            foreach (T value in values)
            {
                // Remove tells whether the value was there, so one call both tests and takes it
                // out; a value that was missing is added.
                if (!filter().Remove(value))
                    filter().Add(value);
            }
        });

    /// <summary>Returns the button's face.</summary>
    private UiNode Add(UiNode group, string name, Func<bool> isEnabled, Action onClick)
    {
        var button = AdvancedGalleryFilterButton.AddTo(group, $"{name} filter", isEnabled, onClick);
        _buttons.Add(button);
        return button.Face;
    }

    private void UpdateVisuals()
    {
        _buttons.ForEach(button => button.UpdateVisual());
        // A cover that the filter does not hold is drawn in grey, on top of the fading that its
        // button does itself.
        foreach ((CoverTypes cover, CoverTypeIcon icon) in _coverIcons)
            icon.SetCoverType(_model.SelectedBiome.Value, cover, hide: false, isGrayscale: !_model.CoverTypeFilters.Contains(cover));
    }
}
