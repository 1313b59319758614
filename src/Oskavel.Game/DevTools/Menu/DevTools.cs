/*
 * Builds the developer canvas with the menu, popups and reports on it, and keeps its camera
 * registered as an overlay of the main camera while enabled. Create makes the children first and
 * adds this component last. Waking connects the tile builder shortcut, and enabling and disabling
 * add and remove the overlay together with the scene handler.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Debugging;
using Oskavel.Game.DevTools.Menu.Overlays;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.DevTools.Tools.TileBuilding;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>The object that carries the developer menu, the developer popups and the overlays, before a camera of its own.</summary>
public sealed class DevTools : Component
{
    private readonly Camera _devCamera;
    /// <summary>
    /// Null if the scene had no popup manager or no input manager on waking. The shortcut then does
    /// nothing.
    /// </summary>
    private IDisposable? _tileBuilderKey;

    private DevTools(Camera devCamera) => _devCamera = devCamera;

    internal static DevTools Create(SceneObject parent, IEnumerable<DevMenuContent> pages)
    {
        SceneObject root = parent.AddChild(nameof(DevTools));
        (Camera camera, UiNode area) = root.AddDevCanvas("Developer tools", order: 0);
        area.AddChild("Banner").Fill().Add<DevAdsBanner>();
        area.AddChild("Frame rate").Add<FPSCounter>();
        area.AddChild("Chest report").Add<ChestDebugInfo>();
        area.AddChild("Offer report").Add<HudOfferDebugInfo>();
        DevMenu.Create(area, pages);
        area.AddChild("Developer popups").Fill().Add<DevPopupManager>();
        return root.Add(new DevTools(camera));
    }

    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        // Looked up once, and the shortcut keeps using this popup manager.
        if (world.Find<PopupManager>() is { } popups)
            _tileBuilderKey = world.Find<InputManager>()?.OnTileBuilderAsObservable().Subscribe(_ => ToggleTileBuilder(popups));
        DebugConsoleExt.Init();
    }

    protected override void OnDestroy() => _tileBuilderKey?.Dispose();

    protected override void OnEnable()
    {
        GameDebug.Log("DevTools enabled");
        Runtime.Current.World.SceneLoaded += OnSceneLoaded;
        // The event reports only later loads, so the scene that is already there is handled here.
        _devCamera.RegisterOverlayInMainCamera();
    }

    protected override void OnDisable()
    {
        Runtime.Current.World.SceneLoaded -= OnSceneLoaded;
        _devCamera.UnregisterOverlayInMainCamera();
    }

    private static void ToggleTileBuilder(PopupManager popups)
    {
        // Only the top popup counts: with another one over the tile builder, the shortcut opens
        // instead of closing.
        if (popups.GetTopContext()?.GetView() is TileBuilderPopup)
            popups.CloseLast();
        else
            popups.Open<TileBuilderPopup>();
    }

    /// <summary>
    /// A loaded scene may bring another main camera, which does not have the overlay yet.
    /// </summary>
    private void OnSceneLoaded(Scene scene) => _devCamera.RegisterOverlayInMainCamera();
}
