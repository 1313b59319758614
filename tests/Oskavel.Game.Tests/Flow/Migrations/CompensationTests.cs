/*
 * Starts the game with migrations on over a prepared store and checks what old, advanced and new
 * profiles are given. Start fills the store and remembers the conditions; KillAndStart copies the
 * store from under the running game and starts a new game on that copy. Comparing balances, popups
 * and pending rewards across such kills shows whether a grant is lost or repeated. The game, its
 * folder and the conditions are shared by the helpers and replaced along the way.
 */
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Flow.Migrations;
using Oskavel.Game.Flow.Updates;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Flow.Migrations;

public sealed class CompensationTests : IDisposable
{
    /// <summary>
    /// A fragment of JSON members, not a whole object. The nested configurations are themselves
    /// text values in a looser notation.
    /// </summary>
    private const string NewRules = """
        "game_feature_skills_enabled": 1, "game_feature_skills_is_global": 1, "game_is_skiptickets_enable": 0, "game_whats_new_enabled": 1,
        "game_perks_manager_configuration": "{UpgradePrices: [10, 20]}",
        "migration_compensation_versions": "1.24.0, 1.27.0",
        "migration_skip_tickets": "{DefaultSkipTicketPrice: 3, RangeConfigs: [{RangeFrom: 1, RangeTo: 10, MultiplyCoefficient: 0.5}]}"
        """;

    /// <summary>
    /// The order matters: Owned returns the amounts in it, and the expected differences and the
    /// index 2 for skip tickets rely on it.
    /// </summary>
    private static readonly GameResourceTypes[] Watched =
        [GameResourceTypes.Soft, GameResourceTypes.HardCurrency, GameResourceTypes.SkipTicket, GameResourceTypes.HintBooster, GameResourceTypes.StashBooster];

    private DirectoryInfo _folder = Directory.CreateTempSubdirectory("oskavel-");
    private TestGame _game = new();
    private StartConditions _conditions = new();

    private World World => _game.Runtime.World;

    private static int[] Owned => [.. Watched.Select(type => GameModel.GetGameResourceParam(type, 0).Value)];

