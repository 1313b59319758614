using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Rewards.Owed;

/// <summary>
/// What the player has earned while a level was being won, but could not get before it was over: a landmark, and the chest that its results
/// would have brought. It is stored with the win, and given once, in the next calm moment on the map or in a level, maybe in a later run.
/// So is the sight of what a chest held or a collection has won, for who closes the program before it has been shown.
/// </summary>
public sealed class OwedRewards : Component
{
    private const string StoreKey = "OwedRewards";

    /// <summary>Seconds in which nothing else has needed the player.</summary>
    private const float Rest = 1;

    private List<OwedReward> _owed = [];
    [Peer] private GameManager _gameManager = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    [Peer] private MainMenuManager _mainMenuManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private UniqueTilesManager _uniqueTilesManager = null!;
    [Peer] private ChestManager _chestManager = null!;
    [Peer] private CollectionsManager _collectionsManager = null!;
    [Peer] private UIManager _uiManager = null!;
    private float _calmSeconds;
    private bool _isGiving;

    private bool IsCalm =>
        !_isGiving && !_popupManager.IsBusy && _tutorialController.CurrentStep.Value == null && !LoadingManager.Instance.InProgress.Value
        && (_gameManager.GameState.Value == GameStates.Game
            ? _gameManager.CreateMode.Value == CreateModes.None
            : _mainMenuManager.State.Value == MainMenuStates.Map);

    /// <summary>The landmark is offered again until the player has answered.</summary>
    public void OweLandmark(string unlockKey) => Owe(new OwedReward(unlockKey));

    public void SettleLandmark(string unlockKey) => Settle(new OwedReward(unlockKey));

    /// <summary>Called when a won level is left: its chest may still be closed. The Classic results have none.</summary>
    public void OweClosedChest(Session session)
    {
        if (_uiManager.Config.GetUISetType() == UISetTypes.Contemporary && _chestManager.IsLevelChestDue(session))
            Owe(new OwedReward(LevelType: session.LevelType, LevelId: session.Id));
    }

    /// <summary>Called when a chest has been granted. Settle the result once it has been shown.</summary>
    public OwedReward OweSight(ChestPopUpData chest) => Owe(new OwedReward(Sight: OwedSight.Of(chest)));

    /// <inheritdoc cref="OweSight(ChestPopUpData)"/>
    public OwedReward OweSight(CollectionsConfigs.CollectionConfigItem collection) => Owe(new OwedReward(Collection: collection.UniqueId));

    /// <summary>Does nothing while the program ends: that ends the wait for a popup too, which the player may not have seen.</summary>
    public void Settle(OwedReward reward)
    {
        if (!GameModel.ApplicationIsQuitting && _owed.Remove(reward))
            Store();
    }

    protected override void OnWake() =>
        _owed = Json.ReadOrDefault<List<OwedReward>>(Runtime.Current.Preferences.GetText(StoreKey), StoreKey) ?? [];

    protected override void OnFrame()
    {
        if (_owed.Count == 0)
            return;

        _calmSeconds = IsCalm ? _calmSeconds + Runtime.Current.Clock.RealDeltaTime : 0;
        if (_calmSeconds >= Rest && _owed.Find(CanBeGiven) is { } reward)
            TaskUtils.AvoidUnobserved(Give(reward));
    }

    private bool CanBeGiven(OwedReward reward) => reward switch
    {
        { IsLandmark: true } => _uniqueTilesManager.IsEnabled(),
        { IsCollection: true } => _collectionsManager.IsEnabled(),
        _ => _chestManager.IsEnabled(),
    };

    private async Task Give(OwedReward reward)
    {
        _isGiving = true;
        try
        {
            if (reward.IsLandmark)
                await _uniqueTilesManager.OfferOwedTile(reward.Landmark);
            else if (reward.IsSight)
                await Show(reward);
            else
                await OpenChest(reward);
        }
        finally
        {
            _isGiving = false;
        }
    }

    private async Task Show(OwedReward reward)
    {
        try
        {
            await (reward.Sight != null ? _chestManager.Show(reward.Sight.ToChest()) : _collectionsManager.ShowReward(reward.Collection!));
        }
        finally
        {
            Settle(reward);
        }
    }

    /// <summary>What the chest holds is granted at once, and its sight is owed from then on.</summary>
    private async Task OpenChest(OwedReward reward)
    {
        Settle(reward);
        if (!_levelsManager.GetChestReceived(reward.LevelType, reward.LevelId))
            await _chestManager.OpenLevelChest(reward.LevelType, reward.LevelId);
    }

    private OwedReward Owe(OwedReward reward)
    {
        if (!_owed.Contains(reward))
        {
            _owed.Add(reward);
            Store();
        }

        return reward;
    }

    private void Store() => Runtime.Current.Preferences.SetText(StoreKey, Json.Write(_owed));
}
