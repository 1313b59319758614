using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Monetization.Store;

/// <summary>
/// Offers the pending purchases to be claimed: when the store reports one, and whenever the player enters the map or the shop.
/// It waits until no other popup is open, and then shows them all in one.
/// </summary>
public sealed class PendingPurchasesReminder : Component
{
    private StoreManager _storeManager = null!;
    private PopupManager _popupManager = null!;
    private GameManager _gameManager = null!;
    private IDisposable? _subscriptions;
    private bool _isDue;

    protected override void OnStart()
    {
        World world = Runtime.Current.World;
        (_storeManager, _popupManager, _gameManager) = (world.Require<StoreManager>(), world.Require<PopupManager>(), world.Require<GameManager>());
        _subscriptions = Disposable.Combine(
            _storeManager.PendingProducts.Subscribe(_ => _isDue = true),
            world.Require<MainMenuManager>().State.Subscribe(state => _isDue |= state is MainMenuStates.Map or MainMenuStates.Shop));
    }

    protected override void OnFrame()
    {
        if (!_isDue || _popupManager.IsBusy || !_gameManager.IsGameLoaded.Value)
            return;

        _isDue = false;
        if (_storeManager.PendingProductsList is { Count: > 0 } pending)
            _popupManager.Open<NonConfirmedPurchasesPopup, NonConfirmedPurchasesPopup.Data>(new(_storeManager, pending));
    }

    protected override void OnDestroy() => _subscriptions?.Dispose();
}
