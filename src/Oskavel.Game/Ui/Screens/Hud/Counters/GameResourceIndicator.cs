/*
 * Keeps one resource's pill in step with its amount, with the popups and with the tutorial. OnWake
 * connects visibility, the shop button and the two shop blocks, while OnStart connects the number,
 * its tweens and the signal that the resource falls short. FollowPopups decides whether the pill
 * shows under or over a popup, and leaves behind the flag that OpenShop checks. The subscriptions
 * live until OnDestroy, so they go on while the component is disabled; OnDisable only takes the
 * hole out of the veil.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>
/// Counts something that the player keeps from level to level. It turns red when there is not enough to pay with, and leads
/// to the shop.
/// </summary>
public sealed class GameResourceIndicator : Component
{
    private static readonly Color Red = new(1, 0, 0);

    private readonly CompositeDisposable _compositeDisposable = new();
    private ReadOnlyReactiveValue<bool> _isShown = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private UIManager _uiManager = null!;
    /// <summary>
    /// Puts the base colour back after a shortage. It is not in the composite, so OnDestroy
    /// disposes it separately.
    /// </summary>
    private IDisposable? _colorTimer;
    private AuthoredTween? _curAnim;
    private bool _popupShopBlocking;
    private bool _tutorialShopBlocking;

    public enum AnimTypes
    {
        Added = 0,
        Removed = 1,
        NotEnough = 2,
    }

    public required GameResourceDataSource DataSource { get; init; }

    public GameResourceTypes GameResourceType { get; init; }

    public required SceneObject VisualRoot { get; init; }

    public required Image IconImage { get; init; }

    public required Label CountLabel { get; init; }

    public Color BaseColor { get; init; }

    public IReadOnlyList<AnimConfig> AnimConfigs { get; init; } = [];

    /// <summary>Seconds for which the number stays red.</summary>
    public float TextColorChangeDelay { get; init; } = 0.5f;

    public Button? ShopButton { get; init; }

    public required SceneObject ShopRoot { get; init; }

    public SceneObject? MovingPointsTarget { get; init; }

    /// <summary>What stays bright over a popup in which the player can pay with this.</summary>
    public required UiNode IndicatorRectTransform { get; init; }

    public Vector3 GetUIWorldPos() => (MovingPointsTarget ?? VisualRoot).Position;

    /// <summary>Says that there is not enough of it.</summary>
    public void MoreSoftNeededIndicate()
    {
        CountLabel.Color = Red;
        PlayAnim(AnimTypes.NotEnough);
        // A new shortage starts the delay afresh. With 0.5 seconds and shortages at 0 and 0.3, the
        // number stays red until 0.8; the older timer would have ended that at 0.5.
        _colorTimer?.Dispose();
        _colorTimer = Runtime.Current.Timers.After(TextColorChangeDelay, () => CountLabel.Color = BaseColor);
    }

    public void PlayAnim(AnimTypes animType)
    {
        // The tweens of the wallet all move the same pill, so the one before goes back to its
        // start first; otherwise the next would begin from a pill that is half scaled or turned.
        _curAnim?.Rewind();
        foreach (AnimConfig config in AnimConfigs.Where(config => config.AnimType == animType))
        {
            _curAnim = config.TweenAnim;
            _curAnim.Restart();
        }
    }

    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        // Must be set before the subscriptions below, because FollowPopups reads it when no popup
        // is open.
        _isShown = GameModel.GetGameResourceState(GameResourceType);
        ShowIcon();

        world.Require<ShopManager>().IsInitialized.Subscribe(ShopRoot.SetActive).AddTo(_compositeDisposable);
        ShopButton?.Clicked.Subscribe(_ => OpenShop()).AddTo(_compositeDisposable);
        _isShown.Subscribe(VisualRoot.SetActive).AddTo(_compositeDisposable);
        _popupManager.OpenedPopupsCount.Subscribe(FollowPopups).AddTo(_compositeDisposable);
        _uiManager.BonusClaimAllIsVisible.Where(static isVisible => !isVisible)
            .Subscribe(_ => _popupManager.HideUnmaskRect())
            .AddTo(_compositeDisposable);
        // Any current step blocks the shop button, and a null step frees it.
        world.Require<TutorialController>().CurrentStep
            .Subscribe(step => _tutorialShopBlocking = step != null)
            .AddTo(_compositeDisposable);
    }

    protected override void OnEnable()
    {
        VisualRoot.LocalScale = Vector3.One;
        // OnDisable took the hole away, and the number of popups may be the same as before, so
        // nothing else would cut it again for a popup that is still open.
        FollowPopups(_popupManager.OpenedPopupsCount.Value);
    }

    // The hole in the veil would otherwise show whatever takes the counter's place.
    protected override void OnDisable() => _popupManager.HideUnmaskRect(IndicatorRectTransform);

    protected override void OnStart()
    {
        _monetizationManager.GetResourceNotEnoughObservable(GameResourceType)
            .Subscribe(_ => MoreSoftNeededIndicate())
            .AddTo(_compositeDisposable);
        ReadOnlyReactiveValue<int> count = DataSource.GetCountProperty();
        count.Subscribe(value => CountLabel.Text = value.UIFormat(0)).AddTo(_compositeDisposable);
        // Pairs begin with the second value, so the first amount is shown without a tween. From 5
        // to 8 plays Added, from 8 to 6 Removed. A source that filled in the stored amount only
        // after this point would make it look like a gain.
        count.Pairwise()
            .Subscribe(change => PlayAnim(change.Current > change.Previous ? AnimTypes.Added : AnimTypes.Removed))
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _colorTimer?.Dispose();
        _compositeDisposable.Dispose();
    }

    private void ShowIcon()
    {
        // Without an entry for the resource, the image keeps the sprite it was built with.
        if (ConfigAssets.Get<GameResourceConfig>().GetResourceConfig(GameResourceType) is { } look)
            IconImage.Sprite = _uiManager.Config.GetUISetType() == UISetTypes.Classic ? look.Sprite : look.SpriteContemporary;
    }

    private void OpenShop()
    {
        if (!_popupShopBlocking && !_tutorialShopBlocking)
            _monetizationManager.RequestGameResource(GameResourceType);
    }

    private void FollowPopups(int count)
    {
        // Cleared before the early return, so that closing the last popup also frees the shop
        // button.
        _popupShopBlocking = false;
        if (count == 0)
        {
            // Takes back the forced showing below: a resource that is still hidden by its state
            // disappears again with the last popup.
            VisualRoot.SetActive(_isShown.Value);
            return;
        }

        // No context, or a view that is not a Popup, gives null. Null matches neither the shop nor
        // a resource, so then the shop stays free and the pill is left alone.
        var popup = _popupManager.GetTopContext()?.GetView() as Popup;
        _popupShopBlocking = popup is ShopPopup;
        if (popup?.PaysWith == GameResourceType)
        {
            // Shown even if its state hides it, since the player is about to pay with it.
            VisualRoot.SetActive(true);
            _popupManager.SetRectForUnmask(IndicatorRectTransform);
        }
    }

    public sealed record AnimConfig(AnimTypes AnimType, AuthoredTween TweenAnim);
}
