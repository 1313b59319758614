using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Keeps a panel within the part of the screen that nothing covers or rounds off.</summary>
public sealed class SafeAreaController : Component
{
    /// <summary>That part, in pixels.</summary>
    public Rect Rect { get; private set; }

    protected override void OnWake()
    {
        Runtime.Current.Screen.Changed += UpdateSafeArea;
        UpdateSafeArea();
    }

    protected override void OnDestroy() => Runtime.Current.Screen.Changed -= UpdateSafeArea;

    private void UpdateSafeArea()
    {
        Screen screen = Runtime.Current.Screen;
        var panel = (UiNode)Object;
        var pixels = new Vector2(screen.Width, screen.Height);
        Rect = screen.SafeArea;
        panel.AnchorMin = Rect.Min / pixels;
        panel.AnchorMax = Rect.Max / pixels;
    }
}
