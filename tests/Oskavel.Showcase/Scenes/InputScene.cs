/*
 * Writes pointer events, key events and changes of the screen to the log. Build adds a camera for
 * the background and an object with a Reporter, which listens to the runtime for as long as it is
 * enabled.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Showcase.Scenes;

/// <summary>Logs what the player does and what happens to the window.</summary>
public sealed class InputScene : IShowcaseScene
{
    public string Name => "Input";

    public void Build(Runtime runtime)
    {
        runtime.World.Scene.Add("Camera").Add<Camera>(camera => camera.Background = new Color(0.62f, 0.76f, 0.8f));
        runtime.World.Scene.Add("Reporter").Add<Reporter>();
    }

    private sealed class Reporter : Component
    {
        protected override void OnEnable()
        {
            Runtime runtime = Runtime.Current;
            runtime.Input.Pointer += Report;
            runtime.Input.KeyChanged += Report;
            runtime.Screen.Changed += ReportScreen;
        }

        /// <summary>
        /// Takes off exactly what OnEnable put on. A handler left behind would go on logging after
        /// the component is disabled, and enabling it again would then log twice.
        /// </summary>
        protected override void OnDisable()
        {
            Runtime runtime = Runtime.Current;
            runtime.Input.Pointer -= Report;
            runtime.Input.KeyChanged -= Report;
            runtime.Screen.Changed -= ReportScreen;
        }

        private static void Report(PointerEvent pointer) => Log.Info(pointer.ToString());

        private static void Report(KeyEvent key) => Log.Info(key.ToString());

        /// <summary>
        /// The event brings no data along, so the new size, density and safe area are read from the
        /// screen.
        /// </summary>
        private static void ReportScreen()
        {
            Screen screen = Runtime.Current.Screen;
            Log.Info($"Screen {screen.Width}x{screen.Height}, {screen.Dpi} dpi, safe {screen.SafeArea}");
        }
    }
}
