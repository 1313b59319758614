/*
 * Keeps the banner in step with the game state and with popups. FollowBanner sets up the
 * subscriptions, which hide the banner directly, while game states and large popups bring it back
 * through TryToShowBanner and its conditions.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills.Recharge;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.SpecialOffers.Popups;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.ViewManager;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>Shows the banner while the player builds, and takes it away from what needs the whole screen.</summary>
public sealed partial class MonetizationManager
{
    /// <summary>Whether the current level has a banner.</summary>
    public bool CanShowBanner() => _gameManager.Session.Value is { } session
        && (session.LevelType is LevelTypes.Extra or LevelTypes.Endless || session.Id >= Config.MinSessionIdToShowBanner);

    private void FollowBanner()
    {
        // Hides the banner before the main menu is entered; FollowGameState hides it again only
        // after the change.
        _gameManager.OnBeforeGameStateChangedAsObservable()
            .Where(static state => state == GameStates.MainMenu)
            .Subscribe(static _ => QuendleExt.HideBanner())
            .AddTo(_compositeDisposable);
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowGameState).AddTo(_compositeDisposable);
        // Large popups hide the banner as they start to open, and only in the Game state. Offer
        // popups hide it once they are open, in whatever state.
        PopupManager.OnPopupOpenStarted
            .Where(view => IsLarge(view) && _gameManager.GameState.Value == GameStates.Game)
            .Subscribe(static _ => QuendleExt.HideBanner())
            .AddTo(_compositeDisposable);
        PopupManager.OnPopupOpened.Where(IsOffer).Subscribe(static _ => QuendleExt.HideBanner()).AddTo(_compositeDisposable);
        PopupManager.OnPopupClosed.Subscribe(BringBackBanner).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// The idle timer stops on each change of state, while states not named here leave the banner
    /// as it is.
    /// </summary>
    private void FollowGameState(GameStates state)
    {
        StopIdleAdsTimer();
        if (state is GameStates.MainMenu or GameStates.LevelResults)
            QuendleExt.HideBanner();
        else if (state is GameStates.Game or GameStates.Spectator)
            TryToShowBanner();
    }

    /// <summary>
    /// Undoes the hiding in FollowBanner, so large popups count only in the Game state here too.
    /// </summary>
    private void BringBackBanner(View closed)
    {
        if (IsOffer(closed))
            QuendleExt.ShowBanner();
        else if (IsLarge(closed) && _gameManager.GameState.Value == GameStates.Game)
            TryToShowBanner();
    }

    private void TryToShowBanner()
    {
        if (IsRateUsShowed && CanShowBanner())
            QuendleExt.ShowBanner();
    }

    /// <summary>
    /// Both hiding and return depend on this list, so a popup added here gets both.
    /// </summary>
    private static bool IsLarge(View view) => view is BiomeOfferPopup or ChestPopup;

    private static bool IsOffer(View view) => view is UniqueTilesUnlockPopup or LevelEndAdsPopup or AddSkillPopup;
}
