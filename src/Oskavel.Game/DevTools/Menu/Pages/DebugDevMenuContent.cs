/*
 * Adds the switches for logging and for the frame-rate overlays, and the buttons whose reports are
 * written line by line through GameDebug.Log. The overlay buttons do not touch the overlays
 * themselves: Flip changes a stored parameter, and FPSCounter, which subscribes to the same key,
 * shows or hides its panel.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.DevTools.Menu.Overlays;
using StateData = Oskavel.Game.DevTools.Menu.Widgets.DevMenuToggleButton.StateData;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>The game's log, the frame-rate overlays, and reports that go to the log.</summary>
public sealed class DebugDevMenuContent : DevMenuContent
{
    private const string TabName = "Debug";
    private const string ScreenLoggerKey = "ScreenLoggerEnabled";

    public override void AddContent()
    {
        // The colour shows the state, the text what a click makes of it.
        _devMenu.CreateToggleButton(
            [
                new("Logs", StateData.CustomText, "Enabled") { ButtonColor = new Color(1, 0, 0) },
                new("Logs", StateData.CustomText, "Disabled") { ButtonColor = new Color(0, 1, 0) },
            ],
            GameDebug.LogsEnabled ? 1 : 0,
            state => GameDebug.LogsEnabled = state > 0,
            TabName);
        _devMenu.CreateButton("FPS Counter ON/OFF", () => Flip(FPSCounter.BasicKey), TabName);
        _devMenu.CreateButton("FPS Advanced Counter ON/OFF", () => Flip(FPSCounter.AdvancedKey), TabName);
        _devMenu.CreateButton("Reset FPS Counter", GameDebug.ResetFps, TabName);
        // Hexes without cover data or without a size text are left out, and equal texts are
        // counted together: A, A, B gives two lines, with counts 2 and 1.
        AddReport("Log Tile structure", () => Require<GridBehaviour>().GameHexes.Values
            .Select(hex => hex.HexCoverData?.CoverSizeInfo()).OfType<string>()
            .CountBy(signature => signature)
            .Select(kind => $"Размер сектора: {kind.Key} и количество: {kind.Value} "));
        AddReport("Log Analytics Context", () => [AnalyticsManager.Instance.GetContextJson()]);
        // The starting position comes from the preferences as a number, where anything above 0
        // means on; a change is stored under the same key through GameModel.
        _devMenu.CreateSwitch(
            "Screen Logs Show", Runtime.Current.Preferences.GetInt(ScreenLoggerKey) > 0, isOn => GameModel.SetBoolParam(ScreenLoggerKey, isOn), TabName);
    }

    /// <summary>
    /// An unset key reads as false, so the first flip turns the overlay on.
    /// </summary>
    private static void Flip(string key) => GameModel.SetBoolParam(key, !GameModel.GetBoolParam(key, false).Value);

    /// <summary>
    /// The lines are produced on the click, so a report describes the game as it is then and not as
    /// it was when the menu was built.
    /// </summary>
    private void AddReport(string label, Func<IEnumerable<string>> lines) => _devMenu.CreateButton(label, () =>
    {
        if (!GameDebug.LogsEnabled)
            _devMenu.ShowMessage("The game's log is off. Switch \"Logs\" on first.");
        foreach (string line in lines())
            GameDebug.Log(line);
    }, TabName);
}
