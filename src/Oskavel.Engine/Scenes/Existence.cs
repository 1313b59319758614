using System.Diagnostics.CodeAnalysis;

namespace Oskavel.Engine.Scenes;

/// <summary>Checks whether a stored reference is non-null and its target not destroyed.</summary>
public static class Existence
{
    public static bool Alive([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };

    public static bool Alive([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    /// <summary>Returns the component, or null if it has been destroyed.</summary>
    public static T? OrNone<T>(this T? component) where T : Component => component.Alive() ? component : null;
}
