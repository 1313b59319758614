/*
 * Runs the built program as a process of its own on a virtual screen and judges it from outside,
 * by its exit code, error output, log, saved picture, windows and database. Start launches it with
 * the test's own data folder and notes it in _programs; Run also waits for its end through Hear.
 * Tests that need it alive use Start and poll with a time limit until a sign of the awaited state
 * appears. Dispose ends what is left before it deletes the folder, and each test calls
 * screen.Demand before it starts anything.
 */
using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Oskavel.Engine.Storage;
using SkiaSharp;

namespace Oskavel.Desktop.Tests.Window;

/// <summary>Starts the program as the player does.</summary>
public sealed class ProgramTests(VirtualScreen screen) : IClassFixture<VirtualScreen>, IDisposable
{
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("oskavel-test-");
    private readonly List<Process> _programs = [];

    public void Dispose()
    {
        // After a failed test its game may still run, and would slow down the tests after it.
        foreach (Process program in _programs)
        {
            program.Kill();
            // The process has to be gone before the folder is deleted, as it may still be writing
            // there.
            VirtualScreen.WaitForExit(program);
            program.Dispose();
        }

        _data.Delete(recursive: true);
    }

    [Fact]
    public void It_shows_the_game_and_leaves()
    {
        screen.Demand();
        string path = Path.Combine(_data.FullName, "picture.png");
        (int code, string log) = Run($"--frames 100 --size 720x1280 --picture {path}");

        code.ShouldBe(0, log);
        using SKBitmap picture = SKBitmap.Decode(path);
        (picture.Width, picture.Height).ShouldBe((720, 1280));
        picture.Pixels.Distinct().Count().ShouldBeGreaterThan(50);
    }

    [Theory]
    [InlineData("", 1440, 810)]
    [InlineData("--size 1280x720", 1280, 720)]
    public void Where_the_desktop_enlarges_all_it_shows_the_first_window_grows_as_far_as_there_is_room(string options, int width, int height)
    {
        screen.Demand();
        // A size that was asked for is kept exactly, while the default one grows in the same
        // shape, 16 to 9. No number of frames is given, so saving the picture has to end the
        // program, or Run would wait in vain.
        string path = Path.Combine(_data.FullName, "picture.png");
        (int code, string log) = Run($"--picture {path} {options}", ("GDK_SCALE", "2"));

        code.ShouldBe(0, log);
        using SKBitmap picture = SKBitmap.Decode(path);
        (picture.Width, picture.Height).ShouldBe((width, height));
    }

    [Fact]
    public void It_finds_a_sound_device_that_comes_late_and_when_the_system_ends_it_its_music_fades()
    {
        screen.Demand();
        // Where nothing can be written there is no device yet.
        string device = Path.Combine(_data.FullName, "device"), recording = Path.Combine(device, "heard.raw");
        // The disk driver writes the sound into a file instead of playing it. The file's folder
        // doesn't exist yet, so opening the device fails until the test creates it.
        Process program = Start("", ("SDL_AUDIO_DRIVER", "disk"), ("SDL_AUDIO_DISK_OUTPUT_FILE", recording));
        string log = Path.Combine(_data.FullName, "log.txt");
        SpinWait.SpinUntil(() => File.Exists(log) && File.ReadAllText(log).Contains("The game is silent"), VirtualScreen.Patience).ShouldBeTrue();
        Directory.CreateDirectory(device);
        SpinWait.SpinUntil(() => HearEnd().Any(value => value != 0), VirtualScreen.Patience).ShouldBeTrue("Something is heard.");
        // Process.Kill would end the program at once, without a chance to react; the TERM signal
        // lets it fade the music and leave by itself.
        Process.Start("kill", $"-TERM {program.Id}").WaitForExit();

        VirtualScreen.WaitForExit(program);
        program.ExitCode.ShouldBe(0);
        // The last bytes written have to be silence, so the fade was finished before the program
        // ended.
        HearEnd().ShouldAllBe(value => value == 0);

        // Gives the last 800 bytes of the recording, or none while there is no file; then Any is
        // false and the wait goes on.
        byte[] HearEnd() => File.Exists(recording) ? [.. File.ReadAllBytes(recording).TakeLast(800)] : [];
    }

