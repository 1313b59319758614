/*
 * Tests the preferences store on real SQLite files in a folder made for each test. Most tests
 * store values through Preferences, dispose it so that the file is complete, then tamper with the
 * database, its "-wal" log or its ".copy", and open the path again to check the values and the
 * state it reports. A TestGame collects the reported errors and moves time on. Where a test sets
 * game.Runtime.Preferences, its frames also decide when held or refused changes reach the disk, so
 * that assignment has to come before any stepping.
 */
using System.Text;
using Microsoft.Data.Sqlite;
using Oskavel.Engine.Storage;

namespace Oskavel.Engine.Tests.Storage;

public sealed class PreferencesTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    /// <summary>
    /// The "data" folder doesn't exist at first. Preferences.Open makes it, whereas a test that
    /// writes a file there before the first opening must create the folder itself.
    /// </summary>
    private readonly string _path;

    public PreferencesTests() => _path = _folder.File("data/preferences.db");

    /// <summary>
    /// The using declarations in a test end before this runs, so the databases are closed by the
    /// time their folder is deleted.
    /// </summary>
    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Values_come_back_as_they_were_after_the_program_ended()
    {
        // Each 'ä' takes two bytes in UTF-8, so the text has 200,003 characters but 400,003 bytes.
        // A length counted in the wrong unit would lose the "end".
        string longText = new string('ä', 200_000) + "end";
        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.SetInt("least", int.MinValue);
            preferences.SetFloat("third", 1f / 3f);
            // SQLite turns a NaN bound as a number into NULL, so it would be lost if it were
            // stored like other floats.
            preferences.SetFloat("none", float.NaN);
            preferences.SetFloat("endless", float.NegativeInfinity);
            preferences.SetText("text", "old");
            // The second value under a name has to replace the first, not stand beside it.
            preferences.SetText("text", longText);
            preferences.SetText("", "no name is a name too");
        }

        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.GetInt("least").ShouldBe(int.MinValue);
            preferences.GetFloat("third").ShouldBe(1f / 3f);
            // This can hold because Equals takes NaN as equal to itself, which the == operator
            // does not.
            preferences.GetFloat("none").ShouldBe(float.NaN);
            preferences.GetFloat("endless").ShouldBe(float.NegativeInfinity);
            preferences.GetText("text").ShouldBe(longText);
            preferences.GetText("").ShouldBe("no name is a name too");
        }
    }

    [Fact]
    public void A_name_that_is_absent_or_holds_another_type_answers_the_default()
    {
        using Preferences preferences = Preferences.InMemory();
        preferences.SetInt("int", 3);
        preferences.SetText("text", "3");

        // Values aren't converted between types: the text "3" asked for as an int gives the
        // default 7, not 3. Has looks at the name alone and so still finds "int".
        preferences.GetFloat("int", 7f).ShouldBe(7f);
        preferences.GetInt("text", 7).ShouldBe(7);
        preferences.GetText("int", "seven").ShouldBe("seven");
        preferences.GetInt("absent", 7).ShouldBe(7);
        preferences.Has("int").ShouldBeTrue();
        preferences.Has("absent").ShouldBeFalse();

        // A value of another type takes over the name, so the int stored before doesn't stand in
        // the way.
        preferences.SetText("int", "now a text");
        preferences.GetText("int").ShouldBe("now a text");
    }

    [Fact]
    public void Deleted_values_are_gone()
    {
        using Preferences preferences = Preferences.InMemory();
        preferences.SetInt("a", 1);
        preferences.SetInt("b", 2);
        preferences.SetInt("c", 3);

        preferences.Delete("a");
        preferences.Has("a").ShouldBeFalse();
        preferences.GetInt("b").ShouldBe(2);

        preferences.DeleteAll();
        preferences.Has("b").ShouldBeFalse();
        preferences.Has("c").ShouldBeFalse();
    }

    [Fact]
    public void A_killed_process_leaves_each_change_and_those_of_a_frame_only_together()
    {
        using var game = new TestGame();
        using Preferences preferences = game.Runtime.Preferences = Preferences.Open(_path);
        // Outside a frame the change is committed at once, which is why 12 is what the file holds
        // during the callback below.
        preferences.SetInt("coins", 12);
        // The callback runs within a frame of Step. Its two changes can be read back at once
        // through the same object, but reach the file together only when the frame is over.
        game.Runtime.Timers.After(0, () =>
        {
            preferences.SetInt("coins", 2);
            preferences.GetInt("coins").ShouldBe(2);
            // Had the process been killed here, the next start would find 12 coins and no house,
            // never the payment without the house.
            ReadLeftBehind("coins").ShouldBe(12);
            preferences.SetInt("houses", 1);
        });
        game.Step(2);
        ReadLeftBehind("coins").ShouldBe(2);
        ReadLeftBehind("houses").ShouldBe(1);

        // What lies in the file system now is what a killed process leaves behind.
        int ReadLeftBehind(string name)
        {
            // Each look gets a new name, so that opening one set of files can't affect a later
            // one. The log is copied too, as the newest commits may lie only there. SQLite
            // rebuilds the "-shm" index from it.
            string left = _folder.File($"{Guid.NewGuid()}.db");
            File.Copy(_path, left);
            File.Copy($"{_path}-wal", $"{left}-wal");
            using Preferences next = Preferences.Open(left);
            return next.GetInt(name);
        }
    }

    [Fact]
    public void Two_copies_of_the_program_keep_each_others_changes()
    {
        using Preferences first = Preferences.Open(_path);
        using Preferences second = Preferences.Open(_path);
        // The writes alternate, so each program commits on top of what the other has just written.
        // Reading name 19, the last of each, shows that neither works on an outdated view or
        // writes its own back over the other's.
        for (int i = 0; i < 20; i++)
        {
            first.SetInt($"first{i}", i);
            second.SetInt($"second{i}", i);
        }

        second.GetInt("first19").ShouldBe(19);
        first.GetInt("second19").ShouldBe(19);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_damaged_file_is_set_aside_and_the_game_starts_fresh(bool hasLostItsStart)
    {
        using var game = new TestGame();
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        // The first name for a damaged file is taken already, which forces the suffix "-2" and
        // shows that an earlier damaged file isn't overwritten.
        File.WriteAllText($"{_path}.damaged", "from another day");
        using (Preferences preferences = Preferences.Open(_path))
        {
            // 300 texts of 3000 characters make about 900 kB, so that the 20,000 bytes cleared in
            // the middle hit pages in use.
            for (int i = 0; i < 300; i++)
                preferences.SetText($"record{i}", new string('x', 3000));
        }

        byte[] damaged = File.ReadAllBytes(_path);
        // Offset 0 wipes the header, by which SQLite knows its files. Half the length leaves the
        // header sound, so that the damage shows only when the contents are examined.
        damaged.AsSpan(hasLostItsStart ? 0 : damaged.Length / 2, 20_000).Clear();
        File.WriteAllBytes(_path, damaged);
        // With the copy in place the store would go on from it and not start fresh.
        File.Delete($"{_path}.copy");

        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.Has("record1").ShouldBeFalse();
            preferences.DamagedFile.ShouldBe($"{_path}.damaged-2");
            preferences.SetInt("fresh", 1);
        }

        game.TakeErrors().ShouldHaveSingleItem().ShouldContain($"{_path}.damaged-2");
        File.ReadAllText($"{_path}.damaged").ShouldBe("from another day");
        // The file set aside keeps every byte as it was found, so that something may still be
        // rescued from it.
        File.ReadAllBytes($"{_path}.damaged-2").ShouldBe(damaged);
        using Preferences next = Preferences.Open(_path);
        next.GetInt("fresh").ShouldBe(1);
    }

    /// <summary>Neither is a fault for SQLite: another value, or a version in the header that it only reads.</summary>
    [Theory]
    [InlineData("12 coins", 0)]
    [InlineData("SQLite format 3", 18)]
    public void A_single_changed_byte_is_noticed(string text, int offset)
    {
        using var game = new TestGame();
        using (Preferences preferences = Preferences.Open(_path))
            preferences.SetText("wallet", "12 coins");
        byte[] file = File.ReadAllBytes(_path);
        // For "12 coins" the value becomes "92 coins", which is perfectly valid to SQLite. The
        // other text begins the header at position 0, so byte 18 changes, which is the format
        // version needed for writing.
        file[file.AsSpan().IndexOf(Encoding.UTF8.GetBytes(text)) + offset] = (byte)'9';
        File.WriteAllBytes(_path, file);

        using Preferences next = Preferences.Open(_path);
        next.GetText("wallet").ShouldBe("12 coins");
        (next.IsFromCopy, next.IsLasting).ShouldBe((true, true));
        game.TakeErrors().ShouldHaveSingleItem().ShouldContain("goes on from its copy");
    }

    [Fact]
    public void A_copy_that_can_only_be_read_becomes_a_file_that_can_be_written()
    {
        using var game = new TestGame();
        using (Preferences preferences = Preferences.Open(_path))
            preferences.SetInt("coins", 12);
        File.WriteAllText(_path, "damaged");
        // Copying a file takes its read-only attribute along, so the restored database would
        // inherit it unless the store clears it.
        File.SetAttributes($"{_path}.copy", FileAttributes.ReadOnly);

        using Preferences next = Preferences.Open(_path);
        next.GetInt("coins").ShouldBe(12);
        new FileInfo(_path).IsReadOnly.ShouldBeFalse("only an administrator could store anything");
        game.ExpectErrors("goes on from its copy");
        // Windows doesn't delete read-only files, so the attribute must go before the folder is
        // cleaned up.
        File.SetAttributes($"{_path}.copy", FileAttributes.Normal);
    }

    /// <summary>SQLite puts what is left of the log over the later pages of the database, and finds no fault in that.</summary>
    [Fact]
    public void Values_of_different_moments_are_not_mixed()
    {
        using var game = new TestGame();
        string left = _folder.File("left.db");
        using (Preferences preferences = Preferences.Open(_path))
        {
            Store(1, "coins", "houses");
            // The copy is made in the background, hence the wait in real time. It has to exist
            // before moment 2, as it is the state of moment 1 that the test expects back.
            game.StepUntilInRealTime(() => File.Exists($"{_path}.copy"));
            // This moves moment 1 into the database and empties the log, so that the length taken
            // after the next Store covers moment 2 alone.
            Run("PRAGMA wal_checkpoint(TRUNCATE)");
            Store(2, "coins");
            long length = new FileInfo($"{_path}-wal").Length;
            Store(3, "coins", "houses");
            // Now the database holds moment 3 for both names. With the log cut back to moment 2,
            // SQLite alone would read coins of moment 2 beside houses of moment 3. The store must
            // notice and return to moment 1 for both.
            Run("PRAGMA wal_checkpoint");
            File.Copy(_path, left);
            File.Copy($"{_path}.copy", $"{left}.copy");
            File.Copy($"{_path}-wal", $"{left}-wal");
            using (FileStream log = File.OpenWrite($"{left}-wal"))
                log.SetLength(length);

            void Store(int moment, params string[] names)
            {
                // Hold keeps the changes back until Release, so that all names of one moment are
                // stored together.
                preferences.Hold();
                foreach (string name in names)
                    preferences.SetText(name, $"{moment}{new string('.', 3000)}"); // Each fills a page.
                preferences.Release();
            }
        }

        using Preferences next = Preferences.Open(left);
        (next.GetText("coins")[0], next.GetText("houses")[0]).ShouldBe(('1', '1'));
        game.ExpectErrors("goes on from its copy");
    }

    [Fact]
    public void After_a_reset_no_copy_brings_the_old_values_back()
    {
        using var game = new TestGame();
        using (Preferences preferences = Preferences.Open(_path))
            preferences.SetInt("coins", 12);
        // The reset happens in a later run, when a copy with the 12 coins may already exist. That
        // copy has to be renewed or dropped along with the values.
        using (Preferences preferences = Preferences.Open(_path))
            preferences.DeleteAll();

        using (Preferences preferences = Preferences.Open(_path))
            preferences.Has("coins").ShouldBeFalse();
        File.WriteAllText(_path, "damaged");
        using Preferences next = Preferences.Open(_path);
        next.Has("coins").ShouldBeFalse();
        game.ExpectErrors("was damaged");
    }

    [Fact]
    public void What_an_older_release_has_stored_is_read_and_is_newer_than_the_copy()
    {
        using var game = new TestGame();
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        // Only the bare table is there, with nothing else the store may keep beside it. Such a
        // file has to count as sound, not as damaged.
        Run("CREATE TABLE preferences (name TEXT PRIMARY KEY, value); INSERT INTO preferences VALUES ('coins', 12)");
        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.GetInt("coins").ShouldBe(12);
            preferences.SetInt("houses", 1);
        }

        // This change goes through SQLite but past the store, so the file says 13 while the copy
        // still says 12. It must be taken as newer and not as damage, unlike a byte changed in the
        // file itself.
        Run("UPDATE preferences SET value = 13 WHERE name = 'coins'");
        using Preferences next = Preferences.Open(_path);
        (next.GetInt("coins"), next.GetInt("houses"), next.IsFromCopy).ShouldBe((13, 1, false));
    }

    /// <summary>Without any copy an empty file is that of a new player.</summary>
    [Theory]
    [InlineData(null, "goes on from its copy", 12)]
    [InlineData("damaged too", "starts fresh", 0)]
    [InlineData("", "starts fresh", 0)]
    public void A_file_that_is_lost_is_reported(string? damagedCopy, string outcome, int coins)
    {
        using var game = new TestGame();
        using (Preferences preferences = Preferences.Open(_path))
            preferences.SetInt("coins", 12);
        // To SQLite a file of zero bytes is a valid database without tables. Only the copy beside
        // it tells that values were lost.
        File.WriteAllText(_path, "");
        if (damagedCopy != null)
            File.WriteAllText($"{_path}.copy", damagedCopy);

        using Preferences next = Preferences.Open(_path);
        next.GetInt("coins").ShouldBe(coins);
        // The emptied file isn't set aside. Only a copy that is unusable is, be it unreadable or
        // empty as well.
        next.DamagedFile.ShouldBe(damagedCopy == null ? null : $"{_path}.copy.damaged");
        game.TakeErrors().ShouldHaveSingleItem().ShouldContain(outcome);
    }

    [Theory]
    [InlineData("-wal", false)]
    [InlineData("-shm", false)]
    [InlineData("-wal", true)]
    [InlineData("-shm", true)]
    public void A_sound_file_whose_log_can_only_be_read_is_not_set_aside(string part, bool isLogEmpty)
    {
        // Permissions don't bind a privileged process, so the read-only attribute would have no
        // effect.
        Assert.SkipWhen(Environment.IsPrivilegedProcess, "The administrator may write to every file.");
        using var game = new TestGame();
        string left = _folder.File("left.db");
        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.SetInt("coins", 12);
            // The three files are copied while the store is open, because SQLite removes the log
            // and its index when the last connection closes.
            foreach (string file in new[] { "", "-wal", "-shm" })
                File.Copy(_path + file, left + file);
        }

        if (isLogEmpty)
        {
            // By now the store is closed and everything lies in the database itself, so an empty
            // log loses nothing and 12 is still the right answer.
            File.Copy(_path, left, overwrite: true);
            File.WriteAllText($"{left}-wal", "");
            File.WriteAllText($"{left}-shm", "");
        }

        File.SetAttributes(left + part, FileAttributes.ReadOnly);
        using Preferences next = game.Runtime.Preferences = Preferences.Open(left);
        (next.GetInt("coins"), next.DamagedFile, next.IsFromCopy).ShouldBe((12, null, false));
        game.TakeErrors().ShouldHaveSingleItem().ShouldContain($"{left}{part} can only be read");
        // The change comes while the part is still read-only. It has to be kept and stored by a
        // later attempt, within the time played below.
        next.SetInt("coins", 13);
        // The store may have removed the part in the meantime, and setting attributes on a missing
        // file would throw.
        if (File.Exists(left + part))
            File.SetAttributes(left + part, FileAttributes.Normal);
        game.Play(4);
        next.IsLasting.ShouldBeTrue();
    }

    [Theory]
    [InlineData(true, 13)]
    [InlineData(false, 12)]
    public void In_a_folder_that_can_only_be_read_a_killed_program_has_left_its_newest_values(bool isLogReadable, int coins)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "This needs a folder that can't be written to, and a link that leads nowhere.");
        using var game = new TestGame();
        string left = _folder.File("left/preferences.db");
        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.SetInt("coins", 12);
            // After this the database holds 12 and the log is empty, so the 13 stored next lies
            // only in the log. The copied pair then shows which of them was read.
            Run("PRAGMA wal_checkpoint(TRUNCATE)");
            preferences.SetInt("coins", 13);
            Directory.CreateDirectory(Path.GetDirectoryName(left)!);
            File.Copy(_path, left);
            File.Copy($"{_path}-wal", $"{left}-wal");
        }

        if (!isLogReadable)
        {
            File.Delete($"{left}-wal");
            // A link to itself exists but can't be opened. The store thus knows of a log it can't
            // read, answers the 12 of the database and admits through IsOutdated that this may not
            // be the newest.
            File.CreateSymbolicLink($"{left}-wal", $"{left}-wal");
        }

        // The protection ends with this block, as the folder could not be deleted otherwise.
        using (_folder.Protect("left"))
        {
            using Preferences next = Preferences.Open(left);
            (next.GetInt("coins"), next.Fault, next.IsOutdated).ShouldBe((coins, PreferencesFault.Protected, !isLogReadable));
        }

        game.ExpectErrors("can't be stored");
    }

    [Fact]
    public void The_copy_is_replaced_also_where_another_program_is_reading_the_last_one()
    {
        using var game = new TestGame();
        // The inner using ends first, so the place of the copy is free again when Preferences is
        // disposed and the copy can still be written.
        using (Preferences preferences = Preferences.Open(_path))
        using (_folder.Occupy("data/preferences.db.copy"))
        {
            preferences.SetInt("coins", 12);
            Thread.Sleep(300); // By then the first attempt has failed.
        }

        // With the database ruined, the 12 can come only from the copy, which proves that it was
        // written after all.
        File.WriteAllText(_path, "damaged");
        using Preferences next = Preferences.Open(_path);
        next.GetInt("coins").ShouldBe(12);
        game.ExpectErrors("goes on from its copy");
    }

    [Fact]
    public void Half_a_copy_of_a_program_that_was_killed_is_deleted()
    {
        using var game = new TestGame();
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        string left = $"{_path}.copy.0a1b.part", another = $"{_path}.copy.2c3d.part";
        File.WriteAllText(left, "half");
        // The age tells the two apart: a part a day old has no writer any more, while a fresh one
        // may belong to another running program and must stay.
        File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddDays(-1));
        File.WriteAllText(another, "being written now");

        using (Preferences preferences = Preferences.Open(_path))
            preferences.SetInt("coins", 12);
        (File.Exists(left), File.Exists(another)).ShouldBe((false, true));
    }

    [Fact]
    public void A_damaged_file_on_a_disk_without_room_is_replaced_once_there_is_some()
    {
        using var game = new TestGame();
        using (Preferences preferences = Preferences.Open(_path))
            preferences.SetInt("coins", 12);
        File.WriteAllText(_path, "damaged");
        // A folder in the place of the log keeps SQLite from writing, much as a full disk would,
        // and is easily taken away again.
        Directory.CreateDirectory($"{_path}-wal");

        using (Preferences preferences = game.Runtime.Preferences = Preferences.Open(_path))
        {
            preferences.GetInt("coins").ShouldBe(12);
            preferences.SetInt("houses", 3);
            preferences.IsLasting.ShouldBeFalse();
            Directory.Delete($"{_path}-wal");
            // Attempts are spaced out in game time, so the test has to play on until the next one
            // is due.
            game.Play(11);
            preferences.IsLasting.ShouldBeTrue();
        }

        using Preferences next = Preferences.Open(_path);
        (next.GetInt("coins"), next.GetInt("houses")).ShouldBe((12, 3));
        game.ExpectErrors("tried again", "goes on from its copy");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_the_disk_refuses_is_kept_and_stored_some_time_later_or_when_the_player_leaves(bool leaves)
    {
        using var game = new TestGame();
        using (Preferences preferences = game.Runtime.Preferences = Preferences.Open(_path))
        using (var disk = new SqliteConnection($"Data Source={_path};Pooling=False"))
        {
            preferences.SetInt("old", 1);
            preferences.SetInt("gone", 1);
            disk.Open();
            // From here the file keeps old = 1 and gone = 1, and every further change is refused.
            // What the store answers below therefore comes from memory.
            Refuse("INSERT");
            Refuse("DELETE");

            preferences.SetInt("old", 2);
            preferences.SetInt("new", 3);
            preferences.Delete("gone");
            preferences.GetInt("old").ShouldBe(2);
            preferences.GetInt("new").ShouldBe(3);
            preferences.Has("gone").ShouldBeFalse();
            // Three changes were refused but only the first is reported, so a full disk doesn't
            // flood the player with errors.
            game.TakeErrors().ShouldHaveSingleItem().ShouldContain("no room");
            preferences.IsLasting.ShouldBeFalse();

            // Deleting everything must also cover what is still waiting, old = 2 and new = 3, or a
            // later attempt would bring these back.
            preferences.DeleteAll();
            preferences.Has("old").ShouldBeFalse();
            preferences.Hold();
            preferences.SetInt("new", 4);
            preferences.Release();

            Run("DROP TRIGGER refuse_INSERT");
            Run("DROP TRIGGER refuse_DELETE");
            // The disk would take this change, yet it waits with the others for the next attempt.
            // A try at every change or frame could block the game each time.
            preferences.SetInt("last", 5);
            game.Play(1);
            preferences.IsLasting.ShouldBeFalse("a locked file would stop every frame");
            // Pausing tells the store that the player may be leaving, so it tries at once.
            // Otherwise the attempt comes with the time played.
            if (leaves)
                game.Runtime.Events.Pause(true);
            else
                game.Play(10);
            preferences.IsLasting.ShouldBeTrue();

            // Run here is the local function, which hides that of the class and uses the
            // connection already open. FAIL ends the statement with "no room", the text looked for
            // in the reported error.
            void Refuse(string change) => Run(
                $"CREATE TRIGGER refuse_{change} BEFORE {change} ON preferences BEGIN SELECT RAISE(FAIL, 'no room'); END");

            void Run(string sql)
            {
                using SqliteCommand command = disk.CreateCommand();
                command.CommandText = sql;
                command.ExecuteNonQuery();
            }
        }

        using Preferences next = Preferences.Open(_path);
        next.Has("old").ShouldBeFalse();
        next.Has("gone").ShouldBeFalse();
        next.GetInt("new").ShouldBe(4);
        next.GetInt("last").ShouldBe(5);
    }

    [Fact]
    public void Where_nothing_can_be_written_the_old_values_are_read_and_changes_last_for_the_run()
    {
        using var game = new TestGame();
        using (Preferences preferences = Preferences.Open(_path))
            preferences.SetInt("coins", 12);

        // SQLite can't make its log where a folder stands in the way, as it can't in a read-only one.
        Directory.CreateDirectory($"{_path}-wal");
        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.GetInt("coins").ShouldBe(12);
            preferences.SetInt("coins", 13);
            preferences.GetInt("coins").ShouldBe(13);
        }

        // One error comes at opening and one at closing, when the changed value is given up. The
        // 12 in the file stays as it was.
        game.ExpectErrors("can't be stored", "are lost");
        Directory.Delete($"{_path}-wal");
        using Preferences next = Preferences.Open(_path);
        next.GetInt("coins").ShouldBe(12);
    }

    [Theory]
    [InlineData("-wal", 12)]
    [InlineData("", 0)]
    public void A_disk_that_refuses_the_file_at_the_start_gets_everything_once_it_takes_it(string blocked, int coins)
    {
        using var game = new TestGame();
        // With "-wal" blocked a database exists and can be read. With "" the folder takes the
        // place of the database itself, so there is nothing earlier and coins stays 0.
        if (coins > 0)
        {
            using Preferences earlier = Preferences.Open(_path);
            earlier.SetInt("coins", coins);
            earlier.SetInt("gone", 1);
        }

        Directory.CreateDirectory(_path + blocked);
        using Preferences preferences = game.Runtime.Preferences = Preferences.Open(_path);
        preferences.SetInt("houses", 3);
        // The deletion has to be remembered as a change of its own, since "gone" is still in the
        // file when that becomes writable.
        preferences.Delete("gone");
        // This is long enough for a further attempt to fail. The single error checked at the end
        // shows that repeated failures aren't reported again.
        game.Play(11);
        preferences.IsLasting.ShouldBeFalse();

        Directory.Delete(_path + blocked);
        game.Play(11);
        preferences.IsLasting.ShouldBeTrue();
        using Preferences next = Preferences.Open(_path);
        (next.GetInt("coins"), next.GetInt("houses"), next.Has("gone")).ShouldBe((coins, 3, false));
        game.TakeErrors().ShouldHaveSingleItem().ShouldContain("tried again");
    }

    [Fact]
    public void A_file_on_a_drive_that_was_missing_at_the_start_is_not_overwritten_later()
    {
        using var game = new TestGame();
        using (Preferences earlier = Preferences.Open(_folder.File("drive/preferences.db")))
            earlier.SetInt("coins", 12);
        File.WriteAllText(_folder.File("data"), "a file where the folder should be");

        using (Preferences preferences = game.Runtime.Preferences = Preferences.Open(_path))
        {
            File.Delete(_folder.File("data"));
            // Now a file with 12 coins lies at the path, one this store has never read. Writing
            // its own values there would destroy it, so the store keeps them in memory and calls
            // itself outdated.
            Directory.Move(_folder.File("drive"), _folder.File("data"));
            preferences.SetInt("coins", 0);
            (preferences.IsLasting, preferences.IsOutdated).ShouldBe((false, true));
        }

        using Preferences next = Preferences.Open(_path);
        next.GetInt("coins").ShouldBe(12);
        game.TakeErrors()[^1].ShouldContain("left as it is");
    }

    [Fact]
    public void Without_any_folder_values_last_for_the_run()
    {
        using var game = new TestGame();
        File.WriteAllText(_folder.File("data"), "a file where the folder should be");
        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.SetInt("coins", 13);
            preferences.GetInt("coins").ShouldBe(13);
            // Taking the errors also empties the list, so the check after the block sees only what
            // closing has reported.
            game.TakeErrors().ShouldHaveSingleItem().ShouldContain(_path);
        }

        game.TakeErrors().ShouldHaveSingleItem().ShouldContain("are lost");
    }

    /// <summary>
    /// Works on the database past the store, through a connection of its own. Without pooling,
    /// disposal really closes the file, whereas a pooled connection would keep it and its log open.
    /// SQLite creates a missing file, but not its folder.
    /// </summary>
    private void Run(string sql)
    {
        using var connection = new SqliteConnection($"Data Source={_path};Pooling=False");
        connection.Open();
        using var command = new SqliteCommand(sql, connection);
        command.ExecuteNonQuery();
    }
}
