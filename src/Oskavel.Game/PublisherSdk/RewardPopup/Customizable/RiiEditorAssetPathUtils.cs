namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>Names assets in exported layouts.</summary>
public static class RiiEditorAssetPathUtils
{
    /// <summary>Always the empty text: the running game doesn't map assets back to paths, so the author fills them in.</summary>
    public static string ExportResourcesPath(object? asset) => "";
}
