using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Rooms;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>
/// A page with a card for each item of the selected biome. It makes the cards over several frames, lends textures only to those in view,
/// and scrolls to the card that the manager asks for.
/// </summary>
public abstract class AdvancedGalleryTypedPage<T> : AdvancedGalleryPageView
    where T : class
{
    private const float ScrollSeconds = 0.5f;

    private readonly List<AdvancedGalleryBaseRenderRoom> _renderRooms = [];
    private readonly List<AdvancedGalleryBaseItemView> _visibleViews = [];
    private readonly OrderedMap<T, AdvancedGalleryBaseItemView> _views = new();
    private Queue<T> _itemsToCreate = [];
    private RewardFinder _rewardFinder = null!;
    private Tween? _scrollTween;
    private bool _isOutdated;

    protected static RarityManagerConfig Rarities => ConfigAssets.Get<RarityManagerConfig>();

    protected BiomeTypes Biome { get; private set; }

    protected abstract RenderTexturePool RenderTexturePool { get; }

    /// <summary>How many cards are made at once. Each frame makes one more, because a model is sculpted on its first use.</summary>
    protected abstract int VisibleCount { get; }

    /// <summary>Where the cards don't, the page makes them anew after an unlock, such as a purchase in an offer above it.</summary>
    protected virtual bool CardsFollowUnlocks => false;

    public override void Init()
    {
        base.Init();
        Gallery.Model.SelectedBiome.Subscribe(UpdateContent).AddTo(_compositeDisposable);
        GameModel.OnUnlockAsObservable().Subscribe(_ => _isOutdated = !CardsFollowUnlocks).AddTo(_compositeDisposable);
    }

    public override void Deinit()
    {
        Clear();
        base.Deinit();
    }

    protected override void Build(UiNode root)
    {
        base.Build(root);
        _rewardFinder = new RewardFinder(root, List, Gallery);
    }

    protected override void OnFrame()
    {
        if (_isOutdated && !Gallery.Model.IsRolling.Value)
            UpdateContent(Biome);
        else
            CreateViews(1);
    }

    protected override void OnLateFrame()
    {
        ContentRoot.LayOut();
        if (_itemsToCreate.Count == 0 && Gallery.ScrollToId.Value is { Length: > 0 } id)
            ScrollToId(id);
        CheckVisibleElements();
        _rewardFinder.Update(_views);
    }

    protected override void OnDestroy()
    {
        DestroyRooms();
        base.OnDestroy();
    }

    /// <summary>The items of <see cref="Biome"/>, in the order in which they are shown.</summary>
    protected abstract IEnumerable<T> GetItemsToCreate();

    /// <summary>Makes a card below <see cref="AdvancedGalleryPageView.ContentRoot"/>, with a room of this page.</summary>
    protected abstract AdvancedGalleryBaseItemView CreateItem(T item);

    protected abstract bool IsEnabledByFilter(T item);

    protected override void Filter()
    {
        foreach ((T item, AdvancedGalleryBaseItemView view) in _views)
            view.Object.SetActive(IsEnabledByFilter(item));
        ShowNoFiltersText(_itemsToCreate.Count == 0 && !_views.Keys.Any(IsEnabledByFilter));
    }

    /// <summary>Gives the cards in view the textures of the pool, in their order, and takes those of the others back.</summary>
    protected virtual void DealTextures(IEnumerable<AdvancedGalleryBaseItemView> views, IReadOnlyList<AdvancedGalleryBaseItemView> visible)
    {
        foreach (AdvancedGalleryBaseItemView view in views.Except(visible))
            view.SetRenderTexture(null);
        for (int i = 0; i < visible.Count; i++)
            visible[i].SetRenderTexture(RenderTexturePool[i]);
    }

    protected virtual void Clear()
    {
        _scrollTween?.Kill();
        DestroyRooms();
        ContentRoot.DestroyAllChildren(isImmediate: false);
        _itemsToCreate.Clear();
        _visibleViews.Clear();
        _views.Clear();
    }

    protected bool PassesUnlockFilter(string key) => Gallery.Model.UnlockTypeFilters.Contains(GameModel.GetUnlock(key).Value);

    protected bool PassesFilters(string key, RarityType rarity, params IEnumerable<CoverTypes> covers) =>
        PassesUnlockFilter(key) && Gallery.Model.RarityFilter.Contains(rarity) && covers.Any(Gallery.Model.CoverTypeFilters.Contains);

    protected AdvancedGalleryUniqueTileRenderRoom CreateRoom(UniqueTile tile)
    {
        AdvancedGalleryUniqueTileRenderRoom room = CreateRoom(Gallery.Config.UniqueTileRenderRoom);
        room.Init(tile, Biome);
        return room;
    }

    protected AdvancedGallerySupertileRenderRoom CreateRoom(SuperTileConfig blueprint)
    {
        AdvancedGallerySupertileRenderRoom room = CreateRoom(Gallery.Config.SuperTileRenderRoomPrefab);
        room.Init(blueprint, Biome);
        return room;
    }

    /// <summary>A locked creature stands still, alone and close by, so that its silhouette can be made out.</summary>
    protected AdvancedGalleryLifeRenderRoom CreateRoom(LifeConfig kind)
    {
        AdvancedGalleryLifeRenderRoom room = CreateRoom(Gallery.Config.LifeRenderRoom);
        bool isLocked = !GameModel.IsUnlocked(kind.LifeId);
        room.Init(kind, Biome, small: isLocked);
        if (isLocked)
            room.ShowAlone();
        return room;
    }

    private TRoom CreateRoom<TRoom>(ITemplate<TRoom> template)
        where TRoom : AdvancedGalleryBaseRenderRoom
    {
        TRoom room = template.Create();
        _renderRooms.Add(room);
        return room;
    }

    private void DestroyRooms()
    {
        foreach (AdvancedGalleryBaseRenderRoom room in _renderRooms.Where(room => room.Alive()))
        {
            // A destroyed room lasts until the end of the frame, and its texture may be dealt again before that.
            room.SetVisible(false);
            room.Object.Destroy();
        }

        _renderRooms.Clear();
    }

    private void UpdateContent(BiomeTypes biome)
    {
        Clear();
        List.Stop();
        ContentRoot.AnchoredPosition = Vector2.Zero;
        (Biome, _isOutdated) = (biome, false);
        _itemsToCreate = new Queue<T>(GetItemsToCreate());
        ShowNoFiltersText(_itemsToCreate.Count == 0);
        CreateViews(VisibleCount);
    }

    private void CreateViews(int count)
    {
        if (_itemsToCreate.Count == 0)
            return;

        for (int i = 0; i < count && _itemsToCreate.TryDequeue(out T? item); i++)
            _views[item] = CreateItem(item);
        Filter();
    }

    private void CheckVisibleElements()
    {
        int count = 0;
        bool isChanged = false;
        foreach ((_, AdvancedGalleryBaseItemView view) in _views)
        {
            if (IsItemVisible(view))
                isChanged |= count >= _visibleViews.Count || _visibleViews[count++] != view;
        }

        if (!isChanged && count == _visibleViews.Count)
            return;

        _visibleViews.Clear();
        _visibleViews.AddRange(_views.Values.Where(IsItemVisible));
        DealTextures(_views.Values, _visibleViews);
    }

    private bool IsItemVisible(AdvancedGalleryBaseItemView view) => view.Object.ActiveSelf && List.Shows(view.Node);

    /// <summary>Brings a card into view, below whole rows or none. A request for a card of another biome stays open.</summary>
    private void ScrollToId(string id)
    {
        if (_views.Values.LastOrDefault(view => view.GetItemId() == id) is not { } target)
            return;

        Log.Info($"Scroll to {id}");
        List.Stop();
        _scrollTween?.Kill();
        _scrollTween = ContentRoot.AnchoredMoveYTo(DepthToShow(target.Node), ScrollSeconds)
            .OnComplete(() => Gallery.SetScrolledToView(target));
        Gallery.ResetScrollToId();
    }

    /// <summary>The depth at which the list begins with a whole row, shows all of the card, and has it nearest to the middle.</summary>
    private float DepthToShow(UiNode card)
    {
        const float AboveRow = 8;
        float height = List.Node.Size.Y, end = MathF.Max(0, ContentRoot.Size.Y - height);
        float top = DepthOf(card), bottom = top + card.Size.Y, middle = (top + bottom - height) / 2;
        return ContentRoot.Children.Where(static row => row.ActiveSelf)
            .Select(row => MathF.Max(0, DepthOf((UiNode)row) - AboveRow))
            .Where(start => start <= MathF.Min(end, top) && start + height >= bottom)
            .DefaultIfEmpty(Math.Clamp(middle, 0, end))
            .MinBy(start => MathF.Abs(start - middle));

        float DepthOf(UiNode part) => ContentRoot.Rect.YMax - ContentRoot.RectOf(part).YMax;
    }
}
