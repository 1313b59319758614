using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using R3;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>What the gallery shows: a page, a biome, and the filters of each page. A filter lists the values that are shown.</summary>
public sealed class AdvancedGalleryModel
{
    private static readonly UnlockState[] AllUnlockStates = [UnlockState.Locked, UnlockState.Unlocked, UnlockState.AvailableForAds];
    private static readonly RarityType[] AllRarities = Enum.GetValues<RarityType>();

    private readonly Dictionary<GalleryPage, PageFilters> _filters = Enum.GetValues<GalleryPage>()
        .ToDictionary(page => page, _ => new PageFilters([.. AllUnlockStates], [], [.. AllRarities]));

    private readonly List<CoverTypes> _availableCovers = [];

    public ReactiveValue<GalleryPage> Page { get; } = new(GalleryPage.UniqueTiles);

    public ReactiveValue<BiomeTypes> SelectedBiome { get; } = new(BiomeTypes.Standard);

    /// <summary>A chest that was bought in the gallery is showing what is in it.</summary>
    public ReactiveValue<bool> IsRolling { get; } = new();

    public ReactiveValue<float> GalleryScrollSensitivity { get; } = new(1);

    public ReactiveValue<float> GalleryScrollDeceleration { get; } = new(0.3f);

    /// <summary>Of the current page.</summary>
    public ReactiveList<UnlockState> UnlockTypeFilters => _filters[Page.Value].UnlockStates;

    /// <summary>Of the current page.</summary>
    public ReactiveList<CoverTypes> CoverTypeFilters => _filters[Page.Value].Covers;

    /// <summary>Of the current page.</summary>
    public ReactiveList<RarityType> RarityFilter => _filters[Page.Value].Rarities;

    /// <summary>The values that a cover filter can hold.</summary>
    public IReadOnlyList<CoverTypes> AvailableCovers => _availableCovers;

    public bool AreAllFiltersSelected => AreAllCoversAndStatesSelected && RarityFilter.Count == AllRarities.Length;

    public bool AreAllCoversAndStatesSelected => CoverTypeFilters.Count == _availableCovers.Count && UnlockTypeFilters.Count == AllUnlockStates.Length;

    /// <summary>One less than the filters hold, since one button stands for the two states of a missing item.</summary>
    public int SelectedFiltersCount => Math.Max(0, UnlockTypeFilters.Count + CoverTypeFilters.Count + RarityFilter.Count - 1);

    /// <summary>Publishes every change of a filter of the page that is current at the time of the call.</summary>
    public Observable<Unit> OnFiltersChangedAsObservable() =>
        Observable.Merge(UnlockTypeFilters.CountChanged, CoverTypeFilters.CountChanged, RarityFilter.CountChanged).AsUnitObservable();

    /// <summary>Holds changes back while a bought chest shows what is in it. Publishes when it has closed.</summary>
    public Observable<Unit> AfterRoll(Observable<Unit> changes) => changes.Merge(IsRolling.Skip(1).AsUnitObservable()).Where(_ => !IsRolling.Value);

    /// <summary>Lets the covers through on every page. Covers that it has been given before are skipped.</summary>
    public void InitCoverTypesFilters(IEnumerable<CoverTypes> covers)
    {
        foreach (CoverTypes cover in covers.Except(_availableCovers).ToList())
        {
            _availableCovers.Add(cover);
            foreach (PageFilters filters in _filters.Values)
                filters.Covers.Add(cover);
        }
    }

    /// <summary>Makes the filters of the current page let everything through, or nothing.</summary>
    public void SetAllFilters(bool isSelected)
    {
        Refill(CoverTypeFilters, _availableCovers);
        Refill(UnlockTypeFilters, AllUnlockStates);
        Refill(RarityFilter, AllRarities);

        void Refill<T>(ReactiveList<T> filter, IEnumerable<T> values)
        {
            filter.Clear();
            foreach (T value in isSelected ? values : [])
                filter.Add(value);
        }
    }

    private sealed record PageFilters(ReactiveList<UnlockState> UnlockStates, ReactiveList<CoverTypes> Covers, ReactiveList<RarityType> Rarities);
}
