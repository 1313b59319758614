/*
 * Shows one saved endless land as a card. Template builds the nodes through Build, then the owner
 * calls Init with the save's summary, which fills the labels and connects the buttons. While the
 * card is enabled a timer rewrites the age of the save, and OnLateFrame switches between a wide
 * and a narrow layout. A tap on the card loads the full save by its GUID and starts it; the delete
 * button only reports to the window.
 */
using System.Globalization;
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>A saved endless land. A tap goes on with it.</summary>
public sealed class LocationsPopupItem : Component
{
    public static readonly ITemplate<LocationsPopupItem> Template = NodeTemplate.Of("Land", Build);

    /// <summary>In a narrower card the covers stand below the numbers.</summary>
    private const float LeastWidthForOneLine = 600;

    /// <summary>
    /// A card is 124 high with numbers and covers side by side, and 168 with the covers on a line
    /// of their own.
    /// </summary>
    private const float LineHeight = 44, Height = 124;

    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private SaveManager _saveManager = null!;
    private IDisposable? _refreshTimer;
    /// <summary>
    /// Starts as false to match the wide layout that Build makes, so a wide card needs no change in
    /// its first frame.
    /// </summary>
    private bool _isNarrow;

    /// <summary>From the freshest to the oldest save; all but the first take a number.</summary>
    public TimeAgoLocalizationCodes TimeAgoCodes { get; init; } = new();

    public required Button LoadButton { get; init; }

    public required Button DelButton { get; init; }

    public required Label LevelNameLabel { get; init; }

    public required Label StarsCountData { get; init; }

    public required Label TilesLeftData { get; init; }

    public required Label LocationSizeLabel { get; init; }

    public required Label TimeAgoLabel { get; init; }

    public required CoverTypesContainer CoverTypes { get; init; }

    private UiNode Node => (UiNode)Object;

    /// <summary>Seconds between two refreshes.</summary>
    public float RefreshInterval { get; init; } = 1;

    /// <summary>
    /// Null until Init, which may come after the first OnEnable.
    /// </summary>
    public SessionInfo SessionInfo { get; private set; } = null!;

    /// <summary>
    /// Call it once for each item: the click subscriptions last until OnDestroy, so a second call
    /// would make each tap count twice.
    /// </summary>
    public void Init(LocationsWindow window, SessionInfo info)
    {
        SessionInfo = info;
        // Ids count from 0, names from 1: the land with id 0 is shown as number 1.
        LevelNameLabel.Text = Localization.LocalizeCode("endless_land", (info.LevelId + 1).ToString(CultureInfo.InvariantCulture));
        // The sprite tag takes the label's first icon, which AddLabel has set.
        StarsCountData.Text = $"<sprite index=0> {info.Score}";
        TilesLeftData.Text = $"<sprite index=0> {info.TilesLeft}";
        LocationSizeLabel.Text = $"<sprite index=0> {info.TilesPlaced}";
        // A save without a list of covers shows none. Each cover is paired with the biome of the
        // save.
        CoverTypes.SetCoverTypes((info.CoverTypes ?? []).Select(cover => (info.Biome, cover)), hideCovers: false);
        LoadButton.Clicked.Subscribe(_ => Load()).AddTo(_compositeDisposable);
        DelButton.Clicked.Subscribe(_ => window.OnDeletePressed(this)).AddTo(_compositeDisposable);
        ShowTime();
    }

    protected override void OnEnable()
    {
        _refreshTimer = Runtime.Current.Timers.Every(RefreshInterval, ShowTime, realTime: true);
        // Brings the age up to date at once instead of after a whole interval. On the first
        // enabling there may be no save yet, and Init then shows the time itself.
        if (SessionInfo != null)
            ShowTime();
    }

    protected override void OnLateFrame()
    {
        bool isNarrow = Node.Size.X < LeastWidthForOneLine;
        // Does the layout again only when the width crosses the limit, not in each frame.
        if (isNarrow == _isNarrow)
            return;

        _isNarrow = isNarrow;
        // The card grows by the same 44 by which the numbers rise below, from 14 to 58, so the
        // covers fit under them.
        Require<LayoutItem>().PreferredHeight = Height + (isNarrow ? LineHeight : 0);
        ((UiNode)StarsCountData.Node.Parent!).AnchoredPosition = new Vector2(20, isNarrow ? 14 + LineHeight : 14);
        var covers = (UiNode)CoverTypes.Object.Parent!;
        // The wide offset of -96 clears the delete button, which takes 64 plus a margin of 16 at
        // the right edge and so leaves a gap of 16.
        covers.At(isNarrow ? Align.BottomLeft : Align.BottomRight, covers.Size, new Vector2(isNarrow ? 20 : -96, 14));
        CoverTypes.Require<RowLayout>().Align = isNarrow ? Align.Left : Align.Right;
    }