    [Fact]
    public void Its_window_comes_and_can_be_closed_while_another_program_has_locked_the_progress()
    {
        screen.Demand();
        string store = Path.Combine(_data.FullName, "preferences.db");
        // The block closes the store before the second connection locks it.
        using (Preferences preferences = Preferences.Open(store))
            preferences.SetInt("coins", 12);
        // Without pooling, disposing of the connection really closes the file and gives up its
        // lock.
        using var backup = new SqliteConnection($"Data Source={store};Pooling=False");
        backup.Open();
        // BEGIN IMMEDIATE takes the write lock at once, where a plain BEGIN would wait for the
        // first write.
        using var locking = new SqliteCommand("BEGIN IMMEDIATE", backup);
        locking.ExecuteNonQuery();

        Process program = Start("");
        SpinWait.SpinUntil(() => screen.TryDo("search --onlyvisible --name ^Oskavel$"), VirtualScreen.Patience).ShouldBeTrue();
        Process.Start("kill", $"-TERM {program.Id}").WaitForExit();
        VirtualScreen.WaitForExit(program);
        program.ExitCode.ShouldBe(0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Its_window_stays_until_another_program_lets_go_of_the_progress(bool isLockedForEver)
    {
        screen.Demand();
        Process program = Start("");
        string store = Path.Combine(_data.FullName, "preferences.db");
        using var backup = new SqliteConnection($"Data Source={store};Pooling=False");
        // Opening a connection creates a missing database, so the test waits for this sign that
        // the program has made its own.
        SpinWait.SpinUntil(() => File.Exists($"{store}.copy"), VirtualScreen.Patience).ShouldBeTrue();
        backup.Open();
        SpinWait.SpinUntil(() => Run("SELECT count(*) FROM preferences WHERE name = 'Save'") is 1L, VirtualScreen.Patience)
            .ShouldBeTrue("a level has begun");
        // Read before the lock as the number to compare with at the end: it may change only if the
        // program could still store something.
        object? saves = Run("SELECT saves FROM state");
        Run("BEGIN IMMEDIATE");
        Process.Start("kill", $"-TERM {program.Id}").WaitForExit();
        if (!isLockedForEver)
        {
            // The program was told to end but has to wait for the lock, so it must still be there
            // after three seconds.
            program.WaitForExit(TimeSpan.FromSeconds(3)).ShouldBeFalse();
            screen.Do("search --onlyvisible --name ^Oskavel$ windowactivate --sync key alt+F4");
            program.WaitForExit(TimeSpan.FromSeconds(0.5)).ShouldBeFalse("Who closes the window twice loses nothing.");
            Run("COMMIT");
        }

        // If the lock stays, the program has to give up by itself; otherwise the COMMIT above lets
        // it store and leave. Both ways end with 0.
        VirtualScreen.WaitForExit(program);
        program.ExitCode.ShouldBe(0);
        // Equals compares the numbers inside the objects, where == would compare the objects
        // themselves.
        Run("SELECT saves FROM state").Equals(saves).ShouldBe(isLockedForEver);
        File.ReadAllText(Path.Combine(_data.FullName, "log.txt")).Contains("could not be stored and are lost").ShouldBe(isLockedForEver);

        // Hides the class's Run within this test and uses the same connection throughout, so BEGIN
        // and COMMIT belong together. Statements without a result give an empty string instead of
        // null.
        object Run(string sql)
        {
            using var command = new SqliteCommand(sql, backup);
            return command.ExecuteScalar() ?? "";
        }
    }

    [Fact]
    public void A_second_copy_says_in_a_window_that_the_game_is_running_and_ends()
    {
        screen.Demand();
        Process first = Start("--size 320x240");
        SpinWait.SpinUntil(IsGameInFront, VirtualScreen.Patience).ShouldBeTrue();
        Process second = Start("");
        // Both conditions are needed: IsGameInFront is also false while no window is active at
        // all.
        SpinWait.SpinUntil(() => !IsGameInFront() && screen.TryDo("getactivewindow"), VirtualScreen.Patience)
            .ShouldBeTrue("the message has a window of its own");
        // The message may not take keys at first, so Return is pressed again after each 200 ms in
        // which the program hasn't ended.
        SpinWait.SpinUntil(() => screen.TryDo("key Return") && second.WaitForExit(200), VirtualScreen.Patience).ShouldBeTrue();

        second.ExitCode.ShouldBe(1);
        second.StandardError.ReadToEnd().ShouldContain("Oskavel is running already.");
        first.HasExited.ShouldBeFalse();

        // Kill leaves the first copy no time to tidy up, and the next start in the same data
        // folder must still succeed.
        first.Kill();
        VirtualScreen.WaitForExit(first);
        Run("--frames 1").Code.ShouldBe(0, "a killed copy leaves no lock behind");

        // The window of a game names its process; that of a message does not.
        bool IsGameInFront() => screen.TryDo("getactivewindow getwindowpid");
    }

    [Fact]
    public void It_plays_on_when_nothing_takes_its_lines()
    {
        screen.Demand();
        // As after its terminal was closed, every line is an error there.
        using Process program = screen.Start(
            "sh", $"-c \"exec dotnet {typeof(DesktopHost).Assembly.Location} --data {_data.FullName} --frames 3 2> /dev/full\"", []);
        // Because of exec the program replaces the shell, so this exit code is its own.
        VirtualScreen.WaitForExit(program);
        program.ExitCode.ShouldBe(0);
        File.ReadAllText(Path.Combine(_data.FullName, "log.txt")).ShouldContain("The first frame took");
    }

    [Theory]
    [InlineData("MESA_GL_VERSION_OVERRIDE", "3.0", "The game draws with OpenGL 3.3, which this machine does not offer.")]
    [InlineData("DISPLAY", ":999", "The game needs a desktop to open its window on.")]
    public void Where_it_cant_run_it_says_so_plainly(string name, string value, string message)
    {
        screen.Demand();
        (int code, string log) = Run("--frames 1", (name, value));

        code.ShouldBe(1);
        log.ShouldContain(message);
        // Lines of a .NET stack trace begin like this; the player should get the message alone.
        log.ShouldNotContain("   at ");
    }

    [Fact]
    public void Without_its_content_it_says_so_and_ends()
    {
        screen.Demand();
        // It looks for the content where its own file lies, not where a link to that leads.
        var built = new FileInfo(typeof(DesktopHost).Assembly.Location);
        DirectoryInfo folder = _data.CreateSubdirectory("program");
        // Links stand in for the other files and folders beside the program, so that it can start;
        // its own file is a real copy, which decides where it lies.
        foreach (FileSystemInfo part in built.Directory!.EnumerateFileSystemInfos().Where(part => part.Name != built.Name))
            File.CreateSymbolicLink(Path.Combine(folder.FullName, part.Name), part.FullName);
        string program = built.CopyTo(Path.Combine(folder.FullName, built.Name)).FullName;

        using Process started = screen.Start("dotnet", $"{program} --data {_data.FullName} --frames 100");
        (int code, string log) = Hear(started);
        code.ShouldBe(1);
        log.ShouldContain("The game can't begin, because its files are missing.");
    }

    private (int Code, string Log) Run(string options, params ReadOnlySpan<(string Name, string Value)> environment) =>
        Hear(Start(options, environment));

    /// <summary>Waits until the program has ended.</summary>
    private static (int Code, string Log) Hear(Process program)
    {
        // Reading starts before the wait: a program that fills the pipe of its error output stops
        // until somebody reads, and neither side would go on.
        Task<string> reading = program.StandardError.ReadToEndAsync();
        VirtualScreen.WaitForExit(program);
        string log = reading.Result;
        return (program.ExitCode, log);
    }

    /// <summary>
    /// Each test has its own data folder, so progress, log and lock of one can't disturb another.
    /// The program is noted for Dispose, even if the test fails right after.
    /// </summary>
    private Process Start(string options, params ReadOnlySpan<(string Name, string Value)> environment)
    {
        Process program = screen.Start("dotnet", $"{typeof(DesktopHost).Assembly.Location} --data {_data.FullName} {options}", environment);
        _programs.Add(program);
        return program;
    }
}
