/*
 * Lays out a column with one panel for the basic overlay and one for the advanced, each made by
 * AddOverlay and bound to its own stored key. The measuring components sit on the text lines that
 * AddLine returns, because each writes to the Label on its own object. The key subscriptions last
 * until OnDestroy.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.DevTools.Menu.Overlays;

/// <summary>Builds the two frame-rate overlays on its node, and shows each while its stored switch is on.</summary>
public sealed class FPSCounter : Component
{
    public const string BasicKey = "FPSCounterEnabled";
    public const string AdvancedKey = "FPSCounterAdvancedEnabled";

    private readonly CompositeDisposable _compositeDisposable = new();

    protected override void OnWake()
    {
        var node = (UiNode)Object;
        node.At(Align.TopRight, new Vector2(350, 200), new Vector2(-DevLooks.Gap, -110)).AsColumn();
        node.Add<Group>(group => (group.BlocksInput, group.Alpha) = (false, 0.85f));

        AddLine(AddOverlay(node, "FPS", BasicKey)).Add<FPSCount>();
        UiNode advanced = AddOverlay(node, "Advanced FPS", AdvancedKey);
        // The two advanced components need a line each, since on a shared Label they would
        // overwrite each other's text.
        AddLine(advanced).Add<AdvancedFpsCount>();
        AddLine(advanced).Add<AdvancedPerformanceTimers>();
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private static UiNode AddLine(UiNode overlay) => overlay.AddParagraph("Measuring…", DevLooks.Small with { Color = DevLooks.Body.Color }).Node;

    private UiNode AddOverlay(UiNode parent, string name, string key)
    {
        UiNode overlay = parent.AddPanel(DevLooks.Well, name).Node.AsColumn(new Insets(10, DevLooks.Gap), spacing: 0);
        // A key that was never stored counts as false, so the overlay starts hidden.
        GameModel.GetBoolParam(key, false).Subscribe(overlay.SetActive).AddTo(_compositeDisposable);
        return overlay;
    }
}
