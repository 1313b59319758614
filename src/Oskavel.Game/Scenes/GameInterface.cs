using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Scenes;

/// <summary>
/// The interface of the game scene: its camera, and its canvases from the bottom up. Screens, popups, the status bar, the points
/// that fly to its counters, and what keeps touches away from all of them.
/// </summary>
public static class GameInterface
{
    // Far from the board, and from the rooms in which pictures are taken.
    private static readonly Vector3 Place = new(0, 500, 0);

    /// <summary>Canvases lie over those of a lower order; screens count down from 0.</summary>
    private enum Orders
    {
        Pointers = -200,
        BoardTexts = -100,
        Popups = 100,
        StatusBar = 200,
        MovingPoints = 300,
        InputBlocker = 500,
    }

    /// <param name="skins">The first one stands in for a skin that is not among them.</param>
    public static SceneObject Create(params IReadOnlyList<UISetConfiguration> skins)
    {
        var root = new SceneObject("Interface") { LocalPosition = Place };
        Camera camera = root.AddChild("Camera").Add(new Camera
        {
            Order = 10,
            Layers = Layers.Mask(UICanvas.Layer),
            Background = null,
            IsOrthographic = true,
        });

        root.Add<UIManager>(manager =>
        {
            manager.Config.SetConfigurations = skins;
            manager.Camera = camera;
            manager.MainCanvasesRoot = root.AddChild("Screens");
            manager.SafeAreaController = AddCanvas(root, camera, "Status bar", Orders.StatusBar).AddChild("Safe area").Fill().Add<SafeAreaController>();
            manager.MainCanvas = (UiNode)manager.SafeAreaController.Object;
        });
        AddPointers(AddCanvas(root, camera, "Pointers", Orders.Pointers));
        UiNode boardTexts = AddCanvas(root, camera, "Texts over the board", Orders.BoardTexts);
        boardTexts.Add<UITextManager>();
        boardTexts.Add<UiItemsManager>();
        AddPopups(AddCanvas(root, camera, "Popups", Orders.Popups), AddInputBlocker(AddCanvas(root, camera, "Input blocker", Orders.InputBlocker)));
        UiNode points = AddCanvas(root, camera, "Moving points", Orders.MovingPoints);
        points.Add(new MovingPointsController { MovingPointsTargetRect = points.AddChild("Default target").At(Align.Top, Vector2.Zero) });
        return root;
    }

    private static void AddPointers(UiNode canvas)
    {
        UiNode safeArea = canvas.AddChild("Safe area").Fill();
        safeArea.Add<SafeAreaController>();
        UiNode shown = canvas.AddChild("Shown").Fill();
        shown.Add<Group>();
        canvas.Add(new TargetsUI { VisualRoot = shown, SafeArea = safeArea });
    }

    private static InputBlocker AddInputBlocker(UiNode canvas)
    {
        canvas.Add<Image>(catcher => catcher.Alpha = 0);
        return canvas.Add(new InputBlocker { CanvasGroup = canvas.Add<Group>() });
    }

    private static void AddPopups(UiNode canvas, InputBlocker inputBlocker)
    {
        UiNode veil = canvas.AddChild("Veil").Fill();
        veil.Add<Group>(group => group.Alpha = 0.6f); // The land stays visible.
        // The counters stay bright: the hole is right behind them.
        Dimming dimming = veil.Add<Dimming>(made => (made.Margin, made.Radius) = (0, HudLooks.PillHeight / 2));
        canvas.Add(new PopupManager
        {
            Cache = canvas.AddChild("Closed").Fill(),
            Container = canvas.AddChild("Open").Fill(),
            PopupBlocker = veil.Add(new PopupBlocker { Image = dimming }),
            InputBlocker = inputBlocker,
        });
    }

    private static UiNode AddCanvas(SceneObject root, Camera camera, string name, Orders order)
    {
        UiNode node = root.AddChild(new UiNode(name) { Layer = Layers.Named(UICanvas.Layer) });
        node.Add<Canvas>(canvas => (canvas.Camera, canvas.Order) = (camera, (int)order));
        return node;
    }
}
