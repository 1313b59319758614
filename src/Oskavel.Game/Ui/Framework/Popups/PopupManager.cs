using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Framework.ViewManager;
using R3;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>
/// Opens the popups of the skin in use, and those that features register. Closed ones are parked, so that they open at once;
/// what lies beneath the topmost one is dimmed.
/// </summary>
public sealed partial class PopupManager : Manager
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly ReactiveValue<int> _openedPopupsCount = new();
    private readonly List<ITemplate<Popup>> _additionalPopups = [];
    [Peer] private UIManager _uiManager = null!;

    /// <summary>A popup begins to show, also when it comes back from beneath another.</summary>
    public static EventStream<View> OnPopupOpenStarted => Runtime.Current.Static<Events>().OpenStarted;

    public static EventStream<View> OnPopupOpened => Runtime.Current.Static<Events>().Opened;

    public static EventStream<View> OnPopupClosed => Runtime.Current.Static<Events>().Closed;

    public PopupManagerConfig Config { get; } = ConfigAssets.Get<PopupManagerConfig>();

    /// <summary>Holds the open popups and the veil beneath the topmost one.</summary>
    public required UiNode Container { get; init; }

    /// <summary>Holds the closed popups, switched off.</summary>
    public required UiNode Cache { get; init; }

    public required PopupBlocker PopupBlocker { get; init; }

    public required InputBlocker InputBlocker { get; init; }

    /// <summary>The popups on the screen, counted once a frame. Those that wait in the queue are not among them.</summary>
    public ReadOnlyReactiveValue<int> OpenedPopupsCount => _openedPopupsCount;

    /// <summary>The overlay that was opened first, else the popup that shows.</summary>
    public IContext? GetTopContext() => TopContext;

    /// <summary>Closes the popup that <see cref="GetTopContext"/> returns.</summary>
    public IContext? CloseLast() => CloseLastView();

    /// <summary>Adds a popup that can be opened like those of the skin.</summary>
    public void RegisterPopup(ITemplate<Popup> popup)
    {
        if (_additionalPopups.Contains(popup))
        {
            GameDebug.LogError("Register Popup exists!!!");
            return;
        }

        _additionalPopups.Add(popup);
        GameDebug.Log($"Popup registered: {popup.Name}");
    }

    /// <summary>One that has been opened before can still be opened.</summary>
    public void UnRegisterPopup(ITemplate<Popup> popup)
    {
        if (_additionalPopups.Remove(popup))
            GameDebug.Log($"Popup unregistered: {popup.Name}");
        else
            GameDebug.LogError("UnRegister Popup does not exists!!!");
    }

    /// <summary>Keeps a part of the interface bright and lets touches through to it, until the next popup closes.</summary>
    public void SetRectForUnmask(UiNode? unmaskRect)
    {
        if (unmaskRect == null)
            Log.Warning("SetUnmaskGems: Received null unmask");
        else
            PopupBlocker.InputHole = unmaskRect;
    }

    public void HideUnmaskRect() => PopupBlocker.InputHole = null;

    /// <summary>Closes the hole only if it is the one for this node.</summary>
    public void HideUnmaskRect(UiNode unmaskRect)
    {
        if (PopupBlocker.InputHole == unmaskRect)
            HideUnmaskRect();
    }

    public void HideFade() => PopupBlocker.KillFade();

    protected override void OnWake()
    {
        PopupBlocker.Click.Subscribe(_ => LeaveByVeil()).AddTo(_compositeDisposable);
        PopupBlocker.SetActive(true);
        PopupBlocker.Object.SetParent(Container);
    }

    protected override void OnStart()
    {
        foreach (ITemplate<Popup> template in Templates())
        {
            if (template.Prototype.Prewarm)
                Create(template);
        }

        Cache.SetActive(false);
        Runtime.Current.World.Find<InputManager>()?.OnBackEscAsObservable()
            .Subscribe(_ => GoBack())
            .AddTo(_compositeDisposable);
        GameManager? game = Runtime.Current.World.Find<GameManager>();
        game?.OnBeforeGameStateChangedAsObservable()
            .Where(_ => game.GameState.Value is GameStates.Game or GameStates.LevelEnd or GameStates.LevelDeconstruction)
            .Subscribe(_ => TaskUtils.AvoidUnobserved(CloseWithLevel()))
            .AddTo(_compositeDisposable);
    }

    protected override void OnFrame()
    {
        int count = Container.Children.Count - 1;
        ArrangeFade(count);
        _openedPopupsCount.Value = count;
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    protected override View? CreateView(Type viewType)
    {
        if (_views.TryGetValue(viewType, out View? view))
            return view;
        return Templates().FirstOrDefault(template => template.Prototype.GetViewType() == viewType) is { } found ? Create(found) : null;
    }

    protected override IDisposable ShowBlocker()
    {
        InputBlocker.Block();
        return Disposable.Create(InputBlocker.Unblock);
    }

    protected override IDisposable ExecuteShowProcess(View view)
    {
        if (view is Popup popup)
        {
            popup.RectTransform.SetAndStretchToParentSize(Container);
            // A popup that is no overlay opens beneath the overlays that are there.
            if (!view.Context!.IsOverlay && LowestOverlay is { } overlay && overlay != view)
                popup.Object.SiblingIndex = overlay.Object.SiblingIndex;
            else
                popup.Object.MoveToFront();
            OnPopupOpenStarted.Announce(view);
        }
        else
        {
            GameDebug.LogError("ExecuteShowProcess: Popup is null!!!");
        }

        return Disposable.Create(() =>
        {
            AnalyticsManager.Instance.TrackScreen(view.UIElementName);
            OnPopupOpened.Announce(view);
        });
    }

    protected override IDisposable ExecuteHideProcess(View view) => Disposable.Create(() =>
    {
        OnPopupClosed.Announce(view);
        HideUnmaskRect();
        if (view is Popup popup)
            popup.Object.SetParent(Cache);
        else
            GameDebug.LogError("ExecuteHideProcess: Popup is null!!!");
        foreach (Button uncovered in Runtime.Current.World.FindAll<Button>())
            uncovered.LetPriceBeRead();
    });

    /// <summary>The skin's popups first, then those that features have registered.</summary>
    private IEnumerable<ITemplate<Popup>> Templates() => _uiManager.Config.PopupPrefabs.Concat(_additionalPopups);

    private Popup? Create(ITemplate<Popup> template)
    {
        Type viewType = template.Prototype.GetViewType();
        if (_views.ContainsKey(viewType))
        {
            GameDebug.LogError($"PopupManager trying to create popup {viewType}, but it already exists!");
            return null;
        }

        // It wakes here, while the cache may be switched off already.
        Popup popup = template.Create(Object);
        popup.Object.SetParent(Cache, keepWorldPlace: false);
        AddView(popup);
        return popup;
    }

    /// <summary>
    /// The veil lies right beneath the topmost popup, and fades with the first and the last one. While a popup waits for the one before it
    /// to shrink, that one stays bright.
    /// </summary>
    private void ArrangeFade(int count)
    {
        if (count > 0 && Container.Children[count].ActiveSelf && Container.Children[count - 1] != PopupBlocker.Object)
            PopupBlocker.MoveTo(count - 1);
        if (PopupBlocker.Faded == count > 0)
            return;
        if (count > 0)
            PopupBlocker.FadeIn();
        else
            PopupBlocker.FadeOut();
    }

    private void LeaveByVeil()
    {
        if (Config.IsPopupBlockerOn)
            GoBack();
    }

    /// <summary>An advertisement that is being watched still brings what it was watched for.</summary>
    private async Task CloseWithLevel()
    {
        Context[] opened = [.. OpenedViews.Where(static context => context.View is Popup { OutlivesLevel: false })];
        if (opened.Any(IsWatching))
            await Wait.Until(() => !opened.Any(IsWatching));
        await CloseAll(opened);

        static bool IsWatching(Context context) => context.View is Popup { IsWatching: true };
    }

    /// <summary>The loading screen takes it as it takes taps: nobody has seen a popup that opened beneath that screen.</summary>
    private void GoBack()
    {
        if (!LoadingManager.Instance.Camera.Enabled)
            (LitContext?.View as Popup)?.WayOut?.Click();
    }

    private sealed class Events
    {
        public readonly EventStream<View> OpenStarted = new();
        public readonly EventStream<View> Opened = new();
        public readonly EventStream<View> Closed = new();
    }
}
