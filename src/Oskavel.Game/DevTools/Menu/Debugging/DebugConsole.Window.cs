/*
 * Builds the console's handle and window and keeps the list in step with the captured log. Build
 * runs once on waking, before anything reads IsOpen or adds an option, because both use nodes that
 * it makes. After that Refresh runs every frame and compares the capture's version with the one
 * last drawn. When the list is due, ShowEntries rewrites a reusable set of rows from a snapshot of
 * entries. A click on a row reads that same snapshot to fill the details.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Events;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Cameras;
using R3;

namespace Oskavel.Game.DevTools.Menu.Debugging;

// The latest entries, one line each. A click on one shows all of it, with its stack trace, and copies it.
public sealed partial class DebugConsole
{
    private const int MostRows = 150;
    private const int MostLettersInRow = 200;
    private const int MostLettersInDetails = 4000;
    private const float RefreshSeconds = 0.25f;

    private readonly List<Label> _rows = [];
    private LogEntry[] _shownEntries = [];
    private LogLevel _lowestLevel = LogLevel.Info;
    /// <summary>
    /// Null forces a redraw on the next frame with the window open, past both the delay and the
    /// scroll check. Opening, clearing and a new filter set it.
    /// </summary>
    private int? _shownVersion;
    private int _shownErrorCount;
    private float _nextRefresh;
    private Button _handle = null!;
    private UiNode _window = null!;
    private ScrollView _list = null!;
    private ScrollView _details = null!;
    private Label _detailsLabel = null!;
    private UiNode _optionsRow = null!;

    /// <summary>
    /// Position 0 is the bottom and 1 the top. A list short enough to need no scrolling counts as
    /// at its end, so it keeps updating.
    /// </summary>
    private bool IsAtEnd => _list.NormalizedPosition.Y < 0.01f || _list.Content!.Size.Y <= _list.Node.Size.Y;

    private void Build()
    {
        (Camera camera, UiNode area) = Object.AddDevCanvas("Debug console", order: 1);
        camera.RegisterOverlayInMainCamera();
        _handle = area.AddHandle("LOG", "DebugConsoleHandle", Align.Right, new Vector2(-4, 0), () => IsOpen = true);
        _window = area.AddPanel(DevLooks.Panel, "Console").Node.Fill(new Insets(DevLooks.Gap)).AsColumn(new Insets(DevLooks.Margin));

        UiNode head = _window.AddChild("Head").AsRow();
        head.AddCaption("Console", DevLooks.Heading);
        // The picked index is cast straight to LogLevel, so the captions must stay in the order of
        // that enum's values.
        head.AddDropdown(["Everything", "Warnings and errors", "Errors"], DevLooks.Button with { Size = new Vector2(250, DevLooks.RowHeight) }, DevLooks.Row)
            .Picked.Subscribe(index => (_lowestLevel, _shownVersion) = ((LogLevel)index, null));
        head.AddButton("Clear", () =>
        {
            Capture.Clear();
            _shownVersion = null;
            _details.Node.SetActive(false);
        }, DevLooks.Button);
        head.AddIconButton("close", () => IsOpen = false, DevLooks.Button);

        _list = _window.AddFillingList(spacing: 2);
        _details = _window.AddFillingList();
        DevLooks.Row.ApplyTo(_details.Require<Image>());
        _detailsLabel = _details.Content!.AddChild("Details").AsColumn(new Insets(DevLooks.Margin)).AddParagraph("", DevLooks.Small);
        _details.Node.SetActive(false);
        _optionsRow = _window.AddChild("Options").AsRow();
    }

    private void ShowOptions(IEnumerable<Option> options)
    {
        // The loop ends only because Destroy takes a button out of Children at once.
        while (_optionsRow.Children.Count > 0)
            _optionsRow.Children[0].Destroy();
        foreach (Option option in options)
            _optionsRow.AddButton(option.Name, option.Run, DevLooks.Button).Node.Stretch();
    }

    private void Refresh()
    {
        // Done before the check for an open window, so that the handle counts errors while the
        // window is closed.
        if (_shownErrorCount != Capture.ErrorCount)
        {
            _shownErrorCount = Capture.ErrorCount;
            // The handle is inactive while the window is open, hence the search among inactive
            // nodes.
            var label = _handle.Node.RequireInChildren<Label>(includeInactive: true);
            (label.Text, label.Color) = _shownErrorCount > 0 ? ($"LOG {_shownErrorCount}", DevLooks.Error) : ("LOG", DevLooks.Body.Color);
        }

        // After a draw at 10.0 s, an entry arriving at 10.1 s waits until 10.25 s, which spares a
        // full rebuild per frame during a burst.
        float now = Runtime.Current.Clock.RealTime;
        if (!IsOpen || _shownVersion == Capture.Version)
            return;
        // Rows must not move under someone who has scrolled up to read.
        if (_shownVersion != null && (now < _nextRefresh || !IsAtEnd))
            return;

        (_shownVersion, _nextRefresh) = (Capture.Version, now + RefreshSeconds);
        ShowEntries();
    }

    private void ShowEntries()
    {
        // Filtering comes before the cut, so "Errors" shows the latest 150 errors however many
        // other entries lie between them.
        _shownEntries = [.. Capture.GetEntries().Where(entry => entry.Level >= _lowestLevel).TakeLast(MostRows)];
        // Rows are only added, up to MostRows; those beyond the current entries are hidden and
        // used again later.
        while (_rows.Count < _shownEntries.Length)
            AddRow(_rows.Count);
        foreach ((int index, Label row) in _rows.Index())
        {
            row.Node.Parent!.SetActive(index < _shownEntries.Length);
            if (_shownEntries.ElementAtOrDefault(index) is { } entry)
                (row.Text, row.Color) = (Cut(entry.Message, MostLettersInRow).ReplaceLineEndings(" "), ColorOf(entry.Level));
        }

        // The layout must follow the new rows before the list is scrolled to its end.
        _window.LayOut();
        _list.NormalizedPosition = Vector2.Zero;
    }

    /// <summary>
    /// The index must be the row's place in _rows, since the click uses it to find the entry.
    /// </summary>
    private void AddRow(int index)
    {
        UiNode node = _list.Content!.AddPanel(DevLooks.Well, "Entry").Node;
        node.SizeDelta = new Vector2(0, 30);
        Label label = node.AddParagraph("", DevLooks.Small);
        (label.Wraps, label.Overflow) = (false, Overflow.Dots);
        label.Node.Fill(new Insets(DevLooks.Margin, 0));
        // Looks the entry up at the click, because a row shows different entries over time.
        node.Add<PointerListener>().Clicked.Subscribe(_ => ShowDetails(_shownEntries[index]));
        _rows.Add(label);
    }

    private void ShowDetails(LogEntry entry)
    {
        // Read before the details open: they take height from the list, which could then seem
        // scrolled up and stop updating.
        bool wasAtEnd = IsAtEnd;
        string text = $"{entry.Message}\n{entry.StackTrace}".TrimEnd();
        // The clipboard gets the whole text; only the label is shortened.
        Clipboard.Current.Text = text;
        (_detailsLabel.Text, _detailsLabel.Color) = (Cut(text, MostLettersInDetails), ColorOf(entry.Level));
        _details.Node.SetActive(true);
        _window.LayOut();
        _details.NormalizedPosition = Vector2.UnitY;
        if (wasAtEnd)
            _list.NormalizedPosition = Vector2.Zero;
    }

    /// <summary>
    /// With a length of 200, a text of 200 letters stays whole and one of 201 becomes 200 and an
    /// ellipsis.
    /// </summary>
    private static string Cut(string text, int length) => text.Length > length ? $"{text[..length]}…" : text;

    private static Color ColorOf(LogLevel level) => level switch
    {
        LogLevel.Info => DevLooks.Body.Color,
        LogLevel.Warning => DevLooks.Warning,
        _ => DevLooks.Error,
    };
}
