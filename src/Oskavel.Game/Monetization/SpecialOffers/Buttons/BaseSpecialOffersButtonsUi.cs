/*
 * Keeps a column of offer buttons in step with the game state, the session, the list of offers and
 * purchases. A subclass gives the game state to the constructor and tests the session in
 * IsCorrectGameSessionState. UpdateActivation shows or hides the column and stores the result, and
 * RebuildButtons reads that stored result, so activation has to be updated before a rebuild.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Conditions;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Monetization.SpecialOffers.Buttons;

/// <summary>A column with a button for each offer that lists the placement OnGameScreen and may be shown now.</summary>
public abstract class BaseSpecialOffersButtonsUi(GameStates handledGameState) : UIElementBase
{
    private const OfferPlacementTypes HandledOfferPlacement = OfferPlacementTypes.OnGameScreen;

    private readonly List<SpecialOffersGameScreenButton> _buttons = [];
    /// <summary>
    /// Holds the watch on the current session's states; a new value disposes the one before it.
    /// </summary>
    private readonly SerialDisposable _sessionStates = new();
    /// <summary>
    /// The last answer of UpdateActivation. Rebuilds caused by sessions or new offers use it as it
    /// stands and do not work it out again.
    /// </summary>
    private bool _canSpawnButtons;

    /// <summary>Holds the buttons, and is shown while the bar may show any.</summary>
    protected UiNode ContentRoot { get; private set; } = null!;

    protected GameManager GameManager { get; private set; } = null!;

    protected ShopManager ShopManager { get; private set; } = null!;

    protected override void Build(UiNode root)
    {
        root.Add<ColumnLayout>();
        root.Add<ContentFitter>();
        ContentRoot = root.AddChild("Offers");
        ContentRoot.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (10, Align.Top));
    }

    protected override void OnWake()
    {
        base.OnWake();
        GameManager = Runtime.Current.World.Require<GameManager>();
        ShopManager = Runtime.Current.World.Require<ShopManager>();
    }

    protected override void OnStart()
    {
        _sessionStates.AddTo(_compositeDisposable);
        GameManager.Session.Subscribe(OnSessionChanged).AddTo(_compositeDisposable);
        ShopManager.OnSpecialOffersUpdated.Subscribe(_ => RebuildButtons()).AddTo(_compositeDisposable);
        ShopManager.OnProductBought.Subscribe(RemoveButton).AddTo(_compositeDisposable);
        // The game state serves here as a trigger, as UpdateActivation reads its value itself. A
        // rebuild after leaving the handled state finds the flag false and so just clears the
        // column.
        ShopManager.IsInitialized.CombineLatest(GameManager.GameState, (isInitialized, _) => isInitialized).Subscribe(isInitialized =>
        {
            UpdateActivation();
            if (isInitialized)
                RebuildButtons();
        }).AddTo(_compositeDisposable);
    }

    protected abstract bool IsCorrectGameSessionState();

    protected virtual bool MayShowButtons() =>
        ShopManager.CanShowOffers() && GameModel.GetIntParam(GameKeys.Monetization.AdsMode, 0).Value != (int)AdsModes.Off;

    protected void UpdateActivation()
    {
        _canSpawnButtons = GameManager.GameState.Value == handledGameState && MayShowButtons();
        ContentRoot.SetActive(_canSpawnButtons);
    }

    private void OnSessionChanged(Session? session)
    {
        RebuildButtons();
        // A session that does not fit yet is watched, and the buttons are rebuilt when it enters a
        // fitting state. With no session, or one that fits already, null ends the former watch.
        _sessionStates.Disposable = IsCorrectGameSessionState()
            ? null
            : session?.State.Where(_ => IsCorrectGameSessionState()).Subscribe(_ => RebuildButtons());
    }

    private void RebuildButtons()
    {
        // Old buttons go before the check below, so a rebuild that may show nothing leaves the
        // column empty.
        foreach (SpecialOffersGameScreenButton button in _buttons)
            button.Object.Destroy();
        _buttons.Clear();
        if (!_canSpawnButtons || !IsCorrectGameSessionState())
            return;

        foreach (SpecialOffer offer in ShopManager.OffersController?.GetOffers(HandledOfferPlacement) ?? [])
        {
            // An offer whose ID has no button template in the config is skipped.
            if (ConfigAssets.Get<SpecialOffersConfig>().GetOffersGameScreenButton(offer.SpecialOfferShopProduct.ID)?.Create(ContentRoot) is not { } button)
                continue;
            button.Init(offer, ShopManager);
            _buttons.Add(button);
        }
    }

    private void RemoveButton(ShopProduct bought)
    {
        // The button is matched by product name. A product that is not sold through the store, or
        // has no button here, changes nothing.
        if (bought is not IStoreProduct product || _buttons.Find(button => button.SpecialOfferProductName == product.GetProductName()) is not { } found)
            return;

        _buttons.Remove(found);
        found.Object.Destroy();
    }
}
