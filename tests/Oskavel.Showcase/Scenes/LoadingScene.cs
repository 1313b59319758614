/*
 * Shows and hides the loading screen in a loop. Build puts a camera in the scene and starts Play
 * without waiting for it, and Play repeats its cycle as long as that scene is the current one.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Showcase.Scenes;

/// <summary>The loading screen comes, fills its bar, and goes again.</summary>
public sealed class LoadingScene : IShowcaseScene
{
    public string Name => "Loading screen";

    public void Build(Runtime runtime)
    {
        GameDebug.Init();
        runtime.World.Scene.Add("Camera").Add<Camera>(camera => camera.Background = Color.Parse("F3EADB"));
        TaskUtils.AvoidUnobserved(Play(runtime.World.Scene));
    }

    private static async Task Play(Scene scene)
    {
        LoadingManager loading = LoadingManager.Instance;
        // Checked once a cycle, so after a change of scene the running cycle still ends by hiding
        // the screen.
        while (Runtime.Current.World.Scene == scene)
        {
            var progress = new ReactiveValue<float>();
            await loading.ShowLoadingScreen(true, progress, CancellationToken.None);
            // Forty steps of 0.05 seconds fill the bar in about two seconds, ending at 40 / 40 =
            // 1.
            for (int i = 1; i <= 40; i++)
            {
                progress.Value = i / 40f;
                await Wait.Seconds(0.05f);
            }

            await loading.ShowLoadingScreen(false, null, CancellationToken.None);
            await Wait.Seconds(1);
        }
    }
}
