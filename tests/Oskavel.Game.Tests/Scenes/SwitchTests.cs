/*
 * Covers managers that can be switched on and off, in a fully started game. A switch can come from
 * a remote setting, from a stored lock or from a direct call to SetEnable, and the tests check
 * which one wins and what a switch must leave untouched. The last test uses games of its own,
 * where a second one resumes the folder of the first, and compares the player's earnings as text
 * before and after each switch.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.PublisherSdk.Vibration;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;

namespace Oskavel.Game.Tests.Scenes;

/// <summary>The game's own switchable managers, started by the whole game with what is stored and set from outside.</summary>
public sealed class SwitchTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Searches the present world at each call, so after a scene is loaded it returns the new
    /// manager. Single throws when no manager or more than one has the id.
    /// </summary>
    private IToggleManager Manager(string id) =>
        _game.Runtime.World.FindAll<IToggleManager>().Single(manager => manager.GetManagerId() == id);

    [Theory]
    [InlineData(nameof(VibrationsManager), "haptic_enabled")]
    public void A_stored_lock_beats_the_remote_setting_of_each(string id, string remoteKey)
    {
        _game.StartGame(new StartConditions { Settings = $""" "{remoteKey}": 0 """ });
        IToggleManager manager = Manager(id);
        manager.IsEnabled().ShouldBeFalse();
        manager.SetEnable(true, devLockState: true);

        // Loading the scene again creates a new manager, which has to decide afresh between the
        // remote 0 and the stored lock. The check that it is not the old object keeps the test
        // from passing on state left in memory.
        _game.Runtime.World.Load(GameScene.Name);
        _game.Step();
        Manager(id).ShouldNotBe(manager);
        Manager(id).IsEnabled().ShouldBeTrue();
    }

    [Fact]
    public void Vibrations_follow_the_players_wish_at_once()
    {
        _game.StartGame();
        VibrationsManager vibrations = _game.Runtime.World.Require<VibrationsManager>();
        vibrations.TriggerHapticType(GameHapticTypes.LightImpact);
        Haptics.LastPreset.ShouldBe(HapticPreset.LightImpact);

        GameModel.SetBoolParam(GameKeys.VibrationDisabledKey, true);
        vibrations.TriggerHapticType(GameHapticTypes.Success);
        // The player's wish is taken back first, so that the switched off manager alone can hold
        // back the last call.
        GameModel.SetBoolParam(GameKeys.VibrationDisabledKey, false);
        vibrations.SetEnable(false, devLockState: false);
        vibrations.TriggerHapticType(GameHapticTypes.Success);
        // Of three calls the first alone was played.
        Haptics.Played.ShouldBe(1);
    }

    [Fact]
    public void Switched_off_and_on_again_in_a_resumed_level_none_pays_twice_or_forgets_a_pick()
    {
        // The game runs as shipped, without the common settings, so the tutorial has to be
        // switched off separately.
        const string NoLessons = """ "game_feature_tutorial_enabled": 0 """;
        DirectoryInfo left;
        using (var first = new KillableGame(static store => store.SetInt(GameKeys.Progress, 24), asShipped: true, NoLessons))
        {
            new Player(first.Game).StartLevel(LevelTypes.Main, 24);
            Earn(first);
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame run = KillableGame.After(left, asShipped: true);
        // Taken before Earn, to prove below that this run has earned something new. Otherwise the
        // loop would test the resumed values alone.
        string resumed = DescribeEarnings(run);
        Earn(run);
        string earned = DescribeEarnings(run);
        earned.ShouldNotBe(resumed);
        foreach (IToggleManager manager in run.World.FindAll<IToggleManager>().Where(static manager => manager.IsEnabled()))
        {
            // Off and on without a step between them, so the manager has to restore its state from
            // what the session holds. A reward granted again would show up as more tiles, stars or
            // coins.
            manager.SetEnable(false, devLockState: false);
            manager.SetEnable(true, devLockState: false);
            run.Game.Play(4); // A reward that is reached is paid after two seconds.
            DescribeEarnings(run).ShouldBe(earned, manager.GetManagerId());
        }
    }

    /// <summary>Reaches a target of the score bar, and picks a gift that lasts.</summary>
    private static void Earn(KillableGame run)
    {
        run.Session.ChangeResource(SessionResourceTypes.Stars, 12);
        run.Game.Play(8);
        BonusManager gifts = run.World.Require<BonusManager>();
        // Takes the first Booster on offer; First throws if there is none, so a run without a
        // lasting pick cannot pass unnoticed.
        gifts.Use(gifts.GetRandomBonuses(int.MaxValue).OfType<Booster>().First(), withUse: true);
    }

    /// <summary>
    /// Puts tiles, stars, score, coins and picks into one text, so that a single comparison covers
    /// them all and a failure shows which one changed.
    /// </summary>
    private static string DescribeEarnings(KillableGame run)
    {
        string picks = string.Join(", ", run.World.Require<BonusManager>().UsedBonuses.Select(static pick => $"{pick.UsedCount} of {pick.Id}"));
        return $"{run.Session.GetResourceCount(SessionResourceTypes.Tiles)} tiles, {run.Session.GetResourceCount(SessionResourceTypes.Stars)} stars, "
            + $"{run.World.Require<ScoreManager>().Score.Value} on the bar, {GameModel.AmountOf(GameResourceTypes.Soft)} coins, picks: {picks}";
    }
}
