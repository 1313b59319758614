using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Ui.Framework;

/// <summary>
/// Builds the screens and the status bar of the skin in use, and knows the parts of the interface that others look for or
/// hide. The skin that the scene began with stays until its end.
/// </summary>
public sealed partial class UIManager : ManagerBase<UIManagerConfig>
{
    /// <summary>Above all permanent canvases except the input blocker's.</summary>
    private const int DynamicCanvasOrder = 400;

    private readonly List<IUIResourceIndicator> _resourceIndicators = [];
    private readonly List<IUITarget> _uiTargets = [];
    private readonly Dictionary<Component, UICanvas> _dynamicCanvases = [];

    /// <summary>Shows the interface.</summary>
    public Camera Camera { get; set; } = null!;

    /// <summary>Holds the canvases of the screens.</summary>
    public SceneObject MainCanvasesRoot { get; set; } = null!;

    /// <summary>Receives the status bar.</summary>
    public UiNode MainCanvas { get; set; } = null!;

    public SafeAreaController SafeAreaController { get; set; } = null!;

    /// <summary>Returns the owner's own canvas, for what floats over the screens; the same one at every call.</summary>
    public UICanvas CreateDynamicCanvas(Component owner)
    {
        if (_dynamicCanvases.TryGetValue(owner, out UICanvas? canvas))
            return canvas;

        canvas = UICanvas.Template($"{owner.Object.Name}_Canvas").Create(MainCanvasesRoot.Parent);
        canvas.SetUp(Camera);
        canvas.Canvas?.Order = DynamicCanvasOrder;
        return _dynamicCanvases[owner] = canvas;
    }

    public void RemoveDynamicCanvas(Component owner)
    {
        if (_dynamicCanvases.Remove(owner, out UICanvas? canvas))
            canvas.Object.Destroy();
    }

    public void RegisterUiTarget(IUITarget uiTarget)
    {
        if (!_uiTargets.Contains(uiTarget))
            _uiTargets.Add(uiTarget);
    }

    public void UnregisterUiTarget(IUITarget uiTarget) => _uiTargets.Remove(uiTarget);

    /// <summary>The first existing target with this id, or null.</summary>
    public IUITarget? GetUiTarget(string targetId) => _uiTargets.Find(target => Exists(target) && target.GetTargetId() == targetId);

    public void RegisterResourceIndicator(IUIResourceIndicator indicator)
    {
        if (!_resourceIndicators.Contains(indicator))
            _resourceIndicators.Add(indicator);
    }

    public void RemoveResourceIndicator(IUIResourceIndicator indicator) => _resourceIndicators.Remove(indicator);

    /// <summary>The first counter of a resource that is seen.</summary>
    public IUIResourceIndicator? GetActiveResourceIndicator(SessionResourceTypes sessionResourceType) => _resourceIndicators
        .Find(indicator => Exists(indicator) && indicator.GetResourceType() == sessionResourceType && indicator.IsActive());

    public Vector2 UiWorldPosToViewPortPos(Vector3 uiWorldPos)
    {
        Vector3 viewport = Camera.WorldToViewport(uiWorldPos);
        return new Vector2(viewport.X, viewport.Y);
    }

    public Rect GetSafeAreaRect() => SafeAreaController.Rect;

    public void TrackButtonClick(UIElementBase uiElement, string buttonName) =>
        AnalyticsManager.Instance.TrackClick(uiElement.Object.Name, buttonName);

    protected override void OnWake()
    {
        base.OnWake();
        Config.GetUISetConfiguration().Restyle?.Invoke(Theme.Current);
        IReadOnlyList<ITemplate<UICanvas>> screens = Config.ScreensPrefabs;
        for (int i = 0; i < screens.Count; i++)
        {
            UICanvas canvas = screens[i].Create(MainCanvasesRoot);
            canvas.Object.MoveToBack();
            canvas.SetUp(Camera);
            canvas.Canvas?.Order = -i; // The first one lies over the others.
        }

        Config.GetStatusBar().Create(MainCanvas).Object.MoveToBack();
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetSettingsButtonIsVisible(true);
        SetMenuButtonIsVisible(true);
    }

    private static bool Exists(object part) => part is not Component { IsDestroyed: true };
}
