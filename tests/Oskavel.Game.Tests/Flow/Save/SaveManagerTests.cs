/*
 * Plays a running game through KillableGame and checks when a level is saved, when its save is
 * removed and what can be read back. xUnit builds a new instance of the class for each test, so
 * _run starts afresh and Dispose ends it. Since a worker thread writes the saves, the tests wait
 * in real time for a key, a notification or a game state where they have not asked for the save
 * themselves.
 */
using System.Runtime.CompilerServices;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Tests.Flow.Save;

public sealed class SaveManagerTests : IDisposable
{
    private readonly KillableGame _run = new();

    /// <summary>
    /// Worked out at each use from the current session, so it changes as soon as another level
    /// begins; a test that needs the old key has to copy it first.
    /// </summary>
    private string SessionKey => Session.GetSessionSaveKey(_run.Session.Guid);

    public void Dispose() => _run.Dispose();

    [Fact]
    public void A_level_is_saved_when_it_begins_by_the_timer_and_when_the_window_loses_the_player()
    {
        List<int> saved = [];
        _run.Saves.OnSessionSavedAsObservable().Subscribe(info => saved.Add(info.TilesPlaced));
        // Waits for the save made at the start of the level, which is then dropped from the list
        // so that only later ones count.
        _run.Game.StepUntilInRealTime(() => _run.Store.Has(SessionKey), seconds: 0);
        saved.Clear();

        _run.Play(_run.Place);
        // This step ends two seconds short of the interval and must save nothing; the next one
        // reaches it.
        _run.Game.Step(1, seconds: QuendleExt.GetQuendleGameConfig().game_save_auto_inerval - 2);
        saved.ShouldBeEmpty();
        _run.Game.Step(1, seconds: 2);
        _run.Game.StepUntilInRealTime(() => saved.Count > 0, seconds: 0); // The clock stands still, or the timer might save again.
        _run.Play(_run.Place);
        _run.Game.Runtime.Events.Focus(false);
        _run.Game.Runtime.Events.Pause(true);
        _run.Game.Runtime.Events.Quit();
        // The timer saved one placed tile; losing the focus, pausing and quitting each saved two.
        saved.ShouldBe([1, 2, 2, 2]);
    }

    [Fact]
    public void A_level_that_is_begun_anew_takes_the_place_of_its_last_save()
    {
        _run.Saves.SaveProgress();
        string before = SessionKey;
        _run.Manager.StartLevel(LevelTypes.Main, 0, "");
        // The new key can be known before the worker has written under it, so both are awaited.
        StepUntil(() => SessionKey != before && _run.Store.Has(SessionKey));
        _run.Store.Has(before).ShouldBeFalse();
    }

    [Fact]
    public void A_lost_level_leaves_nothing()
    {
        _run.Saves.SaveProgress();
        _run.Play(() => _run.Manager.TryLoseGame(_run.Session, Session.LoseReason.Default));
        _run.Game.Runtime.Events.Focus(false);
        _run.Store.Has(SessionKey).ShouldBeTrue("nothing is lost before the results show");
        StepUntil(() => _run.Manager.GameState.Value == GameStates.LevelResults);

        _run.Store.Has(SessionKey).ShouldBeFalse();
        _run.Store.Has("Save").ShouldBeFalse();
        _run.Saves.GetLevelSaveEntry(LevelTypes.Main, 0).ShouldBeNull();
    }

    [Fact]
    public void A_won_level_stays_to_be_looked_at()
    {
        _run.Play(() => _run.Session.SetComplete(isWin: true));
        StepUntil(() => _run.Manager.GameState.Value == GameStates.LevelResults);

        SessionInfo saved = _run.Saves.GetLevelSaveEntry(LevelTypes.Main, 0).ShouldNotBeNull();
        saved.IsCompleted.ShouldBeTrue();
        _run.Saves.LoadSessionByGuid(saved.GUID)!.Version.ShouldBe(Migration.GetCurrentVersion());
    }

    [Fact]
    public void Who_leaves_for_the_menu_finds_the_level_there()
    {
        _run.Play(_run.Place);
        string left = _run.Describe();
        _run.Manager.ExitToMainMenu("");
        StepUntil(() => _run.Manager.GameState.Value == GameStates.MainMenu);
        _run.Store.Has("Save").ShouldBeFalse();
        _run.Saves.SaveCurrentLocation(force: true);
        _run.Store.Has("Save").ShouldBeFalse("there is no level to save");

        // Continuing takes up the session that was left, so the board must read as it did before
        // leaving.
        _run.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        StepUntil(() => _run.Manager.GameState.Value == GameStates.Game);
        _run.Describe().ShouldBe(left);
    }

    [Fact]
    public void Nothing_is_saved_while_a_level_is_built()
    {
        _run.Saves.SaveProgress();
        string before = _run.Store.GetText("Save");
        _run.Manager.StartLevel(LevelTypes.Main, 1, "");
        StepUntil(() => _run.Manager.GameState.Value == GameStates.LevelStart);
        // Losing the focus saves during play, so an unchanged text shows that saving is held back
        // while the state is LevelStart.
        _run.Game.Runtime.Events.Focus(false);
        _run.Saves.SaveCurrentLocation(force: false);
        _run.Store.GetText("Save").ShouldBe(before);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Both_forms_are_read_whichever_is_written(bool isCompressed)
    {
        _run.Saves.Config = new SaveManagerConfig { UseCompression = isCompressed };
        _run.Saves.SaveProgress();
        CompressionExt.IsValidBase64String(_run.Store.GetText(SessionKey)).ShouldBe(isCompressed);
        _run.Saves.LoadLastGame(out bool isUnreadable)!.Guid.ShouldBe(_run.Session.Guid);
        isUnreadable.ShouldBeFalse();
    }

    [Fact]
    public void Of_two_copies_of_the_program_the_last_one_to_save_leaves_its_whole_level()
    {
        _run.Play(_run.Place);
        _run.Saves.SaveProgress();
        using (KillableGame second = _run.StartSecondCopy())
        {
            second.Describe().ShouldBe(_run.Describe());
            second.Play(second.Place);
            second.Play(second.Place);
            second.Saves.SaveProgress();
        }

        // The first copy has saved one tile and the second then three; now the first saves two.
        // The next start must show those two and no mixture.
        _run.Play(_run.Place);
        _run.Saves.SaveProgress();
        using KillableGame next = KillableGame.After(_run.LeaveBehind());
        next.Describe().ShouldBe(_run.Describe());
    }

    [Fact]
    public void A_clock_that_was_set_back_makes_no_save_younger_than_none()
    {
        SessionInfo info = new() { SaveTime = TimeExt.DateTimeToUnixSeconds(_run.Game.Runtime.Clock.UtcNow) };
        // Three days before the save, its age would be negative and must come out as zero; five
        // days forward from there make it two days old.
        _run.Game.Runtime.Clock.SetUtcNow(_run.Game.Runtime.Clock.UtcNow.AddDays(-3));
        info.TimeFromSaveElapsed().ShouldBe(TimeSpan.Zero);
        _run.Game.Runtime.Clock.SetUtcNow(_run.Game.Runtime.Clock.UtcNow.AddDays(5));
        info.TimeFromSaveElapsed().TotalDays.ShouldBe(2, 0.01);
    }

    /// <summary>A save is written by a worker thread.</summary>
    private void StepUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string awaited = "") =>
        _run.Game.StepUntilInRealTime(condition, awaited: awaited);
}
