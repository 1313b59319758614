using Oskavel.Engine.App;

namespace Oskavel.Game.Core;

/// <summary>
/// The authored settings: one shared record of each class, read on first use from the content file of the same name. What the
/// file leaves out keeps the default of the class; a file that is missing or can't be read is logged.
/// </summary>
public static class ConfigAssets
{
    public static T Get<T>() where T : class, new() =>
        Runtime.Current.Static<Asset<T>>().Value ??=
            Runtime.Current.Content.ReadJson<T>($"config/{typeof(T).Name}.json") ?? new T();

    private sealed class Asset<T>
    {
        public T? Value;
    }
}
