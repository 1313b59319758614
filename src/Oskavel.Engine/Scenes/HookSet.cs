using System.Collections.Concurrent;
using System.Reflection;

namespace Oskavel.Engine.Scenes;

/// <summary>Which per-frame hooks a kind of component has, so that a frame walks only what has something to do.</summary>
internal sealed record HookSet(int Order, bool HasFrame, bool HasLateFrame)
{
    private static readonly ConcurrentDictionary<Type, HookSet> Known = new();

    public static HookSet Of(Type type) => Known.GetOrAdd(type, static type => new HookSet(
        type.GetCustomAttribute<OrderAttribute>(inherit: true)?.Number ?? 0,
        Overrides(type, "OnFrame"),
        Overrides(type, "OnLateFrame")));

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
