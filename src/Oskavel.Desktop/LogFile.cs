using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Desktop;

/// <summary>Writes the game's lines to the terminal and to a file, from any thread. Either may fail without the other.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly Lock _lock = new();
    private readonly LineFile _file;
    private bool _hasTerminal = true;

    public LogFile(string path) => _file = new LineFile(path, fullSize: 1_000_000, report: Show);

    public void Write(LogLine line)
    {
        lock (_lock)
        {
            Show($"{line.Level}: {line.Text}");
            string time = DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
            _file.Write($"{time} {line.Level}: {line.Text}");
        }
    }

    public void Dispose()
    {
        lock (_lock)
            _file.Dispose();
    }

    // Writing to a closed terminal throws, and that must not reach a caller that is saving the game.
    private void Show(string text)
    {
        if (!_hasTerminal)
            return;

        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            _hasTerminal = false;
        }
    }
}
