using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.ViewManager;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// When the tiles run out. Features that are still busy may bring new ones, and what lies on the board or is put away is used
/// up first. Then the player is offered to go on with the level, and without that it is lost.
/// </summary>
public sealed partial class GameManager : IMayBringTiles
{
    private const float ReviveDuration = 2;

    private readonly ReactiveValue<bool> _isCollectingStars = new();

    /// <summary>True while the player is being offered more tiles, also when some are left.</summary>
    public bool IsReviveInProcess { get; private set; }

    /// <summary>The last stars from the board are on their way: they may win the level, or reach a reward of the score bar.</summary>
    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => _isCollectingStars;

    /// <summary>Offers a revive to a player who can't go on, or ends the level.</summary>
    public void CheckIsItEnoughResourcesToPlay() => RunAfterPlacement(() => TaskUtils.AvoidUnobserved(CheckResourcesAsync()));

    /// <summary>Brings a tile that was put away back to the hand, if there is one.</summary>
    public bool ExtractStash()
    {
        if (_skillsManager.GetSkill(SkillTypes.Stash) is not StashSkill { HasTile: true } stash)
            return false;

        stash.SpendSkill();
        return true;
    }

    /// <summary>Whether the player is offered more tiles when they have run out. A lost level is over.</summary>
    public bool CanRevive(Session session) => session is { LevelType: not LevelTypes.Bonus, State.Value: not Sessions.Session.States.Lose }
        && (IsEndless(session) || Config.LevelsAdsReviveCount == -1 || session.ContinuesCount < Config.LevelsAdsReviveCount);

    /// <summary>Offers more tiles to a player who asks for them.</summary>
    public async Task OfferTiles()
    {
        if (IsReviveInProcess || _session.Value is not { } session)
            return;

        int tiles = Config.GetLevelEndTilesCount(0);
        bool isEarned = await SellTiles(session, tiles, "tiles_reward", earned =>
            _popupManager.OpenWithDataAndResult<TilesAddPopup, TilesAddPopupArgs, bool>(new TilesAddPopupArgs(tiles, earned))?.AsOverlay());
        if (!isEarned)
            CheckIsItEnoughResourcesToPlay(); // While this offer stands, none is made to a player who has run out.
    }

    /// <summary>Offers more tiles to a player who has none. Returns true if the player got them.</summary>
    public async Task<bool> RequestRevive()
    {
        if (_session.Value is not { } session || !CanRevive(session))
            return false;

        int used = session.ContinuesCount, tiles = Config.GetLevelEndTilesCount(used);
        bool canBuy = Config.BuyButtonActiveFromContinuation != 0 && used + 1 >= Config.BuyButtonActiveFromContinuation;

        // The shop can be opened from the offer, and what it sells may come with a tile.
        using IDisposable tileCame = session.GetResourceReactiveProperty(SessionResourceTypes.Tiles)
            .Skip(1)
            .Where(static left => left > 0)
            .Subscribe(_ => _popupManager.CloseView<LevelEndAdsPopup>());
        if (!await SellTiles(session, tiles, "level_contination", Open))
            return false;

        await Wait.Seconds(ReviveDuration);
        return true;

        IContext<bool>? Open(Action earned) => _popupManager.OpenWithDataAndResult<LevelEndAdsPopup, LevelEndAdsPopupArgs, bool>(new LevelEndAdsPopupArgs
        {
            RewardTilesCount = tiles,
            ShowRewardedButton = Config.TilesForAdsTimes < 0 || used < Config.TilesForAdsTimes,
            ShowBuyButton = canBuy,
            BuyCost = Config.GetLevelEndBuyCost(used),
            LevelsAdsReviveCount = IsEndless(session) ? -1 : Config.LevelsAdsReviveCount,
            ContinuesCount = used,
            EndsLand = session.LevelType == LevelTypes.Endless,
            IsOfferEnable = canBuy && _shopManager.IsPopupOfferEnable(),
            ShopProduct = _shopManager.Config.GetShopProduct(Config.LevelEndAddTilesPopupPlacement),
            Earned = earned,
        });
    }