    public void Dispose()
    {
        _game.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void An_old_profile_gets_its_compensation_once_wherever_the_program_is_killed()
    {
        Start(new StartConditions { Settings = NewRules }, store =>
        {
            store.SetText("CurrentVersion", "1.20.0");
            store.SetInt(GameKeys.Progress, 7);
            store.SetInt("Perk_Hint", 4);
            store.SetInt("SkipTicket", 10);
        });
        // Read after the start, when the ten stored skip tickets have already been taken away; the
        // last check on before[2] confirms it.
        int[] before = Owned;
        _game.Play(0.5f);
        World.FindAll<Popup>().Select(popup => popup.GetType()).ShouldBe([typeof(WhatsNewPopup)]);
        _game.Strike(Key.Escape);
        _game.Play(1);
        World.FindAll<Popup>().Select(popup => popup.GetType()).ShouldBe([typeof(CompensationPopup)]);

        // Killed while the popup is open but before "Collect": nothing has been credited yet, and
        // the offer has to come back in the next run.
        KillAndStart();
        Owned.ShouldBe(before);
        _game.Play(0.5f);
        _game.Tap("Collect");
        _game.Step();

        KillAndStart();
        _game.Play(0.5f);
        // Perk level 4 at prices [10, 20] returns 10 + 20 + 20 + 20 = 70 soft, as the last price
        // also counts for the higher levels. Ten tickets at price 3 with the coefficient 0.5 give
        // 10 * 3 * 0.5 = 15 hard currency.
        Owned.Zip(before, (now, then) => now - then).ShouldBe([10 + 20 + 20 + 20, 15, 0, 4, 3]);
        (before[2], GameModel.GetIntParam("Perk_Hint", 0).Value).ShouldBe((0, 0));
        World.Require<PopupManager>().OpenedPopupsCount.Value.ShouldBe(0);
    }

    [Fact]
    public void A_profile_gets_what_its_won_levels_and_their_chests_unlock_once()
    {
        Start(new StartConditions { AsShipped = true }, store => store.SetInt(GameKeys.Progress, 41));

        // The expected keys are worked out from the shipped rules, so the test follows changes in
        // the configuration. With progress 41, the levels 0 to 40 count as won.
        string[] prizes =
        [
            .. UniqueTileUnlockRules.GetUnlockConfigs()
                .Where(rule => rule.Value is { UnlockType: UniqueTileUnlockType.Level, UnlockByLevelLevelType: LevelTypes.Main, UnlockByLevelLevel: < 41 })
                .Select(rule => rule.Key),
            .. ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs().Where(rule => rule.Value.IsMetByWinning(LevelTypes.Main, 18)).Select(rule => rule.Key),
        ];
        prizes.ShouldNotBeEmpty();
        prizes.ShouldAllBe(key => GameModel.GetUnlock(key).Value == UnlockState.Unlocked);
        var levels = World.Require<LevelsManager>();
        (levels.GetChestReceived(LevelTypes.Main, 39), levels.GetChestReceived(LevelTypes.Main, 44)).ShouldBe((true, false));
        Owned.ShouldAllBe(amount => amount == 0);
        string[] rewards = [.. World.Require<AdvancedGalleryManager>().PendingUnlockRewards];
        rewards.ShouldBeUnique();
        // There are more pending rewards than the directly unlocked keys, so those keys alone
        // don't account for the list.
        rewards.Length.ShouldBeGreaterThan(prizes.Length);

        // A level that is won from now on keeps its chest until the player opens it.
        levels.SetLevelState(LevelTypes.Main, 44, LevelStates.Complete);
        KillAndStart();
        World.Require<LevelsManager>().GetChestReceived(LevelTypes.Main, 44).ShouldBeFalse();
        // The comparison includes the order, so a second start may neither add to the list nor
        // rearrange it.
        World.Require<AdvancedGalleryManager>().PendingUnlockRewards.ShouldBe(rewards);
    }

    [Fact]
    public void A_new_player_gets_nothing_also_from_an_unreadable_record()
    {
        // The JSON breaks off in the middle. It has to be logged, but must not be taken as a
        // reason to compensate a new player.
        Start(new StartConditions { AsShipped = true }, store => store.SetText(GameKeys.MigrationManager.CompensationSave, "{\"Compensations\": {"));

        _game.ExpectErrors("CompensationSave");
        World.Require<AdvancedGalleryManager>().PendingUnlockRewards.ShouldBeEmpty();
        Owned.ShouldAllBe(amount => amount == 0);
    }

    [Fact]
    public void An_unlock_under_a_key_with_a_blank_is_copied()
    {
        string key = "";
        Start(new StartConditions { Settings = NewRules }, store =>
        {
            // The key is picked inside the callback, which runs during the start, and is captured
            // for the check afterwards.
            key = UniqueTileUnlockRules.GetUnlockConfigs().Keys.First();
            store.SetInt($"{key} ", (int)UnlockState.Unlocked);
        });

        GameModel.GetUnlock(key).Value.ShouldBe(UnlockState.Unlocked);
    }

    /// <summary>
    /// The remembered conditions leave out the folder and the callback, so a later restart uses the
    /// same settings without writing the prepared values over the store again.
    /// </summary>
    private void Start(StartConditions conditions, Action<Preferences> stored)
    {
        _conditions = conditions with { RunsMigrations = true };
        _game.StartFirstLevel(_conditions with { DataFolder = _folder.FullName, Stored = stored });
    }

    private void KillAndStart()
    {
        _game.Step();
        // The copy has to be taken before Dispose, which deletes the old folder. Whatever the old
        // game writes while it is disposed can't reach the copy, just as in a real kill.
        DirectoryInfo left = KillableGame.CopyStore(_folder);
        Dispose();
        (_folder, _game) = (left, new TestGame());
        _game.StartFirstLevel(_conditions with { DataFolder = left.FullName });
    }
}
