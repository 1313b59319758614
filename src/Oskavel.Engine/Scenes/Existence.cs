using System.Diagnostics.CodeAnalysis;

namespace Oskavel.Engine.Scenes;

/// <summary>The one question to ask of a kept reference: is there still something behind it?</summary>
public static class Existence
{
    public static bool Alive([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };

    public static bool Alive([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    /// <summary>The component itself, or none when it has been destroyed.</summary>
    public static T? OrNone<T>(this T? component) where T : Component => component.Alive() ? component : null;
}
