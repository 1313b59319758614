using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk.Services;

/// <summary>One file of the SDK's components in the player's data folder. A failure is reported, not thrown.</summary>
public sealed class FileSystemService(string fileName)
{
    /// <summary>Returns whether the file was written. It appears whole or not at all.</summary>
    public async Task<bool> SaveFile(byte[] data)
    {
        try
        {
            if (await Runtime.Current.PlayerData.Write(fileName, data))
                return true;
            Report($"{fileName} can't be written.");
        }
        catch (ArgumentException error)
        {
            // The name may come from outside, and this one leads out of the folder.
            Report(error.Message);
        }

        return false;
    }

    private static void Report(string reason) =>
        QNManager.Instance.HandleError($"[FileSystemService][SaveFile] exception: {reason}", "");
}
