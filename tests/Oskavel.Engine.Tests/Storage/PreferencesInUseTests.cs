/*
 * Checks how stored preferences behave while a second SQLite connection holds a lock on their
 * file. The constructor leaves behind the files of a killed game with 13 coins and opens that
 * connection; each test then takes a lock with Run, and frees it by a commit or by closing. What
 * is really on the disk is judged by ReadLeftBehind, which opens a copy of the files as the next
 * start would.
 */
using Microsoft.Data.Sqlite;
using Oskavel.Engine.Storage;

namespace Oskavel.Engine.Tests.Storage;

/// <summary>A game that was killed starts again while another program, such as a backup, has locked its file.</summary>
public sealed class PreferencesInUseTests : IDisposable
{
    /// <summary>
    /// The first lock keeps others from writing but not from reading. The second also shuts out
    /// readers: with a write-ahead log, BEGIN EXCLUSIVE alone would still let them in, hence the
    /// locking mode.
    /// </summary>
    private const string Writing = "BEGIN IMMEDIATE", Alone = "PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE";

    private readonly TemporaryFolder _folder = new();
    private readonly TestGame _game = new();
    private readonly string _path;
    private readonly SqliteConnection _otherProgram;

    public PreferencesInUseTests()
    {
        _path = _folder.File("left.db");
        string played = _folder.File("preferences.db");
        using (Preferences preferences = Preferences.Open(played))
            preferences.SetInt("coins", 12);
        using (Preferences preferences = Preferences.Open(played))
        {
            // The copy must be there before the coins change to 13, so that it is among the files
            // taken along below.
            _game.StepUntilInRealTime(() => File.Exists($"{played}.copy"));
            preferences.SetInt("coins", 13);
            // Copying before the preferences are closed gives the state a killed game leaves, with
            // changes that may still be only in the log.
            CopyStore(played, _path);
        }

        // With pooling, Close would only hand the connection back and the file could stay in use.
        _otherProgram = new SqliteConnection($"Data Source={_path};Pooling=False");
        _otherProgram.Open();
    }

    public void Dispose()
    {
        // The connection goes first, since an open file can't be deleted on Windows.
        _otherProgram.Dispose();
        _game.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(Writing)]
    [InlineData(Alone)]
    public void It_is_waited_for(string locking)
    {
        Run(locking);
        using var patience = new CancellationTokenSource(TimeSpan.FromMinutes(1));
        Preferences? opened = null;
        Task opening = Task.Run(() => opened = Preferences.Open(_path, patience.Token));
        Thread.Sleep(1500); // An attempt takes a second.
        opening.IsCompleted.ShouldBeFalse();

        _otherProgram.Close();
        _game.StepUntilInRealTime(() => opening.IsCompleted);
        using Preferences preferences = opened!;
        (preferences.GetInt("coins"), preferences.IsLasting, preferences.IsFromCopy).ShouldBe((13, true, false));
    }

    [Theory]
    [InlineData(Writing)]
    [InlineData(Alone)]
    public void After_the_wait_the_newest_values_are_played_on_and_stored_once_it_is_free(string locking)
    {
        // The row is inserted inside the open transaction, so others can't see it until the COMMIT
        // further down.
        Run($"{locking}; INSERT INTO preferences VALUES ('theirs', 5)");
        using Preferences preferences = _game.Runtime.Preferences = Preferences.Open(_path);
        preferences.GetInt("coins").ShouldBe(13);
        preferences.SetInt("coins", 14);
        _game.Play(20);
        preferences.IsLasting.ShouldBeFalse();
        ReadLeftBehind().ShouldBe((13, 0), "a game that is killed now leaves the file as it was");

        Run("COMMIT");
        _otherProgram.Close();
        _game.Play(4);
        preferences.IsLasting.ShouldBeTrue();
        // Both values are there: storing 14 late must add to what the other program wrote and not
        // replace the file.
        ReadLeftBehind().ShouldBe((14, 5));
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("tried again");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_end_waits_for_it_as_well_and_says_what_is_lost(bool isLockedForEver)
    {
        using Preferences preferences = _game.Runtime.Preferences = Preferences.Open(_path);
        Run(Writing);
        preferences.SetInt("coins", 14);
        // With two seconds of patience closing gives up by itself while the lock is still held;
        // with a minute it must still be waiting after 2.5 seconds. The wait below therefore
        // yields the same value as isLockedForEver.
        using var patience = new CancellationTokenSource(isLockedForEver ? TimeSpan.FromSeconds(2) : TimeSpan.FromMinutes(1));
        Task closing = Task.Run(() => preferences.Close(patience.Token));
        // An attempt takes a second.
        SpinWait.SpinUntil(() => closing.IsCompleted, isLockedForEver ? TimeSpan.FromMinutes(1) : TimeSpan.FromSeconds(2.5)).ShouldBe(isLockedForEver);

        Run("COMMIT");
        SpinWait.SpinUntil(() => closing.IsCompleted, TimeSpan.FromMinutes(1)).ShouldBeTrue();
        ReadLeftBehind().Coins.ShouldBe(isLockedForEver ? 13 : 14);
        _game.ExpectErrors(isLockedForEver ? ["tried again", "are lost"] : ["tried again"]);
    }

    [Fact]
    public void What_the_other_program_has_lost_comes_back()
    {
        Run(Writing);
        using Preferences preferences = _game.Runtime.Preferences = Preferences.Open(_path);
        preferences.SetInt("houses", 3);
        // Closing drops the open transaction and its lock. Only the main file is deleted then, and
        // the value set meanwhile must survive as well.
        _otherProgram.Close();
        File.Delete(_path);
        _game.Play(4);

        ReadLeftBehind().ShouldBe((13, 0));
        preferences.GetInt("houses").ShouldBe(3);
        _game.ExpectErrors("tried again", "goes on from its copy");
    }

    private static void CopyStore(string from, string to)
    {
        // The newest changes may be only in the "-wal" part, so the main file alone could be out
        // of date. Parts that don't exist are passed over.
        foreach (string part in new[] { "", "-wal", ".copy" }.Where(part => File.Exists(from + part)))
            File.Copy(from + part, to + part);
    }

    private (int Coins, int Theirs) ReadLeftBehind()
    {
        // A fresh name for each call keeps the reading apart from the file under test, which stays
        // as it is.
        string left = _folder.File($"{Guid.NewGuid()}.db");
        CopyStore(_path, left);
        using Preferences next = Preferences.Open(left);
        return (next.GetInt("coins"), next.GetInt("theirs"));
    }

    /// <summary>
    /// A transaction begun here outlives the command, because it belongs to the connection.
    /// </summary>
    private void Run(string sql)
    {
        using var command = new SqliteCommand(sql, _otherProgram);
        command.ExecuteNonQuery();
    }
}
