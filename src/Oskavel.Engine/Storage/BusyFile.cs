namespace Oskavel.Engine.Storage;

/// <summary>
/// Files that other programs may be reading, such as a virus scanner or a backup. Until they are done, Windows lets nobody replace them.
/// </summary>
internal static class BusyFile
{
    /// <summary>A second in all: the pause between two attempts is in milliseconds.</summary>
    private const int MostAttempts = 21, RetryPause = 50;

    /// <summary>Puts a finished draft from the same folder in the place of a file, at once or, where that is refused, a little later.</summary>
    /// <param name="mayWait">Whether to try again for up to a second before it throws.</param>
    public static async Task Replace(string path, string draft, bool mayWait = true)
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                File.Move(draft, path, overwrite: true);
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && mayWait && attempt < MostAttempts)
            {
                await Task.Delay(RetryPause).ConfigureAwait(false);
            }
        }
    }
}
