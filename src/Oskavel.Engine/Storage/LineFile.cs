namespace Oskavel.Engine.Storage;

/// <summary>
/// A text file that grows line by line. A full file is renamed to the old file and a new one is started. When a write fails,
/// that is reported once and the later lines are dropped.
/// </summary>
public sealed class LineFile(string path, long fullSize, Action<string> report) : IDisposable
{
    private StreamWriter? _writer;
    private bool _isBroken;

    public void Write(string line)
    {
        if (_isBroken)
            return;

        try
        {
            _writer ??= Open();
            // Another copy of the program may have written to it since.
            _writer.BaseStream.Seek(0, SeekOrigin.End);
            _writer.WriteLine(line);
            if (_writer.BaseStream.Length < fullSize)
                return;

            _writer.Dispose();
            _writer = null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _isBroken = true;
            report($"{path} can't be written: {error.Message}");
        }
    }

    public void Dispose()
    {
        if (!_isBroken)
            _writer?.Dispose();
        _writer = null;
    }

    private StreamWriter Open()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (File.Exists(path) && new FileInfo(path).Length >= fullSize)
            File.Move(path, Path.ChangeExtension(path, $".old{Path.GetExtension(path)}"), overwrite: true);

        return new StreamWriter(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete))
        {
            AutoFlush = true,
        };
    }
}
