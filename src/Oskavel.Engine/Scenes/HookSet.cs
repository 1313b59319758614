using System.Collections.Concurrent;
using System.Reflection;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Scenes;

/// <summary>
/// What the engine does for a kind of component: which per-frame hooks it has, so that a frame walks only what has something to
/// do, and which fields it fills (<see cref="PeerAttribute"/>).
/// </summary>
internal sealed record HookSet(int Order, bool HasFrame, bool HasLateFrame, FieldInfo[] Peers)
{
    private static readonly ConcurrentDictionary<Type, HookSet> Known = new();

    public static HookSet Of(Type type) => Known.GetOrAdd(type, static type => new HookSet(
        type.GetCustomAttribute<OrderAttribute>(inherit: true)?.Number ?? 0,
        Overrides(type, "OnFrame"),
        Overrides(type, "OnLateFrame"),
        [.. PeersOf(type)]));

    /// <exception cref="InvalidOperationException">The scene lacks a peer. The message names both types.</exception>
    public void FillPeers(Component component)
    {
        foreach (FieldInfo field in Peers)
        {
            field.SetValue(component, Runtime.Current.World.Find(field.FieldType)
                ?? throw new InvalidOperationException($"{component.GetType().Name} needs a {field.FieldType.Name}, which the scene doesn't have."));
        }
    }

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);

    // A type's own reflection leaves out the private fields of its bases.
    private static IEnumerable<FieldInfo> PeersOf(Type type) => type == typeof(Component)
        ? []
        : PeersOf(type.BaseType!).Concat(type
            .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(static field => field.IsDefined(typeof(PeerAttribute))));
}
