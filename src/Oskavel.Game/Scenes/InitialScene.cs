using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Flow.Shell.LoadingScreens;

namespace Oskavel.Game.Scenes;

/// <summary>The first scene. It holds nothing but the loader of the one that is played.</summary>
public static class InitialScene
{
    public const string Name = SceneNames.Initial;

    public static readonly IReadOnlyCollection<Func<SceneObject>> Contents = [Backdrop, Loader];

    /// <summary>While another program is using the player's stored values, this takes the place of the loader.</summary>
    /// <param name="textCode">Of the note that says so.</param>
    public static IReadOnlyCollection<Func<SceneObject>> WaitingFor(string textCode) => [Backdrop, () => Wait(textCode)];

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

    private static SceneObject Wait(string textCode)
    {
        var holder = new SceneObject("Waiting");
        holder.Add(new WaitingForStore { TextCode = textCode });
        return holder;
    }
}
