using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>
/// Knows what there is to collect, what the player has, and which rewards wait in the gallery. It also carries the requests to
/// scroll between the parts of the gallery's window. Counts, look-ups and previews answer also while it is switched off.
/// </summary>
public sealed partial class AdvancedGalleryManager : ToggleManagerBase<AdvancedGalleryConfig>
{
    private readonly ReactiveValue<string> _scrollToId = new("");
    private readonly ReactiveValue<AdvancedGalleryBaseItemView?> _scrolledToView = new();
    private readonly EventStream<Unit> _onAfterInitialPageSetup = new();
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private CollectionsManager _collectionsManager = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    private LifeManagerConfig _lifeConfig = null!;

    public AdvancedGalleryModel Model { get; } = new();

    /// <summary>The id of the item to which the open page should scroll; empty for no request.</summary>
    public ReadOnlyReactiveValue<string> ScrollToId => _scrollToId;

    /// <summary>The card to which a page has scrolled last. It may have been destroyed since.</summary>
    public ReadOnlyReactiveValue<AdvancedGalleryBaseItemView?> ScrolledToView => _scrolledToView;

    /// <summary>The gallery has been opened and has chosen its first page.</summary>
    public Observable<Unit> OnAfterInitialPageSetupAsObservable => _onAfterInitialPageSetup;

    /// <summary>
    /// Publishes at once, and whenever the page, the biome, an unlock or the pending rewards change. What a bought chest unlocks is
    /// published once the chest has shown it.
    /// </summary>
    public Observable<Unit> OnProgressOrViewChangedAsObservable() => Model.AfterRoll(Observable.Merge(
        Model.Page.AsUnitObservable(),
        Model.SelectedBiome.Skip(1).AsUnitObservable(),
        GameModel.OnUnlockAsObservable().AsUnitObservable(),
        _pendingUnlockRewards.CountChanged.AsUnitObservable()));

    public void SetScrollToId(string id) => _scrollToId.Value = id;

    public void ResetScrollToId() => SetScrollToId("");

    /// <summary>A card that was scrolled to before is published again.</summary>
    public void SetScrolledToView(AdvancedGalleryBaseItemView view)
    {
        _scrolledToView.Value = null;
        _scrolledToView.Value = view;
    }

    public void SwitchPageAndScrollToId(GalleryPage page, string id)
    {
        Model.Page.Value = page;
        SetScrollToId(id);
    }

    public void SwitchPageAndBiomeAndScrollToId(GalleryPage page, string id, BiomeTypes biome)
    {
        Model.SelectedBiome.Value = biome;
        SwitchPageAndScrollToId(page, id);
    }

    public void OnAfterInitialPageSetup() => _onAfterInitialPageSetup.Raise(Unit.Default);

    protected override void OnWake()
    {
        base.OnWake();
        _lifeConfig = ConfigAssets.Get<LifeManagerConfig>();
    }

    protected override void OnManagerEnabled()
    {
        Model.InitCoverTypesFilters(ConfigAssets.Get<CoverTypesConfig>().GetAvailableCovers());
        LoadPendingRewards();
        WatchUnlocks();
        Runtime.Current.World.Require<TutorialController>().AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        _toggleCompositeDisposable.Add(new MapTabBounce());
        base.OnManagerEnabled();
    }
}
