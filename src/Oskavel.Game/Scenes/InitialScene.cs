using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Scenes;

/// <summary>The first scene. It holds nothing but the loader of the one that is played.</summary>
public static class InitialScene
{
    public const string Name = "InitialScene";

    public static readonly IReadOnlyCollection<Func<SceneObject>> Contents = [Loader];

    private static SceneObject Loader()
    {
        var holder = new SceneObject("Loader");
        holder.Add<InitialLoader>();
        return holder;
    }
}
