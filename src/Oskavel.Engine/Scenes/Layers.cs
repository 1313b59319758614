using Oskavel.Engine.App;

namespace Oskavel.Engine.Scenes;

/// <summary>Layers by name, up to 64, numbered as they are first asked for; 0 is "Default".</summary>
public static class Layers
{
    public const ulong All = ulong.MaxValue;

    public static int Named(string name)
    {
        List<string> names = Runtime.Current.Static<LayerNames>().Names;
        int index = names.IndexOf(name);
        if (index >= 0)
            return index;
        if (names.Count == 64)
            throw new InvalidOperationException($"There is no room for a layer '{name}': 64 exist.");

        names.Add(name);
        return names.Count - 1;
    }

    /// <summary>The set of these layers, as cameras and rays take it.</summary>
    public static ulong Mask(params ReadOnlySpan<string> names)
    {
        ulong mask = 0;
        foreach (string name in names)
            mask |= 1ul << Named(name);
        return mask;
    }

    /// <summary>Whether a layer belongs to a set of them.</summary>
    public static bool Has(this ulong layers, int layer) => (layers >> layer & 1) != 0;

    private sealed class LayerNames
    {
        public List<string> Names { get; } = ["Default"];
    }
}