    /// <summary>Opens an offer of tiles, and brings those that are earned. Returns false if none are.</summary>
    /// <param name="open">Is given what to call with the payment: the program may be closed before the popup is.</param>
    private async Task<bool> SellTiles(Session session, int tiles, string placement, Func<Action, IContext<bool>?> open)
    {
        bool isEarned = false;
        IsReviveInProcess = true;
        try
        {
            if (open(BookTiles) is { } opening && await opening.WaitForResult())
                BookTiles();
        }
        finally
        {
            IsReviveInProcess = false;
        }

        // A level that was left meanwhile already has the tiles, so nothing flies.
        if (isEarned && session == _session.Value)
            LetTilesFly(new Vector2(0.5f), tiles, placement);
        return isEarned;

        void BookTiles()
        {
            if (isEarned)
                return;

            isEarned = true;
            session.ChangeMovingResource(SessionResourceTypes.Tiles, tiles);
            session.IncreaseContinuesCount();
        }
    }

    private async Task CheckResourcesAsync()
    {
        // On the way out, stars from the board would win the level unseen and unpaid. They wait until it is played on.
        if (_session.Value is not { State.Value: Sessions.Session.States.Game } session || session == _leftSession || session.CheckCompletion())
            return;

        if (session.GetResourceCount(SessionResourceTypes.Tiles) <= 0)
        {
            if (IsAnybodyBusy() || IsReviveInProcess)
                return;

            bool hasTiles = CollectPickups<TilePickUp>();
            if (!hasTiles && _gridBehaviour.Pickups.Any())
            {
                await CollectStars(session);
                return; // Its end has begun the next check.
            }

            if (!hasTiles && !ExtractStash() && !_scoreManager.IsEnoughToReward())
            {
                GameDebug.Log("Starting revive");
                if (!await RequestRevive() && session == _session.Value && _gameState.Value == GameStates.Game
                    && session.GetResourceCount(SessionResourceTypes.Tiles) <= 0)
                    TryLoseGame(session, Sessions.Session.LoseReason.Default);
            }
        }

        if (_regionsManager.OutOfPlace.Value && session == _session.Value)
            await AskForRegion(session);
    }

    private bool IsAnybodyBusy() => _tileSources.Exists(static source => source.IsBusy.Value);

    /// <summary>Collects the pickups of a kind that lie on the board. Returns false if there are none.</summary>
    private bool CollectPickups<T>()
        where T : PickUp
    {
        List<T> pickUps = [.. _gridBehaviour.Pickups.OfType<T>()];
        foreach (T pickUp in pickUps)
            pickUp.Interact();
        return pickUps.Count > 0;
    }

    /// <summary>Collects all that lies on the board, and waits until its stars have landed or the level is left.</summary>
    private async Task CollectStars(Session session)
    {
        ReadOnlyReactiveValue<int> flying = session.GetMovingResourceReactiveProperty(SessionResourceTypes.Stars);
        _isCollectingStars.Value = true;
        try
        {
            CollectPickups<PickUp>();
            await Wait.Until(() => flying.Value == 0 || session != _session.Value);
        }
        finally
        {
            _isCollectingStars.Value = false;
        }
    }

    /// <summary>
    /// An endless land, or a level that the player builds on after winning it, can be revived any number of times.
    /// </summary>
    private static bool IsEndless(Session session) => session.LevelType == LevelTypes.Endless || session.IsComplete.Value;

    /// <summary>No free place is left: the next region has to be opened, which takes keys.</summary>
    private async Task AskForRegion(Session session)
    {
        if (session.GetResourceCount(SessionResourceTypes.Keys) < _regionsManager.UnlockPrice.Value)
        {
            if (_popupManager.OpenWithResult<RegionUnlockForAdsPopup, bool>() is { } offer && await offer.WaitForResult())
                session.ChangeResource(SessionResourceTypes.Keys, Config.KeysForAd);
            return;
        }

        var hint = new ConfirmPopupArgs
        {
            TittleText = Localization.LocalizeCode("regions_out_of_place_tittle"),
            MessageText = "Free tile places ends. Unlock new Region to continue",
            OkButtonText = Localization.LocalizeCode("ok"),
        };
        if (_popupManager.OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(hint) is { } question)
            await question.WaitForCloseComplete();
    }
}
