using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Scenes;

/// <summary>The first scene. It holds nothing but the loader of the one that is played.</summary>
public static class InitialScene
{
    public const string Name = SceneNames.Initial;

    public static readonly IReadOnlyCollection<Func<SceneObject>> Contents = [Backdrop, Loader];

    private static SceneObject Backdrop()
    {
        var holder = new SceneObject("Backdrop");
        holder.Add<Camera>(camera => camera.Background = Color.Parse("F3EADB"));
        return holder;
    }

    private static SceneObject Loader()
    {
        var holder = new SceneObject("Loader");
        holder.Add<InitialLoader>();
        return holder;
    }
}
