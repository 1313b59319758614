/*
 * Draws one tab and keeps its look in step with the state of the main menu. Build makes the nodes,
 * and Init must then bind the tab to a window, since Go and GetTargetId depend on what it sets. A
 * press goes through Go to the manager, and the highlight comes back through the manager's State,
 * so the tab also follows changes that didn't start with a press. The subscriptions last until the
 * tab is destroyed, the delayed movement of the icon only until it is disabled.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>A tab that leads to a window of the main menu. A dot says that there is something new.</summary>
public sealed class NavigationPanelTabItem : Component, IUITarget
{
    private const float Width = 128, Height = 92;

    public static readonly ITemplate<NavigationPanelTabItem> Template = NodeTemplate.Of("Tab", Build);

    private readonly CompositeDisposable _compositeDisposable = new();
    private MainMenuManager _mainMenuManager = null!;
    private IDisposable? _delay;
    private Tween? _bounceSequence;
    /// <summary>
    /// The last value given to Select, kept so that OnEnable knows whether the icon has to move
    /// again.
    /// </summary>
    private bool _isSelected;

    public required Button Button { get; init; }

    public required Image Image { get; init; }

    public required Label PanelName { get; init; }

    public required UiNode SelectedRoot { get; init; }

    public required UiNode NewFeatureIndicatorRoot { get; init; }

    public required AuthoredTween IconMoveAnim { get; init; }

    /// <summary>Seconds until the icon of the window that shows moves when the tab has come.</summary>
    public float TweenDelay { get; init; } = 2;

    public MainMenuStates State { get; private set; }

    public void Init(MainMenuManager mainMenuManager, MainMenuWindowsController windows, NavigationPanelConfig.ScreenConfig config)
    {
        _mainMenuManager = mainMenuManager;
        State = config.ScreenType;
        Object.Name = $"{State} tab";
        Image.Sprite = Sprites.Get(config.ScreenIcon);
        PanelName.Text = Localization.LocalizeCode(config.NameLocalizationKey);
        Button.Clicked.Subscribe(_ => Go()).AddTo(_compositeDisposable);
        windows.GetNewAvailableProperty(State).Subscribe(NewFeatureIndicatorRoot.SetActive).AddTo(_compositeDisposable);
        mainMenuManager.State.Subscribe(state => Select(state == State)).AddTo(_compositeDisposable);
        // Only the tab of the map can bounce, and only with the advanced gallery in use. Skip(1)
        // drops the first value to arrive, so SetBounce runs from the second one on.
        if (State == MainMenuStates.Map && AdvancedGalleryConfig.IsInUse)
            mainMenuManager.MapButtonBounceEnabled.Skip(1).Subscribe(SetBounce).AddTo(_compositeDisposable);
    }

    public string GetTargetId() => State.ToString();

    public Vector3 GetButtonUiWorldPos() => Button.Object.Position;

    public UiNode GetRectTransform() => Button.Node;

    protected override void OnWake() => Runtime.Current.World.Find<UIManager>()?.RegisterUiTarget(this);

    protected override void OnEnable()
    {
        // The field is read again when the time is up, so a tab that has lost its selection
        // meanwhile is drawn as not selected. Otherwise Select runs a second time just to play the
        // movement from its start.
        if (_isSelected)
            _delay = Runtime.Current.Timers.After(TweenDelay, () => Select(_isSelected), realTime: true);
    }

    protected override void OnDisable()
    {
        // Drops a movement that is still waiting and puts the icon back, so that the next enabling
        // begins from rest.
        _delay?.Dispose();
        IconMoveAnim.Rewind();
    }

    protected override void OnDestroy()
    {
        Runtime.Current.World.Find<UIManager>()?.UnregisterUiTarget(this);
        _compositeDisposable.Dispose();
    }

    private void Go()
    {
        // None leaves every tab free, any other value only the tab of that state. While Map is
        // held, a press on Shop ends here, before the state changes or anything is tracked.
        MainMenuStates held = _mainMenuManager.NavigationConstraints.Value;
        if (held != MainMenuStates.None && held != State)
            return;

        _mainMenuManager.SetState(State);
        AnalyticsManager.Instance.TrackClick("Navigation", State.ToString());
        // Each press that gets this far counts as a click; only the shop is tracked as opened too.
        if (State != MainMenuStates.Shop)
            return;

        AnalyticsManager.Instance.TrackShopOpen(AnalyticsManager.ShopOpenedByTab, "map_tab");
        GameDebug.Log("Shop opened");
    }

    private void SetBounce(bool isOn)
    {
        // The loop doesn't end by itself, so an earlier one must go before another starts on the
        // same scale. It can be stopped in the middle of a hop, hence the reset to full size.
        _bounceSequence?.Kill();
        UiNode icon = Image.Node;
        icon.LocalScale = Vector3.One;
        if (!isOn)
            return;

        // One round is two hops of 0.3 and 0.4 seconds and a pause of 0.3, so 1.7 seconds in all.
        var sequence = new Sequence();
        for (int hop = 0; hop < 2; hop++)
            sequence.Append(icon.ScaleTo(1.3f, 0.3f).Ease(Ease.InBack)).Append(icon.ScaleTo(1, 0.4f).Ease(Ease.OutBack));
        _bounceSequence = sequence.AppendPause(0.3f).LoopForever().TiedTo(this);
    }

    private void Select(bool isSelected)
    {
        _isSelected = isSelected;
        SelectedRoot.SetActive(isSelected);
        Color quiet = Theme.Current.Small.Color;
        (Image.Color, PanelName.Color) = isSelected ? (Theme.Current.BrightAccent, Theme.Current.Ink) : (quiet.WithAlpha(0.75f), quiet);
        if (!isSelected)
        {
            IconMoveAnim.PlayBackwards();
            return;
        }

        // Rewinding first makes the movement visible even when the tab was selected already and
        // the icon stands at its end. The delayed call from OnEnable relies on this.
        IconMoveAnim.Rewind();
        IconMoveAnim.Play();
    }

    private static NavigationPanelTabItem Build(UiNode node)
    {
        node.SizeDelta = new Vector2(Width, Height);
        node.Add<Image>(catcher => catcher.Alpha = 0);
        UiNode selected = node.AddPanel(Theme.Current.Card, "Selected").Node.Fill();
        // Init replaces this icon, and the empty name below, with those of the window.
        Image icon = node.AddIcon("map", 44);
        icon.Node.At(Align.Top, new Vector2(44), new Vector2(0, -10));
        Label name = node.AddText("", Theme.Current.Small with { Font = Font.Bold });
        name.Node.AlongBottom(30, above: 6, sides: 6);
        (name.FitsRoom, name.Wraps) = (true, false);
        var dot = new PanelStyle(new PanelShape { Radius = 10 }, Color.Parse("F0604D"));
        UiNode news = node.AddPanel(dot, "News").Node.At(Align.TopRight, new Vector2(20), new Vector2(-34, -8));
        node.Add<PlaySoundOnClick>(sound => sound.SoundPlacement = SoundPlacements.UI_NAVIGATION_PANEL_CLICK);
        return node.Add(new NavigationPanelTabItem
        {
            Button = node.Add<Button>(),
            Image = icon,
            PanelName = name,
            SelectedRoot = selected,
            NewFeatureIndicatorRoot = news,
            IconMoveAnim = icon.Object.Add(new AuthoredTween("Chosen", static thing => thing.ScaleTo(1.15f, 0.25f).Ease(Ease.OutBack).OnRealTime())),
        });
    }
}
