/*
 * Checks how a player's files and the content files are read, written and refused, using a
 * temporary folder on the real disk. A write gives back a task; IsDone steps the game until it has
 * finished and returns whether it succeeded. Failures are looked for in the log of the test game,
 * and an empty log counts as part of success.
 */
using Oskavel.Engine.Storage;

namespace Oskavel.Engine.Tests.Storage;

public sealed class FilesTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly TemporaryFolder _folder = new();

    public void Dispose()
    {
        _folder.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void The_players_files_are_written_whole_read_and_listed()
    {
        var data = new PlayerData(_folder.File("player"));
        data.ReadText("notes.txt").ShouldBeNull();
        data.List().ShouldBeEmpty();

        IsDone(data.Write("shots/b.png", [1, 2, 3])).ShouldBeTrue();
        IsDone(data.Write("shots/a.png", [1])).ShouldBeTrue();
        IsDone(data.Write("notes.txt", "first, and longer")).ShouldBeTrue();
        // This text is shorter than the one before it, so writing over the old file without
        // cutting it would leave a tail behind.
        IsDone(data.Write("notes.txt", "ä")).ShouldBeTrue();

        data.ReadText("notes.txt").ShouldBe("ä");
        // The list is sorted by name: b.png was written before a.png.
        data.List().ShouldBe(["notes.txt", "shots/a.png", "shots/b.png"]);
        data.List("shots", "b*").ShouldBe(["shots/b.png"]);
        _game.Lines.ShouldBeEmpty();
    }

    /// <summary>
    /// The last name leads to a neighbour whose name begins like that of the folder itself, so
    /// comparing only the beginnings of the paths would let it through.
    /// </summary>
    [Theory]
    [InlineData("../stolen.txt")]
    [InlineData("shots/../../stolen.txt")]
    [InlineData("/tmp/stolen.txt")]
    [InlineData("../player-two/stolen.txt")]
    public void A_name_that_leads_out_of_the_folder_is_refused(string name)
    {
        var data = new PlayerData(_folder.File("player"));
        Should.Throw<ArgumentException>(() => data.Write(name, "text"));
        Should.Throw<ArgumentException>(() => data.ReadText(name));
        Should.Throw<ArgumentException>(() => new ContentFiles(_folder.File("player")).ReadText(name));
    }

    [Fact]
    public void The_folder_can_be_the_root_of_a_drive()
    {
        // A root already ends with a separator, so "/" must give "/log.txt" without a second one.
        string root = Path.GetPathRoot(_folder.Path)!;
        new PlayerData(root).PathOf("log.txt").ShouldBe($"{root}log.txt");
    }

    [Fact]
    public void What_can_not_be_written_is_logged_and_leaves_nothing_behind()
    {
        var data = new PlayerData(_folder.Path);
        // A folder that isn't empty stands where the file should go, so the write can't succeed.
        // The empty list afterwards shows that no half-made file remains.
        Directory.CreateDirectory(_folder.File("taken/by a folder"));
        IsDone(data.Write("taken", "text")).ShouldBeFalse();
        data.List().ShouldBeEmpty();
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("taken");
    }

    [Fact]
    public void A_file_that_another_program_is_using_is_replaced_once_it_is_free()
    {
        var data = new PlayerData(_folder.Path);
        Task<bool> writing;
        using (_folder.Occupy("notes.txt"))
        {
            // The write begins while the file is held and must stay pending. Leaving the block
            // frees the file, and only then can the task finish.
            writing = data.Write("notes.txt", "new");
            writing.IsCompleted.ShouldBeFalse("the game goes on meanwhile");
        }

        IsDone(writing).ShouldBeTrue();
        data.List().ShouldBe(["notes.txt"]);
        data.ReadText("notes.txt").ShouldBe("new");
    }

    [Fact]
    public void A_content_file_that_can_not_be_read_is_named_with_its_line()
    {
        File.WriteAllText(_folder.File("broken.json"), "{\n  // the colours\n  \"colors\": [1, 2\n}");
        File.WriteAllText(_folder.File("wrong.json"), "[1,\n\"many\"]");
        File.WriteAllText(_folder.File("good.json"), "[1, /* two */ 2]");
        var content = new ContentFiles(_folder.Path);

        content.ReadJson<int[]>("good.json").ShouldBe([1, 2]);
        _game.Lines.ShouldBeEmpty();

        content.ReadJson<object>("broken.json").ShouldBeNull();
        string broken = _game.TakeErrors().ShouldHaveSingleItem();
        broken.ShouldStartWith("content/broken.json can't be read: ");
        broken.ShouldContain("line 4, position ");
        content.ReadJson<int[]>("wrong.json").ShouldBe([1], "what fits is read");
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("line 2, position ");
        content.ReadJson<int[]>("missing.json").ShouldBeNull();
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("content/missing.json");
    }

    /// <summary>
    /// The game is stepped while waiting, so work that needs its frames can go on. The result is
    /// read only after completion and so doesn't block.
    /// </summary>
    private bool IsDone(Task<bool> writing)
    {
        _game.StepUntilInRealTime(() => writing.IsCompleted);
        return writing.Result;
    }
}
