using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Desktop;

/// <summary>Writes the game's lines to the terminal and to a file, from any thread.</summary>
internal sealed class LogFile(string path) : IDisposable
{
    private readonly Lock _lock = new();

    // The terminal still has the lines when the file can't take them.
    private readonly LineFile _file = new(path, fullSize: 1_000_000, report: Console.Error.WriteLine);

    public void Write(LogLine line)
    {
        lock (_lock)
        {
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
            string time = DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
            _file.Write($"{time} {line.Level}: {line.Text}");
        }
    }

    public void Dispose() => _file.Dispose();
}
