using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk;

/// <summary>One file of the SDK's components in the player's data folder. A failure is reported, not thrown.</summary>
public sealed class FileSystemService(string fileName)
{
    public void SaveFile(byte[] data)
    {
        try
        {
            if (!Runtime.Current.PlayerData.Write(fileName, data))
                Report($"{fileName} can't be written.");
        }
        catch (ArgumentException error)
        {
            // The name may come from outside, and this one leads out of the folder.
            Report(error.Message);
        }
    }

    private static void Report(string reason) =>
        QNManager.Instance.HandleError($"[FileSystemService][SaveFile] exception: {reason}", "");
}
