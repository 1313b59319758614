namespace Oskavel.Game.DevTools.Menu;

/// <summary>Tab paths: the names of nodes joined by "/".</summary>
public static class DevNodeExt
{
    /// <summary>
    /// The node at a path below this one; null for a blank path or a missing node. A last segment that repeats the name of the node
    /// before it means that node.
    /// </summary>
    public static DevMenuNode? FindChildRelativeNode(this DevMenuNode node, string relativePath, bool createIfNotExists)
    {
        if (string.IsNullOrWhiteSpace(relativePath))
            return null;
        if (node.Name == relativePath)
            return node;

        string[] parts = relativePath.Split('/', 2);
        DevMenuNode? child = node.GetChild(parts[0], createIfNotExists);
        return parts.Length == 1 ? child : child?.FindChildRelativeNode(parts[1], createIfNotExists);
    }

    /// <summary>The path from the root, whose own name comes first.</summary>
    public static string GetPath(this DevMenuNode node) => node.Parent == null ? node.Name : $"{node.Parent.GetPath()}/{node.Name}";
}
