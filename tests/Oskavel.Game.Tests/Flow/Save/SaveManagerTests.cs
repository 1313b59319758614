using System.Runtime.CompilerServices;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Tests.Flow.Save;

public sealed class SaveManagerTests : IDisposable
{
    private readonly KillableGame _life = new();

    private string SessionKey => Session.GetSessionSaveKey(_life.Session.Guid);

    public void Dispose() => _life.Dispose();

    [Fact]
    public void A_level_is_saved_when_it_begins_by_the_timer_and_when_the_window_loses_the_player()
    {
        List<int> saved = [];
        _life.Saves.OnSessionSavedAsObservable().Subscribe(info => saved.Add(info.TilesPlaced));
        _life.Game.StepUntilInRealTime(() => _life.Store.Has(SessionKey), seconds: 0);
        saved.Clear();

        _life.Play(_life.Place);
        _life.Game.Step(1, seconds: QuendleExt.GetQuendleGameConfig().game_save_auto_inerval - 2);
        saved.ShouldBeEmpty();
        _life.Game.Step(1, seconds: 2);
        StepUntil(() => saved.Count > 0);
        _life.Play(_life.Place);
        _life.Game.Runtime.Events.Focus(false);
        _life.Game.Runtime.Events.Pause(true);
        _life.Game.Runtime.Events.Quit();
        saved.ShouldBe([1, 2, 2, 2]);
    }

    [Fact]
    public void A_level_that_is_begun_anew_takes_the_place_of_its_last_save()
    {
        _life.Saves.SaveProgress();
        string before = SessionKey;
        _life.Manager.StartLevel(LevelTypes.Main, 0, "");
        StepUntil(() => SessionKey != before && _life.Store.Has(SessionKey));
        _life.Store.Has(before).ShouldBeFalse();
    }

    [Fact]
    public void A_lost_level_leaves_nothing()
    {
        _life.Saves.SaveProgress();
        _life.Play(() => _life.Manager.TryLoseGame(_life.Session, Session.LoseReason.Default));
        _life.Game.Runtime.Events.Focus(false);
        _life.Store.Has(SessionKey).ShouldBeTrue("nothing is lost before the results show");
        StepUntil(() => _life.Manager.GameState.Value == GameStates.LevelResults);

        _life.Store.Has(SessionKey).ShouldBeFalse();
        _life.Store.Has("Save").ShouldBeFalse();
        _life.Saves.GetLevelSaveEntry(LevelTypes.Main, 0).ShouldBeNull();
    }

    [Fact]
    public void A_won_level_stays_to_be_looked_at_but_the_next_start_does_not_go_on_with_it()
    {
        _life.Play(() => _life.Session.SetComplete(isWin: true));
        StepUntil(() => _life.Manager.GameState.Value == GameStates.LevelResults);

        SessionInfo saved = _life.Saves.GetLevelSaveEntry(LevelTypes.Main, 0).ShouldNotBeNull();
        saved.IsCompleted.ShouldBeTrue();
        _life.Saves.LoadSessionByGuid(saved.GUID)!.Version.ShouldBe(Migration.GetCurrentVersion());
        using KillableGame next = KillableGame.After(_life.LeaveBehind());
        next.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
    }

    [Fact]
    public void A_level_that_was_won_and_rewarded_before_loses_its_save_at_the_results()
    {
        _life.Play(() => _life.Session.SetComplete(isWin: true));
        _life.Game.Play(6);
        _life.Game.Tap("Take it");
        _life.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        StepUntil(() => _life.Manager.GameState.Value == GameStates.Game);
        _life.Session.CreatedFromSave.ShouldBeTrue();
        _life.Play(() => _life.Manager.TryLoseGame(_life.Session, Session.LoseReason.Default));
        StepUntil(() => _life.Manager.GameState.Value == GameStates.LevelResults);

        _life.Store.Has(SessionKey).ShouldBeFalse();
        _life.Saves.GetLevelSaveEntry(LevelTypes.Main, 0).ShouldBeNull();
    }

    [Fact]
    public void Who_leaves_for_the_menu_finds_the_level_there()
    {
        _life.Play(_life.Place);
        string left = _life.Describe();
        _life.Manager.ExitToMainMenu("");
        StepUntil(() => _life.Manager.GameState.Value == GameStates.MainMenu);
        _life.Store.Has("Save").ShouldBeFalse();
        _life.Saves.SaveCurrentLocation(force: true);
        _life.Store.Has("Save").ShouldBeFalse("there is no level to save");

        _life.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        StepUntil(() => _life.Manager.GameState.Value == GameStates.Game);
        _life.Describe().ShouldBe(left);
    }

    [Fact]
    public void Nothing_is_saved_while_a_level_is_built()
    {
        _life.Saves.SaveProgress();
        string before = _life.Store.GetText("Save");
        _life.Manager.StartLevel(LevelTypes.Main, 1, "");
        StepUntil(() => _life.Manager.GameState.Value == GameStates.LevelStart);
        _life.Game.Runtime.Events.Focus(false);
        _life.Saves.SaveCurrentLocation(force: false);
        _life.Store.GetText("Save").ShouldBe(before);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Both_forms_are_read_whichever_is_written(bool isCompressed)
    {
        _life.Saves.Config = new SaveManagerConfig { UseCompression = isCompressed };
        _life.Saves.SaveProgress();
        CompressionExt.IsValidBase64String(_life.Store.GetText(SessionKey)).ShouldBe(isCompressed);
        _life.Saves.LoadLastGame(out bool isUnreadable)!.Guid.ShouldBe(_life.Session.Guid);
        isUnreadable.ShouldBeFalse();
    }

    [Fact]
    public void Of_two_copies_of_the_program_the_last_one_to_save_leaves_its_whole_level()
    {
        _life.Play(_life.Place);
        _life.Saves.SaveProgress();
        using (KillableGame second = _life.StartSecondCopy())
        {
            second.Describe().ShouldBe(_life.Describe());
            second.Play(second.Place);
            second.Play(second.Place);
            second.Saves.SaveProgress();
        }

        _life.Play(_life.Place);
        _life.Saves.SaveProgress();
        using KillableGame next = KillableGame.After(_life.LeaveBehind());
        next.Describe().ShouldBe(_life.Describe());
    }

    [Fact]
    public void A_clock_that_was_set_back_makes_no_save_younger_than_none()
    {
        SessionInfo info = new() { SaveTime = TimeExt.DateTimeToUnixSeconds(_life.Game.Runtime.Clock.UtcNow) };
        _life.Game.Runtime.Clock.SetUtcNow(_life.Game.Runtime.Clock.UtcNow.AddDays(-3));
        info.TimeFromSaveElapsed().ShouldBe(TimeSpan.Zero);
        _life.Game.Runtime.Clock.SetUtcNow(_life.Game.Runtime.Clock.UtcNow.AddDays(5));
        info.TimeFromSaveElapsed().TotalDays.ShouldBe(2, 0.01);
    }

    /// <summary>A save is written by a worker thread.</summary>
    private void StepUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string awaited = "") =>
        _life.Game.StepUntilInRealTime(condition, awaited: awaited);
}
