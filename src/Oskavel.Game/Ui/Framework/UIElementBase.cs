using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Ui.Framework;

/// <summary>A part of the interface with a name of its own. Its class also says how it is laid out.</summary>
public abstract class UIElementBase : Component
{
    /// <summary>Subscriptions that live as long as the element.</summary>
    protected readonly CompositeDisposable _compositeDisposable = new();

    /// <summary>Null in a scene without one.</summary>
    protected UIManager? _uiManager;

    private readonly ReactiveValue<bool> _isActive = new();
    private readonly EventStream<UIElementBase> _onShow = new();
    private readonly EventStream<UIElementBase> _onHide = new();

    /// <summary>The name under which the publisher counts it; its object's name by default.</summary>
    public string UIElementName { get; protected set; } = "";

    /// <summary>Every write is published to the show and hide subscribers, even if the value doesn't change.</summary>
    public bool IsActive
    {
        get => _isActive.Value;
        set
        {
            _isActive.Value = value;
            (value ? _onShow : _onHide).Raise(this);
        }
    }

    public Observable<UIElementBase> OnShowAsObservable() => _onShow;

    public Observable<UIElementBase> OnHideAsObservable() => _onHide;

    /// <summary>Tells the publisher that a button of this element was pressed.</summary>
    public void TrackButtonPressed(string buttonName) => _uiManager?.TrackButtonClick(this, buttonName);

    internal void BuildOn(UiNode node) => Build(MakeRoot(node));

    /// <summary>
    /// Lays the element out below a node of its own and keeps what it will need in its fields. It runs once, before the element
    /// wakes.
    /// </summary>
    protected virtual void Build(UiNode root)
    {
    }

    /// <summary>The node to build on, below the one that the element has been given.</summary>
    private protected virtual UiNode MakeRoot(UiNode node) => node;

    /// <summary>Overrides call the base first.</summary>
    protected override void OnWake()
    {
        _uiManager = Runtime.Current.World.Find<UIManager>();
        if (UIElementName.Length == 0)
            UIElementName = Object.Name;
    }

    /// <summary>Overrides call the base as well.</summary>
    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
