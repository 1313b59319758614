using System.Globalization;
using Oskavel.Engine.App;

namespace Oskavel.Desktop;

/// <summary>Writes the game's lines to the terminal and to a file. A full file is kept as the old one and a new one begun.</summary>
internal sealed class LogFile : IDisposable
{
    private const long FullSize = 1_000_000;

    private readonly Lock _lock = new();
    private readonly string _path;
    private StreamWriter? _file;

    public LogFile(string path)
    {
        _path = path;
        Open();
    }

    public void Write(LogLine line)
    {
        lock (_lock)
        {
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
            if (_file == null)
                return;

            try
            {
                string time = DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
                _file.WriteLine($"{time} {line.Level}: {line.Text}");
                if (_file.BaseStream.Length > FullSize)
                    Open();
            }
            catch (IOException)
            {
                // A full disk must not end the game; the terminal still has the lines.
                _file = null;
            }
        }
    }

    public void Dispose() => _file?.Dispose();

    private void Open()
    {
        try
        {
            _file?.Dispose();
            _file = null;
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            if (File.Exists(_path) && new FileInfo(_path).Length > FullSize)
                File.Move(_path, Path.ChangeExtension(_path, ".old.txt"), overwrite: true);
            _file = new StreamWriter(new FileStream(_path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete))
            {
                AutoFlush = true,
            };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log file: {error.Message}");
        }
    }
}
