using System.Text;

namespace Oskavel.Engine.Storage;

/// <summary>
/// A text file that grows line by line. A full file is renamed to the old file and a new one is started. When writes fail,
/// that is reported once, and the latest of their lines are written with the next line that succeeds.
/// </summary>
public sealed class LineFile(string path, long fullSize, Action<string> report) : IDisposable
{
    private const int MostUnwrittenLines = 200;

    private readonly Queue<string> _unwritten = [];
    private FileStream? _stream;
    private bool _isReported;

    public void Write(string line)
    {
        if (_unwritten.Count == MostUnwrittenLines)
            _unwritten.Dequeue();
        _unwritten.Enqueue(line);
        WriteUnwritten();
    }

    public void Dispose()
    {
        WriteUnwritten();
        Close();
    }

    private void WriteUnwritten()
    {
        try
        {
            while (_unwritten.TryPeek(out string? line))
            {
                _stream ??= Open();
                // Another copy of the program may have written to it since.
                _stream.Seek(0, SeekOrigin.End);
                _stream.Write(Encoding.UTF8.GetBytes(line + Environment.NewLine));
                _unwritten.Dequeue();
                if (_stream.Length >= fullSize)
                    Close();
            }

            _isReported = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (_isReported)
                return;

            _isReported = true;
            report($"{path} can't be written: {error.Message}");
        }
    }

    private FileStream Open()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (File.Exists(path) && new FileInfo(path).Length >= fullSize)
            File.Move(path, Path.ChangeExtension(path, $".old{Path.GetExtension(path)}"), overwrite: true);

        return new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
    }

    private void Close()
    {
        _stream?.Dispose();
        _stream = null;
    }
}
