/*
 * Plays the first level in a simulated game and checks what the displays around the board show:
 * tiles, stars, keys, the bonus bar and the warning about storage. The fixture supplies the
 * running Game, World, Session and Manager. A test changes the session or the game state directly,
 * lets game time pass with Step or Play, and then reads labels, fills and animations found by node
 * name or by type. The three tests about preferences swap the store of the running game first and
 * leave the checking to ShouldBeToldOnce.
 */
using Microsoft.Data.Sqlite;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Counters;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class HudTests : FirstLevelFixture
{
    [Fact]
    public void The_tiles_left_turn_red_when_there_are_none()
    {
        TurnsIndicator tiles = World.Require<TurnsIndicator>();
        // No step lies between this change and the checks, so the indicator has to follow the
        // session at once and not on its next frame.
        Session.SetResource(SessionResourceTypes.Tiles, 1);
        tiles.Label!.Text.ShouldBe("1");
        tiles.Label.Color.ShouldBe(tiles.BaseColor);
        tiles.OutOfTiles.IsActive.ShouldBeFalse();

        Session.SetResource(SessionResourceTypes.Tiles, 0);
        tiles.Label.Color.ToHex().ShouldBe("FF0000");
        tiles.OutOfTiles.IsActive.ShouldBeTrue();
        // One round lasts about four seconds: the animation starts within two steps, has ended
        // three seconds later and rests for one more. The second round shows that the reminder
        // repeats.
        for (int reminder = 0; reminder < 2; reminder++)
        {
            Game.Step(2);
            tiles.OutOfTilesAnimation!.IsPlaying.ShouldBeTrue();
            Game.Play(3);
            tiles.OutOfTilesAnimation.IsPlaying.ShouldBeFalse();
            Game.Play(1);
        }

        Session.SetResource(SessionResourceTypes.Tiles, 20);
        tiles.OutOfTiles.IsActive.ShouldBeFalse();
        // Five seconds is longer than a round of about four, so a reminder that was still
        // scheduled would have started again by now.
        Game.Play(5);
        tiles.OutOfTilesAnimation!.IsPlaying.ShouldBeFalse();
        tiles.Label.Color.ShouldBe(tiles.BaseColor);
    }

    [Fact]
    public void The_stack_of_tiles_is_counted_until_all_of_them_are_seen()
    {
        TextOn("Stack").ShouldBe("35");
        Session.SetResource(SessionResourceTypes.Tiles, 3);
        TextOn("Stack").ShouldBe("3");
        // Three is the last number the stack shows. At two the label is gone altogether, not just
        // empty.
        Session.SetResource(SessionResourceTypes.Tiles, 2);
        Game.Find("Stack").GetInChildren<Label>().ShouldBeNull();
    }

    [Fact]
    public void In_a_bonus_level_a_bar_leads_from_reward_to_reward()
    {
        // The bonus session borrows the generation rule of the level that is already running, so
        // only type, tiles and score differ by choice.
        var setup = new SessionSetup { LevelType = LevelTypes.Bonus, GenerationRule = Session.GenerationRule, Tiles = 30, ScoreToWin = 100 };
        Manager.StartSession(setup, CancellationToken.None);
        Game.Play(4);
        IsSeen("Next reward").ShouldBeFalse();
        BonusHorizontalBar bar = World.Require<BonusHorizontalBar>();
        TextOn("Reward").ShouldBe("+10");

        Session.ChangeResource(SessionResourceTypes.Stars, 5);
        Game.Play(1);
        (bar.TotalScore.Text, bar.FillImage.Fill).ShouldBe(("5/10", 0.5f));
        // 5 + 8 = 13 stars pass the first reward at 10 and leave 3 towards the next one, which
        // costs 15. That is why the bar ends at 3/15.
        Session.ChangeResource(SessionResourceTypes.Stars, 8);
        // Here the earned reward has left its place and the next has not arrived. Two seconds
        // later a label is there again, so both waits depend on the length of that change.
        Game.Play(1.2f);
        Game.Find("Reward").GetInChildren<Label>().ShouldBeNull();
        Game.Play(2);
        TextOn("Reward").ShouldBe("+10");
        bar.FillImage.Fill.ShouldBe(3 / 15f);
    }

    [Theory]
    [InlineData("Oskavel.Game.dll/nowhere/preferences.db", "Is the disk full?")] // A file where a folder should be.
    [InlineData("fonts", "its folder can't be written to")] // A folder where the file should be.
    public void Who_plays_without_a_disk_that_stores_it_is_told_once(string path, string reason)
    {
        // The store is replaced while the game runs. No step may come before ShouldBeToldOnce,
        // which begins by checking that no message is up yet.
        Game.Runtime.Preferences = Preferences.Open(Path.Combine(AppContext.BaseDirectory, path));
        ShouldBeToldOnce(reason);
    }

    [Fact]
    public void Who_plays_while_another_program_has_locked_the_file_is_told_so()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("oskavel-");
        string path = Path.Combine(folder.FullName, "preferences.db");
        // Without pooling, disposing the connection really closes the file. A pooled connection
        // could keep it open after the block.
        using (var otherProgram = new SqliteConnection($"Data Source={path};Pooling=False"))
        {
            otherProgram.Open();
            using SqliteCommand locking = otherProgram.CreateCommand();
            // IMMEDIATE takes SQLite's write lock at once, where a plain BEGIN would wait for the
            // first write. The transaction is never committed, so the lock lasts until the
            // connection closes, and the message has to be checked inside this block.
            locking.CommandText = "BEGIN IMMEDIATE";
            locking.ExecuteNonQuery();
            Game.Runtime.Preferences = Preferences.Open(path);
            ShouldBeToldOnce("another program is using it");
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public void Who_gets_an_older_land_because_the_newest_cannot_be_read_is_told_so()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "This needs a link that leads nowhere.");
        DirectoryInfo folder = Directory.CreateTempSubdirectory("oskavel-");
        string path = Path.Combine(folder.FullName, "preferences.db");
        // Opening and disposing once leaves a readable database behind, so that only the log next
        // to it fails later.
        Preferences.Open(path).Dispose();
        // The link names itself as its target, so following it can never reach a file. SQLite
        // looks for its write-ahead log under this name, and the newest commits may exist only
        // there.
        File.CreateSymbolicLink($"{path}-wal", $"{path}-wal"); // A log that is there and can't be opened.
        Game.Runtime.Preferences = Preferences.Open(path);
        ShouldBeToldOnce("This is older");
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData(7, 6, false)]
    [InlineData(6, 5, true)]
    [InlineData(5, 8, false)]
    public void The_last_tiles_glow(int before, int now, bool glows)
    {
        TurnsIndicator tiles = World.Require<TurnsIndicator>();
        Session.SetResource(SessionResourceTypes.Tiles, before);
        // Both values are set without a step between them. In the case 5 to 8, a glow that the 5
        // called for must be off again, and only there does the increase animation play. From 7 to
        // 6 is still too many to glow; 6 to 5 crosses the limit.
        Session.SetResource(SessionResourceTypes.Tiles, now);
        Game.Step(2);
        tiles.WarningGlow.IsPlaying.ShouldBe(glows);
        tiles.IncreaseAnimation.IsPlaying.ShouldBe(now > before);
    }

    [Fact]
    public void Stars_are_counted_on_their_way_and_alone_once_the_level_is_won()
    {
        Session.SetResource(SessionResourceTypes.Stars, 15);
        LevelProgressIndicator progress = World.Require<LevelProgressIndicator>();
        progress.ProgressLabel!.Text.ShouldBe("15/30");
        progress.FillImage.Fill.ShouldBe(0.5f);
        // The text shows the true count beyond the goal, while the fill stops at 1 although 45/30
        // would be 1.5.
        Session.SetResource(SessionResourceTypes.Stars, 45);
        progress.ProgressLabel.Text.ShouldBe("45/30");
        progress.FillImage.Fill.ShouldBe(1);
        IsSeen("Stars alone").ShouldBeFalse();

        // The flag and the state are set by hand, which skips the course of a real win. The step
        // after them lets the display change over.
        Session.IsComplete.Value = true;
        Session.SetState(Session.States.Continued);
        Game.Step();
        IsSeen("Level progress").ShouldBeFalse();
        TextOn("Stars alone").ShouldBe("<sprite index=0> 45");
    }

    [Fact]
    public void Where_nothing_can_vibrate_there_is_no_switch_for_it()
    {
        Game.Tap("pause");
        // The sound switch is checked too, since a popup that had failed to open would also show
        // no vibration switch. PausePopupTests installs a phone and finds the switch there.
        Game.Play(Moment);
        (IsSeen("sound"), IsSeen("vibration")).ShouldBe((true, false));
    }

    [Fact]
    public void Keys_are_counted_while_there_are_some()
    {
        UIManager ui = World.Require<UIManager>();
        ui.GetActiveResourceIndicator(SessionResourceTypes.Keys).ShouldBeNull();
        Session.SetResource(SessionResourceTypes.Keys, 3);
        ui.GetActiveResourceIndicator(SessionResourceTypes.Keys).ShouldNotBeNull();
        TextOn("Keys").ShouldBe("3");
    }

    [Fact]
    public void The_counters_fade_when_the_level_ends_and_are_back_in_the_next()
    {
        Manager.SetGameState(GameStates.LevelEnd);
        Game.Play(2.1f);
        Game.Find("Tiles left").Get<Group>()!.Alpha.ShouldBe(0);
        Manager.SetGameState(GameStates.LevelStart);
        Game.Step();
        Manager.SetGameState(GameStates.Game);
        Game.Step();
        // The fade adds a Group to the node, and the next level must remove it, so a Group left
        // behind with full alpha would fail as well.
        Game.Find("Tiles left").Get<Group>().ShouldBeNull();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_builds_without_an_end_can_have_more_tiles(bool isWatched)
    {
        IsSeen("+").ShouldBeFalse();
        // The plus was absent in the ordinary level just before, so it belongs to the endless land
        // that starts here.
        Manager.StartNewEndless(DifficultyTypes.Normal, Session.GenerationRule, Session.Biome.Value);
        Game.Play(6);
        TextOn("Stars alone").ShouldBe("<sprite index=0> 0");
        int tiles = Session.GetResourceCount(SessionResourceTypes.Tiles);
        // Thirty frames of pressing must open a single popup; Open is compared as a whole list, so
        // a second one would show.
        Hammer("+", frames: 30);
        Open.ShouldBe([nameof(TilesAddPopup)]);
        Game.Play(4);
        if (isWatched)
            Game.Tap("Watch");
        else
            PressEscape();
        // Seven seconds leave room for the advertisement to run out. Only then do 20 tiles and one
        // continue arrive, while escaping changes neither.
        Game.Play(7);
        Open.ShouldBeEmpty();
        Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles + (isWatched ? 20 : 0));
        Session.ContinuesCount.ShouldBe(isWatched ? 1 : 0);
    }

    [Fact]
    public void The_stars_of_an_endless_land_say_what_the_pending_tile_would_add()
    {
        Manager.StartNewEndless(DifficultyTypes.Normal, Session.GenerationRule, Session.Biome.Value);
        Game.Play(6);
        Label reward = World.Require<LevelProgressSimpleIndicator>().RewardLabel!;
        reward.Object.IsActive.ShouldBeFalse();

        var player = new Player(Game);
        player.PutBest();
        // PutBest leaves a tile pending and Confirm places it. Early tiles may earn nothing, so
        // tiles are placed until the pending one has a reward to show.
        while (Session.CurrentReward.Value == 0)
        {
            player.Confirm();
            player.PutBest();
        }

        reward.Object.IsActive.ShouldBeTrue();
        reward.Text.ShouldBe($"+{Session.CurrentReward.Value}");
        player.Confirm();
        reward.Object.IsActive.ShouldBeFalse();
    }

    [Fact]
    public void The_tiles_explain_themselves()
    {
        Game.Tap(World.Require<TurnsIndicator>().Label!.Node);
        Game.Play(Moment);
        Open.ShouldBe([nameof(HintPopup)]);
        World.Require<HintPopup>().Object.GetAllInChildren<Label>().ShouldContain(label => label.Text == "35");
    }

    [Fact]
    public void At_rest_it_takes_no_memory()
    {
        Canvas canvas = Game.FindNode("Tiles left").Canvas!;
        Game.Play(3);
        // The three seconds before let opening animations settle. From here, ten frames may
        // neither allocate nor raise the canvas version.
        int version = canvas.Version;
        Game.MemoryTaken(frames: 10).ShouldBe(0);
        canvas.Version.ShouldBe(version);
    }

    /// <summary>
    /// Needs the new preferences in place and no step taken since. The message has to be hidden at
    /// first, appear within two steps with the given reason and be gone nine seconds later. The
    /// last line names the error that is expected in the log.
    /// </summary>
    private void ShouldBeToldOnce(string reason)
    {
        OnScreenTextDisplayManager message = World.Require<OnScreenTextDisplayManager>();
        message.VisualRoot.IsActive.ShouldBeFalse();
        Game.Step(2);
        message.VisualRoot.IsActive.ShouldBeTrue();
        message.TextLabel.Text.ShouldContain(reason);
        Game.Play(9);
        message.VisualRoot.IsActive.ShouldBeFalse();
        Game.ExpectErrors("Preferences can't be stored");
    }
}
