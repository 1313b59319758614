/*
 * Checks GameModel, the static store of observable parameters, against the Preferences behind it.
 * A parameter is taken from the preferences or a default on first use, then held in memory, and
 * later changes are written through. Tests therefore often write to Store directly, before or
 * after the first use, to tell the two layers apart. The remaining tests cover unlocks, resources,
 * start and end of the program, and the key names.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Tests.Core;

public sealed class GameModelTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Bound to this test's own game, so it still means the first store when another TestGame is
    /// created.
    /// </summary>
    private Preferences Store => _game.Runtime.Preferences;

    [Fact]
    public void A_read_with_a_default_stores_it_and_later_defaults_do_not_count()
    {
        GameModel.GetIntParam("a", 5).Value.ShouldBe(5);
        Store.GetInt("a").ShouldBe(5);
        // The 7 is ignored because the first read has already fixed the value at 5.
        GameModel.GetIntParam("a", 7).Value.ShouldBe(5);
        GameModel.IsParamExistsInStore("a").ShouldBeTrue();
        GameModel.IsParamExistsInStore("b").ShouldBeFalse();
    }

    [Fact]
    public void What_is_stored_wins_over_a_default_but_not_over_a_new_value()
    {
        Store.SetInt("read", 9);
        Store.SetInt("set", 9);
        GameModel.GetIntParam("read", 0).Value.ShouldBe(9);
        // Setting a parameter that was never read must not let the stored 9 come back on the next
        // read.
        GameModel.SetIntParam("set", 3);
        GameModel.GetIntParam("set", 0).Value.ShouldBe(3);
        Store.GetInt("set").ShouldBe(3);
    }

    [Fact]
    public void Only_a_change_is_told_and_stored()
    {
        var heard = new List<string>();
        // A subscriber hears the current value at once, hence "old" in the list.
        GameModel.GetStringParam("name", "old").Subscribe(heard.Add);
        // Changed behind the model's back, to reveal whether setting an equal value writes. It
        // does not, so this text survives until "new".
        Store.SetText("name", "by another hand");

        GameModel.SetStringParam("name", "old");
        Store.GetText("name").ShouldBe("by another hand");
        GameModel.SetStringParam("name", "new");
        Store.GetText("name").ShouldBe("new");
        heard.ShouldBe(["old", "new"]);
    }

    [Theory]
    [InlineData(2, true, 1)]
    [InlineData(-3, false, 0)]
    public void A_stored_number_reads_as_a_switch_and_is_tidied(int stored, bool isOn, int rewritten)
    {
        Store.SetInt("switch", stored);
        // The default is the opposite of the expected value, so the result can only come from the
        // store. Positive numbers mean on, and the number is rewritten as 1 or 0.
        GameModel.GetBoolParam("switch", !isOn).Value.ShouldBe(isOn);
        Store.GetInt("switch").ShouldBe(rewritten);
    }

    [Fact]
    public void A_float_is_created_only_when_asked_for()
    {
        Store.SetFloat("speed", 0.1f);
        // The flag is about the parameter in memory, not the stored number: 0.1 is in the store,
        // yet the read gives null and the write is refused, each with an error. Once created, the
        // parameter accepts the same write.
        GameModel.GetFloatParam("speed", 1, createIfNotExists: false).ShouldBeNull();
        GameModel.SetFloatParam("speed", 2, createIfNotExists: false);
        _game.TakeErrors().Count.ShouldBe(2);
        Store.GetFloat("speed").ShouldBe(0.1f);

        GameModel.GetFloatParam("speed", 1, createIfNotExists: true)!.Value.ShouldBe(0.1f);
        GameModel.SetFloatParam("speed", 2, createIfNotExists: false);
        Store.GetFloat("speed").ShouldBe(2);
    }

    [Fact]
    public void Every_unlock_is_told_also_one_that_changes_nothing()
    {
        var told = new List<UnlockLog>();
        GameModel.OnUnlockAsObservable().Subscribe(told.Add);
        GameModel.GetUnlock("Castle").Value.ShouldBe(UnlockState.Locked);

        GameModel.SetUnlock("Castle", UnlockState.Unlocked, "ShopManager");
        // Other parameters stay silent when set to an equal value; an unlock is told again, here
        // with a different source.
        GameModel.SetUnlock("Castle", UnlockState.Unlocked, "Collections");
        told.ShouldBe([new(UnlockState.Unlocked, "Castle", "ShopManager"), new(UnlockState.Unlocked, "Castle", "Collections")]);
        Store.GetInt("Castle").ShouldBe(1);
    }

    [Fact]
    public void Resources_are_never_negative_and_are_shown_or_not()
    {
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, -5);
        GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 3).Value.ShouldBe(0);
        // A default of 8 shows that 0 was really written and is not just the answer for a missing
        // key.
        Store.GetInt("HardCurrency", 8).ShouldBe(0);

        Store.SetInt("SkipTicketStateKey", 1);
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, false);
        GameModel.GetGameResourceState(GameResourceTypes.SkipTicket).Value.ShouldBeFalse();
        Store.GetInt("SkipTicketStateKey", 8).ShouldBe(0);
    }

    [Fact]
    public void The_next_run_goes_on_with_the_stored_values()
    {
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, 120);
        GameModel.SetBoolParam("seen", true);

        using var next = new TestGame();
        // The store must be swapped in before the first read, because that read fixes the value.
        // The defaults 0 and false differ from the stored values, so a lost store would show.
        next.Runtime.Preferences = Store;
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(120);
        GameModel.GetBoolParam("seen", false).Value.ShouldBeTrue();
    }

    [Fact]
    public void It_starts_once_and_knows_when_the_program_ends()
    {
        GameModel.Init();
        // The second call must do nothing, as the single logged line shows.
        GameModel.Init();
        _game.Lines.ShouldHaveSingleItem().Text.ShouldBe($"Game Oskavel (oskavel.game) v.{AppInfo.Version} initialization...");
        Store.GetInt("Init").ShouldBe(1);

        GameModel.ApplicationIsQuitting.ShouldBeFalse();
        _game.Runtime.Events.Quit();
        GameModel.ApplicationIsQuitting.ShouldBeTrue();
        _game.Lines[^1].Text.ShouldEndWith("quiting...");
    }

    [Fact]
    public void Only_a_launch_into_the_game_counts()
    {
        // No GameScene is loaded yet, so the call leaves the count untouched and does not even
        // create the key.
        GameModel.IncrLaunchesCount();
        Store.Has("LaunchCount").ShouldBeFalse();

        _game.Runtime.World.Define("GameScene", []);
        _game.Runtime.World.Load("GameScene");
        GameModel.IncrLaunchesCount();
        Store.GetInt("LaunchCount").ShouldBe(1);
    }

    /// <summary>
    /// Keys are built from the names of enum members, so renaming one, such as Hard, would cut
    /// players off from what they have stored.
    /// </summary>
    [Fact]
    public void Keys_carry_the_names_that_players_have_stored()
    {
        GameKeys.BestScoreKey(DifficultyTypes.Hard).ShouldBe("BestScore_Hard");
        GameKeys.MenuWindowNewContentKey(MainMenuStates.Map).ShouldBe("MenuWindowHasNewContent_Map");
    }
}
