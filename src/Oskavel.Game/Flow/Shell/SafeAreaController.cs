using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Keeps a panel within the part of the screen that nothing covers or rounds off.</summary>
public sealed class SafeAreaController : Component
{
    private readonly EventStream<ScreenOrientation> _onOrientationChanged = new();
    private ScreenOrientation? _orientation;

    /// <summary>That part, in pixels.</summary>
    public Rect Rect { get; private set; }

    /// <summary>Raised after the panel has followed a window that turned from wide to upright, or back.</summary>
    public Observable<ScreenOrientation> OnScreenOrientationChangedAsObservable() => _onOrientationChanged;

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
        if (_orientation == screen.Orientation)
            return;

        _orientation = screen.Orientation;
        GameDebug.Log($"screenOrientation changed: {Rect}");
        _onOrientationChanged.Raise(screen.Orientation);
    }
}
