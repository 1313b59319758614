/*
 * Checks a text file that is written line by line: that it gives way to a fresh one when full, can
 * be shared by two writers, and outlasts a disk that refuses it. The last argument of LineFile
 * receives reports of trouble; passing Assert.Fail makes any report fail the test.
 */
using Oskavel.Engine.Storage;

namespace Oskavel.Engine.Tests.Storage;

public sealed class LineFileTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_full_file_is_kept_as_the_old_one()
    {
        string path = Path.Combine(_folder.Path, "deep", "lines.txt");
        using (var file = new LineFile(path, fullSize: 10, Assert.Fail))
        {
            for (int i = 1; i <= 5; i++)
                file.Write($"line {i}");
        }

        File.ReadAllLines(path).ShouldBe(["line 5"]);
        File.ReadAllLines(Path.ChangeExtension(path, ".old.txt")).ShouldBe(["line 3", "line 4"]);
    }

    [Fact]
    public void Two_copies_of_the_program_keep_each_others_lines()
    {
        string path = Path.Combine(_folder.Path, "lines.txt");
        using var one = new LineFile(path, fullSize: 1000, Assert.Fail);
        using var other = new LineFile(path, fullSize: 1000, Assert.Fail);
        // The writers take turns, so one that kept its own position instead of appending at the
        // end would overwrite the other's lines.
        one.Write("one");
        other.Write("two");
        one.Write("three");
        other.Write("four");
        ReadOpenFile().ShouldBe(["one", "two", "three", "four"]);
    }

    [Fact]
    public void What_the_disk_refuses_is_reported_once_and_written_when_it_takes_lines_again()
    {
        List<string> reports = [];
        string path = _folder.File("lines.txt");
        // A folder in the place of the file makes writing fail until it is deleted. The lines
        // refused meanwhile must be kept in order.
        Directory.CreateDirectory(path);
        using var file = new LineFile(path, fullSize: 1000, reports.Add);
        file.Write("one");
        file.Write("two");
        reports.ShouldHaveSingleItem().ShouldContain("can't be written");

        Directory.Delete(path);
        file.Write("three");
        ReadOpenFile().ShouldBe(["one", "two", "three"]);
    }

    private string[] ReadOpenFile() =>
        new PlayerData(_folder.Path).ReadText("lines.txt")!.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries);
}
