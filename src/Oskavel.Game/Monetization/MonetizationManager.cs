/*
 * Connects the manager to the game when it wakes and releases it on destruction. OnWake restores
 * the advertisement mode, then subscribes the counters, banner, idle timer, session and rating
 * request. Subscriptions for the manager's whole life go to _compositeDisposable, while those of
 * one session go to _sessionCompositeDisposable, which FollowSession empties at each change of
 * session.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>Decides where advertisements may show, and keeps the player's wallet.</summary>
public sealed partial class MonetizationManager : ManagerBase<MonetizationManagerConfig>
{
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private MainMenuManager _mainMenuManager = null!;
    [Peer] private ScoreManager _scoreManager = null!;
    [Peer] private InputManager _inputManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private MovingPointsController _movingPointsController = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private SaveManager _saveManager = null!;
    [Peer] private ShopManager _shopManager = null!;

    protected override void OnWake()
    {
        base.OnWake();
        AdsMode = (AdsModes)GameModel.GetIntParam(GameKeys.Monetization.AdsMode, (int)AdsModes.Full).Value;
        FollowCounters();
        FollowBanner();
        FollowIdleTime();
        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
        _gameManager.OnTurnChangedAsObservable().Subscribe(_ => TryToShowRateUs()).AddTo(_compositeDisposable);
        // The handler hangs on the SDK's configuration and not on a disposable, so OnDestroy has
        // to remove it by hand.
        Quendle.config.adRewardReceived += GiveAdReward;
    }

    protected override void OnDestroy()
    {
        Quendle.config.adRewardReceived -= GiveAdReward;
        // The running timer is held only in its own field, so disposing the subscriptions that
        // start it would not stop it.
        StopIdleAdsTimer();
        _sessionCompositeDisposable.Dispose();
        base.OnDestroy();
    }

    private void FollowSession(Session? session)
    {
        StopIdleAdsTimer();
        // Clear ends the previous session's subscriptions but keeps the container usable for the
        // next one; Dispose, used in OnDestroy, would end anything added later at once. A null
        // session stops here with nothing followed.
        _sessionCompositeDisposable.Clear();
        session?.OnSessionCompletedAsObservable().Where(static isWin => isWin).Subscribe(_ =>
        {
            TryToShowRateUs();
            // A win whose reward is still to be taken is reported again at each start.
            if (!session.WasComplete)
                GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, Config.SoftBagMaxCharge);
        }).AddTo(_sessionCompositeDisposable);
    }
}
