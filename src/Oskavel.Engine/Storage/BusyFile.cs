using Microsoft.Win32.SafeHandles;

namespace Oskavel.Engine.Storage;

/// <summary>
/// Files that other programs may be reading, such as a virus scanner or a backup. Until they are done, Windows lets nobody replace them,
/// nor put them in the place of others.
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
                // Otherwise a power cut could leave an empty file.
                using (SafeFileHandle content = File.OpenHandle(draft, FileMode.Open, FileAccess.Write))
                    RandomAccess.FlushToDisk(content);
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