    /// <summary>
    /// OnEnable starts a new timer each time, so the old one must end here, not only in OnDestroy.
    /// </summary>
    protected override void OnDisable() => _refreshTimer?.Dispose();

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void Load()
    {
        GameDebug.Log($"Load save: {SessionInfo}");
        // The card holds just a summary, so the save itself is read only now. If none comes back,
        // an error is logged and no game starts.
        if (_saveManager.LoadSessionByGuid(SessionInfo.GUID) is { } data)
            _gameManager.StartSavedEndless(data);
        else
            Log.Error("LoadSave data is null!");
    }

    private void ShowTime()
    {
        // Cuts off fractions, as the divisions below do: 150 seconds give 2 minutes, 90000 give 1
        // day. A negative age, from a clock set back, falls under the first case.
        int seconds = (int)SessionInfo.TimeFromSaveElapsed().TotalSeconds;
        TimeAgoLabel.Text = seconds switch
        {
            < 10 => Localization.LocalizeCode(TimeAgoCodes.JustNow),
            < 60 => Write(TimeAgoCodes.Seconds, seconds),
            < 3600 => Write(TimeAgoCodes.Minutes, seconds / 60),
            < 86400 => Write(TimeAgoCodes.Hours, seconds / 3600),
            _ => Write(TimeAgoCodes.Days, seconds / 86400),
        };

        static string Write(string code, int count) => Localization.LocalizeCode(code, count.ToString(CultureInfo.InvariantCulture));
    }

    private static LocationsPopupItem Build(UiNode node)
    {
        // The sizes and places given here are those of the wide layout and must agree with what
        // OnLateFrame sets when a card becomes wide again.
        node.Add<LayoutItem>(static item => item.PreferredHeight = Height);
        node.AddPanel(Theme.Current.Card, "Face").Node.Fill();
        Label name = AddLabel(node.AddChild("Name").At(Align.TopLeft, new Vector2(230, 40), new Vector2(20, -12)), "", Theme.Current.Heading, Align.Left);
        Label time = AddLabel(node.AddChild("Time").At(Align.TopRight, new Vector2(150, 40), new Vector2(-96, -12)), "", Theme.Current.Small, Align.Right);

        UiNode numbers = node.AddChild("Numbers").At(Align.BottomLeft, new Vector2(290, LineHeight), new Vector2(20, 14));
        numbers.Add<RowLayout>(row => (row.Spacing, row.Align) = (18, Align.Left));
        // The order of the icons fixes the labels' indexes below: stars, tiles left, tiles placed.
        Label[] counts = [.. new[] { "star", "tile", "map" }.Select(icon => AddLabel(numbers, icon, Theme.Current.Body with { Font = Font.Bold }, Align.Left))];

        UiNode covers = node.AddChild("Made of").At(Align.BottomRight, new Vector2(200, 40), new Vector2(-96, 14));
        CoverTypesContainer container = CoverTypesContainer.AddTo(covers, 32, isNamedByTap: false);
        ((UiNode)container.Object).Fill();
        container.Object.Require<RowLayout>().Align = Align.Right;

        Button delete = node.AddIconButton("trash", style: Theme.Current.QuietButton with { Size = new Vector2(64), IconSize = 28 });
        delete.Node.At(Align.Right, new Vector2(64), new Vector2(-16, 0));
        // The load button sits on the card's own node, so the whole card takes the tap, while the
        // delete button is a child with its own clicks.
        return node.Add(new LocationsPopupItem
        {
            LoadButton = node.Add<Button>(button => Theme.Current.ButtonMade?.Invoke(button)),
            DelButton = delete,
            LevelNameLabel = name,
            TimeAgoLabel = time,
            StarsCountData = counts[0],
            TilesLeftData = counts[1],
            LocationSizeLabel = counts[2],
            CoverTypes = container,
        });
    }

    private static Label AddLabel(UiNode parent, string icon, TextStyle style, Align align)
    {
        Label label = parent.AddText("", style);
        (label.Wraps, label.Align) = (false, align);
        // A label with an icon shares its parent with others, and the parent's RowLayout places
        // it. One without an icon has the parent to itself, so it fills it and fits its text to
        // the room.
        if (icon.Length > 0)
        {
            label.Icons = [Sprites.Get(icon)];
            return label;
        }

        label.FitsRoom = true;
        label.Node.Fill();
        return label;
    }

    /// <summary>
    /// Holds localization keys, not texts; ShowTime passes the count as the argument to each but
    /// the first.
    /// </summary>
    public sealed class TimeAgoLocalizationCodes
    {
        public string JustNow { get; init; } = "time_ago_now";
        public string Seconds { get; init; } = "time_ago_seconds";
        public string Minutes { get; init; } = "time_ago_minutes";
        public string Hours { get; init; } = "time_ago_hours";
        public string Days { get; init; } = "time_ago_days";
    }
}
