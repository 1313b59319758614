using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>
/// The card of a collectable thing: the picture that its room draws, and a badge while the gems for its unlock wait. The whole card is
/// its button. Whoever made the room destroys it.
/// </summary>
public abstract class AdvancedGalleryBaseItemView : UIElementBase
{
    private static readonly Color TintUnderBadge = Color.Parse("E6DCCC");

    private Button _button = null!;
    private UnlockGift? _gift;

    public UiNode Node => (UiNode)Object;

    public AdvancedGalleryUnlockReward UnlockReward { get; private set; } = null!;

    /// <summary>Null before the card is initialised.</summary>
    public AdvancedGalleryBaseRenderRoom? RenderRoom { get; private set; }

    protected static AdvancedGalleryManager Gallery => Runtime.Current.World.Require<AdvancedGalleryManager>();

    protected static RarityManager Rarities => Runtime.Current.World.Require<RarityManager>();

    protected static PopupManager Popups => Runtime.Current.World.Require<PopupManager>();

    protected TextureImage Picture { get; private set; } = null!;

    /// <summary>False while a tap would do nothing but collect the gems.</summary>
    protected virtual bool Opens => true;

    /// <summary>Nothing moves in the picture, so it is drawn only once into each texture.</summary>
    protected virtual bool IsStill => false;

    private bool HasUnlockReward => _gift != null && Gallery.HasPendingUnlockReward(_gift.Key);

    public abstract string GetItemId();

    /// <summary>Adds the badges on this card whose gems wait.</summary>
    public virtual void CollectPendingRewards(List<AdvancedGalleryUnlockReward> badges)
    {
        if (HasUnlockReward)
            badges.Add(UnlockReward);
    }

    /// <summary>Has the room draw into a texture, and shows that. Null stops the drawing.</summary>
    public void SetRenderTexture(RenderTexture? texture)
    {
        Picture.Texture = texture;
        RenderRoom?.SetRenderTexture(texture);
        RenderRoom?.SetVisible(texture != null && !IsStill);
        if (IsStill)
            RenderRoom?.Camera.RenderOnce();
    }

    /// <summary>Queues a popup, unless one is open or about to open: a double tap opens one.</summary>
    protected static void Enqueue<TPopup, TData>(TData data)
        where TPopup : PopupWithData<TData>
    {
        if (!Popups.IsBusy)
            TaskUtils.AvoidUnobserved(Popups.EnqueueOpen<TPopup, TData>(data));
    }

    /// <summary>Makes the root a button, and fills the place with the picture and its badge.</summary>
    protected void BuildCard(UiNode root, UiNode picturePlace)
    {
        Picture = picturePlace.AddChild("Picture").Fill().Add(new TextureImage { TakesHits = false });
        UnlockReward = AdvancedGalleryUnlockReward.Template.Create(picturePlace);
        ((UiNode)UnlockReward.Object).At(Align.Bottom, ((UiNode)UnlockReward.Object).SizeDelta, new Vector2(0, 14)).SetActive(false);
        _button = root.Add<Button>();
        _button.Clicked.Subscribe(_ => OnClicked()).AddTo(_compositeDisposable);
        Theme.Current.ButtonMade?.Invoke(_button);
    }

    /// <param name="gift">Null for a card that never shows the badge.</param>
    protected void Init(AdvancedGalleryBaseRenderRoom room, UnlockGift? gift)
    {
        (RenderRoom, _gift, Object.Name) = (room, gift, GetItemId());
        Follow(Gallery.PendingUnlockRewards.ObservedCount.AsUnitObservable(), SetupUnlockReward);
    }

    /// <summary>A card of the gallery changes only when a bought chest has shown what is in it; the chest's own cards do at once.</summary>
    protected void Follow(Observable<Unit> changes, Action show) =>
        (_gift == null ? changes : Gallery.Model.AfterRoll(changes)).Subscribe(_ => show()).AddTo(_compositeDisposable);

    /// <summary>What a tap does when no gems wait.</summary>
    protected abstract void Open();

    private void SetupUnlockReward()
    {
        bool isPending = HasUnlockReward;
        UnlockReward.Object.SetActive(isPending);
        Picture.Color = isPending ? TintUnderBadge : Color.White;
        _button.Enabled = isPending || Opens;
        if (isPending)
            UnlockReward.Setup(_gift!.Gems, _gift.AnalyticsPlace);
    }

    private void OnClicked()
    {
        if (HasUnlockReward)
        {
            UnlockReward.CollectReward();
            Gallery.RemovePendingUnlockReward(_gift!.Key);
        }
        else if (Opens)
        {
            Open();
        }
    }

    /// <summary>The gems that the unlock of a thing pays.</summary>
    protected sealed record UnlockGift(string Key, int Gems, string AnalyticsPlace)
    {
        public static UnlockGift ForUniqueTile(string key) => new(key, Rarities.GetUniqueTileUnlockReward(key), "unlock_reward_unique");

        public static UnlockGift ForSuperTile(string key) => new(key, Rarities.GetSuperTileUnlockReward(key), "unlock_reward_supertile");

        public static UnlockGift ForLife(string key) => new(key, Rarities.GetLifeUnlockReward(key), "unlock_reward_life");
    }
}
