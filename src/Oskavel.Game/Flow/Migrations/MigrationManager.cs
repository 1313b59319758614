/*
 * Keeps a ledger of resources owed to the player, which the migration steps fill and collecting
 * empties. Enabling the manager loads the stored ledger, runs the steps and stores the result.
 * From then on the popup is offered when the loaded game is in the main menu, or when a
 * WhatsNewPopup closes. The popup gets a copy of the ledger, and its closing calls back into
 * CollectCompensation, which grants from the live one.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Updates;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Flow.Migrations;

/// <summary>
/// Converts progress that was made under earlier rules, whenever it is switched on. What the player loses by that becomes a
/// compensation, which is stored until its popup has been closed.
/// </summary>
public sealed partial class MigrationManager : ToggleManagerBase<MigrationManagerConfig>
{
    private const string SaveKey = GameKeys.MigrationManager.CompensationSave;

    private readonly Dictionary<GameResourceTypes, int> _compensations = [];
    /// <summary>
    /// Empty selects the popup's usual description. It is not part of the save data, and a later
    /// step overwrites the key of an earlier one.
    /// </summary>
    private string _customCompensationTextKey = "";
    /// <summary>
    /// True from the opening of the popup until it has closed completely, so that repeated signals
    /// don't open a second one.
    /// </summary>
    private bool _isPopupDue;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private SkillsManager _skillsManager = null!;
    [Peer] private PerkManager _perkManager = null!;
    [Peer] private ProductionSimpleManager _productionManager = null!;
    [Peer] private ChestManager _chestManager = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private UniqueTilesManager _uniqueTilesManager = null!;
    [Peer] private AdvancedGalleryManager _galleryManager = null!;

    /// <summary>Grants the pending compensations and clears them.</summary>
    public void CollectCompensation()
    {
        foreach ((GameResourceTypes type, int amount) in _compensations.Where(static pending => pending.Value > 0))
        {
            string place = $"{type.ToString().ToLowerInvariant()}_compensation";
            // Tracked before the grant, so AmountOf still returns the balance without this amount.
            AnalyticsManager.Instance.TrackSoftIncome(amount, GameModel.AmountOf(type), place);
            if (type == GameResourceTypes.Soft)
                _monetizationManager.AddResourceWithMovingPoints(type, amount, new Vector2(0.5f), place);
            else
                _monetizationManager.AddResource(type, amount);
        }

        // Clearing and then storing keeps a second call, or the next start, from granting the same
        // amounts again.
        _compensations.Clear();
        _customCompensationTextKey = "";
        ExportSaveData();
    }

    public void DevShowCompensationPopup()
    {
        // Drops what was pending in memory. Closing the popup grants the amounts below like real
        // ones.
        _compensations.Clear();
        AddCompensation(GameResourceTypes.Soft, 1000);
        AddCompensation(GameResourceTypes.EraserBooster, 1);
        AddCompensation(GameResourceTypes.StashBooster, 3);
        AddCompensation(GameResourceTypes.ChameleonBooster, 9);
        TryToShowCompensationsPopup();
    }

    public void DevShowLevelCompensationPopup()
    {
        _compensations.Clear();
        AddLevelProgressCompensation();
        TryToShowCompensationsPopup();
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        // Has to come before the steps, because loading skips a type that is already in the
        // ledger: had a step entered Soft first, a stored 500 Soft would be lost.
        LoadSaveData(GameModel.GetStringParam(SaveKey, "").Value);
        CheckForMigrations();
        // In the frame of the steps, so that what they took and what they owe are stored together.
        ExportSaveData();

        // Before the game is loaded, the popup would open behind the loading screen.
        _gameManager.OnAfterGameStateChangedAsObservable().AsUnitObservable().Merge(_gameManager.IsGameLoaded.AsUnitObservable())
            .Where(_ => _gameManager.IsGameLoaded.Value && _gameManager.GameState.Value == GameStates.MainMenu)
            .Merge(PopupManager.OnPopupClosed.Where(static view => view is WhatsNewPopup).AsUnitObservable())
            .Subscribe(_ => TryToShowCompensationsPopup())
            .AddTo(_toggleCompositeDisposable);
    }

    private void LoadSaveData(string json)
    {
        // TryAdd keeps amounts from doubling when the manager is enabled again in the same run. A
        // null result or null Compensations loads nothing.
        foreach ((GameResourceTypes type, int amount) in Json.ReadOrDefault<MigrationManagerSaveData>(json, SaveKey)?.Compensations ?? [])
            _compensations.TryAdd(type, amount);
    }

    private void ExportSaveData() => GameModel.SetStringParam(SaveKey, Json.Write(new MigrationManagerSaveData(_compensations)));

    /// <summary>
    /// Sums per type: 1000 Soft owed and a refund of 200 make 1200. This changes memory only;
    /// ExportSaveData has to follow for it to last.
    /// </summary>
    private void AddCompensation(GameResourceTypes type, int amount) => _compensations[type] = _compensations.GetValueOrDefault(type) + amount;

    private void TryToShowCompensationsPopup()
    {
        if (!_isPopupDue && _compensations.Values.Any(static amount => amount > 0))
            TaskUtils.AvoidUnobserved(ShowPopupAsync());
    }

    private async Task ShowPopupAsync()
    {
        // Set before the first await, so the flag already holds when TryToShowCompensationsPopup
        // returns.
        _isPopupDue = true;
        try
        {
            // Copied because collecting clears the ledger while the popup is still closing.
            var args = new CompensationPopupArgs(this, _compensations.ToDictionary(), Migration.GetCurrentVersion(), _customCompensationTextKey);
            if (_popupManager.Open<CompensationPopup, CompensationPopupArgs>(args) is { } popup)
                await popup.WaitForCloseComplete();
        }
        finally
        {
            // Runs too when Open returns null or something throws; otherwise no later signal could
            // open the popup.
            _isPopupDue = false;
        }
    }
}
